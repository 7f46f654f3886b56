import { effect } from '#engine';
import { cash, click, fail } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const beep = (at: number, pitch: number) => ({
  wave: 'square' as const,
  at,
  pitch,
  hold: 0.05,
  fade: 0.03,
  volume: 0.4,
});

export const sounds = {
  ...voiceClips(LINES, {
    grandma: { pitch: 215, tone: 1.1, melody: 0.9 },
    courier: { pitch: 165, tone: 1.05, melody: 1.7 },
    grandpa: { pitch: 110, tone: 0.95, melody: 0.7 },
    lady: { pitch: 235, tone: 1.12, melody: 0.5 },
    police: { pitch: 130, tone: 1, melody: 1 },
    chef: { pitch: 100, tone: 0.9, melody: 1.5 },
    cat: { pitch: 330, tone: 1.35, melody: 1.3 },
  }),
  'audio/shangpin': effect([beep(0, 1850)], { volume: 0.5 }),
  'audio/saoma': effect([beep(0, 1400), beep(0.11, 2100)], { volume: 0.5 }),
  'audio/shouyin': cash,
  'audio/dianji': click,
  'audio/shibai': fail,
};
