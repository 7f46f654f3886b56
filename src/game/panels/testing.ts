import { vi } from 'vitest';
import { assets, gameClock } from '#engine';
import { Player, type PlayerOptions } from '#play/Player';
import { ConstValue } from '../data/ConstValue.ts';
import { StorageData } from '../data/StorageData.ts';
import { UIHelp } from './UIHelp.ts';

/** Saved fields by name. */
export type Saved = Record<string, unknown>;
/** A map whose first keys are 1, 2, 3 … */
export const listed = <T>(...values: T[]) => new Map(values.map((value, i) => [i + 1, value]));

/** A player who has washed his first cars and followed the guides. He meets no side story. */
export const REGULAR: Saved = {
  firstPlotLadyCompleted: false,
  playerLobbyGuideState: listed(true, true, true, true),
  finishShowLeftRightUI: true,
  otherStoryFinished: listed(true),
  playerLv: 10,
  currEvent: 13,
  plotTask: 2,
};

/** Opens one panel with these records, and waits until it can be touched. */
export async function openPanel(panel: string, records: Saved = {}, options: PlayerOptions = {}): Promise<Player> {
  const fields = Object.entries({ ...REGULAR, ...records });
  const save = Object.fromEntries(
    fields.map(([name, value]) => [ConstValue.GAME_NAME + name, StorageData.toText(value)]),
  );
  const player = await Player.open({ panel, ad: 'none', ...options, save: { ...save, ...options.save } });
  await player.until(() => player.sees('content') && !player.sees('TransView'));
  await player.wait(0.7);
  return player;
}

/** Delays the next load of a bundle. */
export function delayNextBundle(seconds: number): void {
  const load = assets.load.bind(assets);
  vi.spyOn(assets, 'load').mockImplementationOnce(async (name) => {
    await gameClock.wait(seconds);
    return load(name);
  });
}

/** This panel takes so many seconds more, whatever else is asked for. */
export function delayPanel(path: string, seconds = 2): void {
  const load = assets.load.bind(assets);
  vi.spyOn(assets, 'load').mockImplementation(async (name) => {
    if (name === path) await gameClock.wait(seconds);
    return load(name);
  });
}

/** The tips that the game shows from now on, until the mocks are restored. */
export function tipsFromNow(): string[] {
  const tips: string[] = [];
  vi.spyOn(UIHelp, 'showTip').mockImplementation((text) => void tips.push(text));
  return tips;
}

/** Waits for lines in the dialogue box, and taps on after each. */
export async function readOn(player: Player, lines = 1): Promise<void> {
  for (let i = 0; i < lines; i++) {
    await player.until(() => player.sees('goonBtn'), 20);
    await player.wait(3.2);
    await player.tap('goonBtn');
    await player.wait(0.3);
  }
}
