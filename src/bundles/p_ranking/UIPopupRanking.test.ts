import { afterEach, describe, expect, test } from 'vitest';
import { Button } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import table from '../res/json/top.json';
import { PLAYER, RankingItem } from './RankingItem.ts';
import type { UIPopupRanking } from './UIPopupRanking.ts';

let player: Player;
afterEach(() => player.close());

/** Rivals of base levels 200, 199 … 101. */
const RIVALS = listed(...Array.from({ length: 100 }, (_, i) => 200 - i));
const open = async (playerLv: number, records: Saved = {}) => {
  player = await openPanel('P_Ranking', { playerLv, newRankingBoardList: RIVALS, ...records });
  await player.wait(4);
};
const panel = (): UIPopupRanking => UIManager.Instance.getUIByName(PanelDef.P_Ranking)!;
const lines = () => panel().itemContent.children.map((line) => line.get(RankingItem));
const ownLine = () => lines().findIndex(({ curRaningId }) => curRaningId === PLAYER);
const canClaim = () => panel().rewardBtn.get(Button).interactable;
const data = () => PlayerDataMgr.Instance;

describe('newcomers', () => {
  test('are chosen once and keep their portraits', async () => {
    await open(1, { newRankingBoardList: new Map() });
    const board = [...data().getNewRankingBoardState()];
    const bases = board.map(([, base]) => base);
    expect(new Set(board.map(([id]) => id)).size).toBe(100);
    expect([...bases].sort((a, b) => b - a)).toEqual(bases);
    expect(Math.max(...bases)).toBeLessThan(300);
    expect(Math.min(...bases)).toBeGreaterThanOrEqual(100);
    expect(lines()).toHaveLength(100);
    expect(ownLine()).toBe(-1);
    expect(panel().playerRankingLabel.text).toBe('未上榜');
    expect(canClaim()).toBe(false);
    expect(panel().gradeTipLabel.text).toBe('排名达到80可领取奖励');

    const heads = lines().map(({ headFrame }) => headFrame.picture);
    const { saved } = player;
    player.close();
    player = await openPanel('P_Ranking', {}, { save: saved });
    await player.wait(4);
    expect([...data().getNewRankingBoardState()]).toEqual(board);
    expect(lines().map(({ headFrame }) => headFrame.picture)).toEqual(heads);
  });

  // a rival shows base + level / 5
  test.each([
    ['nobody passed', 126, '未上榜', -1, 0, '排名达到80可领取奖励'],
    ['place 81: on the board, no reward yet', 152, '81', 80, 0, '排名达到80可领取奖励'],
    ['place 80', 153, '80', 79, 1, '排名达到70可领取奖励'],
    ['a tie leaves the rival ahead', 250, '2', 1, 8, '排名达到1可领取奖励'],
    ['above everybody', 252, '1', 0, 9, '新人第一你真牛！'],
  ])('%s', async (_, level, place, line, tier, tip) => {
    await open(level);
    expect(panel().playerRankingLabel.text).toBe(place);
    expect(ownLine()).toBe(line);
    expect(panel().gradeTipLabel.text).toBe(tip);
    expect(canClaim()).toBe(tier > 0);
    if (!tier) return;
    await player.tap('rewardBtn');
    expect(data().getGemCount()).toBe(100 * PlayerFormula.getClickOnceEarnings());
    expect(data().getRankingRewardClaimedByLevel(tier)).toBe(true);
    expect(canClaim()).toBe(false);
    panel().click(null, 'reward');
    await player.wait(0.6);
    panel().click(null, 'reward');
    expect(data().getGemCount()).toBe(100 * PlayerFormula.getClickOnceEarnings());
  });
});

const veterans = table.filter(({ type }) => type === 2).map(({ level }) => level);
test.each([
  [Math.min(...veterans), '未上榜', -1],
  [Math.min(...veterans) + 1, `${veterans.length}`, veterans.length - 1],
  [Math.max(...veterans) + 1, '1', 0],
])('level %i among the veterans', async (level, place, line) => {
  await open(level);
  await player.tap('toggleTwo');
  await player.wait(2.5);
  expect(lines()).toHaveLength(veterans.length);
  expect(panel().playerRankingLabel2.text).toBe(place);
  expect(ownLine()).toBe(line);
});

test('tabs tapped in a hurry leave no line of the other board', async () => {
  await open(1);
  for (const tab of ['toggleTwo', 'toggleOne', 'toggleTwo']) await player.tap(tab);
  await player.wait(5);
  expect(lines().map(({ curRaningId }) => curRaningId)).toEqual(
    ConfigMgr.Instance.getTopInfoByType(2).map(({ id }) => id),
  );
});

test('the reward can be claimed even if the player turns to the other board at once', async () => {
  await open(252);
  panel().close();
  await UIManager.Instance.showUI(PanelDef.P_Ranking);
  await player.wait(0.4);
  await player.tap('toggleTwo');
  await player.wait(0.6);
  expect(panel().userLevelRanking.active).toBe(true);
  expect(canClaim()).toBe(true);
  expect(panel().gradeTipLabel.text).toBe('新人第一你真牛！');
});

test('the first three give a red envelope a day, each once', async () => {
  await open(1);
  for (const [place, sum, comes] of [
    [1, 8888, true],
    [2, 14776, true],
    [3, 16664, true],
    [3, 16664, false],
    [4, 16664, false],
  ] as const) {
    const line = toPicture(lines()[place - 1].node.toWorld());
    await player.tap(line);
    // saved at once, in case the game ends before the envelope comes
    expect(data().getGemCount() + data().data.cashOnItsWay).toBe(sum);
    await player.wait(0.15);
    await player.tap(line); // a double tap must not close what it has opened
    await player.wait(1);
    expect(data().getGemCount()).toBe(sum);
    expect(UIManager.Instance.showingUIByName(PanelDef.P_RankingReward)).toBe(comes);
    if (comes) await player.tap('closeRange');
    await player.wait(0.4); // sooner it would be a double tap
  }
  expect([1, 2, 3].map(data().getNewRankOrderWorship)).toEqual([true, true, true]);
  expect([1, 2, 3].map(data().getLevelRankOrderWorship)).toEqual([false, false, false]);
  expect(lines().some(({ worshipTip }) => worshipTip.active)).toBe(false);
});

test('closing at once draws nothing into the closed popup', async () => {
  player = await openPanel('P_Ranking', { playerLv: 300 });
  panel().close();
  await player.wait(1);
  expect(panel()).toBeNull();
});
