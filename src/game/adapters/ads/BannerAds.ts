import { warn } from '#engine';
import { EventCenter } from '../../events/EventCenter.ts';
import { EventDefine } from '../../events/EventDefine.ts';

export interface Style {
  left?: number;
  top?: number;
  width?: number;
}
export interface HostBanner {
  style: Style;
  show(): Promise<unknown> | void;
  hide(): void;
  destroy(): void;
  onResize?(heard: (size: { width: number; height: number }) => void): void;
  onError?(heard: (error: unknown) => void): void;
}
type Hooks = Map<string, () => void>;

/** Banners of a host, one per ad unit. Subclasses decide on size and place. */
export abstract class BannerAds {
  readonly bannerAds = new Map<string, HostBanner>();
  readonly rects = new Map<string, Style>();
  readonly OnShowCallback: Hooks = new Map();
  readonly OnHideCallback: Hooks = new Map();
  readonly OnDestroyCallback: Hooks = new Map();
  /** Unit of the banner that counts as shown, also while it is hidden for a moment. */
  showing = '';
  protected abstract make(unit: string, style?: Style): HostBanner | null;

  Create(unit: string, style?: Style): void {
    const banner = this.bannerAds.get(unit) ?? this.make(unit, style);
    if (!banner) return;
    this.bannerAds.set(unit, banner);
    if (style) Object.assign(banner.style, style);
  }
  Show(unit: string, style?: Style): void {
    if (!this.bannerAds.has(unit)) this.Create(unit, style);
    const banner = this.bannerAds.get(unit);
    if (!banner) return;
    this.showing ||= unit;
    // some hosts answer with a promise, some with nothing
    (async () => banner.show())().then(
      () => EventCenter.postEvent(EventDefine.EVENT_BANNERSHOW),
      (error) => warn('广告组件出现问题', error),
    );
    this.OnShowCallback.get(unit)?.();
  }
  CreateAndShow(unit: string, style?: Style): void {
    this.Create(unit, style);
    if (this.bannerAds.has(unit)) this.Show(unit);
  }
  refreshAD(unit: string, style?: Style): void {
    this.Destroy(unit);
    if (style) this.rects.delete(unit);
    this.CreateAndShow(unit, style);
  }

  Hide(unit: string): void {
    const banner = this.bannerAds.get(unit);
    if (!banner) return;
    banner.hide();
    if (this.showing === unit) this.showing = '';
    this.OnHideCallback.get(unit)?.();
  }
  tempHide(): void {
    const banner = this.bannerAds.get(this.showing);
    if (!banner) return;
    banner.hide();
    this.OnHideCallback.get(this.showing)?.();
  }
  tempShow(): void {
    if (this.showing) this.Show(this.showing);
  }
  Destroy(unit: string): void {
    const banner = this.bannerAds.get(unit);
    if (!banner) return;
    if (this.showing === unit) this.showing = '';
    this.OnDestroyCallback.get(unit)?.();
    this.bannerAds.delete(unit);
    banner.destroy();
  }

  // ------------------------------------------------------------ no screen uses these at present

  bannerId = '';

  Init(id: string): void {
    this.bannerId = id;
  }
}
