import {
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type ScrollView,
  sound,
  stopTweens,
  tween,
} from '#engine';
import { BundleDef } from '#game/BundleDef';
import { AudioManager } from '#game/common/AudioManager';
import { clickSound } from '#game/common/Decorator';
import type { LadyBg } from '#game/common/LadyBg';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady } from '#game/tables/rows';
import type { Affection } from './Affection.ts';
import type { DateFigure } from './DateFigure.ts';
import { Deeds } from './Deeds.ts';
import { eIntimacy, gainIntimacy, IntimacyConfig, intimacyOf } from './intimacy.ts';
import { CAR, gift, LadyGiftItem } from './LadyGiftItem.ts';
import { LadyInfo_Interact } from './LadyInfo_Interact.ts';
import { LadyItem_Interact } from './LadyItem_Interact.ts';
import { SkinItem_Interact } from './SkinItem_Interact.ts';

/** What lies along the lower edge. */
export enum eDownPanel {
  btn = 0,
  gift = 1,
  lady = 2,
  skin = 3,
}
const DATE_LEVEL = 50;
const DOWN = { hidden: -500, seconds: 0.3 };
const ASIDE = 2000;
const CELL_TIME = 0.1;
const LINE_TIME = 0.2;
/** Seconds of a line without a voice, and of a kiss. */
const UNHEARD = 2;
const KISS_TIME = 3;
const LOCKED = '助理满50级解锁约会';
const DRESSING = '助理正在梳妆';
const TOO_PRECIOUS = '亲爱哒，我们再亲密一点（同居）之后，我才能收这么贵重的礼物哦！先亲你一下';

/** Where the player spends time with one lady after another. */
export class UILadyInteract extends BaseUIView {
  static getUrl = () => PanelDef.P_LadyInteract;

  ladyBg!: LadyBg;
  figure!: DateFigure;
  affection!: Affection;
  chat!: PrologueChatAdapt;
  lockNode!: Node;

  ladyName!: Label;
  /** One for each level. */
  intimacyLevelNodeList: Node[] = [];
  intimacyLabel!: Label;
  intimacyBar!: ProgressBar;

  leftColumn!: Node;
  rightColumn!: Node;
  /** Closes the panels over the deeds. */
  selectControler!: Node;
  /** By `eDownPanel`. */
  downList: Node[] = [];
  infoCard!: Node;
  infoList: Node[] = [];

  giftList!: ScrollView;
  ladyList!: ScrollView;
  skinList!: ScrollView;
  giftItem!: Prefab;
  ladyItem!: Prefab;
  skinItem!: Prefab;

  lady!: Lady;
  currBtnState = eDownPanel.btn;
  deeds = new Deeds(this);
  #gifts: LadyGiftItem[] = [];
  #ladies: LadyItem_Interact[] = [];
  #skins: SkinItem_Interact[] = [];
  #line = '';

  get isLock(): boolean {
    return HaremDataMgr.Instance.getSecretaryListStateById(this.lady.group) < DATE_LEVEL;
  }

  // ------------------------------------------------------------ opening

  override onLoad(): void {
    super.onLoad();
    HaremDataMgr.Instance.setLikeLockListState(1, true);
    void AudioManager.Instance.playBgm('房间修好后bgm', BundleDef.V_MainSceneHome);
    for (const one of gift) this.#addGift(one);
    this.deeds.draw();
    [...ConfigMgr.Instance.GetLadyAllData().values()].forEach((lady, i) => {
      if (lady.homeSpine) this.scheduleOnce(() => this.#addLady(lady), CELL_TIME * i);
    });
  }
  #addGift(one: (typeof gift)[number]): void {
    const cell = this.giftItem();
    this.giftList.content.addChild(cell);
    const item = cell.get(LadyGiftItem)!;
    item.setData(
      one,
      (picked) => this.selectGiftItem(picked),
      (given, multiple) => this.giveGift(given, multiple),
    );
    this.#gifts.push(item);
  }
  #addLady(lady: Lady): void {
    const cell = this.ladyItem();
    this.ladyList.content.addChild(cell);
    const item = cell.get(LadyItem_Interact)!;
    item.setData(lady, (chosen) => this.selectLadyCallBack(chosen));
    item.select(lady.group === this.lady?.group);
    this.#ladies.push(item);
  }

  setData(lady: Lady): void {
    this.lady = lady;
    const { isLock } = this;
    void this.ladyBg.setBgData(`Interact_${lady.group}`);
    this.ladyName.text = lady.name;
    this.affection.endCloseUp();
    this.drawIntimacy(false);
    void this.figure.show(lady, isLock);
    this.lockNode.active = isLock;
    const { level } = intimacyOf(lady.group);
    const greetings = [lady.taici1, lady.taici2, lady.taici3, lady.taici4];
    this.showTilk(isLock ? '' : greetings[level].split('|')[0]);
    for (const item of this.#gifts) item.setUpNode(lady.hobby, lady.group);
  }

  // ------------------------------------------------------------ intimacy

  drawIntimacy(moves = true): void {
    const { level, intimacy } = intimacyOf(this.lady.group);
    const { max } = IntimacyConfig[level];
    this.intimacyLabel.text = `${intimacy}/${max}`;
    stopTweens(this.intimacyBar);
    const progress = Math.min(1, intimacy / max);
    if (moves) tween(this.intimacyBar).to(0.4, { progress }, 'quadOut').start();
    else this.intimacyBar.progress = progress;
    // a new level shows itself when the heart bursts open
    if (!this.affection.closer.node.active) this.#drawLevel();
  }
  #drawLevel(): void {
    const { level } = intimacyOf(this.lady.group);
    this.intimacyLevelNodeList.forEach((node, i) => {
      node.active = i === level;
    });
  }
  /** Tells the gain; `_giftId` is 0 for deeds. */
  addIntimacy(_giftId: number, base: number, multiple: number): number {
    const gain = base * multiple;
    if (!gainIntimacy(this.lady.group, gain)) return gain;
    this.#sound('升级');
    const { name } = IntimacyConfig[intimacyOf(this.lady.group).level];
    this.affection.closeUp(name, () => this.#drawLevel());
    return gain;
  }
  #sound(name: string): void {
    AudioManager.Instance.playSound(name, `bundle/${BundleDef.P_LadyInteract}/audio/`);
  }

  // ------------------------------------------------------------ her words

  /** Without a line she falls silent. The bubble stays as long as her voice, heard or not. */
  showTilk(line = '', animation = 'idle1'): void {
    AudioManager.Instance.stopSoundByName(this.#line);
    this.unschedule(this.#hush);
    this.#line = line;
    if (!line) return this.#hush();
    const folder = `${BundleDef.R_GameHead}/ladySound/${this.lady.group}/`;
    AudioManager.Instance.playSound(line, `bundle/${folder}`);
    this.figure.act(animation);
    this.#say(line);
    this.scheduleOnce(this.#hush, animation === 'idle3' ? KISS_TIME : sound.length(folder + line) || UNHEARD);
  }
  #say(text: string): void {
    this.chat.node.y = this.figure.top + 8;
    this.chat.setChatText(text);
  }
  #hush = () => {
    this.figure.act('idle');
    this.chat.hideChat();
  };

  // ------------------------------------------------------------ the lower edge

  showDownBtnList(target: eDownPanel): void {
    const before = this.downList.find((panel) => panel.active);
    const next = this.downList[target];
    this.currBtnState = target;
    for (const panel of this.downList) stopTweens(panel);
    const rise = () => {
      for (const panel of this.downList) panel.active = panel === next;
      next.y = DOWN.hidden;
      tween(next).to(DOWN.seconds, { y: 0 }, 'quadOut').start();
    };
    if (before) tween(before).to(DOWN.seconds, { y: DOWN.hidden }, 'quadIn').call(rise).start();
    else rise();

    this.figure.stepUp(target === eDownPanel.gift);
    const isHome = target === eDownPanel.btn;
    for (const [column, side] of [
      [this.leftColumn, -1],
      [this.rightColumn, 1],
    ] as const) {
      stopTweens(column);
      tween(column)
        .to(0.5, { x: isHome ? 0 : side * ASIDE }, isHome ? 'quadOut' : 'quadIn')
        .start();
    }
    this.selectControler.active = !isHome;
    this.showTilk();
  }

  @clickSound()
  override click({ target }: { target: Node }): void {
    const actions: Record<string, () => void> = {
      closeBtn: () => this.#leave(),
      ladyInfoBtn: () => this.#openInfo(),
      weChatBtn: () => this.#unlocked(() => this.deeds.do(target.name)),
      strokeBtn: () => this.#unlocked(() => this.deeds.do(target.name)),
      kissBtn: () => this.#unlocked(() => this.deeds.do(target.name)),
      button_gift: () => this.#unlocked(() => this.#openGifts()),
      button_change: () => this.#unlocked(() => this.#openSkins()),
      button_live: () => this.#unlocked(() => this.#goLive(), '助理满50级解锁直播'),
      button_assignation: () => this.#unlocked(() => this.#goOut()),
      selectControler: () => this.#back(),
      closeTip: () => (this.deeds.tip.active = false),
      hudongVideoBtn: () => this.deeds.refill(),
    };
    actions[target.name]?.();
  }
  #unlocked(act: () => void, otherwise = LOCKED): void {
    if (this.isLock) UIHelp.showTip(otherwise);
    else act();
  }
  #back(): void {
    if (this.currBtnState === eDownPanel.btn) return;
    this.showDownBtnList(eDownPanel.btn);
    this.infoCard.active = false;
  }
  #leave(): void {
    this.figure.home();
    this.close();
    AudioManager.Instance.stopBgm();
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
  }
  #goLive(): void {
    const { lady } = this;
    if (intimacyOf(lady.group).level < eIntimacy.together) UIHelp.showTip('好感度达到同居才能使用');
    else if (lady.group !== 1) UIHelp.showTip(DRESSING);
    else void UIManager.Instance.showUI(PanelDef.P_LadyInteract_Live, (live) => live.setData(lady));
  }
  #goOut(): void {
    const isClose = intimacyOf(this.lady.group).level === eIntimacy.highest;
    UIHelp.showTip(isClose ? DRESSING : '好感度达到结合才能使用');
  }

  // ------------------------------------------------------------ who she is

  #openInfo(): void {
    if (this.currBtnState === eDownPanel.lady) return;
    GameEvent.sendEvent('open_ladyInfoBtn');
    this.showDownBtnList(eDownPanel.lady);
    this.#markLady();
    this.#showInfo();
  }
  #markLady(): void {
    for (const item of this.#ladies) {
      const isHer = item.ID === this.lady.group;
      item.select(isHer);
      if (isHer) this.ladyList.scrollToChild(item.node);
    }
  }
  selectLadyCallBack(lady: Lady): void {
    this.setData(lady);
    this.#markLady();
    this.#showInfo();
  }
  #showInfo(): void {
    this.infoCard.active = !this.isLock;
    if (this.isLock) return;
    this.infoList.forEach((line, i) => {
      const info = line.get(LadyInfo_Interact)!;
      stopTweens(line);
      line.scale = 0;
      info.setDate(this.lady, i);
      tween(line)
        .delay(LINE_TIME * i)
        .call(() => {
          this.#sound('信息框出现');
          info.showInfoTween();
        })
        .start();
    });
  }

  // ------------------------------------------------------------ presents

  #openGifts(): void {
    this.showDownBtnList(eDownPanel.gift);
    for (const item of this.#gifts) {
      item.changeAddValue(this.lady.group);
      item.setUpNode(this.lady.hobby, this.lady.group);
    }
  }
  selectGiftItem(cell: LadyGiftItem): void {
    if (this.isLock) return UIHelp.showTip(DRESSING);
    for (const item of this.#gifts) item.selectItem(item === cell);
    this.giftList.scrollToChild(cell.node, 0.25);
  }
  giveGift(cell: LadyGiftItem, multiple: number): void {
    const { id, addValue } = cell.Data;
    const { group } = this.lady;
    const { level } = intimacyOf(group);
    const stock = HaremDataMgr.Instance.getGiftItemListStateById(id);
    this.#sound('礼物');
    if (this.isLock) {
      // while a video ran, the player went to somebody who takes nothing yet
      HaremDataMgr.Instance.setGiftItemListState(id, stock + 1);
      return cell.setCount();
    }
    if (id === CAR && level < eIntimacy.together) {
      HaremDataMgr.Instance.setGiftItemListState(id, Math.max(stock, multiple));
      cell.setCount();
      return this.#declineCar();
    }
    if (stock > 0) HaremDataMgr.Instance.setGiftItemListState(id, stock - 1);
    const gain = this.addIntimacy(id, addValue[level], multiple);
    this.drawIntimacy();
    void this.affection.fly(cell.SpFrame, { x: cell.WorldPos.x + 90, y: cell.WorldPos.y }, () => {
      void this.affection.rise(gain);
      this.affection.beat();
    });
    cell.changeAddValue(group);
    cell.setCount();
  }
  #declineCar(): void {
    this.showTilk();
    this.affection.kiss({ x: 0, y: 40 }, 1.2);
    this.figure.act('idle3');
    this.#say(TOO_PRECIOUS);
    this.scheduleOnce(this.#hush, KISS_TIME);
  }

  // ------------------------------------------------------------ clothes

  #openSkins(): void {
    const { lady } = this;
    if (!lady.skin) return UIHelp.showTip(DRESSING);
    this.showDownBtnList(eDownPanel.skin);
    const skins = lady.skin.split('|');
    skins.forEach((_, i) => {
      this.#skins[i] ??= this.#addSkin();
      this.#skins[i].setData(lady, i, (index) => this.callBackSkin(index));
    });
    this.#skins.forEach((item, i) => {
      item.node.active = i < skins.length;
    });
    this.#markSkin();
    this.skinList.scrollToLeft();
  }
  #addSkin(): SkinItem_Interact {
    const cell = this.skinItem();
    this.skinList.content.addChild(cell);
    return cell.get(SkinItem_Interact)!;
  }
  #markSkin(): void {
    const worn = HaremDataMgr.Instance.getChangeSkinListStateById(this.lady.group);
    for (const [i, item] of this.#skins.entries()) item.useItem(i === worn);
  }
  callBackSkin(index: number): void {
    HaremDataMgr.Instance.setChangeSkinListState(this.lady.group, index);
    void this.figure.show(this.lady, this.isLock);
    this.#markSkin();
  }
}
