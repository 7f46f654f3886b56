import { icon } from '#art/icons';
import { at, silhouette } from '#art/paint';
import { namePlate, type Tone } from '#art/ui';
import { pictures, piece } from '#pictures/list';

/** As many stars as her rank counts, the middle ones higher. */
const plate = (tone: Tone, stars: number) => () => [
  namePlate('', tone, 90 + stars * 50),
  Array.from({ length: stars }, (_, i) => {
    const side = i - (stars - 1) / 2;
    const star = [silhouette(icon('star', 64), '#ffffff'), icon('star', 54)];
    return at(side * 50, -10 + Math.abs(side) * 5, star, { rotate: side * 9 });
  }),
];
const TONES: Tone[] = ['green', 'blue', 'purple', 'yellow'];

export default pictures(
  Object.fromEntries(TONES.map((tone, rank) => [`texture/${rank}`, piece(plate(tone, rank + 1))])),
);
