/** A manager that is created at start-up and updated each frame. */
export class BaseManager {
  init(): void {}
  update(_dt: number): void {}
  reSetGame(): void {}
}
