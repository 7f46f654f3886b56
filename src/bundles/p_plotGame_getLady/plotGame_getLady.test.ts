import { afterEach, expect, test } from 'vitest';
import { Skeleton } from '#engine';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { eEventNum } from '#game/tables/PlotTask';
import { Player, type PlayerOptions } from '#play/Player';
import type { plotGame_getLady } from './plotGame_getLady.ts';

let player: Player;
afterEach(() => player.close());

const SCENE = PanelDef.P_plotGame_getLady;
const HER = { x: 375, y: 640 };
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const scene = (): plotGame_getLady => UIManager.Instance.getUIByName(SCENE)!;

const NEWCOMER = { playerLv: 1, plotTask: 1, currEvent: eEventNum.Task1_5 };
/** The story comes to her after the first car. */
const meetHer = async (options: PlayerOptions = {}) => {
  player = await openPanel('V_GameLobby', NEWCOMER, options);
  await player.until(() => isOpen(SCENE));
};
const choose = async (tool: 'left' | 'right') => {
  await player.until(() => player.sees('selectPanel'));
  await player.wait(0.8);
  await player.tap(tool);
};
const finger = (kind: 'down' | 'up', id = 0) => player.host.events![kind]({ id, ...HER });

test.each([true, false])(
  'holding the hose on her washes her clean, then she is hired; sound on: %s',
  async (soundOn) => {
    await meetHer({ save: { KOWLsoundSwitchState: String(soundOn) } });
    await choose('right');
    const { girl, progressBar } = scene();
    finger('down');
    const stages: [number, number][] = [];
    await player.until(() => {
      const { progressValue } = scene();
      const left = girl.slot('wu.hair')!;
      if (left !== (stages.at(-1)?.[1] ?? 1)) stages.push([progressValue, left]);
      return progressValue > 400;
    }, 5);
    expect(stages.map(([at, left]) => [at, Math.round(left * 10)])).toEqual([
      [100, 7],
      [200, 3],
      [300, 0],
    ]);
    expect(progressBar.progress).toBe(1);
    await player.wait(3);
    expect(scene().isOver).toBe(false);
    finger('up');
    await player.until(() => isOpen(PanelDef.P_LadyReward), 8);
    expect(isOpen(SCENE)).toBe(false);
    expect(HaremDataMgr.Instance.getSecretaryListStateById(1)).toBe(1);
    expect(PlotDataMgr.Instance.CurrEvent).toBeGreaterThan(eEventNum.Task1_5);
    await player.wait(1);
    await player.tap('unlockBtn');
    await player.until(() => player.sees('upgradeBtn'), 5);
  },
);

test('a second finger does not take the hose away, a short touch leaves her dirty', async () => {
  await meetHer();
  await choose('right');
  finger('down');
  await player.wait(1.3);
  finger('down', 1);
  finger('up', 1);
  await player.wait(0.1);
  expect(scene().isCanShoot).toBe(true);
  finger('up');
  await player.wait(0.1);
  const { progressValue, girl } = scene();
  await player.wait(0.5);
  expect(scene().progressValue).toBe(progressValue);
  expect(girl.current).toBe('idle1');
  expect(scene().waterParticle.scaleX).toBe(0);
});

test.each([
  { phone: false, from: 1500, to: 300 },
  { phone: true, from: -900, to: 27 },
])('sixteen water balloons wash her clean, too; Android: $phone', async ({ phone, from, to }) => {
  await meetHer();
  await choose('left');
  if (phone) PlatformConfig.PlatformType = ePlatformType.Android;
  finger('down');
  const [ball] = scene().bulletList;
  expect(ball.y).toBe(from);
  finger('up');
  await player.wait(0.6);
  expect(Math.round(ball.y)).toBe(to);
  expect(scene().progressValue).toBe(20);
  for (let i = 1; i < 15; i++) await player.tap(HER);
  expect(scene().girl.current).toBe('idle2');
  await player.wait(0.6);
  expect(scene().progressValue).toBe(300);
  expect(scene().isOver).toBe(false);
  expect(scene().girl.current).toBe('idle1');
  await player.wait(1);
  expect(scene().bulletBoomNodePool.every((boom) => !boom.parent && boom.tryGet(Skeleton))).toBe(true);
  await player.tap(HER);
  await player.wait(0.6);
  expect(scene().isOver).toBe(true);
  expect(scene().girl.current).toBe('idle3');
  await player.tap(HER);
  expect(scene().bulletList).toEqual([]);
  await player.until(() => player.sees('overTalk'));
  await player.tap('overTalk');
  expect(isOpen(SCENE)).toBe(false);
});

test('a replay hires nobody and does not advance the story', async () => {
  player = await openPanel('V_GameLobby', { ...NEWCOMER, currEvent: eEventNum.Task1_9 });
  const { CurrEvent } = PlotDataMgr.Instance;
  void UIManager.Instance.showUI(SCENE, true, (panel) => panel.setOpenTypeIsTrue());
  await player.until(() => isOpen(SCENE));
  await choose('right');
  await player.hold(HER, 3);
  await player.until(() => !isOpen(SCENE), 8);
  await player.wait(2);
  expect(isOpen(PanelDef.P_LadyReward)).toBe(false);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(CurrEvent);
  expect(HaremDataMgr.Instance.getSecretaryListStateById(1)).toBe(0);
});

test('a game that was left at any moment of the scene opens it again', async () => {
  await meetHer();
  const steps = [
    () => player.wait(1),
    () => player.until(() => player.sees('selectPanel')),
    () => choose('right'),
    async () => {
      await choose('right');
      finger('down');
      await player.wait(1);
    },
    async () => {
      await choose('right');
      await player.hold(HER, 3);
      await player.wait(2.5);
    },
  ];
  for (const step of steps) {
    await step();
    await player.wait(1.2);
    const save = player.saved;
    player.close();
    player = await Player.open({ panel: 'V_GameLobby', save });
    await player.until(() => isOpen(SCENE));
  }
  await choose('right');
  await player.hold(HER, 3);
  await player.until(() => isOpen(PanelDef.P_LadyReward), 8);
});
