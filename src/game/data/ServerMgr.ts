import { perRun, wallClock } from '#engine';
import type { eSaverName } from '../TypeManager.ts';

interface LadyEntry {
  id: number;
  level: number;
  unlock: boolean;
}
const SEND_EVERY = 60;
const instance = perRun(() => new ServerMgr());

/** Placeholder for saving on a server. Everything is stored on the device. */
export class ServerMgr {
  static get Instance(): ServerMgr {
    return instance.get();
  }
  constructor() {
    wallClock.every(SEND_EVERY, () => this.sendGemData());
  }
  sendGemData(): void {}
  sendData(_name: eSaverName, _value: unknown): void {}

  // ------------------------------------------------------------ no screen uses these at present

  saveAllData(): void {}
  getharemData(ladies: readonly LadyEntry[]): LadyEntry[] {
    return ladies.map(({ id, level, unlock }) => ({ id, level, unlock }));
  }
}
