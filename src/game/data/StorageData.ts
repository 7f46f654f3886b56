import { app, guarded } from '#engine';
import { isPlain, sanitized } from '../common/collections.ts';

/** Converts values to the texts in the host's storage and back. */
export class StorageData {
  /** The stored value, converted to the type of the default. */
  static getLocalItem<T>(key: string, initial?: T): T {
    const text = app.host.storage.get(key);
    const missing = text === null || text === '' || text === 'null';
    if (missing && initial !== undefined && initial !== null) return initial;
    if (typeof initial === 'boolean') return StorageData.toBoolean(text!, initial) as T;
    if (typeof initial === 'number') return StorageData.toNumber(text!, initial) as T;
    if (typeof initial === 'object' && initial !== null)
      return (sanitized(StorageData.parseJsonString(text!, initial), initial) ?? initial) as T;
    return (text ?? undefined) as T;
  }
  static setLocalItem(key: string, value: unknown): void {
    guarded(`saving "${key}"`, () => app.host.storage.set(key, StorageData.toText(value)));
  }

  static toText(value: unknown): string {
    if (value instanceof Map) return JSON.stringify({ _isMap: true, entries: [...value] });
    return typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value);
  }
  static toBoolean(text: string | null, initial: boolean): boolean | undefined {
    if (!text) return initial;
    return text === 'true' ? true : text === 'false' ? false : undefined;
  }
  static toNumber(text: string | null, initial: number): number {
    const value = Number(text);
    return text?.trim() && Number.isFinite(value) ? value : initial;
  }
  static parseJsonString(text: string, initial: unknown): unknown {
    try {
      const value = JSON.parse(text);
      if (value === null) throw new Error('null');
      return isPlain(value) && value._isMap === true ? new Map(value.entries as [unknown, unknown][]) : value;
    } catch (error) {
      console.error('无效的 JSON 字符串', error, text, initial);
      return initial;
    }
  }

  // ------------------------------------------------------------ no screen uses these at present

  static deleteData(): void {
    app.host.storage.clear();
  }
}
