import { effect, voice } from '#engine';
import { applause, heart, magic, sparkle } from '#engine/sound/presets';
import { GREETING, THANKS } from './words.ts';

/** Something flies past. */
const flyby = effect(
  [
    { wave: 'noise', lowpass: [300, 2600], highpass: 120, attack: 0.9, fade: 0.9, volume: 0.9 },
    { wave: 'saw', pitch: 150, slide: 0.6, attack: 0.8, fade: 0.9, lowpass: 900, volume: 0.35 },
  ],
  { volume: 0.6 },
);
const launch = effect(
  [
    { wave: 'noise', lowpass: [500, 3400], highpass: 60, attack: 0.5, hold: 0.5, fade: 0.9, tremolo: [0.3, 17] },
    { pitch: 70, slide: 3.4, attack: 0.3, hold: 0.7, fade: 0.5, volume: 0.7 },
  ],
  { volume: 0.7 },
);

export const sounds = {
  [`audio/${GREETING}`]: voice('遥遥', GREETING, 3),
  [`audio/${THANKS}`]: voice('遥遥', THANKS, 2.4),
  'audio/送玫瑰花': sparkle,
  'audio/送巧克力': heart,
  'audio/送香水': magic,
  'audio/飞机': flyby,
  'audio/送火箭': launch,
  'audio/嘉年华': applause,
};
