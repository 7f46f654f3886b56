import { Button, Component, type Label, type Node, Skeleton, type Sprite } from '#engine';
import { FightDataMgr } from '#game/data/FightDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { eEventNum } from '#game/tables/PlotTask';
import type { Challenge } from '#game/tables/rows';

/** An unknown rival is a black outline. */
const SHADOW = 0x000000;
const WHITE = 0xffffff;
const CURRENT_SIZE = 1.2;
/** Seconds of the reveal: until the face shows, and until the light is gone. */
const HIDDEN_TIME = 0.47;
const LIGHT_TIME = 0.43;

const STORY_RIVAL = 6;
/** A beaten rival whom the story wants fought again. */
export const storyRival = () =>
  PlotDataMgr.Instance.CurrEvent === eEventNum.Task5_1 && FightDataMgr.Instance.ChallengeLevel > STORY_RIVAL
    ? STORY_RIVAL
    : null;

/** A rival of the ladder: beaten, next, or still unknown. */
export class ChallengeItem extends Component {
  iconSp!: Sprite;
  nameLabel!: Label;
  powerLabel!: Label;
  rewardLabel!: Label;
  gotoBtn!: Node;
  /** Ring of the head. */
  challengeFrame!: Node;
  againNode!: Node;
  againTipNode!: Node;
  challengeNode!: Node;
  challengeTipNode!: Node;
  lockBtn!: Node;
  lockFrame!: Node;
  lockHeadFrame!: Node;
  lockHeadQMark!: Node;
  changeEffect!: Node;
  /** Marks the next rival's card. */
  currentFrame!: Node;
  callBack: (item: ChallengeItem) => void = () => {};
  declare data: Challenge;

  get Data(): Challenge {
    return this.data;
  }

  setData(data: Challenge, callBack: (item: ChallengeItem) => void): void {
    this.data = data;
    this.callBack = callBack;
    this.iconSp.picture = PanelDef.R_GameHead + (data.png === 'mei_z' ? 'boss1' : data.png);
    this.nameLabel.text = data.name;
    this.powerLabel.text = data.atk;
    this.rewardLabel.text = data.reword;
    this.resetData();
  }
  resetData(reveal = false): void {
    const next = FightDataMgr.Instance.ChallengeLevel;
    const beaten = this.data.id < next;
    const current = this.data.id === next;
    const locked = this.data.id > next;
    // no second reveal for the same rival
    const isNew = current && this.lockBtn.active;
    this.endTimers();
    this.againNode.active = this.againTipNode.active = beaten;
    this.challengeNode.active = !beaten;
    this.challengeTipNode.active = current;
    this.currentFrame.active = current || this.data.id === storyRival();
    this.lockBtn.active = this.lockFrame.active = locked;
    this.challengeFrame.scale = current ? CURRENT_SIZE : 1;
    this.gotoBtn.get(Button).interactable = !locked;
    this.changeEffect.active = false;
    this.#hideFace(locked);
    if (reveal && isNew) this.#reveal();
  }
  #hideFace(hidden: boolean): void {
    this.lockHeadQMark.active = hidden;
    this.lockHeadFrame.color = hidden ? SHADOW : WHITE;
  }
  #reveal(): void {
    this.#hideFace(true);
    this.changeEffect.active = true;
    this.changeEffect.get(Skeleton).play('go', false);
    AudioManager.Instance.playSound('登场', 'bundle/p_challenge/audio/');
    this.after(HIDDEN_TIME, () => this.#hideFace(false));
    this.after(HIDDEN_TIME + LIGHT_TIME, () => {
      this.changeEffect.active = false;
    });
  }

  @clickSound()
  gotoClick(): void {
    this.callBack(this);
  }
}
