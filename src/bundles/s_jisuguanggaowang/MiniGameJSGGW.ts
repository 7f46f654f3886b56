import { ClipPlayer, type Node, type Skeleton } from '#engine';
import { fromPool, Pool } from '#game/common/Pool';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { BaseUIView } from '#game/panels/BaseUIView';
import { leaveMiniGame } from '#game/panels/miniGameRound';
import { NodeManager } from '#game/panels/NodeManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { CardChoice, savedCard } from './CardChoice.ts';
import { type eWashCardType, SOUNDS, TIERS } from './cards.ts';
import { DealerCard } from './DealerCard.ts';
import { Revenge } from './Revenge.ts';
import { Rhythm } from './Rhythm.ts';
import { Traffic } from './Traffic.ts';
import { Ultimate } from './Ultimate.ts';

/** Seconds until the hand lets go of the flyer, and until the second car comes. */
const RELEASE = 0.1;
const SECOND_CAR = 3;
/** The flyers that each use button chooses. */
const CHOICES = { stayCard1: 'card1', stayCard2: 'card2', stayCard3: 'card3' } as const;

/** The scene as its parts see it: a screen, with only the members of its own that a part names. */
export type Flyers<Names extends keyof MiniGameJSGGW> = BaseUIView & Pick<MiniGameJSGGW, Names>;

/** Flyers for the car wash: every tap flings one at a passing car, and every one that sticks is paid. */
export class MiniGameJSGGW extends BaseUIView {
  street!: Node;
  soundboxNode!: Node;
  dageNode!: Node;
  ultimateBtn!: Node;
  ultimateAnn!: Node;
  ultimateSpine!: Skeleton;
  handCards!: Node;
  card1!: Node;
  card2!: Node;
  card3!: Node;
  carGarage!: Node;
  dealerHand!: Node;
  boomEffect!: Node;
  palmEffect!: Node;
  spitEffect!: Node;
  gameMask!: Node;
  ultimateCards!: Node;
  dageSoul!: Node;
  flyCar!: Node;
  headCardFrames: string[] = [];
  hint!: Node;
  shout!: Node;

  /** A new player started the program directly in this game. */
  directAccess = false;
  #started = false;

  // ------------------------------------------------------------ the parts, and which others they use

  readonly traffic = new Traffic(this);
  readonly choice = new CardChoice(this);
  readonly ultimate = new Ultimate(this);
  readonly rhythm = new Rhythm(this, this.ultimate);
  readonly revenge = new Revenge(this, this.traffic, this.ultimate);

  // ------------------------------------------------------------ coming and going

  setData(directAccess: boolean): void {
    this.directAccess = directAccess;
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type4);
  }
  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-end', this.onTouchEnd, this);
    this.node.on('touch-cancel', this.onTouchEnd, this);
    this.traffic.getPolygons();
  }
  override onShow(): void {
    super.onShow();
    this.playBgm('贴卡bgm');
    if (!this.#started) this.initRender();
    this.#started = true;
  }
  override onDestroy(): void {
    this.node.offTarget(this);
    this.ultimate.stopChant();
  }
  initRender(): void {
    const { choice, rhythm, traffic, ultimate } = this;
    const { dageSoul, ultimateCards, gameMask, palmEffect, spitEffect, boomEffect, ultimateAnn } = this;
    for (const hidden of [dageSoul, ultimateCards, gameMask, palmEffect, spitEffect, boomEffect, ultimateAnn])
      hidden.active = false;
    this.ultimateSpine.node.active = false;
    rhythm.syncQuickMode(false);
    choice.syncCardRelevancy(savedCard());
    ultimate.syncUltimateBtnState(true);
    choice.syncCard2RemainingTimes();
    traffic.initCarPos();
    NodeManager.Instance.whenSeen(this, () => this.startGameCarEnter());
  }
  startGameCarEnter(): void {
    this.traffic.addCarToMovingList();
    this.after(SECOND_CAR, () => this.traffic.addCarToMovingList());
  }

  @clickSound()
  closeGame(): void {
    leaveMiniGame(this);
  }

  // ------------------------------------------------------------ tapping

  override update(dt: number): void {
    this.traffic.update(dt);
    this.rhythm.update(dt);
  }
  onTouchStart(): void {
    this.rhythm.press();
    this.hint.active = false;
    this.choice.sendoutCount++;
    this.choice.syncCard2RemainingTimes();
    this.playDealerHandAnim();
    this.after(RELEASE, () => this.clickPlayingCards());
  }
  onTouchEnd(): void {
    this.rhythm.release();
  }
  playDealerHandAnim(): void {
    this.dealerHand.get(ClipPlayer).play('slide', { speed: this.rhythm.mulripleSpeed });
  }

  // ------------------------------------------------------------ flinging

  clickPlayingCards(): void {
    AudioManager.Instance.playSound('贴卡片', SOUNDS);
    void this.fling(this.handCards, { angle: 0, scale: 0.7 }, (target) => this.revenge.judge(target));
  }
  getCarPathByCardType(type: eWashCardType): string {
    return TIERS[type].card;
  }
  /** One flyer of the kind in use, from a deck to somewhere on a car. */
  async fling(deck: Node, pose: { angle: number; scale: number }, landed?: (target: Node) => void): Promise<void> {
    const type = this.choice.curCardType;
    const path = this.getCarPathByCardType(type);
    const card = await fromPool(path, this);
    if (!card) return;
    const target = this.traffic.getRandomPoint();
    if (!target) return Pool.put(path, card);
    deck.addChild(card.set({ x: 0, y: 0, ...pose }));
    card.get(DealerCard).initTargetNodeAndType(target, type, landed);
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'ultimate' | 'loakCard3' | keyof typeof CHOICES): void {
    if (name === 'ultimate') this.ultimate.useUltimate();
    else if (name === 'loakCard3') this.choice.unlockLegendary();
    else this.choice.syncCardRelevancy(CHOICES[name]);
  }
}
