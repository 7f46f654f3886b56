import { CAST } from '#art/figures/cast';
import { at, flat, label, line, ring, shape } from '#art/paint';
import { treasure } from '#art/signs';
import { pictures, piece, skeleton, standing } from '#pictures/list';

const boss = {
  ...CAST.fortuneCat,
  holds: 'money-bag' as const,
  wear: { ...CAST.fortuneCat.wear, shades: {}, pearls: { color: '#ffc83d', long: 0.4 }, cape: { color: '#e0303f' } },
};

/** A jagged badge, redder for higher multiples. */
const multiple = (text: string, fill: string, edge: string) =>
  piece(() => {
    const burst = ring(12, flat('M-20 -40L0 -74L20 -40Z', edge));
    return [
      burst,
      at(0, 0, burst, { rotate: 15, scale: 0.94 }),
      shape('M-54 0A54 54 0 1 1 54 0A54 54 0 1 1 -54 0Z', fill),
      line('M-44 0A44 44 0 1 1 44 0A44 44 0 1 1 -44 0Z', '#ffffff', 4, 0.6),
      at(0, -2, label(text, 60, { edge }), { rotate: -8 }),
    ];
  });

export default pictures(
  {
    'texture/treasure': standing(() => treasure(420), { scale: 1.5 }),
    'texture/multiple/0': multiple('×2', '#4aa8f0', '#154c8c'),
    'texture/multiple/1': multiple('×3', '#a56bff', '#40158f'),
    'texture/multiple/2': multiple('×5', '#ff6b5e', '#a3201f'),
  },
  { 'spine/boss': skeleton(boss, { idle: 'talk', win: 'win' }) },
);
