import { Skeleton, tween } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PlotManager } from '#game/plot/PlotManager';
import { eEventNum, eImportantEventId } from '#game/tables/PlotTask';
import type { Lobby } from '../GameLobby.ts';
import type { Garage } from './Garage.ts';

const WASHES = 5;
/** Seconds without a popup after which the story scene is over. */
const ALONE = 2.5;
/** Seconds without a wash after which the hand helps again. */
const HESITATES = 3;

/** A new player's first car. A lady of the story watches. */
export class FirstVisit {
  #alone = 0;
  #idle = 0;

  constructor(
    readonly lobby: Lobby<
      'plotLady' | 'guideSpine' | 'instFinished' | 'isInFront' | 'isFreeToWash' | 'changeMusic' | 'renderGameLobby'
    >,
    readonly garage: Garage,
  ) {}

  begin(): void {
    // the player left the game after her lines and before the first car
    if (PlotDataMgr.Instance.CurrEvent >= eEventNum.Task1_2) this.#start();
  }
  #start(): void {
    void this.garage.syncCarGunState();
    this.lobby.instFinished = true;
    this.lobby.guideSpine.active = GlobalData.FirstEnterLobby;
  }

  /** The lady appears with her first line and leaves after the last. */
  noticeGameDataState(show: boolean): void {
    const { plotLady } = this.lobby;
    if (show) {
      plotLady.active = true;
      plotLady.get(Skeleton).play('idle');
      return;
    }
    tween(plotLady)
      .to(1, { x: 1000 }, 'sineIn')
      .call(() => {
        plotLady.active = false;
        this.#start();
      })
      .start();
  }

  washed(): void {
    const { lobby } = this;
    this.#idle = 0;
    lobby.guideSpine.active = false;
    if (PlayerDataMgr.Instance.getChestTaps() < WASHES) return;
    PlotManager.Instance.completeActivity(eImportantEventId.showLady);
    // if the story refuses the report, the first visit isn't over
    if (PlotDataMgr.Instance.CurrEvent > eEventNum.Task1_3) PlayerDataMgr.Instance.setFirstPlotLadyCompleted(false);
    lobby.after(1, () => lobby.changeMusic('bgm'));
  }

  /** Shows the hand to a player who hesitates, and the menu even if he has dismissed the new lady. */
  update(dt: number): void {
    const over = GlobalData.FirstEnterLobby && !PlayerDataMgr.Instance.getFirstPlotLadyCompleted();
    const washing = GlobalData.FirstEnterLobby && !over && this.lobby.isFreeToWash && this.garage.washingCar;
    this.#idle = washing ? this.#idle + dt : 0;
    if (this.#idle > HESITATES) this.lobby.guideSpine.active = true;
    this.#alone = over && this.lobby.isInFront ? this.#alone + dt : 0;
    if (this.#alone < ALONE) return;
    this.#alone = 0;
    this.lobby.renderGameLobby();
  }
}
