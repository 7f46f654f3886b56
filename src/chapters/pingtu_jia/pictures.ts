import type { Person } from '#art/figures/figure';
import { garland, rug, table, frame as windowFrame } from '#art/furniture';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  dark,
  flat,
  floorShadow,
  GOLD,
  glow,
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
import { sky, vignette } from '#art/scenery';
import { joy } from '#art/signs';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { feels, HAPPY, headOf } from '../kinds/dragtarget/art/faces.ts';
import { tray } from '../kinds/zoom/art/fittings.ts';

const RED = '#e0303f';

// ------------------------------------------------------------ the room, before and after

const plain = () => [
  roomWall('wallpaper', '#b8c0d4', { ink: '#c8cfe0', skirting: '#e6e8f0' }),
  roomFloor('boards', '#c2a58c'),
  roomSides('#a2abc4'),
  vignette('#6a7090', { w: ROOM_WIDTH, strength: 0.35 }),
];
const festive = () => [
  roomWall('wallpaper', '#ff9a8a', { ink: '#ffb4a4', skirting: '#ffe9c0' }),
  roomFloor('boards', '#e6ae78'),
  roomSides('#f0806f'),
  onTablets([
    garland([56, 150], [694, 150], { kind: 'flags', colors: [RED, GOLD], sag: 16 }),
    at(375, 985, rug(640, 200, { color: RED })),
  ]),
  vignette('#b04a5a', { w: ROOM_WIDTH, strength: 0.25 }),
];
const moonlit = (paper: string) => () => [
  at(0, 78, windowFrame(150, 150, { view: [sky('night', { y: 700 })], panes: 1, cross: false })),
  flat(oval(0, 0, 52), '#ffffff', 0.12),
  joy(96, paper),
];
const lantern = (paper: string, trim: string) => () => [
  line('M0 -190V-62', '#6a5a70', 5),
  shape(oval(0, 0, 66, 54), paper, { depth: 14 }),
  both([line('M0 -54Q38 0 0 54', dark(paper, 0.2), 3), line('M0 -54Q74 0 0 54', dark(paper, 0.2), 3)]),
  [-62, 46].map((y) => box(-30, y, 60, 16, trim, { r: 6, depth: 5 })),
  times(3, (i) => line(`M${-10 + i * 10} 62v26`, trim, 5)),
];
const picture =
  (wood: string, paper: string, more: Art = '') =>
  () => [box(-92, -72, 184, 144, wood, { r: 10, depth: 9 }), flat(rect(-76, -56, 152, 112, 5), paper), more];
const web = () => [
  times(5, (i) => line(`M50 -50L${-46 + i * 8} ${-44 + i * 23}`, '#ffffff', 2.5, 0.85)),
  times(3, (i) =>
    line(`M${30 - i * 26} -50Q${34 - i * 18} ${-26 + i * 16} ${50} ${-26 + i * 26}`, '#ffffff', 2.5, 0.85),
  ),
  at(-4, 22, [line('M0 -40V-10', '#ffffff', 2), raised(icon('spider', 34))]),
];

// ------------------------------------------------------------ on the table and before it

const plate = (food: Art) => [floorShadow(84), at(0, -8, shape(oval(0, 0, 44, 12), '#ffffff', { depth: 6 })), food];
const heap = (draw: (i: number) => Art) =>
  [
    [-22, -16],
    [0, -14],
    [22, -16],
    [-11, -32],
    [12, -32],
    [0, -47],
  ].map(([x, y], i) => at(x, y, draw(i)));
const dates = () =>
  plate(
    heap(() => [shape(oval(0, 0, 14, 11), '#b8283a', { depth: 5 }), line('M-5 -3Q0 0 5 -3', dark('#b8283a', 0.3), 2)]),
  );
const peanuts = () =>
  plate(
    heap((i) =>
      at(0, 0, shape(mirrored('0,-15 9,-11 6,0 10,11 0,16'), '#eab676', { depth: 5 }), { rotate: 50 + i * 37 }),
    ),
  );
const longans = () =>
  plate(heap(() => [shape(oval(0, 0, 13), '#b8864a', { depth: 5 }), flat(oval(-4, -4, 3), '#e8c08a', 0.8)]));
const children = () =>
  plate(
    both(
      at(20, -8, [
        shape(mirrored('0,-32 16,-26 18,0 0,2'), RED, { depth: 5 }),
        at(0, -24, headOf(CHILD, HAPPY), { scale: 0.34 }),
      ]),
    ),
  );
const CHILD: Person = { build: 'child', wear: { hair: { style: 'puffs', color: '#3a2c30', trim: RED } } };
const wine = () => [
  floorShadow(110),
  shape(mirrored('0,-84 34,-82 54,-50 46,-8 30,0 0,0'), '#a8583a', { depth: 13 }),
  shape(mirrored('0,-112 30,-108 36,-84 0,-80'), RED, { depth: 7 }),
  line('M-32 -84Q0 -76 32 -84', GOLD, 6),
  at(0, -42, [shape('M0 -26L26 0L0 26L-26 0Z', RED, { depth: 4 }), joy(26, GOLD)]),
];
const cradle = () => [
  floorShadow(170),
  at(-44, -72, headOf({ build: 'child', wear: { hair: { style: 'tuft', color: '#3a2c30' } } }, HAPPY), { scale: 0.62 }),
  shape('M-84 -60Q-20 -92 44 -84Q92 -76 92 -44H-84Z', '#ffd23d', { depth: 8 }),
  times(3, (i) => at(-14 + i * 34, -66, flat(oval(0, 0, 6), RED))),
  shape('M-104 -60H104Q96 -8 60 -6H-60Q-96 -8 -104 -60Z', '#d8824a', { depth: 12 }),
  line('M-92 -4Q0 18 92 -4', '#a85a30', 11),
];
const desk = (cloth?: string) => () => [
  table(390, 140, { color: '#a08a80', cloth }),
  cloth ? at(0, -64, joy(70, GOLD)) : '',
];

// ------------------------------------------------------------ people

const bride = (festiveClothes: boolean): Person => ({
  build: 'lady',
  eyes: '#6a3a2f',
  lips: festiveClothes ? '#d8283c' : undefined,
  wear: {
    hair: { style: festiveClothes ? 'updo' : 'long', color: '#2f2430' },
    ...(festiveClothes
      ? { robe: { color: RED, trim: GOLD, inner: '#ffe0a8' }, phoenix: {}, earrings: {} }
      : { dress: { color: '#cfd4e4', trim: '#ffffff', long: 0.6 } }),
    shoes: { color: festiveClothes ? RED : '#8a90a8' },
  },
});
const groom = (festiveClothes: boolean): Person => ({
  build: 'man',
  man: true,
  eyes: '#4a3428',
  wear: {
    hair: { style: 'short', color: '#2f2430' },
    trousers: { color: festiveClothes ? '#8a2432' : '#6a7088' },
    ...(festiveClothes ? { tang: { color: RED, trim: GOLD, long: 0.7 } } : { shirt: { color: '#b8bed0' } }),
    shoes: { color: '#3a3040' },
  },
});
const joyful: Clip = { ...CLIPS.idle, slots: feels(HAPPY) };
/** Pops up behind the plates, cheers, and stays. */
const wishing: Clip = {
  time: 2.6,
  bones: {
    root: {
      scaleX: [0, 0.1, 0.3, 1.1, 0.45, 1],
      scaleY: [0, 0.1, 0.3, 1.1, 0.45, 1],
      y: [0, 0, 0.3, -50, 0.7, 0, 1.1, -40, 1.3, 0, 1.7, -40, 1.9, 0],
    },
    whole: { rotation: [0, 0, 0.9, 0, 1.1, -8, 1.5, 8, 1.9, 0] },
    armL: { rotation: [0, 60, 0.9, 120, 1.4, 90, 1.9, 120] },
    armR: { rotation: [0, -60, 0.9, -120, 1.4, -90, 1.9, -120] },
  },
  slots: feels({ eyes: 'happy', brows: 'up', mouth: 'open' }),
};

const closing = () => [
  at(0, 0, glow(420, { color: '#ffd88a', strength: 0.8 })),
  shape(rect(-300, -310, 600, 640, 48), RED, { depth: 14 }),
  line(rect(-278, -288, 556, 596, 34), GOLD, 7),
  shape(oval(0, -24, 216), '#ffe6b8', { depth: 8 }),
  at(0, -24, ring(12, flat('M-16 -60L0 -204L16 -60Z', '#ffd23d', 0.35))),
  at(0, -262, [shape(oval(0, 0, 46), RED, { depth: 8 }), joy(54, GOLD)]),
  both(at(232, 236, raised(icon('red-paper-lantern', 90)))),
];

export default pictures(
  {
    'texture/bg1': backdrop(plain, { w: ROOM_WIDTH }),
    'texture/bg2': backdrop(festive, { w: ROOM_WIDTH }),
    'texture/veil': backdrop(() => flat(rect(0, -150, 750, 1634), '#3a1a30')),
    'texture/x1': piece(moonlit('#ffffff')),
    'texture/x2': piece(moonlit('#ff3a4a')),
    'texture/kuang1': piece(picture('#8a8090', '#d8dae4')),
    'texture/kuang2': piece(
      picture('#c8823a', '#ffe9c8', [
        at(26, -14, glow(50, { color: '#fff0a8' })),
        shape(oval(26, -14, 30), '#ffe27a', { depth: 6 }),
        at(-34, 10, raised(icon('cherry-blossom', 62))),
      ]),
    ),
    'texture/h': piece(() =>
      times(5, (i) => at(-76 + i * 38, Math.abs(i - 2) * -7, raised(icon(i % 2 ? 'hibiscus' : 'rosette', 46)))),
    ),
    'texture/zhuwang': piece(web),
    'texture/deng1': piece(lantern('#d4d6e0', '#8a90a8')),
    'texture/deng2': piece(lantern('#ff4a4a', GOLD)),
    'texture/deng2_2': piece(() => glow(150, { color: '#ffc05a', strength: 0.75 })),
    'texture/zhuo1': standing(desk()),
    'texture/zhuo2': standing(desk(RED)),
    'texture/plate': standing(() => plate('')),
    'texture/1': standing(dates),
    'texture/2': standing(peanuts),
    'texture/3': standing(longans),
    'texture/4': standing(children),
    'texture/neh': standing(wine),
    'texture/ww': standing(cradle),
    'texture/closing': piece(closing),
    'texture/tray': piece(() => tray(650, 250)),
    'texture/tile': piece(() => [
      box(-48, -48, 96, 96, '#f2b25a', { r: 18, depth: 9 }),
      shape(rect(-40, -42, 80, 78, 13), '#fff4d8', { depth: 4 }),
    ]),
    'texture/empty': piece(() => [
      flat(rect(-46, -46, 92, 92, 16), '#ffffff', 0.5),
      times(4, (i) => at(0, 0, line('M-38 -46H-18M-8 -46H12M22 -46H38', '#ff8a3c', 7), { rotate: i * 90 })),
    ]),
  },
  {
    'spine/bride1': skeleton(bride(false), { idle: 'idle' }),
    'spine/groom1': skeleton(groom(false), { idle: 'idle' }),
    'spine/bride2': skeleton(bride(true), { idle: joyful }),
    'spine/groom2': skeleton(groom(true), { idle: joyful }),
    'spine/wish': skeleton(
      { ...CHILD, wear: { ...CHILD.wear, overalls: { color: RED, inner: '#ffd8c0' }, shoes: { color: GOLD } } },
      { stand: { time: 1, bones: {} }, go: wishing },
    ),
  },
);
