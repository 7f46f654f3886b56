import { WIDE_BACKDROPS } from '#art/backdrops';
import { type Body, type Part, part } from '#art/figures/body';
import { CAST } from '#art/figures/cast';
import { CLOTHES } from '#art/figures/clothes';
import type { Person } from '#art/figures/figure';
import { hair } from '#art/figures/hair';
import { skull } from '#art/figures/head';
import { puppet } from '#art/figures/props';
import { sleeves } from '#art/figures/tailoring';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  dark,
  flat,
  floorShadow,
  glow,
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
import { ROOM_WIDTH } from '#art/rooms';
import { softLight } from '#art/signs';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';
import { only, shaped, skin, smoke, tools } from '../kinds/choice/art/looks.ts';

const OLD = '#8fd8c0';
const NEW = '#5a8fe8';
const FAIR = '#ffe0cc';

// ---------------------------------------------------------------- things

const fridge = (color: string, worn: boolean): Art => [
  at(0, 190, floorShadow(210)),
  box(-92, -190, 184, 372, color, { r: 26, depth: 18 }),
  flat(rect(-90, -66, 180, 7), dark(color, 0.3)),
  box(52, -150, 14, 66, light(color, 0.6), { r: 7, depth: 5 }),
  box(52, -40, 14, 96, light(color, 0.6), { r: 7, depth: 5 }),
  both(box(44, 178, 30, 14, dark(color, 0.5), { r: 5 })),
  worn
    ? [
        at(-34, -126, icon('tropical-fish', 50)),
        at(-30, 20, icon('red-heart', 34)),
        at(-14, 84, icon('adhesive-bandage', 54)),
        line('M-70 150l20 -16l-8 -14l22 -12', dark(color, 0.35), 4),
      ]
    : [
        at(-34, -126, icon('snowflake', 50)),
        flat(rect(-58, -20, 64, 40, 8), '#20305a'),
        flat(rect(-50, -8, 40, 6, 3), '#7df0ff'),
      ],
];
const usb = (): Art =>
  at(
    0,
    0,
    [
      box(-52, -24, 78, 48, '#ff6b5e', { r: 12 }),
      box(24, -16, 40, 32, '#d5dbea', { r: 4 }),
      both(flat(rect(38, -9, 9, 7), '#5a6280')),
      at(-16, 0, icon('glowing-star', 30)),
    ],
    { rotate: -24 },
  );
/** A light that marks a tool. */
const lamp = (): Art => [glow(34, { color: '#fff07a', strength: 1 }), flat(oval(0, 0, 9), '#fff9c8')];
/** Two lamps for eyes, and a brush that turns beside it. */
const robot = (): Art => [
  flat(oval(0, 24, 92, 22), '#3a2a5a', 0.35),
  at(-82, 34, line('M-24 0H24M-13 -11L13 11M-13 11L13 -11', '#ffb84a', 6)),
  shape(oval(0, 12, 92, 34), '#4a5270', { depth: 8 }),
  shape(oval(0, 0, 92, 34), '#eef2fb', { depth: 8 }),
  shape(oval(0, -4, 34, 12), '#7fb8f5', { depth: 5, shine: 1 }),
  both([flat(oval(30, 32, 13, 9), '#20305a'), flat(oval(31, 31, 8, 6), '#7df0ff')]),
];

// ---------------------------------------------------------------- from fridge to lady

type Shape = Partial<Body>;
const cabinet = (b: Body): Part[] => [
  part('box', 'torso', 'top', [
    box(-50, -b.torso - 8, 100, b.torso + 52, OLD, { r: 14, depth: 12 }),
    box(28, -b.torso + 14, 9, 52, light(OLD, 0.6), { r: 4, depth: 4 }),
    at(-20, -12, icon('red-heart', 20)),
  ]),
];
/** Her door stands open: food lies on the shelves. */
const opened = (b: Body): Part[] => [
  part('inside', 'torso', 'over', [
    box(-50, -b.torso - 8, 100, b.torso + 52, light(OLD, 0.5), { r: 14, depth: 8 }),
    flat(rect(-42, -b.torso, 84, b.torso + 36, 8), '#f2fbff'),
    flat(rect(-42, -28, 84, 5), '#b8d8e8'),
    shape(`M50 ${-b.torso - 8}L92 ${-b.torso - 22}V56L50 44Z`, OLD, { depth: 7 }),
  ]),
];
const PLACES = [
  [-20, -52],
  [20, -52],
  [-20, 2],
  [20, 2],
];
/** A walnut that looks like a brain. */
const walnut = (): Art => [
  shape(mirrored('0,-56 26,-60 52,-38 60,-4 50,32 26,54 0,50'), '#d99a5b', { depth: 12 }),
  both(
    ['M12 -44Q34 -46 36 -28Q18 -30 20 -14', 'M44 -20Q52 -2 34 0Q22 2 24 14', 'M46 16Q40 34 22 32Q10 30 14 42'].map(
      (d) => line(d, '#a5632f', 6),
    ),
  ),
  line('M0 -54Q5 0 0 48', '#8f5226', 8),
];
const FOOD: Record<string, IconName | Art> = {
  '1a': [
    shape('M-34 -22Q0 -44 34 -22Q38 20 0 68Q-38 20 -34 -22Z', '#e6f0d4', {
      depth: 10,
      over: flat(oval(0, -30, 44, 20), '#a8d66e', 0.7),
    }),
    at(0, -48, icon('herb', 62)),
  ],
  '1b': 'ear-of-corn',
  '1c': 'poultry-leg',
  '2a': walnut(),
  '2b': 'watermelon',
  '2c': 'potato',
  '3a': [
    at(
      0,
      0,
      [
        times(3, (i) => shape(oval(-44 + i * 44, 0, 26, 21), '#f4e2cc', { depth: 8 })),
        times(5, (i) => flat(oval(44 + 9 * Math.cos(i * 1.26), 9 * Math.sin(i * 1.26), 3.4), '#a87a5a')),
      ],
      { rotate: -24 },
    ),
  ],
  '3b': 'cucumber',
  '3c': 'lobster',
  '4a': [
    shape('M-30 -50Q0 -62 26 -40Q58 10 34 46Q0 74 -34 46Q-58 6 -30 -50Z', '#ffa23c', { depth: 10 }),
    shape(oval(0, 12, 22, 34), '#ff7a4a', { depth: 4 }),
    times(6, (i) => flat(oval(-8 + (i % 2) * 14, -8 + i * 8, 4.5), '#3a2a3a')),
  ],
  '4b': 'bell-pepper',
  '4c': 'bread',
};
const food = (key: string) => (): Part[] => {
  const [x, y] = PLACES[Number(key[0]) - 1];
  const tool = FOOD[key];
  return [
    part(
      'main',
      'torso',
      'over',
      at(x, y, typeof tool === 'string' ? icon(tool as IconName, 40) : at(0, 0, tool, { scale: 0.34 })),
    ),
  ];
};

const limbs = (which: RegExp, measures: Shape, color: string) => (b: Body) =>
  skin(measures, color)(b).filter(({ slot }) => which.test(slot));
const arms = (color: string, measures: Shape = {}) => limbs(/^(arm|fore)/, measures, color);
const legs =
  (color: string, measures: Shape = {}, shoes = '#ff8fb0') =>
  (b: Body) => [
    ...limbs(/^(thigh|shin)/, measures, color)(b),
    ...CLOTHES.shoes({ ...b, ...measures }, { color: shoes }),
  ];
const claws = (b: Body) => [...arms('#f0564a')(b), ...CLOTHES.gloves({ ...b, limb: 15 }, { color: '#f0564a' })];
const sleeved = (color: string) => (b: Body) => sleeves(b, color, 'puff', '#ffffff');
const head =
  (art: Art, top: Part[] = []) =>
  (): Part[] => [part('main', 'head', 'head', art), ...top];
const styled = hair('wavy', '#7a4a3a').map((p) => ({ ...p, slot: p.slot === 'main' ? 'hair' : p.slot }));

const [SLIM, PEPPER, BREAD]: Shape[] = [
  {},
  { chest: 34, waist: 40, hip: 38 },
  { shoulder: 34, chest: 40, waist: 40, hip: 40 },
];
const GOWNS: [Shape, string][] = [
  [SLIM, '#ff9ab8'],
  [PEPPER, '#6fc85a'],
  [BREAD, '#e8b070'],
];
const dress = (i: number, more: (b: Body) => Part[] = () => []) =>
  shaped(
    GOWNS[i][0],
    (b) => CLOTHES.dress(b, { color: GOWNS[i][1], trim: '#ffffff', sleeve: 'none', long: 0.5 }),
    more,
  );
const all =
  (art: (x: number, y: number, i: number) => Art) =>
  (b: Body): Part[] => [
    part(
      'more',
      'torso',
      'neck',
      times(7, (i) => art(((i * 29) % 50) - 25, -b.torso * 0.6 + i * 14, i)),
    ),
  ];
const paper = all((_x, y, i) => i % 2 === 0 && line(`M${-34} ${y}Q0 ${y + 12} 34 ${y - 4}`, '#ffffff', 9));
const wet = all((x, y) => at(x, y, icon('droplet', 17)));
const lit = all((x, y, i) => [
  at(x, y, glow(13, { color: '#fff29a', strength: 1 })),
  flat(oval(x, y, 4), ['#ffe14a', '#7df0ff', '#ff9af0'][i % 3]),
]);

const lady: Person = {
  build: 'lady',
  eyes: '#3f7a9a',
  lips: '#e8508a',
  wear: {},
  spare: {
    head1: head([
      box(-56, -114, 112, 116, OLD, { r: 18, depth: 12 }),
      box(40, -74, 8, 34, light(OLD, 0.6), { r: 4, depth: 3 }),
      both(flat(oval(34, -20, 10, 7), '#ff8f9a', 0.5)),
    ]),
    head2: head(skull(FAIR, 'soft', false), styled),
    head3: head([
      shape(oval(0, -54, 68, 62), '#5fc05a', {
        depth: 14,
        over: [-44, -20, 8, 36].map((x) => line(`M${x} -120q14 30 0 64t4 70`, '#2f8a4a', 9)),
      }),
      line('M0 -114q8 -18 24 -20', '#7a5a3a', 7),
    ]),
    head4: head([
      shape('M-50 -92Q-10 -128 42 -104Q76 -70 60 -22Q30 14 -22 6Q-72 -10 -66 -52Z', '#d8a868', { depth: 14 }),
      [
        [-30, -92],
        [44, -78],
        [-50, -20],
        [36, -8],
      ].map(([x, y]) => flat(oval(x, y, 5, 4), '#a87a42')),
    ]),
    leg1: legs('#9aa6bc', { thigh: 16 }, '#5a6280'),
    leg2: legs('#fffaf0'),
    leg3: legs('#ffd23d', { thigh: 15 }, '#6fc85a'),
    leg4: legs('#d8883c', { thigh: 20 }, '#fff3e0'),
    arm1: arms('#b8c4d8'),
    arm2: arms(FAIR),
    arm3: arms('#7fc860', { limb: 11 }),
    arm4: claws,
    arm5: arms(FAIR),
    arm6: arms('#7fc860', { limb: 11 }),
    arm7: claws,
    arm5_1: sleeved('#ffc2d4'),
    arm6_1: sleeved('#ffc2d4'),
    arm7_1: sleeved('#ffc2d4'),
    body1: cabinet,
    body3: limbs(/^body/, SLIM, FAIR),
    body4: limbs(/^body/, PEPPER, FAIR),
    body5: limbs(/^body/, BREAD, FAIR),
    dress1: dress(0),
    dress2: dress(1),
    dress3: dress(2),
    dress4: dress(0, paper),
    dress5: dress(1, paper),
    dress6: dress(2, paper),
    dress7: dress(0, wet),
    dress8: dress(1, wet),
    dress9: dress(2, wet),
    dress10: dress(0, lit),
    dress11: dress(1, lit),
    dress12: dress(2, lit),
    body2: opened,
    ...Object.fromEntries(Object.keys(FOOD).map((key) => [key, food(key)])),
  },
};
const friend: Person = {
  build: 'man',
  man: true,
  eyes: '#2f5fb0',
  wear: {
    hair: { style: 'slick', color: '#3a4a7a' },
    trousers: { color: '#e8eefb' },
    jacket: { color: NEW, inner: '#ffffff', trim: '#7df0ff' },
    shoes: { color: '#2f3f70' },
  },
};

// ---------------------------------------------------------------- motions

const { idle, angry, talk, win } = CLIPS;
const EVENTS = [0.3, 0.9, 1.5, 1.9, 2.4, 2.9, 3.4, 4, 4.6];
const awaking: Clip = {
  time: 5.67,
  bones: {
    fridge: {
      rotation: [0, 8, 0.5, 0, ...EVENTS.slice(2).flatMap((time, i) => [time, i % 2 ? 7 : -7, time + 0.2, 0])],
      y: [0, 0, 1.4, 0, 1.5, -40, 1.7, 0, 1.9, -40, 2.1, 0, 4, -60, 4.3, 0],
      scaleY: [0, 1, 2.3, 1, 2.5, 1.2, 2.9, 0.86, 3.4, 1.2, 3.9, 1],
    },
    rays: { rotation: [0, 0, 5.67, 160], scaleX: [0, 0.2, 0.9, 1, 5.2, 1.5], scaleY: [0, 0.2, 0.9, 1, 5.2, 1.5] },
    light: { scaleX: [0, 0.1, 4.5, 0.1, 5.3, 2.6], scaleY: [0, 0.1, 4.5, 0.1, 5.3, 2.6] },
  },
  slots: { rays: { alpha: [0, 0, 0.6, 0.9] }, light: { alpha: [0, 0, 4.5, 0, 5, 1] } },
  events: EVENTS.map((time, i) => [time, `a${i + 1}`]),
};

export default pictures(
  {
    'texture/home': backdrop(() => WIDE_BACKDROPS.kitchen(), { w: ROOM_WIDTH }),
    'texture/street': backdrop(() => WIDE_BACKDROPS.street(), { w: ROOM_WIDTH }),
    'texture/oldFridge': piece(() => fridge(OLD, true)),
    'texture/newFridge': piece(() => fridge(NEW, false)),
    'texture/usb': piece(usb),
    'texture/lamp': piece(lamp),
    'texture/robot': piece(robot),
    'texture/sweat': piece(() => icon('droplet', 40)),
    'texture/spark': piece(() => [
      glow(110, { color: '#bff4ff', strength: 1 }),
      ring(4, at(0, -60, icon('high-voltage', 60))),
    ]),
    'texture/siren': piece(() => [
      glow(150, { color: '#ff4a4a', strength: 0.9 }),
      raised(icon('police-car-light', 110)),
    ]),
    ...tools({
      ...FOOD,
      '5a': 'roll-of-paper',
      '5b': 'shower',
      '5c': 'electric-plug',
    }),
  },
  {
    'spine/spirit': skeleton(() => only(lady, 'head1', 'body1', 'leg1', 'arm1'), { idle }),
    'spine/owner': skeleton(
      { ...CAST.xm, stance: undefined, holds: 'broom' },
      { idle, idle1: angry, idle2: talk, idle3: CLIPS.cry },
    ),
    'spine/friend': skeleton(friend, { win }),
    'spine/change': skeleton(
      () =>
        puppet({
          rays: { y: 160 - 320, art: ring(12, line('M0 -130V-270', '#fff2a0', 18, 0.9)), alpha: 0 },
          fridge: { art: at(0, -190, fridge(OLD, true)) },
          light: { y: -180, art: softLight(460), alpha: 0 },
        }),
      { change: awaking },
    ),
    'spine/smoke': smoke,
  },
);
