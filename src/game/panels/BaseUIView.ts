import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';
import { UIManager } from './UIManager.ts';

/** A full-screen view. It notifies the story, because a guide or a dialogue may wait for this scene. */
export abstract class BaseUIView extends BaseUI {
  static override layertype = LayerType.View;

  override onShow(delay = 0): void {
    super.onShow();
    if (delay) this.after(delay, this.tellStory);
    else this.tellStory();
  }
  /** No other panel lies over this view or is about to open. */
  get isInFront(): boolean {
    return this.node.activeInHierarchy && UIManager.Instance.viewIsFree;
  }
  readonly tellStory = (): void => EventCenter.postEvent(EventController.GAME_SCENE_ENTERED, this.node.name);
}
