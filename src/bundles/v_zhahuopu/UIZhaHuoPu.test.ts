import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved, tipsFromNow } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player, PlayerOptions } from '#play/Player';
import items from '../res/json/item.json';
import { pickGoods } from './restock.ts';
import type { UIZhaHuoPu } from './UIZhaHuoPu.ts';

const BEAR = 8;
const DICE = 9;
const LOLLIPOP = 44;
const priceOf = (id: number) => Number(items[id - 1].Value);
let player: Player;
let tips: string[];
beforeEach(() => {
  tips = tipsFromNow();
});
afterEach(() => player.close());

const open = async (GemCount: number, records: Saved = {}, options: PlayerOptions = {}) => {
  player = await openPanel('V_ZhaHuoPo', { GemCount, ...records }, { ad: 'watched', ...options });
};
const shop = (): UIZhaHuoPu => UIManager.Instance.getUIByName(PanelDef.V_ZhaHuoPo)!;
const bag = () => BackpackDataMgr.Instance;
const cash = () => PlayerDataMgr.Instance.getGemCount();
const stock = () => bag().ZhaHuoPoList.map(({ id, num }) => `${id}x${num}`);
const tapSlot = (slot: number) => player.tap(shop().itemList[slot].node);

test('an item is sold once, and only to a player with more cash than its price', async () => {
  const price = priceOf(BEAR);
  await open(price);
  const counted = vi.spyOn(TaskLoopManager.prototype, 'syncLTaskState');
  await tapSlot(0);
  expect(cash()).toBe(price);
  expect(bag().getBackpackPropCountById(BEAR)).toBe(0);
  expect(stock()[0]).toBe('8x1');
  expect(tips).toEqual(['资金不足']);

  PlayerDataMgr.Instance.setGemCount(1);
  await player.wait(0.2);
  await tapSlot(0);
  const { noBuyNode, nameLabel, priceLabel } = shop().itemList[0];
  expect(cash()).toBe(1);
  expect(bag().getBackpackPropCountById(BEAR)).toBe(1);
  expect(stock()[0]).toBe('8x0');
  expect(tips[1]).toBe('获得:限量大熊');
  expect(noBuyNode.active).toBe(true);
  expect(nameLabel.text).toBe('限量大熊');
  expect(priceLabel.text).toBe(`${price}`);
  expect(counted.mock.calls).toEqual([[eTaskLoopType.Type15]]);

  PlayerDataMgr.Instance.setGemCount(100_000);
  await player.wait(0.2);
  await tapSlot(0);
  expect(cash()).toBe(100_001);
  expect(tips).toHaveLength(2);
  await player.wait(0.2);
  await tapSlot(3);
  expect(bag().getBackpackPropCountById(DICE)).toBe(1);
});

test('two thumbs buy two things at once', async () => {
  await open(100_000);
  const thumbs = [0, 1].map((slot) => player.press(shop().itemList[slot].node, slot));
  for (const lift of thumbs) lift();
  expect(stock().slice(0, 3)).toEqual(['8x0', '38x0', '39x1']);
});

test('a watched video brings nine new items, also if the player has left meanwhile', async () => {
  await open(0);
  expect(shop().hand.active).toBe(true);
  const before = stock();
  await player.tap('refresh');
  await player.wait(1.5);
  const after = stock();
  expect(after).not.toEqual(before);
  expect(after.every((entry) => entry.endsWith('x1'))).toBe(true);
  expect(shop().itemList.map(({ stock }) => `${stock!.id}x1`)).toEqual(after);
  expect(shop().hand.active).toBe(false);
  expect(PlayerDataMgr.Instance.getZhaHuoPuShouZhiState()).toBe(true);

  const old = shop();
  await player.tap('close');
  await player.wait(0.3);
  expect(shop()).toBe(null);
  old.refreshAll();
  expect(stock()).not.toEqual(after);
});

test('without the video the goods stay, and the pointing hand does not come back', async () => {
  await open(0, { zhaHuoPuShouZhiState: true }, { ad: 'closed' });
  const before = stock();
  expect(shop().hand.active).toBe(false);
  await player.tap('refresh');
  await player.wait(1.5);
  expect(stock()).toEqual(before);
  expect(tips.at(-1)).toBe('观看完整广告才可以获得奖励！');
});

describe('new goods', () => {
  const goods = () => [...ConfigMgr.Instance.GetAllItemData().values()].filter(({ from }) => from === 3);

  test('are nine different ones, at most one of them rare and none that the player has', async () => {
    await open(0);
    const owned = [8, 9, 10];
    const seen = new Set<number>();
    for (let i = 0; i < 2000; i++) {
      const ids = pickGoods(goods(), (id) => owned.includes(id))!;
      const rare = ids.filter((id) => ConfigMgr.Instance.GetItemDataByID(id)!.rank === 1);
      expect(new Set(ids).size).toBe(9);
      expect(rare.length).toBeLessThanOrEqual(1);
      expect(rare.some((id) => owned.includes(id))).toBe(false);
      for (const id of ids) seen.add(id);
    }
    expect(seen.size).toBe(goods().length - owned.length);
  });
  test('do not come when there are too few', async () => {
    await open(0);
    expect(pickGoods(goods().slice(0, 8), () => false)).toBe(null);
    const rare = Array.from({ length: 9 }, (_, id) => ({ id, rank: 1 }));
    expect(pickGoods(rare, () => false)).toBe(null);
  });
});

test('the quantity panel buys one or all', async () => {
  const price = priceOf(LOLLIPOP);
  await open(2 * price + 1, { zhahuopoList: [{ id: LOLLIPOP, num: 3 }] });
  const panel = shop().buyPanel;
  const done = vi.fn();
  panel.init(done);
  panel.setData(bag().ZhaHuoPoList[0]);
  const shown = () => [panel.buyCountLabel.text, panel.totalPriceLabel.text, panel.slider.value];
  expect([panel.singlePriceLabel.text, ...shown()]).toEqual([`单价${price}`, '数量:1', `${price}`, 0]);
  panel.slider.value = 0.6;
  panel.click(null, 'moveSlider');
  expect(shown()).toEqual(['数量:3', `${3 * price}`, 1]);
  await player.tap('buy');
  expect(cash()).toBe(2 * price + 1);
  expect(tips).toEqual(['资金不足']);
  expect(panel.node.active).toBe(true);
  await player.wait(0.2);
  await player.tap('buyPanel/sub');
  expect(shown()).toEqual(['数量:2', `${2 * price}`, 0]);
  await player.wait(0.2);
  await player.tap('buyPanel/buy');
  expect(cash()).toBe(1);
  expect(bag().getBackpackPropCountById(LOLLIPOP)).toBe(2);
  expect(stock()).toEqual(['44x1']);
  expect(panel.node.active).toBe(false);
  expect(done).toHaveBeenCalledOnce();
});
