import { afterEach, expect, test } from 'vitest';
import { app, Label, label, type Node, node, RichText, richText } from '#engine';
import type { Player } from '#play/Player';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { openPanel } from '../panels/testing.ts';
import { GameTargetPop } from './GameTargetPop.ts';
import { GameTaskPop } from './GameTaskPop.ts';
import { Gold } from './Gold.ts';
import { RedPoint } from './RedPoint.ts';
import { CompareType, TaskController } from './TaskController.ts';

let player: Player;
afterEach(() => player.close());
const open = async (records = {}) => {
  player = await openPanel('P_Setting', records);
};
const place = (made: Node) => app.screen.addChild(made);

test('the time left for the goal counts down and is saved', async () => {
  await open({ gameTargetTime: 3661 });
  const time = label('time', '');
  place(node('goal', { use: [new GameTargetPop().set({ timeLabel: time.get(Label) })] }, [time]));
  expect(time.get(Label).text).toBe('01:01:01');
  await player.wait(2.1);
  expect(time.get(Label).text).toBe('01:00:59');
  expect(PlayerDataMgr.Instance.getGameTargetTime()).toBe(3659);
});

test('a task card stays for five seconds, ignores a second task, and can be closed once it is open', async () => {
  await open();
  const part = (name: string) => label(name, '');
  const [taskId, taskTitle, tipCd] = ['id', 'title', 'cd'].map(part);
  const content = richText('content', '');
  const [taskBtn, taskAnim, leaveBtn, frameNode, backRange] = ['button', 'anim', 'leave', 'frame', 'back'].map((name) =>
    node(name),
  );
  const card = new GameTaskPop().set({
    taskBtn,
    taskAnim,
    leaveBtn,
    frameNode,
    backRange,
    taskContent: content.get(RichText),
    taskId: taskId.get(Label),
    taskTitle: taskTitle.get(Label),
    tipCd: tipCd.get(Label),
  });
  place(node('card', { use: [card] }, [taskBtn, frameNode, backRange, taskId, taskTitle, tipCd, content]));
  const show = (id: number) => card.setData({ id, title: '洗车', content: '洗五辆' });
  show(1);
  show(2);
  card.click(null, 'back');
  await player.wait(0.5);
  expect(card.taskId.text).toBe('任务1');
  expect(frameNode.x).toBe(587);
  expect(taskBtn.opacity).toBe(0);
  expect(card.tipCd.text).toBe('5');
  await player.wait(5.2);
  expect(frameNode.x).toBe(0);
  expect(taskBtn.opacity).toBe(255);
  expect(backRange.active).toBe(false);
  show(3);
  await player.wait(0.6);
  card.click(null, 'back');
  await player.wait(0.3);
  expect(card.taskId.text).toBe('任务3');
  expect(frameNode.x).toBe(0);
  expect(taskBtn.opacity).toBe(255);
});

test('flying coins arrive and are destroyed', async () => {
  await open();
  const target = place(node('purse', { x: 200, y: 300 }));
  const gold = new Gold().set({ coinPrefab: () => node('coin'), targetNode: target });
  const home = place(node('home', {}, [node('gold', { use: [gold] })]));
  let told = 0;
  void gold.spawnCoins({ x: 0, y: 0 }, undefined, () => told++);
  expect(home.children).toHaveLength(11);
  await player.wait(1);
  expect(home.children).toHaveLength(1);
  expect(told).toBe(1);
});

test('badges depend on unread mail and on the task of the story', async () => {
  await open();
  const badge = place(node('badge', { use: [new RedPoint()] }));
  expect(badge.active).toBe(false);
  const { PlotTask } = PlotDataMgr.Instance;
  const shows = (targetTaskId: number, compareType: CompareType) =>
    place(node('step', { use: [new TaskController().set({ targetTaskId, compareType })] })).active;
  const { MoreThan, LessThan } = CompareType;
  expect([shows(PlotTask, MoreThan), shows(PlotTask + 1, MoreThan), shows(PlotTask, LessThan)]).toEqual([
    true,
    false,
    true,
  ]);
});
