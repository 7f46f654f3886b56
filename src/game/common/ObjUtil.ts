import { app } from '#engine';
import { isPlain } from '../data/collections.ts';
import { shuffled } from './chance.ts';

/** What a value is, and copies of it. */
export class ObjUtil {
  static isObject(value: unknown): value is Record<string, unknown> {
    return isPlain(value);
  }
  static isArray(value: unknown): value is unknown[] {
    return Array.isArray(value);
  }
  static isString(value: unknown): value is string {
    return typeof value === 'string';
  }
  static shuffle = shuffled;
  /** As it would come back from a file. */
  static clonJson<T>(value: T): T {
    return value === undefined ? value : JSON.parse(JSON.stringify(value));
  }
  static getCurrentTime(): number {
    return app.host.now();
  }
}
