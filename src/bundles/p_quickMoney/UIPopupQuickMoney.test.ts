import { afterEach, expect, test, vi } from 'vitest';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { unitConversion } from '#game/tables/units';
import type { Player } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import type { UIPopupQuickMoney } from './UIPopupQuickMoney.ts';

let player: Player;
afterEach(() => player.close());
const panel = (): UIPopupQuickMoney => UIManager.Instance.getUIByName(PanelDef.P_QuickMoney)!;
const offer = () => panel().claimFace.text;

test('the offer grows with the story', async () => {
  player = await openPanel('P_QuickMoney', { currEvent: 9 });
  const events = [9, 10, 13, 14, 17, 18, 20, 21, 25];
  const offers = events.map((event) => {
    PlotDataMgr.Instance.setCurrEvent(event);
    panel().syncClaimInfo();
    expect(offer()).toBe(`获得${unitConversion(panel().getClaimInfo())}`);
    return panel().getClaimInfo();
  });
  expect(events.filter((_, i) => i && offers[i] > offers[i - 1])).toEqual([10, 14, 18, 21]);
  expect(new Set(offers).size).toBe(5);
});

test('three videos raise the offer to five times the amount, which lasts until it is claimed', async () => {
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
  const once = panel().getClaimInfo();
  const times = (multiple: number) => `获得${unitConversion(once * multiple)}`;
  const offers = [];
  for (let i = 0; i < 4; i++) offers.push(await press('refreshBtn'));
  expect(offers).toEqual([2, 3, 5, 5].map(times));
  expect(keys.length, 'no video is asked for at the highest multiple').toBe(3);

  const { saved } = player;
  player.close();
  player = await openPanel('P_QuickMoney', {}, { save: saved });
  expect(offer()).toBe(times(5));
  expect(player.sees('multiple')).toBe(true);
  const before = PlayerDataMgr.Instance.getGemCount();
  expect(await press('claimBtn')).toBe(times(1));
  expect(PlayerDataMgr.Instance.getGemCount() - before).toBe(5 * once);
  expect(GlobalData.QuickMoneyMultiple).toBe(1);
  expect(player.sees('multiple')).toBe(false);
  expect(keys.at(-1)).toBe('video_quickMoneyClaim');
});

test('only one video is asked for at a time, and a closed one pays nothing', async () => {
  player = await openPanel('P_QuickMoney', { GemCount: 7 });
  const answers: ((watched: boolean) => void)[] = [];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => void answers.push(answer));
  await player.tap('claimBtn');
  await player.wait(0.6);
  await player.tap('refreshBtn');
  answers[0](false);
  expect(answers).toHaveLength(1);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(7);
});

test('who taps quickly on a video button as the popup opens gets his video', async () => {
  player = await openPanel('P_QuickMoney');
  const watched = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation(() => {});
  const box = panel().claimFace.node.worldBox();
  const edge = toPicture({ x: box.x + 30, y: box.y + 20 }); // the mask is there until the popup has its full size
  panel().close();
  await player.wait(2);
  await UIManager.Instance.showUI(PanelDef.P_QuickMoney);
  await player.wait(0.15);
  await player.tapQuickly(edge, 3, 0.15);
  expect(watched).toHaveBeenCalledOnce();
});
