import {
  app,
  type Box,
  Component,
  clamp,
  Label,
  type Node,
  type NodeOptions,
  node,
  type Point,
  RichText,
  richText,
  Sprite,
  sprite,
  stopTweens,
  tween,
} from '#engine';
import { isSeen } from '../common/isSeen.ts';
import { balanceLines } from '../kit/balanceLines.ts';
import { COLOR } from '../kit/style.ts';
import {
  bubbleMiddle,
  bubblePlace,
  type Choice,
  isBeside,
  isTurn,
  middle,
  placeOf,
  type Side,
  type Surroundings,
  TAIL,
} from './bubblePlace.ts';
import { headBox, obstacles } from './heads.ts';

export enum eBubbleType {
  One = 0,
  Two = 1,
}
/** Who speaks, and where. A bubble places itself with this. */
export interface Speaking {
  /** The speaker. Without one the tail ends at the bubble's own position. */
  who: () => Node | null | undefined;
  /** What the line is about: the bubble doesn't cover it. */
  about?: Node | null;
  /** The node with all figures and things that the bubble must not cover. */
  scene: Node;
  /** Height at the top of the screen that is taken by controls, below the phone's own bar. */
  top?: number;
}

/** Padding around the text. */
const SIDE = 30;
const ABOVE = 24;
/** Margin between a bubble and the screen's edge. */
const MARGIN = 14;
/** A head that moves by less than this doesn't move its bubble. */
const HEAD_TOLERANCE = 8;
/** Seconds between two searches for things that the bubble could cover. */
const CHECK_INTERVAL = 0.2;
/** Units per second by which the bubble slides to a new place. */
const SLIDE_SPEED = 500;

const areaOf = ({ top = 0 }: Speaking): Box => ({
  x: MARGIN,
  y: MARGIN,
  width: app.visibleWidth - 2 * MARGIN,
  height: app.visibleHeight - app.safeInsets.top - Math.max(top, MARGIN) - MARGIN,
});

/** A speech bubble that fits its text. Its node is at the tip of the tail. */
export class PrologueChatAdapt extends Component {
  bubbleType = eBubbleType.One;
  box: Node | null = null;
  #word: Label | RichText | null = null;
  #widest = 0;

  override onLoad(): void {
    const word = this.node.child('word');
    this.#word = word.tryGet(Label) ?? word.tryGet(RichText);
    this.#widest = this.#word?.wrap ?? 0;
    this.#fit();
  }

  get text(): string {
    return this.#word?.text ?? this.node.find('word')?.tryGet(RichText)?.text ?? '';
  }

  /** Null if nobody was named. */
  get speaker(): Node | null {
    return this.#speaking?.who() ?? null;
  }

  /** With a speaker the bubble finds its place by itself and follows him. */
  setChatText(text: string, type = eBubbleType.One, speaking: Speaking | null = null): void {
    this.bubbleType = type;
    this.node.active = true; // runs `onLoad`, which finds the text component
    if (!this.#word) return;
    this.#word.text = text;
    this.#fit();
    this.#speaking = speaking;
    this.#stance = this.#head = this.#obstacles = null;
    this.#wasSeen = false;
    if (speaking) this.#updatePlace(speaking);
    stopTweens(this);
    this.grown = 0.5;
    tween<PrologueChatAdapt>(this).to(0.22, { grown: 1 }, 'backOut').start();
  }
  hideChat(): void {
    this.node.active = false;
  }

  // ------------------------------------------------------------ size

  #grown = 1;
  /** Scale while the bubble pops up, 1 at the end. */
  get grown(): number {
    return this.#grown;
  }
  set grown(value: number) {
    this.#grown = value;
    // a camera may enlarge the scene: the bubble keeps its size on the screen
    const { a, d } = this.#speaking ? this.node.parent!.worldMatrix() : { a: 1, d: 1 };
    this.node.scaleX = value / (a || 1);
    this.node.scaleY = value / (d || 1);
  }
  #fit(): void {
    const word = this.#word?.node;
    if (!this.#word || !word || !this.box) return;
    balanceLines(this.#word, this.#widest);
    this.box.setSize(Math.max(word.width + 2 * SIDE, 130), word.height + 2 * ABOVE);
    this.#layOut('above', this.box.x, TAIL);
  }
  /** Box, words and tail, seen from the tip. */
  #layOut(side: Side, lean: number, length: number): void {
    const box = this.box!;
    box.position = bubbleMiddle({ tip: { x: 0, y: 0 }, side, lean, tail: length }, box);
    this.#word!.node.setPosition(box.x, box.y + 3);
    const tail = this.node.child('tail');
    const away = side === 'left' || side === 'below' ? -1 : 1;
    tail.get(Sprite).picture = `communal2/texture/speechTail${isBeside(side) ? 'Beside' : ''}`;
    const stretched = (away * length) / TAIL;
    tail.setPosition(isBeside(side) ? away * length : 0, isBeside(side) ? 0 : away * length);
    tail.scaleX = isBeside(side) ? stretched : lean > 0 ? 1 : -1;
    tail.scaleY = isBeside(side) ? 1 : stretched;
  }

  // ------------------------------------------------------------ place

  #speaking: Speaking | null = null;
  #wasSeen = false;
  #head: Box | null = null;
  /**
   * The bubble's place, how far its middle lies beside the speaker's, and whether it has changed sides during this
   * line.
   */
  #stance: { choice: Choice; far: number; hasTurned: boolean } | null = null;
  #obstacles: Omit<Surroundings, 'area' | 'head'> | null = null;
  #sinceCheck = 0;
  /** The screen was resized since the bubble was placed. */
  #isResized = false;
  /** The bubble's position in the scene, and the one to which this component has moved it. */
  #home: Point = { x: 0, y: 0 };
  #lastPlace: Point | null = null;

  override onEnable(): void {
    app.events.on('resize', this.#placeAgainSoon, this);
  }
  override onDisable(): void {
    app.events.offTarget(this);
  }
  /** After a resize, buttons need a frame until they are in place. */
  #placeAgainSoon(): void {
    this.#sinceCheck = CHECK_INTERVAL - 0.02;
    this.#isResized = true;
  }
  override lateUpdate(dt: number): void {
    if (!this.#speaking) return;
    this.#sinceCheck += dt;
    this.#updatePlace(this.#speaking, SLIDE_SPEED * dt);
    this.grown = this.#grown;
  }
  #updatePlace(speaking: Speaking, slides = 0): void {
    const { node, box } = this;
    const who = speaking.who() ?? null;
    const isThere = !!who && isSeen(who);
    if (this.#wasSeen && !isThere) return this.hideChat();
    this.#wasSeen = isThere;
    const head = (this.#head = this.#follow(isThere ? headBox(who) : this.#homeBox()));
    const area = areaOf(speaking);
    if (!this.#obstacles || this.#sinceCheck > CHECK_INTERVAL) {
      this.#sinceCheck = 0;
      this.#obstacles = this.#findObstacles(speaking, who);
      if (this.#isResized) this.#stance = null;
      this.#isResized = false;
    }
    const before = this.#stance;
    const choice = bubblePlace(box!, { area, head, ...this.#obstacles }, before?.choice, before?.hasTurned);
    const { tip, side, lean, tail, bounds, reach } = placeOf(choice, box!, { area, head });
    const offset = isBeside(side) ? tip.y - middle(head).y : tip.x - middle(head).x;
    const last = before?.choice.side === side ? before.far : offset + lean;
    const slid = clamp(clamp(offset + lean, last - slides, last + slides) - offset, ...bounds);
    const hasTurned = !!before && (before.hasTurned || isTurn(before.choice, choice));
    this.#stance = { choice, far: offset + slid, hasTurned };
    // until the bubble has arrived, its tail stays at it
    const late = slid - clamp(slid, -reach, reach);
    tip[isBeside(side) ? 'y' : 'x'] += late;
    this.#layOut(side, slid - late, tail);
    node.position = node.parent!.toLocal(tip);
    this.#lastPlace = { ...node.position };
  }
  #findObstacles({ scene, about }: Speaking, who: Node | null): Omit<Surroundings, 'area' | 'head'> {
    const { faces, bodies, buttons, things } = obstacles(scene, who);
    const free = about ? [...buttons, headBox(about)] : buttons;
    const others = scene.getAllBelow(PrologueChatAdapt).filter((one) => one !== this && isSeen(one.node));
    const said = others.flatMap((one) => one.box?.worldBox() ?? []);
    return { free, faces: [...faces, ...things, ...said], bodies };
  }
  /** Ignores small movements of the head. */
  #follow(head: Box): Box {
    const last = this.#head;
    if (!last) return head;
    const held = (before: number, now: number) => clamp(before, now - HEAD_TOLERANCE, now + HEAD_TOLERANCE);
    const [x, y] = [held(last.x, head.x), held(last.y, head.y)];
    const right = held(last.x + last.width, head.x + head.width);
    const top = held(last.y + last.height, head.y + head.height);
    return { x, y, width: right - x, height: top - y };
  }
  #homeBox(): Box {
    const { x, y } = this.node.position;
    if (x !== this.#lastPlace?.x || y !== this.#lastPlace.y) this.#home = { x, y };
    return { ...this.node.parent!.toWorld(this.#home), width: 0, height: 0 };
  }
}

export interface ChatBubbleOptions extends NodeOptions {
  /** How far a bubble without a speaker stands beside its tail. */
  lean?: number;
  /** Width of a line. */
  wrap?: number;
  size?: number;
}
/** Rich text; hidden until somebody speaks. */
export function chatBubble(name: string, text = '', options: ChatBubbleOptions = {}): Node {
  const { lean = 0, wrap = 280, size = 30, ...place } = options;
  const box = sprite('box', 'communal2/texture/speechBubble', { x: lean });
  return node(name, { active: false, ...place, use: [new PrologueChatAdapt().fillWith({ box })] }, [
    box,
    sprite('tail', 'communal2/texture/speechTail', { y: TAIL, scale: [lean > 0 ? 1 : -1, 1] }),
    richText('word', text, { size, wrap, line: size * 1.36, align: 'center', color: COLOR.brown, font: 'text' }),
  ]);
}
