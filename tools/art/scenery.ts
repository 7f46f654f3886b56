// Places: sky, land, town, walls, floors and the light on them.
import { standing } from './icons.ts';
import {
  type Art,
  at,
  box,
  clear,
  clipped,
  dark,
  define,
  dice,
  doc,
  fade,
  flat,
  floorShadow,
  glow,
  HEIGHT,
  join,
  light,
  mix,
  oval,
  polygon,
  rect,
  shape,
  soft,
  times,
  WIDTH,
} from './paint.ts';

/** Backdrops reach past the design size at both ends, for tall phones. */
export const TOP = -150;
export const BOTTOM = HEIGHT + 150;
/** Indoors: the line where back wall and floor meet. Figures are scaled for it. */
export const FLOOR = 700;
/** Height of the vanishing point; the higher, the gentler the perspective. */
const EYE = 120;

/** A picture of a whole scene; w = width of a panning one. */
export const backdrop = (scene: Art, w = WIDTH) => doc(scene, { width: w, height: BOTTOM - TOP, top: TOP });

/** How large things look on floor line y: 1 at the lower edge of the design, smaller further back. */
export const depth = (y: number, eye = EYE) => (y - eye) / (HEIGHT - eye);
/** at() with distance: the thing is drawn in the size it has at the lower edge. */
export const away = (x: number, y: number, art: Art, eye = EYE) => at(x, y, art, { scale: depth(y, eye) });
/** The same on the left and the right of the picture, dx from its middle. */
export const pair = (dx: number, draw: (x: number) => Art, middle = WIDTH / 2) =>
  join([draw(middle - dx), draw(middle + dx)]);

// ---------------------------------------------------------------- sky and land

/** air = the colour into which distant things fade. */
export const SKY = {
  day: { colors: ['#3fa2f7', '#8ad2ff', '#e4f7ff'], cloud: '#ffffff', air: '#cfefff' },
  dusk: { colors: ['#4a4bb0', '#d9689f', '#ffc188'], cloud: '#ffd3c4', air: '#f7b7a6' },
  night: { colors: ['#0f1545', '#263583', '#5573c9'], cloud: '#6f86d6', air: '#3a4f9e' },
  storm: { colors: ['#35425c', '#64778f', '#a8b8c6'], cloud: '#8796aa', air: '#93a4b5' },
};

interface Sky {
  y?: number;
  w?: number;
  seed?: number;
  clouds?: number;
  /** Place of sun or moon. */
  sun?: [number, number];
}
/** Sky down to the horizon y. */
export function sky(
  mood: keyof typeof SKY = 'day',
  { y = BOTTOM, w = WIDTH, seed = 2, clouds = 4, sun = [w * 0.78, 150] }: Sky = {},
): string {
  const { colors, cloud: white } = SKY[mood];
  const random = dice(seed);
  const star = () => flat(oval(random() * w, TOP + random() * (y - TOP) * 0.8, 1 + random()), '#ffffff', 0.7);
  const [sunX, sunY] = sun;
  return join([
    flat(rect(0, TOP, w, y - TOP), fade('down', colors[0], ...colors)),
    mood === 'night' && [
      times(w / 10, star),
      at(sunX, sunY, glow(300, { color: white, strength: 0.55 })),
      at(sunX, sunY + 55, standing('full-moon', 110, { shadow: false })),
    ],
    mood === 'day' &&
      at(sunX, sunY, [
        glow(300, { color: white, strength: 0.55 }),
        glow(130, { color: '#fffbe0', strength: 1 }),
        flat(oval(0, 0, 46), '#fffdf0'),
      ]),
    mood === 'dusk' && at(w * 0.4, y, glow(w * 0.7, { color: '#ffe3a1', strength: 0.8, ry: y * 0.35 })),
    times(clouds, (i) =>
      at((w * (i + 0.2 + random() * 0.6)) / clouds, y * (0.2 + random() * 0.5), cloud(110 + random() * 150, white)),
    ),
  ]);
}

export function cloud(w: number, color = '#ffffff'): string {
  const puffs = [
    [-0.34, 0.1, 0.15],
    [-0.14, -0.03, 0.2],
    [0.1, -0.09, 0.24],
    [0.33, 0.07, 0.17],
  ];
  return soft(
    [
      puffs.map(([x, y, r]) => flat(oval(x * w, y * w, r * w), color)),
      flat(rect(-w / 2, 0, w, w * 0.25, w / 8), color),
    ],
    { depth: w / 15 + 4 },
  );
}

/** Rolling ridge with its top at about y, filled down to `to`. Use two or three, the palest first. */
export function hills(y: number, color: string, { w = WIDTH, height = 70, seed = 1, to = BOTTOM } = {}): string {
  const random = dice(seed);
  const a = random() * 6;
  const b = random() * 6;
  const waves = 5 + random() * 4;
  const top = (x: number) =>
    y - height * (0.5 + 0.35 * Math.sin(a + (x / w) * waves) + 0.15 * Math.sin(b + (x / w) * waves * 3));
  // its ends are shaded, so they lie well outside
  const ridge = times((w + 100) / 30 + 1, (i) => `L${i * 30 - 50} ${top(i * 30 - 50).toFixed(1)}`);
  return shape(`M-50 ${to}${ridge}L${w + 50} ${to}Z`, fade('down', light(color, 0.25), color, dark(color, 0.12)), {
    depth: 20,
  });
}

/** Sailing boat with the water at (0, 0), without the piece of sea that its icon brings along. */
export const sailboat = (size: number) =>
  clipped(rect(-size, -size, size * 2, size), at(0, size * 0.18, standing('sailboat', size, { shadow: false })));

/** Hedge or distant wood: a row of round crowns standing on y. */
export function bushes(y: number, color: string, { from = 0, to = WIDTH, size = 90, seed = 2 } = {}): string {
  const random = dice(seed);
  const crowns = Array.from({ length: Math.floor((to - from) / (size * 0.52)) + 1 }, (_, i) => [
    from + i * size * 0.52,
    size * (0.42 + random() * 0.3),
  ]);
  const layer = (tint: string, scale: number, up: number) =>
    soft(
      crowns.map(([x, r]) => flat(oval(x - r * up, y - r * 0.55 - r * up, r * scale), tint)),
      { depth: size / 8 + 4 },
    );
  return layer(dark(color, 0.14), 1, 0) + layer(light(color, 0.06), 0.8, 0.14);
}

/** Leafy crown round (0, 0): three layers of leaves, lighter towards the sun. */
export function canopy(w: number, color = '#58b84a'): string {
  const clumps = [
    [-0.36, 0.08, 0.16],
    [-0.28, -0.14, 0.17],
    [-0.07, -0.26, 0.19],
    [0.17, -0.22, 0.18],
    [0.34, -0.04, 0.17],
    [0.27, 0.14, 0.16],
    [0.05, 0.19, 0.17],
    [-0.18, 0.17, 0.17],
    [0, -0.03, 0.26],
  ];
  const layer = (tint: string, scale: number, up: number) =>
    soft(
      clumps.map(([x, y, r]) =>
        flat(oval((x * scale - up * 0.6) * w, (y * scale - up) * w, r * w * (scale + 0.06)), tint),
      ),
      { depth: Math.max(6, w / 20) },
    );
  return layer(dark(color, 0.2), 1, 0) + layer(color, 0.8, 0.045) + layer(light(color, 0.22), 0.5, 0.1);
}

export function tree(h: number, { color = '#58b84a', trunk = '#9b6236' } = {}): string {
  const foot = h * 0.1;
  const waist = h * 0.045;
  const stem = `M${-foot} 0Q${-waist} ${-foot} ${-waist} ${-h / 2}H${waist}Q${waist} ${-foot} ${foot} 0Q0 ${-h * 0.03} ${-foot} 0Z`;
  return floorShadow(h * 0.6) + shape(stem, trunk, { depth: h / 30 + 4 }) + at(0, -h * 0.62, canopy(h * 0.84, color));
}

/** Boulder; several in a heap make a cliff. moss = colour of a green cap. */
export function rock(
  w: number,
  h: number,
  { color = '#9a92a8', moss, shadow = true }: { color?: string; moss?: string; shadow?: boolean } = {},
): string {
  const p = (x: number, y: number) => `${((x - 0.5) * w).toFixed(1)} ${((y - 1) * h).toFixed(1)}`; // shares of width and height
  const stone = `M${p(0.06, 1)}Q${p(-0.05, 0.6)} ${p(0.12, 0.3)}Q${p(0.25, -0.04)} ${p(0.52, 0)}Q${p(0.82, 0.02)} ${p(0.92, 0.42)}Q${p(1.05, 0.8)} ${p(0.95, 1)}Z`;
  const shine = `M${p(0.2, 0.34)}Q${p(0.3, 0.1)} ${p(0.52, 0.1)}Q${p(0.66, 0.12)} ${p(0.6, 0.3)}Q${p(0.4, 0.5)} ${p(0.2, 0.34)}Z`;
  const cap = `M${p(0.1, 0.34)}Q${p(0.25, -0.06)} ${p(0.52, -0.03)}Q${p(0.84, 0)} ${p(0.92, 0.4)}Q${p(0.84, 0.46)} ${p(0.76, 0.32)}Q${p(0.68, 0.48)} ${p(0.56, 0.28)}Q${p(0.46, 0.46)} ${p(0.36, 0.28)}Q${p(0.26, 0.4)} ${p(0.1, 0.34)}Z`;
  return join([
    shadow && floorShadow(w),
    shape(stone, fade('down', light(color, 0.25), color, dark(color)), { depth: Math.max(6, w / 11) }),
    flat(shine, '#ffffff', 0.2),
    moss && shape(cap, moss),
  ]);
}

/** Falling water; its pool lies at (0, 0). */
export function waterfall(w: number, h: number, { color = '#5cc3ff', seed = 2 } = {}): string {
  const random = dice(seed);
  const sheet = `M${-w * 0.42} ${-h}Q0 ${-h - 16} ${w * 0.42} ${-h}L${w / 2} 0H${-w / 2}Z`;
  const streak = () =>
    flat(
      rect((random() - 0.5) * w * 0.74, -h + random() * h * 0.5, 4 + random() * 7, h * (0.2 + random() * 0.3), 5),
      '#ffffff',
      0.4,
    );
  return join([
    shape(sheet, fade('down', light(color, 0.6), color, light(color, 0.55)), { depth: 16 }),
    times(w / 9, streak),
    soft(
      times(9, (i) => flat(oval((i / 8 - 0.5) * w * 1.15, random() * 10, w * 0.1), '#ffffff')),
      { depth: 10 },
    ),
    at(0, -10, flat(oval(0, 0, w * 0.9, w * 0.35), fade('glow', '#ffffffb0', '#ffffff00'))),
  ]);
}

// ---------------------------------------------------------------- town

/** Windows of one house, in rows between two heights. */
function windows(x: number, w: number, top: number, bottom: number, color: string, isLit: () => boolean): Art[] {
  const found: Art[] = [];
  for (let y = top + 16; y < bottom - 14; y += 24)
    for (let left = x + 11; left < x + w - 16; left += 19) {
      const on = isLit();
      found.push(flat(rect(left, y, 10, 13, 2), on ? '#ffdf8a' : light(color, 0.35), on ? 0.95 : 0.55));
    }
  return found;
}
/** Row of distant houses standing on y. lit = share of windows with light (0 by day). */
export function skyline(y: number, color: string, { w = WIDTH, height = 260, lit = 0, seed = 5 } = {}): string {
  const random = dice(seed);
  const houses: Art[] = [];
  for (let x = -30; x < w; ) {
    const [houseW, houseH] = [56 + random() * 60, height * (0.45 + random() * 0.55)];
    const tint = random() < 0.5 ? light(color, random() * 0.15) : dark(color, random() * 0.12);
    houses.push(flat(rect(x, y - houseH, houseW, houseH, 6), fade('right', light(tint, 0.18), tint, dark(tint, 0.12))));
    houses.push(...windows(x, houseW, y - houseH, y, color, () => random() < lit));
    x += houseW + (random() < 0.3 ? 14 : -4);
  }
  return join(houses);
}

/** Pavement from y, kerb, then the road; lane = distance of the white line from the kerb. */
export function street(
  y: number,
  { w = WIDTH, pavement = 110, lane = 60, stone = '#d9cfc4', tar = '#6d7187' } = {},
): string {
  const kerb = y + pavement;
  const joint = clear(dark(stone, 0.5), 0.3);
  const joints = times(w / 105 + 2, (i) => {
    const x = i * 105 - 60;
    const far = w / 2 + (x - w / 2) * 0.9;
    return flat(polygon(far, y, far + 3, y, x + 4, kerb, x, kerb), joint);
  });
  return join([
    flat(rect(0, y, w, pavement), fade('down', dark(stone, 0.12), light(stone, 0.2))),
    flat(rect(0, y + pavement * 0.42, w, 3), joint),
    joints,
    flat(rect(0, kerb, w, BOTTOM - kerb), fade('down', dark(tar, 0.25), tar, light(tar, 0.12))),
    flat(rect(0, kerb, w, 26), fade('down', dark(stone, 0.18), dark(stone, 0.4))),
    box(-20, kerb - 6, w + 40, 14, light(stone, 0.5), { r: 7, depth: 4 }),
    times((w + 60) / 210, (i) => flat(rect(30 + i * 210, kerb + lane, 120, 14, 5), '#f4efe2')),
  ]);
}

// ---------------------------------------------------------------- walls

interface Wall {
  y?: number;
  /** Upper edge, for a band of another colour. */
  top?: number;
  w?: number;
  /** Width of one stripe, brick, tile or plank. */
  size?: number;
  seed?: number;
  /** Pattern of the wallpaper. */
  ink?: string;
  /** Skirting board; '' = none. */
  skirting?: string;
}

/** Back wall down to y. */
export function wall(
  kind: 'paint' | 'wallpaper' | 'brick' | 'tiles' | 'wood',
  color: string,
  { y = FLOOR, top = TOP, w = WIDTH, size = 60, seed = 4, ink = light(color), skirting = light(color, 0.5) }: Wall = {},
): string {
  const random = dice(seed);
  const vary = (share: number) => (random() < 0.5 ? light(color, random() * share) : dark(color, random() * share));
  const high = y - top;
  const columns = Math.ceil(w / size);
  const rows = Math.ceil(high / size);
  const petal = (x: number, py: number, s: number) =>
    flat(`M${x} ${py - s}Q${x + s} ${py} ${x} ${py + s}Q${x - s} ${py} ${x} ${py - s}Z`, ink, 0.6);
  const patterns = {
    paint: () => '',
    brick: () =>
      times(rows * 2, (row) =>
        times(columns + 1, (i) => {
          const [bx, by] = [i * size - (row % 2 ? size / 2 : 0), y - ((row + 1) * size) / 2];
          return [
            flat(rect(bx + 2, by + 2, size - 4, size / 2 - 4, 5), vary(0.16)),
            flat(rect(bx + 6, by + 4, size - 12, 3, 1.5), '#ffffff', 0.16),
          ];
        }),
      ),
    tiles: () =>
      times(rows, (row) =>
        times(columns, (i) =>
          flat(
            rect(i * size + 1.5, y - (row + 1) * size + 1.5, size - 3, size - 3, 5),
            fade('corner', light(color, 0.45), vary(0.08)),
          ),
        ),
      ),
    wallpaper: () =>
      times(columns, (i) => [
        flat(rect(i * size, top, size / 2, high), ink, 0.3),
        times(rows, (row) => petal(i * size + size * (row % 2 ? 0.25 : 0.75), top + size * (row + 0.6), size * 0.2)),
      ]),
    wood: () =>
      times(columns, (i) => [
        flat(
          rect(i * size + 1.5, top, size - 3, high),
          fade('right', light(color, 0.2), vary(0.14), dark(color, 0.12)),
        ),
        times(3, () =>
          flat(
            oval(i * size + size * (0.3 + random() * 0.4), top + random() * high, 4, 10 + random() * 40),
            dark(color, 0.4),
            0.18,
          ),
        ),
      ]),
  };
  return join([
    flat(rect(0, top, w, high), fade('down', dark(color, 0.14), light(color, 0.12), color)),
    patterns[kind](),
    top === TOP && at(w * 0.42, y * 0.45, glow(w * 0.6, { color: '#fffbe8', strength: 0.28, ry: y * 0.6 })),
    skirting && box(-20, y - 30, w + 40, 32, skirting, { r: 5, depth: 6 }),
  ]);
}

/** Height of the ceiling's front edge: titles and buttons sit above it, on a calm plane. Lamps hang from here. */
export const CEILING = 116;
/** Slivers of side wall and a ceiling, so that a room reads as a box. Draw it after wall and floor. */
export function sides(
  color: string,
  { y = FLOOR, w = WIDTH, width = 52, ceiling = light(color, 0.5), skirting = light(color, 0.5) } = {},
): string {
  const low = y + ((y - EYE) * width) / (w / 2 - width); // where the side wall meets the edge of the screen
  const high = CEILING - width * 1.3;
  const side = [
    flat(polygon(0, high, width, CEILING, width, y, 0, low), fade('right', dark(color, 0.1), dark(color))),
    flat(polygon(0, low - 40, width, y - 30, width, y + 1, 0, low), dark(skirting, 0.15)),
  ];
  return join([
    side,
    at(w, 0, side, { flip: true }),
    flat(
      polygon(0, TOP, w, TOP, w, high, w - width, CEILING, width, CEILING, 0, high),
      fade('down', light(ceiling, 0.2), dark(ceiling, 0.16)),
    ),
    flat(rect(width, CEILING + 12, w - 2 * width, 46), fade('down', clear('#2a1450', 0.2), clear('#2a1450', 0))),
    box(width - 4, CEILING - 6, w - 2 * width + 8, 18, light(ceiling, 0.4), { r: 5, depth: 4 }),
  ]);
}

// ---------------------------------------------------------------- floors

interface Ground {
  y?: number;
  to?: number;
  w?: number;
  eye?: number;
  seed?: number;
  /** Width of a board or tile at the front edge. */
  size?: number;
  /** The other colour of the tiles. */
  second?: string;
}

/** Floor from line y to the lower edge. */
export function floor(
  kind: 'boards' | 'tiles' | 'asphalt' | 'grass' | 'sand' | 'water',
  color: string,
  { y = FLOOR, to = BOTTOM, w = WIDTH, eye = EYE, seed = 6, size = 150, second = light(color) }: Ground = {},
): string {
  const random = dice(seed);
  const scale = (py: number) => depth(py, eye);
  /** Piece of floor between two lines that run to the vanishing point; x as seen at the front edge. */
  const strip = (x: number, width: number, near: number, far: number, fill: string) => {
    const px = (at: number, py: number) => w / 2 + (at - w / 2) * scale(py);
    return flat(polygon(px(x, near), near, px(x + width, near), near, px(x + width, far), far, px(x, far), far), fill);
  };
  const half = Math.ceil(w / 2 / scale(y) / size);
  const columns = Array.from({ length: half * 2 }, (_, i) => w / 2 + (i - half) * size);
  /** Draws n things, more of them far away than near; s = their scale. */
  const scatter = (n: number, draw: (x: number, py: number, s: number) => Art) =>
    times(n, (i) => {
      // versions of Node differ in the last digit, by which a picture would count as changed
      const py = Number((y + 6 + (to - y) * (i / n) ** 1.4).toFixed(3));
      return draw(random() * w, py, scale(py));
    });

  const tiles = () => {
    const edges = [to]; // closer together further back
    while (edges[edges.length - 1] > y) edges.push(Math.max(y, eye + (to - eye) / (1 + edges.length * size * 0.0011)));
    return edges
      .slice(1)
      .map((far, row) =>
        columns.map((x, i) => strip(x, size, edges[row], far, (i + row) % 2 ? second : light(color, 0.06))),
      );
  };
  const boards = () =>
    columns.map((x) => {
      const out: Art[] = [];
      for (let near = to + random() * 200; near > y; ) {
        const far = Math.max(y, near - (160 + random() * 260) * scale(near));
        out.push(
          strip(x, size, near, far, random() < 0.5 ? light(color, random() * 0.13) : dark(color, random() * 0.13)),
        );
        near = far - 1.5;
      }
      return [out, strip(x, 4, to, y, dark(color, 0.24))];
    });
  const patches = () =>
    scatter(16, (x, py, s) =>
      flat(
        oval(x, py, 230 * s, 60 * s),
        fade('glow', random() < 0.6 ? clear(light(color, 0.6), 0.32) : clear(dark(color), 0.2), clear(color, 0)),
      ),
    );
  const pebble = (x: number, py: number, s: number) =>
    flat(
      oval(x, py, 3 + random() * 8 * s, 2 + random() * 3 * s),
      random() < 0.5 ? light(color, 0.6) : dark(color, 0.35),
      0.35,
    );
  const ripple = (x: number, py: number, s: number) =>
    flat(rect(x - 60 * s, py, (50 + random() * 110) * s, 9 * s, 4 * s), '#ffffff', 0.3);
  const tuft = (x: number, py: number, s: number) =>
    at(x, py, flat(BLADES, fade('down', light(color, 0.35), color), 0.7), { scale: s });
  const patterns = {
    tiles,
    boards,
    asphalt: () => [patches(), scatter(110, pebble)],
    sand: () => [patches(), scatter(80, pebble)],
    water: () => [patches(), scatter(80, ripple)],
    grass: () => [patches(), scatter(70, tuft)],
  };
  return join([
    flat(rect(0, y, w, to - y), fade('down', dark(color, 0.16), color, light(color, 0.1))),
    patterns[kind](),
    kind !== 'water' && flat(rect(0, y, w, 70), fade('down', clear('#2a1450', 0.28), clear('#2a1450', 0))), // shade at the foot of the wall
  ]);
}
const BLADES = 'M-5 0Q-5 -20 -18 -33Q-3 -24 5 0ZM-5 0Q-2 -25 2 -42Q8 -20 5 0ZM-5 0Q4 -20 20 -32Q14 -14 5 0Z';

// ---------------------------------------------------------------- light over everything drawn so far

/** Polished or wet floor: the pieces and, below line y, their fading reflection. */
export function reflect(pieces: Art, y: number, { strength = 0.35, length = 300, w = WIDTH } = {}): string {
  const mask = define(
    'mask',
    `maskUnits="userSpaceOnUse" x="0" y="${y}" width="${w}" height="${length}"`,
    flat(rect(0, y, w, length), fade('down', '#ffffff', '#000000')),
  );
  return `<g mask="url(#${mask})" opacity="${strength}"><g transform="translate(0 ${y * 2}) scale(1 -1)">${join(pieces)}</g></g>${join(pieces)}`;
}

/** The scene slightly out of focus, behind large faces. The sharp copy underneath fills the pale rim of the blurred one. */
export function outOfFocus(scene: string, radius = 2.5): string {
  const id = define(
    'filter',
    `filterUnits="userSpaceOnUse" x="0" y="${TOP}" width="${WIDTH}" height="${BOTTOM - TOP}"`,
    `<feGaussianBlur stdDeviation="${radius}"/>`,
  );
  return `${scene}<g filter="url(#${id})">${scene}</g>`;
}

const cover = (fill: string, blend: 'multiply' | 'screen', x: number, w: number) =>
  `<rect x="${x}" y="${TOP - 100}" width="${w}" height="${BOTTOM - TOP + 200}" fill="${fill}" style="mix-blend-mode:${blend}"/>`;

/** Turns day into night. lamp = [x, y, radius] keeps a warm pool of light. Draw windows and flames after it. */
export function grade({
  color = '#8f95ea',
  lift = '#0d1250',
  lamp,
  w = WIDTH,
}: {
  color?: string;
  lift?: string;
  lamp?: [number, number, number];
  w?: number;
} = {}): string {
  const pool = (far: string, near: string) => {
    if (!lamp) return far;
    const stops = `<stop offset=".1" stop-color="${near}"/><stop offset="1" stop-color="${far}"/>`;
    return `url(#${define('radialGradient', `gradientUnits="userSpaceOnUse" cx="${lamp[0]}" cy="${lamp[1]}" r="${lamp[2]}"`, stops)})`;
  };
  return cover(pool(color, '#ffdca0'), 'multiply', 0, w) + cover(pool(lift, '#2a1000'), 'screen', 0, w);
}

/** Last piece of every scene: gently darker corners that lead the eye to the middle. */
export const vignette = (color = '#7a5aa8', { w = WIDTH, strength = 0.4 } = {}) =>
  cover(
    fade('glow', '#ffffff', '#ffffff', mix('#ffffff', color, strength * 0.25), mix('#ffffff', color, strength)),
    'multiply',
    -w * 0.3,
    w * 1.6,
  );
