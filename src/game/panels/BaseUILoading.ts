import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** What covers the screen while something loads. */
export abstract class BaseUILoading extends BaseUI {
  static override layertype = LayerType.Loading;
}
