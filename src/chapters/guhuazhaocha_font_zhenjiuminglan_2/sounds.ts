import { effect } from '#engine';
import { gemSounds } from '#game/gems/sounds';

export const sounds = {
  ...gemSounds,
  /** A latch springs, and stone grinds. */
  'audio/anqi': effect(
    [
      { wave: 'square', pitch: 1500, slide: 0.4, fade: 0.04, volume: 0.35 },
      { wave: 'noise', at: 0.03, lowpass: 5200, highpass: 1800, fade: 0.05, volume: 0.7 },
      { wave: 'triangle', at: 0.05, pitch: 190, slide: 0.6, fade: 0.16 },
      { wave: 'noise', at: 0.08, lowpass: 700, fade: 0.22, volume: 0.6 },
    ],
    { volume: 0.55 },
  ),
};
