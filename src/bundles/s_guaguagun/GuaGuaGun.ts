import {
  app,
  ClipPlayer,
  type Component,
  input,
  type Label,
  type Node,
  type Prefab,
  type Skeleton,
  type Sprite,
  type TouchEvent,
} from '#engine';
import { type Collider, RigidBody } from '#engine/physics';
import { GameUtils } from '#game/actions/GameUtils';
import { askForVideo } from '#game/actions/videos';
import { randomInt } from '#game/common/chance';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { jackpot } from '#game/kit/jackpot';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';
import { eGameRestockType, RESTOCK } from '#game/TypeManager';
import { unitConversionReverse } from '#game/tables/units';
import { WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { GuaguapropItem } from './GuaguapropItem.ts';
import { Keeper } from './Keeper.ts';
import { MelonLook } from './MelonLook.ts';
import { art, MELON } from './places.ts';
import { Stall } from './Stall.ts';

const POWER = 1200;
/** The melon bursts at this power. */
const TOO_MUCH = 0.99;
const MAX_ANGLE = 75;
/** Slower than this upwards, the melon has stopped. */
const SLOW = 20;
const FRAMES = 3;
/** Larger prizes get a larger show. */
const GRAND = 1e8;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The scene as its parts see it: a component, for its timers, with only the members that a part names. */
export type MelonScene<Names extends keyof GuaGuaGun> = Component & Pick<GuaGuaGun, Names>;

/** A melon is rolled up a stall; the plank on which it stops pays its prize. */
export class GuaGuaGun extends BaseUIView {
  progressBar!: Sprite;
  pointer!: Node;
  guaguaNode!: Node;
  remainCount!: Label;
  girlSpine!: Skeleton;
  girlCollider!: Node;
  chair!: Node;
  /** The speech bubble of the keeper. */
  say!: Node;
  propsParent!: Node;
  propPref!: Prefab;
  /** How to play; gone with the first touch, and back if that was only a tap. */
  tipNode!: Node;
  restockBtn!: Node;

  speed = 100;
  progressDelta = 0.5;
  rollrate = 0.05;
  rollDeltaTime = 1;
  rollFrameCount = 1;
  guaGuaSpriteList: string[] = [];
  /** A finger holds the melon, and its power grows. */
  startTouching = false;
  startRollBall = false;
  /** The melon lies where it stopped, until it is put back. */
  stopMoving = false;
  /** A plank has paid for this throw. */
  touchPlank = false;
  /** Planks under the melon. */
  #under = new Set<Node>();

  readonly stall = new Stall(this);
  readonly keeper = new Keeper(this);

  // ------------------------------------------------------------ the melon

  get #melon(): MelonLook {
    return this.guaguaNode.get(MelonLook);
  }
  get #body(): RigidBody {
    return this.guaguaNode.get(RigidBody);
  }
  get guaGuaLinearVelocityX(): number {
    return this.#body.velocity.x;
  }
  set guaGuaLinearVelocityX(x: number) {
    this.#body.velocity = { x, y: this.guaGuaLinearVelocityY };
  }
  get guaGuaLinearVelocityY(): number {
    return this.#body.velocity.y;
  }
  set guaGuaLinearVelocityY(y: number) {
    this.#body.velocity = { x: this.guaGuaLinearVelocityX, y };
  }

  // ------------------------------------------------------------ coming and going

  override onLoad(): void {
    super.onLoad();
    const melon = this.guaguaNode;
    melon.on('touch-start', input.hold, input);
    melon.on('touch-start', this.onTouchStart, this);
    melon.on('touch-end', this.onTouchEnd, this);
    melon.on('touch-cancel', this.onTouchEnd, this);
    melon.on('contact-begin', this.onBeginContact, this);
    melon.on('contact-end', this.onEndContact, this);
    this.initRender();
  }
  override onEnable(): void {
    const line = '每次进入滚西瓜后2-5秒随机播放一次';
    this.after(randomInt(2, 4), () => this.keeper.speak(line, '滚到哪块，\n就拿哪块！', 3));
  }
  /** If the player leaves early, the throw is paid. */
  override onDestroy(): void {
    if (this.stopMoving) {
      this.#payUnder();
      GameDataMgr.Instance.setGunGuaRemainCountState(-1);
    }
    this.stopAudio('蓄力');
    UIManager.Instance.closeUI(PanelDef.P_GameRestock);
  }

  initRender(): void {
    this.loadGuaGuaFrame();
    this.syncGuaRemainCount();
    this.keeper.syncGirlSpineAnim('idle1', true);
    this.syncGuaStallPropState();
  }
  loadGuaGuaFrame(): void {
    this.guaGuaSpriteList = Array.from({ length: FRAMES }, (_, i) => art(`xigua/xigua${i + 1}`));
  }

  // ------------------------------------------------------------ tries

  get canTouchBall(): boolean {
    return GameDataMgr.Instance.getGunGuaRemainCountState() > 0;
  }
  syncGuaRemainCount(): void {
    this.remainCount.text = `剩余次数：${GameDataMgr.Instance.getGunGuaRemainCountState()}`;
  }
  consumeGuaGua(): void {
    this.#addTries(-1);
  }
  #addTries(count: number): void {
    GameDataMgr.Instance.setGunGuaRemainCountState(count);
    if (!this.isValid) return;
    this.syncGuaRemainCount();
    pulse(this.remainCount.node, 1.15);
    if (count < 0) return;
    sparkle(this.remainCount.node);
    UIManager.Instance.closeUI(PanelDef.P_GameRestock);
  }
  #offerTries(): void {
    if (UIManager.Instance.showingUIByName(PanelDef.P_GameRestock)) return;
    void UIManager.Instance.showUI(PanelDef.P_GameRestock, false, (popup) =>
      popup.setData((watched: boolean) => watched && this.#addTries(RESTOCK), eGameRestockType.GuaGuaGun),
    );
  }
  @clickSound()
  clickRepurchase(): void {
    askForVideo(eGameRestockType.GuaGuaGun, () => this.#addTries(RESTOCK));
  }

  // ------------------------------------------------------------ the throw

  onTouchStart(): void {
    if (!this.canTouchBall) return this.#offerTries();
    this.tipNode.active = false;
    this.startTouching = true;
    this.progressBar.fillRange = 0;
    this.pointer.angle = 0;
    this.pointer.active = true;
    this.guaguaNode.get(ClipPlayer).stop();
    this.#hum();
  }
  /** Hums while the bar fills. */
  #hum(): void {
    this.stopAudio('蓄力');
    void this.playSound('蓄力');
  }
  onTouchEnd({ interrupted }: TouchEvent): void {
    if (!this.canTouchBall || !this.startTouching) return;
    this.#letGo();
    // nobody has thrown the melon, or it is about to be put back
    if (interrupted || this.stopMoving) return;
    if (this.progressBar.fillRange < TOO_MUCH) return this.guaguaRoll();
    this.#burst();
    this.startRollBall = false;
    this.consumeGuaGua();
    this.resetGuaGuaState();
  }
  #letGo(): void {
    this.startTouching = false;
    this.pointer.active = false;
    this.stopAudio('蓄力');
    this.#melon.settle();
  }
  #burst(): void {
    this.guaguaNode.get(ClipPlayer).play('bomb');
    void this.playSound('西瓜爆炸');
  }

  /** The melon bursts in the hands of the keeper. */
  #smash(): void {
    this.#body.velocity = { x: 0, y: 0 };
    this.#burst();
  }

  guaguaRoll(): void {
    this.#body.type = 'dynamic';
    const power = Math.floor(POWER * this.progressBar.fillRange);
    const angle = radians(Math.floor(Math.abs(this.pointer.angle)));
    const aside = Math.floor(Math.abs(Math.sin(angle) * power));
    this.#body.velocity = {
      x: this.pointer.angle > 0 ? -aside : aside,
      y: Math.floor(Math.abs(Math.cos(angle) * power)),
    };
    this.startRollBall = true;
    void this.playSound('西瓜滚动');
  }

  override update(dt: number): void {
    if (this.startTouching) this.#charge(dt);
    if (this.startRollBall) this.syncGuaGuaRoll(dt);
  }
  #charge(dt: number): void {
    const { progressBar, pointer } = this;
    const fill = progressBar.fillRange + dt * this.progressDelta;
    progressBar.fillRange = fill >= 1 ? 0 : fill;
    if (fill >= 1) this.#hum();
    pointer.angle += dt * this.speed;
    if (Math.abs(pointer.angle) > MAX_ANGLE) {
      pointer.angle = Math.sign(pointer.angle) * MAX_ANGLE;
      this.speed = -this.speed;
    }
    pointer.setPosition(this.guaguaNode.x, this.guaguaNode.y);
    this.#melon.swell(progressBar.fillRange, app.time);
  }
  syncGuaGuaRoll(dt: number): void {
    this.rollDeltaTime += dt;
    this.rollrate += dt / 30;
    if (this.rollDeltaTime < this.rollrate) return;
    this.rollDeltaTime = 0;
    this.rollFrameCount = (this.rollFrameCount + 1) % FRAMES;
    this.#melon.skin.picture = this.guaGuaSpriteList[this.rollFrameCount];
    this.#melon.turnTowards(this.#body.velocity);
    if (this.guaGuaLinearVelocityY <= SLOW) this.#stop();
  }
  get #wayFromRest(): number {
    const { x, y } = this.guaguaNode;
    return Math.hypot(x - MELON.rest.x, y - MELON.rest.y);
  }
  #stop(): void {
    this.startRollBall = false;
    this.rollrate = 0.01;
    this.rollDeltaTime = 0;
    this.#body.velocity = { x: 0, y: 0 };
    this.stopMoving = true;
    this.after(1, () => {
      const missed = !this.touchPlank && !this.#under.size && !this.keeper.touchGirlRange;
      const hardlyRolled = this.#wayFromRest < 2 * MELON.radius;
      this.resetGuaGuaState();
      this.consumeGuaGua();
      if (this.startTouching && !this.canTouchBall) this.#letGo();
      // who only taps would never learn to hold, and lose all tries
      this.tipNode.active = hardlyRolled && this.canTouchBall && !this.startTouching;
      if (missed) this.keeper.speak('没中奖', '哎呀，\n没滚到！', 1.2);
    });
  }
  resetGuaGuaState(): void {
    this.#payUnder();
    const { guaguaNode: melon } = this;
    const from = melon.position;
    this.#body.velocity = { x: 0, y: 0 };
    this.#body.type = 'static';
    melon.setPosition(MELON.rest.x, MELON.rest.y);
    if (!melon.get(ClipPlayer).isPlaying()) this.#melon.comeFrom(from);
    this.#melon.skin.picture = this.guaGuaSpriteList[1];
    this.#melon.skin.node.angle = 0;
    this.pointer.angle = 0;
    this.keeper.touchGirlRange = this.stopMoving = this.touchPlank = false;
  }

  // ------------------------------------------------------------ what the melon meets

  onBeginContact(_contact: unknown, _own: Collider, { node: met }: Collider): void {
    if (met.name === 'plank') this.#under.add(met);
    else if (met.name === 'chairCollider') this.keeper.hitChair();
    else if (met.name === 'girlCollider') this.keeper.hitGirl(() => this.#smash());
    else if (met.name === 'wall' && this.startRollBall) void this.playSound('西瓜碰壁');
  }
  onEndContact(_contact: unknown, _own: Collider, { node: met }: Collider): void {
    if (met.name !== 'plank') return;
    if (this.stopMoving && this.#under.has(met)) this.#pay(met);
    this.#under.delete(met);
  }
  /** The melon lies still: its plank pays before the melon is taken away. */
  #payUnder(): void {
    if (this.stopMoving) for (const plank of this.#under) this.#pay(plank);
    this.#under.clear();
  }
  #pay(plank: Node): void {
    const item = plank.parent?.tryGet(GuaguapropItem);
    if (this.touchPlank || !item || item.won) return;
    this.touchPlank = true;
    void this.#reward(item);
  }
  async #reward(item: GuaguapropItem): Promise<void> {
    const prize = item.guaguaPropReward;
    const amount = unitConversionReverse(prize);
    const landed = GameUtils.goldFlyEffect(item.node, amount, WorldTargetName.UITopBarMoney);
    item.win();
    UIHelp.showTip(`恭喜获得${prize}`);
    if (this.isValid) {
      void this.playSound('中奖');
      sparkle(item.node);
      this.keeper.cheer();
      if (amount >= GRAND) jackpot(this.node, item.node);
    }
    await landed;
    item.refreshGuaGuaItemState();
    if (this.isValid) this.stall.inviteRestock();
  }

  // ------------------------------------------------------------ new prizes

  syncGuaStallPropState(): void {
    this.#payUnder(); // a new stall may come while the melon lies on the old one
    this.stall.layOut();
  }
  @clickSound()
  clickRestock(): void {
    askForVideo('video_guaguaRestock', () => {
      const data = GameDataMgr.Instance;
      data.clearGunGuaStallInfo();
      if (this.isValid) this.syncGuaStallPropState();
      else data.setGunGuaStall(new Map()); // laid out at the next visit
    });
  }
}
