import { attach } from '#art/figures/attach';
import { draw, type Figure, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { board, frame as windowFrame } from '#art/furniture';
import { type IconName, icon, standing as standingIcon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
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
  ring,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { hills, sky } from '#art/scenery';
import { rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';
import { breathing, CAST, type Face, feels, HAPPY, rubbing, unarmed } from '../kinds/dragtarget/art/faces.ts';

const MUD = '#9a6a42';

// ------------------------------------------------------------ the bath house

const locker = (color: string) => [
  box(-38, -116, 76, 112, color, { r: 8, depth: 7 }),
  times(3, (i) => line(`M-18 ${-96 + i * 10}H18`, dark(color, 0.2), 4)),
  flat(oval(24, -54, 5), '#ffc83d'),
];
const house = () =>
  room(
    {
      back: roomWall('tiles', '#a6deec', { size: 62 }),
      ground: roomFloor('tiles', '#d8f0f2', { second: '#b5dfe6' }),
      side: '#86c8da',
      ceiling: '#eafafd',
      skirting: '#f4fdff',
      shade: ['#5fa0c0', 0.35],
    },
    [
      at(200, 262, board('大妈搓澡', 250, 76, { color: '#ff8f6b' })),
      at(
        476,
        352,
        windowFrame(220, 118, { view: [sky('day', { y: 700, clouds: 3 }), hills(560, '#a9dfb8', { height: 120 })] }),
      ),
      at(96, 330, [
        line('M-50 0H58', '#e8eef8', 8),
        [
          ['#ff9fb0', -34],
          ['#ffd36a', 4],
          ['#8fd8a8', 42],
        ].map(([color, x]) => at(Number(x), 0, box(-16, -4, 32, 62, String(color), { r: 6, depth: 5 }))),
      ]),
      // behind the curtain
      at(405, 702, [
        box(-94, -262, 188, 262, '#ffffff', { r: 10, depth: 10 }),
        flat(rect(-76, -244, 152, 244), fade('down', '#f7c79a', '#ffe2b8')),
        box(-76, -92, 152, 14, '#c98b52', { r: 4, depth: 5 }),
      ]),
      at(606, 702, [
        locker('#ff9fb0'),
        at(84, 0, locker('#ffd36a')),
        at(0, -120, locker('#8fd8a8')),
        at(84, -120, locker('#a9b8f0')),
      ]),
      at(560, 760, standingIcon('bucket', 74)),
      at(690, 800, standingIcon('duck', 60)),
      flat(oval(250, 900, 200, 26), '#9fdcf2', 0.6),
      flat(oval(560, 985, 70, 12), '#9fdcf2', 0.6),
      flat(rect(22, 1070, 706, 246, 36), '#3a6a86', 0.25),
      shape(rect(22, 1058, 706, 246, 34), '#f4c48a', { depth: 13 }),
      times(4, (i) => line(`M44 ${1106 + i * 48}H706`, dark('#f4c48a', 0.12), 4, 0.8)),
    ],
  );
const FOLDS = 9;
const curtain = () => [
  times(FOLDS, (i) => box(-78 + i * 17.4, -118, 18, 236, i % 2 ? '#5f9af0' : '#7fb2f8', { r: 6, depth: 5 })),
  at(0, -6, [flat(oval(0, 0, 42), '#ffffff'), icon('hot-springs', 62)]),
];
const gathered = () => [
  times(3, (i) => box(46 + i * 11, -118, 13, 236, i % 2 ? '#5f9af0' : '#7fb2f8', { r: 6, depth: 4 })),
  line('M44 20H82', '#ffc83d', 8),
];
const mat = () => [
  shape(rect(-96, -30, 192, 60, 16), '#ff8fa0', { depth: 7 }),
  line(rect(-84, -20, 168, 40, 10), '#ffe0e6', 4),
  times(4, (i) => flat(oval(-54 + i * 36, 0, 9), '#ffe0e6')),
];
const rolled = () => [
  floorShadow(190),
  shape(rect(-92, -34, 184, 34, 17), '#ff8fa0', { depth: 8 }),
  shape(oval(80, -17, 17), '#ffd0d8', { depth: 4 }),
  line('M74 -17a6 6 0 1 1 12 2', '#e8707f', 4),
];

// ------------------------------------------------------------ tools

const wool = () => [
  ring(12, shape(oval(0, -30, 12, 13), '#ffffff', { depth: 4 })),
  shape(oval(0, 0, 27), '#fff6e8', { depth: 4 }),
  ring(3, flat(oval(0, -13, 4, 7), '#ffb52e')),
];
const polisher = () => [
  // held by its grip, its woolly disc towards us
  shape(rect(-13, 26, 26, 56, 11), '#4a5068', { depth: 6 }),
  box(-7, 40, 14, 12, '#ff5a5f', { r: 4, depth: 3 }),
  shape(oval(0, -8, 44), '#ffb52e', { depth: 9 }),
  at(0, -8, wool()),
];
const bottle = (size: number) => icon('lotion-bottle', size);
const tool = (name: IconName, size = 112, rotate = 0) => piece(() => raised(at(0, 0, icon(name, size), { rotate })));
const foam = (x: number, y: number, r: number) => [
  flat(oval(x, y, r), '#ffffff'),
  flat(oval(x - r * 0.3, y - r * 0.3, r * 0.34), '#cfeeff'),
];

// ------------------------------------------------------------ the attendant and her guest

const DRIVER: Person = unarmed(CAST.lady04);
const UPPER = /^(torso|arm|fore|hand|head|face|tail|hips)/;
const driver = (face: Face) => {
  const doll = figure(DRIVER);
  const slots = doll.slots.map((slot) => ({ ...slot, picture: face[slot.name as keyof Face] ?? slot.picture }));
  return draw({ ...doll, slots }, { clip: 'stand', only: ({ bone, name }) => UPPER.test(bone) && name !== 'fx' });
};
const splat = (r: number, seed: number): Art => [
  shape(
    `M${-r} 0Q${-r * 1.1} ${-r * 0.9} ${-r * 0.2} ${-r * 0.8}Q${r * 0.5} ${-r * 1.2} ${r} ${-r * 0.3}Q${r * 1.3} ${r * 0.6} ${r * 0.4} ${r * 0.7}Q${-r * 0.5} ${r * 1.2} ${-r} 0Z`,
    seed % 2 ? MUD : dark(MUD, 0.14),
    { depth: 6 },
  ),
  flat(oval(-r * 0.3, -r * 0.3, r * 0.26, r * 0.16), light(MUD, 0.4), 0.8),
];
/** Where her mud sits, seen from her feet. */
const PATCHES = [
  [-42, -276, 28],
  [40, -272, 30],
  [0, -292, 27],
  [-34, -220, 20],
  [36, -216, 21],
  [-26, -176, 26],
  [28, -174, 26],
  [4, -196, 17],
];
const GUEST = { x: 122, y: 66 };
const TOOLS: Record<string, Art> = {
  sponge: at(26, 0, icon('sponge', 62)),
  plunger: at(30, 0, icon('plunger', 96), { rotate: -40 }),
  broom: at(34, 14, icon('broom', 110), { rotate: -70 }),
  corn: at(24, 0, icon('ear-of-corn', 84), { rotate: 20 }),
  polisher: at(30, 0, polisher(), { scale: 0.72, rotate: -70 }),
};

const ATTENDANT = unarmed(CAST.grandma, {
  wear: {
    ...CAST.grandma.wear,
    shirt: { color: '#ff8f9f', sleeve: 'short' },
    scarf: { color: '#ffffff' },
    skirt: { color: '#5a7ab8', long: 0.6, flare: 8 },
    apron: { color: '#fff6ea', trim: '#5fb8e8' },
  },
});
const pair = (): Figure => {
  const doll = figure(ATTENDANT);
  attach(doll, '12', bottle(58), { on: 'torso', x: -20, y: -2, alpha: 1 });
  const arm = doll.slots.filter(({ bone }) => ['armR', 'foreR', 'handR'].includes(bone));
  doll.slots = doll.slots.filter((slot) => !arm.includes(slot));
  attach(doll, 'girl', driver({ eyes: 'sly', brows: 'calm', mouth: 'wavy' }), { on: 'root', ...GUEST, alpha: 1 });
  const girl = doll.slots.at(-1)!;
  girl.pictures.pain = driver({ eyes: 'pain', brows: 'sad', mouth: 'teeth' });
  girl.pictures.happy = driver(HAPPY);
  PATCHES.forEach(([x, y, r], i) => {
    attach(doll, `ni${i + 1}`, splat(r, i), { on: 'girl', x, y, alpha: 1 });
  });
  doll.slots.push(...arm);
  for (const [name, art] of Object.entries(TOOLS)) attach(doll, name, art, { on: 'handR' });
  attach(
    doll,
    'tub',
    [
      floorShadow(250),
      shape(mirrored('0,-118! 112,-118! 98,0! 0,6'), '#c98b52', {
        depth: 13,
        over: times(9, (i) => line(`M${-104 + i * 26} -120L${-90 + i * 22.5} 8`, dark('#c98b52', 0.22), 4)),
      }),
      line('M-108 -92Q0 -80 108 -92M-100 -24Q0 -10 100 -24', '#f0c860', 9),
      times(11, (i) => foam(-104 + i * 21, -122 - (i % 3) * 5, 17 - (i % 2) * 4)),
    ],
    { on: 'root', x: GUEST.x, y: 44, alpha: 1 },
  );
  return doll;
};
const scrubbing = (name: string, swing: number, time: number): Clip => ({
  time,
  loop: true,
  bones: {
    ...rubbing('out', swing, time),
    armL: { rotation: [0, 30] },
    foreL: { rotation: [0, -80] },
    whole: { rotation: [0, 4, time / 2, 8, time, 4] },
    girl: { x: [0, 0, time / 4, 5, (time * 3) / 4, -4, time, 0], rotation: [0, -2, time / 2, 3, time, -2] },
  },
  slots: {
    ...feels({ eyes: 'angry', brows: 'angry', mouth: 'teeth' }),
    girl: { picture: [0, 'pain'] },
    [name]: { alpha: [0, 1] },
  },
});

/** Dried mud in three pieces, with two eyes that look out of it. */
const crust = () => {
  const doll = puppet({
    left: {
      art: shape('M4 10L-70 10Q-86 -50 -66 -84Q-80 -150 -34 -176Q-10 -190 4 -186L-10 -140L8 -96L-8 -50Z', MUD, {
        depth: 12,
      }),
    },
    right: {
      art: shape('M4 10L70 10Q88 -46 66 -84Q82 -146 38 -174Q20 -188 4 -186L-10 -140L8 -96L-8 -50Z', dark(MUD, 0.06), {
        depth: 12,
      }),
    },
    eyes: {
      y: -112,
      art: both([
        flat(oval(24, 0, 15, 12), '#ffffff'),
        flat(oval(22, 1, 6, 8), '#3a2a33'),
        flat(oval(20, -2, 2.5), '#ffffff'),
      ]),
    },
    cracks: {
      alpha: 0,
      art: line(
        'M4 -186L-10 -140L8 -96L-8 -50L4 10M8 -96L44 -70L66 -80M-10 -140L-50 -120M-8 -50L-44 -34',
        '#4a2f26',
        6,
      ),
    },
  });
  doll.slots = doll.slots.filter(({ name }) => name !== 'shadow');
  return doll;
};
const flies = (side: number) => ({
  x: [0, 0, 0.6, side * 190],
  y: [0, 0, 0.2, -50, 0.6, 130],
  rotation: [0, 0, 0.6, side * 120],
});
const gone = { alpha: [0, 1, 0.4, 1, 0.6, 0] };

export default pictures(
  {
    'texture/house': backdrop(house, { w: ROOM_WIDTH }),
    'texture/end': backdrop(
      () => [flat(rect(-200, -200, 1400, 1800), fade('down', '#8fe0f7', '#fff3c8')), at(500, 700, rays(2300, 16))],
      { w: ROOM_WIDTH },
    ),
    'texture/curtain': piece(curtain),
    'texture/gathered': piece(() => [flat(rect(-82, -118, 164, 236), '#ffffff00'), gathered()]),
    'texture/dim': piece(() => flat(rect(-76, -122, 152, 244), '#6a4a5a', 0.55)),
    'texture/mat': piece(mat),
    'texture/rolled': piece(rolled),
    'texture/matShadow': piece(() => flat(oval(0, 0, 104, 34), '#4a7a96', 0.35)),
    'texture/toothbrush': tool('toothbrush'),
    'texture/sponge': tool('sponge'),
    'texture/plunger': tool('plunger', 84),
    'texture/broom': tool('broom', 124),
    'texture/hammer': tool('hammer', 120),
    'texture/pistol': tool('water-pistol', 86),
    'texture/corn': tool('ear-of-corn', 92),
    'texture/bottle': piece(() => bottle(66)),
    'texture/polisher': piece(() => raised(polisher())),
    'texture/wool': piece(wool),
    'texture/bubble': piece(() => [flat(oval(0, 0, 20), '#bfeeff', 0.6), flat(oval(-7, -8, 5, 3), '#ffffff')]),
    'texture/brushing': piece(() => [
      at(20, 10, icon('toothbrush', 120), { rotate: -20 }),
      foam(-34, -14, 16),
      foam(-50, 8, 12),
      foam(-20, 20, 13),
    ]),
    'texture/spraying': piece(() => [
      at(90, 0, icon('water-pistol', 120)),
      line('M24 -14Q-20 -26 -84 -4M24 -10Q-20 -12 -80 16', '#6fc8f8', 12),
      line('M20 -14Q-20 -24 -76 -6', '#ffffff', 4, 0.9),
      [
        [-92, -18, 9],
        [-100, 10, 7],
        [-84, 30, 8],
        [-70, -32, 6],
      ].map(([x, y, r]) => flat(oval(x, y, r), '#8fdcff')),
    ]),
    'texture/pouring': piece(() => [
      at(30, -40, bottle(104), { rotate: -128 }),
      line('M-22 -6Q-26 20 -24 44', '#ffb0d8', 10),
      foam(-50, 58, 24),
      foam(-12, 64, 27),
      foam(22, 56, 20),
      foam(-30, 34, 17),
    ]),
  },
  {
    'spine/dama': skeleton(pair, {
      idle: breathing({ armR: { rotation: [0, -36] }, foreR: { rotation: [0, 92] } }),
      go4: scrubbing('sponge', 20, 0.5),
      go5: scrubbing('plunger', 16, 0.7),
      go6: scrubbing('broom', 24, 0.5),
      go11: scrubbing('corn', 22, 0.4),
      go13: scrubbing('polisher', 7, 0.14),
      angry_fail: {
        time: 3,
        bones: {
          torso: { rotation: [0, 0, 0.6, 10, 1.2, -6, 2, 8, 3, 10], scaleY: [0, 1, 1, 0.9, 3, 0.84] },
          head: { y: [0, 0, 1.2, 10, 3, 14], rotation: [0, 0, 0.8, 14, 1.6, -8, 3, 12] },
          armL: { rotation: [0, 0, 1, -14] },
          armR: { rotation: [0, 0, 1, 14] },
        },
        slots: {
          ...feels({ eyes: 'faint', brows: 'sad', mouth: 'wavy' }),
          fx: { picture: [0, 'dizzy'], alpha: [0, 1] },
          girl: { picture: [0, 'happy'] },
        },
      },
    }),
    'spine/crust': skeleton(crust, {
      still: { time: 2.4, loop: true, bones: { eyes: { x: [0, -5, 1.1, -5, 1.3, 5, 2.2, 5, 2.4, -5] } } },
      idle2: {
        time: 0.2,
        loop: true,
        bones: { whole: { x: [0, -4, 0.1, 4, 0.2, -4] } },
        slots: { cracks: { alpha: [0, 1] } },
      },
      go: {
        time: 0.6,
        bones: { left: flies(-1), right: flies(1) },
        slots: { left: gone, right: gone, eyes: { alpha: [0, 0] }, cracks: { alpha: [0, 0] } },
      },
    }),
    'spine/girl': skeleton(DRIVER, { kissed: CLIPS.kissed }),
    'spine/tired': skeleton(ATTENDANT, { sleep: 'sleep' }),
  },
);
