import { assets, Button, type Label, type Node, type RichText, type Skeleton, Sprite, tween } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { balanceLines } from '#game/kit/balanceLines';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';

export enum eLadyPopType {
  /** She has just joined. */
  Unlock = 0,
  /** She has reached the level from which taps earn more. */
  Break = 1,
}

const SOUNDS = 'bundle/p_ladyReward/audio/';
const LINE_WIDTH = 500;
const SIZE = 1.75;
/** Height below the bubble. Ladies with tall hats shrink. */
const ROOM = 590;
/** A new lady waves; after a breakthrough she cheers. */
const HELLO = { [eLadyPopType.Unlock]: 'idle2', [eLadyPopType.Break]: 'idle3' };
const HELLO_TIME = 2.4;
/** The light behind her, by rank. */
const LIGHT = [0xd8ffb0, 0xb8e8ff, 0xe8c8ff, 0xffe9a8];

/** Presents a lady. It changes nothing that is saved. */
export class UIPopupLadyReward extends BaseUIPopup {
  artificerSpine!: Skeleton;
  artificerRank!: Sprite;
  artificerName!: Label;
  artificerDes!: Label;
  breakDes!: RichText;
  unlockTipBar!: Node;
  breakTipBar!: Node;
  unlockBtn!: Node;
  breakBtn!: Node;
  /** A tap beside her closes the popup, too. */
  closeRange!: Node;
  light!: Node;
  ladyId = 0;
  #confirmed: (() => void) | null = null;

  setData(group: number, type = eLadyPopType.Unlock, onConfirm: (() => void) | null = null): void {
    this.#confirmed = onConfirm;
    const lady = ConfigMgr.Instance.getLadyInfoById(group);
    if (!lady) return;
    this.ladyId = group;
    this.artificerName.text = lady.name;
    this.artificerDes.text = lady.text;
    balanceLines(this.artificerDes, LINE_WIDTH);
    this.artificerRank.picture = `p_ladyReward/texture/${lady.rank}`;
    for (const beam of this.light.getAllBelow(Sprite)) beam.node.color = LIGHT[lady.rank];
    void this.#enter(PanelDef.R_GameSpine + lady.spine, lady.text, HELLO[type]);
    const more = Number((100 * Number(lady.overshoot)).toFixed(3));
    this.breakDes.text = `<color=#FFFC83>主角点击提高</c><color=#44FF5E>${more}%</color>`;
    AudioManager.Instance.playSound('闪光', SOUNDS);
    this.#showParts(type);
  }
  /** Stops her voice. */
  override beforeClose(): void {
    super.beforeClose();
    AudioManager.Instance.stopSoundByName(this.artificerDes.text);
  }
  async #enter(figure: string, line: string, hello: string): Promise<void> {
    await assets.preload(figure);
    if (!this.isValid) return;
    const { artificerSpine } = this;
    artificerSpine.figure = figure;
    artificerSpine.play(hello);
    this.after(HELLO_TIME, () => artificerSpine.play('idle'));
    const scale = Math.min(SIZE, ROOM / artificerSpine.node.height);
    appear(artificerSpine.node, { from: scale * 0.3, to: scale, seconds: 0.45 });
    this.after(0.5, () => AudioManager.Instance.playSound(line, SOUNDS));
  }
  #showParts(type: eLadyPopType): void {
    const joined = type === eLadyPopType.Unlock;
    const bubble = this.artificerDes.node.parent!;
    for (const part of [this.unlockTipBar, this.unlockBtn, bubble]) part.active = joined;
    for (const part of [this.breakTipBar, this.breakBtn, this.breakDes.node]) part.active = !joined;
    const waysOut = [this.breakBtn, this.closeRange].map((way) => way.get(Button));
    for (const way of waysOut) way.interactable = joined;
    if (joined) return;
    // fingers that still raise her level must not close it unread
    this.breakBtn.opacity = 0;
    tween(this.breakBtn)
      .delay(1)
      .to(0.5, { opacity: 255 })
      .call(() => {
        for (const way of waysOut) way.interactable = true;
      })
      .start();
  }

  @clickSound()
  makeSureReward(): void {
    this.close();
    this.#confirmed?.();
    const done = (step: number) => PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(step);
    if (done(1) && done(2) && !done(3)) EventCenter.postEvent(EventController.GAME_EVENT_GUIDE_TWO_FINISHED_STATE);
  }
  @clickSound()
  closeLadyReward(): void {
    this.close();
  }
}
