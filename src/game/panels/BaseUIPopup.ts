import {
  BlockInput,
  clone,
  type Ease,
  fillParent,
  type Node,
  node,
  pace,
  Snapshot,
  sprite,
  stopTweens,
  tween,
} from '#engine';
import { PlatformConfig } from '../platform/PlatformConfig.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { UpdateManager } from '../platform/UpdateManager.ts';
import { EaseType, ePlatformType, LayerType, MaskeType, OpenType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';
import { fadeAway } from './fadeAway.ts';

const MASK_OPACITY = 177;
const EASES: Record<EaseType, [ease: Ease, seconds: number]> = {
  [EaseType.None]: ['smooth', 0.3],
  [EaseType.EaseIn]: ['quadIn', 0.3],
  [EaseType.EaseBounceOut]: ['bounceOut', 0.6],
  [EaseType.EasebackOut]: ['backOut', 0.5],
};
/** Where the content is before it opens, relative to its place. */
const AWAY: Record<OpenType, { x?: number; y?: number; scale?: number; opacity?: number }> = {
  [OpenType.None]: {},
  [OpenType.Scale]: { scale: 0 },
  [OpenType.FromTop]: { y: 800 },
  [OpenType.FromBottom]: { y: -800 },
  [OpenType.FromLeft]: { x: -400 },
  [OpenType.FromRight]: { x: 400 },
  [OpenType.FadeIn]: { opacity: 0 },
};

/** A window over the current view: a mask under it that takes all touches, and a motion when it opens. */
export abstract class BaseUIPopup extends BaseUI {
  static override layertype = LayerType.Popup;

  /** Makes a mask of its own when the prefab has no child "mask". */
  selfmask = true;
  maskeType = MaskeType.Dark;
  openType = OpenType.Scale;
  easeType = EaseType.EaseIn;
  /** What moves when the popup opens. A prefab that has no such child gets an empty one. */
  get content(): Node {
    return this.node.child('content');
  }
  #mask: Node | null = null;
  #place = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    this.#mask = this.node.find('mask') ?? (this.selfmask ? this.node.addChild(this.#makeMask()) : null);
    if (!this.node.find('content')) this.node.addChild(this.#makeContent());
    this.#place = this.content.position;
  }
  /** Reaches far over the edges, so that it covers screens of every shape. */
  #makeMask(): Node {
    const [w, h] = [this.node.width + 700, this.node.height + 700];
    const options = { w, h, z: -1, opacity: MASK_OPACITY, use: [new BlockInput()] };
    if (this.maskeType !== MaskeType.Dark) return node('mask', options);
    return sprite('mask', 'resources/texture/singleColor', { ...options, color: 0x000000 });
  }
  #makeContent(): Node {
    const edges = fillParent();
    return node('content', { w: this.node.width, h: this.node.height, use: [edges] });
  }

  override onShow(): void {
    super.onShow();
    this.showPosture();
    // the player may be tapping right where its buttons appear; without a mask he would press what lies below
    if (this.#mask) pace.pauseUntilCalm(this.content);
    if (PlatformConfig.PlatformType !== ePlatformType.Android) return;
    PlatformMgr.Instance().bannerShow(0);
    if (!UpdateManager.inst.isShowInter) return;
    UpdateManager.inst.isShowInter = false;
    PlatformMgr.Instance().interstitialShow(0);
  }

  showPosture(): void {
    if (this.openType === OpenType.None) return;
    const [ease, seconds] = EASES[this.easeType];
    const { content } = this;
    stopTweens(content);
    content.set(this.#away());
    // also while the game is paused
    const clock = 'always';
    tween(content, { clock }).to(seconds, this.#rest(), ease).start();
    if (!this.#mask) return;
    stopTweens(this.#mask);
    this.#mask.opacity = 0;
    tween(this.#mask, { clock }).to(seconds, { opacity: MASK_OPACITY }).start();
  }
  /** The popup is removed at once, and a snapshot of it fades out. */
  override beforeClose(): void {
    super.beforeClose();
    const { openType } = this;
    const content = this.node.find('content'); // it is made when the popup appears
    if (openType === OpenType.None || !content?.activeInHierarchy || content.scaleX < 0.9) return;
    const { parent: layer, zIndex } = this.node;
    const leave = (last: Node, to = {}) => {
      last.zIndex = zIndex; // still above the popup below
      fadeAway(layer!.addChild(last), 0.13, to);
    };

    const picture = node('', { ...content.position, use: [new Snapshot(content)] });
    if (this.#mask) {
      const shade = clone(this.#mask);
      for (const block of shade.getAll(BlockInput)) block.enabled = false;
      leave(shade);
    }
    const { x = 0, y = 0, scale = 1 } = AWAY[openType];
    leave(picture, { x: picture.x + x / 5, y: picture.y + y / 5, scale: scale || 0.8 });
  }
  #rest() {
    return {
      ...this.#place,
      ...(this.openType === OpenType.Scale && { scale: 1 }),
      ...(this.openType === OpenType.FadeIn && { opacity: 255 }),
    };
  }
  #away() {
    const { x = 0, y = 0, ...look } = AWAY[this.openType];
    return { x: this.#place.x + x, y: this.#place.y + y, ...look };
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Plays the opening motion backwards, more slowly. The panel itself stays open. */
  closePosture(done?: () => void): void {
    if (this.openType === OpenType.None) return done?.();
    stopTweens(this.content);
    tween(this.content)
      .to(1, this.#away(), EASES[this.easeType][0])
      .call(() => done?.())
      .start();
  }
}
