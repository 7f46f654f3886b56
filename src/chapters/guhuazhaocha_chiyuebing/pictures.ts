import { CAST } from '#art/figures/cast';
import { bust, draw, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { frame as framed, garland, lamp, rug } from '#art/furniture';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  box,
  clipped,
  dark,
  fade,
  flat,
  floorShadow,
  glow,
  light,
  line,
  mirrored,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomSides, roomWall } from '#art/rooms';
import { CEILING, sky, vignette } from '#art/scenery';
import { backdrop, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';

// ---------------------------------------------------------------- the room

const WALL = '#ffcf8a';
const CRUST = '#d98a3d';
const SHRINE = { x: 505, y: 300 };
const room = () => [
  roomWall('wallpaper', WALL, { size: 70 }),
  roomFloor('boards', '#d89a66'),
  roomSides(dark(WALL, 0.08)),
  onTablets([
    at(375, 620, framed(150, 170, { view: [sky('night', { sun: [375, 380], clouds: 2 })] })),
    // an empty shrine
    at(SHRINE.x, SHRINE.y, [
      box(-84, 74, 168, 20, '#a8303a', { r: 6, depth: 8 }),
      box(-72, -70, 144, 146, '#d8404a', { r: 10, depth: 10 }),
      flat(rect(-56, -54, 112, 126, 8), fade('down', '#7a2030', '#b0403a')),
      shape(mirrored('0,-112 30,-92 104,-66! 88,-54 0,-62'), '#ffc83d', { depth: 8 }),
      [-62, 62].map((x) => at(x, 60, icon('candle', 40))),
    ]),
    at(375, 950, rug(660, 190, { color: '#e8705c' })),
    at(330, CEILING, lamp(110, 66)),
    garland([60, 128], [690, 128]),
  ]),
  vignette('#b0703a', { w: ROOM_WIDTH, strength: 0.3 }),
];

// ---------------------------------------------------------------- the mooncake

const R = 168;
const PIECES = 8;
/** The outline of a piece, from the middle of the cake upwards. */
const sector = (r: number, bulge = 1.07) => {
  const half = Math.PI / PIECES;
  const [x, y] = [r * Math.sin(half), r * Math.cos(half)];
  return `M0 0L${-x} ${-y}Q0 ${-r * bulge} ${x} ${-y}Z`;
};
const PRESSED = dark(CRUST, 0.28);
/** A piece of cake, its middle at (0, 0) and its tip below: yolk, bean paste, and a flower pressed into the crust. */
const slice = () => {
  const [x, y] = [R * Math.sin(Math.PI / PIECES), R * Math.cos(Math.PI / PIECES)];
  const lobes = `M0 0L${-x} ${-y}Q${-x * 0.66} ${-R * 1.12} ${-x * 0.06} ${-R}Q${x * 0.54} ${-R * 1.12} ${x} ${-y}Z`;
  return at(0, R * 0.56, [
    shape(lobes, CRUST, {
      depth: 12,
      over: [
        line(`M${-x} ${-y * 0.88}Q0 ${-R * 0.95} ${x} ${-y * 0.88}`, PRESSED, 5),
        flat(`M0 ${-R * 0.46}Q${-x * 0.8} ${-R * 0.7} 0 ${-R * 0.86}Q${x * 0.8} ${-R * 0.7} 0 ${-R * 0.46}Z`, PRESSED),
        flat(
          `M0 ${-R * 0.53}Q${-x * 0.5} ${-R * 0.7} 0 ${-R * 0.81}Q${x * 0.5} ${-R * 0.7} 0 ${-R * 0.53}Z`,
          light(CRUST, 0.28),
        ),
        [-1, 1].map((side) => flat(oval(side * x * 0.72, -y * 0.76, 6), PRESSED)),
      ],
    }),
    flat(sector(R * 0.42), '#5a2a24'),
    shape(sector(R * 0.27), '#ff9a2e', { depth: 5 }),
  ]);
};
const whole = () => ring(PIECES, at(0, -R * 0.56, slice()));
const plate = () => [
  floorShadow(440),
  shape(oval(0, 0, 206, 196), '#ffffff', { depth: 14, shade: 0.25 }),
  flat(oval(0, 0, 182, 173), '#dcecff'),
  ring(12, flat(oval(0, -193, 7), '#4f8ff0')),
];
const cake = (size: number) => raised(icon('moon-cake', size));

// ---------------------------------------------------------------- who else is hungry

const chews: Clip['slots'] = {
  eyes: { picture: [0, 'happy'] },
  brows: { picture: [0, 'up'] },
  mouth: { picture: [0, 'open', 0.2, 'smile', 0.4, 'open', 0.6, 'smile'] },
};
const munch: Clip = {
  time: 0.8,
  loop: true,
  bones: { head: { y: [0, 0, 0.2, 4, 0.4, 0, 0.6, 4, 0.8, 0] } },
  slots: chews,
};
const portrait = (eats: boolean) =>
  framed(150, 170, {
    color: '#c98b52',
    panes: 1,
    sill: false,
    view: [
      flat(rect(0, 0, 750, 750), '#bfe0d0'),
      at(375, 830, bust(figure(CAST.grandpa), 760, eats ? { clip: munch, t: 0 } : {})),
      eats && at(420, 600, cake(230)),
    ],
  });
const television = (eats: boolean) => [
  box(-120, -98, 240, 176, '#4a4368', { r: 20, depth: 14 }),
  clipped(rect(-104, -84, 208, 142, 12), [
    flat(rect(-104, -84, 208, 142), fade('down', '#8a5bff', '#ff8fc0')),
    ring(10, flat('M-10 -30L10 -30L26 -220H-26Z', '#ffffff', 0.18)),
    at(0, 62, bust(figure(CAST.lady07), 132, eats ? { clip: munch, t: 0 } : { clip: 'wave', t: 0.2 })),
    eats && at(26, 30, cake(58)),
  ]),
  flat('M-104 -84H-20L-70 58H-104Z', '#ffffff', 0.14),
];
const WOOD = '#a8603f';
const cupboard = (state: 'open' | 'shut' | 'fed'): Art => [
  box(-84, -104, 168, 208, WOOD, { r: 12, depth: 14 }),
  state === 'open'
    ? flat(rect(-68, -88, 136, 176, 8), '#5a3040')
    : [-1, 1].map((side) => [
        box(side * 35 - 32, -86, 64, 172, light(WOOD, 0.25), { r: 8, depth: 9 }),
        shape(oval(side * 12, 4, 8), '#ffc83d', { depth: 5 }),
      ]),
  state === 'fed' && [
    at(0, 34, cake(82)),
    [-34, 34].map((x) => shape(oval(x, -36, 13, 16), '#ffffff', { depth: 4 })),
    [-32, 36].map((x) => flat(oval(x, -32, 7), '#3a2430')),
  ],
];
const luckyCat = (eats: boolean) =>
  at(
    0,
    0,
    [
      draw(figure({ ...CAST.fortuneCat, stance: 'greet' }), { clip: eats ? munch : 'idle', t: 0 }),
      eats && at(-4, -56, cake(66)),
    ],
    { scale: 0.62 },
  );
const CAT: Person = { build: 'pet', beast: 'cat', wear: { fur: {} } };
const house_cat = (eats: boolean) => [
  at(
    0,
    0,
    draw(figure(eats ? { ...CAT, measures: { waist: 44, hip: 42 } } : CAT), { clip: eats ? munch : 'idle', t: 0 }),
  ),
  eats && at(0, -26, cake(56)),
];
const flowerpot = (top: Art) => [
  floorShadow(120),
  line('M0 -70Q-12 -120 4 -170', '#5f9a4a', 13),
  shape(mirrored('0,-84 52,-84! 38,0 0,2'), '#5a8fe8', { depth: 11 }),
  box(-60, -96, 120, 24, '#7aa8f5', { r: 8, depth: 7 }),
  at(4, -196, top),
];
const bloom = (r: number, teeth: boolean): Art => [
  ring(8, shape(oval(0, -r, r * 0.5, r * 0.62), '#b05ac8', { depth: 9 })),
  shape(oval(0, 0, r * 0.86), '#8fae3a', { depth: 10 }),
  [-0.3, 0.3].map((k) => [
    flat(oval(r * k, -r * 0.26, r * 0.17), '#ffffff'),
    flat(oval(r * k + 2, -r * 0.22, r * 0.08), '#3a2430'),
  ]),
  teeth
    ? [
        flat(mirrored(`0,${r * 0.04} ${r * 0.6},${r * 0.06} ${r * 0.4},${r * 0.56} 0,${r * 0.68}`), '#7a1f3c'),
        times(5, (i) =>
          flat(`M${r * (-0.46 + i * 0.19)} ${r * 0.05}h${r * 0.17}l${-r * 0.085} ${r * 0.2}Z`, '#ffffff'),
        ),
      ]
    : line(`M${-r * 0.36} ${r * 0.34}Q0 ${r * 0.14} ${r * 0.36} ${r * 0.34}`, '#4a5a1f', 6),
];
const tank = (fed: boolean) => [
  box(-96, 62, 192, 120, '#c98b6a', { r: 10, depth: 12 }),
  flat(rect(-88, -62, 176, 126, 16), fade('down', '#bff0ff', '#5cc3ef')),
  flat(rect(-88, 44, 176, 20, 8), '#f0d79a'),
  fed
    ? [at(4, 20, cake(52)), [-46, 34].map((x) => shape(`M${x} -40q6 -44 34 -52q-4 30 8 52Z`, '#6f86a8', { depth: 7 }))]
    : [at(-30, 4, icon('tropical-fish', 60)), at(42, -22, icon('fish', 46))],
  line(rect(-88, -66, 176, 130, 16), '#ffffff', 8, 0.9),
  flat('M-74 -50h22l-16 90h-14Z', '#ffffff', 0.4),
];

const ingot = () => [
  shape(mirrored('0,-14 26,-20 62,-34! 50,16 32,30 0,32'), '#ffc83d', { depth: 9 }),
  shape(oval(0, -16, 27, 18), '#ffe27a', { depth: 7 }),
];

// ---------------------------------------------------------------- the family

const WIFE: Person = { ...CAST.lady05, holds: undefined, stance: 'stand' };
const ROUND: Person = { ...WIFE, measures: { waist: 52, hip: 50, chest: 40 } };
const { helmet: _, ...clothes } = CAST.foreman.wear!;
const MAN: Person = { ...CAST.foreman, stance: 'stand', wear: clothes };
const pulled = (whole: NonNullable<Clip['bones']>[string]): Clip => ({
  time: 0.5,
  loop: true,
  bones: { whole, armL: { rotation: [0, 50, 0.25, 70, 0.5, 50] }, armR: { rotation: [0, -50, 0.25, -70, 0.5, -50] } },
  slots: { eyes: { picture: [0, 'wide'] }, brows: { picture: [0, 'sad'] }, mouth: { picture: [0, 'o'] } },
});
const flower = () =>
  puppet({ stem: { art: line('M0 0Q-60 -130 0 -270', '#5f9a4a', 40) }, head: { art: bloom(120, true), y: -300 } });
const devour: Clip = {
  time: 1,
  bones: {
    whole: { scaleX: [0, 0.2, 0.4, 1.25, 0.55, 1.1, 1, 1], scaleY: [0, 0.2, 0.4, 1.35, 0.6, 0.9, 1, 1] },
    head: { y: [0, 0, 0.4, -60, 0.65, 150, 1, 0], x: [0, 0, 0.65, 90, 1, 0] },
  },
};
const sated: Clip = {
  time: 1,
  loop: true,
  bones: { head: { y: [0, 0, 0.25, 12, 0.5, 0, 0.75, 12, 1, 0], rotation: [0, -4, 0.5, 4, 1, -4] } },
};

export default pictures(
  {
    'texture/room': backdrop(room, { w: ROOM_WIDTH }),
    'texture/plate': piece(plate),
    'texture/slice': piece(slice),
    'texture/whole': piece(whole),
    'texture/2a': piece(() => portrait(false)),
    'texture/2b': piece(() => portrait(true)),
    'texture/3a': piece(() => at(0, 0, television(false), { scale: 0.82 })),
    'texture/3b': piece(() => at(0, 0, television(true), { scale: 0.82 })),
    'texture/4open': piece(() => cupboard('open')),
    'texture/4a': piece(() => cupboard('shut')),
    'texture/4b': piece(() => cupboard('fed')),
    'texture/gold': piece(() => [glow(80, { color: '#ffe27a', strength: 0.6 }), ingot()]),
    'texture/wanted': piece(() => [
      line(mirrored('0,-14 26,-20 62,-34! 50,16 32,30 0,32'), '#fff0b8', 6),
      line(oval(0, -16, 27, 18), '#fff0b8', 6),
    ]),
    'texture/5a': standing(() => luckyCat(false)),
    'texture/5b': standing(() => luckyCat(true)),
    'texture/7a': standing(() => flowerpot(bloom(46, false))),
    'texture/7b': standing(() => flowerpot([bloom(54, true), at(0, 26, cake(40))])),
    'texture/8a': standing(() => house_cat(false)),
    'texture/8b': standing(() => house_cat(true)),
    'texture/11a': piece(() => tank(false)),
    'texture/11b': piece(() => tank(true)),
    'texture/shark': piece(() => raised(icon('shark', 260))),
  },
  {
    'spine/wife': skeleton(WIFE, { idle: 'idle' }),
    'spine/round': skeleton(
      { ...ROUND, holds: 'moon-cake' },
      {
        idle: munch,
        shiver: 'shiver',
        down: pulled({ scaleX: [0, 1.16, 0.25, 1.3, 0.5, 1.16], scaleY: [0, 0.9, 0.25, 0.8, 0.5, 0.9] }),
        left: pulled({ rotation: [0, -22, 0.25, -30, 0.5, -22], scaleX: [0, 1.25] }),
        right: pulled({ rotation: [0, 22, 0.25, 30, 0.5, 22], scaleX: [0, 1.3] }),
        up: pulled({ y: [0, -20, 0.25, -70, 0.5, -20], scaleX: [0, 1.4], scaleY: [0, 1.05] }),
      },
    ),
    'spine/man': skeleton(MAN, { idle: 'idle' }),
    'spine/manEats': skeleton({ ...MAN, holds: 'moon-cake' }, { idle: munch, shiver: 'shiver' }),
    'spine/kid': skeleton(CAST.boy, { idle: 'jump' }),
    'spine/kidEats': skeleton({ ...CAST.boy, holds: 'moon-cake' }, { idle: munch, shiver: 'shiver' }),
    'spine/flower': skeleton(flower, { go: devour, idle: sated }, { idle: 'idle' }),
  },
);
