import { UIManager } from '../panels/UIManager.ts';
import { Tool } from '../platform/Tool.ts';
import { LayerType } from '../TypeManager.ts';

export class HudManager {
  static readonly Instance = new HudManager();

  initHudState(): void {
    Tool.log('这个UI是什么：', UIManager.Instance.getFaceUIByType(LayerType.View)?.PanelName);
  }
}
