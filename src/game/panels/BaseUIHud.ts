import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** Bars that follow the current view. */
export abstract class BaseUIHud extends BaseUI {
  static override layertype = LayerType.Hud;
}
