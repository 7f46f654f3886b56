import { afterEach, describe, expect, test, vi } from 'vitest';
import { Label } from '#engine';
import { videoPending } from '#game/actions/videos';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { hostObject } from '#game/platform/hostObject';
import type { Player, PlayerOptions } from '#play/Player';
import { nextOffer } from './nextOffer.ts';

let player: Player;
afterEach(() => player.close());

async function open(playerLv: number, GemCount: number, records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('P_Upgrade', { playerLv, GemCount, ...records }, options);
}
const level = () => PlayerDataMgr.Instance.getPlayerLv();
const cash = () => PlayerDataMgr.Instance.getGemCount();
const panel = () => UIManager.Instance.getUIByName(PanelDef.P_Upgrade)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const setSpeed = (speed: number) => PropertyDataMgr.Instance.setUpgradeSpeed(speed);

describe('the button', () => {
  test('a tap buys a level for exactly its price', async () => {
    await open(1, 5);
    await player.tap('normalUpBtn');
    expect(level()).toBe(2);
    expect(cash()).toBe(0);
    expect(player.sees('normalUpBtn')).toBe(false);
    expect(player.find('videoUpBtn/note')[0].get(Label).text).toBe('20');
  });
  test.each([
    [0.5, 1, 1],
    [1.5, 8, 10],
    [3, 20, 24],
  ])('held for %d s it buys %i to %i levels', async (seconds, least, most) => {
    await open(1, 1e9);
    await player.hold('normalUpBtn', seconds);
    const bought = level() - 1;
    expect(bought).toBeGreaterThanOrEqual(least);
    expect(bought).toBeLessThanOrEqual(most);
    await player.wait(0.5);
    expect(level() - 1).toBe(bought);
  });
  test.each([
    ['a hold ends, and a video brings one more level', () => player.hold('normalUpBtn', 2.5), 5],
    ['quick taps ask for no video', () => player.tapQuickly('normalUpBtn', 12), 4],
  ])('when the cash is used up %s', async (_, spend, reached) => {
    await open(1, 5 + 20 + 114, {}, { ad: 'watched' });
    await spend();
    await player.wait(1);
    expect(level()).toBe(reached);
    expect(cash()).toBe(0);
  });
  test('a phone call while the finger is on it buys nothing and asks for no video', async () => {
    await open(1, 5, {}, { ad: 'watched' });
    player.press('normalUpBtn');
    await player.wait(0.2);
    await player.sleep(20);
    await player.wait(1);
    expect(level()).toBe(1);
    expect(cash()).toBe(5);
  });
  test('without a video the level stays, and it can be asked for again', async () => {
    await open(1, 4);
    await player.tap('videoUpBtn');
    await player.wait(1);
    expect(level()).toBe(1);
    expect(cash()).toBe(4);
    expect(videoPending()).toBe(false);
  });
  test('no level can be bought beyond the highest', async () => {
    await open(3999, 1e120);
    await player.tap('normalUpBtn');
    const left = cash();
    await player.tap('normalUpBtn');
    expect(level()).toBe(4000);
    expect(cash()).toBe(left);
  });
});

describe('new equipment', () => {
  test.each([
    [49, true, false],
    [99, false, true],
    [899, true, true],
  ])('after level %i, water gun: %s, car: %s', async (from, gun, car) => {
    await open(from, 1e100, { playerUpgradeRewardLv: from < 50 ? 1 : from < 100 ? 2 : 11 });
    await player.hold('normalUpBtn', 1.5);
    await player.wait(1);
    expect(player.sees('leftReward')).toBe(gun);
    expect(player.sees('rightReward')).toBe(car);
    expect(level()).toBe(from + 1);
    await player.tap('closeRange');
    expect(isOpen(PanelDef.P_CarReward)).toBe(false);
  });
  test('no reward popup opens over a story that begins with the level', async () => {
    await open(254, 1e100, { playerUpgradeRewardLv: 1, otherStoryFinished: listed(false) });
    await player.tap('normalUpBtn');
    await player.wait(2);
    expect(isOpen(PanelDef.V_plotGame_OtherStory)).toBe(true);
    expect(isOpen(PanelDef.P_CarReward)).toBe(false);
  });
  test('titles reached at once are presented one by one, those beyond level 900 not at all', async () => {
    await open(40, 1e100);
    setSpeed(100);
    await player.tap('normalUpBtn');
    await player.wait(1);
    expect(player.sees('rightReward')).toBe(true);
    await player.tap('closeRange');
    PlayerDataMgr.Instance.setPlayerLv(1000);
    await player.tap('normalUpBtn');
    await player.wait(1);
    expect(isOpen(PanelDef.P_CarReward)).toBe(false);
    expect(PlayerDataMgr.Instance.getPlayerUpgradeRewardLv()).toBe(3);
  });
});

test('a tap on a locked bonus tells how to unlock it', async () => {
  await open(1, 0);
  await player.tap('enterpriseTab');
  await player.wait(0.3);
  await player.tap('lockframe');
  expect(player.tree()).toContain('在产业里购买设备');
});

test('the guide has a new player buy one level and close the popup', async () => {
  const guides: number[] = [];
  await open(1, 600, { playerLobbyGuideState: listed() });
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => guides.push(1), player);
  await expect(player.tap('closeBtn')).rejects.toThrow('cannot be touched');
  await player.tap('normalUpBtn');
  await player.wait(0.5);
  await expect(player.tap('normalUpBtn')).rejects.toThrow('cannot be touched');
  await player.tap('closeBtn');
  await player.wait(0.5);
  expect(level()).toBe(2);
  expect(PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(1)).toBe(true);
  expect(isOpen(PanelDef.P_PlotInteract)).toBe(false);
  expect(guides).toEqual([1]);
  expect(GameEvent.recorded.map(({ key }) => key)).toEqual(
    expect.arrayContaining(['open_upgradeView', 'close_upgradeView']),
  );
});

test('closing the popup opens the wheel, once', async () => {
  await open(25, 0);
  await player.tap('closeBtn');
  await player.wait(0.5);
  expect(isOpen(PanelDef.P_Lottery)).toBe(true);
  expect(nextOffer()).toBeNull();
});

test('the wheel is not offered while the income is multiplied already', async () => {
  await open(25, 0);
  PlayerDataMgr.Instance.setPlayerMulitipleEarnings(10);
  expect(nextOffer()).toBeNull();
  PlayerDataMgr.Instance.setPlayerMulitipleEarnings(1);
  expect(nextOffer()?.panel).toBe(PanelDef.P_Lottery);
});

test('each once-only popup has its turn', async () => {
  await open(60, 0);
  const shown = (flag: number) => PlayerDataMgr.Instance.setPlayerPopupState(flag, true);
  expect(nextOffer()).toBeNull();
  shown(2);
  expect(nextOffer()?.panel).toBe(PanelDef.P_Lottery);
  PlayerDataMgr.Instance.setPlayerLv(60);
  expect(nextOffer()?.panel).toBe(PanelDef.P_Desktop);
  shown(3);
  expect(nextOffer()?.panel).toBe(PanelDef.P_Lottery);
  shown(1);
  expect(nextOffer()).toBeNull();
});

test.each([
  ['Douyin', PanelDef.P_Douyin],
  ['Toutiao', PanelDef.P_Desktop],
])('%s players get an offer that their app can keep', async (appName, offer) => {
  await open(100, 0, {}, { host: 'TTGame' });
  const tt = hostObject('tt')!;
  vi.spyOn(tt, 'getSystemInfoSync').mockReturnValue({ ...tt.getSystemInfoSync(), appName });
  expect(nextOffer()?.panel).toBe(offer);
});

test('at the level of the side story the price is still paid though every popup closes', async () => {
  await open(254, 1e9, { otherStoryFinished: listed() });
  const before = cash();
  await player.tap('normalUpBtn');
  await player.wait(2);
  expect(level()).toBe(255);
  expect(cash()).toBeLessThan(before);
  expect(panel()).toBeNull();
});
