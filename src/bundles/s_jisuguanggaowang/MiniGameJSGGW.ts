import { ClipPlayer, input, type Node, Skeleton } from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { clickSound } from '#game/common/Decorator';
import { fromPool } from '#game/common/fromPool';
import { Pool } from '#game/common/Pool';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { NodeManager } from '#game/panels/NodeManager';
import { UIManager } from '#game/panels/UIManager';
import { CardChoice, type CardName, savedCard } from './CardChoice.ts';
import { eWashCardType, SOUNDS, TIERS } from './cards.ts';
import { DealerCard } from './DealerCard.ts';
import { Revenge } from './Revenge.ts';
import { Traffic } from './Traffic.ts';
import { Ultimate } from './Ultimate.ts';

/** Seconds from lifting the finger to the next touch: quick, and the end of quick mode. */
const QUICK = 0.3;
const TIRED = 0.5;
const STREAK = 2;
/** Seconds until the hand lets go of the flyer, and until the second car comes. */
const RELEASE = 0.1;
const SECOND_CAR = 3;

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

  /** The new player's first scene was this game. */
  directAccess = false;
  curCardType = eWashCardType.BasicCard;
  eliteCardUnlock = false;
  sendoutCount = 0;
  /** Its video may still be running. */
  usingUltimate = false;
  playingUltimate = false;
  /** The dealer's rhythm, 1 or 2. */
  mulripleSpeed = 1;
  /** A touch has ended and the next one has not begun. */
  onPressing = false;
  pressTime = 0;
  longTouchCount = 0;
  playingQuickAttack = false;

  declare traffic: Traffic;
  readonly choice = new CardChoice(this);
  readonly revenge = new Revenge(this);
  readonly ultimate = new Ultimate(this);
  #started = false;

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
    this.traffic = new Traffic(this.carGarage);
    this.traffic.getPolygons();
  }
  override onShow(): void {
    super.onShow();
    this.playBgm('贴卡bgm');
    if (!this.#started) this.initRender();
    this.#started = true;
  }
  /** Two thumbs fling twice as fast. */
  override onEnable(): void {
    input.allowMultiTouch(this);
  }
  override onDisable(): void {
    input.endMultiTouch(this);
  }
  override onDestroy(): void {
    this.node.offTarget(this);
    this.ultimate.stopChant();
  }
  initRender(): void {
    const { choice, traffic, ultimate } = this;
    const { dageSoul, ultimateCards, gameMask, palmEffect, spitEffect, boomEffect, ultimateAnn } = this;
    for (const hidden of [dageSoul, ultimateCards, gameMask, palmEffect, spitEffect, boomEffect, ultimateAnn])
      hidden.active = false;
    this.ultimateSpine.node.active = false;
    this.syncQuickMode(false);
    this.eliteCardUnlock = GameDataMgr.Instance.getEliteCardUnlockState();
    choice.syncCardRelevancy(savedCard());
    ultimate.syncUltimateBtnState(true);
    choice.syncCard2RemainingTimes();
    traffic.initCarPos();
    NodeManager.Instance.whenSeen(this, () => this.startGameCarEnter());
  }
  startGameCarEnter(): void {
    this.traffic.addCarToMovingList();
    this.scheduleOnce(() => this.traffic.addCarToMovingList(), SECOND_CAR);
  }

  @clickSound()
  closeGame(): void {
    this.close();
    if (this.directAccess) void UIManager.Instance.showUI(PanelDef.V_GameLobby, true);
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
  }

  // ------------------------------------------------------------ tapping

  override update(dt: number): void {
    this.traffic.update(dt);
    if (!this.onPressing || this.playingUltimate) return;
    this.pressTime += dt;
    if (this.pressTime > TIRED && this.mulripleSpeed === 2) this.#slowDown();
  }
  onTouchStart(): void {
    if (this.onPressing) this.#feelRhythm();
    this.onPressing = false;
    this.hint.active = false;
    this.sendoutCount++;
    this.choice.syncCard2RemainingTimes();
    this.playDealerHandAnim();
    this.scheduleOnce(() => this.clickPlayingCards(), RELEASE);
  }
  onTouchEnd(): void {
    this.onPressing = true;
    this.pressTime = 0;
  }
  #feelRhythm(): void {
    if (this.playingUltimate) return this.#speedUp();
    if (this.pressTime > QUICK) {
      this.longTouchCount = 0;
      return this.#slowDown();
    }
    this.longTouchCount++;
    if (this.longTouchCount > STREAK) this.#speedUp();
    else this.mulripleSpeed = 1;
  }
  #speedUp(): void {
    this.mulripleSpeed = 2;
    if (!this.playingQuickAttack) this.syncQuickMode(true);
  }
  #slowDown(): void {
    this.mulripleSpeed = 1;
    if (this.playingQuickAttack) this.syncQuickMode(false);
  }
  /** Speaker and dancer react to fast taps. */
  syncQuickMode(quick: boolean): void {
    this.playingQuickAttack = quick;
    this.soundboxNode.get(ClipPlayer)!.play(quick ? 'soundbox' : 'soundboxIdle');
    this.syncdageAnimState(quick ? 'jump' : 'idle');
  }
  syncdageAnimState(state: string): void {
    this.dageNode.get(Skeleton)!.play(state === 'idle' ? 'dageIdle' : 'dageJump');
  }
  playDealerHandAnim(): void {
    this.dealerHand.get(ClipPlayer)!.play('slide', { speed: this.mulripleSpeed });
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
    const type = this.curCardType;
    const path = this.getCarPathByCardType(type);
    const card = await fromPool(path);
    if (!card) return;
    const target = this.cancelPromises ? null : this.traffic.getRandomPoint();
    if (!target) return Pool.put(path, card);
    deck.addChild(card.set({ x: 0, y: 0, ...pose }));
    card.get(DealerCard)!.initTargetNodeAndType(target, type, landed);
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: string): void {
    if (name === 'ultimate') this.ultimate.useUltimate();
    else if (name === 'loakCard3') this.choice.unlockLegendary();
    else this.choice.syncCardRelevancy(name.replace('stayCard', 'card') as CardName);
  }
}
