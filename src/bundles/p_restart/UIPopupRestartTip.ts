import { app } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, ePlatformType } from '#game/TypeManager';

/** Asks once more before the save is cleared. */
export class UIPopupRestartTip extends BaseUIPopup {
  override easeType = EaseType.None;

  @clickSound()
  override click(_event: unknown, name: 'close' | 'restart'): void {
    if (name === 'close') this.close();
    else if (name === 'restart') this.#restart();
  }
  #restart(): void {
    DataCtrl.restartGame();
    if (PlatformConfig.PlatformType === ePlatformType.Pc) return app.host.reload();
    void UIManager.Instance.showUI(PanelDef.V_GamePrologue, false, (prologue) => prologue.startPrologue());
    UIHelp.showTip(app.host.storage.problem?.() ?? '数据已清除，游戏重新开始');
  }
}
