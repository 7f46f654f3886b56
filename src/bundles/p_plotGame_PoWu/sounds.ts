import { effect, music } from '#engine';
import { boing, boom, knock, magic, splash, success, tada, wahWah, wrong } from '#engine/sound/presets';
import { line } from '#game/plot/voices';

/** Light, hesitant music for a clumsy handyman. */
const handiwork = music({
  tempo: 104,
  swing: 0.18,
  sections: {
    a: {
      chords: 'C C F G Am Dm G C',
      parts: [
        {
          by: 'clarinet',
          volume: 0.2,
          play: `g4 - e4 - g4 a4 g4 - | e4 - g4 - c5 . . - | a4 - f4 - a4 c5 a4 - | g4 - b4 - d5 . . -
                 c5 - a4 - e4 - a4 - | f4 - a4 - d5 . c5 - | b4 - g4 - a4 - b4 - | c5 . - - g4 - c5 -`,
        },
        { by: 'pizzicato', play: '1 - 3 - 1 - 3 2', volume: 0.72, octave: -1 },
        { by: 'ukulele', play: '- - x - - - x -', volume: 0.3 },
        { by: 'drums', play: 'w - - W w - W -', volume: 0.3 },
      ],
    },
    b: {
      chords: 'F G Em Am F G C G7',
      parts: [
        {
          by: 'marimba',
          volume: 0.5,
          play: `a4 c5 - a4 f4 - c5 - | b4 d5 - b4 g4 - d5 - | g4 b4 - g4 e4 - b4 - | a4 c5 - e5 c5 . - -
                 a4 c5 - f5 - c5 a4 - | b4 d5 - g5 - d5 b4 - | c5 - g4 - e4 - g4 - | b4 - d5 - f5 . - -`,
        },
        { by: 'pizzicato', play: '1 - 2 - 3 - 2 -', volume: 0.72, octave: -1 },
        { by: 'drums', play: 'k - w - k W w -', volume: 0.3 },
      ],
    },
  },
  form: 'a b',
});

const clang = (at: number, pitch: number, fade: number) => [
  { at, pitch, fade, volume: 0.6 },
  { at, pitch: pitch * 2.42, fade: fade * 0.7, volume: 0.4 },
  { at, pitch: pitch * 4.1, fade: fade * 0.4, volume: 0.25 },
];
const burst = { wave: 'noise', attack: 0.05 } as const;

export const sounds = {
  'audio/破屋bgm': handiwork,
  'audio/西北风': effect(
    [
      { ...burst, lowpass: 700, highpass: 180, attack: 0.6, hold: 3.4, fade: 0.8, tremolo: [0.6, 0.5] },
      { pitch: 420, vibrato: [0.16, 0.4], attack: 1, hold: 2.4, fade: 1.4, volume: 0.05 },
    ],
    { volume: 0.35, endless: true },
  ),
  'audio/灯泡破裂': effect(
    [
      ...[0, 0.14, 0.27].map((at) => ({ wave: 'saw' as const, at, pitch: 110, hold: 0.03, fade: 0.03, volume: 0.4 })),
      { wave: 'noise', at: 0.4, lowpass: [9000, 2600], highpass: 900, fade: 0.3 },
      ...[0.44, 0.52, 0.6, 0.71].map((at, i) => ({ at, pitch: 2400 + i * 370, fade: 0.12, volume: 0.3 })),
    ],
    { volume: 0.75 },
  ),
  'audio/监狱门': effect([{ ...burst, lowpass: 500, fade: 0.2 }, ...clang(0.02, 130, 0.9)], { echo: [0.14, 0.35] }),
  'audio/铁管': effect([0, 0.07, 0.14, 0.21, 0.28].flatMap((at, i) => clang(at, 430 + i * 36, 0.3))),
  'audio/门框': knock,
  'audio/镶嵌玻璃': effect([...clang(0, 1320, 0.4), ...clang(0.12, 1760, 0.6)], { volume: 0.7, echo: [0.1, 0.25] }),
  'audio/女人正确': line('xs', '哇，好暖和呀！', 1.4),
  'audio/chu': effect(
    [
      { wave: 'noise', lowpass: [2000, 9000], highpass: 1200, attack: 0.15, fade: 0.3 },
      ...[0.1, 0.18, 0.24, 0.33].map((at, i) => ({ at, pitch: 1900 + i * 420, fade: 0.16, volume: 0.35 })),
    ],
    { volume: 0.6 },
  ),
  'audio/po': boing,
  'audio/火': effect([
    { ...burst, lowpass: [500, 1900], highpass: 90, hold: 1.6, fade: 0.3, tremolo: [0.4, 17] },
    { ...burst, lowpass: 300, hold: 1.6, fade: 0.3, volume: 0.8 },
  ]),
  'audio/爆炸': boom,
  'audio/喷雾': effect(
    [0, 0.8, 1.6].map((at) => ({ ...burst, at, lowpass: 8000, highpass: 2600, hold: 0.3, fade: 0.2 })),
    { volume: 0.5 },
  ),
  'audio/塑料膜绿水': effect([
    { wave: 'noise', lowpass: 7000, highpass: 2000, hold: 0.25, fade: 0.1, tremolo: [0.9, 31], volume: 0.6 },
    ...[0.6, 0.85, 1.05, 1.3].map((at, i) => ({ at, pitch: 130 + i * 24, slide: 2.2, attack: 0.02, fade: 0.16 })),
  ]),
  'audio/冲水': effect([
    { ...burst, lowpass: [3200, 500], highpass: 150, attack: 0.2, hold: 0.8, fade: 0.9 },
    ...[1.1, 1.3, 1.45, 1.62].map((at, i) => ({ at, pitch: 240 - i * 26, slide: 1.9, fade: 0.12, volume: 0.5 })),
  ]),
  'audio/喷绿屎': splash,
  'audio/拖地': effect(
    [0, 0.45].map((at, i) => ({
      ...burst,
      at,
      lowpass: i ? 1500 : 2300,
      highpass: 300,
      attack: 0.12,
      hold: 0.1,
      fade: 0.2,
    })),
    { volume: 0.5, endless: true },
  ),
  'audio/擦地': effect(
    [0, 0.3].map((at, i) => ({
      at,
      pitch: i ? 980 : 760,
      slide: i ? 0.75 : 1.35,
      attack: 0.05,
      hold: 0.08,
      fade: 0.12,
    })),
    { volume: 0.35, endless: true },
  ),
  'audio/转轮': effect(
    Array.from({ length: 12 }, (_, i) => ({
      at: i * 0.16,
      pitch: i % 2 ? 1180 : 940,
      slide: 1.2,
      attack: 0.01,
      fade: 0.09,
    })),
    { volume: 0.5 },
  ),
  'audio/孙悟空飞走': magic,
  'audio/修好了': success,
  'audio/搞砸了': wrong,
  'audio/失败': wahWah,
  'audio/胜利': tada,
};
