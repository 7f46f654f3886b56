// The game may be ended between any two writes to the save. So what the player gets is saved before what he gives for it.
import { afterEach, expect, test, vi } from 'vitest';
import { ConstValue } from '#game/data/ConstValue';
import { listed, openPanel, type Saved } from '#game/panels/testing';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

const OWNED = { lock: true, income: 500 };
test.each<[panel: string, records: Saved, button: string, gets: string, gives: string]>([
  ['P_Trade', { GemCount: 1e9 }, 'item1/buyBtn', 'industryList', 'GemCount'],
  ['P_Trade', { industryList: listed(OWNED) }, 'incomeBtn', 'GemCount', 'industryList'],
  ['P_Lady', { GemCount: 1e9, secretaryList: listed(1) }, 'upLevel', 'secretaryList', 'GemCount'],
  ['P_OnlineReward', { onlineTime: 1e4 }, 'item1/card/claimBtn', 'GemCount', 'onlineReward'],
  ['P_OfflineReward', { offlineReward: 500, offlineSeconds: 700 }, 'claimBtn', 'GemCount', 'offlineReward'],
])('%s with %j: tapping %s saves %s before %s', async (panel, records, button, gets, gives) => {
  player = await openPanel(panel, records, { save: { lastLaunchDate: '2024/5/8' } }); // no new day
  await player.wait(0.5);
  const saving = vi.spyOn(player.host.storage, 'set');
  await player.tap(button);
  const saved = saving.mock.calls.map(([key]) => key.slice(ConstValue.GAME_NAME.length));
  expect(saved.filter((name) => name === gets || name === gives).slice(0, 2)).toEqual([gets, gives]);
});
