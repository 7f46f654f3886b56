import { guarded } from '#engine';
import { Tool } from '../../platform/Tool.ts';

export interface HostFloatingAd {
  show(): Promise<unknown> | void;
  hide(): Promise<unknown> | void;
  destroy(): void;
  onError(heard: (error: unknown) => void): void;
  onClose?(heard: () => void): void;
  onHide?(heard: () => void): void;
  offError?(): void;
  offClose?(): void;
  offHide?(): void;
}

/** Ads that the host draws, one per ad unit. `Hide` also works while `Show` is still under way. */
export abstract class FloatingAds<Form extends unknown[]> {
  protected readonly ads = new Map<string, HostFloatingAd>();
  /** Meant to be on the screen. */
  protected readonly open = new Set<string>();

  protected abstract make(unit: string, ...form: Form): HostFloatingAd;

  Create(unit: string, ...form: Form): void {
    if (this.ads.has(unit)) return;
    // the host may no longer support this kind of ad
    const ad = guarded('floating ad', () => this.make(unit, ...form));
    if (ad) this.ads.set(unit, ad);
  }
  async Show(unit: string, ...form: Form): Promise<void> {
    this.Create(unit, ...form);
    const ad = this.ads.get(unit);
    if (!ad) return;
    this.open.add(unit);
    try {
      await ad.show();
    } catch (error) {
      Tool.log('广告显示失败', error);
      if (this.ads.get(unit) === ad) this.open.delete(unit);
      return;
    }
    if (!this.open.has(unit)) this.Hide(unit);
  }
  Hide(unit: string): void {
    this.open.delete(unit);
    void this.ads.get(unit)?.hide();
  }
  Destroy(unit: string): void {
    const ad = this.ads.get(unit);
    this.open.delete(unit);
    this.ads.delete(unit);
    // its late events must not affect the unit's next ad
    ad?.offError?.();
    ad?.offClose?.();
    ad?.offHide?.();
    ad?.destroy();
  }
}
