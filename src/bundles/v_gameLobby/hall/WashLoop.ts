import { app, clamp, type Point, type TouchEvent, tween } from '#engine';
import { fromPool, Pool } from '#game/common/Pool';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { NodeManager } from '#game/panels/NodeManager';
import { AudioManager } from '#game/sound/AudioManager';
import { RisingSound } from '#game/sound/RisingSound';
import { unitConversion } from '#game/tables/units';
import { MoneyTipView } from '#game/widgets/MoneyTipView';
import { POOLED, SOUNDS } from '../constants.ts';
import type { Lobby } from '../GameLobby.ts';
import { countForTasks } from './countForTasks.ts';
import { Moods } from './Moods.ts';
import type { Robot } from './Robot.ts';
import { OVER_COINS, throwCoins } from './throwCoins.ts';
import type { WaterSpray } from './WaterSpray.ts';

/** Seconds since the last release within which a tap is fast. */
const FAST = 0.3;
/** Fast taps in a row before a streak begins. */
const BEFORE_STREAK = 2;
const STREAK_ENDS = 0.5;
const STREAK_JETS = 3;
/** The ladies dance until this long after a fast tap. */
const DANCE = 0.7;
/** Quick amounts rise side by side, so that they can be read. */
const LANES = [0, -155, 155];
/** Seconds that an amount can be read. */
const READABLE = 0.67;
/** Further out the menu's buttons would cover the amount. */
const FURTHEST = 170;

/** What a tap on the hall does, and the music of quick ones. */
export class WashLoop {
  /** True from a release until the next press. */
  isTouching = false;
  /** Seconds since the last release. */
  touchTime = 0;
  /** Fast taps in a row. */
  longTouchCount = 0;
  /** Jets for each tap. */
  waterSprayingFre = 1;
  /** The music of a streak has begun. */
  playingBgm = false;
  #lane = 0;
  #lastAmount = 0;
  #steps = new RisingSound();

  constructor(
    readonly lobby: Lobby<'washHall' | 'acoustics' | 'changeMusic' | 'countWash'>,
    readonly water: WaterSpray,
    readonly robot: Robot,
  ) {}

  onTouchStart({ location, currentTarget }: TouchEvent): void {
    const { lobby, water } = this;
    if (this.isTouching) this.#keepRhythm();
    const income = PlayerFormula.getClickOnceEarnings();
    PlayerDataMgr.Instance.setGemCount(income);
    throwCoins({ count: 3, from: location, seconds: 0.5 });
    void this.#showIncome(income, location);
    void water.touched(location);
    currentTarget?.parent?.tryGetBelow(Moods)?.touched(location);
    water.waterSpray(location, this.waterSprayingFre);
    lobby.countWash();
  }

  /** The tap's income rises from the finger. */
  async #showIncome(income: number, from: Point): Promise<void> {
    const canvas = NodeManager.Instance.getCanvasNode();
    const tip = await fromPool(POOLED.earned, canvas);
    if (!tip) return;
    const place = canvas.toLocal(from);
    this.#lane = app.time - this.#lastAmount < READABLE ? (this.#lane + 1) % LANES.length : 0;
    this.#lastAmount = app.time;
    const lane = LANES[this.#lane];
    const limit = FURTHEST - Math.abs(lane);
    const [x, y] = [clamp(place.x, -limit, limit) + lane, place.y];
    tip.get(MoneyTipView).setData(unitConversion(income, 1));
    tip.set({ x, y: y + 50, opacity: 255, scale: 0.6, zIndex: OVER_COINS });
    canvas.addChild(tip);
    tween(tip, { clock: 'game' })
      .to(0.12, { scale: 1.1, y: y + 80 }, 'backOut')
      .to(0.4, { y: y + 180 })
      .to(0.15, { opacity: 0, y: y + 220 })
      .call(() => Pool.put(POOLED.earned, tip))
      .start();
  }

  #keepRhythm(): void {
    this.isTouching = false;
    if (this.robot.playingAutoWashBgm) this.#squirt();
    else if (this.touchTime <= FAST) {
      this.longTouchCount++;
      if (this.longTouchCount <= BEFORE_STREAK) this.#squirt(1);
      else this.#goOnStreak();
    } else {
      this.playingBgm = false;
      this.longTouchCount = 0;
      this.#squirt(1);
    }
    countForTasks();
  }
  #squirt(jets = this.waterSprayingFre): void {
    this.waterSprayingFre = jets;
    AudioManager.Instance.playSound('biu', SOUNDS);
  }
  #goOnStreak(): void {
    this.lobby.washHall.emit('cheer', DANCE);
    // the music replaces the squirt, and each tap sounds a little higher
    if (!this.playingBgm) this.#steps.restart();
    this.#steps.climb();
    if (this.playingBgm) return;
    this.playingBgm = true;
    this.waterSprayingFre = STREAK_JETS;
    AudioManager.Instance.stopSoundByName('biu');
    this.lobby.changeMusic('wash');
  }

  onTouchEnd(): void {
    this.touchTime = 0;
    this.isTouching = true;
  }

  update(dt: number): void {
    if (!this.isTouching) return;
    this.touchTime += dt;
    const isQuick = this.lobby.acoustics.active && !this.robot.playingAutoWashBgm;
    if (isQuick && this.touchTime > STREAK_ENDS) this.lobby.changeMusic('bgm');
  }
}
