// Wall and floor of the room. Both are wide enough for unfolded phones: scenes move and exchange the room's parts, so that
// it can't be enlarged like a backdrop.
import { door, frame, rug } from '#art/furniture';
import { icon, standing } from '#art/icons';
import { type Art, at, box, clipped, fade, flat, line, oval, polygon, rect, shape, WIDTH } from '#art/paint';
import { scrawl, torn } from '#art/ruins';
import { FLOOR, floor, hills, sides, sky, TOP, wall } from '#art/scenery';

export const ROOM = 1160;
const w = ROOM;
const BESIDE = (ROOM - WIDTH) / 2;
const room = { w, width: BESIDE + 52 };
const inside = (...art: Art[]) => at(BESIDE, 0, art);
const DOOR = { x: 636, y: FLOOR + 6 };

// ---------------------------------------------------------------- the wall

const cracks = (color: string) =>
  line('M330 130l16 46l-22 30l20 44l-14 30M452 480l-18 40l22 34l-12 40M300 520l20 30l-14 40', color, 4, 0.5);

/** The wall's pattern ends above the floor, which is another picture. */
const papered = (color: string, look: Parameters<typeof wall>[2]) =>
  clipped(rect(0, TOP, w, FLOOR - TOP + 2), wall('wallpaper', color, { w, ...look }));

export const oldWall = () => [
  papered('#a3a98c', { size: 76, ink: '#bfc4a6', skirting: '#a8744a' }),
  sides('#8c9278', { ...room, ceiling: '#c9b9a4', skirting: '#8c5f3b' }),
  inside(
    torn(556, 300, 'M-74 -60Q-30 -86 40 -68Q90 -60 74 -14Q94 26 44 46Q8 76 -40 54Q-92 44 -78 0Q-96 -36 -74 -60Z'),
    torn(126, 574, 'M-58 -46Q-16 -70 22 -46Q60 -14 38 30Q10 64 -38 50Q-78 18 -58 -46Z'),
    cracks('#5b5a48'),
    at(104, 190, standing('spider-web', 96, { shadow: false })),
    at(DOOR.x, DOOR.y, door(112, 240, { color: '#a8693f' })),
    at(DOOR.x, 560, box(-40, -34, 80, 68, '#c99a63', { r: 4, depth: 6 }), { rotate: -6 }),
  ),
];

const PAPER = '#86b4ec';
const newShell = () => [
  papered(PAPER, { size: 66, ink: '#a9cbf5', skirting: '#ffffff' }),
  sides('#6f9fdc', { ...room, ceiling: '#fff3dc', skirting: '#ffffff' }),
];
const painting = () =>
  frame(116, 92, {
    color: '#ffc83d',
    panes: 1,
    sill: false,
    edge: 11,
    view: [
      sky('dusk', { y: 560, clouds: 2 }),
      hills(540, '#7fae9a', { to: 750, height: 120 }),
      at(375, 640, icon('house-with-garden', 420)),
    ],
  });
export const newWall = () => [
  newShell(),
  inside(
    at(DOOR.x, DOOR.y, door(112, 240, { color: '#ff8f7a', trim: '#ffffff' })),
    at(DOOR.x, 548, icon('heart-with-ribbon', 62)),
    at(556, 400, painting()),
  ),
];

export const wreckedWall = () => [
  newShell(),
  inside(
    torn(126, 560, 'M-58 -46Q-16 -70 22 -46Q60 -14 38 30Q10 64 -38 50Q-78 18 -58 -46Z'),
    cracks('#41608c'),
    at(556, 330, scrawl(), { rotate: -7 }),
    at(DOOR.x, DOOR.y, [
      box(-72, -256, 144, 256, '#ffffff', { r: 10, depth: 10 }),
      flat(polygon(-56, -240, 56, -240, 56, 0, -56, 0), fade('down', '#3a2a55', '#5b4378')),
      at(4, 0, door(112, 240, { color: '#ff8f7a', trim: '#e77f6c' }), { rotate: 9, scale: 0.98 }),
    ]),
  ),
];

// ---------------------------------------------------------------- the floor

const BACK = 690;
/** From the wall to the lower edge of the tallest phone; (0, 0) is its middle. */
export const FLOOR_PICTURE = { w, h: 794, middle: BACK + 397 };
const ground = (...art: Art[]) => at(-w / 2, -FLOOR_PICTURE.middle, art);
const hole = (x: number, y: number, s: number) =>
  at(
    x,
    y,
    [
      flat(polygon(-70, -12, -30, -26, 20, -20, 74, -24, 60, 0, 78, 18, 10, 26, -40, 20, -82, 22, -58, 4), '#3a2430'),
      flat(polygon(-64, -8, -30, -22, 20, -16, 68, -20, 56, -8, -56, 2), '#1d1020'),
    ],
    { scale: s },
  );

export const oldFloor = () =>
  ground(
    floor('boards', '#a97c54', { w }),
    inside(
      hole(330, 1030, 1.1),
      at(300, 1000, box(-70, -9, 140, 18, '#c99a63', { r: 4, depth: 5 }), { rotate: -16 }),
      flat(oval(500, 880, 80, 18), '#5b3a2a', 0.25),
      line('M60 1110l70 -30l26 14l60 -44M700 1130l-46 24l10 34M430 800l40 20l-10 16', '#5b3a2a', 5, 0.45),
    ),
  );
const tiles = () => floor('tiles', '#fff6e6', { w, second: '#f9d3ae', size: 140 });
export const newFloor = () => ground(tiles(), inside(at(360, 985, rug(520, 190, { color: '#ff7d8b' }))));

const step = (x: number, y: number, turn: number) =>
  at(x, y, [flat(oval(0, 0, 15, 23), '#5b3a4a', 0.7), flat(oval(0, 36, 11, 10), '#5b3a4a', 0.7)], { rotate: turn });
export const wreckedFloor = () =>
  ground(
    tiles(),
    inside(
      hole(156, 930, 1.3),
      [
        [566, 770, -120],
        [510, 830, -100],
        [440, 850, -126],
        [380, 910, -100],
        [310, 930, -124],
      ].map(([x, y, turn]) => step(x, y, turn)),
      [
        [60, 870, 20],
        [250, 876, -30],
        [270, 990, 50],
        [70, 1004, -10],
        [190, 1010, 80],
      ].map(([x, y, turn]) =>
        at(x, y, shape(polygon(-22, -8, 8, -16, 24, 3, -3, 14), '#fbe3c8', { depth: 5 }), { rotate: turn }),
      ),
      line('M60 1110l70 -30l26 14l60 -44M700 1130l-46 24l10 34M256 960l60 -10l20 24', '#8a5f6b', 5, 0.5),
    ),
  );
