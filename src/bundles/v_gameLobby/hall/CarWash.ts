import { Component, type Node, type Point, type Sprite, stopTweens, tween } from '#engine';

/** Clumps of mud on a car. */
export const CLUMPS = 5;
/** Seconds from a tap until its water arrives. */
export const WATER = 0.42;
/** Tag of mud that is running off. */
const RUNNING = 1;
/** What flies off with the mud. */
const BURSTS = ['clods', 'glints'];
/** Height of the flies over the car's middle. */
const FLIES_AT = 116;
/** Tints of the paint, from muddy to clean. */
const DUST = [0xc9bcae, 0xd4c9bd, 0xdfd6cc, 0xeae3db, 0xf5f1ec, 0xffffff];

/** A car with its mud: the first five children are the clumps that come off one by one. */
export class CarWash extends Component {
  car!: Sprite;
  /** The flies round a dirty car. */
  carBlot!: Node;

  setCarSkin(picture: string | null): void {
    this.car.picture = picture;
  }
  /** Moves the mud clump nearest to the touch to index n, which comes off next. */
  takeNearest(n: number, touch: Point): Point {
    const at = this.node.toLocal(touch);
    const distance = ({ x, y }: Node) => Math.hypot(at.x - x, at.y - y);
    const nearest = this.node.children
      .slice(n, CLUMPS)
      .reduce((one, other) => (distance(other) < distance(one) ? other : one));
    nearest.siblingIndex = n;
    return nearest.toWorld();
  }
  /** Only the clumps after index n stay; the others run off with the water. */
  setCarBlotHide(n: number): void {
    this.node.children.slice(0, CLUMPS).forEach((clump, k) => {
      if (k > n) this.#show(clump);
      else if (clump.active && !clump.tag) this.#wash(clump);
    });
    tween(this.node)
      .delay(WATER)
      .to(0.15, { color: DUST[n + 1] })
      .start();
    if (n === 0)
      tween(this.carBlot)
        .delay(WATER)
        .to(0.6, { y: FLIES_AT + 240, opacity: 0 }, 'quadIn')
        .start();
  }
  setCarBlotShow(): void {
    for (const child of this.node.children) this.#show(child);
    stopTweens(this.carBlot);
    this.carBlot.set({ y: FLIES_AT, opacity: 255 });
    this.node.color = DUST[0];
  }
  #show(child: Node): void {
    child.active = true;
    if (child.tag !== RUNNING) return;
    child.tag = 0;
    const mud = child.child('mud');
    for (const burst of BURSTS) child.child(burst).active = false;
    stopTweens(mud);
    mud.set({ y: 0, scale: 1, opacity: 255 });
  }
  #wash(clump: Node): void {
    const mud = clump.child('mud');
    clump.tag = RUNNING;
    tween(mud)
      .delay(WATER)
      .call(() => {
        for (const burst of BURSTS) clump.child(burst).active = true;
      })
      .to(0.05, { scale: 1.15 })
      .to(0.18, { y: -50, scaleX: 0.8, opacity: 0 })
      .delay(0.4)
      .call(() => (clump.active = false))
      .start();
  }

  // ------------------------------------------------------------ no screen uses these at present

  setCarBlotOpacity(opacity: number): void {
    tween(this.carBlot).to(0.2, { opacity }, 'sineIn').start();
  }
}
