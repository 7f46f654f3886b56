import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { bust, draw, type Figure, figure, type Person, wear } from '#art/figures/figure';
import { wig } from '#art/figures/hair';
import { curtain, rug, table, frame as windowFrame } from '#art/furniture';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clipped,
  dark,
  fade,
  flat,
  floorShadow,
  light,
  line,
  mirrored,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { hills, sky } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';

// ---------------------------------------------------------------- a room without heating

const WALL = '#a8c4e4';
const WOOD = '#b58a72';
/** A place of the level in the room's own picture, which the level shows larger. */
const spot = (x: number, y: number, art: Art) => at(375 + x / 1.2, 667 - y / 1.2, art, { scale: 1 / 1.2 });
const outside = [
  sky('day', { y: 700, clouds: 4 }),
  hills(700, '#c9dcee', { height: 120 }),
  at(190, 560, icon('palm-tree', 330)),
  [
    [120, 160],
    [330, 90],
    [560, 250],
    [440, 420],
    [640, 520],
    [80, 420],
  ].map(([x, y]) => at(x, y, icon('snowflake', 80))),
];
const home = () =>
  room(
    {
      back: roomWall('wallpaper', WALL),
      ground: roomFloor('boards', '#a99aae'),
      side: '#8fb0d6',
      ceiling: '#dfeaf8',
      skirting: '#eef4fc',
      shade: ['#5a6ab0', 0.45],
    },
    [
      spot(-291, 166, windowFrame(84, 160, { view: outside })),
      // pegs for a coat
      spot(-316, 100, box(-50, -9, 100, 18, WOOD, { r: 8, depth: 6 })),
      // a shelf for the box
      spot(110, 328, [
        box(-78, -8, 156, 16, WOOD, { r: 6, depth: 7 }),
        [-52, 52].map((x) => box(x - 6, 6, 12, 18, dark(WOOD, 0.15), { r: 4, depth: 4 })),
      ]),
    ],
  );

// ---------------------------------------------------------------- what is broken with a hammer

const blob = (k: number) =>
  `M${-84 * k} ${-30 * k}L${-62 * k} ${-82 * k}L${-8 * k} ${-94 * k}L${54 * k} ${-84 * k}L${86 * k} ${-36 * k}L${80 * k} ${30 * k}L${58 * k} ${84 * k}L${-4 * k} ${92 * k}L${-58 * k} ${82 * k}L${-88 * k} ${34 * k}Z`;
const cracks = (color: string) => [
  line('M-6 -70L8 -34L-14 -6L12 24L-4 70', color, 6, 0.8),
  line('M8 -34L46 -52M-14 -6L-58 -20M12 24L56 34M-8 50L-40 60', color, 5, 0.8),
];
const masonry = (w: number, h: number) => [
  flat(rect(-w / 2, -h / 2, w, h), '#e6cfc0'),
  times(Math.ceil(h / 28), (row) =>
    times(Math.ceil(w / 56) + 1, (i) =>
      box(i * 56 - w / 2 - (row % 2 ? 28 : 0), row * 28 - h / 2, 52, 24, (row + i) % 3 ? '#d0705a' : '#c0604e', {
        r: 4,
        depth: 5,
      }),
    ),
  ),
];
const bricks = () => [flat(blob(1), '#8a4a44'), clipped(blob(0.95), masonry(190, 200)), cracks('#6a2f38')];
/** The wallpaper is off already, and what is left of the plaster hangs loose over the bricks. */
const plaster = () => [
  flat(blob(1.12), '#8a4a44'),
  clipped(blob(1.07), masonry(220, 230)),
  shape(blob(0.86), '#f4f0e6', { depth: 9 }),
  cracks('#7a7488'),
];
/** The neighbour sits in the warm. */
const neighbour = () => [
  flat(blob(1.02), '#7a3f44'),
  clipped(blob(0.92), [
    flat(rect(-100, -100, 200, 200), fade('down', '#ffd98a', '#ff9f5a')),
    at(-52, -34, icon('fire', 54)),
    at(12, 96, bust(figure({ ...CAST.grandpa, holds: undefined, stance: 'stand' }), 150, { clip: CLIPS.shiver, t: 0 })),
  ]),
];
const PLANK = '#cf9560';
const planks = (broken: boolean) => [
  shape('M-70 -40L66 -44L86 40L-84 44Z', PLANK, { depth: 10 }),
  line('M-24 -41L-30 43M22 -42L30 41', dark(PLANK, 0.35), 4),
  [-62, -8, 48].map((x) => [-34, 34].map((y) => flat(oval(x + y / 8, y, 3), '#6a4030'))),
  !broken && cracks('#6a4a5a').map((crack) => at(0, 0, crack, { scale: 0.5 })),
];
const pit = () => [
  flat('M-70 -40L66 -44L86 40L-84 44Z', fade('down', '#3a2a4a', '#5a4460')),
  line('M-70 -40L66 -44', '#2a1c3a', 8),
];

// ---------------------------------------------------------------- furniture

const basket = () => [
  floorShadow(150, { h: 26 }),
  shape('M-70 -44H70L58 10Q0 24 -58 10Z', '#e8b878', { depth: 10 }),
  [-40, -14, 14, 40].map((x) => line(`M${x} -36L${x * 0.86} 10`, '#a8703c', 5, 0.5)),
  line('M-70 -44H70', '#f6d8a4', 10),
];
const toolbox = () => [
  floorShadow(150, { h: 26 }),
  line('M-26 -58V-76H26V-58', '#8f9ab8', 9),
  box(-70, -60, 140, 66, '#e8504f', { r: 10, depth: 10 }),
  flat(rect(-70, -40, 140, 7), '#a82c3a'),
  box(-14, -46, 28, 18, '#ffd98a', { r: 4, depth: 4 }),
];

const bed = () => [
  floorShadow(280, { h: 40 }),
  box(-138, -196, 276, 150, WOOD, { r: 26, depth: 14 }),
  box(-122, -178, 244, 120, light(WOOD, 0.2), { r: 18, depth: 8 }),
  box(-132, -110, 264, 62, '#f4f0ff', { r: 20, depth: 14 }),
  box(-138, -62, 276, 42, WOOD, { r: 12, depth: 12 }),
  [-122, 98].map((x) => box(x, -24, 24, 24, dark(WOOD, 0.2), { r: 6, depth: 6 })),
];
const wardrobe = (open: boolean) => [
  at(0, 150, floorShadow(170, { h: 30 })),
  box(-72, -150, 144, 300, WOOD, { r: 12, depth: 14 }),
  open
    ? [
        flat(rect(-60, -136, 120, 262, 8), fade('down', '#4a3050', '#6a4660')),
        box(-60, -112, 120, 8, '#ffd98a', { r: 4, depth: 3 }),
      ]
    : [-1, 1].map((side) => [
        box(side * 30 - 29, -136, 58, 262, light(WOOD, 0.25), { r: 8, depth: 9 }),
        shape(oval(side * 9, 0, 7), '#ffc83d', { depth: 5 }),
      ]),
];
const CLOTH = '#ffffff';
const checks = (color: string, w: number, h: number, step = 26) => [
  times(Math.ceil(w / step), (i) => flat(rect(i * step - w / 2, -h / 2, step / 2, h), color, 0.5)),
  times(Math.ceil(h / step), (i) => flat(rect(-w / 2, i * step - h / 2, w, step / 2), color, 0.5)),
];
const hanging = 'M-88 -34Q0 -62 88 -34L96 48Q80 62 64 48Q44 62 24 50Q0 64 -24 50Q-44 62 -64 48Q-80 62 -96 48Z';
const tablecloth = () => [
  shape(hanging, CLOTH, { depth: 12 }),
  clipped(hanging, checks('#ff7d6b', 200, 130)),
  flat(oval(0, -34, 88, 15), '#ffffff', 0.35),
];

// ---------------------------------------------------------------- the cat

const CAT: Person = { build: 'pet', beast: 'cat', wear: { fur: { color: '#f0a04a' } } };
const kitten = (clip: 'idle' | 'shiver') => at(0, 0, draw(figure(CAT), { clip, t: 0 }), { scale: 0.75 });
const nest = () => [
  floorShadow(220, { h: 40 }),
  shape('M-106 -24Q0 -60 106 -24L88 40Q0 62 -88 40Z', '#d59a5b', { depth: 14 }),
  [-66, -22, 22, 66].map((x) => line(`M${x} -22L${x * 0.84} 46`, '#a8703c', 6, 0.5)),
  flat(oval(0, -28, 94, 22), '#8a5a3a'),
  line('M-104 -26Q0 -2 104 -26', '#f0bf80', 10),
];
const paws = (color: string) => (x: number, y: number) =>
  at(x, y, [flat(oval(0, 4, 8, 7), color), [-9, 0, 9].map((dx) => flat(oval(dx, -7 + Math.abs(dx) / 3, 4), color))]);
const catBlanket = () => [
  shape('M-78 -26Q0 -52 78 -26Q92 6 82 30Q40 44 0 36Q-40 44 -82 30Q-92 6 -78 -26Z', '#7ad0c0', { depth: 12 }),
  [
    [-46, -4],
    [0, 10],
    [46, -6],
  ].map(([x, y]) => paws('#ffffff')(x, y)),
];
const catPad = () => [shape(oval(0, 0, 84, 26), '#ff9fb8', { depth: 12 }), at(0, -3, icon('fish', 44))];

// ---------------------------------------------------------------- covers, in the room and on her

const heap = (name: IconName, size: number, places: number[][]) =>
  places.map(([x, y, turn, hue]) => at(x, y, icon(name, size, { hue }), { rotate: turn }));
const doll = () => at(0, 44, draw(figure({ ...CAST.lady09, stance: 'greet' }), { clip: 'win', t: 0 }), { scale: 0.34 });
const carton = () => [
  box(-52, -54, 104, 108, '#ff8fc0', { r: 10, depth: 12 }),
  flat(rect(-38, -38, 76, 84, 10), fade('down', '#fff3d0', '#bfe8ff')),
  doll(),
  flat('M-38 -38h30l-30 60Z', '#ffffff', 0.4),
  line(rect(-38, -38, 76, 84, 10), '#ffffff', 5),
];
/** One looks out of it. */
const cartonFront = () => [
  shape(`${rect(-112, -104, 224, 208, 20)}M-84 -76V80H84V-76Z`, '#ff8fc0', { depth: 12 }),
  flat('M-84 -76h52l-52 110Z', '#ffffff', 0.3),
  line(rect(-84, -76, 168, 156, 4), '#ffffff', 6),
  at(0, -90, icon('star', 24)),
];
const cushion = (w: number) => [
  shape(mirrored(`0,-26 ${w * 0.44},-30! ${w / 2},0 ${w * 0.46},30! 0,28`), '#ffc83d', { depth: 13 }),
  shape(oval(0, -2, 9, 7), '#ff7d6b', { depth: 4 }),
];
const paper = () => [
  shape('M-62 -46L58 -50L64 44L-58 48Z', '#fbf7ea', { depth: 8 }),
  box(-48, -38, 92, 14, '#5a5470', { r: 3, depth: 0 }),
  box(-48, -16, 40, 32, '#b8c4d8', { r: 3, depth: 0 }),
  times(4, (i) => line(`M4 ${-12 + i * 10}H46`, '#8a849a', 4)),
  times(2, (i) => line(`M-48 ${26 + i * 10}H46`, '#8a849a', 4)),
];

const SHEET =
  'M-112 -18Q0 -34 112 -18Q126 2 118 20Q98 30 80 22Q40 32 0 28Q-40 32 -80 22Q-98 30 -118 20Q-126 2 -112 -18Z';
/** A layer of the pile: mostly its lower hem stays to be seen. */
const sheet = (color: string, hem: string, print?: Art) => [
  shape(SHEET, color, { depth: 10 }),
  clipped(SHEET, [print, line('M-120 12Q-98 24 -80 15Q-40 25 0 21Q40 25 80 15Q98 24 120 12', hem, 7)]),
];
const slab = (art: Art, edge: string) => {
  const plate = 'M-112 -18L108 -20L118 14L-116 18Z';
  return [shape(plate, edge, { depth: 10 }), clipped('M-112 -18L108 -20L116 6L-114 10Z', art)];
};

const things = {
  chuangLianBei: () => at(0, 96, curtain(118, 222, { color: '#f07a8a', gap: 0.06, tied: false }), { scale: 0.82 }),
  yiJiaYiFuBei: () => raised(icon('coat', 104)),
  yiGuiYiFuBei: () => [at(0, -62, raised(icon('kimono', 104))), at(0, 36, raised(icon('dress', 104)))],
  siWaDuiBei: () => [
    floorShadow(120, { h: 26 }),
    heap('socks', 62, [
      [-34, -4, -60, 0],
      [34, -2, 70, 120],
      [0, -22, 10, 220],
      [4, 8, -95, 60],
    ]),
  ],
  jiafaBei: () => at(0, 58, wig('twintails', '#7a4a35', '#ff5f7e'), { scale: 0.82 }),
  maoWoBei: nest,
  maoDianZiBei: catPad,
  maoGaiBei: catBlanket,
  shouBanBoxBei: carton,
  yiZiDianBei: () => cushion(100),
  diTanBei: () => rug(360, 130, { color: '#8a6ad8' }),
  zhuoBuBei: tablecloth,
  diPiBei: () => at(0, 0, planks(true), { rotate: 7 }),
  qiangBei: () => [shape(blob(0.9), light(WALL, 0.3), { depth: 12 }), flat(blob(0.6), '#ffffff', 0.2)],
  baoZhiBei: paper,
};
const laid: Record<keyof typeof things, () => Art> = {
  chuangLianBei: () => sheet('#f07a8a', '#ffd98a'),
  yiJiaYiFuBei: () =>
    sheet(
      '#a8704a',
      '#7a4a35',
      [-40, 0, 40].map((x) => flat(oval(x, 0, 6), '#ffd98a')),
    ),
  yiGuiYiFuBei: () =>
    sheet(
      '#5a8fe8',
      '#ffffff',
      [-70, -24, 24, 70].map((x) => at(x, -2, icon('cherry-blossom', 24))),
    ),
  siWaDuiBei: () =>
    sheet(
      '#5cc38a',
      '#ffffff',
      times(10, (i) => flat(rect(i * 26 - 126, -40, 13, 80), '#ff8fc0')),
    ),
  jiafaBei: () => [
    sheet(
      '#7a4a35',
      '#a8705a',
      [-90, -50, -10, 30, 70].map((x) => line(`M${x} -22q14 20 4 44`, '#5a3022', 4, 0.6)),
    ),
    at(86, -4, icon('ribbon', 40)),
  ],
  maoWoBei: () =>
    sheet(
      '#d59a5b',
      '#f0bf80',
      times(12, (i) => line(`M${i * 20 - 112} -24l10 50`, '#a8703c', 5, 0.5)),
    ),
  maoDianZiBei: () => sheet('#ff9fb8', '#ff6f98', at(0, -2, icon('fish', 38))),
  maoGaiBei: () =>
    sheet(
      '#7ad0c0',
      '#3fa596',
      [-66, 0, 66].map((x) => paws('#ffffff')(x, 0)),
    ),
  shouBanBoxBei: cartonFront,
  yiZiDianBei: () => cushion(130),
  diTanBei: () =>
    sheet(
      '#8a6ad8',
      '#ffc83d',
      [-60, 0, 60].map((x) => flat(oval(x, -2, 14, 8), '#ffc83d')),
    ),
  zhuoBuBei: () => sheet('#ffffff', '#ff7d6b', checks('#ff7d6b', 250, 70)),
  diPiBei: () =>
    slab(
      times(6, (i) => line(`M${i * 44 - 110} -24l-4 40`, dark(PLANK, 0.35), 4)),
      PLANK,
    ),
  qiangBei: () => slab(masonry(240, 60), light(WALL, 0.3)),
  baoZhiBei: () =>
    sheet('#fbf7ea', '#b8b2c4', [
      flat(rect(-80, -14, 70, 12, 3), '#5a5470'),
      times(3, (i) => line(`M0 ${i * 9 - 12}H84`, '#8a849a', 3)),
    ]),
};

// ---------------------------------------------------------------- who freezes

const HER: Person = {
  eyes: '#7a4a2a',
  lips: '#e8566a',
  stance: 'sit',
  wear: {
    hair: { style: 'tuft', color: '#4a3440' },
    skirt: { color: '#3a5a9a', trim: '#ffffff', long: 0.3 },
    shirt: { color: '#ffffff', trim: '#3a5a9a', cut: 'polo' },
    scarf: { color: '#e8453c' },
    shoes: { color: '#5a4038' },
  },
  spare: { wig: { kind: 'hair', style: 'twintails', color: '#7a4a35', trim: '#ff5f7e' } },
};
const { legL: _, legR: __, ...trembling } = CLIPS.shiver.bones!;
const freezing: Clip = { ...CLIPS.shiver, bones: { ...trembling, whole: { ...trembling.whole, y: [0, 27] } } };
const warm: Clip = {
  time: 1.2,
  loop: true,
  bones: { head: { rotation: [0, 5, 0.6, -5, 1.2, 5] } },
  slots: {
    eyes: { picture: [0, 'happy'] },
    mouth: { picture: [0, 'open'] },
    fx: { picture: [0, 'sparkle'], alpha: [0, 1] },
  },
};
/** It still trembles, but blood comes back, and the sweat of fear turns to snow that melts. */
const thaws: Clip = {
  ...freezing,
  time: 1.2,
  slots: {
    ...CLIPS.shiver.slots,
    mouth: { picture: [0, 'small'] },
    fx: { alpha: [0, 0] },
    rosy: { alpha: [0, 1] },
    flakes: { alpha: [0, 1, 0.7, 0.6, 0.9, 0.2, 1.1, 0] },
  },
};
function shivering(): Figure {
  const doll = wear(figure(HER), 'wig');
  attach(doll, 'rosy', both(flat(oval(50, -34, 17, 11), '#ff5f78', 0.55)), { on: 'head' });
  attach(
    doll,
    'flakes',
    [
      [-92, -96],
      [88, -110],
      [104, -40],
    ].map(([x, y]) => at(x, y, icon('snowflake', 30))),
    { on: 'head' },
  );
  return doll;
}
const mallet = () => [
  box(-9, -150, 18, 150, '#c98b52', { r: 7, depth: 7 }),
  box(-50, -190, 100, 56, '#8f9ab8', { r: 12, depth: 12 }),
];

export default pictures(
  {
    'texture/room': backdrop(home, { w: ROOM_WIDTH, scale: 1.2 }),
    'texture/bed': standing(bed),
    'texture/basket': standing(basket),
    'texture/toolbox': standing(toolbox),
    'texture/liBeiZi': piece(() => shape('M-124 -30Q0 -56 124 -30L130 30Q0 52 -130 30Z', '#dfe6ff', { depth: 12 })),
    'texture/guiZiClick': piece(() => wardrobe(false)),
    'texture/guiZiOpen': piece(() => wardrobe(true)),
    'texture/yizi': piece(() => [at(0, 72, floorShadow(110, { h: 26 })), raised(icon('chair', 160))]),
    'texture/zhuoZi': standing(() => table(180, 116, { color: WOOD })),
    'texture/old': standing(() => kitten('idle')),
    'texture/new': standing(() => kitten('shiver')),
    'texture/jianDao': piece(() => raised(icon('scissors', 84))),
    'texture/chuiZi': piece(() => at(10, 70, mallet(), { rotate: -24, scale: 0.8 })),
    'texture/hammer': standing(mallet),
    'texture/sign': piece(() => icon('thermometer', 70)),
    'texture/qiangScene': piece(plaster),
    'texture/qiangKongScene': piece(bricks),
    'texture/waiRen': piece(neighbour),
    'texture/diPiScene': piece(() => planks(false)),
    'texture/diKong': piece(pit),
    'texture/shouBanBox2': piece(() => box(-104, -96, 208, 196, '#d86a9a', { r: 16, depth: 8 })),
    ...Object.fromEntries(Object.entries(things).map(([name, art]) => [`texture/thing/${name}`, piece(art)])),
    ...Object.fromEntries(Object.entries(laid).map(([name, art]) => [`texture/laid/${name}`, piece(art)])),
  },
  {
    'spine/girl': skeleton(shivering, { idle: freezing, thaws, warm }, { slots: { '6a': ['wig'] } }),
  },
);
