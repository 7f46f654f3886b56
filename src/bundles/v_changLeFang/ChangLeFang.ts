import { assets } from '#engine';
import { BundleDef } from '#game/BundleDef';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ePlatformType } from '#game/TypeManager';

interface Game {
  opens: string;
  /** Analytics key. */
  event?: string;
}
/** The games, by the names that their buttons send. */
const GAMES = {
  qiqiu: { opens: PanelDef.S_Cxz_DaQiQiu, event: 'click_qiqiuCount' },
  guaguale: { opens: PanelDef.S_Guaguale },
  xigua: { opens: PanelDef.S_GuaGuaGun, event: 'click_guaguagunCount' },
  danzhu: { opens: PanelDef.S_FuGuTanQiu, event: 'click_fugutanqiuCount' },
} satisfies Record<string, Game>;
/** Loaded while the player looks round. */
const BUNDLES = [BundleDef.S_Cxz_DaQiQiu, BundleDef.S_GuaGuaGun, BundleDef.S_FuGuTanQiu, BundleDef.S_Guaguale];

/** The fairground: four stalls with a game each. */
export class ChangLeFang extends BaseUIView {
  /** Scratch cards are sold in the phone's own app only. */
  static get sellsCards(): boolean {
    return PlatformConfig.PlatformType === ePlatformType.Android;
  }

  override onLoad(): void {
    super.onLoad();
    void this.preloadBundle();
  }
  override onEnable(): void {
    this.playBgm('游乐场bgm');
  }
  async preloadBundle(): Promise<void> {
    for (const name of BUNDLES) if (!(await assets.load(name))) return;
  }

  @clickSound()
  override click(_event: unknown, name: 'close' | keyof typeof GAMES): void {
    AudioManager.Instance.stopBgm();
    if (name === 'close') this.close();
    else if (name === 'guaguale' && !ChangLeFang.sellsCards) UIHelp.showTip('店铺装修中...');
    else {
      const { opens, event }: Game = GAMES[name];
      if (event) GameEvent.sendEvent(event);
      void UIManager.Instance.showUI(opens, true);
      TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type13);
    }
  }
}
