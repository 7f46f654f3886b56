import { afterEach, describe, expect, test, vi } from 'vitest';
import { gameClock } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { PanelDef } from '#game/PanelDef';
import { delayPanel, listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player, PlayerOptions } from '#play/Player';
import ladies from '../res/json/lady.json';
import { lady_attribute } from '../res/ladyLevels.ts';
import { lockStateOf } from './lockState.ts';

let player: Player;
afterEach(() => player.close());

async function open(ladies: number[], GemCount: number, records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('P_Lady', { secretaryList: listed(...ladies), GemCount, ...records }, options);
  await player.wait(0.5);
}
const hiringPrice = (lady: number) => Number(lady_attribute.find(({ group }) => group === lady)!.coin);
const level = (group: number) => HaremDataMgr.Instance.getSecretaryListStateById(group);
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const tips = () => player.tree();

describe('levels for cash', () => {
  test.each([
    [0.1, 1, 1],
    [1.5, 8, 10],
    [2.6, 17, 20],
  ])('held for %d s: %i to %i levels', async (seconds, least, most) => {
    await open([21], 1e12);
    await player.hold('upLevel', seconds);
    expect(level(1) - 21).toBeGreaterThanOrEqual(least);
    expect(level(1) - 21).toBeLessThanOrEqual(most);
  });
  test('holding the button stops at level 20 for a popup; lifting the finger then buys one more level', async () => {
    await open([15], 1e12);
    const lift = player.press('upLevel');
    await player.wait(1.8);
    expect(isOpen(PanelDef.P_LadyReward)).toBe(true);
    expect(player.sees('breakBtn')).toBe(true);
    lift();
    await player.wait(0.1);
    expect(level(1)).toBe(21);
  });
  test('cash equal to the price is not enough: holding the button then asks for a video, quick taps do not', async () => {
    await open([1], 0, {}, { ad: 'watched' });
    const price = () => Number(ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(1, level(1))!.coin);
    const pay = (cash: number) => PlayerDataMgr.Instance.setGemCount(cash - PlayerDataMgr.Instance.getGemCount());
    pay(price());
    UIManager.Instance.getUIByName(PanelDef.P_Lady)!.syncIncome();
    await player.tap('upLevel');
    expect(level(1)).toBe(1);
    expect(tips()).toContain('资金不足');
    // waits for her income, which would add to the cash below
    const before = PlayerDataMgr.Instance.getGemCount();
    await player.until(() => PlayerDataMgr.Instance.getGemCount() !== before);
    pay(price());
    UIManager.Instance.getUIByName(PanelDef.P_Lady)!.syncIncome();
    await player.hold('upLevel', 0.9);
    await player.wait(1);
    expect(level(1)).toBe(2);
    pay(price() + 1);
    UIManager.Instance.getUIByName(PanelDef.P_Lady)!.syncIncome();
    await player.tapQuickly('upLevel', 8, 0.1);
    await player.wait(0.5);
    expect(level(1)).toBe(3);
    await player.tap('freeUpLevel');
    await player.wait(1);
    expect(level(1)).toBe(4);
  });
  test('quick taps do not close the popup that they bring', async () => {
    await open([18], 1e12);
    await player.tapQuickly('upLevel', 6, 0.1);
    expect(level(1)).toBe(20);
    expect(isOpen(PanelDef.P_LadyReward)).toBe(true);
  });
  test('a swipe that starts on the button turns the page and buys nothing', async () => {
    await open([3], 1e9);
    await player.slide('upLevel', -190, 0);
    await player.wait(0.8);
    expect(level(1)).toBe(3);
    expect(UIManager.Instance.getUIByName(PanelDef.P_Lady)!.pageView.index).toBe(1);
  });
  test('whoever taps on as the cash runs out starts no video, a later tap does', async () => {
    const price = Number(ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(1, 1)!.coin);
    await open([1], price + 1, {}, { ad: 'watched' });
    await player.tapQuickly('upLevel', 2, 0.4);
    await player.wait(0.5);
    expect(level(1)).toBe(2);
    await player.tap('freeUpLevel');
    await player.wait(1);
    expect(level(1)).toBe(3);
  });
  test('nobody rises above level 100, not even by video', async () => {
    await open([99], 0, {}, { ad: 'watched' });
    await player.tap('freeUpLevel');
    await player.wait(1);
    expect(level(1)).toBe(100);
    expect(player.sees('max')).toBe(true);
    // cash was quicker than the video
    HaremDataMgr.Instance.setSecretaryListState(2, 99);
    vi.spyOn(DataCtrl, 'watchVideo').mockImplementationOnce((answer) => {
      HaremDataMgr.Instance.setSecretaryListState(2, 100);
      answer(true);
    });
    await player.until(() => player.sees('freeUpLevel'), 2);
    await player.tap('freeUpLevel');
    expect(level(2)).toBe(100);
    expect(GameEvent.recorded.map(({ key }) => key)).toContain('ladyLevel100');
  });
});

test('hiring costs her price and introduces her', async () => {
  await open([1], hiringPrice(2) + 1);
  await player.tap('get');
  await player.wait(0.6);
  expect(level(2)).toBe(1);
  expect(isOpen(PanelDef.P_LadyReward)).toBe(true);
  await player.wait(1);
  await player.tap('unlockBtn');
  expect(isOpen(PanelDef.P_LadyReward)).toBe(false);
  expect(isOpen(PanelDef.P_Lady)).toBe(true);
});

test('a double tap hires her and buys no level, even if her introduction takes a moment to load', async () => {
  await open([1], 1e9);
  delayPanel(PanelDef.P_LadyReward, 0.5);
  await player.tapQuickly('get', 2, 0.1);
  expect(level(2)).toBe(1);
  await player.until(() => isOpen(PanelDef.P_LadyReward));
});

test('the list opens at the first lady below level 100; a red dot marks the page where one can be hired', async () => {
  const view = () => UIManager.Instance.getUIByName(PanelDef.P_Lady)!;
  await open([100, 100, 100, 100, 100, 3], 1e12);
  expect(view().pageView.index).toBe(2);
  await player.tap('upLevel');
  expect(level(6)).toBe(4);
  player.close();
  await open([12, 12, 12, 12, 12, 12], 2 * hiringPrice(7), { playerLv: ladies[6].unlook2 });
  const { dots, hireMark, pageView } = view();
  expect(pageView.index).toBe(0);
  expect(hireMark.active).toBe(true);
  expect(hireMark.x).toBe(dots.children[3].placeUnder(hireMark.parent!).x);
  pageView.turnTo(3);
  await player.wait(1);
  await player.tap('get');
  await player.wait(1);
  await player.tap('unlockBtn');
  pageView.turnTo(0);
  await player.wait(1);
  expect(hireMark.active, 'it would send the player back for nothing').toBe(false);
});

test('the list opens again at the lady paid for last', async () => {
  await open([12, 12, 12, 12, 12, 12], 1e12);
  const view = () => UIManager.Instance.getUIByName(PanelDef.P_Lady)!;
  view().pageView.turnTo(2, 0);
  await player.wait(1);
  await player.tap('upLevel');
  expect(level(5) + level(6)).toBe(25);
  view().close();
  await UIManager.Instance.showUI(PanelDef.P_Lady);
  await player.wait(0.2);
  expect(view().pageView.index).toBe(2);
});

test('a locked lady says what is missing', async () => {
  const wanted = ladies[2].unlook2;
  await open([1, 9], 0, { playerLv: wanted - 1 });
  const look = (group: number) => lockStateOf(ConfigMgr.Instance.getLadyInfoById(group)!);
  const required = ConfigMgr.Instance.getLadyInfoById(2)!.name;
  expect(look(15).reason).toBe('签到解锁');
  expect(look(3)).toMatchObject({
    canHire: false,
    hasFace: false,
    reason: `主角${wanted}级时解锁`,
    nextReason: `${required}10级后解锁`,
  });
  PlayerDataMgr.Instance.setPlayerLv(1);
  expect(look(3)).toMatchObject({ canHire: false, hasFace: true, reason: `${required}10级后解锁`, nextReason: '' });
  HaremDataMgr.Instance.setSecretaryListState(2, 10);
  expect(look(3)).toMatchObject({ canHire: true, hasFace: true });
  expect(look(4).nextReason).toContain('10级后解锁');
  HaremDataMgr.Instance.setSecretaryListState(3, 10);
  expect(look(4).nextReason).toBe('');
});

test('training needs twelve ladies and multiplies the income of all', async () => {
  await open(Array(11).fill(1), 0, {}, { ad: 'watched' });
  await player.tap('allUpdate');
  expect(player.sees('trainPanel')).toBe(false);
  HaremDataMgr.Instance.setSecretaryListState(12, 1);
  await player.wait(1);
  const panel = UIManager.Instance.getUIByName(PanelDef.P_Lady)!;
  await player.tap('allUpdate');
  await player.wait(0.3);
  expect(panel.trainNextValueLabel.text).toBe('200%');
  for (const level of [2, 3]) {
    await player.tap('trainLevelUp');
    await player.wait(0.5);
    expect(PropertyDataMgr.Instance.getLadyTrainLevel()).toBe(level);
  }
  expect(panel.trainNextValueLabel.text).toBe('400%');
});

test('dates begin at level 50', async () => {
  await open([49], 1e12);
  await player.tap('yuehui');
  expect(isOpen(PanelDef.P_LadyInteract)).toBe(false);
  await player.tap('upLevel');
  await player.wait(0.6);
  await player.tap('yuehui');
  await player.until(() => isOpen(PanelDef.P_LadyInteract));
});

test('the guide has a new player level up the first lady and hire the second, then closes the list', async () => {
  await open([1], 1000, { playerLobbyGuideState: listed(true) });
  await player.wait(0.5);
  await expect(player.tap('closeBtn')).rejects.toThrow('cannot be touched');
  // the guide stays dark between one button and the next
  let isDark = true;
  gameClock.every(1 / 60, () => void (isDark &&= player.sees('guideMask')));
  await player.tap('upLevel');
  await player.wait(0.6);
  expect(isDark).toBe(true);
  await expect(player.tap('upLevel')).rejects.toThrow('cannot be touched');
  await player.tap('get');
  await player.wait(1.5);
  expect(PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(2)).toBe(true);
  expect(isOpen(PanelDef.P_PlotInteract)).toBe(false);
  await player.tap('unlockBtn');
  expect([PanelDef.P_LadyReward, PanelDef.P_Lady].map(isOpen)).toEqual([false, false]);
});
