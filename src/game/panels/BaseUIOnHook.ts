import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** A scene that runs by itself over the current view. */
export abstract class BaseUIOnHook extends BaseUI {
  static override layertype = LayerType.OnHook;

  override onShow(): void {
    super.onShow();
    EventCenter.postEvent(EventController.GAME_SCENE_ENTERED, this.node.name);
  }
}
