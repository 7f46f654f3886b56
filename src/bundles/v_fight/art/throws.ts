// What each rival throws; it flies to the left from his hand at (0, 0) and arrives after 0.3 seconds.
import type { CastName } from '#art/figures/cast';
import { puppet } from '#art/figures/props';
import { type IconName, icon } from '#art/icons';
import { type Art, at, flat, GOLD, line, outline, oval, shape } from '#art/paint';
import { coin } from '#art/signs';
import type { Clip } from '#pictures/list';

const drop = (x: number, y: number, scale: number) =>
  at(x, y, shape(outline('-16,0! 3,-8 11,0 3,8'), '#6fd0ff', { depth: 4, shine: 1 }), { scale, flip: true });
/** Water behind the thing that flies. */
const tail = [drop(46, -12, 1.1), drop(66, 8, 0.9), drop(88, -6, 0.7), drop(40, 20, 0.7), drop(108, 6, 0.5)];

const bubble = (r: number) => [
  flat(oval(0, 0, r), '#c8f4ff', 0.55),
  line(oval(0, 0, r - 2), '#ffffff', 4),
  flat(oval(-r * 0.36, -r * 0.38, r * 0.2, r * 0.14), '#ffffff'),
];
const squirt = [
  shape(outline('-44,0 -30,-15 20,-9 60,0! 20,9 -30,15'), '#5cc8ff', { depth: 6, shine: 1 }),
  flat(outline('-34,-3 -24,-8 16,-4 30,-2 -10,0'), '#ffffff', 0.8),
];
const gourd = [
  shape(oval(12, 0, 23), '#ffb03d'),
  shape(oval(-17, 0, 16), '#ffb03d'),
  shape(outline('-32,-4! -46,-10 -48,-2 -32,5!'), '#6cc25a', { depth: 4 }),
  line('M-3 -12V12', '#e8453c', 6),
];
const rubberDuck = [
  shape(outline('-34,4 -20,-8 10,-6 38,-18! 34,16 8,30 -24,26'), '#ffd23d'),
  shape(oval(-18, -18, 19), '#ffd23d'),
  shape(outline('-36,-20! -52,-14 -36,-8!'), '#ff8a3c', { depth: 4 }),
  flat(oval(-24, -22, 4), '#3b2730'),
  line('M2 6Q14 14 24 2', '#e89a1c', 4),
];
const thing = (name: IconName, size = 70) => icon(name, size);

const THROWS: Partial<Record<CastName, { art: Art; spins?: boolean }>> = {
  boss01: { art: squirt },
  boss02: { art: [at(0, 0, bubble(30)), at(34, -26, bubble(14)), at(40, 22, bubble(18))] },
  boss03: { art: [at(0, 0, squirt, { scale: 1.2 }), at(-6, -2, thing('cup-with-straw', 58), { rotate: -60 })] },
  boss04: { art: gourd, spins: true },
  boss05: { art: thing('tropical-fish', 84) },
  boss06: { art: thing('soap'), spins: true },
  boss07: { art: [at(0, 0, squirt, { scale: 1.3 }), at(14, 0, thing('bucket', 66), { rotate: -80 })] },
  boss08: { art: thing('thong-sandal', 74), spins: true },
  boss09: { art: [coin(58), line(oval(0, 0, 32), GOLD, 3, 0.5)], spins: true },
  boss10: { art: thing('water-wave', 96) },
  boss11: { art: rubberDuck },
};

export const thrown = (name: CastName) => () =>
  puppet({ water: { art: tail, x: 0 }, thing: { art: THROWS[name]!.art, x: 0 } });
export const flight = (name: CastName): Clip => {
  const way = { x: [0, 0, 0.3, -290], y: [0, 0, 0.14, -26, 0.3, 6] };
  const grow = [0, 0.5, 0.08, 1];
  return {
    time: 0.3,
    loop: true,
    bones: {
      water: { ...way, rotation: [0, 10, 0.3, -16], scaleX: grow, scaleY: grow },
      thing: {
        ...way,
        rotation: THROWS[name]!.spins ? [0, 0, 0.3, -400] : [0, 8, 0.3, -14],
        scaleX: grow,
        scaleY: grow,
      },
    },
  };
};
