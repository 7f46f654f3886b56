import { brush, puddle } from '#art/backdrops';
import { splat } from '#art/carwash';
import { CAST } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { figure, type Slot } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { board } from '#art/furniture';
import { standing as stands } from '#art/icons';
import {
  type Art,
  at,
  box,
  clear,
  fade,
  flat,
  GOLD,
  join,
  line,
  outline,
  oval,
  rect,
  ring,
  shape,
  silhouette,
  soft,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { cloud, floor, pair, sky, skyline, vignette, wall } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { MUD } from './mud.ts';

const EARTH = '#8d6238';

// ---------------------------------------------------------------- the place

/** Before the gate, where the last car has just gone through the puddle. */
const w = ROOM_WIDTH;
const gate = () => [
  sky('day', { y: 640, w, clouds: 4, sun: [765, 130] }),
  skyline(420, '#9fcdf0', { w, height: 300, seed: 3 }),
  onTablets([290, 460].map((x) => box(x - 7, 130, 14, 80, '#a6604a', { r: 4, depth: 4 }))),
  onTablets(
    at(375, 168, board('洗 车', 300, 104, { color: '#e0a860', ink: '#7a3b22', edge: '#ffe9c0' }), { rotate: -3 }),
  ),
  wall('brick', '#c98a6a', { w, top: 200, y: 690, size: 66, skirting: '' }),
  box(-20, 186, w + 40, 30, '#f0d2a8', { r: 8 }),
  onTablets([
    box(206, 318, 338, 376, '#8f7a70', { r: 12 }),
    flat(rect(226, 338, 298, 356), fade('down', '#4a3f66', '#7a6a8c')),
    times(6, (i) => flat(rect(226, 338 + i * 24, 298, 20, 3), '#a8b4c4')),
    at(112, 700, brush('#3fb8e8', '#e6eef6'), { scale: 0.82 }),
    at(638, 700, brush('#ff7fa8', '#e6eef6'), { scale: 0.82 }),
    pair(440, (x) => [
      box(x - 48, 430, 96, 110, '#f0d2a8', { r: 10, depth: 6 }),
      flat(rect(x - 36, 442, 72, 86, 6), '#8fd0f4'),
    ]),
  ]),
  floor('tiles', '#e6d2b4', { y: 690, w, second: '#dcc4a2', size: 190 }),
  onTablets([
    at(64, 850, stands('bucket', 110)),
    at(690, 830, stands('potted-plant', 130)),
    at(120, 1190, puddle(170)),
    at(-66, 800, stands('oil-drum', 130)),
    at(812, 1010, puddle(130)),
  ]),
  vignette('#a8764f', { w, strength: 0.3 }),
];
const mudPuddle = () => [
  soft(flat(outline('-300,0 -240,-44 -90,-36 20,-62 170,-40 300,-10 250,44 90,38 -40,62 -220,40'), EARTH)),
  flat(oval(-45, -10, 90, 10), '#ffffff', 0.22),
];

// ---------------------------------------------------------------- 遥遥

const CLEAN_ALWAYS = ['shadow', 'eyes', 'mouth', 'zui', 'brows', 'fx', 'head', 'body', 'thigh', 'shin', 'arm', 'fore'];
const puff = (x: number, y: number, r: number) =>
  flat(oval(x, y, r, r * 0.7), fade('glow', clear('#b59a78', 0.85), clear('#c9b293', 0.5), clear('#d8c6aa', 0)));
const dustCloud = (name: string, puffs: [number, number, number][]): Slot => ({
  name,
  bone: 'root',
  pictures: { main: join(puffs.map((one) => puff(...one))) },
  picture: 'main',
  alpha: 1,
});

/** Clothes and hair under a coat of mud, lumps all over her, a cloud of dust round her. */
function yoyo() {
  const { wear } = CAST.lady01;
  const doll = figure({ ...CAST.lady01, stance: 'stand' });
  const plain = figure({ ...CAST.lady01, wear: { ...wear, dress: { ...wear?.dress, print: 'plain' } } }).slots;
  const outlineOf = (name: string) => {
    const { pictures, picture } = plain.find((slot) => slot.name === name)!;
    return silhouette(pictures[picture], EARTH);
  };
  const coat = ({ name, bone }: Slot): Slot => ({
    name: `wu.${name}`,
    bone,
    pictures: { main: `<g opacity=".72">${outlineOf(name)}</g>` },
    picture: 'main',
    alpha: 1,
  });
  const lumps = MUD.map(
    ({ slot, bone, x, y, r }, i): Slot => ({
      name: slot,
      bone,
      pictures: { main: join(at(x, y, soft(flat(splat(r), i % 2 ? '#7d5430' : EARTH), { depth: 4, shine: 0.9 }))) },
      picture: 'main',
      alpha: 1,
    }),
  );
  const stays = (name: string) =>
    CLEAN_ALWAYS.some((part) => name === part || name === `${part}L` || name === `${part}R`);
  const [shadow, ...rest] = doll.slots;
  const fx = rest.findIndex(({ name }) => name === 'fx');
  doll.slots = [
    shadow,
    dustCloud('wu.far', [
      [-70, -150, 70],
      [74, -130, 74],
      [-84, -60, 66],
      [88, -50, 64],
      [0, -250, 76],
    ]),
    ...rest.slice(0, fx).flatMap((slot) => (stays(slot.name) ? [slot] : [slot, coat(slot)])),
    ...lumps,
    dustCloud('wu.near', [
      [-58, -22, 58],
      [0, -10, 62],
      [62, -24, 58],
      [-96, -96, 38],
      [98, -106, 40],
    ]),
    ...rest.slice(fx),
  ];
  return doll;
}

const both = (bone: string, ...keys: number[]): Clip['bones'] => ({
  [`${bone}L`]: { rotation: keys },
  [`${bone}R`]: { rotation: keys.map((value, i) => (i % 2 ? -value : value)) },
});
/** Arms off the dress, a shudder now and then. */
const waiting: Clip = {
  time: 2.4,
  loop: true,
  bones: {
    ...both('arm', 0, 34, 1.2, 40, 1.6, 30, 1.7, 44, 1.8, 30, 1.9, 44, 2.4, 34),
    ...both('fore', 0, 34, 1.2, 28, 1.6, 44, 1.7, 20, 1.8, 44, 1.9, 20, 2.4, 34),
    head: { rotation: [0, -4, 0.8, 5, 1.6, 0, 1.7, -6, 1.8, 6, 1.9, -6, 2.4, -4] },
    tail: { rotation: [0, -4, 1.2, 6, 1.7, -12, 1.8, 12, 2.4, -4] },
    torso: { scaleY: [0, 1, 1.2, 0.98, 2.4, 1] },
  },
  slots: {
    ...mood('open', 'sad', 'wavy'),
    eyes: { picture: [0, 'open', 1, 'closed', 1.12, 'open', 1.6, 'pain', 2, 'open'] },
  },
};
/** Cold water, and it tickles. */
const showered: Clip = {
  time: 0.5,
  loop: true,
  bones: {
    whole: { x: [0, -3, 0.25, 3, 0.5, -3], y: [0, 0, 0.12, -7, 0.25, 0, 0.37, -7, 0.5, 0] },
    ...both('arm', 0, 104, 0.25, 116, 0.5, 104),
    ...both('fore', 0, 30, 0.25, 6, 0.5, 30),
    head: { rotation: [0, -7, 0.25, 7, 0.5, -7] },
    tail: { rotation: [0, -20, 0.25, 22, 0.5, -20] },
    skirt: { rotation: [0, -3, 0.25, 3, 0.5, -3] },
  },
  slots: mood('happy', 'up', 'open'),
};

// ---------------------------------------------------------------- water

const BALLOONS = ['#ff6f8f', '#4cb8f8', '#ffc62e'];
/** Full of water, its knot on top. */
const balloon = (color: string) => [
  shape(outline('-9,-62! 9,-62! 5,-48 -5,-48'), color, { depth: 3 }),
  shape(outline('0,-52 34,-34 44,6 28,40 0,50 -28,40 -44,6 -34,-34'), color, { depth: 14, shine: 1 }),
  flat(oval(-15, -16, 8, 13), '#ffffff', 0.75),
  flat(outline('-36,12 -10,20 14,10 37,16 24,38 0,46 -24,38'), '#ffffff', 0.22),
];
/** Brass, held in two fists; the water leaves it at (0, -MUZZLE). */
const nozzle = () => [
  shape('M-32 40C-34 120 -10 190 60 260L134 210C70 160 34 110 32 40Z', '#e8453c', {
    depth: 14,
    over: [60, 104, 150].map((y, i) =>
      line(`M${-50 + i * 14} ${y + i * 8}q50 ${16 - i * 14} 110 ${-12 - i * 14}`, '#b82a2c', 6, 0.6),
    ),
  }),
  shape(rect(-36, -20, 72, 74, 12), '#c98a1f'),
  shape(outline('-30,-10! -17,-186! 17,-186! 30,-10!'), GOLD, { depth: 12, shine: 1 }),
  [-60, -112].map((y, i) => shape(rect(-33 + i * 5, y, 66 - i * 10, 16, 7), '#e8453c', { depth: 5 })),
  shape(rect(-25, -204, 50, 30, 9), '#ffe08a', { depth: 7 }),
  flat(oval(0, -203, 16, 5), '#7a4a14'),
  [14, -34].map((y, i) =>
    at(i ? 8 : -8, y, [
      shape(rect(-44, -22, 88, 42, 20), '#ffcfae', { depth: 9 }),
      times(3, (n) => line(`M${-20 + n * 20} -16v26`, '#d99a78', 3, 0.7)),
    ]),
  ),
];
const coil = () => [
  [44, 30, 16].map((r) => at(-14, 20, line(oval(0, 0, r * 1.5, r), r === 30 ? '#ff7a6a' : '#e8453c', 13))),
  at(48, 16, nozzleTip(), { rotate: 32, scale: 0.5 }),
];
const nozzleTip = (): Art => [
  shape(outline('-30,60! -17,-100! 17,-100! 30,60!'), GOLD, { depth: 12, shine: 1 }),
  shape(rect(-34, 30, 68, 18, 7), '#e8453c', { depth: 5 }),
  shape(rect(-25, -118, 50, 30, 9), '#ffe08a', { depth: 7 }),
];
/** A hundred long, upwards from (0, 0). */
const stream = () => [
  flat('M-20 0C-28 -30 -26 -70 -32 -96Q0 -106 32 -96C26 -70 28 -30 20 0Z', '#4fb4ff', 0.55),
  flat('M-14 0C-20 -30 -17 -70 -22 -95Q0 -103 22 -95C17 -70 20 -30 14 0Z', '#8fdcff', 0.95),
  flat('M-8 0C-12 -40 -7 -70 -12 -94H-3C0 -60 -4 -30 -2 0Z', '#e8faff', 0.9),
];
/** Where the jet meets her: foam and drops all round. */
const hit = () => [
  ring(9, at(0, -66, drop(), { scale: 1.3 })),
  soft(flat(splat(30), '#7fd0ff'), { depth: 6, shine: 0.8 }),
  [
    [-26, 14, 20],
    [24, 18, 24],
    [4, -24, 26],
    [-30, -16, 15],
    [34, -14, 14],
  ].map(([x, y, r]) => at(x, y, bubble(), { scale: r / 24 })),
];
const bubble = () => [
  flat(oval(0, 0, 24), fade('glow', clear('#ffffff', 0.05), clear('#d8f4ff', 0.3), clear('#ffffff', 0.75))),
  line(oval(0, 0, 23), '#ffffff', 2.5, 0.9),
  flat(oval(-9, -10, 5, 7), '#ffffff', 0.95),
];
const drop = () => shape(outline('0,-16! 8,3 0,11 -8,3'), '#6fd0ff', { depth: 4, shine: 1 });

const burst = () =>
  puppet({
    ring: { art: line(oval(0, 0, 90), '#d8f6ff', 12, 0.8) },
    water: { art: at(0, 0, hit(), { scale: 2 }) },
  });
const BOOM: Clip = {
  time: 0.45,
  bones: {
    ring: { scaleX: [0, 0.2, 0.45, 2], scaleY: [0, 0.2, 0.45, 2] },
    water: { scaleX: [0, 0.3, 0.14, 1.05, 0.45, 1.3], scaleY: [0, 0.3, 0.14, 1, 0.45, 1.2], y: [0, 0, 0.45, 34] },
  },
  slots: { ring: { alpha: [0, 1, 0.45, 0] }, water: { alpha: [0, 1, 0.22, 1, 0.45, 0] } },
};

const rainbow = () =>
  ['#ff7a7a', '#ffb45c', '#ffe36a', '#8fe07a', '#6fc8ff', '#b08cff'].map((color, i) =>
    line(`M${-340 + i * 20} 0A${340 - i * 20} ${340 - i * 20} 0 0 1 ${340 - i * 20} 0`, color, 21, 0.75),
  );

export default pictures(
  {
    'texture/gate': backdrop(gate, { w }),
    'texture/nozzle': standing(nozzle),
    'texture/stream': standing(stream),
    'texture/splash': piece(hit),
    'texture/puddle': piece(mudPuddle),
    'texture/clearPuddle': piece(() => puddle(560)),
    'texture/cloud': piece(() => cloud(190)),
    'texture/drop': piece(drop),
    'texture/mud': piece(() => soft(flat(splat(16), EARTH), { depth: 4, shine: 0.9 })),
    'texture/bubble': piece(bubble),
    'texture/rainbow': standing(rainbow, { scale: 1 }),
    'texture/tool/hose': piece(coil),
    'texture/tool/balloons': piece(() => [
      at(-36, 8, balloon(BALLOONS[1]), { rotate: -14, scale: 0.8 }),
      at(38, 10, balloon(BALLOONS[2]), { rotate: 16, scale: 0.8 }),
      at(0, 0, balloon(BALLOONS[0]), { scale: 0.9 }),
    ]),
    ...Object.fromEntries(BALLOONS.map((color, i) => [`texture/balloon${i + 1}`, piece(() => balloon(color))])),
  },
  {
    'spine/girl': skeleton(yoyo, { idle1: waiting, idle2: showered, idle3: CLIPS.win }, { scale: 3 }),
    'spine/boom': skeleton(burst, { boom: BOOM }),
  },
);
