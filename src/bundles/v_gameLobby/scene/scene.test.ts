import { afterEach, expect, test } from 'vitest';
import { Sprite } from '#engine';
import { RigidBody } from '#engine/physics';
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import { isOpen, lobby, openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

const placeOf = (name: string) => {
  const node = player.find(name)[0];
  return [node.x, node.y];
};

test.each([
  ['a phone', 750, 1334, 375, 667],
  ['a tablet', 1000, 1334, 500, 667],
  ['a very wide window', 1600, 1334, 500, 667],
])('on %s the mascot bounces about out of the way, never too slow or too fast', async (_, width, height, x, y) => {
  player = await openLobby({}, { size: { width, height } });
  await player.wait(2);
  expect(placeOf('rightwall')[0]).toBe(x);
  expect(placeOf('leftwall')[0]).toBe(-x);
  expect(placeOf('topwall')[1]).toBe(y);
  const mascot = lobby().daWuWuNode;
  const speeds: number[] = [];
  for (let i = 0; i < 60; i++) {
    await player.wait(0.5);
    const { x: vx, y: vy } = mascot.get(RigidBody).velocity;
    speeds.push(Math.abs(vx), Math.abs(vy));
    // never over the columns of buttons, the head bar or the car
    expect(Math.abs(mascot.x)).toBeLessThan(x - 150);
    expect(mascot.y).toBeLessThan(y - 150);
    expect(mascot.y).toBeGreaterThan(-y + 800);
  }
  expect(Math.min(...speeds)).toBeGreaterThan(99.9);
  expect(Math.max(...speeds)).toBeLessThan(150.1);
  expect(new Set(speeds.map(Math.round)).size).toBeGreaterThan(2);
});

test('the mascot stands still under a finger, which may come too late for its middle', async () => {
  player = await openLobby();
  await player.wait(2);
  const mascot = lobby().daWuWuNode;
  const { x, y } = mascot.get(RigidBody).velocity;
  const behind = toPicture(mascot.toWorld({ x: -30 * Math.sign(x), y: -30 * Math.sign(y) }));
  await player.hold(behind, 0.3);
  await player.until(() => isOpen(PanelDef.P_DaWuWu), 3);
});

test.each([
  [0, 1534, '1bg', [80, 430], [-233, 430]],
  [2, 1334, '3bg', [-5, 395], [-233, 253]],
  [4, 1534, '5bg', null, [-75, 313]],
])('shop level %i has its own hall on a screen %i high', async (usingRemakeType, height, picture, logo, tv) => {
  player = await openLobby({ usingRemakeType, remakeType: usingRemakeType }, { size: { width: 750, height } });
  expect(lobby().touchBg.get(Sprite).picture).toBe(`r_gameHead/house/${picture}`);
  expect(player.sees('logo') ? placeOf('logo') : null).toEqual(logo);
  expect([lobby().tvNode.x, lobby().tvNode.y]).toEqual(tv);
});

test('a new shop level is built in a cloud of dust, without the menu', async () => {
  player = await openLobby();
  BuildDataMgr.Instance.setRemakeUsingType(1);
  EventCenter.postEvent(EventController.GAME_HOME_HOUSE_UPDATE);
  expect(lobby().uiList.active).toBe(false);
  expect(player.sees('decorateNode')).toBe(true);
  expect(lobby().touchBg.get(Sprite).picture).toBe('r_gameHead/house/1bg');
  await player.wait(3);
  expect(lobby().touchBg.get(Sprite).picture).toBe('r_gameHead/house/2bg');
  await player.wait(1.2);
  expect(lobby().uiList.active).toBe(true);
  expect(lobby().daWuWuNode.active).toBe(true);
});

test('the dust clears on the new hall, even if the network fails while it is built', async () => {
  player = await openLobby({ GemCount: 1e9 });
  await player.tap('houseBtn');
  await player.wait(1);
  player.cutNetwork(5);
  await player.tap('normalUpgradeBtn');
  await player.wait(1.5);
  expect(lobby().touchBg.get(Sprite).picture).toBe('r_gameHead/house/2bg');
});

test('the hall follows the last choice, also when the picture of an earlier one comes late', async () => {
  player = await openLobby({ remakeType: 3 });
  player.cutNetwork(2);
  for (const chosen of [3, 0]) {
    BuildDataMgr.Instance.setRemakeUsingType(chosen);
    EventCenter.postEvent(EventController.GAME_HOME_DEC_PRO_HOUSE_UPDATE);
  }
  await player.wait(8);
  expect(lobby().touchBg.get(Sprite).picture).toBe('r_gameHead/house/1bg');
  expect(placeOf('logo')).toEqual([80, 330]);
});

test('a finger points at the main story until it is followed or over', async () => {
  player = await openLobby({ currEvent: eEventNum.Task2_4 });
  const hand = () => lobby().rightUI.childDeep('mainLineBtn').child('guideTip').active;
  expect(hand()).toBe(true);
  PlotDataMgr.Instance.setCurrEvent(eEventNum.Task3_1);
  await player.wait(0.1);
  expect(hand()).toBe(false);
});
