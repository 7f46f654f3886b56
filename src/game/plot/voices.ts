import { type SoundClip, type Speaker, voice } from '#engine';

/** How the people of the story sound. */
export const VOICES = {
  hero: { pitch: 165, tone: 1.05, mood: 1.2 },
  lry: { pitch: 235, tone: 1.15, mood: 0.8 },
  yoyo: { pitch: 285, tone: 1.25, mood: 1.4 },
  xs: { pitch: 265, tone: 1.2, mood: 1.5 },
  xm: { pitch: 205, tone: 1.1, mood: 1.6 },
  wfg: { pitch: 105, tone: 0.92, mood: 1 },
  lfc: { pitch: 120, tone: 0.96, mood: 0.6 },
  mqx: { pitch: 245, tone: 1.18, mood: 0.5 },
  ldy: { pitch: 255, tone: 1.18, mood: 0.9 },
  ssr: { pitch: 140, tone: 1, mood: 1.3 },
  boss: { pitch: 95, tone: 0.9, mood: 0.9 },
} satisfies Record<string, Speaker>;

/** The voice clip of a line. Its length follows the text, and leaves time to read it. */
export function line(who: keyof typeof VOICES, text: string, seconds?: number): SoundClip {
  const spoken = text.replace(/<[^>]*>/g, '');
  return voice(VOICES[who], spoken, seconds ?? 0.7 + spoken.length * 0.13);
}

/** Who says what, by the name of the clip. */
export type Lines = Record<string, readonly [who: keyof typeof VOICES, text: string]>;
/** The voice clips of these lines, for a bundle's sounds. */
export const voiceClips = (lines: Lines): Record<string, SoundClip> =>
  Object.fromEntries(Object.entries(lines).map(([clip, [who, text]]) => [`audio/${clip}`, line(who, text)]));
