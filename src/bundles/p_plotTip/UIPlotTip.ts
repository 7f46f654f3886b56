import { type Label, warn } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, LayerType } from '#game/TypeManager';

const SHOPS: string[] = [PanelDef.V_ZhaHuoPo, PanelDef.S_Cxz_GouWu];

/** Says what the story wants next and offers the way back from a side scene. */
export class UIPlotTip extends BaseUIPopup {
  override easeType = EaseType.None;

  infoLabel!: Label;
  /** Texts by story event; no event has one yet. */
  tips: { id: number; info: string }[] = [];
  eventId = 0;

  override onShow(): void {
    super.onShow();
    this.setData();
  }
  setData(_eventId?: number): void {
    this.eventId = PlotDataMgr.Instance.CurrEvent;
    this.infoLabel.text = this.tips.find(({ id }) => id === this.eventId)?.info ?? '';
  }

  @clickSound()
  override click(_event: unknown, name: 'close' | 'backHome'): void {
    if (name === 'close') this.close();
    if (name !== 'backHome') return;
    this.close();
    const ui = UIManager.Instance;
    // the tree scene lies over the view from which the player came
    if (ui.showingUIByName(PanelDef.V_GameKanShu))
      return ui.getUIByName(PanelDef.V_GameKanShu)!.leaveKanshu(GlobalData.KanshuCutting ? 'hide' : 'close');
    const view = ui.getFaceUIByType(LayerType.View);
    if (!view) return warn('no view to leave');
    if (SHOPS.includes(view.PanelName)) view.close();
  }
}
