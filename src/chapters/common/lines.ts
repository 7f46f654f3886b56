import { type SoundClip, type Speaker, voice } from '#engine';
import { VOICES } from '#game/plot/voices';

/** What is said in a level, by the name of its clip: who, what, and for how many seconds if that matters. */
export type LevelLines = Record<string, readonly [who: string, text: string, seconds?: number]>;

const READING = 0.13;

/** The voice clips of these lines, for a level's sounds. Who is not of the story's people gets a voice in `voices`. */
export function voicesOf(lines: LevelLines, voices: Record<string, Speaker> = {}): Record<string, SoundClip> {
  const speakers: Record<string, Speaker> = { ...VOICES, ...voices };
  return Object.fromEntries(
    Object.entries(lines).map(([clip, [who, text, seconds = 0.7 + text.length * READING]]) => [
      `audio/${clip}`,
      voice(speakers[who] ?? who, text, seconds),
    ]),
  );
}
