import { assets, Component, Label, type Node, type Particles, type Sprite, stopTweens, tween } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { GlobalData } from '#game/data/GlobalData';
import { DATE_LEVEL, HaremDataMgr, HIGHEST_LADY_LEVEL } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { LADY_BONUS_LEVEL } from '#game/data/PlayerFormula';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { showTooDear } from '#game/kit/ButtonFace';
import { offer } from '#game/kit/offer';
import { ComBreathe } from '#game/motion/ComBreathe';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady, Lady_Attribute } from '#game/tables/rows';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { HoldPress } from '#game/widgets/HoldPress';
import { type LockState, lockStateOf } from './lockState.ts';

/** The card's buttons in their order; one of them shows. */
export enum eLadyItemBtn {
  freeUpLevel = 0,
  get = 1,
  upLevel = 2,
  lock = 3,
  max = 4,
}
export const BUST_SIZE = 1.06;
/** Type of the reward popup for the level that brings a bonus. */
const BONUS_POPUP = 1;

const levelOf = (group: number) => HaremDataMgr.Instance.getSecretaryListStateById(group);

/** A card to hire a lady, level her up and ask her out. */
export class LadyItem extends Component {
  /** By `eLadyItemBtn`. */
  buttnList: Node[] = [];
  lockMask!: Node;
  yuehui!: Node;
  yuehuiLock!: Node;
  iconBg!: Sprite;
  iconSp!: Sprite;
  nameLabel!: Label;
  levelLabel!: Label;
  incomeLabel!: Label;
  unlock2Label!: Label;
  kuangBg!: Sprite;
  levelBg!: Sprite;
  tiaoBg!: Sprite;
  /** By rank. */
  rankBgList: string[] = [];
  levelList: string[] = [];
  tiaoList: string[] = [];
  sparks!: Particles;

  declare lady: Lady;
  level = 0;
  #changed: (group?: number) => void = () => {};
  #row: Lady_Attribute | null = null;
  #hold = new HoldPress(() => this.upLevel());

  override onLoad(): void {
    const button = this.buttnList[eLadyItemBtn.upLevel];
    button.on('touch-start', this.#hold.press, this.#hold);
    button.on('touch-end', this.#hold.release, this.#hold);
    button.on('touch-cancel', this.#hold.release, this.#hold);
    this.iconBg.node.on('touch-end', this.#touched, this);
  }
  override onDisable(): void {
    this.#hold.stop();
  }
  override update(dt: number): void {
    this.#hold.update(dt);
  }

  setData(lady: Lady, background: string, changed: (group?: number) => void): void {
    this.lady = lady;
    this.#changed = changed;
    this.iconBg.picture = background;
    this.kuangBg.picture = this.rankBgList[lady.rank];
    this.levelBg.picture = this.levelList[lady.rank];
    this.tiaoBg.picture = this.tiaoList[lady.rank];
    this.resetData();
    if (lady.png) void this.#showBust(PanelDef.R_GameBust + lady.png);
  }
  async #showBust(picture: string): Promise<void> {
    await assets.preload(picture);
    if (this.isValid) this.iconSp.picture = picture;
  }

  // ------------------------------------------------------------ drawing

  resetData(): void {
    this.level = levelOf(this.lady.group);
    const hired = this.level > 0;
    this.lockMask.active = !hired;
    this.yuehui.active = hired;
    this.levelLabel.text = `${this.level}级`;
    if (hired) this.#drawHired();
    else this.#drawLocked(lockStateOf(this.lady));
  }
  #drawHired(): void {
    const { group, name } = this.lady;
    this.#row = ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(group, this.level);
    this.nameLabel.text = name;
    this.unlock2Label.text = '';
    this.iconSp.node.color = 0xffffff;
    this.incomeLabel.text = `秒赚:${unitConversion(unitConversionReverse(this.#row?.afk ?? '0'))}`;
    const price = unitConversionReverse(this.#row?.coin ?? '0');
    if (this.level >= HIGHEST_LADY_LEVEL) this.#show(eLadyItemBtn.max);
    else if (PlayerDataMgr.Instance.getGemCount() >= price) this.#show(eLadyItemBtn.upLevel, unitConversion(price, 1));
    else this.#show(eLadyItemBtn.freeUpLevel, unitConversion(price, 1));
    const open = this.level >= DATE_LEVEL;
    this.yuehuiLock.active = !open;
    this.yuehui.get(ComBreathe).enabled = open;
  }
  #drawLocked({ canHire, hasFace, reason, nextReason }: LockState): void {
    this.#row = canHire ? ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(this.lady.group, 0) : null;
    this.nameLabel.text = '???';
    this.incomeLabel.text = '???';
    this.unlock2Label.text = nextReason;
    this.iconSp.node.color = hasFace ? 0xffffff : 0x000000;
    if (!canHire) return this.#show(eLadyItemBtn.lock, reason);
    const price = unitConversionReverse(this.#row?.coin ?? '0');
    this.#show(eLadyItemBtn.get, unitConversion(price, 1));
    const label = this.buttnList[eLadyItemBtn.get].childDeep('valueLabel').get(Label);
    showTooDear(label, 'green', PlayerDataMgr.Instance.getGemCount() <= price);
  }
  #show(shown: eLadyItemBtn, text?: string): void {
    this.buttnList.forEach((button, i) => {
      button.active = i === shown;
    });
    const value = this.buttnList[shown].findDeep(shown === eLadyItemBtn.lock ? 'Label' : 'valueLabel');
    if (value && text !== undefined) value.get(Label).text = text;
  }

  // ------------------------------------------------------------ hiring

  @clickSound()
  getBtn(): void {
    if (!this.#row || !DataCtrl.useGemGetClaim(unitConversionReverse(this.#row.coin))) return;
    const { group } = this.lady;
    HaremDataMgr.Instance.setSecretaryListState(group, 1);
    this.#changed(group);
    EventCenter.postEvent(EventController.GAME_LADY_UNLOCK_UPDATE);
    void UIManager.Instance.announce(PanelDef.P_LadyReward, (popup) => popup.setData(group));
  }

  // ------------------------------------------------------------ levels

  upLevel(): void {
    const { group } = this.lady;
    const row = ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(group, levelOf(group));
    PlayerDataMgr.Instance.setEmployUpgradeTimeDalte(GlobalData.EmployUpgradeTime);
    if (row && DataCtrl.useGemGetClaim(unitConversionReverse(row.coin))) {
      this.#levelUp(group);
      const free = this.buttnList[eLadyItemBtn.freeUpLevel];
      if (free.active) void offer(this, [free]); // who taps on would start a video
    } else if (this.#hold.checkTouching) {
      this.#hold.stop();
      this.freeUpLevel();
    }
  }
  @clickSound()
  freeUpLevel(): void {
    if (videoComesFirst()) return;
    PlayerDataMgr.Instance.setEmployUpgradeTimeDalte(GlobalData.EmployUpgradeTime);
    askForVideo('ladyLevelUp', () => this.#levelUp());
  }
  /** One level more. `paidFor`: the lady, if cash has paid for it. */
  #levelUp(paidFor?: number): void | false {
    const { group } = this.lady;
    const level = levelOf(group) + 1;
    if (level > HIGHEST_LADY_LEVEL) return false;
    void AudioManager.Instance.playCommunalSound('升级音效');
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type8);
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type17);
    HaremDataMgr.Instance.setSecretaryListState(group, level);
    if (this.isValid) {
      this.#changed(paidFor);
      this.#sparkle();
    }
    if (level === LADY_BONUS_LEVEL) {
      this.#hold.stop();
      void UIManager.Instance.announce(PanelDef.P_LadyReward, (popup) => popup.setData(group, BONUS_POPUP));
    }
    if (level === DATE_LEVEL) GameEvent.sendEvent('ladyLevel50');
    if (level < HIGHEST_LADY_LEVEL) return;
    GameEvent.sendEvent('ladyLevel100');
    this.#hold.stop();
  }
  #sparkle(): void {
    pulse(this.levelLabel.node, 1.35, 0.06);
    pulse(this.incomeLabel.node, 1.18, 0.06);
    this.#nod(); // while the button is held as well
    this.sparks.emitFor(0.14);
  }
  #nod(): void {
    const bust = this.iconSp.node;
    stopTweens(bust);
    bust.set({ scaleX: 1.05 * BUST_SIZE, scaleY: 0.93 * BUST_SIZE });
    tween(bust).to(0.26, { scaleX: BUST_SIZE, scaleY: BUST_SIZE }, 'backOut').start();
  }
  /** Before she is hired a tap shows her price. */
  #touched(): void {
    const shown = this.buttnList.find((button) => button.active)!;
    if (this.level > 0) this.#nod();
    else pulse(shown, 1.08);
  }

  // ------------------------------------------------------------ dates

  @clickSound()
  assignationBtn(): void {
    GameEvent.sendEvent('click_assignationBtn');
    if (this.level < DATE_LEVEL) return UIHelp.showTip(`助理满${DATE_LEVEL}级解锁约会`);
    if (!this.lady.homeSpine) return UIHelp.showTip('助理正在梳妆');
    const lady = this.lady;
    void UIManager.Instance.showUI(PanelDef.P_LadyInteract, false, (room) => {
      GameEvent.sendEvent('open_assignationBtn');
      room.setData(lady);
    });
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Her row at the current level. Before she is hired, the row with her price. */
  get LadyAttarData(): Lady_Attribute | null {
    return this.#row;
  }
}
