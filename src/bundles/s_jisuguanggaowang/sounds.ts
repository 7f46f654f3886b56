import { effect, voice } from '#engine';
import { party } from '#engine/sound/musicPresets';

export const sounds = {
  'audio/贴卡bgm': party,
  /** Paper slides, snaps and sticks. */
  'audio/贴卡片': effect(
    [
      { wave: 'noise', lowpass: [2200, 8500], highpass: 900, attack: 0.012, fade: 0.045 },
      { wave: 'noise', at: 0.11, lowpass: [5200, 1400], highpass: 300, fade: 0.05, volume: 0.9 },
      { pitch: 300, slide: 0.6, at: 0.11, fade: 0.06, volume: 0.7 },
    ],
    { volume: 0.5 },
  ),
  'audio/车经过': effect(
    [
      { wave: 'noise', lowpass: [400, 1500], highpass: 90, attack: 0.5, fade: 0.9 },
      { wave: 'saw', pitch: 92, slide: 0.72, attack: 0.45, fade: 0.8, lowpass: 420, volume: 0.5 },
    ],
    { volume: 0.26 },
  ),
  /** A clown's horn. */
  'audio/香蕉车': effect(
    [
      { wave: 'square', pitch: 392, slide: 1.12, hold: 0.09, fade: 0.05, lowpass: 2200, volume: 0.5 },
      { wave: 'square', at: 0.2, pitch: 523, slide: 0.86, hold: 0.16, fade: 0.08, lowpass: 2400, volume: 0.5 },
      { wave: 'noise', at: 0.25, lowpass: [600, 4600], highpass: 250, attack: 0.35, fade: 0.45, volume: 0.7 },
    ],
    { volume: 0.45 },
  ),
  'audio/扇大比兜': effect(
    [
      { wave: 'noise', lowpass: [600, 4200], highpass: 300, attack: 0.2, fade: 0.07, volume: 0.6 },
      { wave: 'noise', at: 0.29, lowpass: [9000, 1200], highpass: 400, fade: 0.13, volume: 1.3 },
      { pitch: 240, slide: 0.45, at: 0.29, fade: 0.14 },
      ...[0, 1, 2, 3].map((i) => ({ at: 0.46 + i * 0.13, pitch: 1568 + (i % 2) * 420, fade: 0.2, volume: 0.16 })),
    ],
    { volume: 0.75 },
  ),
  /** Bubble tea splashes on the glass. */
  'audio/吐痰': effect(
    [
      { wave: 'noise', lowpass: [1400, 5600], highpass: 500, attack: 0.02, fade: 0.16, tremolo: [0.5, 38] },
      { wave: 'noise', at: 0.16, lowpass: [3600, 500], highpass: 120, fade: 0.3 },
      ...[0.2, 0.29, 0.36, 0.5].map((at, i) => ({ at, pitch: 380 + i * 90, slide: 1.9, fade: 0.08, volume: 0.35 })),
      { pitch: 520, slide: 0.4, at: 0.8, attack: 0.06, fade: 0.7, volume: 0.16 },
    ],
    { volume: 0.7 },
  ),
  'audio/RPG': effect(
    [
      { wave: 'noise', lowpass: [800, 6500], highpass: 300, attack: 0.3, fade: 0.06, volume: 0.7 },
      { pitch: 500, slide: 2.6, attack: 0.25, fade: 0.08, volume: 0.22 },
      { wave: 'noise', at: 0.35, lowpass: [3800, 180], fade: 0.6, volume: 1.3 },
      { pitch: 120, slide: 0.3, at: 0.35, fade: 0.45, volume: 1.2 },
    ],
    { volume: 0.8 },
  ),
  'audio/横幅': effect(
    [
      { wave: 'noise', lowpass: [500, 5200], highpass: 250, attack: 0.22, fade: 0.2, volume: 0.7 },
      ...[0, 4, 7, 12].map((tone, i) => ({
        wave: 'saw' as const,
        at: 0.3 + i * 0.07,
        pitch: 392 * 2 ** (tone / 12),
        lowpass: 2600,
        hold: i === 3 ? 0.3 : 0.03,
        fade: i === 3 ? 0.4 : 0.08,
        volume: 0.5,
      })),
    ],
    { volume: 0.65, echo: [0.12, 0.25] },
  ),
  'audio/秀念': voice({ pitch: 150, tone: 1, melody: 1.6 }, '秀！秀！秀！我发！我发！我发发发！', 2),
};
