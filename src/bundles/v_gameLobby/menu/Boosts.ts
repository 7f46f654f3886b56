import { Label, stopTweens, tween } from '#engine';
import { askForVideo } from '#game/common/videos';
import { DataCtrl } from '#game/data/DataCtrl';
import { GlobalData } from '#game/data/GlobalData';
import { HIGHEST_COMBO, MULTIPLE_TIME, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import type { GameLobby } from '../GameLobby.ts';
import { throwCoins } from '../hall/throwCoins.ts';
import { popIn } from './popIn.ts';

/** Seconds that the robot washes for one video. */
const AUTO_WASH_TIME = 300;
const ROBOT_TAP = 0.8;
const SPONGE = { x: 54, y: -34 };
const ROBOT = { speed: 50, reach: 200 };

const timeText = (seconds: number) => (seconds > 0 ? DataCtrl.formatMinutesAndSeconds(seconds) : '');

/** The auto-wash robot, the tap multiplier and the badge of the income multiple. */
export class Boosts {
  playingAutoWashBgm = false;
  autoCanMove = false;
  autoMoveDir = 1;
  autoClickTime = 0;
  deltaTime = 0;

  constructor(readonly lobby: GameLobby) {}

  /** Every frame, also behind other views. */
  perSecondUpdate(dt: number): void {
    const { lobby } = this;
    if (!lobby.instFinished) return;
    if (GlobalData.AutoClicking) this.#washByRobot(dt);
    else this.syncAutoClickCd(0);
    if (GlobalData.RewardMultiple > 1) this.syncMultipleCd(PlayerDataMgr.Instance.getPlayerMulitipleTime());
  }

  // ------------------------------------------------------------ auto-wash

  askForAutoWash(): void {
    askForVideo('video_autoClick', () => this.syncAutoWashing());
  }
  syncAutoWashing(): void {
    PlayerDataMgr.Instance.setPlayerAutoClickTime(AUTO_WASH_TIME);
    // to the page where the robot works
    this.lobby.pages.turnHome();
    this.creAutoMachine();
  }
  creAutoMachine(): void {
    const { autoMachine } = this.lobby;
    this.autoCanMove = true;
    this.syncAutoClickCd(PlayerDataMgr.Instance.getPlayerAutoClickTime());
    if (autoMachine.active) return;
    autoMachine.active = true;
    popIn([autoMachine]);
  }

  #washByRobot(dt: number): void {
    const { lobby } = this;
    if (!this.autoCanMove) this.creAutoMachine();
    this.autoClickTime += dt;
    if (this.autoClickTime > ROBOT_TAP) {
      this.autoClickTime = 0;
      if (lobby.node.activeInHierarchy) this.autoClick();
      else this.#pay();
    }
    this.deltaTime += dt;
    if (this.deltaTime < 1) return;
    this.deltaTime = 0;
    PlayerDataMgr.Instance.setPlayerAutoClickTime(-1);
    this.syncAutoClickCd(PlayerDataMgr.Instance.getPlayerAutoClickTime());
  }
  #pay(): void {
    PlayerDataMgr.Instance.setGemCount(PlayerFormula.getClickOnceEarnings());
  }

  autoClick(): void {
    const { lobby } = this;
    this.#pay();
    if (!this.playingAutoWashBgm) {
      this.playingAutoWashBgm = true;
      lobby.syncAfterWashCar(true);
      lobby.changeMusic('auto');
    }
    if (lobby.inGameLobby) {
      const from = lobby.autoMachine.toWorld({ x: SPONGE.x * this.autoMoveDir, y: SPONGE.y });
      throwCoins({ count: 4, from, seconds: 0.8, parent: lobby.node });
    }
    lobby.watetStains.active = !lobby.garage.afterWashing;
    if (lobby.garage.canBeWashed) this.#wipe();
    lobby.wash.countWash();
    lobby.wash.countForTasks();
  }

  /** The robot soaps the nearest mud. */
  #wipe(): void {
    const { autoMachine, garage, water, foamGarage } = this.lobby;
    if (!autoMachine.activeInHierarchy) return;
    water.creBubble(foamGarage.toLocal(garage.targetOf(autoMachine.toWorld())));
    const robot = autoMachine.child('robot')!;
    stopTweens(robot);
    tween(robot)
      .to(0.12, { y: -34, angle: -10 * this.autoMoveDir })
      .to(0.25, { y: 0, angle: 0 }, 'backOut')
      .start();
  }

  /** Each frame of the shown lobby. */
  moveRobot(dt: number): void {
    const { lobby } = this;
    const { autoMachine: robot } = lobby;
    if (!this.autoCanMove) return;
    robot.x += ROBOT.speed * dt * this.autoMoveDir;
    if (Math.abs(robot.x) < ROBOT.reach) return;
    robot.x = Math.sign(robot.x) * ROBOT.reach;
    this.autoMoveDir = -Math.sign(robot.x);
    // keeps its time readable
    robot.child('robot')!.scaleX = this.autoMoveDir;
  }
  autoWashOverState(): void {
    const { lobby } = this;
    lobby.autoMachine.active = false;
    this.autoCanMove = false;
    lobby.syncAfterWashCar(false);
    this.playingAutoWashBgm = false;
    lobby.changeMusic('bgm');
  }
  syncAutoClickCd(seconds: number): void {
    this.lobby.autoCLickCd.text = timeText(seconds);
  }

  // ------------------------------------------------------------ tap multiplier

  askForDotter(): void {
    const { lobby } = this;
    const player = PlayerDataMgr.Instance;
    const most = player.getPlayerDotterEarnings() >= HIGHEST_COMBO;
    lobby.dotterMulitipleVideo.active = !most;
    if (most) return UIHelp.showTip('已经是最大倍数');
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

  askForMultiple(): void {
    const { lobby } = this;
    if (GlobalData.RewardMultiple <= 1)
      return lobby.menu.show(PanelDef.P_Lottery, false, (wheel) =>
        wheel.setData(() => lobby.isValid && this.syncMultipleState()),
      );
    const times = GlobalData.RewardMultiple;
    askForVideo('video_addMultipleTime', () => {
      // it may have run out before the video began
      PlayerDataMgr.Instance.setPlayerMulitipleEarnings(Math.max(times, GlobalData.RewardMultiple));
      PlayerDataMgr.Instance.setPlayerMulitipleTime(MULTIPLE_TIME);
      TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type11);
    });
  }
  syncMultipleState(): void {
    const player = PlayerDataMgr.Instance;
    const times = PlayerFormula.mulitipleEarnings();
    GlobalData.RewardMultiple = times;
    const { multipleNode } = this.lobby;
    multipleNode.child('title')!.get(Label)!.text = times > 1 ? `${times}倍收益` : '多倍收益';
    multipleNode.child('video')!.active = multipleNode.child('multipleCd')!.active = times > 1;
    this.syncMultipleCd(player.getPlayerMulitipleTime());
  }
  syncMultipleCd(seconds: number): void {
    this.lobby.multipleNode.child('multipleCd')!.get(Label)!.text = timeText(seconds);
  }
}
