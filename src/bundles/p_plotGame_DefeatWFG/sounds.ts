import { effect } from '#engine';
import { battle } from '#engine/sound/musicPresets';
import { boom, fall, magic, pop, slap, sparkle, squirt, success, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const wail = (at: number, pitch: number) => ({
  wave: 'triangle' as const,
  at,
  pitch,
  hold: 0.2,
  fade: 0.08,
  lowpass: 2400,
});

export const sounds = {
  ...voiceClips(LINES),
  'audio/逆袭bgm2': battle,
  'audio/拿起': pop,
  'audio/放置人物': success,
  'audio/水枪': squirt,
  'audio/扔照片': whoosh,
  'audio/啪的一声': slap,
  'audio/爆炸': boom,
  // a click, then something flies
  'audio/左轮': effect([
    { wave: 'noise', lowpass: 3200, highpass: 900, fade: 0.03 },
    { pitch: 240, slide: 2.6, at: 0.08, attack: 0.02, fade: 0.3, vibrato: [0.1, 12] },
  ]),
  'audio/时间静止': effect(
    [
      { pitch: 880, slide: 0.12, hold: 0.5, fade: 1.2, vibrato: [0.05, 5] },
      ...[0.7, 1.3, 1.9, 2.5].map((at, i) => ({ at, pitch: i % 2 ? 1250 : 1050, fade: 0.05, volume: 0.5 })),
    ],
    { volume: 0.55, echo: [0.2, 0.4] },
  ),
  'audio/防护罩': magic,
  'audio/车落下': fall,
  'audio/救护车': effect([wail(0, 960), wail(0.28, 720), wail(0.56, 960), wail(0.84, 720)], { volume: 0.6 }),
  'audio/得到线索': sparkle,
};
