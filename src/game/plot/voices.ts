import { type SoundClip, type Voice, voice } from '#engine';

/** Voices of the story's characters. */
export const VOICES = {
  hero: { pitch: 165, tone: 1.05, melody: 1.2 },
  lry: { pitch: 235, tone: 1.15, melody: 0.8 },
  yoyo: { pitch: 285, tone: 1.25, melody: 1.4 },
  xs: { pitch: 265, tone: 1.2, melody: 1.5 },
  xm: { pitch: 205, tone: 1.1, melody: 1.6 },
  wfg: { pitch: 105, tone: 0.92, melody: 1 },
  lfc: { pitch: 120, tone: 0.96, melody: 0.6 },
  mqx: { pitch: 245, tone: 1.18, melody: 0.5 },
  ldy: { pitch: 255, tone: 1.18, melody: 0.9 },
  ssr: { pitch: 140, tone: 1, melody: 1.3 },
  boss: { pitch: 95, tone: 0.9, melody: 0.9 },
} satisfies Record<string, Voice>;

const people: Record<string, Voice> = VOICES;

const READING = 0.13;
/** The voice clip of a line. Its length follows the text, and leaves time to read it. */
export function line(who: string | Voice, text: string, seconds?: number): SoundClip {
  const spoken = text.replace(/<[^>]*>/g, '');
  const speaker = typeof who === 'string' ? (people[who] ?? who) : who;
  return voice(speaker, spoken, seconds ?? 0.7 + spoken.length * READING);
}

/** Who says what, by the name of the clip. */
export type Lines = Record<string, readonly [who: keyof typeof VOICES, text: string]>;
/**
 * The voice clips of these lines, for a bundle's sounds. `voices`: those of other people than the story's characters.
 */
export const voiceClips = (
  lines: Record<string, readonly [who: string, text: string, seconds?: number]>,
  voices: Record<string, Voice> = {},
): Record<string, SoundClip> =>
  Object.fromEntries(
    Object.entries(lines).map(([clip, [who, text, seconds]]) => [
      `audio/${clip}`,
      line(voices[who] ?? who, text, seconds),
    ]),
  );
