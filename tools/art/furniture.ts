// Fittings and furniture that the icon set lacks. (0, 0) = middle of the lower edge, or the point from which a thing hangs.
import { type IconName, standing } from './icons.ts';
import {
  type Art,
  at,
  both,
  box,
  clear,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  glow,
  join,
  label,
  light,
  line,
  mix,
  oval,
  polygon,
  rect,
  shape,
  soft,
  times,
  WIDTH,
} from './paint.ts';
import { BOTTOM, depth } from './scenery.ts';

// ---------------------------------------------------------------- in the wall

const MIRROR = flat(rect(0, 0, 750, 750), fade('corner', '#f2fcff', '#b9dff2', '#dff5ff'));
interface Frame {
  color?: string;
  /** The view through it: any picture 750 x 750. */
  view?: Art;
  /** Panes side by side. */
  panes?: number;
  cross?: boolean;
  sill?: boolean;
  edge?: number;
}
/** Window, painting, mirror or open gate. */
export function frame(
  w: number,
  h: number,
  { color = '#ffffff', view = MIRROR, panes = 2, cross = panes > 1, sill = true, edge = 16 }: Frame = {},
): string {
  const left = -w / 2;
  const top = -h;
  return join([
    box(left - edge, top - edge, w + edge * 2, h + edge * 2, color, { r: 14, depth: 10 }),
    `<svg x="${left}" y="${top}" width="${w}" height="${h}" viewBox="0 0 750 750" preserveAspectRatio="xMidYMax slice">${join(view)}</svg>`,
    flat(polygon(left, top, 0, top, left + w * 0.2, 0, left, 0), clear('#ffffff', 0.14)), // reflection in the glass
    flat(rect(left, top, w, 14), fade('down', clear('#2a1450', 0.35), clear('#2a1450', 0))),
    times(panes - 1, (i) => box(left + (w * (i + 1)) / panes - 5, top - 4, 10, h + 8, color, { r: 3, depth: 4 })),
    cross && box(left - 4, top + h * 0.42, w + 8, 10, color, { r: 3, depth: 4 }),
    sill && box(left - edge - 14, edge - 6, w + edge * 2 + 28, 20, light(color), { r: 8, depth: 8 }),
  ]);
}

export function door(w: number, h: number, { color = '#b8743f', trim = light(color, 0.5), knob = GOLD } = {}): string {
  const pad = w * 0.14;
  const panel = (top: number) => box(pad - w / 2, top, w - 2 * pad, h * 0.4, dark(color, 0.12), { r: 8, depth: 8 });
  return join([
    box(-w / 2 - 16, -h - 16, w + 32, h + 16, trim, { r: 10, depth: 10 }),
    box(-w / 2, -h, w, h, color, { r: 6, depth: 10 }),
    panel(pad - h),
    panel(-h * 0.48),
    box(w * 0.36, -h * 0.53, w * 0.1, w * 0.1, knob, { r: w, depth: 6 }),
  ]);
}

/** Curtains on a rail; gap = open share in the middle, tied = gathered at the sides. */
export function curtain(w: number, h: number, { color = '#e8453c', gap = 0.5, rail = GOLD, tied = true } = {}): string {
  const half = (w * (1 - gap)) / 2;
  const folds = Math.max(3, Math.round(half / 26));
  const cloth = fade('right', dark(color, 0.22), light(color, 0.2), color, dark(color, 0.2));
  const fold = (i: number) => {
    const [a, b] = [i, i + 1.05].map((k) => w / 2 - (half * k) / folds); // edges of the fold at the rail
    const [c, d] = [i, i + 1.05].map((k) => w / 2 - (half * k * (tied ? 0.5 : 1)) / folds); // and further down
    return flat(
      `M${a} ${-h}L${b} ${-h}Q${b} ${-h * 0.6} ${d} ${-h * 0.36}L${d} 0L${c} 0L${c} ${-h * 0.36}Q${a} ${-h * 0.6} ${a} ${-h}Z`,
      cloth,
    );
  };
  const tie = tied && box(w / 2 - half * 0.53, -h * 0.38, half * 0.56, 14, rail, { r: 7, depth: 6 });
  return join([
    both([times(folds, fold), tie]),
    box(-w / 2 - 22, -h - 12, w + 44, 16, rail, { r: 8, depth: 8 }),
    both(box(w / 2 + 10, -h - 18, 28, 28, rail, { r: 14, depth: 8 })),
  ]);
}

interface Board {
  color?: string;
  ink?: string;
  edge?: string;
  size?: number;
  /** Colour of the little lamps along its rim. */
  bulbs?: string;
}
/** Sign with lettering. */
export function board(
  words: string,
  w: number,
  h: number,
  { color = '#e8453c', ink = '#ffffff', edge = dark(color, 0.5), size = h * 0.6, bulbs }: Board = {},
): string {
  const n = Math.round(w / 42);
  return join([
    box(-w / 2, -h, w, h, dark(color, 0.08), { r: Math.min(34, h * 0.28) }),
    box(12 - w / 2, 12 - h, w - 24, h - 24, light(color, 0.1), { r: Math.min(24, h * 0.2), depth: 0 }),
    bulbs && times(n + 1, (i) => [6 - h, -6].map((y) => flat(oval((i / n - 0.5) * (w - h * 0.4), y, 6), bulbs))),
    at(0, -h / 2, label(words, size, { color: ink, edge })),
  ]);
}

// ---------------------------------------------------------------- on the floor

export function sofa(w: number, { color = '#ff7d6b', pillow = '#ffd54a', seats = 2 } = {}): string {
  const h = w * 0.46;
  const arm = w * 0.13;
  const inside = w - arm * 1.5;
  const seat = inside / seats;
  const cushion = (i: number) => [
    box(i * seat - inside / 2 + 6, -h * 0.94, seat - 12, h * 0.5, light(color, 0.06), { r: 26, depth: 16 }),
    box(i * seat - inside / 2 + 3, -h * 0.52, seat - 6, h * 0.24, light(color, 0.14), { r: 20, depth: 14 }),
  ];
  return join([
    floorShadow(w * 1.05),
    both(box(w * 0.42 - 9, -24, 18, 24, '#7a4a2b', { r: 5, depth: 6 })),
    box(-inside / 2, -h, inside, h * 0.8, dark(color, 0.08), { r: 34, depth: 16 }),
    box(-inside / 2, -h * 0.42, inside, h * 0.34, dark(color, 0.14), { r: 16 }),
    times(seats, cushion),
    both([
      box(w / 2 - arm, -h * 0.66, arm, h * 0.58, color, { r: arm * 0.46, depth: 16 }),
      at(inside * 0.36, -h * 0.62, box(-w * 0.07, -w * 0.07, w * 0.14, w * 0.14, pillow, { r: 14 }), { rotate: 14 }),
    ]),
  ]);
}

/** Seen from the side, pillow on the left. */
export function bed(w: number, { color = '#ffffff', blanket = '#6fc3f7', wood = '#c98b52' } = {}): string {
  const h = w * 0.5;
  const p = (x: number, y: number) => `${x * w} ${y * h}`; // shares of width and height
  const cover = `M${p(-0.16, -0.64)}Q${p(-0.13, -0.7)} ${p(-0.06, -0.69)}L${p(0.36, -0.66)}Q${p(0.46, -0.64)} ${p(0.455, -0.5)}L${p(0.45, -0.26)}Q${p(0.2, -0.22)} ${p(-0.16, -0.27)}Z`;
  return join([
    floorShadow(w * 1.02, { h: w * 0.14 }),
    [-0.45, 0.42].map((k) => box(w * k - 5, -h * 0.5, 16, h * 0.5, dark(wood, 0.15), { r: 6, depth: 6 })),
    box(-w / 2 - 8, -h, 26, h * 0.88, wood, { depth: 10 }),
    box(w / 2 - 18, -h * 0.68, 24, h * 0.56, wood, { depth: 10 }),
    box(8 - w / 2, -h * 0.4, w - 20, h * 0.17, wood, { r: 8, depth: 8 }),
    box(14 - w / 2, -h * 0.58, w - 32, h * 0.23, color, { r: 16 }), // mattress
    box(20 - w / 2, -h * 0.76, w * 0.24, h * 0.24, light(color, 0.6), { r: 20, depth: 14 }), // pillow
    shape(cover, blanket, { depth: 16 }),
    box(-w * 0.17, -h * 0.66, w * 0.07, h * 0.4, light(blanket, 0.6), { r: 4, depth: 10 }),
  ]);
}

/** Round table; cloth = colour of a table cloth. */
export function table(
  w: number,
  h: number,
  { color = '#c98b52', cloth }: { color?: string; cloth?: string } = {},
): string {
  const top = cloth ?? color;
  const rim = w * 0.09;
  const folds = `Q${-w * 0.42} 4 ${-w * 0.34} -8${[-0.17, 0, 0.17, 0.34, 0.5].map((k) => `T${w * k} -8`).join('')}`;
  return join([
    floorShadow(w),
    cloth
      ? shape(`M${-w * 0.48} ${-h}L${-w * 0.5} -8${folds}L${w * 0.48} ${-h}Z`, cloth, { depth: 16 })
      : both(box(w * 0.42 - 10, -h, 20, h, dark(color, 0.1), { r: 7, depth: 8 })),
    flat(oval(0, rim * 0.35 - h, w / 2, rim), dark(top, 0.25)),
    soft(flat(oval(0, -h, w / 2, rim), fade('corner', light(top, 0.5), top))),
  ]);
}

interface Counter {
  color?: string;
  top?: string;
  doors?: number;
  /** Colour of the handles; '' = none. */
  knob?: string;
}
/** Shop counter, kitchen unit or desk: panelled front under a slab. */
export function counter(
  w: number,
  h: number,
  { color = '#ff8f6b', top = '#fff6e3', doors = 3, knob = GOLD }: Counter = {},
): string {
  const panel = w / doors;
  const front = (i: number) => {
    const left = i * panel - w / 2;
    return [
      box(left + 10, 34 - h, panel - 20, h - 62, light(color, 0.12), { r: 10, depth: 10 }),
      knob && box(left + panel / 2 - 16, 46 - h, 32, 8, knob, { r: 4, depth: 4 }),
    ];
  };
  return join([
    floorShadow(w * 1.02, { h: 40 }),
    box(-w / 2, -h, w, h, color, { r: 10 }),
    flat(rect(-w / 2, -16, w, 16), dark(color, 0.5), 0.5),
    times(doors, front),
    flat(
      polygon(-w / 2 - 4, -h - 22, w / 2 + 4, -h - 22, w / 2 + 14, 4 - h, -w / 2 - 14, 4 - h),
      fade('down', dark(top, 0.08), light(top, 0.4)),
    ),
    box(-w / 2 - 14, 2 - h, w + 28, 16, dark(top, 0.1), { r: 6, depth: 6 }),
  ]);
}

/** Shelves with goods: one list of icons per board, top board first. shadow: false when it hangs on the wall. */
export function shelf(
  w: number,
  h: number,
  rows: IconName[][],
  { color = '#c98b52', back = dark(color, 0.4), shadow = true } = {},
): string {
  const step = (h - 24) / rows.length;
  const shelfBoard = (names: IconName[], row: number) => {
    const y = 6 - h + step * (row + 1);
    const size = Math.min(step * 0.72, ((w - 40) / names.length) * 1.15);
    return [
      names.map((name, i) => at(20 - w / 2 + ((w - 40) * (i + 0.5)) / names.length, y + 2, standing(name, size))),
      flat(rect(14 - w / 2, y + 12, w - 28, 16), fade('down', clear('#1d0c3a', 0.4), clear('#1d0c3a', 0))),
      box(6 - w / 2, y, w - 12, 13, light(color, 0.25), { r: 4, depth: 6 }),
    ];
  };
  return join([
    shadow && floorShadow(w * 1.02, { h: 36 }),
    box(-w / 2, -h, w, h, color, { r: 10 }),
    flat(rect(14 - w / 2, 14 - h, w - 28, h - 30, 6), fade('down', dark(back, 0.25), back)),
    rows.map(shelfBoard),
  ]);
}

const weave = (draw: (share: number) => string, color: string, border: string) => {
  const cloth = (tint: string) => fade('down', dark(tint, 0.16), light(tint, 0.08));
  return join([
    flat(draw(1), cloth(border)),
    flat(draw(0.92), cloth(color)),
    flat(draw(0.76), cloth(light(color, 0.22))),
    flat(draw(0.71), cloth(color)),
  ]);
};
/** Round carpet, its middle at (0, 0). */
export const rug = (w: number, h: number, { color = '#e8453c', border = GOLD } = {}) =>
  weave((k) => oval(0, 0, (w / 2) * k, (h / 2) * k), color, border);
/** Long carpet along the middle of the picture, from line `far` out of the front edge; w = width at the lower edge of the design. */
export function runner(w: number, far: number, { color = '#e8453c', border = GOLD } = {}): string {
  const half = (y: number, k: number) => (w / 2) * depth(y) * k;
  const edge = (k: number) =>
    polygon(-half(far, k), far, half(far, k), far, half(BOTTOM, k), BOTTOM, -half(BOTTOM, k), BOTTOM);
  return at(WIDTH / 2, 0, weave(edge, color, border));
}

/** Raised platform with lamps along its front; h = whole height on screen, front included. */
export function stage(w: number, h: number, { color = '#b8743f', lamps = '#ffe9a3', front = 60 } = {}): string {
  const n = Math.floor(w / 54);
  return join([
    floorShadow(w * 1.03, { h: 60 }),
    flat(
      polygon(-w * 0.46, -h, w * 0.46, -h, w / 2, -front, -w / 2, -front),
      fade('down', dark(color, 0.1), light(color, 0.4)),
    ),
    box(-w / 2, -front, w, front, dark(color, 0.12), { r: 8 }),
    box(-w / 2 - 6, -front - 8, w + 12, 16, light(color, 0.4), { r: 8, depth: 6 }),
    times(n, (i) =>
      at(w * ((i + 0.5) / n - 0.5), -front * 0.42, [
        glow(26, { color: lamps, strength: 0.8 }),
        flat(oval(0, 0, 8), lamps),
      ]),
    ),
  ]);
}

export function pillar(w: number, h: number, { color = '#fff3dc', trim = GOLD } = {}): string {
  const ring = (up: number, wide: number, tall: number, tint: string) =>
    box((-w * wide) / 2, -up - tall, w * wide, tall, tint, { r: 8, depth: 8 });
  return join([
    floorShadow(w * 1.5),
    flat(rect(-w / 2, -h, w, h), fade('right', light(color, 0.5), color, dark(color, 0.28))),
    [-0.28, 0, 0.28].map((k) => flat(rect(k * w - 2, 30 - h, 4, h - 60, 2), dark(color), 0.35)),
    ring(0, 1.5, 26, color),
    ring(26, 1.25, 12, trim),
    ring(h - 24, 1.5, 26, color),
    ring(h - 36, 1.25, 12, trim),
  ]);
}

// ---------------------------------------------------------------- market and fair

const STRIPES = ['#ff5c50', '#fff6e3'];

export function awning(w: number, h: number, { colors = STRIPES, stripes = 8 } = {}): string {
  const s = w / stripes;
  return times(stripes, (i) => {
    const left = i * s - w / 2;
    return shape(
      `M${left * 0.88} ${-h}H${(left + s) * 0.88}L${left + s} ${-s / 2}A${s / 2} ${s / 2} 0 0 1 ${left} ${-s / 2}Z`,
      colors[i % 2],
    );
  });
}

/** Market stall with goods on its counter. */
export function stall(w: number, goods: IconName[] = [], { colors = STRIPES, wood = '#d59a5b' } = {}): string {
  return join([
    floorShadow(w * 1.05),
    flat(rect(-w * 0.45, -w * 0.95, w * 0.9, w * 0.7), fade('down', dark(wood, 0.55), dark(wood, 0.4))),
    [-0.45, 0.41].map((k) => box(w * k, -w * 1.02, w * 0.05, w, light(wood, 0.2), { r: 4, depth: 6 })),
    goods.map((name, i) =>
      at(w * 0.8 * ((i + 0.5) / goods.length - 0.5), -w * 0.38, standing(name, (w * 0.74) / goods.length)),
    ),
    counter(w, w * 0.36, { color: colors[0], doors: 1, knob: '' }),
    at(0, -w * 0.78, awning(w * 1.16, w * 0.32, { colors })),
  ]);
}

/** String of bulbs or flags between two points of the picture. */
export function garland(
  [x1, y1]: [number, number],
  [x2, y2]: [number, number],
  {
    kind = 'bulbs' as 'bulbs' | 'flags',
    colors = ['#ffd54a', '#ff6b5e', '#6bdb6b', '#7cc8ff'],
    sag = 50,
    step = 46,
  } = {},
): string {
  const n = Math.round(Math.hypot(x2 - x1, y2 - y1) / step);
  const hang = times(n, (i) => {
    const t = (i + 0.5) / n;
    const color = colors[i % colors.length];
    const flag = shape(`M${-step * 0.4} -2h${step * 0.8}L0 ${step * 0.85}Z`, color);
    const bulb = at(0, 12, [glow(34, { color, strength: 0.7 }), flat(oval(0, -1, 8), mix(color, '#ffffff', 0.45))]);
    return at(x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t), kind === 'flags' ? flag : bulb);
  });
  return line(`M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + sag * 2} ${x2} ${y2}`, '#4b3560', 3) + hang;
}

// ---------------------------------------------------------------- lamps; drop = how far the lower edge hangs down

export function lamp(w: number, drop: number, { color = '#ffb020', shine = '#ffb84d' } = {}): string {
  const half = (side: number) => `${side * w * 0.44} ${-w * 0.36} ${side * w * 0.5} 0`;
  return join([
    flat(rect(-2, 0, 4, drop - w * 0.4), '#6b3f1d'),
    at(0, drop, [
      at(0, w * 0.3, glow(w * 1.7, { color: shine, strength: 0.7 })),
      shape(`M0 ${-w * 0.52}Q${half(1)}Q0 ${w * 0.1} ${-w * 0.5} 0Q${-w * 0.44} ${-w * 0.36} 0 ${-w * 0.52}Z`, color, {
        depth: 12,
      }),
      flat(oval(0, 0, w * 0.3, w * 0.06), '#fffbe6'),
    ]),
  ]);
}

export function chandelier(w: number, drop: number, { color = GOLD } = {}): string {
  const arm = (k: number) =>
    line(
      `M0 ${-w * 0.1}Q${w * k * 0.3} ${w * 0.06} ${w * k * 0.48} ${-w * 0.2}`,
      fade('right', light(color, 0.4), dark(color, 0.2)),
      w * 0.03,
    );
  const candle = (k: number) =>
    at(w * k * 0.48, -w * 0.34, [
      glow(w * 0.16, { color: '#ffe7a8', strength: 0.9 }),
      box(-w * 0.02, w * 0.03, w * 0.04, w * 0.12, '#fffaf0', { r: 4, depth: 4 }),
      flat(oval(0, -w * 0.01, w * 0.022, w * 0.045), '#ffffff'),
    ]);
  const arms = [-1, -0.55, 0.55, 1];
  return join([
    flat(rect(-3, 0, 6, Math.max(0, drop - w * 0.45)), dark(color)),
    at(0, drop, [
      at(0, -w * 0.2, glow(w * 1.1, { color: '#ffcf7a', strength: 0.55 })),
      arms.map(arm),
      arms.map(candle),
      box(-w * 0.05, -w * 0.5, w * 0.1, w * 0.5, color, { r: 16, depth: 10 }),
      box(-w * 0.06, -w * 0.04, w * 0.12, w * 0.12, color, { r: w, depth: 8 }),
    ]),
  ]);
}

/** Ceiling light for shops, wards and halls. */
export const tube = (w: number) =>
  glow(w * 0.75, { color: '#e8f8ff', strength: 0.6, ry: w * 0.3 }) + box(-w / 2, -12, w, 24, '#ffffff', { depth: 6 });

export const airConditioner = () => [
  box(-82, -30, 164, 60, '#ffffff', { r: 18, depth: 11 }),
  box(-66, 10, 132, 12, '#d5dff0', { r: 6, depth: 4 }),
  flat(oval(58, -10, 5), '#58d46a'),
  line('M-60 -12H-20', '#c9d5ea', 5),
];
