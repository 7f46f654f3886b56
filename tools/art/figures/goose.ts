// 大白, the goose on the back seat. Its beak holds on to everything.
import { at, dark, flat, line, outline, oval, rect, shape } from '../paint.ts';
import type { Clip } from './clips.ts';
import type { Figure } from './figure.ts';
import { puppet } from './props.ts';

const WHITE = '#ffffff';
const BEAK = '#ff9a2f';

const beak = (open: boolean) =>
  open
    ? [
        shape(outline('-14,-10! -60,-20 -58,-8 -14,2!'), BEAK, { depth: 5 }),
        shape(outline('-14,4! -48,14 -44,24 -12,14!'), dark(BEAK, 0.14), { depth: 5 }),
        flat(outline('-14,-2! -36,-2 -34,10 -14,8!'), '#c8304a'),
      ]
    : [
        shape(outline('-12,-10! -58,-2 -58,9 -12,12!'), BEAK, { depth: 6 }),
        line('M-16 2L-54 5', dark(BEAK, 0.3), 3, 0.7),
      ];
const eye = (angry: boolean) => [
  flat(oval(-7, -7, 8, 9), '#3a2230'),
  flat(oval(-10, -10, 3, 3.4), '#ffffff'),
  angry && line('M-22 -22L4 -14', '#5a3a4a', 6),
];

/** Looks to the left; its feet at (0, 0), 190 high. */
export function goose(): Figure {
  const made = puppet({
    feet: {
      art: [-8, 22].map((x) =>
        shape(outline(`${x - 18},0! ${x - 2},-14 ${x + 8},-14 ${x + 10},0!`), BEAK, { depth: 4 }),
      ),
    },
    body: {
      y: -12,
      art: shape(outline('-56,-46 -34,-82 20,-86 66,-92 104,-112! 92,-60 62,-16 10,0 -34,-8'), WHITE, { depth: 15 }),
    },
    neck: { on: 'body', x: -34, y: -56, art: shape(rect(-17, -86, 34, 106, 17), WHITE, { depth: 10 }) },
    wing: {
      on: 'body',
      x: -6,
      y: -58,
      art: [
        shape(outline('-8,-12 30,-18 78,-24 58,10 24,26 -4,16'), '#f1ecfa', { depth: 10 }),
        line('M22 12Q40 8 54 -4M14 0Q38 -2 58 -12', '#c9bede', 4, 0.8),
      ],
    },
    head: { on: 'neck', y: -84, art: shape(oval(0, 0, 28, 25), WHITE, { depth: 10 }) },
    eye: { on: 'head', art: eye(false), pictures: { angry: [eye(true)] } },
    beak: { on: 'head', art: at(-10, 0, beak(false)), pictures: { open: at(-10, 0, beak(true)) } },
  });
  const order = ['neck', 'feet', 'body', 'wing', 'head', 'eye', 'beak'];
  made.slots.sort((a, b) => order.indexOf(a.name) - order.indexOf(b.name));
  return made;
}

const cross: Clip['slots'] = { eye: { picture: [0, 'angry'] } };
export const GOOSE_CLIPS = {
  idle: {
    time: 2.4,
    loop: true,
    bones: {
      neck: { rotation: [0, -3, 1.2, 5, 2.4, -3] },
      head: { rotation: [0, 4, 1.2, -6, 2.4, 4] },
      wing: { rotation: [0, 0, 1.2, -5, 2.4, 0] },
    },
  },
  /** It honks. */
  honk: {
    time: 0.9,
    loop: true,
    bones: {
      body: { y: [0, 0, 0.15, -8, 0.3, 0, 0.45, -8, 0.6, 0] },
      neck: {
        rotation: [0, -10, 0.15, 6, 0.3, -12, 0.45, 6, 0.6, -10],
        scaleY: [0, 1, 0.15, 1.15, 0.3, 1, 0.45, 1.15, 0.6, 1],
      },
      wing: { rotation: [0, 0, 0.12, -60, 0.24, 10, 0.36, -60, 0.48, 10, 0.6, 0] },
    },
    slots: { ...cross, beak: { picture: [0, 'open', 0.2, 'main', 0.3, 'open', 0.55, 'main'] } },
  },
  /** Pulls at what it holds. */
  tug: {
    time: 0.6,
    loop: true,
    bones: {
      body: { x: [0, 0, 0.3, 12, 0.6, 0], rotation: [0, 0, 0.3, 7, 0.6, 0] },
      neck: { rotation: [0, -34, 0.3, -22, 0.6, -34] },
      head: { rotation: [0, 26, 0.3, 16, 0.6, 26] },
      wing: { rotation: [0, -10, 0.15, -46, 0.3, -10, 0.45, -46, 0.6, -10] },
    },
    slots: cross,
  },
} satisfies Record<string, Clip>;
