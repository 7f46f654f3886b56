import { GlobalData } from '../data/GlobalData.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from './UIManager.ts';

export class UIHelp {
  /** A short line that rises and fades. `delay` is kept for callers and changes nothing. */
  static showTip(text: string, delay?: number, color: number = GlobalData.TipTextColor): void {
    const panel = UIManager.Instance.getUIByName(PanelDef.TP_Tip);
    if (panel) panel.showTip(text, delay, color);
    else void UIManager.Instance.showUI(PanelDef.TP_Tip, false, (tips) => tips.showTip(text, delay, color));
  }
}
