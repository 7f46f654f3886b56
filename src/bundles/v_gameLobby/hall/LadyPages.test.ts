import { afterEach, expect, test } from 'vitest';
import { Particles } from '#engine';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { listed } from '#game/panels/testing';
import type { Player } from '#play/Player';
import { lobby, openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

test('a swipe turns one page at a time, shows no edge, and the page stays when the window changes', async () => {
  player = await openLobby({ secretaryList: listed(...Array(9).fill(5)) });
  const places: number[] = [];
  const swipe = async (from: number, to: number) => {
    player.host.events!.down({ id: 0, x: from, y: 900 });
    for (let i = 1; i <= 6; i++) {
      player.host.events!.move({ id: 0, x: from + ((to - from) * i) / 6, y: 900 });
      await player.wait(1 / 60);
      places.push(lobby().pageContent.x);
    }
    player.host.events!.up({ id: 0, x: to, y: 900 });
    await player.wait(0.1);
  };
  for (let i = 0; i < 3; i++) await swipe(600, 200);
  for (let i = 0; i < 3; i++) await swipe(200, 600);
  expect(Math.min(...places)).toBe(0);
  expect(Math.max(...places)).toBeLessThanOrEqual(1000);
  await player.wait(0.5);
  expect(lobby().pageView.index).toBe(1);
  expect(lobby().pageContent.x).toBe(1000);
  player.host.resize(1200, 1334);
  expect(lobby().pageView.index).toBe(1);
  expect(lobby().pageContent.x).toBe(1200);
});

test('a lady who was hired in a popup is welcomed once the hall can be seen', async () => {
  player = await openLobby({ secretaryList: listed(5, 5) });
  const hearts = lobby().washHall.child('hearts').get(Particles);
  await player.tap('employBtn');
  await player.wait(1);
  HaremDataMgr.Instance.setSecretaryListState(3, 1);
  EventCenter.postEvent(EventController.GAME_LADY_UNLOCK_UPDATE);
  await player.wait(0.5);
  expect(hearts.count).toBe(0);
  await player.tap('closeBtn');
  await player.until(() => hearts.count > 0, 1);
});

test('the player is led to a new lady of the lounge, and back to his car', async () => {
  player = await openLobby({ secretaryList: listed(...Array(8).fill(5)) });
  const { touchBg2, pageView } = lobby();
  const hearts = touchBg2.parent!.getAllBelow(Particles).find(({ node }) => node.name === 'hearts')!;
  await player.tap('employBtn');
  await player.wait(1);
  HaremDataMgr.Instance.setSecretaryListState(9, 1);
  EventCenter.postEvent(EventController.GAME_LADY_UNLOCK_UPDATE);
  await player.wait(1);
  expect(pageView.index).toBe(0);
  await player.tap('closeBtn');
  await player.until(() => hearts.count > 0, 2);
  expect(pageView.index).toBe(1);
  await player.until(() => pageView.index === 0, 3);
  await player.wait(3);
  expect(pageView.index).toBe(0);
});
