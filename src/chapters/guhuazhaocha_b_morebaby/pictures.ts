import { attach } from '#art/figures/attach';
import { draw, type Figure, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { lamp, frame as windowFrame } from '#art/furniture';
import { icon, standing as standingIcon } from '#art/icons';
import {
  at,
  both,
  box,
  dark,
  fade,
  flat,
  floorShadow,
  greyed,
  light,
  line,
  mirrored,
  outline,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { bushes, hills, sky, tree } from '#art/scenery';
import { backdrop, CLIPS, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing, CAST, type Face, HAPPY, headOf, unarmed } from '../kinds/dragtarget/art/faces.ts';

// ------------------------------------------------------------ six looks for thirteen babies

const BABIES: { cloth: string; hair: NonNullable<Person['wear']>['hair']; face: Face }[] = [
  { cloth: '#5cb8f5', hair: { style: 'tuft', color: '#5a3526' }, face: { mouth: 'smile' } },
  { cloth: '#ff8fb0', hair: { style: 'twintails', color: '#8a4a2b', trim: '#ffd23d' }, face: HAPPY },
  { cloth: '#6cc46a', hair: { style: 'spiky', color: '#2f2730' }, face: { eyes: 'pain', brows: 'sad', mouth: 'cry' } },
  { cloth: '#ffc23d', hair: { style: 'puffs', color: '#d8642e' }, face: { mouth: 'o', brows: 'up' } },
  { cloth: '#a583ee', hair: { style: 'bowl', color: '#3a2a33' }, face: { eyes: 'closed', mouth: 'small' } },
  {
    cloth: '#ff9a5c',
    hair: { style: 'buns', color: '#6a3a2a', trim: '#4cc3e8' },
    face: { eyes: 'happy', mouth: 'open' },
  },
];
const baby = (i: number) => {
  const { cloth, hair, face } = BABIES[i];
  return [
    shape(mirrored('0,-6 30,-8 39,18 30,50 0,57'), cloth, {
      depth: 9,
      over: [line('M-36 6Q6 18 22 58', dark(cloth, 0.16), 4), line('M34 2Q0 14 -14 34', light(cloth, 0.5), 4)],
    }),
    at(0, 10, headOf({ build: 'child', wear: { hair }, eyeSize: 1.12 }, face), { scale: 0.6 }),
  ];
};
/** Six slots, one for each look. */
const inArms = (doll: Figure, from: number, place: { on: string; x: number; y: number }, scale: number, rotate = 0) => {
  BABIES.forEach((_, i) => {
    attach(doll, `id${from + i + 1}`, at(0, 0, baby(i), { scale, rotate }), place);
  });
  return doll;
};

// ------------------------------------------------------------ the room

const WALL = '#ffdf9e';
const outside = [
  sky('day', { y: 560, clouds: 2, sun: [600, 150] }),
  hills(500, '#a9dfb8', { height: 90 }),
  at(80, 640, tree(360)),
  bushes(590, '#6cc25a'),
  flat(rect(0, 600, 750, 200), '#e9d9b8'),
];
const bathroom = [
  flat(rect(-76, -282, 152, 282), fade('down', '#bdeaf0', '#8fd3e0')),
  times(6, (i) => line(`M-76 ${-270 + i * 48}H76`, '#e2f8fb', 3)),
  times(3, (i) => line(`M${-38 + i * 38} -282V0`, '#e2f8fb', 3)),
  flat(rect(-76, -38, 152, 38), '#7fbccb'),
  at(-30, -226, icon('shower', 62)),
];
const home = () =>
  room(
    {
      back: roomWall('wallpaper', WALL, { ink: '#fff0c6' }),
      ground: roomFloor('boards', '#dca468'),
      side: '#f2c272',
      ceiling: '#ffe9c4',
      skirting: '#fff3dc',
      shade: ['#c08a6a', 0.4],
    },
    [
      at(160, 492, windowFrame(256, 236, { view: outside, panes: 1, cross: false })),
      at(490, 606, [box(-66, -4, 132, 18, '#c98b52', { r: 6, depth: 7 }), both(line('M44 12V34', '#a8693a', 8))]),
      at(660, 702, [box(-92, -298, 184, 298, '#fff3dc', { r: 10, depth: 10 }), bathroom]),
      at(375, 116, lamp(90, 60, { color: '#ff8f7a' })),
      // the mat on which the babies wait
      flat(rect(22, 1048, 706, 274, 60), '#7a4a3a', 0.28),
      shape(rect(22, 1038, 706, 272, 56), '#8fdcc4', { depth: 12 }),
      line(rect(44, 1060, 662, 228, 42), '#ffffff', 5, 0.75),
      times(9, (i) => at(74 + i * 76, i % 2 ? 1082 : 1266, flat(oval(0, 0, 7), '#ffe27a'))),
    ],
  );
const door = () => [
  box(-76, -141, 152, 282, '#5cb8d8', { r: 6, depth: 10 }),
  both([box(-56, -116, 112, 100, dark('#5cb8d8', 0.1), { r: 10, depth: 7 })]),
  box(-56, 14, 112, 100, dark('#5cb8d8', 0.1), { r: 10, depth: 7 }),
  at(0, -66, icon('bathtub', 66)),
  shape(oval(58, 4, 9), '#ffc83d', { depth: 5 }),
];
/** In front of the dancers' feet. */
const flowerBox = () => [
  times(8, (i) => [
    line(`M${-104 + i * 30} 6V-18`, '#4f9a46', 6),
    `${ring(5, flat(oval(0, -7, 5), '#ffffff')).replace(/^/, `<g transform="translate(${-104 + i * 30} -24)">`)}</g>`,
    flat(oval(-104 + i * 30, -24, 4.5), ['#ff5a6e', '#ffb52e'][i % 2]),
  ]),
  box(-136, 0, 272, 42, '#c8704a', { r: 8, depth: 9 }),
];

// ------------------------------------------------------------ carers

const CARRY = CLIPS.carry.bones;
const courier = () => {
  const doll = figure(unarmed(CAST.courier));
  inArms(doll, 0, { on: 'torso', x: -36, y: -26 }, 0.72, -10);
  inArms(doll, 6, { on: 'torso', x: 38, y: -26 }, 0.72, 10);
  return inArms(doll, 12, { on: 'head', x: 0, y: -168 }, 0.86);
};
const whiteCat = () =>
  inArms(
    figure({ build: 'pet', beast: 'cat', wear: { fur: { color: '#ffffff', inner: '#ffe3ea' } }, skin: '#ffffff' }),
    0,
    { on: 'torso', x: 0, y: -4 },
    0.55,
  );
const leaf = (angle: number, size: number, color: string) =>
  at(
    0,
    0,
    shape(outline(`0,0! 24,-34 16,-74 0,-100! -16,-74 -24,-34`), color, {
      depth: 6,
      over: line('M0 -8V-84', light(color, 0.4), 3),
    }),
    {
      rotate: angle,
      scale: size,
    },
  );
const plant = () => {
  const doll = puppet({
    back: { y: -76, art: [-62, 62, -30, 30, 0].map((angle, i) => leaf(angle, 1.25 + (i % 2) * 0.12, '#3f9a56')) },
    front: { y: -72, art: [-84, 84, -50, 50].map((angle) => leaf(angle, 0.92, '#62c064')) },
    pot: {
      art: [
        shape(mirrored('0,-86! 54,-86! 40,0! 0,4'), '#ef8a5a', { depth: 10 }),
        box(-62, -94, 124, 26, '#f7a070', { r: 8, depth: 6 }),
      ],
    },
  });
  inArms(doll, 0, { on: 'back', x: 0, y: -46 }, 0.8);
  const order = ['shadow', 'back', 'id', 'front', 'pot'];
  const rank = (name: string) => order.findIndex((one) => name.startsWith(one));
  doll.slots.sort((a, b) => rank(a.name) - rank(b.name));
  return doll;
};

const partner: Person = {
  ...CAST.bear,
  wear: { fur: { color: '#a8693f' }, dress: { color: '#ff5f9e', trim: '#ffd23d', long: 0.55, flare: 20 } },
  stance: 'stand',
};
const beat = (low: number, high: number) => [0, 1, 2, 3].flatMap((i) => [i * 0.3, low, i * 0.3 + 0.14, high]);
const dance = {
  ...CLIPS.idle,
  apart: false, // two dance together
  time: 1.2,
  bones: {
    whole: { rotation: [0, -5, 0.6, 5, 1.2, -5], scaleY: [...beat(0.95, 1.02), 1.2, 0.95] },
    torso: { rotation: [0, 8, 0.6, -8, 1.2, 8] },
    head: { rotation: [0, -9, 0.1, -11, 0.7, 11, 1.2, -9] },
    armL: { rotation: [0, 128, 0.3, 84, 0.6, 26, 0.9, 60, 1.2, 128] },
    foreL: { rotation: [0, 30, 0.1, 44, 0.7, -70, 1.2, 30] },
    armR: { rotation: [0, -26, 0.3, -60, 0.6, -128, 0.9, -84, 1.2, -26] },
    foreR: { rotation: [0, 60, 0.1, 70, 0.7, -44, 1.2, 60] },
    legL: { rotation: [0, 0, 0.3, 4, 0.6, 18, 0.9, 4, 1.2, 0] },
    legR: { rotation: [0, -18, 0.3, -4, 0.6, 0, 0.9, -4, 1.2, -18] },
  },
};
const mask = () => headOf(unarmed(CAST.lady15), HAPPY);

const scroll = (arms: boolean) => [
  line('M0 -124L-40 -104M0 -124L40 -104', '#a8502e', 4),
  box(-66, -100, 132, 200, '#c8a05a', { r: 4, depth: 6 }),
  flat(rect(-56, -88, 112, 176), fade('down', '#fffaea', '#f3e6c4')),
  at(0, 84, greyed(figureArt(arms)), { scale: 0.58 }),
  at(38, -64, [flat(rect(-9, -9, 18, 18, 3), '#d83a3a'), flat(oval(0, 0, 4.5), '#ffe9c0')]),
  both(box(-78, -108, 156, 14, '#7a4a2b', { r: 7, depth: 4 })),
  box(-78, 94, 156, 14, '#7a4a2b', { r: 7, depth: 4 }),
];
function figureArt(arms: boolean): string {
  return draw(figure(unarmed(CAST.lady13, { stance: arms ? 'carry' : 'stand' })), {
    clip: arms ? 'kissed' : 'stand',
    t: 0.6,
    only: ({ name }) => name !== 'fx' && name !== 'shadow',
  });
}

const GOLDEN = '#ffb81f';
const web = () => [
  times(8, (i) => at(0, 0, line('M0 0V-84', GOLDEN, 4), { rotate: i * 45 })),
  [26, 50, 74].map((r) =>
    times(8, (i) =>
      at(0, 0, line(`M0 ${-r}Q${r * 0.3} ${-r * 0.78} ${r * Math.SQRT1_2} ${-r * Math.SQRT1_2}`, GOLDEN, 4), {
        rotate: i * 45,
      }),
    ),
  ),
  line('M0 -84V-150', GOLDEN, 4),
  at(44, -58, raised(icon('spider', 46, { hue: 30 }))),
];
const gourd = () => [
  line('M2 -62Q6 -84 22 -82', '#5fae4a', 8),
  shape(outline('16,-72 44,-92 58,-72 36,-58'), '#6cc25a', { depth: 5 }),
  shape(mirrored('0,-64 20,-58 32,-38 26,-16 24,-8 50,10 58,42 40,72 0,78'), '#ffb03d', { depth: 13 }),
  both(flat(oval(18, 28, 5, 7), '#5a3526')),
  both(flat(oval(32, 42, 8, 5), '#ff7a5a', 0.6)),
  line('M-9 42Q0 52 9 42', '#5a3526', 4),
];
const vacuum = () => [
  floorShadow(150),
  shape(mirrored('0,-34! 58,-32 74,-18 70,-2 0,8'), '#5b6a96', { depth: 8 }),
  shape(oval(0, -34, 72, 24), '#f2f5ff', { depth: 8 }),
  flat(oval(0, -37, 50, 14), '#dfe6fa'),
  both(flat(oval(24, -10, 6, 7), '#7cf0ff')),
  line('M-8 -6Q0 1 8 -6', '#7cf0ff', 4),
];
const STRAW = '#e2b04c';
const hen = () => [
  floorShadow(160),
  at(-8, -46, standingIcon('chicken', 112, { shadow: false })),
  shape(mirrored('0,-58 66,-66 78,-44 56,-4 0,4'), STRAW, {
    depth: 10,
    over: times(9, (i) =>
      line(
        `M${-74 + i * 17} ${-60 + (i % 3) * 8}l${22 - (i % 4) * 9} 46`,
        i % 2 ? light(STRAW, 0.4) : dark(STRAW, 0.2),
        4,
      ),
    ),
  }),
  times(7, (i) => line(`M${-66 + i * 21} -54l${i % 2 ? 9 : -11} -14`, light(STRAW, 0.15), 5)),
];

export default pictures(
  {
    'texture/room': backdrop(home, { w: ROOM_WIDTH }),
    'texture/door': piece(door),
    'texture/flowerBox': piece(flowerBox),
    'texture/mask': standing(mask),
    'texture/portrait': piece(() => scroll(false)),
    'texture/portraitHolds': piece(() => scroll(true)),
    'texture/web': piece(web),
    'texture/gourd': piece(gourd),
    'texture/vacuum': standing(vacuum),
    'texture/hen': standing(hen),
    ...Object.fromEntries(BABIES.map((_, i) => [`texture/baby/${i + 1}`, piece(() => baby(i))])),
  },
  {
    'spine/boy': skeleton(courier, {
      idle: 'idle',
      idle1: breathing({ armL: { rotation: [0, 6] }, foreL: { rotation: [0, -76] } }, HAPPY),
      idle2: breathing(CARRY, { brows: 'up', mouth: 'smile' }),
      idle3: breathing(
        { ...CARRY, whole: { rotation: [0, -2.5, 1.2, 2.5, 2.4, -2.5] } },
        { eyes: 'wide', brows: 'sad', mouth: 'wavy' },
      ),
    }),
    'spine/mother': skeleton(unarmed(CAST.lady03), { idle: CLIPS.shiver, carry: breathing(CARRY, HAPPY) }),
    'spine/grandma': skeleton(unarmed(CAST.grandma, { wear: { ...CAST.grandma.wear, towel: { trim: '#b89af0' } } }), {
      idle: 'idle',
      carry: breathing(CARRY, HAPPY),
    }),
    'spine/grandpa': skeleton(unarmed(CAST.grandpa), { idle: 'wave', dance, carry: breathing(CARRY, HAPPY) }),
    'spine/partner': skeleton(partner, { dance, caught: 'shiver' }),
    'spine/mao': skeleton(whiteCat, { sleep: 'sleep', idle: breathing(CARRY, HAPPY) }),
    'spine/lvluo': skeleton(plant, {
      idle: {
        time: 2.4,
        loop: true,
        bones: { back: { rotation: [0, -3, 1.2, 3, 2.4, -3] }, front: { rotation: [0, 2, 1.2, -2, 2.4, 2] } },
      },
    }),
  },
);
