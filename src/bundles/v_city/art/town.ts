// What stands in the town: ten places, one on each block, and the parks between them.
import { block, car, gate, ground, roof, sign, spot, streets, stripes, windows } from '#art/city';
import { type IconName, standing } from '#art/icons';
import { type Art, at, box, fade, flat, floorShadow, join, line, outline, oval, rect, shape, soft } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { BOTTOM, TOP } from '#art/scenery';
import { BLOCKS, PARKS, type PlaceName, STREETS } from '../map.ts';

/** The drawings are larger than the map. */
const SCALE = 0.6;
/** Brings what is drawn round the cell (0, 0) to the middle of its picture. */
const alone = (art: Art) => {
  const [x, y] = spot(0, 0);
  return at(0, 0, at(-x, -y, art), { scale: SCALE });
};

const put = (gx: number, gy: number, art: Art, z = 0) => at(...spot(gx, gy, z), art);
const tree = (gx: number, gy: number, size = 110, name: IconName = 'deciduous-tree') =>
  put(gx, gy, standing(name, size));
const path = (gx: number, gy: number, w: number, d: number) => ground(gx, gy, w, d, '#f7ecd6', 8);

/** x, y = centre of the block in cells; a block is 6 cells wide, streets included. */
const draws: Record<PlaceName, (x: number, y: number) => Art> = {
  mountain: (x, y) => {
    const peak = (w: number, h: number, color: string) => [
      shape(
        outline(
          `${-w / 2},0! ${-w * 0.3},${-h * 0.34} ${-w * 0.1},${-h * 0.9} 0,${-h} ${w * 0.1},${-h * 0.9} ${w * 0.3},${-h * 0.34} ${w / 2},0! 0,${h * 0.12}`,
        ),
        color,
        { depth: 26, shade: 0.7 },
      ),
      shape(
        outline(
          `${-w * 0.16},${-h * 0.72}! ${-w * 0.1},${-h * 0.9} 0,${-h} ${w * 0.1},${-h * 0.9} ${w * 0.17},${-h * 0.7}! ${w * 0.08},${-h * 0.76}! ${w * 0.02},${-h * 0.62}! ${-w * 0.07},${-h * 0.78}!`,
        ),
        '#ffffff',
        { depth: 10 },
      ),
    ];
    return [
      put(x - 0.8, y + 0.4, peak(270, 170, '#6a6f98')),
      put(x + 0.8, y + 0.7, peak(330, 240, '#565a86')),
      [
        [-1.2, 1.5],
        [-0.2, 1.9],
        [1.6, 1.1],
        [1.9, 0.2],
      ].map(([dx, dy]) => tree(x + dx, y + dy, 104, 'evergreen-tree')),
    ];
  },
  estate: (x, y) => [
    ground(x - 1.9, y + 0.9, 3, 1.2, '#fff6e3', 14),
    ground(x - 1.7, y + 1.1, 2.6, 0.8, '#58c8ff', 10),
    ground(x - 1.4, y + 1.3, 1, 0.06, '#ffffff', 3),
    block(x - 1.5, y - 1.7, 2.6, 2.2, 130, '#fff0d6', {
      left: windows(2.6, 130, { cols: 3 }),
      right: windows(2.2, 130, { cols: 3 }),
    }),
    roof(x - 1.5, y - 1.7, 2.6, 2.2, 130, 86, '#ff7a5c'),
    tree(x - 2.1, y + 0.7, 130, 'palm-tree'),
  ],
  racetrack: (x, y) => {
    const ring = (k: number, color: string) => flat(oval(0, 0, 250 * k, 125 * k), color);
    return [
      put(x, y, [
        ring(1, '#d8283f'),
        line(oval(0, 0, 246, 122), '#ffffff', 8).replace('/>', ' stroke-dasharray="26 26"/>'),
        ring(0.94, '#7d839f'),
        line(oval(0, 0, 196, 98), '#ffffff', 4).replace('/>', ' stroke-dasharray="20 18"/>'),
        ring(0.62, '#9adf72'),
      ]),
      block(x - 1.1, y - 1, 2, 1, 70, '#4f8fe8', {
        left: stripes(2, -62, ['#ffffff', '#e8453c']),
        right: windows(1, 70, { rows: 1, cols: 2 }),
        roof: '#d8e9ff',
      }),
      put(x - 0.2, y - 0.5, standing('chequered-flag', 120, { shadow: false }), 70),
      put(x + 0.9, y + 1.5, standing('racing-car', 130)),
    ];
  },
  group: (x, y) => [
    path(x - 0.6, y, 1.2, 2.2),
    block(x - 1.5, y - 1.5, 2.9, 2.9, 56, '#6f4fd0', {
      left: [stripes(2.9, -50, ['#ffc83d', '#fff3d0']), gate(76, 50, 30, '#ffb52e')],
      right: windows(2.9, 56, { cols: 4, rows: 1, glass: '#ffd97a' }),
    }),
    block(x - 1.2, y - 1.2, 2.3, 2.3, 112, '#8f6ff0', {
      z: 56,
      left: windows(2.3, 112, { cols: 4, rows: 3, glass: '#ffd97a' }),
      right: windows(2.3, 112, { cols: 4, rows: 3, glass: '#ffc95a' }),
    }),
    block(x - 0.8, y - 0.8, 1.5, 1.5, 26, '#ffc83d', { z: 168 }),
    put(x - 0.05, y - 0.05, standing('crown', 92), 198),
  ],
  mall: (x, y) => [
    path(x - 0.7, y, 1.4, 2.2),
    block(x - 1.7, y - 1.5, 3.3, 2.8, 130, '#ff7f8f', {
      left: [
        sign('天盛', 60, -122, 110, '#7a3ff2'),
        stripes(3.3, -80, ['#ffffff', '#ffc83d']),
        gate(74, 82, 52, '#5aa9d6'),
      ],
      right: windows(2.8, 130, { cols: 3 }),
      roof: '#ffd0d6',
    }),
    put(x - 0.1, y - 0.1, standing('shopping-bags', 116), 134),
  ],
  fair: (x, y) => [
    path(x - 1.9, y - 1.9, 3.8, 3.8),
    put(x - 0.7, y + 0.1, standing('ferris-wheel', 280)),
    put(x + 1.5, y - 0.5, standing('circus-tent', 180)),
    put(x + 0.3, y + 1.5, standing('carousel-horse', 130)),
    put(x + 1.7, y + 1.2, standing('balloon', 90, { shadow: false }), 40),
  ],
  carwash: (x, y) => [
    path(x - 1.8, y + 1, 3.6, 1.2),
    block(x - 1.8, y - 1.4, 3.6, 2.4, 120, '#4fb0ff', {
      left: [
        gate(22, 88, 66),
        gate(142, 88, 66),
        [34, 88, 154, 208].map((bx, i) => box(bx, -62, 14, 60, i < 2 ? '#ff7fb5' : '#7fe0ff', { r: 7, depth: 6 })),
        sign('洗车行', 56, -116, 140, '#ff8f2e'),
      ],
      right: windows(2.4, 120, { rows: 1, cols: 3 }),
      roof: '#d8f1ff',
    }),
    put(x - 0.2, y - 0.1, standing('automobile', 170), 122),
    put(x + 0.5, y - 0.5, standing('bubbles', 90, { shadow: false }), 175),
    car(x - 1.2, y + 1.5, '#ffc83d'),
  ],
  fishing: (x, y) => {
    const shore = (k: number, color: string) =>
      flat(
        outline(
          [
            [-250, 6],
            [-150, -96],
            [20, -122],
            [190, -74],
            [248, 14],
            [150, 104],
            [-30, 122],
            [-190, 84],
          ]
            .map(([px, py]) => `${px * k},${py * k}`)
            .join(' '),
        ),
        color,
      );
    return [
      put(x, y, [
        soft([shore(1, '#f8e4ac')], { depth: 10 }),
        shore(0.88, '#3f9fe0'),
        shore(0.83, '#6cc8f8'),
        line('M-120 -30q18 -11 36 0t36 0M40 44q18 -11 36 0t36 0M-40 70q14 -9 28 0t28 0', '#ffffff', 6, 0.8),
      ]),
      put(x - 0.4, y - 0.5, [flat(oval(0, 0, 74, 14), '#3f9fe0'), standing('canoe', 150, { shadow: false })]),
      put(x + 0.2, y + 0.9, standing('tropical-fish', 76, { shadow: false })),
      ground(x + 1.1, y - 0.3, 1.5, 0.5, '#b9773f'),
      put(x + 1.2, y, standing('fishing-pole', 130, { shadow: false })),
    ];
  },
  grocery: (x, y) => [
    path(x - 1.8, y + 1, 3.6, 1.2),
    block(x - 1.8, y - 1.5, 3.5, 2.6, 116, '#5fcf78', {
      left: [gate(92, 70, 62, '#5aa9d6'), stripes(3.5, -90, ['#ffffff', '#ff6b5e'])],
      right: windows(2.6, 116, { rows: 1, cols: 3 }),
      roof: '#c9f0c4',
    }),
    put(x - 0.1, y - 0.2, standing('shopping-cart', 150), 120),
    (['tangerine', 'red-apple', 'grapes'] as const).map((name, i) =>
      put(x - 1.3 + i * 0.5, y + 1.6, standing(name, 44)),
    ),
  ],
  storyteller: (x, y) => [path(x - 1.7, y - 1.7, 3.4, 3.4), tree(x - 1.5, y - 0.6, 210)],
};

export const place = (name: PlaceName): Art => alone(soft(draws[name](0, 0), { depth: 9 }));

/** Before the storyteller, who is a figure of his own. */
export const desk = (): Art =>
  at(
    0,
    0,
    [
      floorShadow(190),
      box(-84, -66, 168, 66, '#e8453c', { r: 8 }),
      box(-94, -78, 188, 20, '#ffc83d', { r: 8, depth: 6 }),
      at(-46, -74, standing('teapot', 54)),
      at(50, -74, standing('teacup-without-handle', 36)),
    ],
    { scale: SCALE },
  );

/** Trees at the corners of a block that is built on. */
export const corners = (): Art =>
  alone([tree(-1.9, -1.9, 108), tree(2, -1.7, 92, 'evergreen-tree'), tree(-1.7, 2, 108)]);
export const park = (): Art =>
  alone([
    tree(-1.4, -1.4),
    tree(1.5, -1.2),
    put(0.3, 0.3, standing('fountain', 130)),
    tree(-1.5, 1.4),
    tree(1.5, 1.5, 96, 'evergreen-tree'),
  ]);
export const grove = (): Art =>
  alone([
    tree(-1.5, -1.5, 130),
    tree(0.2, -1.3, 96, 'evergreen-tree'),
    tree(-1.3, 0.3, 104, 'evergreen-tree'),
    tree(1.6, -0.6),
    tree(0.4, 0.6, 150),
    tree(-0.9, 1.7, 100),
    tree(1.5, 1.6, 92, 'evergreen-tree'),
  ]);
/** Seen from its side, on its way down to the right or up to the left. */
export const cab = (color: string): Art => alone(car(-0.4, -0.2, color));

/** Lawns and streets, as wide as tablets see them. */
export function plan(): string {
  const lawn = fade('down', '#a5e07a', '#7ccf5c');
  const lots = BLOCKS.map(([x, y]) => ground(x - 2.2, y - 2.2, 4.4, 4.4, '#b4e684', 16));
  const clearings = PARKS.map(({ block: [x, y], kind }) => kind === 'park' && path(x - 1, y - 1, 2, 2));
  const [x, y] = spot(0, 0);
  return join([
    flat(rect(0, TOP, ROOM_WIDTH, BOTTOM - TOP), lawn),
    at(ROOM_WIDTH / 2 - x * SCALE, 170 - y * SCALE, [streets(STREETS, { from: -18, to: 46 }), lots, clearings], {
      scale: SCALE,
    }),
  ]);
}
