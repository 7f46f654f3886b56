import { AudioManager } from '../common/AudioManager.ts';
import type { eMiniGameEndType, MiniGameEndStats } from '../data/miniGameEnd.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import type { BaseUI } from './BaseUI.ts';
import { UIManager } from './UIManager.ts';

interface MiniGame extends BaseUI {
  /** A new player began with it, so nothing lies below it. */
  directAccess: boolean;
}
interface Round {
  kind: eMiniGameEndType;
  reward: number;
  result: 'win' | 'lose';
  stats?: MiniGameEndStats;
}

export function leaveMiniGame(game: MiniGame): void {
  AudioManager.Instance.stopBgm();
  game.close();
  if (game.directAccess) void UIManager.Instance.showUI(PanelDef.V_GameLobby, true);
  EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
}
/** The popup that pays for a round, and what the player chooses there. */
export function endRound(game: MiniGame, { kind, reward, result, stats }: Round, again: () => void): void {
  void UIManager.Instance.showUI(PanelDef.P_MiniGameEnd, false, (popup) => {
    popup.setData(
      kind,
      reward,
      result,
      (answer) => {
        if (!game.isValid) return;
        if (answer === 'back') leaveMiniGame(game);
        else again();
      },
      stats,
    );
    if (result === 'win') popup.setAccessState(game.directAccess);
    // left in the moment of the end: paid all the same, but there is nothing to go on with
    if (!game.isValid) popup.close();
  });
}
