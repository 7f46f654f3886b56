import { type Button, type Component, Label, type Node, type Prefab, type Sprite, stopTweens, tween } from '#engine';
import { RigidBody } from '#engine/physics';
import { random } from '../common/chance.ts';
import { ButtonFace } from '../kit/ButtonFace.ts';
import { confetti } from '../kit/celebration.ts';
import { pulse } from '../motion/pulse.ts';
import { PlatformConfig } from '../platform/PlatformConfig.ts';
import type { HintHand } from '../plot/HintHand.ts';
import { ePlatformType } from '../TypeManager.ts';
import { BallHeap } from './BallHeap.ts';
import { setUpWalls } from './chamber.ts';
import { GemBoard } from './GemBoard.ts';

export enum eScene {
  childs,
  qiangs,
  qius,
  qiang1,
  qiang2,
}
export enum ePrefab {
  yuan,
  gezi,
}
/** The scene that holds the puzzle: a puzzle level or a mini-game. */
export interface RescueScene extends Component {
  /** In the order of `eScene` and `ePrefab`. */
  SceneArrs: Node[];
  ArrPres: Prefab[];
  qiuNum: Label;
  jingdu: Sprite;
  /** Button of the tool that removes a single gem. */
  button1: Button;
  hand: HintHand;
  /** Shows where to dig and how many layers are left, until the first ball has fallen. */
  dig: Node;
  /** The buried figure. */
  readonly buriedFigure: Node;
  playSound(name: string): unknown;
}

/** Seconds without a touch, and without a falling ball. */
const IDLE = 3;
const WEDGED = 1.2;
/** Seconds between two sneezes once no swap is left, even if balls fall: the player can only watch his time run out. */
const HELPLESS = 0.9;
const GIVEN_UP = 3;
const SLOW = 60;
/** Force of the strongest sneeze. */
const HARDEST = 3;

/** Somebody is buried in balls, on a floor of gems: the player digs a way down, and the balls fall out. */
export class GemRescue {
  readonly board: GemBoard;
  readonly heap: BallHeap;
  readonly #scene: RescueScene;
  #sinceTouch = 0;
  /** Seconds since a ball fell. */
  #sinceLastBall = 0;
  /** Seconds since a sneeze or, while a swap is left, since a ball fell. */
  #sinceSneeze = 0;
  /** Sneezes that moved nothing: the next one is stronger. */
  #failedSneezes = 0;
  /** Whether a swap was left at the last sneeze. */
  #canSwap = true;

  constructor(scene: RescueScene) {
    const { SceneArrs, ArrPres } = scene;
    this.#scene = scene;
    this.board = SceneArrs[eScene.childs].add(
      new GemBoard().fillWith({
        gezi: ArrPres[ePrefab.gezi],
        sound: (name) => void scene.playSound(name),
        toolUsed: () => this.#enableTool(true),
        tapped: () => this.#showHint(),
        cleared: () => this.#showDepth(),
      }),
    );
    this.heap = SceneArrs[eScene.qius].add(new BallHeap().fillWith({ yuan: ArrPres[ePrefab.yuan] }));
    this.heap.max_qiu = PlatformConfig.PlatformType === ePlatformType.TTGame ? 120 : 160;
    scene.qiuNum.text = `${this.heap.max_qiu - this.heap.threshold}`;
    SceneArrs[eScene.childs].on('touch-start', this.#restartIdleTime, this);
    SceneArrs[eScene.childs].on('touch-move', this.#hideHandOnDrag, this);
  }
  #restartIdleTime(): void {
    this.#sinceTouch = 0;
  }
  /** A player who drags needs no hint. */
  #hideHandOnDrag(): void {
    if (this.board.moveWay >= 0) this.#scene.hand.hide();
  }
  /** Shows which gems to swap. A hint that is shown already isn't restarted, so that quick taps don't cut it off. */
  #showHint(): void {
    const { hand } = this.#scene;
    const pair = hand.node.active ? null : this.board.hint;
    if (pair) hand.showDrag(...pair);
  }
  #showDepth(): void {
    const { thickness } = this.board.grid;
    this.tell(`再打通${thickness}层，球就掉下去！`);
    this.#plate.active = thickness > 0;
  }
  get #plate(): Node {
    return this.#scene.dig.child('depth');
  }
  /** Stays over the gems until the next ones vanish. */
  tell(text: string): void {
    const words = this.#plate.getBelow(Label);
    if (words.text === text) return;
    words.text = text;
    this.#plate.width = words.node.width + 120;
    pulse(this.#plate, 1.15);
  }
  /** Places the walls and pours the balls. */
  pour(done: () => void): void {
    this.#showDepth();
    setUpWalls(this.#scene.SceneArrs[eScene.qiangs]);
    this.heap.pour(done);
  }

  // ------------------------------------------------------------ every frame

  /** Shows a hint to a player who hesitates. */
  help(dt: number): void {
    const { board } = this;
    if (board.IsStartClick || board.isOnchoose || board.IsGameOver) return;
    this.#sinceTouch += dt;
    if (this.#sinceTouch < IDLE) return;
    this.#sinceTouch = 0;
    this.#showHint();
  }
  /** Returns how many balls must still fall; below 0 the game is won. */
  count(dt: number): number {
    const { qiuNum, jingdu, dig } = this.#scene;
    this.#sinceLastBall += dt;
    this.#sinceSneeze += dt;
    const left = this.heap.sweep();
    const shown = `${Math.max(0, left)}`;
    if (qiuNum.text !== shown) {
      this.#sinceLastBall = this.#failedSneezes = 0;
      if (this.#canSwap) this.#sinceSneeze = 0;
      dig.active = false;
      qiuNum.text = shown;
      stopTweens(qiuNum.node);
      tween(qiuNum.node).to(0.08, { scale: 1.2 }).to(0.2, { scale: 1 }).start();
    }
    const progress = this.heap.progress(Math.max(0, left));
    if (progress > 0.1) jingdu.fillRange = progress;
    const isDue = this.#sinceSneeze > (this.#canSwap ? WEDGED : HELPLESS);
    if (isDue && !this.board.grid.thickness && !this.board.IsGameOver) this.#loosenBalls();
    return left;
  }
  /** No swap is possible any more, and nothing falls. */
  get isStuck(): boolean {
    return this.#sinceLastBall > GIVEN_UP && this.board.grid.thickness > 0 && !this.board.grid.canSwap;
  }
  /** Loosens balls that are stuck between gems: the buried figure sneezes. */
  #loosenBalls(): void {
    this.#sinceSneeze = 0;
    this.#canSwap = this.board.grid.canSwap;
    const force = this.#canSwap ? Math.min(HARDEST, 1 + this.#failedSneezes++ * 0.6) : HARDEST;
    const { buriedFigure } = this.#scene;
    const { y } = buriedFigure;
    void this.#scene.playSound('sneeze');
    tween(buriedFigure)
      .to(0.12, { y: y + 10, angle: -3 }, 'quadOut')
      .to(0.07, { y: y - 14, angle: 4 })
      .to(0.25, { y, angle: 0 }, 'backOut')
      .start();
    for (const ball of this.heap.qius) {
      const body = ball.get(RigidBody);
      const { x, y: up } = body.velocity;
      if (Math.hypot(x, up) > SLOW) continue;
      body.velocity = { x: x + force * random(-250, 250), y: up + force * random(0, 350) };
    }
  }

  // ------------------------------------------------------------ the end

  finish(won: boolean): void {
    this.board.finish();
    this.#scene.hand.hide();
    this.#scene.dig.active = false;
    if (won) this.#celebrate();
  }
  /** The remaining balls burst into confetti. */
  #celebrate(): void {
    const { qius } = this.heap;
    this.heap.qius = [];
    const front = this.heap.node.parent!;
    for (const [i, ball] of qius.entries()) {
      const burst = () => {
        const { x, y } = ball.placeUnder(front);
        front.addChild(confetti('paper', { x, y, count: 5, life: [0.7, 1.3], speed: [250, 750] }));
        ball.destroy();
      };
      this.heap.after((i % 8) * 0.05, burst);
    }
  }

  // ------------------------------------------------------------ the tool

  /** The next gem that is touched is removed. */
  choose(): void {
    this.#enableTool(false);
    this.#restartIdleTime();
    this.#scene.hand.hide();
    this.board.onChoose();
  }
  #enableTool(open: boolean): void {
    this.#scene.button1.node.get(ButtonFace).isEnabled = open;
  }
}
