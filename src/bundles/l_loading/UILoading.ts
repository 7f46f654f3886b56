import type { Label, Node, Prefab } from '#engine';
import { LoadingProgress } from '#game/kit/LoadingProgress';
import { hideLoadingScreen, loadingScreen, showLoadingScreen } from '#game/kit/loadingScreen';
import { BaseUILoading } from '#game/panels/BaseUILoading';

const LENGTH = 600;

/** Covers the screen while a scene loads. */
export class UILoading extends BaseUILoading {
  progressLabel!: Label;
  barMask!: Node;
  barCar!: Node;
  isLoadingFinished = false;
  /** Goes on while the game is paused. */
  override clock = 'always' as const;
  #progress: LoadingProgress | null = null;

  startLoadScene(): void {
    this.isLoadingFinished = false;
    this.#progress = new LoadingProgress();
    this.#show(0);
    showLoadingScreen(this.node);
  }
  endLoadScene(): void {
    this.isLoadingFinished = true;
  }
  override update(dt: number): void {
    if (!this.#progress) return;
    const progress = this.#progress.advance(dt, this.isLoadingFinished);
    this.#show(progress);
    if (progress < 1) return;
    console.log('加载完成');
    this.#progress = null;
    hideLoadingScreen(this.node);
  }
  #show(progress: number): void {
    this.barMask.width = LENGTH * progress;
    this.barCar.x = LENGTH * progress;
    this.progressLabel.text = `场景加载中: ${Math.floor(progress * 100)} %`;
  }
}

export const uiLoading: Prefab = () => {
  const { node, fill, car, caption } = loadingScreen('UILoading', LENGTH);
  node.add(new UILoading().fillWith({ barMask: fill, barCar: car, progressLabel: caption }));
  return node;
};
