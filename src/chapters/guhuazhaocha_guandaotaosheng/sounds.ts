import { effect } from '#engine';
import { ding, laser, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const munch = [0, 0.24, 0.48, 0.72].map((at) => ({
  at,
  wave: 'noise' as const,
  lowpass: 2200,
  highpass: 300,
  fade: 0.1,
}));

export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 285, tone: 1.25, melody: 1.5 }, boss: { pitch: 92, tone: 0.85, melody: 1.5 } }),
  'audio/right': ding,
  'audio/yin1': whoosh,
  'audio/yin2': laser,
  'audio/yin3': effect(munch, { volume: 0.7 }),
  'audio/fangpi': effect(
    { wave: 'saw', pitch: 110, slide: 0.6, hold: 0.3, fade: 0.25, lowpass: 1600, tremolo: [0.7, 24] },
    { volume: 0.75 },
  ),
  'audio/chi': effect([
    { wave: 'noise', lowpass: 1800, fade: 0.12 },
    { at: 0.18, pitch: 240, slide: 0.4, fade: 0.22 },
  ]),
  'audio/ku': effect(
    [0, 0.5, 1].map((at) => ({
      at,
      wave: 'triangle' as const,
      pitch: 230,
      slide: 0.6,
      hold: 0.1,
      fade: 0.34,
      vibrato: [0.05, 9],
    })),
    { volume: 0.7 },
  ),
};
