// Places of the two fighters, and where their shots start and hit.
export type Side = 'player' | 'boss';

const FLOOR = -250;
const SIZE = 1.2;

export const SIDES = {
  player: {
    rest: { x: -220, y: FLOOR, scaleX: SIZE, scaleY: SIZE },
    /** Beyond the edge of the screen. */
    from: -800,
    hit: { x: -190, y: -90 },
    harm: { color: 0xff7b6b, stroke: 0x7a1420 },
  },
  boss: {
    rest: { x: 220, y: FLOOR, scaleX: -SIZE, scaleY: SIZE },
    from: 800,
    hit: { x: 190, y: -80 },
    harm: { color: 0xffe27a, stroke: 0x154c8c },
  },
};
/** Where the hero's gun fires from, and the second one in the quick attack. */
export const MUZZLES = [
  { x: -36, y: -84 },
  { x: -60, y: -60 },
];
/** The hand that the rival throws from. */
export const THROW = { x: 100, y: -95 };
