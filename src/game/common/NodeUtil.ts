import { type Node, warn } from '#engine';

export class NodeUtil {
  /** A child by its path "a/b/c"; a node is given back as it is. */
  static getChild(place: string | Node | null | undefined, root: Node | null = null): Node | null {
    if (!place) return null;
    if (typeof place !== 'string') return place;
    const found = root?.find(place) ?? null;
    if (!found) warn(`找不到子节点:${place}`);
    return found;
  }

  static truncateLabel(label: { text: string }, text: string, max = 10): void {
    label.text = text.length > max ? NodeUtil.truncateText(text, max) : text;
  }
  /** The beginning of a text, without its colour tags. */
  static truncateText(text: string, length: number): string {
    const plain = text.includes('<color') ? text.replace(/<.*?>/g, '') : text;
    return `${plain.slice(0, length)}...`;
  }
}
