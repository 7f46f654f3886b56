/** One of the managers that start-up builds and every frame ticks. */
export class BaseManager {
  init(): void {}
  update(_dt: number): void {}
  reSetGame(): void {}
}
