import { type Box, clamp, type Point } from '#engine';
import { commonArea, overlap } from '../touch/boxes.ts';

export type Side = 'above' | 'left' | 'right' | 'below';
/** On which side of the head a bubble is, and how far it is moved along that side. */
export interface Choice {
  side: Side;
  /** From −1 to 1 only the bubble moves; beyond that the tip moves along the head, too. */
  part: number;
  /** Length of the tail. */
  tail: number;
}
export interface Place {
  /** End of the tail. */
  tip: Point;
  side: Side;
  /** How far the bubble's middle lies beside the tip, and the bounds that keep the bubble in its area. */
  lean: number;
  bounds: [number, number];
  /** How far from the bubble's middle its tail can begin. */
  reach: number;
  tail: number;
}
type Size = Pick<Box, 'width' | 'height'>;
interface Anchors {
  /** The whole bubble stays inside. */
  area: Box;
  /** The speaker's head. */
  head: Box;
}
export interface Surroundings extends Anchors {
  /** Buttons, and what the line is about: covered only if there is no other place. */
  free: readonly Box[];
  /** Covered only if other places are worse. */
  faces: readonly Box[];
  bodies: readonly Box[];
}

/** Lengths of the tail. A long one lifts the words over a neighbour's head. */
export const TAIL = 24;
const TAILS = [TAIL, 68];
/** The tail never grows out of a round corner. */
const CORNER = 44;
/** The place that costs least wins. Costs count for each unit that is covered there, or by which the bubble is off. */
const COSTS = { free: 40, touches: 30000, head: 30, faces: 4, bodies: 0.6, off: 60, lean: 8, tail: 90 };
/** What each side costs by itself: people expect the words above a head. */
const SIDES: Record<Side, number> = { above: 0, right: 5000, left: 5000, below: 16000 };
const LEANS = [0, -0.35, 0.35, -0.7, 0.7, -1, 1, -1.5, 1.5, -2, 2];
const CHOICES: readonly Choice[] = (Object.keys(SIDES) as Side[]).flatMap((side) =>
  LEANS.flatMap((part) => TAILS.map((tail) => ({ side, part, tail }))),
);
/** How far the tip may move along the head, as a share of half its size. */
const ALONG = 0.9;
/** A bubble only moves to a place that costs less by this much. */
const STAYS = 6000;

export const middle = ({ x, y, width, height }: Box): Point => ({ x: x + width / 2, y: y + height / 2 });

export const isBeside = (side: Side): boolean => side === 'left' || side === 'right';
/** True if a bubble changes to another side of the head, or right across it. */
export const isTurn = (from: Choice, to: Choice): boolean => from.side !== to.side || Math.abs(from.part - to.part) > 2;
/** The middle of a bubble at this place. */
export function bubbleMiddle(
  { tip, side, lean, tail }: Omit<Place, 'bounds' | 'reach'>,
  { width, height }: Size,
): Point {
  const away = (tail + (isBeside(side) ? width : height) / 2) * (side === 'left' || side === 'below' ? -1 : 1);
  return isBeside(side) ? { x: tip.x + away, y: tip.y + lean } : { x: tip.x + lean, y: tip.y + away };
}

/** The place of a choice, pushed back into the area. */
export function placeOf({ side, part, tail }: Choice, { width, height }: Size, { area, head }: Anchors): Place {
  const isLevel = isBeside(side);
  const reach = Math.max(0, (isLevel ? height : width) / 2 - CORNER);
  const right = area.x + area.width;
  const top = area.y + area.height;
  const leaning = clamp(part, -1, 1);
  const along = (part - leaning) * ALONG;
  const tip = middle(head);
  if (isLevel) tip.y += (along * head.height) / 2;
  else tip.x += (along * head.width) / 2;
  // the speaker may be outside the screen: the tail then ends at its edge
  if (side === 'above') tip.y = clamp(head.y + head.height, area.y, top - tail - height);
  else if (side === 'below') tip.y = clamp(head.y, area.y + tail + height, top);
  else if (side === 'right') tip.x = clamp(head.x + head.width, area.x, right - tail - width);
  else tip.x = clamp(head.x, area.x + tail + width, right);
  if (isLevel) tip.y = clamp(tip.y, area.y + CORNER, top - CORNER);
  else tip.x = clamp(tip.x, area.x + CORNER, right - CORNER);
  const bounds: Place['bounds'] = isLevel
    ? [area.y + height / 2 - tip.y, top - height / 2 - tip.y]
    : [area.x + width / 2 - tip.x, right - width / 2 - tip.x];
  // the head is round, so the tip is closer at the sides
  const round = ((1 - Math.sqrt(1 - along * along)) * (isLevel ? head.width : head.height)) / 2;
  tip[isLevel ? 'x' : 'y'] += side === 'left' || side === 'below' ? round : -round;
  return { tip, side, tail: tail + round, lean: clamp(leaning * reach, ...bounds), bounds, reach };
}

function costOf(choice: Choice, size: Size, around: Surroundings): number {
  const { head, free, faces, bodies } = around;
  const place = placeOf(choice, size, around);
  const at = bubbleMiddle(place, size);
  const { width, height } = size;
  const box = { x: at.x - width / 2, y: at.y - height / 2, width, height };
  const covered = (boxes: readonly Box[]) => boxes.reduce((sum, one) => sum + commonArea(box, one), 0);
  const { x, y } = middle(head);
  const { tip } = place;
  // a tail that ends at the screen's edge points to whoever is out there
  const [aside, short] = isBeside(place.side)
    ? [Math.abs(tip.y - y), Math.abs(tip.x - x) - head.width / 2]
    : [Math.abs(tip.x - x), Math.abs(tip.y - y) - head.height / 2];
  const off = aside + Math.max(0, short);
  return (
    COSTS.free * covered(free) +
    COSTS.touches * free.filter((one) => overlap(box, one)).length +
    COSTS.head * commonArea(box, head) +
    COSTS.faces * covered(faces) +
    COSTS.bodies * covered(bodies) +
    SIDES[place.side] +
    COSTS.off * off +
    COSTS.lean * Math.abs(place.lean) +
    COSTS.tail * (choice.tail - TAIL)
  );
}

/**
 * The place where a bubble of this size covers least. It leaves its current place, `now`, only for a much better one.
 * Changing sides a second time costs more, so that a jumping speaker doesn't make the bubble jump.
 */
export function bubblePlace(size: Size, around: Surroundings, now: Choice | null = null, hasTurned = false): Choice {
  const again = hasTurned ? 8 * STAYS : 0;
  const cost = (choice: Choice) => costOf(choice, size, around) + (now && isTurn(now, choice) ? again : 0);
  const costNow = now ? cost(now) : Number.POSITIVE_INFINITY;
  if (now && costNow < STAYS) return now; // no place can be better by `STAYS`
  let [best] = CHOICES;
  let least = Number.POSITIVE_INFINITY;
  for (const choice of CHOICES) {
    const its = cost(choice);
    if (its >= least) continue;
    best = choice;
    least = its;
  }
  return now && costNow < least + STAYS ? now : best;
}
