import { app, type Node, stopTweens, tween } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import type { Lobby } from '../GameLobby.ts';
import { DaWuWuMove } from '../scene/DaWuWuMove.ts';
import { popIn } from './popIn.ts';

const AWAY = 1000;
const MARGIN = 60;
/** Half of the widest screen whose edges the columns follow. */
const WIDEST = 500;

/** The columns of buttons at both sides and the mascot, which come once the guides are done. */
export class SideColumns {
  constructor(readonly lobby: Lobby<'leftUI' | 'rightUI' | 'bottomUI' | 'daWuWuNode' | 'washHall' | 'notNewStep'>) {}

  get #edgeX(): number {
    return Math.min(app.visibleWidth / 2, WIDEST) - MARGIN;
  }
  /** Puts the columns in place without motion. */
  place(): void {
    const { leftUI, rightUI, notNewStep } = this.lobby;
    const x = notNewStep ? this.#edgeX : AWAY;
    leftUI.x = -x;
    rightUI.x = x;
  }
  /** Slides the columns in once all guides have been followed. */
  reveal(): void {
    const player = PlayerDataMgr.Instance;
    if (this.lobby.notNewStep || ![1, 2, 3].every(player.getSyncLobbyGuideStateByStep)) return;
    this.leftUISyncState();
    this.rightUISyncState();
    this.dawuwuSyncState(true);
    player.setFinishLRUIState(true);
  }
  /** After the first visit the bottom buttons appear, and the first lady cheers. */
  revealBottomRow(): void {
    const names = ['houseBtn', 'employBtn', 'upgradeBtn', 'challengeBtn', 'workBtn'];
    popIn(names.map((name) => this.lobby.bottomUI.childDeep(name)));
    this.lobby.washHall.emit('cheer', 1.5);
  }
  leftUISyncState(): void {
    this.#slideIn(this.lobby.leftUI, -1);
  }
  rightUISyncState(): void {
    this.#slideIn(this.lobby.rightUI, 1);
  }
  #slideIn(column: Node, side: number): void {
    stopTweens(column);
    column.active = true;
    column.x = AWAY * side;
    tween(column)
      .to(0.5, { x: this.#edgeX * side }, 'backOut')
      .start();
    // one by one from above, while the banner tells the task
    popIn(column.children, { apart: 0.3, scale: 0.7, opacity: 120 });
  }

  dawuwuSyncState(show: boolean): void {
    const { daWuWuNode: mascot } = this.lobby;
    // the mascot would appear twice if the player leaves the hall at once and comes back
    if (show && mascot.active) return;
    stopTweens(mascot);
    mascot.active = show;
    if (!show) return;
    mascot.scale = 0;
    tween(mascot)
      .to(0.5, { scale: 1 })
      .call(() => mascot.get(DaWuWuMove).startMove())
      .start();
  }
}
