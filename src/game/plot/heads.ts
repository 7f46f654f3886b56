import { type Box, Button, type Node, ProgressBar, Skeleton, Sprite } from '#engine';
import { drag } from '../touch/drag.ts';

/** What is larger is the place itself. */
const LARGEST = { width: 420, height: 620 };

/** Hair that falls behind the body, and tears, are no part of a head. */
const onHead = ({ name, bone }: { name: string; bone: string }) =>
  bone === 'head' && name !== 'fx' && !name.endsWith('.back');

function inWorld(node: Node, { x, y, width, height }: Box): Box {
  const matrix = node.worldMatrix();
  const corners = [0, 1].flatMap((i) => [0, 1].map((j) => matrix.apply({ x: x + i * width, y: y + j * height })));
  const [xs, ys] = [corners.map((c) => c.x), corners.map((c) => c.y)];
  const [left, bottom] = [Math.min(...xs), Math.min(...ys)];
  return { x: left, y: bottom, width: Math.max(...xs) - left, height: Math.max(...ys) - bottom };
}
/** In the world; what has no head is one. */
export function headBox(node: Node): Box {
  const head = node.get(Skeleton)?.boxOf(onHead);
  return head ? inWorld(node, head) : node.worldBox();
}

/** From the feet to the hair, as wide as the head. */
export function bodyBox(node: Node): Box {
  const { x, y, width, height } = headBox(node);
  const feet = node.worldBox().y;
  return { x, y: feet, width, height: y + height - feet };
}

export function isSeen(node: Node): boolean {
  for (let one: Node | null = node; one; one = one.parent) if (!one.active || one.opacity < 60) return false;
  return true;
}
const isSmall = ({ width, height }: Box) => width < LARGEST.width && height < LARGEST.height;

/** Everybody's head in a scene but one, and all that is there to be pressed, dragged or watched. */
export function crowd(scene: Node, but: Node | null): Record<'faces' | 'bodies' | 'buttons' | 'things', Box[]> {
  const faces: Box[] = [];
  const bodies: Box[] = [];
  const buttons: Box[] = [];
  const things: Box[] = [];
  for (const figure of scene.getAllBelow(Skeleton))
    if (isSeen(figure.node) && figure.boxOf(onHead)) {
      bodies.push(bodyBox(figure.node));
      if (figure.node !== but) faces.push(headBox(figure.node));
    }
  for (const { node } of scene.getAllBelow(Button))
    if (isSeen(node) && node.getBelow(Sprite) && !node.getBelow(Skeleton)) buttons.push(node.worldBox());
  for (const { node } of [...scene.getAllBelow(drag), ...scene.getAllBelow(ProgressBar)])
    if (isSeen(node)) things.push(node.worldBox());
  return { faces, bodies, buttons: buttons.filter(isSmall), things: things.filter(isSmall) };
}
