import { assets, Component, type Node } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';
import { EventDefine } from '../events/EventDefine.ts';
import { MiniPlatform } from '../platform/MiniPlatform.ts';
import { Tool } from '../platform/Tool.ts';

/** The friends' ranking, which a host draws in a context of its own. */
export class wxsub extends Component {
  /** Backdrop and close button of the large ranking. */
  bg!: Node;
  close!: Node;
  isshow = false;

  override onLoad(): void {
    this.isshow = this.node.active;
    EventCenter.regisEvent(EventDefine.SHOW_RANKING, () => this.#show(true), this);
    EventCenter.regisEvent(EventDefine.HIDE_RANKING, () => this.#show(false), this);
    EventCenter.regisEvent(EventDefine.SHOW_LARGE_RANKING, () => this.#showLarge(true), this);
    EventCenter.regisEventOnce(EventDefine.LOAD_RANKING, this.loadSub, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  #show(shown: boolean): void {
    if (shown) this.endTimers();
    this.node.active = this.isshow = shown;
    Tool.log(shown ? '开放域显示' : '开放域隐藏');
  }
  #showLarge(shown: boolean): void {
    this.bg.active = this.close.active = shown;
  }
  async loadSub(): Promise<void> {
    this.node.active = true;
    const prefab = await assets.prefab('resources/sub/wxsub').catch(() => null);
    if (!prefab || !this.isValid) return;
    this.node.addChild(prefab()).zIndex = 1;
    this.node.active = this.isshow;
  }
  closeBigrank(): void {
    this.#showLarge(false);
    MiniPlatform.Instance.onPostMessage({ message: 'closeBigrank' });
  }
}
