import { attach } from '#art/figures/attach';
import { CAST, type Character } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { bust, type Figure, figure, type Person } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clear,
  clipped,
  dice,
  fade,
  flat,
  floorShadow,
  glow,
  line,
  mirrored,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { bushes, hills, rock, sky, tree } from '#art/scenery';
import { chest, openChest, sweetPotato } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton } from '#pictures/list';
import { washing } from '../kinds/tool/art/tub.ts';
import { air, bubbling, swim } from '../kinds/tool/art/water.ts';

// ---------------------------------------------------------------- the creek

const SURFACE = 707;
/** Its bed, which one sees whole when the water is gone. */
const creek = () => {
  const random = dice(8);
  return [
    sky('day', { y: 640, w: ROOM_WIDTH, clouds: 4, sun: [725, 170] }),
    hills(560, '#a9dfb8', { w: ROOM_WIDTH, height: 110, seed: 5 }),
    hills(610, '#8fd09a', { w: ROOM_WIDTH, height: 70, seed: 2 }),
    bushes(632, '#5fb858', { to: ROOM_WIDTH, size: 80 }),
    onTablets([
      at(84, 690, tree(420)),
      shape(`M-160 628Q200 612 400 626T920 620V${SURFACE + 30}H-160Z`, '#8ad06a', { depth: 16 }),
      flat(rect(-140, SURFACE + 6, 1040, 900), fade('down', '#c9a070', '#e8cf98', '#d8b880')),
      shape(
        `M-160 ${SURFACE - 8}Q120 ${SURFACE + 20} 300 ${SURFACE + 4}T920 ${SURFACE + 2}V${SURFACE + 30}Q500 ${SURFACE + 52} 300 ${SURFACE + 36}T-160 ${SURFACE + 44}Z`,
        '#a8784a',
        { depth: 10 },
      ),
      times(80, () =>
        flat(
          oval(random() * 1000 - 125, 800 + random() * 680, 5 + random() * 12, 3 + random() * 6),
          random() < 0.5 ? '#b8935e' : '#f4e2b8',
          0.6,
        ),
      ),
      at(40, 1020, rock(120, 66, { moss: '#6cc46a' })),
      at(714, 1030, rock(140, 84, { moss: '#6cc46a' })),
      at(690, 1290, rock(110, 60)),
      at(826, 706, tree(360, { color: '#6cc25a' })),
    ]),
  ];
};
const water = () => [
  flat(
    rect(-500, -550, 1000, 1100),
    fade('down', clear('#8fecff', 0.16), clear('#2fb0f5', 0.22), clear('#2a7fe0', 0.3)),
  ),
  flat(rect(-500, -550, 1000, 12), '#ffffff', 0.75),
  times(26, (i) => flat(oval(-490 + i * 40, -546, 26, 9), '#dff8ff', 0.8)),
];
/** Behind the girls. */
const deep = () => {
  const random = dice(4);
  return [
    flat(rect(-500, -550, 1000, 1100), fade('down', '#8fe8f2', '#4fc0ea', '#3a94d6', '#2f70b8')),
    times(5, (i) => flat(`M${i * 210 - 470} -550h90l-130 900h-120Z`, '#ffffff', 0.08)),
    times(30, () =>
      flat(oval(random() * 980 - 490, random() * 760 - 90, 10 + random() * 26, 5 + random() * 9), '#2a68a8', 0.22),
    ),
  ];
};
const soil = () => [
  floorShadow(150, { h: 30 }),
  shape('M-70 34Q-62 -8 -30 -20Q0 -44 34 -20Q64 -8 72 34Q0 48 -70 34Z', '#a8784a', { depth: 13 }),
  [-1, 1].map((k) => at(0, 0, line('M-22 -26L22 18', '#e8453c', 9), { flip: k > 0 })),
];

// ---------------------------------------------------------------- things

const bottle = () => [
  shape(mirrored('0,-50 12,-50! 13,-36! 28,-18 28,46 22,54 0,55'), clear('#9fe4f5', 0.85), { depth: 8 }),
  box(-14, -64, 28, 17, '#4a8fe8', { r: 5, depth: 5 }),
  flat(rect(-19, -8, 8, 50, 4), '#ffffff', 0.8),
];
const tank = () => [
  shape(rect(-27, -40, 54, 100, 24), '#ffb03d', { depth: 12 }),
  box(-27, -4, 54, 16, '#ffffff', { r: 3, depth: 3 }),
  box(-11, -58, 22, 22, '#8f9ab8', { r: 5, depth: 5 }),
  line('M10 -50Q54 -60 46 -10', '#4a4466', 8),
  shape(oval(44, -2, 15, 12), '#4a4466', { depth: 5 }),
];
const bag = () => [
  line('M-22 -34Q-22 -66 -6 -62Q2 -58 -2 -34M22 -34Q22 -66 6 -62', '#dff4ff', 8),
  shape(mirrored('0,-36 36,-38! 46,10 40,48 0,54'), clear('#e8f8ff', 0.85), { depth: 11 }),
  flat(oval(-20, 6, 7, 22), '#ffffff', 0.8),
];
const puff = () => [
  [
    [-40, 12, 34],
    [0, -16, 42],
    [42, 8, 34],
    [4, 26, 34],
  ].map(([x, y, r]) => shape(oval(x, y, r), '#b8d05a', { depth: 11, shade: 0.35 })),
  both(flat(oval(13, -4, 5, 7), '#5a6a2a')),
  line('M-12 14Q0 24 12 14', '#5a6a2a', 5),
];
const shovel = () =>
  at(
    0,
    0,
    [
      box(-7, -70, 14, 96, '#c98b52', { r: 6, depth: 6 }),
      box(-22, -82, 44, 16, '#a8603f', { r: 7, depth: 6 }),
      shape(mirrored('0,20 26,22! 25,52 0,78!'), '#a9b4cc', { depth: 9 }),
    ],
    { rotate: 24 },
  );
const pearl = () => [
  glow(74, { color: '#9ff0ff', strength: 0.7 }),
  shape(oval(0, 0, 32), '#c8f4ff', { depth: 11 }),
  flat(oval(-11, -12, 8, 6), '#ffffff'),
];
/** A farm pump. Its long lever empties the creek. */
const pumpArt = () => [
  floorShadow(110, { h: 24 }),
  line('M4 -44L62 -72', '#a8603f', 13),
  shape(oval(64, -73, 11), '#e8a05a', { depth: 5 }),
  line('M-12 -26H-30V42', '#8f9ab8', 17),
  box(-26, 28, 60, 14, '#8a3a34', { r: 5, depth: 5 }),
  box(-16, -44, 40, 78, '#e8604a', { r: 11, depth: 10 }),
  shape(oval(4, -46, 23, 10), '#ff8a6b', { depth: 5 }),
  box(-16, -14, 40, 9, '#ffc83d', { r: 3, depth: 3 }),
];
const map = () => [
  shape('M-140 -90L-50 -104L48 -88L140 -100L136 92L46 104L-48 90L-138 102Z', '#f4dda4', { depth: 12 }),
  line('M-50 -100L-48 88M48 -86L46 100', '#d8b878', 5),
  line('M-100 50Q-60 -30 -10 20T60 -20', '#a8603f', 7, 0.9),
  line('M62 -52L104 -12M104 -52L62 -12', '#e8453c', 12),
  at(-88, -46, icon('evergreen-tree', 56)),
  at(6, 62, icon('water-wave', 54)),
];
const raisedIcon = (name: IconName, size = 104) => raised(icon(name, size));
const tools: Record<string, () => Art> = {
  1: () => raisedIcon('diving-mask', 108),
  2: bottle,
  3: () => raisedIcon('blowfish', 100),
  4: () => raisedIcon('frog', 92),
  5: tank,
  6: bag,
  7: puff,
  8: pearl,
  9: () => raisedIcon('key', 62),
  10: shovel,
  12: pumpArt,
  13: () => raised(sweetPotato(116)),
  14: () => raisedIcon('scroll', 96),
};
/** On her face, by the size of her head. */
const worn: Record<string, Art> = {
  1: at(0, 0, icon('diving-mask', 120)),
  2: at(26, 46, bottle(), { scale: 0.9, rotate: -140 }),
  3: at(0, 44, icon('blowfish', 74)),
  4: at(0, -70, icon('frog', 84)),
  5: at(0, 40, tank(), { scale: 0.8 }),
  // like a balloon in her hand: nothing that goes over a head
  6: [
    line('M4 36Q44 66 82 24', '#ff7f9e', 7),
    at(104, -16, [
      shape(mirrored('0,46 8,44! 40,8 34,-34 0,-48'), clear('#e8f8ff', 0.9), { depth: 12 }),
      flat(oval(-14, -12, 7, 18), '#ffffff'),
      shape(oval(0, 48, 11, 6), '#bfe4f5', { depth: 3 }),
    ]),
  ],
  7: at(0, 40, puff(), { scale: 0.75 }),
  8: at(0, 40, pearl(), { scale: 0.7 }),
};

// ---------------------------------------------------------------- the girls

const under = (slots: Clip['slots'], bones: Clip['bones'] = {}): Clip => ({
  time: 1.8,
  loop: true,
  bones: { ...swim, ...bones },
  slots: { ...slots, ...bubbling },
});
const PINCH = { armR: { rotation: [0, -30] }, foreR: { rotation: [0, -134, 0.9, -138, 1.8, -134] } };
const kicks = (first: number) => [0, 1, 2, 3, 4, 5, 6].flatMap((i) => [i * 0.3, (i % 2 ? -20 : 20) * first]);
const away = (name: string): Clip => {
  const clip = under(mood('open', 'up', 'smile'), {
    whole: { y: [0, -60, 0.9, -80, 1.8, -60], rotation: [0, -74, 0.9, -66, 1.8, -74] },
    legL: { rotation: kicks(1) },
    legR: { rotation: kicks(-1) },
    wake: { y: [0, 20, 1.8, 130] },
  });
  const { air: wake, ...slots } = clip.slots!;
  return { ...clip, slots: { ...slots, wake, [`worn${name}`]: { alpha: [0, 1] } } };
};
function diver(who: Character): Figure {
  const doll = figure({ ...who, holds: undefined, stance: 'stand' });
  for (const [name, art] of Object.entries(worn)) attach(doll, `worn${name}`, art, { on: 'head', y: -46 });
  attach(doll, 'air', at(0, 0, air(6, 13), { scale: 0.6 }), { x: -70, y: -240 });
  attach(doll, 'wake', at(0, 0, air(9, 15), { scale: 0.7 }), { y: 60 });
  return doll;
}
const swimmer = (who: Character) =>
  skeleton(() => diver(who), {
    idle2: under(mood('wide', 'sad', 'small'), PINCH),
    joy: under(mood('happy', 'up', 'open')),
    idle1: under(mood('faint', 'sad', 'wavy')),
    idle3: { ...CLIPS.shiver, bones: { ...CLIPS.shiver.bones, shadow: { scaleX: [0, 0] } } },
    ...Object.fromEntries(Object.keys(worn).map((name) => [`go${name}`, away(name)])),
  });

// ---------------------------------------------------------------- the captain

const CAPTAIN: Person = {
  build: 'big',
  man: true,
  jaw: 'wide',
  skin: 'tan',
  wear: {
    hair: { style: 'sides', color: '#3a2a33' },
    shirt: { color: '#ffffff', print: 'stripes', trim: '#e8453c' },
    trousers: { color: '#4a4466' },
    jacket: { color: '#a8323e', cut: 'open', inner: '#ffffff', trim: '#ffc83d' },
    beard: { color: '#3a2a33' },
    tophat: { color: '#3a3050', trim: '#ffc83d' },
    shoes: { cut: 'boot', color: '#3f3a55' },
  },
};
const captain = () => {
  const doll = figure(CAPTAIN);
  const patch = [line('M-58 -70L56 -34', '#2c2438', 5), shape(oval(25, -46, 19, 18), '#2c2438', { depth: 5 })];
  attach(doll, 'patch', patch, { on: 'head', alpha: 1 });
  const thought = [
    [-52, 0, 54].map((x, i) => shape(oval(x, i % 2 ? -8 : 6, 50, 44), '#ffffff', { depth: 8, shade: 0.25 })),
    shape(oval(64, 62, 13), '#ffffff', { depth: 4 }),
    shape(oval(86, 88, 8), '#ffffff', { depth: 3 }),
    at(0, 8, sweetPotato(96)),
  ];
  return attach(doll, 'thinks', at(0, 0, thought), { x: -150, y: -300 });
};
/** Every six seconds he feels his empty belly, and knows what he wants. */
const hungry: Clip = {
  time: 6,
  loop: true,
  bones: {
    torso: { scaleY: [0, 1, 1, 1.02, 2.4, 1, 3.4, 1.02, 4.4, 1, 6, 1] },
    head: { rotation: [0, 0, 2, 2, 4.2, 0, 4.5, -7, 5.8, -7, 6, 0] },
    armL: { rotation: [0, 0, 4.3, 0, 4.5, 22, 5.8, 22, 6, 0] },
    foreL: { rotation: [0, 0, 4.3, 0, 4.5, -84, 4.75, -62, 5, -84, 5.25, -62, 5.5, -84, 5.8, -70, 6, 0] },
    thinks: { y: [0, 20, 4.3, 20, 4.6, 0] },
  },
  slots: { thinks: { alpha: [0, 0, 4.3, 0, 4.5, 1, 5.8, 1, 6, 0] } },
};
const soaked = () => [
  clipped(rect(-150, -300, 300, 320), at(0, 20, bust(captain(), 190, { clip: CLIPS.shiver, t: 0 }))),
  at(66, -188, icon('octopus', 84)),
  [-1, 1].map((k) => at(k * 84, 4, icon('sweat-droplets', 60), { flip: k < 0 })),
];
const sock = (i: number, size = 130) => raised(icon('socks', size, { hue: i * 40 }));
const socks = (rows: number): Art => [
  times(rows, (row) =>
    times(3, (i) =>
      at((i - 1) * 56 + (row % 2) * 20, -40 - row * 44, sock(row * 3 + i, 110), { rotate: i * 67 + row * 30 }),
    ),
  ),
  [-50, 10, 70].map((x) => line(`M${x} ${-80 - rows * 44}q-14 -16 0 -32t0 -32`, '#b8d05a', 9)),
];

export default pictures(
  {
    'texture/creek': backdrop(creek, { w: ROOM_WIDTH }),
    'texture/water': frame(1000, 1100, water, { scale: 0.5 }),
    'texture/deep': frame(1000, 1100, deep, { scale: 0.5 }),
    'texture/heap': piece(soil),
    'texture/chest': piece(() => chest(120)),
    'texture/chestOpen': piece(() => openChest(120)),
    'texture/hose': frame(22, 54, () => box(-11, -27, 22, 54, '#5a5470', { r: 4, depth: 5 })),
    'texture/map': piece(map),
    'texture/soaked': piece(soaked),
    'texture/socks': piece(() => washing(CAST.lady01, sock(2, 140), [socks(5), socks(8)])),
    ...Object.fromEntries(Object.entries(tools).map(([name, art]) => [`texture/tool/${name}`, piece(art)])),
    ...Object.fromEntries(
      Object.entries(worn).map(([name, art]) => [
        `texture/worn/${name}`,
        frame(200, 260, () => at(0, 0, art, { scale: 0.7 })),
      ]),
    ),
  },
  {
    'spine/girl1': swimmer(CAST.lady01),
    'spine/girl2': swimmer(CAST.lady02),
    'spine/girl3': swimmer(CAST.lady05),
    'spine/girl4': swimmer(CAST.lady03),
    'spine/captain': skeleton(captain, { idle: hungry, full: 'idle', found: 'point' }),
  },
);
