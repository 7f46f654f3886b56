// Plays all levels in one game, as a player meets them: each is lost, restarted and won, and the win leads to the next.
// The ends are only reported. With JOURNEY=1 the levels are also played, by their own tests: half a minute.
import { afterAll, describe, expect, test, vi } from 'vitest';
import { app, Label, type Node, sound } from '#engine';
import { HeadlessHost } from '#engine/host/headless';
import { GameStorage } from '#game/data/GameStorage';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { PlatformMgr } from '#game/platform/PlatformMgr';
import type { TestPlatform } from '#game/platform/TestPlatform';
import type { Player, PlayerOptions } from '#play/Player';
import levels from '../bundles/res/json/hanzi_levelconfig.json';
import { recordEnds } from './common/testing.ts';
import { isBuilt } from './index.ts';

const WON = 'level_game_win';
const LOST = 'level_game_fail';
const PAGE = 6;
let player: Player;
let close = () => {};
/** The level that was played last, and how it ended. */
let last = { id: 0, ends: [] as string[] };
const listener = {};
let listed = 0;

const mainView = () => UIManager.Instance.getUIByName(PanelDef.V_ChapterMain);
const sees = (panel: string) => UIManager.Instance.showingUIByName(panel);
const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);

async function press(button: string) {
  await player.until(() => player.sees(button));
  await player.wait(0.8);
  await player.tap(button);
}
async function atList() {
  await player.until(() => sees(PanelDef.V_ChapterList) && !mainView());
  await player.wait(1.2);
  listed ||= count(app.scene);
  // cards have more parts than others; a level has hundreds
  expect(count(app.scene) - listed).toBeLessThan(20);
}
async function enter(id: number) {
  const page = `${Math.ceil(id / PAGE)}/`;
  while (!player.find('pageLbl')[0].get(Label).text.startsWith(page)) await press('nextBtn');
  await player.wait(0.6);
  const { title } = levels[id - 1];
  const card = player.find('ChapterItem').find((item) => item.childDeep('nameLbl').get(Label).text === title)!;
  await player.tap(card);
}
async function leave() {
  if (last.ends[0] !== WON) await player.tap('backBtn');
  await press('closeBtn');
  await atList();
}
async function reach(id: number) {
  if (last.ends[0] === LOST && last.id === id) await player.wait(1.7);
  else {
    if (last.ends[0] === WON && id === last.id + 1) await press('onNextBtn');
    else {
      await (last.id ? leave() : atList());
      await enter(id);
    }
    if (levels[id - 1].leveltype === 3) await press('verifyBtn');
  }
  await player.until(
    () => mainView()?.data?.id === id && mainView()!.curLevel?.node.active && !player.sees('UILoading'),
  );
  await player.wait(0.05);
}
/** Goes on in the running game where a test asks for a new one. */
async function playLevel(name: string, { ad = 'watched' }: PlayerOptions = {}) {
  if (!player) {
    player = await openPanel('V_ChapterList', {}, { ad });
    close = player.close.bind(player);
    player.close = () => {};
  }
  (PlatformMgr.Instance().platform as TestPlatform).ad = ad;
  GameStorage.Instance.setSoundSwitchState(true);
  HanZiDataMgr.Instance.IsRandomChoose = false;
  const dice = new HeadlessHost();
  player.host.random = () => dice.random();
  const { id } = levels.find(({ prefab }) => prefab === name)!;
  await reach(id);
  app.screen.offTarget(listener);
  const heard = recordEnds(listener);
  last = { id, ends: heard.ends };
  return {
    player,
    ends: heard.ends,
    get isSaved() {
      return heard.isSaved;
    },
    get level() {
      return mainView()!.curLevel!;
    },
  };
}
vi.mock('./common/testing.ts', async (actual) => ({
  ...(await actual<object>()),
  playLevel: (...level: Parameters<typeof playLevel>) => playLevel(...level),
}));

describe('all levels in one game', { tags: 'long' }, () => {
  afterAll(async () => {
    await leave(); // no nodes of the levels are left over
    close();
  });
  for (const { id, prefab, title } of levels.filter((level) => isBuilt(level.prefab))) {
    test(`${id} ${title} begins with the same music after a loss`, async () => {
      const heard: boolean[] = [];
      for (const type of [LOST, WON]) {
        const { level } = await playLevel(prefab);
        heard.push(sound.musicPlaying);
        await player.wait(12);
        level.node.dispatch({ type, bubbles: true });
      }
      expect(heard[0]).toBe(heard[1]);
    });
    // the two with gems share a folder, and are a matter of luck
    if (process.env.JOURNEY && id > 2) describe(prefab, () => import(`./${prefab}/level.test.ts`).then(() => {}));
  }
});
