import { app, type Label, type Node, nextFrame, type RichText } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { eBubbleType, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import type { SpeakingLevel } from './SpeakingLevel.ts';

/** How a level speaks: what differs from one kind of level to the next. */
export interface SpeechRules {
  /** Seconds from the end of the voice clip to the end of the line. */
  tail: number;
  /** Least seconds of a line while sound is off; null: as long as with sound. */
  muted: number | null;
  /** Seconds for which the bubble stays after its line; in most levels only with sound on. */
  linger: number;
  /** A new line ends all others, or only those of its speaker. */
  ends: 'all' | 'own';
  /** A line that was ended early still closes its bubble at its own time, whatever is said there by then. */
  closesLate: boolean;
}
export const USUAL_SPEECH: SpeechRules = { tail: 2, muted: 2, linger: 0, ends: 'all', closesLate: false };
/** The level goes on soon after the voice, while the words can still be read. */
export const BRISK_SPEECH: SpeechRules = { ...USUAL_SPEECH, tail: 0.5, linger: 1.5 };

/** Seconds for a line without a voice clip. */
export const SILENT_SECONDS = 2;

export type Bubble = Label | RichText;
const bubbleOf = (level: SpeakingLevel, i: number): Node | null => level.shuohuaStrArrs[i]?.node.parent ?? null;

function show(level: SpeakingLevel, i: number, text: string): void {
  const bubble = level.shuohuaStrArrs[i];
  const node = bubble?.node.parent;
  if (!node) return;
  const box = node.tryGet(PrologueChatAdapt);
  if (box) box.setChatText(text, eBubbleType.One, level.speaking(Object.values(level.speakers)[i]));
  else bubble.text = text;
  node.active = true;
  // a script that waited for the line before may close all bubbles or cut this line short in the same frame
  nextFrame(() => {
    if (level.arrCalls[i].length) node.active = true;
  });
}

/** Ends all lines or those of one bubble. Other sounds go on: many belong to the next line. */
export function endLines(level: SpeakingLevel, only: number | null = null): void {
  const { arrCalls, sayNum, lineEnds } = level;
  for (const [voice, { bubble }] of [...lineEnds]) if (only === null || only === bubble) level.stopAudio(voice);
  for (let i = 0; i < arrCalls.length; i++) {
    if (only !== null && only !== i) continue;
    while (arrCalls[i]?.length) {
      const done = arrCalls[i].shift()!;
      sayNum[i]--;
      done();
      if (sayNum[i] <= 0) hide(level, i, 0);
    }
  }
}
function hide(level: SpeakingLevel, i: number, linger: number): void {
  const bubble = bubbleOf(level, i);
  // several speakers may share a bubble
  const isOpen = () => level.sayNum.some((lines, j) => lines > 0 && bubbleOf(level, j) === bubble);
  const close = () => {
    if (bubble && !isOpen()) bubble.active = false;
  };
  if (linger) level.scheduleOnce(close, linger);
  else close();
}

/** Seconds of a line. With sound off they are enough to read it. */
export function lineLength(
  level: SpeakingLevel,
  voice: string,
  { tail, muted }: Pick<SpeechRules, 'tail' | 'muted'>,
): number {
  const voiced = level.soundLength(voice);
  const length = (voiced || SILENT_SECONDS) + tail;
  return GameStorage.Instance.getSoundSwitchState() ? length : Math.max(muted ?? length, voiced);
}

/** Speaks a line in bubble `i`. `done` runs once, at the line's end or when a newer line takes its place. */
export function speak(
  level: SpeakingLevel,
  voice: string,
  text: string,
  i: number,
  done: () => void,
  { tail, muted, linger, ends, closesLate }: SpeechRules,
): void {
  if (text === '') return done();
  const { arrCalls, sayNum } = level;
  const heard = GameStorage.Instance.getSoundSwitchState();
  while (arrCalls.length <= i) arrCalls.push([]);
  while (sayNum.length <= i) sayNum.push(0);
  endLines(level, ends === 'own' ? i : null);
  if (ends === 'all') level.closeBubbles();

  const call = () => done();
  arrCalls[i].push(call);
  sayNum[i]++;
  show(level, i, text);

  const end = () => {
    // the same words may be heard again by now
    if (level.lineEnds.get(voice)?.end === end) level.lineEnds.delete(voice);
    const place = arrCalls[i].indexOf(call);
    if (place < 0 && !(closesLate && !heard)) return;
    if (place >= 0) {
      arrCalls[i].splice(place, 1);
      call();
    }
    sayNum[i]--;
    if (sayNum[i] <= 0) hide(level, i, heard || muted === null ? linger : 0);
  };
  level.scheduleOnce(end, lineLength(level, voice, { tail, muted }));
  if (!heard) return;
  void level.playSound(voice);
  level.lineEnds.set(voice, { end, since: app.time, bubble: i });
}
