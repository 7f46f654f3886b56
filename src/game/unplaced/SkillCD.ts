import { app, Component, type ProgressBar } from '#engine';

/** A bar that runs empty while something cools down. */
export class SkillCD extends Component {
  progressBar!: ProgressBar;
  /** Milliseconds. */
  gameCD = 5000;
  #since: number | null = null;
  #ready: (() => void) | null = null;

  override onLoad(): void {
    this.progressBar.progress = 0;
  }
  onSkillCast(ready: () => void): void {
    this.#ready = ready;
    this.#since ??= app.host.now();
  }
  override update(): void {
    if (this.#since === null) return;
    const passed = 1000 * app.since(this.#since);
    this.progressBar.progress = Math.max(0, 1 - passed / this.gameCD);
    if (passed < this.gameCD) return;
    this.#since = null;
    this.#ready?.();
  }
}
