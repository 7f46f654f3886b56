import { app, clamp, type Node, type Skeleton, stopTweens, type TouchEvent, tween } from '#engine';
import { videoPending } from '#game/actions/videos';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import type { HintHand } from '#game/plot/HintHand';
import type { SharedSound } from '#game/sound/AudioManager';
import { ePlatformType } from '#game/TypeManager';
import { Globe } from '../../common/Globe.ts';
import { levelbase, START_AGAIN } from '../../common/levelbase.ts';
import { BRISK, Speech } from '../../common/Speech.ts';
import { isTap } from '../../common/touchFeedback.ts';
import { dropCurtain, fadeThroughBlack } from '../../common/transitions.ts';
import type { GateBoard } from './GateBoard.ts';
import type { RunnerItem } from './RunnerItem.ts';

/** How far the heroine can run to either side. */
const EDGE = 250;
/** Least distance between the heroine's bar and the edge of the screen. */
const MARGIN = 12;
/** Items of the middle lane miss the heroine if she stands farther aside. */
const BESIDE = 100;
/** Seconds by which things move at most in a frame, also after the phone has stalled. */
const LONGEST_FRAME = 0.1;
/** Seconds for which the road waits at most after a hint or a phone call until the player steers again. */
const READY = 1;
/** Seconds that a board then leaves him at least: he may have asked which half is right, and what else to do. */
const TO_CHOOSE = 2.5;
/** Seconds after a board has come until the turn is judged, and in which its last thing can still be caught then. */
const JUDGED = 0.8;
const LATE = 0.5;
/** Seconds from the start of the flash until it hides her. */
const FLASH_PEAK = 0.4;
const MISTAKE = '前面有失误，请重新开始\n';
/** Where the hand that shows how to steer is when she should go left or right. */
const STEERING = [
  { x: -150, y: -520 },
  { x: 150, y: -520 },
] as const;

/** Left and right half of a board, unless they are swapped. */
export type Board = readonly [first: Half, second: Half];
export interface Half {
  picture: number;
  word: string;
}

/**
 * Things slide down three lanes towards a heroine whom the player drags sideways; then a board comes, and the half
 * under which she stands is her choice. After the last turn the score decides. A level says what catches and choices do.
 */
export abstract class RunnerLevel extends levelbase {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override speech = new Speech(this, BRISK);
  override won: levelbase['won'] = { after: 0.5 };
  override lost: levelbase['lost'] = { toast: '游戏失败', after: 0.5 };

  // ------------------------------------------------------------ measures: y upwards from the middle, seconds

  allBuZouNum = 7;
  moveStartXLocArrs = [-60, 0, 60];
  moveEndXRight = 180;
  startYloc = 920;
  /** Height below which things can be caught. */
  xiangYuYloc = 120;
  lastXiaoYloc = -900;
  firstMovet = 2.5;
  midTingTime = 1.5;
  lastMovet = 1.5;
  firstStartScale = 0.7;
  firstEndScale = 1.2;
  /** Half the width of the middle strip, in which the heroine chooses nothing. */
  midXLocjiechu = 50;
  jianSuScale = 1;

  // ------------------------------------------------------------ what a level fills in

  abstract boards: readonly Board[];
  /** By turn, the right choice: "girl" and the number of its picture; '' is the middle. */
  rightAnswerArr: readonly string[] = [];
  /** Standing in the middle is a mistake. */
  middleIsWrong = false;
  /** By turn, the score at its start without which the level can't be won any more. */
  needed: readonly number[] = [];
  protected abstract itemsOf(turn: number): number;
  protected abstract caught(item: RunnerItem): void;
  /** Plays a choice. The next turn waits for it. */
  protected abstract choose(name: string, right: boolean): Promise<void>;
  abstract gongJin_num: number;
  /** Whether this score wins. Asked from the last choice on. */
  protected abstract wins(score: number): boolean;
  protected get hasWon(): boolean {
    return this.wins(this.gongJin_num);
  }
  /** The closing scene. */
  protected abstract finish(): Promise<void>;

  preBg: Node | null = null;
  heiTu!: Node;
  failJSBg: Node | null = null;
  failJS: Node | null = null;
  /** The heroine: her children are her figure, the catch box and the flashes. */
  bg2GirlNode!: Node;
  /** A bar over the heroine. It is kept inside the screen. */
  bar: Node | null = null;
  girlSc!: Node;
  movePaiZi!: GateBoard;
  spine_shengTian!: Skeleton;
  ring!: Node;
  /** Shows how to steer, until the player does. */
  hand!: HintHand;
  #steered = false;
  items: RunnerItem[] = [];

  // ------------------------------------------------------------ where the player is

  /** The turn, from 0. */
  huaBanMoveIndex = 0;
  /** By turn, what she chose; '' for nothing. */
  complete_itemArr: string[] = [];
  rightNum = 0;
  /** Something went wrong: from now on hints advise to start again. */
  hasCuoWuFlag = false;
  /** The score can't reach a win any more. */
  #isTooLow = false;
  can_click = false;
  /** Things and the board come down the road. */
  startToMoveWuPinFlag = false;
  /** The last turn is over. */
  onJieSuanFlag = false;
  /** Seconds of this turn. */
  now_Jishi = 0;
  realDaanS: readonly string[] = [];
  #coming: RunnerItem[] = [];
  #released = 0;
  #boardCalled = false;

  #speeds = { first: 0, band: 0, last: 0, bandEnd: 0, grow: 0, aside: 0 };

  override onLoad(): void {
    super.onLoad();
    this.realDaanS = [...this.daans];
    this.complete_itemArr = this.boards.map(() => '');
    if (PlatformConfig.PlatformType !== ePlatformType.TTGame)
      this.jianSuScale *= HanZiDataMgr.Instance.IsWuPinXiaLuoSudu;
    const first = Math.abs(this.xiangYuYloc - this.startYloc) / this.firstMovet;
    const band = first / 4;
    const depth = band * this.midTingTime;
    this.#speeds = {
      first,
      band,
      last: Math.abs(this.lastXiaoYloc - this.xiangYuYloc + depth) / this.lastMovet,
      bandEnd: this.xiangYuYloc - depth,
      grow: (this.firstEndScale - this.firstStartScale) / this.firstMovet,
      aside: (this.moveEndXRight - this.moveStartXLocArrs[2]) / this.firstMovet,
    };
    for (const item of this.items) item.node.active = false;
    this.movePaiZi.node.active = false;
  }

  // ------------------------------------------------------------ turns

  get #shuffled(): boolean {
    return PlatformConfig.PlatformType === ePlatformType.TTGame || HanZiDataMgr.Instance.IsWuPinXiaLuoSuiJi;
  }
  /** Sets up the current turn; after the last one the ending begins. */
  firstStartInitEachAndHuaBanLoc(): void {
    const turn = this.huaBanMoveIndex;
    if (turn >= this.allBuZouNum) {
      this.onJieSuanFlag = true;
      this.can_click = false;
      this.hand.hide();
      return this.end(this.hasWon, () => this.finish());
    }
    this.#isTooLow = this.gongJin_num < this.needed[turn];
    const chance = this.#shuffled;
    const globe = Globe.getInstance();
    this.now_Jishi = 0;
    this.#released = 0;
    this.#boardCalled = false;
    const count = this.itemsOf(turn);
    const order = chance ? globe.getRandomArray(count) : [...Array(count).keys()];
    this.#coming = order.map((node) => this.items[node]);
    for (const [i, item] of this.items.slice(0, count).entries())
      item.start(chance ? globe.random(0, 2) - 1 : (i % 3) - 1, this);
    this.movePaiZi.place(this.boards[turn], chance && globe.random(0, 1) === 1);
    this.turnBegins();
  }
  protected turnBegins(): void {}
  #isUnderWay = false;
  /** During the run a touch steers and skips nothing. */
  protected override get canSkipLine(): boolean {
    return !this.#isUnderWay;
  }
  protected override get acceptsTools(): boolean {
    return this.can_click;
  }
  startRun(): void {
    this.#isUnderWay = true;
    this.startToMoveWuPinFlag = true;
    if (!this.#steered) this.hand.showDrag(...STEERING);
    this.can_click = true;
  }

  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    if (this.IsGameOver || !this.startToMoveWuPinFlag || this.onJieSuanFlag) return;
    if (videoPending()) return; // the player can't steer while his hint is loading
    const seconds = Math.min(dt, LONGEST_FRAME);
    if (this.#waitsForThumb(seconds)) return;
    this.#callDue(seconds);
    const time = seconds * this.jianSuScale;
    this.now_Jishi += time;
    this.#release(Math.floor(this.now_Jishi));
    for (const item of this.#coming.slice(0, this.#released)) if (item.node.active) this.#slide(item, time);
    this.movePaiZi.choose(this.#side);
    if (this.movePaiZi.moving && this.movePaiZi.advance(time)) this.stage.run(() => this.#boardPassed());
  }
  #waits = 0;
  /** After a hint or a phone call something would hit her before the player's thumb is back. */
  #waitsForThumb(seconds: number): boolean {
    if (this.isResumed) {
      this.#waits = READY;
      this.movePaiZi.leaveTime(TO_CHOOSE);
    }
    this.#waits -= seconds;
    return this.#waits > 0;
  }
  /** One thing a second, and never two in a frame; the board follows a second after the last. */
  #release(second: number): void {
    const count = this.#coming.length;
    if (this.#released < Math.min(second, count)) this.#released++;
    if (this.#boardCalled || this.#released < count || second <= count) return;
    this.#boardCalled = true;
    this.afterOnRoad(1, () => {
      this.movePaiZi.moving = true;
      this.boardComes();
    });
  }
  protected boardComes(): void {}
  /** A point for a turn in which all was caught that is good, and nothing else. */
  protected rewardTurn(isPerfect: () => boolean): void {
    const judge = (again: boolean) => {
      if (isPerfect()) this.gongJin_num++;
      else if (again) this.afterOnRoad(LATE, () => judge(false));
    };
    this.afterOnRoad(JUDGED, () => judge(true));
  }
  #due: { call: () => void; left: number }[] = [];
  /** Like `after`, but the time stands still with the road, as while a hint is loaded. */
  protected afterOnRoad(seconds: number, call: () => void): void {
    this.#due.push({ call, left: seconds });
  }
  #callDue(seconds: number): void {
    for (const one of this.#due) one.left -= seconds;
    const due = this.#due.filter(({ left }) => left <= 0);
    this.#due = this.#due.filter(({ left }) => left > 0);
    for (const { call } of due) call();
  }

  #slide(item: RunnerItem, time: number): void {
    const { node, lane } = item;
    const { first, band, last, bandEnd, grow, aside } = this.#speeds;
    node.x = lane * Math.min(Math.abs(node.x) + aside * time, this.moveEndXRight);
    node.scale = Math.min(node.scaleX + grow * time, this.firstEndScale);
    node.y -= first * time;
    if (node.y <= this.xiangYuYloc) {
      this.#touch(item);
      if (node.active) node.y -= band * time;
    }
    if (node.y <= bandEnd && node.active) node.y -= last * time;
    if (node.y <= this.lastXiaoYloc) node.active = false;
  }
  #touch(item: RunnerItem): void {
    if (item.lane === 0 && Math.abs(this.bg2GirlNode.x) > BESIDE) return;
    if (!this.isOn(item.node, this.girlSc)) return;
    item.node.active = false;
    this.#catches += item.good ? 1 : -1;
    this.#flash(item);
    this.caught(item);
  }
  /** Good things caught, less bad ones. */
  #catches = 0;
  /** Something good was missed, or something bad caught. */
  protected get hasMissed(): boolean {
    const good = this.boards.reduce((sum, _, turn) => sum + this.itemsOf(turn) / 2, 0);
    return this.#catches < good;
  }
  /** Sparks for good things, a ring for bad ones. Neither hides the heroine. */
  #flash({ good }: RunnerItem): void {
    if (good) return sparkle(this.girlSc);
    const { ring } = this;
    stopTweens(ring);
    ring.set({ active: true, scale: 0.4, opacity: 255 });
    tween(ring)
      .to(0.18, { scale: 1.1 }, 'quadOut')
      .to(0.32, { scale: 1.35, opacity: 0 })
      .call(() => this.stage.hide(ring))
      .start();
  }

  // ------------------------------------------------------------ the choice

  /** The half of the board under which she stands: left, right or neither. */
  get #side(): 0 | 1 | null {
    const { x } = this.bg2GirlNode;
    return Math.abs(x) <= this.midXLocjiechu ? null : x > 0 ? 1 : 0;
  }
  async #boardPassed(): Promise<void> {
    this.startToMoveWuPinFlag = false;
    await this.boardLeaves();
    this.movePaiZi.node.active = false;
    await this.changeBg2Girl();
    this.huaBanMoveIndex++;
    this.firstStartInitEachAndHuaBanLoc();
    if (this.onJieSuanFlag) return;
    await this.stage.wait(0.5);
    this.startRun();
  }
  protected boardLeaves(): Promise<void> | void {}

  async changeBg2Girl(): Promise<void> {
    this.can_click = false;
    const side = this.#side;
    if (side !== null) {
      this.sharedSound('成功');
      return this.updateShuZhiChange(side);
    }
    if (this.middleIsWrong) this.hasCuoWuFlag = true;
    this.#nextHint(); // else a hint would be about a board that has gone
  }
  updateShuZhiChange(side: 0 | 1): Promise<void> {
    const turn = this.huaBanMoveIndex;
    const name = this.nameOf(this.movePaiZi.shown[side]);
    this.complete_itemArr[turn] = name;
    const right = name === this.rightAnswerArr[turn];
    if (right) this.rightNum++;
    else if (this.rightAnswerArr.length) this.hasCuoWuFlag = true;
    this.#nextHint();
    return this.choose(name, right);
  }
  /** Takes the score after a choice. The last one decides before its scene, since the player may leave. */
  protected scores(score: number): void {
    if (this.huaBanMoveIndex === this.allBuZouNum - 1) this.decide(this.wins(score));
  }
  protected nameOf({ picture }: Half): string {
    return `girl${picture}`;
  }
  #nextHint(): void {
    const next = this.huaBanMoveIndex + 1;
    this.addShangYeHuaId(this.huaBanMoveIndex);
    if (this.hasCuoWuFlag && next < this.allBuZouNum) this.daans[next] = START_AGAIN + this.realDaanS[next];
  }
  /** A trap has been used, after which nothing wins. */
  protected get isSpoilt(): boolean {
    return false;
  }
  /** Whoever has missed a thing or used a trap should know, too, that he would follow the hint in vain. */
  override getAnswer(): ReturnType<levelbase['getAnswer']> {
    const hint = super.getAnswer();
    const isLost = this.#isTooLow || this.isSpoilt;
    return isLost && !this.hasCuoWuFlag ? { ...hint, str: MISTAKE + hint.str } : hint;
  }

  // ------------------------------------------------------------ scenes

  /** Light over the heroine; resolves at its brightest, when nobody sees her change. */
  updateGirlSheng(sound = true): Promise<void> {
    if (sound) this.sharedSound('bianshenUp');
    this.spine_shengTian.node.active = true;
    this.spine_shengTian.play('go', false);
    return this.stage.wait(FLASH_PEAK); // waits for a fixed time: a second flash may take the place of the first
  }
  updateBoyAndGirlSlots(figure: Skeleton, show: readonly string[], hide: readonly string[] = []): void {
    figure.wear(show, hide);
  }
  showHeiTu(from: Node | null, to: Node | null, prepare?: () => void): Promise<void> {
    return fadeThroughBlack(this, this.heiTu, from, to, prepare);
  }
  dropCurtain(scream?: SharedSound): Promise<void> {
    return dropCurtain(this.stage, [this.failJSBg!, this.failJS!], 0.5, scream);
  }

  // ------------------------------------------------------------ touches

  override touchEvent(event: TouchEvent): void {
    super.touchEvent(event);
    const { moving, left, right } = this.movePaiZi;
    if (!moving || event.type !== 'touch-end' || !isTap(event)) return;
    const half = [left, right].findIndex((one) => one.contains(event.location));
    if (half < 0 || half === this.#side) return;
    // whoever taps a half to choose it has yet to learn that she must stand under it
    this.hand.showDrag(STEERING[1 - half], STEERING[half]);
  }
  override onTouchMoveEvent(event: TouchEvent): void {
    if (event.currentTarget?.name !== 'steer') return;
    this.#waits = 0;
    if (!isTap(event)) {
      // a tap also moves a little, and whoever only taps hasn't learnt to steer yet
      this.#steered = true;
      this.hand.hide();
    }
    const x = (this.bg2GirlNode.x = clamp(this.bg2GirlNode.x + event.delta.x, -EDGE, EDGE));
    if (!this.bar) return;
    const far = app.visibleWidth / 2 - this.bar.width / 2 - MARGIN;
    this.bar.x = clamp(x, -far, far) - x;
  }
}
