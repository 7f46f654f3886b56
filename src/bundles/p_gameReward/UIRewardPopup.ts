import { type Label, type Node, type Prefab, Sprite, stopTweens, tween } from '#engine';
import { GameUtils } from '#game/actions/GameUtils';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { pulse } from '#game/motion/pulse';
import { TweenUtil } from '#game/motion/TweenUtil';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { type GameReward, GameRewardItems } from './GameRewardItems.ts';
import { placeCells } from './placeCells.ts';
import {
  eBtnState,
  eGameRewardType,
  eRewardTipType,
  eRewardTitleType,
  GameRewardTypeTable,
  isStall,
} from './rewardTypes.ts';

export { eBtnState, eGameRewardType };

type Side = 'left' | 'right';
/** The stall gets the button's name, other callers get the rewards. */
type Claimed = (result: any) => void;

const MANY = 5;
/** Seconds in which the player reads what his video has doubled. */
const DOUBLED_TIME = 0.9;

const worth = ({ id, count }: GameReward): number => {
  const value = ConfigMgr.Instance.GetItemDataByID(id)?.value;
  return value ? count * unitConversionReverse(value) : 0;
};

/** Shows what the player has won in a game. A video doubles it. */
export class UIRewardPopup extends BaseUIPopup {
  titleBar!: Node;
  btnList!: Node;
  rewardList!: Node;
  tipList!: Node;
  priceCount!: Label;
  view!: Node;
  rewardItemPref!: Prefab;
  leftLizi!: Node;
  rightLizi!: Node;

  rewardType = eGameRewardType.BaiTan;
  reward: GameReward[] = [];
  sumRewards = 0;
  callback: Claimed | null = null;
  /** Called as soon as a video has doubled the rewards. */
  onDoubled = () => {};
  toSellProps = false;
  tipType = eRewardTipType.Price;
  titleDes = '';
  needLeftVideo = false;
  needRightVideo = false;
  rewardTScale = 1;
  /** A claim is under way. */
  isClickNode = false;
  showBtnType = eBtnState.Double;

  override onLoad(): void {
    super.onLoad();
    this.leftLizi.active = this.rightLizi.active = false;
  }

  setData(type: eGameRewardType, rewards: GameReward[], callback: Claimed = () => {}, sum = 0): void {
    this.#reset();
    const row = GameRewardTypeTable[type];
    this.rewardType = type;
    this.callback = callback;
    this.reward = rewards;
    this.toSellProps = row.toSell;
    this.titleDes = row.titleDes;
    this.tipType = row.tipType;
    this.sumRewards = isStall(type) ? sum : rewards.reduce((total, entry) => total + worth(entry), 0);
    this.#showTexts(type);
    this.needLeftVideo = this.#dressButton('leftBtn', row.bLInfo, row.bLVideo && this.showBtnType !== eBtnState.Right);
    this.needRightVideo = this.#dressButton('rightBtn', row.bRInfo, row.bRVideo && this.showBtnType !== eBtnState.Left);
    this.view.y = type === eGameRewardType.KeZhan ? 0 : 60;
    this.rewardTScale = rewards.length >= MANY ? 0.9 : 1;
    this.rewardList.scale = this.rewardTScale;
    for (const entry of rewards) {
      const cell = this.rewardList.addChild(this.rewardItemPref());
      cell.get(GameRewardItems).setData(entry, type);
    }
    placeCells(this.rewardList.children);
    void this.#enter();
  }
  #reset(): void {
    const { rewardList, tipList, titleBar, btnList } = this;
    for (const part of [rewardList, tipList, titleBar, btnList]) {
      stopTweens(part);
      part.active = false;
    }
    rewardList.destroyChildren();
    tipList.opacity = 0;
    this.priceCount.text = '0';
    titleBar.scale = 0;
    titleBar.y = 240;
  }

  #showTexts(type: eGameRewardType): void {
    const { titleType, titleInfo, tipInfo } = GameRewardTypeTable[type];
    const isGame = titleType === eRewardTitleType.Game;
    const title = this.titleBar.child('normalTitle');
    title.active = !isGame;
    this.titleBar.child('gameTitle').active = isGame;
    this.titleBar.child('titleDes').active = this.titleDes !== '';
    if (!isGame) this.setSprite('title', titleInfo, title);
    const prompt = this.tipList.child('prop_tip');
    const price = this.tipList.child('prop_price');
    price.active = this.tipType === eRewardTipType.Price;
    prompt.active = !price.active;
    if (price.active) this.setLabel('name', tipInfo, price);
    else prompt.get(Sprite).picture = tipInfo;
  }
  #dressButton(name: string, caption: string, byVideo: boolean): boolean {
    const button = this.btnList.child(name);
    const text = button.child('name');
    text.get(Sprite).picture = caption;
    text.x = byVideo ? 34 : 0;
    button.child('video').active = byVideo;
    return byVideo;
  }

  async #enter(): Promise<void> {
    const { rewardList, titleBar, tipList, btnList, rewardTScale: rest } = this;
    rewardList.setPosition(0, -150);
    rewardList.active = true;
    tween(rewardList)
      .to(0.3, { scale: rest + 0.2, x: 0, y: -120 }, 'sineInOut')
      .to(0.2, { scale: rest, x: 0, y: -105 }, 'sineInOut')
      .start();
    if (await this.closedAfter(0.4)) return;
    this.leftLizi.active = this.rightLizi.active = this.rewardType === eGameRewardType.KeZhan;
    titleBar.active = tipList.active = true;
    void AudioManager.Instance.playCommunalSound('金钱宝箱');
    tween(titleBar)
      .to(0.3, { scale: 1, y: this.titleDes ? 340 : 300 }, 'backOut')
      .start();
    tween(tipList).to(0.2, { opacity: 255 }, 'backOut').start();
    if (await this.closedAfter(0.2)) return;
    if (this.tipType === eRewardTipType.Price && this.sumRewards > 0)
      TweenUtil.setRollNumber(0, this.sumRewards, this.priceCount, 0.3);
    if (await this.closedAfter(0.3)) return;
    appear(btnList);
  }

  // ------------------------------------------------------------ claiming

  @clickSound()
  override click(_event: unknown, side: 'left' | 'right'): void {
    if (this.isClickNode || videoComesFirst()) return;
    if (!(side === 'right' ? this.needRightVideo : this.needLeftVideo)) return void this.#claim(side);
    askForVideo(side === 'right' ? 'video_gameDoubleReward' : '', () => {
      this.sumRewards *= 2;
      for (const entry of this.reward) entry.count *= 2;
      this.onDoubled();
      void this.#claim(side, true);
    });
  }
  #showDouble(): void {
    void AudioManager.Instance.playCommunalSound('升级音效');
    for (const [i, cell] of this.rewardList.children.entries()) {
      const { propCount } = cell.get(GameRewardItems);
      propCount.text = String(this.reward[i].count);
      pulse(propCount.node, 1.6, 0.14);
      sparkle(cell);
    }
    if (this.tipType !== eRewardTipType.Price) return;
    this.priceCount.text = unitConversion(this.sumRewards);
    pulse(this.priceCount.node, 1.12, 0.14);
  }
  /** The caller hears of the claim once, even if the popup closes early. */
  async #claim(side: Side, doubled = false): Promise<void> {
    this.isClickNode = true;
    if (doubled && !this.cancelPromises) {
      this.#showDouble();
      await this.closedAfter(DOUBLED_TIME);
    }
    const button = this.btnList.child(`${side}Btn`);
    if (this.toSellProps) await GameUtils.goldFlyEffect(button, this.sumRewards);
    const { rewardType } = this;
    const coins = rewardType === eGameRewardType.BaiTan || (isStall(rewardType) && side === 'right');
    if (coins) {
      await GameUtils.goldFlyEffect(button, 0);
      this.callback?.(side);
    }
    await this.#leave();
    if (!coins) this.callback?.(isStall(rewardType) ? side : this.reward);
    this.close();
  }
  async #leave(): Promise<void> {
    if (this.cancelPromises) return;
    const { btnList, view } = this;
    stopTweens(btnList);
    tween(btnList).to(0.3, { scale: 0, opacity: 0 }, 'sineOut').start();
    if (await this.closedAfter(0.3)) return;
    tween(view).to(0.6, { scale: 40, opacity: 0 }, 'sineInOut').start();
    if (await this.closedAfter(0.6)) return;
    view.active = false;
  }
}
