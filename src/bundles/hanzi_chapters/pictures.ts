import { curtain, stage } from '#art/furniture';
import { icon } from '#art/icons';
import { at, beam, fade, flat, GOLD, glow, line, oval, polygon, raised, rect, ring, shape, times } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { BOTTOM, TOP } from '#art/scenery';
import { backdrop, frame, pictures, piece } from '#pictures/list';
import { readList } from '#pictures/plan';
import { COVER, covers, levelsShown } from './art/covers.ts';

const lists = Object.fromEntries(
  await Promise.all(levelsShown().map(async (level) => [level, await readList(level)] as const)),
);

const HEIGHT = BOTTOM - TOP;

const w = ROOM_WIDTH;
/** Scalloped cloth along the upper edge. */
const valance = (y: number, color: string) => [
  times(8, (i) => shape(oval(i * 150 - 25, y, 92, 74), color, { depth: 10 })),
  times(8, (i) => line(`M${i * 150 - 105} ${y + 34}Q${i * 150 - 25} ${y + 96} ${i * 150 + 55} ${y + 34}`, GOLD, 7)),
];
/** The storyteller's theatre, as wide as tablets see it: every card is a play. */
const theatre = () => [
  flat(rect(0, TOP, w, HEIGHT), fade('down', '#39308f', '#5b43b8', '#8a5bd0')),
  onTablets([
    at(375, 560, ring(14, flat(polygon(0, 0, -60, -1100, 60, -1100), '#ffffff', 0.05))),
    at(375, 520, glow(520, { color: '#ffd7a0', strength: 0.4 })),
    at(375, 1200, stage(1060, 260)),
  ]),
  flat(rect(0, 1196, w, BOTTOM - 1196), fade('down', '#4a1838', '#2c1030')),
  onTablets([
    // the first row of the audience
    times(9, (i) =>
      at(i * 125 - 125, 1330, [flat(oval(0, 0, 40, 44), '#1d0a24'), flat(oval(0, 92, 66, 60), '#1d0a24')]),
    ),
    [-116, 866, -16, 766].map((x) => at(x, 1210, curtain(190, 1360, { color: '#d93a55', gap: 0, tied: false }))),
    at(120, TOP, beam(260, 900, { lean: 0.5, strength: 0.22 })),
    at(630, TOP, beam(260, 900, { lean: -0.5, strength: 0.22 })),
  ]),
  flat(rect(0, TOP, w, 130), '#a51f3d'),
  valance(-14, '#d93a55'),
];

export default pictures({
  'texture/theatre': backdrop(theatre, { w }),
  'texture/ghost': piece(() => raised(icon('ghost', 150))),
  'texture/again': piece(() => raised(icon('counterclockwise-arrows-button', 64))),
  'texture/fire': piece(() => raised(icon('fire', 64))),
  ...Object.fromEntries(
    Object.entries(covers(lists)).map(([name, art]) => [
      `texture/icons/${name}`,
      frame(COVER.w, COVER.h, art, { scale: 1.5 }),
    ]),
  ),
});
