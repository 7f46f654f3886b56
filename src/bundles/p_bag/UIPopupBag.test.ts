import { afterEach, expect, test, vi } from 'vitest';
import type { Node } from '#engine';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import { BagItem } from './BagItem.ts';
import type { UIPopupBag } from './UIPopupBag.ts';

/** In the order of collecting. The tables have no item 999. */
const ITEMS = new Map([
  [44, 3],
  [999, 1],
  [8, 1],
  [20, 12],
]);

let player: Player;
afterEach(() => player.close());
const open = async (backpackList: Map<number, number>) => {
  player = await openPanel('P_Bag', { backpackList });
};
const bag = (): UIPopupBag | null => UIManager.Instance.getUIByName(PanelDef.P_Bag);
const cells = () => bag()!.scrollView.content.children.map((cell) => cell.get(BagItem));
const tap = async (node: Node) => {
  await player.tap(node);
  await player.wait(0.5);
};

test('items lie in the order of collecting; those that the tables lack are left out', async () => {
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  await open(ITEMS);
  expect(cells().map((cell) => [cell.nameLabel.text, cell.countLabel.text])).toEqual([
    ['彩虹棒糖', '3'],
    ['限量大熊', '1'],
    ['金叶子', '12'],
  ]);
  expect(log.mock.calls.flat().join()).toContain('背包id报错：999');
  expect(player.sees('empty')).toBe(false);
});

test('a tapped item is described; closing the description leaves the bag open', async () => {
  await open(ITEMS);
  await tap(cells()[2].node);
  const info = bag()!.propsInfo;
  expect(info.active).toBe(true);
  expect(player.sees('des')).toBe(true);
  expect(player.sees('submitBtn')).toBe(false);
  await player.tap('propsInfo/content/closeBtn');
  expect(info.active).toBe(false);
  expect(!!bag()).toBe(true);
});

test('handing in the item that is asked for closes the bag and takes nothing out of it', async () => {
  await open(ITEMS);
  bag()!.specialId = 8;
  await tap(cells()[1].node);
  await player.tap('submitBtn');
  expect(bag()).toBeNull();
  expect(BackpackDataMgr.Instance.getBackpackPropCountById(8)).toBe(1);
});

test('an empty bag says so', async () => {
  await open(new Map());
  expect(cells()).toEqual([]);
  expect(player.sees('empty')).toBe(true);
  await player.tap('backBtn');
  expect(bag()).toBe(null);
});
