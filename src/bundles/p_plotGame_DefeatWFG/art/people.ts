import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { mirrored, mood } from '#art/figures/clips';
import { type Figure, figure } from '#art/figures/figure';
import { icon } from '#art/icons';
import { at, flat, line, oval, shape, soft } from '#art/paint';
import { CLIPS, type Clip } from '#pictures/list';

const { idle, angry, fail, talk, win } = CLIPS;

// ---------------------------------------------------------------- the hero

export const hero = { ...CAST.hero, holds: 'water-pistol' } as const;
export const HERO: Record<string, Clip> = {
  stand: idle,
  idle: { ...idle, slots: mood('angry', 'angry', 'smile') },
  // sees the photo
  idle1: {
    time: 1,
    loop: true,
    bones: {
      whole: { y: [0, 0, 0.1, -18, 0.22, 0], x: [0, 0, 0.5, -3, 0.6, 3, 0.7, -3, 0.8, 3, 0.9, 0] },
      armL: { rotation: [0, 50] },
      head: { rotation: [0, -5, 0.5, 5, 1, -5] },
    },
    slots: mood('wide', 'sad', 'o', 'sweat'),
  },
  idle2: fail,
  vow: win,
};

// ---------------------------------------------------------------- the rival, and what he throws

const cream = () => [
  soft(
    [
      flat(oval(0, -46, 64, 56), '#fffaf0'),
      flat(oval(-40, -14, 24, 22), '#fffaf0'),
      flat(oval(38, -6, 20, 30), '#fffaf0'),
    ],
    {
      depth: 9,
    },
  ),
  flat(oval(-24, -52, 8, 10), '#2b1a20'),
  flat(oval(24, -52, 8, 10), '#2b1a20'),
  line('M-12 -24Q0 -34 12 -24', '#8e1150', 5),
  at(4, -98, icon('cherries', 46)),
];
export const rival = (): Figure => {
  const made = attach(figure(CAST.wfg), 'cream', cream(), { on: 'face' });
  return attach(made, 'cake', icon('birthday-cake', 110), { y: -220 });
};
const messy = { cream: { alpha: [0, 1] } };
export const RIVAL: Record<string, Clip> = {
  stand: idle,
  go1: {
    time: 1.3,
    bones: {
      whole: {
        y: [0, 0, 0.2, -50, 0.4, 0, 0.6, -14, 0.75, 0, 0.95, -14, 1.1, 0],
        scaleY: [0, 1, 0.1, 0.9, 0.2, 1.06, 0.4, 0.92, 0.5, 1],
      },
      head: { rotation: [0, 0, 0.5, -8, 0.8, 8, 1.1, -6, 1.3, 0] },
      armL: { rotation: [0, 0, 0.4, 40, 1.3, 36] },
      foreL: { rotation: [0, 0, 0.4, -92, 1.3, -92] },
    },
    slots: mood('happy', 'up', 'open'),
  },
  idle1: { ...win, slots: mood('happy', 'up', 'open') },
  // shown in slow motion
  idle2: {
    time: 1,
    bones: {
      whole: { rotation: [0, -4, 0.3, 6, 1, 0], x: [0, 14, 0.3, 34, 1, 0] },
      armL: { rotation: [0, 70, 0.3, 96, 1, 20] },
      foreL: { rotation: [0, 10, 1, 0] },
      legR: { rotation: [0, -20, 0.3, -34, 1, 0] },
    },
    slots: mood('angry', 'angry', 'open'),
  },
  // a cake hits him
  go3: {
    time: 1.5,
    bones: {
      shadow: { x: [0, 0, 0.14, 0, 0.35, 46, 1.5, 40] },
      cake: { x: [0, -230, 0.14, -20], y: [0, 20, 0.14, 0], rotation: [0, 0, 0.14, -160] },
      whole: {
        x: [0, 0, 0.14, 0, 0.35, 46, 1.5, 40],
        y: [0, 0, 0.14, 0, 0.35, -70, 0.6, 0, 0.75, -16, 0.9, 0],
        scaleX: [0, 1, 0.2, 1, 0.35, -1, 0.5, 1, 0.65, -1, 0.8, 1],
        rotation: [0, 0, 0.2, 16, 0.6, 0, 1.1, -6, 1.5, 0],
      },
      armL: { rotation: [0, 0, 0.2, 110, 0.8, 80, 1.5, 12] },
      legL: { rotation: [0, 0, 0.3, 30, 0.7, 0] },
      legR: { rotation: [0, 0, 0.3, -30, 0.7, 0] },
    },
    slots: {
      cake: { alpha: [0, 1, 0.13, 1, 0.14, 0] },
      cream: { alpha: [0, 0, 0.13, 0, 0.14, 1] },
      fx: { picture: [0, 'stars', 0.8, 'dizzy'], alpha: [0, 0, 0.13, 0, 0.14, 1] },
    },
  },
  idle3: {
    time: 1.8,
    loop: true,
    bones: {
      shadow: { x: [0, 40] },
      whole: { x: [0, 40], y: [0, 27], rotation: [0, -5, 0.9, 5, 1.8, -5] },
      legL: { scaleY: [0, 0.45] },
      legR: { scaleY: [0, 0.45] },
      shinL: { scaleY: [0, 2.2] },
      shinR: { scaleY: [0, 2.2] },
      head: { rotation: [0, 8, 0.9, -8, 1.8, 8] },
      armL: { rotation: [0, 12] },
    },
    slots: { ...messy, fx: { picture: [0, 'dizzy'], alpha: [0, 1] } },
  },
};

// ---------------------------------------------------------------- the mother

export const photo = () => [
  shape('M-30 -38H30V38H-30Z', '#ffffff', { depth: 4 }),
  flat('M-24 -32H24V18H-24Z', '#ff9ab0'),
  at(0, -8, icon('two-hearts', 34)),
];
export const mother = (): Figure => attach(figure(CAST.xm), 'photo', photo(), { x: 40, y: -100 });
export const MOTHER: Record<string, Clip> = {
  idle,
  cheer: win, // so much money
  gasp: CLIPS.gasp,
  go: {
    time: 0.9,
    bones: {
      whole: { rotation: [0, 0, 0.3, 8, 0.45, -12, 0.9, 0] },
      armR: { rotation: [0, 0, 0.3, -30, 0.45, -120, 0.7, -110, 0.9, 0] },
      foreR: { rotation: [0, 0, 0.3, -110, 0.45, -20, 0.9, 0] },
      photo: {
        x: [0, 0, 0.35, 0, 0.9, -150],
        y: [0, 0, 0.35, 0, 0.9, -190],
        rotation: [0, 0, 0.35, 0, 0.9, -380],
        scaleX: [0, 0.6, 0.35, 1, 0.9, 3],
        scaleY: [0, 0.6, 0.35, 1, 0.9, 3],
      },
    },
    slots: { ...angry.slots, photo: { alpha: [0, 0, 0.12, 1, 0.89, 1, 0.9, 0] } },
  },
};

// ---------------------------------------------------------------- the lady with the umbrella

/** Open, towards the right; a bubble of soap makes it larger. */
const shield = () => [
  flat(oval(0, 0, 150, 190), '#c8f6ff', 0.13),
  line(oval(0, 0, 150, 190), '#ffffff', 7, 0.8),
  line('M-96 -120Q-130 -70 -130 -10', '#ffffff', 12, 0.8),
  at(46, -16, icon('umbrella', 220), { rotate: 58 }),
];
export const lady = (): Figure => attach(figure(CAST.lry), 'shield', shield(), { x: 74, y: -160 });
const open = { scaleX: [0, 0, 0.55, 0, 0.8, 1.1, 0.95, 1], scaleY: [0, 0, 0.55, 0, 0.8, 1.1, 0.95, 1] };
export const LADY: Record<string, Clip> = {
  idle,
  walk: CLIPS.walk,
  go: {
    time: 3.4,
    bones: {
      whole: {
        y: [0, -1000, 0.4, 0, 2.6, 0, 2.75, -16, 3, 0],
        scaleY: [0, 1.1, 0.38, 1.1, 0.48, 0.82, 0.62, 1.05, 0.75, 1],
        x: [0, 0, 2.5, -14, 2.66, 40, 3.1, 0],
      },
      armR: { rotation: [0, -100, 0.45, -20, 0.6, -74, 2.5, -60, 2.66, -100, 3.1, 0] },
      armL: { rotation: [0, 120, 0.45, 36] },
      foreL: { rotation: [0, 0, 0.45, -92] },
      shield: { ...open, x: [0, 0, 2.5, -20, 2.66, 70, 2.9, 60], rotation: [0, 0, 2.5, -8, 2.66, 22] },
    },
    slots: { ...mood('angry', 'angry', 'smile'), shield: { alpha: [0, 0, 0.54, 0, 0.55, 1, 2.8, 1, 3.1, 0] } },
    events: [[2.62, 'attack']],
  },
};

// ---------------------------------------------------------------- the girl he once knew

export const GIRL: Record<string, Clip> = {
  idle: { ...idle, slots: { ...idle.slots, brows: { picture: [0, 'sad'] } } },
  walk: mirrored(CLIPS.walk), // she comes from the right
  sorry: {
    ...talk,
    slots: { ...talk.slots, brows: { picture: [0, 'sad'] }, fx: { picture: [0, 'sweat'], alpha: [0, 1] } },
  },
};
