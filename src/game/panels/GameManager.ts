import { guarded } from '#engine';
import { PanelDef } from '../PanelDef.ts';
import { type PanelAt, UIManager } from './UIManager.ts';

export class GameManager {
  /**
   * Opens a mini-game by its id in the table `game`. With `directAccess` it leads to the lobby when the player leaves
   * it.
   */
  static syncLaunchMiniGame(id: number, directAccess: boolean, callback?: () => void): void {
    const launch = <P extends string>(path: P, begin: (game: PanelAt<P>) => void) =>
      void UIManager.Instance.showUI(path, true, (game) => {
        guarded('starting the mini-game', () => begin(game));
        callback?.();
      });
    if (id === 1)
      launch(PanelDef.S_Zhengjiuruyan, (game) => {
        game.setData(directAccess);
        game.startGame();
      });
    else if (id === 2) launch(PanelDef.S_MonstAttack, (game) => game.setData(directAccess));
    else if (id === 3) launch(PanelDef.S_MiniGameJSGGW, (game) => game.setData(directAccess));
    else if (id === 4) void UIManager.Instance.showUI(PanelDef.S_MiniGameAPF, true);
  }
}
