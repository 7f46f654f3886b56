import { afterEach, expect, test } from 'vitest';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel, readOn } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';
import type { plotGame_chezheng } from './plotGame_chezheng.ts';

let player: Player;
afterEach(() => player.close());

const HERE = PanelDef.V_plotGame_chezheng;
const NEXT = PanelDef.V_plotGame_chezhengNext;
const scene = (): plotGame_chezheng => UIManager.Instance.getUIByName(HERE)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);

const STORY = { plotTask: 3, currEvent: eEventNum.Task3_1 };
const enter = async (replay = false) => {
  player = await openPanel('V_GameLobby', STORY);
  if (replay) void UIManager.Instance.showUI(HERE, true, (panel) => panel.setOpenTypeIsTrue());
  else await player.tap('mainLineBtn');
  await player.until(() => isOpen(HERE));
};
const answerHer = async () => {
  await player.until(() => scene().clickQipao);
  await player.tap('qipaoNode');
  await readOn(player);
};
const getIn = async () => {
  await answerHer();
  await player.wait(0.4); // the button lay below her last line
  await player.tap('helpBtn');
  await readOn(player, 2);
  await player.until(() => player.sees('helpBtn'));
  await player.wait(0.6);
};

test('the first line can be skipped after a moment; then the driver cries for help until the hero gets in', async () => {
  await enter();
  await player.until(() => player.sees('qipaoNode'));
  await player.wait(0.3);
  await player.tap('qipaoNode');
  expect(player.sees('qipaoNode')).toBe(true);
  expect(scene().clickQipao).toBe(false);
  await player.wait(0.6);
  await player.tap('qipaoNode');
  expect(player.sees('qipaoNode')).toBe(true);
  expect(scene().clickQipao).toBe(true);
  await player.wait(0.5);
  await answerHer();
  const cries = new Set<number>();
  for (let i = 0; i < 5; i++) {
    cries.add(scene().qipaoList.children.findIndex(({ active }) => active));
    await player.wait(1);
  }
  expect([...cries].sort()).toEqual([0, 1, 2, 3]);
  await player.tap('helpBtn');
  await player.wait(2);
  expect(scene().intoCar).toBe(true);
  expect(player.sees('qipaoList')).toBe(false);
  expect(player.sees('helpBtn')).toBe(false);
});

test.each([
  [false, 60],
  [true, 30],
])('each tap shakes the car once, and six free the driver; replay: %s, %i frames a second', async (replay, frames) => {
  await enter(replay);
  await player.wait(0.1);
  expect(UIManager.Instance.getUIByName(PanelDef.T_TaskTip)!.taskShowing).toBe(!replay);
  player.host.clock.frame = 1 / frames;
  await getIn();
  let tries = 0;
  while (scene().chezhengprogress < 607) {
    await player.tap('helpBtn');
    tries++;
    expect(scene().isChezheng).toBe(true);
    const before = scene().chezhengprogress;
    await player.wait(0.55);
    await player.tap('helpBtn'); // changes nothing while it shakes
    await player.wait(0.5);
    expect(scene().isChezheng).toBe(false);
    expect(scene().chezhengprogress - before).toBeLessThan(115);
  }
  expect(tries).toBe(6);
  expect(scene().isStop).toBe(true);
  await readOn(player, 2);
  await player.until(() => isOpen(NEXT) && !isOpen(HERE));
  await player.wait(0.1);
  expect(UIManager.Instance.getUIByName(NEXT)!.openType).toBe(replay);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task3_1);
});
