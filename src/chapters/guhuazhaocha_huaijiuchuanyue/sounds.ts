import { effect } from '#engine';
import { coin } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const snip = (at: number) => ({ at, wave: 'noise' as const, lowpass: 9000, highpass: 2600, fade: 0.07 });

export const sounds = {
  ...voiceClips(LINES, { girl: { pitch: 275, tone: 1.22, melody: 1.4 }, boy: { pitch: 122, tone: 0.94, melody: 1 } }),
  'audio/jiandao': effect([0, 0.18, 0.42, 0.6].map(snip), { volume: 0.7 }),
  'audio/shoukao': coin,
  'audio/ku': effect(
    [0, 0.5, 1].map((at) => ({
      at,
      wave: 'triangle' as const,
      pitch: 420,
      slide: 0.6,
      hold: 0.1,
      fade: 0.34,
      vibrato: [0.05, 9] as [number, number],
    })),
    { volume: 0.7 },
  ),
};
