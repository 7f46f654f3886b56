import { CAST } from '#art/figures/cast';
import { figure, headshot } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import { type Art, at, clipped, fade, flat, glow, rect, shape } from '#art/paint';
import { glitter, tapHand } from '#art/signs';
import { pictures, standing } from '#pictures/list';

const [W, H] = [300, 372];
const STEP = 88;
/** An app icon: a sign on a rounded square. */
const program = (size: number, colors: [string, string], art: Art): Art => {
  const square = rect(-size / 2, -size / 2, size, size, size * 0.26);
  return [flat(square, fade('down', ...colors)), clipped(square, art)];
};
const PROGRAMS: [IconName, [string, string]][] = [
  ['sun-behind-cloud', ['#8fd3ff', '#4f9bef']],
  ['musical-note', ['#ffb0d0', '#ff6f9c']],
  ['camera', ['#fff1c9', '#ffc85a']],
  ['open-book', ['#c8f0b8', '#6fc25f']],
  ['envelope', ['#e9dcff', '#a88af0']],
  ['alarm-clock', ['#ffd9b8', '#ff9f5c']],
];

/** The phone's home screen with the game in its middle. */
const phone = (): Art => [
  shape(rect(-W / 2, -H / 2, W, H, 44), '#3f4a78', { depth: 14 }),
  clipped(rect(14 - W / 2, 14 - H / 2, W - 28, H - 28, 32), [
    flat(rect(-W / 2, -H / 2, W, H), fade('down', '#7fc6ff', '#c6b5ff')),
    flat('M-150 190V92Q-70 30 10 84T150 60V190Z', '#ffffff', 0.22),
  ]),
  flat(rect(-38, 22 - H / 2, 76, 12, 6), '#2b3358'),
  PROGRAMS.map(([name, colors], i) =>
    at(((i % 3) - 1) * STEP, i < 3 ? -104 : 122, program(62, colors, icon(name, 44)), { alpha: 0.92 }),
  ),
  at(0, 10, glow(92, { color: '#fff0a0', strength: 0.9 })),
  at(0, 10, [
    flat(rect(-65, -65, 130, 130, 36), '#ffffff'),
    program(116, ['#ffe27a', '#ff9f1a'], at(0, 12, headshot(figure(CAST.hero), 122))),
  ]),
  at(-72, -44, glitter(52)),
  at(66, -58, glitter(34)),
  at(74, 78, tapHand(112)),
];

export default pictures({ 'texture/phone': standing(phone) });
