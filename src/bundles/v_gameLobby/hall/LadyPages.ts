import { pace, type TouchEvent } from '#engine';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import type { Lobby } from '../GameLobby.ts';
import { Moods, WELCOME } from './Moods.ts';

const THIRD_PAGE = [17, 18];
const SECOND_PAGE = [9, 10, 11, 12, 13, 14, 16];
/** How far a finger must have gone to turn the page. */
const SWIPE = 100;
const LOUNGE = 1;
/** Seconds without a touch before the page turns to a new lady, and after her welcome. */
const PAUSE = 0.5;

const isHired = (lady: number) => HaremDataMgr.Instance.getSecretaryListStateById(lady) > 0;

/** The pages of the hall and their swipe. */
export class LadyPages {
  /** Where the last press was. */
  startTouchPosx = 0;
  /** There are ladies on the other pages, so the player may turn to them. */
  pageViewCondition = false;
  scrollTime = 0.3;

  constructor(readonly lobby: Lobby<'pageView' | 'touchBg3' | 'lounge' | 'uiList' | 'isFreeToWash'>) {}

  checkThirdBgState(): void {
    this.lobby.touchBg3.parent!.active = THIRD_PAGE.some(isHired);
  }
  syncPageViewBaseInfo(): void {
    const { lobby } = this;
    this.pageViewCondition = SECOND_PAGE.some(isHired);
    if (this.pageViewCondition) {
      lobby.pageView.enabled = true;
      console.log('满足条件：激活左右拖动');
    } else
      lobby.after(1, () => {
        if (!this.pageViewCondition) lobby.pageView.enabled = false;
      });
  }

  onTouchStart(event: TouchEvent): void {
    this.startTouchPosx = event.location.x;
  }
  onTouchEnd(event: TouchEvent): void {
    const distance = event.location.x - this.startTouchPosx;
    if (this.pageViewCondition && Math.abs(distance) > SWIPE)
      this.#turnTo(this.lobby.pageView.index + Math.sign(distance));
  }
  /** Turns to the car wash. */
  turnHome(): void {
    this.#turnTo(0);
  }
  #turnTo(index: number): void {
    const { pageView } = this.lobby;
    if (index !== pageView.index) pageView.turnTo(index, this.scrollTime);
  }

  /** Turns to a new lady in the lounge, since new players don't know that room. */
  update(): void {
    const { lobby } = this;
    if (!lobby.isFreeToWash || !lobby.uiList.active || pace.rest < PAUSE) return;
    if (lobby.lounge.get(Moods).hasNewLady) void this.#visitLounge();
  }
  async #visitLounge(): Promise<void> {
    const { lobby } = this;
    this.#turnTo(LOUNGE);
    await lobby.wait(this.scrollTime + WELCOME + PAUSE);
    if (lobby.pageView.index === LOUNGE) this.turnHome();
  }
}
