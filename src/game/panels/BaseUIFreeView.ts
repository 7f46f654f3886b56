import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** A full-screen view over the ordinary ones, which stay open below it. */
export abstract class BaseUIFreeView extends BaseUI {
  static override layertype = LayerType.FreeView;
}
