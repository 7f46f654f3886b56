// Roads, boards and effects that the pictures of runner levels share.
import { mirrored } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  clipped,
  dark,
  dice,
  fade,
  flat,
  light,
  oval,
  polygon,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { BOTTOM, TOP } from '#art/scenery';
import { glitter } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, type Picture, piece, skeleton } from '#pictures/list';

export type Thing = IconName | (() => Art);
const drawn = (thing: Thing, size: number) =>
  typeof thing === 'string' ? icon(thing, size) : at(0, 0, thing(), { scale: size / 100 });

/** Good things come in a golden bubble, bad ones in a thorny violet one: told apart at a glance. */
const bubble = (good: boolean, size: number): Art => {
  const r = size / 2;
  return good
    ? [
        flat(oval(0, 0, r), '#ffb52e'),
        flat(oval(0, 0, r - 4), fade('glow', '#fffbe2', '#ffe68a')),
        flat(oval(-r * 0.34, -r * 0.5, r * 0.28, r * 0.16), '#ffffff', 0.9),
      ]
    : [
        ring(12, flat(polygon(-r * 0.2, -r * 0.8, 0, -r, r * 0.2, -r * 0.8), '#5b2f96')),
        flat(oval(0, 0, r * 0.84), '#5b2f96'),
        flat(oval(0, 0, r * 0.84 - 4), fade('glow', '#f6ecff', '#d9bcf7')),
      ];
};
const plate = () => [
  shape(rect(-95, -111, 190, 222, 26), '#c9803f', { depth: 9 }),
  flat(rect(-82, -98, 164, 142, 18), fade('down', '#eafaff', '#bfe8ff')),
  flat(rect(-82, 48, 164, 52, 14), '#fff3d6'),
  [-80, 80].map((x) => flat(oval(x, -97, 5), '#fff0c0')),
];

/** Things that slide down, of which the first `good` are good ones; the sign, and what it shows. */
export const gatePictures = (
  things: readonly Thing[],
  good: number,
  boards: Record<number, Thing>,
  size = 100,
): Record<string, Picture> => ({
  'texture/plate': frame(190, 222, plate),
  ...Object.fromEntries(
    things.map((thing, i) => [
      `texture/item/${i + 1}`,
      frame(size, size, () => [bubble(i < good, size), raised(drawn(thing, size * (i < good ? 0.84 : 0.8)))]),
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(boards).map(([number, thing]) => [
      `texture/board/${number}`,
      piece(() => raised(drawn(thing, 116))),
    ]),
  ),
});

/** Light that hides a change. */
export const flash = skeleton(
  () =>
    puppet({
      rays: { art: ring(10, flat(polygon(0, 0, -26, -250, 26, -250), fade('glow', '#fff7c9', '#ffd65a00'))) },
      core: { art: flat(oval(0, 0, 210), fade('glow', '#ffffff', '#fffbe0', '#ffe98ae0', '#ffd65a00')) },
      stars: { art: times(9, (i) => at(Math.cos(i * 0.7) * 190, Math.sin(i * 0.7) * 190, glitter(i % 2 ? 56 : 80))) },
    }),
  {
    go: {
      time: 1,
      bones: {
        rays: { rotation: [0, 0, 1, 120], scaleX: [0, 0.2, 0.4, 1.2, 1, 1.4], scaleY: [0, 0.2, 0.4, 1.2, 1, 1.4] },
        core: { scaleX: [0, 0.1, 0.3, 1.15, 0.5, 1.15, 1, 0.5], scaleY: [0, 0.1, 0.3, 1.3, 0.5, 1.3, 1, 0.6] },
        stars: { rotation: [0, -40, 1, 40], scaleX: [0, 0.3, 1, 1.5], scaleY: [0, 0.3, 1, 1.5] },
      },
      slots: {
        rays: { alpha: [0, 0, 0.2, 1, 0.6, 1, 1, 0] },
        core: { alpha: [0, 0.6, 0.3, 1, 0.5, 1, 0.9, 0] },
        stars: { alpha: [0, 0, 0.2, 1, 0.7, 1, 1, 0] },
      },
      events: [[0.4, 'attack']],
    },
  },
  { scale: 1 },
);

/** Half the width of the road, and how large things beside it are, at a height of the picture. */
export const roadside = (y: number) => ({
  half: 150 + 0.155 * (y - TOP),
  scale: 0.35 + 0.55 * ((y - TOP) / (BOTTOM - TOP)),
});

interface Road {
  /** Colours from far to near. */
  ground: readonly string[];
  land: readonly string[];
  edge: string;
  /** On the road, cut off at its edges. */
  on?: Art;
  /** What stands beside it, by turns, from far to near. */
  beside?: readonly ((i: number) => Art)[];
  step?: number;
  mist?: string;
}
/** A road, river or corridor that comes towards the player, as the three lanes do. */
export function road({ ground, land, edge, on, beside = [], step = 120, mist = '#ffffff' }: Road): Art {
  const far = roadside(TOP).half;
  const near = roadside(BOTTOM).half;
  const strip = (more: number) =>
    polygon(
      375 - far - more * 0.4,
      TOP,
      375 + far + more * 0.4,
      TOP,
      375 + near + more,
      BOTTOM,
      375 - near - more,
      BOTTOM,
    );
  const random = dice(7);
  return [
    flat(rect(-130, TOP, 1010, BOTTOM - TOP), fade('down', ...land)),
    flat(strip(34), edge),
    flat(strip(20), dark(edge, 0.12)),
    flat(strip(0), fade('down', ...ground)),
    on && clipped(strip(0), on),
    beside.length > 0 &&
      times(Math.floor((BOTTOM - TOP) / step), (i) => {
        const y = TOP + 60 + i * step;
        const { half, scale } = roadside(y);
        return [-1, 1].map((side) =>
          at(
            375 + side * (half + 62 * scale + 20 + random() * 24),
            y + random() * 40,
            beside[(i + (side > 0 ? 1 : 0)) % beside.length](i),
            { scale, flip: side > 0 },
          ),
        );
      }),
    flat(rect(-130, TOP, 1010, 420), fade('down', mist, `${mist}00`)),
  ];
}
/** A road as wide as tablets see it: its mirrored edges would be other roads. */
export const roadBackdrop = (scene: () => Art): Picture => backdrop(() => at(125, 0, scene()), { w: 1000 });
/** A dark backdrop for one large face, as large as the screen. */
export const closeUp = (face: Art, color = '#3b2266'): Art => [
  flat(rect(-500, -817, 1000, 1634), fade('glow', light(color, 0.35), color, dark(color, 0.5))),
  at(0, 0, ring(14, flat(polygon(0, 0, -40, -700, 40, -700), '#ffffff', 0.05))),
  face,
];
export const closeUpPicture = (art: () => Art): Picture => frame(1000, 1634, art, { scale: 0.75 });

const { foreR: finger, ...pointing } = CLIPS.point.slots!;
/** Points at somebody on the left. */
export const pointsLeft: Clip = { ...mirrored(CLIPS.point), slots: { ...pointing, foreL: finger } };

/** Smoke that hides a change. */
export const smoke = () =>
  [
    [-90, -40, 86],
    [80, -50, 92],
    [0, -130, 104],
    [-70, -220, 80],
    [76, -230, 84],
    [0, -310, 74],
  ].map(([x, y, r]) => shape(oval(x, y, r), '#f2eefc', { depth: 16 }));
