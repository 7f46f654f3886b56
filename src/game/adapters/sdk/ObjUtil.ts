import { app } from '#engine';
import { shuffled } from '../../common/chance.ts';
import { isPlain } from '../../common/collections.ts';

/** Type checks and copies of values. */
export class ObjUtil {
  /** A deep copy. */
  static clonJson<T>(value: T): T {
    return value === undefined ? value : JSON.parse(JSON.stringify(value));
  }

  // ------------------------------------------------------------ no screen uses these at present

  static isObject(value: unknown): value is Record<string, unknown> {
    return isPlain(value);
  }
  static isString(value: unknown): value is string {
    return typeof value === 'string';
  }
  static shuffle = shuffled;
  static getCurrentTime(): number {
    return app.host.now();
  }
  static isArray(value: unknown): value is unknown[] {
    return Array.isArray(value);
  }
}
