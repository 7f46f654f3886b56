import { type Art, at, fade, flat, line, oval, silhouette, times } from '#art/paint';

export const CHOSEN = '#ffe14a';
/** The bright rim of a thing that was chosen; lies behind it. */
export const rim = (art: Art, width = 9): Art =>
  silhouette(
    times(16, (i) => at(Math.cos((i * Math.PI) / 8) * width, Math.sin((i * Math.PI) / 8) * width, art)),
    CHOSEN,
  );
/** The same for a moving person. */
export const spotlight = (w: number, h: number): Art => [
  flat(oval(0, -h * 0.46, w * 0.75, h * 0.66), fade('glow', '#fff2a0ff', '#ffe96aff', '#ffe14af0', '#ffe14a00')),
  line(oval(0, 0, w * 0.5, w * 0.13), CHOSEN, 8),
];
