import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** A full-screen view. It notifies the story, because a guide or a dialogue may wait for this scene. */
export abstract class BaseUIView extends BaseUI {
  static override layertype = LayerType.View;

  override onShow(delay = 0): void {
    super.onShow();
    if (delay) this.after(delay, this.tellStory);
    else this.tellStory();
  }
  readonly tellStory = (): void => EventCenter.postEvent(EventController.GAME_SCENE_ENTERED, this.node.name);
}
