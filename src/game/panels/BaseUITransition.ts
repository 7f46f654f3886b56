import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** Transitions between two scenes. */
export abstract class BaseUITransition extends BaseUI {
  static override layertype = LayerType.Transition;
}
