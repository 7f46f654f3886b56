import { Component, type Node, Sprite } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { art, BUNDLE, CLUB } from './board.ts';
import type { DragWithSpring } from './DragWithSpring.ts';

/** Foot of the spring, below the lowest position of the club. */
const FOOT = -596;
/** From the middle of the club's head down to the end of its knob. */
const KNOB = 104;

export const DARK = 0x9c2f3f;
/** Colours of the lamps, from a weak shot to the strongest. */
const LIGHTS = [0x7be06a, 0x7be06a, 0x7be06a, 0xffd84a, 0xffd84a, 0xffd84a, 0xff7a4a, 0xff5a5a];
/** From so many lamps on the ball leaves its lane: the player knows how to shoot. */
const PULLED = 3;

/** Shows how far the club is pulled: the spring under it, and lamps that light up one by one with a click. */
export class ClubLook extends Component {
  club!: DragWithSpring;
  spring!: Node;
  lamps: Node[] = [];
  hint!: Node;
  #lit = 0;

  override lateUpdate(): void {
    const { y } = this.club.node;
    const { spring, lamps } = this;
    const length = y - KNOB - FOOT;
    spring.y = FOOT + length / 2;
    spring.scaleY = length / spring.height;

    const pull = this.club.isDragging ? (CLUB.rest - y) / (CLUB.rest - CLUB.pulled) : 0;
    const lit = Math.ceil(pull * lamps.length - 0.01);
    if (lit === this.#lit) return;
    if (lit > this.#lit) AudioManager.Instance.playSound('弹簧拉紧', `bundle/${BUNDLE}/audio/`);
    this.#lit = Math.max(0, lit);
    for (const [i, lamp] of lamps.entries()) {
      lamp.get(Sprite).picture = art(`lamp/${i < lit ? 'on' : 'off'}`);
      lamp.color = i < lit ? LIGHTS[i] : DARK;
      lamp.scale = i < lit ? 1.25 : 1;
    }
    if (lit >= PULLED) this.hint.active = false;
  }
}
