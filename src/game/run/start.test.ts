import { afterEach, expect, test, vi } from 'vitest';
import { app, assets } from '#engine';
import { Player, type PlayerOptions } from '#play/Player';
import { GameStorage } from '../data/GameStorage.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { UIManager } from '../panels/UIManager.ts';
import { Global } from './Global.ts';

let player: Player;
const start = async (options: PlayerOptions = {}) => {
  player = await Player.open(options);
  await player.until(() => Global.isReady && UIManager.Instance.perViewList.length, 10);
  await player.wait(1.5);
  return player;
};
const panels = async () => (await player.state()).panels;
afterEach(() => player.close());

const config = (enterscene: string) => ({
  serverdata: JSON.stringify({ gameconfig: { config: { enterscene, entersceneB: enterscene } } }),
});

test.each([
  ['a new player meets the story', {}, 'V_GamePrologue', 1],
  ['a new player with an unknown entry scene meets the story, too', config('?'), 'V_GamePrologue', 1],
  ['the configuration can lead new players to the lobby', config('游戏大厅'), 'V_GameLobby', 3],
  ['the configuration can lead new players into a mini-game', config('天降水枪'), 'S_MonstAttack', 3],
  ['a returning player goes on in the prologue', { KOWLisNewPlayer: 'false' }, 'V_GamePrologue', 1],
  ['a returning player goes on in the lobby', { KOWLisNewPlayer: 'false', KOWLgameStep: '3' }, 'V_GameLobby', 3],
])('%s', async (_, save, view, step) => {
  await start({ save });
  expect(await panels()).toContain(view);
  expect(GameStorage.Instance.getGameStep()).toBe(step);
  expect(GameStorage.Instance.getIsNewPlayer()).toBe(false);
  expect(app.screen.child('TransView').active).toBe(false);
});

test('a launch option of the host leads new players into the rescue game', async () => {
  vi.stubGlobal('tt', { getLaunchOptionsSync: () => ({ query: { zpd: '1' } }) });
  await start({ save: config('游戏大厅') }).finally(() => vi.unstubAllGlobals());
  expect(await panels()).toContain('S_Zhengjiuruyan');
  expect(GameStorage.Instance.getGameStep()).toBe(3);
});

test('the game starts although information services of the host throw', async () => {
  const fail = () => {
    throw new Error('out of order');
  };
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('tt', { getLaunchOptionsSync: fail, getEnvInfoSync: fail });
  await start({ allowErrors: true }).finally(() => vi.unstubAllGlobals());
  expect(await panels()).toContain('V_GamePrologue');
});

test.each(['first_scene', 'communal1', 'l_loading'])('without "%s" the loading screen stays up', async (missing) => {
  const load = assets.load.bind(assets);
  const lost = vi
    .spyOn(assets, 'load')
    .mockImplementation(async (path) => (path.startsWith(missing) ? null : load(path)));
  player = await Player.open({ allowErrors: true });
  await player.wait(3);
  lost.mockRestore();
  expect(await panels()).toEqual([]);
  expect(app.screen.child('TransView').active).toBe(true);
});

const lobby = { KOWLisNewPlayer: 'false', KOWLgameStep: '3' };

test('popups asked for together open one after the other', async () => {
  await start({ save: lobby });
  const shown: string[] = [];
  for (const key of ['P_Setting', 'P_Bag'] as const)
    void UIManager.Instance.showUI(PanelDef[key], (panel) => {
      expect(UIManager.Instance.readyUI).toBe(PanelDef[key]);
      shown.push(panel.PanelName);
    });
  await player.wait(0.5);
  expect(shown.sort()).toEqual([PanelDef.P_Bag, PanelDef.P_Setting]);
  expect(await panels()).toEqual(expect.arrayContaining(['P_Setting', 'P_Bag']));
});

test('toasts rise one by one, 0.3 s apart', async () => {
  await start({ save: lobby });
  for (const text of ['一', '二', '三']) UIHelp.showTip(text);
  const begun = new Map<string, number>();
  await player.until(() => {
    for (const line of app.screen.findDeep('UItext')?.child('content')?.children ?? [])
      if (line.name === 'TextTip' && line.active && !begun.has(line.name + line.siblingIndex))
        begun.set(line.name + line.siblingIndex, app.time);
    return begun.size === 3;
  });
  const [first, second, third] = [...begun.values()];
  expect(second - first).toBeCloseTo(0.3, 1);
  expect(third - second).toBeCloseTo(0.3, 1);
});

test('a toast can be read before it fades, and makes way for the next one', async () => {
  await start({ save: lobby });
  const lines = () => app.screen.findDeep('UItext')?.child('content')?.children ?? [];
  const clear = () => lines().filter((line) => line.name === 'TextTip' && line.active && line.opacity === 255).length;
  UIHelp.showTip('拥有助理达到12位以上时开放');
  await player.until(clear);
  await player.wait(2.7);
  expect(clear()).toBe(1);
  UIHelp.showTip('钱不足');
  await player.wait(1.1);
  expect(clear()).toBe(1);
  await player.wait(0.9);
  expect(clear()).toBe(0);
});

/** Keys of panels that nothing opens. */
const UNBUILT = [
  'P_LadyInteract_Gift',
  'V_Stall',
  'S_Cxz_GouWu',
  'S_Cxz_YuChang',
  'P_ChapterFail',
  'P_ChapterUnLock',
  'P_KanshuSellPopup',
  'P_KanshuTBoxPopup',
  'P_KanshuRewardPopup',
  'P_CxzGouWuPrice',
  'P_CxzGouWuStepTip',
  'P_CxzGouWuThief',
];
test('every panel opens and closes; a missing one is reported', { tags: 'long' }, async () => {
  await start({ save: lobby, allowErrors: true });
  const ui = UIManager.Instance;
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  for (const key of PanelDef.panels) {
    const path = (PanelDef as unknown as Record<string, string>)[key];
    if (key === 'L_Loading' || key === 'V_GameLobby') continue;
    await ui.showUI(path);
    if (UNBUILT.includes(key)) {
      expect(log.mock.calls.flat()).toContain(`ui获取失败：${path}`);
      expect(player.failures.splice(0), key).not.toEqual([]);
      continue;
    }
    await player.until(() => ui.showingUIByName(path), 5);
    await player.wait(0.1);
    ui.closeUI(path);
    expect(ui.getUIByName(path)).toBeNull();
    expect(player.failures).toEqual([]);
  }
  await player.wait(0.5);
  expect(ui.perViewList).toEqual(['GameLobby']);
  expect(ui.showingUIByName(PanelDef.V_GameLobby)).toBe(true);
});
