// Colours, shading, shapes and text: everything else in this folder is drawn with them.
//
// - Every function returns SVG text. y points down, 1 = one pixel of the 750 x 1334 design.
// - A thing is drawn round its own (0, 0): the middle of a button, sign or icon, the middle of the foot of whatever
//   stands on a floor, the joint of a limb. at() puts it into a picture.
// - Light comes from the top left. Nothing has an outline; shade leans to violet, light to cream.
import { createHash } from 'node:crypto';

export const WIDTH = 750;
export const HEIGHT = 1334;

/** Pieces of a picture, back to front. Lists may be nested; false and empty entries are skipped: `wet && puddle(90)`. */
export type Art = string | false | undefined | Art[];
export const join = (art: Art): string => (Array.isArray(art) ? art.map(join).join('') : art || '');

// ---------------------------------------------------------------- colours (always '#rrggbb')

export const BROWN = '#6b3f1d'; // text
export const CREAM = '#fff6e3'; // panels
export const GOLD = '#ffc83d'; // cash, jewellery, trimmings

const hex = (value: number) => {
  const byte = Math.round(Math.max(0, Math.min(255, value)));
  return byte.toString(16).padStart(2, '0');
};
const rgb = (color: string) => [1, 3, 5].map((i) => parseInt(color.slice(i, i + 2), 16));

export function mix(from: string, to: string, share: number): string {
  const end = rgb(to);
  const channels = rgb(from).map((value, i) => hex(value + (end[i] - value) * share));
  return `#${channels.join('')}`;
}
export const light = (color: string, share = 0.3) => mix(color, '#fff5e0', share);
/** Keeps the hue: green fades slower than blue, so shade never turns grey. */
export function dark(color: string, share = 0.3): string {
  const channels = rgb(color).map((value, i) => hex(value * (1 - share * [0.95, 1.2, 0.7][i])));
  return `#${channels.join('')}`;
}
/** Round the colour wheel by degrees: 220 makes red blue. */
export function turnHue(color: string, degrees: number): string {
  const [r, g, b] = rgb(color);
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180) / Math.sqrt(3)];
  const third = (1 - cos) / 3;
  const channel = (own: number, next: number, last: number) =>
    hex(own * (cos + third) + next * (third - sin) + last * (third + sin));
  return `#${channel(r, g, b)}${channel(g, b, r)}${channel(b, r, g)}`;
}
/** See-through, for the stops of fade(). */
export const clear = (color: string, alpha: number) => color + hex(alpha * 255);

// ---------------------------------------------------------------- whole pictures

const definitions = new Map<string, string>();

/** Files a gradient, filter or clip path under a name made from its content. doc() adds those that its picture uses. */
export function define(tag: string, attributes: string, content: string): string {
  const hash = createHash('md5').update(tag + attributes + content);
  const id = `d${hash.digest('hex').slice(0, 10)}`;
  definitions.set(id, `<${tag} id="${id}" ${attributes}>${content}</${tag}>`);
  return id;
}

/** Joins pieces into a picture; left, top = design position of its upper left corner. */
export function doc(art: Art, { width = WIDTH, height = HEIGHT, left = 0, top = 0 } = {}): string {
  const body = join(art);
  const used = new Map<string, string>();
  const collect = (svg: string) => {
    for (const [, id] of svg.matchAll(/#(d[0-9a-f]{10})\b/g)) {
      const definition = definitions.get(id);
      if (!definition || used.has(id)) continue;
      used.set(id, definition);
      collect(definition);
    }
  };
  collect(body);
  const frame = `width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${frame}><defs>${[...used.values()].join('')}</defs>${body}</svg>`;
}

// ---------------------------------------------------------------- placing

export interface Placing {
  scale?: number;
  /** Degrees, clockwise. */
  rotate?: number;
  alpha?: number;
  /** Mirrored left to right. */
  flip?: boolean;
}

export function at(
  x: number,
  y: number,
  art: Art,
  { scale = 1, rotate = 0, alpha = 1, flip = false }: Placing = {},
): string {
  const turn = rotate ? ` rotate(${rotate})` : '';
  const size = scale !== 1 || flip ? ` scale(${flip ? -scale : scale} ${scale})` : '';
  return `<g transform="translate(${num(x)} ${num(y)})${turn}${size}"${alpha < 1 ? ` opacity="${alpha}"` : ''}>${join(art)}</g>`;
}
/** The thing and its mirror image on the other side of x = 0. */
export const both = (art: Art) => join([art, at(0, 0, art, { flip: true })]);
export const times = (count: number, draw: (i: number) => Art) =>
  join(Array.from({ length: count }, (_, i) => draw(i)));
/** The same thing several times, turned round (0, 0): petals, spokes, rays. */
export const ring = (count: number, art: Art) => times(count, (i) => at(0, 0, art, { rotate: (i * 360) / count }));

/** Repeatable random numbers from 0 to 1: a picture looks the same on every build. */
export function dice(seed = 1): () => number {
  let n = seed * 7919 + 17;
  return () => (n = (n * 16807) % 2147483647) / 2147483647;
}

// ---------------------------------------------------------------- outlines: where

const num = (value: number) => +value.toFixed(1);

export const oval = (x: number, y: number, rx: number, ry = rx) =>
  `M${num(x - rx)} ${num(y)}a${num(rx)} ${num(ry)} 0 1 0 ${num(2 * rx)} 0a${num(rx)} ${num(ry)} 0 1 0 ${num(-2 * rx)} 0Z`;

/** x, y = upper left corner. */
export function rect(x: number, y: number, w: number, h: number, radius = 0): string {
  const r = num(Math.min(radius, w / 2, h / 2));
  const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx * r} ${dy * r}` : '');
  const across = num(w - 2 * r);
  const down = num(h - 2 * r);
  return `M${num(x + r)} ${num(y)}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}Z`;
}

export const polygon = (...numbers: number[]) => `M${numbers.map(num).join(' ')}Z`;

/** Smooth closed outline through points 'x,y x,y ...'; a ! after a point makes it a corner. */
export function outline(points: string): string {
  const list = points
    .trim()
    .split(/\s+/)
    .map((point) => ({ xy: point.split(',').map(parseFloat) as [number, number], corner: point.endsWith('!') }));
  const get = (i: number) => list[(i + list.length) % list.length];
  const distance = ([ax, ay]: [number, number], [bx, by]: [number, number]) => Math.hypot(ax - bx, ay - by);
  const tangent = (i: number): [number, number] => {
    const [before, after] = [get(i - 1).xy, get(i + 1).xy];
    const length = distance(before, after) || 1;
    return get(i).corner ? [0, 0] : [(after[0] - before[0]) / length, (after[1] - before[1]) / length];
  };
  const curves = list.map(({ xy: from }, i) => {
    const to = get(i + 1).xy;
    const reach = distance(from, to) / 3;
    const [start, end] = [tangent(i), tangent(i + 1)];
    const handles = [
      from[0] + start[0] * reach,
      from[1] + start[1] * reach,
      to[0] - end[0] * reach,
      to[1] - end[1] * reach,
    ];
    return `C${[...handles, ...to].map(num).join(' ')}`;
  });
  return `M${get(0).xy.join(' ')}${curves.join('')}Z`;
}

/** Symmetrical outline from its right half: list the points from the top middle (x = 0) down to the bottom middle. */
export function mirrored(points: string): string {
  const right = points.trim().split(/\s+/);
  const left = right
    .filter((point) => parseFloat(point) !== 0)
    .map((point) => (point.startsWith('-') ? point.slice(1) : `-${point}`));
  return outline([...right, ...left.reverse()].join(' '));
}

// ---------------------------------------------------------------- drawing: how

/** Gradient as a fill; 'glow' runs from the middle outwards. */
export function fade(direction: 'down' | 'right' | 'corner' | 'glow', ...colors: string[]): string {
  const stops = colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`).join('');
  const [x, y] = { down: [0, 1], right: [1, 0], corner: [1, 1], glow: [0, 0] }[direction] as [number, number];
  const id =
    direction === 'glow' ? define('radialGradient', '', stops) : define('linearGradient', `x2="${x}" y2="${y}"`, stops);
  return `url(#${id})`;
}

export interface Softness {
  /** Width of the rounded edge. 0 = flat. */
  depth?: number;
  /** Strength of the shade at the lower right and of the shine at the upper left, 0 to 1. */
  shade?: number;
  shine?: number;
}

/** Gives flat shapes the rounded, clay-like look of the icon set. Not for lone strokes: the filter cuts them off. */
export function soft(art: Art, { depth = 8, shade = 0.5, shine = 0.5 }: Softness = {}): string {
  const rim = (dx: number, dy: number, blur: number, color: string, strength: number, name: string) =>
    `<feOffset in="SourceAlpha" dx="${num(depth * dx)}" dy="${num(depth * dy)}"/><feGaussianBlur stdDeviation="${num(depth * blur)}" result="moved"/>` +
    `<feComposite in="SourceAlpha" in2="moved" operator="out" result="rim"/>` +
    `<feFlood flood-color="${color}" flood-opacity="${num(strength * 100) / 100}"/><feComposite in2="rim" operator="in" result="${name}"/>`;
  const id = define(
    'filter',
    'x="-.1" y="-.1" width="1.2" height="1.2" color-interpolation-filters="sRGB"',
    rim(-0.45, -0.5, 0.5, '#92719c', shade, 'shade') +
      rim(0.3, 0.35, 0.3, '#fff0d4', shine * 0.55, 'shine') +
      '<feBlend in="shade" in2="SourceGraphic" mode="multiply" result="shaded"/><feBlend in="shine" in2="shaded" mode="screen"/>',
  );
  return `<g filter="url(#${id})">${join(art)}</g>`;
}

/** Rounded shape. A plain colour gets its own gentle gradient; over = details cut off at the outline, such as folds or stripes. */
export function shape(
  path: string,
  fill: string,
  { over, depth = 8, shade = 0.5, shine }: Softness & { over?: Art } = {},
): string {
  const plain = fill.startsWith('#');
  const strength = plain && rgb(fill).reduce((a, b) => a + b) > 690 ? shade * 0.6 : shade; // white stays white
  const lit = plain ? fade('corner', light(fill, 0.2), fill, dark(fill, 0.1)) : fill;
  const body = [`<path d="${path}" fill="${lit}"/>`, over && clipped(path, over)];
  return depth ? soft(body, { depth, shade: strength, shine }) : join(body);
}
/** x, y = upper left corner. */
export const box = (x: number, y: number, w: number, h: number, fill: string, { r = 12, depth = 12 } = {}) =>
  shape(rect(x, y, w, h, r), fill, { depth });
export const flat = (path: string, fill: string, opacity = 1) =>
  `<path d="${path}" fill="${fill}"${opacity < 1 ? ` opacity="${num(opacity * 100) / 100}"` : ''}/>`;
export const line = (path: string, color: string, width: number, opacity = 1) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${num(width)}" stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;

export const clipped = (path: string, art: Art) =>
  `<g clip-path="url(#${define('clipPath', '', `<path d="${path}"/>`)})">${join(art)}</g>`;

function filtered(art: Art, effect: string, opacity = 1): string {
  const id = define('filter', 'x="-.5" y="-.5" width="2" height="2" color-interpolation-filters="sRGB"', effect);
  return `<g filter="url(#${id})" opacity="${opacity}">${join(art)}</g>`;
}
export const blurred = (art: Art, radius: number) => filtered(art, `<feGaussianBlur stdDeviation="${num(radius)}"/>`);
/** Colourless copy: already taken, not possible now. */
export const greyed = (art: Art) => filtered(art, '<feColorMatrix type="saturate" values="0.08"/>', 0.8);
/** One flat colour in the outline of the thing: somebody not met yet, far-away houses. */
export const silhouette = (art: Art, color: string) =>
  filtered(art, `<feFlood flood-color="${color}"/><feComposite in2="SourceAlpha" operator="in"/>`);
/** For pictures on buttons and panels; what stands on a floor gets floorShadow(). */
export const raised = (art: Art) =>
  filtered(art, '<feDropShadow dx="0" dy="5" stdDeviation="3" flood-color="#4a2a10" flood-opacity=".35"/>');

// ---------------------------------------------------------------- light and shadow

const SHADE = '#2a1450';
/** Goes under everything that stands on a floor; w = width of the thing. */
export const floorShadow = (w: number, { strength = 0.42, h = w * 0.2 } = {}) =>
  flat(
    oval(0, 0, w * 0.62, h * 0.62),
    fade('glow', clear(SHADE, strength), clear(SHADE, strength * 0.75), clear(SHADE, 0)),
  );

/** Lamp light. It brightens what is already drawn, so take a full warm colour instead of white. */
export const glow = (r: number, { color = '#ffb84d', strength = 0.6, ry = r } = {}) =>
  `<g style="mix-blend-mode:screen">${flat(oval(0, 0, r, ry), fade('glow', clear(color, strength), clear(color, strength * 0.4), clear(color, 0)))}</g>`;

/** Daylight or a spotlight falling from (0, 0); w = width there, lean = drift to the right on its way down. */
export function beam(w: number, length: number, { color = '#fff6cf', strength = 0.4, lean = 0.45 } = {}): string {
  const end = length * lean;
  const ray = flat(
    polygon(-w / 2, 0, w / 2, 0, end + w * 0.75, length, end - w * 0.55, length),
    fade('down', clear(color, strength), clear(color, 0)),
  );
  return `<g style="mix-blend-mode:screen">${blurred(ray, 8)}</g>`;
}

// ---------------------------------------------------------------- text

/** Titles, buttons and numbers; it has no arrows: draw them. */
export const TITLE_FONT = 'ZCOOL KuaiLe';
/** Numbers and letters without Chinese between them come from this one, as on the game's labels. */
const LATIN_FONT = 'Fredoka';
/** Sentences, always bold. */
export const TEXT_FONT = 'Noto Sans SC';

export interface Lettering {
  color?: string;
  /** Colour of the edge; text on a picture always needs one. */
  edge?: string;
  edgeWidth?: number;
  align?: 'start' | 'middle' | 'end';
  font?: string;
}

/** One line of text, its middle at (0, 0). May hold <tspan fill="..."> for a coloured word; write < > & as entities. */
export function label(
  text: string,
  size: number,
  { color = '#ffffff', edge, edgeWidth = size * 0.2, align = 'middle', font = TITLE_FONT }: Lettering = {},
): string {
  const family = font === TITLE_FONT && !/[“”‘’…—\u2e80-\uffef]/.test(text) ? LATIN_FONT : font;
  const weight = font === TEXT_FONT ? ' font-weight="700"' : '';
  const stroke = edge
    ? ` stroke="${edge}" stroke-width="${num(edgeWidth)}" stroke-linejoin="round" paint-order="stroke"`
    : '';
  return `<text y="${num(size * 0.36)}" font-family="${family}" font-size="${num(size)}"${weight} text-anchor="${align}" fill="${color}"${stroke}>${text}</text>`;
}
/** Width of a text in the title font, near enough for layout. */
export const textWidth = (text: string, size: number) =>
  [...text].reduce((sum, char) => sum + (char.charCodeAt(0) > 255 ? 0.92 : /[.,:!]/.test(char) ? 0.22 : 0.66), 0) *
  size;
