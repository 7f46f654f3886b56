import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** Curtains between two scenes. */
export abstract class BaseUITransition extends BaseUI {
  static override layertype = LayerType.Transition;
}
