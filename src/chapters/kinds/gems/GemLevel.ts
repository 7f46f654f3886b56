import { type Button, type Label, type Node, type Prefab, type Skeleton, type Sprite, ticks } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import type { BallHeap } from '#game/gems/BallHeap';
import type { GemBoard } from '#game/gems/GemBoard';
import { COLORS, COLUMNS, GemGrid, ROWS } from '#game/gems/GemGrid';
import { eScene, GemRescue, type RescueScene } from '#game/gems/GemRescue';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import type { HintHand } from '#game/plot/HintHand';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ePlatformType } from '#game/TypeManager';
import type { guhuaBg } from '../../common/guhuaBg.ts';
import { levelbase } from '../../common/levelbase.ts';

/** How far the walls close in each tick, and where the right one stops. */
const CLOSING = 0.045;
export const CLOSED = -330;
/** How far the walls move back in each tick after the player got more time. */
const YIELDING = 2;
const STUCK = '没有能消的宝石了，点“重来”再试一次';
const STUCK_WITH_TOOL = '没有能消的宝石了，点“清除宝石”继续挖';

/** Somebody is stuck in a heap of balls between closing walls. The player swaps the gems below to let the balls out. */
export abstract class GemLevel extends levelbase implements RescueScene {
  override IsHadAddTime = false;
  override IsHadTip = false;
  override IsHadRefresh = true;
  override timeFrm = 60;
  override addTime = 30;

  bg!: guhuaBg;
  SceneArrs: Node[] = [];
  ArrPres: Prefab[] = [];
  SpineArrs: Skeleton[] = [];
  qiuNum!: Label;
  jingdu!: Sprite;
  /** Letters and numbers of the columns and rows, for streamers whose viewers call out the moves. */
  bianhao!: Node;
  button1!: Button;
  hand!: HintHand;
  dig!: Node;

  #rescue!: GemRescue;
  /** Chosen early, behind the loading screen. */
  readonly #colors = dealt();
  /** All balls are in: the walls close, and what falls out counts. */
  isStartChange = false;
  #startX = 0;
  #yielding = 0;

  /** The field of the save that keeps the board while boards are frozen. */
  protected abstract readonly keptAs: 'map_3xiao_0' | 'map_3xiao_2';
  /** Plays while the balls come. */
  protected abstract opening(): void;

  get buriedFigure(): Node {
    return this.SpineArrs[0].node;
  }
  get board(): GemBoard {
    return this.#rescue.board;
  }
  get heap(): BallHeap {
    return this.#rescue.heap;
  }

  override onLoad(): void {
    super.onLoad();
    this.#rescue = new GemRescue(this);
  }
  override start(): void {
    this.bg.fill();
    this.bg.IsCanSuoFang = false;
    this.#deal();
    AudioManager.Instance.playBGM('2643bgm');
    this.opening();
    this.nextFrame(() => {
      this.#rescue.pour(() => (this.isStartChange = true));
      this.#startX = this.SceneArrs[eScene.qiang2].x;
    });
    this.bianhao.active = HanZiDataMgr.Instance.Is_bianhao;
    this.button1.node.active = this.#hasTool;
    this.every(1, this.#lookForMoves);
  }
  #deal(): void {
    const saved = HanZiDataMgr.Instance;
    if (!saved.Is_freeze_map) return this.board.deal(this.#colors);
    if (!isBoard(saved[this.keptAs])) saved[this.keptAs] = this.#colors;
    this.board.deal(saved[this.keptAs]);
  }
  #lookForMoves = (): void => {
    if (this.isClosing || !this.#rescue.isStuck) return;
    this.dig.active = true; // balls may have slipped past the gems
    this.#rescue.tell(this.#hasTool ? STUCK_WITH_TOOL : STUCK);
  };

  // ------------------------------------------------------------ every frame

  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    this.#rescue.help(dt);
    if (!this.isStartChange) return;
    for (let i = ticks(); i > 0; i--) this.changepos();
    this.jianceqius(dt);
  }
  changepos(): void {
    const { [eScene.qiang1]: left, [eScene.qiang2]: right } = this.SceneArrs;
    if (right.x < CLOSED) return;
    const step = this.#yielding > 0 ? -YIELDING : CLOSING;
    this.#yielding -= YIELDING;
    left.x += step;
    right.x -= step;
  }
  jianceqius(dt: number): void {
    if (this.#rescue.count(dt) < 0) this.setGameOver(true);
  }
  /** Who has no swap left can't win with more time either. */
  override get LevelAddTime(): number {
    return this.#rescue.isStuck && !this.#hasTool ? 0 : super.LevelAddTime;
  }
  /** More time must also move the walls back. */
  override addTimeByAd(): void {
    super.addTimeByAd();
    this.#yielding = Math.min(this.#startX - this.SceneArrs[eScene.qiang2].x, 60 * this.addTime * CLOSING);
  }
  override setGameOver(won: boolean): void {
    if (this.IsGameOver) return;
    super.setGameOver(won);
    this.#rescue.finish(won);
    for (const her of this.SpineArrs) her.play(won ? 'win' : 'cry');
  }

  // ------------------------------------------------------------ taking out a single gem

  get #hasTool(): boolean {
    return PlatformConfig.PlatformType === ePlatformType.Pc;
  }
  @clickSound(0)
  btn_1(): void {
    if (this.#hasTool) this.#rescue.choose();
  }
}

const isBoard = (kept: readonly unknown[]): kept is number[] =>
  kept.length === ROWS * COLUMNS &&
  kept.every((color) => Number.isInteger(color) && Number(color) >= 0 && Number(color) < COLORS);

function dealt(): number[] {
  const grid = new GemGrid();
  grid.deal();
  return grid.geziszs.flat().map(([color]) => color);
}
