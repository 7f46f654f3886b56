import {
  Button,
  type ButtonOptions,
  button,
  Component,
  Label,
  type Node,
  type NodeOptions,
  Sprite,
  sprite,
} from '#engine';
import { shake } from '../motion/shake.ts';
import { bright, COLOR, EDGE, type Tone } from './style.ts';

const VIDEO = 'communal2/texture/video';
/** What a fingertip covers, in the screen's units. */
const FINGER = 88;
const SIZES = { S: { h: 60, w: 150, text: 28 }, M: { h: 84, w: 230, text: 36 }, L: { h: 108, w: 300, text: 44 } };

export interface FaceOptions extends NodeOptions {
  tone?: Tone;
  size?: keyof typeof SIZES;
  click?: ButtonOptions['click'];
  /** Small picture left of the text; purple gets the video sign by itself, `''` none. */
  sign?: string;
  /** Second line of a large button. */
  note?: string;
  /** The note is a price: a coin stands before it. */
  price?: boolean;
  /** Middle of the texts, where something else stands on the button too. */
  textX?: number;
}

/** Writes a price in red while the player can't pay it. */
export function showTooDear(price: Label, tone: Tone, isTooDear: boolean): void {
  price.node.color = isTooDear ? 0xd8261c : 0xffffff;
  price.stroke = isTooDear ? 0xfff3d0 : EDGE[tone];
}

/** The face of a text button: its caption, note and tone, and whether it is enabled. */
export class ButtonFace extends Component {
  caption!: Label;
  note: Label | null = null;
  sign: Node | null = null;
  coin: Node | null = null;
  tone: Tone = 'yellow';
  size: keyof typeof SIZES = 'M';
  textX = 0;
  #isEnabled = true;

  override onLoad(): void {
    this.node.on('touch-start', this.#refuse, this);
  }
  /** A disabled button shakes when it is touched. */
  #refuse(): void {
    if (this.#isEnabled) return;
    shake(this.node, { far: 4, seconds: 0.3 });
  }

  get text(): string {
    return this.caption.text;
  }
  set text(value: string) {
    if (value === this.caption.text) return;
    this.caption.text = value;
    this.arrange();
  }
  set noteText(value: string) {
    if (!this.note || value === this.note.text) return;
    this.note.text = value;
    if (this.coin) this.coin.active = /\d/.test(value); // the note isn't always a price
    this.arrange();
  }
  /** A disabled button is grey, but still takes touches. */
  set isEnabled(value: boolean) {
    this.#isEnabled = value;
    this.node.get(Button).interactable = value;
    this.paint(value ? this.tone : 'grey');
  }
  set tooDear(value: boolean) {
    if (this.note) showTooDear(this.note, this.tone, value);
  }
  /** For buttons that change their meaning. */
  setTone(tone: Tone): void {
    this.tone = tone;
    this.paint(tone);
  }

  /** Whether the button asks for a video now. Only for buttons made with the video's sign. */
  set forVideo(value: boolean) {
    this.sign!.active = value;
    this.setTone(value ? 'purple' : 'yellow');
    this.arrange();
  }

  private paint(tone: Tone): void {
    this.node.get(Sprite).picture = `communal2/texture/button${this.size}/${tone}`;
    for (const text of [this.caption, this.note]) if (text) text.stroke = EDGE[tone];
    this.caption.node.color = tone === 'plain' ? 0x8a5b2e : COLOR.white;
  }
  /** Centres sign and caption together, and the coin with its price. */
  arrange(): void {
    const { h } = SIZES[this.size];
    const y = h * 0.05 + (this.note?.text ? h * 0.125 : 0);
    const center = (sign: Node | null, text: Label, gap: number, height: number) => {
      const wide = sign?.active ? sign.width * sign.scaleX + gap : 0;
      const all = wide + text.node.width;
      text.node.setPosition(this.textX + wide / 2, height);
      sign?.setPosition(this.textX + (sign.width * sign.scaleX - all) / 2, height);
    };
    center(this.sign, this.caption, 10, y);
    if (this.note) center(this.coin, this.note, 6, -h * 0.19);
  }
}

/** A button with a text of its own: `node.get(ButtonFace)` changes it later. */
export function textButton(name: string, text: string, options: FaceOptions = {}): Node {
  const { tone = 'yellow', size = 'M', click, sign, note, price, textX = 0, w = SIZES[size].w, ...place } = options;
  const { h, text: letters } = SIZES[size];
  const font = note === undefined ? letters : letters * 0.82;
  const caption = bright('text', text, tone, {
    size: font,
    shrink: w - (sign || tone === 'purple' ? font * 1.3 + 10 : 0) - (size === 'S' ? 26 : 56),
  });
  const second =
    note === undefined ? null : bright('note', note, tone, { size: size === 'L' ? 28 : 22, shrink: w - 76 });
  const mark = sign ?? (tone === 'purple' ? VIDEO : '');
  const face = new ButtonFace().fillWith({
    tone,
    size,
    textX,
    caption: caption.get(Label),
    note: second?.tryGet(Label) ?? null,
    sign: mark ? sprite('sign', mark, { h: font * (mark === VIDEO ? 0.95 : 1.2) }) : null,
    coin: price && second ? sprite('coin', 'communal2/texture/coin', { scale: 0.45 }) : null,
  });
  const made = button(name, { ...place, click, w, h, touchReach: Math.max(0, (FINGER - h) / 2) }, [
    face.sign,
    caption,
    face.coin,
    second,
  ]);
  made.add(new Sprite().set({ keepSize: true }));
  made.add(face);
  face.setTone(tone);
  face.arrange();
  return made;
}
