import { afterEach, expect, test, vi } from 'vitest';
import { app, assets, gameClock, Label, type Node, RichText } from '#engine';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';
import { eTaskLoopType } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player, PlayerOptions } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import type { cxz_YuChang2 } from './cxz_YuChang2.ts';
import { PlotItemList } from './PlotItemList.ts';

const COMMON = [35, 36, 37, 45, 46, 47, 48, 86, 88, 89, 91, 92, 93, 94, 95, 96, 97, 100, 101, 106, 107, 109, 110, 112];
const PRECIOUS = [57, 99, 102, 103, 111, 113];
const RARE = [21, 22, 23, 49];

let player: Player;
let view: cxz_YuChang2;
let tasks: unknown[];
afterEach(() => player.close());

async function open(records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('S_Cxz_YuChang2', records, { ad: 'watched', ...options });
  view = UIManager.Instance.getUIByName(PanelDef.S_Cxz_YuChang2)!;
  tasks = [];
  EventCenter.regisEvent(EventController.GAME_LOOP_TASK_FINISHED_STATE, (type: unknown) => tasks.push(type), tasks);
}
const bag = () => BackpackDataMgr.Instance.getBackpackList();
const held = () => [...bag()].flatMap(([id, count]) => Array<number>(count).fill(id));
const dialog = () => UIManager.Instance.showingUIByName(PanelDef.P_GameReward);
async function claim(button = 'leftBtn') {
  await player.until(() => dialog() && player.sees(button), 8);
  await player.wait(0.4);
  await player.tap(button);
  await player.until(() => !dialog() && view.isCanMove, 5);
  await player.wait(0.3);
}

test('a single catch brings one common item, counts as one task, and is in the bag at once', async () => {
  await open();
  await player.tap('btn1');
  await player.tap('btn1');
  expect(tasks).toEqual([eTaskLoopType.Type14]);
  expect(held()).toHaveLength(1);
  await claim();
  expect(held()).toHaveLength(1);
  expect(COMMON).toContain(held()[0]);
  expect(tasks).toHaveLength(1);
  await player.tap('btn1');
  await claim('rightBtn');
  expect(held()).toHaveLength(3);
});

test('a finger that is down when the video ends starts no second catch', async () => {
  await open();
  const place = toPicture(view.btn1.toWorld({ x: 0, y: 0 }));
  await player.tap('btn2');
  const lift = player.press(place);
  await player.until(() => !view.isCanMove);
  lift();
  await claim('rightBtn');
  expect(held()).toHaveLength(10);
});

test('a phone call while a finger is on the button starts no video', async () => {
  await open();
  player.press('btn2');
  await player.wait(0.3);
  await player.sleep(20);
  await player.wait(1);
  expect(view.isCanMove).toBe(true);
  expect(held()).toEqual([]);
});

test('four large catches bring all rare items, and from ten items on the net is full', async () => {
  await open();
  for (let i = 0; i < 4; i++) {
    expect(view.manyu.active).toBe(i >= 2);
    await player.tap('btn2');
    await claim();
  }
  expect([...bag().keys()]).toEqual(expect.arrayContaining(RARE));
  expect(held()).toHaveLength(20);
  expect(tasks).toHaveLength(20);
});

test('a player who has all rare items gets precious ones between common ones', async () => {
  await open({ backpackList: new Map(RARE.map((id) => [id, 1])) });
  const before = held();
  const gained = vi.spyOn(BackpackDataMgr.Instance, 'setBackpackList');
  await player.tap('btn2');
  await claim();
  const pools = gained.mock.calls.map(([id]) => (PRECIOUS.includes(id) ? 'precious' : COMMON.includes(id) && 'common'));
  expect(pools).toEqual(['common', 'precious', 'common', 'precious', 'common']);
  expect(held()).toHaveLength(before.length + 5);
});

test('without a whole video nothing is caught, and both buttons stay', async () => {
  await open({}, { ad: 'closed' });
  await player.tap('btn2');
  await player.wait(1);
  expect(tasks).toEqual([]);
  expect(view.isCanMove).toBe(true);
  expect(player.sees('btn2')).toBe(true);
});

test('a finger that slides off a button has still pressed it', async () => {
  await open();
  await player.slide('btn1', 0, -330);
  await claim();
  expect(held()).toHaveLength(1);
});

test('a catch is neither lost nor paid twice if the player leaves', async () => {
  await open();
  await player.tap('btn2');
  await player.wait(0.5);
  view.close();
  expect(held()).toHaveLength(5);
  await view.jiangli2();
  expect(held()).toHaveLength(10);

  player.close();
  await open();
  await player.tap('btn1');
  await player.until(dialog, 5);
  app.events.emit('hide');
  expect(held()).toHaveLength(1);
  await player.until(() => player.sees('rightBtn'), 3);
  await player.wait(0.4);
  await player.tap('rightBtn');
  // the doubled catch is saved as soon as it shows, while the dialog is still open
  await player.until(() => player.find('priceCount')[0].scale > 1, 3);
  expect(held()).toHaveLength(2);
  expect(dialog()).toBe(true);
  await player.until(() => !dialog(), 5);
  expect(held()).toHaveLength(2);
  app.events.emit('hide');
  expect(held()).toHaveLength(2);
});

test('leaving while the reward dialog loads keeps the catch, and the dialog stays away', async () => {
  await open();
  await player.tap('btn1');
  await player.wait(0.5);
  vi.spyOn(assets, 'preload').mockImplementationOnce(() => gameClock.wait(1));
  await player.until(() => UIManager.Instance.readyUI === PanelDef.P_GameReward);
  await player.tap('backBtn');
  await player.wait(2);
  expect(held()).toHaveLength(1);
  expect(dialog()).toBe(false);
});

test('the list of needed items compares what is held with what is needed', async () => {
  await open({ backpackList: listed() });
  const list = app.screen.getBelow(PlotItemList);
  const texts = () =>
    list.itemList
      .filter((line: Node) => line.active)
      .map((line) => [
        line.child('nameLabel').get(Label).text,
        line
          .child('numLabel')
          .get(RichText)
          .text.replace(/<\/color>/g, ''),
      ]);
  list.addItem(16, 3);
  expect(texts()).toEqual([]);
  expect(list.bg.active).toBe(false);
  list.needItemList = [16, 21];
  list.addItem(16, 10);
  expect(texts()).toEqual([
    ['木头', '<color=#00ff00>10/<color=#00ff00>10'],
    ['珍珠', '<color=#ff0000>0/<color=#00ff00>1'],
  ]);
  await player.wait(0.1);
  expect(list.bg.height).toBe(list.layout.height + 30);
});
