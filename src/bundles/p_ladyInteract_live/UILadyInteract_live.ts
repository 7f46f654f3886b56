import {
  assets,
  type Label,
  type Node,
  type Prefab,
  type RichText,
  type ScrollView,
  type Skeleton,
  type Sprite,
  sound,
} from '#engine';
import { randomInt } from '#game/common/chance';
import { GameStorage } from '#game/data/GameStorage';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { sparkle } from '#game/kit/sparkle';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { clickSound } from '#game/sound/clickSound';
import { LayerType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady } from '#game/tables/rows';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';
import { FANS } from './Comments.ts';
import { gift_live, type LiveGift, randomValue } from './gifts.ts';
import { LadyGiftItem_live } from './LadyGiftItem_live.ts';
import type { LadyLive_1 } from './LadyLive_1.ts';
import { GREETING, SHOW_RUNS, THANKS } from './words.ts';

const PER_SECOND = 10000;
const MAX_MULTIPLIER = 100;
const BUBBLE_TIME = 3;
/** Seconds of a song that couldn't load. */
const SILENT_SONG_TIME = 2;
/** Seconds that the show waits for a gift's pictures: nobody can leave before its end. */
const LOAD_TIMEOUT = 5;

/** A hired lady streams: she chats, sings for gifts, and earns by the second. */
export class UILadyInteract_live extends BaseUIPopup {
  override openType = OpenType.FadeIn;

  ladyName!: Label;
  head!: Sprite;
  audience: Sprite[] = [];
  audienceCount!: Label;
  incomeLabel!: Label;
  multLabel!: RichText;
  incomeNode!: Node;
  purse!: Node;
  chat!: PrologueChatAdapt;
  stageArea!: Node;
  effect!: Skeleton;
  giftList!: ScrollView;
  giftItem!: Prefab;

  declare lady: Lady;
  stage: LadyLive_1 | null = null;
  cells: LadyGiftItem_live[] = [];
  /** What has come in, counted once a second. */
  inCome = 0;
  /** A show is on: no leaving, no gifts. */
  isLock = false;

  // ------------------------------------------------------------ opening

  override onLoad(): void {
    super.onLoad();
    HaremDataMgr.Instance.setLikeLockListState(1, true);
    for (const gift of gift_live) {
      const made = this.giftItem();
      this.giftList.content.addChild(made);
      const cell = made.get(LadyGiftItem_live);
      cell.setData(
        gift,
        (picked) => this.selectGift(picked),
        (given) => void this.giveGift(given.Data),
      );
      this.cells.push(cell);
    }
    EventCenter.regisEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS, this.countIncome, this);
  }
  override onEnable(): void {
    // several fans share a face
    const faces = new Set<number>();
    while (faces.size < this.audience.length) faces.add(ConfigMgr.Instance.getTopInfoById(randomInt(1, FANS))!.png);
    for (const [i, face] of [...faces].entries()) this.audience[i].picture = `r_gameHead/ranking/${face}`;
    this.audienceCount.text = `${randomInt(1, 100)}万`;
  }
  override onDestroy(): void {
    sound.resumeMusic();
    this.stopAudio(GREETING);
    EventCenter.removeEventWithStarget(this);
  }
  override start(): void {
    if (!this.lady) this.setData(ConfigMgr.Instance.getLadyInfoById(1)!);
  }

  setData(lady: Lady): void {
    this.lady = lady;
    const { group, name, head } = lady;
    this.ladyName.text = name;
    this.head.picture = PanelDef.R_GameHead + head;
    this.#say(GREETING);
    this.after(BUBBLE_TIME, this.#hush);
    void this.#setStage();
    if (!HaremDataMgr.Instance.getLiveSecondListStateById(group))
      HaremDataMgr.Instance.setLiveSecondListState(group, 1);
    this.drawMultiplier();
    this.countIncome();
  }
  async #setStage(): Promise<void> {
    const prefab = await assets.prefab(`p_ladyInteract_live/prefab/${this.lady.group}`).catch(() => null);
    if (!prefab || !this.isValid) return;
    const made = prefab();
    this.stageArea.addChild(made);
    this.stage = made.tryGet<LadyLive_1>(`LadyLive_${this.lady.group}`);
    if (this.chat.node.active) this.stage?.act('idle1');
    this.stage?.setLiveData(this.lady);
  }
  #say(line: string): void {
    this.endTimer(this.#hush);
    this.chat.setChatText(line);
    this.stage?.act('idle1');
    this.stopAudio(GREETING);
    void this.playSound(line);
  }
  #hush = () => {
    this.chat.hideChat();
    this.stage?.act('idle');
  };

  // ------------------------------------------------------------ income

  get #multiplier(): number {
    return HaremDataMgr.Instance.getLiveMultListStateById(this.lady.group);
  }
  countIncome(): void {
    if (!this.lady) return;
    const seconds = HaremDataMgr.Instance.getLiveSecondListStateById(this.lady.group);
    this.inCome = Math.round(PER_SECOND * seconds * (1 + this.#multiplier));
    this.incomeLabel.text = unitConversion(this.inCome);
  }
  drawMultiplier(): void {
    const percent = 10 * Math.floor((100 * this.#multiplier) / 10);
    this.multLabel.text = `本日收益<color=#FFDA75>\n+${percent}%</color>`;
  }
  #collect(): void {
    const { inCome } = this;
    UIHelp.showTip(`获得:${unitConversion(inCome)}`);
    PlayerDataMgr.Instance.setGemCount(inCome, true);
    HaremDataMgr.Instance.setLiveSecondListState(this.lady.group, 1);
    this.inCome = 0;
    coinsInto(this.purse, this.incomeNode);
  }

  @clickSound()
  override click({ target: { name } }: { target: Node }): void {
    if (name === 'giveInComeBtn') this.#collect();
    else if (name === 'guanzhuBtn') void UIManager.Instance.showUI(PanelDef.P_Desktop);
    else if (this.isLock) UIHelp.showTip(SHOW_RUNS);
    else this.#leave();
  }
  #leave(): void {
    this.close();
    // the lobby is still covered by the date room and must not go on with its story
    if (UIManager.Instance.getFaceUIByType(LayerType.Popup)) return;
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
  }

  // ------------------------------------------------------------ gifts

  selectGift(picked: LadyGiftItem_live): void {
    for (const cell of this.cells) cell.selectItem(cell === picked);
    this.giftList.scrollToChild(picked.node, 0.25);
  }
  async giveGift(gift: LiveGift): Promise<void> {
    const value = Math.min(MAX_MULTIPLIER, this.#multiplier + randomValue(gift.addValue));
    HaremDataMgr.Instance.setLiveMultListState(this.lady.group, value);
    // the player left after paying
    if (!this.isValid) return;
    this.#lock(true);
    void this.playSound(gift.sound);
    this.drawMultiplier();
    sparkle(this.multLabel.node);
    this.stage?.act('idle2');
    await this.#arrival(gift.id);
    if (!this.isValid) return;
    this.#say(THANKS);
    await this.wait(BUBBLE_TIME);
    this.#hush();
    await this.#perform(gift.id);
    this.#lock(false);
  }
  #lock(isOn: boolean): void {
    this.isLock = isOn;
    for (const cell of this.cells) cell.Lock = isOn;
  }
  /** Resolves when she sees the gift; at once if it has no pictures. */
  async #arrival(id: number): Promise<void> {
    const path = `r_gameHead/liveBroadcast/${this.lady.group}/efx/item${id}`;
    await Promise.race([assets.preload(path), this.wait(LOAD_TIMEOUT)]);
    if (!this.isValid || !assets.figure(path)) return;
    const { effect } = this;
    effect.figure = path;
    effect.node.active = true;
    await new Promise<void>((seen) => {
      effect
        .play('go', false)
        .on('attack', () => seen())
        .complete(() => {
          effect.node.active = false;
          seen();
        });
    });
  }
  /** Lasts as long as her song, also with sound off. */
  async #perform(id: number): Promise<void> {
    const folder = `r_gameHead/ladySound/${this.lady.group}/live/`;
    this.stage?.showLady(id);
    // no music during her song
    if (GameStorage.Instance.getSoundSwitchState()) sound.pauseMusic();
    void this.playSound(`${id}`, `bundle/${folder}`);
    await this.wait(sound.length(folder + id) || SILENT_SONG_TIME);
    sound.resumeMusic();
    this.stage?.showLadyDef();
  }
}
