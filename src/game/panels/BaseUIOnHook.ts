import { PlotManager } from '../plot/PlotManager.ts';
import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';

/** A scene that runs by itself over the current view. */
export abstract class BaseUIOnHook extends BaseUI {
  static override layertype = LayerType.OnHook;

  override onShow(): void {
    super.onShow();
    PlotManager.Instance.intoScene(this.node.name);
  }
}
