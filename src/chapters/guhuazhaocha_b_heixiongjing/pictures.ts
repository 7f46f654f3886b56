import { beastHead } from '#art/figures/beasts';
import { type Body, part } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { CLOTHES, type Look } from '#art/figures/clothes';
import { type Figure, figure, type Person, wear } from '#art/figures/figure';
import { doorProp } from '#art/figures/props';
import { icon } from '#art/icons';
import { at, both, box, dark, fade, flat, light, line, oval, raised, rect, shape, times } from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor } from '#art/rooms';
import { bushes, hills, sky, tree, vignette } from '#art/scenery';
import { rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { clothes, face, muscles, shaped, smoke, tools } from '../kinds/choice/art/looks.ts';

const FUR = '#5d4d63';
const SKIN = '#ffcfae';
const WALL = '#ffd98f';
const WOOD = '#b8653f';

// ---------------------------------------------------------------- the place

const home = () => [
  sky('day', { w: ROOM_WIDTH, y: 700, clouds: 3, sun: [350, 190] }),
  hills(640, '#a9dfb8', { w: ROOM_WIDTH, height: 120, seed: 3 }),
  hills(660, '#84cf86', { w: ROOM_WIDTH, height: 70, seed: 5 }),
  onTablets([at(70, 690, tree(330)), at(215, 680, tree(250, { color: '#6cc25a' }))]),
  bushes(706, '#5fb858', { to: 455, size: 70 }),
  roomFloor('grass', '#8ad06a', { y: 690 }),
  onTablets([
    box(338, 180, 560, 520, WALL, { r: 6, depth: 14 }),
    flat(rect(344, 640, 560, 54), dark(WALL, 0.16)),
    times(3, (i) => line(`M${372 + i * 140} ${330 + (i % 2) * 190}h46m-30 16h52`, dark(WALL, 0.16), 5, 0.6)),
    shape(
      'M286 226L372 60H980V226Q960 240 900 226Q870 246 830 226Q800 246 760 226Q730 246 690 226Q660 246 620 226Q590 246 550 226Q520 246 480 226Q450 246 410 226Q370 246 340 226Q310 244 286 226Z',
      '#e8705c',
      { depth: 16 },
    ),
    times(4, (row) => line(`M${330 - row * 8} ${110 + row * 30}H960`, dark('#e8705c', 0.2), 4, 0.5)),
    // steps and a path to the door
    flat('M380 712H560L690 1490H230Z', '#efe0c2'),
    times(11, (i) =>
      flat(oval(468 - i * 2 + (i % 2 ? 1 : -1) * (40 + i * 5), 756 + i * 66, 44 + i * 5, 14 + i * 2), '#d9c6a4', 0.8),
    ),
    box(350, 694, 240, 26, '#d8c6b4', { r: 8, depth: 8 }),
  ]),
  vignette('#7ab8c8', { w: ROOM_WIDTH, strength: 0.3 }),
];
const inside = () => [
  flat(rect(-80, -100, 160, 200), fade('down', '#f7b27a', '#ffdca0')),
  at(-42, -50, raised(icon('framed-picture', 42))),
];
/** Curtains and cross; between them one sees in. */
const glass = () => [
  both(shape('M74 -95H26Q34 -20 58 20Q70 40 74 95Z', '#ff9a8a', { depth: 8 })),
  line(rect(-76, -97, 152, 194, 8), '#ffffff', 16),
  box(-98, 94, 196, 20, '#fff3e0', { r: 8, depth: 6 }),
];
const openDoor = () => [
  box(-104, -414, 208, 414, light(WOOD, 0.35), { r: 8, depth: 8 }),
  flat(rect(-90, -400, 180, 400), fade('down', '#f7b27a', '#ffdca0')),
  flat(rect(-90, -60, 180, 60), '#c98b5c'),
  at(-50, -300, raised(icon('framed-picture', 54))),
  shape('M90 -400L150 -424V14L90 0Z', WOOD, { depth: 8 }),
];
const sign = () => [
  box(-9, -60, 18, 130, '#a86a3c', { r: 5 }),
  box(-92, -120, 184, 66, '#f0b56a', { r: 14, depth: 10 }),
];
const heart = () => [at(0, 0, rays(900, 14)), at(0, 20, raised(icon('red-heart', 560)))];

// ---------------------------------------------------------------- his looks

/** He is slim as soon as he is human; every other figure is worn over that. */
const SLIM: Person['measures'] = { shoulder: 33, chest: 26, waist: 21, hip: 24 };
type Shape = Partial<Body>;
const BEAR: Shape = { shoulder: 36, chest: 43, waist: 48, hip: 38, limb: 14, thigh: 18 };
const FAT: Shape = { shoulder: 35, chest: 44, waist: 68, hip: 58, limb: 13, thigh: 18 };
const ROUND: Shape = { shoulder: 34, chest: 38, waist: 52, hip: 41, thigh: 15 };
const STRONG: Shape = { shoulder: 39, chest: 39, waist: 25, hip: 26, limb: 14 };
const FIRM: Shape = { shoulder: 35, chest: 33, waist: 30, hip: 29 };

const fur = shaped(
  BEAR,
  (b) => CLOTHES.fur(b, { color: FUR }),
  (b) => CLOTHES.gloves(b, { color: FUR }),
  (b) => CLOTHES.shoes(b, { color: dark(FUR, 0.15) }),
);
const torso = (measures: Shape) => shaped(measures, (b) => CLOTHES.singlet(b, { color: '#f6f4ff' }));
const dressed = (measures: Shape, top: Look, trousers: string, kind: 'shirt' | 'jacket' | 'singlet' = 'shirt') =>
  shaped(
    measures,
    (b) => CLOTHES.trousers(b, { color: trousers }),
    (b) => CLOTHES.shoes(b, { color: '#5a3f4a' }),
    (b) => CLOTHES[kind](b, top),
  );
const BLACK: Look = { color: '#3a3550', inner: '#ffffff', trim: '#e8453c' };
const FLOWERS: Look = { color: '#ff8a5c', print: 'flowers', inner: '#ffe27a' };
const PLAIN: Look = { color: '#8fb8d8' };
const black = (measures: Shape) => dressed(measures, BLACK, '#3a3550', 'jacket');
const flowered = (measures: Shape) => dressed(measures, FLOWERS, '#5a9ad0');

const stubble = both(times(6, (i) => flat(oval(8 + i * 6, 0 - i * i * 0.9, 1.6), '#6a5a68', 0.5)));
const HAIR = '#4a3440';
const slice = (x: number) => [
  shape(oval(x, -46, 17), '#8fd05a', { depth: 4 }),
  flat(oval(x, -46, 13), '#e4f7b8'),
  times(5, (i) => flat(oval(x + 6 * Math.cos(i * 1.26), -46 + 6 * Math.sin(i * 1.26), 1.7, 1.7), '#a9cf6a')),
];
const changing: Person = {
  build: 'man',
  man: true,
  measures: SLIM,
  eyes: '#5a3a2a',
  wear: {},
  spare: {
    head1: () => [part('main', 'head', 'head', beastHead('bear', FUR))],
    head2: () => [part('main', 'head', 'head', beastHead('pig', '#ffb0b8'))],
    face1: face(dark(SKIN, 0.12), 'square', stubble),
    face2: face('#fff0e4', 'wide'),
    face3: face('#ffd8bc', 'soft'),
    face4: face(
      '#ff9a86',
      'wide',
      [
        [-38, -20],
        [30, -72],
        [44, -30],
      ].map(([x, y]) => shape(oval(x, y, 10), '#ff6f6a', { depth: 5 })),
    ),
    hair1: { kind: 'hair', style: 'sides', color: HAIR },
    hair2: { kind: 'hair', style: 'tuft', color: HAIR },
    hair3: { kind: 'hair', style: 'bowl', color: HAIR },
    hair4: { kind: 'hair', style: 'bowl', color: '#6a4a3a' },
    hair5: { kind: 'hair', style: 'curls', color: HAIR },
    hair6: { kind: 'hair', style: 'puffs', color: '#c85a3a' },
    hair7: { kind: 'hair', style: 'spiky', color: HAIR },
    hair8: { kind: 'hair', style: 'short', color: HAIR },
    body1: fur,
    body2: torso({}),
    body3: torso(FAT),
    body4: torso(STRONG),
    body5: torso({}), // as slim as the suits that come over it later; the round shirt has its own shape
    body6: torso(FIRM),
    dress1: dressed({}, PLAIN, '#7a7f98'),
    dress2: dressed(FAT, PLAIN, '#7a7f98'),
    dress3: shaped(
      STRONG,
      (b) => CLOTHES.trousers(b, { color: '#7a7f98' }),
      (b) => CLOTHES.shoes(b, { color: '#5a3f4a' }),
      muscles(SKIN),
    ),
    dress4: dressed(FIRM, PLAIN, '#7a7f98'),
    dress11: dressed(ROUND, PLAIN, '#7a7f98'),
    dress5: black({}),
    dress6: black(STRONG),
    dress7: flowered({}),
    dress8: flowered(STRONG),
    dress9: black(FAT),
    dress10: black(FIRM),
    dress12: flowered(FAT),
    dress13: flowered(FIRM),
    gua: () => [part('main', 'face', 'brows', both(slice(25)))],
    ya: () => [part('main', 'head', 'hat', at(0, -150, icon('seedling', 74)))],
  },
};
const changed = (...looks: string[]): Figure => {
  const doll = wear(figure(changing), 'head', false);
  for (const look of looks) wear(doll, look);
  return doll;
};

// ---------------------------------------------------------------- people

const knock: Clip = {
  time: 1.7,
  loop: true,
  bones: {
    face: { x: [0, 8] },
    head: { rotation: [0, 3, 0.8, -2, 1.7, 3] },
    armR: { rotation: [0, -78, 1.05, -78, 1.15, -96, 1.25, -78, 1.35, -96, 1.45, -78, 1.55, -96, 1.7, -78] },
    foreR: { rotation: [0, -34, 1.05, -34, 1.15, -10, 1.25, -34, 1.35, -10, 1.45, -34, 1.55, -10, 1.7, -34] },
  },
};
/** Swings the pan from one side to the other. */
const swing: Clip = {
  time: 0.54,
  loop: true,
  bones: {
    whole: { rotation: [0, 10, 0.2, 10, 0.32, -24, 0.54, 10], x: [0, 10, 0.32, -34, 0.54, 10] },
    head: { rotation: [0, -8, 0.32, 10, 0.54, -8] },
  },
  slots: { eyes: { picture: [0, 'angry'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'teeth'] } },
};
const dizzy: Clip = {
  time: 1,
  loop: true,
  bones: { head: { rotation: [0, -6, 0.5, 6, 1, -6] } },
  slots: { eyes: { picture: [0, 'faint'] }, brows: { picture: [0, 'sad'] }, mouth: { picture: [0, 'wavy'] } },
};
const still: Clip = { time: 0.3, bones: {} };
const rattle: Clip = {
  time: 1.7,
  loop: true,
  bones: { leaf: { x: [0, 0, 1.1, 0, 1.15, 3, 1.2, 0, 1.3, 0, 1.35, 3, 1.4, 0, 1.5, 0, 1.55, 3, 1.6, 0] } },
};
const wife: Character = { ...CAST.lady03, holds: 'cooking' };
const { idle, talk, shiver, win, kissed, wave } = CLIPS;
/** His arms lie on his belly. */
const fat: Clip = {
  ...idle,
  bones: {
    ...idle.bones,
    armL: { rotation: [0, 40, 1.2, 43, 2.4, 40] },
    armR: { rotation: [0, -40, 1.2, -43, 2.4, -40] },
    foreL: { rotation: [0, -22] },
    foreR: { rotation: [0, 22] },
  },
};

export default pictures(
  {
    'texture/home': backdrop(home, { w: ROOM_WIDTH }),
    'texture/inside': frame(148, 190, inside),
    'texture/window': piece(glass),
    'texture/openDoor': standing(openDoor),
    'texture/sign': standing(sign),
    'texture/pot': piece(() => raised(icon('potted-plant', 120))),
    'texture/key': piece(() => raised(icon('key', 76))),
    'texture/mirror': piece(() => raised(icon('mirror', 170))),
    'texture/dizzy': piece(() => [-50, 0, 50].map((x, i) => at(x, i === 1 ? -12 : 6, raised(icon('star', 44))))),
    'texture/bees': piece(() => [
      at(-70, 20, raised(icon('honeybee', 60))),
      at(40, -50, raised(icon('honeybee', 70))),
      at(66, 50, raised(icon('honeybee', 54))),
    ]),
    'texture/can': piece(() => [at(0, 0, raised(icon('shower', 120))), at(-40, 70, icon('sweat-droplets', 60))]),
    'texture/boom': piece(() => raised(icon('collision', 190))),
    'texture/win': piece(heart, { scale: 1 }),
    ...tools({
      '1a': 'razor',
      '1b': 'pill',
      '1c': 'honey-pot',
      '2a': 'chocolate-bar',
      '2b': 'hamburger',
      '2c': 'running-shoe',
      '3a': 'cucumber',
      '3b': 'lipstick',
      '3c': 'honeybee',
      '4a': 'scissors',
      '4b': 'seedling',
      '4c': 'firecracker',
      '5a': clothes({ build: 'man', measures: STRONG, wear: { jacket: BLACK } }),
      '5b': clothes({ build: 'man', measures: STRONG, wear: { shirt: FLOWERS } }),
      '5c': clothes({ build: 'man', measures: BEAR, wear: { fur: { color: FUR } } }, 0.8),
    }),
  },
  {
    'spine/bear': skeleton(() => changed('head1', 'body1'), { idle: knock, idle2: shiver }),
    'spine/changed': skeleton(() => changed('head1', 'body1'), { idle, fat, dizzy }),
    'spine/husband': skeleton(() => changed('face3', 'hair8', 'body4', 'dress6'), { win }),
    'spine/wife': skeleton(wife, { idle, stop: talk, idle2: swing, kissed, point: wave }),
    'spine/door': skeleton(() => doorProp({ color: WOOD, w: 180, h: 400 }), { idle: rattle, stop: still }),
    'spine/smoke': smoke,
  },
);
