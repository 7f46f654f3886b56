import { effect } from '#engine';
import { comic } from '#engine/sound/musicPresets';
import { brake, engine, pop } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const honk = (at: number, pitch: number) => ({
  wave: 'saw' as const,
  at,
  pitch,
  slide: 0.78,
  attack: 0.02,
  hold: 0.07,
  fade: 0.06,
  lowpass: [900, 2400] as [number, number],
  vibrato: [0.05, 28] as [number, number],
});
const spring = (at: number, pitch: number) => ({
  wave: 'triangle' as const,
  at,
  pitch,
  slide: 1.5,
  fade: 0.09,
  volume: 0.6,
});

export const sounds = {
  ...voiceClips(LINES),
  'audio/暧昧bgm': comic,
  'audio/跑车驶入': engine,
  'audio/刹车': brake,
  /** Springs, wings and an angry goose. */
  'audio/车震动音效': effect(
    [
      ...[0, 0.2, 0.4, 0.6].map((at, i) => spring(at, i % 2 ? 300 : 230)),
      honk(0.08, 410),
      honk(0.36, 470),
      honk(0.62, 380),
      ...[0.05, 0.25, 0.45, 0.65].map((at) => ({
        wave: 'noise' as const,
        at,
        lowpass: 2600,
        highpass: 500,
        fade: 0.08,
        volume: 0.5,
      })),
    ],
    { volume: 0.6 },
  ),
  'audio/嘎': effect([honk(0, 430), honk(0.2, 390)], { volume: 0.5 }),
  'audio/下车': pop,
};
