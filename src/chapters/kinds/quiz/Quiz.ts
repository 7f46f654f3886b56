import { Label, type Node, tween } from '#engine';
import { levelbase } from '../../common/levelbase.ts';

/** Somebody asks. What it is about comes into sight, and the question stays above its answers. */
export abstract class Quiz extends levelbase {
  /** The question in writing. */
  asked!: Node;
  /** The thing that each question is about, unless the room shows it. */
  props: readonly (Node | null)[] = [];

  /** Number of the current question, and its line. */
  protected abstract get turn(): number;
  protected abstract get question(): string;

  override onLoad(): void {
    super.onLoad();
    for (const prop of this.props) if (prop) prop.active = false;
  }
  override say(voice: string): Promise<void> {
    if (voice === this.question) this.#bring(this.props[this.turn]);
    return super.say(voice);
  }
  #bring(prop: Node | null | undefined): void {
    if (!prop || prop.active) return;
    prop.active = true;
    prop.scale = 0;
    tween(prop).to(0.2, { scale: 1 }, 'backOut').start();
  }
  protected showQuestion(): void {
    this.asked.active = true;
    this.asked.child('text')!.get(Label)!.text = this.lines[this.question][1];
  }
  protected hideQuestion(): void {
    this.asked.active = false;
    for (const prop of this.props)
      if (prop?.active) void this.stage.move(prop, { scale: 0 }, 0.15).then(() => this.stage.hide(prop));
  }
}
