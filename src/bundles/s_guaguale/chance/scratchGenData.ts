import { app, perRun, warn } from '#engine';
import { isPlain } from '#game/common/collections';
import { dealMahjong } from './mahjong.ts';
import { type NumberRules, rollNumbers } from './numbers.ts';
import { dealPoker } from './poker.ts';

const KEY = 'guaguale_data';

interface Found {
  /** Easter eggs by name; 1: found. */
  caidan: Record<string, number>;
}
const run = perRun(() => ({ initOk: false, rawData: { caidan: { majiang: 0 } } as Found }));

/** What the tickets show, and which easter eggs have been found. */
export const scratchGenData = {
  get initOk(): boolean {
    return run.get().initOk;
  },
  get rawData(): Found {
    return run.get().rawData;
  },

  async init(): Promise<void> {
    const state = run.get();
    if (state.initOk) return;
    state.initOk = true;
    try {
      const saved = JSON.parse(app.host.storage.get(KEY) ?? 'null');
      if (isPlain(saved) && isPlain(saved.caidan)) state.rawData = { ...state.rawData, ...saved };
    } catch {
      warn(`"${KEY}" is damaged: nothing counts as found`);
    }
  },
  hasCaiDan(name: string): number {
    return scratchGenData.rawData.caidan[name];
  },
  addCaidan(name: string): void {
    const { rawData } = run.get();
    rawData.caidan[name] = 1;
    app.host.storage.set(KEY, JSON.stringify(rawData));
  },

  genCode(zjhmCount = 1, myhmCount = 8, rules?: NumberRules): [number[], string[]] {
    return rollNumbers(zjhmCount, myhmCount, rules);
  },
  genNiuNiu: dealPoker,
  genMaJiang: dealMahjong,
};
