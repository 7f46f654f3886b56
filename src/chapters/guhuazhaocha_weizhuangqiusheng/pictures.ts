import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { bust, draw, type Figure, figure, type Person } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  box,
  dark,
  fade,
  flat,
  floorShadow,
  glow,
  light,
  line,
  mirrored,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomWall } from '#art/rooms';
import { bushes, canopy, hills, sky, tree, vignette } from '#art/scenery';
import { backdrop, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { washing } from '../kinds/tool/art/tub.ts';

// ---------------------------------------------------------------- the hillside

const GRASS = '#7cc46a';
const slope = () => [
  sky('dusk', { w: ROOM_WIDTH, y: 640, clouds: 3 }),
  hills(470, '#c98fb8', { w: ROOM_WIDTH, height: 120, seed: 3 }),
  hills(520, '#8fae8a', { w: ROOM_WIDTH, height: 90, seed: 8 }),
  onTablets([
    at(470, 478, tree(150, { color: '#6fae6a' })),
    at(560, 486, tree(190, { color: '#5f9f66' })),
    shape('M-160 640Q160 470 380 480T920 350V1500H-160Z', fade('down', light(GRASS, 0.2), GRASS, dark(GRASS, 0.15)), {
      depth: 26,
    }),
    // the way that he walks
    shape(
      'M60 1520Q100 1421 150 1330Q260 1130 420 1040T930 790L960 900Q560 1050 460 1140T330 1360Q312 1438 300 1520Z',
      '#e3c48a',
      { depth: 10 },
    ),
    times(24, (i) =>
      at(
        30 + ((i * 137) % 700),
        640 + ((i * 211) % 660),
        flat('M-5 0Q-5 -16 -14 -28Q-2 -20 3 0ZM-2 0Q4 -16 16 -26Q11 -12 5 0Z', '#b4e08a', 0.7),
      ),
    ),
  ]),
  bushes(585, '#5fa85c', { to: 315, size: 80 }),
  onTablets([at(66, 620, tree(360, { color: '#58a85a' }))]),
  vignette('#5a3f8a', { w: ROOM_WIDTH, strength: 0.3 }),
];
const EARTH = '#a8754a';
const hole = () => [flat(oval(0, 0, 128, 34), '#5a3a3f')];
/** The near rim. It hides the lower half of people in the hole. */
const rim = () => [
  shape('M-150 6Q-138 -22 -112 -8Q-60 30 0 30T112 -8Q138 -22 150 6Q170 70 130 92T0 112T-130 92T-150 6Z', EARTH, {
    depth: 18,
  }),
  [-96, -40, 30, 92].map((x, i) => flat(oval(x, 56 + (i % 2) * 18, 11, 7), dark(EARTH, 0.2), 0.7)),
];
const grave = () => [
  floorShadow(170),
  shape('M-84 4Q-70 -56 0 -60T84 4Q0 22 -84 4Z', EARTH, { depth: 14 }),
  at(-22, -58, icon('bone', 62), { rotate: -20 }),
  at(34, -50, icon('poultry-leg', 66)),
];
const shovel = () => [
  line('M34 -70L-16 16', '#c98b52', 14),
  line('M16 -78L52 -58', '#e8a05a', 15),
  shape('M-32 -2L2 18L-18 62Q-50 62 -58 40Z', '#b9c3da', { depth: 9 }),
];
const radish = () => [
  at(0, 26, [
    shape(mirrored('0,-30 30,-22 24,20 4,52 0,54'), '#ff8fa8', { depth: 9 }),
    flat(mirrored('0,38 8,36 0,60'), '#ffffff'),
  ]),
  at(0, -34, icon('leafy-green', 84)),
];
const leaves = () => [flat(oval(0, 36, 54, 14), dark(EARTH, 0.1)), at(0, 0, icon('leafy-green', 96))];

// ---------------------------------------------------------------- what she pretends to be

const petals = () => ring(14, shape(oval(0, -86, 18, 40), '#ffc83d', { depth: 7 }));
const pot = () => [
  shape(mirrored('0,-38 62,-38! 48,70 0,74'), '#e0784a', { depth: 13 }),
  box(-74, -56, 148, 30, light('#e0784a', 0.15), { r: 10, depth: 9 }),
];
const snow = (r: number) => shape(oval(0, 0, r), '#f6f8ff', { depth: 16, shade: 0.3 });
const scarecrow = () => [
  line('M-130 0H130', '#a8693a', 15),
  at(-112, -36, icon('blackbird', 74)),
  line('M0 -40V140', '#a8693a', 15),
];
const lantern = () => [glow(150, { color: '#ffb84d', strength: 0.7 }), icon('red-paper-lantern', 120)];
const clod = () => [shape(mirrored('0,-26 74,-20 92,14 0,30'), EARTH, { depth: 11 })];

const GIRL = { ...CAST.lady10, holds: undefined };
const HERSELF = figure(GIRL)
  .slots.map(({ name }) => name)
  .filter((name) => !['shadow', 'fx', 'zui'].includes(name));
function hidden(): Figure {
  const doll = figure(GIRL);
  const head = (name: string, y: number, art: Art, behind = false) =>
    attach(doll, name, art, { on: 'head', y, behind });
  const chest = (name: string, art: Art, behind = false) => attach(doll, name, art, { y: -128, behind });
  attach(doll, 'ganzi', at(0, 0, icon('herb', 74), { rotate: 12 }), { on: 'handR', alpha: 1 });
  attach(doll, '1', at(0, 0, icon('moai', 250)), { y: -196 });
  head('2', -52, petals(), true);
  chest('3_1', pot());
  head('3_2', -60, canopy(250, '#6cc25a'), true);
  chest('4_1', at(0, 0, [snow(74), [-24, 4, 32].map((y) => flat(oval(0, y, 7), '#4a3f5c'))]));
  head('4_2', -142, icon('top-hat', 112));
  head('5_1', -104, at(0, 0, icon('womans-hat', 176)));
  attach(doll, '5_2', scarecrow(), { y: -150, behind: true });
  head('6_1', -58, icon('cow-face', 178));
  chest('6_2', icon('bell', 62));
  head('7_1', -112, [
    shape(mirrored('0,-86 66,-74 112,-18 94,14 0,18'), '#e8453c', { depth: 15 }),
    [
      [-52, -20, 15],
      [8, -50, 18],
      [60, -16, 13],
    ].map(([x, y, r]) => flat(oval(x, y, r, r * 0.8), '#fff6e3')),
  ]);
  attach(doll, '7_2', both(90), { y: -130, behind: true });
  head('8_1', -136, icon('leafy-green', 170));
  chest('8_2', clod());
  head('10', -150, lantern());
  head('11_2', -140, icon('bell', 120));
  head('11_1', -196, icon('red-exclamation-mark', 78));
  attach(doll, '2_body', draw(figure(GIRL), { clip: 'win', t: 0.3 }));
  attach(doll, '2_ganzi', at(0, 0, icon('herb', 74)), { x: 70, y: -200 });
  return doll;
}
const both = (x: number): Art => [-x, x].map((side) => at(side, 0, icon('mushroom', 78)));
const sits: Clip = {
  time: 2,
  loop: true,
  bones: {
    shadow: { scaleX: [0, 0] },
    head: { rotation: [0, -3, 1, 3, 2, -3] },
    armR: { rotation: [0, -70] },
    foreR: { rotation: [0, -70] },
  },
  slots: {
    eyes: { picture: [0, 'open', 0.6, 'wide', 1.4, 'open'] },
    brows: { picture: [0, 'sad'] },
    mouth: { picture: [0, 'wavy'] },
  },
};

// ---------------------------------------------------------------- the thief

/** His red shoes make him recognizable in the hole. */
const THIEF: Person = {
  ...CAST.butcher,
  holds: undefined,
  stance: 'stand',
  wear: { ...CAST.butcher.wear, shoes: { color: '#e8453c', cut: 'boot', trim: '#ffffff' } },
};
const thief = (): Figure => {
  const doll = figure(THIEF);
  attach(doll, 'wonders', icon('red-question-mark', 84), { on: 'head', x: 6, y: -158 });
  attach(doll, 'watches', icon('eyes', 104), { on: 'head', y: -162 });
  attach(doll, 'shovel', shovel(), { x: 62, y: -110 });
  return doll;
};
const dig: Clip = {
  time: 0.9,
  loop: true,
  bones: {
    torso: { rotation: [0, 4, 0.35, 16, 0.9, 4] },
    shovel: { y: [0, -24, 0.35, 26, 0.9, -24], rotation: [0, -10, 0.35, 12, 0.9, -10] },
    armR: { rotation: [0, -50, 0.35, -20, 0.9, -50] },
    armL: { rotation: [0, -40, 0.35, -20, 0.9, -40] },
  },
  slots: { ...mood('happy', 'angry', 'smile'), shovel: { alpha: [0, 1] } },
};
const turns: Clip = {
  time: 0.5,
  loop: true,
  bones: { face: { x: [0, 0, 0.25, -12, 0.5, -12] }, head: { rotation: [0, 0, 0.25, -8, 0.5, -8] } },
  slots: { ...mood('open', 'up', 'small'), wonders: { alpha: [0, 1] } },
};
const watches: Clip = {
  time: 0.8,
  loop: true,
  bones: {
    face: { x: [0, -14, 0.4, -6, 0.8, -14], y: [0, -4] },
    head: { rotation: [0, -9, 0.4, -4, 0.8, -9] },
    armR: { rotation: [0, -96] },
    foreR: { rotation: [0, -116] },
    watches: { scaleX: [0, 1, 0.4, 1.16, 0.8, 1], scaleY: [0, 1, 0.4, 1.16, 0.8, 1] },
  },
  slots: { ...mood('wide', 'angry', 'teeth'), watches: { alpha: [0, 1] } },
};

// ---------------------------------------------------------------- the kitchen

const plates = (n: number) =>
  times(n, (i) => shape(oval(0, -i * 17, 78, 22), i % 2 ? '#ffffff' : '#dff0ff', { depth: 9 }));
const kitchen = () => [
  roomWall('tiles', '#8fd0e8', { y: 1500, size: 90 }),
  onTablets([
    at(375, 640, [glow(420, { color: '#fffbe0', strength: 0.5 })]),
    at(375, 980, bust(figure({ ...GIRL, stance: 'stand' }), 640, { clip: 'cry', t: 0.2 })),
    box(-165, 940, 1080, 600, '#c98b6a', { r: 20, depth: 20 }),
    flat(oval(375, 1010, 300, 60), '#6f86a8'),
    flat(oval(375, 1002, 270, 46), '#bfeaff'),
    times(11, (i) => shape(oval(140 + i * 47, 990 + (i % 3) * 12, 34), '#ffffff', { depth: 9, shade: 0.25 })),
    at(110, 950, plates(13)),
    at(650, 950, plates(9)),
  ]),
];
const handful = () => [
  at(0, 20, plates(7)),
  line('M230 60Q150 20 96 0', '#ff6b5e', 66),
  shape(oval(84, -6, 38), '#eeb083', { depth: 12 }),
];
const plate = () => [shape(oval(0, 0, 62, 52), '#ffffff', { depth: 10 }), flat(oval(0, 0, 42, 34), '#dff0ff')];

const phone = () => [
  box(-31, -50, 62, 100, '#4a4468', { r: 13, depth: 8 }),
  flat(rect(-24, -40, 48, 78, 6), fade('down', '#d8f6ff', '#8fdcff')),
  at(0, 0, [shape(oval(0, 0, 18), '#3fc46a', { depth: 4 }), line('M-7 -8Q-9 8 8 8M-9 -8h5M8 4v6', '#ffffff', 5)]),
];
const legs = () =>
  at(
    0,
    -140,
    draw(figure(THIEF), {
      only: ({ bone }) => /^(leg|shin)/.test(bone),
    }),
    { rotate: 180, scale: 1.4 },
  );

const thing = (sign: IconName, size = 112) => piece(() => raised(icon(sign, size)));

export default pictures(
  {
    'texture/slope': backdrop(slope, { w: ROOM_WIDTH }),
    'texture/hole': piece(hole),
    'texture/rim': standing(rim),
    'texture/legs': standing(legs),
    'texture/grave': standing(grave),
    'texture/tool/1': thing('moai'),
    'texture/tool/2': thing('sunflower'),
    'texture/bee': piece(() => raised(icon('honeybee', 46))),
    'texture/tool/3': thing('potted-plant', 124),
    'texture/tool/4': thing('snowman-without-snow', 118),
    'texture/tool/5': thing('womans-hat'),
    'texture/tool/6': thing('cow-face'),
    'texture/tool/7': thing('mushroom', 96),
    'texture/tool/8': piece(radish),
    'texture/leaves': piece(leaves),
    'texture/tool/9': piece(shovel),
    'texture/tool/10': thing('red-paper-lantern'),
    'texture/lantern': piece(() => [
      glow(96, { color: '#ffb84d', strength: 0.9 }),
      raised(icon('red-paper-lantern', 112)),
    ]),
    'texture/tool/11': thing('bell', 96),
    'texture/tool/phone': piece(phone),
    'texture/ringing': piece(() => [
      [-1, 1].map((side) =>
        line(`M${side * 50} -34q${side * 22} 34 0 68M${side * 72} -48q${side * 30} 48 0 96`, '#ffe27a', 9),
      ),
      phone(),
    ]),
    'texture/kitchen': backdrop(kitchen, { w: ROOM_WIDTH }),
    'texture/more': piece(handful),
    'texture/suds': piece(() => washing(GIRL, plate(), [plates(13), plates(21)])),
  },
  {
    'spine/girl': skeleton(hidden, { idle: sits }, { slots: { body1: HERSELF } }),
    'spine/killer': skeleton(thief, {
      dig,
      move: 'walk',
      idle: 'idle',
      idle2: watches,
      idle3: 'talk',
      idle4: 'angry',
      idle5: watches,
      idle6: turns,
    }),
  },
);
