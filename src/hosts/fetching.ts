import { assets, wallClock } from '#engine';
import { GameStep, GameStorage } from '#game/data/GameStorage';
import { hasBegun } from '#game/run/state';
import { FIRST } from './firstBundles.ts';

/** Bundle of the first scene. */
const SCENES: Record<GameStep, string[]> = {
  [GameStep.Prologue]: ['v_chapterone'],
  [GameStep.House]: ['p_plotGame_PoWu'],
  [GameStep.Lobby]: ['v_gameLobby'],
};
const OPENING_PICTURES = ['spine/boy', 'texture/street', 'texture/car'].map((name) => `v_chapterone/${name}`);
/** Loads what the first scene needs. False: something is missing. */
export async function fetchFirst(): Promise<boolean> {
  const scene = SCENES[GameStorage.Instance.getGameStep()] ?? [];
  const loadingScreen = assets.load('resources');
  // loaded now, as the network is idle while the loading screen is built
  if (scene[0] === 'v_chapterone') void assets.preload(...OPENING_PICTURES);
  if (!(await loadingScreen)) return false;
  return (await Promise.all([...FIRST, ...scene].map((name) => assets.load(name)))).every(Boolean);
}

/** Pictures of later screens. */
const LATER_PICTURES = ['r_gameHead/head/', 'r_gameHead/icon/'];
/** Messages and dialogues must also work without a network. */
const OFFLINE_BUNDLES = ['tp_tip', 'p_plotInteract'];
const IDLE_SECONDS = 4;

/** Pictures that all screens use, without items. */
function common(): string[] {
  const { pictures = {} } = assets.loaded('communal2')?.manifest ?? {};
  const names = Object.keys(pictures).filter((name) => !name.startsWith('texture/items/'));
  return names.map((name) => `communal2/${name}`);
}

/** Loads more once the player is busy. */
export async function fetchRest(): Promise<void> {
  while (!hasBegun()) await wallClock.wait(0.1);
  // people who appear in the first scene before the player can act
  if (assets.loaded('v_chapterone')) await assets.preload('v_chapterone/spine/');
  await Promise.all([...OFFLINE_BUNDLES.map((name) => assets.load(name)), assets.preload(...common())]);
  await wallClock.wait(IDLE_SECONDS);
  await assets.settled();
  await assets.preload(...LATER_PICTURES);
}
