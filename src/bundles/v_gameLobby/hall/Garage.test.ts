import { afterEach, expect, test } from 'vitest';
import { Sprite } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import type { Player } from '#play/Player';
import { lobby, openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

/** Name of a picture, without the number of its paint. */
const nameOf = (picture: string | null | undefined) => picture?.replace(/.*\/|-\d$/g, '');
const looks = () => [
  nameOf(lobby().waterGun.getBelow(Sprite).picture),
  nameOf(lobby().garage.washingCar!.get(Sprite).picture),
];
async function clean() {
  for (let i = 0; i < 5; i++) await player.tap('touchBg');
  await player.until(() => lobby().garage.afterWashing && lobby().carGarage.children[0]?.x === 0, 5);
  await player.until(() => !lobby().garage.afterWashing, 5);
}

test('titles bring new guns and cars; a title without a picture keeps the last one', async () => {
  player = await openLobby();
  const rows = [1, 49, 50, 100, 150, 200, 300, 400, 500, 600, 700, 800, 900, 4000].map((level) => [
    level,
    lobby().garage.findEffectiveGunInfo(level)!.tool,
    lobby().garage.findEffectiveCarInfo(level)!.car,
  ]);
  expect(rows).toEqual([
    [1, 'gun1', 'car1'],
    [49, 'gun1', 'car1'],
    [50, 'gun2', 'car1'],
    [100, 'gun2', 'car3'],
    [150, 'gun3', 'car3'],
    [200, 'gun3', 'car5'],
    [300, 'gun4', 'car5'],
    [400, 'gun4', 'car9'],
    [500, 'gun5', 'car9'],
    [600, 'gun5', 'car7'],
    [700, 'gun6', 'car7'],
    [800, 'gun6', 'car2'],
    [900, 'gun7', 'car10'],
    [4000, 'gun7', 'car10'],
  ]);
  expect(lobby().garage.findEffectiveCarInfo(-1)).toBeNull();
});

test('a new title changes the gun at once and the car with the next one', async () => {
  player = await openLobby({ playerLv: 98 });
  PlayerDataMgr.Instance.setPlayerLv(60);
  await player.wait(0.1);
  expect(looks()).toEqual(['gun3', 'car1']);
  await clean();
  expect(looks()).toEqual(['gun3', 'car3']);
});

test('a car stands in its place when the player comes back', async () => {
  player = await openLobby();
  const back = async () => {
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
    await player.wait(1);
    return lobby().carGarage.children;
  };
  const car = lobby().garage.washingCar!;
  await player.tap('touchBg');
  expect(await back()).toEqual([car]);
  expect(car.children[0].active).toBe(false);
  // it was driving off when another view came
  for (let i = 0; i < 4; i++) await player.tap('touchBg');
  await player.until(() => car.x > 300, 3);
  const [fresh, ...others] = await back();
  expect(fresh.x).toBe(0);
  expect(fresh.y).toBe(0);
  expect(others).toHaveLength(0);
  expect(fresh.children[0].active).toBe(true);
  await player.wait(3);
  expect(lobby().carGarage.children).toHaveLength(1);
  expect(lobby().garage.afterWashing).toBe(false);
});

test('cars go on coming while the network is away', async () => {
  player = await openLobby({ playerLv: 99 });
  await player.wait(3);
  player.cutNetwork(30);
  for (let i = 0; i < 3; i++) await clean();
  expect(lobby().carGarage.children).toHaveLength(1);
  // also when a new title brings another model
  PlayerDataMgr.Instance.setPlayerLv(1);
  await clean();
  expect(looks()[1]).toBe('car1');
  await player.wait(30);
  await clean();
  expect(looks()[1]).toBe('car3');
});
