import { afterEach, expect, test } from 'vitest';
import { Label } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { WorldNodeMgr, WorldTargetName } from '#game/widgets/WorldNodeMgr';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

const panel = <P extends string>(path: P) => UIManager.Instance.getUIByName(path)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const open = (records = {}, options = {}) => openPanel('V_GameLobby', records, options);

async function tapGate(seconds: number) {
  for (let i = 0; i < 3; i++) {
    await player.tap('touchOffGm');
    await player.wait(seconds - 0.1);
  }
  await player.wait(0.5);
}

test('the head bar shows who the player is and what he has', async () => {
  player = await open({ playerLv: 500, GemCount: 123456789, multipleEarnings: 5, multipleTime: 100 });
  const text = (name: string) => panel(PanelDef.H_HudHead).node.childDeep(name).get(Label).text;
  expect(text('playerLv')).toBe('Lv.500');
  expect(text('playerNickname')).toBe('擦亮冠军');
  expect(text('count')).toBe('1亿2345万');
  EventCenter.postEvent(EventController.GAME_DATA_PER_SECOND_EARNINGS, 2000);
  expect(text('perSecond')).toBe('1万元/秒');
  PlayerDataMgr.Instance.setGemCount(876543211);
  await player.wait(0.1);
  expect(text('count')).not.toBe('10亿');
  await player.wait(1.5);
  expect(text('count')).toBe('10亿');
});

test('coins fly to the cash display, also after the window changed its height', async () => {
  player = await open();
  player.host.resize(750, 1624);
  await player.wait(0.2);
  const coin = panel(PanelDef.H_HudHead).node.childDeep('coin');
  expect(WorldNodeMgr.Instance.getWorldTargetPosByName(WorldTargetName.UIHallMoney).y).toBe(coin.toWorld().y);
});

test.each([
  { host: 'Pc', between: 0.3, opens: true },
  { host: 'Pc', between: 0.8, opens: false },
  { host: 'Android', between: 0.3, opens: false },
])(
  'three taps on the name, $between s apart, open the debug panel on $host: $opens',
  async ({ host, between, opens }) => {
    player = await open({}, { host });
    await tapGate(between);
    expect(isOpen(PanelDef.P_GM)).toBe(opens);
  },
);

test('the back bar closes its view', async () => {
  player = await open({ playerLv: 300 });
  void UIManager.Instance.showUI(PanelDef.S_Guaguale);
  await player.until(() => isOpen(PanelDef.H_HudBack), 5);
  await player.wait(0.5);
  expect(isOpen(PanelDef.H_HudHead)).toBe(false);
  await player.tap('backBtn');
  await player.wait(1);
  expect(isOpen(PanelDef.H_HudBack)).toBe(false);
  expect(isOpen(PanelDef.S_Guaguale)).toBe(false);
  expect(isOpen(PanelDef.V_GameLobby)).toBe(true);
});

test('a finished task is celebrated before the next one is announced; one banner at a time', async () => {
  player = await open();
  const tip = panel(PanelDef.T_TaskTip);
  const announce = (title: string) =>
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, { title, des: '洗车' });
  EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_OVER_INFORM);
  announce('任务1');
  await player.wait(1.4);
  expect(tip.taskOver.active).toBe(true);
  expect(tip.taskBar.active).toBe(false);
  await player.wait(1.2);
  expect(tip.taskOver.active).toBe(false);
  expect(tip.taskBar.x).toBe(0);
  announce('任务2');
  expect(tip.taskTitle.text).toBe('任务1');
  await player.wait(2.6);
  expect(tip.taskBar.active).toBe(false);
  expect(tip.taskShowing).toBe(false);
  // the banner also shows over an open popup
  await player.tap('headView');
  await player.until(() => player.sees('UIPopupSetting'));
  announce('任务3');
  await player.wait(0.6);
  expect(tip.taskBar.x).toBe(0);
});

test('once the cash suffices for the next story step, a banner appears, then the story button shakes', async () => {
  player = await open({ plotTask: 4, currEvent: 17, playerLv: 241 });
  const tip = panel(PanelDef.T_TaskTip);
  await player.wait(4);
  PlayerDataMgr.Instance.setGemCount(2e9);
  expect(tip.taskShowing).toBe(true);
  const [button] = player.find('mainLineBtn');
  await player.until(() => button.angle !== 0, 5);
  expect(tip.taskShowing).toBe(false);
});
