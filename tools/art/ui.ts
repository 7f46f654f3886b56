// Panels, buttons, labels. Every piece is drawn round its own middle, like a node with anchor 0.5.
import {
  type Art,
  at,
  BROWN,
  both,
  CREAM,
  clipped,
  fade,
  flat,
  join,
  label,
  line,
  oval,
  rect,
  textWidth,
} from './paint.ts';
import { videoSign } from './signs.ts';

/** Fill from top to bottom, lower edge, edge of the lettering. */
export const TONES = {
  /** The main action, paid with cash. */
  yellow: { fill: ['#ffdc5e', '#ffb020'], edge: '#d9860b', text: '#9a5200' },
  /** Free gain, hire, confirm. */
  green: { fill: ['#7be57a', '#34b24a'], edge: '#23863a', text: '#17632a' },
  /** Rewarded video, always with its sign. */
  purple: { fill: ['#b07bff', '#7a3ff2'], edge: '#5523b8', text: '#40158f' },
  /** Titles, close, back, red dot. */
  coral: { fill: ['#ff7b6b', '#e8453c'], edge: '#b82b2b', text: '#8e1b20' },
  /** Go somewhere. */
  blue: { fill: ['#6cc4ff', '#2f8fea'], edge: '#1c66b8', text: '#154c8c' },
  /** For declining: catches the eye least. */
  plain: { fill: ['#fffaf0', '#f3dfb6'], edge: '#d3ac6d', text: '#b98a4c' },
  /** Not possible now. */
  grey: { fill: ['#cfd3db', '#a7acb8'], edge: '#858a97', text: '#666b78' },
} as const;
export type Tone = keyof typeof TONES;
const fillOf = (tone: Tone) => fade('down', ...TONES[tone].fill);

const FRAME = '#f2b84b';
const INK = '#4f2e13'; // dark wood under light numbers

/** Rounded plate round the middle, moved down by dy. */
const plate = (w: number, h: number, radius: number, fill: string, dy = 0, opacity = 1) =>
  flat(rect(-w / 2, dy - h / 2, w, h, radius), fill, opacity);
const rim = (w: number, h: number, radius: number, color: string, width: number, dy = 0, opacity = 1) =>
  line(rect(-w / 2, dy - h / 2, w, h, radius), color, width, opacity);
const gloss = (w: number, h: number, dy: number, opacity = 1) =>
  plate(w, h, h / 2, fade('down', '#ffffffa6', '#ffffff14'), dy, opacity);

/**
 * Borders for stretching a texture: left, top, right, bottom in design pixels, measured on the piece without text.
 * Where top and bottom are 0 the height is fixed: stretch it sideways only.
 */
export const SLICE = {
  panel: [52, 52, 52, 56],
  well: [28, 28, 28, 28],
  card: [26, 26, 26, 30],
  speechBubble: [32, 32, 32, 32],
  titleRibbon: [90, 0, 90, 0],
  banner: [60, 0, 60, 0],
  namePlate: [28, 0, 28, 0],
  tab: [30, 0, 30, 0],
  buttonS: [30, 0, 30, 0],
  buttonM: [40, 0, 40, 0],
  buttonL: [52, 0, 52, 0],
  pill: [30, 0, 30, 0],
  toast: [42, 0, 42, 0],
  progressTrack: [20, 0, 20, 0],
  progressFill: [18, 0, 18, 0],
} as const;

// ---------------------------------------------------------------- surfaces

/** Popup panel. Its middle is one colour, so that it may be stretched. */
export const panel = (w: number, h: number) =>
  join([
    plate(w, h, 44, '#c98425'),
    plate(w, h - 8, 44, FRAME, -4),
    rim(w - 6, h - 14, 41, '#ffe29a', 4, -4),
    plate(w - 24, h - 30, 33, '#e3c48e', -3),
    plate(w - 24, h - 34, 33, CREAM, -1),
  ]);
/** Sunken area inside a panel, for lists. */
export const well = (w: number, h: number) => plate(w, h, 26, '#ddb878') + plate(w - 4, h - 4, 24, '#f8e3b8', 2);
/** Raised card: rows, cells. */
export const card = (w: number, h: number, { edge = '#ebcb92', fill = '#fffdf7' } = {}) =>
  plate(w, h, 24, edge) + plate(w - 6, h - 10, 21, fill, -2);
/** Square frame for a portrait or reward; the picture is cut off at its edge. Ranks 0 to 3: green, blue, purple, yellow. */
export function tile(picture: Art, size: number, tone: Tone = 'blue'): string {
  const r = size * 0.22;
  return join([
    plate(size, size, r, TONES[tone].edge),
    plate(size - 6, size - 10, r - 3, fillOf(tone), -2),
    gloss(size - 16, size * 0.36, -size * 0.25, 0.5),
    clipped(rect(3 - size / 2, 3 - size / 2, size - 6, size - 10, r - 3), picture),
  ]);
}

// ---------------------------------------------------------------- buttons

const SIZES = { S: { h: 60, w: 150, text: 28 }, M: { h: 84, w: 230, text: 36 }, L: { h: 108, w: 300, text: 44 } };
export interface Button {
  tone?: Tone;
  size?: keyof typeof SIZES;
  w?: number;
  /** Small picture left of the text; purple gets the video sign by itself. */
  picture?: Art;
  /** Second line of a large button: its price or gain. */
  note?: Art;
}
export function button(
  text: string,
  { tone = 'yellow', size = 'M', w = SIZES[size].w, picture, note }: Button = {},
): string {
  const { h, text: textSize } = SIZES[size];
  const r = h * 0.36;
  const lip = h * 0.1;
  const font = note ? textSize * 0.82 : textSize;
  const sign = picture ?? (tone === 'purple' && videoSign(font * 1.25));
  const y = -lip / 2 - (note ? h * 0.125 : 0);
  return join([
    plate(w, h, r, TONES[tone].text),
    plate(w - 4, h - 5, r - 2, TONES[tone].edge, -1),
    plate(w - 8, h - lip - 7, r - 4, fillOf(tone), -lip / 2 - 1),
    gloss(w - h * 0.34, h * 0.26, -h * 0.25),
    sign && at(-textWidth(text, font) / 2, y, sign),
    at(sign ? font * 0.75 : 0, y, label(text, font, { edge: TONES[tone].text })),
    note && at(0, h * 0.19, note),
  ]);
}
export function closeButton(size = 76): string {
  const d = size * 0.17;
  return join([
    flat(oval(0, 0, size / 2), TONES.coral.edge),
    flat(oval(0, -2, size / 2 - 3), '#ffffff'),
    flat(oval(0, -2, size / 2 - 8), fillOf('coral')),
    at(0, -2, both(line(`M${-d} ${-d}L${d} ${d}`, '#ffffff', size * 0.13))),
  ]);
}

/** Round entry of the lobby's side columns; its picture stands 8 higher, its text 42 lower. */
export const menuPlate = () =>
  join([
    flat(oval(0, 3, 46), '#8a5220', 0.35),
    flat(oval(0, 0, 44), FRAME),
    flat(oval(0, -1, 40), '#fff1cc'),
    flat(oval(0, -1, 34), '#ffe3a0'),
  ]);
/** Large entry of the lobby's bottom bar; its picture stands 22 higher, its text 36 lower. */
export const dockPlate = () =>
  join([
    plate(112, 118, 26, '#b06a1c'),
    plate(108, 108, 24, FRAME, -3),
    plate(98, 97, 19, '#fff1cc', -3),
    plate(98, 47, 19, '#ffdf9a', 22),
  ]);

export const tab = (text: string, on: boolean, w = 190) =>
  on
    ? join([
        plate(w, 76, 26, '#c98425'),
        plate(w - 4, 72, 24, fillOf('yellow'), -2),
        at(0, -2, label(text, 32, { edge: TONES.yellow.text })),
      ])
    : join([
        plate(w, 68, 26, '#b98a5a', 4),
        plate(w - 4, 64, 24, '#e8cb98', 2),
        at(0, 2, label(text, 30, { color: '#8a5b2e' })),
      ]);

export function toggle(on: boolean): string {
  const tone = on ? 'green' : 'grey';
  const x = on ? 28 : -28;
  return join([
    plate(116, 60, 30, TONES[tone].edge),
    plate(110, 51, 26, fillOf(tone), 3),
    flat(oval(x, 3, 27), TONES[tone].edge, 0.5),
    flat(oval(x, 0, 26), '#ffffff'),
    flat(oval(x, 2, 19), '#eef1f6'),
  ]);
}

// ---------------------------------------------------------------- numbers and states

export const badge = (text = '!') =>
  join([
    flat(oval(0, 2, 19), '#000000', 0.2),
    flat(oval(0, 0, 19), '#ffffff'),
    flat(oval(0, 0, 15.5), '#f0342f'),
    label(text, 25),
  ]);
/** Already taken, done. */
export const tick = (size = 70) =>
  at(
    0,
    0,
    [
      flat(oval(0, 3, 40), TONES.green.text, 0.35),
      flat(oval(0, 0, 40), '#ffffff'),
      flat(oval(0, 0, 35), fillOf('green')),
      line('M-15 1L-4 13L17 -12', '#ffffff', 10),
    ],
    { scale: size / 80 },
  );

export const progressTrack = (w: number, h = 38) => plate(w, h, h / 2, '#7a4a20') + plate(w - 6, h - 8, h / 2, INK, 2);
export const progressFill = (w: number, h = 30, tone: Tone = 'green') =>
  plate(w, h, h / 2, fillOf(tone)) + plate(w - h * 0.7, h * 0.26, h * 0.13, '#ffffff', -h * 0.2, 0.45);
/** Dark strip under light text, on top of any scene. */
export const pill = (w: number, h = 56) =>
  plate(w, h, h / 2, '#ffe9be', 0, 0.55) + plate(w - 5, h - 5, h / 2, '#3a2213', 0, 0.82);
/** Round portrait; head = headshot(figure, size) or any picture. */
export const avatar = (head: Art, size = 100, tone: Tone = 'blue') =>
  join([
    flat(oval(0, 2, size / 2), '#a8651a'),
    flat(oval(0, 0, size / 2 - 1), FRAME),
    flat(oval(0, 0, size / 2 - 6), '#ffffff'),
    flat(oval(0, 0, size / 2 - 8), fillOf(tone)),
    clipped(oval(0, 0, size / 2 - 8), head),
  ]);
// ---------------------------------------------------------------- rows, bubbles, messages

/** tail = side of the speaker; 'none' is the plain box for stretching. */
export function speechBubble(lines: string[], w: number, tail: 'left' | 'right' | 'none' = 'left'): string {
  const h = lines.length * 38 + 40;
  const spike = (dy: number, fill: string) =>
    at((tail === 'left' ? -w : w) / 4, h / 2 + dy - 5, flat('M-18 0H18L26 26Z', fill), { flip: tail === 'left' });
  return join([
    [plate(w, h, 30, '#dcbb85'), tail !== 'none' && spike(2.5, '#dcbb85')],
    [plate(w - 6, h - 9, 27, '#ffffff', -1.5), tail !== 'none' && spike(-4, '#ffffff')],
    lines.map((text, i) => at(0, (i - (lines.length - 1) / 2) * 38 - 2, label(text, 28, { color: BROWN }))),
  ]);
}

/** Its tail as a piece of its own, pointing to a speaker below on the left; the (0, 0) lies on the bubble's lower edge. */
export const speechTail = () =>
  at(0, -4, [flat('M-21 1H21L-29 34Z', '#dcbb85'), flat('M-17 -4H16L-24 26Z', '#ffffff')]);
/** The same for a speaker on the left; the (0, 0) lies on the bubble's left edge. */
export const speechTailBeside = () => [flat('M2 -20V20L-33 10Z', '#dcbb85'), flat('M7 -16V15L-26 8Z', '#ffffff')];

export const toast = (text: string, w = textWidth(text, 32) + 110) =>
  join([plate(w, 80, 40, '#2a1810', 0, 0.88), rim(w - 8, 72, 36, '#ffe29a', 2, 0, 0.6), label(text, 32)]);

/** For black letters that pass over scenes and popups alike. */
export const tipPlate = (w: number) => plate(w, 80, 40, '#9a5a1c') + plate(w - 12, 68, 34, '#ffffff');

/** Title of a popup; its middle lies on the panel's upper edge. */
export function titleRibbon(text: string, w = 440): string {
  const half = w / 2;
  const tail = [
    flat(
      `M${half - 8} -13H${half + 37}L${half + 19} 21L${half + 37} 55H${half - 30}Z`,
      fade('down', '#d8413b', '#b52a28'),
    ),
    flat(`M${half - 30} 36H${half - 2}L${half - 30} 55Z`, '#7e1519'),
  ];
  return join([
    flat(rect(6 - half, 30, w - 12, 32), fade('down', '#7a3d1266', '#7a3d1200')),
    both(tail),
    plate(w, 88, 22, TONES.coral.edge),
    plate(w, 82, 22, fillOf('coral'), -3),
    rim(w - 16, 66, 15, '#ffc2b0', 3, -3, 0.75),
    at(0, -3, label(text, 48, { edge: '#a3201f' })),
  ]);
}

/** Wide ribbon over the dark mask: rewards, new titles. */
export function banner(text: string, w = 620): string {
  const outline = `M${-w / 2} -46H${w / 2}L${w / 2 - 34} 0L${w / 2} 46H${-w / 2}L${34 - w / 2} 0Z`;
  const stripe = (y: number) => line(`M${40 - w / 2} ${y}H${w / 2 - 40}`, '#fff3c4', 4);
  return join([
    line(outline, TONES.yellow.edge, 5),
    flat(outline, fillOf('yellow')),
    stripe(-34),
    stripe(34),
    label(text, 54, { edge: TONES.yellow.text }),
  ]);
}

export const namePlate = (name: string, tone: Tone = 'coral', w = 220) =>
  join([
    plate(w, 66, 24, TONES[tone].edge),
    plate(w - 6, 56, 21, fillOf(tone), -3),
    at(0, -3, label(name, 36, { edge: TONES[tone].text })),
  ]);

/** Chat: a line of text with the head of its sender; the player's own bubbles are green and on the right. */
export function chatBubble(content: Art, w: number, h: number, own = false): string {
  const [fill, edge] = own ? ['#b8f08f', '#86c95c'] : ['#ffffff', '#dcc7a0'];
  const spike = flat(`M${-w / 2 + 6} ${-h / 2 + 24}L${-w / 2 - 16} ${-h / 2 + 40}L${-w / 2 + 6} ${-h / 2 + 52}Z`, fill);
  return join([plate(w, h, 24, edge, 3), plate(w, h, 24, fill), at(0, 0, spike, { flip: own }), content]);
}
