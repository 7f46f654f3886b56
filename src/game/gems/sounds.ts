import { effect, music, voice } from '#engine';

/** Music while the walls close. */
export const gemMusic = music({
  tempo: 132,
  sections: {
    hurry: {
      chords: 'Am F G Em Am F E E7',
      parts: [
        {
          by: 'marimba',
          volume: 0.55,
          play: `a4 - c5 - e5 - c5 a4 | f4 - a4 - c5 - a4 f4 | g4 - b4 - d5 - b4 g4 | e4 - g4 - b4 . . -
                 a4 c5 e5 a5 - e5 c5 - | f4 a4 c5 f5 - c5 a4 - | e5 - e5 d5 b4 - g4 - | e4 . . - e5 f5 g5 -`,
        },
        { by: 'ukulele', play: '- x - x - x - x', volume: 0.32 },
        { by: 'bass', play: '1 - 1 - 3 - 2 -', volume: 0.4, octave: -1 },
        { by: 'drums', play: 'k - s - k k s -', volume: 0.34 },
        { by: 'drums', play: 'a a a a a a a a', volume: 0.2 },
      ],
    },
    hope: {
      chords: 'F G Am Am F G C E',
      parts: [
        {
          by: 'whistle',
          volume: 0.24,
          play: `a5 . c6 . a5 . f5 . | g5 . b5 . d6 . . - | c6 . a5 . e5 . a5 . | c6 . . . b5 . . -
                 a5 . f5 . a5 . c6 . | b5 . g5 . b5 . d6 . | e6 . . d6 c6 . g5 . | b5 . . . - - - -`,
        },
        { by: 'marimba', play: '1 - 3 - 2 - 3 -', volume: 0.3, octave: 0 },
        { by: 'bass', play: '1 - 1 - 3 - 2 -', volume: 0.4, octave: -1 },
        { by: 'drums', play: 'k - s - k k s s', volume: 0.34 },
      ],
    },
  },
  form: 'hurry hope hurry',
});

const knock = (at: number, pitch: number) => [
  { at, pitch, slide: 0.7, fade: 0.07, volume: 0.6 },
  { wave: 'noise' as const, at, lowpass: 2600, highpass: 500, fade: 0.03, volume: 0.4 },
];
/** The balls come down the pipe. */
export const pouring = effect(
  Array.from({ length: 26 }, (_, i) => knock(i * 0.065 + (i % 3) * 0.012, 300 + ((i * 137) % 340))).flat(),
  { volume: 0.45 },
);

/** A sneeze, a gem that is touched, and one that vanishes. */
export const gemSounds = {
  'audio/sneeze': voice({ pitch: 300, tone: 1.25, melody: 2 }, '阿阿嚏！', 0.6),
  'audio/xuanzhong': effect(
    [
      { wave: 'triangle', pitch: 880, slide: 1.25, fade: 0.07 },
      { pitch: 1760, fade: 0.05, volume: 0.3 },
    ],
    { volume: 0.55 },
  ),
  'audio/xiaochu': effect(
    [
      { wave: 'triangle', pitch: 1046, notes: [0, 7], step: 0.05, hold: 0.05, fade: 0.2 },
      { wave: 'noise', lowpass: 9000, highpass: 3500, fade: 0.09, volume: 0.4 },
      { pitch: 2637, at: 0.05, fade: 0.18, volume: 0.25 },
    ],
    { volume: 0.5 },
  ),
};
