import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** Tips over everything that can be tapped. */
export abstract class BaseUITip extends BaseUI {
  static override layertype = LayerType.Tip_Popup;
}
