import { type Body, type Part, part } from '#art/figures/body';
import { CAST } from '#art/figures/cast';
import { CLOTHES } from '#art/figures/clothes';
import { figure, type Person, wear } from '#art/figures/figure';
import { HEADWEAR } from '#art/figures/headwear';
import { chandelier, sofa, table, frame as windowFrame } from '#art/furniture';
import { icon, standing as standingIcon } from '#art/icons';
import {
  at,
  both,
  box,
  clear,
  clipped,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  glow,
  line,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomSides, roomWall } from '#art/rooms';
import { bushes, hills, sky, vignette, wall } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { clothes } from '../kinds/choice/art/looks.ts';
import { breathing, unarmed } from '../kinds/dragtarget/art/faces.ts';
import { jamb, knocking, leaf, tray } from '../kinds/zoom/art/fittings.ts';

// ------------------------------------------------------------ the room

const PLASTER = '#d9b892';
const RICH = '#3fa596';
const WOOD = '#b88a5a';

const street = [sky('day', { y: 700, clouds: 2 }), hills(640, '#a9dfb8', { height: 90 }), bushes(690, '#6cc25a')];
const crack = (x: number, y: number) => line(`M${x} ${y}l18 26l-12 18l22 30`, dark(PLASTER, 0.3), 4, 0.7);
const bricks = (x: number, y: number) =>
  at(
    x,
    y,
    times(4, (i) => box((i % 2) * 40 - (i > 1 ? 56 : 36), i > 1 ? 22 : 0, 36, 18, '#c87a5c', { r: 4, depth: 4 })),
  );
const room = () => [
  roomWall('paint', PLASTER),
  roomFloor('boards', '#d8a876'),
  roomSides(dark(PLASTER, 0.08)),
  onTablets([crack(330, 190), crack(560, 620), bricks(480, 250), bricks(310, 630)]),
  vignette('#c08a6a', { w: ROOM_WIDTH }),
];
const doorway = () =>
  at(-168, -510, [clipped(rect(68, 320, 200, 380), at(-250, 0, street)), flat(rect(68, 660, 200, 40), '#d9cdb8')]);
/** The wallpaper, except in the doorway. */
const paper = () =>
  at(
    -375,
    -408,
    clipped('M52 122H698V700H284V304H52Z', [
      wall('wallpaper', RICH, { ink: '#f2cf6a', skirting: GOLD }),
      flat(rect(52, 122, 646, 44), fade('down', clear('#2a1450', 0.3), clear('#2a1450', 0))),
    ]),
  );
const posters = () => [
  at(
    -30,
    60,
    [
      box(-52, -34, 104, 68, '#f2ead8', { r: 4, depth: 4 }),
      times(4, (i) => line(`M-40 ${-18 + i * 12}H${i % 2 ? 40 : 24}`, '#b8a890', 4)),
    ],
    { rotate: -5 },
  ),
];
const planks = () => [
  times(4, (i) =>
    box(-100 + i * 50, -380 + (i % 2) * 6, 48, 380 - (i % 2) * 6, i % 2 ? '#b08a62' : '#a37c55', { r: 4, depth: 7 }),
  ),
  [-330, -70].map((y) => box(-94, y, 188, 26, '#8f6a48', { r: 5, depth: 6 })),
  at(-40, -210, box(-40, -12, 80, 24, '#c8a070', { r: 4, depth: 5 }), { rotate: -14 }),
  shape(oval(80, -180, 8), '#8a8a98', { depth: 4 }),
];
const television = () => [
  box(-88, -56, 176, 112, '#2f2b48', { r: 12, depth: 8 }),
  clipped(rect(-78, -46, 156, 88, 4), [
    flat(rect(-78, -46, 156, 88), fade('down', '#5cc8f5', '#bfeeff')),
    at(0, 26, icon('snow-capped-mountain', 110)),
  ]),
  flat('M-78 -46H-10L-50 42H-78Z', '#ffffff', 0.18),
];
const bulb = () => [
  line('M0 0V96', '#6a5a5a', 4),
  at(0, 126, glow(70)),
  at(0, 122, icon('light-bulb', 56), { rotate: 180 }),
];
const buns = () => [
  floorShadow(90),
  [-24, 22].map((x) =>
    shape(`M${x - 26} -6Q${x - 28} -44 ${x} -46Q${x + 28} -44 ${x + 26} -6Z`, '#fffaf0', { depth: 8 }),
  ),
  shape(oval(0, -4, 50, 9), '#8fc8e8', { depth: 5 }),
];
const stools = () =>
  [-46, 46].map((x) =>
    at(x, 0, [
      floorShadow(70),
      both(box(16, -44, 10, 44, dark(WOOD, 0.2), { r: 3, depth: 4 })),
      box(-34, -56, 68, 16, WOOD, { r: 6, depth: 6 }),
    ]),
  );
const safe = (open: boolean) => () => [
  floorShadow(140),
  box(-65, -130, 130, 126, '#7f8fb8', { r: 12, depth: 12 }),
  open
    ? [
        flat(rect(-50, -116, 100, 98, 6), '#3a3560'),
        at(-66, 0, shape('M0 -118L-34 -104V0L0 -14Z', '#9aa8cc', { depth: 7 })),
      ]
    : [
        box(-50, -116, 100, 98, '#9aa8cc', { r: 8, depth: 8 }),
        shape(oval(0, -68, 24), '#e2e8f7', { depth: 6 }),
        times(8, (i) => at(0, -68, line('M0 -18V-13', '#5a6490', 3), { rotate: i * 45 })),
        shape(oval(0, -68, 8), GOLD, { depth: 4 }),
      ],
];
const hole = () => [
  shape(rect(-86, -42, 172, 84, 12), '#8a6040', { depth: 6 }),
  flat(rect(-76, -34, 152, 68, 6), fade('down', '#2a1a3a', '#4a3050')),
  line('M-20 -34V34M20 -34V34M-20 -10H20M-20 14H20', '#b88a5a', 6),
];
const flap = () => [
  box(0, -34, 77, 68, '#c8925c', { r: 5, depth: 6 }),
  line('M6 -10H70M6 12H70', '#a8743f', 3),
  shape(oval(62, 0, 6), GOLD, { depth: 3 }),
];
const towel = () => [
  box(-40, -30, 80, 60, '#ff9ab8', { r: 14, depth: 10 }),
  box(-40, 6, 80, 12, '#ffffff', { r: 4, depth: 3 }),
  line('M-30 -12H30', '#ffc2d4', 4),
];

// ------------------------------------------------------------ people

const HAIR = '#c83a24';
const blush = (b: string) => both(flat(oval(36, -24, 11, 7), b, 0.6));
const heroine: Person = {
  ...CAST.lady15,
  stance: 'stand',
  wear: { shoes: { color: '#1f9a6e' } },
  spare: {
    '1a': { kind: 'gown', color: '#1f9a6e', flare: 12 },
    '1b': (b: Body): Part[] => [
      ...CLOTHES.trousers(b, { color: '#5a6a9a' }),
      ...CLOTHES.shirt(b, { color: '#d8504f', print: 'flowers', inner: '#ffe27a', sleeve: 'long' }),
    ],
    hair1: { kind: 'hair', style: 'side', color: HAIR },
    hair2: { kind: 'hair', style: 'twintails', color: HAIR, trim: '#5cb85a' },
    face1: () => [
      part('main', 'face', 'face', [
        blush('#ff5f7e'),
        both(flat(oval(25, -58, 15, 6), '#3fc09a', 0.7)),
        flat(oval(17, -13, 2.4), '#5a2a2e'),
      ]),
    ],
    face2: () => [
      part(
        'main',
        'face',
        'face',
        times(6, (i) => flat(oval((i < 3 ? -38 : 26) + (i % 3) * 7, -24 + (i % 2) * 6, 2), '#c07a5a', 0.8)),
      ),
    ],
    body1: (b: Body) => [...CLOTHES.pearls(b, {}), ...HEADWEAR.earrings(b, { color: '#ffffff' })],
    body2: (b: Body) => HEADWEAR.glasses(b, { color: '#5a4a3a' }),
  },
};
const girl = () => {
  const doll = figure(heroine);
  for (const look of ['1a', 'hair1', 'face1', 'body1']) wear(doll, look);
  return doll;
};
const { idle, fail, win, walk, angry } = CLIPS;
/** From one end of the room to the other. */
const look: Clip = {
  time: 2,
  bones: {
    face: { x: [0, 0, 0.3, -10, 0.8, -10, 1.1, 10, 1.7, 10, 2, 0] },
    head: { rotation: [0, 0, 0.3, -7, 0.8, -7, 1.1, 7, 1.7, 7, 2, 0] },
    armR: { rotation: [0, 0, 0.3, -60, 1.7, -60, 2, 0] },
    foreR: { rotation: [0, 0, 0.3, -110, 1.7, -110, 2, 0] },
  },
  slots: { brows: { picture: [0, 'up'] } },
};
const mother: Person = unarmed(CAST.grandma, {
  lips: '#c8283f',
  wear: {
    glasses: CAST.grandma.wear!.glasses!,
    shoes: CAST.grandma.wear!.shoes!,
    hair: { style: 'granny', color: '#6a3f5a' },
    shirt: { color: '#e0566e', sleeve: 'long', print: 'flowers', inner: '#ffe27a' },
    skirt: { color: '#6a3f7a', long: 0.6, flare: 8 },
    pearls: { color: GOLD },
  },
});
const suitor = unarmed(CAST.wfg);

export default pictures(
  {
    'texture/room': backdrop(room, { w: ROOM_WIDTH }),
    'texture/doorway': piece(doorway),
    'texture/tray': piece(() => tray(694, 182)),
    'texture/nd6_1': piece(paper, { scale: 1 }),
    'texture/nd6_2': piece(posters),
    'texture/window': piece(() => at(0, 65, windowFrame(170, 130, { view: street, panes: 1, cross: false }))),
    'texture/nd10_1': piece(() => raised(icon('racing-car', 120))),
    'texture/nd10_2': piece(() => raised(icon('bicycle', 104))),
    'texture/nd3_1': standing(() => chandelier(170, 140)),
    'texture/nd3_2': standing(bulb),
    'texture/nd4_1': piece(() => raised(icon('framed-picture', 136))),
    'texture/nd4_2': piece(() => raised(icon('spiral-calendar', 92))),
    'texture/nd5_1': piece(television),
    'texture/nd5_2': piece(() => [box(-60, 36, 120, 12, WOOD, { r: 4, depth: 5 }), at(0, 0, icon('radio', 82))]),
    'texture/nd9_1': standing(() => sofa(190, { color: '#8a5fe0', pillow: GOLD })),
    'texture/nd9_2': standing(stools),
    'texture/nd2_1': standing(() => standingIcon('lobster', 88)),
    'texture/nd2_2': standing(buns),
    'texture/nd7_1': standing(() => [at(-20, 0, standingIcon('pineapple', 84)), at(24, 0, standingIcon('grapes', 56))]),
    'texture/nd7_2': standing(() => [at(-18, 0, standingIcon('potato', 50)), at(18, 4, standingIcon('potato', 42))]),
    'texture/nd8_1': piece(() => raised(icon('handbag', 76))),
    'texture/nd8_2': piece(() => raised(icon('basket', 70))),
    'texture/nd12_2': standing(planks),
    'texture/jamb': standing(jamb),
    'texture/leaf': standing(leaf),
    'texture/table': standing(() => table(210, 110, { cloth: '#fff3e0' })),
    'texture/safe': standing(safe(false)),
    'texture/safeOpen': standing(safe(true)),
    'texture/hole': piece(hole),
    'texture/flap': standing(flap),
    'texture/towel': piece(towel),
    'texture/sack': piece(() => [
      shape(
        'M-14 -22Q-24 -42 -6 -38Q0 -44 6 -38Q24 -42 14 -22Q42 -6 38 26Q34 42 0 42Q-34 42 -38 26Q-42 -6 -14 -22Z',
        '#d8a468',
        {
          depth: 9,
        },
      ),
      line('M-15 -22Q0 -15 15 -22', '#8a5a30', 6),
    ]),
    'texture/gown': piece(() => clothes({ build: 'lady', wear: { gown: { color: '#1f9a6e', flare: 12 } } }, 0.8)),
  },
  {
    'spine/girl': skeleton(girl, { idle: breathing({}) }),
    'spine/woman': skeleton(mother, { idle, fail: angry, win }),
    'spine/man': skeleton(suitor, { zhuang: knocking, sao: look, fail, move: walk, win }, { idle: 'zhuang' }),
  },
);
