import { app } from '#engine';
import { eBubbleType, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { Speech } from '../../common/Speech.ts';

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
    const box = speaker.bubble.node.parent!.get(PrologueChatAdapt);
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
    const stays = () => box === this.pinned || (voice === this.asked && this.#last.get(box) === line);
    level.after(rules.linger, () => this.#open.has(box) || stays() || box.hideChat());
  }
  /** The player has chosen. */
  answered(): void {
    for (const [box, { voice }] of this.#last)
      if (voice === this.asked && box !== this.pinned && !this.#open.has(box)) box.hideChat();
    this.asked = '';
  }
  override end(): void {
    this.#skip();
  }
}
