// What stands behind the ladies on their cards.
import { type Art, at, clipped, dice, fade, flat, outline, oval, rect, times } from '#art/paint';
import { STAR } from '#art/signs';
import { frame, pictures, piece } from '#pictures/list';

const W = 276;
const H = 334;
const HEART = outline('0,26! -24,2 -14,-18 0,-8! 14,-18 24,2');

/** Wallpaper: one sign in staggered rows over a soft light. */
const paper = (from: string, to: string, sign: Art) => () => {
  const chance = dice(from.length + to.charCodeAt(2));
  const signs = times(35, (i) => {
    const row = Math.floor(i / 5);
    const x = ((i % 5) - 2 + (row % 2) / 2) * 62;
    return at(x - 14, (row - 3) * 54, sign, { rotate: (chance() - 0.5) * 40, alpha: 0.34 });
  });
  const edge = rect(-W / 2, -H / 2, W, H, 22);
  return clipped(edge, [
    flat(edge, fade('down', from, to)),
    signs,
    flat(oval(0, 30, 130), fade('glow', '#ffffffb0', '#ffffff00')),
  ]);
};

const white = (path: string, scale: number) => at(0, 0, flat(path, '#ffffff'), { scale });
const BACKS = [
  paper('#ffd3dd', '#ff9db5', white(HEART, 0.62)),
  paper('#cfeeff', '#7cc7f5', white(oval(0, 0, 12), 1)),
  paper('#ffeeb5', '#ffc46b', white(STAR, 0.3)),
  paper('#dcf7c8', '#8fd98a', white(outline('0,-20 14,-4 0,20! -14,-4'), 0.8)),
  paper('#e9dbff', '#b495f0', white(STAR, 0.3)),
];

export default pictures({
  ...Object.fromEntries(BACKS.map((back, i) => [`texture/back/${i + 1}`, frame(W, H, back)])),
  'texture/dot': piece(() => flat(oval(0, 0, 9), '#ffffff')),
});
