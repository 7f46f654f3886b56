import { afterEach, describe, expect, test } from 'vitest';
import { Label } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { unitConversionReverse as amount, unitConversion } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import shops from '../res/json/industry.json';
import equipment from '../res/json/invest.json';
import companies from '../res/json/takeover.json';
import type { UIPopupTrade } from './UIPopupTrade.ts';

let player: Player;
afterEach(() => player.close());

const open = async (GemCount: number, records: Saved = {}, options: PlayerOptions = {}) => {
  player = await openPanel('P_Trade', { GemCount, ...records }, options);
};
const cash = () => PlayerDataMgr.Instance.getGemCount();
const panel = (): UIPopupTrade => UIManager.Instance.getUIByName(PanelDef.P_Trade)!;
const industry = (id: number) => PropertyDataMgr.Instance.getIndustryListStateById(id);
const sums = (part: number) => panel().pages[part].labels.map(({ text }) => text);
/** Waits until income has been added, so that a tap comes before the next second adds more. */
const afterSecond = async () => {
  let ticked = false;
  const watch = industry(1)?.income;
  await player.until(() => (ticked ||= industry(1)?.income !== watch), 2);
};

describe('industries', () => {
  const [price, income] = [shops[0].value, shops[0].income].map((text) => amount(text));
  test('are bought for exactly their price, pile up income, are collected once and sold again', async () => {
    await open(price);
    await player.tap('item1/buyBtn');
    expect(cash()).toBe(0);
    expect(industry(1)!.lock).toBe(true);
    const begun = industry(1)!.income;
    expect(begun).toBeGreaterThanOrEqual(income);
    await afterSecond();
    expect(industry(1)!.income).toBe(begun + income);

    await player.tap('incomeBtn');
    expect(cash()).toBe(begun + income);
    expect(industry(1)).toEqual({ lock: true, income: 0 });
    expect(sums(0)).toEqual([unitConversion(price), unitConversion(price), '0']);

    await afterSecond();
    await player.tap('sellBtn');
    expect(cash()).toBe(begun + 2 * income + price);
    expect(industry(1)).toEqual({ lock: false, income: 0 });
    await player.wait(0.5);
    await player.tap('item1/buyBtn');
    expect(industry(1)!.lock).toBe(true);
  });
  test('a second collection in the same second pays nothing and counts no task', async () => {
    await open(0, { industryList: listed({ lock: true, income: 5 }) });
    const counted: unknown[] = [];
    TaskLoopManager.Instance.syncLTaskState = (kind) => void counted.push(kind);
    panel().click(null, 'getIncome');
    const once = cash();
    await player.wait(0.5);
    const more = industry(1)!.income;
    panel().click(null, 'getIncome');
    expect(cash()).toBe(once + more);
    expect(counted).toHaveLength(more ? 2 : 1);
  });
  test('whoever buys one after the other need not wait', async () => {
    await open(1e12);
    for (const id of [1, 2, 3]) await player.tap(`item${id}/buyBtn`);
    expect([1, 2, 3].map((id) => industry(id)?.lock)).toEqual([true, true, true]);
  });
  test('without the cash the row stays as it was', async () => {
    await open(price - 1);
    await player.tap('item1/buyBtn');
    expect(cash()).toBe(price - 1);
    expect(industry(1)).toBeNull();
  });
});

describe('acquisitions', () => {
  const [price, income] = [companies[0].value, companies[0].income].map((text) => amount(text));
  const level = () => PropertyDataMgr.Instance.getAcquisitionListLevelById(1);

  test.each([
    ['to the first level', 0, 1],
    ['from 3 to 4', 3, 1.6],
    ['from 12 to 13', 12, 3.4],
    ['to the last level', 49, 10.8],
  ])('a company is raised for its price and earns more: %s', async (_, from, times) => {
    await open(price * times, { acquisitionList: listed(from) });
    await player.tap('diXiaTab');
    const row = panel().pages[2].scroll.childDeep('item1');
    await player.tap(from ? 'upgradeBtn' : 'item1/buyBtn');
    expect(level()).toBe(from + 1);
    // the second's income may have come meanwhile
    expect(cash()).toBeLessThan(price / 100);
    expect(row.childDeep('income').getBelow(Label).text).toBe(`+${unitConversion(income * times)}/秒`);
  });
  test('quick taps each bring a level, but the first purchase only one', async () => {
    await open(1e30);
    await player.tap('diXiaTab');
    await player.tapQuickly('item1/buyBtn', 3, 0.05);
    expect(level()).toBe(1);
    await player.wait(1);
    await player.tapQuickly('upgradeBtn', 8, 0.05);
    expect(level()).toBe(9);
    // two thumbs that overlap
    const lifts = [0, 1].map((thumb) => player.press('upgradeBtn', thumb));
    for (const lift of lifts) {
      await player.wait(0.05);
      lift();
    }
    expect(level()).toBe(11);
  });
  test('beyond the last level nothing can be bought', async () => {
    await open(1e30, { acquisitionList: listed(...companies.map(() => 50)) });
    await player.tap('diXiaTab');
    expect(player.sees('upgradeBtn')).toBe(false);
    expect(player.sees('buyBtn')).toBe(false);
    expect(player.sees('incomeBtn')).toBe(false);
    expect(panel().pages[2].scroll.childDeep('price').getBelow(Label).text).toBe(unitConversion(price * 11));
  });

  test('the total is what a second really brings, with the bonus of the shop', async () => {
    await open(0, { acquisitionList: listed(1), remakeType: 2 });
    await player.tap('diXiaTab');
    const before = cash();
    await player.until(() => cash() > before, 2);
    expect(sums(2)[1]).toBe(`${unitConversion(cash() - before)}元/秒`);
  });
  test('each video doubles their income for five minutes more', async () => {
    await open(0, {}, { ad: 'watched' });
    await player.tap('diXiaTab');
    await player.tap('doubleBtn');
    await player.wait(1);
    expect(PlayerDataMgr.Instance.getAcIncomeCdState()).toBe(0); // nothing to double yet
    PropertyDataMgr.Instance.setAcquisitionListLevel(1, 1);
    await player.tap('doubleBtn'); // the company hasn't earned anything yet
    await player.wait(1);
    await player.tap('doubleBtn');
    await player.wait(1);
    expect(GlobalData.AcIncomeMultiple).toBe(2);
    expect(PlayerDataMgr.Instance.getAcIncomeCdState()).toBeGreaterThan(590);
    expect(panel().doubleCdLabel.text).toMatch(/^(10:00|09:5\d)$/);
    expect(player.sees('doubleCd')).toBe(true);
    expect(player.sees('doubleDes')).toBe(false);
  });
});

test('the ticked tab and the list agree however fast the tabs are tapped', async () => {
  await open(0);
  for (const tab of ['sheBeiTab', 'diShangTab', 'sheBeiTab']) await player.tap(tab);
  expect(player.sees('sheBeiList')).toBe(true);
  expect(player.sees('diShangList')).toBe(false);
  expect(panel().items).toHaveLength(equipment.length);
  expect(GameEvent.recorded.filter(({ key }) => key === 'click_shebeiCount')).toHaveLength(2);
});

test('the popup opens again on the tab on which it was closed', async () => {
  await open(0);
  await player.tap('diXiaTab');
  await player.tap('closeBtn');
  expect(UIManager.Instance.showingUIByName(PanelDef.P_Trade)).toBe(false);
  await UIManager.Instance.showUI(PanelDef.P_Trade);
  expect(player.sees('diXiaList')).toBe(true);
});
