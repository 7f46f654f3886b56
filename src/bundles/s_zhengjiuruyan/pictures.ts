import { CAST } from '#art/figures/cast';
import { icon } from '#art/icons';
import { at, clipped, fade, flat, glow, oval, polygon, raised, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { chamberPictures, ironPipe, VIOLET } from '#game/gems/art/chamber';
import { WALL } from '#game/gems/layout';
import { backdrop, pictures, piece, skeleton } from '#pictures/list';

const w = ROOM_WIDTH;
const cellar = () => [
  flat(rect(0, -200, w, 1734), fade('down', '#4a3a9c', '#7c62cf', '#2a1f5e')),
  times(18, (row) =>
    times(10, (i) => flat(rect(i * 120 - (row % 2 ? 57 : -3), row * 46 - 160, 114, 40, 10), '#ffffff', 0.06)),
  ),
  at(w / 2, 480, glow(360, { color: '#cdb8ff', strength: 0.55, ry: 280 })),
];
/** Its (0, 0) is the lower end of the edge that pushes. */
const wall = () => [
  shape(rect(-WALL.w, -WALL.h, WALL.w, WALL.h, 14), '#8e97b8', { depth: 14 }),
  clipped(rect(-34, 8 - WALL.h, 28, WALL.h - 16, 8), [
    flat(rect(-40, -WALL.h, 50, WALL.h), '#ffc83d'),
    times(Math.ceil(WALL.h / 42) + 1, (i) => at(0, -i * 42, flat(polygon(-44, 30, 6, -4, 6, 16, -44, 50), '#3a2a55'))),
  ]),
  times(11, (i) => at(-66, -50 - i * 80, [flat(oval(0, 2, 10), '#5a6285'), flat(oval(0, 0, 9), '#c6cde4')])),
  times(5, (i) => [
    flat(rect(-WALL.w + 30, 50 - WALL.h + i * 160, WALL.w - 130, 110, 16), '#7a83a6'),
    flat(rect(-WALL.w + 30, 54 - WALL.h + i * 160, WALL.w - 130, 106, 16), '#99a2c2'),
  ]),
];

export default pictures(
  {
    'texture/cellar': backdrop(cellar, { w }),
    ...chamberPictures(VIOLET, wall, ironPipe),
    'texture/ring': piece(() => icon('ring-buoy', 200)),
    'texture/clock': piece(() => raised(icon('alarm-clock', 60))),
  },
  { 'spine/ruyan': skeleton(CAST.lry, { cry: 'cry', fear: 'shiver', joy: 'win' }, { scale: 4 }) },
);
