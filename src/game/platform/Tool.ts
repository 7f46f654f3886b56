import { app, gameClock } from '#engine';
import { GameEvent } from './GameEvent.ts';

export class Tool {
  static log(...what: unknown[]): void {
    console.log(...what);
  }

  // ------------------------------------------------------------ no screen uses these at present

  static NumberFix(value: number, scale: number): number {
    return Math.floor(value * scale) / scale;
  }
  static NumberFixOfRound(value: number, scale: number): number {
    return Math.round(value * scale) / scale;
  }

  static ApproximatelyEqual(a: number, b: number, within: number): boolean {
    return Math.abs(a - b) < within;
  }

  static GetLocalStorageData(key: string, usual: string): string {
    return app.host.storage.get(key) || usual;
  }
  static SetLocalStorageData(key: string, value: string): void {
    app.host.storage.set(key, value);
  }

  /** Sends an analytics event a second later; `once`: only the first time ever. */
  static pointData(name: string, value: unknown, once = false): void {
    const key = `data__${name}`;
    Tool.log('触发打点数据：', name);
    gameClock.after(1, () => {
      if (once && app.host.storage.get(key)) return;
      if (once) app.host.storage.set(key, '1');
      GameEvent.sendEvent(name, { [name]: String(value) });
    });
  }
}
