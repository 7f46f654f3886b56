// A busy street seen across four lanes; the dealer's own pavement lies in front. As wide as tablets see it.
import { awning, board, door, frame } from '#art/furniture';
import { standing } from '#art/icons';
import { type Art, at, box, clear, dark, fade, flat, floorShadow, light, line, rect, times } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { BOTTOM, bushes, pair, sky, skyline, street, tree, vignette } from '#art/scenery';

const w = ROOM_WIDTH;
const PAVEMENT = 430;
const KERB = 540;
const NEAR = 996;

const shop = (width: number, h: number, color: string, name: string, stripes: string[]): Art => [
  floorShadow(width * 1.04, { h: 34 }),
  box(-width / 2, -h, width, h, color, { r: 10 }),
  times(2, (i) => at((i - 0.5) * width * 0.46, 104 - h, frame(width * 0.3, 70, { panes: 1, edge: 8 }))),
  at(-width * 0.2, 0, door(width * 0.26, 118, { color: dark(color), trim: '#fff6e3' })),
  at(width * 0.2, -26, frame(width * 0.34, 84, { panes: 1, edge: 8, color: '#fff6e3' })),
  at(0, -134, awning(width * 1.04, 48, { colors: stripes, stripes: 7 })),
  at(0, 20 - h, board(name, width * 0.62, 54, { color: stripes[0] })),
];

/** Wide pavement on which the dealer stands. */
const nearSide = (stone: string): Art => [
  flat(rect(0, NEAR, w, BOTTOM - NEAR), fade('down', light(stone, 0.3), stone, dark(stone, 0.1))),
  flat(rect(0, NEAR + 14, w, 20), fade('down', clear('#4a2a5a', 0.28), clear('#4a2a5a', 0))),
  times(4, (i) => flat(rect(0, NEAR + 92 + i * 108, w, 4), dark(stone, 0.25), 0.35)),
  times(11, (i) =>
    line(`M${500 + (i - 5) * 112} ${NEAR + 18}L${500 + (i - 5) * 176} ${BOTTOM}`, dark(stone, 0.25), 4, 0.35),
  ),
  box(-20, NEAR - 14, w + 40, 30, '#fff3dc', { r: 10, depth: 7 }),
  times(9, (i) => flat(rect(i * 124, NEAR - 13, 62, 26, 4), '#ff7d6b', 0.85)),
];

export const road = (): Art => [
  sky('day', { w, y: 480, clouds: 5, sun: [812, 70] }),
  skyline(400, '#a4cdf0', { w, height: 290, seed: 4 }),
  bushes(436, '#8fd0a0', { to: w, size: 90 }),
  street(PAVEMENT, { w, pavement: KERB - PAVEMENT, lane: 106, stone: '#e6d6c2', tar: '#777c98' }),
  times(5, (i) => flat(rect(130 + i * 210, 812, 120, 15, 5), '#f4efe2')),
  flat(rect(0, KERB + 40, w, 8, 4), '#ffd25e', 0.8),
  onTablets([
    pair(436, (x) => at(x, 462, tree(270, { color: '#6cc27a' }))),
    at(108, 452, shop(250, 296, '#ffb98a', '面馆', ['#ff6b5e', '#fff6e3'])),
    at(640, 452, shop(250, 306, '#8fc8f0', '茶铺', ['#3fa0e8', '#fff6e3'])),
    at(376, 452, shop(244, 270, '#ffe08a', '理发', ['#a86ae0', '#fff6e3'])),
    at(238, 470, tree(190)),
    at(706, 500, standing('postbox', 74)),
  ]),
  nearSide('#ead7c0'),
  vignette('#6f8fc8', { w, strength: 0.28 }),
];

/** What the choice of flyers lies on. */
export const desk = (): Art => [
  box(-520, -116, 1040, 260, '#3f74e0', { r: 34, depth: 10 }),
  flat(rect(-520, -104, 1040, 8, 4), '#8fb8ff', 0.8),
];
