// Music that many screens share. Each piece runs half a minute to a minute and then begins anew.
import { music, type Part } from './music.ts';

const drums = (play: string, volume = 0.5): Part => ({ by: 'drums', play, volume });

/** The car wash on a sunny day: ukulele, marimba, somebody whistles. */
export const cheerful = music({
  tempo: 112,
  swing: 0.14,
  sections: {
    tune: {
      chords: 'C Am F G C Am F,G C',
      parts: [
        {
          by: 'marimba',
          volume: 0.62,
          play: `e5 . g5 . e5 d5 c5 . | a4 . c5 . e5 . . - | f5 . a5 . f5 e5 d5 . | d5 . b4 . g4 . . -
                 e5 . g5 . e5 d5 c5 . | a4 . c5 . e5 . a5 . | a5 . f5 . d5 . b4 . | c5 . . . - g4 a4 b4`,
        },
        { by: 'ukulele', play: 'x - - x - x x -', volume: 0.4 },
        { by: 'bass', play: '1 . . - 3 . - -', volume: 0.38, octave: -1 },
        drums('k - s - k k s -', 0.3),
        drums('a a a a', 0.3),
      ],
    },
    whistle: {
      chords: 'F G Em Am F G C C7',
      parts: [
        {
          by: 'whistle',
          volume: 0.26,
          play: `a5 . . g5 f5 . a5 . | g5 . . f5 d5 . . - | e5 . g5 . b5 . g5 . | a5 . . . e5 . . -
                 f5 g5 a5 . c6 . a5 . | b5 . a5 g5 d5 . g5 . | e5 . g5 . c6 . . . | . . - - - - - -`,
        },
        { by: 'ukulele', play: 'x - x x - x x x', volume: 0.38 },
        { by: 'marimba', play: '- 4 - 5 - 4 - 6', volume: 0.25, octave: 1 },
        { by: 'bass', play: '1 . . 1 3 . 2 .', volume: 0.38, octave: -1 },
        drums('k - s - k - s k', 0.32),
        drums('a a a a', 0.3),
      ],
    },
    /** The tune once more, with a skip in its step. */
    skip: {
      chords: 'C Am F G C Am F,G C',
      parts: [
        {
          by: 'marimba',
          volume: 0.62,
          play: `e5 f5 g5 . e5 d5 c5 g4 | a4 . c5 e5 a5 . e5 - | f5 g5 a5 . c6 a5 f5 . | d5 . b4 d5 g5 . . -
                 e5 f5 g5 . c6 . g5 e5 | a5 . e5 c5 a4 . c5 e5 | a5 g5 f5 . d5 e5 d5 b4 | c5 . e5 . c5 . - -`,
        },
        { by: 'whistle', play: '- - - - - - - - 5 . . . 4 . . -', volume: 0.14, octave: 1 },
        { by: 'ukulele', play: '- x - x - x x x', volume: 0.4 },
        { by: 'bass', play: '1 . 3 . 2 . 3 -', volume: 0.38, octave: -1 },
        drums('k - c - k - c k', 0.3),
        drums('a a a a', 0.3),
      ],
    },
    stroll: {
      chords: 'Am Em F C Dm7 G7 C G',
      parts: [
        {
          by: 'guitar',
          volume: 0.5,
          play: `c5 . e5 . a5 . e5 . | b4 . e5 . g5 . . - | a4 . c5 . f5 . e5 d5 | c5 . . . g4 . . -
                 d5 . f5 . a5 . f5 . | g5 . f5 . d5 . b4 . | c5 . e5 . g5 . e5 . | d5 . . - - - - -`,
        },
        { by: 'pad', play: 'x . . . . . . .', volume: 0.12, octave: 0 },
        { by: 'ukulele', play: '- - x - - - x -', volume: 0.36 },
        { by: 'bass', play: '1 . . - 3 . . -', volume: 0.38, octave: -1 },
        drums('k - c - k - c -', 0.22),
        drums('a - a a', 0.28),
      ],
    },
  },
  form: 'tune whistle skip stroll',
});

/** Home, an evening, a kind word. */
export const calm = music({
  tempo: 76,
  reverb: 0.9,
  sections: {
    a: {
      chords: 'Fmaj7 C Dm7 Am Bbmaj7 F Gm7 C7',
      parts: [
        { by: 'piano', play: '1 3 4 5 6 5 4 3', volume: 0.3, octave: 0 },
        {
          by: 'bells',
          volume: 0.24,
          play: `a5 . . . c6 . . . | g5 . . . . . e5 . | f5 . . . a5 . . . | e5 . . . . . . .
                 d5 . . . f5 . a5 . | c6 . . . a5 . . . | bb5 . . . g5 . d5 . | e5 . . . . . - -`,
        },
        { by: 'pad', play: 'x . . . . . . .', volume: 0.2 },
        { by: 'bass', play: '1 . . . . . . .', volume: 0.36, octave: -1 },
      ],
    },
    b: {
      chords: 'Dm7 Gm7 C7 Fmaj7 Bbmaj7 Gm7 Csus4 C',
      parts: [
        { by: 'piano', play: '1 3 5 4 6 5 4 3', volume: 0.28, octave: 0 },
        {
          by: 'flute',
          volume: 0.17,
          play: `a5 . . . f5 . g5 . | g5 . . . d5 . . . | e5 . . . g5 . bb5 . | a5 . . . . . . -
                 f5 . . . d5 . f5 . | g5 . . . bb5 . . . | c6 . . . . . g5 . | g5 . . . . . . -`,
        },
        { by: 'pad', play: 'x . . . . . . .', volume: 0.2 },
        { by: 'bass', play: '1 . . . 3 . . .', volume: 0.34, octave: -1 },
      ],
    },
  },
  form: 'a b a',
});

/** Somebody is up to something, and not very good at it. */
export const comic = music({
  tempo: 118,
  swing: 0.3,
  reverb: 0.35,
  sections: {
    sneak: {
      chords: 'Am E7 Am E7 Dm Am E7 Am',
      parts: [
        {
          by: 'clarinet',
          volume: 0.24,
          play: `a4 - c5 - e5 - c5 - | d5 c5 b4 - g#4 - - - | a4 - c5 - e5 - a5 - | g#5 - e5 - b4 - - -
                 f5 - d5 - a4 - d5 - | e5 - c5 - a4 - - - | b4 c5 d5 - g#4 - b4 - | a4 - - - a4 - - -`,
        },
        { by: 'pizzicato', play: '1 - 3 - 1 - 3 -', volume: 0.85, octave: -1 },
        { by: 'pizzicato', play: '- - x - - - x -', volume: 0.55 },
        drums('- - w - - - W w', 0.28),
      ],
    },
    caught: {
      chords: 'C G7 C A7 Dm Am B7 E7',
      parts: [
        {
          by: 'marimba',
          volume: 0.6,
          play: `g5 - e5 - c5 - e5 - | f5 d5 b4 - g4 - - - | e5 - g5 - c6 - g5 - | a5 - g5 - c#5 - - -
                 f5 - a5 - d5 - f5 - | e5 - a5 - c5 - - - | d#5 - f#5 - b5 - a5 - | g#5 - - - - - e5 -`,
        },
        { by: 'clarinet', play: '1 - - 1 3 - - -', volume: 0.2, octave: -1 },
        { by: 'pizzicato', play: '- - x - - - x x', volume: 0.6 },
        drums('k - w - k - W w', 0.34),
        drums('a a a a', 0.22),
      ],
    },
  },
  form: 'sneak caught',
});

/** Something is not right here. */
export const suspense = music({
  tempo: 92,
  reverb: 0.9,
  sections: {
    a: {
      chords: 'Dm Dm Bb Bb Gm Gm A7 A7',
      parts: [
        { by: 'pizzicato', play: '1 - 1 3 - 1 2 -', volume: 0.8, octave: -1 },
        { by: 'strings', play: 'x . . . . . . . . . . . . . . .', volume: 0.15 },
        {
          by: 'bells',
          volume: 0.2,
          play: `- - - - a5 . f5 . | - - - - - - - - | - - - - bb5 . f5 . | - - - - - - - -
                 - - - - bb5 . g5 . | - - - - - - d5 . | - - - - c#6 . a5 . | - - - - - - - -`,
        },
        drums('T - - - - - w -', 0.3),
        drums('h - h - h - h h', 0.2),
      ],
    },
    b: {
      chords: 'Dm C Bb A7 Dm C Gm A7',
      parts: [
        { by: 'pizzicato', play: '1 1 3 1 1 3 2 1', volume: 0.75, octave: -1 },
        { by: 'strings', play: 'x . . . . . . .', volume: 0.17 },
        {
          by: 'flute',
          volume: 0.13,
          play: `f5 . . . . . d5 . | e5 . . . c5 . . . | d5 . . . . . f5 . | e5 . . . c#5 . . .
                 a5 . . . . . f5 . | g5 . . . e5 . . . | bb5 . a5 . g5 . d5 . | c#5 . . . . . - -`,
        },
        drums('T - - k - - t -', 0.34),
        drums('h h h h', 0.2),
      ],
    },
  },
  form: 'a b',
});

/** Bosses, races, monsters: quick, bold, never grim. */
export const battle = music({
  tempo: 138,
  reverb: 0.35,
  sections: {
    a: {
      chords: 'Em Em C D Em Em C B7',
      parts: [
        {
          by: 'brass',
          volume: 0.2,
          play: `e5 . . e5 g5 . e5 . | b4 . . . - - d5 . | e5 . . g5 c6 . g5 . | f#5 . . . a5 . . -
                 e5 . . e5 g5 . b5 . | g5 . . . e5 . . - | g5 . e5 . c5 . e5 . | d#5 . . . f#5 . . -`,
        },
        { by: 'guitar', play: '1 1 3 1 1 3 1 3', volume: 0.5 },
        { by: 'bass', play: '1 - 1 1 - 1 1 -', volume: 0.36, octave: -1 },
        drums('k - s - k k s -', 0.42),
        drums('h h h o', 0.34),
      ],
    },
    b: {
      chords: 'C D Em Em C D G B7',
      parts: [
        {
          by: 'strings',
          volume: 0.22,
          play: `g5 . . . e5 . c5 . | f#5 . . . d5 . a5 . | g5 . . . . . b5 . | e5 . . . . . . -
                 c6 . . . g5 . e5 . | a5 . . . f#5 . d5 . | b5 . . . g5 . d5 . | d#5 . f#5 . a5 . b5 .`,
        },
        { by: 'marimba', play: '4 5 6 5 4 5 6 7', volume: 0.3 },
        { by: 'bass', play: '1 1 - 1 1 - 1 2', volume: 0.36, octave: -1 },
        drums('k - s k - k s -', 0.42),
        drums('h o h o', 0.3),
      ],
    },
  },
  form: 'a b',
});

/** New year, a prize, a wedding: everybody is out on the street. */
export const festive = music({
  tempo: 124,
  reverb: 0.4,
  sections: {
    a: {
      chords: 'G G C D G Em C,D G',
      parts: [
        {
          by: 'flute',
          volume: 0.24,
          play: `d5 . e5 g5 b5 . a5 g5 | d6 . b5 . g5 . . - | e5 . g5 a5 c6 . a5 g5 | a5 . . b5 a5 . . -
                 d5 . e5 g5 b5 . d6 . | b5 . a5 g5 e5 . . - | g5 . e5 . a5 . f#5 . | g5 . . . g5 . - -`,
        },
        { by: 'ukulele', play: '1 4 3 4 2 4 3 4', volume: 0.42, octave: 1 },
        { by: 'bass', play: '1 . - - 3 . - -', volume: 0.38, octave: -1 },
        drums('Tk - t - T t t -', 0.34),
        drums('w - W w w - W -', 0.22),
      ],
    },
    b: {
      chords: 'Em D C G Am Em D D',
      parts: [
        {
          by: 'brass',
          volume: 0.17,
          play: `b5 . . g5 e5 . g5 . | a5 . . f#5 d5 . . - | g5 . . e5 c5 . e5 . | d5 . g5 . b5 . . -
                 c6 . . b5 a5 . e5 . | g5 . b5 . e5 . . - | d5 . e5 f#5 a5 . b5 . | a5 . . . - d5 e5 f#5`,
        },
        { by: 'guitar', play: 'x - x x - x x -', volume: 0.36 },
        { by: 'bells', play: '- - - - 7 . - -', volume: 0.2 },
        { by: 'bass', play: '1 . 1 - 3 . 3 -', volume: 0.38, octave: -1 },
        drums('Tk - s t k t s t', 0.36),
        drums('g - - - - - - - - - - - - - - - - - - - - - - - - - - - - - - -', 0.3),
        drums('a a a a', 0.26),
      ],
    },
  },
  form: 'a b',
});

/** Two people, a cake, a little waltz. */
export const romance = music({
  tempo: 104,
  meter: 3,
  reverb: 0.9,
  sections: {
    a: {
      chords: 'G Em C D G Em Am7 D7 G B7 Em C G D7 G G',
      parts: [
        {
          by: 'musicBox',
          volume: 0.5,
          play: `b5 . . . d6 . | b5 . . . g5 . | e5 . g5 . c6 . | a5 . . . . . | b5 . . . d6 . | e6 . d6 . b5 . | c6 . . . a5 . | f#5 . . . . .
                 g5 . . . b5 . | d#6 . . . b5 . | e6 . . . b5 . | c6 . b5 . g5 . | b5 . . . d5 . | a5 . . . f#5 . | g5 . . . . . | . . - - - -`,
        },
        { by: 'piano', play: '- - x . x .', volume: 0.3 },
        { by: 'bass', play: '1 . . . . -', volume: 0.45, octave: -1 },
        { by: 'strings', play: 'x . . . . .', volume: 0.1 },
      ],
    },
    b: {
      chords: 'C D Bm7 Em C D G G7 C Cm6 G E7 Am7 D7 G D7',
      parts: [
        {
          by: 'flute',
          volume: 0.2,
          play: `e5 . . . g5 . | f#5 . . . a5 . | d5 . f#5 . a5 . | g5 . . . . - | c6 . . . e5 . | a5 . . . f#5 . | b5 . . . . . | d5 . f5 . g5 .
                 e5 . g5 . c6 . | eb5 . g5 . a5 . | b5 . . . g5 . | g#5 . . . b5 . | c6 . . . a5 . | f#5 . . . c5 . | b4 . . . d5 . | a4 . . . . -`,
        },
        { by: 'musicBox', play: '4 . 5 . 6 .', volume: 0.28 },
        { by: 'piano', play: '- - x . x .', volume: 0.26 },
        { by: 'bass', play: '1 . . . . -', volume: 0.45, octave: -1 },
      ],
    },
  },
  form: 'a b',
});

/** The city at night, money in the pocket. */
export const city = music({
  tempo: 98,
  swing: 0.2,
  reverb: 0.6,
  sections: {
    a: {
      chords: 'Fmaj7 Em7 Dm7 Cmaj7 Fmaj7 Em7 Am7 G',
      parts: [
        { by: 'keys', play: 'x . . - - x . -', volume: 0.3 },
        { by: 'bass', play: '1 . - 1 - 3 4 -', volume: 0.36, octave: -1 },
        {
          by: 'guitar',
          volume: 0.42,
          play: `- - a5 . g5 . e5 . | - - g5 . d5 . . - | - - f5 . e5 . c5 . | - - e5 . . . . -
                 - - a5 . c6 . a5 . | - - b5 . g5 . . - | c6 . a5 . g5 . e5 . | d5 . . . . - - -`,
        },
        drums('k - s - - k s -', 0.4),
        drums('h h h h', 0.26),
      ],
    },
    b: {
      chords: 'Am7 Dm7 G7 Cmaj7 Fmaj7 Dm7 E7 E7',
      parts: [
        { by: 'keys', play: 'x . - x . . x -', volume: 0.28 },
        { by: 'bass', play: '1 . 1 - 3 - 1 2', volume: 0.34, octave: -1 },
        {
          by: 'whistle',
          volume: 0.19,
          play: `e5 . . . g5 . a5 . | f5 . . . d5 . . - | d5 . . . f5 . g5 . | e5 . . . . . . -
                 a5 . . . c6 . a5 . | f5 . . . a5 . . - | g#5 . . . b5 . g#5 . | e5 . . . . . . -`,
        },
        drums('k - s - k k s -', 0.4),
        drums('h h h o', 0.24),
      ],
    },
  },
  form: 'a b',
});

/** Something to dance to on a pavement: bass and claps, brass that answers them. */
export const party = music({
  tempo: 124,
  swing: 0.08,
  reverb: 0.25,
  sections: {
    groove: {
      chords: 'Am F C G Am F G Em',
      parts: [
        {
          by: 'marimba',
          volume: 0.52,
          play: `a5 - a5 e5 - a5 c6 - | a5 - f5 c5 - f5 a5 - | g5 - g5 e5 - g5 c6 - | b5 . a5 g5 d5 . - -
                 a5 - a5 e5 - a5 c6 - | a5 - f5 c5 - f5 a5 c6 | b5 - d6 b5 g5 - d5 - | e5 . g5 . b5 . - -`,
        },
        { by: 'brass', play: '- - x - - - x x', volume: 0.16 },
        { by: 'bass', play: '1 - 1 3 - 1 2 -', volume: 0.42, octave: -1 },
        drums('k h c h k k c h', 0.34),
      ],
    },
    call: {
      chords: 'F G Em Am F G C E',
      parts: [
        {
          by: 'brass',
          volume: 0.2,
          play: `c5 . . a4 c5 . f5 . | d5 . . b4 d5 . g5 . | e5 . g5 . b5 . g5 e5 | a5 . . . - - - -
                 c6 . a5 . f5 . a5 . | b5 . g5 . d5 . g5 . | c6 . . g5 e5 . g5 . | g#5 . . . b5 . - -`,
        },
        { by: 'ukulele', play: 'x - x x - x x x', volume: 0.34 },
        { by: 'bass', play: '1 . 1 - 3 . 2 .', volume: 0.4, octave: -1 },
        drums('k a c a k a c c', 0.32),
      ],
    },
  },
  form: 'groove call',
});
