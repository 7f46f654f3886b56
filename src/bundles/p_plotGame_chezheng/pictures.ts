import { dirt, snowCar } from '#art/cars';
import { attach } from '#art/figures/attach';
import { CAST, type Character } from '#art/figures/cast';
import { type Figure, figure } from '#art/figures/figure';
import { GOOSE_CLIPS, goose } from '#art/figures/goose';
import { forecourt } from '#art/forecourt';
import { icon } from '#art/icons';
import { type Art, at, box, fade, flat, line, outline, oval, rect, shape } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { bushes, sky, vignette } from '#art/scenery';
import { dust } from '#art/signs';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';

const { idle, talk, walk, wave, win } = CLIPS;

// ---------------------------------------------------------------- who sits in the car

/** The car hides everything below the belt. */
function rider(who: Character): Figure {
  const doll = figure({ ...who, holds: undefined, stance: 'stand' });
  doll.slots = doll.slots.filter(({ bone }) => !/^(leg|shin|skirt|shadow)/.test(bone));
  return doll;
}
/** From her shoulder to the lock, where the goose has it. */
const belt = (doll: Figure, to: [number, number]) =>
  attach(
    doll,
    'belt',
    [
      line(`M-21 -64Q-6 -34 20 -6L${to.join(' ')}`, '#5a3a7a', 13),
      line(`M-21 -64Q-6 -34 20 -6L${to.join(' ')}`, '#7a58a8', 7),
      at(20, -6, shape(rect(-11, -9, 22, 18, 5), '#d8d2ea', { depth: 4 })),
    ],
    { on: 'torso', alpha: 1 },
  );
const hanky = () => [
  line('M0 6L4 -46', '#a8693f', 6),
  shape(outline('4,-48! 26,-40 50,-52 64,-44! 58,-8! 38,-16 20,-4 6,-10!'), '#ffffff', { depth: 7 }),
];

const scared: Clip['slots'] = { eyes: { picture: [0, 'wide'] }, brows: { picture: [0, 'sad'] } };
const HELP: Clip = {
  time: 0.8,
  loop: true,
  bones: {
    torso: { rotation: [0, -3, 0.4, 4, 0.8, -3] },
    head: { rotation: [0, -5, 0.4, 5, 0.8, -5] },
    tail: { rotation: [0, 6, 0.4, -6, 0.8, 6] },
    armL: { rotation: [0, 96, 0.2, 116, 0.4, 96, 0.6, 116, 0.8, 96] },
    foreL: { rotation: [0, 6, 0.4, 20, 0.8, 6] },
    armR: { rotation: [0, -20] },
    foreR: { rotation: [0, -80, 0.4, -100, 0.8, -80] },
    hanky: { rotation: [0, -130, 0.2, -160, 0.4, -130, 0.6, -160, 0.8, -130] },
  },
  slots: { ...scared, mouth: { picture: [0, 'small'] }, fx: { picture: [0, 'sweat'], alpha: [0, 1] } },
};
const BYE: Clip = {
  ...wave,
  slots: { ...wave.slots, hanky: { alpha: [0, 0] }, belt: { alpha: [0, 0] } },
};
/** One pulls, the other is pulled. */
const tugged: Clip['bones'] = {
  torso: { rotation: [0, -5, 0.3, 7, 0.6, -5] },
  head: { rotation: [0, 6, 0.3, -7, 0.6, 6] },
  tail: { rotation: [0, 8, 0.3, -10, 0.6, 8] },
  armL: { rotation: [0, 26] },
  foreL: { rotation: [0, -104, 0.3, -92, 0.6, -104] },
  armR: { rotation: [0, -30] },
  foreR: { rotation: [0, 62, 0.3, 50, 0.6, 62] },
};
const STUCK: Record<string, Clip> = {
  appear: {
    time: 0.6,
    bones: { ...tugged, whole: { y: [0, 170, 0.3, -16, 0.6, 0] } },
    slots: { ...scared, mouth: { picture: [0, 'o'] } },
  },
  idle1: {
    time: 0.6,
    loop: true,
    bones: tugged,
    slots: { ...scared, mouth: { picture: [0, 'wavy'] }, fx: { picture: [0, 'sweat'], alpha: [0, 1] } },
  },
};
const PULL: Clip = {
  time: 0.6,
  loop: true,
  bones: {
    torso: { rotation: [0, 8, 0.3, 2, 0.6, 8] },
    head: { rotation: [0, -4, 0.3, 5, 0.6, -4] },
    armR: { rotation: [0, -64, 0.3, -56, 0.6, -64] },
    foreR: { rotation: [0, -18] },
    armL: { rotation: [0, -34, 0.3, -26, 0.6, -34] },
    foreL: { rotation: [0, -62] },
  },
  slots: { eyes: { picture: [0, 'pain'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'teeth'] } },
};

// ---------------------------------------------------------------- the fight for the belt

const feather = (): Art => [
  shape(outline('0,-34! 13,-12 10,16 0,30 -10,16 -12,-14'), '#ffffff', { depth: 6 }),
  line('M0 -22V40', '#cfc4e4', 3, 0.9),
];
const PUFFS = [
  [-96, 10, 1],
  [92, 14, 1.05],
  [-52, -56, 1],
  [56, -62, 1],
  [0, -20, 1.4],
  [-128, -34, 0.6],
  [128, -40, 0.64],
];
const scuffle = () => [
  PUFFS.map(([x, y, scale]) => at(x, y, dust(140), { scale })),
  at(-86, -96, feather(), { rotate: -40, scale: 1.1 }),
  at(96, -102, feather(), { rotate: 36 }),
  at(140, 6, feather(), { rotate: 80, scale: 0.9 }),
  at(-4, -116, icon('star', 62), { rotate: 12 }),
  at(-134, -74, icon('star', 44), { rotate: -20 }),
  at(118, -62, icon('baguette-bread', 66), { rotate: 20 }),
  at(
    -54,
    -40,
    [
      shape('M-40 8C-40 -34 40 -34 40 8Z', '#ff9a3d', { depth: 8 }),
      shape(rect(-50, 2, 70, 14, 7), '#f0802a', { depth: 5 }),
    ],
    { rotate: -24 },
  ),
];

/** Seats, sky and hedge, as seen over the dashboard. */
const cockpit = () => {
  const seat = (x: number) =>
    at(x, 960, [
      shape(outline('-170,300! -164,-250 -124,-330 0,-346 124,-330 164,-250 170,300!'), '#ffffff', { depth: 30 }),
      shape(outline('-120,300! -116,-220 -84,-268 0,-276 84,-268 116,-220 120,300!'), '#ffb3ca', { depth: 16 }),
      shape(outline('-86,-330 -80,-424 -50,-446 50,-446 80,-424 86,-330'), '#ffffff', { depth: 18 }),
    ]);
  return [
    sky('day', { y: 760, w: ROOM_WIDTH, clouds: 4, sun: [150, 40] }),
    bushes(800, '#86d070', { to: ROOM_WIDTH, size: 200, seed: 5 }),
    box(-40, 690, ROOM_WIDTH + 80, 800, '#7cc0f4', { r: 60, depth: 24 }),
    onTablets([seat(120), seat(560)]),
    vignette('#5f7fd8', { w: ROOM_WIDTH, strength: 0.3 }),
  ];
};
const dashboard = () => [
  shape(outline('-560,0! -300,-40 0,-52 300,-40 560,0! 560,420! -560,420!'), '#6fb4ee', { depth: 26 }),
  flat(rect(-540, 66, 1080, 330), fade('down', '#5a9ada', '#3f78c0')),
  line('M-520 30Q0 -22 520 30', '#ffffff', 8, 0.6),
  at(-40, 14, icon('duck', 84)),
  at(236, 90, [
    line(oval(0, 0, 132, 118), '#5a3a7a', 34),
    line(oval(0, -3, 132, 118), '#7f5cae', 18),
    shape(oval(0, 8, 44, 38), '#ffffff', { depth: 10 }),
    at(0, 8, icon('snowflake', 46)),
    line('M-118 6H-50M50 6H118M0 52V110', '#7f5cae', 20),
  ]),
];

export default pictures(
  {
    'texture/forecourt': backdrop(() => forecourt(), { w: ROOM_WIDTH }),
    'texture/cockpit': backdrop(cockpit, { w: ROOM_WIDTH }),
    'texture/dashboard': piece(dashboard, { scale: 1 }),
    'texture/car/seats': piece(snowCar.seats),
    'texture/car/body': piece(snowCar.body),
    'texture/car/mud': piece(() => [0, 1, 2, 4].map(dirt)),
    'texture/feather': piece(feather),
    'texture/scuffle': piece(scuffle),
  },
  {
    'spine/girlHand': skeleton(
      () => attach(belt(rider(CAST.mqx), [64, 14]), 'hanky', hanky(), { on: 'handL', y: 4, alpha: 1 }),
      { idle: HELP, bye: BYE },
    ),
    'spine/girlcar': skeleton(() => belt(rider(CAST.mqx), [92, -42]), STUCK, { scale: 4, idle: 'idle1' }),
    'spine/rescuer': skeleton(() => rider(CAST.hero), { idle: PULL }, { scale: 4 }),
    'spine/goose': skeleton(goose, GOOSE_CLIPS, { scale: 3 }),
    'spine/boy': skeleton({ ...CAST.hero, holds: undefined }, { idle, idle2: wave, talk, win }),
    'spine/gir': skeleton(CAST.mqx, {
      idle,
      talk,
      leave: {
        ...walk,
        time: 1.2,
        loop: false,
        bones: { ...walk.bones, root: { x: [0, 0, 1.2, 50] } },
      },
    }),
  },
);
