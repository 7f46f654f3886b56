import { foam } from '#art/carwash';
import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { mirrored, mood } from '#art/figures/clips';
import { type Figure, figure, type Person } from '#art/figures/figure';
import { icon } from '#art/icons';
import { at, flat, GOLD, line, oval, rect, shape } from '#art/paint';
import { CLIPS, type Clip } from '#pictures/list';

const { idle, angry, cry, talk, win, fail } = CLIPS;

/** They come to the front, where people look larger. */
function inFront(made: Figure): Figure {
  made.bones[0].scale = 1.25;
  return made;
}

// ---------------------------------------------------------------- the hero

/** All that she left with him. */
const suitcase = () => icon('luggage', 104);
export const hero = (): Figure => inFront(attach(figure(CAST.heroRich), 'bag', suitcase(), { x: 60, y: -60 }));
export const HERO: Record<string, Clip> = {
  idle,
  walk: CLIPS.walk,
  // calls for his washing machine
  idle2: {
    time: 1.2,
    loop: true,
    bones: {
      whole: { y: [0, 0, 0.3, -8, 0.6, 0, 0.9, -8, 1.2, 0] },
      armL: { rotation: [0, 126, 0.6, 134, 1.2, 126] },
      armR: { rotation: [0, -126, 0.6, -134, 1.2, -126] },
      foreL: { rotation: [0, 20] },
      foreR: { rotation: [0, -20] },
    },
    slots: mood('angry', 'angry', 'open', 'sparkle'),
  },
  go1: {
    time: 0.9,
    bones: {
      whole: { rotation: [0, 0, 0.3, -10, 0.45, 12, 0.9, 0] },
      armR: { rotation: [0, -10, 0.3, 20, 0.45, -90, 0.9, -10] },
      bag: {
        x: [0, -30, 0.3, -60, 0.45, 20, 0.75, 150],
        y: [0, 0, 0.3, -20, 0.45, -70, 0.6, -100, 0.75, -60],
        rotation: [0, 0, 0.4, 0, 0.75, 200],
      },
    },
    slots: { ...mood('open', 'calm', 'smile'), bag: { alpha: [0, 1, 0.74, 1, 0.75, 0] } },
  },
};

// ---------------------------------------------------------------- the bride

const BRIDE: Person = {
  ...CAST.xs,
  stance: 'stand',
  wear: {
    hair: { style: 'wavy', color: '#d89a4a' },
    gown: { color: '#ffffff', trim: '#ffb8cc' },
    veil: {},
    earrings: {},
  },
};
export const bride = (): Figure => {
  const made = attach(figure(BRIDE), 'foam', at(0, 2, foam(112)), { on: 'face' });
  return attach(made, 'bag', suitcase(), { x: 6, y: -64 });
};
const soapy = { foam: { alpha: [0, 1] } };
const withBag = { bag: { alpha: [0, 1] } };
export const GIRL: Record<string, Clip> = {
  idle,
  gasp: CLIPS.gasp,
  idle1: { ...talk, slots: { ...talk.slots, ...mood('sad', 'sad', 'small', 'sweat') } },
  idle2: {
    time: 1.4,
    loop: true,
    bones: {
      whole: { rotation: [0, -5, 0.7, 5, 1.4, -5] },
      head: { rotation: [0, 8, 0.7, -8, 1.4, 8] },
      armL: { rotation: [0, 40] },
      armR: { rotation: [0, -40] },
    },
    slots: { ...mood('faint', 'sad', 'wavy', 'dizzy'), ...soapy },
  },
  // catches the suitcase and slides back with it
  go3: {
    time: 1,
    bones: {
      whole: {
        x: [0, 0, 0.1, 0, 0.4, 60, 1, 70],
        rotation: [0, 0, 0.1, 0, 0.25, 12, 0.6, -4, 1, 0],
        y: [0, 0, 0.1, 0, 0.25, -20, 0.4, 0],
      },
      shadow: { x: [0, 0, 0.1, 0, 0.4, 60, 1, 70] },
      armL: { rotation: [0, 0, 0.12, -20] },
      armR: { rotation: [0, 0, 0.12, 20] },
    },
    slots: { ...mood('wide', 'up', 'o', 'stars'), ...withBag },
  },
  idle3: {
    ...fail,
    bones: { ...fail.bones, whole: { x: [0, 70] }, shadow: { x: [0, 70] } },
    slots: { ...cry.slots, ...withBag },
  },
};

// ---------------------------------------------------------------- her mother

export const photo = () => [
  shape(rect(-62, -74, 124, 148, 6), '#ffffff', { depth: 5 }),
  flat(rect(-52, -64, 104, 104), '#ffe0a8'),
  at(-20, -6, icon('steaming-bowl', 56)),
  at(26, -34, icon('red-heart', 36)),
  line('M-36 56H36', '#ff9fb8', 6),
];
export const mother = (): Figure => attach(figure(CAST.xm), 'photo', photo(), { x: -20, y: -110 });
export const MOTHER: Record<string, Clip> = {
  idle,
  gasp: CLIPS.gasp,
  go2: {
    time: 0.9,
    bones: {
      whole: { rotation: [0, 0, 0.3, 8, 0.45, -12, 0.9, 0] },
      armL: { rotation: [0, 0, 0.3, 30, 0.45, 110, 0.7, 100, 0.9, 0] },
      photo: {
        x: [0, 0, 0.4, 0, 0.9, -150],
        y: [0, 0, 0.4, 0, 0.65, -110, 0.9, -20],
        rotation: [0, 0, 0.4, 0, 0.9, -360],
        scaleX: [0, 0.4, 0.4, 0.6, 0.9, 0.9],
        scaleY: [0, 0.4, 0.4, 0.6, 0.9, 0.9],
      },
    },
    slots: { ...angry.slots, photo: { alpha: [0, 0, 0.1, 1, 0.89, 1, 0.9, 0] } },
  },
  idle2: { ...talk, slots: { ...talk.slots, ...mood('happy', 'sad', 'open', 'sweat') } },
};
/** A whirl of air, and she in it. */
export const whirled = (): Figure => {
  const made = attach(figure(CAST.xm), 'wind', at(0, -110, icon('tornado', 300)), {
    on: 'root',
    alpha: 1,
    behind: true,
  });
  const gust = (y: number, w: number) => line(`M${-w} ${y}Q0 ${y + w * 0.42} ${w} ${y}`, '#ffffff', 13, 0.85);
  return attach(made, 'gust', [gust(-150, 120), gust(-96, 84), gust(-44, 50)], { on: 'root', alpha: 1 });
};
export const WHIRL: Clip = {
  time: 0.4,
  loop: true,
  bones: {
    whole: {
      scaleX: [0, 1, 0.1, 0.1, 0.2, -1, 0.3, -0.1, 0.4, 1],
      y: [0, -30, 0.2, -54, 0.4, -30],
      rotation: [0, -12, 0.2, 12, 0.4, -12],
    },
    wind: { x: [0, -9, 0.2, 9, 0.4, -9], scaleX: [0, 1, 0.1, 1.1, 0.2, 1, 0.3, 1.1, 0.4, 1] },
    gust: { x: [0, 14, 0.2, -14, 0.4, 14], scaleX: [0, 1.05, 0.1, 0.9, 0.2, 1.05, 0.3, 0.9, 0.4, 1.05] },
    armL: { rotation: [0, 120] },
    armR: { rotation: [0, -120] },
  },
  slots: mood('wide', 'up', 'o', 'stars'),
};

// ---------------------------------------------------------------- the rival

/** Six barrels, and nothing but soap bubbles. */
const bubbleGun = () => [
  [-20, 0, 20].map((y) => shape(rect(-176, y - 9, 130, 18, 8), '#7be0ff', { depth: 5 })),
  shape(rect(-150, -34, 20, 68, 8), '#ff6b8a', { depth: 5 }),
  shape(rect(-70, -42, 112, 84, 26), '#ff8fb0', { depth: 10 }),
  shape(rect(-40, -78, 62, 46, 16), '#8fe8ff', { depth: 8, shine: 1 }),
  shape(rect(0, 30, 26, 50, 10), '#c8507a', { depth: 6 }),
  at(-14, 0, icon('star', 48)),
  [
    [-206, -30, 17],
    [-236, 10, 23],
    [-204, 36, 12],
    [-262, -36, 14],
  ].map(([x, y, r]) => [
    flat(oval(x, y, r), '#d8f6ff', 0.55),
    line(oval(x, y, r), '#ffffff', 4),
    flat(oval(x - r * 0.35, y - r * 0.35, r * 0.28), '#ffffff'),
  ]),
];
const GROOM: Person = {
  ...CAST.wfg,
  holds: undefined,
  wear: {
    ...CAST.wfg.wear,
    trousers: { color: '#fff6e6' },
    jacket: { color: '#fff6e6', inner: '#ffd0dc', trim: GOLD },
  },
};
export const groom = (): Figure => {
  const made = attach(figure(GROOM), 'gun', bubbleGun(), { x: -24, y: -116 });
  return attach(made, 'foam', foam(150), { on: 'head', y: -92 });
};
export const RIVAL: Record<string, Clip> = {
  idle: win,
  idle1: {
    time: 0.36,
    loop: true,
    bones: {
      whole: { x: [0, 0, 0.09, 5, 0.18, 0, 0.27, 5, 0.36, 0], rotation: [0, 3] },
      armL: { rotation: [0, 30] },
      foreL: { rotation: [0, -40] },
      armR: { rotation: [0, 10] },
      foreR: { rotation: [0, 70] },
      gun: { x: [0, 0, 0.09, 9, 0.18, 0, 0.27, 9, 0.36, 0], scaleX: [0, 0.8], scaleY: [0, 0.8] },
    },
    slots: { ...mood('angry', 'angry', 'teeth'), gun: { alpha: [0, 1] } },
  },
  washed: {
    time: 0.6,
    loop: true,
    bones: {
      armL: { rotation: [0, 110, 0.3, 130, 0.6, 110] },
      armR: { rotation: [0, -110, 0.3, -130, 0.6, -110] },
      legL: { rotation: [0, 24, 0.3, 10, 0.6, 24] },
      legR: { rotation: [0, -10, 0.3, -24, 0.6, -10] },
    },
    slots: { ...mood('faint', 'up', 'o', 'stars'), foam: { alpha: [0, 1] }, shadow: { alpha: [0, 0] } },
  },
};

// ---------------------------------------------------------------- the lady

/** A fan's foam hand, full of soap. */
export const bigHand = () => [at(0, -40, icon('raised-hand', 128)), at(0, 22, foam(104)), at(-34, -84, foam(46))];
export const lady = (): Figure => inFront(attach(figure(CAST.lry), 'glove', bigHand(), { on: 'handR' }));
export const LADY: Record<string, Clip> = {
  idle,
  walk: mirrored(CLIPS.walk), // she makes room on the left
  attack: {
    time: 0.56,
    bones: {
      whole: { x: [0, 0, 0.22, -24, 0.36, 40, 0.56, 30], rotation: [0, 0, 0.22, -8, 0.36, 12, 0.56, 6] },
      armR: { rotation: [0, -20, 0.22, -170, 0.36, -70, 0.56, -60] },
      foreR: { rotation: [0, 0, 0.22, -30, 0.36, 0] },
      glove: { rotation: [0, 180], scaleX: [0, 0.5, 0.2, 1.15], scaleY: [0, 0.5, 0.2, 1.15] },
    },
    slots: { ...mood('angry', 'angry', 'smile'), glove: { alpha: [0, 1] } },
    events: [[0.36, 'attack']],
  },
};
