import {
  clone,
  input,
  type Label,
  type Node,
  type Point,
  type ProgressBar,
  Skeleton,
  sprite,
  stopTweens,
  type TouchEvent,
  ticks,
  tween,
} from '#engine';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { offer } from '#game/kit/offer';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { HintHand } from '#game/plot/HintHand';
import { Stage } from '#game/plot/Stage';
import { ePlatformType } from '#game/TypeManager';
import { eImportantEventId } from '#game/tables/PlotTask';
import type { Hose } from './Hose.ts';
import { THANKS } from './lines.ts';
import { MUD } from './mud.ts';
import { GIRL } from './places.ts';

const YAOYAO = 1;
const POINTS_TO_CLEAN = 307;
const POINTS_PER_FRAME = 2;
const POINTS_PER_BALLOON = 20;
/** Opacity of the mud after so much washing. */
const MUD_OPACITIES = [
  [100, 0.7],
  [200, 0.3],
  [300, 0],
];
const LUMPS_GONE_AT = 300;
const FLIGHT = 0.5;
const BALLOONS = 3;
/** Draw order of the bar and the hint. */
const IN_FRONT = 8;

/** What the player can tap. */
type Tap = 'left' | 'right' | 'overTalk';

/** 遥遥 is covered with mud; the player washes her clean with a hose or water balloons. */
export class plotGame_getLady extends BaseUIPlotView {
  declare stage: Stage<Tap>;
  selectPanel!: Node;
  doPanel!: Node;
  progressBar!: ProgressBar;
  waterParticle!: Node;
  /** Touch areas of the hose and of the balloons. */
  shootNode!: Node;
  paopaoNode!: Node;
  waterBall!: Node;
  waterBoom!: Node;
  /** Her first words and her name. */
  girlDown!: Node;
  qipaoNode!: Node;
  girl!: Skeleton;
  aixin!: Node;
  hand!: Node;
  hose!: Hose;
  hoseHint!: Label;
  /** The mud at her feet, with clear water below. */
  puddle!: Node;
  /** Appears when she is clean. */
  rainbow!: Node;

  progressValue = 0;
  tempTime = 0;
  /** A finger holds the hose. */
  isCanShoot = false;
  isOver = false;
  bulletList: Node[] = [];
  bulletNodePool: Node[] = [];
  bulletBoomNodePool: Node[] = [];
  #mud = [...MUD];
  #thrown = 0;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand));
    this.shootNode.on('touch-start', input.hold, input);
    this.shootNode.on('touch-start', this.#startSpray, this);
    this.shootNode.on('touch-move', this.#aim, this);
    this.shootNode.on('touch-end', this.#stopSpray, this);
    this.shootNode.on('touch-cancel', this.#stopSpray, this);
    this.paopaoNode.on('touch-start', this.#throw, this);
    this.node.opacity = 0;
    tween(this.node).to(0.25, { opacity: 255 }).start();
  }
  override start(): void {
    this.stage.run(() => this.#begin());
  }
  override onDestroy(): void {
    if (this.isCanShoot) this.stage.stopSound('淋浴');
  }

  override click(_event: unknown, name: Tap): void {
    this.stage.tapped(name);
  }

  async #begin(): Promise<void> {
    const s = this.stage;
    s.sound('1');
    this.showzui(this.girl);
    await s.read(s.wait(3), '1');
    this.stopzui();
    s.show(this.selectPanel);
    void offer(this, [this.selectPanel.child('left'), this.selectPanel.child('right')]);
    const balloons = (await s.tap('left', 'right')) === 'left';
    s.hide(this.selectPanel, this.girlDown, balloons ? this.shootNode : this.paopaoNode);
    s.show(this.doPanel, balloons ? this.paopaoNode : this.shootNode);
    this.hose.node.active = !balloons;
    s.point({ x: 20, y: -60 });
  }

  // ------------------------------------------------------------ hose

  #startSpray(event: TouchEvent): void {
    if (this.isOver) return;
    this.isCanShoot = true;
    this.hand.active = false;
    this.#aim(event);
    this.girl.play('idle2');
    this.hose.spraying = true;
    this.stage.sound('淋浴', true);
  }
  #aim(event: TouchEvent): void {
    if (this.isCanShoot) this.hose.aimAt(this.doPanel.toLocal(event.location));
  }
  #stopSpray(): void {
    if (!this.isCanShoot) return;
    this.isCanShoot = false;
    this.hose.spraying = false;
    this.stage.stopSound('淋浴');
    this.girl.play(this.#isClean ? 'idle3' : 'idle1');
    if (this.#isClean) this.#end();
  }
  override update(dt: number): void {
    if (!this.isCanShoot) return;
    this.tempTime += dt;
    this.#wash(POINTS_PER_FRAME * ticks(), this.hose.aim);
    if (this.tempTime <= 0.2) return;
    this.tempTime = 0;
    this.#pulseHeart();
  }

  // ------------------------------------------------------------ water balloons

  #throw(event: TouchEvent): void {
    if (this.isOver) return;
    this.hand.active = false;
    const touch = this.doPanel.toLocal(event.location);
    const ball = this.bulletNodePool.pop() ?? clone(this.waterBall);
    const pictures = ball.children;
    this.#thrown++;
    for (const [i, picture] of pictures.entries()) picture.active = i === this.#thrown % BALLOONS;
    const fromBelow = PlatformConfig.PlatformType === ePlatformType.Android;
    const goal = fromBelow ? { ...touch, scale: 0.5 } : { x: touch.x, y: 300 };
    this.doPanel.addChild(ball);
    ball.set({
      active: true,
      scale: 1,
      zIndex: IN_FRONT,
      position: fromBelow ? { x: 0, y: -900 } : { x: touch.x, y: 1500 },
    });
    this.bulletList.push(ball);
    this.#markTarget(fromBelow ? touch : { x: touch.x, y: goal.y });
    this.stage.sound('扔水球');
    tween(ball)
      .to(FLIGHT, goal)
      .call(() => this.#hit(ball))
      .start();
  }
  /** Until the balloon comes into sight, a ring closes where it will burst. */
  #markTarget(place: Point): void {
    const ring = sprite('ring', 'communal2/texture/light/ring', { ...place, z: IN_FRONT, scale: 2.4, opacity: 90 });
    this.doPanel.addChild(ring);
    tween(ring)
      .to(FLIGHT, { scale: 0.7, opacity: 255 }, 'quadIn')
      .call(() => ring.destroy())
      .start();
  }
  /** She ducks under it. */
  #duck(): void {
    const { node } = this.girl;
    stopTweens(node);
    node.set({ scaleX: 1.04 * GIRL.scale, scaleY: 0.92 * GIRL.scale });
    tween(node).to(0.3, { scaleX: GIRL.scale, scaleY: GIRL.scale }, 'backOut').start();
  }
  #hit(ball: Node): void {
    const place = ball.position;
    this.bulletList.splice(this.bulletList.indexOf(ball), 1);
    ball.removeFromParent();
    this.bulletNodePool.push(ball);
    this.#wash(POINTS_PER_BALLOON, place);
    this.#pulseHeart();
    this.#duck();
    this.girl.play(this.bulletList.length ? 'idle2' : this.#isClean ? 'idle3' : 'idle1');
    this.#splash(place);
    if (this.#isClean && !this.isOver) this.#end();
  }
  #splash(place: Point): void {
    const boom = this.bulletBoomNodePool.pop() ?? clone(this.waterBoom);
    this.doPanel.addChild(boom);
    boom.active = true;
    boom.zIndex = IN_FRONT;
    boom.position = place;
    boom
      .get(Skeleton)
      .play('boom', false)
      .complete(() => {
        boom.removeFromParent();
        this.bulletBoomNodePool.push(boom);
      });
    this.stage.sound('砸水球');
  }

  // ------------------------------------------------------------ getting clean

  get #isClean(): boolean {
    return this.progressValue >= POINTS_TO_CLEAN;
  }
  #wash(amount: number, place: Point): void {
    const before = this.progressValue;
    const wasClean = this.#isClean;
    this.progressValue += amount;
    this.progressBar.progress = this.progressValue / POINTS_TO_CLEAN;
    this.puddle.opacity = 255 * (1 - this.progressBar.progress);
    const step = MUD_OPACITIES.find(([at]) => before < at && at <= this.progressValue);
    if (step) {
      this.girl.setSlot('wu', step[1]);
      this.stage.sound('娇喘3');
    }
    this.#knockOff(place);
    if (this.#isClean && !wasClean) this.#shine();
  }
  /** The progress says how many lumps go, the nearest to the water first. */
  #knockOff(place: Point): void {
    const stay = Math.ceil(MUD.length * (1 - this.progressValue / LUMPS_GONE_AT));
    while (this.#mud.length > Math.max(0, stay)) {
      const far = this.#mud.map((lump) => {
        const { x, y } = placeOf(lump.place);
        return Math.hypot(x - place.x, y - place.y);
      });
      const [lump] = this.#mud.splice(far.indexOf(Math.min(...far)), 1);
      this.girl.setSlot(lump.slot, 0);
      this.#drop(placeOf(lump.place), lump.r / 7);
    }
  }
  #drop(place: Point, scale: number): void {
    const side = place.x < 0 ? -1 : 1;
    const lump = sprite('ni', 'p_plotGame_getLady/texture/mud', { ...place, scale });
    this.doPanel.addChild(lump);
    tween(lump)
      .together(
        tween(lump).to(0.6, { x: place.x + side * 150, angle: side * -200 }),
        tween(lump)
          .to(0.15, { y: place.y + 50 }, 'quadOut')
          .to(0.45, { y: GIRL.y - 60 }, 'quadIn'),
      )
      .to(0.2, { opacity: 0 })
      .call(() => lump.destroy())
      .start();
  }
  #pulseHeart(): void {
    stopTweens(this.aixin);
    tween(this.aixin).to(0.1, { scale: 1.3 }).to(0.1, { scale: 1 }).start();
  }
  #shine(): void {
    this.hoseHint.text = '洗干净啦，可以松手了！';
    this.rainbow.active = true;
    tween(this.rainbow).to(0.5, { opacity: 255, scale: 1 }, 'backOut').start();
  }

  // ------------------------------------------------------------ the end

  #end(): void {
    this.isOver = true;
    this.stage.run(() => this.#thank());
  }
  async #thank(): Promise<void> {
    const s = this.stage;
    s.sound('呀');
    await s.wait(2);
    s.hide(this.doPanel);
    s.show(this.qipaoNode);
    this.showzui(this.girl);
    s.sound(THANKS);
    await Promise.race([s.tap('overTalk'), s.wait(4)]);
    s.stopSound(THANKS);
    this.gameOver();
  }
  gameOver(): void {
    // saved before the story goes on: if the game ended in between, she would never come
    if (!this.openType) hire();
    this.stage.end(eImportantEventId.getLady);
    if (!this.openType) void welcome();
  }
}

const placeOf = ({ x, y }: Point): Point => ({ x: GIRL.x + x * GIRL.scale, y: GIRL.y + y * GIRL.scale });

/** The sign-in rewards may have brought her before. */
function hire(): void {
  const ladies = HaremDataMgr.Instance;
  if (!ladies.getSecretaryListStateById(YAOYAO)) ladies.setSecretaryListState(YAOYAO, 1);
}
async function welcome(): Promise<void> {
  const greet = () => {
    EventCenter.postEvent(EventController.GAME_LADY_UNLOCK_UPDATE);
    EventCenter.postEvent(EventController.GAME_LOBBY_GET_LADY_BACK_STATE);
  };
  const show = UIManager.Instance.announce(PanelDef.P_LadyReward, (popup) => popup.setData(YAOYAO, undefined, greet));
  if (!(await show)) greet();
}
