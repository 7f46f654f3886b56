import type { WheelEvent } from '../input/TouchEvent.ts';
import { type Children, node } from '../scene/build.ts';
import { clamp } from '../scene/clamp.ts';
import type { Node } from '../scene/Node.ts';
import { RectMask } from '../view/masks/RectMask.ts';
import { layoutNow } from './DeferredLayout.ts';
import { Layout } from './Layout.ts';
import { type Axis, ScrollView, type ScrollViewOptions } from './ScrollView.ts';
import { type Limits, springTo } from './scrollMotion.ts';

/** Speed above which a flick turns the page, however short it was. */
const FLICK_SPEED = 350;

/** Scrolls page by page. Pages are the active children of the content. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  /** The page to which the view moves; null while it rests. */
  #target: Node | null = null;
  /** The page where the move began. */
  #from: Node | null = null;

  get pages(): Node[] {
    return this.content.children.filter((page) => page.active);
  }
  get #axis(): Axis {
    return this.vertical ? 'y' : 'x';
  }
  /** Index of the current page, or of the one to which the view moves. */
  get index(): number {
    return Math.max(0, this.pages.indexOf((this.#target?.isValid && this.#target) || this.#nearest()));
  }
  #nearest(): Node {
    const off = (page: Node) => Math.abs(this.#placeFor(page) - this.content[this.#axis]);
    return this.pages.reduce((best, page) => (off(page) < off(best) - 0.5 ? page : best), this.pages[0]);
  }
  /** Position of the content that shows this page. */
  #placeFor(page: Node): number {
    const window = this.window.localBox;
    const own = page.localBox;
    const { content } = this;
    if (this.#axis === 'x')
      return window.x + window.width / 2 - (page.x + (own.x + own.width / 2) * page.scaleX) * content.scaleX;
    return window.y + window.height / 2 - (page.y + (own.y + own.height / 2) * page.scaleY) * content.scaleY;
  }
  override limits(axis: Axis): Limits {
    const places = this.pages.map((page) => this.#placeFor(page));
    if (axis !== this.#axis || !places.length) return super.limits(axis);
    return { min: Math.min(...places), max: Math.max(...places) };
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('scrolling', this.#hideFarPages, this);
  }
  override updateLayout(): void {
    super.updateLayout();
    this.#hideFarPages();
  }
  /** While the view rests, pages outside aren't drawn. */
  #hideFarPages(): void {
    const axis = this.#axis;
    const size = axis === 'x' ? this.window.width : this.window.height;
    const isFar = (page: Node) => Math.abs(this.#placeFor(page) - this.content[axis]) > size - 1;
    for (const page of this.pages) page.drawn = this.moving || !isFar(page);
  }

  addPage(page: Node): void {
    this.content.addChild(page);
  }
  /** An index out of range means the first or last page. */
  turnTo(index: number, seconds = 0.3): void {
    layoutNow(this.node);
    const { pages } = this;
    const page = pages[clamp(index, 0, pages.length - 1)];
    if (!page) return;
    this.#from ??= pages[this.index];
    this.#target = page;
    this.scrollTo({ [this.#axis]: () => this.#placeFor(page) }, seconds);
    if (seconds <= 0) this.#from = this.#target = null;
  }

  /** A touch during a turn completes it for the events, so that quick flicks turn several pages. */
  protected override began(): void {
    const page = this.pages[this.index];
    const turned = !!this.#from && page !== this.#from;
    this.#from = page;
    if (turned) this.node.emit('page-turning', this);
    this.#target = null;
  }
  protected override release(axis: Axis, speed: number): void {
    if (!this.pages.length) return super.release(axis, speed);
    // a tap only delays a turn
    const page = this.#target?.isValid ? this.#target : this.#pulledTo(axis, speed);
    this.#target = page;
    this.move(
      axis,
      springTo(() => this.#placeFor(page)),
      speed,
    );
  }
  #pulledTo(axis: Axis, speed: number): Node {
    const start = this.#from?.isValid ? this.#from : this.#nearest();
    const from = this.#placeFor(start);
    const way = Math.abs(speed) > FLICK_SPEED ? speed : this.content[axis] - from;
    const ahead = this.pages
      .filter((page) => (this.#placeFor(page) - from) * way > 0)
      .sort((a, b) => Math.abs(this.#placeFor(a) - from) - Math.abs(this.#placeFor(b) - from));
    const next = ahead[0] ?? start;
    const half = Math.abs(this.content[axis] - from) > Math.abs(this.#placeFor(next) - from) / 2;
    return Math.abs(speed) > FLICK_SPEED || half ? next : start;
  }
  protected override ended(): void {
    const page = this.pages[this.index];
    const turned = !!this.#from && page !== this.#from;
    this.#from = this.#target = null;
    if (turned) this.node.emit('page-turning', this);
    this.#hideFarPages();
    super.ended();
  }
  protected override onWheel(event: WheelEvent): void {
    event.stop();
    if (!this.moving) this.turnTo(this.index + (event.amount < 0 ? 1 : -1));
  }
}

/** Pages side by side, each as large as the view unless it has a size of its own. */
export function pageView(name: string, options: ScrollViewOptions, pages: Children = []): Node {
  const { horizontal = true, vertical = !horizontal, layout = {}, use = [], ...rest } = options;
  const view = new PageView();
  for (const page of pages) if (page && !page.width) page.setSize(options.w ?? 0, options.h ?? 0);
  const arranged = layout ? [new Layout({ type: horizontal ? 'row' : 'column', fit: true, ...layout })] : [];
  const anchor: [number, number] = horizontal ? [0, 0.5] : [0.5, 1];
  const content = node('content', { w: options.w, h: options.h, anchor, use: arranged }, pages);
  view.set({ content, horizontal, vertical });
  return node(name, { ...rest, use: [new RectMask(), view, ...use] }, [content]);
}
