import { Label } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GlobalData } from '#game/data/GlobalData';
import { HIGHEST_COMBO, MULTIPLE_TIME, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { UIHelp } from '#game/panels/UIHelp';
import type { Lobby } from '../GameLobby.ts';
import { timeText } from './timeText.ts';

/** The tap multiplier and the badge of the income multiple. */
export class Boosts {
  constructor(readonly lobby: Lobby<'dotterMulitipleLabel' | 'dotterMulitipleVideo' | 'multipleNode'>) {}

  // ------------------------------------------------------------ tap multiplier

  askForDotter(): void {
    const player = PlayerDataMgr.Instance;
    if (player.getPlayerDotterEarnings() >= HIGHEST_COMBO) return UIHelp.showTip('已经是最大倍数');
    askForVideo('video_dotterMultiple', () => {
      player.setPlayerDotterEarnings(2);
      this.syncDotterMulitiple();
    });
  }
  syncDotterMulitiple(): void {
    const times = PlayerDataMgr.Instance.getPlayerDotterEarnings();
    this.lobby.dotterMulitipleLabel.text = times > 1 ? `永久x${times}` : '';
    this.lobby.dotterMulitipleVideo.active = times < HIGHEST_COMBO;
  }

  // ------------------------------------------------------------ income multiple

  /** A video prolongs the income multiple by five minutes. */
  prolongMultiple(): void {
    const times = GlobalData.RewardMultiple;
    askForVideo('video_addMultipleTime', () => {
      // the multiple may have run out before the video began
      PlayerDataMgr.Instance.setPlayerMulitipleEarnings(Math.max(times, GlobalData.RewardMultiple));
      PlayerDataMgr.Instance.setPlayerMulitipleTime(MULTIPLE_TIME);
      TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type11);
    });
  }
  syncMultipleState(): void {
    const times = PlayerFormula.mulitipleEarnings();
    GlobalData.RewardMultiple = times;
    const { multipleNode } = this.lobby;
    multipleNode.child('title').get(Label).text = times > 1 ? `${times}倍收益` : '多倍收益';
    multipleNode.child('video').active = multipleNode.child('multipleCd').active = times > 1;
    this.syncMultipleCd(PlayerDataMgr.Instance.getPlayerMulitipleTime());
  }
  syncMultipleCd(seconds: number): void {
    this.lobby.multipleNode.child('multipleCd').get(Label).text = timeText(seconds);
  }
}
