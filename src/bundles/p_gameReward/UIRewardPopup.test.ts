import { afterEach, expect, test, vi } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { unitConversionReverse as amount, unitConversion } from '#game/tables/units';
import type { Player } from '#play/Player';
import items from '../res/json/item.json';
import { eGameRewardType, type UIRewardPopup } from './UIRewardPopup.ts';

let player: Player;
let popup: UIRewardPopup;
afterEach(() => player.close());

const LOG = 16;
const CAMPHOR = 17;
const worth = (id: number) => amount(items[id - 1].Value);
const wood = () => [
  { id: LOG, count: 3 },
  { id: CAMPHOR, count: 1 },
];
const WOOD = 3 * worth(LOG) + worth(CAMPHOR);
const claimed = vi.fn();
const isOpen = () => !!UIManager.Instance.getUIByName(PanelDef.P_GameReward);

async function open(type: eGameRewardType, rewards = wood(), ad: 'watched' | 'closed' = 'watched') {
  claimed.mockClear();
  player = await openPanel('P_GameReward', {}, { ad });
  popup = UIManager.Instance.getUIByName(PanelDef.P_GameReward)!;
  popup.setData(type, rewards, claimed, 4500);
  await player.until(() => player.sees('leftBtn'));
  await player.wait(0.5);
}

test.each([
  ['BaiTan', 'leftBtn', 'left', 4500, 0],
  ['BaiTan', 'rightBtn', 'right', 4500, 0],
  ['OneClickBaiTan', 'leftBtn', 'left', 4500, 0],
  ['OneClickBaiTan', 'rightBtn', 'right', 4500, 0],
  ['YuChang', 'leftBtn', [3, 1], WOOD, 0],
  ['YuChang', 'rightBtn', [6, 2], WOOD, 0],
  ['MiBao', 'leftBtn', [3, 1], WOOD, WOOD],
  ['MiBao', 'rightBtn', [6, 2], WOOD, 2 * WOOD],
  ['KeZhan', 'leftBtn', [3, 1], 0, 0],
] as const)('%s, %s: the caller gets %j, the popup shows %d and pays %d', async (kind, button, told, total, paid) => {
  const rewards = wood();
  await open(eGameRewardType[kind], rewards);
  expect(popup.priceCount.text).toBe(unitConversion(total));
  await player.tap(button);
  await player.tap(button === 'leftBtn' ? 'rightBtn' : 'leftBtn');
  await player.until(() => !isOpen(), 5);
  const result = claimed.mock.lastCall![0];
  expect(typeof result === 'string' ? result : result.map(({ count }: { count: number }) => count)).toEqual(told);
  if (typeof result !== 'string') expect(result).toBe(rewards);
  expect(claimed).toHaveBeenCalledOnce();
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(paid);
});

test('doubled amounts can be read before they fly off', async () => {
  await open(eGameRewardType.YuChang);
  await player.tap('rightBtn');
  await player.until(() => popup.priceCount.text === unitConversion(2 * WOOD));
  await player.wait(0.8);
  expect(popup.view.scaleX).toBe(1);
});

test('further taps while the coins fly pay nothing more', async () => {
  await open(eGameRewardType.MiBao);
  await player.tap('leftBtn');
  await player.wait(0.6);
  await player.tap('leftBtn');
  await player.until(() => !isOpen(), 5);
  expect(claimed).toHaveBeenCalledTimes(1);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(WOOD);
});

test('a doubled claim whose video was closed changes nothing, and the plain claim still works', async () => {
  await open(eGameRewardType.YuChang, wood(), 'closed');
  await player.tap('rightBtn');
  await player.wait(1);
  expect(claimed).not.toHaveBeenCalled();
  expect(popup.reward[0].count).toBe(3);
  expect(isOpen()).toBe(true);
  await player.tap('leftBtn');
  await player.until(() => !isOpen(), 5);
  expect(claimed).toHaveBeenCalledOnce();
});

test('items that the tables lack are shown and returned, but worth nothing', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const rewards = Array.from({ length: 5 }, (_, i) => ({ id: i ? LOG : 99999, count: 1 }));
  await open(eGameRewardType.YaoLu, rewards);
  expect(popup.sumRewards).toBe(4 * worth(LOG));
  expect(popup.rewardList.children).toHaveLength(5);
  expect(popup.rewardList.scaleX).toBe(0.9);
});

test('a claim reaches its caller even if the popup is closed meanwhile', async () => {
  await open(eGameRewardType.YuChang);
  await player.tap('leftBtn');
  await player.wait(0.1);
  UIManager.Instance.closeAllPop();
  await player.wait(2);
  expect(claimed).toHaveBeenCalledOnce();
});
