import { at, clipped, flat, rect } from '#art/paint';
import { frame, pictures } from '#pictures/list';
import { SHOPS } from './art/shops.ts';

const [W, H] = [590, 254];
const edge = rect(-W / 2, -H / 2, W, H, 20);

export default pictures({
  /** Over a level that is not built yet. */
  'texture/shade': frame(W, H, () => flat(edge, '#2a2360', 0.34), { scale: 1 }),
  ...Object.fromEntries(
    SHOPS.map((shop, i) => [
      `texture/house/${i + 1}`,
      frame(W, H, () => clipped(edge, at(-W / 2, -H / 2, shop(), { scale: W / 750 })), {
        scale: 1.5,
      }),
    ]),
  ),
});
