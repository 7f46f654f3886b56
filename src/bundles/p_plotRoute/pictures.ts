import { type IconName, icon } from '#art/icons';
import { at, flat, oval, raised } from '#art/paint';
import { pictures, piece } from '#pictures/list';

/** By scene. */
const SIGNS: [icon: IconName, ground: string][] = [
  ['leafy-green', '#c9f0a8'],
  ['derelict-house', '#b9c4f0'],
  ['soap', '#b8ecff'],
  ['taxi', '#ffe08a'],
  ['handshake', '#ffc8d8'],
  ['magnifying-glass-tilted-left', '#ffd0a8'],
  ['boxing-glove', '#e0c8ff'],
];

export default pictures(
  Object.fromEntries(
    SIGNS.map(([name, ground], i) => [
      `texture/${i + 1}`,
      piece(() => [flat(oval(0, 0, 58), '#ffffff'), flat(oval(0, 0, 53), ground), at(0, 0, raised(icon(name, 84)))]),
    ]),
  ),
);
