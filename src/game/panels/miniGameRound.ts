import { AudioManager } from '../common/AudioManager.ts';
import { GameDataMgr } from '../data/GameDataMgr.ts';
import { eMiniGameEndType, type MiniGameEndAnswer, type MiniGameEndStats } from '../data/miniGameEnd.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PanelDef } from '../PanelDef.ts';
import type { BaseUI } from './BaseUI.ts';
import { UIManager } from './UIManager.ts';

interface MiniGame extends BaseUI {
  /** A new player began with this game, so there is no lobby below it. */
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
  const { Instance: panels } = UIManager;
  // the popup may have opened while the player pressed "back"; one that isn't shown yet still has to pay
  if (panels.showingUIByName(PanelDef.P_MiniGameEnd)) panels.closeUI(PanelDef.P_MiniGameEnd);
  game.backToLobby();
  if (game.directAccess) void UIManager.Instance.showUI(PanelDef.V_GameLobby, true);
}
/**
 * Saves the prize at once, in case the program ends before the popup opens. Returns the function that pays it there, or
 * null if the game pays only once and has done so.
 */
export function savePrize(kind: eMiniGameEndType, reward: number): (() => void) | null {
  const games = GameDataMgr.Instance;
  const paysOnce = kind === eMiniGameEndType.ZhengJiuRuYan;
  if (paysOnce && games.getRuyanRewardClaimedState()) return null;
  const arrive = PlayerDataMgr.Instance.sendCash(reward);
  if (paysOnce && reward > 0) games.setRuyanRewardClaimedState(true);
  return arrive;
}
/** Opens the popup that pays the prize, and does what the player chooses there. */
export function endRound(game: MiniGame, { kind, reward, result, stats, ending }: Round, again: () => void): void {
  const pay = savePrize(kind, reward);
  const answered = (answer: MiniGameEndAnswer) => {
    if (answer !== 'back') return again();
    AudioManager.Instance.stopBgm();
    game.close(); // the popup opens the car wash
  };
  const hasLeft = await game.closedAfter(ending);
  const hasCome =
    !hasLeft &&
    (await UIManager.Instance.showUI(PanelDef.P_MiniGameEnd, false, (popup) => {
      popup.setData(kind, reward, result, answered, stats, pay);
      popup.setAccessState(game.directAccess);
      // the player left as the game ended: he gets the prize, but can't play on
      if (!game.isValid) popup.close();
    });
  if (ending) after(ending, show);
  else show();
}
