import { app } from '../../scene/app.ts';
import { Component } from '../../scene/Component.ts';
import { isSeen, paintLater } from '../beforeDrawing.ts';
import { Painting } from '../Painting.ts';
import { layout, type Run, type TextLayout } from './layout.ts';
import { fontsKnown, forgetWidths } from './measure.ts';
import { ALIGNMENT, DEFAULT_STYLE, strokeWidthOf, type TextStyle } from './style.ts';
import { write } from './write.ts';

/** Canvases grow in steps of so many pixels, so that a counting number keeps its canvas. */
const CANVAS_STEP = 32;
const MIN_SCALE = 0.4;

/** Base of labels and rich texts: style, size of the node, painted picture. */
export abstract class TextView extends Component {
  static override copied = ['style', 'breaks', 'text'];

  /** The node keeps its width, and the text is aligned in it. */
  keepWidth = false;
  keepHeight = false;

  #text = '';
  #style = DEFAULT_STYLE;
  #breaks: readonly number[] = [];
  #laidOut: TextLayout | null = null;
  #fonts = 0;
  #scale = 1;
  #dirty = true;
  #resizing = false;
  #painting: Painting | null = null;

  protected abstract runs(text: string): Run[];
  /** Called after a new layout. */
  protected placed?(layout: TextLayout, scale: number): void;

  get text(): string {
    return this.#text;
  }
  /** Numbers are converted. */
  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this.#text) return;
    this.#text = text;
    this.fitNode();
  }
  /** Immutable: set another one. */
  get style(): Readonly<TextStyle> {
    return this.#style;
  }
  set style(style: Readonly<TextStyle>) {
    this.#style = style;
    this.fitNode();
  }
  #change<K extends keyof TextStyle>(key: K, value: TextStyle[K]): void {
    if (value !== this.#style[key]) this.style = { ...this.#style, [key]: value };
  }
  get size(): number {
    return this.#style.size;
  }
  set size(value: number) {
    this.#change('size', value);
  }
  get stroke(): number | null {
    return this.#style.stroke;
  }
  set stroke(value: number | null) {
    this.#change('stroke', value);
  }
  get wrap(): number {
    return this.#style.wrap;
  }
  set wrap(value: number) {
    this.#change('wrap', value);
  }
  get grey(): boolean {
    return this.#style.grey;
  }
  set grey(value: boolean) {
    this.#change('grey', value);
  }
  /** Numbers of letters after which wrapped lines also end. */
  get breaks(): readonly number[] {
    return this.#breaks;
  }
  set breaks(value: readonly number[]) {
    this.#breaks = value;
    this.fitNode();
  }
  /** The lines without tags. */
  get lines(): string[] {
    return this.#arranged().lines.map(({ runs }) => runs.map((run) => run.text).join(''));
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

  /** Lays out the text and resizes the node now. The text is painted before the next drawing. */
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

  #arranged(): TextLayout {
    if (!this.#laidOut) {
      const { shrink } = this.#style;
      this.#fonts = fontsKnown;
      this.#laidOut = layout(this.runs(this.#text), this.#style, this.#breaks);
      const { width } = this.#laidOut;
      this.#scale = shrink && width > shrink ? Math.max(MIN_SCALE, shrink / width) : 1;
    }
    return this.#laidOut;
  }

  /** Space round the text for its stroke and for letters that lean out. */
  get #margin(): number {
    return Math.ceil(strokeWidthOf(this.#style) + this.size * 0.15);
  }
  #place(): void {
    const text = this.#arranged();
    const { x, y, width, height } = this.node.localBox;
    const left = x + (width - text.width * this.#scale) * ALIGNMENT[this.#style.align];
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
    // texts like the cash also change while they are hidden
    if (this.#painting && !isSeen(this.node)) return paintLater(this);
    this.#dirty = false;
    const text = this.#arranged();
    const isEmpty = !text.lines.some(({ runs }) => runs.some((run) => run.text.trim()));
    if (this.#painting) this.#painting.sprite.renderable = !isEmpty;
    if (isEmpty) return;
    const painting = (this.#painting ??= this.#newPainting());
    const margin = this.#margin;
    const resolution = app.stage.scale.x > 1.05 ? 2 : 1.5;
    const pixels = (length: number) => Math.ceil(((length + 2 * margin) * resolution) / CANVAS_STEP) * CANVAS_STEP;
    const [w, h] = [pixels(text.width), pixels(text.height)];
    const { context } = painting;
    const { width, height } = context.canvas;
    if (w > width || h > height || w * h * 3 < width * height || resolution !== painting.resolution)
      painting.resize(w / resolution, h / resolution, resolution);
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, context.canvas.width, context.canvas.height);
    context.setTransform(resolution, 0, 0, resolution, margin * resolution, margin * resolution);
    write(context, text, this.#style, this.node.color);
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

/** Updates all texts when a font was loaded late: a few per frame, so that the game goes on. */
export function renewTexts(): void {
  forgetWidths();
  const texts = app.scene.getAllBelow(TextView);
  const next = () => {
    for (const text of texts.splice(0, 8)) if (text.isValid) text.fitNode();
    if (texts.length) app.host.setTimer(next, 1 / 60);
  };
  next();
}
