import { type IconName, icon } from '#art/icons';
import { at, flat, oval, raised } from '#art/paint';
import { pictures, piece } from '#pictures/list';

const ICONS: IconName[] = [
  'leafy-green',
  'derelict-house',
  'soap',
  'taxi',
  'handshake',
  'magnifying-glass-tilted-left',
  'boxing-glove',
];
const GROUND = ['#c9f0a8', '#b9c4f0', '#b8ecff', '#ffe08a', '#ffc8d8', '#ffd0a8', '#e0c8ff'];

export default pictures(
  Object.fromEntries(
    ICONS.map((name, i) => [
      `texture/${i + 1}`,
      piece(() => [flat(oval(0, 0, 58), '#ffffff'), flat(oval(0, 0, 53), GROUND[i]), at(0, 0, raised(icon(name, 84)))]),
    ]),
  ),
);
