import { ClipPlayer, Component, type Node, type Point, type Sprite, tween } from '#engine';

/** A gem in its setting. It carries the balls that lie on it until it has vanished. */
export class GemBlock extends Component {
  bsSp!: Sprite;
  /** Pictures by colour. */
  bsSpfs: string[] = [];
  /** Shown while the finger holds it, and while any gem may be taken out. */
  chosen!: Node;
  mark!: Node;

  /** Where it rests. */
  startPos: Point = { x: 0, y: 0 };
  /** What flies off when it bursts. */
  shards!: () => Node;
  id = -1;
  isNeedDelete = false;

  setColor(color: number): void {
    this.bsSp.picture = this.bsSpfs[color];
    this.setStartPos();
  }
  setStartPos(): void {
    this.startPos = this.node.position;
  }
  guiwei(): void {
    this.node.position = this.startPos;
  }
  guiwei2(): void {
    tween(this.node).to(0.1, this.startPos, 'quadOut').start();
  }
  xiaoshi(): void {
    this.node.addChild(this.shards());
    this.node.get(ClipPlayer)!.play('xs');
    this.scheduleOnce(() => this.node.destroy(), 0.5);
  }
}
