import {
  app,
  type Button,
  Label,
  type Node,
  type Prefab,
  Skeleton,
  type Sprite,
  stopTweens,
  ticks,
  tween,
} from '#engine';
import { askForVideo, videoPending } from '#game/actions/videos';
import { eMiniGameEndType } from '#game/data/miniGameEnd';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import type { BallHeap } from '#game/gems/BallHeap';
import type { GemBoard } from '#game/gems/GemBoard';
import { eScene, GemRescue, type RescueScene } from '#game/gems/GemRescue';
import { appear } from '#game/motion/appear';
import { ComBreathe } from '#game/motion/ComBreathe';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { endRound, leaveMiniGame } from '#game/panels/miniGameRound';
import { NodeManager } from '#game/panels/NodeManager';
import { UIManager } from '#game/panels/UIManager';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import type { HintHand } from '#game/plot/HintHand';
import { AudioManager } from '#game/sound/AudioManager';
import { stepName } from '#game/sound/RisingSound';
import { ePlatformType } from '#game/TypeManager';
import type { ZhengJiuBgMgr } from './ZhengJiuBgMgr.ts';

const PRIZE = 10000000;
const SECONDS = 60;
/** How far the walls close in each frame, and the right one's limit. */
const CLOSING = 0.055;
const TOO_FAR = -330;
/** What she calls out when this many seconds are left. */
const CALLS: Record<number, string> = { 60: '快救我出去！', 35: '墙夹过来啦！', 10: '快没时间啦！' };
const STUCK = '点“清除宝石”！';
const FREE = '得救啦！';
/** Seconds of her joy before the popup. */
const JOY = 1.2;
const HURRY = 10;
const HEAD_Y = 630;
const TALL = 1400;

/** A woman sits in a heap of balls between two closing walls; the player lets the balls out through the gems below. */
export class ZhengJiuRuYan extends BaseUIView implements RescueScene {
  bg!: ZhengJiuBgMgr;
  SceneArrs: Node[] = [];
  ArrPres: Prefab[] = [];
  qiuNum!: Label;
  jingdu!: Sprite;
  button1!: Button;
  cdLabel!: Label;
  /** The heroine, first surprised, then in trouble. */
  nv1!: Node;
  nv2!: Node;
  xqs!: Node;
  tipNode!: Node;
  backNode!: Node;
  /** What she calls out. */
  say!: Node;
  hand!: HintHand;
  dig!: Node;

  declare rescue: GemRescue;
  directAccess = false;
  IsGameOver = false;
  timeFrm = SECONDS;
  IsTimeStart = false;
  deltaTime = 0;
  isStartChange = false;
  #headPlaces = new Map<Node, number>();
  /** No more moves are possible. */
  #stuck = false;

  override onLoad(): void {
    super.onLoad();
    this.rescue = new GemRescue(this);
    for (const node of [this.tipNode, this.backNode]) this.#headPlaces.set(node, node.y);
  }
  get board(): GemBoard {
    return this.rescue.board;
  }
  get heap(): BallHeap {
    return this.rescue.heap;
  }
  get buriedFigure(): Node {
    return this.nv2;
  }
  override onEnable(): void {
    app.events.on('resize', this.#fitHead, this);
    this.#fitHead();
  }
  override onDisable(): void {
    app.events.offTarget(this);
  }
  #fitHead(): void {
    const height = app.visibleHeight;
    for (const [node, y] of this.#headPlaces) node.y = height <= TALL ? HEAD_Y : y + (height - 1334) / 2 - 80;
  }

  setData(directAccess: boolean): void {
    this.directAccess = directAccess;
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type20);
  }

  startGame(): void {
    this.restartGameRuYan();
  }
  restartGameRuYan(): void {
    this.syncBg();
    this.#showHer();
    this.cdLabel.text = `倒计时：${SECONDS}s`;
    this.board.deal();
    this.playBgm('2643bgm');
    void this.playSound('shitou');
    NodeManager.Instance.whenSeen(this, () => {
      this.IsTimeStart = true;
      this.rescue.pour(() => (this.isStartChange = !this.IsGameOver));
      this.#call(CALLS[SECONDS]);
    });
  }
  /** The picture fits its place and stays there. */
  syncBg(): void {
    this.bg.fill();
    this.bg.IsCanSuoFang = false;
  }
  #showHer(): void {
    const { nv1, nv2, xqs } = this;
    for (const her of [nv1, nv2]) her.setPosition(75, -94);
    xqs.setPosition(41, -151);
    nv1.active = true;
    nv2.active = false;
    this.after(5, () => {
      nv1.active = false;
      nv2.active = true;
    });
  }

  #call(text: string): void {
    const { say } = this;
    say.child('text').get(Label).text = text;
    appear(say).delay(3.5).to(0.15, { scale: 0 }, 'backIn');
  }
  #showTool(): void {
    this.#stuck = true;
    this.#call(STUCK);
    this.button1.node.add(new ComBreathe());
  }

  // ------------------------------------------------------------ every frame

  override update(dt: number): void {
    if (videoPending()) return; // no second of the game is lost to a video
    if (this.isStartChange) this.changepos();
    if (this.isStartChange) this.jianceqius(dt);
    if (!this.IsTimeStart) return;
    this.rescue.help(dt);
    this.#countDown(dt);
  }
  changepos(): void {
    const { [eScene.qiang1]: left, [eScene.qiang2]: right } = this.SceneArrs;
    if (right.x < TOO_FAR) return this.#end('lose');
    left.x += CLOSING * ticks();
    right.x -= CLOSING * ticks();
  }
  jianceqius(dt: number): void {
    if (this.rescue.count(dt) < 0) this.#end('win');
  }
  #countDown(dt: number): void {
    this.deltaTime += dt;
    if (this.deltaTime < 1) return;
    this.deltaTime = 0;
    this.timeFrm = Math.max(0, this.timeFrm - 1);
    if (this.timeFrm === 0) this.#end('lose');
    this.cdLabel.text = `倒计时：${this.timeFrm}s`;
    if (CALLS[this.timeFrm]) this.#call(CALLS[this.timeFrm]);
    else if (!this.#stuck && this.rescue.isStuck) this.#showTool();
    if (this.timeFrm <= HURRY) this.#highlight(this.cdLabel, 0xff8a7a);
  }
  #highlight({ node }: Label, color: number): void {
    node.color = color;
    stopTweens(node);
    tween(node).to(0.08, { scale: 1.2 }).to(0.2, { scale: 1 }).start();
  }

  // ------------------------------------------------------------ the end

  #end(result: 'win' | 'lose'): void {
    this.isStartChange = this.IsTimeStart = false;
    this.IsGameOver = true;
    this.rescue.finish(result === 'win');
    const [reward, ending] = result === 'win' ? [PRIZE, JOY] : [0, 0];
    if (result === 'win') this.#rejoice();
    void endRound(this, { kind: eMiniGameEndType.ZhengJiuRuYan, reward, result, ending }, () => this.#playAgain());
  }
  #rejoice(): void {
    const { nv1, nv2 } = this;
    nv1.active = false;
    nv2.active = true;
    nv2.getBelow(Skeleton).play('joy');
    const { y } = nv2;
    tween(nv2)
      .to(0.16, { y: y + 60 }, 'quadOut')
      .to(0.3, { y }, 'bounceOut')
      .start();
    this.#call(FREE);
    // the balls burst one after the other
    for (let step = 0; step < 8; step++)
      this.after(step * 0.07, () => void AudioManager.Instance.playCommunalSound(stepName(step)));
  }
  #playAgain(): void {
    const { directAccess } = this;
    const open = () => {
      this.close();
      void UIManager.Instance.showUI(PanelDef.S_Zhengjiuruyan, false, (scene) => {
        scene.directAccess = directAccess;
        scene.after(0.5, () => scene.startGame());
      });
    };
    void UIManager.Instance.showUI(PanelDef.T_TransitionLayer, false, (curtain) =>
      curtain.cortainState(1, 0.5, 0.5, open),
    );
  }
  closeGame(): void {
    leaveMiniGame(this);
  }

  // ------------------------------------------------------------ the tool

  clearBtn(): void {
    if (this.IsGameOver) return; // the tool would be paid for in vain
    if (PlatformConfig.PlatformType === ePlatformType.Pc) return this.rescue.choose();
    askForVideo('video_clearBlock', () => {
      if (!this.isValid || this.IsGameOver) return false;
      this.rescue.choose();
    });
  }
}
