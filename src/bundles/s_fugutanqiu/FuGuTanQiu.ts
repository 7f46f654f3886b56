import {
  app,
  type Component,
  instantiate,
  type Label,
  type Node,
  type Point,
  type Prefab,
  type Skeleton,
  stopTweens,
  tween,
} from '#engine';
import { type Collider, physics, RigidBody } from '#engine/physics';
import { askForVideo } from '#game/actions/videos';
import { random, randomInt } from '#game/common/chance';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';
import { eGameRestockType, RESTOCK } from '#game/TypeManager';
import { BURST, CLUB, isInLane, isOutside, SPAWN, VORTEX } from './board.ts';
import { DragWithSpring } from './DragWithSpring.ts';
import { eLuckyBallState, LuckyBall } from './LuckyBall.ts';
import { Pockets } from './Pockets.ts';

const { UnReady, Ready, CollWall, CollVortex, CollClub } = eLuckyBallState;

/** The scene as its parts see it: a component, for its timers, with only the members that a part names. */
export type Table<Names extends keyof FuGuTanQiu> = Component & Pick<FuGuTanQiu, Names>;

/** The pinball table: one shot at a time, each ball ends in a pocket that gives or takes cash. */
export class FuGuTanQiu extends BaseUIView {
  ballCount!: Label;
  /** The six pockets from left to right. */
  rewardList!: Node;
  /** The floors of the pockets, which balls touch. */
  floors: Node[] = [];
  ballPref!: Prefab;
  ballParent!: Node;
  ballClub!: Node;
  colliderEffect!: Node;
  vortexNode!: Node;
  ballCountNode!: Node;
  billiardsGirl!: Skeleton;
  /** The star from which the three balls of a split fly. */
  burst!: Node;

  vigorSpeed = 0;
  vortexDir = 1;
  vortexMoveSpeed = 50;
  /**
   * How many of a split's three balls have come to their end. If the player buys balls, which sweeps the others off the
   * table, the next split counts on from there.
   */
  vortexBallCount = 0;
  isPlayingColliderSound = false;
  /** How many balls have come into the lane. */
  #shots = 0;

  readonly pockets = new Pockets(this);

  override onLoad(): void {
    super.onLoad();
    physics.gravity = { x: 0, y: -1000 };
    for (const ball of [...this.ballParent.children]) ball.destroy();
    this.pockets.syncTrenchReward();
    this.pockets.syncTransRewardList();
    this.syncBallRemainCount();
    this.restart();
    this.syncBilliardsGirlWidget();
    this.billiardsGirl.play('idle');
    app.events.on('resize', this.syncBilliardsGirlWidget, this);
  }
  override onDestroy(): void {
    app.events.offTarget(this);
    UIManager.Instance.closeUI(PanelDef.P_GameRestock);
  }

  // ------------------------------------------------------------ the table

  syncBallClub(): void {
    // a player who is pulling the club keeps it
    if (this.ballClub.get(DragWithSpring).isDragging) return;
    stopTweens(this.ballClub);
    this.ballClub.setPosition(CLUB.x, CLUB.rest);
  }
  /** She stands behind the table, which keeps to the lower edge of the screen. */
  syncBilliardsGirlWidget(): void {
    this.billiardsGirl.node.y = (1495.8 - app.visibleHeight) / 2;
  }

  restart(): void {
    this.colliderEffect.active = false;
    if (this.curBallCount <= 0) return this.callRestockPopup();
    this.#shots++;
    this.creBall({ x: 0, y: 0 }, UnReady, SPAWN);
    this.syncBallClub();
  }
  /** Brings the next ball, unless one has come since that shot because the player has bought some. */
  #restartAfter(shot: number): void {
    if (shot === this.#shots) this.restart();
  }
  creBall(velocity: Point, state: eLuckyBallState, place: Point): void {
    const fresh = state === UnReady;
    if (fresh) for (const old of this.#balls()) old.node.destroy();
    const ball = instantiate(this.ballPref);
    ball.setPosition(place.x, place.y);
    const body = ball.get(RigidBody);
    body.velocity = velocity;
    // a new ball falls faster into the lane
    if (fresh) body.gravityScale = 4;
    ball.get(LuckyBall).LuckyBallType = state;
    ball.on('contact-begin', this.onBeginContact, this);
    this.ballParent.addChild(ball);
    void this.playSound('球出现');
  }
  #balls(): LuckyBall[] {
    return this.ballParent.getAllBelow(LuckyBall);
  }

  override lateUpdate(dt: number): void {
    const vortex = this.vortexNode;
    vortex.x += dt * this.vortexDir * this.vortexMoveSpeed;
    if (Math.abs(vortex.x) > VORTEX.reach) {
      vortex.x = Math.sign(vortex.x) * VORTEX.reach;
      this.vortexDir *= -1;
      this.vortexMoveSpeed = randomInt(50, 249);
    }
    for (const ball of this.#balls()) if (ball.isInPlay) this.#keepGoing(ball, dt);
  }
  #keepGoing(ball: LuckyBall, dt: number): void {
    if (isOutside(ball.node)) ball.node.setPosition(SPAWN.x, SPAWN.y);
    if (!ball.isStuck(dt)) return;
    if (isInLane(ball.node)) this.#comeBack(ball);
    else ball.body.velocity = { x: random(-200, 200), y: 260 };
  }

  // ------------------------------------------------------------ what balls touch

  /** The launch speed of the next strike, upwards. */
  setVigorSpeed(speed: number): void {
    this.vigorSpeed = speed;
    if (this.curBallCount <= 0) this.callRestockPopup();
  }

  onBeginContact(_contact: unknown, own: Collider, { node: touched }: Collider): void {
    const ball = own.node.get(LuckyBall);
    const state = ball.LuckyBallType;
    const { name } = touched;
    if (this.floors.includes(touched)) {
      if (state !== CollClub && state !== CollVortex && state !== UnReady) return;
      void this.checkReward(touched, state);
      ball.LuckyBallType = CollWall;
      void this.playSound('球进洞');
      this.recycleBall(ball, touched);
    } else if (name === 'vortex') {
      if (state !== CollClub) return;
      ball.LuckyBallType = CollVortex;
      this.recycleBall(ball, touched);
      void this.playSound('漩涡');
      this.#bump(touched);
      this.after(0.3, () => this.#split());
    } else if (name === 'ball_clubs') {
      if (state !== Ready) return;
      ball.LuckyBallType = CollClub;
      ball.body.set({ velocity: { x: 0, y: this.vigorSpeed }, angularVelocity: this.vigorSpeed / 10, gravityScale: 1 });
      this.colliderEffect.active = true;
      this.after(0.1, () => (this.colliderEffect.active = false));
    } else if (name === 'warewall') this.#comeBack(ball);
    else if (name === 'barrier' || name === 'wall') this.#knock(touched);
  }
  /** A shot ball that returns can be shot again, a split one goes back to the stock. */
  #comeBack(ball: LuckyBall): void {
    const state = ball.LuckyBallType;
    if (state !== CollVortex && state !== CollClub) return;
    ball.LuckyBallType = UnReady;
    if (state === CollVortex) this.ballMoveToStatic(ball);
  }
  #knock(touched: Node): void {
    this.#bump(touched);
    if (this.isPlayingColliderSound) return;
    this.isPlayingColliderSound = true;
    void this.playSound('球碰撞');
    this.after(0.12, () => (this.isPlayingColliderSound = false));
  }

  #bump(touched: Node): void {
    const look = touched.find('look');
    if (!look) return;
    stopTweens(look);
    look.scale = 1.35;
    tween(look).to(0.25, { scale: 1 }, 'backOut').start();
  }

  /** The ball leaves the board through a pocket or the vortex. */
  recycleBall(ball: LuckyBall, into: Node): void {
    ball.halt();
    const place = this.ballParent.toLocal(into.toWorld());
    const pocket = ball.LuckyBallType === CollWall;
    if (pocket) {
      this.billiardsGirl.play('touch', false);
      this.billiardsGirl.queue('idle', true);
      void this.playSound('球进洞后女人音效');
    }
    tween(ball.node)
      .to(pocket ? 0.3 : 0.2, { ...place, scale: 0, ...(pocket && { angle: -360 }) }, 'sineInOut')
      .call(() => ball.node.destroy())
      .start();
  }

  /** Three balls fly out, none of them downwards. */
  #split(): void {
    sparkle(this.burst);
    let angle = randomInt(0, 359);
    for (let i = 0; i < 3; i++) {
      const [sin, cos] = [Math.sin((angle * Math.PI) / 180), Math.cos((angle * Math.PI) / 180)];
      const x = Math.floor(Math.abs(sin) * 1000) * (sin > 0 ? -1 : 1);
      this.creBall({ x, y: Math.floor(Math.abs(cos) * 1000) }, CollVortex, BURST);
      angle = (angle + randomInt(120, 239)) % 360;
    }
  }
  ballMoveToStatic(ball: LuckyBall): void {
    this.nextFrame(() => {
      if (!ball.isValid) return;
      ball.halt();
      const place = this.ballParent.toLocal(this.ballCountNode.toWorld());
      tween(ball.node)
        .to(0.5, { ...place }, 'sineInOut')
        .call(() => {
          ball.node.destroy();
          sparkle(this.ballCountNode);
        })
        .start();
      this.#addBalls(1);
      this.#countSplitBall(this.#shots);
    });
  }
  #countSplitBall(shot: number): void {
    if (++this.vortexBallCount === 3) this.syncVortexState(shot);
  }
  /** The last of the three balls ends the shot, which costs one ball. */
  syncVortexState(shot: number): void {
    this.#addBalls(-1);
    this.after(1, () => {
      this.#restartAfter(shot);
      this.vortexBallCount = 0;
    });
  }

  async checkReward(floor: Node, state: eLuckyBallState): Promise<void> {
    const shot = this.#shots;
    const settled = this.pockets.settle(this.floors.indexOf(floor) + 1);
    // saved before the coins land, in case the player leaves
    if (state !== CollVortex) this.#addBalls(-1);
    await settled;
    if (this.cancelPromises) return;
    if (state === CollVortex) return this.#countSplitBall(shot);
    this.after(1, () => this.#restartAfter(shot));
  }

  // ------------------------------------------------------------ the stock of balls

  get curBallCount(): number {
    return GameDataMgr.Instance.getFugutanqiuBallCountState();
  }
  /** The stock still counts the shot under way, which is paid at its end. */
  get isLastBall(): boolean {
    return this.curBallCount <= 1 && this.#balls().length <= 1;
  }
  syncBallRemainCount(): void {
    this.ballCount.text = `X${this.curBallCount}`;
  }
  #addBalls(count: number): void {
    GameDataMgr.Instance.setFugutanqiuBallCountState(count);
    if (this.cancelPromises) return;
    this.syncBallRemainCount();
    if (count > 0) UIManager.Instance.closeUI(PanelDef.P_GameRestock);
  }
  callRestockPopup(): void {
    if (UIManager.Instance.showingUIByName(PanelDef.P_GameRestock)) return;
    void UIManager.Instance.showUI(PanelDef.P_GameRestock, false, (popup) =>
      popup.setData((restocked: boolean) => restocked && this.#restock(), eGameRestockType.FuGuTanQiu),
    );
  }
  @clickSound()
  clickPurchase(): void {
    askForVideo(eGameRestockType.FuGuTanQiu, () => this.#restock());
  }
  /** The video pays the balls, even if the player has left. */
  #restock(): void {
    this.#addBalls(RESTOCK);
    UIHelp.showTip(`获得${RESTOCK}个弹珠`);
    if (this.cancelPromises) return;
    sparkle(this.ballCountNode);
    this.restart();
  }
}
