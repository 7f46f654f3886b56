import { effect, voice } from '#engine';
import { battle, cheerful, festive, party } from '#engine/sound/musicPresets';
import { boom, chest, pop, scrub, sparkle, squirt } from '#engine/sound/presets';
import { ladySounds } from '#game/sound/ladySounds';
import type { Lady } from '#game/tables/rows';

/** Seconds for each character, so that a line can be read while it is heard. */
const READING = 0.19;

/** Each line that a lady says in the hall is a clip of that name. */
const lines = (ladies: Lady[]) =>
  ladies
    .filter((lady) => lady.taici11)
    .map((lady) => [`audio/${lady.taici11}`, voice(lady.name, lady.taici11, lady.taici11.length * READING)]);

const effects = {
  'audio/bgm': cheerful,
  'audio/欢快舞曲': festive,
  'audio/节奏': party,
  'audio/战斗bgm': battle,
  'audio/biu': squirt,
  /** The jet hits with a soft plop. */
  'audio/水花': effect(
    [
      { wave: 'noise', lowpass: [4200, 600], attack: 0.01, fade: 0.16 },
      { at: 0.03, pitch: 380, slide: 2, fade: 0.08, volume: 0.5 },
    ],
    { volume: 0.25 },
  ),
  'audio/金钱宝箱': chest,
  'audio/牌匾落地': boom,
  'audio/转轮': scrub,
  'audio/冒出': pop,
  'audio/落箱': effect([
    { pitch: 190, slide: 0.6, fade: 0.13 },
    { wave: 'noise', lowpass: 1600, fade: 0.05, volume: 0.5 },
  ]),
  'audio/闪亮': sparkle,
  /** Quiet, since a clean car leaves every few seconds. */
  'audio/开走': effect(
    [
      {
        wave: 'saw',
        pitch: 88,
        slide: 2,
        attack: 0.06,
        hold: 0.2,
        fade: 0.5,
        lowpass: [1100, 2000],
        vibrato: [0.04, 17],
      },
      { wave: 'noise', lowpass: [700, 1600], highpass: 200, attack: 0.1, hold: 0.1, fade: 0.55, volume: 0.4 },
    ],
    { volume: 0.32 },
  ),
};

export const sounds = ladySounds((ladies) => ({ ...effects, ...Object.fromEntries(lines(ladies)) }));
