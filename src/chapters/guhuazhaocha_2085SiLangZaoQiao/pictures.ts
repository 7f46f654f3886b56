import { attach } from '#art/figures/attach';
import { CAST, type Character } from '#art/figures/cast';
import { type Figure, figure } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import { type Art, at, flat, glow, line, oval, rect, shape, times } from '#art/paint';
import { type Clip, frame, type Picture, pictures, piece, skeleton, standing } from '#pictures/list';
import {
  bags,
  car,
  cementBag,
  digger,
  diggerArm,
  FAR_RAIL,
  farSide,
  foundation,
  hardHat,
  heap,
  NEAR_RAIL,
  nearSide,
  pail,
  paint,
  pier,
  piers,
  plannedDeck,
  plannedPiers,
  plannedPit,
  rail,
  rods,
  slab,
  steel,
  tarmac,
  torch,
} from './art/site.ts';

const SAND = '#f2c766';
const CONCRETE = '#b3adc2';

const EMPEROR: Character = {
  ...CAST.boss08,
  title: '皇帝',
  stance: 'stand',
  wear: {
    hair: { style: 'short', color: '#2a2230' },
    robe: { color: '#ffc21f', trim: '#e8453c', inner: '#c8283f', long: 0.8, print: 'clouds', sleeve: 'long' },
    goatee: { color: '#2a2230' },
    moustache: { color: '#2a2230' },
    mian: {},
    shoes: { color: '#3a3450' },
  },
  spare: { safety: { kind: 'helmet', color: '#ff8fc4' } },
} as Character;
const courtier = (color: string): Character =>
  ({
    ...CAST.boss08,
    title: '大臣',
    stance: undefined,
    holds: 'triangular-flag',
    wear: {
      hair: { style: 'short', color: '#2a2230' },
      robe: { color, trim: '#ffffff', inner: '#c8283f', long: 0.8, sleeve: 'long' },
      pillbox: { color: '#3a3450' },
      shoes: { color: '#3a3450' },
    },
  }) as Character;
const refusing: Clip = {
  time: 1.1,
  bones: {
    face: { x: [0, 0, 0.15, -12, 0.4, 12, 0.65, -12, 0.9, 8, 1.1, 0] },
    head: { rotation: [0, 0, 0.15, -5, 0.4, 5, 0.65, -5, 0.9, 3, 1.1, 0] },
  },
  slots: { eyes: { picture: [0, 'closed'] }, brows: { picture: [0, 'angry'] } },
};
const blueprint = () => [
  shape(rect(-62, -42, 124, 84, 6), '#4f8fe8', { depth: 5 }),
  line('M-48 14H48M-40 14Q0 -44 40 14M-20 14V-10M0 14V-16M20 14V-10', '#ffffff', 4),
];
const roll = () => [
  shape(rect(-11, -44, 22, 88, 9), '#6fa6f0', { depth: 5 }),
  flat(rect(-12, -8, 24, 12), '#e8453c'),
  flat(oval(0, -43, 9, 4), '#d8e8ff'),
];
const emperor = (): Figure => {
  const doll = figure(EMPEROR);
  attach(doll, 'plan', at(0, -22, blueprint(), { scale: 0.8 }), { on: 'torso' });
  return attach(doll, 'roll', at(40, 2, roll(), { rotate: 24, scale: 0.9 }), { on: 'hips' });
};

const drawing = () =>
  puppet({
    paper: {
      art: [
        shape(rect(-170, -120, 340, 240, 14), '#4f8fe8', { depth: 10 }),
        times(7, (i) => line(`M${-150 + i * 50} -104V104`, '#8fbcff', 2, 0.5)),
        times(5, (i) => line(`M-154 ${-80 + i * 40}H154`, '#8fbcff', 2, 0.5)),
      ],
    },
    arch: { art: line('M-130 50Q0 -130 130 50', '#ffffff', 9), alpha: 0 },
    deck: { art: line('M-150 50H150', '#ffffff', 11), alpha: 0 },
    posts: { art: line('M-78 50V-8M-26 50V-36M26 50V-36M78 50V-8', '#ffffff', 7), alpha: 0 },
    pencil: { art: at(38, -40, icon('pencil', 100), { flip: true }) },
  });
const drawn = (from: number) => ({ alpha: [0, 0, from, 0, from + 0.3, 1] });
const draw: Clip = {
  time: 2.4,
  bones: {
    pencil: {
      x: [0, -130, 0.6, 130, 1, -150, 1.4, 150, 2, -60, 2.4, 60],
      y: [0, 50, 0.3, -50, 0.6, 50, 2, -30, 2.4, 30],
    },
  },
  slots: { arch: drawn(0.3), deck: drawn(1.1), posts: drawn(1.7) },
};

const machine = () => puppet({ body: { art: digger() }, arm: { art: diggerArm(), x: 34, y: -62 } });
const dig: Clip = {
  time: 2.4,
  bones: {
    whole: { x: [0, -60, 0.5, 0, 2, 0, 2.4, -30], y: [0, 0, 0.6, -3, 0.8, 0, 1.2, -3, 1.6, 0] },
    arm: { rotation: [0, -20, 0.5, -20, 0.9, 34, 1.3, -24, 1.7, 34, 2.1, -24, 2.4, -20] },
  },
};

const welding = () =>
  puppet({
    light: { art: glow(110, { color: '#bfe8ff', strength: 0.9 }) },
    sparks: {
      art: [
        at(0, 0, icon('sparkles', 100)),
        times(9, (i) => at(0, 0, line('M0 -34V-62', '#ffd35a', 5), { rotate: i * 40 })),
      ],
    },
    tool: { art: at(-42, 50, torch()) },
  });
const weld: Clip = {
  time: 2,
  bones: {
    whole: { x: [0, -100, 1, 0, 2, 100], y: [0, -60, 1, 0, 2, 60] },
    sparks: {
      rotation: [0, 0, 2, 720],
      scaleX: [0, 0.7, 0.2, 1.2, 0.4, 0.7, 0.6, 1.2, 0.8, 0.7, 1, 1.2, 1.2, 0.7, 1.4, 1.2, 2, 0.8],
    },
  },
};

/** The bridge in two halves, which go down in one of four finishes. */
const wreck = () => {
  const halves = { L: [-164, 0], R: [0, 164] } as const;
  const part = (side: 'L' | 'R', art: (span: [number, number]) => Art, alpha: number) => ({
    art: art([...halves[side]] as [number, number]),
    alpha,
    on: side,
  });
  const half = (side: 'L' | 'R') => ({
    [side]: { art: [rail(FAR_RAIL, [...halves[side]])], alpha: 0 },
    [`deck${side}`]: part(side, (span) => [slab(span), tarmac(span)], 1),
    [`paint${side}`]: part(side, paint, 0),
    [`rail${side}`]: part(side, (span) => rail(NEAR_RAIL, span), 0),
  });
  return puppet({ ...half('L'), ...half('R') });
};
const collapse = (...shown: string[]): Clip => ({
  time: 1.5,
  bones: {
    L: { rotation: [0, 0, 0.3, 5, 1.3, 40], y: [0, 0, 0.3, 8, 1.3, 300], x: [0, 0, 1.3, -20] },
    R: { rotation: [0, 0, 0.3, -6, 1.3, -46], y: [0, 0, 0.3, 10, 1.3, 330] },
  },
  slots: Object.fromEntries(
    ['L', 'R']
      .flatMap((side) => [
        [`deck${side}`, { alpha: [0, 1, 1.2, 1, 1.5, 0] }],
        ...shown.map((part) => [part === 'rail' ? side : '', { alpha: [0, 1, 1.2, 1, 1.5, 0] }]),
        ...shown.map((part) => [`${part}${side}`, { alpha: [0, 1, 1.2, 1, 1.5, 0] }]),
      ])
      .filter(([slot]) => slot),
  ),
});

const tool = (art: () => Art, scale = 1): Picture => piece(() => at(0, 0, art(), { scale }));
const still: Clip = { time: 1, loop: true, bones: {} };

export default pictures(
  {
    // large enough for the longest phones and unfolded ones when the player makes the place as small as possible
    'texture/far': frame(1500, 1440, () => at(0, 80, farSide()), { scale: 1 }),
    'texture/near': frame(1500, 1710, () => at(0, -625, nearSide()), { scale: 1 }),
    'texture/diji': standing(foundation),
    'texture/planDiji': standing(plannedPit),
    'texture/planQiaoDui': standing(plannedPiers),
    'texture/planPeizi': standing(plannedDeck),
    'texture/afloat': piece(() => [flat(oval(0, 26, 62, 14), '#d8f4ff', 0.8), icon('crown', 76)]),
    'texture/petal': piece(() => shape(oval(0, 0, 15, 9), '#ff9ec0', { depth: 3 })),
    'texture/qiaoDui': standing(piers),
    'texture/gangJia': standing(steel),
    'texture/peizi': standing(slab),
    'texture/lu': standing(tarmac),
    'texture/zhuangShiQiao': standing(paint),
    'texture/hulan': standing(() => rail(NEAR_RAIL)),
    'texture/hulanFar': standing(() => rail(FAR_RAIL)),
    'texture/plan': piece(blueprint),
    'texture/shaZi': standing(() => heap(SAND)),
    'texture/shuiNiDui': standing(bags),
    'texture/concrete': standing(() => heap(CONCRETE, 260)),
    'texture/shuiTongShui': piece(pail),
    'texture/pouring': piece(() => [
      at(0, 0, pail(), { rotate: -118 }),
      shape('M-34 24Q-66 40 -64 130Q-44 142 -24 130Q-30 60 -14 40Z', '#7fdcff', { depth: 8 }),
    ]),
    'texture/tools/1': tool(() => [at(-8, 4, icon('triangular-ruler', 74)), at(18, -6, icon('pencil', 62))]),
    'texture/tools/2': tool(hardHat, 0.8),
    'texture/tools/3': tool(() => [at(-26, 78, digger()), at(8, 16, diggerArm())], 0.46),
    'texture/tools/4': tool(() => at(0, -62, pier()), 0.62),
    'texture/tools/5': tool(rods, 0.85),
    'texture/tools/6': tool(torch, 0.78),
    'texture/tools/7': tool(() => at(0, 34, heap(SAND)), 0.62),
    'texture/tools/8': tool(cementBag, 0.78),
    'texture/tools/9': tool(() => pail(false), 0.72),
    'texture/tools/10': tool(() => at(0, 34, heap(CONCRETE)), 0.62),
    'texture/tools/11': tool(() => rail(0, [-56, 56]), 0.8),
    'texture/tools/12': tool(() => [
      at(-8, 10, pail(false), { scale: 0.72 }),
      flat(oval(-8, -14, 25, 7), '#e8453c'),
      at(20, -14, icon('paintbrush', 56)),
    ]),
  },
  {
    'spine/emperor': skeleton(
      emperor,
      { idle: 'idle', win: 'win', angry: 'angry', no: refusing },
      { slots: { hand: ['plan'], hat: ['safety'], zhi: ['roll'], crown: ['mian'] } },
    ),
    'spine/courtier0': skeleton(courtier('#5fa8e8'), { hop: 'hop' }),
    'spine/courtier1': skeleton(courtier('#5fc08a'), { hop: 'hop' }),
    'spine/drawing': skeleton(drawing, { go: draw }),
    'spine/digger': skeleton(machine, { go: dig }),
    'spine/welding': skeleton(welding, { go: weld }),
    'spine/wreck': skeleton(wreck, {
      idle: still,
      d1: collapse('rail', 'paint'),
      d2: collapse('rail'),
      d3: collapse('paint'),
      d4: collapse(),
    }),
    'spine/car': skeleton(() => puppet({ car: { art: at(0, 36, car()) } }), {
      idle: { time: 0.3, loop: true, bones: { car: { y: [0, 0, 0.15, -4, 0.3, 0] } } },
    }),
  },
);
