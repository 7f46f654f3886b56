import { type Body, type Part, part } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { mirrored } from '#art/figures/clips';
import { CLOTHES, type Look } from '#art/figures/clothes';
import { EFFECTS } from '#art/figures/effects';
import { draw, type Figure, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { icon, standing as iconStanding } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clipped,
  dark,
  fade,
  flat,
  floorShadow,
  glow,
  join,
  light,
  line,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor } from '#art/rooms';
import { bushes, cloud, hills, sky, tree, vignette } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { clothes, face, muscles, only, shaped, skin, smoke, tools } from '../kinds/choice/art/looks.ts';

const SIZE = 1.5;
const PINK = '#ffb0b8';
const SKIN = '#ffcfae';
const WOOD = '#b8743f';
const INSIDE = '#5a3a3f';

// ---------------------------------------------------------------- the yard

const planks = (x: number, y: number, w: number, h: number, color: string) => [
  box(x, y, w, h, color, { r: 8, depth: 10 }),
  times(Math.round(w / 40) - 1, (i) => line(`M${x + (i + 1) * 40} ${y + 8}V${y + h - 8}`, dark(color, 0.25), 4, 0.6)),
];
const yard = () => [
  sky('night', { w: ROOM_WIDTH, y: 660, clouds: 3, sun: [2125, 0] }),
  hills(620, '#34549a', { w: ROOM_WIDTH, height: 110, seed: 3 }),
  onTablets([at(70, 660, tree(330, { color: '#3a7a70' })), at(700, 670, tree(360, { color: '#3f8274' }))]),
  bushes(670, '#3a7a6a', { to: ROOM_WIDTH, size: 80 }),
  roomFloor('grass', '#5a9a6a', { y: 655 }),
  onTablets([
    flat(oval(355, 770, 250, 50), '#8a6a5a', 0.4),
    planks(225, 440, 260, 300, WOOD),
    flat(rect(275, 500, 160, 240, 6), fade('down', INSIDE, dark(INSIDE, 0.3))),
    shape('M190 450L240 350H470L520 450Z', '#d6604c', { depth: 14 }),
    times(3, (i) => line(`M${228 - i * 12} ${378 + i * 26}H${482 + i * 12}`, '#a8403a', 4, 0.5)),
    at(355, 485, [box(-60, -24, 120, 48, '#f0c07a', { r: 10, depth: 6 }), at(0, 0, raised(icon('poultry-leg', 40)))]),
    at(655, 860, iconStanding('wood', 120)),
  ]),
  vignette('#1f2a6a', { w: ROOM_WIDTH, strength: 0.4 }),
];
const doorLeaf = () => [
  planks(-82, -168, 164, 168, '#d29a5c'),
  line('M-70 -24L70 -146', dark('#d29a5c', 0.25), 14),
  box(48, -96, 18, 26, '#ffc83d', { r: 8 }),
];
const CLOTH = '#d8b07a';
const sackArt = (h: number): Art => [
  shape(
    `M-58 0Q-84 ${-h * 0.5} -34 ${-h * 0.84}L-46 ${-h}Q0 ${-h * 0.9} 46 ${-h}L34 ${-h * 0.84}Q84 ${-h * 0.5} 58 0Q0 16 -58 0Z`,
    CLOTH,
    { depth: 14 },
  ),
  line(`M-34 ${-h * 0.83}Q0 ${-h * 0.78} 34 ${-h * 0.83}`, '#e8453c', 9),
  at(-10, -h * 0.4, [
    box(-26, -24, 52, 46, light(CLOTH, 0.3), { r: 6, depth: 4 }),
    line('M-18 -16L18 14M18 -16L-18 14', dark(CLOTH, 0.3), 4),
  ]),
];
const moon = () => [glow(210, { color: '#ffe9a3', strength: 0.7 }), at(0, 0, raised(icon('full-moon-face', 210)))];
const scissors = () => at(0, 0, raised(icon('scissors', 120)));
const rake = (): Art => [
  box(-200, -9, 310, 18, '#a8662f', { r: 8 }),
  [-150, 60].map((x) => box(x, -12, 26, 24, '#ffc83d', { r: 6, depth: 4 })),
  times(5, (i) =>
    shape(
      `M112 ${-86 + i * 38}Q168 ${-92 + i * 38} 176 ${-50 + i * 38}Q154 ${-74 + i * 38} 112 ${-70 + i * 38}Z`,
      '#8fa3c8',
      { depth: 5 },
    ),
  ),
  box(98, -92, 28, 184, '#ffc83d', { r: 12, depth: 10 }),
  shape(oval(112, 0, 22), '#e8453c', { depth: 8 }),
];
const heaven = () => [
  flat(rect(0, -150, ROOM_WIDTH, 1634), fade('down', '#6ab8ff', '#ffd0e0', '#fff0c8')),
  onTablets([
    at(375, 620, ring(14, flat('M-30 -160L0 -1000L30 -160Z', '#ffffff', 0.35))),
    [
      [-70, 960, 300],
      [830, 960, 320],
      [120, 930, 330],
      [630, 950, 340],
      [375, 980, 420],
      [90, 420, 190],
      [650, 380, 200],
    ].map(([x, y, w]) => at(x, y, cloud(w))),
  ]),
  flat(rect(0, 930, ROOM_WIDTH, 560), fade('down', '#ffffff00', '#ffffff', '#ffe6ee', '#ffc9dc')),
  onTablets([
    [
      [-60, 1130, 380],
      [300, 1170, 460],
      [690, 1140, 420],
      [110, 1330, 460],
      [560, 1350, 520],
      [880, 1320, 380],
    ].map(([x, y, w]) => at(x, y, cloud(w))),
  ]),
];

// ---------------------------------------------------------------- the pig

const PIG: Person = {
  build: 'man',
  beast: 'pig',
  skin: PINK,
  measures: { waist: 38, hip: 34, chest: 34 },
  wear: { shirt: { color: '#8fb8d8' }, trousers: { color: '#6a6f98' }, shoes: { color: '#5a3f4a' } },
};
const pig = (clip: 'shiver' | 'idle' | 'faint', t = 0.1) => at(0, 0, draw(figure(PIG), { clip, t }), { scale: SIZE });
const ropes = [-150, -176, -202].map((y) => [
  line(`M-66 ${y}Q0 ${y + 16} 66 ${y}`, '#e8c88a', 13),
  line(`M-60 ${y + 3}Q0 ${y + 18} 60 ${y + 3}`, '#b88a4a', 4, 0.7),
]);
const tied = () => [box(-16, -470, 32, 474, WOOD, { r: 10 }), pig('shiver'), ropes];
const sooty = () => [
  at(
    0,
    0,
    draw(figure({ ...PIG, skin: '#5a4a58', wear: { shirt: { color: '#4f5468' }, trousers: { color: '#3f4258' } } }), {
      clip: 'shiver',
      t: 0.1,
    }),
    { scale: SIZE },
  ),
  ropes,
  at(-60, -480, cloud(90, '#8a86a0')),
  at(50, -510, cloud(110, '#a09cb5')),
];

const SLIM: Person['measures'] = { shoulder: 32, chest: 28, waist: 23, hip: 25 };
type Shape = Partial<Body>;
const STRONG: Shape = { shoulder: 39, chest: 39, waist: 27, hip: 27, limb: 14 };
const FAT: Shape = { shoulder: 35, chest: 40, waist: 46, hip: 36, limb: 12 };
const dressed = (measures: Shape, top: Look, trousers: string) =>
  shaped(
    measures,
    (b) => CLOTHES.trousers(b, { color: trousers }),
    (b) => CLOTHES.shoes(b, { color: '#5a3f4a' }),
    (b) => CLOTHES.shirt(b, top),
  );
const gown = (color: string, trim: string) =>
  shaped(
    {},
    (b) => CLOTHES.robe(b, { color, trim }),
    (b) => CLOTHES.shoes(b, { color: trim }),
  );
const snout = [
  shape(oval(0, -29, 17, 12), '#ff9fb0', { depth: 5 }),
  both(flat(oval(6, -29, 2.6, 4.4), '#8e3a5c')),
  both(shape('M28 -101L63 -132L55 -74Z', '#ff9fb0', { depth: 5 })),
];
const blush = both(flat(oval(40, -24, 15, 9), '#ff6f8e', 0.6));
const ink = [
  flat(oval(-34, -66, 20, 13), '#2f2a45', 0.85),
  flat(oval(40, -20, 17, 12), '#2f2a45', 0.85),
  line('M-50 -20L-20 -14M10 -88L34 -84', '#2f2a45', 7, 0.85),
];
const BLACK = '#2f2730';
const blast = (more: Art) => (): Part[] => [
  part('main', 'head', 'hat', [
    ring(0, ''),
    times(9, (i) => at(0, -88, shape('M-15 -20L0 -76L15 -20Z', BLACK, { depth: 4 }), { rotate: -80 + i * 20 })),
    more,
  ]),
];
const warrior: Person['wear'] = { armour: {}, cape: {} };
const player: Person = {
  build: 'man',
  man: true,
  measures: SLIM,
  eyes: '#5a3a2a',
  wear: {},
  spare: {
    head1: face(SKIN, 'wide', snout),
    head2: face('#ffd8c4', 'soft', [snout, blush]),
    head3: face('#fff0e4', 'square'),
    head4: face('#fff0ea', 'soft', blush),
    head5: face('#8a7484', 'soft', snout),
    head6: face('#7a6474', 'soft', snout),
    biaoqing: () => [part('main', 'head', 'fx', join(EFFECTS.sweat))],
    pa: () => [part('main', 'head', 'fx', join(EFFECTS.gloom))],
    mo: () => [part('main', 'face', 'brows', ink)],
    cong: () => [
      part(
        'main',
        'face',
        'brows',
        both(at(7, -26, [line('M0 0V34', '#ffffff', 9), line('M0 22V56M0 30L9 58', '#5ab85a', 8)])),
      ),
    ],
    bao1: blast(''),
    bao2: blast(at(30, -176, cloud(50, '#a09cb5'))),
    hair1: { kind: 'hair', style: 'messy', color: '#33403c' },
    hair2: { kind: 'hair', style: 'slick', color: BLACK },
    hair4: { kind: 'hair', style: 'twintails', color: '#3f6a4a' },
    hair5: { kind: 'hair', style: 'long', color: BLACK },
    hair6: { kind: 'hair', style: 'twintails', color: '#8a4a2b' },
    hair7: { kind: 'hair', style: 'buns', color: '#8a4a2b' },
    body1: skin({}, SKIN),
    body2: skin(STRONG, SKIN),
    body2_1: shaped(STRONG, muscles(SKIN)),
    body3: skin({ waist: 18, chest: 24 }, SKIN),
    // a belly bulges out of the shirt
    body4: skin(FAT, SKIN, SKIN),
    body5: skin(FAT, SKIN, SKIN),
    dress1: dressed({}, { color: '#8fb8d8' }, '#6a6f98'),
    dress2: shaped(
      STRONG,
      (b) => CLOTHES.trousers(b, { color: '#6a6f98' }),
      (b) => CLOTHES.shoes(b, { color: '#5a3f4a' }),
    ),
    dress4: gown('#ff9ec8', '#fff0f6'),
    dress5: dressed({}, { color: '#ff8a5c', print: 'flowers' }, '#5a9ad0'),
    dress6: dressed({}, { color: '#ffd23d', print: 'flowers' }, '#3fae8a'),
    dress7: shaped(STRONG, (b) => CLOTHES.armour(b, {})),
    dress7_1: shaped(STRONG, (b) => CLOTHES.cape(b, {})),
  },
};

// ---------------------------------------------------------------- what the icon set lacks

const milk = () => [
  shape('M-24 -62H24V-42Q42 -26 42 0V54Q42 66 30 66H-30Q-42 66 -42 54V0Q-42 -26 -24 -42Z', '#fffdf6', { depth: 11 }),
  flat(rect(-42, -6, 84, 46), '#6fb4ff'),
  at(0, 17, icon('cow-face', 40)),
  box(-28, -76, 56, 20, '#6fb4ff', { r: 7, depth: 5 }),
];
const kelp = () =>
  [-24, 24, 0].map((lean, i) =>
    at(
      0,
      62,
      [
        shape(
          'M-8 0Q-30 -30 -10 -58T-12 -118Q0 -146 14 -118Q30 -84 14 -58T10 0Z',
          ['#2f6a4a', '#357552', '#458a5c'][i],
          {
            depth: 6,
          },
        ),
        line('M1 -8Q-10 -30 2 -58T2 -120', '#9fd0a0', 3, 0.7),
      ],
      { rotate: lean },
    ),
  );
const scallion = () =>
  at(
    0,
    0,
    [
      [-16, 16, 0].map((x, i) => [
        shape(
          `M${x - 9} 10L${x * 2.6 - 13} -78Q${x * 2.6} -92 ${x * 2.6 + 11} -76L${x + 9} 10Z`,
          i === 2 ? '#6fc25a' : '#4fa84a',
          {
            depth: 5,
          },
        ),
        shape(rect(x - 9, -6, 18, 66, 8), '#f6ffe8', { depth: 5 }),
      ]),
      times(5, (i) => line(`M${-16 + i * 8} 60L${-22 + i * 11} 78`, '#e0d2a8', 3)),
    ],
    { rotate: 24 },
  );

// ---------------------------------------------------------------- the others

const { hair: _, ...armoured } = { hair: undefined, ...warrior };
const HERO: Character = {
  title: '天将',
  build: 'man',
  man: true,
  measures: { ...SLIM, shoulder: 38, chest: 37, waist: 27 },
  skin: '#fff0e4',
  wear: {
    hair: { style: 'slick', color: BLACK },
    trousers: { color: '#6a6f98' },
    shoes: { color: '#5a3f4a' },
    ...armoured,
  },
};
const hero = (): Figure => {
  const doll = figure(HERO);
  const held = {
    name: 'rake',
    bone: 'handR',
    pictures: { main: join(at(0, 0, rake(), { rotate: 90, scale: 0.8 })) },
    picture: 'main',
    alpha: 1,
  };
  return { ...doll, slots: [...doll.slots, held] };
};
/** Lifts the rake and strikes the butcher. */
const strike: Clip = {
  time: 0.9,
  loop: true,
  bones: {
    whole: {
      x: [0, 30, 0.28, 10, 0.45, 76, 0.65, 76, 0.9, 30],
      y: [0, 0, 0.3, -34, 0.45, 0],
      rotation: [0, 0, 0.28, -10, 0.45, 12, 0.65, 12, 0.9, 0],
    },
    armR: { rotation: [0, -130, 0.28, -170, 0.45, -72, 0.65, -70, 0.9, -130] },
    armL: { rotation: [0, 30, 0.28, 60, 0.45, 10, 0.9, 30] },
    legR: { rotation: [0, 0, 0.45, -24, 0.65, -24, 0.9, 0] },
    legL: { rotation: [0, 0, 0.45, 18, 0.65, 18, 0.9, 0] },
  },
  slots: { eyes: { picture: [0, 'angry'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'open'] } },
  events: [[0.45, 'attack']],
};
const FAIRY: Character = { ...CAST.lady13, holds: undefined } as Character;
const BUTCHER = CAST.butcher;
const throwing: Clip = {
  time: 0.9,
  bones: {
    whole: { rotation: [0, 0, 0.25, -10, 0.42, 10, 0.9, 0] },
    armR: { rotation: [0, 0, 0.25, -150, 0.42, -60, 0.9, 0] },
  },
  events: [[0.4, 'attack']],
};
const sackFigure = () =>
  puppet({
    sack: { art: sackArt(190), alpha: 0 },
    door: { art: doorLeaf(), alpha: 0 },
  });
const { idle, talk, kissed, win, hit } = CLIPS;

export default pictures(
  {
    'texture/yard': backdrop(yard, { w: ROOM_WIDTH }),
    'texture/heaven': backdrop(heaven, { w: ROOM_WIDTH }),
    'texture/door': standing(doorLeaf),
    'texture/moon': piece(moon),
    'texture/cloud': piece(() => at(0, 10, cloud(210, '#fff6e3'))),
    'texture/scissors': piece(scissors),
    'texture/rake': piece(rake),
    'texture/tied': standing(tied),
    'texture/sooty': standing(sooty),
    'texture/freed': standing(() => pig('idle')),
    'texture/fire': piece(() =>
      [-70, 0, 70].map((x, i) => at(x, i === 1 ? -20 : 10, icon('fire', i === 1 ? 190 : 130))),
    ),
    'texture/boom': piece(() => raised(icon('collision', 190))),
    'texture/sackOpen': standing(() => at(0, 0, sackArt(230), { scale: 1.9 })),
    'texture/sackFull': standing(() => [
      floorShadow(280),
      at(0, -400, [both(shape('M14 0L64 -70L84 20Z', PINK, { depth: 8 }))]),
      at(0, 0, sackArt(230), { scale: 1.9 }),
    ]),
    ...tools({
      '1a': at(0, 0, [
        box(-56, -70, 112, 140, '#fff6e3', { r: 8 }),
        clipped(rect(-46, -60, 92, 120, 6), [
          flat(rect(-46, -60, 92, 120), '#ff9ec8'),
          at(0, 128, draw(figure(CAST.lry), { clip: 'idle' }), { scale: 0.6 }),
        ]),
      ]),
      '1b': 'hot-pepper',
      '1c': 'ribbon',
      '2a': 'sewing-needle',
      '2b': 'hamburger',
      '2c': 'running-shoe',
      '3a': milk(),
      '3b': 'black-nib',
      '3c': scallion(),
      '4a': kelp(),
      '4b': 'razor',
      '4c': 'firecracker',
      '5a': clothes({ build: 'man', wear: warrior }, 1.1),
      '5b': 'pig-face',
      '5c': clothes({ build: 'man', wear: { shirt: { color: '#ff8a5c', print: 'flowers' } } }),
    }),
  },
  {
    'spine/player': skeleton(() => only(player), { idle }),
    'spine/hero': skeleton(hero, {
      attack: strike,
      happy: { ...win, slots: { ...win.slots, rake: { alpha: [0, 0] } } },
    }),
    'spine/fairy': skeleton(FAIRY, { idle, kissed }),
    'spine/butcher': skeleton(BUTCHER, {
      idle2: idle,
      idle1: { ...talk, loop: false },
      fly: throwing,
      beaten: mirrored(hit),
    }),
    'spine/sack': skeleton(sackFigure, {
      idle1: { time: 1, loop: true, bones: {} },
      fly: {
        time: 0.9,
        bones: {
          sack: {
            x: [0, -230, 0.5, 0],
            y: [0, -140, 0.25, -330, 0.5, 0],
            rotation: [0, -200, 0.5, 0],
            scaleY: [0, 1, 0.5, 1, 0.6, 0.8, 0.75, 1],
          },
        },
        events: [[0.5, 'attack']],
      },
      qiao: {
        time: 0.6,
        loop: true,
        bones: {
          sack: { x: [0, 0, 0.15, 12, 0.3, 0], rotation: [0, 0, 0.15, 7, 0.3, -4, 0.6, 0] },
          door: { x: [0, 0, 0.15, 5, 0.25, 0] },
        },
      },
    }),
    'spine/smoke': smoke,
  },
);
