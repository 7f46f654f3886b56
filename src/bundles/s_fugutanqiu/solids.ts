// The parts of the board that balls hit. The scene has the pockets' floors, and tells the others apart by their names.
import { type Node, type NodeOptions, node, type Point, sprite } from '#engine';
import { BoxCollider, ChainCollider, CircleCollider, type Collider, PolygonCollider, RigidBody } from '#engine/physics';
import {
  art,
  BALL,
  BUMPERS,
  BURST,
  CLUB,
  CUSHION,
  DIVIDER,
  frameLine,
  LEDGE,
  PEG,
  PEGS,
  PINWHEEL,
  PINWHEELS,
  POCKET_EDGES,
  POCKET_FLOOR,
  pocketMiddle,
  RAIL,
  VORTEX,
} from './board.ts';

type Options = NodeOptions & { type?: RigidBody['type']; spin?: number; bounce?: number };

function solid(name: string, { type = 'static', spin = 0, bounce = 0.3, ...place }: Options, colliders: Collider[]) {
  const body = new RigidBody().set({ type, angularVelocity: spin });
  for (const collider of colliders) collider.set({ bounce, friction: 0.02 });
  return node(name, { ...place, use: [body, ...colliders] });
}
const box = (width: number, height: number) => new BoxCollider().set({ width, height });
const circle = (radius: number) => new CircleCollider().set({ radius });

function peg({ x, y }: { x: number; y: number }): Node {
  const made = solid('barrier', { x, y, bounce: 0.6 }, [circle(PEG)]);
  made.addChild(sprite('look', art('peg')));
  return made;
}
function pinwheel({ x, y, spin }: (typeof PINWHEELS)[number]): Node {
  const { arm, w } = PINWHEEL;
  const made = solid('barrier', { x, y, type: 'kinematic', spin, bounce: 0.5 }, [box(2 * arm, w), box(w, 2 * arm)]);
  made.addChild(sprite('look', art('pinwheel')));
  return made;
}
function cushion(): Node {
  const { w, h, ...place } = CUSHION;
  const made = solid('barrier', { ...place, bounce: 0.1 }, [box(w, h)]);
  made.addChild(sprite('look', art('cushion')));
  return made;
}
const bumper = (points: Point[]) => solid('wall', { bounce: 0.45 }, [new PolygonCollider().set({ points })]);
function divider(x: number): Node {
  const { w, h } = DIVIDER;
  const tip = circle(w / 2).set({ offset: { x: 0, y: h / 2 } });
  return solid('wall', { x, y: POCKET_FLOOR + h / 2 }, [box(w, h), tip]);
}

export const pocketFloors = (): Node[] =>
  [1, 2, 3, 4, 5, 6].map((pocket) => {
    const w = POCKET_EDGES[pocket] - POCKET_EDGES[pocket - 1];
    return solid(`wall${pocket}`, { x: pocketMiddle(pocket), y: POCKET_FLOOR - 10, bounce: 0 }, [box(w, 20)]);
  });

export function solids(): Node[] {
  const frame = new ChainCollider().set({ points: frameLine() });
  const railHeight = RAIL.top - POCKET_FLOOR;
  const railTip = circle(RAIL.w / 2).set({ offset: { x: 0, y: railHeight / 2 } });
  const rail = { x: RAIL.x, y: (RAIL.top + POCKET_FLOOR) / 2 };
  return [
    solid('wall', {}, [frame]),
    solid('wall', rail, [box(RAIL.w, railHeight), railTip]),
    solid('warewall', { x: CLUB.x, y: LEDGE - 4, bounce: 0.1 }, [box(56, 8)]),
    ...POCKET_EDGES.slice(1, -1).map(divider),
    ...BUMPERS.map(bumper),
    cushion(),
    ...PEGS.map(peg),
    ...PINWHEELS.map(pinwheel),
  ];
}
export function vortex(children: Node[]): Node {
  const mouth = circle(VORTEX.radius).set({ sensor: true });
  const made = solid('vortex', { x: BURST.x, y: VORTEX.y }, [mouth]);
  for (const child of children) made.addChild(child);
  return made;
}
export const clubHead = (): Node => solid('ball_clubs', { bounce: 0 }, [box(46, 24)]);

export const ballBody = (): [RigidBody, Collider] => [
  new RigidBody().set({ bullet: true }),
  circle(BALL).set({ friction: 0.1 }),
];
