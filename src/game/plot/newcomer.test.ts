import { afterEach, expect, test } from 'vitest';
import { Newcomer } from '../../../tools/play/Newcomer.ts';
import { Player, type PlayerOptions } from '../../../tools/play/Player.ts';
import { HaremDataMgr } from '../data/HaremDataMgr.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';

let player: Player;
afterEach(() => player.close());

const QUIET = { KOWLsoundSwitchState: 'false', KOWLmusicSwitchState: 'false' };
/** Saved fields that tell how far he has come. */
const PROGRESS = /gameStep|currEvent|plotTask|firstPlotLady|secretaryList|LobbyGuideState|LeftRightUI|playerLv$/i;
const progress = () => JSON.stringify(Object.entries(player.saved).filter(([key]) => PROGRESS.test(key)));
/** The whole menu lies open. */
const arrived = () => PlayerDataMgr.Instance.getFinishLRUIState() && player.sees('signInBtn');

interface Habits extends PlayerOptions {
  /** Seconds between two touches. */
  pause: number;
  likes?: RegExp;
  /** Closes the game after every touch that brought him on. */
  closes?: boolean;
}
async function playOn({ pause, likes, closes, ...options }: Habits): Promise<Newcomer> {
  player = await Player.open({ ad: 'none', ...options });
  const newcomer = new Newcomer(player, likes);
  for (let touches = 0; !arrived(); touches++) {
    if (touches > 500) throw new Error(`he is lost: ${newcomer.story.slice(-12).join(', ')}`);
    const before = progress();
    await newcomer.act();
    await player.wait(pause);
    if (!closes || progress() === before) continue;
    const { saved } = player;
    player.close();
    newcomer.player = player = await Player.open({ ...options, save: saved });
  }
  return newcomer;
}

test.each<[string, Habits]>([
  ['quickly, with sound', { pause: 0.3 }],
  ['slowly, in silence, with water balloons', { pause: 2.5, save: QUIET, likes: /玻璃|毛衣|杀虫剂|滚轮|炸弹|水球/ }],
  ['closing the game after every step', { pause: 0.5, closes: true }],
  ['closing it in silence, a moment later', { pause: 1.6, closes: true, save: QUIET }],
])('somebody new taps his way to the open lobby: %s', async (_, habits) => {
  await playOn(habits);
  expect(HaremDataMgr.Instance.getSecretaryListStateById(1)).toBeGreaterThan(0);
  expect([1, 2, 3].every((step) => PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(step))).toBe(true);
  await player.wait(2);
  await player.tap('signInBtn');
});
