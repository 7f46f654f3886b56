import { afterEach, expect, test, vi } from 'vitest';
import { Newcomer } from '#play/Newcomer';
import { Player, type PlayerOptions } from '#play/Player';
import { HaremDataMgr } from '../data/HaremDataMgr.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PointingHand } from '../kit/PointingHand.ts';
import { UIManager } from '../panels/UIManager.ts';
import { LayerType } from '../TypeManager.ts';

let player: Player;
afterEach(() => player.close());

const QUIET = { KOWLsoundSwitchState: 'false', KOWLmusicSwitchState: 'false' };
/** Saved fields that show the player's progress. */
const PROGRESS = /gameStep|currEvent|plotTask|firstPlotLady|secretaryList|LobbyGuideState|LeftRightUI|playerLv$/i;
const progress = () => JSON.stringify(Object.entries(player.saved).filter(([key]) => PROGRESS.test(key)));
/** True once the whole menu is open. */
const arrived = () => PlayerDataMgr.Instance.getFinishLRUIState() && player.sees('signInBtn');

interface Habits extends PlayerOptions {
  /** Seconds between two touches. At half a second he would tap each thing again, which closes its choices unread. */
  pause: number;
  likes?: RegExp;
  /** Seconds for which the network fails whenever a new screen is requested. */
  gap?: number;
  /** Closes the game for so many hours after every touch that makes progress. */
  away?: number;
}
async function playOn({ pause, likes, gap, away, ...options }: Habits): Promise<Newcomer> {
  options = { ad: 'none', ...options };
  player = await Player.open(options);
  if (gap) cutAtEachScreen(gap);
  const newcomer = new Newcomer(player, likes);
  for (let touches = 0; !arrived(); touches++) {
    if (touches > 500) throw new Error(`he is lost: ${newcomer.story.slice(-12).join(', ')}`);
    const before = progress();
    // a patient player: the game goes on by itself
    while (gap && UIManager.Instance.requests.isWaiting) await player.wait(1);
    await newcomer.act();
    await player.wait(pause);
    if (away === undefined || progress() === before) continue;
    const { saved } = player;
    const now = player.host.now() + away * 3_600_000;
    player.close();
    newcomer.player = player = await Player.open({ ...options, save: saved, now });
  }
  return newcomer;
}

const asked = new Set<string>();
function cutAtEachScreen(seconds: number): void {
  const { showUI } = UIManager.prototype;
  asked.clear();
  vi.spyOn(UIManager.prototype, 'showUI').mockImplementation(function (this: UIManager, path, ...more) {
    if (!asked.has(path) && !player.host.offline) {
      asked.add(path);
      player.cutNetwork(seconds);
    }
    return showUI.call(this, path, ...more);
  });
}

test.each<[string, Habits]>([
  ['with gaps of 2 s in the network', { pause: 0.8, gap: 2 }],
  ['with gaps of 10 s', { pause: 0.8, gap: 10, save: QUIET }],
  ['with gaps of a minute', { pause: 2, gap: 60 }],
  ['quickly, with sound', { pause: 0.3 }],
  ['slowly, in silence, with water balloons', { pause: 2.5, save: QUIET, likes: /玻璃|毛衣|杀虫剂|滚轮|炸弹|水球/ }],
  ['closing the game after every step', { pause: 0.8, away: 0 }],
  ['a little every day, in silence', { pause: 1.6, away: 24, save: QUIET }],
])('a new player reaches the complete lobby by tapping: %s', { tags: 'long' }, async (_, habits) => {
  const newcomer = await playOn(habits);
  expect(HaremDataMgr.Instance.getSecretaryListStateById(1)).toBeGreaterThan(0);
  expect([1, 2, 3].every((step) => PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(step))).toBe(true);
  await player.wait(2);
  // the offline reward
  while (UIManager.Instance.getFaceUIByType(LayerType.Popup)) {
    await newcomer.act();
    await player.wait(0.5);
  }
  await player.tap('signInBtn');
});

test('pointing hands lead from the complete lobby to the second chapter', { tags: 'long' }, async () => {
  const newcomer = await playOn({ pause: 0.3 });
  // as if the player had washed cars for some minutes
  PlayerDataMgr.Instance.setGemCount(499_000, true);
  while (!player.sees('plotGame_ZhuangXiu')) {
    if (PointingHand.first || UIManager.Instance.getFaceUIByType(LayerType.Popup)) await newcomer.act();
    else await player.tap('touchBg');
    await player.wait(0.3);
  }
  expect(newcomer.story).toContain('hand: mainLineBtn');
  expect(newcomer.story).not.toContain('hand: undefined');
});
