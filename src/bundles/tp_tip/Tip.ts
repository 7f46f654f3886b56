import { Component, Label, label, type Node, node, type Prefab, sprite, tween } from '#engine';
import { GlobalData } from '#game/data/GlobalData';

const START = 200;
const LETTERS_PER_SECOND = 5;
/** Small enough for three tips below each other. */
const PLATE_SCALE = 0.64;

/** One line of text that rises and fades. */
export class Tip extends Component {
  tipLabel!: Label;
  plate!: Node;
  ready = true;
  targetY = 400;
  /** Seconds that the player still needs to read it. */
  toRead = 0;

  get TargetY(): number {
    return this.targetY;
  }

  playTip(text: string, _delay?: number, color: number = GlobalData.TipTextColor): void {
    this.tipLabel.node.color = color;
    this.tipLabel.text = text;
    this.toRead = text.length / LETTERS_PER_SECOND;
    this.plate.width = (this.tipLabel.node.width * this.tipLabel.node.scaleX + 76) / PLATE_SCALE;
    this.reset();
  }
  reset(): void {
    this.ready = false;
    this.node.setPosition(0, START);
    this.node.opacity = 255;
    this.node.active = true;
  }
  /** Fades away while it rises on, out of the next line's way; resolves when the line can be used again. */
  async showOver(): Promise<void> {
    const rise = tween(this.node).by(0.75, { y: 135 });
    const fade = tween(this.node).delay(0.45).to(0.3, { opacity: 0 });
    await tween(this.node, { clock: 'always' }).together(rise, fade).start().done;
    this.ready = true;
    this.node.active = false;
  }

  // ------------------------------------------------------------ no screen uses these at present

  setTarget(y: number): void {
    this.targetY = y;
  }
  isReady(): boolean {
    return this.ready;
  }
}

export const textTip: Prefab = () => {
  const tip = new Tip();
  const text = label('info', '', { size: 28, font: 'title', shrink: 640, y: 1 });
  const plate = sprite('plate', 'communal2/texture/tip', { w: 200, h: 80, scale: PLATE_SCALE });
  tip.fillWith({ tipLabel: text.get(Label), plate });
  return node('TextTip', { use: [tip] }, [plate, text]);
};
