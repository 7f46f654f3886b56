// The measures of the board. y points up; (0, 0) is the middle of the screen on the shortest phones.
import type { Point } from '#engine';

export const BUNDLE = 's_fugutanqiu';
export const art = (name: string) => `${BUNDLE}/texture/${name}`;

export const BALL = 18;
/** Where a new ball drops into the lane, and where a split throws out its three. */
export const SPAWN: Point = { x: 288, y: -100 };
export const BURST: Point = { x: 0, y: 145 };

export const VORTEX = { y: BURST.y, reach: 130, radius: 38 };

export const LEFT = -316;
export const RIGHT = 316;
/** The wall between the field and the lane of the club. */
export const RAIL = { x: 254, w: 12, top: 58 };
export const DOME = { x: (LEFT + RIGHT) / 2, y: 0, rx: (RIGHT - LEFT) / 2, ry: 255 };
export const isInLane = ({ x, y }: Point) => x > RAIL.x && y < RAIL.top;
export const isOutside = ({ x, y }: Point) => x < LEFT || x > RIGHT || y < POCKET_FLOOR || y > DOME.y + DOME.ry;
/** Where the ball waits, a little above the club at rest. */
export const LEDGE = -240;

export const CLUB = { x: 288, rest: -260, pulled: -430, highest: -257, struck: -240, power: 2700 };

export const POCKET_FLOOR = -440;
/** Height of a pocket's price, relative to its floor. */
export const PRICE = -41;
/** Edges of the six pockets from left to right: the better the prize, the narrower. */
export const POCKET_EDGES = [LEFT, -247, -148, -56, 54, 151, RAIL.x - RAIL.w / 2];
export const DIVIDER = { w: 10, h: 84 };
export const pocketMiddle = (pocket: number) => (POCKET_EDGES[pocket - 1] + POCKET_EDGES[pocket]) / 2;

export const PEG = 9;
const row = (y: number, ...xs: number[]): Point[] => xs.map((x) => ({ x, y }));
export const PEGS: Point[] = [
  ...row(22, -106, -26, 54),
  ...row(-68, -270, -190, -108, -20, 68, 150),
  ...row(-160, -240, -152, -64, 24, 112, 196),
  ...row(-252, -172, -92, -12, 96, 186),
];
/** Two pinwheels; each turns one way, in degrees a second. */
export const PINWHEEL = { arm: 38, w: 12 };
export const PINWHEELS = [
  { x: -196, y: 30, spin: 150 },
  { x: 156, y: 34, spin: -190 },
];
/** Slows down shots that come round the dome. */
export const CUSHION = { x: -231, y: 139, w: 20, h: 64, angle: 48 };
/** Bumps on the side walls send balls back into the field. */
export const BUMPERS: Point[][] = [
  [
    { x: LEFT, y: -190 },
    { x: LEFT + 82, y: -266 },
    { x: LEFT, y: -290 },
  ],
  [
    { x: RAIL.x - RAIL.w / 2, y: -40 },
    { x: RAIL.x - 46, y: -86 },
    { x: RAIL.x - RAIL.w / 2, y: -108 },
  ],
];

/** The inner side of the frame, from the left pocket over the dome down to the end of the lane. */
export function frameLine(steps = 40): Point[] {
  const arc = Array.from({ length: steps + 1 }, (_, i) => {
    const angle = Math.PI * (1 - i / steps);
    return { x: DOME.x + DOME.rx * Math.cos(angle), y: DOME.y + DOME.ry * Math.sin(angle) };
  });
  return [{ x: LEFT, y: POCKET_FLOOR - 40 }, ...arc, { x: RIGHT, y: POCKET_FLOOR - 40 }];
}
