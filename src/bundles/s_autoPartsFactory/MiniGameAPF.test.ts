import { afterEach, expect, test, vi } from 'vitest';
import { app, assets, gameClock, Label, type Point } from '#engine';
import { RigidBody } from '#engine/physics';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { GlobalData } from '#game/data/GlobalData';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { delayPanel, openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player, PlayerOptions } from '#play/Player';
import { APFCarPart } from './APFCarPart.ts';
import { carParts } from './carPart.prefab.ts';
import { CarPartTypeNames, nextTier } from './carParts.ts';
import type { MiniGameAPF } from './MiniGameAPF.ts';
import { FLOOR } from './places.ts';
import { lyingParts } from './tools.ts';

let player: Player;
let view: MiniGameAPF;
afterEach(() => player?.close());

const scene = () => UIManager.Instance.getUIByName(PanelDef.S_MiniGameAPF)!;
const isOpen = (popup: string) => UIManager.Instance.showingUIByName(popup);
async function open(records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('S_MiniGameAPF', records, options);
  view = scene();
}
function put(tier: number, place: Point): APFCarPart {
  const part = carParts[CarPartTypeNames[tier - 1]]().get(APFCarPart);
  part.enter(view.colliderWarehouse, place);
  return part;
}
const onFloor = (x: number, up = 60): Point => ({ x, y: FLOOR + up });
/** Tiers in the bin, the largest first. */
const tiers = () => lyingParts(view.colliderWarehouse).map((part) => part.curCarPart + 1);
const held = () => view.colliderWarehouse.getAllBelow(APFCarPart).filter((part) => part.isHeld);
const choose = async (button: string) => {
  await player.tap('pause');
  await player.until(() => isOpen(PanelDef.P_APFGamePause));
  await player.wait(0.6);
  await player.tap(button);
  await player.wait(0.6);
};

test.each([
  [1, '1111111111'],
  [2, '1111111111'],
  [3, '1111112222'],
  [4, '1111122222'],
  [5, '1112222233'],
  [6, '1112222334'],
  [13, '1112222334'],
])('a player who has reached tier %i gets parts of tiers %s', (highest, expected) => {
  const digits = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
  expect(digits.map((digit) => nextTier(highest, digit)).join('')).toBe(expected);
});

test('equal parts that touch become one of the next tier, one pair at a time', async () => {
  await open();
  // both pairs touch at the same moment
  for (const x of [-200, 200]) for (const up of [40, 130]) put(1, onFloor(x, up));
  await player.until(() => tiers().length === 3, 2);
  await player.wait(0.1);
  expect(tiers()).toHaveLength(3);
  await player.wait(1);
  expect(tiers()).toEqual([2, 2]);
  expect(view.curGameScore).toBe(20);
  expect(view.scoreLabel.text).toBe('20');
  expect(GlobalData.SynthesisHighestCarPart).toBe(2);
});

test("golden cars don't merge, and neither does the part on the crane", async () => {
  await open();
  const start = view.crane.curCarPart!;
  put(1, { x: start.x + 60, y: start.y + 10 });
  put(13, onFloor(-130, 140));
  put(13, onFloor(130, 400));
  await player.wait(2);
  expect(tiers()).toEqual([13, 13, 1]);
  expect(view.curGameScore).toBe(0);
  expect(held()).toHaveLength(1);
  expect(view.crane.curCarPart).toBe(start);
});

test('the crane stays inside the bin, and a part let go beside the bin falls into it', async () => {
  await open();
  const { y } = view.crane.curCarPart!;
  await player.drag({ x: 375, y: 600 }, { x: 749, y: 700 });
  const [fallen] = lyingParts(view.colliderWarehouse);
  expect(fallen.node.x).toBeCloseTo(335, 0);
  // nothing to aim with until the next one comes
  await player.tap({ x: 100, y: 600 });
  expect(held()).toHaveLength(0);
  expect(view.guideLine.active).toBe(false);
  await player.wait(2.2);
  expect(held()).toHaveLength(1);
  expect(view.crane.curCarPart!.y).toBe(y);
  await player.tap({ x: 2, y: 600 });
  await player.wait(1.5);
  expect(tiers()).toEqual([1, 1]);
  for (const { node } of lyingParts(view.colliderWarehouse)) expect(Math.abs(node.x)).toBeLessThan(340);
});

test('a phone call drops nothing, and neither does a thumb at the side that gives way to a finger', async () => {
  await open();
  const part = view.crane.curCarPart;
  player.press({ x: 500, y: 700 });
  await player.wait(0.5);
  await player.sleep(20);
  expect(view.crane.curCarPart).toBe(part);
  player.press({ x: 10, y: 700 });
  await player.wait(0.6);
  player.press({ x: 500, y: 700 }, 1);
  expect(view.crane.curCarPart).toBe(part);
  expect(part?.x).toBeCloseTo(125);
});

test('a restart costs stamina and nothing else', async () => {
  await open({ APFStamina: 1 });
  put(5, onFloor(0, 100));
  view.addScore(50);
  for (const left of ['0/6', '0/6']) {
    await choose('restart');
    expect(view.staminaLabel.text).toBe(left);
    expect(tiers()).toEqual([5]);
    expect(held()).toHaveLength(1);
    expect(view.curGameScore).toBe(50);
  }
  await player.drag({ x: 375, y: 600 }, { x: 200, y: 600 });
  await choose('restart');
  await player.wait(3);
  expect(held()).toHaveLength(1);
});

test('a tool comes from stock or costs a video, and is not used up when it has nothing to do', async () => {
  await open({ toolSDCCount: 2 }, { ad: 'watched' });
  const count = () => player.find('tool_sdc/redDot/count')[0].get(Label).text;
  await player.tap('tool_sdc');
  await player.wait(0.6);
  expect(count()).toBe('2');
  expect(player.sees('tool_sdc/video')).toBe(false);
  expect(player.sees('tool_zd/video')).toBe(true);
  put(2, onFloor(-300));
  put(2, onFloor(300));
  put(1, onFloor(-100));
  put(4, onFloor(100, 80));
  await player.tap('tool_sdc');
  await player.wait(0.6);
  expect(count()).toBe('1');
  expect(tiers()).toEqual([4, 3, 1]);
  await player.tap('tool_xpc');
  await player.wait(0.6);
  expect(tiers()).toEqual([4, 3]);
  expect(GameDataMgr.Instance.getToolXPCCountState()).toBe(0);
  await player.tap('tool_zd');
  await player.wait(0.6);
  expect(tiers()).toEqual([4]);

  vi.spyOn(DataCtrl, 'watchVideo').mockImplementationOnce((answer) => {
    UIManager.Instance.closeUI(PanelDef.S_MiniGameAPF);
    answer(true);
  });
  await player.tap('tool_xpc');
  expect(GameDataMgr.Instance.getToolXPCCountState()).toBe(1);
});

test('without a whole video a tool does nothing', async () => {
  await open({}, { ad: 'closed' });
  put(1, onFloor(0));
  await player.tap('tool_xpc');
  await player.wait(1);
  expect(tiers()).toEqual([1]);
});

test('leaving in the middle of a merge leads to the lobby and blocks no later merge', async () => {
  await open();
  const back = vi.fn();
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, back, player);
  await player.tap('pause');
  await player.until(() => isOpen(PanelDef.P_APFGamePause));
  await player.wait(0.6);
  put(1, onFloor(0, 39));
  put(1, onFloor(76, 39));
  await player.until(() => GlobalData.SynthesisCarParting, 1);
  await player.tap('backLobby');
  expect(scene()).toBeNull();
  expect(back).toHaveBeenCalledTimes(1);
  expect(GlobalData.SynthesisCarParting).toBe(false);
  await player.until(() => isOpen(PanelDef.V_GameLobby), 10);
});

test('a full bin ends the run, unless a video makes room', async () => {
  await open({}, { ad: 'watched' });
  view.curGameLevel = 7; // only a golden car wins it
  const fill = () => {
    for (let row = 0; row < 7; row++)
      for (const x of [-240, 0, 240]) put(row % 2 ? 9 : 7, { x, y: FLOOR + 130 + row * 60 });
  };
  fill();
  await player.until(() => isOpen(PanelDef.P_APFGameFail), 12);
  await player.wait(0.6);
  const before = tiers().length;
  await player.tap('relive');
  await player.wait(1.5);
  expect(isOpen(PanelDef.P_APFGameFail)).toBe(false);
  expect(held()).toHaveLength(1);
  expect(tiers().length).toBeLessThan(before);
  fill();
  await player.until(() => isOpen(PanelDef.P_APFGameFail), 12);
  await player.wait(0.6);
  await player.tap('quit');
  expect(scene()).toBeNull();
});

test('the run goes on if the player makes room while the popup of the full bin loads', async () => {
  await open();
  const part = put(1, { x: 200, y: view.brim.y + 50 });
  part.node.get(RigidBody).type = 'static';
  vi.spyOn(assets, 'preload').mockImplementationOnce(() => gameClock.wait(1.8));
  await player.until(() => UIManager.Instance.readyUI === PanelDef.P_APFGameFail, 4);
  part.node.destroy();
  await player.wait(3);
  expect(isOpen(PanelDef.P_APFGameFail)).toBe(false);
});

test('after a video has made room, the best part, which stays, gets time to fall', async () => {
  await open({}, { ad: 'watched' });
  const body = put(12, { x: 200, y: view.brim.y + 150 }).node.get(RigidBody);
  body.type = 'static';
  await player.until(() => isOpen(PanelDef.P_APFGameFail), 4);
  await player.wait(3);
  await player.tap('relive');
  await player.until(() => !isOpen(PanelDef.P_APFGameFail));
  body.type = 'dynamic';
  await player.wait(1.5);
  expect(isOpen(PanelDef.P_APFGameFail)).toBe(false);
  expect(tiers()).toEqual([12]);
});

test('a golden car wins: the popup offers tools for videos, and the car is gone in the next level', async () => {
  await open({}, { ad: 'watched' });
  put(12, onFloor(-100, 110));
  put(12, onFloor(-60, 330));
  await player.until(() => isOpen(PanelDef.P_APFGameWin), 5);
  await player.wait(0.6);
  expect(view.curGameScore).toBe(50000);
  expect(tiers()).toEqual([13]);
  await player.tap('APFPopupGameWin/content/tool_zdCard/tool_zd');
  await player.wait(0.6);
  expect(GameDataMgr.Instance.getToolZDCountState()).toBe(1);
  await player.tap('nextLevel');
  await player.wait(0.5);
  expect(tiers()).toEqual([]);
  expect(view.curGameLevel).toBe(2);
  expect(isOpen(PanelDef.P_APFGameWin)).toBe(false);
});

test('each level is won by the next larger part, which stays in the bin', async () => {
  await open();
  const seats = () => [put(6, onFloor(-110, 110)), put(6, onFloor(110, 110))];
  const win = async () => {
    await player.until(() => isOpen(PanelDef.P_APFGameWin), 5);
    await player.wait(0.6);
    await player.tap('nextLevel');
    await player.wait(0.6);
  };
  seats();
  await win();
  expect(tiers()).toEqual([7]);
  view.colliderWarehouse.getAllBelow(APFCarPart)[0].node.x = 300;
  seats();
  await win();
  expect(tiers()).toEqual([8]);
  expect(view.curGameLevel).toBe(3);
});

test('a hammer that forges the next part at once wins both levels, with one popup', async () => {
  await open({ toolSDCCount: 1 });
  put(6, onFloor(-110, 110));
  put(6, onFloor(110, 110));
  await player.until(() => tiers()[0] === 7, 5);
  await player.tap('tool_sdc');
  await player.until(() => isOpen(PanelDef.P_APFGameWin), 5);
  expect(tiers()).toEqual([8]);
  await player.wait(2);
  await player.tap('nextLevel');
  await player.wait(2);
  expect(isOpen(PanelDef.P_APFGameWin)).toBe(false);
  expect(view.curGameLevel).toBe(3);
});

test('whoever pauses while the popup of his golden car loads gets it afterwards', async () => {
  await open();
  delayPanel(PanelDef.P_APFGameWin);
  put(12, onFloor(-100, 110));
  put(12, onFloor(-60, 330));
  await player.until(() => UIManager.Instance.requests.isAsked(PanelDef.P_APFGameWin), 5);
  await player.tap('pause');
  await player.wait(3);
  expect([PanelDef.P_APFGamePause, PanelDef.P_APFGameWin].map(isOpen)).toEqual([true, false]);
  UIManager.Instance.closeUI(PanelDef.P_APFGamePause);
  await player.until(() => isOpen(PanelDef.P_APFGameWin), 5);
});

test('a full bin ends no run while the popup of the golden car loads or is open', async () => {
  await open();
  put(12, onFloor(-100, 110));
  put(12, onFloor(-60, 330));
  await player.until(() => tiers()[0] === 13, 5);
  const body = put(1, { x: 200, y: view.brim.y + 50 }).node.get(RigidBody);
  body.type = 'static';
  vi.spyOn(assets, 'preload').mockImplementationOnce(() => gameClock.wait(1.8));
  await player.until(() => isOpen(PanelDef.P_APFGameWin), 5);
  await player.wait(2.5);
  await player.tap('nextLevel');
  body.type = 'dynamic';
  await player.wait(1.5);
  expect(isOpen(PanelDef.P_APFGameFail)).toBe(false);
  expect(isOpen(PanelDef.P_APFGameWin)).toBe(false);
});

test('the prize of the wheel is saved before the wheel stops', async () => {
  await open({}, { ad: 'watched' });
  await player.tap('lottery');
  await player.until(() => isOpen(PanelDef.P_APFGameLottery));
  await player.wait(0.6);
  vi.spyOn(app.host, 'random').mockReturnValue(0.99);
  await player.tap('APFPopupGameLottery/content/lottery');
  await player.wait(0.6);
  await player.tap('closeBtn');
  expect(GameDataMgr.Instance.getToolSDCCountState()).toBe(3);
  expect(player.sees('tool_sdc/video')).toBe(false);
});

test('a fallen part comes to rest near where it landed', async () => {
  await open();
  await player.drag({ x: 375, y: 600 }, { x: 500, y: 600 });
  await player.wait(3.5);
  const [{ node }] = lyingParts(view.colliderWarehouse);
  expect(Math.abs(node.x - 125)).toBeLessThan(90);
  expect(Math.abs(node.get(RigidBody).angularVelocity)).toBeLessThan(10);
});
