import { attach } from '#art/figures/attach';
import { draw, figure, type Person } from '#art/figures/figure';
import { counter, door, lamp, shelf, sofa, frame as windowFrame } from '#art/furniture';
import { icon, standing as standingIcon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clear,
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
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { hills, sky } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing, CAST, type Face, HAPPY, headOf, rubbing, unarmed } from '../kinds/dragtarget/art/faces.ts';

const LAZY: Person = {
  ...unarmed(CAST.heroPoor),
  spare: undefined,
  wear: {
    hair: { style: 'spiky', color: '#5a3526' },
    trousers: { color: '#7fb4e8', print: 'dots' },
    shirt: { color: '#a9d4f7', trim: '#ffffff', print: 'dots' },
    shoes: { color: '#ff9fb4' },
  },
};

// ------------------------------------------------------------ a flat with an upper floor

const view = [
  sky('day', { y: 560, clouds: 2 }),
  hills(480, '#a9dfb8', { height: 90 }),
  flat(rect(0, 560, 750, 200), '#8fd07a'),
];
const machine = () => [
  floorShadow(120),
  box(-52, -112, 104, 112, '#f6f8ff', { r: 12, depth: 9 }),
  flat(rect(-42, -104, 84, 18, 6), '#cfdaf2'),
  flat(oval(30, -95, 5), '#ff7a6b'),
  shape(oval(0, -46, 34), '#b8c6e6', { depth: 6 }),
  flat(oval(0, -46, 26), fade('down', '#bfeaff', '#5cb8f0')),
  flat(oval(-8, -56, 8, 6), '#ffffff', 0.8),
];
const flatHome = () =>
  room(
    {
      back: roomWall('paint', '#a5ddd0'),
      ground: roomFloor('boards', '#e0b07a'),
      side: '#d9b48c',
      ceiling: '#fff3dc',
      skirting: '#fff3dc',
      shade: ['#7fa8a8', 0.35],
    },
    [
      // upstairs
      flat(rect(-125, 128, 1000, 340), '#ffd7a8'),
      times(17, (i) => flat(rect(-115 + i * 60, 128, 26, 340), '#ffe0b8')),
      at(112, 402, windowFrame(112, 160, { view, panes: 1, cross: false })),
      at(245, 116, lamp(70, 118, { color: '#8a93b8', shine: '#ffd7a8' })),
      at(
        565,
        468,
        shelf(124, 176, [
          ['books', 'trophy'],
          ['books', 'teddy-bear'],
        ]),
      ),
      shape(rect(-140, 466, 1030, 28, 8), '#b8743f', { depth: 9 }),
      flat(rect(-125, 494, 1000, 22), clear('#2a1450', 0.14)),
      // downstairs
      at(100, 640, [box(-62, -108, 150, 62, '#fff3dc', { r: 8, depth: 8 }), line('M13 -104V-50', '#d8c0a0', 4)]),
      at(665, 702, [
        box(-72, -194, 144, 194, '#fff3dc', { r: 8, depth: 8 }),
        flat(rect(-56, -178, 112, 178), fade('down', '#8a93c8', '#c5cdf0')),
      ]),
      // jobs on the floor
      at(222, 1016, machine()),
      flat(oval(365, 1034, 66, 15), '#8fd8f7', 0.9),
      flat(oval(348, 1030, 26, 5), '#ffffff', 0.8),
      // the bed for fourteen men
      flat(rect(22, 1056, 706, 268, 40), '#5a4a8a', 0.25),
      shape(rect(22, 1046, 706, 266, 38), '#6f8fe0', { depth: 14 }),
      line(rect(40, 1064, 670, 230, 28), '#a9c0ff', 5, 0.8),
    ],
  );
const sleeper = () => [
  shape(rect(-46, -58, 92, 72, 22), '#ffffff', { depth: 8 }),
  at(0, 14, headOf(LAZY, { eyes: 'closed', brows: 'calm', mouth: 'small' }), { scale: 0.5 }),
  shape('M-48 10Q0 -2 48 10V46Q48 58 36 58H-36Q-48 58 -48 46Z', '#ffb84d', { depth: 9 }),
  flat('M-48 10Q0 -2 48 10V20Q0 8 -48 20Z', '#fff3dc'),
];

// ------------------------------------------------------------ things

const bag = () => [
  floorShadow(70),
  shape(mirrored('0,-58 12,-54 34,-36 38,-10 26,2 0,4'), '#5d5a86', { depth: 9 }),
  shape(mirrored('0,-56 8,-58 20,-76! 0,-70'), '#5d5a86', { depth: 5 }),
  line('M-10 -56H10', '#ffc83d', 5),
  line('M-18 -34Q-22 -20 -18 -8', '#8f8cb8', 5),
];
const cat = () => draw(figure({ build: 'pet', beast: 'cat', wear: { fur: {} } }), { clip: 'idle' });
const cushion = (messy: boolean) => [
  floorShadow(130),
  shape(mirrored('0,-34 50,-34 62,-18 54,2 0,6'), messy ? '#c98fa8' : '#ff8fb0', { depth: 9 }),
  flat(oval(0, -26, 42, 10), messy ? '#a8738c' : '#ffd0de'),
  messy && [
    at(-34, -34, icon('yarn', 44)),
    at(30, -30, icon('fish', 38), { rotate: 40 }),
    line('M-20 -22Q10 -60 40 -14T70 -4', '#ff6b5e', 4),
  ],
];
const stink = (x: number) => line(`M${x} -66q-8 -10 0 -20t0 -20`, '#8fc04a', 5, 0.9);
const litter = () => [
  floorShadow(84),
  flat(oval(0, -7, 46, 11), '#a89480', 0.9),
  ...[
    [-30, -16, 40],
    [4, -24, 46],
    [34, -13, 38],
  ].map(([x, y, size]) => at(x, y, icon('fallen-leaf', size))),
];
const smellySocks = () => [
  floorShadow(110),
  at(-22, -26, icon('socks', 56), { rotate: -30 }),
  at(24, -24, icon('socks', 56, { hue: 120 }), { rotate: 24 }),
  at(0, -44, icon('socks', 56, { hue: 220 })),
  [-24, 4, 30].map(stink),
];
const mop = () => [line('M0 56V-70', '#c98b52', 7), shape(mirrored('0,40 14,42 26,76 0,82'), '#ffffff', { depth: 6 })];
const broom = () => [
  line('M0 40V-74', '#c98b52', 8),
  shape(mirrored('0,26 16,30 30,76! 0,80!'), '#ffc23d', { depth: 7 }),
  line('M-17 40H17', '#e8453c', 6),
];
const bowl = () => [
  shape(mirrored('0,-9! 27,-9! 20,8 10,12! 0,12'), '#ffffff', { depth: 5 }),
  flat(rect(-24, -4, 48, 4), '#5cb8f0'),
];
const suds = () =>
  [-30, -12, 8, 26, -20, 16].map((x, i) => [
    flat(oval(x, -(i % 3) * 12, 13 - (i % 2) * 3), '#ffffff'),
    flat(oval(x - 3, -4 - (i % 3) * 12, 4), '#cfeeff'),
  ]);
const cupboardDoor = () => [
  box(-42, -38, 84, 76, light('#ff9a6b', 0.12), { r: 10, depth: 8 }),
  box(-30, -6, 10, 30, '#ffc83d', { r: 5, depth: 4 }),
];
const darkCupboard = () => [
  flat(rect(-42, -38, 84, 76, 8), '#5a3a50'),
  both([flat(oval(13, -2, 9, 11), '#ffe27a'), flat(oval(13, -2, 3, 9), '#3a2233')]),
];
const grime = () => [
  flat(rect(-56, -80, 112, 160), '#8a7350', 0.5),
  ...[
    [-34, -56, 9],
    [-20, -44, 5],
    [26, -34, 12],
    [40, -18, 5],
    [-30, 6, 7],
    [10, 24, 10],
    [-8, 34, 4],
    [-36, 52, 11],
    [34, 58, 7],
  ].map(([x, y, r]) => flat(oval(x, y, r), '#5f4630', 0.7)),
];
const deadBulb = () => [
  flat(oval(0, 0, 21, 5), '#3f3d5c'),
  shape(oval(0, 15, 15), '#8b8ea6', { depth: 4 }),
  line('M-4 4l8 8l-9 5l7 9', '#3f3d5c', 3),
];
const dirtyBowls = () =>
  [
    [-34, 0, 0],
    [-32, -16, 6],
    [-35, -32, -5],
    [28, 0, 0],
    [31, -16, -8],
  ].map(([x, y, rotate]) =>
    at(x, y, [bowl(), flat(oval(-6, 3, 9, 4), '#9a6a3c'), flat(oval(10, -1, 6, 3), '#9a6a3c')], { rotate }),
  );
const crooked = () => at(0, 0, raised(icon('framed-picture', 78)), { rotate: 24 });

// ------------------------------------------------------------ a man for every job

const job = (
  tool: string | null,
  bones: Clip['bones'],
  face: Face = { brows: 'sad', mouth: 'wavy' },
  time = 0.6,
): Clip => ({
  ...CLIPS.idle,
  time,
  bones,
  slots: { ...breathing({}, { eyes: 'open', ...face }).slots, ...(tool && { [tool]: { alpha: [0, 1] } }) },
});
const CARRY = CLIPS.carry.bones;
const BOTH_UP: Clip['bones'] = {
  armL: { rotation: [0, 138] },
  armR: { rotation: [0, -138] },
  foreL: { rotation: [0, 14] },
  foreR: { rotation: [0, -14] },
};

const worker = () => {
  const doll = figure(LAZY);
  const inHand = (name: string, art: Art) => attach(doll, name, art, { on: 'handR' });
  inHand('tea', at(0, -18, icon('teacup-without-handle', 50)));
  inHand('fan', at(0, -26, icon('folding-hand-fan', 78)));
  inHand('sponge', icon('sponge', 50));
  inHand('duster', at(0, -24, icon('feather', 70)));
  inHand('bulb', [glow(60, { color: '#ffe27a', strength: 0.8 }), at(0, -26, icon('light-bulb', 56), { rotate: 180 })]);
  inHand('mop', at(0, 0, mop(), { scale: 1.5 }));
  inHand('sock', at(0, 24, icon('socks', 62)));
  inHand('broom', at(0, 0, broom(), { scale: 1.5 }));
  attach(doll, 'laundry', [at(0, -14, icon('t-shirt', 62)), at(0, 14, icon('basket', 86))], { on: 'torso', y: -16 });
  attach(doll, 'picture', raised(icon('framed-picture', 130)), { on: 'torso', y: -212, behind: true });
  attach(doll, 'bag1', at(0, 62, bag()), { on: 'handL' });
  attach(doll, 'bag2', at(0, 62, bag()), { on: 'handR' });
  attach(doll, 'mao1', at(0, 26, cat(), { scale: 0.95 }), { on: 'torso', y: -2, alpha: 1 });
  return doll;
};
const noCat = () => {
  const doll = worker();
  doll.slots = doll.slots.filter(({ name }) => name !== 'mao1');
  return doll;
};
const yawns = breathing({}, { eyes: 'sly', brows: 'sad', mouth: 'o' });

export default pictures(
  {
    'texture/home': backdrop(flatHome, { w: ROOM_WIDTH }),
    'texture/frontDoor': standing(() => door(112, 178, { color: '#d8643c' })),
    'texture/sofa': standing(() => sofa(250, { color: '#ff8f7a' })),
    'texture/counter': standing(() => [
      counter(212, 104, { color: '#ff9a6b', doors: 2 }),
      flat(rect(10, -90, 84, 76, 8), '#5a3a50'),
    ]),
    'texture/cupboardDoor': piece(cupboardDoor),
    'texture/darkCupboard': piece(darkCupboard),
    'texture/cat': piece(cat),
    'texture/tail': standing(() => [
      line('M0 0q-30 10 -34 42t-30 30', '#e8873a', 17),
      line('M-28 34l-12 4M-42 54l-10 -6', '#a8552a', 6),
    ]),
    'texture/catBed': standing(() => cushion(false)),
    'texture/messyBed': standing(() => cushion(true)),
    'texture/litter': standing(litter),
    'texture/socks': standing(smellySocks),
    'texture/bag': standing(bag),
    'texture/broom': piece(broom),
    'texture/bowl': piece(bowl),
    'texture/suds': piece(suds),
    'texture/crooked': piece(crooked),
    'texture/grime': piece(grime),
    'texture/deadBulb': piece(deadBulb),
    'texture/cobweb': piece(() => icon('spider-web', 76)),
    'texture/dirtyBowls': piece(dirtyBowls),
    'texture/ladder': standing(() => standingIcon('ladder', 92)),
    'texture/sleeper': piece(sleeper),
  },
  {
    'spine/man': skeleton(noCat, {
      sleeps: 'sleep',
      yawns,
      massage: job(null, {
        armL: { rotation: [0, 20, 0.3, 34, 0.6, 20] },
        foreL: { rotation: [0, -96, 0.3, -110, 0.6, -96] },
        armR: { rotation: [0, -34, 0.3, -20, 0.6, -34] },
        foreR: { rotation: [0, -110, 0.3, -96, 0.6, -110].map((angle, i) => (i % 2 ? -angle : angle)) },
      }),
      tea: job('tea', rubbing('hold', 6, 1.6), HAPPY, 1.6),
      fan: job('fan', rubbing('hold', 34)),
      wipe: job('sponge', rubbing('high', 40)),
      wash: job('sponge', { ...rubbing('hold', 26, 0.3), foreL: { rotation: [0, -80] } }, undefined, 0.3),
      laundry: job('laundry', { ...CARRY, whole: { rotation: [0, -3, 0.6, 3, 1.2, -3] } }, undefined, 1.2),
      dust: job('duster', rubbing('high', 46)),
      mop: job('mop', rubbing('hold', 30, 0.9), undefined, 0.9),
      picture: job('picture', { ...BOTH_UP, whole: { rotation: [0, -2, 0.9, 2, 1.8, -2] } }, HAPPY, 1.8),
      bulb: job('bulb', rubbing('high', 8, 1.2), HAPPY, 1.2),
      sock: job(
        'sock',
        {
          ...rubbing('high', 6),
          head: { rotation: [0, -10] },
          armL: { rotation: [0, 20] },
          foreL: { rotation: [0, -140] },
        },
        { eyes: 'pain', brows: 'sad', mouth: 'wavy' },
      ),
    }),
    'spine/doorman': skeleton(noCat, {
      sleeps: 'sleep',
      waits: yawns,
      beiyong2: { ...yawns, slots: { ...yawns.slots, bag1: { alpha: [0, 1] } } },
      idle: {
        ...yawns,
        bones: { ...yawns.bones, whole: { rotation: [0, -3, 1.2, 3, 2.4, -3] } },
        slots: { ...breathing({}, HAPPY).slots, bag1: { alpha: [0, 1] }, bag2: { alpha: [0, 1] } },
      },
    }),
    'spine/sweeper': skeleton(noCat, {
      sleeps: 'sleep',
      waits: yawns,
      idle2: job('broom', rubbing('hold', 40, 0.8), undefined, 0.8),
    }),
    'spine/catman': skeleton(worker, { sleeps: 'sleep', idle: breathing(CARRY, HAPPY) }),
    'spine/girl': skeleton(unarmed(CAST.lady02, { stance: 'sit' }), {
      idle1: breathing(
        {
          armL: { rotation: [0, 10] },
          armR: { rotation: [0, -10] },
          foreL: { rotation: [0, -84] },
          foreR: { rotation: [0, 84] },
        },
        { eyes: 'sly', brows: 'calm', mouth: 'small' },
      ),
      idle2: {
        ...CLIPS.talk,
        bones: { ...CLIPS.talk.bones, armL: { rotation: [0, 36] }, foreL: { rotation: [0, -92] } },
        slots: { ...CLIPS.talk.slots, brows: { picture: [0, 'angry'] } },
      },
    }),
  },
);
