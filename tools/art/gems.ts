// Gems in their settings, and the balls that lie on them.
import { type Art, at, fade, flat, line, oval, rect } from './paint.ts';

/** Every colour has its own shape. */
const GEMS = [
  { light: '#ff5a78', dark: '#b81a45', path: 'M0 -20L20 0L0 20L-20 0Z' },
  { light: '#4fb8ff', dark: '#1b62c4', path: 'M-11 -18H11L21 0L11 18H-11L-21 0Z' },
  { light: '#ffd23f', dark: '#d9780b', path: 'M0 -20L20 -6L13 17H-13L-20 -6Z' },
  { light: '#58d66b', dark: '#17843a', path: 'M-9 -19H9L19 -9V9L9 19H-9L-19 9V-9Z' },
];
export function gem(kind: number): Art {
  const { light, dark, path } = GEMS[kind];
  const solid = (color: string) => [line(path, color, 7), flat(path, color)];
  return [
    at(0, 3, solid(dark)),
    solid(light),
    at(0, 0, flat(path, '#ffffff', 0.28), { scale: 0.62 }),
    line('M-13 -9L-6 -16', '#ffffff', 5, 0.95),
  ];
}
export const gemFrame = (rim = '#6a58be', inside = '#34266f'): Art => [
  flat(rect(-31, -30, 62, 62, 14), '#1b123f'),
  flat(rect(-30, -31, 60, 59, 13), rim),
  flat(rect(-27, -26, 54, 53, 11), inside),
];
/** Round a gem that can be taken out. */
export const gemMark = (): Art => [
  line(rect(-28, -28, 56, 56, 13), '#ffffff', 9, 0.35),
  line(rect(-28, -28, 56, 56, 13), '#ffe27a', 5),
];

const BALLS = ['#ff7b6b', '#ffc83d', '#6cc4ff', '#ff8fc0', '#7be57a'];
export const gemBall = (kind: number, r = 15): Art => [
  flat(oval(0, 0, r), BALLS[kind]),
  flat(oval(0, 0, r), fade('glow', '#3a0a4a00', '#3a0a4a00', '#3a0a4a5c')),
  at(-r * 0.35, -r * 0.45, flat(oval(0, 0, r * 0.3, r * 0.2), '#ffffff', 0.85), { rotate: -35 }),
];
