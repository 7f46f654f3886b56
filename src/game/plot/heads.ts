import { app, type Box, Button, type Node, ProgressBar, Skeleton, Sprite } from '#engine';
import { shows } from '../common/isSeen.ts';
import { isSceneSized } from '../touch/boxes.ts';
import { drag } from '../touch/drag.ts';

/** Slots of the head, without tears and the hair behind the body. */
const onHead = ({ name, bone }: { name: string; bone: string }) =>
  bone === 'head' && name !== 'fx' && !name.endsWith('.back');

const headOf = (node: Node): Box | null => {
  const head = node.tryGet(Skeleton)?.boxOf(onHead);
  return head ? node.worldBox(head) : null;
};
/** A node's head in the world, or all of the node if it has no head. */
export const headBox = (node: Node): Box => headOf(node) ?? node.worldBox();

/** From the feet to the hair, as wide as the head. */
export function bodyBox(node: Node, { x, y, width, height } = headBox(node)): Box {
  const feet = node.worldBox().y;
  return { x, y: feet, width, height: y + height - feet };
}

function* seenBelow(node: Node): Generator<Node> {
  if (!shows(node)) return;
  yield node;
  for (const child of node.drawOrder) yield* seenBelow(child);
}
function fillsScreen(node: Node): boolean {
  if (!node.tryGet(Sprite)?.picture || node.opacity < 255) return false;
  const { x, y, width, height } = node.worldBox();
  return x <= 0 && y <= 0 && x + width >= app.visibleWidth && y + height >= app.visibleHeight;
}

/** What is seen of a scene from the speaker's backdrop on: a full-screen picture hides all behind it. */
function fromBackdropOn(scene: Node, speaker: Node | null): Node[] {
  const seen = [...seenBelow(scene)];
  const backdrop = speaker ? seen.slice(0, seen.indexOf(speaker) + 1).findLastIndex(fillsScreen) : 0;
  return seen.slice(Math.max(0, backdrop));
}

/** What a speech bubble should not cover: heads of all but the speaker, and things to press, drag or watch. */
export function obstacles(scene: Node, speaker: Node | null): Record<'faces' | 'bodies' | 'buttons' | 'things', Box[]> {
  const faces: Box[] = [];
  const bodies: Box[] = [];
  const buttons: Box[] = [];
  const things: Box[] = [];
  for (const node of fromBackdropOn(scene, speaker)) {
    const head = headOf(node);
    if (head) {
      bodies.push(bodyBox(node, head));
      if (node !== speaker) faces.push(head);
    } else if (node.tryGet(Button)) {
      if (node.tryGetBelow(Sprite) && !node.tryGetBelow(Skeleton)) buttons.push(node.worldBox());
    } else if (node.tryGet(drag) || node.tryGet(ProgressBar)) things.push(node.worldBox());
  }
  const withoutScenery = (boxes: Box[]) => boxes.filter((box) => !isSceneSized(box));
  return { faces, bodies, buttons: withoutScenery(buttons), things: withoutScenery(things) };
}
