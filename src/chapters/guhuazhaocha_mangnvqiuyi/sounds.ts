import { effect } from '#engine';
import { bubbles } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const bark = (at: number) => [
  { wave: 'saw' as const, at, pitch: 330, slide: 0.55, attack: 0.01, fade: 0.11 },
  { wave: 'noise' as const, at, lowpass: 2600, highpass: 500, attack: 0.01, fade: 0.08, volume: 0.5 },
];
export const sounds = {
  ...voiceClips(LINES, {
    boy: { pitch: 120, tone: 0.95, melody: 1.1 },
    girl: { pitch: 255, tone: 1.18, melody: 0.9 },
    dog: { pitch: 190, tone: 0.9, melody: 1.4 },
    police: { pitch: 150, tone: 1, melody: 1.2 },
  }),
  'audio/dog': effect([...bark(0), ...bark(0.24)], { volume: 0.6 }),
  'audio/pour': bubbles,
};
