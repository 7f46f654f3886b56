import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { bust, draw, type Figure, figure, type Person } from '#art/figures/figure';
import { icon, standing } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  dark,
  dice,
  fade,
  flat,
  glow,
  line,
  mirrored,
  oval,
  polygon,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomWall } from '#art/rooms';
import { bushes, canopy, hills, rock, sky, tree } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';
import {
  closeUp,
  closeUpPicture,
  flash,
  gatePictures,
  road,
  roadBackdrop,
  roadside,
} from '../kinds/runner/art/road.ts';

// ------------------------------------------------------------ the river

const GRASS = '#5fb46a';
/** White water: short curved strokes that follow the stream. */
const currents = () => {
  const random = dice(11);
  return times(46, (i) => {
    const y = -140 + i * 36;
    const { half, scale } = roadside(y);
    const x = 375 + (random() - 0.5) * 1.8 * half;
    const w = 70 * scale;
    return line(`M${x - w} ${y}q${w * 0.5} ${-9 * scale} ${w} 0t${w} 0`, '#ffffff', 5 * scale, 0.35);
  });
};
const river = () =>
  road({
    ground: ['#9fe3f2', '#5cc5ec', '#35a5dd', '#2b8fce'],
    land: ['#a9dcae', GRASS, '#3f9656'],
    edge: '#f3e4b4',
    on: currents(),
    step: 118,
    beside: [
      () => tree(250, { color: '#4fa85c' }),
      () => at(-20, 10, rock(110, 90, { moss: '#6cc46a' })),
      () => at(0, -30, canopy(150, '#6cc07a')),
      () => tree(290, { color: '#3f9a66' }),
    ],
    mist: '#e9fbf4',
  });
const ripple = () => line('M-44 0q22 -12 44 0t44 0', '#ffffff', 7, 0.75);

// ------------------------------------------------------------ the detective in her boats

const { hair, shirt, trousers, shoes, beret } = CAST.lady10.wear!;
const clothes = { hair, shirt, trousers, shoes };
const GIRL: Person = { ...CAST.lady10, holds: undefined, wear: { ...clothes, beret } };
/** Slots that a change hides: all except those that animations switch. */
const HERSELF = figure(GIRL)
  .slots.map(({ name }) => name)
  .filter((name) => !['shadow', 'fx', 'zui', 'beret'].includes(name));
const WOOD = '#c98b52';

const kayak = () => [
  // seen slightly from above, its long bow towards us
  shape(mirrored('0,-104 52,-98 70,-66 56,-10 20,52! 0,78'), '#ff7a3d', { depth: 12 }),
  flat(mirrored('0,-46 26,-40 22,0 0,54'), '#ffd23d'),
  line('M0 -34V50', '#ff7a3d', 5),
  flat('M-50 -92Q0 -44 50 -92Q0 -78 -50 -92Z', '#3a2a4a'),
  line('M-52 -92Q0 -40 52 -92', '#ffe8c8', 6),
];
const raft = () => [
  times(7, (i) =>
    shape(rect(-126 + i * 36, -72 - (i % 2) * 8, 38, 92, 18), i % 2 ? WOOD : dark(WOOD, 0.12), { depth: 8 }),
  ),
  line('M-128 -44H128M-128 -4H128', '#f3e0b0', 9),
  flat('M-30 20q8 -36 16 0ZM44 20q8 -30 16 0Z', '#9fe3ff'),
];
const tub = () => [
  shape(mirrored('0,-92 112,-92! 88,20 0,26'), WOOD, {
    depth: 12,
    over: times(7, (i) => line(`M${-96 + i * 32} -96L${-78 + i * 26} 30`, dark(WOOD, 0.25), 4, 0.6)),
  }),
  line('M-106 -62Q0 -48 106 -62M-94 -10Q0 4 94 -10', '#8f9ab8', 10),
];
const wake = (w: number) => [flat(oval(0, 10, w, 26), '#ffffff', 0.75), flat(oval(0, 4, w * 0.86, 20), '#bfeaff', 0.9)];

const paddle = () => [
  line('M-34 66L40 -84', '#a8693a', 10),
  at(-44, 88, shape(oval(0, 0, 20, 34), '#ff5a5f', { depth: 6 }), { rotate: 26 }),
  at(50, -106, shape(oval(0, 0, 20, 34), '#ff5a5f', { depth: 6 }), { rotate: 26 }),
];
const branch = () => [
  line('M-18 50L24 -70M6 -18L44 -40M12 -36L-14 -62', '#8a5a3a', 9),
  [
    [24, -74],
    [46, -42],
    [-16, -64],
  ].map(([x, y]) => flat(oval(x, y, 13, 8), '#7cc85a')),
];
const headlamp = (size: number, color: string) => [
  line('M-56 6Q0 22 56 6', dark(color, 0.3), 11),
  at(0, 12, [
    glow(size * 1.7, { color: '#fff0a0', strength: 0.7 }),
    shape(oval(0, 0, size), color, { depth: 6 }),
    flat(oval(0, 0, size * 0.66), '#fffbe0'),
  ]),
];
const backpackStraps = () => both(line('M13 -62Q21 -40 17 -16', '#e8663c', 7));
const lifeJacket = () => [
  shape(mirrored('0,-64! 14,-66 27,-54 29,-10 25,2 0,4'), '#ff8a2b', { depth: 7 }),
  line('M0 -62V2', '#c25a12', 4),
  flat(rect(-27, -36, 54, 7), '#fff6c9'),
  flat(rect(-27, -16, 54, 7), '#fff6c9'),
];
const partySkirt = () => [
  shape(mirrored('0,-22 24,-20 66,18 50,30 0,34'), '#ff7fb5', { depth: 8 }),
  times(6, (i) => flat(oval(-45 + i * 18, 12 + (i % 2) * 8, 5), '#ffffff')),
];
const lantern = (thing: Art) => [line('M0 -26V-6', '#fff3dc', 4), thing];

/** Wet to the bone, with a fish for a hat. */
const soaked = () => figure({ ...GIRL, wear: { ...clothes, hair: { style: 'hime', color: '#7a3a30' } } });

const BOATS = { chuan1: kayak, chuan2: raft, chuan3: tub };
function boatwoman(): Figure {
  const doll = figure(GIRL);
  const hand = (name: string, art: Art, side: 'L' | 'R' = 'R') => attach(doll, name, art, { on: `hand${side}` });
  const chest = (name: string, art: Art) => attach(doll, name, art, { on: 'torso' });
  chest('yi7', lifeJacket());
  chest('yi8', partySkirt());
  chest('yi5_1', backpackStraps());
  chest('yi6', [line('M-22 -60L20 -16', '#b0623c', 6), at(26, -4, icon('clutch-bag', 38))]);
  attach(doll, 'tou1', headlamp(15, '#ffd23d'), { on: 'head', y: -94 });
  attach(doll, 'tou2', headlamp(32, '#7a86a8'), { on: 'head', y: -94 });
  hand('shou3', at(0, -16, icon('mobile-phone', 46)), 'L');
  hand('shou4', at(0, -14, icon('compass', 48)), 'L');
  hand('shou5', [line('M10 -40V-66', '#3a3f5c', 6), at(0, -16, icon('mobile-phone-with-arrow', 50))], 'L');
  attach(
    doll,
    'body2',
    at(0, 0, [draw(soaked(), { clip: 'cry', t: 0.2 }), at(8, -276, icon('tropical-fish', 84), { rotate: -14 })]),
  );
  for (const [name, boat] of Object.entries(BOATS))
    attach(doll, name, at(0, -6, boat()), { alpha: name === 'chuan3' ? 1 : 0 });
  // on the rim of the boat
  attach(doll, 'yi1', lantern([at(0, 8, icon('rock', 40)), at(14, -12, icon('fire', 30))]), { x: -66, y: -62 });
  attach(doll, 'yi2', lantern(shape(rect(-11, -6, 22, 40, 6), '#e8453c', { depth: 5 })), { x: -66, y: -62 });
  attach(doll, 'yi3', lantern(at(0, 12, icon('hiking-boot', 46))), { x: 66, y: -62 });
  attach(doll, 'yi4', lantern(at(0, 12, icon('thong-sandal', 42))), { x: 66, y: -62 });
  hand('shuo1', paddle());
  hand('shou2', branch());
  attach(doll, 'yi5_2', icon('backpack', 112), { on: 'torso', x: 34, y: -50, behind: true });
  attach(doll, 'wake', wake(150), { on: 'root', behind: true, alpha: 1 });
  doll.slots = doll.slots.filter(({ name }) => name !== 'shadow');
  return doll;
}

const drift: Clip = {
  time: 2.4,
  loop: true,
  bones: {
    whole: { rotation: [0, -2.5, 1.2, 2.5, 2.4, -2.5], y: [0, 0, 0.6, 5, 1.2, 0, 1.8, 5, 2.4, 0] },
    head: { rotation: [0, 3, 1.2, -3, 2.4, 3] },
    armR: { rotation: [0, -36, 1.2, -44, 2.4, -36] },
    foreR: { rotation: [0, -62] },
    armL: { rotation: [0, 36, 1.2, 30, 2.4, 36] },
    foreL: { rotation: [0, 70] },
  },
  slots: CLIPS.idle.slots,
};

// ------------------------------------------------------------ the news

const studio = () => [
  roomWall('paint', '#4a63c8', { y: 900 }),
  flat(rect(0, 900, ROOM_WIDTH, 600), fade('down', '#3a3f86', '#2a2c60')),
  onTablets([
    at(375, 690, [
      shape(rect(-320, -430, 640, 440, 30), '#2b2f63', { depth: 12 }),
      `<svg x="-300" y="-410" width="600" height="400" viewBox="0 0 600 400">`,
      at(0, 0, [
        at(0, -120, sky('day', { y: 400, w: 600, clouds: 3, sun: [80, 190] })),
        hills(300, '#9fd8b0', { w: 600, to: 420 }),
        bushes(330, '#5cb46a', { to: 600, size: 70 }),
        flat(rect(0, 326, 600, 90), '#7ccf6c'),
        at(456, 92, icon('helicopter', 150)),
        at(250, 384, draw(figure({ ...GIRL, stance: 'greet' }), { clip: 'win', t: 0.3 }), { scale: 0.98 }),
        at(384, 384, standing('fish', 74)),
      ]),
      '</svg>',
    ]),
  ]),
];
const desk = () => [
  box(-330, -130, 660, 200, '#e8453c', { r: 24 }),
  box(-350, -150, 700, 36, '#fff3dc', { r: 12 }),
  at(0, -46, raised(icon('studio-microphone', 84))),
];

const drownedFace = () =>
  closeUp(
    [
      at(0, 730, bust(soaked(), 1060, { clip: 'cry', t: 0.2 })),
      at(20, -270, icon('tropical-fish', 300), { rotate: -12 }),
      flat(
        'M-500 560q62 -44 125 0t125 0t125 0t125 0t125 0t125 0t125 0t125 0V817H-500Z',
        fade('down', '#7fd8f5', '#2f95d2'),
      ),
      line('M-500 560q62 -44 125 0t125 0t125 0t125 0t125 0t125 0t125 0t125 0', '#ffffff', 12, 0.9),
    ],
    '#2a6fa8',
  );
const piranha = () => [
  shape('M-62 -30L-34 -4L-62 26Q-52 -2 -62 -30Z', '#c8323f', { depth: 5 }),
  shape('M-40 0Q-20 -48 24 -38Q52 -30 50 -8L20 4L50 14Q40 40 6 42Q-24 42 -40 0Z', '#4a8a6a', { depth: 9 }),
  flat('M-30 14Q0 46 38 28L20 18Z', '#e8504f'),
  flat(polygon(22, 2, 28, -8, 34, 0, 40, -9, 47, -6, 50, -9, 50, 14, 44, 6, 38, 15, 32, 7, 27, 12), '#ffffff'),
  flat(oval(22, -18, 8), '#ffffff'),
  flat(oval(24, -17, 4), '#2b2240'),
  line('M10 -32L32 -24', '#2b2240', 5),
];
const mutePhone = () => [
  at(-10, 0, icon('mobile-phone', 92)),
  [0, 1, 2, 3].map((i) => box(12 + i * 12, -22 - i * 9, 9, 14 + i * 9, '#b8c0d0', { r: 3, depth: 3 })),
  line('M18 -50L54 -14M54 -50L18 -14', '#e8304a', 10),
];
const satellite = () => raised(icon('satellite', 108));
const islet = () => [
  flat(oval(0, 6, 118, 40), '#ffffff', 0.7),
  shape(oval(0, 0, 104, 32), '#f0d79a', { depth: 8 }),
  at(74, -4, icon('herb', 44)),
  at(-78, 2, rock(44, 30, { shadow: false })),
];
const kit = () => [
  shape(rect(-42, -28, 84, 64, 12), '#ffffff', { depth: 7 }),
  line('M-16 -30V-40H16V-30', '#c8ccd8', 8),
  flat('M-7 -14H7V-3H18V11H7V22H-7V11H-18V-3H-7Z', '#e8304a'),
];
const biscuits = () => [
  times(3, (i) => shape(rect(-38, 14 - i * 22, 76, 22, 6), i % 2 ? '#e0a860' : '#f0c078', { depth: 5 })),
  flat(rect(-12, -36, 24, 74), '#5c9a4a', 0.9),
];
const lighter = () => [
  shape(rect(-18, -16, 36, 62, 8), '#e8453c', { depth: 7 }),
  box(-18, -34, 36, 18, '#c8ccd8', { r: 5, depth: 4 }),
  at(0, -50, icon('droplet', 22)),
];
const sized = (art: () => Art, scale: number) => () => at(0, 0, art(), { scale });

export default pictures(
  {
    'texture/river': roadBackdrop(river),
    'texture/ripple': piece(ripple),
    'texture/satellite': piece(satellite),
    'texture/islet': piece(islet),
    'texture/wave': piece(() => line('M-60 0A60 60 0 0 1 60 0', '#ffffff', 8)),
    'texture/lamp': piece(() => [glow(44, { color: '#ff3040' }), flat(oval(0, 0, 8), '#ff3040')]),
    'texture/studio': backdrop(studio, { w: ROOM_WIDTH }),
    'texture/desk': piece(desk),
    'texture/face': closeUpPicture(drownedFace),
    ...gatePictures([kit, 'herb', biscuits, piranha, 'crocodile', 'snake'], 3, {
      1: sized(() => at(0, 20, kayak()), 0.5),
      2: sized(() => at(0, 20, raft()), 0.42),
      3: sized(paddle, 0.44),
      4: sized(branch, 0.7),
      5: () => [at(-8, 14, icon('rock', 70)), at(20, -22, icon('fire', 50))],
      6: lighter,
      7: sized(() => headlamp(22, '#ffd23d'), 0.85),
      8: sized(() => headlamp(40, '#7a86a8'), 0.85),
      9: 'hiking-boot',
      10: 'thong-sandal',
      11: 'backpack',
      12: 'clutch-bag',
      13: 'safety-vest',
      14: 'dress',
      15: mutePhone,
      16: 'compass',
      17: () => [at(-14, 0, icon('mobile-phone', 92)), at(30, -28, icon('satellite', 60))],
    }),
  },
  {
    'spine/girl': skeleton(boatwoman, { drift, talk: CLIPS.talk }, { slots: { body1: HERSELF, dou: ['beret'] } }),
    'spine/anchor': skeleton({ ...CAST.ssr, holds: undefined }, { talk: 'talk', idle: 'idle' }),
    'spine/flash': flash,
  },
);
