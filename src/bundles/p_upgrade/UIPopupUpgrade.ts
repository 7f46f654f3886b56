import {
  type Label,
  type Node,
  type Particles,
  type Prefab,
  ProgressBar,
  type ScrollView,
  type Sprite,
  type TouchEvent,
} from '#engine';
import { GameUtils } from '#game/actions/GameUtils';
import { askForVideo } from '#game/actions/videos';
import { eRedDotType } from '#game/data/eRedDotType';
import { HIGHEST_LEVEL, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { RedDotManager } from '#game/data/RedDotManager';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PopupGuide } from '#game/guide/PopupGuide';
import { ButtonFace } from '#game/kit/ButtonFace';
import { ComBreathe } from '#game/motion/ComBreathe';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { type PanelAt, UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { eRole } from '#game/plot/eRole';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';
import { HoldPress } from '#game/widgets/HoldPress';
import { UpgradeItem, UpgradeItem2 } from './BonusItem.ts';
import { percent } from './bonus.ts';
import type { LevelStreak } from './LevelStreak.ts';
import { openNextOffer } from './nextOffer.ts';

const LAST_REWARD_LEVEL = 900;
const ENTRY_TIME = 0.1;
const GUIDE_STEP = 1;
/** The speaker stands clear of the buttons that the guide frames. */
const GUIDE_BOX_Y = 70;
/** Turns the hand at the close button inwards: the screen ends at its right. */
const INWARDS = -80;
/** Seconds before the guide covers the celebration of the first new level. */
const CELEBRATION_TIME = 1;

/** Buys player levels with cash, one for a tap and one after another while the button is held. */
export class UIPopupUpgrade extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  upgradeItemPref!: Prefab;
  upgradeItem2Pref!: Prefab;
  employScrollView!: ScrollView;
  enterpriseScrollView!: ScrollView;
  normalUpBtn!: Node;
  videoUpBtn!: Node;
  upgradeConsumptionLabel!: ButtonFace;
  clickIncomeNormalLabel!: Label;
  clickIncomeVideoLabel!: Label;
  employLabel!: Label;
  companyLabel!: Label;
  upgradeGudie!: Node;
  closeGuide!: Node;
  headIcon!: Sprite;
  /** How far the next title is. */
  titleBar!: Node;
  titleText!: Label;
  sparks!: Particles;
  streak!: LevelStreak;

  /** The button pulses because it is held. */
  upgrading = false;
  #hold = new HoldPress((repeated) => this.#buy(repeated));
  #guide = new PopupGuide();
  #guideMoved = false;

  // ------------------------------------------------------------ opening

  override onLoad(): void {
    super.onLoad();
    GameEvent.sendFirst('open_upgradeView');
    EventCenter.regisEvent(EventController.GAME_DATA_LV_NICKNAME_UPDATE, this.syncPrice, this);
    EventCenter.regisEvent(EventController.GAME_MAIN_GEM_UPDATE, this.chooseButton, this);
    this.normalUpBtn.on('touch-start', this.#press, this);
    this.normalUpBtn.on('touch-end', this.#release, this);
    this.normalUpBtn.on('touch-cancel', this.#release, this);
    this.initRender();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
    this.#guide.hide();
  }

  initRender(): void {
    this.syncIncome();
    this.syncEmployList();
    this.syncEnterpriseList();
    this.syncPrice();
    // a player who left with this popup open has bought his level already
    if (!this.#guideDone) PlayerDataMgr.Instance.getPlayerLv() > 1 ? this.#guideToClose() : this.#guideToButton();
    this.syncUpgradeBtnState();
    this.employLabel.text = percent(PlayerFormula.secretaryEarnings() - 1);
    this.companyLabel.text = percent(PlayerFormula.investEarnings() - 1);
    this.after(0.1, () => this.#stopPulse());
  }
  syncEmployList(): void {
    this.#fill(this.employScrollView, ConfigMgr.Instance.LadyList, (group) => {
      const row = this.upgradeItemPref();
      row.get(UpgradeItem).setData(group);
      return row;
    });
  }
  syncEnterpriseList(): void {
    this.#fill(this.enterpriseScrollView, ConfigMgr.Instance.InvestList, (id) => {
      const row = this.upgradeItem2Pref();
      row.get(UpgradeItem2).setData(id);
      return row;
    });
  }
  #fill({ content }: ScrollView, rows: Map<number, unknown>, make: (id: number) => Node): void {
    for (const old of [...content.children]) old.destroy();
    [...rows.keys()].forEach((id, i) => {
      this.after(i * ENTRY_TIME, () => content.addChild(make(id)));
    });
  }

  // ------------------------------------------------------------ what is shown

  syncPrice(): void {
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const price = unitConversion(PlayerFormula.upgradeConsumptionByLv(level), 1);
    this.upgradeConsumptionLabel.noteText = price;
    // on the video button, too: it says what to save for
    this.videoUpBtn.get(ButtonFace).noteText = price;
    this.#syncTitle(level);
    this.chooseButton();
  }
  #syncTitle(level: number): void {
    const way = ConfigMgr.Instance.wayToNextTitle(level);
    this.titleText.text = way ? `还差${way.levels}级升为${way.title}` : '已是最高称号';
    this.titleBar.get(ProgressBar).progress = way?.part ?? 1;
  }
  syncIncome(): void {
    const gain = `+${unitConversion(PlayerFormula.getNextLvClickEarnings())}`;
    this.clickIncomeNormalLabel.text = gain;
    this.clickIncomeVideoLabel.text = gain;
  }
  get isMaxLv(): boolean {
    return PlayerDataMgr.Instance.getPlayerLv() >= HIGHEST_LEVEL;
  }
  chooseButton(): void {
    const player = PlayerDataMgr.Instance;
    const canPay = player.getGemCount() >= PlayerFormula.upgradeConsumptionByLv(player.getPlayerLv());
    const canBuy = canPay && !this.isMaxLv;
    if (!canBuy) this.#endHold();
    this.normalUpBtn.active = canPay;
    this.videoUpBtn.active = !canPay;
    this.streak.hint.active = canBuy;
  }
  syncUpgradeBtnState(): void {
    if (this.isMaxLv)
      for (const button of [this.normalUpBtn, this.videoUpBtn]) {
        const face = button.get(ButtonFace);
        face.textX = 0;
        face.sign!.active = false;
        face.text = '已满级';
        face.noteText = '';
        face.isEnabled = false;
        button.child('plate').active = false;
      }
    RedDotManager.Instance.syncRedDotStateByType(eRedDotType.SignIn);
    this.syncIncome();
  }

  // ------------------------------------------------------------ the button

  #press(event: TouchEvent): void {
    if (!this.isMaxLv) this.#hold.press(event);
  }
  #release(event: TouchEvent): void {
    if (this.isMaxLv) return; // ending a hold would stop the grey button amid its shake, and it stayed crooked
    if (this.#hold.checkTouching) this.#hold.release(event);
    if (this.isValid) this.#endHold();
  }
  #endHold(): void {
    this.#hold.stop();
    this.#stopPulse();
  }
  #stopPulse(): void {
    this.upgrading = false;
    this.normalUpBtn.get(ComBreathe).stopBreath();
    this.normalUpBtn.scale = 1;
  }
  override update(dt: number): void {
    this.#hold.update(dt);
  }
  #buy(repeated: boolean): void {
    if (repeated && !this.upgrading) {
      this.upgrading = true;
      this.normalUpBtn.get(ComBreathe).startBreath();
    }
    this.syncUpgrade();
  }

  // ------------------------------------------------------------ levels

  /** Buys a level for cash. If the rest is too little for the next one, a video is asked for. */
  syncUpgrade(): void {
    const player = PlayerDataMgr.Instance;
    const price = PlayerFormula.upgradeConsumptionByLv(player.getPlayerLv());
    player.setPlayerLv(PropertyDataMgr.Instance.getUpgradeSpeed());
    player.setGemCount(-price);
    this.#levelled();
    if (!this.isValid) return;
    if (this.videoUpBtn.active) this.videoUpgrade();
    if (!this.#guideDone && !this.#guideMoved) this.#guideToClose(CELEBRATION_TIME);
  }
  videoUpgrade(): void {
    if (this.isMaxLv) return;
    askForVideo('video_upgrade', () => {
      PlayerDataMgr.Instance.setPlayerLv(PropertyDataMgr.Instance.getUpgradeSpeed());
      this.#levelled();
    });
  }
  #levelled(): void {
    void AudioManager.Instance.playCommunalSound('升级音效');
    this.checkPlayerLvForCarReward();
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type1);
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type16);
    // at one level the story closes every popup
    if (!this.isValid) return;
    this.syncUpgradeBtnState();
    this.#celebrate();
  }
  #celebrate(): void {
    this.streak.add(PropertyDataMgr.Instance.getUpgradeSpeed());
    pulse(this.headIcon.node.parent!, 1.14, 0.05);
    this.sparks.emitFor(0.16);
  }
  /** A new title brings a new water gun or car. */
  checkPlayerLvForCarReward(): void {
    const player = PlayerDataMgr.Instance;
    const level = player.getPlayerLv();
    if (ConfigMgr.Instance.getAppellationIdByLv(level) <= player.getPlayerUpgradeRewardLv()) return;
    player.setPlayerUpgradeRewardLv();
    if (level > LAST_REWARD_LEVEL) return;
    const celebrate = (popup: PanelAt<typeof PanelDef.P_CarReward>) => popup.setData(level);
    if (this.isValid) {
      this.#endHold();
      void UIManager.Instance.announce(PanelDef.P_CarReward, celebrate);
    } else void UIManager.Instance.offerUI(PanelDef.P_CarReward, celebrate);
  }

  // ------------------------------------------------------------ the guide for new players

  get #guideDone(): boolean {
    return PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(GUIDE_STEP);
  }
  #guideToButton(): void {
    const frame = {
      pos: this.upgradeGudie.position,
      width: 700,
      height: 300,
      forced: true,
      offset: { x: 250, y: 100 },
    };
    const text = '点击这里升级，升级可提高收益，我们先升1级';
    void this.#guide.show(this.content, frame, { text, speaker: eRole.yoyo, boxY: GUIDE_BOX_Y });
  }
  #guideToClose(wait = 0): void {
    this.#guideMoved = true;
    const frame = { pos: this.closeGuide.position, width: 80, height: 80, forced: true, turn: INWARDS, wait };
    void this.#guide.show(this.content, frame, { text: '点击这里关闭', speaker: eRole.yoyo, boxY: GUIDE_BOX_Y });
  }

  // ------------------------------------------------------------ closing

  @clickSound()
  override click(_event: unknown, name: 'v_upgrade' | 'close'): void {
    if (name === 'v_upgrade') this.videoUpgrade();
    else if (name === 'close') this.#leave();
  }
  #leave(): void {
    GameEvent.sendFirst('close_upgradeView');
    if (!this.#guideDone) {
      PlayerDataMgr.Instance.setSyncLobbyGuideState(GUIDE_STEP, true);
      this.#guide.hide();
    }
    GameUtils.ForcedGuideLottery();
    openNextOffer();
    this.backToLobby();
  }
}
