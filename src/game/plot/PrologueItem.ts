import { Component, Label, type Node, type NodeOptions, node, Sprite, sprite, warn } from '#engine';
import { BundleManager } from '../common/BundleManager.ts';
import { card } from '../kit/panelParts.ts';
import { heading } from '../kit/style.ts';

export interface ClueRecord {
  /** Name of the picture, and of its node from then on. */
  icon: string;
  name: string;
  /** Folder of the picture, with its last slash. */
  url: string;
}

/** A card for a clue or a portrait, with a question mark until there is one. */
export class PrologueItem extends Component {
  itemName!: Label;
  /** Holds the picture. */
  box!: Node;
  wenhao!: Node;

  get Icon(): Node {
    return this.box.getBelow(Sprite).node;
  }
  setData(record?: ClueRecord): void {
    this.wenhao.active = !record;
    if (!record) return;
    this.setName(record.name);
    void this.showBoxState(record.icon, record.url);
  }
  async showBoxState(icon: string, folder: string): Promise<void> {
    const picture = this.Icon.get(Sprite);
    this.Icon.name = icon;
    try {
      const path = await BundleManager.Instance.loadSpriteSync(folder + icon);
      if (this.isValid) picture.picture = path;
    } catch (error) {
      warn(`clue "${icon}"`, error);
    }
  }
  setName(name: string): void {
    this.itemName.text = name;
  }
}

/** A card, and the scale of the picture on it. */
export const CLUE = { w: 132, h: 124, picture: 0.68 };
/** The card behind a clue, its caption below the picture. */
export const clueCard = (name: string, parts: Node[], options: NodeOptions = {}): Node =>
  card(name, { w: CLUE.w, h: CLUE.h, ...options }, parts);
export const clueCaption = (name: string): Node => heading(name, '', { size: 24, y: -43, shrink: CLUE.w - 10 });
export const questionMark = (): Node => sprite('wenhao', 'communal2/texture/help', { y: 14, opacity: 150, scale: 0.9 });

export function prologueItem(): Node {
  const item = new PrologueItem();
  const caption = clueCaption('itemName');
  const wenhao = questionMark();
  const box = node('box', { y: 18 }, [sprite('icon', null, { scale: CLUE.picture })]);
  item.fillWith({ itemName: caption.get(Label), wenhao, box });
  return clueCard('plotItem', [caption, wenhao, box], { use: [item] });
}
