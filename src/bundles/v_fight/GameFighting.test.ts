import { afterEach, expect, test, vi } from 'vitest';
import { app, sound } from '#engine';
import { FightDataMgr } from '#game/data/FightDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { delayPanel, listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eEventNum } from '#game/plot/PlotTask';
import { unitConversionReverse as amount } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import rivals from '../res/json/challenge.json';
import type { GameFighting } from './GameFighting.ts';

let player: Player;
let fight: GameFighting;
afterEach(() => {
  vi.restoreAllMocks();
  player.close();
});

const MIDDLE = { x: 375, y: 760 };
const COUNTDOWN = 1.77;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
/** The first rival's strength, which is the player's as well, and what a hit takes. */
const [FULL, HIT] = [rivals[0].hp, rivals[0].atk].map((text) => amount(text));
const reward = (boss: number) => amount(rivals[boss - 1].reword);
const cash = () => PlayerDataMgr.Instance.getGemCount();
/** Cash that is saved, but not yet added. */
const cashOnItsWay = () => PlayerDataMgr.Instance.data.cashOnItsWay;

/** Opens a fight, up to its intro. */
async function openFight(boss: number, records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('P_Fight', { hasGuideClickBoss: true, challengeLevel: boss, ...records }, options);
  fight = UIManager.Instance.getUIByName(PanelDef.P_Fight)!;
  fight.startFighting(boss);
}
async function begin(boss: number, records: Saved = {}, options: PlayerOptions = {}) {
  await openFight(boss, records, options);
  await player.until(() => player.sees('fightBtn'), 4);
  await player.tap('fightBtn');
  await player.until(() => !fight.shieldMask.active, 2);
}
/** Wins a fight with a single tap. */
async function winAgainst(boss: number, records: Saved = {}, options: PlayerOptions = {}) {
  await begin(boss, records, options);
  fight.playerHarm = fight.bossFullHp;
  await player.tap(MIDDLE);
  await player.until(() => isOpen(PanelDef.P_FightWinPopup), 10);
  await player.wait(0.5);
}

test('taps before the fight hit nobody, and the back button works at any time', async () => {
  await openFight(1, { hasGuideClickBoss: false });
  await player.wait(2);
  await player.tap(MIDDLE);
  await player.until(() => player.sees('fightBtn'), 2);
  expect([fight.bossRemHp, player.sees('guideFinger')]).toEqual([FULL, false]);
  const [hall] = UIManager.Instance.layerNodeList;
  expect(hall.drawn).toBe(false);
  await player.tap('fightBtn');
  await player.wait(COUNTDOWN);
  expect(player.sees('guideFinger')).toBe(true);

  const told = vi.spyOn(TaskLoopManager.prototype, 'syncLTaskState');
  const stopped = vi.spyOn(sound, 'stop');
  await player.wait(0.7);
  expect(fight.playerRemHp).toBe(FULL - 2 * HIT);
  await player.tap('backBtn');
  await player.wait(4);
  expect([isOpen(PanelDef.P_Fight), fight.playerRemHp, fight.curTimer, hall.drawn]).toEqual([
    false,
    FULL - 2 * HIT,
    null,
    true,
  ]);
  expect(stopped).toHaveBeenCalled();
  expect(told).not.toHaveBeenCalled();
});

test.each([1, 5, 6, 11])('rival %i hits every 0.3 s until the player has no health left', async (boss) => {
  const { hp, atk } = rivals[boss - 1];
  const hits = Math.ceil(amount(hp) / amount(atk));
  await begin(boss);
  await player.wait(0.3 * hits - 0.15);
  expect(fight.playerRemHp).toBeGreaterThan(0);
  await player.wait(0.3);
  expect([fight.playerRemHp, fight.curTimer]).toEqual([0, null]);
});

test('ladies strengthen every hit; the rival pauses in the background and behind a video', async () => {
  await begin(1, { secretaryList: listed(1, 2, 1) });
  expect([fight.ladyCount.text, fight.ladyFighting.text]).toEqual(['3', '30%']);
  expect(fight.playerHarm).toBeCloseTo(1.3 * PlayerFormula.getClickOnceEarnings());
  app.events.emit('hide');
  await player.wait(1);
  expect(fight.playerRemHp).toBe(FULL);
  app.events.emit('show');
  await player.wait(0.35);
  expect(fight.playerRemHp).toBe(FULL - HIT);
  app.pause(player);
  await player.wait(1);
  expect(fight.playerRemHp).toBe(FULL - HIT);
});

test('the fourth quick tap fires a second gun, and all taps do the same damage', async () => {
  await begin(2);
  const shown: (string | null)[] = [];
  const tap = async (gap: number) => {
    fight.onPressStart();
    shown.push(fight.playerSpine.current);
    await player.wait(0.05);
    fight.onPressEnd();
    await player.wait(gap);
  };
  for (const gap of [0.2, 0.2, 0.2, 0.35]) await tap(gap);
  expect([shown, fight.quickAttackSpine.node.active]).toEqual([['attack', 'attack', 'attack', 'attack2'], true]);
  await tap(0.3);
  expect([shown.at(-1), fight.quickAttackSpine.node.active]).toEqual(['attack', false]);
  expect(fight.bossFullHp - fight.bossRemHp).toBeCloseTo(5 * fight.playerHarm);
});

test('the first win brings progress, a better weapon and one reward', async () => {
  await winAgainst(2, {}, { ad: 'watched' });
  const worn = ['skin1', 'skin2', 'wuqi01', 'wuqi02', 'wuqi03'].filter((slot) => fight.playerSpine.slot(slot));
  expect([FightDataMgr.Instance.ChallengeLevel, worn]).toEqual([3, ['skin1', 'wuqi03']]);
  expect([player.sees('firstVictory'), player.sees('repeatVictory')]).toEqual([true, false]);
  expect([cash(), cashOnItsWay()]).toEqual([0, reward(2)]);
  await player.tap('claimVideoBtn');
  await player.wait(1);
  expect([cash(), cashOnItsWay()]).toEqual([5 * reward(2), 0]);
  expect([isOpen(PanelDef.P_FightWinPopup), isOpen(PanelDef.P_Fight)]).toEqual([false, false]);
});

test('a repeated win pays the same, but nothing if the player leaves without claiming it', async () => {
  await winAgainst(2, { challengeLevel: 5 }, { ad: 'none' });
  expect([FightDataMgr.Instance.ChallengeLevel, fight.upgradeView.active]).toEqual([5, false]);
  expect([player.sees('firstVictory'), player.sees('repeatVictory')]).toEqual([false, true]);
  const before = cash();
  await player.tap('claimVideoBtn');
  await player.wait(1);
  expect([cash(), isOpen(PanelDef.P_FightWinPopup)]).toEqual([before, true]);
  await player.tap('FightingWinPopup/content/backBtn');
  expect([cash(), cashOnItsWay(), isOpen(PanelDef.P_Fight)]).toEqual([before, 0, false]);
});

test.each([0.5, 8])('the reward is paid even if a story scene begins %s s after the winning hit', async (seconds) => {
  await begin(2);
  fight.playerHarm = fight.bossFullHp;
  await player.tap(MIDDLE);
  await player.wait(seconds);
  const before = cash();
  expect([isOpen(PanelDef.P_FightWinPopup), cashOnItsWay()]).toEqual([seconds > 1, reward(2)]);
  UIManager.Instance.closeAllPop();
  await player.wait(2);
  expect([cash() - before, cashOnItsWay()]).toEqual([reward(2), 0]);
});

test('the plain claim does nothing while a video is awaited', async () => {
  await winAgainst(2);
  const popup = UIManager.Instance.getUIByName(PanelDef.P_FightWinPopup)!;
  const { DataCtrl } = await import('#game/data/DataCtrl');
  let answer: (watched: boolean) => void = () => {};
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((done) => void (answer = done));
  const before = cash();
  await player.tap('claimVideoBtn');
  await player.wait(0.6);
  await player.tap('claimBtn');
  expect(cash()).toBe(before);
  answer(true);
  expect([cash() - before, popup.isValid]).toEqual([5 * reward(2), false]);
});

test('a win over the sixth rival is saved at once, and leads to a scene of the main story', async () => {
  await begin(6, { plotTask: 5, currEvent: eEventNum.Task5_1 });
  fight.playerHarm = fight.bossFullHp;
  await player.tap(MIDDLE);
  await player.wait(0.3);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task5_2);
  await player.until(() => isOpen(PanelDef.P_FightWinPopup), 10);
  await player.wait(0.5);
  await player.tap('claimBtn');
  await player.until(() => isOpen(PanelDef.V_plotGame_DefeatWFG), 5);
});

test('a win over the last rival is saved at once, and ends the story when the reward is claimed', async () => {
  await begin(11, { plotTask: 7, currEvent: eEventNum.Task7_1 });
  fight.playerHarm = fight.bossFullHp;
  await player.tap(MIDDLE);
  await player.wait(0.3);
  expect([FightDataMgr.Instance.ChallengeLevel, cashOnItsWay()]).toEqual([12, reward(11)]);
  await player.until(() => isOpen(PanelDef.P_FightWinPopup), 3.5);
  await player.wait(0.5);
  expect([cashOnItsWay(), PlotDataMgr.Instance.CurrEvent]).toEqual([reward(11), eEventNum.Task7_1]);
  const save = player.saved;
  await player.tap('claimBtn');
  expect([cashOnItsWay(), PlotDataMgr.Instance.CurrEvent]).toEqual([0, eEventNum.Task7_2]);

  player.close();
  player = await openPanel('V_GameLobby', {}, { save });
  expect([cash(), PlotDataMgr.Instance.CurrEvent]).toEqual([reward(11), eEventNum.Task7_2]);
});

test('giving up counts as one defeat; the player can raise his combo and try again', async () => {
  await begin(1, { playerLv: 1, dotterEarnings: 38 }, { ad: 'watched' });
  const told = vi.spyOn(TaskLoopManager.prototype, 'syncLTaskState');
  await player.tap(MIDDLE);
  await player.tap('surrenderBtn');
  await player.wait(0.2);
  await expect(player.tap('surrenderBtn')).rejects.toThrow('dark');
  await player.until(() => isOpen(PanelDef.P_FightFailPopup), 4);
  await player.wait(0.5);
  expect(told.mock.calls).toEqual([[eTaskLoopType.Type9]]);
  const weak = fight.playerHarm;
  await player.tap('useBtn');
  await player.wait(0.6);
  expect([PlayerDataMgr.Instance.getPlayerDotterEarnings(), player.sees('tool1')]).toEqual([40, false]);

  await player.tap('restartBtn');
  expect([fight.playerRemHp, fight.bossRemHp]).toEqual([FULL, FULL]);
  expect(fight.playerHarm / weak).toBeCloseTo(40 / 38);
  // the rival may lose before he begins to attack
  fight.playerHarm = FULL;
  await player.tap(MIDDLE);
  await player.until(() => isOpen(PanelDef.P_FightWinPopup), 10);
  expect([fight.playerRemHp, fight.curTimer]).toEqual([FULL, null]);
});

test('the popup of a lost fight leads to the upgrades', async () => {
  await begin(1);
  await player.tap(MIDDLE);
  await player.tap('surrenderBtn');
  await player.until(() => isOpen(PanelDef.P_FightFailPopup), 4);
  await player.wait(0.5);
  await player.tap('toUpgradeBtn');
  await player.until(() => isOpen(PanelDef.P_Upgrade), 5);
  expect([isOpen(PanelDef.P_Fight), isOpen(PanelDef.P_FightFailPopup)]).toEqual([false, false]);
});

test('a won fight that the story closes before its popup opens still pays', async () => {
  await begin(1);
  delayPanel(PanelDef.P_FightWinPopup);
  fight.playerHarm = fight.bossFullHp;
  await player.tap(MIDDLE);
  await player.until(() => UIManager.Instance.requests.isAsked(PanelDef.P_FightWinPopup), 10);
  const [before, prize] = [cash(), cashOnItsWay()];
  UIManager.Instance.closeUI(PanelDef.P_Fight);
  await player.wait(5);
  expect([cash(), cashOnItsWay(), isOpen(PanelDef.P_FightWinPopup)]).toEqual([before + prize, 0, false]);
});

test('quick taps that go on after the fight press no button of the popup', async () => {
  await begin(1);
  const button = { x: 490, y: 1040 };
  const frantic = async (popup: string) => {
    await player.until(() => isOpen(popup), 10);
    for (let i = 0; i < 8; i++) {
      await player.tap(button);
      await player.wait(0.1);
    }
    expect(isOpen(popup)).toBe(true);
  };
  await player.tap(MIDDLE);
  await player.tap('surrenderBtn');
  for (let i = 0; !isOpen(PanelDef.P_FightFailPopup) && i < 60; i++) await player.tap(button);
  await frantic(PanelDef.P_FightFailPopup);
  await player.wait(0.5);
  await player.tap('restartBtn');
  expect(isOpen(PanelDef.P_FightFailPopup)).toBe(false);
});
