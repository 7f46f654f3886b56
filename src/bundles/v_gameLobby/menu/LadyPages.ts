import { Label, type Node, pace, type TouchEvent, tween } from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { oneOf } from '#game/common/chance';
import { evenLines } from '#game/common/evenLines';
import { Pool } from '#game/common/Pool';
import { eRedDotType } from '#game/data/eRedDotType';
import { GlobalData } from '#game/data/GlobalData';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { SOUNDS } from '../constants.ts';
import type { GameLobby } from '../GameLobby.ts';
import { Moods, WELCOME } from '../hall/Moods.ts';
import { holdBetweenButtons, LADY_TIPS, TIP_LINE } from './ladyTips.ts';

const THIRD_PAGE = [17, 18];
const SECOND_PAGE = [9, 10, 11, 12, 13, 14, 16];
/** How far a finger must have gone to turn the page. */
const SWIPE = 100;
const GROW = 0.5;
const LOUNGE = 1;
/** Seconds without a touch before the page turns to a new lady, and after her welcome. */
const BEAT = 0.5;

const isHired = (lady: number) => HaremDataMgr.Instance.getSecretaryListStateById(lady) > 0;

/** The pages of the hall, their swipe, and what the ladies say. */
export class LadyPages {
  /** Where the last press was. */
  startTouchPosx = 0;
  /** The other pages have ladies. */
  pageViewCondition = false;
  scrollTime = 0.3;
  /** Some lady's next level can be paid. */
  curLadyTip = false;
  curLadyLove: Node | null = null;
  /** She speaks when the touch ends. */
  employLadyTiping = false;
  targetLady: Node | null = null;
  targetIndex = 1;
  targetPath: string | null = null;
  /** Her bubble is loading. */
  #coming = false;

  constructor(readonly lobby: GameLobby) {}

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
      lobby.scheduleOnce(() => {
        if (!this.pageViewCondition) lobby.pageView.enabled = false;
      }, 1);
  }

  // ------------------------------------------------------------ swipes

  pressed(event: TouchEvent): void {
    this.startTouchPosx = event.location.x;
  }
  released(event: TouchEvent): void {
    const way = event.location.x - this.startTouchPosx;
    if (this.pageViewCondition && Math.abs(way) > SWIPE) this.#turnTo(this.lobby.pageView.index + Math.sign(way));
    // only if the player sees her
    if (this.employLadyTiping && this.lobby.pageView.index === 0) void this.changeLadyEmployStateAsync();
  }
  /** To the car wash. */
  turnHome(): void {
    this.#turnTo(0);
  }
  #turnTo(index: number): void {
    const { pageView } = this.lobby;
    if (index !== pageView.index) pageView.turnTo(index, this.scrollTime);
  }

  update(): void {
    const { ladyTipView, node, washHall } = this.lobby;
    // words of the hall stay there when the page turns
    ladyTipView.x = washHall.placeUnder(node).x;
    this.#showNewLady();
  }
  /** Turns to a new lady in the lounge, since new players don't know that room. */
  #showNewLady(): void {
    const { lobby } = this;
    if (!lobby.isFreeToWash || !lobby.uiList.active || pace.rest < BEAT) return;
    if (lobby.lounge.get(Moods)!.isExpecting) void this.#visitLounge();
  }
  async #visitLounge(): Promise<void> {
    const { lobby } = this;
    this.#turnTo(LOUNGE);
    await lobby.wait(this.scrollTime + WELCOME + BEAT);
    if (lobby.pageView.index === LOUNGE) this.turnHome();
  }

  // ------------------------------------------------------------ voice lines

  notifyEmployRedDot({ type, display }: { type: number; display: boolean }): void {
    if (type === eRedDotType.Employ) this.curLadyTip = display;
  }
  /** Finds a lady with something to say. */
  async ladyEmployStateASync(): Promise<void> {
    const { lobby } = this;
    if (!this.curLadyTip || this.curLadyLove || this.#coming || !lobby.isFreeToWash) return;
    const speakers = [...ConfigMgr.Instance.LadyList].filter(([id, lady]) => lady.taici11 && isHired(id));
    if (!speakers.length) return;
    const [id, lady] = oneOf(speakers);
    this.targetIndex = id;
    this.targetPath = lady.taici11;
    this.targetLady = lobby.washHall.child(`girl${id}`)!.children[0];
    this.#coming = true;
    this.curLadyLove = await this.#bubble(LADY_TIPS.love, 1);
    this.#coming = false;
    // quick taps leave her heart until it has grown
    await lobby.wait(GROW);
    this.employLadyTiping = true;
  }
  /** She speaks now that the touch has ended. */
  async changeLadyEmployStateAsync(): Promise<void> {
    const { lobby } = this;
    const line = this.targetPath!;
    this.employLadyTiping = false;
    PlayerDataMgr.Instance.setEmployUpgradeTimeDalte(GlobalData.EmployUpgradeTime);
    Pool.put(LADY_TIPS.love, this.curLadyLove!);
    const onLeft = this.targetLady!.name === 'bindingLeft';
    const path = onLeft ? LADY_TIPS.left : LADY_TIPS.right;
    const words = await this.#bubble(path, onLeft ? 1 : -1, line);
    const seconds = await new Promise<number>((resolve) =>
      AudioManager.Instance.playSoundAsyncDuration(line, SOUNDS, (length = 0) => resolve(length)),
    );
    await lobby.wait(seconds);
    tween(words)
      .to(GROW, { scale: 0 }, 'sineInOut')
      .call(() => {
        Pool.put(path, words);
        this.curLadyLove = null;
      })
      .start();
  }
  async #bubble(path: string, side: number, line = ''): Promise<Node> {
    const { ladyTipView } = this.lobby;
    const bubble = Pool.take(path) ?? (await Pool.get(path));
    const text = bubble.find('des')?.get(Label);
    ladyTipView.addChild(bubble);
    bubble.position = this.targetLady!.placeUnder(ladyTipView);
    if (text) {
      text.text = line;
      evenLines(text, TIP_LINE);
      holdBetweenButtons(bubble, side);
    }
    bubble.scale = 0;
    tween(bubble).to(GROW, { scaleX: side, scaleY: 1 }, 'sineInOut').start();
    return bubble;
  }
}
