/** Text, picture, line and sound of the scene before the line. Three for each turn, the right one first. */
export const CHOICES = [
  ['工作服', '1', '6', ''],
  ['绷带', '2', '7', ''],
  ['窗帘', '3', '8', ''],
  ['日光灯', '4', '9', 'yin7'],
  ['胶带', '5', '10', ''],
  ['小丑面具', '6', '11', ''],
  ['锉刀', '7', '12', 'yin8'],
  ['桃木剑', '8', '13', ''],
  ['针', '9', '14', ''],
] as const;

/** By turn: what the first choice hides, what it shows, and so on. Her own dress would stick out of a costume. */
export const CHANGES: readonly (readonly (readonly string[])[])[] = [
  [['ti1'], ['ti2'], ['ti1'], ['ti3'], ['ti1'], ['ti4']],
  [['lian1'], ['lian2'], ['lian1'], ['lian3'], [], ['lian4']],
  [['shou1'], ['shou2'], ['shou1'], ['shou3'], ['shou1'], ['shou4']],
];

const parts = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${name}${i + 1}`);
export const SLOTS = [...parts('lian', 5), ...parts('shou', 4), ...parts('ti', 5)];
