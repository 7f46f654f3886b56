import { puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import { at } from '#art/paint';
import { cloud } from '#art/scenery';
import { glitter } from '#art/signs';
import type { Clip } from '#pictures/list';

const puff = (x: number, y: number, w: number, color: string) => ({ x, y, art: cloud(w, color) });
/** A cloud of dust with tools in it. */
export const repair = () =>
  puppet({
    wrench: { x: 70, y: -40, art: at(0, -52, icon('wrench', 96)) },
    saw: { x: -70, y: -30, art: at(0, -54, icon('carpentry-saw', 100)) },
    a: puff(-64, 14, 190, '#f2dfc4'),
    b: puff(66, 18, 200, '#ffeed6'),
    c: puff(4, -36, 210, '#ead2b2'),
    d: puff(0, 44, 210, '#fff6e6'),
    hammer: { x: 40, y: 10, art: at(-6, -70, icon('hammer', 128)) },
    bang: { x: -44, y: -24, alpha: 0, art: icon('collision', 96) },
    stars: {
      alpha: 0,
      art: [
        [-110, -80, 60],
        [104, -96, 76],
        [120, 40, 50],
        [-120, 50, 56],
      ].map(([x, y, s]) => at(x, y, glitter(s))),
    },
  });

const BLOWS = [0.2, 0.55, 0.9];
const TIME = 1.5;
const rest = (value: number) => [0, value];
const swing = BLOWS.flatMap((t) => [t - 0.16, 34, t, -46, t + 0.08, -38]);
const breathe = (phase: number) => {
  const size = [0, 0.3, 0.12, 1.1];
  for (let i = 0; i < 4; i++) size.push(0.26 + i * 0.26 + phase, i % 2 ? 1.14 : 0.9);
  return { scaleX: [...size, TIME, 1.5], scaleY: [...size, TIME, 1.5] };
};
const fading = { alpha: [0, 1, 1.2, 1, TIME, 0] };
const flash = { alpha: [0, 0, ...BLOWS.flatMap((t) => [t - 0.01, 0, t, 1, t + 0.1, 1, t + 0.14, 0])] };
export const REPAIR: Clip = {
  time: TIME,
  bones: {
    a: breathe(0),
    b: breathe(0.06),
    c: breathe(0.03),
    d: breathe(0.09),
    hammer: { rotation: [0, 34, ...swing, 1.2, 20], y: rest(0) },
    wrench: { rotation: [0, 10, 0.3, 50, 0.6, 4, 0.9, 50, 1.2, 10], y: [0, 30, 0.2, 0, 1.2, 0, TIME, 40] },
    saw: { rotation: [0, -30], y: [0, 30, 0.2, -10, 0.4, 14, 0.6, -10, 0.8, 14, 1, -10, 1.2, 14] },
    stars: { scaleX: [0, 0.4, 1.1, 0.4, TIME, 1.2], scaleY: [0, 0.4, 1.1, 0.4, TIME, 1.2] },
  },
  slots: {
    a: fading,
    b: fading,
    c: fading,
    d: fading,
    hammer: { alpha: [0, 1, 1.1, 1, 1.2, 0] },
    wrench: { alpha: [0, 1, 1.1, 1, 1.2, 0] },
    saw: { alpha: [0, 1, 1.1, 1, 1.2, 0] },
    bang: flash,
    stars: { alpha: [0, 0, 1.09, 0, 1.1, 1, TIME, 0.6] },
  },
};
