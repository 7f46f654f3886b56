import { type Node, tween } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { randomInt } from '#game/common/chance';
import { MULTIPLE_TIME, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { ButtonFace } from '#game/kit/ButtonFace';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { PlotManager } from '#game/plot/PlotManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { eImportantEventId } from '#game/tables/PlotTask';
import { DropLibs, FirstDropLibs, fixedAngles, pickByWeight, type Sector } from './sectors.ts';

const SOUNDS = 'bundle/p_lottery/audio/';
const FULL_TURNS = 1080;

/** A wheel that multiplies all income for some minutes. */
export class UIPopupLottery extends BaseUIPopup {
  /** The first children are the lit sectors. */
  wheel!: Node;
  lotteryBtn!: Node;
  videoLotteryBtn!: Node;
  leftParticle!: Node;
  rightParticle!: Node;
  light!: Node;

  #callback: (() => void) | null = null;
  /** What the turning wheel will stop at. */
  #prize: Sector | null = null;
  /** How long the prize lasts. */
  #seconds = 0;

  setData(onWin: () => void): void {
    this.#callback = onWin;
    AudioManager.Instance.playSound('打开转盘', SOUNDS);
  }

  override onEnable(): void {
    this.#darken();
    this.#chooseButton();
    for (const effect of [this.leftParticle, this.rightParticle, this.light]) effect.active = false;
  }
  #darken(): void {
    for (const sector of this.wheel.children.slice(0, DropLibs.length)) sector.opacity = 0;
  }
  get #isFree(): boolean {
    return !PlayerDataMgr.Instance.getPlayerFreeLotteryUsed();
  }
  #chooseButton(): void {
    this.lotteryBtn.active = this.#isFree;
    this.videoLotteryBtn.active = !this.#isFree;
  }

  @clickSound()
  override click(_event: unknown, name: 'reject' | 'lottery' | 'go' | 'videoLottery'): void {
    if (this.#prize || videoComesFirst()) return;
    if (name === 'reject') this.#reject();
    else if (name === 'lottery' || (name === 'go' && this.#isFree)) this.#turnFree();
    else if (name === 'videoLottery' || name === 'go') this.#turnForVideo();
  }
  #turnFree(): void {
    this.startLobbery('first');
    PlayerDataMgr.Instance.setPlayerFreeLotteryUsed(true);
    this.#chooseButton();
    GameEvent.sendFirst('click_freeLottery');
  }
  #turnForVideo(): void {
    askForVideo('video_mPowerLottery', () => this.startLobbery('other'));
  }
  #reject(): void {
    GameEvent.sendEvent('click_rejectLottery');
    this.close();
    PlotManager.Instance.completeActivity(eImportantEventId.choujiang);
  }

  startLobbery(kind: 'first' | 'other'): void {
    if (this.#prize) return;
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type11);
    const table = kind === 'first' ? FirstDropLibs : DropLibs;
    const place = pickByWeight(table);
    this.#prize = table[place];
    // saved at once, since the player may leave while the wheel turns
    const player = PlayerDataMgr.Instance;
    player.setPlayerMulitipleEarnings(this.#prize.multiple);
    player.setPlayerMulitipleTime(MULTIPLE_TIME);
    this.#seconds = player.getPlayerMulitipleTime();
    if (!this.isValid) return this.#callback?.();
    AudioManager.Instance.playSound('转盘转动', SOUNDS);
    // locks all buttons; the popup closes by itself
    for (const face of this.node.getAllBelow(ButtonFace)) face.isEnabled = false;
    this.#darken();
    const { angle } = this.wheel;
    const base = Math.ceil(angle - FULL_TURNS - fixedAngles[place] - (angle % 360));
    const swing = randomInt(90, 179);
    tween(this.wheel)
      .to(1, { angle: base + swing }, 'linear')
      .to(2.5, { angle: base - 365 }, 'quintOut')
      .call(() => {
        this.leftParticle.active = this.rightParticle.active = true;
      })
      .to(0.5, { angle: base - 360 }, 'backOut')
      .call(() => this.#won())
      .start();
  }
  #won(): void {
    const { type, multiple } = this.#prize!;
    const player = PlayerDataMgr.Instance;
    // the time of the prize has been running while the wheel turned: it starts over
    player.setPlayerMulitipleEarnings(multiple);
    player.setPlayerMulitipleTime(this.#seconds - player.getPlayerMulitipleTime());
    this.wheel.children[type - 1].opacity = 255;
    this.light.active = true;
    UIHelp.showTip(`恭喜你获取${multiple}倍收益`);
    AudioManager.Instance.playSound('获得奖励', SOUNDS);
    this.#callback?.();
    this.after(0.5, () => this.close());
  }
}
