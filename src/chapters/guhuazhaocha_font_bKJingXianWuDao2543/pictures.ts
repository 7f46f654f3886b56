import { WIDE_BACKDROPS } from '#art/backdrops';
import { CAST, type Character } from '#art/figures/cast';
import { bust, draw, figure, headshot } from '#art/figures/figure';
import { curtain } from '#art/furniture';
import { icon, standing } from '#art/icons';
import {
  at,
  beam,
  both,
  box,
  clipped,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  glow,
  join,
  line,
  oval,
  polygon,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { BOTTOM, TOP, vignette } from '#art/scenery';
import { backdrop, CLIPS, frame, pictures, piece, skeleton, standing as standingPicture } from '#pictures/list';

const SIZE = 1.55;
const { police, jacket, trousers } = CAST.police.wear!;
const GIRL: Character = {
  ...CAST.lady09,
  spare: {
    copTrousers: { kind: 'trousers', ...trousers },
    copJacket: { kind: 'jacket', ...jacket },
    copCap: { kind: 'police', ...police },
  },
};
/** He says that he teaches dancing. */
const TEACHER: Character = {
  title: '假老师',
  build: 'big',
  man: true,
  jaw: 'wide',
  slant: 5,
  wear: {
    hair: { style: 'slick', color: '#2f2730' },
    trousers: { color: '#4a3a6a' },
    shirt: { color: '#ffffff', inner: '#3a3450', print: 'stripes', sleeve: 'long' },
    skirt: { color: '#ff9ec8', long: 0.24, flare: 46, trim: '#ffffff' },
    moustache: { color: '#2f2730' },
    bow: { color: '#ff5f9e' },
    shoes: { color: '#ff9ec0' },
  },
};
const { bow: _, ...plain } = TEACHER.wear!;
const CLOWN: Character = { ...CAST.clown, man: false, lips: '#e8203f', stance: 'hip' };

const blindfold = () => [
  at(60, 2, [
    shape('M0 -8L44 6L38 22L0 8Z', '#4a2f9a', { depth: 5 }),
    shape('M0 0L32 30L20 42L-4 8Z', '#5a3fb0', { depth: 5 }),
  ]),
  shape('M-64 -14Q0 -24 64 -14Q70 2 62 16Q0 24 -62 16Q-70 2 -64 -14Z', '#6a4fd0', { depth: 9 }),
  both(line('M16 0Q26 10 36 0', '#ffffff', 4)),
];
const uniform = () => {
  const doll = figure(CAST.police);
  const worn = (...names: string[]) =>
    draw(doll, {
      clip: 'stand',
      only: ({ name }) => names.some((word) => name === word || name.startsWith(`${word}.`)),
    });
  return [
    line('M-34 -42L0 -66L34 -42', '#c98b52', 7),
    at(0, 128, worn('jacket'), { scale: 1.12 }),
    at(0, 122, worn('police'), { scale: 0.72 }),
  ];
};
const hook = () => [box(-60, -8, 120, 18, '#9a5fd0', { r: 8 }), box(-8, -2, 16, 34, GOLD, { r: 8, depth: 6 })];
const wanted = () => [
  box(-66, -82, 132, 164, '#ffeec2', { r: 6, depth: 6 }),
  flat(rect(-50, -36, 100, 92, 6), '#d9c08a'),
  at(0, 56, bust(figure({ ...TEACHER, wear: plain }), 92, { clip: 'angry' })),
];
const peel = () => {
  const side = shape('M-9 -34C-14 -8 -30 6 -60 12C-50 26 -14 24 4 0L9 -34Z', '#ffd23d', { depth: 6 });
  return [
    at(0, 26, floorShadow(120)),
    both(side),
    shape('M-9 -34C-14 -6 -15 18 0 36C15 18 14 -6 9 -34Z', '#ffe27a', { depth: 6 }),
    box(-6, -48, 12, 17, '#8a6a2a', { r: 4, depth: 4 }),
  ];
};
/** As the mirror shows them. */
const reflected = () => {
  const person = (who: Character, x: number) =>
    at(x, 140, draw(figure(who), { clip: 'idle', only: ({ name }) => name !== 'shadow' }), { scale: 0.92 });
  return [person(GIRL, -70), person(TEACHER, 55)];
};
/** Behind the mirror's door. */
const peeping = () => clipped(rect(-70, -80, 82, 160), at(8, 0, headshot(figure(CLOWN), 110, { clip: 'idle' })));
const crown = () => [
  at(0, -288, glow(70, { color: '#fff0a0', strength: 0.9 })),
  draw(figure(GIRL), { clip: 'stand', only: ({ name }) => name.startsWith('tiara') }),
];
const stare = () =>
  both(
    at(23, 0, [
      flat(oval(0, 0, 19, 21), '#ffffff'),
      flat(oval(0, 0, 6), '#e8203f'),
      line(oval(0, 0, 19, 21), '#e8203f', 3),
    ]),
  );

const caught = () => [
  flat(rect(0, TOP, 1000, BOTTOM - TOP), fade('down', '#2a1f5a', '#5a2f7a', '#2a1f4a')),
  at(500, 620, glow(420, { color: '#ff5fa2', strength: 0.5 })),
  [315, 685].map((x) => at(x, TOP, beam(120, 1300, { color: '#ffd98a' }))),
  at(330, 1130, bust(figure(CLOWN), 560, { clip: 'win' })),
  at(665, 1150, bust(figure(TEACHER), 600, { clip: 'angry' })),
  // the balustrade of their box
  box(-40, 1094, 1080, BOTTOM - 1050, '#a3283f', { r: 0 }),
  times(9, (i) => at(60 + i * 110, 1130, shape('M-52 0H52Q46 96 0 108Q-46 96 -52 0Z', '#d8405a', { depth: 10 }))),
  times(10, (i) => at(5 + i * 110, 1140, [line('M0 0V84', GOLD, 6), flat(oval(0, 94, 12, 18), GOLD)])),
  box(-40, 1074, 1080, 60, GOLD, { r: 20 }),
];
const hand = () => {
  const finger = (x: number, top: number, tilt: number) =>
    at(x, 0, box(-24, top, 48, 130, '#ffffff', { r: 24, depth: 10 }), { rotate: tilt });
  return at(0, 0, [
    finger(-62, -178, -12),
    finger(-20, -200, -3),
    finger(24, -194, 5),
    finger(64, -164, 15),
    at(86, 26, box(-22, -110, 44, 120, '#ffffff', { r: 22, depth: 10 }), { rotate: 58 }),
    box(-92, -84, 180, 180, '#ffffff', { r: 66, depth: 14 }),
    box(-70, 80, 140, 60, '#ff5a6e', { r: 22 }),
  ]);
};
const cracks = () => {
  const arms = times(11, (i) => {
    const angle = (i * Math.PI * 2) / 11 + (i % 3) * 0.15;
    const to = (r: number, turn = 0) => `${Math.cos(angle + turn) * r} ${Math.sin(angle + turn) * r}`;
    return line(
      `M${to(20)}L${to(120, 0.12)}L${to(230, -0.06)}L${to(480, 0.05)}M${to(120, 0.12)}L${to(190, 0.4)}`,
      '#ffffff',
      5,
      0.9,
    );
  });
  return [
    flat(oval(0, 0, 26), '#ffffff', 0.9),
    arms,
    flat(polygon(-500, -300, -200, -300, -330, 400, -500, 400), '#ffffff', 0.18),
  ];
};
const circus = () => [
  flat(rect(0, TOP, 1000, BOTTOM - TOP), '#ffe9b0'),
  at(500, 667, ring(12, flat('M0 0L-150 -1000L150 -1000Z', '#ff8f9e'))),
  vignette('#c0407a', { w: 1000 }),
];
const VICTIM: Character = {
  ...CAST.lady09,
  wear: {
    hair: CAST.lady09.wear!.hair,
    shirt: { color: '#8fd8ff', print: 'dots', inner: '#ff5a6e', sleeve: 'long' },
    trousers: { color: '#ffb03d' },
    ruff: {},
    clownface: {},
    shoes: { color: '#ff5a6e' },
  },
} as Character;
const performer = (who: Character, clip: 'win' | 'cry', x: number, scale: number) =>
  at(x, 236, draw(figure(who), { clip, t: 0.2, only: ({ name }) => name !== 'shadow' }), { scale });
const card = () => [
  box(-300, -380, 600, 760, '#ffffff', { r: 40, depth: 10 }),
  flat(rect(-272, -352, 544, 620, 26), fade('down', '#8a5bff', '#ff9fd0')),
  at(0, -40, glow(250, { color: '#fff0b0', strength: 0.8 })),
  flat(oval(0, 232, 190, 30), '#5a2f8a', 0.5),
  [performer(CLOWN, 'win', -170, 1.25), performer(TEACHER, 'win', 168, 1.2)],
  performer(VICTIM, 'cry', 0, 1.35),
];

const { idle, talk, shiver, cry, angry, point } = CLIPS;
/** Her head keeps still under the blindfold. */
const dancing = {
  time: 2.4,
  loop: true,
  bones: {
    armL: { rotation: [0, 30, 0.6, 118, 1.2, 118, 1.8, 30, 2.4, 30] },
    armR: { rotation: [0, -118, 0.6, -30, 1.2, -30, 1.8, -118, 2.4, -118] },
    foreL: { rotation: [0, 10, 0.6, 50, 1.2, 50, 1.8, 10, 2.4, 10] },
    foreR: { rotation: [0, -50, 0.6, -10, 1.2, -10, 1.8, -50, 2.4, -50] },
    skirt: { scaleX: [0, 1, 0.6, 1.06, 1.2, 1, 1.8, 1.06, 2.4, 1] },
    legL: { rotation: [0, 0, 0.6, 14, 1.2, 0, 2.4, 0] },
    legR: { rotation: [0, 0, 1.2, 0, 1.8, -14, 2.4, 0] },
  },
};
const kick = {
  time: 1,
  bones: {
    whole: {
      x: [0, 0, 0.15, 16, 0.35, -90, 0.75, -70, 1, -40],
      y: [0, 0, 0.35, -60, 0.8, 0],
      rotation: [0, 0, 0.35, 16, 0.8, 0],
    },
    legL: { rotation: [0, 0, 0.15, 0, 0.35, 96, 0.65, 96, 1, 10] },
    armL: { rotation: [0, 40, 0.35, 80, 1, 40] },
    armR: { rotation: [0, -40, 0.35, -100, 1, -40] },
  },
  slots: { eyes: { picture: [0, 'angry'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'open'] } },
};

export default pictures(
  {
    'texture/studio': backdrop(() => WIDE_BACKDROPS.dance(), { w: 1000 }),
    'texture/hook': piece(hook),
    'texture/wanted': piece(wanted),
    'texture/uniform': piece(uniform),
    'texture/shoes': piece(() => standing('ballet-shoes', 90)),
    'texture/peel': piece(peel),
    'texture/purse': piece(() => icon('purse', 84)),
    'texture/both': piece(reflected),
    'texture/peeping': piece(peeping),
    'texture/crown': standingPicture(crown),
    'texture/blindfold': piece(() => at(0, 0, blindfold(), { scale: SIZE * 0.88 })),
    'texture/clown': standingPicture(() => at(0, 0, draw(figure(CLOWN), { clip: 'idle' }), { scale: SIZE })),
    'texture/stare': piece(() => at(0, 0, stare(), { scale: SIZE })),
    'texture/caught': backdrop(() => join(caught()), { w: 1000 }),
    'texture/hand': piece(hand),
    'texture/cracks': frame(1000, 1634, cracks, { scale: 1 }),
    'texture/circus': backdrop(() => join(circus()), { w: 1000 }),
    'texture/card': piece(card),
    'texture/curtain': frame(600, 760, () => [
      flat(rect(-300, -380, 600, 760), dark('#e8453c', 0.3)),
      at(0, 392, curtain(610, 800, { gap: 0, tied: false })),
    ]),
  },
  {
    'spine/girl': skeleton(
      GIRL,
      { idle1: dancing, idle2: point, attack_ready: angry, attack_fly: kick, fail: shiver },
      { slots: { uniform: ['copTrousers', 'copJacket', 'copCap'], dress: ['dress', 'tiara'] } },
    ),
    'spine/teacher': skeleton(TEACHER, { idle, talk, afraid: cry }),
  },
);
