// The mouse of the first home, who comes back in the story.
import { both, dark, fade, flat, GOLD, line, oval, soft } from '../paint.ts';
import { cloud } from '../scenery.ts';
import { attach } from './attach.ts';
import type { Clip } from './clips.ts';
import { type Figure, figure, type Person } from './figure.ts';

/** A ring for a head, its jewel in front. */
export const headband = (w = 96) => [
  line(oval(0, 0, w / 2, w * 0.2), dark(GOLD, 0.35), w * 0.1),
  line(`M${-w / 2} 0a${w / 2} ${w * 0.2} 0 0 0 ${w} 0`, fade('right', '#ffe98a', GOLD, '#f0a02a'), w * 0.13),
  both(
    line(
      `M${w * 0.04} ${w * 0.16}q${w * 0.2} ${-w * 0.02} ${w * 0.16} ${-w * 0.2}t${-w * 0.1} ${-w * 0.06}`,
      '#ffd23d',
      w * 0.075,
    ),
  ),
  soft(flat(oval(0, w * 0.18, w * 0.09), '#e8304a'), { depth: 4 }),
];

export const MOUSE: Person = { build: 'pet', beast: 'mouse', wear: { fur: {} } };
/** The mouse as the monkey king, with a golden hoop. */
export const monkeyKing = (): Figure => {
  const made = figure(MOUSE);
  attach(made, 'band', headband(104), { on: 'head', y: -84, alpha: 1 });
  attach(made, 'staff', [line('M-110 0H110', '#e8453c', 13), line('M-116 0h26M90 0h26', '#ffd23d', 17)], {
    x: 36,
    y: -50,
    alpha: 1,
  });
  attach(made, 'cloud', cloud(180, '#fff3c4'), { on: 'root', y: 10 });
  return made;
};
export const FLIGHT: Clip = {
  time: 2.6,
  bones: {
    root: {
      x: [0, 0, 1.4, 0, 1.7, -60, 2.6, 760],
      y: [0, 0, 1.1, 0, 1.4, -40, 1.7, -30, 2.6, -900],
      scaleX: [0, 1.4],
      scaleY: [0, 1.4],
    },
    whole: { y: [0, 0, 0.2, -50, 0.4, 0, 1.1, 0, 1.25, -20], rotation: [0, 0, 1.5, 0, 1.8, 14] },
    staff: { rotation: [0, -30, 0.3, -30, 1.1, 690] },
    armR: { rotation: [0, -70] },
    armL: { rotation: [0, 40] },
    cloud: { scaleX: [0, 0.2, 1.1, 0.2, 1.3, 1.1, 1.4, 1], scaleY: [0, 0.2, 1.1, 0.2, 1.3, 1.1, 1.4, 1] },
  },
  slots: {
    cloud: { alpha: [0, 0, 1.1, 0, 1.2, 1] },
    eyes: { picture: [0, 'angry', 1.3, 'happy'] },
    brows: { picture: [0, 'angry'] },
    mouth: { picture: [0, 'teeth', 1.3, 'open'] },
  },
};
