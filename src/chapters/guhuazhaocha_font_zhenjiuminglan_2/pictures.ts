import { CAST } from '#art/figures/cast';
import { pillar } from '#art/furniture';
import { icon, standing } from '#art/icons';
import { at, clipped, dark, fade, flat, GOLD, glow, light, line, oval, rect, shape, times } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { chamberPictures } from '#game/gems/art/chamber';
import { WALL } from '#game/gems/layout';
import { backdrop, pictures, skeleton } from '#pictures/list';

const RED = '#c8323f';
const JADE = '#2f9a86';

/** Lattice before a lit room. */
const lattice = (w: number, h: number) => [
  shape(rect(-w / 2 - 16, -h / 2 - 16, w + 32, h + 32, 10), '#8a2a33', { depth: 10 }),
  flat(rect(-w / 2, -h / 2, w, h), fade('down', '#ffe9a8', '#ffc46a')),
  clipped(rect(-w / 2, -h / 2, w, h), [
    times(Math.ceil(w / 44) + 1, (i) => line(`M${i * 44 - w / 2} ${-h / 2}v${h}`, '#a8402f', 7)),
    times(Math.ceil(h / 44) + 1, (i) => line(`M${-w / 2} ${i * 44 - h / 2}h${w}`, '#a8402f', 7)),
  ]),
];
/** Painted beams, red pillars, lanterns; treasure in the corners. */
const treasury = () => [
  flat(rect(0, -200, ROOM_WIDTH, 1734), fade('down', '#8f2436', '#d9584a', '#7a2338')),
  onTablets([
    [-76, 135, 615, 826].map((x) => at(x, 470, lattice(176, 260))),
    at(375, 470, glow(330, { color: '#ffd98a', strength: 0.6, ry: 260 })),
  ]),
  flat(rect(0, -200, ROOM_WIDTH, 396), fade('down', '#1f6f68', JADE)),
  times(11, (i) =>
    at(30 + i * 94, 146, [
      shape(rect(-40, -28, 80, 56, 12), i % 2 ? '#2f6fc0' : '#e0892f', { depth: 6 }),
      flat(oval(0, 0, 17), GOLD),
      flat(oval(0, 0, 9), i % 2 ? '#1f4f9a' : '#b8502a'),
    ]),
  ),
  flat(rect(0, 190, ROOM_WIDTH, 12), GOLD),
  flat(rect(0, 90, ROOM_WIDTH, 10), GOLD),
  onTablets([
    [24, 726].map((x) => at(x, 712, pillar(66, 512, { color: RED }))),
    [246, 504].map((x) => [
      line(`M${x} 200v46`, GOLD, 5),
      at(x, 300, [glow(110, { color: '#ffcf6a' }), icon('red-paper-lantern', 116)]),
    ]),
    [92, 658].map((x) => at(x, 706, [standing('coin', 60), at(-30, 0, standing('amphora', 104))])),
  ]),
];
/** A palace gate on its way in. */
const gate = () => [
  shape(rect(-WALL.w, -WALL.h, WALL.w, WALL.h, 14), RED, { depth: 14 }),
  flat(rect(-30, 10 - WALL.h, 20, WALL.h - 20, 8), fade('right', light(GOLD), GOLD, dark(GOLD, 0.2))),
  times(9, (row) =>
    times(5, (i) => {
      const [x, y] = [-72 - i * 84, -52 - row * 94];
      return [flat(oval(x + 2, y + 5, 21), dark(RED, 0.45), 0.6), shape(oval(x, y, 19), GOLD, { depth: 6 })];
    }),
  ),
];
/** Bronze, with a cloud pattern. */
const spout = () => [
  shape(rect(-62, -700, 124, 664), '#d89a3c', { depth: 14 }),
  times(7, (i) => line(`M-44 ${-110 - i * 84}q22 -34 44 0t44 0`, '#fff0b8', 7, 0.55)),
  shape(rect(-80, -56, 160, 56, 14), GOLD, { depth: 12 }),
  flat(oval(0, -3, 58, 8), '#4a2418'),
];

const { robe, ...others } = CAST.lady19.wear!;
const HUANHUAN = {
  ...CAST.lady19,
  stance: undefined,
  wear: {
    ...others,
    robe: { ...robe, color: '#3fa8a0', inner: '#ff8fb0' },
    hair: { style: 'loops', color: '#2a1c26', trim: GOLD },
  },
} as const;

export default pictures(
  {
    'texture/place': backdrop(treasury, { w: ROOM_WIDTH }),
    ...chamberPictures(
      {
        stone: ['#ffcf6a', '#b8433f', '#7a2338'],
        nails: [GOLD, '#4f1426'],
        depth: ['#230b1c', '#3a1226'],
        setting: ['#b8604a', '#561c33'],
      },
      gate,
      spout,
    ),
  },
  { 'spine/her': skeleton(HUANHUAN, { fear: 'shiver', cry: 'cry', win: 'win' }, { scale: 4, idle: 'fear' }) },
);
