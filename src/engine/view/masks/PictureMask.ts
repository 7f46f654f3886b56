import { assets } from '../../assets/assets.ts';
import { loadImage } from '../../assets/images.ts';
import { drawPicture } from '../drawPicture.ts';
import { PixelMask } from './PixelMask.ts';

/** Cuts the node and everything below it to a picture that fills the node's box; inverted: a hole of that shape. */
export class PictureMask extends PixelMask {
  static override copied = ['picture'];
  #picture: string | null = null;

  constructor(picture: string | null = null, inverted = false) {
    super();
    this.#picture = picture;
    this.inverted = inverted;
  }

  get picture(): string | null {
    return this.#picture;
  }
  /** Null: the whole box. */
  set picture(path: string | null) {
    if (path === this.#picture) return;
    this.#picture = path;
    if (this.state.on) this.redraw();
  }

  protected draw(context: CanvasRenderingContext2D, width: number, height: number): void {
    context.clearRect(0, 0, width, height);
    const path = this.#picture;
    const frame = path && assets.has(path) ? assets.picture(path) : null;
    const texture = frame && assets.texture(frame);
    if (frame && texture) {
      // see-through pictures cut like solid ones
      for (let i = 0; i < 4; i++) drawPicture(context, texture.source, frame, width, height);
      return;
    }
    context.fillRect(0, 0, width, height);
    const again = (got: unknown) => void (got && this.running && this.#picture === path && this.redraw());
    if (frame) loadImage(frame.image).then(again);
    else if (path && !assets.has(path)) assets.load(path.split('/')[0]).then(again);
  }
}
