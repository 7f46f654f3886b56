// The six cars. (0, 0) = the ground under the middle of a car.
import { ClipPlayer, clip, type Node, node, type Point, sprite } from '#engine';
import { PolygonCollider } from '#engine/physics';
import { art } from './cards.ts';

const outline = (...corners: [number, number][]): Point[] => corners.map(([x, y]) => ({ x, y }));
/** Where the panes of the closed cars sink into the door. */
const SILL = 133;
const WIDTH = 450;

const OPEN_BODY = outline([-226, 44], [-230, 92], [-120, 120], [216, 122], [226, 44]);
const HIGH = outline([-204, 44], [-208, 110], [-136, 132], [-92, 236], [130, 242], [180, 130], [206, 110], [202, 44]);
/** y of the wheels, and outlines where flyers stick. The first outline of an open car is its driver. */
const CARS: Record<string, { lane: number; outlines: Point[][] }> = {
  car1: { lane: 24, outlines: [outline([-210, 44], [-204, 134], [-136, 232], [196, 240], [210, 44])] },
  car2: { lane: -94, outlines: [outline([-52, 136], [-44, 246], [74, 246], [86, 136]), OPEN_BODY] },
  car3: { lane: -236, outlines: [outline([-56, 136], [-44, 246], [80, 246], [96, 136]), OPEN_BODY] },
  car4: { lane: -164, outlines: [HIGH] },
  car5: { lane: -300, outlines: [HIGH] },
  car6: { lane: -36, outlines: [outline([-146, 40], [-168, 122], [-70, 92], [64, 92], [164, 136], [146, 40])] },
};

/** Glass that slides down and up again. */
function pane(car: string): Node {
  const slide = (from: number, to: number) =>
    clip({ tracks: { '': { scaleY: [0, from, 0.4, to] } }, ease: 'sineInOut' });
  const clips = { [`${car}Window`]: slide(1, 0.04), [`${car}Window2`]: slide(0.04, 1) };
  return sprite('window', art('driver/pane'), {
    y: SILL,
    use: [new ClipPlayer().set({ clips })],
  });
}
const driver = (car: string) => [
  sprite('driverFront', art(`driver/${car}/front`)),
  sprite('driverFace', art(`driver/${car}/face`), { active: false }),
  pane(car),
];
const EXTRAS: Record<string, () => Node[]> = {
  car4: () => driver('car4'),
  car5: () => [...driver('car5'), sprite('carWeapon', art('driver/launcher'), { active: false })],
};

export const garage = (): Node =>
  node(
    'carGarage',
    {},
    Object.entries(CARS).map(([name, { lane, outlines }]) => {
      const shapes = outlines.map((points) => new PolygonCollider().set({ points }));
      return node(name, { w: WIDTH, h: 0, y: lane, z: -lane, use: shapes }, [
        sprite('body', art(`car/${name}`)),
        ...(EXTRAS[name]?.() ?? []),
        node('carBox'),
      ]);
    }),
  );
