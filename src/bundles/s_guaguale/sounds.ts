import { effect, type Layer } from '#engine';
import { tada } from '#engine/sound/presets';

const rasp = (at: number, volume: number): Layer => ({
  wave: 'noise',
  lowpass: [6500, 3200],
  highpass: 1500,
  at,
  attack: 0.015,
  fade: 0.075,
  volume,
});

export const sounds = {
  'audio/彩票中奖音效': tada,
  'audio/彩票刮开时播放': effect(
    [
      rasp(0, 0.6),
      rasp(0.07, 0.8),
      { wave: 'triangle', at: 0.13, pitch: 1175, notes: [0, 5], step: 0.05, fade: 0.12, volume: 0.35 },
    ],
    { volume: 0.45 },
  ),
  /** While the finger moves. */
  'audio/刮擦': effect(rasp(0, 1), { volume: 0.3 }),
  'audio/胡': tada,
  'audio/没中': effect(
    [392, 330].map((pitch, i) => ({
      wave: 'triangle' as const,
      at: i * 0.17,
      pitch,
      slide: 0.94,
      attack: 0.02,
      hold: 0.06,
      fade: 0.2,
    })),
    { volume: 0.45 },
  ),
};
