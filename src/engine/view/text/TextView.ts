import { CanvasSource, Sprite as PixiSprite, Texture } from 'pixi.js';
import { makeCanvas } from '../../assets/images.ts';
import { app } from '../../scene/app.ts';
import { Component } from '../../scene/Component.ts';
import { isSeen, paintLater } from '../beforeDrawing.ts';
import { type Layout, layout, type Run } from './layout.ts';
import { type FontName, fontsKnown, forgetWidths, stretches } from './measure.ts';

const css = (color: number) => `#${(color & 0xffffff).toString(16).padStart(6, '0')}`;
const greyOf = (color: number) => {
  const value = Math.round(0.3 * (color >> 16) + 0.59 * ((color >> 8) & 255) + 0.11 * (color & 255));
  return (value << 16) | (value << 8) | value;
};
/** Canvases grow in such steps, so that a counting number keeps its canvas. */
const STEP = 32;
const SMALLEST = 0.4;

interface Look {
  text: string;
  size: number;
  font: FontName;
  edge: number | null;
  edgeWidth: number | null;
  align: 'left' | 'center' | 'right';
  wrap: number;
  breaks: readonly number[];
  line: number;
  shrink: number;
  maxLines: number;
  grey: boolean;
  keepWidth: boolean;
  keepHeight: boolean;
}

/** What labels and rich texts share: one look for all letters, the size of the node, the painted picture. */
export abstract class TextView extends Component {
  #look: Look = {
    text: '',
    size: 32,
    font: 'text',
    edge: null,
    edgeWidth: null,
    align: 'center',
    wrap: 0,
    breaks: [],
    line: 0,
    shrink: 0,
    maxLines: 0,
    grey: false,
    keepWidth: false,
    keepHeight: false,
  };
  static override copied = ['look'];

  #laidOut: Layout | null = null;
  #fonts = 0;
  #scale = 1;
  #dirty = true;
  #resizing = false;
  #view: PixiSprite | null = null;
  #source: CanvasSource | null = null;

  protected abstract runs(text: string): Run[];
  /** Told after a new layout, with the upper left corner of the text in the node's space. */
  protected placed?(layout: Layout, scale: number): void;

  /** @internal */
  get look(): Look {
    return { ...this.#look };
  }
  set look(look: Look) {
    this.#look = { ...look };
    this.#changed();
  }
  #set<K extends keyof Look>(key: K, value: Look[K]): void {
    if (this.#look[key] === value) return;
    this.#look[key] = value;
    this.#changed();
  }

  get text(): string {
    return this.#look.text;
  }
  /** Anything is printed as the language prints it. */
  set text(value: string | number) {
    this.#set('text', value === undefined || value === null ? '' : String(value));
  }
  get size(): number {
    return this.#look.size;
  }
  set size(value: number) {
    this.#set('size', value);
  }
  get font(): FontName {
    return this.#look.font;
  }
  set font(value: FontName) {
    this.#set('font', value);
  }
  /** Colour of the outline; null: none. */
  get edge(): number | null {
    return this.#look.edge;
  }
  set edge(value: number | null) {
    this.#set('edge', value);
  }
  /** How far the outline reaches beyond the letters. */
  get edgeWidth(): number {
    return this.#look.edgeWidth ?? this.#look.size * 0.1;
  }
  set edgeWidth(value: number | null) {
    this.#set('edgeWidth', value);
  }
  get align(): 'left' | 'center' | 'right' {
    return this.#look.align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this.#set('align', value);
  }
  /** Longest line; 0: lines break only where the text says so. */
  get wrap(): number {
    return this.#look.wrap;
  }
  set wrap(value: number) {
    this.#set('wrap', value);
  }
  /** Wrapped lines end also after so many letters. */
  get breaks(): readonly number[] {
    return this.#look.breaks;
  }
  set breaks(value: readonly number[]) {
    this.#set('breaks', value);
  }
  get line(): number {
    return this.#look.line || this.#look.size * 1.3;
  }
  set line(value: number) {
    this.#set('line', value);
  }
  /** A text that is wider gets smaller letters. */
  get shrink(): number {
    return this.#look.shrink;
  }
  set shrink(value: number) {
    this.#set('shrink', value);
  }
  get maxLines(): number {
    return this.#look.maxLines;
  }
  set maxLines(value: number) {
    this.#set('maxLines', value);
  }
  get grey(): boolean {
    return this.#look.grey;
  }
  set grey(value: boolean) {
    this.#set('grey', value);
  }
  /** The node has a width of its own, in which the text is aligned. */
  get keepWidth(): boolean {
    return this.#look.keepWidth;
  }
  set keepWidth(value: boolean) {
    this.#set('keepWidth', value);
  }
  get keepHeight(): boolean {
    return this.#look.keepHeight;
  }
  set keepHeight(value: boolean) {
    this.#set('keepHeight', value);
  }
  /** The lines as they are read, without tags. */
  get lines(): string[] {
    return this.#arranged().lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));
  }

  override onLoad(): void {
    this.node.on('size-changed', this.#moved, this);
    this.node.on('color-changed', this.#repaint, this);
    if (this.#laidOut && this.#fonts === fontsKnown) this.#repaint();
    else this.#changed();
  }
  override onEnable(): void {
    if (this.#view) this.#view.visible = true;
    if (this.#dirty) paintLater(this);
  }
  override onDisable(): void {
    if (this.#view && !this.enabled) this.#view.visible = false;
  }
  override onDestroy(): void {
    this.node.off('size-changed', this.#moved, this);
    this.node.off('color-changed', this.#repaint, this);
    const canvas = this.#source?.resource;
    this.#view?.destroy({ texture: true, textureSource: true });
    if (canvas) canvas.width = canvas.height = 1; // some phones keep the memory of canvases that are merely forgotten
    this.#view = null;
    this.#source = null;
  }

  /** Sizes the node at once; the letters are painted before the next drawing. */
  #changed(): void {
    this.#laidOut = null;
    if (!this.node) return;
    const { width, height } = this.#arranged();
    this.#resizing = true;
    const { keepWidth, keepHeight } = this.#look;
    this.node.setSize(
      keepWidth ? this.node.width : width * this.#scale,
      keepHeight ? this.node.height : height * this.#scale,
    );
    this.#resizing = false;
    this.#repaint();
  }
  /** Lays the text out anew and gives the node its size. */
  fitNode(): void {
    this.#changed();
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
      const { text, font, size, wrap, breaks, shrink, maxLines } = this.#look;
      this.#fonts = fontsKnown;
      this.#laidOut = layout(this.runs(text), { font, size, line: this.line, wrap, breaks, maxLines });
      const { width } = this.#laidOut;
      this.#scale = shrink && width > shrink ? Math.max(SMALLEST, shrink / width) : 1;
    }
    return this.#laidOut;
  }

  /** Space round the text for edges and letters that lean out. */
  get #margin(): number {
    return Math.ceil((this.edge === null ? 0 : this.edgeWidth) + this.size * 0.15);
  }
  #place(): void {
    const text = this.#arranged();
    const { x, y, width, height } = this.node.localBox;
    const share = { left: 0, center: 0.5, right: 1 }[this.align];
    const left = x + (width - text.width * this.#scale) * share;
    const top = y + height / 2 + (text.height * this.#scale) / 2;
    if (this.#view) {
      const margin = this.#margin * this.#scale;
      this.#view.position.set(left - margin, top + margin);
      this.#view.scale.set(this.#scale, -this.#scale);
    }
    this.corner = { x: left, y: top };
    this.placed?.(text, this.#scale);
  }
  protected corner = { x: 0, y: 0 };

  /** @internal */
  paint(): void {
    if (!this.#dirty) return;
    // cash is counted all the time, also behind a scene
    if (this.#view && !isSeen(this.node)) return paintLater(this);
    this.#dirty = false;
    const text = this.#arranged();
    const margin = this.#margin;
    const resolution = app.stage.scale.x > 1.05 ? 2 : 1.5;
    const empty = !text.lines.some(({ pieces }) => pieces.some((piece) => piece.text.trim()));
    if (empty) {
      if (this.#view) this.#view.renderable = false;
      return;
    }
    const step = (length: number) => Math.ceil(((length + 2 * margin) * resolution) / STEP) * STEP;
    const [w, h] = [step(text.width), step(text.height)];
    if (!this.#source || !this.#view) {
      const { canvas } = makeCanvas(w, h);
      this.#source = new CanvasSource({ resource: canvas, resolution });
      this.#view = new PixiSprite(new Texture({ source: this.#source, dynamic: true })); // grows with longer texts
      this.#view.zIndex = -1;
      this.node.view.addChild(this.#view);
    } else if (
      w > this.#source.pixelWidth ||
      h > this.#source.pixelHeight ||
      w * h * 3 < this.#source.pixelWidth * this.#source.pixelHeight
    ) {
      // the canvas first: the renderer reads it within the next call
      Object.assign(this.#source.resource, { width: w, height: h });
      this.#source.resize(w / resolution, h / resolution, resolution);
    }
    this.#view.renderable = true;
    const context = this.#source.context2D as CanvasRenderingContext2D;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, this.#source.pixelWidth, this.#source.pixelHeight);
    context.setTransform(resolution, 0, 0, resolution, margin * resolution, margin * resolution);
    this.#write(context, text);
    this.#source.update();
    // without WebGL the renderer keeps a copy of what is lit in a colour, and never asks whether it still holds
    Object.assign(this.#view.texture, { tintCache: null });
    this.#place();
  }

  #write(context: CanvasRenderingContext2D, { lines, width }: Layout): void {
    const share = { left: 0, center: 0.5, right: 1 }[this.align];
    const paintOf = (color: number) => css(this.grey ? greyOf(color) : color);
    context.lineJoin = 'round';
    context.textBaseline = 'alphabetic';
    let font = '';
    // all edges lie under all letters
    for (const pass of this.edge === null ? ['letters'] : ['edges', 'letters']) {
      let top = 0;
      for (const line of lines) {
        const left = (width - line.width) * share;
        for (const piece of line.pieces) {
          if (!piece.text) continue;
          const { size } = piece;
          const y = top + line.height / 2 + size * 0.36;
          for (const part of stretches(this.font, size, piece.text)) {
            const x = left + piece.x + part.x;
            if (part.font !== font) context.font = font = part.font;
            if (pass === 'edges') {
              context.strokeStyle = paintOf(this.edge!);
              context.lineWidth = this.edgeWidth * 2;
              context.strokeText(part.text, x, y);
              continue;
            }
            context.fillStyle = paintOf(piece.color ?? this.node.color);
            context.fillText(part.text, x, y);
            if (!piece.bold) continue;
            context.strokeStyle = context.fillStyle;
            context.lineWidth = size * 0.03;
            context.strokeText(part.text, x, y);
          }
        }
        top += line.height;
      }
    }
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
