import { beforeEach, expect, test, vi } from 'vitest';
import { MailDataMgr } from '../data/MailDataMgr.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { openRecords } from '../data/testing.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { Requests } from '../panels/Requests.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { UIManager } from '../panels/UIManager.ts';
import { GameEvent } from '../platform/GameEvent.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { eEventNum, eImportantEventId, eOtherPlot, PlotTaskInfo } from '../tables/PlotTask.ts';
import { followProgress } from './followProgress.ts';
import { MailManager } from './MailManager.ts';
import { PlotManager } from './PlotManager.ts';

const story = () => PlotManager.Instance;
const { Task1_1, Task1_3, Task1_5, Task1_9, Task2_4, Task3_1, Task4_1, Task5_1, Task7_1 } = eEventNum;
let opened: string[];
let lines: number[];
let reported: unknown[];
let banners: unknown[];

/** Starts with the save of an earlier run. Panels aren't opened, only recorded. */
function begin(save: Record<string, string> = {}) {
  const host = openRecords(save);
  followProgress();
  opened = [];
  lines = [];
  reported = [];
  banners = [];
  EventCenter.regisEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, (banner) => banners.push(banner), banners);
  return host;
}
const at = (task: number, event: number) => {
  PlotDataMgr.Instance.setPlotTask(task);
  PlotDataMgr.Instance.setCurrEvent(event);
  story().reSetGame();
};

beforeEach(() => {
  vi.spyOn(UIManager.prototype, 'showUI').mockImplementation(async (path, ...rest) => {
    opened.push(path);
    const shown = rest.find((one) => typeof one === 'function');
    shown?.({ setData: (id: number) => lines.push(id) } as never);
    return true;
  });
  vi.spyOn(UIManager.prototype, 'hideUI').mockReturnValue();
  vi.spyOn(UIHelp, 'showTip').mockReturnValue();
  vi.spyOn(GameEvent, 'sendEvent').mockImplementation((_name, payload) => void reported.push(payload));
  begin();
});

test('taps do not skip a line that waits for another panel to open', () => {
  story().intoScene('GameLobby');
  const isAsked = vi.spyOn(Requests.prototype, 'isAsked').mockReturnValue(true);
  for (let taps = 0; taps < 3; taps++) story().completeSceneMsg();
  expect(lines).toEqual([1]);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task1_1);
  isAsked.mockReturnValue(false);
  story().completeSceneMsg();
  expect(lines).toEqual([1, 2]);
});

test('the first task goes through dialogue, message, visit of the lady, rescue and cash goal', () => {
  story().intoScene('GameCity');
  expect(lines).toEqual([]);
  story().intoScene('GameLobby');
  story().completeActivity(eImportantEventId.showLady); // too early, so it does not count
  story().completeSceneMsg();
  expect(lines).toEqual([1, 2]);
  story().completeSceneMsg();
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task1_3);
  expect(banners).toEqual([{ title: '任务1', des: '赚取50万后点击主线剧情' }]);
  expect(MailDataMgr.Instance.getMailList().map(({ id }) => id)).toEqual([1]);
  expect(story().gotoPlotScene()).toBe(false);

  story().completeActivity(eImportantEventId.showLady);
  expect(lines).toEqual([1, 2, 3]);
  story().completeSceneMsg();
  expect(opened.at(-1)).toBe(PanelDef.P_plotGame_getLady);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task1_5);
  story().completeActivity(eImportantEventId.getLady);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task1_9);

  PlayerDataMgr.Instance.setGemCount(499_999);
  expect(PlotDataMgr.Instance.PlotTask).toBe(1);
  PlayerDataMgr.Instance.setGemCount(1);
  expect(PlotDataMgr.Instance.PlotTask).toBe(2);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task2_4);
  expect(reported).toEqual(
    ['1_2', '1_3', '1_4', '1_5', '1_6', '1_7', '1_8', '1_9', '2_1', '2_2', '2_3', '2_4'].map((name) => ({
      eventId: `Task${name}`,
    })),
  );
  expect(banners.at(-1)).toEqual({ title: '任务2', des: '装修好房间' });
  story().gotoPlotScene();
  expect(opened.at(-1)).toBe(PanelDef.V_plotGame_ZhuangXiu);
});

test('after a restart the story goes on at the same event', () => {
  let { saved } = begin();
  const reopen = () => {
    ({ saved } = begin({ ...saved }));
    story().intoScene('GameLobby');
  };
  reopen();
  story().completeSceneMsg();
  reopen(); // in the middle of the talk: from its first line
  expect(lines).toEqual([1]);
  story().completeSceneMsg();
  story().completeSceneMsg();
  reopen();
  expect(reported).toEqual([]);
  story().completeActivity(eImportantEventId.showLady);
  reopen();
  story().completeSceneMsg();
  reopen();
  expect(opened).toEqual([PanelDef.P_plotGame_getLady]);
});

test.each([
  ['between two tasks: the new one begins', 5, eEventNum.Task6_1, 6, eEventNum.Task6_1],
  ['with a save that has lost the task: it follows from the event', 1, eEventNum.Task5_2, 5, eEventNum.Task5_2],
  ['after the end of the story: it stays there', 7, eEventNum.Task7_2, 7, Task7_1],
])('a game closed %s', (_, task, event, expected, current) => {
  const { saved } = begin();
  at(task, event);
  begin({ ...saved });
  expect(PlotDataMgr.Instance.PlotTask).toBe(expected);
  expect(story().currEvent?.id).toBe(current);
});

test.each([
  // saved task and event, event that is taken up
  [1, 1, 1],
  [3, 2, Task3_1],
  [2, 2, eEventNum.Task2_3],
  [1, 12, Task1_9],
  [7, 25, Task7_1],
  [8, 25, undefined],
])('with saved task %i and event %i the story goes on at event %s', (task, event, expected) => {
  at(task, event);
  expect(story().currEvent?.id).toBe(expected);
  expect(vi.mocked(UIHelp.showTip).mock.calls.length > 0).toBe(!expected);
});

test('an event with a cash goal ends at its start if the player has more, otherwise when his cash changes', () => {
  PlayerDataMgr.Instance.setGemCount(1e9);
  at(4, Task4_1);
  story().intoScene('GameLobby');
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task4_1);
  PlayerDataMgr.Instance.setGemCount(0);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task4_2);
  at(4, Task4_1);
  PlayerDataMgr.Instance.data.GemCount = 1e9 + 1;
  story().intoScene('GameLobby');
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task4_2);
});

test('reports that the current event does not wait for are ignored', () => {
  at(5, Task5_1);
  story().completeActivity(eImportantEventId.choujiang);
  story().completeActivity(eImportantEventId.fightLFC);
  story().completeItem();
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task5_1);
});

test('the last task and the side story can be finished in any order, and then there is no more story', () => {
  at(7, Task7_1);
  expect(story().gotoPlotScene()).toBe(true);
  expect(opened).toEqual([PanelDef.V_plotGame_ZhuangXiu2]);
  PlotDataMgr.Instance.setOtherStoryFinishedState(eOtherPlot.other_2, true);
  expect(story().gotoPlotScene()).toBe(false);
  story().completeActivity(eImportantEventId.fightLFC);
  expect(story().currEvent).toBeNull();
  expect(UIHelp.showTip).toHaveBeenCalledWith('后续情节尽情期待');
  story().reSetGame();
  expect(story().currEvent?.id).toBe(Task7_1);
  expect(story().getPlotTaskInfo()).toBeNull();
  PlotDataMgr.Instance.setOtherStoryFinishedState(eOtherPlot.other_2, false); // the last fight was won before it
  expect(story().gotoPlotScene()).toBe(true);
});

test('a guide waits for its scene and its button', () => {
  const guide = { id: 1, btn: 'upgradeBtn', scene: PanelDef.V_GameLobby, gotoType: 4, gotoId: Task1_3 };
  story().guideMap.set(1, guide);
  const guideStart = vi.fn();
  story().gotoType(2, 1);
  story().intoScene('GameLobby');
  story().setAddUnLockBtn({ node: { name: 'upgradeBtn' } as never, guideStart });
  story().startPlotTask();
  story().startPlotTask();
  expect(guideStart).toHaveBeenCalledTimes(1);
  story().completeGuide('otherBtn');
  expect(story().isOnBtn).toBe(true);
  story().completeGuide('upgradeBtn');
  expect(story().isOnBtn).toBe(false);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(Task1_3);
});

test('each task begins with the event after the last one of the task before', () => {
  const ids = PlotTaskInfo.flatMap(({ activityEvent }) => activityEvent.map(({ id }) => id));
  expect(ids).toEqual(ids.map((_, i) => i + 1));
  for (const { id, activityEvent } of PlotTaskInfo.slice(0, -1)) {
    at(id, activityEvent.at(-1)!.id);
    story().nextTask();
    expect(PlotDataMgr.Instance.PlotTask).toBe(id + 1);
  }
});

test('messages of a level are sent once, and the latest one of a sender stays', () => {
  PlayerDataMgr.Instance.setPlayerLv(ConfigMgr.Instance.GetMailIncidentByID(18)!.date);
  const ids = MailDataMgr.Instance.getMailList().map(({ id }) => id);
  expect(ids).toContain(18);
  expect(ids).not.toContain(10); // the same sender wrote again
  MailDataMgr.Instance.deleteMailById(18);
  MailManager.Instance.sendMailByPlayerLv();
  expect(MailDataMgr.Instance.getMailList()).toHaveLength(ids.length - 1);
});
