import { afterEach, expect, test } from 'vitest';
import { app, node } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { EventCenter } from '#game/events/EventCenter';
import { EventDefine } from '#game/events/EventDefine';
import { openPanel } from '#game/panels/testing';
import type { Player } from '#play/Player';
import { levelRoot } from '../../common/level.prefab.ts';
import { gameSyncIfy } from './gameSyncIfy.ts';
import { levelbase_new } from './levelbase_new.ts';

class level_steps extends levelbase_new {
  override configs = [
    { id: '1', tip: 'a', complete: 0 },
    { id: '2', tip: '', complete: 0 },
    { id: '3', tip: 'b', complete: 1 },
  ];
}
let player: Player;
let level: level_steps;
afterEach(() => player.close());
async function open() {
  player = await openPanel('P_Setting');
  level = new level_steps();
  const scene = node('scene', {}, [node('door', { w: 300, h: 300, active: false }), node('lamp', { active: false })]);
  level.mapRoot = scene;
  app.screen.addChild(levelRoot('level_steps', level, [scene], { z: 99 }));
}
const door = () => level.getChild('door')!;

test('delayShowNode fades all nodes in together and resolves when they are there', async () => {
  await open();
  const done = { at: 0 };
  const begin = app.time;
  void level.delayShowNode('door|nobody|lamp', 1).then(() => (done.at = app.time - begin));
  expect(door().active).toBe(true);
  expect(door().opacity).toBe(0);
  await player.wait(1.6);
  expect(done.at.toFixed(1)).toBe('1.5');
  expect(door().opacity).toBe(255);
  expect(level.isShow('lamp')).toBe(true);
  await level.delayHideNode('').catch((error) => expect(error.message).toBe('关闭节点失败！！！'));
});

test('paths find nodes below mapRoot, and missing ones are ignored', async () => {
  await open();
  door().addChild(node('knob'));
  level.hideNode('lamp|door/knob|nobody/here');
  level.showNode('door');
  expect(['lamp', 'door', 'door/knob'].map((path) => level.isShow(path))).toEqual([false, true, false]);
  level.swapSiblingIndex('door', 'lamp');
  expect(level.mapRoot!.children.map(({ name }) => name)).toEqual(['lamp', 'door']);
  expect(gameSyncIfy.parseAction(' show=door&delay=1,sound=bell\n\n hide=door ')).toEqual([
    { action: 'show', value: 'door', delay: '1' },
    { action: 'sound', value: 'bell' },
    { action: 'hide', value: 'door' },
  ]);
});

test('registerClick stops after its number of taps, and hints follow the steps that are done', async () => {
  await open();
  level.showNode('door');
  let taps = 0;
  level.registerClick('door', () => taps++, { clickcount: 3 });
  await player.tapQuickly('door', 4);
  expect(taps).toBe(3);
  level.setStartShangyehua();
  level.beforeShangyehuaTip();
  expect(level.getAllTips()).toEqual(['a', 'b']);
  expect(level.getAllTipsCount()).toEqual([1]);
  expect(level.getAnswer().str).toBe('a');
});

test('with sound off a line is over after two seconds, even while the game is paused', async () => {
  await open();
  GameStorage.Instance.setSoundSwitchState(false);
  let isOver = false;
  app.pause(level);
  void level.playSoundSync('hello').then(() => (isOver = true));
  await player.wait(1.9);
  expect(isOver).toBe(false);
  await player.wait(0.2);
  expect(isOver).toBe(true);
});

test('a win event from elsewhere is reported, a loss event is not', async () => {
  await open();
  const told: string[] = [];
  for (const name of ['level_game_win', 'level_game_fail']) app.screen.on(name, () => told.push(name), told);
  EventCenter.postEvent(EventDefine.EVENT_GAME_FAIL);
  EventCenter.postEvent(EventDefine.EVENT_GAME_VICTORY);
  level.node.destroy();
  EventCenter.postEvent(EventDefine.EVENT_GAME_VICTORY);
  expect(told).toEqual(['level_game_win']);
});
