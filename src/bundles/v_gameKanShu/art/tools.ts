// What the four tools look like on their buttons.
import { bust, figure } from '#art/figures/figure';
import { icon } from '#art/icons';
import { type Art, at, fade, flat, line, raised, rect } from '#art/paint';
import { TONES, type Tone } from '#art/ui';
import { axe } from './axe.ts';
import { TIGER } from './tiger.ts';

const small = (golden = false, rotate = 24): Art =>
  at(0, 0, raised(at(0, 0, at(0, 130, axe(golden)), { rotate, scale: 0.4 })));

export const TOOLS: Record<string, () => Art> = {
  jisukankan: () => [
    line('M-58 -26H-24M-66 -2H-30M-58 22H-28', '#ffffff', 7, 0.9),
    at(12, 0, small(false, 38)),
    at(34, 24, raised(icon('high-voltage', 46))),
  ],
  fufubaoji: () => [
    at(-34, 18, icon('fire', 54)),
    at(34, 18, icon('fire', 54)),
    at(0, 0, small(true, 36), { flip: true }),
    small(true, 36),
  ],
  zidongkanshu: () => [at(-10, 2, raised(icon('robot', 76))), at(36, 8, small(false, 24))],
  huhuDaijJia: () => at(0, 44, bust(figure(TIGER), 92)),
};

/** 172 x 140; the picture breaks out of it at the top. */
export const toolPlate = (tone: Tone): Art => {
  const { text, edge, fill } = TONES[tone];
  return [
    flat(rect(-86, -70, 172, 140, 32), text),
    flat(rect(-83.5, -68, 167, 132, 30), edge),
    flat(rect(-80, -65.5, 160, 119, 27), fade('down', ...fill)),
    flat(rect(-71, -57, 142, 62, 20), fade('down', '#ffffff80', '#ffffff28')),
  ];
};
