// Pictures of the icon set, with its faults mended.
import measured from './icon-boxes.json' with { type: 'json' };
import { iconBody } from './iconSet.ts';
import { at, define, floorShadow, line, mix, turnHue } from './paint.ts';

/** Left, top, width and height of what is seen of each 32 x 32 picture. */
export const ICON_BOXES = measured.boxes;
/** The edition of the icon set in which they were measured. */
export const MEASURED_EDITION = measured.edition;
export type IconName = keyof typeof ICON_BOXES;

export interface Recolor {
  /** Turns the colours by degrees: 220 makes the red car blue. */
  hue?: number;
  /** 'warm' turns only reds and yellows: a car keeps its blue windows. */
  turn?: 'all' | 'warm';
  /** 0 to 1: how far the picture fades into the air. */
  haze?: number;
  air?: string;
}

const YEN = 'M13 14.6L16 18.4L19 14.6M16 18.4V24.6M13 19.8H19M13 22.2H19';
const mended = new Map<string, string>();

/** The bare 32 x 32 picture, its upper left corner at (0, 0): for drawing details on it. */
export function iconArt(name: IconName, { hue = 0, turn = 'all', haze = 0, air = '#cfefff' }: Recolor = {}): string {
  const key = [name, hue, turn, haze, air.slice(1)].join('-');
  let id = mended.get(key);
  if (!id) {
    let body = iconBody(name)
      .replace(/(id="|url\(#|href="#)/g, `$1${key}-`) // ids repeat between icons of one document
      .replace(/0 0 0 127 0"/g, '0 0 0 1 0"') // the set's inner shadows have jagged edges
      // "arithmetic" shadows make resvg end the whole process at some sizes; this form looks the same
      .replace(
        /\/><feComposite in2="hardAlpha" k2="-1" k3="1" operator="arithmetic"\/>/g,
        ' result="rim"/><feComposite in="hardAlpha" in2="rim" operator="out"/>',
      )
      .replace(/(fill="#88024E"[^>]* d="M([\d.]+) ([\d.]+)[^m"]*)m-(2\.9|3)[^"]*/g, '$1A1.95 1.95 0 0 1 $2 $3Z') // torn mouths
      // money is yuan
      .replace(/<path fill="url\([^"]*" d="M(16\.8 14\.258|17 14\.156)[^>]*>/g, (_, start: string) =>
        line(YEN, start === '17 14.156' ? '#fff2c4' : '#9a5200', 1.5),
      );
    if (hue || haze)
      body = body.replace(/(fill|stroke|stop-color)="#([0-9a-fA-F]{3,6})"/g, (_, attribute: string, digits: string) => {
        const color = `#${digits.length === 3 ? [...digits].map((digit) => digit + digit).join('') : digits}`;
        const warm = color.slice(1, 3).toLowerCase() > color.slice(5).toLowerCase();
        return `${attribute}="${mix(turn === 'all' || warm ? turnHue(color, hue) : color, air, haze)}"`;
      });
    mended.set(key, (id = define('g', '', body)));
  }
  return `<use href="#${id}"/>`;
}

/** A picture of the set, its middle at (0, 0); size = its longer side. */
export function icon(name: IconName, size: number, colors?: Recolor): string {
  const [left, top, width, height] = ICON_BOXES[name];
  const scale = size / Math.max(width, height);
  return at(-(left + width / 2) * scale, -(top + height / 2) * scale, iconArt(name, colors), { scale });
}

/** The same picture standing on a floor at (0, 0). */
export function standing(
  name: IconName,
  size: number,
  { shadow = true, ...colors }: Recolor & { shadow?: boolean } = {},
): string {
  const [, , width, height] = ICON_BOXES[name];
  const scale = size / Math.max(width, height);
  return (shadow ? floorShadow(width * scale) : '') + at(0, (-height * scale) / 2, icon(name, size, colors));
}
