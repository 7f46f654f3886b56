import { bundles } from '#bundles/index';
import { assets } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { hasBegun } from '#game/state';
import { FIRST } from './firstBundles.ts';

/** Where the player goes on, by the game's first steps. */
const SCENES: Record<number, string[]> = {
  1: ['v_chapterone'],
  2: ['p_plotGame_PoWu'],
  3: ['v_gameLobby'],
};
const OPENING_PICTURES = ['spine/boy', 'texture/street', 'texture/car'].map((name) => `v_chapterone/${name}`);
/** False: something is not there. */
export async function fetchFirst(): Promise<boolean> {
  const scene = SCENES[GameStorage.Instance.getGameStep()] ?? [];
  assets.register(bundles);
  const loadingScreen = assets.load('resources');
  // they are few, and the network would stand still while the loading screen is put together
  if (scene[0] === 'v_chapterone') void assets.preload(...OPENING_PICTURES);
  if (!(await loadingScreen)) return false;
  return (await Promise.all([...FIRST, ...scene].map((name) => assets.load(name)))).every(Boolean);
}

/** Pictures of later screens. */
const SOON = ['r_gameHead/head/', 'r_gameHead/icon/'];
/** Messages and the story's dialogue box also work without a network. */
const VOICES = ['tp_tip', 'p_plotInteract'];
const QUIET = 4;

/** Buttons, coins and other pictures of every screen, but no items. */
function common(): string[] {
  const { pictures = {} } = assets.loaded('communal2')?.manifest ?? {};
  const names = Object.keys(pictures).filter((name) => !name.startsWith('texture/items/'));
  return names.map((name) => `communal2/${name}`);
}

/** Fetches the rest once the player is busy. `fonts` brings the other characters. */
export async function fetchRest(fonts?: () => Promise<unknown>): Promise<void> {
  const wait = (seconds: number) => new Promise((resolve) => setTimeout(resolve, 1000 * seconds));
  while (!hasBegun()) await wait(0.1);
  performance.mark?.('begun'); // the build limits what comes before
  // people of the first scene who appear before the player can act
  if (assets.loaded('v_chapterone')) await assets.preload('v_chapterone/spine/');
  await Promise.all([...VOICES.map((name) => assets.load(name)), assets.preload(...common())]);
  await wait(QUIET);
  await assets.settled();
  await fonts?.();
  await assets.preload(...SOON);
}
