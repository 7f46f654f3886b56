// 虎虎, the tiger who cuts wood.
import { attach } from '#art/figures/attach';
import { bust, type Figure, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { at, fade, flat, label, line, polygon, rect, times } from '#art/paint';
import type { Clip } from '#pictures/list';
import { axe } from './axe.ts';

export const TIGER: Person = {
  build: 'big',
  measures: { leg: 74, head: 1.04 },
  man: true,
  beast: 'tiger',
  wear: { fur: { color: '#ff9a3c' }, overalls: { color: '#3f6fd0', inner: '#fff3e0' }, scarf: { color: '#e8453c' } },
};

export function woodcutter(): Figure {
  const doll = figure(TIGER);
  attach(doll, 'axe', at(0, 0, axe(true), { rotate: 180, scale: 0.74 }), { on: 'handL', y: 12, alpha: 1 });
  // in the fist: over the clothes, under the fingers
  const slot = doll.slots.pop()!;
  doll.slots.splice(
    doll.slots.findIndex(({ name }) => name === 'foreL'),
    0,
    slot,
  );
  return doll;
}

const READY = 128;
/** Hits at these times, then a proud pose. */
function show(blows: number[], time: number, words: [number, string][] = []): Clip {
  const keys = (rest: number, raised: number, struck: number) => [
    ...[0, rest],
    ...blows.flatMap((at) => [at - 0.17, raised, at, struck, at + 0.09, struck]),
  ];
  const proud = blows.at(-1)! + 0.5;
  const cheer = (low: number, high: number) =>
    times4((i) => [proud + i * 0.45, i % 2 ? high : low]).filter((_, i, all) => all[i - (i % 2)] <= time);
  return {
    time,
    bones: {
      whole: { y: [...keys(0, -54, 6), ...cheer(0, -34)], rotation: [...keys(0, 9, -13), proud, 0] },
      shadow: { scaleX: keys(1, 0.75, 1.05) },
      armL: { rotation: [...keys(READY, 186, 84), ...cheer(150, 172)] },
      foreL: { rotation: keys(0, 6, -4) },
      armR: { rotation: [...keys(-20, -120, -30), ...cheer(-110, -150)] },
      head: { rotation: [...keys(0, 6, -8), proud, 4] },
      legR: { rotation: keys(-6, -20, -14) },
      legL: { rotation: keys(6, 14, 18) },
    },
    slots: {
      eyes: { picture: [0, 'angry', proud, 'happy'] },
      brows: { picture: [0, 'angry', proud, 'up'] },
      mouth: { picture: [0, 'teeth', proud, 'open'] },
    },
    events: [...blows.map((at): [number, string] => [at, 'attack']), ...words].sort(([a], [b]) => a - b),
  };
}
const times4 = (make: (i: number) => number[]): number[] => Array.from({ length: 6 }, (_, i) => make(i)).flat();

export const WOODCUTTER: Record<string, Clip> = {
  idle: {
    time: 1.6,
    loop: true,
    bones: {
      torso: { scaleY: [0, 1, 0.8, 1.03, 1.6, 1] },
      head: { rotation: [0, -2, 0.8, 3, 1.6, -2] },
      armL: { rotation: [0, READY, 0.8, READY + 5, 1.6, READY] },
      armR: { rotation: [0, -20, 0.8, -26, 1.6, -20] },
    },
    slots: { mouth: { picture: [0, 'smile'] } },
  },
  attack1: show([0.5, 1.1, 1.7, 2.6], 4.9),
  attack2: show([0.55, 1.15, 1.45, 2.05, 2.75], 4.7, [
    [0.1, 'sing1'],
    [0.8, 'sing2'],
    [1.6, 'sing4'],
    [2.3, 'sing5'],
  ]),
};

const shout = (text: string) => label(text, 104, { color: '#ffe27a', edge: '#8e1b20', edgeWidth: 18 });
/** His name slides across the screen. */
export const entrance = () =>
  puppet({
    band: {
      art: [
        flat(polygon(-540, -120, 540, -176, 540, 130, -540, 186), fade('right', '#ff7a2e', '#ffb52e', '#e8453c')),
        line('M-540 -120L540 -176M-540 186L540 130', '#fff3c8', 10),
      ],
    },
    streaks: {
      art: times(9, (i) =>
        flat(rect(((i * 331) % 900) - 450, -100 + i * 24, 170 + ((i * 67) % 110), 7, 4), '#ffffff', 0.45),
      ),
    },
    face: { art: at(0, 140, bust(figure(TIGER), 310)), x: -196, y: -8 },
    words: { art: shout('虎虎来也！'), pictures: { mighty: shout('看我砍！') }, x: 118, y: 4 },
  });
const enter = (words: string): Clip => ({
  time: 1.47,
  bones: {
    band: { scaleY: [0, 0, 0.14, 1.12, 0.22, 1, 1.3, 1, 1.44, 0] },
    streaks: { x: [0, 500, 1.47, -500] },
    face: { x: [0, -560, 0.26, 24, 0.36, 0, 1.24, 12, 1.42, 900], rotation: [0, -14, 0.36, 0, 0.7, 3, 1.1, -2] },
    words: {
      scaleX: [0, 0, 0.3, 0, 0.44, 1.2, 0.54, 1, 1.24, 1.04],
      scaleY: [0, 0, 0.3, 0, 0.44, 1.2, 0.54, 1, 1.24, 1.04],
    },
  },
  slots: {
    words: { picture: [0, words], alpha: [0, 1, 1.24, 1, 1.36, 0] },
    streaks: { alpha: [0, 0, 0.14, 1, 1.26, 1, 1.36, 0] },
    face: { alpha: [0, 1, 1.36, 1, 1.42, 0] },
    band: { alpha: [0, 1, 1.43, 1, 1.44, 0] },
  },
});
export const ENTRANCE: Record<string, Clip> = { go1: enter('main'), go2: enter('mighty') };
