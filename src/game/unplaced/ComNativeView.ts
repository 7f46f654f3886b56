import { assets, Component, type Label, type Node, type Sprite, warn } from '#engine';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { Tool } from '../platform/Tool.ts';

export interface NativeAd {
  adId: string | number;
  desc: string;
  clickBtnTxt: string;
  /** One address or several, of which the first counts. */
  imgUrlList: string | string[];
  icon?: string;
  /** The sign of the ad's network. */
  logoUrl?: string;
  creativeType?: number;
}
const ICON_ONLY = 3;
const NO_PICTURE = [2, 4, 6];

/** An ad that the game draws itself. */
export class ComNativeView extends Component {
  quit!: Node;
  logoUrl!: Sprite;
  sign!: Sprite;
  text!: Label;
  /** On a node "gobutton" it is the caption of a button. */
  click_text!: Label;
  bg!: Node;
  other!: Node;
  /** Milliseconds after which an ad is noted as due for a new one; 0 for never. */
  refresh = 30000;
  nativeId = 0;
  /** The ad on display. */
  lastid: string | number = '';
  /** Addresses of its pictures. */
  adres: string[] = [];

  get #button(): Node | null {
    const { parent } = this.click_text.node;
    return parent?.name === 'gobutton' ? parent : null;
  }
  override onLoad(): void {
    this.node.on('touch-start', this.clickAd, this);
    this.quit.active = this.bg.active = false;
    this.text.text = this.click_text.text = '';
    if (this.#button) this.#button.active = false;
  }
  override onEnable(): void {
    this.other.active = false;
  }
  override onDisable(): void {
    this.other.active = false;
  }

  /** Without an ad the view goes; `false` leaves it as it is. */
  init(ad?: NativeAd | false | null): void {
    if (!ad && ad !== false) {
      this.node.active = false;
      return;
    }
    if (this.refresh > 0) this.after(this.refresh / 1000, () => Tool.log('showNativeAD', this.nativeId));
    if (!ad) return;
    if (ad.adId === this.lastid) return Tool.log('广告没有刷新');
    this.lastid = ad.adId;
    if (this.#button) this.#button.active = true;
    this.text.text = ad.desc;
    this.click_text.text = ad.clickBtnTxt;
    const picture = pictureOf(ad);
    this.#free(picture);
    void this.#show(this.logoUrl, picture, () => {
      this.quit.active = this.bg.active = true;
    });
    void this.#show(this.sign, ad.logoUrl, () => {
      this.other.active = true;
    });
  }
  async #show(sprite: Sprite, url: string | undefined, then: () => void): Promise<void> {
    if (!url) return;
    const { lastid } = this;
    const there = await assets.fetch(url);
    if (!there) return warn(`no picture "${url}"`);
    if (!this.isValid || this.lastid !== lastid) return assets.release(url);
    this.addPermanent(url);
    sprite.url = url;
    then();
  }
  /** The picture stays in memory until the next ad comes. */
  addPermanent(address: string): void {
    this.adres.push(address);
  }
  #free(kept?: string): void {
    for (const sprite of [this.logoUrl, this.sign]) if (sprite.url !== kept) sprite.url = null;
    for (const address of this.adres) if (address !== kept) assets.release(address);
    this.adres = [];
  }

  clickAd(): void {
    if (this.node.opacity === 0) return;
    Tool.log('用户点击了原生广告');
    PlatformMgr.Instance().clickNativeAD(this.nativeId);
  }
  quitAd(): void {
    Tool.log('用户关闭原生广告');
    this.node.active = false;
  }
}

function pictureOf({ imgUrlList, icon, creativeType = 1 }: NativeAd): string | undefined {
  if (NO_PICTURE.includes(creativeType)) return undefined;
  if (creativeType === ICON_ONLY) return icon;
  return typeof imgUrlList === 'string' ? imgUrlList : imgUrlList[0];
}
