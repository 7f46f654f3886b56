import { attach } from '#art/figures/attach';
import { figure } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { chandelier, sofa, frame as windowFrame } from '#art/furniture';
import { icon, standing as standingIcon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  glow,
  greyed,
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
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { bushes, sky } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing, CAST, feels, headOf, unarmed } from '../kinds/dragtarget/art/faces.ts';

const WALL = '#b5a5e6';
const WOOD = '#b07650';
const STEEL = '#a9b8d8';

// ------------------------------------------------------------ a house with many weak points

const night = [sky('night', { y: 700 }), bushes(620, '#3f5a8a')];
const roofHole = 'M-92 -46L-40 -56L10 -44L66 -54L96 -8L74 40L14 52L-44 40L-98 34L-80 -6Z';
const house = () =>
  room(
    {
      back: roomWall('wallpaper', WALL, { ink: '#c9bbf2' }),
      ground: roomFloor('boards', '#a8785c'),
      side: '#9a8ad0',
      ceiling: '#8a78b8',
      skirting: '#e9dffb',
      shade: ['#4a3a86', 0.45],
    },
    [
      // the roof slopes down to the wall
      flat(polygon(-125, -150, 875, -150, 875, 300, -125, 300), fade('down', dark(WOOD, 0.35), WOOD)),
      times(13, (i) => line(`M${-90 + i * 80} -150L${-110 + i * 81} 300`, dark(WOOD, 0.3), 5, 0.7)),
      shape(rect(-140, 290, 1030, 26, 8), light(WOOD, 0.2), { depth: 8 }),
      at(300, 232, [
        flat(roofHole, '#2b3a7a'),
        at(-30, -12, icon('crescent-moon', 46)),
        flat(oval(42, 10, 3), '#ffffff'),
        flat(oval(20, -24, 2.5), '#ffffff'),
      ]),
      at(140, 572, windowFrame(150, 150, { view: night, panes: 1, cross: false, color: '#f3eaff' })),
      at(375, 702, [
        box(-94, -252, 188, 252, '#f3eaff', { r: 10, depth: 10 }),
        flat(rect(-76, -236, 152, 236), fade('down', '#2b3a7a', '#5a5fb0')),
        flat(oval(46, -206, 12), '#ffe9a0'),
      ]),
      at(675, 702, [
        box(-82, -222, 164, 222, '#f3eaff', { r: 10, depth: 8 }),
        flat(rect(-68, -208, 136, 208), '#8fd3e0'),
      ]),
      // the cellar
      at(345, 960, [flat(oval(0, 0, 92, 34), dark(WOOD, 0.5)), flat(oval(0, 5, 80, 27), '#2a1f45')]),
      // the money lies on a table
      flat(rect(18, 1056, 714, 268, 30), '#3a2a56', 0.35),
      shape(rect(18, 1044, 714, 268, 28), '#d59a5b', { depth: 14 }),
      times(3, (i) => line(`M40 ${1112 + i * 66}H710`, dark('#d59a5b', 0.14), 5, 0.7)),
    ],
  );

const boards = (color: string) => [
  at(0, -44, box(-86, -17, 172, 34, color, { r: 6, depth: 7 }), { rotate: -6 }),
  at(0, 2, box(-86, -17, 172, 34, light(color, 0.1), { r: 6, depth: 7 }), { rotate: 4 }),
  at(0, 48, box(-86, -17, 172, 34, color, { r: 6, depth: 7 }), { rotate: -3 }),
  both([-48, 0, 46].map((y) => flat(oval(74, y, 5), '#6a5a7a'))),
];
const cracks = 'M-8 -46L4 -20L-18 -4L6 14L-10 44M4 -20L36 -30M-18 -4L-46 2M6 14L40 26M-10 44L-30 54';
const crack = () => [
  flat(oval(0, 0, 60, 50), dark(WALL, 0.12), 0.8),
  line(cracks, dark(WALL, 0.5), 6),
  line('M-40 -34l-16 -12M40 40l16 10', dark(WALL, 0.4), 4),
];
const meter = (fresh: boolean) => [
  box(-42, -52, 84, 104, fresh ? '#6fd08a' : '#b8a890', { r: 10, depth: 9 }),
  flat(rect(-30, -38, 60, 36, 6), fresh ? '#eafff0' : '#d8ceb8'),
  fresh ? line('M-18 -20L-4 -10L18 -32', '#1f9a3c', 7) : line('M-20 -12L2 -30', '#e8453c', 5),
  at(0, 24, icon('high-voltage', 38)),
  !fresh && line('M-42 30q-20 8 -12 28M42 10q22 4 14 26', '#e8453c', 5),
];
const wallHole = () => [
  flat('M-62 -50L-20 -66L30 -58L64 -30L58 30L70 54L10 68L-40 58L-68 20Z', dark(WALL, 0.55)),
  meter(false),
];
const burnt = () => [
  flat('M-62 -50L-20 -66L30 -58L64 -30L58 30L70 54L10 68L-40 58L-68 20Z', dark(WALL, 0.55)),
  greyed(meter(false)),
  at(4, -34, icon('fire', 74)),
];

const fridge = (golden: boolean) => {
  const color = golden ? '#ffcf4a' : '#c8d4d8';
  return [
    floorShadow(110),
    box(-46, -172, 92, 172, color, { r: 12, depth: 11 }),
    line('M-44 -112H44', dark(color, 0.25), 5),
    line('M-32 -150V-128M-32 -96V-62', dark(color, 0.35), 7),
    golden
      ? at(12, -60, icon('crown', 44))
      : [flat(oval(18, -38, 16, 9), '#b07a5a', 0.7), flat(oval(-8, -18, 10, 6), '#b07a5a', 0.6)],
  ];
};
const screen = (large: boolean) =>
  large
    ? [
        floorShadow(170),
        box(-16, -40, 32, 36, '#4a4468', { r: 6 }),
        box(-92, -146, 184, 112, '#3a3558', { r: 10, depth: 8 }),
        flat(rect(-82, -136, 164, 92, 4), fade('corner', '#ff8fb0', '#ffcf6a', '#6fd0f0')),
        at(0, -90, icon('video-game', 66)),
      ]
    : [greyed(standingIcon('television', 106))];
const lamps = (rich: boolean) =>
  rich
    ? chandelier(150, 46)
    : [
        line('M0 0V44', '#5a4a6a', 5),
        glow(70, { color: '#ffe27a', strength: 0.4 }),
        at(0, 62, icon('light-bulb', 44), { rotate: 180 }),
      ];
const plant = (rich: boolean) =>
  rich
    ? [
        standingIcon('deciduous-tree', 150),
        [
          [-34, -96],
          [30, -112],
          [0, -70],
          [-6, -128],
          [44, -74],
        ].map(([x, y]) => shape(oval(x, y, 10), GOLD, { depth: 4, shine: 0.9 })),
      ]
    : [standingIcon('wilted-flower', 92)];
const tank = (rich: boolean) => {
  const [w, h] = rich ? [134, 104] : [72, 54];
  return [
    floorShadow(w * 1.1),
    flat(rect(-w / 2, -h, w, h, 14), '#d8f4ff', 0.9),
    flat(rect(-w / 2 + 5, -h * 0.78, w - 10, h * 0.72, 10), fade('down', '#8fdcff', '#4fb4ee')),
    rich && at(30, -8, standingIcon('castle', 60, { shadow: false })),
    at(rich ? -26 : 0, -h * 0.42, icon('tropical-fish', rich ? 50 : 36)),
    line(`M${-w / 2 + 12} ${-h * 0.85}V${-h * 0.4}`, '#ffffff', 5, 0.8),
  ];
};
const goldenTub = () => [
  floorShadow(130),
  shape(mirrored('0,-56! 58,-56! 50,-14 30,0 0,2'), GOLD, { depth: 11, shine: 0.9 }),
  times(7, (i) => flat(oval(-44 + i * 15, -62 - (i % 2) * 8, 13), '#ffffff')),
  at(0, -92, icon('crown', 40)),
];
const curtain = (open: boolean) =>
  (open ? [-1, 1] : [-1, 0, 1]).flatMap((side) =>
    times(open ? 2 : 3, (i) => {
      const x = open ? side * (62 - i * 13) - 7 : side * 45 - 22 + i * 15;
      return box(x, -208, 15, 206, i % 2 ? '#ff9ac0' : '#ff7fae', { r: 6, depth: 4 });
    }),
  );
const lid = (steel: boolean) => [
  shape(oval(0, 0, 90, 33), steel ? STEEL : '#c08a58', { depth: 8 }),
  steel
    ? [
        flat(oval(0, -2, 66, 22), light(STEEL, 0.4)),
        times(8, (i) =>
          flat(oval(76 * Math.cos((i * Math.PI) / 4), 26 * Math.sin((i * Math.PI) / 4), 5, 3.5), dark(STEEL, 0.3)),
        ),
        at(0, -4, icon('locked', 40)),
      ]
    : [line('M-40 -28V28M0 -32V32M40 -28V28', dark('#c08a58', 0.35), 5), line('M-74 4L-58 12L-66 20', '#3a2a40', 6)],
];
const planks = () => [
  at(-20, -20, box(-96, -13, 170, 26, '#c08a58', { r: 5, depth: 6 }), { rotate: -9 }),
  at(12, 24, box(-86, -13, 160, 26, '#a8724a', { r: 5, depth: 6 }), { rotate: 7 }),
];
const steelRoof = () => [
  shape(rect(-116, -66, 232, 132, 12), STEEL, { depth: 9 }),
  times(5, (i) => line(`M${-76 + i * 38} -58V58`, dark(STEEL, 0.16), 5)),
  both([-52, 52].map((y) => flat(oval(100, y, 6), dark(STEEL, 0.35)))),
  at(0, 0, icon('umbrella', 60)),
];
const peeping = (upsideDown: boolean) =>
  at(0, 0, headOf(CAST.ogre, { eyes: 'happy', mouth: 'open', brows: 'up' }), {
    scale: 0.95,
    rotate: upsideDown ? 180 : 0,
  });
const shards = () => [
  flat('M-75 -75L-30 -40L-75 -10ZM75 -75L40 -30L75 10ZM-75 75L-40 40L0 75ZM75 75L50 36L10 75Z', '#d8f0ff', 0.85),
  at(0, 62, peeping(false), { scale: 0.82 }),
];
const brokenBoard = () => [
  at(0, -50, box(-16, -60, 32, 120, '#c9824a', { r: 5, depth: 7 }), { rotate: 32 }),
  at(24, -8, box(-44, -12, 88, 24, '#b8743f', { r: 5, depth: 6 }), { rotate: -14 }),
];
const bills = () => [
  at(5, 7, icon('yen-banknote', 92), { rotate: 7 }),
  raised(at(0, -4, icon('yen-banknote', 96), { rotate: -5 })),
];

// ------------------------------------------------------------ door and monster

const oldDoor = () => {
  const color = '#c9824a';
  return [
    box(-74, -232, 148, 34, color, { r: 6, depth: 7 }),
    both(box(42, -204, 32, 92, color, { r: 4, depth: 6 })),
    box(-74, -118, 148, 118, color, { r: 6, depth: 9 }),
    box(-56, -98, 112, 80, dark(color, 0.12), { r: 8, depth: 6 }),
    line('M-40 -80L-20 -60L-34 -40', dark(color, 0.5), 5),
    shape(oval(58, -126, 9), GOLD, { depth: 5 }),
  ];
};
const steelDoor = () => [
  box(-74, -232, 148, 232, STEEL, { r: 8, depth: 11 }),
  [-196, -96, -28].map((y) => box(-62, y - 12, 124, 24, light(STEEL, 0.3), { r: 6, depth: 5 })),
  both([-196, -96, -28].map((y) => flat(oval(52, y, 5), dark(STEEL, 0.4)))),
  at(0, -146, icon('shield', 66)),
  shape(oval(56, -62, 10), GOLD, { depth: 5 }),
];
const frontDoor = () => {
  const doll = puppet({ '1a': { art: oldDoor() }, '1b': { art: steelDoor() } });
  doll.slots = doll.slots.filter(({ name }) => name !== 'shadow');
  return doll;
};
const shaken: Clip = {
  time: 0.4,
  bones: { whole: { x: [0, 0, 0.06, 7, 0.14, -6, 0.24, 4, 0.4, 0], rotation: [0, 0, 0.06, 1.6, 0.14, -1.4, 0.4, 0] } },
};
const partyHat = (): Art => [
  shape('M-26 0L0 -62L26 0Q0 10 -26 0Z', '#ff5a6e', { depth: 6 }),
  flat(oval(0, -62, 9), '#ffe27a'),
];
const monster = () => attach(figure(CAST.ogre), 'tou2', partyHat(), { on: 'head', y: -100 });
const blow = (time: number, hit: number, force: number): Clip => ({
  time,
  loop: true,
  bones: {
    whole: {
      scaleX: [0, 1, hit - 0.1, 1, hit, 1 + force, time, 1],
      scaleY: [0, 1, hit - 0.1, 1, hit, 1 + force, time, 1],
    },
    armR: { rotation: [0, 0, hit - 0.2, -130, hit, -60, time, 0] },
    foreR: { rotation: [0, 0, hit - 0.2, -40, hit, -50, time, 0] },
    head: { rotation: [0, -3, hit, 4, time, -3] },
  },
  slots: feels({ eyes: 'open', brows: 'angry', mouth: 'smile' }),
  events: [[hit, 'attack']],
});
const dance: Clip = {
  ...CLIPS.win,
  bones: { ...CLIPS.win.bones, root: { scaleX: [0, 1.22], scaleY: [0, 1.22], y: [0, 26] } },
};

export default pictures(
  {
    'texture/house': backdrop(house, { w: ROOM_WIDTH }),
    'texture/boards': piece(() => boards('#c08a58')),
    'texture/shutter': piece(() => boards(STEEL)),
    'texture/glass': piece(() => [
      flat(rect(-75, -75, 150, 150), '#bfe4ff', 0.28),
      line('M-20 -75L4 -20L-30 10M4 -20L50 0', '#ffffff', 4, 0.85),
    ]),
    'texture/crack': piece(crack),
    'texture/poster': piece(() => [
      box(-74, -78, 148, 156, '#ffe0ec', { r: 8, depth: 6 }),
      times(9, (i) => at(-46 + (i % 3) * 46, -50 + Math.floor(i / 3) * 50, icon('cherry-blossom', 32))),
    ]),
    'texture/oldMeter': piece(wallHole),
    'texture/newMeter': piece(() => meter(true)),
    'texture/burntMeter': piece(burnt),
    'texture/5a': standing(() => greyed(sofa(190, { color: '#b59a8a', pillow: '#a8a08a' }))),
    'texture/5b': standing(() => sofa(206, { color: '#d63a6c', pillow: GOLD })),
    'texture/6a': standing(() => screen(false)),
    'texture/6b': standing(() => screen(true)),
    'texture/7a': standing(() => fridge(false)),
    'texture/7b': standing(() => fridge(true)),
    'texture/8a': piece(() => lid(false)),
    'texture/8b': piece(() => lid(true)),
    'texture/9a': standing(() => lamps(false)),
    'texture/9b': standing(() => lamps(true)),
    'texture/10a': standing(() => plant(false)),
    'texture/10b': standing(() => plant(true)),
    'texture/11a': standing(() => greyed(standingIcon('bathtub', 112))),
    'texture/11b': standing(goldenTub),
    'texture/curtain': standing(() => curtain(false)),
    'texture/openCurtain': standing(() => curtain(true)),
    'texture/carton': standing(() => standingIcon('package', 96)),
    'texture/12a': standing(() => tank(false)),
    'texture/12b': standing(() => tank(true)),
    'texture/planks': piece(planks),
    'texture/steelRoof': piece(steelRoof),
    'texture/inWindow': piece(shards),
    'texture/inRoof': standing(() => peeping(true)),
    'texture/brokenBoard': piece(brokenBoard),
    'texture/bill': piece(bills),
    'texture/hammer': piece(() => raised(icon('hammer', 120))),
  },
  {
    'spine/door': skeleton(frontDoor, { still: { time: 1 }, go: shaken }),
    'spine/monster': skeleton(monster, {
      idle: blow(1.7, 0.7, 0.06),
      attack: { ...blow(1.4, 0.8, 0.2), loop: false },
      fail: dance,
    }),
    'spine/owner': skeleton(unarmed(CAST.lady05), {
      waits: breathing({}, { eyes: 'wide', brows: 'sad', mouth: 'small' }),
      scared: 'shiver',
      safe: 'win',
    }),
  },
);
