import {
  Component,
  Label,
  type Node,
  type NodeOptions,
  node,
  type Point,
  RichText,
  richText,
  sprite,
  tween,
} from '#engine';
import { evenLines } from '../common/evenLines.ts';
import { COLOR } from '../kit/style.ts';

export enum eBubbleType {
  One = 0,
  Two = 1,
}
/** Room round the words, and the tail below them. */
const SIDE = 30;
const ABOVE = 24;
const TAIL = 24;

/** A speech bubble that takes the size of what is said. Its node stands at the tip of the tail. */
export class PrologueChatAdapt extends Component {
  bubbleType = eBubbleType.One;
  box: Node | null = null;
  #word: Label | RichText | null = null;
  #widest = 0;

  override onLoad(): void {
    const word = this.node.child('word');
    this.#word = word?.get(Label) ?? word?.get(RichText) ?? null;
    this.#widest = this.#word?.wrap ?? 0;
    this.#fit();
  }

  get text(): string {
    return this.#word?.text ?? this.node.find('word')?.get(RichText)?.text ?? '';
  }

  setChatText(text: string, type = eBubbleType.One): void {
    this.bubbleType = type;
    this.node.active = true; // finds the text component, whatever was never shown
    if (!this.#word) return;
    this.#word.text = text;
    this.#fit();
    this.node.scale = 0.5;
    tween(this.node).to(0.22, { scale: 1 }, 'backOut').start();
  }
  hideChat(): void {
    this.node.active = false;
  }
  /** Its tail ends there; near the screen's edge the bubble leans inwards. */
  pointAt({ x, y }: Point, reach = 180): void {
    const lean = Math.max(-reach, Math.min(reach, x)) - x;
    this.node.setPosition(x, y);
    if (this.box) this.box.x = lean;
    this.node.child('tail')!.scaleX = lean > 0 ? 1 : -1;
  }

  #fit(): void {
    const word = this.#word?.node;
    if (!this.#word || !word || !this.box) return;
    evenLines(this.#word, this.#widest);
    const width = Math.max(word.width + 2 * SIDE, 130);
    const height = word.height + 2 * ABOVE;
    this.box.setSize(width, height);
    this.box.setPosition(this.box.x, TAIL + height / 2);
    word.setPosition(this.box.x, TAIL + height / 2 + 3);
  }
}

export interface ChatBubbleOptions extends NodeOptions {
  /** How far the bubble stands beside its tail: a bubble near the screen's edge leans inwards. */
  lean?: number;
  /** Width of a line. */
  wrap?: number;
  size?: number;
}
/** Rich text; hidden until somebody speaks. */
export function chatBubble(name: string, text = '', options: ChatBubbleOptions = {}): Node {
  const { lean = 0, wrap = 280, size = 30, ...place } = options;
  const bubble = new PrologueChatAdapt();
  bubble.box = sprite('box', 'communal2/texture/speechBubble', { x: lean });
  return node(name, { active: false, ...place, use: [bubble] }, [
    bubble.box,
    sprite('tail', 'communal2/texture/speechTail', { y: TAIL, scale: [lean > 0 ? 1 : -1, 1] }),
    richText('word', text, { size, wrap, line: size * 1.36, align: 'center', color: COLOR.brown, font: 'text' }),
  ]);
}
