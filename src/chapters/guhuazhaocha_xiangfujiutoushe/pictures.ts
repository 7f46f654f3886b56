import { draw, figure, type Person } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clear,
  dark,
  fade,
  flat,
  floorShadow,
  light,
  line,
  mirrored,
  oval,
  polygon,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH as w } from '#art/rooms';
import { bushes, floor, hills, sky, vignette } from '#art/scenery';
import { backdrop, pictures, piece } from '#pictures/list';
import { HEADS } from './lines.ts';

const HUNTER: Person = {
  build: 'man',
  man: true,
  wear: {
    hair: { style: 'short', color: '#4a3a2a' },
    straw: {},
    shirt: { color: '#8aa05a' },
    trousers: { color: '#6a5a44' },
    shoes: { color: '#4a3a2a' },
  },
};
const GREEN = '#5cc38a';
const BELLY = '#fff0b8';

// ---------------------------------------------------------------- where she lives

const bamboo = (x: number, w: number, color: string): Art => [
  times(13, (i) => box(x - w / 2, i * 68 - 200, w, 66, i % 2 ? color : light(color, 0.08), { r: 6, depth: 7 })),
  [120, 260, 420].map((y) =>
    flat(`M${x} ${y}q40 -34 84 -10q-46 2 -84 10q-36 -34 -76 -14q44 4 76 14Z`, light(color, 0.2)),
  ),
];
const grove = () => [
  sky('dusk', { y: 700, w, clouds: 4 }),
  hills(560, '#d8a8d8', { w, height: 120 }),
  hills(620, '#a88ac8', { w, height: 90, seed: 3 }),
  onTablets([
    [-58, 90, 640, 824].map((x) => bamboo(x, 22, '#8a8ac0')),
    [-104, 30, 712, 866].map((x) => bamboo(x, 34, '#6a7ab0')),
  ]),
  bushes(668, '#6a78b0', { to: w }),
  floor('grass', '#b4d48a', { y: 640, w }),
  vignette('#5a4a9a', { w, strength: 0.45 }),
];

// ---------------------------------------------------------------- her heads

interface Look {
  color?: string;
  eyes?: 'open' | 'wide' | 'shut' | 'happy' | 'angry' | 'dizzy';
  mouth?: 'smile' | 'open' | 'wavy' | 'flat';
  on?: Art;
  behind?: Art;
}
const eye = {
  open: [flat(oval(0, 0, 15, 17), '#ffffff'), flat(oval(1, 1, 5, 12), '#3a2440'), flat(oval(-3, -5, 3.5), '#ffffff')],
  wide: [flat(oval(0, 0, 18, 20), '#ffffff'), flat(oval(0, 0, 4, 7), '#3a2440')],
  shut: line('M-13 -2Q0 10 13 -2', '#2a4a3a', 5),
  happy: line('M-13 5Q0 -13 13 5', '#2a4a3a', 5),
  angry: [flat(oval(0, 2, 15, 14), '#ffffff'), flat(oval(3, 4, 5, 9), '#c8323e'), line('M-20 -6L14 -20', '#2a4a3a', 7)],
  dizzy: line('M-11 -11L11 11M11 -11L-11 11', '#2a4a3a', 6),
};
const mouths = {
  smile: [line('M-24 26Q0 42 24 26', '#2a4a3a', 5), line('M0 36V52M0 52L-7 62M0 52L7 62', '#ff5a7a', 5)],
  open: [flat(mirrored('0,20 26,22 22,44 0,54'), '#8a2a4a'), flat(oval(0, 46, 12, 6), '#ff7a9a')],
  wavy: line('M-26 32q7 -10 13 0t13 0t13 0t13 0', '#2a4a3a', 5),
  flat: line('M-20 32H20', '#2a4a3a', 5),
};
const snake = ({ color = GREEN, eyes = 'open', mouth = 'smile', on, behind }: Look = {}) => [
  behind,
  both(shape('M34 -44Q58 -74 74 -66Q72 -40 54 -26Z', '#b678e6', { depth: 6 })),
  shape(mirrored('0,-58 42,-48 64,-14 60,22 34,50 0,56'), color, { depth: 13 }),
  flat(mirrored('0,8 30,12 40,28 24,46 0,50'), light(color, 0.45), 0.7),
  both(flat(oval(46, 16, 10, 7), '#ff8fa8', 0.7)),
  both(flat(oval(8, 12, 3), dark(color, 0.5))),
  at(-26, -12, eye[eyes], { flip: true }),
  at(26, -12, eye[eyes]),
  mouths[mouth],
  on,
];
const top = (name: IconName, size: number, x = 0, y = -58) => at(x, y, icon(name, size));
const plaster = at(26, -44, [box(-22, -7, 44, 14, '#ffd9b0', { r: 7, depth: 4 })], { rotate: 24 });
const flakes = [
  [-48, -40],
  [44, -50],
  [58, 24],
  [-58, 20],
].map(([x, y]) => at(x, y, icon('bubbles', 40)));

const HEAD: Record<string, Look> = {
  head1: {},
  head2: { color: '#a9c4a8', eyes: 'dizzy', mouth: 'wavy', on: plaster },
  '1a': { color: '#f0a08a', eyes: 'shut', mouth: 'open', on: top('dizzy', 44) },
  '2a': { eyes: 'shut', mouth: 'wavy', on: flakes },
  '3a': { eyes: 'wide', mouth: 'flat', on: at(0, -10, icon('glasses', 100)) },
  '4a': {
    eyes: 'dizzy',
    mouth: 'open',
    on: [shape(oval(0, -64, 20, 18), '#ff8f8f', { depth: 7 }), top('collision', 40, 44, -62)],
  },
  '5a': { eyes: 'wide', mouth: 'open', on: both(line('M64 -34l22 -14M70 -8l26 -2', '#ffffff', 6)) },
  '6a': {
    color: '#8fd0e8',
    eyes: 'wide',
    mouth: 'wavy',
    on: [
      flat(rect(-74, -74, 148, 146, 20), '#bfeaff', 0.45),
      line(rect(-74, -74, 148, 146, 20), '#ffffff', 6, 0.9),
      flat('M-60 -58h26l-20 90h-14Z', '#ffffff', 0.6),
    ],
  },
  '7a': {
    color: '#ff7058',
    eyes: 'wide',
    mouth: 'open',
    on: [top('fire', 62, 0, 70), both(top('dashing-away', 40, 70, -50))],
  },
  '8a': { eyes: 'wide', mouth: 'wavy', on: top('mouse', 66) },
  '9a': { color: '#e0705c', eyes: 'angry', mouth: 'flat', on: top('anger-symbol', 42, 46, -48) },
  '10a': { color: '#e0705c', eyes: 'angry', mouth: 'open', on: top('anger-symbol', 42, 46, -48) },
  '11a': {
    color: '#b8c860',
    eyes: 'shut',
    mouth: 'wavy',
    on: both(line('M58 -44q10 -10 0 -20t0 -20', '#8fae3a', 6, 0.8)),
  },
  strike: { color: '#e0705c', eyes: 'angry', mouth: 'open', on: both(flat('M12 20l12 1l-7 18Z', '#ffffff')) },
};

// ---------------------------------------------------------------- the rest of her

const throat = (path: string): Art => [
  line(path, dark(GREEN, 0.25), 50),
  line(path, GREEN, 42),
  line(path, BELLY, 14, 0.55),
];
const neck = ({ x, y }: { x: number; y: number }): Art =>
  throat(`M${x * 0.16} 190C${x * 0.5} 90 ${x * 1.05} ${90 - y * 0.4} ${x} ${-y}`);
const coil = (y: number, w: number): Art => [
  shape(oval(0, y, w, 44), GREEN, { depth: 16 }),
  times(7, (i) => flat(oval((i - 3) * w * 0.25, y + 22 - Math.abs(i - 3) * 3, 13, 8), BELLY, 0.7)),
];
const body = () => [
  at(0, 268, floorShadow(420, { h: 60 })),
  Object.values(HEADS).map(neck),
  coil(240, 190),
  coil(196, 150),
  coil(156, 104),
];

// ---------------------------------------------------------------- what is given to her

const thing = (name: IconName, size = 104) => piece(() => raised(icon(name, size)));
const jar = () => [
  floorShadow(84, { h: 20 }),
  shape(mirrored('0,-88 22,-88! 24,-72! 46,-46 42,-8 28,0! 0,2'), '#b8603f', { depth: 12 }),
  shape(mirrored('0,-106 26,-100 28,-82! 0,-78'), '#e8453c', { depth: 6 }),
  shape('M0 -62L26 -36L0 -10L-26 -36Z', '#ffe0a0', { depth: 4 }),
  at(0, -36, icon('snake', 28)),
];
const sword = () =>
  at(
    0,
    0,
    [
      shape('M-9 -66L0 -82L9 -66V30H-9Z', '#d8a060', { depth: 7 }),
      box(-26, 28, 52, 13, '#a8603f', { r: 5, depth: 5 }),
      box(-7, 40, 14, 32, '#8a4a33', { r: 5, depth: 5 }),
    ],
    { rotate: 32 },
  );
const whip = () => [
  line('M-40 40C-70 -30 10 -70 40 -34C62 0 0 30 -6 -4C-8 -30 40 -20 54 14', '#a8603f', 9),
  line('M-48 54L-30 16', '#5a3a2b', 15),
];
const hole = () => [
  shape('M-70 34Q-74 -46 0 -50Q74 -46 70 34Z', '#9a8a8f', { depth: 14 }),
  flat('M-40 34Q-42 -20 0 -22Q42 -20 40 34Z', fade('down', '#2a1c3a', '#4a3450')),
  [-1, 1].map((k) => flat(oval(k * 12, 6, 5), '#ffe27a')),
];
const speed = () =>
  times(28, (i) =>
    at(
      0,
      0,
      flat(polygon(-7 - (i % 3) * 3, -420, 7 + (i % 3) * 3, -420, 0, -170 - (i % 4) * 22), clear('#ffffff', 0.75)),
      { rotate: (i * 360) / 28 },
    ),
  );

export default pictures({
  'texture/forest': backdrop(grove, { w }),
  'texture/body': piece(body),
  'texture/neck': piece(
    () => [
      box(-105, -460, 210, 980, '#e0705c', { r: 40, depth: 24 }),
      times(9, (i) => flat(oval(0, i * 104 - 400, 62, 34), BELLY, 0.6)),
    ],
    { scale: 1 },
  ),
  'texture/speed': piece(speed, { scale: 1 }),
  'texture/hole': piece(hole),
  'texture/worm': piece(() => [
    at(0, 120, floorShadow(260)),
    raised(icon('worm', 260)),
    at(120, -96, raised(icon('white-flag', 120))),
  ]),
  // the hunter, in her coils
  'texture/caught': piece(() => [
    at(0, 210, draw(figure(HUNTER), { clip: 'cry', t: 0.3, only: ({ name }) => name !== 'shadow' }), { scale: 1.35 }),
    throat('M60 84C190 70 190 -20 170 -70'),
    [150, 110, 70].map((y, i) => coil(y, 108 - i * 8)),
    at(166, -110, snake({ eyes: 'happy' })),
  ]),
  'texture/tool/1': piece(() => at(0, 52, jar())),
  'texture/tool/2': thing('soap'),
  'texture/tool/3': thing('glasses', 110),
  'texture/tool/4': piece(sword),
  'texture/tool/5': thing('mirror'),
  'texture/tool/6': thing('ice'),
  'texture/tool/7': thing('hot-pepper'),
  'texture/tool/8': thing('mouse', 92),
  'texture/tool/9': piece(() => raised(whip())),
  'texture/tool/10': thing('flute', 110),
  'texture/tool/11': thing('cheese-wedge'),
  ...Object.fromEntries(Object.entries(HEAD).map(([name, look]) => [`texture/head/${name}`, piece(() => snake(look))])),
});
