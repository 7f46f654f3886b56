import {
  type Button,
  input,
  type Label,
  type Node,
  type Point,
  type ProgressBar,
  Skeleton,
  stopTweens,
  type TouchEvent,
  tween,
} from '#engine';
import { askForVideo } from '#game/actions/videos';
import { random } from '#game/common/chance';
import { fromPool, Pool } from '#game/common/Pool';
import { GlobalData } from '#game/data/GlobalData';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { sparkle } from '#game/kit/sparkle';
import { PanelDef } from '#game/PanelDef';
import { BaseUIOnHook } from '#game/panels/BaseUIOnHook';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { BUNDLE, POOLED, SOUNDS } from './constants.ts';
import { DropPropsItem } from './DropPropsItem.ts';
import { DropTipItem } from './DropTipItem.ts';
import { CHEST_ITEM, eKanshuDropType, ODDS, rollTier, TIERS } from './dropTiers.ts';
import { HelperShow } from './HelperShow.ts';
import { HitEffects } from './HitEffects.ts';
import { BLADE, nextAnchor } from './trunk.ts';
import { type ToolKey, VideoTools } from './VideoTools.ts';

/** Cuts that a tree level lasts. */
const LEVEL = 1000;
/** A press of at least `SLOW_MS` is slow, one of at most `QUICK_MS` is quick. */
const SLOW_MS = 400;
const QUICK_MS = 100;
/** Time factor of a chop by speed tier, and the seconds of its parts. */
const PACE: Record<number, number> = { 1: 1, 2: 0.5, 3: 0.33 };
const CHOP = { swing: 0.17, bite: 0.2, stuck: 0.13 };
/** Amounts that are shown together stand side by side; more of them are added up. */
const TIPS = [0, -238, 238];

/** The scene as its parts see it: a screen, with only the members of its own that a part names. */
export type MoneyTree<Names extends keyof GameKanShu> = BaseUIOnHook & Pick<GameKanShu, Names>;

/** The money tree: every tap is a chop, every chop drops wood, all wood is cash at once. */
export class GameKanShu extends BaseUIOnHook {
  kanshuDropFrame!: Node;
  kanshuFilingsFrame!: Node;
  kanshuEffectFrame!: Node;
  kanshuAxeFrame!: Node;
  kanshuTipFrame!: Node;
  tree!: Skeleton;
  guide_finger!: Skeleton;
  kanshuTouch!: Node;
  touchRing!: Node;
  progressLabel!: Label;
  progressBar!: ProgressBar;
  upgradeBtn!: Node;
  jisukankanBtn!: Button;
  fufubaojiBtn!: Button;
  zidongkanshuBtn!: Button;
  huhudaikanBtn!: Button;
  huhudaikanSpine1!: Skeleton;
  huhudaikanSpine2!: Skeleton;

  /** By the length of the last press: 1 is slow, 3 quick. */
  mulripleSpeed = 1;
  onPressing = false;
  pressTime = 0;
  previousIndices: number[] = [];
  toolJiSuAction = false;
  toolFuFuAction = false;
  toolAutoAction = false;
  toolHuHuAction = false;
  /** The tree is cut while the player is in the hall. */
  backgroundState = false;

  readonly effects = new HitEffects(this);
  readonly helper = new HelperShow(this, this.effects);
  readonly tools = new VideoTools(this, this.helper);

  // ------------------------------------------------------------ coming and going

  override onLoad(): void {
    super.onLoad();
    GameEvent.sendEvent('enter_treecamp1');
    this.kanshuTouch.on('touch-start', this.onPressStart, this);
    this.kanshuTouch.on('touch-end', this.onPressEnd, this);
    this.kanshuTouch.on('touch-cancel', this.onPressEnd, this);
    input.allowMultiTouch(this.kanshuTouch);
    this.initRender();
  }
  initRender(): void {
    const { kanshuDropFrame, kanshuFilingsFrame, kanshuEffectFrame, kanshuTipFrame } = this;
    for (const frame of [kanshuDropFrame, kanshuFilingsFrame, kanshuEffectFrame, kanshuTipFrame])
      frame.destroyChildren();
    this.huhudaikanSpine1.node.active = false;
    this.#showProgress();
    this.#showUpgrade();
  }
  override onEnable(): void {
    this.backgroundState = false;
    void AudioManager.Instance.playBgm('伐木bgm', BUNDLE);
  }
  override onDisable(): void {
    this.onPressing = false;
  }
  override onDestroy(): void {
    if (this.toolAutoAction) GlobalData.KanshuCutting = false;
    this.kanshuTouch.offTarget(this);
  }

  @clickSound()
  closeKanshu(): void {
    if (this.toolAutoAction) this.leaveKanshu('hide');
    else if (this.kanshuDropFrame.children.some(({ tag }) => tag !== CHEST_ITEM)) UIHelp.showTip('木头还没落地呢');
    else this.leaveKanshu('close');
  }
  leaveKanshu(how: 'hide' | 'close'): void {
    AudioManager.Instance.stopBgm();
    if (how === 'hide') {
      this.hide();
      this.backgroundState = true;
      void UIManager.Instance.showUI(PanelDef.V_GameLobby, false);
    } else this.close();
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
  }

  // ------------------------------------------------------------ pressing

  onPressStart({ location }: TouchEvent): void {
    this.guide_finger.node.active = false;
    this.pressTime = 0;
    this.onPressing = true;
    this.#showTouch(location);
  }
  /** The axe only falls when the finger lifts: until then a ring shows that the touch was noticed. */
  #showTouch(place: Point): void {
    const { touchRing } = this;
    stopTweens(touchRing);
    touchRing.set({ ...touchRing.parent!.toLocal(place), active: true, scale: 0.5, opacity: 220 });
    tween(touchRing).to(0.28, { scale: 1.5, opacity: 0 }, 'quadOut').start();
    AudioManager.Instance.playSound('挥斧', SOUNDS);
  }
  override update(dt: number): void {
    if (this.onPressing) this.pressTime += dt;
  }
  onPressEnd(): void {
    this.onPressing = false;
    const pressed = Math.round(1000 * this.pressTime);
    this.mulripleSpeed = pressed >= SLOW_MS ? 1 : pressed <= QUICK_MS ? 3 : 2;
    this.syncKanshuAction();
    this.countForTasks();
  }
  countForTasks(): void {
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type2);
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type18);
  }

  // ------------------------------------------------------------ chopping

  get chopAnimation(): string {
    return this.toolFuFuAction ? 'attack2' : 'attack';
  }
  syncKanshuAction(): void {
    const animation = this.chopAnimation;
    if (!this.toolJiSuAction) return void this.chop(animation);
    for (const turn of [1, 2, 3]) this.after(turn * this.pressTime, () => void this.chop(animation));
  }
  async chop(animation: string): Promise<void> {
    const axe = await this.creAxeState();
    if (axe) await this.kanshuSpecific(animation, axe);
  }
  async creAxeState(): Promise<Skeleton | null> {
    const axe = await fromPool(POOLED.axe, this);
    if (!axe) return null;
    this.kanshuAxeFrame.addChild(axe);
    return axe.get(Skeleton);
  }
  async kanshuSpecific(animation: string, axe: Skeleton): Promise<void> {
    const pace = PACE[this.mulripleSpeed];
    this.#aim(axe.node);
    axe.speed = 1 / pace;
    axe.play(animation, false);
    if (await this.closedAfter(CHOP.swing * pace)) return;
    this.#hit(axe.node.toWorld(BLADE));
    if (await this.closedAfter(CHOP.bite * pace)) return;
    axe.play(this.toolFuFuAction ? 'idle2' : 'idle');
    if (await this.closedAfter(CHOP.stuck * pace)) return;
    Pool.put(POOLED.axe, axe.node);
    this.tree.queue('idle');
  }
  #aim(axe: Node): void {
    const anchor = this.getRandomAxePos();
    const side = 10 * random() > 7 ? 1 : -1;
    axe.scaleX = 0.7 * side;
    axe.setPosition(anchor.x + side * (100 * random() - 50), anchor.y + 100 * random() - 50);
  }
  getRandomAxePos(): Point {
    return nextAnchor(this.previousIndices);
  }
  #hit(blade: Point): void {
    this.cuttingTreeState();
    this.effects.playAt(blade);
    for (let left = this.#dropsPerChop; left > 0; left--) void this.creKanshuProp(blade);
  }
  cuttingTreeState(): void {
    this.tree.play('hurt', false);
    if (!this.backgroundState) AudioManager.Instance.playSound('砍树', SOUNDS);
    this.effects.leaves();
  }

  // ------------------------------------------------------------ wood

  get #dropsPerChop(): number {
    const { toolJiSuAction: fast, toolFuFuAction: critical, toolAutoAction: auto } = this;
    if (fast && auto) return 6;
    if (critical) return fast ? 5 : 2;
    return 1;
  }
  async creKanshuProp(blade: Point): Promise<void> {
    this.injectProgress();
    const drop = await this.takeDrop(this.kanshuDropFrame.toLocal(blade));
    if (!drop) return;
    this.giveWood(drop, this.getRandomProp());
    this.flyDrop(drop, -560 - 100 * random());
  }
  /** Takes a piece of wood from the pool. Null once the view is closed. */
  async takeDrop(place: Point): Promise<Node | null> {
    const drop = await fromPool(POOLED.drop, this);
    if (!drop) return null;
    stopTweens(drop);
    this.kanshuDropFrame.addChild(drop);
    return drop.set({ ...place, opacity: 255, scale: 1, angle: 0 });
  }
  giveWood(drop: Node, tier: eKanshuDropType): void {
    void this.creDropTip(tier);
    drop.tag = TIERS[tier].item;
    drop.zIndex = tier + 1;
    drop.get(DropPropsItem).setData(tier);
  }
  flyDrop(drop: Node, ground: number): void {
    const x = 350 - 700 * random();
    const always = { clock: 'game' } as const;
    tween(drop, always)
      .to(0.2, { x, y: 100 + 100 * random() }, 'bounceOut')
      .delay(0.2)
      .to(0.3, { y: ground }, 'backOut')
      .delay(0.38)
      .to(0.12, { scale: 0 }, 'quadIn')
      .call(() => Pool.put(POOLED.drop, drop))
      .start();
    tween(drop, always)
      .to(0.7, { angle: (x > 0 ? -1 : 1) * 360 }, 'quadOut')
      .start();
  }
  getRandomProp(): eKanshuDropType {
    const { toolFuFuAction: critical } = this;
    if (!this.toolJiSuAction && !this.toolHuHuAction && !this.toolAutoAction)
      return critical ? eKanshuDropType.HighEnd : rollTier(ODDS.plain);
    this.injectProgress();
    const rolled = rollTier(ODDS.tools);
    return critical ? eKanshuDropType.HighEnd : rolled;
  }
  async creDropTip(tier: eKanshuDropType): Promise<void> {
    const tip = await fromPool(POOLED.tip, this);
    if (!tip) return;
    const flying = this.kanshuTipFrame.children.map((other) => other.get(DropTipItem));
    const free = TIPS.find((x) => flying.every(({ node }) => node.x !== x));
    if (free === undefined) {
      Pool.put(POOLED.tip, tip);
      const [smallest] = flying.sort((a, b) => a.sum - b.sum);
      return smallest.add(tier);
    }
    this.kanshuTipFrame.addChild(tip);
    tip.get(DropTipItem).setData(tier);
    tip.scale = 0.8;
    tip.setPosition(free, -200);
    tween(tip, { clock: 'game' })
      .to(0.3, { y: 200 }, 'backOut')
      .delay(0.35)
      .call(() => Pool.put(POOLED.tip, tip))
      .start();
  }

  // ------------------------------------------------------------ progress and level

  /** Counts a cut, even if two videos have raised the level beyond the cuts. */
  injectProgress(): void {
    const player = PlayerDataMgr.Instance;
    const count = player.getCutTreeCount();
    if (count <= 0) player.setCutTreeCount(1 - count);
    else if (count <= LEVEL * (player.getCutTreeLevel() + 1)) {
      player.setCutTreeCount(1);
      if (this.upgradeBtn.active) this.#showUpgrade();
    } else this.upgradeBtn.active = true;
    this.#showProgress();
  }
  #showProgress(): void {
    const count = PlayerDataMgr.Instance.getCutTreeCount();
    const target = LEVEL * Math.max(1, Math.ceil(count / LEVEL));
    this.progressLabel.text = `${count}/${target}`;
    this.progressBar.progress = count / target;
  }
  #showUpgrade(): void {
    const player = PlayerDataMgr.Instance;
    const count = player.getCutTreeCount();
    const start = LEVEL * player.getCutTreeLevel();
    this.upgradeBtn.active = count > 0 && !(count > start && count <= start + LEVEL);
  }
  #askForLevel(): void {
    askForVideo('video_treeUpgrade', () => {
      PlayerDataMgr.Instance.setCutTreeLevel(1);
      if (this.cancelPromises) return;
      this.#showProgress();
      this.#showUpgrade();
      void AudioManager.Instance.playCommunalSound('升级音效');
      sparkle(this.progressLabel.node);
      this.tree.play('hurt', false);
      this.tree.queue('idle');
    });
  }

  /** No pause between clicks: players tap one tool after the other, and retry a refused video at once. */
  @clickSound(0)
  override click(_event: unknown, name: 'upgrade' | ToolKey): void {
    if (name === 'upgrade') this.#askForLevel();
    else this.tools.buy(name);
  }
}
