import { attach } from '#art/figures/attach';
import { draw as drawn, type Figure, figure, type Person } from '#art/figures/figure';
import { door, frame as windowFrame } from '#art/furniture';
import { icon, standing as standingIcon } from '#art/icons';
import { at, box, dark, fade, flat, glow, line, oval, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { hills, sky } from '#art/scenery';
import { rays } from '#art/signs';
import { backdrop, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing, HAPPY } from '../kinds/dragtarget/art/faces.ts';
import { BREATHING, back, CARE, HURT, mishap, shiningBack, TOOL_ART } from './art/back.ts';

const WOOD = '#d59a5b';
const HUSBAND: Person = {
  build: 'man',
  man: true,
  eyes: '#5a3a1a',
  skin: 'tan',
  wear: {
    hair: { style: 'short', color: '#4a3550' },
    shirt: { color: '#ffffff', trim: '#b8d8f5' },
    trousers: { color: '#5f9af0', long: 0.4 },
  },
};
const WIFE: Person = {
  build: 'woman',
  eyes: '#7a4327',
  lips: '#d8335a',
  wear: {
    hair: { style: 'ponytail', color: '#8a4a2b' },
    robe: { color: '#ff9fb8', trim: '#ffffff', inner: '#fff0f4', long: 0.6 },
    shoes: { color: '#ff7d9a' },
  },
};

const shell = {
  back: roomWall('tiles', '#b9ead8', { size: 62 }),
  ground: roomFloor('tiles', '#eaf6f2', { second: '#cdeae0' }),
  side: '#8fcdb8',
  ceiling: '#f2fdf8',
  skirting: '#f9fffc',
  shade: ['#5fa08f', 0.35] as [string, number],
};
const view = () => [sky('day', { y: 700, clouds: 3 }), hills(560, '#a9dfb8', { height: 120 })];
const bathroom = () =>
  room(shell, [
    at(410, 400, windowFrame(170, 150, { view: view() })),
    at(640, 330, [
      line('M-60 0H60', '#e8eef8', 8),
      box(-40, -4, 36, 96, '#ff9fb0', { r: 6, depth: 5 }),
      box(8, -4, 36, 76, '#ffd36a', { r: 6, depth: 5 }),
    ]),
    at(600, 750, standingIcon('bathtub', 250)),
    at(330, 735, standingIcon('potted-plant', 96)),
    at(120, 1090, standingIcon('baby-chick', 64)),
    flat(oval(370, 960, 270, 60), '#9fd8f2', 0.45),
  ]);
const open = () => [
  box(-82, -326, 164, 326, '#ffffff', { r: 10, depth: 10 }),
  flat(rect(-66, -310, 132, 310), fade('down', '#ffe2a8', '#fff6dc')),
  shape('M-66 -310L-128 -338V24L-66 0Z', '#c98b52', { depth: 9 }),
  flat(oval(-114, -150, 7), '#ffc83d'),
];
const closeUp = () =>
  room({ ...shell, back: roomWall('tiles', '#b9ead8', { size: 118 }) }, [
    at(130, 420, windowFrame(190, 170, { view: view() })),
  ]);
const tub = () => [
  shape('M-500 -50Q0 30 500 -50V600H-500Z', WOOD, { depth: 16 }),
  times(17, (i) => line(`M${-464 + i * 58} -20V596`, dark(WOOD, 0.14), 5)),
  line('M-498 58Q0 132 498 58', '#f0c860', 18),
  times(26, (i) => {
    const x = -488 + i * 39;
    return flat(oval(x, -46 + 36 * (1 - (x / 480) ** 2) - (i % 3) * 9, 34 + (i % 4) * 6), '#ffffff');
  }),
];

/** He shakes himself like a wet dog. */
const shaking = (): Figure => {
  const doll = figure(HUSBAND);
  for (const [i, x] of [-30, 10, 40].entries())
    attach(doll, `mud${i}`, shape(oval(0, 0, 26, 20), '#8a6248', { depth: 6 }), { x, y: -180 });
  return doll;
};
const flung = (by: number): Clip['slots'] =>
  Object.fromEntries([0, 1, 2].map((i) => [`mud${i}`, { alpha: [0, 0, 0.2, 0, 0.25, 1, by, 1, by + 0.2, 0] }]));
const shake: Clip = {
  time: 1.8,
  bones: {
    whole: { rotation: [0, 0, 0.2, -9, 0.35, 9, 0.5, -9, 0.65, 9, 0.8, -9, 0.95, 9, 1.1, 0] },
    ...Object.fromEntries(
      [0, 1, 2].map((i) => [
        `mud${i}`,
        { x: [0, 0, 0.2, 0, 0.7, -200 - i * 40], y: [0, 0, 0.2, 0, 0.45, -90 - i * 30, 0.7, -20 + i * 30] },
      ]),
    ),
  },
  slots: { eyes: { picture: [0, 'pain'] }, mouth: { picture: [0, 'teeth'] }, ...flung(0.7) },
  events: [[0.5, 'attack']],
};
const away: Clip = {
  time: 1.4,
  bones: { whole: { x: [0, 0, 1.4, -620], y: [0, 0, 0.7, -420, 1.4, -780], rotation: [0, 0, 1.4, -900] } },
  slots: { eyes: { picture: [0, 'pain'] }, mouth: { picture: [0, 'open'] }, shadow: { alpha: [0, 1, 0.5, 0] } },
};
/** His back shines so much that she wears dark glasses. */
const couple = () => [
  at(95, -200, [glow(440, { color: '#fff2a0', strength: 1 }), rays(1100, 16), rays(700, 16)]),
  at(95, -190, [shiningBack(), glow(230, { color: '#ffffff', strength: 0.9 })], { scale: 0.6 }),
  at(95, 0, [
    shape('M-200 -96H200L176 44Q0 70 -176 44Z', WOOD, { depth: 14 }),
    times(7, (i) => line(`M${-150 + i * 50} -90L${-132 + i * 44} 48`, dark(WOOD, 0.14), 4)),
    line('M-194 -50Q0 -26 194 -50M-184 14Q0 40 184 14', '#f0c860', 12),
    times(11, (i) => flat(oval(-190 + i * 38, -98 + (i % 3) * 5, 28 + (i % 3) * 5), '#ffffff')),
  ]),
  at(-165, 30, drawn(figure({ ...WIFE, wear: { ...WIFE.wear, shades: {} } }), { clip: 'win', t: 0.8 }), {
    scale: 1.35,
  }),
  at(268, -440, icon('red-heart', 84)),
];

export default pictures(
  {
    'texture/bathroom': backdrop(bathroom, { w: ROOM_WIDTH }),
    'texture/closeUp': backdrop(closeUp, { w: ROOM_WIDTH }),
    'texture/doorClose': standing(() => door(132, 310, { color: '#c98b52' })),
    'texture/doorOpen': standing(open),
    'texture/tub': standing(tub, { scale: 1 }),
    'texture/couple': standing(couple),
    'texture/cuo': piece(() => icon('cross-mark', 300)),
    ...Object.fromEntries(
      Object.entries(TOOL_ART).map(([tile, art]) => [
        `texture/tools/${tile}`,
        piece(() => at(0, 0, art(), { scale: 0.42 })),
      ]),
    ),
  },
  {
    'spine/husband': skeleton(HUSBAND, { bodyIdle: breathing({}) }),
    'spine/shaking': skeleton(shaking, { idle: shake }, { idle: '' }),
    'spine/wife': skeleton(WIFE, { bodyIdle: breathing({}, HAPPY), ani_nvFei: away }),
    'spine/back': skeleton(back, { idle: BREATHING, ...CARE }, { scale: 1.5 }),
    'spine/mishap': skeleton(mishap, HURT, { idle: '', scale: 1.5 }),
  },
);
