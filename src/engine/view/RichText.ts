import { Sprite as PixiSprite, Texture } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { loadImage } from '../assets/images.ts';
import type { Children } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { type TextOptions, textNode } from './Label.ts';
import type { Run, TextLayout } from './text/layout.ts';
import { parseRichText } from './text/parse.ts';
import { TextView } from './text/TextView.ts';

/** Text with coloured words and small pictures: `a <color=#e8453c>b</c> <img src="bundle/texture/coin"/><br/>`. */
export class RichText extends TextView {
  /** Folder of pictures that are named without one: "communal2/texture/". */
  folder = '';

  #pictures: PixiSprite[] = [];

  protected runs(text: string): Run[] {
    return parseRichText(text).map((run) => {
      if (!run.picture) return run as Run;
      const { src, w, h } = run.picture;
      const path = src.includes('/') ? src : this.folder + src;
      if (path.includes('/') && !assets.loaded(path))
        assets.load(path).then((bundle) => {
          if (bundle && this.isValid && this.node) this.fitNode();
        });
      return { ...run, picture: { path, frame: assets.loaded(path) ? assets.picture(path) : null, w, h } };
    });
  }

  protected override placed({ lines }: TextLayout, scale: number): void {
    let used = 0;
    for (const line of lines)
      for (const { picture, x, width: length, size } of line.runs) {
        if (!picture?.frame) continue;
        const view = this.#pictures[used++] ?? this.#addPicture();
        const { frame } = picture;
        view.texture = assets.texture(frame, this.grey) ?? Texture.EMPTY;
        if (view.texture === Texture.EMPTY)
          loadImage(frame.image).then((source) => {
            if (source && this.isValid) this.fitNode();
          });
        const left = line.x + x + length / 2;
        const top = line.y + line.height / 2 - size * 0.02;
        view.position.set(this.corner.x + left * scale, this.corner.y - top * scale);
        const factor = (length * scale) / (view.texture.width || 1);
        view.scale.set(factor, -factor);
        view.visible = true;
      }
    for (const view of this.#pictures.slice(used)) view.visible = false;
  }
  #addPicture(): PixiSprite {
    const view = new PixiSprite();
    view.anchor.set(0.5);
    view.zIndex = -1;
    this.#pictures.push(view);
    this.node.view.addChild(view);
    return view;
  }

  override onDisable(): void {
    super.onDisable();
    if (!this.enabled) for (const view of this.#pictures) view.renderable = false;
  }
  override onEnable(): void {
    super.onEnable();
    for (const view of this.#pictures) view.renderable = true;
  }
  override onDestroy(): void {
    super.onDestroy();
    for (const view of this.#pictures) view.destroy();
    this.#pictures = [];
  }
}

export interface RichTextOptions extends TextOptions {
  /** Folder of pictures that are named without one. */
  folder?: string;
}

export function richText(
  name: string,
  text: string,
  { folder, ...options }: RichTextOptions = {},
  children: Children = [],
): Node {
  const view = new RichText();
  if (folder) view.folder = folder;
  return textNode(view, name, text, options, children);
}
