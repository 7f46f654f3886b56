import { effect } from '#engine';
import { festive } from '#engine/sound/musicPresets';
import { brake, bubbles, door, drumRoll, fall, slap, splash, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const wind = { wave: 'noise', highpass: 200 } as const;

export const sounds = {
  ...voiceClips(LINES),
  'audio/bgm1': festive,
  'audio/急刹车': brake,
  'audio/关车门': door,
  'audio/开车门': door,
  'audio/掏出加特林': bubbles,
  'audio/横幅': drumRoll,
  'audio/洗衣机出场': fall,
  'audio/吸收': effect(
    [
      { ...wind, lowpass: [900, 2600], attack: 0.2, hold: 1.2, fade: 0.2, tremolo: [0.4, 9] },
      { pitch: 210, slide: 1.3, attack: 0.2, hold: 1.2, fade: 0.2, volume: 0.2, vibrato: [0.06, 9] },
    ],
    { volume: 0.5, endless: true },
  ),
  'audio/洗衣机转转转': effect(
    [0, 0.12, 0.24, 0.36, 0.48, 0.6, 0.72, 0.84].flatMap((at, i) => [
      { at, pitch: 120 + i * 14, fade: 0.1 },
      { ...wind, at, lowpass: 1500, fade: 0.08, volume: 0.5 },
    ]),
    { volume: 0.7 },
  ),
  'audio/水炮': splash,
  'audio/扔照片': whoosh,
  'audio/啪的一声': slap,
  // foam rubber is soft
  'audio/巴掌': effect([
    { ...wind, lowpass: [5200, 900], fade: 0.1 },
    { pitch: 300, slide: 0.5, fade: 0.14, volume: 0.8 },
    ...[0.1, 0.17, 0.23].map((at, i) => ({
      at,
      pitch: 480 + i * 120,
      slide: 2,
      attack: 0.01,
      fade: 0.07,
      volume: 0.4,
    })),
  ]),
  'audio/小龙卷风': effect(
    [
      { ...wind, lowpass: [600, 3600], attack: 0.3, hold: 0.4, fade: 0.7, tremolo: [0.5, 7] },
      { pitch: 380, slide: 2.4, attack: 0.2, fade: 0.9, volume: 0.2, vibrato: [0.12, 7] },
    ],
    { volume: 0.7 },
  ),
  'audio/丢出': whoosh,
};
