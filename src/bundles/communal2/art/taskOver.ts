// Drawn while the game is built.
import type { Clip } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { at, fade, flat, GOLD, polygon, shape } from '#art/paint';
import { STAR } from '#art/signs';
import { titleRibbon } from '#art/ui';

const RAYS = 14;
const beam = flat(polygon(0, 0, -13, -165, 13, -165), fade('down', '#ffe27a00', '#ffd23fcc'));
const rays = () => Array.from({ length: RAYS }, (_, i) => at(0, 0, beam, { rotate: (360 / RAYS) * i }));

const star = (size: number) => at(0, 0, shape(STAR, GOLD, { depth: 8, shine: 0.6 }), { scale: size });

/** A ribbon that bursts in with stars; the words lie on it as a label. */
export const taskOver = () =>
  puppet({
    rays: { art: rays() },
    left: { art: star(0.95), x: -120, y: -92 },
    right: { art: star(0.95), x: 120, y: -92 },
    middle: { art: star(1.45), y: -122 },
    ribbon: { art: titleRibbon('', 470) },
  });

const pop = (from: number, size = 1) => {
  const steps = [
    0,
    0,
    from,
    0,
    from + 0.16,
    size * 1.25,
    from + 0.26,
    size * 0.94,
    from + 0.34,
    size,
    1.28,
    size,
    1.45,
    0,
  ];
  return { scaleX: steps, scaleY: steps };
};
export const taskOverGo: Clip = {
  time: 1.5,
  bones: {
    rays: { ...pop(0.05, 2), rotation: [0, 0, 1.5, 50] },
    ribbon: pop(0),
    left: { ...pop(0.2), rotation: [0, -60, 0.5, -14] },
    middle: pop(0.28),
    right: { ...pop(0.36), rotation: [0, 60, 0.66, 14] },
  },
};
