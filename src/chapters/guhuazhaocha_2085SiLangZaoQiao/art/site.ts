// The building site, seen from above at an angle: u runs along the bridge to the lower right, v along the river to the
// lower left, z up. (0, 0, 0) is the middle of the road over the river.
import { type IconName, icon, standing } from '#art/icons';
import {
  type Art,
  at,
  clipped,
  dark,
  dice,
  fade,
  flat,
  floorShadow,
  GOLD,
  light,
  line,
  oval,
  polygon,
  shape,
  times,
} from '#art/paint';
import { rock, tree } from '#art/scenery';

type Place = [u: number, v: number, z: number];
type Span = [from: number, to: number];

const ROAD = 58;
/** From the middle to either bank. */
const BANK = 150;
const WATER = -120;
const GRASS = '#8fd062';

const point = ([u, v, z]: Place) => [(u - v) * 0.859, (u + v) * 0.512 - z];
const face = (...corners: Place[]) => polygon(...corners.flatMap(point));
const stroke = (from: Place, to: Place, color: string, width: number, opacity = 1) =>
  line(`M${point(from).join(' ')}L${point(to).join(' ')}`, color, width, opacity);

/** A block with its upper side and the two sides that the player sees. */
export const block = ([u0, u1]: Span, [v0, v1]: Span, [z0, z1]: Span, color: string, depth = 5) => [
  shape(face([u0, v1, z0], [u1, v1, z0], [u1, v1, z1], [u0, v1, z1]), dark(color, 0.12), { depth }),
  shape(face([u1, v0, z0], [u1, v1, z0], [u1, v1, z1], [u1, v0, z1]), dark(color, 0.3), { depth }),
  shape(face([u0, v0, z1], [u1, v0, z1], [u1, v1, z1], [u0, v1, z1]), light(color, 0.15), { depth }),
];

// ---------------------------------------------------------------- the place

function meadow(seed: number, top: number, bottom: number): Art {
  const random = dice(seed);
  const blade = (x: number, y: number) =>
    line(`M${x - 7} ${y - 10}L${x} ${y}L${x + 2} ${y - 14}M${x} ${y}L${x + 9} ${y - 9}`, '#6db648', 4, 0.6);
  const spread = (draw: (x: number, y: number) => Art) => draw(random() * 1500 - 750, top + random() * (bottom - top));
  return [
    times(34, () =>
      spread((x, y) =>
        flat(oval(x, y, 90 + random() * 90, 36 + random() * 30), fade('glow', '#b4e67c99', '#b4e67c00')),
      ),
    ),
    times(170, () => spread(blade)),
  ];
}
const road = ([u0, u1]: Span) => [
  flat(face([u0, -ROAD - 9, 0], [u1, -ROAD - 9, 0], [u1, ROAD + 9, 0], [u0, ROAD + 9, 0]), '#c99a5e'),
  flat(face([u0, -ROAD, 0], [u1, -ROAD, 0], [u1, ROAD, 0], [u0, ROAD, 0]), '#f0cd8f'),
  [-26, 26].map((v) => stroke([u0, v, 0], [u1, v, 0], '#d9ac6c', 9, 0.55)),
];
const spot = (u: number, v: number, art: Art, scale = 1) => {
  const [x, y] = point([u, v, 0]);
  return at(x, y, art, { scale });
};
const plant = (name: IconName, size: number) => standing(name, size);

/** The bank that the car comes from, and the river. */
export function farSide(): Art {
  const random = dice(9);
  const river = face([-BANK, -1060, 0], [-BANK, 960, 0], [BANK + 60, 960, 0], [BANK + 60, -1060, 0]);
  const cliff = (z0: number, z1: number, color: string) =>
    flat(face([-BANK, -1060, z0], [-BANK, 800, z0], [-BANK, 800, z1], [-BANK, -1060, z1]), color);
  return [
    flat('M-760 -810H760V650H-760Z', GRASS),
    meadow(3, -790, 300),
    road([-1000, -BANK]),
    flat(river, '#49b6ee'),
    clipped(river, [
      times(84, () => {
        const u = -60 + random() * 260;
        const v = -1020 + random() * 1800;
        const long = 30 + random() * 80;
        return stroke([u, v, WATER], [u, v + long, WATER], '#ffffff', 7, 0.35);
      }),
    ]),
    cliff(WATER, 0, '#a8714c'),
    cliff(-24, 0, '#c98f5c'),
    cliff(-10, 0, '#6fb84a'),
    times(30, (i) => {
      const [x, y] = point([-BANK, -1000 + i * 60, -44 - random() * 50]);
      return flat(oval(x, y, 15 + random() * 12, 8 + random() * 5), '#8a5840', 0.45);
    }),
    stroke([-BANK, -1050, WATER], [-BANK, 790, WATER], '#d8f4ff', 9, 0.85),
    spot(-330, -110, tree(150)),
    spot(-330, 130, tree(170, { color: '#ff9ec0' })),
    spot(-230, 190, plant('tulip', 46)),
    spot(-210, 120, plant('blossom', 40)),
    spot(-195, 255, rock(60, 44)),
  ];
}

/** The bank where the emperor waits. */
export function nearSide(): Art {
  const ground = polygon(...point([BANK, -736, 0]), ...point([BANK, 1036, 0]), -761, 1490, 761, 1490);
  return clipped('M-750 -760H750V1490H-750Z', [
    flat(ground, GRASS),
    clipped(ground, [
      meadow(5, -300, 1480),
      road([BANK, 1000]),
      stroke([BANK + 2, -736, 0], [BANK + 2, 1036, 0], '#b9ea86', 10),
      flat(oval(...(point([617, 389, 0]) as [number, number]), 175, 88), '#e2bd82'),
      flat(oval(...(point([617, 389, 0]) as [number, number]), 150, 72), '#f0d3a0'),
    ]),
    spot(190, 330, rock(54, 40)),
    spot(185, 390, plant('tulip', 44)),
    spot(840, 240, plant('blossom', 44)),
    spot(330, -130, plant('herb', 52)),
    spot(470, 250, plant('blossom', 42)),
    spot(540, 600, plant('sunflower', 70)),
    spot(1010, 440, tree(190)),
  ]);
}

// ---------------------------------------------------------------- the bridge

const PIERS = [-72, 72];
const END = BANK + 14;

export const foundation = () =>
  PIERS.map((u) => [
    block([u - 36, u + 36], [-66, 66], [WATER, WATER + 16], '#b98052'),
    flat(
      face([u - 24, -54, WATER + 16], [u + 24, -54, WATER + 16], [u + 24, 54, WATER + 16], [u - 24, 54, WATER + 16]),
      '#6a4636',
    ),
  ]);
export const pier = (u = 0) => [
  block([u - 18, u + 18], [-44, 44], [WATER + 14, -26], '#d8cfe2'),
  block([u - 26, u + 26], [-54, 54], [-32, -16], '#e6deee'),
];
export const piers = () => PIERS.map(pier);

export function steel(): Art {
  const beam = (v: number) => block([-END, END], [v - 6, v + 6], [-16, -6], '#f08a4b', 3);
  return [
    beam(-46),
    times(9, (i) => block([-140 + i * 35 - 4, -140 + i * 35 + 4], [-46, 46], [-14, -8], '#d9703a', 2)),
    beam(46),
  ];
}
export const slab = ([u0, u1]: Span = [-END, END]) => block([u0, u1], [-62, 62], [-18, -2], '#c3bccf');
export const tarmac = ([u0, u1]: Span = [-END, END]) => [
  block([u0, u1], [-52, 52], [-2, 3], '#8d88a6', 3),
  times(Math.round((u1 - u0) / 55), (i) => stroke([u0 + 14 + i * 55, 0, 3], [u0 + 40 + i * 55, 0, 3], '#fff3c4', 6)),
];
/** Red paint and a golden carpet for the emperor. */
export const paint = ([u0, u1]: Span = [-END, END]) => [
  shape(face([u0, 62, -22], [u1, 62, -22], [u1, 62, 0], [u0, 62, 0]), '#e8453c', { depth: 4 }),
  times(Math.round((u1 - u0) / 41), (i) =>
    at(...(point([u0 + 20 + i * 41, 62, -11]) as [number, number]), flat(oval(0, 0, 9, 8), GOLD)),
  ),
  flat(face([u0, -40, 3], [u1, -40, 3], [u1, 40, 3], [u0, 40, 3]), '#e8453c'),
  [-34, 34].map((v) => stroke([u0, v, 3], [u1, v, 3], GOLD, 6)),
];
export const rail = (v: number, [u0, u1]: Span = [-END, END]) => {
  const posts = Math.round((u1 - u0) / 47);
  return [
    [14, 25].map((z) => stroke([u0, v, z], [u1, v, z], '#d9d0ea', 6)),
    times(posts + 1, (i) => {
      const u = u0 + 4 + (i * (u1 - u0 - 8)) / posts;
      return block([u - 4, u + 4], [v - 4, v + 4], [-2, 38], '#f6f0ff', 2);
    }),
    stroke([u0, v, 35], [u1, v, 35], '#ffffff', 7),
  ];
};
export const FAR_RAIL = -57;
export const NEAR_RAIL = 57;

const dashed = (from: Place, to: Place) => {
  const along = (k: number) => from.map((value, i) => value + (to[i] - value) * k) as Place;
  const count = Math.max(1, Math.round(Math.hypot(...from.map((value, i) => to[i] - value)) / 24));
  return times(count, (i) => stroke(along((i + 0.2) / count), along((i + 0.75) / count), '#ffffff', 6));
};
/** Dotted edges of a part that isn't built yet. */
const planned = (...lines: Place[][]) =>
  lines.map((corners) => corners.slice(1).map((corner, i) => dashed(corners[i], corner)));
export const plannedPit = () =>
  PIERS.map((u) => {
    const u0 = u - 36;
    const u1 = u + 36;
    const z = WATER + 16;
    return planned([
      [u0, -66, z],
      [u1, -66, z],
      [u1, 66, z],
      [u0, 66, z],
      [u0, -66, z],
    ]);
  });
export const plannedPiers = () =>
  PIERS.map((u) => {
    const u0 = u - 18;
    const u1 = u + 18;
    const low = WATER + 16;
    const high = -26;
    return planned(
      [
        [u0, 44, high],
        [u0, 44, low],
        [u1, 44, low],
        [u1, 44, high],
      ],
      [
        [u1, 44, low],
        [u1, -44, low],
        [u1, -44, high],
      ],
    );
  });
export const plannedDeck = () => [
  flat(face([-END, -62, 3], [END, -62, 3], [END, 62, 3], [-END, 62, 3]), '#ffffff', 0.35),
  planned(
    [
      [-END, -62, 3],
      [END, -62, 3],
      [END, 62, 3],
      [-END, 62, 3],
      [-END, -62, 3],
    ],
    [
      [-END, 62, 3],
      [-END, 62, -18],
      [END, 62, -18],
      [END, 62, 3],
    ],
    [
      [END, 62, -18],
      [END, -62, -18],
      [END, -62, 3],
    ],
  ),
];

// ---------------------------------------------------------------- what drives

export function car(): Art {
  const wheel = (u: number) => {
    const [x, y] = point([u, 42, 15]);
    return at(x, y, [shape(oval(0, 0, 15, 18), '#4a3d66', { depth: 4 }), flat(oval(-1, 0, 7, 9), '#e6deee')]);
  };
  const glass = (...corners: Place[]) => shape(face(...corners), '#a8e4ff', { depth: 3 });
  return [
    flat(face([-84, -44, 0], [88, -44, 0], [88, 50, 0], [-84, 50, 0]), '#4a3a78', 0.28),
    block([-82, 82], [-40, 40], [12, 44], '#ff5f6e', 7),
    wheel(-50),
    wheel(50),
    block([-62, 34], [-34, 34], [44, 80], '#ff7d86', 6),
    glass([-52, 34, 50], [-18, 34, 50], [-18, 34, 72], [-52, 34, 72]),
    glass([-10, 34, 50], [26, 34, 50], [26, 34, 72], [-10, 34, 72]),
    glass([34, -27, 50], [34, 27, 50], [34, 27, 73], [34, -27, 73]),
    [-27, 27].map((v) =>
      at(...(point([82, v, 31]) as [number, number]), shape(oval(0, 0, 7, 9), '#fff3b0', { depth: 3 })),
    ),
    stroke([82, -14, 24], [82, 14, 24], '#fff6e3', 6),
    at(...(point([-14, 0, 80]) as [number, number]), standing('crown', 46, { shadow: false })),
  ];
}

/** Its arm is a part of its own, hung in (34, -62). */
export const digger = () => [
  floorShadow(170),
  shape('M-84 -26Q-84 -40 -70 -40H58Q72 -40 72 -26V-14Q72 0 58 0H-70Q-84 0 -84 -14Z', '#5a4f78'),
  times(5, (i) => flat(oval(-62 + i * 28, -19, 10), '#a79cc4')),
  shape('M-80 -88Q-80 -98 -70 -98H40V-40H-80Z', '#ffc21f', { depth: 10 }),
  shape('M-22 -142Q-22 -150 -14 -150H30Q40 -150 42 -140L50 -60H-22Z', '#ffd24a', { depth: 8 }),
  shape('M-10 -136H28L36 -92H-10Z', '#a8e4ff', { depth: 4 }),
];
export const diggerArm = () => [
  line('M0 0L62 -62L112 -14', '#f0a71a', 17),
  line('M0 0L62 -62L112 -14', '#ffd24a', 8),
  shape('M94 -18L130 -18Q136 18 108 30Q88 22 86 6Z', '#8d84a8', { depth: 6 }),
];

// ---------------------------------------------------------------- material

export const heap = (color: string, w = 150) => [
  floorShadow(w * 1.05),
  shape(
    `M${-w / 2} 4Q${-w * 0.3} ${-w * 0.16} ${-w * 0.14} ${-w * 0.42}Q0 ${-w * 0.58} ${w * 0.14} ${-w * 0.4}Q${w * 0.3} ${-w * 0.14} ${w / 2} 4Q0 ${w * 0.14} ${-w / 2} 4Z`,
    color,
    { depth: w / 12 },
  ),
  times(9, (i) =>
    flat(oval((i % 5) * w * 0.14 - w * 0.28, -w * 0.04 - (i % 3) * w * 0.09, w * 0.016), dark(color, 0.3), 0.6),
  ),
];
export const cementBag = () => [
  shape('M-44 -54Q0 -64 44 -54Q38 -4 46 40Q0 52 -46 40Q-38 -4 -44 -54Z', '#e9dfd0', { depth: 10 }),
  flat('M-41 -18Q0 -10 41 -18V12Q0 20 -41 12Z', '#5a8fe8'),
  line('M-40 -44Q0 -52 40 -44', '#c9b79e', 4),
];
export const bags = () => [
  floorShadow(170),
  at(-42, -34, cementBag(), { scale: 0.85, rotate: -84 }),
  at(44, -30, cementBag(), { scale: 0.85, rotate: 92 }),
  at(2, -78, cementBag(), { scale: 0.85, rotate: 86 }),
];
export const pail = (full = true) => [
  line('M-37 -30Q0 -92 37 -30', '#7d88b8', 6),
  shape('M-40 -34H40L30 44Q0 54 -30 44Z', '#7fa8f0', { depth: 9 }),
  shape(oval(0, -34, 41, 13), '#5f86d0', { depth: 3 }),
  full && flat(oval(0, -32, 34, 9), '#a8ecff'),
  line('M-36 -6Q0 6 36 -6', '#5f86d0', 5),
];
export const torch = () => [
  line('M-50 46Q-20 60 -14 26', '#5a4f78', 9),
  shape('M-28 34L-6 -14L20 -4L0 42Z', '#e8453c', { depth: 6 }),
  line('M4 -8L34 -42', '#a79cc4', 13),
  at(42, -50, icon('sparkles', 42)),
];
export const hardHat = () => [
  shape('M-46 14Q-46 -42 0 -44Q46 -42 46 14Z', '#ff8fc4', { depth: 10 }),
  shape('M-9 -50H9L10 12H-10Z', '#ffc1de', { depth: 4 }),
  shape('M-60 12Q0 0 60 12Q64 28 50 28Q0 18 -50 28Q-64 28 -60 12Z', '#ff74b4', { depth: 6 }),
];
export const rods = () =>
  times(5, (i) => [
    line(`M${-46 + i * 12} ${34 + i * 3}L${-6 + i * 12} ${-42 + i * 3}`, '#8a7fae', 10),
    line(`M${-46 + i * 12} ${34 + i * 3}L${-6 + i * 12} ${-42 + i * 3}`, '#c9c0e4', 4),
  ]);
