// Doors at which somebody waits, 400 high; only the lists of pictures read it.
import { box, dark, flat, GOLD, light, line, oval, rect, shape } from '#art/paint';

const jambs = (color: string, w: number) => line(`M${-w / 2 - 8} 0V-408H${w / 2 + 8}V0`, light(color, 0.5), 18);
/** A glass door that shows the person outside. */
export const glassDoor = (color: string, w = 180) => {
  const half = w / 2;
  const glass = w - 68;
  return [
    jambs(color, w),
    box(-half, -400, 34, 400, color, { r: 6 }),
    box(half - 34, -400, 34, 400, color, { r: 6 }),
    box(-glass / 2 - 8, -400, glass + 16, 30, color, { r: 6 }),
    box(-glass / 2 - 8, -178, glass + 16, 178, color, { r: 6 }),
    box(-glass / 2 + 12, -150, glass - 24, 118, dark(color, 0.12), { r: 10 }),
    flat(rect(-glass / 2, -370, glass, 192), '#d8f4ff', 0.28),
    line('M-34 -330L0 -364M-34 -290L36 -360', '#ffffff', 8, 0.6),
    shape(oval(half - 20, -176, 10), GOLD, { depth: 5 }),
  ];
};
export const openDoor = (color: string, w = 180) => [
  jambs(color, w),
  shape(`M${w / 2} -400L${w / 2 + 62} -426V16L${w / 2} 0Z`, color, { depth: 8 }),
];
