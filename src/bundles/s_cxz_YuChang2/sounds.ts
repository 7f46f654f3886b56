import { effect } from '#engine';
import { splash } from '#engine/sound/presets';

export const sounds = {
  /** The line runs off the reel and the float drops into the water. */
  'audio/抛杆': effect(
    [
      { wave: 'noise', at: 0.18, lowpass: [500, 4600], highpass: 300, attack: 0.12, fade: 0.16 },
      ...Array.from({ length: 9 }, (_, i) => ({
        wave: 'triangle' as const,
        at: 0.34 + i * 0.038,
        pitch: 1500 - i * 60,
        fade: 0.02,
        volume: 0.28,
      })),
      { at: 0.72, pitch: 300, slide: 2.4, fade: 0.1, volume: 0.8 },
      { wave: 'noise', at: 0.72, lowpass: 2400, highpass: 300, fade: 0.14, volume: 0.5 },
    ],
    { volume: 0.55 },
  ),
  /** The catch leaves the water. */
  'audio/打捞一次': effect(
    [
      { wave: 'noise', lowpass: [5200, 500], attack: 0.01, fade: 0.4 },
      { pitch: 260, slide: 3, fade: 0.22, volume: 0.6 },
      ...[0, 4, 7, 12].map((tone, i) => ({
        wave: 'triangle' as const,
        at: 0.2 + i * 0.07,
        pitch: 659 * 2 ** (tone / 12),
        fade: 0.22,
        volume: 0.45,
      })),
    ],
    { volume: 0.65 },
  ),
  /** One note for each sea animal that comes up. */
  'audio/五连捞': effect(
    [0, 4, 7, 12, 16].flatMap((tone, i) => {
      const pitch = 392 * 2 ** (tone / 12);
      const at = 0.3 + i * 0.4 - (i === 4 ? 0.15 : 0);
      return [
        { wave: 'triangle' as const, at, pitch, fade: 0.4, volume: 0.7 },
        { at, pitch: pitch * 2, fade: 0.25, volume: 0.3 },
      ];
    }),
    { volume: 0.6, echo: [0.12, 0.2] },
  ),
  'audio/出水': splash,
};
