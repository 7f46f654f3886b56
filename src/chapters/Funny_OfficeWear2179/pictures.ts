import { type Body, type Part, part, skinParts } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { CLOTHES, type Look } from '#art/figures/clothes';
import { draw, type Figure, figure, type Person, wear } from '#art/figures/figure';
import { eyes } from '#art/figures/head';
import { HEADWEAR } from '#art/figures/headwear';
import { bed, board, curtain, shelf, table, frame as windowFrame } from '#art/furniture';
import { type IconName, icon, standing } from '#art/icons';
import { type Art, at, blurred, both, box, flat, glow, label, line, oval, raised, rect, shape } from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { bushes, sky } from '#art/scenery';
import { backdrop, type Clip, pictures, skeleton } from '#pictures/list';
import { clothes, flash } from '../kinds/choice/art/looks.ts';

// ---------------------------------------------------------------- places

const view = () => [sky('day', { y: 750 }), bushes(740, '#6cc25a')];
/** A blackboard, since she is a teacher. */
const blackboard = () => [
  box(-74, -44, 148, 88, '#c98b52', { r: 8, depth: 6 }),
  flat(rect(-64, -34, 128, 68, 4), '#2f8a66'),
  at(0, 2, label('1+1=2', 34, { color: '#ffffff', edge: '#2f8a66' })),
  line('M-44 40h30', '#ffffff', 7),
  line('M10 40h26', '#e8304a', 7),
];
const home = () =>
  room(
    {
      back: roomWall('wallpaper', '#ffc9b0'),
      ground: roomFloor('boards', '#e0a878'),
      side: '#f5b39a',
      ceiling: '#ffe6d8',
      skirting: '#fff3ea',
      shade: ['#c08a8a', 0.35],
    },
    [
      at(380, 470, windowFrame(190, 220, { view: view() })),
      at(380, 500, curtain(270, 290, { color: '#8f9be8', gap: 0.62 })),
      at(610, 760, [
        shelf(
          176,
          230,
          [
            ['books', 'notebook'],
            ['ledger', 'pen'],
          ],
          {},
        ),
        at(0, -278, blackboard()),
      ]),
      at(110, 770, bed(230, { blanket: '#8f9be8' })),
    ],
  );
const school = () =>
  room(
    {
      back: roomWall('paint', '#ffe29a'),
      ground: roomFloor('boards', '#d8a06a'),
      side: '#f2c878',
      ceiling: '#fff3d0',
      skirting: '#fff6e0',
      shade: ['#b8946a', 0.35],
    },
    [
      at(375, 500, board('上 课 啦', 520, 250, { color: '#2f9a72', size: 76 })),
      at(92, 800, [table(170, 120), at(0, -126, standing('books', 80))]),
      at(658, 800, [table(170, 120), at(0, -126, standing('globe-showing-asia-australia', 84))]),
    ],
  );

// ---------------------------------------------------------------- what there is to wear

const LADY: Person = { build: 'lady' };
const HAIR: Record<string, Look> = {
  '1a': { style: 'long', color: '#40374f' },
  '1b': { style: 'curls', color: '#4fd06a' },
};
const EYEWEAR = { '2a': { color: '#ff8a3c' }, '2b': { color: '#3a3050' } };
const TOPS: Record<string, Look> = {
  '3a': { color: '#ffb03d', print: 'flowers', inner: '#ff5f6e', sleeve: 'puff' },
  '3b': { color: '#3f4a78', inner: '#ffffff', cut: 'open' },
};
const top = (name: string, b: Body) => (name === '3a' ? CLOTHES.shirt(b, TOPS[name]) : CLOTHES.jacket(b, TOPS[name]));
const isSleeve = ({ bone }: Part) => /^(arm|fore)/.test(bone);

const tights = (b: Body): Part[] =>
  skinParts({ ...b, skin: '#4a4152' }, { undershirt: '#4a4152', straps: false })
    .filter(({ bone }) => /^(leg|shin)/.test(bone))
    .map((p) => ({ ...p, layer: 'legwear' }));
const rouge = (color: string, r: number) => blurred(both(flat(oval(36, -26, r, r * 0.7), color, 0.7)), 3);

// ---------------------------------------------------------------- her

const CAMISOLE = { color: '#dfe8ff' };
const PLAIN: Person = {
  ...LADY,
  eyes: '#7a4a2a',
  wear: {
    hair: { style: 'pixie', color: '#4a3440' },
    singlet: CAMISOLE,
    trousers: { color: '#b8c8f5', long: 0.26 },
  },
};
const LOOSE: Clip = { time: 1, bones: { armL: { rotation: [0, 6] }, armR: { rotation: [0, -6] } } };
const POINT: Record<string, Clip> = {
  L: {
    time: 1,
    bones: { armL: { rotation: [0, 66] }, foreL: { rotation: [0, 20] } },
    slots: { foreL: { picture: [0, 'point'] } },
  },
  R: {
    time: 1,
    bones: { armR: { rotation: [0, -66] }, foreR: { rotation: [0, -20] } },
    slots: { foreR: { picture: [0, 'point'] } },
  },
};
/** A whole arm in one pose, bare or in a sleeve. */
const arm =
  (side: 'L' | 'R', pointing: boolean, sleeve?: '3a' | '3b') =>
  (b: Body): Part[] => {
    const worn: Person = {
      ...LADY,
      wear: sleeve === '3a' ? { shirt: TOPS['3a'] } : sleeve === '3b' ? { jacket: TOPS['3b'] } : {},
    };
    const art = draw(figure(worn), {
      clip: pointing ? POINT[side] : LOOSE,
      only: ({ bone }) => bone === `arm${side}` || bone === `fore${side}`,
    });
    return [part('main', 'torso', 'sleeves', at(0, b.leg, art))];
  };
const arms = (name: string, sleeve?: '3a' | '3b') => ({
  [`${name}1`]: arm('L', false, sleeve),
  [`${name}2`]: arm('R', false, sleeve),
  [`${name}11`]: arm('L', true, sleeve),
  [`${name}22`]: arm('R', true, sleeve),
});
/** She smiles at what she chooses; the lids show her make-up. */
const glance = (lid: string) => (): Part[] => [
  part('main', 'face', 'brows', [
    both(flat(oval(25, -46, 19, 20), '#ffcfae')),
    both(flat(oval(25, -50, 16, 10), lid, 0.75)),
    eyes({ color: '#7a4a2a', lashes: true }).happy,
  ]),
];

const girl = (): Figure => {
  const doll = figure({
    ...PLAIN,
    spare: {
      ...arms('hand'),
      ...arms('3a', '3a'),
      ...arms('3b', '3b'),
      '1a': { kind: 'hair', ...HAIR['1a'] },
      '1b': { kind: 'hair', ...HAIR['1b'] },
      '2a': { kind: 'goggles', ...EYEWEAR['2a'] },
      '2b': { kind: 'glasses', ...EYEWEAR['2b'] },
      '3a': (b) => top('3a', b).filter((p) => !isSleeve(p)),
      '3b': (b) => top('3b', b).filter((p) => !isSleeve(p)),
      '4a': (b) => [...tights(b), ...CLOTHES.skirt(b, { color: '#3f4a78', long: 0.42, flare: 2 })],
      '4b': (b) => CLOTHES.trousers(b, { color: '#f0564a', trim: '#ffffff' }),
      '5a': () => HEADWEAR.clownface(),
      '5b': () => [
        part('main', 'face', 'face', [rouge('#ff7f9a', 13), at(0, 0, flat(oval(0, -13, 8, 3.4), '#e8405f', 0.7))]),
      ],
      '6a': { kind: 'shoes', cut: 'heel', color: '#e8304a' },
      '6b': { kind: 'shoes', cut: 'flat', color: '#ffd23d' },
      '5ab': glance('#ffcfae'),
      '5a1': glance('#4aa8ff'),
      '5b1': glance('#ffb0c0'),
    },
  });
  for (const limb of ['armL', 'armR', 'foreL', 'foreR']) wear(doll, limb, false);
  return doll;
};

// ---------------------------------------------------------------- him

const him: Character = {
  ...CAST.courier,
  holds: undefined,
  wear: {
    hair: { style: 'short', color: '#5a3a2a' },
    shirt: { color: '#5fc0a8', print: 'star', inner: '#ffffff' },
    trousers: { color: '#5a6088' },
    shoes: { cut: 'sneaker', color: '#ffffff' },
  },
};
/** The same head with another face, over his own. */
const mood =
  (eyesAre: string, brows: string, mouth: string, sign: Art = '') =>
  (b: Body): Part[] => {
    const clip: Clip = {
      time: 1,
      slots: { eyes: { picture: [0, eyesAre] }, brows: { picture: [0, brows] }, mouth: { picture: [0, mouth] } },
    };
    const head = draw(figure(him), { clip, only: ({ bone }) => bone === 'head' || bone === 'face' });
    return [part('main', 'head', 'fx', [at(0, (b.leg + b.torso + 3) / b.head, head, { scale: 1 / b.head }), sign])];
  };
const held = (side: 'L' | 'R', art: Art) => (): Part[] => [
  part(
    'main',
    `hand${side}`,
    'front',
    at(side === 'L' ? -16 : 16, -44, [glow(74, { color: '#fffbe8', strength: 1 }), art]),
  ),
];
/** A wig on its stand. */
const wig = (look: Look) => {
  const dummy = figure({ ...LADY, skin: '#f6e6d4', wear: { hair: look } });
  const isHead = ({ name, bone }: { name: string; bone: string }) =>
    bone === 'tail' || name === 'head' || name.startsWith('hair');
  return [
    box(-6, 30, 12, 54, '#c98b52', { r: 4, depth: 3 }),
    shape(oval(0, 86, 34, 9), '#c98b52', { depth: 4 }),
    at(0, 128, draw(dummy, { only: isHead }), { scale: 0.62 }),
    line('M-22 -34Q-8 -44 8 -42', '#ffffff', 5, 0.55),
  ];
};
const thing = (name: IconName) => raised(icon(name, 88));
const outfit = (look: Person['wear'], size = 0.8, y = 0) => at(0, y, clothes({ ...LADY, wear: look }, size));

const boy = () =>
  figure({
    ...him,
    spare: {
      head1: mood('happy', 'up', 'open', at(84, -96, icon('red-heart', 40))),
      head2: mood('faint', 'sad', 'wavy', at(80, -110, icon('sweat-droplets', 40))),
      head3: mood('wide', 'angry', 'teeth', at(84, -104, icon('collision', 40))),
      '1a': held('L', wig(HAIR['1a'])),
      '1b': held('R', wig(HAIR['1b'])),
      '2a': held('L', outfit({ goggles: EYEWEAR['2a'] }, 0.85, 116)),
      '2b': held('R', outfit({ glasses: EYEWEAR['2b'] }, 0.85, 82)),
      '3a': held('L', outfit({ shirt: TOPS['3a'] }, 0.9, 12)),
      '3b': held('R', outfit({ jacket: TOPS['3b'] }, 0.9, 12)),
      '4a': held('L', outfit({ skirt: { color: '#3f4a78', long: 0.42, flare: 2 } }, 1, -60)),
      '4b': held('R', outfit({ trousers: { color: '#f0564a', trim: '#ffffff' } }, 0.8, -60)),
      '5a': held('L', thing('artist-palette')),
      '5b': held('R', thing('lotion-bottle')),
      '6a': held('L', thing('high-heeled-shoe')),
      '6b': held('R', thing('thong-sandal')),
    },
  });
const idle: Clip = {
  time: 2.4,
  loop: true,
  bones: { torso: { scaleY: [0, 1, 1.2, 1.02, 2.4, 1] }, tail: { rotation: [0, -4, 1.2, 5, 2.4, -4] } },
  slots: { eyes: { picture: [0, 'open', 1.9, 'closed', 2.02, 'open'] } },
};
const show: Clip = {
  time: 1.6,
  loop: true,
  bones: {
    armL: { rotation: [0, 62, 0.4, 68, 0.8, 62] },
    foreL: { rotation: [0, 68] },
    handL: { rotation: [0, -138, 0.4, -144, 0.8, -138] },
    armR: { rotation: [0, -62, 0.8, -62, 1.2, -68, 1.6, -62] },
    foreR: { rotation: [0, -68] },
    handR: { rotation: [0, 138, 0.8, 138, 1.2, 144, 1.6, 138] },
  },
};

export default pictures(
  { 'texture/home': backdrop(home, { w: ROOM_WIDTH }), 'texture/school': backdrop(school, { w: ROOM_WIDTH }) },
  {
    'spine/girl': skeleton(girl, { idle }),
    'spine/boy': skeleton(boy, { idle, show }),
    'spine/pupil': skeleton(CAST.boy, { idle }),
    'spine/flash': flash,
  },
);
