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
import { eEventNum } from '#game/tables/PlotTask';
import { unitConversionReverse as amount } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import rivals from '../res/json/challenge.json';
import type { GameFighting } from './GameFighting.ts';

let player: Player;
let fight: GameFighting;
afterEach(() => player.close());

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
  await player.tap('touchBg');
  await player.until(() => isOpen(PanelDef.P_FightWinPopup), 10);
  await player.wait(0.5);
}

test('taps before the fight hit nobody, and the back button works at any time', async () => {
  await openFight(1, { hasGuideClickBoss: false });
  await player.wait(2);
  await player.tap('shieldMask');
  await player.until(() => player.sees('fightBtn'), 2);
  expect(fight.bossRemHp).toBe(FULL);
  expect(player.sees('guideFinger')).toBe(false);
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
  expect(isOpen(PanelDef.P_Fight)).toBe(false);
  expect(fight.playerRemHp).toBe(FULL - 2 * HIT);
  expect(fight.curTimer).toBeNull();
  expect(hall.drawn).toBe(true);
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
  expect(fight.playerRemHp).toBe(0);
  expect(fight.curTimer).toBeNull();
});

test('ladies strengthen every hit; the rival pauses in the background and behind a video', async () => {
  await begin(1, { secretaryList: listed(1, 2, 1) });
  expect(fight.ladyCount.text).toBe('3');
  expect(fight.ladyFighting.text).toBe('30%');
  expect(fight.playerHarm).toBeCloseTo(1.3 * PlayerFormula.getClickOnceEarnings());
  app.events.emit('hide');
  await player.wait(1);
  expect(fight.playerRemHp).toBe(FULL);
  app.events.emit('show');
  await player.wait(0.9); // the thumbs come back
  expect(fight.playerRemHp).toBe(FULL);
  await player.wait(0.45);
  expect(fight.playerRemHp).toBe(FULL - HIT);
  app.pause(player);
  await player.wait(1);
  expect(fight.playerRemHp).toBe(FULL - HIT);
});

test('after a phone call in the countdown the rival waits for the player, too', async () => {
  await openFight(1);
  await player.until(() => player.sees('fightBtn'), 4);
  await player.tap('fightBtn');
  await player.wait(1.5);
  await player.sleep(20);
  await player.wait(0.9);
  expect(fight.playerRemHp).toBe(FULL);
  await player.wait(0.5);
  expect(fight.playerRemHp).toBeLessThan(FULL);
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
  expect(shown).toEqual(['attack', 'attack', 'attack', 'attack2']);
  expect(fight.quickAttackSpine.node.active).toBe(true);
  await tap(0.3);
  expect(shown.at(-1)).toBe('attack');
  expect(fight.quickAttackSpine.node.active).toBe(false);
  expect(fight.bossFullHp - fight.bossRemHp).toBeCloseTo(5 * fight.playerHarm);
});

test('the first win brings progress, a better weapon and one reward', async () => {
  await winAgainst(2, {}, { ad: 'watched' });
  const worn = ['skin1', 'skin2', 'wuqi01', 'wuqi02', 'wuqi03'].filter((slot) => fight.playerSpine.slot(slot));
  expect(FightDataMgr.Instance.ChallengeLevel).toBe(3);
  expect(worn).toEqual(['skin1', 'wuqi03']);
  expect(player.sees('firstVictory')).toBe(true);
  expect(player.sees('repeatVictory')).toBe(false);
  expect(cash()).toBe(0);
  expect(cashOnItsWay()).toBe(reward(2));
  await player.tap('claimVideoBtn');
  await player.wait(1);
  expect(cash()).toBe(5 * reward(2));
  expect(cashOnItsWay()).toBe(0);
  expect(isOpen(PanelDef.P_FightWinPopup)).toBe(false);
  expect(isOpen(PanelDef.P_Fight)).toBe(false);
});

test('a repeated win pays the same, but nothing if the player leaves without claiming it', async () => {
  await winAgainst(2, { challengeLevel: 5 }, { ad: 'none' });
  expect(FightDataMgr.Instance.ChallengeLevel).toBe(5);
  expect(fight.upgradeView.active).toBe(false);
  expect(player.sees('firstVictory')).toBe(false);
  expect(player.sees('repeatVictory')).toBe(true);
  const before = cash();
  await player.tap('claimVideoBtn');
  await player.wait(1);
  expect(cash()).toBe(before);
  expect(isOpen(PanelDef.P_FightWinPopup)).toBe(true);
  await player.tap('FightingWinPopup/content/backBtn');
  expect(cash()).toBe(before);
  expect(cashOnItsWay()).toBe(0);
  expect(isOpen(PanelDef.P_Fight)).toBe(false);
});

test.each([0.5, 8])('the reward is paid even if a story scene begins %s s after the winning hit', async (seconds) => {
  await begin(2);
  fight.playerHarm = fight.bossFullHp;
  await player.tap('touchBg');
  await player.wait(seconds);
  const before = cash();
  expect(isOpen(PanelDef.P_FightWinPopup)).toBe(seconds > 1);
  expect(cashOnItsWay()).toBe(reward(2));
  UIManager.Instance.closeAllPop();
  await player.wait(2);
  expect(cash() - before).toBe(reward(2));
  expect(cashOnItsWay()).toBe(0);
});

test('the plain claim does nothing while a video is awaited', async () => {
  await winAgainst(2);
  const popup = UIManager.Instance.getUIByName(PanelDef.P_FightWinPopup)!;
  const { DataCtrl } = await import('#game/actions/DataCtrl');
  let answer: (watched: boolean) => void = () => {};
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((done) => void (answer = done));
  const before = cash();
  await player.tap('claimVideoBtn');
  await player.wait(0.6);
  await player.tap('claimBtn');
  expect(cash()).toBe(before);
  answer(true);
  expect(cash() - before).toBe(5 * reward(2));
  expect(popup.isValid).toBe(false);
});

test('a win over the sixth rival is saved at once, and leads to a scene of the main story', async () => {
  await begin(6, { plotTask: 5, currEvent: eEventNum.Task5_1 });
  fight.playerHarm = fight.bossFullHp;
  await player.tap('touchBg');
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
  await player.tap('touchBg');
  await player.wait(0.3);
  expect(FightDataMgr.Instance.ChallengeLevel).toBe(12);
  expect(cashOnItsWay()).toBe(reward(11));
  await player.until(() => isOpen(PanelDef.P_FightWinPopup), 3.5);
  await player.wait(0.5);
  expect(cashOnItsWay()).toBe(reward(11));
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task7_1);
  const save = player.saved;
  await player.tap('claimBtn');
  expect(cashOnItsWay()).toBe(0);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task7_2);

  player.close();
  player = await openPanel('V_GameLobby', {}, { save });
  expect(cash()).toBe(reward(11));
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task7_2);
});

test('giving up counts as one defeat; the player can raise his combo and try again', async () => {
  await begin(1, { playerLv: 1, dotterEarnings: 38 }, { ad: 'watched' });
  const told = vi.spyOn(TaskLoopManager.prototype, 'syncLTaskState');
  await player.tap('touchBg');
  await player.tap('surrenderBtn');
  await player.wait(0.2);
  await expect(player.tap('surrenderBtn')).rejects.toThrow('dark');
  await player.until(() => isOpen(PanelDef.P_FightFailPopup), 4);
  await player.wait(0.5);
  expect(told.mock.calls).toEqual([[eTaskLoopType.Type9]]);
  const weak = fight.playerHarm;
  await player.tap('useBtn');
  await player.wait(0.6);
  expect(PlayerDataMgr.Instance.getPlayerDotterEarnings()).toBe(40);
  expect(player.sees('tool1')).toBe(false);

  await player.tap('restartBtn');
  expect(fight.playerRemHp).toBe(FULL);
  expect(fight.bossRemHp).toBe(FULL);
  expect(fight.playerHarm / weak).toBeCloseTo(40 / 38);
  // the rival may lose before he begins to attack
  fight.playerHarm = FULL;
  await player.tap('touchBg');
  await player.until(() => isOpen(PanelDef.P_FightWinPopup), 10);
  expect(fight.playerRemHp).toBe(FULL);
  expect(fight.curTimer).toBeNull();
});

test('the popup of a lost fight leads to the upgrades', async () => {
  await begin(1);
  await player.tap('touchBg');
  await player.tap('surrenderBtn');
  await player.until(() => isOpen(PanelDef.P_FightFailPopup), 4);
  await player.wait(0.5);
  await player.tap('toUpgradeBtn');
  await player.until(() => isOpen(PanelDef.P_Upgrade), 5);
  expect(isOpen(PanelDef.P_Fight)).toBe(false);
  expect(isOpen(PanelDef.P_FightFailPopup)).toBe(false);
});

test('a won fight that the story closes before its popup opens still pays', async () => {
  await begin(1);
  delayPanel(PanelDef.P_FightWinPopup);
  fight.playerHarm = fight.bossFullHp;
  await player.tap('touchBg');
  await player.until(() => UIManager.Instance.requests.isAsked(PanelDef.P_FightWinPopup), 10);
  const before = cash();
  const prize = cashOnItsWay();
  UIManager.Instance.closeUI(PanelDef.P_Fight);
  await player.wait(5);
  expect(cash()).toBe(before + prize);
  expect(cashOnItsWay()).toBe(0);
  expect(isOpen(PanelDef.P_FightWinPopup)).toBe(false);
});

test('quick taps that go on after the fight press no button of the popup', async () => {
  await begin(1);
  const button = { x: 490, y: 1040 };
  const frantic = async (popup: string) => {
    await player.until(() => isOpen(popup), 10);
    await player.tapQuickly(button, 8, 0.1);
    expect(isOpen(popup)).toBe(true);
  };
  await player.tap('touchBg');
  await player.tap('surrenderBtn');
  for (let i = 0; !isOpen(PanelDef.P_FightFailPopup) && i < 60; i++) await player.tap(button);
  await frantic(PanelDef.P_FightFailPopup);
  await player.wait(0.5);
  await player.tap('restartBtn');
  expect(isOpen(PanelDef.P_FightFailPopup)).toBe(false);
});
