import { stopTweens, tween } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { AUTO_WASH_TIME, PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import type { Lobby } from '../GameLobby.ts';
import { popIn } from '../menu/popIn.ts';
import { timeText } from '../menu/timeText.ts';
import { countForTasks } from './countForTasks.ts';
import type { Garage } from './Garage.ts';
import { throwCoins } from './throwCoins.ts';
import type { WaterSpray } from './WaterSpray.ts';

const ROBOT_TAP = 0.8;
const SPONGE = { x: 54, y: -34 };
const ROBOT = { speed: 50, reach: 200 };

/** The robot flies over the car and washes it, also while the player is elsewhere. */
export class Robot {
  playingAutoWashBgm = false;
  autoMoveDir = 1;
  autoClickTime = 0;
  deltaTime = 0;

  constructor(
    readonly lobby: Lobby<'autoMachine' | 'autoCLickCd' | 'watetStains' | 'inGameLobby' | 'changeMusic' | 'countWash'>,
    readonly garage: Garage,
    readonly water: WaterSpray,
  ) {}

  get autoCanMove(): boolean {
    return this.lobby.autoMachine.active;
  }
  syncAutoWashing(): void {
    PlayerDataMgr.Instance.setPlayerAutoClickTime(AUTO_WASH_TIME);
    this.creAutoMachine();
  }
  creAutoMachine(): void {
    const { autoMachine } = this.lobby;
    this.syncAutoClickCd(PlayerDataMgr.Instance.getPlayerAutoClickTime());
    if (this.autoCanMove) return;
    autoMachine.active = true;
    popIn([autoMachine]);
  }

  /** Every frame, also behind other views. */
  work(dt: number): void {
    if (!GlobalData.AutoClicking) return;
    if (!this.autoCanMove) this.creAutoMachine();
    this.autoClickTime += dt;
    if (this.autoClickTime > ROBOT_TAP) {
      this.autoClickTime = 0;
      if (this.lobby.node.activeInHierarchy) this.autoClick();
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
    const { lobby, garage } = this;
    this.#pay();
    if (!this.playingAutoWashBgm) {
      this.playingAutoWashBgm = true;
      lobby.changeMusic('auto');
    }
    if (lobby.inGameLobby) {
      const from = lobby.autoMachine.toWorld({ x: SPONGE.x * this.autoMoveDir, y: SPONGE.y });
      throwCoins({ count: 4, from, seconds: 0.8, parent: lobby.node });
    }
    lobby.watetStains.active = !garage.afterWashing;
    if (garage.canBeWashed) this.#wipe();
    lobby.countWash();
    countForTasks();
  }

  /** Soaps the nearest mud. */
  #wipe(): void {
    const { autoMachine } = this.lobby;
    if (!autoMachine.activeInHierarchy) return;
    this.water.soap(autoMachine.toWorld());
    const robot = autoMachine.child('robot');
    stopTweens(robot);
    tween(robot)
      .to(0.12, { y: -34, angle: -10 * this.autoMoveDir })
      .to(0.25, { y: 0, angle: 0 }, 'backOut')
      .start();
  }

  /** Each frame of the shown lobby. */
  moveRobot(dt: number): void {
    const { autoMachine: robot } = this.lobby;
    if (!this.autoCanMove) return;
    robot.x += ROBOT.speed * dt * this.autoMoveDir;
    if (Math.abs(robot.x) < ROBOT.reach) return;
    robot.x = Math.sign(robot.x) * ROBOT.reach;
    this.autoMoveDir = -Math.sign(robot.x);
    // mirrors only the robot, not the time below it
    robot.child('robot').scaleX = this.autoMoveDir;
  }
  autoWashOverState(): void {
    this.lobby.autoMachine.active = false;
    this.playingAutoWashBgm = false;
    this.syncAutoClickCd(0);
    this.lobby.changeMusic('bgm');
  }
  syncAutoClickCd(seconds: number): void {
    this.lobby.autoCLickCd.text = timeText(seconds);
  }
}
