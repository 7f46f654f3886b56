// Clips: what moves and changes over time. All figures and props share them.
import { valueAt } from '#engine/view/figures/Pose';
import type { Effect } from './effects.ts';

/** time, value, time, value ... Numbers slow down where they turn, and pass the keys on their way; pictures switch. */
type Keys = number[];
interface Move {
  x?: Keys;
  y?: Keys;
  /** Degrees, clockwise. */
  rotation?: Keys;
  scaleX?: Keys;
  scaleY?: Keys;
}
interface Change {
  picture?: (number | string)[];
  alpha?: Keys;
}
/** Values are added to the setup pose; scales multiply it. */
export interface Clip {
  /** Length in seconds. */
  time: number;
  loop?: boolean;
  /** Starts elsewhere in each figure, so that they move out of step. */
  apart?: boolean;
  /** A stance that lies on top of the running clip: a hand that holds something stays up. */
  over?: boolean;
  bones?: Record<string, Move>;
  slots?: Record<string, Change>;
  events?: [number, string][];
}

const opposite = (move: Move): Move => {
  const mirror = (keys: Keys) => keys.map((value, i) => (i % 2 ? -value : value));
  return {
    ...move,
    ...(move.x && { x: mirror(move.x) }),
    ...(move.rotation && { rotation: mirror(move.rotation) }),
  };
};
/** Moves both sides alike: a positive rotation turns the limb outwards. */
const two = (bone: string, left: Move): Record<string, Move> => ({
  [`${bone}L`]: left,
  [`${bone}R`]: opposite(left),
});
/** As in a mirror: for who is hit from the right. */
export const mirrored = (clip: Clip): Clip => ({
  ...clip,
  bones: Object.fromEntries(
    Object.entries(clip.bones ?? {}).map(([name, move]) => [
      name.replace(/[LR]$/, (side) => (side === 'L' ? 'R' : 'L')),
      opposite(move),
    ]),
  ),
});
/** A face, and what flies round it. */
export const mood = (eyes: string, brows: string, mouth: string, sign?: string): Record<string, Change> => ({
  eyes: { picture: [0, eyes] },
  brows: { picture: [0, brows] },
  mouth: { picture: [0, mouth] },
  ...(sign && { fx: { picture: [0, sign], alpha: [0, 1] } }),
});
/** Time, size, time, size … */
export const grow = (...keys: number[]) => ({ scaleX: keys, scaleY: keys });
/** Pictures that change during a clip: 'small 0.15 open 0.3 small'. */
const cuts = (text: string) => `0 ${text}`.split(' ').map((entry, i) => (i % 2 ? entry : +entry));
const fx = (picture: Effect, ...alpha: Keys): Record<string, Change> => ({
  fx: { picture: [0, picture], alpha: alpha.length ? alpha : [0, 1] },
});

/** Legs that stand apart reach the floor all the same. */
const STRIDE = [0, 1.05, 0.2, 1, 0.4, 1.05, 0.6, 1, 0.8, 1.05];

const clips = {
  // ---- stances: one frame, put under any other clip (over: true = on top of it, a hand that holds something stays up)
  stand: { time: 1, bones: {} },
  hip: { time: 1, bones: { armL: { rotation: [0, 36] }, foreL: { rotation: [0, -92] } } },
  greet: { time: 1, bones: { armR: { rotation: [0, -96] }, foreR: { rotation: [0, -36] } } },
  hold: {
    time: 1,
    over: true,
    bones: { armR: { rotation: [0, -16] }, foreR: { rotation: [0, -112] }, handR: { rotation: [0, 142] } },
  },
  carry: {
    time: 1,
    bones: {
      ...two('arm', { rotation: [0, 4] }),
      ...two('fore', { rotation: [0, -62] }),
      handR: { rotation: [0, -48] },
    },
  },
  /** On a seat: the thighs point to the viewer. */
  sit: {
    time: 1,
    bones: { whole: { y: [0, 27] }, ...two('leg', { scaleY: [0, 0.45] }), ...two('shin', { scaleY: [0, 2.2] }) },
  },

  sleep: {
    time: 2.4,
    loop: true,
    apart: true,
    bones: { head: { y: [0, 0, 1.2, -2, 2.4, 0] } },
    slots: { ...mood('closed', 'calm', 'small'), ...fx('sleep') },
  },

  // ---- actions
  idle: {
    time: 2.4,
    loop: true,
    apart: true,
    bones: {
      torso: { scaleY: [0, 1, 1, 1.03, 2.4, 1], rotation: [0, -0.8, 1.2, 0.8, 2.4, -0.8] },
      head: { rotation: [0, -0.8, 0.2, -1.2, 1.4, 1.4, 2.4, -0.8] },
      tail: { rotation: [0, -4, 1.2, 5, 2.4, -4] },
      skirt: { scaleX: [0, 1, 1.2, 1.02, 2.4, 1] },
    },
    slots: {
      eyes: { picture: [0, 'open'] },
      // shows while somebody speaks
      zui: {
        picture: cuts('open 0.2 half 0.4 open 0.65 half 0.95 open 1.2 half 1.3 open 1.7 half 1.95 open 2.2 half'),
      },
    },
  },
  talk: {
    time: 1.2,
    loop: true,
    apart: true,
    bones: {
      torso: { rotation: [0, -1, 0.3, 1.5, 0.75, 0.5, 1.2, -1] },
      head: {
        rotation: [0, -2, 0.1, -3, 0.34, 4, 0.6, 1, 0.82, 3, 1.2, -2],
        y: [0, 0, 0.12, -2, 0.26, 3, 0.45, 0, 0.68, -1, 0.8, 2, 1.2, 0],
      },
      armR: { rotation: [0, -10, 0.08, -6, 0.26, -30, 0.55, -24, 0.74, -30, 1.2, -10] },
      foreR: { rotation: [0, -94, 0.1, -88, 0.3, -118, 0.55, -100, 0.8, -114, 1.2, -94] },
    },
    slots: {
      mouth: { picture: cuts('small 0.07 open 0.2 half 0.3 small 0.37 smile 0.5 half 0.58 open 0.72 half 0.8 smile') },
    },
  },
  // to the right; the hips turn, so that both steps are equally long
  walk: {
    time: 0.8,
    loop: true,
    bones: {
      whole: { y: [0, 4, 0.22, -1, 0.4, 4, 0.62, -1, 0.8, 4], rotation: [0, 1] },
      torso: { rotation: [0, 0, 0.2, 2, 0.4, 0, 0.6, 2, 0.8, 0] },
      head: { rotation: [0, 1, 0.1, 2, 0.3, -2, 0.5, 2, 0.7, -2, 0.8, 1] },
      face: { x: [0, 6] },
      skirt: { rotation: [0, -3, 0.4, 3, 0.8, -3] },
      tail: { rotation: [0, 12, 0.1, 8, 0.3, 20, 0.5, 8, 0.7, 20, 0.8, 12] },
      legL: { x: [0, 8], rotation: [0, -26, 0.4, 26, 0.46, 27, 0.74, -29, 0.8, -26], scaleY: STRIDE },
      shinL: { rotation: [0, 2, 0.08, 10, 0.2, 2, 0.4, 14, 0.55, 46, 0.74, 4, 0.8, 2] },
      legR: { x: [0, -8], rotation: [0, 26, 0.06, 27, 0.34, -29, 0.4, -26, 0.8, 26], scaleY: STRIDE },
      shinR: { rotation: [0, 14, 0.15, 46, 0.34, 4, 0.4, 2, 0.48, 10, 0.6, 2, 0.8, 14] },
      armL: { rotation: [0, 30, 0.4, -14, 0.8, 30] },
      foreL: { rotation: [0, -13, 0.06, -10, 0.46, -44, 0.8, -13] },
      armR: { rotation: [0, -24, 0.4, 10, 0.8, -24] },
      foreR: { rotation: [0, -30, 0.06, -33, 0.46, -10, 0.8, -30] },
    },
    events: [
      [0.05, 'step'],
      [0.45, 'step'],
    ],
  },
  jump: {
    time: 1,
    loop: true,
    bones: {
      whole: {
        y: [0, 0, 0.24, 0, 0.3, -28, 0.39, -60, 0.52, -76, 0.65, -60, 0.74, -28, 0.8, 0, 1, 0],
        scaleY: [0, 1, 0.16, 0.82, 0.3, 1.12, 0.5, 1, 0.76, 1.08, 0.86, 0.8, 0.95, 1.03, 1, 1],
        scaleX: [0, 1, 0.16, 1.1, 0.3, 0.93, 0.5, 1, 0.76, 0.95, 0.86, 1.12, 0.95, 0.98, 1, 1],
      },
      shadow: { scaleX: [0, 1, 0.25, 1, 0.52, 0.6, 0.8, 1], scaleY: [0, 1, 0.25, 1, 0.52, 0.6, 0.8, 1] },
      head: { rotation: [0, 0], y: [0, 0, 0.16, 5, 0.32, 3, 0.5, -3, 0.78, -4, 0.9, 7, 1, 0] },
      ...two('arm', { rotation: [0, 10, 0.18, -6, 0.4, 118, 0.6, 104, 0.8, 124, 0.94, 16, 1, 10] }),
      ...two('fore', { rotation: [0, 0, 0.22, -16, 0.46, 26, 0.62, 8, 0.84, 34, 1, 0] }),
      ...two('leg', { rotation: [0, 0, 0.25, 0, 0.5, 22, 0.78, 4, 0.86, 0] }),
      ...two('shin', { rotation: [0, 0, 0.25, 0, 0.52, -40, 0.78, -4, 0.86, 0] }),
      tail: { rotation: [0, 0, 0.3, 22, 0.7, -34, 0.9, 14, 1, 0] },
    },
    slots: mood('happy', 'up', 'open'),
    events: [
      [0.25, 'jump'],
      [0.8, 'land'],
    ],
  },
  cry: {
    time: 0.8,
    loop: true,
    apart: true,
    bones: {
      torso: { scaleY: [0, 0.97, 0.08, 1.01, 0.24, 0.96, 0.32, 1, 0.56, 0.96, 0.8, 0.97] },
      head: { rotation: [0, -4, 0.4, 4, 0.8, -4], y: [0, 3, 0.12, 0, 0.28, 5, 0.38, 2, 0.6, 5, 0.8, 3] },
      ...two('arm', { rotation: [0, 112, 0.2, 116, 0.4, 112, 0.6, 116, 0.8, 112] }),
      ...two('fore', { rotation: [0, 104, 0.4, 98, 0.8, 104] }),
    },
    slots: { ...mood('happy', 'sad', 'cry'), ...fx('tears') },
  },
  /** Shocked, with both hands at the cheeks. */
  gasp: {
    time: 0.7,
    loop: true,
    apart: true,
    bones: {
      whole: { y: [0, 0, 0.35, -5, 0.7, 0] },
      torso: { scaleY: [0, 1.03] },
      head: { rotation: [0, -3, 0.35, 3, 0.7, -3] },
      ...two('arm', { rotation: [0, 30] }),
      ...two('fore', { rotation: [0, 128, 0.35, 122, 0.7, 128] }),
    },
    slots: { ...mood('wide', 'up', 'o'), ...fx('sweat') },
  },
  shiver: {
    time: 0.3,
    loop: true,
    bones: {
      whole: { x: [0, -2, 0.075, 2, 0.15, -2, 0.225, 2, 0.3, -2] },
      torso: { scaleY: [0, 0.95] },
      head: { y: [0, 5], rotation: [0, -2, 0.15, 2, 0.3, -2] },
      ...two('arm', { rotation: [0, 6] }),
      ...two('fore', { rotation: [0, -116] }),
      ...two('leg', { rotation: [0, -4] }),
    },
    slots: { ...mood('wide', 'sad', 'wavy'), ...fx('sweat') },
  },
  // from the left
  hit: {
    time: 0.6,
    bones: {
      whole: { rotation: [0, 0, 0.07, 13, 0.3, 8, 0.5, -2, 0.6, 0] },
      torso: { rotation: [0, 0, 0.1, 12, 0.32, 6, 0.52, -2, 0.6, 0] },
      head: { rotation: [0, 0, 0.05, -6, 0.16, 22, 0.36, 4, 0.54, -3, 0.6, 0] },
      ...two('arm', { rotation: [0, 0, 0.14, 72, 0.34, 34, 0.6, 0] }),
      ...two('fore', { rotation: [0, 0, 0.08, -20, 0.2, 44, 0.4, 10, 0.6, 0] }),
      legR: { rotation: [0, 0, 0.12, -30, 0.3, -18, 0.5, 0] },
      shinR: { rotation: [0, 0, 0.1, 20, 0.3, 6, 0.5, 0] },
    },
    slots: { ...mood('pain', 'sad', 'teeth'), ...fx('stars', 0, 1, 0.4, 1, 0.6, 0) },
    events: [[0.02, 'hit']],
  },
  faint: {
    time: 1.2,
    bones: {
      shadow: { scaleX: [0, 1, 0.3, 1, 0.7, 2.4] },
      whole: {
        rotation: [0, 0, 0.25, -8, 0.5, 16, 0.62, 52, 0.7, 92, 0.8, 84, 0.9, 90],
        x: [0, 0, 0.25, 0, 0.5, -24, 0.62, -76, 0.7, -130],
        y: [0, 0, 0.25, 0, 0.5, -4, 0.62, -24, 0.7, -52],
      },
      head: { rotation: [0, 0, 0.3, -12, 0.6, -16, 0.76, 14, 0.9, 5, 1, 8] },
      ...two('arm', { rotation: [0, 0, 0.3, 10, 0.68, 84, 0.84, 40, 1, 46] }),
      legL: { rotation: [0, 0, 0.7, 26, 0.82, 8, 0.95, 12] },
    },
    slots: { ...mood('faint', 'sad', 'wavy'), ...fx('dizzy') },
    events: [[0.7, 'fall']],
  },
  win: {
    time: 1.2,
    loop: true,
    apart: true,
    bones: {
      whole: {
        y: [0, 0, 0.1, 0, 0.3, -14, 0.5, 0, 0.7, 0, 0.9, -14, 1.1, 0, 1.2, 0],
        scaleY: [0, 0.96, 0.06, 0.95, 0.22, 1.03, 0.48, 1, 0.66, 0.95, 0.82, 1.03, 1.08, 1, 1.2, 0.96],
      },
      head: { rotation: [0, 5, 0.6, -5, 1.2, 5], y: [0, 3, 0.3, -2, 0.6, 3, 0.9, -2, 1.2, 3] },
      armR: { rotation: [0, -98, 0.3, -114, 0.6, -98, 0.9, -114, 1.2, -98] },
      foreR: { rotation: [0, -40, 0.08, -46, 0.38, -10, 0.68, -46, 0.98, -10, 1.2, -40] },
      armL: { rotation: [0, 36] },
      foreL: { rotation: [0, -92] },
      legL: { rotation: [0, 6] },
      legR: { rotation: [0, -6] },
    },
    slots: { ...mood('happy', 'up', 'open'), ...fx('sparkle') },
  },
  fail: {
    time: 2,
    loop: true,
    apart: true,
    bones: {
      torso: { rotation: [0, 5], scaleY: [0, 0.9, 1, 0.87, 2, 0.9] },
      head: { y: [0, 10, 1, 12, 2, 10], rotation: [0, 6, 1, 9, 2, 6] },
      face: { y: [0, 7] },
      ...two('arm', { rotation: [0, -14] }),
      ...two('fore', { rotation: [0, -10] }),
      ...two('leg', { rotation: [0, -4] }),
    },
    slots: { ...mood('sad', 'sad', 'sad'), ...fx('gloom') },
  },
  wave: {
    time: 0.8,
    loop: true,
    apart: true,
    bones: {
      head: { rotation: [0, 4] },
      armR: { rotation: [0, -96] },
      foreR: { rotation: [0, -20, 0.4, -60, 0.8, -20] },
    },
    slots: mood('happy', 'up', 'open'),
  },
  angry: {
    time: 0.5,
    loop: true,
    apart: true,
    bones: {
      whole: { y: [0, 0, 0.12, -4, 0.25, 0] },
      ...two('arm', { rotation: [0, 36, 0.25, 40, 0.5, 36] }),
      ...two('fore', { rotation: [0, -92] }),
    },
    slots: { ...mood('angry', 'angry', 'teeth'), ...fx('anger') },
  },

  point: {
    time: 1.2,
    loop: true,
    apart: true,
    bones: {
      head: { rotation: [0, 3] },
      armR: { rotation: [0, -62, 0.6, -66, 1.2, -62] },
      foreR: { rotation: [0, -24, 0.6, -18, 1.2, -24] },
    },
    slots: { foreR: { picture: [0, 'point'] }, ...mood('open', 'up', 'open') },
  },

  /** Somebody pats her head. */
  stroked: {
    time: 1.6,
    loop: true,
    apart: true,
    bones: {
      head: { rotation: [0, -7, 0.8, 7, 1.6, -7], y: [0, 3, 0.4, 5, 0.8, 3, 1.2, 5, 1.6, 3] },
      torso: { scaleY: [0, 0.985] },
      tail: { rotation: [0, -8, 0.8, 8, 1.6, -8] },
    },
    slots: mood('happy', 'up', 'smile'),
  },
  /** Hands at the cheeks. */
  kissed: {
    time: 1.2,
    loop: true,
    bones: {
      whole: { y: [0, 0, 0.3, -14, 0.6, 0, 0.9, -8, 1.2, 0] },
      head: { rotation: [0, 8, 0.6, 4, 1.2, 8] },
      ...two('arm', { rotation: [0, 30] }),
      ...two('fore', { rotation: [0, 128] }),
    },
    slots: { ...mood('closed', 'up', 'o'), ...fx('hearts') },
  },

  // ---- props; squash, shake, hop and pop suit people too
  squash: {
    time: 0.6,
    bones: {
      whole: {
        scaleY: [0, 1, 0.12, 0.72, 0.3, 1.14, 0.45, 0.95, 0.6, 1],
        scaleX: [0, 1, 0.12, 1.16, 0.3, 0.93, 0.45, 1.03, 0.6, 1],
      },
    },
  },
  shake: { time: 0.5, loop: true, bones: { whole: { rotation: [0, 0, 0.1, -7, 0.2, 7, 0.3, -5, 0.4, 4, 0.5, 0] } } },
  // emoji cars look to the left, so they come in from the right
  slide: {
    time: 1.2,
    bones: {
      root: { x: [0, 420, 0.8, 0] },
      whole: {
        rotation: [0, 2, 0.7, 2, 0.85, -4, 1, 1, 1.2, 0],
        y: [0, 0, 0.15, -3, 0.3, 0, 0.45, -3, 0.6, 0],
        scaleX: [0, 1.05, 0.7, 1.05, 0.85, 0.94, 1.1, 1],
      },
    },
    events: [[0.75, 'brake']],
  },
  hop: {
    time: 0.7,
    loop: true,
    bones: {
      shadow: { scaleX: [0, 1, 0.35, 0.7, 0.7, 1] },
      whole: {
        y: [0, 0, 0.1, 0, 0.35, -46, 0.62, 0],
        rotation: [0, 0, 0.2, -8, 0.5, 6, 0.7, 0],
        scaleY: [0, 0.9, 0.1, 0.84, 0.25, 1.08, 0.55, 1.02, 0.64, 0.88, 0.7, 0.9],
        scaleX: [0, 1.06, 0.1, 1.1, 0.25, 0.95, 0.55, 1, 0.7, 1.06],
      },
    },
  },
  swim: {
    time: 1.6,
    loop: true,
    bones: {
      whole: {
        x: [0, -10, 0.8, 10, 1.6, -10],
        y: [0, 0, 0.4, -22, 0.8, 0, 1.2, 14, 1.6, 0],
        rotation: [0, -10, 0.8, 10, 1.6, -10],
      },
    },
  },
  open: { time: 0.6, bones: { leaf: { scaleX: [0, 1, 0.45, 0.14, 0.6, 0.2] } }, events: [[0, 'creak']] },
  snooze: { time: 2.4, loop: true, bones: { blanket: { scaleY: [0, 1, 1.2, 1.06, 2.4, 1] } } },
  pop: {
    time: 0.5,
    bones: { whole: { scaleX: [0, 0, 0.25, 1.2, 0.38, 0.94, 0.5, 1], scaleY: [0, 0, 0.25, 1.2, 0.38, 0.94, 0.5, 1] } },
  },
} satisfies Record<string, Clip>;
export type ClipName = keyof typeof clips;
export const CLIPS: Record<ClipName, Clip> = clips;

/** For portraits of those who hesitate. */
export const UNEASY: Clip = { ...clips.talk, slots: { ...mood('open', 'sad', 'wavy'), ...fx('sweat') } };

/** A clip at one moment. */
export interface Sample {
  bones: Record<string, Partial<Record<keyof Move, number>>>;
  slots: Record<string, { picture?: string; alpha?: number }>;
}

export function sample(clip: Clip, t: number): Sample {
  const now = clip.loop ? t % clip.time : Math.min(t, clip.time);
  /** Index of the last key that has begun. */
  const last = (keys: (number | string)[]) => {
    let i = 0;
    while (i + 2 < keys.length && (keys[i + 2] as number) <= now) i += 2;
    return i;
  };
  const number = (keys: Keys) => valueAt(keys, now, 0);
  const out: Sample = { bones: {}, slots: {} };
  for (const [name, move] of Object.entries(clip.bones ?? {}))
    out.bones[name] = Object.fromEntries(
      Object.entries(move).map(([property, keys]) => [property, number(keys as Keys)]),
    );
  for (const [name, { picture, alpha }] of Object.entries(clip.slots ?? {}))
    out.slots[name] = {
      ...(picture && { picture: picture[last(picture) + 1] as string }),
      ...(alpha && { alpha: number(alpha) }),
    };
  return out;
}
