import { Label, type Node } from '#engine';
import { appear } from '#game/motion/appear';
import { levelbase } from '../../common/levelbase.ts';
import type { LineOf } from '../../common/lines.ts';

/** A quiz. It shows the thing that a question is about, and the question stays above its answers. */
export abstract class Quiz extends levelbase {
  /** Shows the text of the question. */
  questionCaption!: Node;
  /** The thing that each question is about, unless the room shows it. */
  props: readonly (Node | null)[] = [];

  /** Number of the current question, and its line. */
  protected abstract get turn(): number;
  protected abstract get question(): string;

  override onLoad(): void {
    super.onLoad();
    for (const prop of this.props) if (prop) prop.active = false;
  }
  override say(voice: LineOf<this>): Promise<void> {
    const prop = this.props[this.turn];
    if (voice === this.question && prop && !prop.active) appear(prop, { seconds: 0.2 });
    return super.say(voice);
  }
  protected showQuestion(): void {
    this.questionCaption.active = true;
    this.questionCaption.child('text').get(Label).text = this.lines[this.question][1];
  }
  protected hideQuestion(): void {
    this.questionCaption.active = false;
    for (const prop of this.props)
      if (prop?.active) void this.stage.move(prop, { scale: 0 }, 0.15).then(() => this.stage.hide(prop));
  }
}
