import { app } from '#engine';
import type { Answers } from './answers.ts';

const SECONDS = 2;

/** An ad of any kind, which ends as `answers` says. */
export class FakeAd {
  visible = false;
  destroyed = false;
  shows = 0;
  style: Record<string, unknown>;
  #errors: ((error: { errCode: number }) => void)[] = [];
  #closes: ((end: { isEnded?: boolean }) => void)[] = [];
  #loads: ((strategy?: object) => void)[] = [];
  #resizes: ((size: { width: number; height: number }) => void)[] = [];

  constructor(
    readonly kind: string,
    readonly options: { style?: object },
    readonly answers: Answers,
  ) {
    this.style = { ...options.style };
  }
  onError = (hear: (error: { errCode: number }) => void) => void this.#errors.push(hear);
  onClose = (hear: (end: { isEnded?: boolean }) => void) => void this.#closes.push(hear);
  onResize = (hear: (size: { width: number; height: number }) => void) => void this.#resizes.push(hear);
  onLoad = (hear: (strategy?: object) => void) => void this.#loads.push(hear);
  offError = () => void this.#errors.splice(0);
  offClose = () => void this.#closes.splice(0);

  async load(): Promise<void> {
    if (typeof this.answers.ad === 'number') this.#refuse(this.answers.ad);
    for (const hear of this.#loads) hear(this.answers.strategy);
  }
  async show(): Promise<void> {
    const { ad } = this.answers;
    if (ad === 'silent') return new Promise(() => {});
    if (typeof ad === 'number') this.#refuse(ad);
    this.visible = true;
    this.shows++;
    if (this.kind !== 'video' || ad === 'lost') return;
    if (ad === 'hasty') return this.close(true);
    app.host.setTimer(() => this.close(ad === 'untold' ? undefined : ad === 'watched'), SECONDS);
  }
  #refuse(errCode: number): never {
    for (const hear of [...this.#errors]) hear({ errCode });
    throw new Error(`ad error ${errCode}`);
  }
  hide(): void {
    this.visible = false;
  }
  close(isEnded?: boolean): void {
    this.visible = false;
    for (const hear of [...this.#closes]) hear(isEnded === undefined ? {} : { isEnded });
  }
  resize(width: number, height: number): void {
    for (const hear of this.#resizes) hear({ width, height });
  }
  destroy(): void {
    this.hide();
    this.destroyed = true;
  }
}
