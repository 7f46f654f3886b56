import { BlockInput, Component, type Node, node, sprite, stopTweens, tween } from '#engine';

/** Size of the dark sides: larger than every screen, wherever the hole is. */
const FAR = 2600;
const DARK = { color: 0x000000, opacity: 177 };
/** Tint that makes a node as dark as below the mask. */
export const DUSK = 0x4e4e4e;

/** A dark mask that takes all touches, with a hole in a bright frame: only what lies in the hole can be tapped. */
export class HoleMask extends Component {
  frame = sprite('frame', 'communal2/texture/holeFrame', {});
  /** Dark corners that make the hole round. */
  readonly #corners = sprite('corners', 'communal2/texture/holeCorners', { opacity: DARK.opacity });
  readonly sides = ['left', 'right', 'top', 'bottom'].map((name) =>
    sprite(name, 'communal2/texture/white', { ...DARK, w: FAR, h: FAR, use: [new BlockInput()] }),
  );

  /** The hole's middle is the node's place. */
  cut(width: number, height: number): void {
    const [left, right, top, bottom] = this.sides;
    for (const edge of [this.frame, this.#corners]) edge.setSize(width, height);
    for (const side of [left, right]) side.height = height;
    left.x = -(width + FAR) / 2;
    right.x = (width + FAR) / 2;
    for (const side of [top, bottom]) side.width = FAR * 2 + width;
    top.y = (height + FAR) / 2;
    bottom.y = -(height + FAR) / 2;
  }
  /** Touches are blocked before it is dark. */
  darken(wait: number): void {
    for (const part of [...this.sides, this.#corners]) {
      stopTweens(part);
      part.opacity = wait ? 0 : DARK.opacity;
      if (wait) tween(part).delay(wait).to(0.25, { opacity: DARK.opacity }).start();
    }
  }
  static build(name: string): Node {
    const mask = new HoleMask();
    return node(name, { use: [mask] }, [...mask.sides, mask.#corners, mask.frame]);
  }
}
