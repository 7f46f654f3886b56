import { oneOf } from '#game/common/chance';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Caught } from './Haul.ts';

/** The column `from` of all items that come from the sea. */
const SEA = 4;
/** Items up to this value are common. */
const COMMON = 20000;
/** Only a large catch brings these, until the bag has all of them. */
const RARE = [21, 22, 23, 49];
const SEA_MUSHROOM = 49;

function pools(): { common: number[]; precious: number[] } {
  const items = [...ConfigMgr.Instance.GetItemDataByFromAndRank(SEA, 1)];
  // values of precious items have a unit and are no plain numbers
  const isCommon = ([, { value }]: (typeof items)[number]) => Number(value) <= COMMON;
  const ids = (list: typeof items) => list.map(([id]) => id);
  return { common: ids(items.filter(isCommon)), precious: ids(items.filter((item) => !isCommon(item))) };
}
const caught = (...ids: number[]): Caught[] => ids.map((id) => ({ id, count: 1 }));

export const catchOne = (): Caught[] => caught(oneOf(pools().common));

export function catchFive(): Caught[] {
  const { common, precious } = pools();
  const [c1, c2, c3] = [common, common, common].map(oneOf);
  const [p1, p2] = [precious, precious].map(oneOf);
  const bag = BackpackDataMgr.Instance;
  const missing = RARE.filter((id) => !bag.getBackpackList().has(id));
  if (!missing.length) return caught(c1, p1, c2, p2, c3);
  const rare = oneOf(missing);
  const second = rare !== SEA_MUSHROOM && !bag.getBackpackPropCountById(SEA_MUSHROOM) ? SEA_MUSHROOM : p1;
  return caught(rare, second, c2, p2, c3);
}

export const pictureOf = (id: number): string =>
  `communal2/texture/items/${ConfigMgr.Instance.GetItemDataByID(id)?.icon}`;
/** Pictures of everything that can be caught. */
export const allPictures = (): string[] => {
  const { common, precious } = pools();
  return [...common, ...precious, ...RARE].map(pictureOf);
};
