import {
  Component,
  Label,
  type Node,
  type Particles,
  type Point,
  particles,
  type Skeleton,
  Sprite,
  stopTweens,
  tween,
} from '#engine';
import { fromPool, Pool } from '#game/common/Pool';
import { addBurst, confetti } from '#game/kit/celebration';
import { appear } from '#game/motion/appear';
import { pulse } from '#game/motion/pulse';
import { AudioManager } from '#game/sound/AudioManager';

const PREFABS = 'p_ladyInteract/prefab/';
const SOUNDS = 'bundle/p_ladyInteract/audio/';
/** Seconds of flying presents after which she giggles. */
const GIGGLE = 1.5;
const LINGER = 0.8;

/** Effects in the date room: flying presents, hearts, kisses, new levels. */
export class Affection extends Component {
  /** Everything that flies lies in here; its (0, 0) is the middle of the screen. */
  sky!: Node;
  /** Behind her head. */
  behind!: Node;
  hearts!: Particles;
  /** Stands beside the progress bar and beats at each gain. */
  heart!: Node;
  stamp!: Node;
  hand!: Node;
  levelHeart!: Skeleton;
  /** The name of the new level. */
  levelName!: Label;
  /** The heart of a new level beats and hasn't burst yet. */
  isSwelling = false;

  #flying = 0;
  #flown = 0;
  #rest = 0;
  #order = 0;
  #cheek = (): Point => ({ x: 0, y: 0 });

  get isShowAiXin(): boolean {
    return this.#flying > 0;
  }

  override lateUpdate(): void {
    if (this.stamp.active) this.stamp.position = this.stamp.parent!.toLocal(this.#cheek());
  }
  override update(dt: number): void {
    if (this.isShowAiXin) {
      this.hearts.node.active = this.hearts.emitting = true;
      this.#rest = 0;
      this.#flown += dt;
      if (this.#flown <= GIGGLE) return;
      this.#flown = 0;
      AudioManager.Instance.playSound('娇喘1', SOUNDS);
    } else if (this.hearts.node.active) {
      this.#flown = 0;
      this.hearts.emitting = false;
      this.#rest += dt;
      if (this.#rest > LINGER) this.hearts.node.active = false;
    }
  }

  /** A present flies to her and disappears. */
  async fly(picture: string | null, from: Point, taken: () => void, gone: () => void): Promise<void> {
    const path = `${PREFABS}GiftIcon`;
    const icon = await fromPool(path, this);
    if (!icon) return;
    icon.get(Sprite).picture = picture;
    this.sky.addChild(icon);
    icon.set({ ...this.sky.toLocal(from), opacity: 255, scale: 0.9 });
    this.#flying++;
    await tween(icon)
      .to(0.5, { x: 0, y: 0, scale: 1.5 }, 'quadOut')
      .call(taken)
      .to(0.5, { opacity: 0, scale: 2 })
      .start().done;
    this.#flying--;
    Pool.put(path, icon);
    gone();
  }

  /** "+N" rises and fades. */
  async showGain(gain: number): Promise<void> {
    const path = `${PREFABS}AddTip`;
    const tip = await fromPool(path, this);
    if (!tip) return;
    tip.childDeep('text').get(Label).text = `+${gain}`;
    this.sky.addChild(tip);
    tip.set({ x: 0, y: 0, opacity: 255, zIndex: ++this.#order });
    appear(tip, { from: 0.4, seconds: 0.2 });
    await tween(tip).to(1, { y: 150 }, 'quadOut').to(0.5, { opacity: 0 }).start().done;
    Pool.put(path, tip);
  }
  beat(): void {
    pulse(this.heart, 1.5);
  }

  /** Hearts fly out from behind her; more for greater moments. */
  burst(count: number): void {
    const hearts = particles('burst', {
      burst: count,
      pictures: ['communal2/texture/heart'],
      life: [0.7, 1.3],
      speed: [380, 820],
      gravity: -520,
      size: [44, 92],
      grow: 0.5,
      spin: [-90, 90],
    });
    addBurst(this.behind, hearts);
  }

  /** A kiss leaves a mark for a while: small on a cheek, large on the screen. */
  kiss(at: () => Point, scale: number): void {
    const { stamp } = this;
    AudioManager.Instance.playSound('亲嘴', SOUNDS);
    this.#cheek = at;
    stopTweens(stamp);
    stamp.set({ active: true, opacity: 255, scale: scale * 2.4 });
    tween(stamp)
      .to(0.16, { scale }, 'backOut')
      .delay(1)
      .to(0.34, { opacity: 0 })
      .call(() => (stamp.active = false))
      .start();
  }
  /** A hand strokes her hair. */
  pat(top: number): void {
    const { hand } = this;
    stopTweens(hand);
    hand.set({ active: true, opacity: 255, x: 210, y: top + 90, angle: -14 });
    tween(hand)
      .to(0.2, { x: 70, y: top - 40 }, 'quadOut')
      .to(0.3, { x: -70, y: top - 46, angle: 8 }, 'sineInOut')
      .to(0.3, { x: 70, y: top - 40, angle: -14 }, 'sineInOut')
      .to(0.3, { x: -70, y: top - 46, angle: 8 }, 'sineInOut')
      .to(0.3, { x: 70, y: top - 40, angle: -14 }, 'sineInOut')
      .to(0.25, { y: top + 60, opacity: 0 })
      .call(() => (hand.active = false))
      .start();
  }

  /** A heart beats, bursts and names the new level. `shown` is called as it bursts. */
  showNewLevel(name: string, shown: () => void): void {
    const { levelHeart, levelName } = this;
    levelHeart.node.active = this.isSwelling = true;
    levelName.text = name;
    stopTweens(levelName.node);
    levelName.node.scale = 0;
    levelHeart
      .play('go', false)
      .on('attack', () => {
        this.isSwelling = false;
        addBurst(this.node, confetti('paper', { y: -250, count: 60 }));
        shown();
        appear(levelName.node, { seconds: 0.25 }).delay(0.9).to(0.2, { scale: 0 }, 'backIn');
      })
      .complete(() => this.hideNewLevel());
  }
  hideNewLevel(): void {
    this.levelHeart.node.active = this.isSwelling = false;
  }
  /** Removes what belongs to the lady who leaves. */
  clear(): void {
    this.hideNewLevel();
    for (const mark of [this.stamp, this.hand]) {
      stopTweens(mark);
      mark.active = false;
    }
  }
}
