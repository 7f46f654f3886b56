import { grow } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { type Art, at, fade, flat, line, outline, rect, shape } from '#art/paint';
import type { Clip } from '#pictures/list';

/** Held at (0, 0), upright, the edge to the left. */
export const axe = (golden = false): Art => [
  shape(rect(-13, -232, 26, 250, 12), golden ? '#d8403a' : '#c9803f', { depth: 6 }),
  shape(rect(-15, -34, 30, 46, 13), golden ? '#8e2440' : '#7a4a34', { depth: 5 }),
  shape(
    outline('24,-246! 34,-206 24,-168! -18,-176 -46,-160 -70,-138! -86,-206 -70,-272! -46,-250 -18,-238'),
    golden ? '#ffc42e' : '#b9c4dc',
    { depth: 10, shine: 1 },
  ),
  flat(outline('-70,-272! -86,-206 -70,-138! -62,-150 -72,-206 -62,-258'), golden ? '#fff6c8' : '#ffffff', 0.9),
];

/** Turns the axe so that its edge hits (-138, -120), where wood and chips fly off. */
const BITE = { rotate: -30, scale: 1.1 };
const GRIP = { x: 42, y: 36 };
const swoosh = (color: string): Art =>
  flat(outline('-30,-232! -112,-196 -170,-92! -128,-150 -70,-196'), fade('down', '#ffffff', color));
const flames: Art = [
  shape(
    outline('-150,-128 -176,-170 -158,-214! -136,-190 -124,-236! -96,-196 -70,-214! -74,-160 -104,-116'),
    '#ff7a2e',
    { depth: 8 },
  ),
  flat(outline('-138,-134 -150,-166 -136,-184! -122,-168 -108,-192! -94,-158 -112,-126'), '#ffe27a'),
];

export const flyingAxe = () =>
  puppet({
    swoosh: { art: swoosh('#ffffff20'), alpha: 0 },
    axe: { art: at(0, 0, axe(), BITE), pictures: { golden: at(0, 0, axe(true), BITE) }, ...GRIP },
    flames: { art: flames, alpha: 0, on: 'axe', x: -GRIP.x, y: -GRIP.y },
  });

const chop = (picture: string, flame: number): Clip => ({
  time: 0.37,
  bones: { axe: { rotation: [0, 62, 0.06, 84, 0.16, -4, 0.2, 3, 0.24, -2, 0.28, 0] } },
  slots: {
    axe: { picture: [0, picture], alpha: [0, 0.4, 0.04, 1] },
    swoosh: { alpha: [0, 0, 0.09, 0, 0.13, 0.9, 0.26, 0] },
    flames: { alpha: [0, 0, 0.08, flame] },
  },
});
/** Sticks in the wood and fades. */
const stuck = (picture: string, flame: number): Clip => ({
  time: 0.13,
  loop: true,
  bones: { axe: { rotation: [0, 0, 0.03, 2, 0.06, -2, 0.1, 0] } },
  slots: {
    axe: { picture: [0, picture], alpha: [0, 1, 0.06, 1, 0.125, 0] },
    swoosh: { alpha: [0, 0] },
    flames: { alpha: [0, flame, 0.125, 0] },
  },
});
export const AXE: Record<string, Clip> = {
  idle: stuck('main', 0),
  idle2: stuck('golden', 1),
  attack: chop('main', 0),
  attack2: chop('golden', 1),
};

const rays = [0, 52, 96, 150, 205, 248, 300];
/** A burst at the place of the hit. */
export const flash = () =>
  puppet({
    burst: {
      art: shape(
        outline(
          '0,-64! 14,-24! 52,-40! 30,-8! 66,10! 26,18! 30,56! 0,30! -30,54! -26,16! -64,8! -30,-10! -50,-42! -14,-24!',
        ),
        '#ffd23f',
        { depth: 8, shine: 1 },
      ),
    },
    core: { art: flat(outline('0,-30! 8,-9! 30,-14! 14,4! 22,24! 0,13! -22,24! -14,4! -30,-14! -8,-9!'), '#ffffff') },
    ...Object.fromEntries(
      rays.map((angle, i) => [`ray${i}`, { art: at(0, 0, line('M0 -76V-104', '#fff3b0', 9), { rotate: angle }) }]),
    ),
  });
export const FLASH: Clip = {
  time: 0.67,
  bones: {
    burst: { ...grow(0, 0.3, 0.05, 1.3, 0.14, 1, 0.3, 0), rotation: [0, 0, 0.3, 40] },
    core: grow(0, 0.5, 0.05, 1.4, 0.22, 0),
    ...Object.fromEntries(rays.map((_, i) => [`ray${i}`, grow(0, 0.4, 0.16, 1.2)])),
  },
  slots: Object.fromEntries(rays.map((_, i) => [`ray${i}`, { alpha: [0, 1, 0.1, 1, 0.22, 0] }])),
};
