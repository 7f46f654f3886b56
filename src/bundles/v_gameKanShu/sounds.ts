import { effect, music, voice } from '#engine';
import { whoosh } from '#engine/sound/presets';

/** A morning in the wood: marimba and wood blocks keep time with the axe. */
const work = music({
  tempo: 116,
  swing: 0.12,
  reverb: 0.4,
  sections: {
    chop: {
      chords: 'G Em C D G Em C,D G',
      parts: [
        {
          by: 'marimba',
          volume: 0.58,
          play: `d5 . b4 d5 g5 . d5 . | e5 . b4 e5 g5 . . - | e5 . c5 e5 g5 . a5 g5 | f#5 . d5 . a4 . . -
                 d5 . b4 d5 g5 . b5 . | a5 . g5 e5 b4 . . - | c5 . e5 g5 a5 . f#5 d5 | g5 . . . - d5 e5 f#5`,
        },
        { by: 'ukulele', play: 'x - - x - x x -', volume: 0.38 },
        { by: 'bass', play: '1 . - - 3 . - -', volume: 0.38, octave: -1 },
        drums('w - W - w w W -', 0.34),
        drums('k - c - k - c -', 0.24),
      ],
    },
    rest: {
      chords: 'C G Am D C G D7 G',
      parts: [
        {
          by: 'whistle',
          volume: 0.24,
          play: `g5 . . e5 g5 . c6 . | b5 . . a5 g5 . . - | a5 . g5 e5 c5 . e5 . | f#5 . . . a5 . . -
                 g5 . e5 g5 c6 . . . | b5 . g5 . d5 . . - | f#5 . a5 . c6 . a5 . | g5 . . . . . - -`,
        },
        { by: 'marimba', play: '- 4 - 5 - 4 - 6', volume: 0.26, octave: 1 },
        { by: 'ukulele', play: 'x - x x - x x -', volume: 0.38 },
        { by: 'bass', play: '1 . . 1 3 . 2 .', volume: 0.36, octave: -1 },
        drums('w - W - w - W w', 0.28),
        drums('a a a a', 0.26),
      ],
    },
  },
  form: 'chop rest chop chop',
});
function drums(play: string, volume: number) {
  return { by: 'drums' as const, play, volume };
}

const song = (text: string, seconds: number) => voice('虎虎', text, seconds);

export const sounds = {
  'audio/伐木bgm': work,
  /** The axe hits the wood, and a coin rings. */
  'audio/砍树': effect(
    [
      { pitch: 260, slide: 0.45, fade: 0.13, volume: 1.1 },
      { wave: 'noise', lowpass: [4200, 700], highpass: 200, fade: 0.07 },
      { wave: 'triangle', pitch: 620, slide: 0.7, fade: 0.05, volume: 0.5 },
      { at: 0.05, pitch: 1976, fade: 0.16, volume: 0.14 },
      { at: 0.09, pitch: 2637, fade: 0.2, volume: 0.12 },
    ],
    { volume: 0.6 },
  ),
  'audio/挥斧': effect(
    { wave: 'noise', lowpass: [700, 3600], highpass: 400, attack: 0.03, fade: 0.07 },
    { volume: 0.2 },
  ),
  'audio/登场': whoosh,
  'audio/挥斧sing1': song('挥——斧！', 0.6),
  'audio/连刀sing2': song('连刀连刀连刀！', 0.8),
  'audio/小到大爆sing4': song('小爆，大爆！', 0.65),
  'audio/聚爆sing5': song('聚——爆！', 0.9),
};
