// Things that move like figures: the same bones, slots and clips.
import { type IconName, icon, standing } from '../icons.ts';
import { type Art, at, dark, flat, floorShadow, GOLD, join, light, line, oval, raised, rect, shape } from '../paint.ts';
import type { Clip } from './clips.ts';
import { bone, type Figure, type Slot } from './figure.ts';

const slot = (name: string, boneName: string, art: Art): Slot => ({
  name,
  bone: boneName,
  pictures: { main: join(art) },
  picture: 'main',
  alpha: 1,
});
const base = [bone('root', null), bone('shadow', 'root'), bone('whole', 'root')];

/** Any icon on one bone that squashes, shakes, slides. */
export const prop = (name: IconName, size: number, { shadow = true } = {}): Figure => ({
  stance: 'stand',
  fullHats: [],
  bones: base,
  slots: [
    ...(shadow ? [slot('shadow', 'shadow', floorShadow(size))] : []),
    slot('main', 'whole', standing(name, size, { shadow: false })),
  ],
});

/** A door that opens (clip `open`); what stands behind it is drawn between its slots `frame` and `leaf`. */
export function doorProp({ color = '#c9824a', w = 116, h = 220 } = {}): Figure {
  const panel = (k: number) =>
    shape(rect(18, -h * (1 - k), w - 36, h * 0.34), dark(color, 0.1), { depth: 5, shine: 0.2 });
  return {
    stance: 'stand',
    fullHats: [],
    bones: [...base, bone('leaf', 'whole', -w / 2, 0)],
    slots: [
      slot('frame', 'whole', [
        shape(rect(-w / 2 - 14, -h - 14, w + 28, h + 14), light(color, 0.35), { depth: 6 }),
        flat(rect(-w / 2, -h, w, h), '#5b3a6e'),
      ]),
      slot('leaf', 'leaf', [
        shape(rect(0, -h, w, h), color),
        panel(0.1),
        panel(0.54),
        shape(oval(w - 12, -h * 0.48, 6), GOLD, { depth: 4, shine: 0.9 }),
      ]),
    ],
  };
}

/** The hand that shows where to tap or wipe; its fingertip lies at (0, 0). */
export const guideHand = (size = 120): Figure => ({
  stance: 'stand',
  fullHats: [],
  bones: [bone('root', null), bone('ripple', 'root'), bone('hand', 'root')],
  slots: [
    slot('ripple', 'ripple', [
      line(oval(0, 0, size * 0.32), '#ffb020', size * 0.09),
      line(oval(0, 0, size * 0.32), '#ffffff', size * 0.035),
    ]),
    slot('hand', 'hand', at(size * 0.2, size * 0.47, raised(icon('backhand-index-pointing-up-light', size)))),
  ],
});

const tap = (time: number): Clip => ({
  time,
  loop: true,
  bones: {
    hand: {
      x: [0, 16, time * 0.4, 0, time * 0.55, 0, time, 16],
      y: [0, 26, time * 0.4, 0, time * 0.55, 0, time, 26],
      scaleX: [0, 1.06, time * 0.4, 0.94, time, 1.06],
      scaleY: [0, 1.06, time * 0.4, 0.94, time, 1.06],
    },
    ripple: { scaleX: [0, 0.2, time * 0.4, 0.2, time, 1.4], scaleY: [0, 0.2, time * 0.4, 0.2, time, 1.4] },
  },
  slots: { ripple: { alpha: [0, 0, time * 0.4, 1, time * 0.7, 0.7, time, 0] } },
});
/** Wipes from one point to another, then starts anew. */
const wipe = (dx: number, dy: number, time = 1.3): Clip => ({
  time,
  loop: true,
  bones: {
    hand: { x: [0, -dx, 0.2, -dx, time * 0.75, dx, time, dx], y: [0, -dy, 0.2, -dy, time * 0.75, dy, time, dy] },
    ripple: { x: [0, -dx], y: [0, -dy], scaleX: [0, 0.3, 0.3, 1], scaleY: [0, 0.3, 0.3, 1] },
  },
  slots: { ripple: { alpha: [0, 1, 0.25, 1, 0.35, 0] }, hand: { alpha: [0, 1, time * 0.8, 1, time * 0.85, 0] } },
});
export const GUIDE_CLIPS = {
  dian1: tap(0.8),
  dian2: tap(0.45),
  left: wipe(-90, 0),
  right: wipe(90, 0),
  up1: wipe(0, -90),
  up2: wipe(0, -150, 1.6),
} satisfies Record<string, Clip>;

/** A picture of its own bone, seen from `whole`; later ones lie in front. */
export interface PuppetPart {
  art: Art;
  x?: number;
  y?: number;
  /** Another part that it moves with. */
  on?: string;
  /** More pictures of the slot; `art` is called main. */
  pictures?: Record<string, Art>;
  alpha?: number;
}
/** A machine or an effect: every part has a bone and a slot of its name. */
export const puppet = (parts: Record<string, PuppetPart>): Figure => ({
  stance: 'stand',
  fullHats: [],
  bones: [...base, ...Object.entries(parts).map(([name, { x = 0, y = 0, on = 'whole' }]) => bone(name, on, x, y))],
  slots: Object.entries(parts).map(([name, { art, pictures = {}, alpha = 1 }]) => ({
    ...slot(name, name, art),
    alpha,
    pictures: Object.fromEntries(Object.entries({ main: art, ...pictures }).map(([key, value]) => [key, join(value)])),
  })),
});
