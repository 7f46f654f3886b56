import { afterEach, expect, test } from 'vitest';
import { app } from '#engine';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player, Target } from '#play/Player';
import { middleInPicture } from '#play/visibleNodes';
import type { plotGame_DefeatWFG } from './plotGame_DefeatWFG.ts';

let player: Player;
afterEach(() => player.close());

const HERE = PanelDef.V_plotGame_DefeatWFG;
const scene = (): plotGame_DefeatWFG => UIManager.Instance.getUIByName(HERE)!;
const isOpen = (path = HERE) => UIManager.Instance.showingUIByName(path);
const event = () => PlotDataMgr.Instance.CurrEvent;

const enter = async ({ replay = false, soundOn = true } = {}) => {
  const story = { plotTask: 5, currEvent: eEventNum.Task5_2 };
  const save = { KOWLsoundSwitchState: `${soundOn}` };
  player = await openPanel('V_GameLobby', story, { save });
  if (replay) void UIManager.Instance.showUI(HERE, true, (panel) => panel.setOpenTypeIsTrue());
  else await player.tap('mainLineBtn');
  await player.until(() => player.sees('set/people') && player.sees('finger'));
};
const place = async (who: string, where: Target = `${who}_shadow`) => {
  await player.drag(`box/${who}`, where);
  await player.wait(0.3);
};
const tapWhenThere = async (target: string) => {
  await player.until(() => player.sees(target));
  if (target === 'photo') await player.tap(target); // too early: nobody has seen it yet
  await player.wait(1);
  const { hand } = scene();
  if (hand.active) expect(hand.toWorld()).toEqual(player.find(target)[0].toWorld());
  await player.tap(target);
};
const clues = () => scene().itemList.filter(({ wenhao }) => !wenhao.active).length;

test('a portrait stays only on its own outline, and the first outline that it touches decides', async () => {
  await enter();
  const { iconArr, role_shadowList: outlines } = scene();
  await place('boy', 'man_shadow');
  await place('man', { x: 375, y: 300 });
  expect(iconArr.map(({ active, x, y }) => [active, x, y])).toEqual([
    [true, 0, 0],
    [true, 0, 0],
    [true, 0, 0],
  ]);
  // over the hero's outline and the mother's: the hero comes first
  const [hero, , mother] = outlines.map((outline) => outline.worldBox());
  iconArr[2].width = mother.x - hero.x;
  await player.drag('box/old', { x: (hero.x + hero.width + mother.x) / 2, y: 900 });
  await player.wait(0.3);
  expect(outlines.map(({ active }) => active)).toEqual([true, true, true]);
  iconArr[2].width = 100;
  for (const who of ['old', 'boy', 'man']) await place(who);
  await player.until(() => player.sees('boyClick'));
  expect(scene().roleList.map(({ node }) => node.active)).toEqual([true, true, true, false, false]);
});

test('a portrait is also taken by the edge of its card, and by its name', async () => {
  await enter();
  const { x, y } = middleInPicture(scene().iconArr[0].worldBox());
  for (const grip of [
    { x: x - 60, y },
    { x, y: y + 66 },
  ]) {
    player.host.events!.down({ id: 0, ...grip });
    player.host.events!.move({ id: 0, x: grip.x + 40, y: grip.y });
    await player.wait(0.1);
    expect(middleInPicture(scene().iconArr[0].worldBox()).x).toBeCloseTo(x + 40);
    player.host.events!.up({ id: 0, x: grip.x + 40, y: grip.y });
    await player.wait(0.6);
  }
});

test.each([
  { soundOn: true, replay: false },
  { soundOn: false, replay: true },
])('five taps lead to the end of the scene, which continues the story unless it is a replay: %o', async (options) => {
  await enter(options);
  for (const who of ['man', 'old', 'boy']) await place(who);
  for (const [found, target] of ['boyClick', 'set/old', 'photo', 'set/man', 'set/xs'].entries()) {
    await tapWhenThere(target);
    expect(scene().currSceneState).toBe([1, 2, 2, 3, 4][found]);
    expect(clues()).toBe([0, 1, 1, 2, 3][found]);
  }
  expect(event()).toBe(eEventNum.Task5_2);
  await player.until(() => !isOpen());
  await player.until(() => isOpen(PanelDef.V_GameLobby));
  expect(event() > eEventNum.Task5_2).toBe(!options.replay);
});

test('with sound off a line lasts as long as its voice would, but three seconds at least', async () => {
  await enter({ soundOn: false });
  const secondsOf = async (clip: string) => {
    const begin = app.time;
    let isOver = false;
    void scene()
      .stage.voice(clip)
      .then(() => (isOver = true));
    await player.until(() => isOver);
    return app.time - begin;
  };
  expect(await secondsOf('6')).toBeCloseTo(3, 1);
  expect(await secondsOf('7')).toBeGreaterThan(4);
});
