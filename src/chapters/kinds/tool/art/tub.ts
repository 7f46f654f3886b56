import { bust, figure, type Person } from '#art/figures/figure';
import { type Art, at, glow, line, mirrored, oval, shape, times } from '#art/paint';
import type { Clip } from '#pictures/list';

const foam = (count: number, w: number, y: number, r: number) =>
  times(count, (i) =>
    shape(oval(-w / 2 + (i * w) / (count - 1), y + (i % 2) * r * 0.4, r + (i % 3) * 6), '#ffffff', {
      depth: 10,
      shade: 0.25,
    }),
  );
const weeps: Clip = {
  time: 1,
  slots: {
    eyes: { picture: [0, 'sad'] },
    brows: { picture: [0, 'sad'] },
    mouth: { picture: [0, 'cry'] },
    fx: { picture: [0, 'tears'], alpha: [0, 1] },
  },
};
const isArm = (bone: string) => /^(arm|fore|hand)/.test(bone);

/** A prisoner washes clothes: both hands in the tub, more to wash on either side. */
export const washing = (who: Person, held: Art, [left, right]: readonly [Art, Art]): Art => [
  at(0, 20, glow(400, { color: '#8a7af0', strength: 0.75 })),
  at(224, 120, right, { rotate: 2 }),
  at(-236, 120, left, { rotate: -3 }),
  at(
    0,
    150,
    bust(figure({ ...who, holds: undefined, stance: 'stand' }), 400, { clip: weeps, only: ({ bone }) => !isArm(bone) }),
  ),
  [-1, 1].map((side) => line(`M${side * 78} 2Q${side * 150} 40 ${side * 96} 84`, '#ffcfae', 36)),
  foam(7, 280, 84, 30),
  at(0, 62, held),
  [-1, 1].map((side) => shape(oval(side * 56, 74, 23, 20), '#ffcfae', { depth: 8 })),
  foam(6, 260, 110, 32),
  at(0, 120, [
    shape(mirrored('0,0 186,0! 164,112 120,138 0,138'), '#5a9be0', { depth: 18 }),
    shape(mirrored('0,-12 198,-12! 198,22! 0,22'), '#7fb8f2', { depth: 9 }),
    [-140, -60, 96].map((x, i) => shape(oval(x, 16 + i * 8, 24 - i * 3), '#ffffff', { depth: 8, shade: 0.25 })),
  ]),
];
