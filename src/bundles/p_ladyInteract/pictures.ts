import { CARS } from '#art/cars';
import { CAST } from '#art/figures/cast';
import { grow } from '#art/figures/clips';
import { figure, headshot } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { chocolate, heart, perfume, roses } from '#art/gifts';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  clear,
  clipped,
  fade,
  flat,
  line,
  outline,
  oval,
  polygon,
  raised,
  rect,
  ring,
  shape,
} from '#art/paint';
import { glitter } from '#art/signs';
import { TONES, type Tone } from '#art/ui';
import { type Clip, frame, pictures, piece, skeleton } from '#pictures/list';

// ---------------------------------------------------------------- gifts

const GIFTS: Record<string, () => Art> = {
  huasu_icon: roses,
  qkli_icon: chocolate,
  gdtz: () => [icon('dress', 94), at(30, -28, glitter(30))],
  xiangshui_icon: perfume,
  shoushi_icon: () => [icon('gem-stone', 86), at(26, 24, icon('ring', 46))],
  baobao_icon: () => icon('handbag', 92),
  paoche_icon: () => at(0, 4, CARS.car9(), { scale: 0.2 }),
};

// ---------------------------------------------------------------- interactions

/** A large button: a bright plate on which the picture stands out. */
const plate = (tone: Tone) =>
  frame(216, 168, () => [
    flat(rect(-106, -76, 212, 160, 40), TONES[tone].text, 0.9),
    flat(rect(-104, -78, 208, 154, 39), TONES[tone].edge),
    flat(rect(-100, -76, 200, 140, 36), fade('down', ...TONES[tone].fill)),
    flat(rect(-88, -70, 176, 34, 17), '#ffffff', 0.34),
    flat(oval(0, -14, 62, 46), fade('glow', '#ffffffcc', '#ffffff00')),
  ]);
/** A stroking hand. */
const palm = () =>
  at(
    -14,
    -36,
    [
      shape(rect(18, -17, 74, 34, 14), '#ff9a3d', { depth: 7 }),
      shape(oval(0, 0, 38, 21), '#ffcfae', { depth: 7 }),
      line('M-22 4L-12 12M-32 -4L-24 4', '#d99a80', 3, 0.6),
    ],
    { rotate: 14, flip: true },
  );
const INTERACTIONS: Record<string, () => Art> = {
  weChat: () => [icon('speech-balloon', 112), at(0, -8, heart(44, '#ff5f7e'))],
  stroke: () => [
    clipped(rect(-66, -80, 132, 132, 44), at(0, 12, headshot(figure(CAST.lady01), 122, { clip: 'stroked', t: 0.4 }))),
    palm(),
  ],
  kiss: () => [icon('face-blowing-a-kiss', 104), at(58, -24, heart(30, '#ff5f7e'))],
};
const MENU: Record<string, IconName> = {
  info: 'identification-card',
  change: 'dress',
  gift: 'wrapped-gift',
  live: 'video-camera',
  date: 'love-letter',
};
/** By level of intimacy. */
const LEVELS: Record<string, IconName> = {
  0: 'pink-heart',
  1: 'red-heart',
  2: 'heart-with-ribbon',
  3: 'sparkling-heart',
};

// ---------------------------------------------------------------- a heart that grows

const beam = flat(polygon(0, 0, -30, -380, 30, -380), fade('down', clear('#ffd0e0', 0), clear('#ffb0cc', 0.85)));
const wing = at(
  78,
  -6,
  [0, 1, 2].map((i) =>
    at(
      0,
      i * 24,
      shape(outline(`0,-16! 56,${-44 + i * 6} ${112 - i * 18},-46 ${76 - i * 10},4 0,16!`), '#fffaf2', { depth: 7 }),
    ),
  ),
);
const closer = () =>
  puppet({
    rays: { art: ring(12, beam) },
    wings: { art: both(wing) },
    heart: { art: heart(230, '#ff4f78') },
    spark: { art: [at(-96, -84, glitter(64)), at(104, -46, glitter(48)), at(-70, 70, glitter(40))] },
  });
const go: Clip = {
  time: 2,
  bones: {
    rays: { ...grow(0, 0, 0.55, 0, 0.8, 1.1, 1.75, 1, 2, 0), rotation: [0, 0, 2, 60] },
    // two beats, and the third one bursts open
    heart: grow(
      0,
      0,
      0.14,
      0.7,
      0.24,
      0.52,
      0.38,
      0.82,
      0.48,
      0.6,
      0.64,
      1.3,
      0.78,
      0.94,
      0.9,
      1,
      1.75,
      1,
      1.86,
      1.1,
      2,
      0,
    ),
    wings: grow(0, 0, 0.58, 0, 0.78, 1.15, 0.9, 0.96, 1.2, 1.04, 1.5, 0.96, 1.75, 1, 1.9, 0),
    spark: grow(0, 0, 0.66, 0, 0.86, 1.2, 1.1, 0.8, 1.4, 1.15, 1.75, 0.9, 1.9, 0),
  },
  events: [[0.62, 'attack']],
};

const all = <T, R>(folder: string, entries: Record<string, T>, make: (entry: T) => R) =>
  Object.fromEntries(Object.entries(entries).map(([name, entry]) => [`texture/${folder}/${name}`, make(entry)]));

export default pictures(
  {
    ...all('gift', GIFTS, (art) => piece(() => raised(art()))),
    ...all('deed', INTERACTIONS, (art) => piece(() => raised(art()))),
    ...all('menu', MENU, (name) => piece(() => raised(icon(name, 72)))),
    ...all('level', LEVELS, (name) => piece(() => raised(icon(name, 104)))),
    ...all('plate', { blue: 'blue' as const, yellow: 'yellow' as const, coral: 'coral' as const }, plate),
    'texture/sheet': frame(
      160,
      160,
      () => [
        flat(rect(-80, -80, 160, 240, 40), '#c8486a'),
        flat(rect(-80, -72, 160, 240, 38), '#ffb3c6'),
        flat(rect(-80, -66, 160, 240, 34), '#fff1ee'),
      ],
      { slice: [48, 52, 48, 4] },
    ),
    'texture/stamp': piece(() => icon('kiss-mark', 190)),
    'texture/hand': piece(() => raised(icon('palm-down-hand-light', 230))),
    'texture/bigHeart': piece(() => heart(74, '#ff5f7e')),
  },
  { 'spine/closer': skeleton(closer, { go }, { idle: '' }) },
);
