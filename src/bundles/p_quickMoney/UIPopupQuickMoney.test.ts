import { afterEach, expect, test, vi } from 'vitest';
import { DataCtrl } from '#game/data/DataCtrl';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import type { UIPopupQuickMoney } from './UIPopupQuickMoney.ts';

let player: Player;
afterEach(() => {
  player.close();
  vi.restoreAllMocks();
});
const panel = (): UIPopupQuickMoney => UIManager.Instance.getUIByName(PanelDef.P_QuickMoney)!;
const offer = () => panel().claimFace.text;

test('the offer grows with the story', async () => {
  player = await openPanel('P_QuickMoney', { currEvent: 9 });
  const offers = [9, 10, 13, 14, 17, 18, 20, 21, 25].map((event) => {
    PlotDataMgr.Instance.setCurrEvent(event);
    panel().syncClaimInfo();
    return offer();
  });
  expect(offers).toEqual(
    ['25万', '400万', '400万', '1亿', '1亿', '20亿', '20亿', '5兆', '5兆'].map((amount) => `获得${amount}`),
  );
});

test('three videos raise it to five-fold, which lasts until it is claimed', async () => {
  player = await openPanel('P_QuickMoney', { currEvent: 22, plotTask: 6, mainPlot: 6 });
  const keys: (string | undefined)[] = [];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer, key) => {
    keys.push(key);
    answer(true);
  });
  const press = async (button: string) => {
    await player.tap(button);
    await player.wait(0.5);
    return offer();
  };
  expect(player.sees('multiple')).toBe(false);
  const offers = [];
  for (let i = 0; i < 4; i++) offers.push(await press('refreshBtn'));
  expect(offers).toEqual(['获得10兆', '获得15兆', '获得25兆', '获得25兆']);
  expect(keys.length, 'nobody watches a video that can raise nothing').toBe(3);

  const { saved } = player;
  player.close();
  player = await openPanel('P_QuickMoney', {}, { save: saved });
  expect([offer(), player.sees('multiple')]).toEqual(['获得25兆', true]);
  const before = PlayerDataMgr.Instance.getGemCount();
  expect(await press('claimBtn')).toBe('获得5兆');
  expect(PlayerDataMgr.Instance.getGemCount() - before).toBe(25e12);
  expect([GlobalData.QuickMoneyMultiple, player.sees('multiple'), keys.at(-1)]).toEqual([
    1,
    false,
    'video_quickMoneyClaim',
  ]);
});

test('one video at a time, and none watched pays nothing', async () => {
  player = await openPanel('P_QuickMoney', { GemCount: 7 });
  const answers: ((watched: boolean) => void)[] = [];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => void answers.push(answer));
  await player.tap('claimBtn');
  await player.wait(0.6);
  await player.tap('refreshBtn');
  answers[0](false);
  expect([answers.length, PlayerDataMgr.Instance.getGemCount()]).toEqual([1, 7]);
});
