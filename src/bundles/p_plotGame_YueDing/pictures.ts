import { splash } from '#art/carwash';
import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { mirrored } from '#art/figures/clips';
import { figure } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { forecourt } from '#art/forecourt';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  dark,
  fade,
  flat,
  floorShadow,
  light,
  line,
  outline,
  oval,
  rect,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { treasure } from '#art/signs';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';

const { idle, talk, win, hit, angry } = CLIPS;
const walk = mirrored(CLIPS.walk); // they come from the right

// ---------------------------------------------------------------- excavators

/** Its arm to the left; `load` lies in the bucket. */
const excavator = (color: string, load: Art) => () =>
  puppet({
    tracks: {
      art: [
        floorShadow(300, { h: 40 }),
        shape(rect(-112, -54, 224, 56, 28), '#4a4068', { depth: 10 }),
        times(5, (i) => shape(oval(-80 + i * 40, -26, 16), '#8a80a8', { depth: 5 })),
      ],
    },
    boom: {
      x: -30,
      y: -104,
      art: shape(outline('22,10! -14,-8 -66,-120 -136,-150! -142,-118! -94,-88 -34,30!'), dark(color, 0.06), {
        depth: 10,
      }),
    },
    arm: {
      on: 'boom',
      x: -130,
      y: -134,
      art: shape(outline('20,-20! -16,-22! -54,104! -22,112!'), color, { depth: 8 }),
    },
    load: { on: 'arm', x: -40, y: 104, art: load },
    bucket: {
      on: 'arm',
      x: -40,
      y: 104,
      art: shape(outline('-64,-16! 44,-22! 50,22 14,58 -40,52 -66,20'), '#6a6288', { depth: 10 }),
    },
    cabin: {
      art: [
        shape(outline('-70,-50! -76,-180 -60,-196 14,-196 40,-120 112,-116 122,-50!'), color, { depth: 14 }),
        flat(outline('-58,-110! -60,-176 -50,-182 4,-182 22,-110!'), fade('corner', '#e0f8ff', '#6fb8f0')),
        flat(rect(-70, -74, 186, 10), light(color, 0.6), 0.8),
        at(86, -122, flat(rect(-7, -30, 14, 32, 4), '#4a4068')),
      ],
    },
  });
/** Rolls in and holds up what it brings. */
const SHOW: Clip = {
  time: 2.6,
  bones: {
    root: { x: [0, 640, 0.9, 0] },
    cabin: { y: [0, 0, 0.1, -4, 0.2, 0, 0.3, -4, 0.4, 0, 0.5, -4, 0.6, 0, 0.7, -4, 0.9, 0] },
    boom: { rotation: [0, -16, 0.9, -16, 1.5, 24, 1.8, 18] },
    arm: { rotation: [0, -20, 0.9, -20, 1.5, 16, 1.8, 8] },
    bucket: { rotation: [0, 30, 1.5, -40] },
    load: { scaleX: [0, 0.8, 1.2, 0.8, 1.6, 1.3, 1.8, 1.15], scaleY: [0, 0.8, 1.2, 0.8, 1.6, 1.3, 1.8, 1.15] },
  },
};
/** The same, then tips it out. */
const POUR: Clip = {
  time: 3.4,
  bones: {
    root: { x: [0, 640, 0.9, 0] },
    cabin: SHOW.bones!.cabin,
    boom: { rotation: [0, -16, 0.9, -16, 1.4, 12, 3, 12, 3.4, -6] },
    arm: { rotation: [0, -20, 0.9, -20, 1.4, 40, 3, 40, 3.4, 0] },
    bucket: { rotation: [0, 24, 1.4, -30, 1.7, -96, 3, -96, 3.4, 0] },
    load: { scaleY: [0, 1, 1.6, 1, 2.8, 0], rotation: [0, 24, 1.4, -30, 1.7, -60] },
  },
  events: [[1.6, 'pour']],
};

// ---------------------------------------------------------------- people

const basin = (): Art => [
  shape(outline('-52,-18! 52,-18! 36,26 0,32 -36,26'), '#ff7fa8', { depth: 9 }),
  flat(oval(0, -18, 52, 11), '#8fe0ff'),
  line(oval(0, -18, 52, 11), '#ffb8d0', 6),
];
const hourglass = () => icon('hourglass-not-done', 116);
const mother = () => {
  const doll = figure({ ...CAST.xm, stance: 'stand' });
  attach(doll, 'basin', basin(), { on: 'torso', y: -20 });
  attach(doll, 'hourglass', hourglass(), { on: 'handR', y: 20 });
  return attach(doll, 'water', [at(0, 0, splash(150)), at(56, 18, splash(90))], { on: 'root', y: -130 });
};
const hands: Clip['bones'] = {
  armL: { rotation: [0, 16] },
  foreL: { rotation: [0, -56] },
  armR: { rotation: [0, -16] },
  foreR: { rotation: [0, 56] },
};
const carries: Clip['slots'] = { basin: { alpha: [0, 1] } };
const smug: Clip['slots'] = { brows: { picture: [0, 'angry'] }, eyes: { picture: [0, 'sly'] } };
const MOTHER: Record<string, Clip> = {
  idle: { ...idle, bones: { ...idle.bones, ...hands }, slots: { ...idle.slots, ...carries } },
  walk: { ...walk, bones: { ...walk.bones, ...hands }, slots: carries },
  go: {
    time: 1.2,
    bones: {
      whole: { rotation: [0, 0, 0.4, 10, 0.6, -12, 0.9, -6, 1.2, 0] },
      armL: { rotation: [0, 16, 0.4, -10, 0.6, 84, 0.9, 84, 1.2, 16] },
      foreL: { rotation: [0, -56, 0.6, -8, 0.9, -8, 1.2, -56] },
      armR: { rotation: [0, -16, 0.4, -40, 0.6, 50, 0.9, 50, 1.2, -16] },
      foreR: { rotation: [0, 56, 0.6, 30, 0.9, 30, 1.2, 56] },
      basin: {
        x: [0, 0, 0.4, 40, 0.6, -64, 0.9, -64, 1.2, 0],
        y: [0, 0, 0.4, -8, 0.6, -30, 0.9, -30, 1.2, 0],
        rotation: [0, 0, 0.4, 16, 0.6, -84, 0.9, -84, 1.2, 0],
      },
      water: {
        x: [0, -60, 0.55, -60, 0.78, -190],
        y: [0, 0, 0.66, -34, 0.78, -10],
        scaleX: [0, 0.3, 0.78, 1.3],
        scaleY: [0, 0.3, 0.78, 1.3],
      },
    },
    slots: {
      ...smug,
      mouth: { picture: [0, 'teeth', 0.6, 'open'] },
      basin: { alpha: [0, 1] },
      water: { alpha: [0, 0, 0.54, 0, 0.58, 1, 0.8, 1, 1, 0] },
    },
    events: [[0.74, 'attack']],
  },
  idle1: { ...angry, slots: { ...smug, mouth: { picture: [0, 'smile'] } } },
  // the clock is running
  idle2: {
    time: 1.6,
    loop: true,
    bones: {
      armL: { rotation: [0, 36] },
      foreL: { rotation: [0, -92] },
      armR: { rotation: [0, -86, 0.8, -94, 1.6, -86] },
      foreR: { rotation: [0, -30] },
      hourglass: { rotation: [0, 120, 0.8, 132, 1.6, 120] },
      head: { rotation: [0, -4, 0.8, 3, 1.6, -4] },
    },
    slots: { ...smug, hourglass: { alpha: [0, 1] } },
  },
};

/** Wet through, with somebody on his head. */
const hero = () => {
  const doll = figure({ ...CAST.hero, holds: undefined });
  attach(doll, 'duck', icon('duck', 62), { on: 'head', y: -146 });
  return attach(
    doll,
    'drops',
    [
      [-58, -60],
      [62, -84],
      [-46, -8],
      [52, -20],
      [70, 30],
      [-66, 44],
    ].map(([x, y], i) =>
      at(x, y, shape(outline('0,-16! 8,3 0,11 -8,3'), '#6fd0ff', { depth: 4, shine: 1 }), {
        scale: 0.8 + (i % 3) * 0.2,
      }),
    ),
    { on: 'torso', y: -60 },
  );
};
const wet: Clip['slots'] = { duck: { alpha: [0, 1] } };
const HERO: Record<string, Clip> = {
  idle: { ...idle },
  walk: { ...CLIPS.walk, slots: wet },
  go: {
    ...hit,
    time: 0.8,
    bones: {
      ...hit.bones,
      duck: { y: [0, -260, 0.5, 0, 0.6, -12, 0.7, 0] },
      drops: { scaleX: [0, 0.4, 0.4, 1.7], scaleY: [0, 0.4, 0.4, 1.7] },
    },
    slots: { ...hit.slots, duck: { alpha: [0, 1] }, drops: { alpha: [0, 1, 0.4, 1, 0.7, 0] } },
  },
  idle1: {
    time: 1.2,
    loop: true,
    bones: {
      head: { rotation: [0, -2, 0.6, 2, 1.2, -2] },
      duck: { rotation: [0, 8, 0.6, -8, 1.2, 8] },
      drops: { y: [0, 0, 1.2, 70] },
      armL: { rotation: [0, 18] },
      armR: { rotation: [0, -18] },
    },
    slots: {
      ...wet,
      eyes: { picture: [0, 'open', 0.8, 'closed', 0.95, 'open'] },
      brows: { picture: [0, 'sad'] },
      mouth: { picture: [0, 'wavy'] },
      drops: { alpha: [0, 0, 0.2, 1, 0.9, 1, 1.2, 0] },
    },
  },
  idle2: { ...win, slots: { ...win.slots, ...wet, brows: { picture: [0, 'angry'] }, eyes: { picture: [0, 'open'] } } },
};

export default pictures(
  {
    'texture/forecourt': backdrop(() => forecourt('dusk'), { w: ROOM_WIDTH }),
    'texture/heap': standing(() => treasure(250)),
    'texture/puddle': piece(() =>
      flat(outline('-150,0 -100,-22 0,-14 90,-26 150,0 96,24 -10,16 -110,26'), '#7fc8f0', 0.75),
    ),
  },
  {
    'spine/boy': skeleton(hero, HERO, { idle: 'idle' }),
    'spine/old': skeleton(mother, MOTHER, { idle: 'idle' }),
    'spine/emeny': skeleton(CAST.wfg, {
      idle,
      walk,
      laugh: { ...talk, slots: { ...talk.slots, brows: { picture: [0, 'up'] } } },
    }),
    'spine/kache1': skeleton(excavator('#ffc62e', at(-6, -50, icon('ring', 130))), { go: SHOW }),
    'spine/kache2': skeleton(excavator('#a86af0', at(-6, -8, treasure(120))), { go: POUR }),
  },
);
