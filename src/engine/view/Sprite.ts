import { type Container, NineSliceSprite, Sprite as PixiSprite, Rectangle, Texture } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { holdImage, loadImage, releaseImage } from '../assets/images.ts';
import type { PictureFrame } from '../assets/manifest.ts';
import { type Children, configure, type NodeOptions } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import { clamp } from '../scene/clamp.ts';
import { Node } from '../scene/Node.ts';

export interface Fill {
  from: 'left' | 'right' | 'bottom' | 'top';
  /** The share that shows, 0 to 1. */
  range: number;
}

/** Shows a picture in its node's box. Pictures with borders are nine-slice sprites. */
export class Sprite extends Component {
  static override copied = ['settings'];

  /** The picture fits the node, not the node the picture. */
  keepSize = false;
  /** The node takes the picture's anchor. */
  takesAnchor = false;

  #picture: string | null = null;
  #url: string | null = null;
  /** Address of the shown picture, which must stay in memory. */
  #held: string | null = null;
  #frame: PictureFrame | null = null;
  #grey = false;
  #fill: Fill | null = null;
  #view: PixiSprite | NineSliceSprite | null = null;
  /** Texture for a part of the picture, of this sprite alone. */
  #cut: Texture | null = null;

  get picture(): string | null {
    return this.#picture;
  }
  /** Full path. With an unknown name the sprite is empty. */
  set picture(path: string | null) {
    this.#url = null;
    if (path === this.#picture && (this.#frame || !path) && !this.#held) return;
    this.#picture = path || null;
    this.#take();
  }

  get url(): string | null {
    return this.#url;
  }
  /** A picture from an address. Until it is loaded, or if that fails, the old one stays. */
  set url(url: string | null) {
    if (url === this.#url) return;
    this.#url = url || null;
    if (!url) {
      if (this.#held) this.#take();
      return;
    }
    holdImage(url);
    loadImage(url).then((source) => {
      if (!source || this.#url !== url || this.state.destroyed) {
        releaseImage(url);
        return;
      }
      this.#picture = null;
      this.#show({ image: url, w: source.width, h: source.height }, url);
    });
  }

  get grey(): boolean {
    return this.#grey;
  }
  set grey(value: boolean) {
    if (value === this.#grey) return;
    this.#grey = value;
    this.#refresh();
  }

  get fill(): Fill | null {
    return this.#fill;
  }
  set fill(value: Fill | null) {
    this.#fill = value;
    this.#place();
  }
  /** Visible share of the picture, for tweens and bars; the direction stays. */
  get fillRange(): number {
    return this.#fill?.range ?? 1;
  }
  set fillRange(range: number) {
    this.fill = { from: this.#fill?.from ?? 'left', range };
  }

  /** Entry of the shown picture in the manifest. */
  get frame(): PictureFrame | null {
    return this.#frame;
  }

  /** @internal For clones: doesn't fit the node to the picture again. */
  get settings(): {
    picture: string | null;
    url: string | null;
    frame: PictureFrame | null;
    grey: boolean;
    fill: Fill | null;
  } {
    const frame = this.#held ? null : this.#frame;
    return { picture: this.#picture, url: this.#url, frame, grey: this.#grey, fill: this.#fill };
  }
  set settings({ picture, url, frame, grey, fill }) {
    this.#picture = picture;
    this.#frame = frame;
    this.#grey = grey;
    this.#fill = fill;
    this.url = url;
  }

  /** Looks the picture up, and loads its bundle before if necessary. */
  #take(): void {
    const path = this.#picture;
    if (!path) this.#show(null);
    else if (assets.loaded(path)) this.#show(assets.picture(path));
    else
      assets.load(path).then((bundle) => {
        if (bundle && this.#picture === path && !this.state.destroyed) this.#show(assets.picture(path));
      });
  }
  #show(frame: PictureFrame | null, url: string | null = null): void {
    const old = this.#held;
    this.#held = url;
    this.#frame = frame;
    if (frame && this.node) {
      if (this.takesAnchor) this.node.setAnchor(...(frame.anchor ?? [0.5, 0.5]));
      if (!this.keepSize) this.node.setSize(frame.w, frame.h);
    }
    this.#refresh();
    if (old) this.#letGo(old);
  }
  #letGo(url: string): void {
    if (url !== this.#held && this.#view?.texture === assets.texture({ image: url, w: 0, h: 0 }, this.#grey))
      this.#view.texture = Texture.EMPTY;
    releaseImage(url);
  }

  override onLoad(): void {
    this.node.on('size-changed', this.#place, this);
    this.node.on('color-changed', this.#tint, this);
    if (this.#picture && !this.#frame) this.#take();
    else this.#refresh();
  }
  override onEnable(): void {
    if (this.#view) this.#view.visible = true;
    // its picture may have been freed while the node was outside the scene
    if (this.#frame && !assets.texture(this.#frame, this.#grey)) this.#refresh();
  }
  override onDisable(): void {
    // children stay visible if only the sprite is disabled
    if (this.#view && !this.enabled) this.#view.visible = false;
  }
  override onDestroy(): void {
    this.node.off('size-changed', this.#place, this);
    this.node.off('color-changed', this.#tint, this);
    this.#view?.destroy();
    this.#view = null;
    this.#cut?.destroy();
    this.#cut = null;
    if (this.#held) releaseImage(this.#held);
  }

  #refresh(): void {
    if (!this.state.loaded || this.state.destroyed) return;
    const frame = this.#frame;
    const texture = frame && assets.texture(frame, this.#grey);
    if (frame && !texture) {
      const { image } = frame;
      loadImage(image).then((source) => {
        if (source && this.#frame?.image === image) this.#refresh();
      });
    }
    if (!texture) {
      // the old picture stays until the new one is loaded, but not if there is no new one
      if (this.#view && !frame) this.#view.texture = Texture.EMPTY;
      return;
    }
    const sliced = !!frame.slice;
    if (!this.#view || this.#view instanceof NineSliceSprite !== sliced) {
      this.#view?.destroy();
      this.#view = sliced ? new NineSliceSprite({ texture }) : new PixiSprite(texture);
      this.#view.zIndex = -1;
      this.#view.visible = this.enabled;
      this.node.view.addChild(this.#view as Container);
      this.#tint();
    }
    if (sliced) this.#view.texture = texture;
    this.#place();
  }

  #tint(): void {
    if (this.#view) this.#view.tint = this.node.color;
  }

  #place(): void {
    const view = this.#view;
    const frame = this.#frame;
    const texture = frame && assets.texture(frame, this.#grey);
    if (!view || !texture) return;
    let { x, y, width, height } = this.node.localBox;
    const [fullWidth, fullHeight] = [width, height];
    const { from = 'left', range = 1 } = this.#fill ?? {};
    const share = clamp(range, 0, 1);
    if (from === 'left' || from === 'right') width *= share;
    else height *= share;
    if (from === 'right') x += fullWidth - width;
    if (from === 'top') y += fullHeight - height;
    view.position.set(x, y + height);
    if (view instanceof NineSliceSprite) {
      const pixels = texture.width / frame.w;
      const [left, top, right, bottom] = frame.slice!;
      view.leftWidth = left * pixels;
      view.topHeight = top * pixels;
      view.rightWidth = right * pixels;
      view.bottomHeight = bottom * pixels;
      view.width = width * pixels;
      view.height = height * pixels;
      view.scale.set(1 / pixels, -1 / pixels);
      return;
    }
    view.texture = share < 1 ? this.#part(texture, from, share) : texture;
    view.scale.set(width / view.texture.width || 0, -height / view.texture.height || 0);
  }

  /** The texture of the visible part of a picture. */
  #part(texture: Texture, from: Fill['from'], share: number): Texture {
    const { x, y, width, height } = texture.frame;
    const [w, h] = from === 'left' || from === 'right' ? [width * share, height] : [width, height * share];
    const frame = new Rectangle(from === 'right' ? x + width - w : x, from === 'bottom' ? y + height - h : y, w, h);
    const old = this.#cut;
    this.#cut = new Texture({ source: texture.source, frame });
    if (old) {
      if (this.#view) this.#view.texture = this.#cut;
      old.destroy();
    }
    return this.#cut;
  }
}

export interface SpriteOptions extends NodeOptions {
  keepSize?: boolean;
  grey?: boolean;
  fill?: Fill;
}

/**
 * A node that shows a picture. It takes the picture's size and anchor unless they are given; with one length given the
 * other keeps the picture's proportions, or its own size where the picture has borders.
 */
export function sprite(
  name: string,
  picture: string | null,
  options: SpriteOptions = {},
  children: Children = [],
): Node {
  const made = new Node(name);
  const { keepSize, grey = false, fill = null, use = [], ...rest } = options;
  const { w, h, anchor } = options;
  const shown = made.add(new Sprite());
  shown.set({ takesAnchor: anchor === undefined, picture });
  const { frame } = shown;
  if (frame && !frame.slice) {
    if (w !== undefined) rest.h ??= (frame.h * w) / frame.w;
    else if (h !== undefined) rest.w = (frame.w * h) / frame.h;
  }
  shown.set({ keepSize: keepSize ?? (w ?? h) !== undefined, grey, fill });
  configure(made, { ...rest, use });
  for (const child of children) if (child) made.addChild(child);
  return made;
}
