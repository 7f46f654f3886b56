import { music, type SoundClip } from '#engine';

/** Thanks for a gift: the dearer, the longer. */
const tune = (tempo: number, chords: string, play: string): SoundClip =>
  music({
    tempo,
    reverb: 0.3,
    // louder than all other music
    volume: 1.8,
    sections: {
      tune: {
        chords,
        parts: [
          { by: 'whistle', play, volume: 0.5 },
          { by: 'ukulele', play: 'x - x x - x x -', volume: 0.5 },
          { by: 'bass', play: '1 . - - 3 . - -', volume: 0.4, octave: -1 },
          { by: 'drums', play: 'k - s - k k s -', volume: 0.35 },
        ],
      },
    },
    form: 'tune',
  });

export const songs: Record<string, SoundClip> = {
  'ladySound/1/live/1': tune(132, 'C G C', 'e5 . g5 . c6 . g5 . | b5 . a5 g5 d5 . g5 . | c6 . . . g5 . - -'),
  'ladySound/1/live/2': tune(140, 'F C F', 'a5 c6 a5 f5 c5 . f5 . | g5 . e5 g5 c6 . . . | a5 . f5 . f5 . - -'),
  'ladySound/1/live/3': tune(126, 'Am F C', 'a5 . c6 . e6 . d6 c6 | a5 . f5 a5 c6 . . . | g5 . e5 . c5 . - -'),
  'ladySound/1/live/4': tune(
    144,
    'D G A D',
    'f#5 . a5 . d6 . a5 . | b5 . d6 b5 g5 . . . | a5 b5 c#6 . e6 . c#6 . | d6 . . . d6 . - -',
  ),
  'ladySound/1/live/5': tune(
    120,
    'Em C G D',
    'e5 . b5 . e6 . . . | d6 . c6 b5 g5 . . . | b5 . d6 . g5 . a5 b5 | a5 . . . f#5 . - -',
  ),
  'ladySound/1/live/6': tune(
    150,
    'C Am F G C C',
    `c6 . g5 e5 c6 . e6 . | e6 . c6 a5 e5 . a5 . | f5 a5 c6 . f6 . c6 . | d6 . b5 . g5 a5 b5 d6
     e6 . c6 . g5 . c6 . | c6 . . . c6 . - -`,
  ),
};
