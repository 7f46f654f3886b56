import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { type Figure, figure } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import {
  at,
  both,
  clear,
  dark,
  dice,
  fade,
  flat,
  line,
  mirrored,
  oval,
  polygon,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { bushes, hills, rock, sky, tree } from '#art/scenery';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { air, bubbling, swim } from '../kinds/tool/art/water.ts';

// ---------------------------------------------------------------- the pond, cut open

const SURFACE = 607;
const WATER = ['#7fe0ee', '#3fb4e0', '#2f86c9', '#2c62a8'];
const weed = (h: number, color: string) =>
  [-22, 0, 22].map((x, i) =>
    line(
      `M${x * 0.5} 0q${x - 14} ${-h * 0.25} ${x * 0.6} ${-h * 0.5}t${x * 0.4} ${-h * (i === 1 ? 0.5 : 0.34)}`,
      color,
      15,
    ),
  );
const pond = () => {
  const random = dice(5);
  return [
    sky('day', { y: 620, w: ROOM_WIDTH, clouds: 4, sun: [235, 180] }),
    hills(560, '#a9dfb8', { w: ROOM_WIDTH, height: 90, seed: 3 }),
    onTablets([at(60, 570, tree(260)), at(690, 575, tree(300, { color: '#6cc25a' }))]),
    bushes(580, '#5fb858', { to: ROOM_WIDTH, size: 70 }),
    flat(rect(0, 560, ROOM_WIDTH, 60), fade('down', '#8ad06a', '#6cb850')),
    flat(rect(0, SURFACE, ROOM_WIDTH, 900), fade('down', ...WATER)),
    onTablets([
      times(4, (i) =>
        flat(
          polygon(90 + i * 180, SURFACE, 170 + i * 180, SURFACE, 60 + i * 180, 1300, -90 + i * 180, 1300),
          '#ffffff',
          0.07,
        ),
      ),
      at(84, 1130, weed(210, '#3f9a7a')),
      at(670, 1120, weed(260, '#4fae7c')),
      at(600, 1130, weed(150, '#3a8a78')),
      shape('M-160 1120Q160 1070 360 1110T920 1080V1500H-160Z', '#f0d79a', { depth: 18 }),
      times(54, () =>
        flat(oval(random() * 1000 - 125, 1150 + random() * 320, 3 + random() * 7, 2 + random() * 4), '#c9a86a', 0.6),
      ),
      at(40, 1130, rock(130, 70, { moss: '#6cc46a' })),
      at(694, 1140, at(0, -40, icon('coral', 120))),
      at(-70, 1130, weed(180, '#4fae7c')),
      at(820, 1110, weed(190, '#3f9a7a')),
    ]),
  ];
};
/** Water in front of her. */
const veil = () => [
  flat(rect(-500, -450, 1000, 900), clear('#2f8fd8', 0.13)),
  flat(rect(-500, -450, 1000, 12), '#ffffff', 0.75),
  times(26, (i) => flat(oval(-490 + i * 40, -448, 26, 9), '#dff8ff', 0.8)),
];

// ---------------------------------------------------------------- things

const reed = () => [
  line('M0 130Q-6 0 4 -120', '#8fbf5a', 13),
  line('M-2 40Q-36 -10 -44 -50', '#6fae4a', 9),
  shape(rect(-9, -156, 26, 70, 13), '#a8693a', { depth: 6 }),
];
const shoot = () => [
  shape(mirrored('0,-62! 16,-30 30,18 30,52! 0,58'), '#c98f4a', { depth: 9 }),
  [-24, 6, 34].map((y) => line(`M-${24 + y * 0.1} ${y}Q0 ${y - 26} ${24 + y * 0.1} ${y}`, '#8a5a2c', 5, 0.7)),
  shape(mirrored('0,-64! 8,-46 10,-34 0,-30'), '#9fd05a', { depth: 4 }),
];
const balloon = () => [
  line('M0 44Q-6 96 46 130', '#fff6e3', 4),
  shape('M-9 50L9 50L0 38Z', '#d8305a', { depth: 3 }),
  shape(oval(0, 0, 38, 46), '#ff5a7e', { depth: 11 }),
  flat(oval(-13, -17, 9, 13), '#ffffff', 0.55),
];
const hole = () => [
  flat(oval(0, 0, 8), '#7a1f3c'),
  [-24, 0, 24].map((y) => line(`M14 ${y * 0.4}L44 ${y}`, '#ffffff', 6, 0.9)),
];
const stink = () =>
  [
    [-84, 10, 52],
    [-20, -34, 62],
    [56, -14, 56],
    [16, 36, 50],
  ].map(([x, y, r]) => shape(oval(x, y, r), '#a9c85a', { depth: 13, shade: 0.35 }));
const stew = () => [both(line('M64 -12q-12 -14 0 -28t0 -26', '#a9c85a', 9, 0.9)), raised(icon('pot-of-food', 92))];
const arm = () => [
  line('M0 0Q-90 -70 -190 -20', dark('#fbfaff', 0.12), 44),
  line('M0 -3Q-90 -74 -186 -24', '#ffffff', 34),
  shape(oval(-206, -14, 25), '#ffcfae', { depth: 8 }),
];
const spoonful = () => [
  at(0, 0, raised(icon('spoon', 130)), { rotate: -90 }),
  at(-38, 36, shape(oval(0, 0, 25, 18), '#8fae3a', { depth: 7 })),
];

// ---------------------------------------------------------------- people

/** At her mouth: what she breathes from. */
const GEAR: Record<string, [IconName, number, number, number]> = {
  '1a': ['blowfish', 96, 74, -40],
  '2a': ['trumpet', 110, 50, -26],
  '3a': ['bucket', 190, 0, -70],
  '4a': ['soccer-ball', 84, 44, -8],
  '5a': ['accordion', 130, 0, 34],
  '6a': ['diving-mask', 130, 0, -54],
  '7a': ['bubble-tea', 96, 46, 0],
  '8a': ['mobile-phone', 76, 66, -40],
};
function diver(): Figure {
  const doll = figure({ ...CAST.lady02, stance: 'stand' });
  for (const [name, [sign, size, x, y]] of Object.entries(GEAR))
    attach(doll, name, at(0, 0, icon(sign, size), { rotate: name === '3a' ? 180 : 0 }), { on: 'head', x, y });
  attach(doll, '9a', at(0, 0, reed(), { scale: 0.9 }), { on: 'head', x: 26, y: -120 });
  attach(doll, '10a', balloon(), { on: 'head', x: 62, y: -140 });
  attach(doll, 'air', at(0, 0, air(7, 13), { scale: 0.6 }), { x: -98, y: -190 });
  return doll;
}
const under = (slots: Clip['slots'], prop = ''): Clip => ({
  time: 1.8,
  loop: true,
  bones: {
    ...swim,
    ...(prop && { armR: { rotation: [0, -40] }, foreR: { rotation: [0, -100, 0.9, -106, 1.8, -100] } }),
  },
  slots: { ...slots, ...bubbling, ...(prop && { [prop]: { alpha: [0, 1] } }) },
});
const breathing = mood('happy', 'up', 'o');
const gear = Object.fromEntries([...Object.keys(GEAR), '9a', '10a'].map((name) => [name, under(breathing, name)]));
const thing = (sign: IconName, size = 112) => piece(() => raised(icon(sign, size)));

export default pictures(
  {
    'texture/pond': backdrop(pond, { w: ROOM_WIDTH }),
    'texture/veil': frame(1000, 900, veil, { scale: 1 }),
    'texture/tool/1': thing('blowfish'),
    'texture/tool/2': thing('trumpet'),
    'texture/tool/3': thing('bucket'),
    'texture/tool/4': thing('soccer-ball', 98),
    'texture/tool/5': thing('accordion'),
    'texture/tool/6': thing('diving-mask'),
    'texture/tool/7': thing('bubble-tea'),
    'texture/tool/8': thing('mobile-phone', 92),
    'texture/ring': piece(() =>
      [-1, 1].map((side) =>
        line(`M${side * 44} -34q${side * 22} 34 0 68M${side * 64} -48q${side * 30} 48 0 96`, '#ffe27a', 8),
      ),
    ),
    'texture/tool/9': piece(() => at(0, 0, reed(), { scale: 0.8 })),
    'texture/reeds': standing(() => [
      at(0, -100, reed(), { scale: 0.8 }),
      at(30, -78, reed(), { scale: 0.6, flip: true }),
    ]),
    'texture/tool/10': standing(balloon),
    'texture/tool/11': piece(shoot),
    'texture/hole': piece(hole),
    'texture/help/1a': piece(() => air(12, 20)),
    'texture/help/3a': piece(() => air(16, 17)),
    'texture/stew': piece(stew),
    'texture/found': piece(() => raised(icon('red-exclamation-mark', 90))),
    'texture/arm': piece(arm),
    'texture/spoon': piece(spoonful),
    'texture/stink': piece(() => [stink(), at(0, -10, raised(icon('dizzy', 130)))]),
  },
  {
    'spine/girl': skeleton(diver, {
      idle: under(mood('wide', 'sad', 'wavy')),
      ...gear,
      win: under(mood('happy', 'up', 'open'), '10a'),
      idle2: { ...under(mood('closed', 'up', 'open')), slots: mood('closed', 'up', 'open') },
      idle3: { ...CLIPS.shiver, bones: { ...CLIPS.shiver.bones, shadow: { scaleX: [0, 0] } } },
    }),
    'spine/chef': skeleton({ ...CAST.chef, holds: undefined, stance: 'carry' }, { idle: 'idle' }),
  },
);
