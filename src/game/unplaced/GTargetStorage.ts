import { StorageData } from '../data/StorageData.ts';

/** Finished goals of gathering and brewing, each under a key of its own. */
export class GTargetStorage {
  static setCaiyaoFinishedState = (state: unknown) => write('GTCaiyao', state);
  static getCaiyaoFinishedState = () => read('GTCaiyao');
  static setLiandanFinishedState = (state: unknown) => write('GTLiandan', state);
  static getLiandanFinishedState = () => read('GTLiandan');
}
const write = (key: string, state: unknown) => StorageData.setLocalItem(key, JSON.stringify(state));
const read = (key: string): unknown => StorageData.parseJsonString(StorageData.getLocalItem(key) || 'false', false);
