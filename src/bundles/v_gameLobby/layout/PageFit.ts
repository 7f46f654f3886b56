import { app, Component, type Node } from '#engine';
import { PAGE } from './place.ts';

/** Width of the backdrops without their mirrored edges. */
const SCENE = 750;
/** How far rooms that have grown, and the signs in them, come down: the head bar must not cover the signs. */
const LOWER = 90;
const SIGNS_LOWER = 180;

/** Lets the rooms fill screens of any shape: their walls and floors grow, whoever stands in them doesn't. */
export class PageFit extends Component {
  /** Backdrops, one on each page. */
  grounds: Node[] = [];
  /** Belongs to the first backdrop. */
  street!: Node;
  /** What hangs on its wall. */
  signs!: Node;

  override onLoad(): void {
    app.events.on('resize', this.fit, this);
    this.fit();
  }
  override onDestroy(): void {
    app.events.offTarget(this);
  }
  fit(): void {
    const size = Math.max(1, app.visibleWidth / SCENE, app.visibleHeight / PAGE.h);
    const spare = (PAGE.h * size - app.visibleHeight) / 2;
    const y = -Math.min(LOWER * (size - 1), spare);
    this.grounds.forEach((ground, i) => {
      ground.setSize(PAGE.w * size, PAGE.h * size);
      ground.y = y;
      // each next room lies to the left, where a finger that moves right pulls it in
      ground.parent!.x = -i * PAGE.w * size;
    });
    this.street.scale = this.signs.scale = size;
    this.street.y = y;
    this.signs.y = -SIGNS_LOWER * (size - 1);
  }
}
