import { type Component, Node, type Point, type TouchEvent, ticks, touchEndOf, tween } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';

const STREAMS = [ePlatformType.Pc_ZhiBo, ePlatformType.Pc_DuanShiPing];
export const isStreamed = (): boolean => STREAMS.includes(PlatformConfig.PlatformType);
const GLIDE = 0.5;
/** Seconds by which each sixtieth of a second shortens the pause before a move. */
const FRAME = 0.016;

/** Fields of a level that let the player act. */
type Gate = 'canclickbtn' | 'can_click' | 'cantouch' | 'isCanMove';
interface Played extends Component, Partial<Record<Gate, boolean>> {
  readonly isClosing: boolean;
  onTouchEndEvent(event: TouchEvent): void;
}
/** Something to tap, or to drag to a place. */
export type Move = { tap: Node } | { drag: Node; to: Node | Point };

/** Autoplay: makes a level's next move when nobody has touched it for six seconds. Streamers can switch it on. */
export class zidonghua {
  /** Seconds until the next move. */
  yanchitime = 0;
  /** Seconds between two moves. */
  jiangeTime = 6;

  /** `next` presses a button of the level, or returns what to tap or drag. */
  constructor(
    readonly level: Played,
    readonly gate: Gate,
    readonly next: () => Move | void,
    readonly onAllHosts = false,
  ) {}

  /** Called whenever the level waits for the player. */
  randomChoose(): void {
    if (!HanZiDataMgr.Instance.IsRandomChoose || !(this.onAllHosts || isStreamed())) return;
    const isWaiting = this.yanchitime > 0;
    this.yanchitime = this.jiangeTime;
    if (isWaiting) return;
    this.level[this.gate] = true;
    this.startChoose();
  }
  /** Runs in each frame until the pause is over. */
  startChoose(): void {
    const { level } = this;
    if (level.isClosing || !level[this.gate]) return this.timeguiling();
    if (this.yanchitime > 0) {
      this.yanchitime -= FRAME * ticks();
      return level.nextFrame(() => this.startChoose());
    }
    const move = this.next();
    if (move) this.play(move);
  }
  timeguiling(): void {
    this.yanchitime = 0;
  }

  play(move: Move): void {
    if ('tap' in move) this.chooseControlNeedClick(move.tap);
    else this.chooseControlNeedMove(move.drag, move.to);
  }
  /** The thing glides to its place, then the level judges the drop. */
  chooseControlNeedMove(thing: Node, place: Node | Point): void {
    const { x, y } = place instanceof Node ? place.placeUnder(thing.parent!) : place;
    thing.zIndex += 10;
    tween(thing)
      .to(GLIDE, { x, y })
      .call(() => this.chooseControlNeedClick(thing))
      .start();
  }
  chooseControlNeedClick(thing: Node): void {
    this.level[this.gate] = true;
    this.level.onTouchEndEvent(touchEndOf(thing));
  }
}
