import { afterEach, expect, test } from 'vitest';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { listed } from '#game/panels/testing';
import { AudioManager } from '#game/sound/AudioManager';
import type { Player } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import { lobby, openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

const CAR = { x: 300, y: 850 };
const cash = () => PlayerDataMgr.Instance.getGemCount();
const mud = () => lobby().garage.washingCar!.children.filter((part, i) => i < 5 && part.active && !part.tag);
async function tap(rest = 0.6) {
  await player.tap(CAR);
  await player.wait(rest);
}

test('five taps clean a car; until the next one has come taps pay and wash nothing', async () => {
  player = await openLobby();
  const before = cash();
  const first = lobby().garage.washingCar;
  for (const left of [4, 3, 2, 1, 0]) {
    await tap(0.1);
    expect(mud()).toHaveLength(left);
  }
  expect(lobby().garage.afterWashing).toBe(true);
  await tap();
  await tap();
  expect(lobby().garage.washCount).toBe(0);
  expect(lobby().chests.clickCount).toBe(7);
  expect(cash() - before).toBeCloseTo(7 * PlayerFormula.getClickOnceEarnings());
  await player.until(() => !lobby().garage.afterWashing, 3);
  expect(lobby().carGarage.children).toHaveLength(1);
  expect(mud()).toHaveLength(5);
  await tap();
  expect(mud()).toHaveLength(4);
  expect(lobby().garage.washingCar === first || !first!.parent).toBe(true);
});

test('a tap washes off the mud nearest to the finger, and the water hits it', async () => {
  player = await openLobby();
  const clumps = mud();
  for (const one of [3, 0, 4, 2, 1]) {
    const { x, y } = toPicture(clumps[one].toWorld());
    await player.tap({ x: x + 12, y });
    expect(mud()).not.toContain(clumps[one]);
    await player.until(() => player.sees('waterdrop'), 1);
    const hit = toPicture(player.find('waterdrop')[0].toWorld());
    expect(Math.hypot(hit.x - x, hit.y - y)).toBeLessThan(25);
    await player.wait(0.5);
  }
});

test('water that comes when the car has left hits the floor', async () => {
  player = await openLobby();
  for (let i = 0; i < 5; i++) await tap(0.1);
  await player.until(() => lobby().carGarage.children[0].x > 300, 4);
  await player.tap(CAR);
  await player.until(() => player.sees('waterdrop'), 1);
  expect(toPicture(player.find('waterdrop')[0].toWorld()).y).toBeGreaterThan(950);
  expect(player.sees('paomo')).toBe(false);
});

test.each([
  ['quick taps', {}],
  ['taps while the robot works', { autoClickTime: 200 }],
])('%s: no amount lies on another one or under a button', async (_, records) => {
  player = await openLobby({ playerLv: 300, ...records });
  for (let i = 0; i < 9; i++) {
    await player.tap({ x: i % 2 ? 260 : 520, y: 880 });
    const boxes = player.find('MoneyTipView').map((tip) => tip.worldBox());
    for (const [k, one] of boxes.entries()) {
      expect(one.x).toBeGreaterThan(90);
      expect(one.x + one.width).toBeLessThan(660);
      for (const other of boxes.slice(k + 1))
        expect(Math.abs(one.x - other.x) > one.width * 0.9 || Math.abs(one.y - other.y) > one.height * 0.7).toBe(true);
    }
    await player.wait(0.1);
  }
});

test('a tap is paid and answered before the next frame', async () => {
  player = await openLobby();
  const before = cash();
  const lift = player.press(CAR);
  expect(cash()).toBeGreaterThan(before);
  expect(player.find('GlobalGold')).toHaveLength(3);
  lift();
});

test('quick taps bring their own music and three jets, a pause ends both', async () => {
  player = await openLobby();
  let counted = 0;
  EventCenter.regisEvent(EventController.GAME_LOOP_TASK_FINISHED_STATE, () => counted++, player);
  const steps: [rest: number, jets: number, music: string, counted: number][] = [
    [0.1, 1, 'bgm', 0],
    [0.1, 1, 'bgm', 2],
    [0.1, 1, 'bgm', 4],
    [0.1, 3, '节奏', 6],
    [0.6, 3, 'bgm', 8],
    [0.6, 1, 'bgm', 10],
  ];
  for (const [rest, jets, music, tasks] of steps) {
    await tap(rest);
    expect(lobby().wash.waterSprayingFre).toBe(jets);
    expect(AudioManager.Instance.bgmName).toBe(music);
    expect(counted).toBe(tasks);
    expect(lobby().acoustics.active).toBe(music === '节奏');
  }
});

test('the music of quick taps ends when the player leaves the lobby', async () => {
  player = await openLobby();
  for (let i = 0; i < 5; i++) await tap(0.1);
  await player.tap('moneyTreeBtn');
  await player.wait(3);
  expect(AudioManager.Instance.bgmName).toBe('伐木bgm');
});

test('no hand invites the player to wash while the car is out of sight', async () => {
  player = await openLobby({ secretaryList: listed(...Array(9).fill(5)) });
  await player.slide('touchBg', 300, 0);
  await player.wait(12);
  expect(lobby().pageView.index).toBe(1);
  expect(lobby().leavePrompt.opacity).toBe(0);
  EventCenter.postEvent(EventController.GAME_HOME_HOUSE_UPDATE);
  await player.wait(6);
  expect(lobby().pageView.index).toBe(0);
});

test('after ten idle seconds a hand invites the player to wash, but not while the robot works', async () => {
  player = await openLobby();
  await tap();
  await player.wait(9);
  expect(lobby().leavePrompt.opacity).toBe(0);
  await player.wait(1);
  expect(lobby().leavePrompt.opacity).toBe(255);
  await tap(0);
  expect(lobby().leavePrompt.opacity).toBe(0);
  PlayerDataMgr.Instance.setPlayerAutoClickTime(60);
  await player.wait(12);
  expect(lobby().leavePrompt.opacity).toBe(0);
});
