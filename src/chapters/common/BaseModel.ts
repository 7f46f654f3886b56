import { app, Emitter, gameClock, type Listener, warn } from '#engine';
import { isPlain } from '#game/common/collections';

/** A record that is saved as JSON under one key. Unknown fields are kept. */
export class BaseModel<T extends object> {
  readonly type: string;
  readonly cacheKey: string;
  data: Partial<T> & Record<string, unknown>;
  /** While true, changes are saved a second later. */
  waiting = false;
  readonly event = new Emitter();

  constructor(type: string, cacheKey: string) {
    this.type = type;
    this.cacheKey = cacheKey;
    this.data = this.#stored() as typeof this.data;
  }
  #stored(): object {
    const text = app.host.storage.get(this.cacheKey);
    if (!text) return {};
    try {
      const stored: unknown = JSON.parse(text);
      if (isPlain(stored)) return { ...stored };
      warn('汉字章存储转化失败：', text);
    } catch (error) {
      warn('汉字章存储转化失败：', error);
    }
    return {};
  }
  emit(name: string, ...args: unknown[]): void {
    this.event.emit(name, ...args);
  }

  trySave(): void {
    if (!this.waiting) return this.save();
    gameClock.after(1, () => {
      this.waiting = false;
      this.trySave();
    });
  }
  save(): void {
    this.waiting = false;
    app.host.storage.set(this.cacheKey, JSON.stringify(this.data));
  }

  // ------------------------------------------------------------ no screen uses these at present

  clearAllEvent(): void {
    this.event.offAll();
  }
  has(name: string): boolean {
    return this.event.has(name);
  }
  on(name: string, call: Listener, target?: unknown): void {
    this.event.on(name, call, target);
  }
  once(name: string, call: Listener, target?: unknown): void {
    this.event.once(name, call, target);
  }
  off(name: string, call?: Listener, target?: unknown): void {
    this.event.off(name, call, target);
  }
}
