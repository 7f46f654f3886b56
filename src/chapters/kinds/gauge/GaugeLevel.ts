import { Label, type Node, type ProgressBar, type TouchEvent } from '#engine';
import { levelbase } from '../../common/levelbase.ts';
import { BRISK, Speech } from '../../common/Speech.ts';
import { dropCurtain, fadeThroughBlack } from '../../common/transitions.ts';
import { RestingItem } from './RestingItem.ts';

const FULL = 8;
/** Each level has its own results for its ways to lose. */
const WON = 1;
/** Where the sign at the tip of the full bar stands. */
const TIP = 213;

/**
 * The player saves somebody with the things of a scene. A right thing in the right place moves the gauge by a step, a
 * wrong one loses. `can_click` is false from each drop until the lines about it are over.
 */
export abstract class GaugeLevel extends levelbase {
  override speech = new Speech(this, BRISK);
  override won: levelbase['won'] = { after: 0.5 };
  override lost: levelbase['lost'] = { toast: '游戏失败', after: 0.5 };

  /** The scene. */
  mainBg!: Node;
  heiTu!: Node;
  failJSBg: Node | null = null;
  failJS: Node | null = null;
  jdt!: ProgressBar;
  wenduNode!: Node;

  can_click = false;
  /** By item: 0 untouched, 1 dropped right, -1 dropped wrong. Levels can use the last entry for something else. */
  complete_itemArr: number[] = Array(11).fill(0);
  /** The gauge fills up from 0 or runs down from 8. */
  protected startCount = 0;
  protected abstract caption: string;
  #count = 0;

  override onLoad(): void {
    super.onLoad();
    this.comp_num = this.startCount;
  }

  // ------------------------------------------------------------ the gauge

  get comp_num(): number {
    return this.#count;
  }
  set comp_num(count: number) {
    this.#count = count;
    this.jdt.progress = count / FULL;
    this.jdt.node.child('longTou').setPosition(TIP - this.jdt.length * (1 - count / FULL), 0);
    this.wenduNode.child('lastLabel').get(Label).text = `${this.caption}${count}/${FULL}`;
    if (count === FULL - this.startCount) this.checkLastResult(WON);
  }
  /** A step is done, and the next thing can be taken. */
  protected stepDone(): void {
    if (this.isClosing) return;
    this.can_click = true;
    this.comp_num += this.startCount ? -1 : 1;
  }

  // ------------------------------------------------------------ things in the player's hand

  protected override get acceptsTools(): boolean {
    return this.can_click;
  }
  override onTouchStartEvent({ currentTarget: thing }: TouchEvent): void {
    if (thing?.active) thing.tryGet(RestingItem)?.lift(true);
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing?.active || this.IsGameOver) return;
    const taken = this.can_click && !this.isClosing && this.released(thing);
    if (!taken) thing.tryGet(RestingItem)?.lift(false);
  }
  protected override decline(thing: Node, carried: number): void {
    super.decline(thing.tryGet(RestingItem)?.rest ?? thing, carried); // the thing itself is out of sight again
  }
  /** Returns false if the thing goes back to its place. */
  protected abstract released(thing: Node): boolean;

  protected use(thing: Node, item: number, verdict: 1 | -1): void {
    this.can_click = false;
    thing.active = false;
    this.complete_itemArr[item] = verdict;
    this.sharedSound('成功');
  }

  // ------------------------------------------------------------ scenes

  protected override get holder(): Node {
    return this.mainBg;
  }
  showHeiTu(from: Node | null, to: Node, prepare?: () => void): Promise<void> {
    return fadeThroughBlack(this, this.heiTu, from, to, prepare);
  }

  // ------------------------------------------------------------ endings

  checkLastResult(result: number): void {
    this.end(result === WON, () => {
      this.can_click = false;
      this.closeBubbles();
      return this.ending(result);
    });
  }
  protected abstract ending(result: number): Promise<void>;

  protected hideGauge(): void {
    this.stage.hide(this.jdt, this.wenduNode);
  }
  protected async failToDoBuHeiTu(): Promise<void> {
    const { stage: s } = this;
    await s.wait(0.5);
    this.hideGauge();
    await dropCurtain(s, [this.failJSBg!, this.failJS!], 0.2);
    await s.wait(0.5);
  }
}
