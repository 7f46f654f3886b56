import { oneOf } from '#game/common/chance';

export interface Goods {
  id: number;
  rank: number;
}
const SLOTS = 9;
const RARE = 1;

/**
 * Ids of nine different goods, at most one of them rare, and no rare one that the player has. Null if there are too few
 * goods for that.
 */
export function pickGoods(goods: readonly Goods[], owns: (id: number) => boolean): number[] | null {
  const stock: Goods[] = [];
  const pickFrom = (suits: (one: Goods) => boolean): Goods | undefined => {
    const left = goods.filter((one) => !stock.includes(one) && suits(one));
    return oneOf(left);
  };
  for (let i = 0; i < SLOTS; i++) {
    const one = pickFrom(() => true);
    if (!one) return null;
    stock.push(one);
  }
  let rare = false;
  for (const [i, { id, rank }] of stock.entries()) {
    if (rank !== RARE) continue;
    if (rare || owns(id)) {
      const common = pickFrom((one) => one.rank !== RARE);
      if (!common) return null;
      stock[i] = common;
    } else rare = true;
  }
  return stock.map(({ id }) => id);
}
