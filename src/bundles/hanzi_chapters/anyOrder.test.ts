import { expect, test } from 'vitest';
import { app, input } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player } from '#play/Player';
import type { ChapterMainView } from './ChapterMainView.ts';

/** The next level is a scary one: the player is asked before it. */
const LEVEL = 12;
const BUTTONS = [
  ...['tipBtn', 'backBtn', 'timeBtn', 'goOnBtn', 'skipBtn', 'closeBtn', 'addtimeBtn', 'giveupBtn'],
  ...['onNextBtn', 'verifyBtn', 'rejectBtn'],
];
/** Who goes back to the hall may meet a customer there, who talks on while the next level opens. */
const TALK = 'goonBtn';

/** Buttons that lead to the next level from anywhere. */
const ONWARD = ['onNextBtn', 'goOnBtn', 'closeBtn', 'verifyBtn'];
const reachable = (player: Player, names: string[]) =>
  names.filter((name) => player.sees(name) && input.nodeAt(player.find(name)[0].toWorld())?.name === name);
const orders = <T>(all: T[]): T[][] =>
  all.length ? all.flatMap((one) => orders(all.filter((other) => other !== one)).map((rest) => [one, ...rest])) : [[]];

test('the next level follows a win, in whatever order back, hint and a sleeping phone come', {
  tags: 'long',
}, async () => {
  const player = await openPanel('V_ChapterList', {}, { ad: 'watched' });
  const mainView = (): ChapterMainView => UIManager.Instance.getUIByName(PanelDef.V_ChapterMain)!;
  const record = ConfigMgr.Instance.getHanziInfoById(LEVEL)!;
  const press = (name: string) => async () => {
    if (reachable(player, [name]).length) await player.tap(name);
  };
  const happens = {
    back: press('backBtn'),
    hint: press('tipBtn'),
    sleep: () => player.sleep(2),
    win: () => mainView().curLevel!.gamevictory(),
  };
  for (const order of orders(Object.keys(happens) as (keyof typeof happens)[])) {
    await UIManager.Instance.showUI(PanelDef.V_ChapterMain, false, (view) => view.setData(record, false, 0));
    await player.until(() => mainView().isPlaying);
    const { curLevel: level } = mainView();
    for (const what of order) {
      await happens[what]();
      await player.wait(0.15);
    }
    for (let i = 0; mainView().curLevel === level || !mainView().isPlaying || app.paused; i++) {
      if (i > 200) throw new Error(`stuck after ${order}`);
      const [button] = reachable(player, ONWARD);
      if (button) await player.tap(button);
      await player.wait(0.1);
    }
  }
  player.close();
});

test('whatever is pressed in whatever order, also while a level ends, the game goes on', { tags: 'long' }, async () => {
  const player = await openPanel('V_ChapterList', {}, { ad: 'watched' });
  const mainView = (): ChapterMainView | null => UIManager.Instance.getUIByName(PanelDef.V_ChapterMain);
  const any = (count: number) => Math.floor(app.host.random() * count);
  const pressed: string[] = [];
  for (let i = 0; i < 800; i++) {
    const level = mainView()?.curLevel;
    const happens = any(12);
    if (level && mainView()!.isPlaying && happens < 3) {
      pressed.push(['won', 'lost', 'late'][happens]);
      if (happens === 2) level.timeFrm = 2.5;
      else level.setGameOver(happens === 0);
    } else {
      // where nothing can be pressed for long, the player is stuck
      await player
        .until(() => reachable(player, [...BUTTONS, TALK]).length || !mainView(), 10)
        .catch(() => {
          throw new Error(`stuck after ${pressed.slice(-10).join(', ')}`);
        });
      const buttons = reachable(player, [...BUTTONS, TALK]);
      pressed.push(buttons[any(buttons.length)] ?? 'enter');
      if (buttons.length) await player.tap(pressed.at(-1)!);
      else {
        const record = ConfigMgr.Instance.getHanziInfoById(LEVEL)!;
        void UIManager.Instance.showUI(PanelDef.V_ChapterMain, false, (view) => view.setData(record, false, 0));
        await player.wait(1);
      }
    }
    await player.wait([0, 0.1, 0.4, 1.5][any(4)]);
  }
  expect(new Set(pressed.filter((name) => name !== TALK)).size).toBe(BUTTONS.length + 4);
  player.close();
});
