import { afterEach, expect, test } from 'vitest';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player, PlayerOptions } from '#play/Player';
import tasks from '../../res/json/cycle.json';
import rewards from '../../res/json/reward.json';
import type { TaskLoop } from './TaskLoop.ts';
import { taskButton } from './taskPicture.ts';
import { lobby, openLobby } from './testing.ts';

let player: Player;
afterEach(() => player.close());

async function open(playerLv: number, records = {}, options: PlayerOptions = {}) {
  player = await openLobby({ playerLv, ...records }, options);
  await player.wait(2);
  return lobby().node.child('loopTask').get<TaskLoop>('TaskLoop');
}
const plot = () => PlotDataMgr.Instance;
/** How often a task wants something to be done. */
const timesOf = (task: eTaskLoopType) => tasks[task - 1].key;
const count = (kind: eTaskLoopType, times = 1) => {
  for (let i = 0; i < times; i++) TaskLoopManager.Instance.syncLTaskState(kind);
};

test('tasks come from level 20 on', async () => {
  expect((await open(19)).taskLoop.x).toBe(-1000);
  player.close();
  const bar = await open(20, {}, { size: { width: 750, height: 1600 } });
  expect([bar.taskLoop.x, bar.taskLoop.y]).toEqual([-150, -513]);
  expect(bar.taskLoopDes.text).toBe(`将主角等级<color=#008900>升级</color> <color=#FF0000>${timesOf(1)}</color> 级`);
  expect(bar.taskLoopProgressDes.text).toBe(`0/${timesOf(1)}`);
  player.host.resize(750, 1334);
  expect(bar.taskLoop.y).toBe(-380); // not over the buttons below it
});

test('only what the task asks for counts, and counting goes on behind other views', async () => {
  const times = timesOf(19);
  const bar = await open(100, { curLoopTaskId: 19, curLoopTaskFinishCount: 1 });
  expect(player.sees('taskLoopMask')).toBe(true); // the card fills with colour
  count(eTaskLoopType.Type7);
  lobby().node.active = false;
  count(eTaskLoopType.Type19, times);
  lobby().node.active = true;
  expect(bar.taskLoopProgressDes.text).toBe(`${times}/${times}`);
  expect(plot().getCurTaskLoopCount()).toBe(times + 1);
  expect(bar.taskClaimTouchNode.active).toBe(true);
  expect(bar.loopTaskGuide.active).toBe(true);
});

test('the bar is there for a player who leaves the hall and comes back at once', async () => {
  const bar = await open(20);
  await player.tap('moneyTreeBtn');
  await player.until(() => player.sees('backBtn'));
  await player.tap('backBtn');
  await player.wait(2);
  expect(bar.taskLoop.x).toBe(-150);
});

test('a tap on a task under way washes, and shakes the button that leads to it', async () => {
  await open(20, { curLoopTaskId: 2, curLoopTaskFinishCount: 1 });
  const washed = PlayerDataMgr.Instance.getGemCount();
  await player.tap('taskLoop/bar/taskLoopType1/card');
  await player.wait(0.05);
  expect(PlayerDataMgr.Instance.getGemCount()).toBeGreaterThan(washed);
  expect(lobby().node.childDeep('moneyTreeBtn').angle).not.toBe(0);
  await player.wait(1);
  expect(lobby().node.childDeep('moneyTreeBtn').angle).toBeCloseTo(0);
  expect(taskButton(eTaskLoopType.Type15)).toBe('cityBtn');
});

test('a finished task pays once, also when the game is closed right after, and makes way for another', async () => {
  const bar = await open(20, { curLoopTaskId: 7, curLoopTaskFinishCount: timesOf(7) });
  const before = PlayerDataMgr.Instance.getGemCount();
  await player.tap('taskClaimTouchNode');
  await player.wait(0.6); // its coins still fly
  bar.clickLoopTask();
  const paid = PlayerDataMgr.Instance.getGemCount() - before;
  expect(paid).toBe(Number(rewards[tasks[6].reward - 1].value) * PlayerFormula.getClickOnceEarnings());
  expect(plot().getCurTaskLoopCount()).toBe(0);
  count(eTaskLoopType.Type7);
  await player.wait(1);
  expect(bar.taskLoop.x).toBe(-1000);
  expect(plot().getTaskLoopList()).toHaveLength(1);
  await player.wait(2.6);
  expect(bar.taskLoop.x).toBe(-150);
  expect(bar.clicking).toBe(false);
  expect(bar.loopTaskGuide.active).toBe(false);
  expect(bar.taskLoopProgressDes.text).toMatch(/^0\//);
  EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, false);
  await player.wait(0.6);
  expect(bar.taskLoop.x).toBe(-1000);
});

test('a new day replaces a task that was not begun, and the bar shows the new one', async () => {
  const bar = await open(20);
  const before = plot().getCurTaskLoopId();
  await player.sleep(24 * 3600);
  const now = ConfigMgr.Instance.getCycleInfoById(plot().getCurTaskLoopId())!;
  expect(now.id).not.toBe(before);
  expect(bar.taskLoopDes.text).toContain(now.text.split('X')[0]);
  expect(bar.taskLoopProgressDes.text).toBe(`0/${now.key}`);
});

test('no task asks for levels that do not exist', async () => {
  const highest = new Map([[1, 100]]);
  const bar = await open(4000, { curLoopTaskId: 8, secretaryList: highest });
  expect(bar.taskLoopDes.text).not.toMatch(/等级/);
  for (let i = 0; i < 40; i++) {
    TaskLoopManager.Instance.setLoopTaskId();
    expect([1, 16, 8, 17]).not.toContain(plot().getCurTaskLoopId());
  }
});

test('nobody is sent to a shop that is sold out', async () => {
  const bar = await open(300, { zhahuopoList: [{ id: 8, num: 1 }] });
  const askToShop = () => {
    plot().setCurTaskLoopId(eTaskLoopType.Type15);
    bar.refreshTaskLoopState();
    return bar.taskLoopDes.text;
  };
  expect(askToShop()).toMatch(/杂货铺/);
  BackpackDataMgr.Instance.setZhaHuoPoListState(8, 1);
  count(eTaskLoopType.Type15);
  expect(askToShop()).toMatch(/杂货铺/); // who has bought the last thing gets his reward
  plot().setCurTaskLoopCount(0);
  expect(askToShop()).not.toMatch(/杂货铺/);
});

test('tasks with a lady come only once a lady can be asked out', async () => {
  const bar = await open(200, { curLoopTaskId: 3, secretaryList: new Map([[1, 49]]) });
  const rounds = () => {
    const seen = new Set<number>();
    for (let i = 0; i < 40; i++) {
      TaskLoopManager.Instance.setLoopTaskId();
      seen.add(plot().getCurTaskLoopId());
    }
    return [3, 6].filter((id) => seen.has(id));
  };
  expect(bar.taskLoopDes.text).not.toMatch(/互动/);
  expect(rounds()).toEqual([]);
  HaremDataMgr.Instance.setSecretaryListState(1, 0);
  expect(rounds()).toEqual([]);
  HaremDataMgr.Instance.setSecretaryListState(1, 50);
  expect(rounds()).toEqual([3, 6]);
});
