import { afterEach, expect, test, vi } from 'vitest';
import { Label } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { eMiniGameEndType, type MiniGameEndStats } from '#game/data/miniGameEnd';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import type { UIPopupMiniGameEnd } from './UIPopupMiniGameEnd.ts';

const { ZhengJiuRuYan: RESCUE, TianJiangShuiQiang: WATER_GUN } = eMiniGameEndType;
const PRIZE = 10000000;

let player: Player;
let answers: string[];
afterEach(() => player.close());
const open = async (records: Saved = {}) => {
  player = await openPanel('P_MiniGameEnd', { GemCount: 0, ...records });
  answers = [];
};
const panel = (): UIPopupMiniGameEnd | null => UIManager.Instance.getUIByName(PanelDef.P_MiniGameEnd);
const end = (
  kind: eMiniGameEndType,
  reward: number,
  result: 'win' | 'lose',
  stats: Partial<MiniGameEndStats> | null = null,
) =>
  panel()!.setData(
    kind,
    reward,
    result,
    (answer) => answers.push(answer),
    stats && { time: 48, kill: 12, progress: 36, isNew: false, ...stats },
  );
const words = () =>
  panel()!
    .endDescribe.text.replace(/<img.*?>/, '¥')
    .replace(/<.*?>/g, '');

test('the rescue game pays its prize once, also after a defeat', async () => {
  await open();
  const tip = vi.spyOn(UIHelp, 'showTip');
  const cash = () => PlayerDataMgr.Instance.getGemCount();
  end(RESCUE, 0, 'lose');
  expect(words()).toBe('您本次获得¥ 0要继续游戏吗？');
  expect(cash()).toBe(0);
  expect(tip).not.toHaveBeenCalled();
  expect(GameDataMgr.Instance.getRuyanRewardClaimedState()).toBe(false);
  end(RESCUE, PRIZE, 'win');
  expect(words()).toBe('您本次获得¥ 1000万要继续游戏吗？');
  expect(cash()).toBe(PRIZE);
  expect(tip.mock.calls[0][0]).toBe('恭喜获得：1000万');
  end(RESCUE, PRIZE, 'win');
  expect(words()).toBe('你已获得过奖励，无法重复获取');
  expect(cash()).toBe(PRIZE);
});

test.each([
  ['win', ['winBar', 'challengeOnBtn', 'backBtn']],
  ['lose', ['loseBar', 'restartBtn', 'backBtn']],
] as const)('the popup offers the buttons for the result: %s', async (result, shown) => {
  await open();
  end(WATER_GUN, 5000, result);
  const all = ['winBar', 'loseBar', 'restartBtn', 'challengeOnBtn', 'backBtn', 'showData'];
  expect(all.filter((name) => player.sees(name)).sort()).toEqual([...shown].sort());
  await player.tap(shown[1]);
  expect(answers).toEqual([result === 'win' ? 'nextChallenge' : 'restart']);
  expect(panel()).toBeNull();
});

test('a player who was sent straight into the game needs a whole video to play again', async () => {
  await open();
  end(WATER_GUN, 3000, 'lose', { isNew: true });
  expect(
    ['timeValueLabel', 'killValueLabel', 'progressValueLabel'].map((name) => player.find(name)[0].get(Label).text),
  ).toEqual(['48秒', '12', '36%']);
  expect(player.sees('restartBtn/video')).toBe(true);
  const video = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => answer(false));
  await player.tap('restartBtn');
  await player.wait(0.5);
  expect(answers).toEqual([]);
  expect(!!panel()).toBe(true);
  video.mockImplementation((answer) => answer(true));
  await player.tap('restartBtn');
  expect(answers).toEqual(['restart']);
  expect(panel()).toBeNull();
  expect(video.mock.calls[0][1]).toBe('miniGame_Restart');
});

test.each([true, false])('the back button leads to the lobby; entered directly: %s', async (direct) => {
  await open();
  const back = vi.fn();
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, back, player);
  end(WATER_GUN, 1000, 'win');
  panel()!.setAccessState(direct);
  await player.tap('backBtn');
  await player.until(() => !panel());
  expect(answers).toEqual(['back']);
  expect(UIManager.Instance.showingUIByName(PanelDef.V_GameLobby)).toBe(direct);
  if (!direct) expect(back).toHaveBeenCalledOnce();
});
