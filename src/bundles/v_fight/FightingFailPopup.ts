import type { Label, Node } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { HIGHEST_COMBO, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';

const STEP = 2;

/** After a lost fight: try again, or grow stronger in one of three ways. */
export class FightingFailPopup extends BaseUIPopup {
  /** The card of the tap repeater. */
  tool1!: Node;
  dotterCount!: Label;
  dotterDes!: Label;

  #restart: (() => void) | null = null;

  setData(restart: () => void): void {
    this.#restart = restart;
  }
  override onShow(): void {
    super.onShow();
    this.#drawTool();
  }
  #drawTool(): void {
    const times = PlayerDataMgr.Instance.getPlayerDotterEarnings();
    this.tool1.active = times < HIGHEST_COMBO;
    this.dotterCount.text = `X${times}`;
    this.dotterDes.text = `一次点击=${times}次`;
  }

  @clickSound()
  override click(_event: unknown, name: 'use' | 'restart' | 'toSecretary' | 'toUpgrade' | 'back'): void {
    if (videoComesFirst()) return;
    if (name === 'use') this.#useTool();
    else if (name === 'restart') {
      this.#restart?.();
      this.close();
    } else if (name === 'toSecretary') this.#leaveFor(PanelDef.P_Lady);
    else if (name === 'toUpgrade') this.#leaveFor(PanelDef.P_Upgrade);
    else if (name === 'back') this.#leaveFight();
  }
  #useTool(): void {
    askForVideo('video_failDotterTool', () => {
      PlayerDataMgr.Instance.setPlayerDotterEarnings(STEP);
      if (this.isValid) this.#drawTool();
    });
  }
  #leaveFight(): void {
    UIManager.Instance.closeUI(PanelDef.P_Fight);
    this.close();
  }
  #leaveFor(panel: string): void {
    for (const below of [PanelDef.P_Fight, PanelDef.P_Challenge]) UIManager.Instance.closeUI(below);
    this.backToLobby();
    void UIManager.Instance.showUI(panel);
  }
}
