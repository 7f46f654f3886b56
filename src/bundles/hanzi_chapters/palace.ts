import { music } from '#engine';

/** A sad flute, then playful plucked strings. */
export const palace = music({
  tempo: 84,
  reverb: 0.7,
  sections: {
    sleeve: {
      chords: 'Am Am Dm Am F G Am E',
      parts: [
        {
          by: 'flute',
          volume: 0.24,
          play: `e5 . . g5 a5 . . . | g5 . e5 d5 e5 . . - | d5 . . f5 a5 . g5 e5 | c5 . d5 . a4 . . -
                 a5 . . c6 a5 . g5 . | e5 . g5 . d5 . . - | c5 . d5 e5 g5 . e5 . | d5 . b4 . e4 . . -`,
        },
        { by: 'guitar', play: '1 3 4 6 5 4 3 2', volume: 0.34 },
        { by: 'strings', play: 'x . . . . . . .', volume: 0.09 },
        { by: 'bass', play: '1 . . . 3 . . -', volume: 0.34, octave: -1 },
        { by: 'drums', play: '- - w - - - w W', volume: 0.16 },
      ],
    },
    tiptoe: {
      chords: 'Am Em Am G F Em Dm E',
      parts: [
        {
          by: 'pizzicato',
          volume: 0.5,
          play: `a4 - c5 - d5 e5 - - | g5 - e5 - d5 b4 - - | a4 - c5 - e5 g5 - e5 | d5 - b4 - g4 . - -
                 c5 - a4 - c5 f5 - e5 | b4 - d5 - e5 . - - | a5 g5 e5 d5 f5 - d5 - | e5 - - b4 e4 - - -`,
        },
        { by: 'clarinet', play: '- - - - - - 5 4', volume: 0.14, octave: 1 },
        { by: 'bass', play: '1 - - - 3 - - -', volume: 0.36, octave: -1 },
        { by: 'drums', play: 'w - - w - W - -', volume: 0.2 },
        { by: 'drums', play: 'g - - - - - - - - - - - - - - - - - - - - - - - - - - - - - - -', volume: 0.14 },
      ],
    },
  },
  form: 'sleeve tiptoe',
});
