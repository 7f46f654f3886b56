import { app, Component, type Node, PageView } from '#engine';
import { PAGE } from './place.ts';

/** Lets the rooms fill screens of any shape: walls and floors grow, people don't. */
export class PageFit extends Component {
  /** Backdrops, one on each page. */
  grounds: Node[] = [];
  /** Parts of the first page: the street outside, the signs on the wall. */
  fittings: Node[] = [];

  override onLoad(): void {
    app.events.on('resize', this.fit, this);
    this.fit();
  }
  override onDestroy(): void {
    app.events.offTarget(this);
  }
  fit(): void {
    const pages = this.node.get(PageView);
    const shown = pages.index;
    const size = Math.max(1, app.visibleWidth / PAGE.w, app.visibleHeight / PAGE.h);
    this.grounds.forEach((ground, i) => {
      ground.setSize(PAGE.w * size, PAGE.h * size);
      // each next room lies to the left, where a finger that moves right pulls it in
      ground.parent!.x = -i * PAGE.w * size;
    });
    for (const part of this.fittings) part.scale = size;
    pages.turnTo(shown, 0);
  }
}
