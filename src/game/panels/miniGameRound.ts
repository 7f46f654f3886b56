import { GameDataMgr } from '../data/GameDataMgr.ts';
import { eMiniGameEndType, type MiniGameEndAnswer, type MiniGameEndStats } from '../data/miniGameEnd.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PanelDef } from '../PanelDef.ts';
import { AudioManager } from '../sound/AudioManager.ts';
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
  /** Seconds in which the scene shows how it has ended, before the popup comes. */
  ending?: number;
}

export function leaveMiniGame(game: MiniGame): void {
  game.backToLobby();
  if (game.directAccess) void UIManager.Instance.showUI(PanelDef.V_GameLobby, true);
}
/**
 * Saves the prize at once, in case the game ends before its popup comes, and returns what pays it there. Null if this
 * game pays only once, and has done so.
 */
export function savePrize(kind: eMiniGameEndType, reward: number): (() => void) | null {
  const games = GameDataMgr.Instance;
  const paysOnce = kind === eMiniGameEndType.ZhengJiuRuYan;
  if (paysOnce && games.getRuyanRewardClaimedState()) return null;
  const arrive = PlayerDataMgr.Instance.sendCash(reward);
  if (paysOnce && reward > 0) games.setRuyanRewardClaimedState(true);
  return arrive;
}
/** The popup that pays for a round, and what the player chooses there. */
export async function endRound(
  game: MiniGame,
  { kind, reward, result, stats, ending = 0 }: Round,
  again: () => void,
): Promise<void> {
  const pay = savePrize(kind, reward);
  const answered = (answer: MiniGameEndAnswer) => {
    if (answer !== 'back') return again();
    AudioManager.Instance.stopBgm();
    game.close(); // the popup leads on to the car wash
  };
  const hasLeft = await game.closedAfter(ending);
  const hasCome =
    !hasLeft &&
    (await UIManager.Instance.announce(PanelDef.P_MiniGameEnd, (popup) => {
      popup.setData(kind, reward, result, answered, stats, pay);
      popup.setAccessState(game.directAccess);
    }));
  if (!hasCome) pay?.(); // the player left just as the game ended
}
