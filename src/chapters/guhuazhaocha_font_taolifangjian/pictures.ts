import { type Body, type Part, part } from '#art/figures/body';
import { CAST } from '#art/figures/cast';
import { CLOTHES } from '#art/figures/clothes';
import { bust, figure, type Person, wear } from '#art/figures/figure';
import { HEADWEAR } from '#art/figures/headwear';
import { curtain, lamp, rug, table, tube } from '#art/furniture';
import { icon, standing as standingIcon } from '#art/icons';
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
  GOLD,
  glow,
  line,
  mirrored,
  oval,
  polygon,
  raised,
  rect,
  shape,
  silhouette,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomSides, roomWall } from '#art/rooms';
import { CEILING, vignette } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { clothes, face } from '../kinds/choice/art/looks.ts';
import { breathing, feels, unarmed } from '../kinds/dragtarget/art/faces.ts';
import { card, jamb } from '../kinds/zoom/art/fittings.ts';

// ------------------------------------------------------------ the monsters

const PALE = '#b4dcc0';
const ROBE = '#34457f';
const monster: Person = {
  build: 'man',
  man: true,
  skin: PALE,
  eyes: '#c8463a',
  wear: {
    hair: { style: 'short', color: '#2a2438' },
    tang: { color: ROBE, trim: GOLD, long: 0.9 },
    skullcap: { color: '#2a2438', trim: '#e8453c' },
    shoes: { color: '#2a2438' },
  },
  spare: {
    /** From behind. */
    tou1: () => [
      part('main', 'head', 'front', [
        shape(mirrored('0,-96! 66,-84! 67,-40 46,-6 0,4'), '#2a2438', { depth: 9 }),
        shape(rect(-8, -22, 16, 104, 8), '#2a2438', { depth: 5 }),
        shape(rect(-9, 66, 18, 10, 4), '#e8453c', { depth: 3 }),
      ]),
    ],
    tou2: () => [
      part('main', 'head', 'front', [
        both(flat(oval(25, -47, 24, 26), '#ff5a4a', 0.3)),
        at(
          74,
          -128,
          [shape('M-9 -34H9L5 6H-5Z', '#ff4a3d', { depth: 4 }), shape(oval(0, 18, 7), '#ff4a3d', { depth: 4 })],
          { rotate: 14 },
        ),
      ]),
    ],
  },
};
const ARMS = {
  armL: { rotation: [0, 66] },
  armR: { rotation: [0, -66] },
  foreL: { rotation: [0, 16] },
  foreR: { rotation: [0, -16] },
};
const hops = (count: number, time: number, high: number) => ({
  y: Array.from({ length: count }, (_, i) => [i * time, 0, (i + 0.3) * time, -high, (i + 0.6) * time, 0]).flat(),
  scaleY: Array.from({ length: count }, (_, i) => [
    i * time,
    1,
    (i + 0.3) * time,
    1.05,
    (i + 0.62) * time,
    0.9,
    (i + 0.8) * time,
    1,
  ]).flat(),
});
const hop: Clip = { time: 1.5, loop: true, bones: { ...ARMS, whole: hops(1, 1.5, 34) }, events: [[0.9, 'sing']] };
/** Hops from the door up to the girl, then looks at her for long. */
const approach: Clip = {
  time: 2.4,
  bones: {
    ...ARMS,
    root: { x: [0, -80, 1.5, 0], y: [0, -240, 1.5, 0] },
    whole: hops(3, 0.5, 44),
    head: { rotation: [0, 0, 1.6, 0, 1.9, 9, 2.4, 9] },
    face: { x: [0, 6] },
  },
  events: [0.3, 0.8, 1.3].map((time) => [time, 'sing']),
};
const leap: Clip = {
  time: 0.9,
  bones: {
    armL: { rotation: [0, 66, 0.4, 110] },
    armR: { rotation: [0, -66, 0.4, -110] },
    root: { scaleX: [0, 1, 0.35, 0.95, 0.9, 3], scaleY: [0, 1, 0.35, 0.9, 0.9, 3], y: [0, 0, 0.35, 0, 0.9, 260] },
  },
  slots: feels({ eyes: 'happy', brows: 'up', mouth: 'open' }),
};

// ------------------------------------------------------------ the room at night

const WALL = '#8a78cf';
const room = () => [
  roomWall('wallpaper', WALL, { ink: '#a596e0', skirting: '#d8cff5' }),
  roomFloor('boards', '#b795b4'),
  roomSides('#7a69bd'),
  onTablets([
    at(420, 420, glow(330, { color: '#ffd59a', strength: 0.35 })),
    at(425, CEILING, lamp(120, 60)),
    at(420, 1010, rug(500, 150, { color: '#5f8fd8' })),
    at(60, 790, standingIcon('potted-plant', 130)),
  ]),
  vignette('#3a2f78', { w: ROOM_WIDTH, strength: 0.45 }),
];
const hall = () => [
  clipped(rect(-100, -190, 200, 380), [
    flat(rect(-100, -190, 200, 380), fade('down', '#232a5c', '#4a6a8a')),
    at(30, -120, icon('full-moon', 50)),
    times(4, (i) => flat(oval(-70 + i * 46, 170 - (i % 2) * 16, 62, 26), '#a8e0c8', 0.35)),
  ]),
];
const head = () => bust(wear(figure(monster), 'shoes'), 150);
const framed = (art: string) => [
  box(-74, -90, 148, 180, GOLD, { r: 8, depth: 9 }),
  flat(rect(-60, -76, 120, 152, 4), '#fff4dc'),
  at(0, 72, art),
];
const cabinet = (open: boolean) => () => [
  floorShadow(170),
  box(-80, -310, 160, 306, '#9a6248', { r: 10, depth: 10 }),
  open
    ? [
        flat(rect(-66, -296, 132, 278, 6), '#4a3050'),
        [-210, -110].map((y) => box(-66, y, 132, 12, '#c08560', { r: 3, depth: 4 })),
        both(shape(polygon(66, -296, 104, -312, 104, -2, 66, -18), '#b8765a', { depth: 6 })),
      ]
    : both([
        box(3, -296, 64, 278, '#b8765a', { r: 5, depth: 7 }),
        box(14, -280, 42, 110, dark('#b8765a', 0.12), { r: 6, depth: 5 }),
        shape(oval(13, -146, 6), GOLD, { depth: 4 }),
      ]),
];
const page = () => [
  shape(rect(-280, -300, 560, 600, 30), '#c8814a', { depth: 12 }),
  shape(rect(-262, -284, 524, 568, 20), '#fff6e0', { depth: 6 }),
  times(6, (i) => line(`M-220 ${-98 + i * 57}H220`, '#ecd8b0', 3)),
  at(212, -240, raised(icon('paw-prints', 60)), { rotate: 16 }),
];
const lair = () => [
  flat(rect(0, -150, ROOM_WIDTH, 1634), fade('down', '#1f1d4a', '#4a3a7a')),
  onTablets([
    at(375, 560, glow(420, { color: '#8ff0c8', strength: 0.4 })),
    at(375, 1060, shape(oval(0, 0, 330, 90), '#5f4f92', { depth: 12 })),
    at(120, 960, raised(icon('steaming-bowl', 170))),
    at(630, 960, raised(icon('chopsticks', 150))),
  ]),
];

// ------------------------------------------------------------ things

const coil = (w: number, h: number) =>
  times(5, (i) =>
    line(
      `M${-w / 2} ${-h + (i * h) / 5 + h / 10}Q0 ${-h + ((i + 1.3) * h) / 5} ${w / 2} ${-h + (i * h) / 5 + h / 10}`,
      i % 2 ? '#8f9ac0' : '#c8d0e8',
      8,
    ),
  );
const spring = () => [
  floorShadow(80),
  coil(60, 70),
  box(-36, -80, 72, 12, '#ff8f6b', { r: 5, depth: 4 }),
  box(-36, -8, 72, 12, '#ff8f6b', { r: 5, depth: 4 }),
];
const fangs = (size: number) =>
  both(shape('M4 0H18L11 22Z', '#ffffff', { depth: 3 }))
    .replace(/^/, `<g transform="scale(${size})">`)
    .concat('</g>');
const scroll = () => [
  floorShadow(90),
  box(-46, -124, 92, 112, '#fff4dc', { r: 4, depth: 5 }),
  times(3, (i) => at(-24 + i * 24, -56 - (i % 2) * 26, icon('footprints', 34))),
  [-134, -16].map((y) => box(-56, y, 112, 14, '#b8402f', { r: 7, depth: 5 })),
];
const metalFile = () => [
  at(
    0,
    0,
    [
      box(-70, -10, 92, 20, '#aeb8d0', { r: 4, depth: 5 }),
      times(10, (i) => line(`M${-62 + i * 8} -7l5 14`, '#7a86a8', 2)),
      box(22, -13, 54, 26, '#e8813a', { r: 10, depth: 7 }),
    ],
    { rotate: -18 },
  ),
];
const sword = () => [
  box(-7, -78, 14, 112, '#c98b52', { r: 7, depth: 5 }),
  box(-26, 28, 52, 12, '#a8693a', { r: 6, depth: 4 }),
  box(-6, 38, 12, 34, '#a8693a', { r: 5, depth: 4 }),
  shape(oval(0, 76, 7), '#e8453c', { depth: 4 }),
];
const tape = () => [
  shape(oval(0, 0, 56), '#e8c27a', { depth: 10 }),
  flat(oval(0, 0, 30), '#fff0d4'),
  box(28, 30, 52, 24, '#f5d99a', { r: 3, depth: 4 }),
];
const strip = (x: number, y: number, w: number, angle: number) =>
  at(x, y, box(-w / 2, -7, w, 14, '#7fc8e8', { r: 3, depth: 3 }), { rotate: angle });
const roll = () => [
  times(4, (i) => box(-44, -44 + i * 22, 88, 20, i % 2 ? '#f0ebe0' : '#ffffff', { r: 8, depth: 5 })),
  box(34, 20, 46, 18, '#ffffff', { r: 4, depth: 4 }),
];

// ------------------------------------------------------------ the heroine and what she puts on

const SKIRT = CAST.lady01.wear!.dress!;
const nails = (name: 'L' | 'R') =>
  part(
    `nails${name}`,
    `hand${name}`,
    'front',
    [-7, 0, 7].map((x) => shape(polygon(x - 3.5, 8, x + 3.5, 8, x, 34), '#ff5a6e', { depth: 2 })),
  );
const inHand = (art: string | string[], rotate = 0) => [part('main', 'handR', 'front', at(0, 8, art, { rotate }))];
const heroine: Person = {
  ...unarmed(CAST.lady01),
  wear: { hair: CAST.lady01.wear!.hair!, shoes: CAST.lady01.wear!.shoes! },
  spare: {
    ti1: { kind: 'dress', ...SKIRT },
    ti2: (b: Body): Part[] => [
      ...CLOTHES.skirt(b, { color: ROBE, trim: GOLD, long: 0.86, flare: 26 }),
      ...CLOTHES.tang(b, { color: ROBE, trim: GOLD }),
    ],
    ti3: (b: Body): Part[] => [
      ...CLOTHES.shirt(b, { color: '#f6f0e4', sleeve: 'long' }),
      ...CLOTHES.trousers(b, { color: '#f6f0e4' }),
      ...CLOTHES.skirt(b, { color: '#f6f0e4', trim: '#cfc4b0', long: 0.6, flare: 26 }),
      part(
        'wraps',
        'torso',
        'over',
        times(5, (i) => line(`M-40 ${-b.torso + 6 + i * 18}L40 ${-b.torso + 14 + i * 18}`, '#cfc4b0', 3)),
      ),
    ],
    ti4: (b: Body): Part[] => [
      ...CLOTHES.gown(b, { color: '#e8453c', flare: 34 }),
      ...CLOTHES.cape(b, { color: '#c8303c' }),
    ],
    ti5: () => [part('main', 'whole', 'shoes', both(at(19, 32, [coil(30, 30)])))],
    lian1: () => [part('main', 'face', 'face', both(flat(oval(36, -24, 11, 7), '#ff8fa0', 0.5)))],
    lian2: face('#f4f7ff', 'soft', both(flat(oval(25, -44, 25, 24), '#9a8fc8', 0.45))),
    lian3: () => [
      part('main', 'face', 'brows', [
        strip(0, -12, 50, -6),
        strip(-38, -24, 36, 30),
        strip(38, -24, 36, -30),
        strip(6, -78, 60, 8),
      ]),
    ],
    lian4: HEADWEAR.clownface as () => Part[],
    lian5: () => [part('main', 'face', 'brows', at(0, -14, fangs(0.75)))],
    shou1: () =>
      ['L', 'R'].map((side) =>
        part(`band${side}`, `hand${side}`, 'cuffs', shape(rect(-11, -9, 22, 7, 3), GOLD, { depth: 3 })),
      ),
    shou2: () => [nails('L'), nails('R')],
    shou3: () => inHand(at(0, -16, sword(), { scale: 0.75 }), 12),
    shou4: () => inHand(icon('sewing-needle', 54), 0),
  },
};
const girl = () => {
  const doll = figure(heroine);
  for (const look of ['ti1', 'lian1', 'shou1']) wear(doll, look);
  return doll;
};
const { idle } = CLIPS;
const hopping: Clip = {
  time: 1.1,
  loop: true,
  bones: { ...ARMS, whole: hops(1, 1.1, 26) },
  slots: feels({ mouth: 'smile' }),
};

const tool = (draw: () => Art, scale = 1) => piece(() => at(0, 0, draw(), { scale }));

export default pictures(
  {
    'texture/room': backdrop(room, { w: ROOM_WIDTH }),
    'texture/hall': piece(hall),
    'texture/jamb': standing(jamb),
    'texture/portrait1': piece(() => framed(silhouette(head(), '#d8c8b0'))),
    'texture/portrait2': piece(() => framed(head())),
    'texture/cabinet': standing(cabinet(false)),
    'texture/cabinetOpen': standing(cabinet(true)),
    'texture/table': standing(() => table(190, 105, { cloth: '#ffe0a8' })),
    'texture/shu': piece(() => raised(icon('orange-book', 78))),
    'texture/bi': piece(() => raised(icon('paintbrush', 78))),
    'texture/ya': piece(() => [at(0, 0, glow(50, { color: '#fff6c8' })), at(0, -22, fangs(2))]),
    'texture/tanhuang': standing(spring),
    'texture/hua': standing(scroll),
    'texture/page': piece(page),
    'texture/lair': backdrop(lair, { w: ROOM_WIDTH }),
    'texture/light': piece(() => glow(190, { color: '#f4fbff', strength: 0.95 })),
    'texture/card': piece(card),
    'texture/tool/1': piece(() =>
      clothes({ build: 'man', wear: { tang: { color: ROBE, trim: GOLD, long: 0.7 } } }, 0.62),
    ),
    'texture/tool/2': tool(roll, 1),
    'texture/tool/3': piece(() => at(0, 55, curtain(110, 100, { color: '#e8453c', gap: 0.1, tied: false }))),
    'texture/tool/4': piece(() => tube(140)),
    'texture/tool/5': tool(tape, 0.95),
    'texture/tool/6': piece(() => raised(icon('clown-face', 110))),
    'texture/tool/7': tool(metalFile, 1),
    'texture/tool/8': tool(sword, 0.72),
    'texture/tool/9': piece(() => raised(icon('sewing-needle', 100))),
  },
  {
    'spine/girl': skeleton(girl, { idle, idle2: hopping }),
    'spine/monster': skeleton(monster, {
      idle: hop,
      look: breathing(ARMS),
      jump: approach,
      point: CLIPS.point,
      go: leap,
    }),
  },
);
