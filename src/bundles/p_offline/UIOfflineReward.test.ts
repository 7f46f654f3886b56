import { afterEach, expect, test, vi } from 'vitest';
import { Label } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { ConstValue } from '#game/data/ConstValue';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { StorageData } from '#game/data/StorageData';
import { PanelDef } from '#game/PanelDef';
import { listed, REGULAR, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { Player } from '#play/Player';
import takeover from '../res/json/takeover.json';

const NOW = new Date(2024, 4, 8, 9).getTime();
/** The first acquisition at its first level. */
const PER_SECOND = unitConversionReverse(takeover[0].income);

let player: Player;
afterEach(() => player.close());

/** Starts into the lobby of a settled player who was away. */
async function comeBackAfter(seconds: number, meanwhile = () => player.wait(4)): Promise<void> {
  const records: Saved = {
    ...REGULAR,
    playerLv: 120,
    acquisitionList: listed(1),
    offlineTime: NOW / 1000 - seconds,
    plotTask: 7,
    mainPlot: 7,
    currEvent: 24,
  };
  const texts = Object.entries(records).map(([name, value]) => [
    ConstValue.GAME_NAME + name,
    StorageData.toText(value),
  ]);
  const save = { ...Object.fromEntries(texts), KOWLisNewPlayer: 'false', KOWLgameStep: '3' };
  player = await Player.open({ save, now: NOW, ad: 'none' });
  await player.until(() => player.sees('GameLobby'));
  await meanwhile();
}
const text = (name: string) => player.find(`UIOfflineReward/content/${name}`)[0].getBelow(Label).text;
/** What is credited while `act` runs, without the regular income. */
async function credited(act: () => Promise<void>): Promise<number> {
  PropertyDataMgr.Instance.setAcquisitionListLevel(1, 0);
  await player.wait(1.1);
  const before = PlayerDataMgr.Instance.getGemCount();
  await act();
  await player.wait(1);
  return PlayerDataMgr.Instance.getGemCount() - before;
}

test('an absence of ten minutes pays nothing, one second more pays a tenth of the income', async () => {
  await comeBackAfter(600);
  expect(player.sees('UIOfflineReward')).toBe(false);
  player.close();

  await comeBackAfter(601);
  const reward = PER_SECOND * 601 * 0.1;
  expect(text('reward')).toBe(unitConversion(reward));
  expect(text('away/time')).toBe('00:10:01');
  const paid = await credited(() => player.tapQuickly('claimBtn', 2));
  expect(paid).toBe(reward);
  expect(player.sees('UIOfflineReward')).toBe(false);
});

test('no button pays while a video runs; a closed video leaves the reward open', async () => {
  await comeBackAfter(200000);
  expect(text('away/time')).toBe('55:33:20');
  const answers: ((watched: boolean) => void)[] = [];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => void answers.push(answer));

  const paid = await credited(async () => {
    await player.tap('doubleBtn');
    await player.wait(0.6);
    await player.tap('claimBtn');
    await player.tap('doubleBtn');
    answers[0](false);
    await player.wait(0.6);
    await player.tap('doubleBtn');
    answers[1](true);
    await player.tap('claimBtn');
  });
  expect(answers).toHaveLength(2);
  expect(paid).toBe(PER_SECOND * 43200 * 0.1 * 2);
  expect(player.sees('UIOfflineReward')).toBe(false);
});

test('more than ten minutes of sleep count as an absence; the reward waits for the lobby and grows with the next sleep', async () => {
  await comeBackAfter(0);
  const sleep = async (minutes: number) => {
    await player.sleep(minutes * 60);
    await player.wait(4);
  };
  await UIManager.Instance.showUI(PanelDef.P_Setting);
  await sleep(10);
  await sleep(180);
  expect(player.sees('UIOfflineReward')).toBe(false);
  UIManager.Instance.closeUI(PanelDef.P_Setting);
  await player.wait(4);
  expect(text('away/time')).toBe('03:00:00');
  await sleep(11);
  expect(text('away/time')).toBe('03:11:00');
  expect(GlobalData.IsNewDay).toBe(false);
  await sleep(24 * 60);
  expect(text('away/time')).toBe('27:11:00');
  expect(GlobalData.IsNewDay).toBe(true);

  await player.tap('claimBtn');
  const { saved, host } = player;
  player.close();
  player = await Player.open({ save: saved, now: host.now() });
  await player.wait(12);
  expect(player.sees('GameLobby')).toBe(true);
  expect(player.sees('UIOfflineReward')).toBe(false);
});

test('the ranking’s countdown goes on during short absences, and never backwards', async () => {
  await comeBackAfter(0);
  const left = () => PlayerDataMgr.Instance.getRanking7thState();
  const before = left();
  await player.sleep(300);
  await player.wait(3);
  expect(before - left()).toBeGreaterThanOrEqual(300);
  const after = left();
  const { host } = player;
  vi.spyOn(host, 'now').mockImplementation(() => host.clock.now - 7_200_000); // the player has set the clock back
  await player.sleep(1);
  await player.wait(3);
  expect(left()).toBeLessThan(after);
});

test('a computer that slept while the game was visible counts as an absence, too', async () => {
  await comeBackAfter(0);
  player.host.clock.skip(3 * 3600);
  await player.wait(4);
  expect(text('away/time')).toBe('03:00:00');
});

test('taps on the car wash hit no button of the popup that appears over it', async () => {
  vi.spyOn(DataCtrl, 'watchVideo');
  await comeBackAfter(7200, async () => {
    for (let i = 0, seen = 0; seen < 5 && i < 60; i++) {
      if (player.sees('UIOfflineReward')) seen++; // nobody stops tapping at once
      await player.tap({ x: i % 2 ? 280 : 470, y: 960 });
      await player.wait(0.1);
    }
  });
  expect(player.sees('UIOfflineReward')).toBe(true);
  expect(DataCtrl.watchVideo).not.toHaveBeenCalled();
  await player.wait(0.5);
  await player.tap('claimBtn');
  await player.wait(0.5);
  expect(player.sees('UIOfflineReward')).toBe(false);
});
