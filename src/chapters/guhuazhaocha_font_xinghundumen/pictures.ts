import { CAST } from '#art/figures/cast';
import { figure, type Person } from '#art/figures/figure';
import { curtain, garland, rug, table, frame as windowFrame } from '#art/furniture';
import { icon } from '#art/icons';
import {
  at,
  both,
  box,
  clipped,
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
  ring,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomSides, roomWall } from '#art/rooms';
import { bushes, hills, vignette } from '#art/scenery';
import { chest, joy, rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing, feels, HAPPY, unarmed } from '../kinds/dragtarget/art/faces.ts';
import { jamb, knocking, leaf } from '../kinds/zoom/art/fittings.ts';

// ------------------------------------------------------------ the bride's room

const RED = '#e0303f';
const room = () => [
  roomWall('wallpaper', '#ffc2cf', { ink: '#ffe1e6', skirting: '#ffffff' }),
  roomFloor('boards', '#e6b184'),
  roomSides('#f7a8b8'),
  onTablets([
    garland([70, 134], [680, 134], { kind: 'flags', colors: [RED, GOLD], sag: 22 }),
    at(375, 1010, rug(490, 230, { color: '#e8566a' })),
  ]),
  vignette('#c06a8a', { w: ROOM_WIDTH, strength: 0.3 }),
];
/** Grooms come early: the same dawn in the door and in both windows, and one moon. */
const dawn = fade('down', '#5a68b8', '#d89ac8', '#ffd2a0');
const outside = [flat(rect(0, -150, 750, 1000), dawn), hills(640, '#8a8ac0', { height: 90 }), bushes(690, '#5a8a7a')];
const doorway = () =>
  at(-168, -510, [clipped(rect(68, 320, 200, 380), outside), flat(rect(68, 660, 200, 40), '#d9cdb8')]);
const men = () => [at(-100, 0, leaf()), at(100, 0, leaf(), { flip: true }), at(0, -72, joy(86, GOLD))];
const moonWindow = () => [
  shape(oval(0, 0, 84), '#c9824a', { depth: 8 }),
  flat(oval(0, 0, 70), dawn),
  [
    [-40, -30],
    [36, 34],
    [-30, 40],
    [44, -26],
  ].map(([x, y]) => flat(oval(x, y, 3), '#ffffff')),
];
const moon = () => [
  at(0, 0, glow(70, { color: '#fff0a8' })),
  shape(oval(0, 0, 44), '#ffe27a', { depth: 9 }),
  flat(oval(-12, -10, 8), '#f2c95a', 0.7),
  flat(oval(14, 12, 11), '#f2c95a', 0.7),
  flat(oval(12, -20, 5), '#f2c95a', 0.7),
];
const night = () =>
  at(0, 95, windowFrame(160, 190, { view: [flat(rect(0, -150, 750, 1000), dawn)], panes: 1, cross: false }));
const drapes = (gap: number) => () => at(0, 100, curtain(176, 200, { color: RED, gap, tied: gap > 0.1 }));

// ------------------------------------------------------------ things

const bottle = (x: number) =>
  at(x, 0, [
    box(-14, -70, 28, 70, '#bfe8ff', { r: 9, depth: 6 }),
    box(-14, -48, 28, 22, '#3f9fe8', { r: 3, depth: 3 }),
    box(-8, -82, 16, 14, '#3f6fd0', { r: 4, depth: 3 }),
  ]);
const water = () => [floorShadow(110), [-30, 30, 0].map(bottle), flat(rect(-46, -30, 92, 18, 6), '#ffffff', 0.55)];
const durian = () => [
  floorShadow(90),
  at(0, -40, [
    ring(16, flat(polygon(-8, -34, 8, -34, 0, -50), '#8a9a3a')),
    shape(oval(0, 0, 39), '#b8c24f', { depth: 9 }),
    times(9, (i) =>
      at(((i % 3) - 1) * 22, (Math.floor(i / 3) - 1) * 20, shape(polygon(-7, 6, 7, 6, 0, -8), '#98a640', { depth: 3 })),
    ),
    box(-5, -58, 10, 18, '#8a6a3a', { r: 4, depth: 4 }),
  ]),
];
const dumbbell = () => [
  floorShadow(110),
  box(-40, -30, 80, 12, '#c8cee0', { r: 5, depth: 5 }),
  both([box(26, -50, 16, 50, '#5a6490', { r: 6, depth: 6 }), box(42, -44, 12, 40, '#7a86b8', { r: 5, depth: 5 })]),
];
const staff = () => [
  box(-9, -230, 18, 230, RED, { r: 6, depth: 6 }),
  [-230, -40].map((y) => box(-11, y, 22, 40, GOLD, { r: 7, depth: 6 })),
];
const dowry = () => [floorShadow(120), at(0, -46, chest(112)), at(0, -76, joy(34, '#fff0c0'))];
const rack = () => [
  floorShadow(90),
  both(line('M0 -8L34 0', '#a8743f', 9)),
  box(-6, -224, 12, 224, '#c98b52', { r: 5, depth: 5 }),
  line('M-44 -206H44', '#c98b52', 10),
  at(-30, -146, raised(icon('coat', 82))),
  at(32, -150, raised(icon('dress', 84))),
];
const plate = () => [
  shape(oval(0, 0, 46, 12), '#ffffff', { depth: 5 }),
  [-22, -6, 10, 24].map((x, i) => shape(oval(x, -8 - (i % 2) * 5, 10, 8), '#b8402f', { depth: 4 })),
];
const stool = () => [
  floorShadow(110),
  both(box(26, -40, 14, 40, '#a8743f', { r: 4, depth: 5 })),
  shape(rect(-48, -58, 96, 26, 13), '#ff9ab0', { depth: 9 }),
];
const shine = () => [flat(rect(-500, -820, 1000, 1640), fade('glow', '#ffd0dc', '#ff7f9a')), at(0, 0, rays(1100, 14))];

// ------------------------------------------------------------ the wedding party

const BLOND = CAST.xs.wear!.hair!;
const bride: Person = {
  ...unarmed(CAST.xs),
  wear: {
    hair: { style: 'updo', color: BLOND.color },
    trousers: { color: '#fff6f0', long: 0.5, trim: '#ffb8c8' },
    shirt: { color: '#ffffff', trim: '#ffd0dc', sleeve: 'puff' },
    tiara: {},
    earrings: {},
    pearls: {},
    shoes: { color: '#ff8fa8' },
  },
  spare: { skirt: { kind: 'skirt', color: '#ffffff', trim: '#ffc2d0', long: 0.9, flare: 60 } },
};
const bigDress = () => [
  shape(mirrored('0,-128! 30,-126 66,-84 112,-14 96,2 64,8 32,2 0,9'), '#ffffff', {
    depth: 15,
    over: both([line('M12 -116Q34 -60 46 4', '#f2dbe6', 4), line('M26 -110Q66 -56 84 -2', '#f2dbe6', 4)]),
  }),
  times(7, (i) => at(-84 + i * 28, -4 - (i % 2) * 8, shape(oval(0, 0, 8), '#ff9ab8', { depth: 3 }))),
];
const groom: Person = {
  ...unarmed(CAST.wfg),
  wear: { ...CAST.wfg.wear, trousers: { color: '#3a3050' }, jacket: { color: '#3a3050', inner: '#ffffff', trim: RED } },
};
const maid = (style: 'bob' | 'twintails', color: string): Person => ({
  build: 'woman',
  eyes: '#7a4a3a',
  wear: {
    hair: { style, color, trim: RED },
    dress: { color: '#ff9ac0', trim: '#ffffff', long: 0.5 },
    shoes: { color: '#ff6f9a' },
  },
});
const groomsman: Person = {
  ...CAST.bear,
  stance: 'stand',
  wear: { fur: CAST.bear.wear!.fur!, jacket: { cut: 'bow', color: '#3a3050', trim: RED } },
};
const goddess: Person = {
  ...unarmed(CAST.lady13),
  spare: {},
  wear: { ...CAST.lady13.wear, robe: { color: '#dfe6ff', trim: '#ffffff', inner: '#8fa0f0' }, hairpins: {} },
};

const { idle, shiver, win } = CLIPS;
/** Seconds for which the bride runs on the spot: her words can be read before she is through. */
const RUN_UP = 1.8;
const stride = (angle: number) => Array.from({ length: 18 }, (_, i) => [i * 0.2, i % 2 ? -angle : angle]).flat();
/** Runs to the door and through it. The room is deep, so she gets smaller. */
const run: Clip = {
  time: RUN_UP + 1.6,
  bones: {
    legL: { rotation: stride(34) },
    legR: { rotation: stride(-34) },
    armL: { rotation: stride(-46) },
    armR: { rotation: stride(46) },
    foreL: { rotation: [0, -60] },
    foreR: { rotation: [0, -60] },
    torso: { rotation: [0, -5] },
    root: {
      x: [0, 0, RUN_UP + 0.25, 0, RUN_UP + 1, -170, RUN_UP + 1.6, -170],
      y: [0, 0, RUN_UP + 0.25, 0, RUN_UP + 1, -400, RUN_UP + 1.6, -560],
      scaleX: [0, 1, RUN_UP + 0.25, 1, RUN_UP + 1, 0.85, RUN_UP + 1.6, 0.5],
      scaleY: [0, 1, RUN_UP + 0.25, 1, RUN_UP + 1, 0.85, RUN_UP + 1.6, 0.5],
    },
  },
  slots: feels({ eyes: 'angry', brows: 'angry', mouth: 'open' }),
  events: [[RUN_UP + 0.95, 'attack2']],
};
const sit: Clip = { ...idle, bones: { ...idle.bones, ...CLIPS.sit.bones } };

export default pictures(
  {
    'texture/room': backdrop(room, { w: ROOM_WIDTH }),
    'texture/doorway': piece(doorway),
    'texture/jamb': standing(jamb),
    'texture/men': standing(men),
    'texture/moonWindow': piece(moonWindow),
    'texture/window': piece(night),
    'texture/curtainClosed': piece(drapes(0)),
    'texture/curtainOpen': piece(drapes(0.72)),
    'texture/table': standing(() => [table(250, 116, { cloth: RED }), at(0, -52, joy(64, GOLD))]),
    'texture/plate': piece(plate),
    'texture/stool': standing(stool),
    'texture/kuangquanshui': standing(water),
    'texture/liuliang': standing(durian),
    'texture/yaling': standing(dumbbell),
    'texture/jinggubang': standing(staff),
    'texture/jiazhuang': standing(dowry),
    'texture/yijia': standing(rack),
    'texture/yueliang': piece(moon),
    'texture/qunzi': standing(bigDress),
    'texture/spikes': piece(() =>
      [
        [-62, 12, -24],
        [-30, -16, -10],
        [4, 16, 4],
        [36, -12, 12],
        [66, 14, 26],
      ].map(([x, y, rotate]) =>
        at(x, y, [shape('M-13 12L0 -20L13 12Z', '#b8b04a', { depth: 5 }), line('M-18 14Q0 4 18 14', '#ffffff', 6)], {
          rotate,
        }),
      ),
    ),
    'texture/shine': frame(1000, 1640, shine, { scale: 1 }),
    'texture/heart': piece(() => raised(icon('red-heart', 640)), { scale: 1 }),
  },
  {
    'spine/groom': skeleton(groom, { idle: knocking }),
    'spine/bride': skeleton(() => figure(bride), {
      idle1: breathing({}, { mouth: 'smile' }),
      idle2: { ...shiver, slots: feels({ eyes: 'wide', brows: 'up', mouth: 'o' }) },
      run,
    }),
    'spine/mother': skeleton(CAST.xm, { idle }),
    'spine/maid1': skeleton(maid('bob', '#3a2a33'), { idle: sit }),
    'spine/maid2': skeleton(maid('twintails', '#8a4a2b'), { idle }),
    'spine/brother': skeleton(CAST.boy, { idle }),
    'spine/goddess': skeleton(goddess, { idle1: idle, idle2: breathing({}, HAPPY) }),
    'spine/groomsman': skeleton(groomsman, { idle }),
    'spine/groomEnd': skeleton(groom, { win }),
    'spine/brideEnd': skeleton(
      {
        ...bride,
        spare: {},
        wear: { ...bride.wear, skirt: { color: '#ffffff', trim: '#ffc2d0', long: 0.9, flare: 60 } },
      },
      { win },
    ),
  },
);
