import { change, type Turn } from '../kinds/choice/tools.ts';

const trident = [change('', 'shou4a', '13'), change('', 'shou4b', '13'), change('', 'shou4a', '13')];
export const CHANGES: Turn[] = [
  { a: [change('tou1', 'tou2', '6')], b: [change('tou1', 'tou3', '7')], c: [change('tou1', 'tou4', '8')] },
  { a: [change('yi1', 'yi2', '9')], b: [change('yi1', 'yi4', '10')], c: [change('yi1', 'yi3', '11')] },
  { a: [change('', 'shou2', '12')], b: trident, c: [change('', 'shou3', '14')] },
];
export const HIDDEN = [
  ...['nv1', 'nv1-dou', 'tou1', 'tou2', 'tou3', 'tou4', 'yi1', 'yi2', 'yi3', 'yi4', 'yi5'],
  ...['lian1', 'lian2', 'lian3', 'shou2', 'shou3', 'shou4a', 'shou4b'],
];
/** The girl's looks: as she came, as a clown, with the last balloon. */
export const PLAIN = change('', 'nv1 nv1-dou');
export const CLOWN = change('nv1 nv1-dou', 'tou1 lian1 yi1');
export const BALLOON = change('', 'lian3 yi5');
