import type { eSaverName } from '../TypeManager.ts';

/** Where a copy of the save on a server would begin. There is none: everything lives on the device. */
export class ServerMgr {
  static readonly Instance = new ServerMgr();
  sendData(_name: eSaverName, _value: unknown): void {}
  saveAllData(): void {}
}
