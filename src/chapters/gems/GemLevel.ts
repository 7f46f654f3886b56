import {
  type Button,
  beats,
  type Label,
  type Node,
  type Prefab,
  RigidBody,
  type Skeleton,
  type Sprite,
  stopTweens,
  tween,
} from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { random } from '#game/common/chance';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { BallHeap } from '#game/gems/BallHeap';
import { setUpWalls } from '#game/gems/chamber';
import { GemBoard } from '#game/gems/GemBoard';
import { COLORS, COLUMNS, GemGrid, ROWS } from '#game/gems/GemGrid';
import { ButtonFace } from '#game/kit/ButtonFace';
import { UIHelp } from '#game/panels/UIHelp';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import type { HintHand } from '#game/plot/HintHand';
import { ePlatformType } from '#game/TypeManager';
import type { guhuaBg } from '../common/guhuaBg.ts';
import { levelbase } from '../common/levelbase.ts';

/** Beats without a ball that left. */
const WEDGED = 72;
/** So far the walls close in each beat, and where the right one stops. */
const CLOSING = 0.045;
export const CLOSED = -330;
/** And back, when there is more time. */
const YIELDING = 2;
const STUCK = '没有能消的宝石了，点“重来”再试一次';

export enum eScene {
  childs,
  qiangs,
  qius,
  qiang1,
  qiang2,
}
export enum ePrefab {
  yuan,
  gezi,
}

/** She is stuck in a heap of balls between two closing walls; the player lets the balls out through the gems below. */
export abstract class GemLevel extends levelbase {
  override IsHadAddTime = false;
  override IsHadTip = false;
  override IsHadRefresh = true;
  override timeFrm = 60;
  override addTime = 30;

  bg!: guhuaBg;
  /** In the order of `eScene` and `ePrefab`. */
  SceneArrs!: Node[];
  ArrPres!: Prefab[];
  SpineArrs!: Skeleton[];
  qiuNum!: Label;
  jingdu!: Sprite;
  /** Letters and numbers of the columns and rows, for streamers whose viewers call out the moves. */
  bianhao!: Node;
  button1!: Button;
  hand!: HintHand;

  board!: GemBoard;
  heap!: BallHeap;
  /** Found while the loading picture still stands. */
  readonly #colors = winnable();
  /** All balls are in: the walls close, and what falls out counts. */
  isStartChange = false;
  #startX = 0;
  #yielding = 0;

  /** Where the save keeps a board that is the same each time. */
  protected abstract readonly keptAs: 'map_3xiao_0' | 'map_3xiao_2';
  /** What is heard while the balls come. */
  protected abstract opening(): void;

  override onLoad(): void {
    super.onLoad();
    const { SceneArrs, ArrPres } = this;
    this.board = SceneArrs[eScene.childs].add(new GemBoard(), {
      gezi: ArrPres[ePrefab.gezi],
      sound: (name) => void this.playSound(name),
      toolUsed: () => this.#offerTool(true),
    });
    this.heap = SceneArrs[eScene.qius].add(new BallHeap(), { yuan: ArrPres[ePrefab.yuan] });
    SceneArrs[eScene.childs].on('touch-start', () => this.hand.hide(), this);
  }

  override start(): void {
    const { bg, heap } = this;
    bg.scale = bg.sfbl = bg.node.scale = bg.node.parent!.width / bg.node.width;
    bg.IsHadScaleMax = true;
    bg.IsCanMove = bg.IsCanSuoFang = false;

    this.#deal();
    AudioManager.Instance.playBGM('2643bgm');
    this.opening();
    heap.max_qiu = PlatformConfig.PlatformType === ePlatformType.TTGame ? 120 : 160;
    this.qiuNum.text = `${heap.max_qiu - heap.threshold}`;
    this.nextFrame(() => {
      setUpWalls(this.SceneArrs[eScene.qiangs]);
      this.#startX = this.SceneArrs[eScene.qiang2].x;
      heap.pour(() => (this.isStartChange = true));
    });
    this.bianhao.active = HanZiDataMgr.Instance.Is_bianhao;
    this.button1.node.active = this.#hasTool;
    this.scheduleOnce(() => this.#showHow(), 4);
    this.schedule(this.#lookForMoves, 1);
  }
  #deal(): void {
    const saved = HanZiDataMgr.Instance;
    if (!saved.Is_freeze_map) return this.board.deal(this.#colors);
    const kept = saved[this.keptAs];
    if (isBoard(kept)) return this.board.deal(kept);
    this.board.deal();
    saved[this.keptAs] = this.board.grid.geziszs.flat().map(([color]) => color);
  }
  /** For who has touched nothing so far. */
  #showHow(): void {
    const { hint, CanMoveNodeArrs, IsStartClick } = this.board;
    if (hint && !this.isClosing && !IsStartClick && CanMoveNodeArrs.every((gem) => gem)) this.hand.lead(...hint);
  }
  #lookForMoves = (): void => {
    if (this.isClosing || this.board.hint) return;
    this.unschedule(this.#lookForMoves);
    UIHelp.showTip(STUCK);
  };

  // ------------------------------------------------------------ every frame

  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    if (!this.isStartChange) return;
    for (let i = beats(); i > 0; i--) this.changepos();
    this.jianceqius();
  }
  changepos(): void {
    const { [eScene.qiang1]: left, [eScene.qiang2]: right } = this.SceneArrs;
    if (right.x < CLOSED) return;
    const step = this.#yielding > 0 ? -YIELDING : CLOSING;
    this.#yielding -= YIELDING;
    left.x += step;
    right.x -= step;
  }
  #still = 0;
  /** Balls that have wedged themselves in between the gems: she wriggles, and they go on. */
  #wriggle(): void {
    this.#still += beats();
    if (this.#still < WEDGED) return;
    this.#still = 0;
    if (this.board.grid.thickness) return;
    for (const ball of this.heap.qius) {
      const body = ball.get(RigidBody)!;
      const { x, y } = body.velocity;
      if (Math.hypot(x, y) > 60) continue;
      body.velocity = { x: x + random(-250, 250), y: y + random(0, 350) };
    }
  }
  jianceqius(): void {
    this.#wriggle();
    const left = this.heap.sweep();
    if (left < 0) this.setGameOver(true);
    const shown = `${Math.max(0, left)}`;
    if (this.qiuNum.text === shown) return;
    this.#still = 0;
    this.qiuNum.text = shown;
    const { node } = this.qiuNum;
    stopTweens(node);
    tween(node).to(0.08, { scale: 1.2 }).to(0.2, { scale: 1 }).start();
    const progress = this.heap.progress(Math.max(0, left));
    if (progress > 0.1) this.jingdu.fillRange = progress;
  }
  /** Time that was bought must not end between the walls. */
  override addTimeByAd(): void {
    super.addTimeByAd();
    this.#yielding = Math.min(this.#startX - this.SceneArrs[eScene.qiang2].x, 60 * this.addTime * CLOSING);
  }
  override setGameOver(won: boolean): void {
    if (this.IsGameOver) return;
    super.setGameOver(won);
    this.board.finish();
    this.hand.hide();
    for (const her of this.SpineArrs) her.play(won ? 'win' : 'cry');
  }

  // ------------------------------------------------------------ taking out a single gem

  get #hasTool(): boolean {
    return PlatformConfig.PlatformType === ePlatformType.Pc;
  }
  btn_1(): void {
    if (!this.#hasTool) return;
    this.#offerTool(false);
    this.hand.hide();
    this.board.onChoose();
  }
  #offerTool(open: boolean): void {
    this.button1.node.get(ButtonFace)!.open = open;
  }
}

const isBoard = (kept: readonly unknown[]): kept is number[] =>
  kept.length === ROWS * COLUMNS &&
  kept.every((color) => Number.isInteger(color) && Number(color) >= 0 && Number(color) < COLORS);

/** Colours through which a good player finds a way down. */
function winnable(): number[] {
  const grid = new GemGrid();
  for (;;) {
    grid.fill();
    const colors = grid.geziszs.flat().map(([color]) => color);
    for (let pair = grid.bestSwap(); pair; pair = grid.bestSwap()) grid.swap(...pair);
    if (!grid.thickness) return colors;
  }
}
