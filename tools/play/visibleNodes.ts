// Finds nodes on the screen, and those that a finger can reach.
import { app, type Box, Button, input, type Node, type Point } from '#engine';

/** Converts a point of the world to the screenshot, whose (0, 0) is the upper left corner. */
export function toPicture({ x, y }: Point): Point {
  const { position, scale } = app.stage;
  return { x: position.x + x * scale.x, y: position.y + y * scale.y };
}

/** The middle of a `worldBox` in the screenshot. */
export const middleInPicture = ({ x, y, width, height }: Box): Point =>
  toPicture({ x: x + width / 2, y: y + height / 2 });

/** All active nodes, topmost first. */
function topmostFirst(node: Node, found: Node[] = []): Node[] {
  for (const child of node.drawOrder.reverse()) if (child.active) topmostFirst(child, found);
  found.push(node);
  return found;
}

export function pathOf(node: Node): string {
  const names: string[] = [];
  for (let one: Node | null = node; one?.parent; one = one.parent) names.unshift(one.name);
  return names.slice(1).join('/') || node.name;
}

/** Visible nodes of that name, or whose path ends like that, topmost first. */
export function findVisible(path: string): Node[] {
  const name = path.slice(path.lastIndexOf('/') + 1);
  return topmostFirst(app.scene).filter((node) => node.name === name && `/${pathOf(node)}`.endsWith(`/${path}`));
}

/** Points to tap, the middle first: a player taps where the node can be seen. */
const PLACES = [
  [0, 0],
  [0, 0.35],
  [0, -0.35],
  [-0.35, 0],
  [0.35, 0],
  [-0.4, 0.4],
  [0.4, 0.4],
  [-0.4, -0.4],
  [0.4, -0.4],
];
export function tapPoints(node: Node): Point[] {
  const { x, y, width, height } = node.localBox;
  return PLACES.map(([right, up]) => node.toWorld({ x: x + width * (0.5 + right), y: y + height * (0.5 + up) }));
}

/** Is one of the nodes part of the other? */
export const belongsTo = (taker: Node, node: Node) => taker.isIn(node) || node.isIn(taker);

/** Is the node visible? */
export function isVisible(node: Node): boolean {
  for (let one: Node | null = node; one; one = one.parent) if (one.opacity < 100 || !one.scaleX) return false;
  return true;
}
/** Buttons that a finger can reach, topmost first, with their positions in the screenshot. Some may not answer now. */
export function buttonsInReach(): { node: Node; at: Point }[] {
  const { width, height } = app.host.size();
  const found: { node: Node; at: Point }[] = [];
  for (const node of topmostFirst(app.scene)) {
    if (!node.tryGet(Button) || !isVisible(node)) continue;
    for (const place of tapPoints(node)) {
      const at = toPicture(place);
      if (at.x < 0 || at.y < 0 || at.x >= width || at.y >= height) continue;
      const taker = input.nodeAt(place);
      if (!taker || !belongsTo(taker, node)) continue;
      found.push({ node, at });
      break;
    }
  }
  return found;
}

/** One line for each visible node: name, middle and size in the picture, text. */
export function tree(root: Node = app.scene): string {
  const lines: string[] = [];
  const list = (node: Node, depth: number) => {
    if (!node.active) return;
    const box = node.worldBox();
    const middle = middleInPicture(box);
    const scale = app.stage.scale.x;
    const size = `${Math.round(box.width * scale)}×${Math.round(box.height * scale)}`;
    const text = node.components.map((component) => (component as { text?: unknown }).text).find(Boolean);
    const words = [`${node.name} ${Math.round(middle.x)},${Math.round(middle.y)} ${size}`];
    if (typeof text === 'string') words.push(JSON.stringify(text));
    if (node.opacity < 255) words.push(`opacity ${Math.round(node.opacity)}`);
    lines.push(`${'  '.repeat(depth)}${words.join(' ')}`);
    for (const child of node.drawOrder) list(child, depth + 1);
  };
  list(root, 0);
  return lines.join('\n');
}
