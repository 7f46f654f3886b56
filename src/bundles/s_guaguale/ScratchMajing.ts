import { type Node, Sprite, tween } from '#engine';
import { shuffled } from '#game/common/chance';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { AudioManager } from '#game/sound/AudioManager';
import { overlap } from '#game/touch/boxes';
import { NodeMoveCtrl } from '#game/touch/NodeMoveCtrl';
import { HAND, HONOURS, SUITED } from './chance/mahjong.ts';
import { takeOut } from './chance/odds.ts';
import { scratchGenData } from './chance/scratchGenData.ts';
import { type Cell, ScratchBase, setText } from './ScratchBase.ts';

const GREY = 0x9a9aa6;
const WHITE = 0xffffff;
const EASTER_EGG = 'majiang';

const tilesOf = (cell: Cell) => cell.node.children.filter(({ name }) => name !== 'quan');

/** Mahjong: a line pays when the hand holds all its tiles. Two characters beside the title are an easter egg. */
export class ScratchMajing extends ScratchBase {
  /** Folder of the tiles' pictures. */
  iconSpriteAtlas = '';
  #drag: NodeMoveCtrl | null = null;

  get yue(): Node {
    return this.node.child('yue');
  }
  get gu(): Node {
    return this.node.child('gu');
  }
  get hu(): Node {
    return this.node.child('hu');
  }

  override onEnable(): void {
    super.onEnable();
    const found = scratchGenData.rawData.caidan[EASTER_EGG];
    this.hu.active = false;
    this.yue.active = this.gu.active = !found;
    if (found) return;
    this.#drag ??= new NodeMoveCtrl(this.gu, { canx: true, cany: true });
    this.#drag.start().on(NodeMoveCtrl.EventType.TOUCH_END, this.#dropped, this);
  }
  override onDisable(): void {
    super.onDisable();
    this.#endDrag();
  }
  #endDrag(): void {
    if (!this.#drag) return;
    this.#drag.off(NodeMoveCtrl.EventType.TOUCH_END, this.#dropped, this);
    this.#drag.stop();
    this.gu.setPosition(this.#drag.initx, this.#drag.inity);
    this.#drag = null;
  }

  // ------------------------------------------------------------ the tiles

  protected override print(): void {
    const [lines, hand] = scratchGenData.genMaJiang();
    this.winning.forEach((cell, i) => {
      const tiles = lines[i].split(',');
      const prize = tiles.pop()!;
      cell.reward = Number(prize);
      setText(this.ticketNode.child(`reward${i + 1}`), prize);
      this.#lay(cell, tiles);
    });
    this.#lay(this.own[0], hand);
    for (const tile of this.winning.flatMap(tilesOf)) tile.color = GREY;
  }
  #lay(cell: Cell, names: string[]): void {
    tilesOf(cell).forEach((tile, i) => {
      tile.name = names[i];
      tile.get(Sprite).picture = `${this.iconSpriteAtlas}/${names[i]}`;
    });
  }

  /** Unlike other tickets, this one makes no sound here. */
  override checkProgress(ratio: number): void {
    if (ratio <= 0) return;
    this.#endDrag();
    this.reveal();
    this.#light();
  }
  /** The outer tiles can be read before their edges are scratched. */
  protected override canBeRead(cell: Node): boolean {
    const { x, y, width, height } = cell;
    const { checkRatio } = this.surface;
    return this.surface.checkNode(cell, { x, y, width: width * checkRatio, height: height * checkRatio });
  }
  protected override get prizes(): Cell[] {
    return this.winning;
  }
  protected override wins(line: Cell, open = this.open): boolean {
    const [hand] = this.own;
    const held = tilesOf(hand).map(({ name }) => name);
    return open.includes(hand) && tilesOf(line).every(({ name }) => held.includes(name));
  }
  /** Lights up the tiles that are scratched free both in a line and in the hand. */
  #light(): void {
    const free = this.surface._chachu;
    const held = tilesOf(this.own[0])
      .filter((tile) => free.has(tile))
      .map(({ name }) => name);
    for (const tile of this.winning.flatMap(tilesOf)) {
      const shines = free.has(tile) && held.includes(tile.name);
      if (shines && tile.color === GREY) tween(tile).to(0.1, { scale: 1.2 }).to(0.15, { scale: 1 }).start();
      tile.color = shines ? WHITE : GREY;
    }
  }

  // ------------------------------------------------------------ the easter egg: "古" and "月" make "胡", the winning word

  #dropped(drag: NodeMoveCtrl): void {
    if (!overlap(this.gu.worldBox(), this.hu.worldBox())) return drag.resetPosition();
    this.#endDrag();
    this.yue.active = this.gu.active = false;
    appear(this.hu, { from: 0.4, seconds: 0.35 });
    sparkle(this.hu);
    AudioManager.Instance.playSound('胡', 'bundle/s_guaguale/audio/');

    const suited = [...SUITED];
    const others = Array.from({ length: HAND - HONOURS.length }, () => takeOut(suited));
    this.#lay(this.own[0], shuffled([...HONOURS, ...others]));
    this.#lay(this.winning.at(-1)!, shuffled(HONOURS));
    this.node.emit('printed', this.node);
    scratchGenData.addCaidan(EASTER_EGG);
  }
}
