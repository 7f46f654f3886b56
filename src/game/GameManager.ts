import { guarded } from '#engine';
import { PanelDef } from './PanelDef.ts';
import { UIManager } from './panels/UIManager.ts';

const MINI_GAMES: Record<number, string> = {
  1: PanelDef.S_Zhengjiuruyan,
  2: PanelDef.S_MonstAttack,
  3: PanelDef.S_MiniGameJSGGW,
  4: PanelDef.S_MiniGameAPF,
};

export class GameManager {
  /** Opens a mini-game; one entered directly leads to the lobby when the player leaves it. */
  static syncLaunchMiniGame(id: number, directAccess: boolean, callback?: () => void): void {
    const path = MINI_GAMES[id];
    if (!path) return;
    void UIManager.Instance.showUI(path, true, (game) => {
      if (id === 4) return;
      guarded('starting the mini-game', () => {
        game.setData(directAccess);
        if (id === 1) game.startGame();
      });
      callback?.();
    });
  }
}
