import { effect } from '#engine';
import { fall } from '#engine/sound/presets';

/** What all these levels play besides their lines: something bad was caught, and the run is lost. */
export const runnerSounds = {
  'audio/cuowu': effect([{ wave: 'triangle', pitch: 240, slide: 0.5, fade: 0.2 }], { volume: 0.7 }),
  'audio/shibai': fall,
};
