import { type Body, type Part, part } from '#art/figures/body';
import { CAST, type Character } from '#art/figures/cast';
import { CLOTHES } from '#art/figures/clothes';
import type { Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { shelf } from '#art/furniture';
import { icon } from '#art/icons';
import { at, both, box, dark, fade, flat, GOLD, line, outline, oval, raised, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH, roomFloor, roomWall, room as shell } from '#art/rooms';
import { rays } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { glassDoor, openDoor } from '../kinds/choice/art/doors.ts';
import { clothes, dotted, face, flash, only, shaped, skin, smoke, tools } from '../kinds/choice/art/looks.ts';
import * as art from './art/tools.ts';

const { SKIN, SUCKER } = art;
const WALL = '#8fd6cf';
const WOOD = '#e89a6a';
const FAIR = '#ffd3b8';

// ---------------------------------------------------------------- her room

const room = () =>
  shell(
    {
      back: roomWall('wallpaper', WALL),
      ground: roomFloor('boards', '#e8b583'),
      side: '#7cc6c0',
      ceiling: '#c4ece6',
      skirting: '#e4fbf6',
      shade: ['#7a8ab8', 0.3],
    },
    [
      // a rail for the coat
      line('M352 392H488', '#fff3e4', 12),
      [352, 488].map((x) => shape(oval(x, 392, 11), GOLD, { depth: 5 })),
      line('M425 392v16l-40 20h80l-40 -20', '#b8743f', 6),
      at(396, 250, shelf(170, 84, [['tropical-fish', 'spiral-shell', 'coral']], { shadow: false, color: '#fff3e4' })),
      flat(oval(375, 960, 330, 74), '#ff9fb4', 0.9),
      flat(oval(375, 960, 290, 60), '#ffc2cf'),
    ],
  );
const outside = () => [
  flat(rect(-90, -200, 180, 400), fade('down', '#5a6fc0', '#c08ad0', '#ffc6a0')),
  flat(rect(-90, 130, 180, 70), '#a58aa8'),
  at(-44, -130, raised(icon('crescent-moon', 44))),
];
const toiletDoor = () => [
  box(-68, -306, 136, 306, '#ffe27a', { r: 12 }),
  box(-50, -288, 100, 126, '#ffd14a', { r: 10 }),
  box(-50, -146, 100, 126, '#ffd14a', { r: 10 }),
  at(0, -226, raised(icon('restroom', 66))),
  shape(oval(50, -152, 9), '#b8743f', { depth: 5 }),
];
const toilet = () => [
  box(-76, -314, 152, 314, '#ffe9a8', { r: 12 }),
  flat(rect(-66, -304, 132, 304, 6), fade('down', '#6a7fc8', '#a9c0f0')),
  flat(rect(-66, -40, 132, 40), '#dfe6fb'),
  at(0, -14, art.goldenToilet()),
];

// ---------------------------------------------------------------- her looks

type Shape = Partial<Body>;
const SLIM: Shape = {};
const THICK: Shape = { chest: 32, waist: 33, hip: 35, limb: 12, thigh: 17 };
const FAT: Shape = { shoulder: 28, chest: 37, waist: 44, hip: 44, limb: 14, thigh: 20 };
const STRONG: Shape = { shoulder: 34, chest: 35, waist: 26, hip: 30, limb: 15, thigh: 18 };

/** Arms of her own below, where legs should be. */
const tentacles = (b: Body): Part[] => [
  ...skin(THICK, SKIN)(b).filter(({ slot }) => !/^(thigh|shin)/.test(slot)),
  part('tentacles', 'hips', 'legs', [
    both([
      shape(outline('6,-20! 34,-20! 62,30 96,84 118,70! 112,104 78,112 44,76 20,30'), SKIN),
      shape(outline('-4,-20! 22,-20! 34,50 54,108 76,104! 62,126 32,124 12,70'), dark(SKIN, 0.08)),
    ]),
    both(times(4, (i) => shape(oval(22 + i * 15, 20 + i * 22, 7 - i * 0.8), SUCKER, { depth: 3 }))),
  ]),
];
const sucker = () => [shape(oval(0, 0, 6.5), SUCKER, { depth: 3 }), flat(oval(0, 0, 2.6), dark(SKIN, 0.2))];
const plaster = (i: number) => at(0, 0, icon('adhesive-bandage', 23), { rotate: i ? 40 : -30 });
const bump = () => [shape(oval(0, 0, 8.5), '#ff7f7a', { depth: 5 }), flat(oval(-2, -3, 2), '#ffffff', 0.8)];

const dress = (measures: Shape, coat = false) =>
  shaped(
    measures,
    (b) => CLOTHES.dress(b, { color: '#ff8fb0', trim: '#ffffff', sleeve: 'none', long: 0.42 }),
    ...(coat ? [(b: Body) => CLOTHES.coat(b, { color: '#f7d9a8', trim: '#fff3dc', long: 0.62 })] : []),
  );
const spots = (color: string) =>
  [
    [-40, -24],
    [38, -70],
    [46, -22],
    [-30, -86],
    [8, -92],
  ].map(([x, y], i) => shape(oval(x, y, 8 - (i % 2) * 2), color, { depth: 3 }));
const pout = both(shape(outline('0,-20 12,-24 20,-14 12,-2 0,0'), '#ff4f6e', { depth: 5 }));
const bruises = [flat(oval(25, -46, 22, 24), '#7a5aa8', 0.7), at(-34, -76, icon('adhesive-bandage', 34))];

const girl: Person = {
  build: 'lady',
  eyes: '#7a4fb0',
  lips: '#e8508a',
  wear: {},
  spare: {
    head1: face(SKIN, 'soft', spots(SUCKER)),
    head2: face(SKIN, 'soft', [spots(SUCKER).slice(0, 2), at(0, 10, pout)]),
    head3: face(SKIN, 'soft', bruises),
    head4: face(FAIR, 'soft'),
    hair1: { kind: 'hair', style: 'curls', color: '#a45cc8' },
    hair2: { kind: 'hair', style: 'messy', color: '#4a4058' },
    hair3: { kind: 'hair', style: 'spiky', color: '#8a4a2e' },
    hair4: { kind: 'hair', style: 'wavy', color: '#8a4a2e' },
    body1: tentacles,
    body2: skin(THICK, SKIN),
    body3: skin(FAT, SKIN),
    body4: skin(STRONG, SKIN),
    body5: skin(SLIM, SKIN),
    body6: skin(FAT, '#6f6a8a'),
    body7: skin(FAT, '#ff8a72'),
    body8: skin(FAT, FAIR),
    body9: skin(STRONG, '#6f6a8a'),
    body10: skin(STRONG, '#ff8a72'),
    body11: skin(STRONG, FAIR),
    body12: skin(SLIM, '#6f6a8a'),
    body13: skin(SLIM, '#ff8a72'),
    body14: skin(SLIM, FAIR),
    dress1: dress(THICK),
    dress2: dress(SLIM),
    dress3: dress(FAT),
    dress4: dress(THICK, true),
    dress5: dress(SLIM, true),
    dress6: dress(FAT, true),
    xi: dotted(THICK, sucker),
    xi1: dotted(SLIM, sucker),
    xi2: dotted(FAT, sucker),
    le: dotted(THICK, plaster),
    le1: dotted(SLIM, plaster),
    le2: dotted(FAT, plaster),
    bao: dotted(THICK, bump),
    bao1: dotted(SLIM, bump),
    bao2: dotted(FAT, bump),
    shoe1: { kind: 'shoes', cut: 'boot', color: GOLD },
  },
};

// ---------------------------------------------------------------- people and effects

const { shades: _, ...shirt } = CAST.boss10.wear!;
const boy: Character = { ...CAST.boss10, skin: 'light', holds: 'bouquet', stance: 'stand', wear: shirt };
const { idle, shiver, kissed, swim, win, angry, hold } = CLIPS;
const withFlowers = (clip: Clip): Clip => ({ ...clip, bones: { ...clip.bones, ...hold.bones } });
const bareHanded = (clip: Clip): Clip => ({ ...clip, slots: { ...clip.slots, held: { alpha: [0, 0] } } });
const knock: Clip = {
  time: 2.4,
  loop: true,
  bones: {
    face: { x: [0, -6] },
    // close to the body: further out the hand would come through the wall
    armL: { rotation: [0, 8] },
    foreL: { rotation: [0, 186, 1.5, 186, 1.6, 168, 1.7, 186, 1.8, 168, 1.9, 186, 2.4, 186] },
  },
  events: [[1.6, 'attack']],
};
/** Jumps through the air, one foot first. */
const kick: Clip = {
  time: 1,
  bones: {
    whole: {
      x: [0, 0, 0.2, 20, 0.5, -70, 0.8, -40, 1, 0],
      y: [0, 0, 0.2, 8, 0.45, -80, 0.9, 0],
      rotation: [0, 0, 0.5, 24, 0.9, 0],
    },
    legL: { rotation: [0, 0, 0.25, -10, 0.5, 92, 0.7, 92, 0.95, 0] },
    legR: { rotation: [0, 0, 0.5, 18, 0.95, 0] },
    shinR: { rotation: [0, 0, 0.5, -60, 0.9, 0] },
    armL: { rotation: [0, 30, 0.5, 96, 1, 30] },
    armR: { rotation: [0, -30, 0.5, -110, 1, -30] },
  },
  slots: angry.slots,
  events: [[0.5, 'attack']],
};
const boil: Clip = {
  time: 3,
  bones: {
    whole: { x: [0, 0, 0.1, 5, 0.2, -5, 0.3, 5, 0.4, -5, 0.5, 5, 0.6, -5, 0.7, 5, 0.8, -5, 0.9, 5, 1, -5, 1.2, 0] },
    fire: { scaleX: [0, 1, 0.5, 1.6, 1.2, 2], scaleY: [0, 1, 0.5, 1.6, 1.2, 2.2] },
    lid: { y: [0, 0, 0.2, -16, 0.4, 0, 0.6, -22, 0.8, 0, 1.2, -30, 1.6, -560], rotation: [0, 0, 1.2, 0, 1.8, 200] },
  },
  slots: Object.fromEntries(['legs', 'pot', 'fire', 'lid'].map((slot) => [slot, { alpha: [0, 1, 1.3, 1, 1.7, 0] }])),
  events: [[1.3, 'attack']],
};
const blow: Clip = {
  time: 0.9,
  bones: {
    glove: { x: [0, 420, 0.3, 60, 0.4, 60, 0.9, 460] },
    boom: { scaleX: [0, 0.2, 0.3, 0.2, 0.4, 1.2], scaleY: [0, 0.2, 0.3, 0.2, 0.4, 1.2] },
  },
  slots: { boom: { alpha: [0, 0, 0.29, 0, 0.3, 1, 0.6, 1, 0.8, 0] } },
  events: [[0.32, 'attack']],
};

export default pictures(
  {
    'texture/room': backdrop(room, { w: ROOM_WIDTH }),
    'texture/outside': frame(180, 400, outside),
    'texture/door': standing(() => glassDoor(WOOD)),
    'texture/openDoor': standing(() => openDoor(WOOD)),
    'texture/toiletDoor': standing(toiletDoor),
    'texture/toilet': standing(toilet),
    'texture/furnace': piece(() => at(0, 90, art.furnace())),
    'texture/coat': piece(() =>
      clothes({ build: 'lady', wear: { coat: { color: '#f7d9a8', trim: '#fff3dc', long: 0.62 } } }, 1.1),
    ),
    'texture/boots': piece(() =>
      at(0, -262, clothes({ build: 'lady', wear: { shoes: { cut: 'boot', color: GOLD } } }, 2.2)),
    ),
    'texture/shoes': piece(() => [
      at(-28, -14, raised(icon('mans-shoe', 84))),
      at(24, 18, raised(icon('mans-shoe', 84))),
    ]),
    'texture/book': piece(() => raised(icon('closed-book', 120))),
    'texture/trowel': piece(art.trowel),
    'texture/jars': piece(() => [-56, 0, 56].map((x, i) => at(x, i === 1 ? 44 : 0, art.cup(), { scale: 0.6 }))),
    'texture/hearts': piece(() => [at(0, 0, raised(icon('two-hearts', 120))), at(70, 50, icon('red-heart', 50))]),
    'texture/heart': piece(() => [rays(900, 14), raised(icon('red-heart', 560))], { scale: 1 }),
    ...tools({
      '1a': art.cement(),
      '1b': art.vacuum(),
      '1c': 'boxing-glove',
      '2a': art.curler(),
      '2b': art.dryer(),
      '2c': 'firecracker',
      '3a': art.skewer(),
      '3b': 'shortcake',
      '3c': 'canned-food',
      '4a': art.cup(),
      '4b': 'adhesive-bandage',
      '4c': 'hammer',
      '5a': art.trotter(),
      '5b': 'squid',
      '5c': 'hot-pepper',
    }),
  },
  {
    'spine/girl': skeleton(() => only(girl), { idle, shiver }),
    'spine/beauty': skeleton(() => only(girl, 'head4', 'hair4', 'body14', 'dress5', 'shoe1'), { win }),
    'spine/boy': skeleton(boy, {
      idle: withFlowers(knock),
      stop: withFlowers(idle),
      she: withFlowers(kissed),
      angry: bareHanded(angry),
      jump: bareHanded(kick),
    }),
    'spine/octopus': skeleton(
      () =>
        puppet({
          water: { art: art.water() },
          octopus: { art: art.octopus(), y: 14 },
          zui: { on: 'octopus', art: flat(oval(0, 13, 9, 8), '#8e1150'), alpha: 0 },
          boli: { art: art.tank() },
        }),
      { swim: { ...swim, bones: { octopus: { y: [0, 0, 0.8, -10, 1.6, 0], rotation: [0, -6, 0.8, 6, 1.6, -6] } } } },
      { slots: { boli: ['water', 'boli'] } },
    ),
    'spine/furnace': skeleton(() => puppet(art.furnaceParts), { go: boil }),
    'spine/fist': skeleton(
      () =>
        puppet({ glove: { art: raised(icon('boxing-glove', 170)) }, boom: { art: icon('collision', 200), alpha: 0 } }),
      { go: blow },
    ),
    'spine/flash': flash,
    'spine/smoke': smoke,
  },
);
