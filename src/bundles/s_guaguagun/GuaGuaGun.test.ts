import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { touchEndOf } from '#engine';
import { RigidBody } from '#engine/physics';
import { DataCtrl } from '#game/actions/DataCtrl';
import { ConstValue } from '#game/data/ConstValue';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { delayNextBundle, openPanel, type Saved, tipsFromNow } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player, PlayerOptions } from '#play/Player';
import type { GuaGuaGun } from './GuaGuaGun.ts';
import { GuaguapropItem } from './GuaguapropItem.ts';
import { PITS } from './pits.ts';
import { MELON } from './places.ts';

let player: Player;
let view: GuaGuaGun;
let tips: string[];
beforeEach(() => {
  tips = tipsFromNow();
});
afterEach(() => player.close());

async function open(records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('S_GuaGuaGun', records, { ad: 'watched', ...options });
  view = UIManager.Instance.getUIByName(PanelDef.S_GuaGuaGun)!;
}
const data = () => GameDataMgr.Instance;
const tries = () => data().getGunGuaRemainCountState();
const prizes = () => ConfigMgr.Instance.MelonList.size;
const cash = () => PlayerDataMgr.Instance.getGemCount();
const items = () => view.propsParent.getAllBelow(GuaguapropItem);
const restocking = () => UIManager.Instance.showingUIByName(PanelDef.P_GameRestock);
const rowOf = (pit: number) => 4 - Math.floor(pit / 3);

/** Releases the melon at a given power and angle. */
function roll(fill: number, angle = 0) {
  view.onTouchStart();
  view.progressBar.fillRange = fill;
  view.pointer.angle = angle;
  view.onTouchEnd(touchEndOf(view.guaguaNode));
  return view.guaguaNode.get(RigidBody).velocity;
}

test('every prize has a pit of its own, as near as it may stand; the whole stall is saved at once', async () => {
  await open();
  const stall = data().getGunGuaStallList();
  expect(prizes(), 'the table has more prizes than the stall has pits').toBeLessThanOrEqual(PITS.length);
  expect(stall.size).toBe(prizes());
  expect(items()).toHaveLength(prizes());
  const pits = [...stall].map(([id, { pos }]) => [id, PITS.findIndex(({ x, y }) => x === pos.x && y === pos.y)]);
  expect(new Set(pits.map(([, pit]) => pit)).size).toBe(prizes());
  for (const [id, pit] of pits)
    expect(rowOf(pit), `prize ${id}`).toBeGreaterThanOrEqual(ConfigMgr.Instance.getMelonPlaceById(id)[0]);
});

test('the melon rolls to where the pointer points', async () => {
  await open();
  expect(roll(0.5)).toEqual({ x: 0, y: 600 });
  const left = roll(0.5, 75);
  expect([left.x, left.y].map(Math.round)).toEqual([-579, 155]);
  expect(Math.round(roll(0.5, -30.9).x)).toBe(299);
});

test('only the plank on which the melon stops pays, and its prize is gone for good', async () => {
  await open();
  await player.hold('guaguaNode', 3);
  await player.until(() => view.stopMoving, 3);
  expect(tips).toEqual([]);
  await player.until(() => tips.length > 0, 2);
  const taken = [...data().getGunGuaStallList().values()].filter(({ unlock }) => !unlock);
  // the prize is gone for good before its coins land
  expect(taken).toHaveLength(1);
  expect(cash()).toBe(0);
  await player.wait(1.1);
  expect(tries()).toBe(4);
  expect(view.guaguaNode.y).toBe(MELON.rest.y);
  await player.wait(1);
  const won = items().filter(({ won }) => won);
  expect(won).toHaveLength(1);
  expect(tips).toEqual([`恭喜获得${won[0].guaguaPropReward}`]);
  expect(cash()).toBe(ConfigMgr.Instance.getMelonTransPriceById(won[0].curId));
  expect(data().getGunGuaStallInfoById(won[0].curId)!.unlock).toBe(false);
  expect(won[0].node.active).toBe(false);
});

test.each([
  [0, 1.3],
  [1, 1.5],
  [2, 1.6],
])('the best prize, in pit %i of the last row, is won by who lets go after %d s', async (pit, seconds) => {
  const best = { unlock: true, price: '', fontColor: '#FFCC00', plankPic: 'hz1', pos: PITS[pit] };
  await open({ gunGuaStallList: new Map([[1, best]]) });
  await player.hold('guaguaNode', seconds);
  await player.until(() => tips.length > 0, 5);
  expect(data().getGunGuaStallInfoById(1)!.unlock).toBe(false);
});

test('who only taps the melon is told again to hold it', async () => {
  await open();
  await player.tap('guaguaNode');
  expect(player.sees('tipNode')).toBe(false);
  await player.until(() => tries() === 4, 3);
  expect(player.sees('tipNode')).toBe(true);
  await player.hold('guaguaNode', 1.2);
  await player.until(() => tries() === 3, 6);
  expect(player.sees('tipNode')).toBe(false);
});

test('a palm at the edge doesn’t take the melon out of the other hand', async () => {
  await open();
  player.press({ x: 375, y: 667 - MELON.rest.y });
  await player.wait(0.8);
  player.press({ x: 60, y: 700 }, 1);
  await player.wait(0.2);
  expect(view.startTouching).toBe(true);
});

test('the melon can be taken as soon as it is back, also by who has tapped there meanwhile', async () => {
  await open();
  const rest = { x: 375, y: 667 - MELON.rest.y };
  await player.hold(rest, 1);
  await player.until(() => view.stopMoving, 6);
  await player.wait(0.7);
  await player.tap(rest);
  await player.until(() => !view.stopMoving);
  player.press(rest);
  expect(view.startTouching).toBe(true);
});

test('a phone call takes the melon out of the hand, and costs no try', async () => {
  await open();
  player.press({ x: 375, y: 667 - MELON.rest.y });
  await player.wait(1);
  expect(view.startTouching).toBe(true);
  await player.sleep(20);
  await player.wait(2);
  expect(view.startTouching).toBe(false);
  expect(tries()).toBe(5);
  expect(view.guaguaNode.y).toBe(MELON.rest.y);
});

test('too much power bursts the melon before it rolls, and costs a try', async () => {
  await open();
  roll(0.99);
  expect(tries()).toBe(4);
  expect(view.startRollBall).toBe(false);
  expect(view.remainCount.text).toBe('剩余次数：4');
  await player.wait(1.5);
  expect(tries()).toBe(4);
  expect(view.guaguaNode.y).toBe(MELON.rest.y);
});

test('holding fills the bar again and again while the pointer sweeps', async () => {
  await open();
  view.onTouchStart();
  const fills: number[] = [];
  const angles: number[] = [];
  for (let i = 0; i < 250; i++) {
    view.update(0.02);
    fills.push(view.progressBar.fillRange);
    angles.push(view.pointer.angle);
  }
  expect(Math.max(...fills)).toBeLessThan(1);
  expect(fills.filter((fill) => fill === 0)).toHaveLength(2);
  expect(Math.min(...angles)).toBe(-75);
  expect(Math.max(...angles)).toBe(75);
});

test.each([2, 1])('a touch on the stopped melon starts the next aim, unless no try is left of %i', async (left) => {
  await open({ remainGuaCount: left });
  roll(0.3);
  await player.until(() => view.stopMoving, 3);
  view.onTouchStart();
  await player.wait(1.1);
  expect(tries()).toBe(left - 1);
  expect(view.guaguaNode.y).toBe(MELON.rest.y);
  expect(view.startTouching).toBe(left > 1);
  view.onTouchEnd(touchEndOf(view.guaguaNode));
  expect(view.startRollBall).toBe(left > 1);
});

test('the first hit on the chair makes the keeper jump up, a later one on her bursts the melon', async () => {
  await open();
  expect(view.girlCollider.active).toBe(false);
  await player.hold('guaguaNode', 1.7);
  await player.until(() => view.keeper.touchChaired, 4);
  await player.wait(1);
  expect(view.girlCollider.active).toBe(true);
  expect(view.keeper.touchGirlRange).toBe(true);
  await player.until(() => !view.startRollBall && !view.stopMoving, 5);
  expect(view.keeper.touchGirlRange).toBe(false);
  await player.hold('guaguaNode', 1.53);
  await player.until(() => view.keeper.touchGirlRange, 4);
  await player.until(() => !view.startRollBall && !view.stopMoving, 5);
  expect(tries()).toBe(3);
});

test('the offer of tries stays away if the player buys some while it loads', async () => {
  await open({ remainGuaCount: 0 });
  delayNextBundle(2);
  await player.tap('guaguaNode');
  await player.tap('repurchaseBtn');
  await player.wait(3);
  expect(tries()).toBe(5);
  expect(restocking()).toBe(false);
});

test('without tries a touch offers five for a video; declining changes nothing', async () => {
  await open({ remainGuaCount: 0 });
  await player.tap('guaguaNode');
  await player.until(restocking);
  await player.wait(0.6);
  await player.tap('rejectBtn');
  await player.wait(0.6);
  expect(tries()).toBe(0);
  expect(view.startTouching).toBe(false);
  await player.tap('guaguaNode');
  await player.until(restocking);
  await player.wait(0.6);
  await player.tap('sureBtn');
  await player.wait(0.6);
  expect(tries()).toBe(5);
  expect(view.canTouchBall).toBe(true);
  await player.tap('repurchaseBtn');
  await player.wait(0.5);
  expect(tries()).toBe(10);
});

test('a prize that was won stays away until the stall gets new ones', async () => {
  const gone = (id: number) => ({
    unlock: id > 2,
    price: '',
    fontColor: '#FFCC00',
    plankPic: 'hz1',
    pos: PITS[id - 1],
  });
  await open({ gunGuaStallList: new Map(PITS.map((_, i) => [i + 1, gone(i + 1)])) });
  const shown = () => items().filter(({ node }) => node.active).length;
  expect(items()).toHaveLength(12);
  expect(shown()).toBe(10);
  await player.tap('restockBtn');
  await player.wait(0.5);
  expect(items()).toHaveLength(prizes());
  expect(shown()).toBe(prizes());

  // also for somebody who has left the stall before the video was over
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementationOnce((answer) => {
    UIManager.Instance.closeUI(PanelDef.S_GuaGuaGun);
    answer(true);
  });
  await player.tap('restockBtn');
  expect(player.saved[`${ConstValue.GAME_NAME}gunGuaStallList`]).toBe('{"_isMap":true,"entries":[]}');
});

test('leaving while the melon lies on a plank pays the prize and costs the try', async () => {
  await open();
  await player.hold('guaguaNode', 3);
  await player.until(() => view.stopMoving, 3);
  await player.tap('backBtn');
  await player.wait(0.5);
  expect(UIManager.Instance.getUIByName(PanelDef.S_GuaGuaGun)).toBe(null);
  const taken = [...data().getGunGuaStallList()].filter(([, { unlock }]) => !unlock);
  expect(tries()).toBe(4);
  expect(taken).toHaveLength(1);
  expect(cash()).toBe(ConfigMgr.Instance.getMelonTransPriceById(taken[0][0]));
});

test('a stopped melon pays the old prize when new ones come, and takes none of those', async () => {
  await open();
  await player.hold('guaguaNode', 3);
  await player.until(() => view.stopMoving, 3);
  data().clearGunGuaStallInfo();
  view.syncGuaStallPropState();
  await player.wait(2.5);
  expect(tips).toHaveLength(1);
  expect(cash()).toBeGreaterThan(0);
  expect(tries()).toBe(4);
  expect([...data().getGunGuaStallList().values()].every(({ unlock }) => unlock)).toBe(true);
});
