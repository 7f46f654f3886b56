import { afterEach, expect, test, vi } from 'vitest';
import { Player } from '#play/Player';
import { listed, type Saved } from '../panels/testing.ts';
import { Global } from '../run/Global.ts';
import { ConstValue } from './ConstValue.ts';
import { GameStorage } from './GameStorage.ts';
import { StorageData } from './StorageData.ts';

const NOW = new Date(2024, 4, 8, 9).getTime();
const RECORDS: Saved = {
  playerLv: 120,
  GemCount: 5e6,
  secretaryList: listed(20),
  firstPlotLadyCompleted: false,
  plotTask: 7,
  mainPlot: 7,
  currEvent: 24,
  otherStoryFinished: listed(true),
  playerLobbyGuideState: listed(true, true, true, true),
  finishShowLeftRightUI: true,
};
const texts = Object.entries(RECORDS).map(([name, value]) => [ConstValue.GAME_NAME + name, StorageData.toText(value)]);
const SAVE = { ...Object.fromEntries(texts), KOWLisNewPlayer: 'false', KOWLgameStep: '3' };

let player: Player;
afterEach(() => player.close());
/** Starts from what the program had written when it ended. */
async function start(save: Record<string, string>, now = NOW): Promise<void> {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  player = await Player.open({ save, now, ad: 'none' });
  await player.until(() => player.sees('upgradeBtn') && !player.sees('TransView'));
}
const owned = async () => {
  const { cash, level } = await player.state();
  return { cash, level };
};

test('cash, level and settings are kept wherever the program ends', async () => {
  await start(SAVE);
  GameStorage.Instance.setMusicSwitchState(false);
  const steps = [
    () => player.tap('touchBg'),
    () => player.tap('upgradeBtn'),
    () => player.until(() => player.sees('normalUpBtn')),
    () => player.wait(0.5),
    () => player.hold('normalUpBtn', 1.3),
    () => player.wait(0.4),
  ];
  const ends: { saved: Record<string, string>; had: unknown }[] = [];
  for (const step of steps) {
    await step();
    ends.push({ saved: player.saved, had: await owned() });
  }
  expect(ends.at(-1)!.had).not.toEqual(ends[0].had);
  for (const { saved, had } of ends) {
    player.close();
    player = await Player.open({ save: saved, now: NOW });
    await player.until(() => Global.isReady);
    expect(await owned()).toEqual(had);
  }
  expect(GameStorage.Instance.getMusicSwitchState()).toBe(false);
});

test('an offline reward that was not claimed is offered again at the next start', async () => {
  await start({ ...SAVE, [`${ConstValue.GAME_NAME}offlineTime`]: String(NOW / 1000 - 7200) });
  await player.until(() => player.sees('UIOfflineReward'));
  await player.wait(12);
  const { saved } = player;
  player.close();
  await start(saved, NOW + 20000);
  await player.until(() => player.sees('UIOfflineReward'));
  await player.wait(1);
  await player.tap('claimBtn');
  await player.wait(7);
  const later = player.saved;
  player.close();
  await start(later, NOW + 40000);
  await player.wait(3);
  expect(player.sees('UIOfflineReward')).toBe(false);
});
