import { app } from '#engine';
import { eBubbleType, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { Speech } from '../../common/Speech.ts';
import type { Speaker } from '../../common/speaker.ts';

const boxOf = ({ bubble }: Speaker) => bubble.node.parent!.get(PrologueChatAdapt);

/** Speaks lines that each keep their own time, even if a newer one takes their bubble. Bubbles of others stay open. */
export class ChoiceSpeech extends Speech {
  /** This bubble stays open after its line. */
  pinned: PrologueChatAdapt | null = null;
  /** The question on which the player has to choose: it can be read until he has. */
  asked = '';
  /** Bubbles in which somebody speaks, and the latest line of each. */
  #open = new Set<PrologueChatAdapt>();
  #last = new Map<PrologueChatAdapt, { voice: string }>();
  #skip = () => {};

  override async say(voice: string): Promise<void> {
    const { level, rules } = this;
    const [who, text] = level.lines[voice];
    const speaker = level.speakers[who];
    const box = boxOf(speaker);
    const line = { voice }; // the same words may be said again meanwhile
    for (const [other, last] of this.#last) if (rules.ends === 'all' || other === box) level.stopAudio(last.voice);
    this.#last.set(box, line);
    this.#open.add(box);
    box.setChatText(text, eBubbleType.One, this.speaking(speaker));
    if (speaker.figure) this.mouth.talk(speaker.figure);
    void level.playSound(voice);
    this.spokenAt = app.time;
    await new Promise<void>((read) => {
      this.#skip = read;
      level.after(this.lengthOf(voice), () => read());
    });
    if (this.#last.get(box) !== line) return;
    this.mouth.stop();
    level.stopAudio(voice);
    this.#open.delete(box);
    level.after(rules.linger, () => this.#leave(box));
  }
  /** Nobody speaks in this bubble any more: it closes, or shows the open question again. */
  #leave(box: PrologueChatAdapt): void {
    if (this.#open.has(box) || box === this.pinned) return;
    const { lines, speakers } = this.level;
    const [who, question] = lines[this.asked] ?? [];
    if (!who || boxOf(speakers[who]) !== box) box.hideChat();
    else if (this.#last.get(box)?.voice !== this.asked)
      box.setChatText(question!, eBubbleType.One, this.speaking(speakers[who]));
  }
  /** Shows a question again that holds for several turns. */
  remind(question: string): void {
    this.asked = question;
    this.#leave(boxOf(this.level.speakers[this.level.lines[question][0]]));
  }
  /** The player has chosen. */
  answered(): void {
    const [who] = this.level.lines[this.asked] ?? [];
    this.asked = '';
    if (who) this.#leave(boxOf(this.level.speakers[who]));
  }
  override end(): void {
    this.#skip();
  }
}
