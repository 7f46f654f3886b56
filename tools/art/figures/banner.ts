// Announces a great move.
import { fade, flat, line, polygon } from '../paint.ts';
import type { Clip, ClipName } from './clips.ts';
import { bust, type Figure, figure, type Person } from './figure.ts';
import { puppet } from './props.ts';

/** A dark band across the screen, the speaker on it, light that rushes by. */
export const moveBanner = (who: Person, clip: ClipName = 'angry'): Figure =>
  puppet({
    band: {
      art: [
        flat(polygon(-520, -120, 520, -190, 520, 150, -520, 220), '#ffc83d'),
        flat(polygon(-520, -104, 520, -174, 520, 134, -520, 204), fade('right', '#2f1f7a', '#6f3fd0', '#2f6fd0')),
      ],
    },
    streaks: {
      on: 'band',
      art: [-110, -50, 20, 90, 160].map((y, i) =>
        line(`M${-380 + i * 70} ${y}l${260 + i * 40} ${-18 - i * 3}`, '#ffffff', 7, 0.55),
      ),
    },
    face: { on: 'band', x: 190, y: 168, art: bust(figure(who), 330, { clip }) },
  });
export const BANNER: Clip = {
  time: 2.3,
  bones: {
    band: { x: [0, -1100, 0.2, 0, 2.05, 30, 2.3, 1200] },
    streaks: { x: [0, -300, 2.3, 540] },
    face: { x: [0, 500, 0.3, 0, 2, -26, 2.3, -40] },
  },
};
