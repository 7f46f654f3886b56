import { app } from '../../scene/app.ts';
import { Component } from '../../scene/Component.ts';
import { isSeen, paintLater } from '../beforeDrawing.ts';
import { Painting } from '../Painting.ts';
import { type Layout, layout, type Run } from './layout.ts';
import { edgeOf, type Look, ROOM_LEFT, USUAL } from './look.ts';
import { fontsKnown, forgetWidths } from './measure.ts';
import { write } from './write.ts';

/** Canvases grow in such steps, so that a counting number keeps its canvas. */
const STEP = 32;
const SMALLEST = 0.4;

/** What labels and rich texts share: one look for all letters, the size of the node, the painted picture. */
export abstract class TextView extends Component {
  static override copied = ['look', 'breaks', 'text'];

  /** The node has a width of its own, in which the text is aligned. */
  keepWidth = false;
  keepHeight = false;

  #text = '';
  #look = USUAL;
  #breaks: readonly number[] = [];
  #laidOut: Layout | null = null;
  #fonts = 0;
  #scale = 1;
  #dirty = true;
  #resizing = false;
  #painting: Painting | null = null;

  protected abstract runs(text: string): Run[];
  /** Told after a new layout, with the upper left corner of the text in the node's space. */
  protected placed?(layout: Layout, scale: number): void;

  get text(): string {
    return this.#text;
  }
  /** Anything is printed as the language prints it. */
  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.#text) return;
    this.#text = text;
    this.fitNode();
  }
  /** Never changed itself: another one takes its place. */
  get look(): Readonly<Look> {
    return this.#look;
  }
  set look(look: Readonly<Look>) {
    this.#look = look;
    this.fitNode();
  }
  #change<K extends keyof Look>(key: K, value: Look[K]): void {
    if (value !== this.#look[key]) this.look = { ...this.#look, [key]: value };
  }
  get size(): number {
    return this.#look.size;
  }
  set size(value: number) {
    this.#change('size', value);
  }
  get edge(): number | null {
    return this.#look.edge;
  }
  set edge(value: number | null) {
    this.#change('edge', value);
  }
  get wrap(): number {
    return this.#look.wrap;
  }
  set wrap(value: number) {
    this.#change('wrap', value);
  }
  get grey(): boolean {
    return this.#look.grey;
  }
  set grey(value: boolean) {
    this.#change('grey', value);
  }
  /** Wrapped lines end also after so many letters. */
  get breaks(): readonly number[] {
    return this.#breaks;
  }
  set breaks(value: readonly number[]) {
    this.#breaks = value;
    this.fitNode();
  }
  /** The lines as they are read, without tags. */
  get lines(): string[] {
    return this.#arranged().lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));
  }

  override onLoad(): void {
    this.node.on('size-changed', this.#moved, this);
    this.node.on('color-changed', this.#repaint, this);
    if (this.#laidOut && this.#fonts === fontsKnown) this.#repaint();
    else this.fitNode();
  }
  override onEnable(): void {
    if (this.#painting) this.#painting.sprite.visible = true;
    if (this.#dirty) paintLater(this);
  }
  override onDisable(): void {
    if (this.#painting && !this.enabled) this.#painting.sprite.visible = false;
  }
  override onDestroy(): void {
    this.node.off('size-changed', this.#moved, this);
    this.node.off('color-changed', this.#repaint, this);
    this.#painting?.destroy();
    this.#painting = null;
  }

  /** Lays the text out anew and sizes the node at once; the letters are painted before the next drawing. */
  fitNode(): void {
    this.#laidOut = null;
    if (!this.node) return;
    const { width, height } = this.#arranged();
    this.#resizing = true;
    this.node.setSize(
      this.keepWidth ? this.node.width : width * this.#scale,
      this.keepHeight ? this.node.height : height * this.#scale,
    );
    this.#resizing = false;
    this.#repaint();
  }
  #moved(): void {
    if (!this.#resizing) this.#place();
  }
  #repaint(): void {
    this.#dirty = true;
    if (!this.state.loaded || this.state.destroyed) return;
    this.#place();
    paintLater(this);
  }

  #arranged(): Layout {
    if (!this.#laidOut) {
      const { shrink } = this.#look;
      this.#fonts = fontsKnown;
      this.#laidOut = layout(this.runs(this.#text), this.#look, this.#breaks);
      const { width } = this.#laidOut;
      this.#scale = shrink && width > shrink ? Math.max(SMALLEST, shrink / width) : 1;
    }
    return this.#laidOut;
  }

  /** Space round the text for edges and letters that lean out. */
  get #margin(): number {
    return Math.ceil(edgeOf(this.#look) + this.size * 0.15);
  }
  #place(): void {
    const text = this.#arranged();
    const { x, y, width, height } = this.node.localBox;
    const left = x + (width - text.width * this.#scale) * ROOM_LEFT[this.#look.align];
    const top = y + height / 2 + (text.height * this.#scale) / 2;
    const margin = this.#margin * this.#scale;
    this.#painting?.sprite.position.set(left - margin, top + margin);
    this.#painting?.sprite.scale.set(this.#scale, -this.#scale);
    this.corner = { x: left, y: top };
    this.placed?.(text, this.#scale);
  }
  protected corner = { x: 0, y: 0 };

  /** @internal */
  paint(): void {
    if (!this.#dirty) return;
    // cash is counted all the time, also behind a scene
    if (this.#painting && !isSeen(this.node)) return paintLater(this);
    this.#dirty = false;
    const text = this.#arranged();
    const isEmpty = !text.lines.some(({ pieces }) => pieces.some((piece) => piece.text.trim()));
    if (this.#painting) this.#painting.sprite.renderable = !isEmpty;
    if (isEmpty) return;
    const painting = (this.#painting ??= this.#newPainting());
    const margin = this.#margin;
    const resolution = app.stage.scale.x > 1.05 ? 2 : 1.5;
    const pixels = (length: number) => Math.ceil(((length + 2 * margin) * resolution) / STEP) * STEP;
    const [w, h] = [pixels(text.width), pixels(text.height)];
    const { context } = painting;
    const { width, height } = context.canvas;
    if (w > width || h > height || w * h * 3 < width * height || resolution !== painting.resolution)
      painting.resize(w / resolution, h / resolution, resolution);
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, context.canvas.width, context.canvas.height);
    context.setTransform(resolution, 0, 0, resolution, margin * resolution, margin * resolution);
    write(context, text, this.#look, this.node.color);
    painting.show();
    this.#place();
  }
  #newPainting(): Painting {
    const painting = new Painting();
    painting.sprite.zIndex = -1;
    this.node.view.addChild(painting.sprite);
    return painting;
  }
}

/** Lays out and paints all texts anew, for a font that has come late: a few with each frame, so that the game goes on. */
export function renewTexts(): void {
  forgetWidths();
  const texts = app.scene.getAllBelow(TextView);
  const next = () => {
    for (const text of texts.splice(0, 8)) if (text.isValid) text.fitNode();
    if (texts.length) app.host.setTimer(next, 1 / 60);
  };
  next();
}
