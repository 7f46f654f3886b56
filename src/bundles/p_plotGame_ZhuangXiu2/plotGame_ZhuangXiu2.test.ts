import { afterEach, expect, test } from 'vitest';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eEventNum, eOtherPlot } from '#game/tables/PlotTask';
import type { Player, PlayerOptions } from '#play/Player';
import type { plotGame_ZhuangXiu2 } from './plotGame_ZhuangXiu2.ts';

let player: Player;
afterEach(() => player.close());

const HERE = PanelDef.V_plotGame_ZhuangXiu2;
const scene = (): plotGame_ZhuangXiu2 => UIManager.Instance.getUIByName(HERE)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const repaired = () => PlotDataMgr.Instance.getOtherStoryFinishedByType(eOtherPlot.other_2);

const enter = async (options: PlayerOptions = {}) => {
  const story = {
    plotTask: 7,
    currEvent: eEventNum.Task7_1,
  };
  player = await openPanel('V_GameLobby', story, { ad: 'watched', ...options });
  await player.tap('mainLineBtn');
  await player.until(() => isOpen(HERE));
};
const coinsThere = () => player.until(() => !scene().isOpen && player.sees('money6'));
const pay = async (coin: number, spot: number) => {
  await player.drag(`money${coin}`, `clickParent/${spot}`);
  await player.wait(2.2);
};

test.each([true, false])(
  'eight coins, the cheese and the hat repair the room and end the scene; sound on: %s',
  async (soundOn) => {
    await enter({ save: { KOWLsoundSwitchState: `${soundOn}` } });
    await player.until(() => player.sees('money2'));
    // no coin can be used before all six have landed
    await player.drag('money1', 'clickParent/2');
    await player.wait(0.3);
    expect(scene().getziIndex).toBe(0);
    expect(player.sees('clickParent/2')).toBe(true);
    await coinsThere();
    await player.wait(0.6);

    // the mouse hole takes the cheese even after its repair
    await pay(1, 1);
    expect([player.sees('1a'), player.sees('1b')]).toEqual([false, true]);
    await player.drag('cheese', '1b');
    await player.until(() => player.sees('money8'));
    await player.wait(0.6);
    for (let i = 2; i < 8; i++) await pay(i, i);
    expect(repaired()).toBe(false);
    await player.drag('money8', { x: 600, y: 900 });
    expect(player.tree()).toContain('帽子挡住了最后一处');
    await player.wait(0.6);
    await player.drag('maozi', { x: 40, y: 500 });
    await player.wait(1);
    expect(player.sees('maozi')).toBe(false);
    await pay(8, 8);
    expect(scene().getziIndex).toBe(8);
    expect(player.sees('backBtn')).toBe(false);
    expect(repaired()).toBe(false);
    await player.until(repaired);
    for (let i = 0; i < 6; i++) {
      await player.until(() => player.sees('goonBtn'));
      await player.wait(3.5);
      await player.tap('goonBtn');
    }
    await player.until(() => isOpen(PanelDef.V_MainSceneHome) && !isOpen(HERE));
    expect(player.sees('girl_liu')).toBe(true);
    expect(player.sees('girl_xia')).toBe(true);
  },
);

test('a coin dropped in a wrong place goes back, and a second drop right after it does not count', async () => {
  await enter();
  await coinsThere();
  await player.wait(0.6);
  const { x, y } = scene().moneyParent.child('money1');
  await player.drag('money1', { x: 375, y: 900 }, 0.1);
  await player.wait(0.15);
  await player.drag('money2', 'clickParent/2', 0.1);
  await player.wait(0.3);
  expect(scene().isOpen).toBe(false);
  expect(scene().moneyParent.child('money1').position).toEqual({ x, y });
  await player.wait(0.3);
  expect(player.tree()).toContain('把硬币拖到圆圈上');

  // the mouse says again where the cheese belongs, also once all coins are used
  await player.drag('cheese', 'shu1');
  expect(player.sees('qipao')).toBe(true);
  await player.wait(5.5);
  expect(player.sees('qipao')).toBe(false);
  await player.drag('money2', 'clickParent/2');
  await player.drag('money3', 'clickParent/3');
  expect(player.tree()).toContain('正在装修');
  await player.wait(2.2);
  expect(scene().getziIndex).toBe(1);
  for (const coin of [1, 3, 4, 5, 6]) await pay(coin, coin);
  expect(player.sees('qipao')).toBe(true);

  // who leaves early has to start over
  await player.tap('backBtn');
  await player.until(() => !isOpen(HERE));
  await player.wait(1.2);
  await player.tap('mainLineBtn');
  await player.until(() => isOpen(HERE));
  expect(scene().getziIndex).toBe(0);
});

test.each(['closed', 'watched'] as const)('the hint costs one video: %s', async (ad) => {
  await enter({ ad });
  await coinsThere();
  await player.tap('tishiBtn');
  await player.wait(1.5);
  expect(player.sees('tipNode')).toBe(ad === 'watched');
  if (ad === 'closed') return;
  await player.tap('know');
  expect(player.sees('tipNode')).toBe(false);
  await player.wait(0.3);
  await player.tap('tishiBtn');
  expect(player.sees('tipNode')).toBe(true);
});
