import { afterEach, expect, test, vi } from 'vitest';
import { app } from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { listed } from '#game/panels/testing';
import type { Player } from '#play/Player';
import { lobby, openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

/** Left and right end of what she says, in the design. */
const ends = (name: string) => {
  const { x, width } = player.find(name)[0].worldBox();
  return [x, x + width];
};

test('a lady’s words stay in her room, and wait until she is seen', async () => {
  player = await openLobby({ secretaryList: listed(...Array(9).fill(5)) });
  const { pageView, talk } = lobby();
  EventCenter.postEvent(EventController.GAME_RED_DOT_NOTIFY, { type: eRedDotType.Employ, display: true });
  EventCenter.postEvent(EventController.GAME_LADY_EMPLOY_UPGRADE_STATE);
  await player.wait(0.1);
  await player.tap('touchBg');
  expect(player.sees('ladyTipLove'), 'a quick tap leaves the heart').toBe(true);
  await player.wait(0.6);
  await player.slide('touchBg', 270, 0);
  await player.wait(0.5);
  expect(pageView.index).toBe(1);
  expect(talk.employLadyTiping).toBe(true);
  expect(ends('ladyTipLove/love')[0]).toBeGreaterThan(750);
  await player.slide('touchBg2', -270, 0);
  await player.wait(0.7);
  const [left, right] = ends('bubble');
  expect(talk.employLadyTiping).toBe(false);
  expect(left).toBeGreaterThan(112);
  expect(right).toBeLessThan(638);
});

test.each([2, 4, 16])('with %i ladies, nobody’s words lie under the side buttons', async (hired) => {
  player = await openLobby({ secretaryList: listed(...Array(hired).fill(5)) });
  const speakers = Math.min(hired, 4) + (hired > 14 ? 1 : 0);
  for (let i = 0; i < speakers; i++) {
    const chance = vi.spyOn(app.host, 'random').mockReturnValue(i / speakers);
    EventCenter.postEvent(EventController.GAME_RED_DOT_NOTIFY, { type: eRedDotType.Employ, display: true });
    EventCenter.postEvent(EventController.GAME_LADY_EMPLOY_UPGRADE_STATE);
    chance.mockRestore();
    await player.wait(0.7);
    const heart = ends('ladyTipLove/love');
    await player.tap('touchBg');
    await player.wait(0.7);
    for (const [left, right] of [heart, ends('bubble')]) {
      expect(left).toBeGreaterThan(112);
      expect(right).toBeLessThan(638);
    }
    await player.until(() => !lobby().talk.curLadyLove, 12);
  }
});
