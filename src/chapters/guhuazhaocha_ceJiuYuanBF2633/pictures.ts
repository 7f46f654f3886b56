import { CAST } from '#art/figures/cast';
import { bust, draw, figure, type Person } from '#art/figures/figure';
import { standing } from '#art/icons';
import { at, box, dark, flat, GOLD, glow, greyed, line, oval, rect, shape } from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor } from '#art/rooms';
import { bushes, canopy, hills, rock, sky, tree, vignette } from '#art/scenery';
import { backdrop, type Clip, pictures, skeleton } from '#pictures/list';
import { closeUp, closeUpPicture, flash, gatePictures, road, roadBackdrop } from '../kinds/runner/art/road.ts';

const path = () =>
  road({
    ground: ['#ffe2b8', '#f3c58a', '#e0a768'],
    land: ['#d9a8e0', '#a878cc', '#7d57b0'],
    edge: '#8a5a9a',
    step: 130,
    beside: [
      () => tree(250, { color: '#c77ad0', trunk: '#6a4a7a' }),
      () => at(-14, 10, rock(110, 92, { color: '#8a7ab8' })),
      () => at(0, -20, canopy(140, '#e08ac0')),
      () => standing('mushroom', 84),
    ],
    mist: '#ffe9f4',
  });
const wood = () => [
  sky('dusk', { w: ROOM_WIDTH, y: 700 }),
  hills(600, '#b58ad6', { w: ROOM_WIDTH, height: 90 }),
  bushes(690, '#7d5ab0', { to: ROOM_WIDTH, size: 130 }),
  roomFloor('grass', '#8a78c8', { y: 640 }),
  onTablets([
    [60, 700].map((x, i) => at(x, 780 + i * 30, tree(430, { color: '#6a4aa8', trunk: '#4a3a6a' }))),
    at(375, 690, [
      shape('M-150 0Q-160 -210 0 -220Q160 -210 150 0Z', '#6a5a88', { depth: 14 }),
      flat('M-100 0Q-104 -150 0 -156Q104 -150 100 0Z', '#2b1f4a'),
    ]),
    at(375, 1010, glow(330, { color: '#ffd0a0', strength: 0.4, ry: 130 })),
  ]),
  vignette('#4a3a8a', { w: ROOM_WIDTH }),
];

const { hair, trousers, jacket, goggles } = CAST.lady04.wear!;
const GIRL: Person = { ...CAST.lady04, stance: 'stand' };
const boots = { cut: 'boot', color: '#e8392f' } as const;
const plain = { hair, trousers, shoes: { color: '#8a93b0' } };
/** From a girl in her pyjamas to a heroine with wings. */
const LOOKS: Person['wear'][] = [
  { ...plain, shirt: { color: '#bfe0ff', print: 'dots' } },
  { ...plain, shirt: { color: '#bfe0ff', print: 'dots' }, gloves: { color: '#e8453c' } },
  { ...plain, jacket, gloves: { color: '#e8453c' }, shoes: boots },
  { ...plain, jacket, goggles, gloves: { color: '#e8453c' }, shoes: boots, scarf: { color: '#ffc83d' } },
  { ...plain, armour: {}, gloves: { color: '#e8453c' }, shoes: boots },
  { ...plain, armour: {}, gloves: { color: GOLD }, shoes: boots, cape: { color: '#e8453c' } },
  {
    ...plain,
    armour: { color: '#ffd86a', trim: '#e8453c' },
    gloves: { color: GOLD },
    shoes: boots,
    cape: { color: '#7a3fd0' },
    tiara: { color: GOLD },
  },
  {
    ...plain,
    armour: { color: '#ffe27a', trim: '#ff5a8a' },
    gloves: { color: GOLD },
    shoes: { cut: 'boot', color: GOLD },
    wings: {},
    tiara: { color: GOLD },
  },
];

const dumbbell = () => [
  line('M-30 12L30 -12', '#8f9ab8', 12),
  [-1, 1].map((k) =>
    at(
      k * 36,
      -k * 14,
      [box(-9, -28, 18, 56, '#4a5578', { r: 6 }), box(k * 12 - 6, -20, 12, 40, '#6a78a8', { r: 5, depth: 4 })],
      { rotate: -22 },
    ),
  ),
];
const portrait = () => [
  box(-40, -46, 80, 92, '#4a3a55', { r: 8 }),
  flat(rect(-30, -36, 60, 72, 4), '#e8e4f0'),
  greyed(at(0, 34, bust(figure({ ...CAST.hero, holds: undefined }), 62))),
];
const laughing = () =>
  closeUp(
    [
      at(-130, 560, draw(figure(CAST.ogre), { clip: 'win', t: 0.3 }), { scale: 3.4 }),
      at(190, 700, draw(figure({ ...CAST.boss07, holds: undefined }), { clip: 'win', t: 0.3 }), { scale: 2.8 }),
      flat(oval(0, 860, 700, 130), dark('#3b2266', 0.4)),
    ],
    '#7a3f9a',
  );

const [walk, win] = ['walk', 'win'] as const;
/** A kick to the left and a punch to the right, both at 1.2 s. */
const strike: Clip = {
  time: 1.8,
  bones: {
    whole: { rotation: [0, 0, 0.5, -5, 1.05, -7, 1.2, 12, 1.5, 10, 1.8, 0], y: [0, 0, 0.9, 8, 1.2, -10, 1.8, 0] },
    legL: { rotation: [0, 0, 1.05, -8, 1.2, 84, 1.5, 80, 1.8, 0] },
    shinL: { rotation: [0, 0, 1.05, 60, 1.2, 0, 1.8, 0] },
    armR: { rotation: [0, 0, 0.6, 20, 1.05, 24, 1.2, -96, 1.5, -92, 1.8, 0] },
    foreR: { rotation: [0, 0, 0.6, -120, 1.05, -130, 1.2, 0, 1.8, 0] },
    armL: { rotation: [0, 0, 0.6, 30, 1.8, 10] },
    foreL: { rotation: [0, 0, 0.6, -110, 1.5, -110, 1.8, 0] },
  },
  slots: { eyes: { picture: [0, 'angry'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'teeth'] } },
};
export default pictures(
  {
    'texture/path': roadBackdrop(path),
    'texture/wood': backdrop(wood, { w: ROOM_WIDTH }),
    'texture/face': closeUpPicture(laughing),
    ...gatePictures(['syringe', dumbbell, 'boxing-glove', 'mushroom', 'microbe', portrait], 3, {
      1: 'flexed-biceps',
      2: 'wilted-flower',
      3: 'steaming-bowl',
      4: 'egg',
      5: 'high-voltage',
      6: 'snail',
      7: 'boxing-glove',
      8: 'bed',
      9: 'shield',
      10: 'baby-bottle',
      11: 'crossed-swords',
      12: 'lollipop',
      13: 'crown',
      14: 'balloon',
    }),
  },
  {
    ...Object.fromEntries(
      LOOKS.map((wear, i) => [
        `spine/look${i + 1}`,
        skeleton({ ...GIRL, wear }, { walk, win, strike, idle: 'idle', cry: 'cry' }),
      ]),
    ),
    'spine/boy': skeleton({ ...CAST.hero, holds: undefined }, { idle: 'shiver', cry: 'cry', win }),
    'spine/guai1': skeleton(CAST.ogre, { angry: 'angry', win }),
    'spine/guai2': skeleton({ ...CAST.boss07, holds: undefined }, { angry: 'angry', win }),
    'spine/flash': flash,
  },
);
