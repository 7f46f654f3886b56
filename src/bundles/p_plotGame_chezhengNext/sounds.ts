import { effect } from '#engine';
import { drumRoll, engine, wrong } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const rush = (at: number, length: number, volume = 1) => ({
  wave: 'noise' as const,
  at,
  lowpass: [400, 5200] as [number, number],
  attack: length * 0.45,
  hold: length * 0.2,
  fade: length * 0.35,
  volume,
});
const roar = (at: number, pitch: number) => ({
  wave: 'saw' as const,
  at,
  pitch,
  slide: 1.5,
  attack: 0.15,
  hold: 0.25,
  fade: 0.3,
  lowpass: [500, 1500] as [number, number],
  vibrato: [0.04, 14] as [number, number],
  volume: 0.6,
});

export const sounds = {
  ...voiceClips(LINES),
  /** Water that gathers under the hero's feet. */
  'audio/大招预备': effect(
    [
      { pitch: 110, attack: 0.3, hold: 1.1, fade: 0.3, tremolo: [0.4, 7], volume: 0.7 },
      { wave: 'noise', lowpass: 900, highpass: 200, attack: 0.3, hold: 1.1, fade: 0.3, tremolo: [0.5, 5], volume: 0.5 },
      ...[0.2, 0.6, 1, 1.4].map((at, i) => ({ at, pitch: 520 + i * 90, slide: 1.8, fade: 0.12, volume: 0.25 })),
    ],
    { volume: 0.4, endless: true },
  ),
  'audio/错误': wrong,
  'audio/横幅': drumRoll,
  'audio/双龙取水': effect([roar(0.1, 120), roar(0.3, 150), rush(0.5, 1.6), rush(1.2, 1)], { volume: 0.75 }),
  'audio/神水天征': effect(
    [
      { pitch: 70, slide: 2.4, attack: 0.4, hold: 0.7, fade: 0.3, vibrato: [0.03, 5], volume: 0.9 },
      rush(0.3, 1.5, 0.6),
      { wave: 'noise', at: 1.6, lowpass: [7000, 200], hold: 0.1, fade: 1.2, volume: 1.4 },
      { at: 1.6, pitch: 90, slide: 0.4, fade: 0.7, volume: 1.2 },
    ],
    { volume: 0.75, echo: [0.12, 0.25] },
  ),
  'audio/跑车开走': engine,
};
