import { clone, input, Label, layoutNow, type Node, type Point, ScrollView, Sprite, type TouchEvent } from '#engine';
import { MapMoveContainerCtrl } from '#game/touch/MapMoveContainerCtrl';
import { SceneUtil } from '#game/touch/SceneUtil';
import { Globe } from '../../common/Globe.ts';
import { levelbase } from '../../common/levelbase.ts';
import { TAP_SLOP } from '../../common/touchFeedback.ts';

/** No tile is held. */
const NOTHING = 'null';
/** So few tiles fit the strip without scrolling. */
const FEW = 5;
/** Seconds between two tiles that appear. */
const STEP = 0.05;
const REST = 0.35;

export interface Tool {
  text: string;
  /** Name of its tile. */
  tile: string;
  /** Its picture in `atlas1`. */
  frame: string;
}

/** Tools lie in a strip below the scene. One that is pulled up follows the finger and is used where it is dropped. */
export abstract class TrayLevel extends levelbase {
  bg!: Node;
  /** The tile that is copied. */
  pre!: Node;
  answers!: Node;
  /** The tool in the player's hand. */
  curr_drag!: Node;
  /** Folder of the tools' pictures. */
  atlas1 = '';

  item_name: string[] = [];
  targetList: Node[] = [];
  curr_nd: Node | null = null;
  tagname = NOTHING;
  /** How far a tile must be pulled up to leave the strip. */
  distance = 30;
  start_posy = 0;
  comp_num = 0;
  complete_itemArr: number[] = [];
  #from: Point = { x: 0, y: 0 };
  #map!: MapMoveContainerCtrl;
  #scale = 1;

  protected abstract tools: readonly Tool[];
  /** The tool was dropped on the scene. Returns true if it is accepted, which mostly uses up its tile. */
  protected abstract dropped(tool: number): boolean;
  /** The tool needs no aim, so that a slip of the finger could use it. */
  protected worksAnywhere(_tool: number): boolean {
    return false;
  }

  protected override get holder(): Node {
    return this.bg;
  }
  override onLoad(): void {
    super.onLoad();
    this.pre.active = false;
    this.#map = new MapMoveContainerCtrl(this.bg, { canscale: true }).start();
    this.#scale = this.bg.scale;
    for (const tool of this.tools) this.#make(tool);
    this.stage.run(() => this.#fill(this.order()));
    // not on the whole level: another finger that moves the scene meanwhile drops nothing when it leaves
    this.answers.on('touch-start', this.onTouchStartEvent, this);
    this.answers.on('touch-move', this.touchmove, this);
    this.answers.on('touch-end', this.onTouchEndEvent, this);
    this.answers.on('touch-cancel', this.onTouchEndEvent, this);
  }
  /** The ending is seen whole, wherever the player has moved the scene. */
  protected override endingBegins(): void {
    this.#map.stop();
    void this.stage.move(this.bg, { x: 0, y: 0, scale: this.#scale }, 0.4, 'sineInOut');
  }

  // ------------------------------------------------------------ the strip

  get #strip(): ScrollView {
    return this.answers.parent!.get(ScrollView);
  }
  protected order(): number[] {
    return this.suijipaixu(this.tools.length);
  }
  suijipaixu(n: number): number[] {
    return Globe.getInstance().getRandomArray(n);
  }
  #make({ text, tile, frame }: Tool): Node {
    const made = clone(this.pre);
    made.name = tile;
    made.setPosition(0, 0);
    this.#paint(made, `${this.atlas1}/${frame}`, text);
    made.active = true;
    this.item_name.push(text);
    this.targetList.push(made);
    return made;
  }
  #paint(tile: Node, picture: string | null, text: string): void {
    tile.child('map').get(Sprite).picture = picture;
    tile.child('name').get(Label).text = text;
  }
  get #tray(): Node {
    return this.#strip.node.parent!;
  }
  /** Shows or hides the tools. One that the player still holds goes back. */
  protected showTools(show: boolean): void {
    if (this.isHeld) this.#letGo();
    this.answers.active = show;
    this.#tray.active = show;
    if (show) layoutNow(this.#tray); // until then it lies across the scene, and a touch there would take a tool
  }
  protected relabel(tool: number, text: string): void {
    this.targetList[tool].child('name').get(Label).text = text;
  }
  async #fill(order: number[]): Promise<void> {
    for (const i of order) {
      await this.stage.wait(STEP);
      this.answers.addChild(this.targetList[i]);
    }
  }
  /** Adds a tool during play. */
  protected addTool(tool: Tool): void {
    this.answers.addChild(this.#make(tool));
    this.#strip.scrollToRight(REST);
  }
  protected override useUp(tile: Node): void {
    if (this.answers.children.length <= FEW) this.answers.x = 0;
    tile.active = false;
    tile.removeFromParent();
  }

  // ------------------------------------------------------------ in the player's hand

  protected get isHeld(): boolean {
    return this.tagname !== NOTHING;
  }
  override onTouchStartEvent(event: TouchEvent): void {
    // the first tile under the finger
    const tile = this.answers.children.find((one) => one.active && one.contains(event.location));
    this.curr_nd = tile ?? null;
    if (!tile) return;
    this.sharedSound('物品拖动音效');
    this.#from = event.location;
    this.tagname = tile.child('name').get(Label).text;
    this.curr_drag.position = this.node.toLocal(event.location);
    this.start_posy = this.curr_drag.y;
    this.#paint(this.curr_drag, tile.child('map').get(Sprite).picture, this.tagname);
  }
  touchmove(event: TouchEvent): void {
    if (!this.isHeld) return;
    const { curr_drag: held } = this;
    held.setPosition(held.x + event.delta.x, held.y + event.delta.y);
    if (held.y <= this.start_posy + this.distance) return;
    input.hold(event);
    this.curr_nd!.active = false;
    this.#strip.enabled = false;
    held.active = true;
    held.opacity = 255;
  }
  override onTouchEndEvent({ location, interrupted }: TouchEvent): void {
    if (!this.isHeld) return;
    const tile = this.curr_nd!;
    const [right, up] = [location.x - this.#from.x, location.y - this.#from.y];
    const moved = Math.hypot(right, up);
    const tool = this.targetList.indexOf(tile);
    // a swipe that scrolls the strip may end a little above it
    const isSwipe = Math.abs(right) > up && SceneUtil.checkWorldBox(this.curr_drag, this.#tray);
    // the scene may have been moved behind the tray: who only scrolls the strip or puts a tool back doesn't use it there
    const isPutBack = this.#tray.contains(location) || (isSwipe && this.worksAnywhere(tool));
    const isOffered = this.curr_drag.active && !interrupted && !isPutBack;
    const isTaken = isOffered && !this.isClosing && this.dropped(tool);
    if (!isTaken && (isOffered || moved < TAP_SLOP)) this.decline(tile, moved);
    this.#letGo();
  }
  #letGo(): void {
    this.after(REST, () => this.#settle());
    this.curr_nd!.active = true; // a used one has left the strip
    this.curr_drag.active = false;
    this.curr_drag.scale = 1;
    this.#paint(this.curr_drag, null, '');
    this.tagname = NOTHING;
    this.curr_nd = null;
  }
  #settle(): void {
    if (this.curr_drag.active) return; // the next one is out already
    this.#strip.enabled = true;
    const end = this.#strip.node.width - this.answers.width;
    // it also stops there: on its way back from beyond the end it would run on and hide half of the last tool
    if (end < 0 && this.answers.x < end) this.#strip.scrollToRight();
  }
}
