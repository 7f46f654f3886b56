import { afterEach, expect, test } from 'vitest';
import { assets, Label } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import type { Player, PlayerOptions } from '#play/Player';
import { cashFor, eKanshuDropType } from './dropTiers.ts';
import type { GameKanShu } from './GameKanShu.ts';
import { VARIANTS } from './HelperShow.ts';

let player: Player;
let view: GameKanShu;
afterEach(() => player?.close());

const TREE = { x: 375, y: 640 };
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const cash = () => PlayerDataMgr.Instance.getGemCount();
const count = () => PlayerDataMgr.Instance.getCutTreeCount();
const level = () => PlayerDataMgr.Instance.getCutTreeLevel();
const { LowEnd, MidRange, HighEnd } = eKanshuDropType;

async function open(records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('V_GameKanShu', records, { ad: 'watched', ...options });
  view = UIManager.Instance.getUIByName(PanelDef.V_GameKanShu)!;
}
async function chop(seconds = 0.6) {
  await player.tap(TREE);
  await player.wait(seconds);
}

test('a tap chops and pays at once, and the back button waits until the wood has landed', async () => {
  await open();
  await player.tap(TREE);
  expect(cash()).toBe(0);
  await player.wait(0.1);
  expect([100, 200, 500]).toContain(cash());
  expect(player.sees('guide_finger')).toBe(false);
  expect(view.progressLabel.text).toBe('1/1000');

  await player.tap('backBtn');
  expect(isOpen(PanelDef.V_GameKanShu)).toBe(true);
  await player.wait(1.3);
  await player.tap('backBtn');
  await player.wait(0.1);
  expect(UIManager.Instance.getUIByName(PanelDef.V_GameKanShu)).toBeNull();
});

test.each([
  [0.1, 3],
  [0.25, 2],
  [0.4, 1],
])('a press of %s s chops at speed %s', async (seconds, pace) => {
  await open();
  view.onPressStart({ location: TREE } as never);
  view.update(seconds);
  view.onPressEnd();
  expect(view.mulripleSpeed).toBe(pace);
});

test('wood pays by its tier and the level of the tree', () => {
  const row = (of: number) => [LowEnd, MidRange, HighEnd].map((tier) => cashFor(tier, of));
  expect([row(0), row(1), row(3)]).toEqual([
    [100, 200, 500],
    [1000, 2000, 5000],
    [3000, 6000, 15000],
  ]);
});

test('a level lasts 1000 cuts, the next one takes a video', async () => {
  await open({ cutTreeCount: 1000 }, { ad: 'closed' });
  await chop();
  expect(view.progressLabel.text).toBe('1001/2000');
  expect(player.sees('upgradeBtn')).toBe(false);
  await chop();
  expect(view.progressLabel.text).toBe('1001/2000');
  expect(player.sees('upgradeBtn')).toBe(true);
  await player.tap('upgradeBtn');
  await player.wait(0.5);
  expect(level()).toBe(0);
  expect(player.sees('upgradeBtn')).toBe(true);
  player.close();

  await open({ cutTreeCount: 1001 });
  await player.tap('upgradeBtn');
  await player.wait(0.5);
  expect(level()).toBe(1);
  expect(player.sees('upgradeBtn')).toBe(false);
  await chop();
  expect(view.progressLabel.text).toBe('1002/2000');
});

test('cuts go on counting when two videos have raised the level beyond them', async () => {
  await open({ cutTreeCount: 1999, cutTreeLevel: 2 });
  expect(player.sees('upgradeBtn')).toBe(true);
  await chop();
  await chop();
  expect(count()).toBe(2001);
  expect(player.sees('upgradeBtn')).toBe(false);
});

test('the fast and the critical tool make a tap three chops of five golden logs, each counted twice', async () => {
  await open({}, { ad: undefined }); // as in a browser: no video, the tools start at once
  await player.tap('jisukankanBtn');
  await player.tap('fufubaojiBtn');
  await chop(1);
  expect(cash()).toBe(15 * 500);
  expect(count()).toBe(30);
  await player.tap('jisukankanBtn');
  await player.wait(61);
  expect(view.toolJiSuAction).toBe(false);
  expect(view.toolFuFuAction).toBe(false);
  await chop(1);
  expect(count()).toBe(31);
});

test('the fast and the auto tool make a tap three chops of six logs', async () => {
  await open();
  view.toolJiSuAction = view.toolAutoAction = true;
  await chop(1);
  expect(count()).toBe(36);
});

test('a video that is not watched leaves the tool as it was', async () => {
  await open({}, { ad: 'closed' });
  await player.tap('zidongkanshuBtn');
  await player.wait(0.6);
  expect(view.toolAutoAction).toBe(false);
  expect(view.zidongkanshuBtn.interactable).toBe(true);
  expect(view.tools.clickAutoBtn).toBe(false);
});

test('the auto tool cuts on while the player is in the hall, until its time is over', { tags: 'long' }, async () => {
  player = await openPanel('V_GameLobby', {}, { ad: 'watched' });
  await player.tap('moneyTreeBtn');
  await player.until(() => isOpen(PanelDef.V_GameKanShu));
  await player.wait(1);
  view = UIManager.Instance.getUIByName(PanelDef.V_GameKanShu)!;
  await player.tap('zidongkanshuBtn');
  await player.wait(1);
  await player.tap('backBtn');
  await player.wait(1);
  const { inGameLobby, leaveMask } = UIManager.Instance.getUIByName(PanelDef.V_GameLobby)!;
  expect(isOpen(PanelDef.V_GameKanShu)).toBe(false);
  expect(GlobalData.KanshuCutting).toBe(true);
  expect(inGameLobby).toBe(true);
  expect(leaveMask.active).toBe(false);
  expect(AudioManager.Instance.bgmName).not.toBe('伐木bgm');
  const before = count();
  await player.wait(10);
  expect(count() - before).toBeGreaterThan(90);

  await player.tap('moneyTreeBtn');
  await player.wait(1.5);
  expect(UIManager.Instance.getUIByName(PanelDef.V_GameKanShu)).toBe(view);
  expect(view.node.active).toBe(true);
  expect(view.backgroundState).toBe(false);
  expect(AudioManager.Instance.bgmName).toBe('伐木bgm');
  await player.tap('backBtn');
  await player.wait(112);
  expect(GlobalData.KanshuCutting).toBe(false);
  expect(view.toolAutoAction).toBe(false);
  const after = count();
  await player.wait(3);
  expect(count()).toBe(after);
  expect(view.kanshuDropFrame.children).toHaveLength(0);
});

test.each(VARIANTS)('the helper strikes all blows of $attack, even unseen', async ({ attack, blows }) => {
  await open();
  const clip = assets.figure('v_gameKanShu/spine/huhu')!.animations[attack];
  const struck = typeof clip === 'string' ? [] : (clip.events ?? []).filter(([, name]) => name === 'attack');
  expect(struck).toHaveLength(blows);

  for (const hidden of [false, true]) {
    const before = count();
    player.host.random = () => (attack === 'attack1' ? 0.9 : 0.1);
    await player.tap('huhudaikanBtn');
    await player.wait(2);
    view.node.active = !hidden;
    await player.wait(5.5);
    view.node.active = true;
    expect(count() - before).toBe(25 * blows);
    expect(view.huhudaikanBtn.interactable).toBe(true);
    expect(player.sees('huhudaikanSpine1')).toBe(false);
  }
});

test('closing the screen ends all tools', async () => {
  await open();
  await player.tap('huhudaikanBtn');
  await player.wait(0.6);
  await player.tap('zidongkanshuBtn');
  await player.wait(2.2);
  UIManager.Instance.closeUI(PanelDef.V_GameKanShu);
  const cuts = count();
  const money = cash();
  await player.wait(5);
  expect(count()).toBe(cuts);
  expect(cash()).toBe(money);
  expect(GlobalData.KanshuCutting).toBe(false);
});

test('the number over a tool tells the seconds that are left', async () => {
  await open();
  await player.tap('jisukankanBtn');
  await player.wait(10);
  const left = view.jisukankanBtn.node.child('seconds').get(Label).text;
  expect(Number(left)).toBeGreaterThanOrEqual(50);
  expect(Number(left)).toBeLessThanOrEqual(51);
});
