import { after } from '#engine';
import { AudioManager } from '../common/AudioManager.ts';
import { GameDataMgr } from '../data/GameDataMgr.ts';
import { eMiniGameEndType, type MiniGameEndAnswer, type MiniGameEndStats } from '../data/miniGameEnd.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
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
  /** Seconds in which the scene shows how it has ended, before the popup comes. */
  ending?: number;
}

export function leaveMiniGame(game: MiniGame): void {
  game.close();
  if (game.directAccess) void UIManager.Instance.showUI(PanelDef.V_GameLobby, true);
  EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
}
/** Saves the prize now, in case the game ends before the popup comes. That pays it within the returned function. */
function keepPrize({ kind, reward }: Round): (pay: () => void) => void {
  const games = GameDataMgr.Instance;
  const paysOnce = kind === eMiniGameEndType.ZhengJiuRuYan;
  if (!reward || (paysOnce && games.getRuyanRewardClaimedState())) return (pay) => pay();
  const arrive = PlayerDataMgr.Instance.sendCash(reward);
  if (paysOnce) games.setRuyanRewardClaimedState(true);
  return (pay) => {
    if (paysOnce) games.setRuyanRewardClaimedState(false);
    pay();
    arrive(false);
  };
}
/** The popup that pays for a round, and what the player chooses there. */
export function endRound(game: MiniGame, round: Round, again: () => void): void {
  const handOver = keepPrize(round);
  const show = () => showEnd(game, round, again, handOver);
  if (round.ending) after(round.ending, show);
  else show();
}
function showEnd(game: MiniGame, round: Round, again: () => void, handOver: (pay: () => void) => void): void {
  const { kind, reward, result, stats } = round;
  void UIManager.Instance.showUI(PanelDef.P_MiniGameEnd, false, (popup) => {
    const answered = (answer: MiniGameEndAnswer) => {
      if (!game.isValid) return;
      if (answer !== 'back') return again();
      AudioManager.Instance.stopBgm();
      leaveMiniGame(game);
    };
    handOver(() => popup.setData(kind, reward, result, answered, stats));
    if (result === 'win') popup.setAccessState(game.directAccess);
    // the player left just as the game ended: he is paid, but can't play on
    if (!game.isValid) popup.close();
  });
}
