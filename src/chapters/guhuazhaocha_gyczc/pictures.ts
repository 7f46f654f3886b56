import { CAST, type Character } from '#art/figures/cast';
import { EFFECTS } from '#art/figures/effects';
import { bust, draw, type Figure, figure } from '#art/figures/figure';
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
  glow,
  join,
  light,
  line,
  oval,
  polygon,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { BOTTOM, bushes, floor, hills, sky, TOP, tree, vignette } from '#art/scenery';
import { sweetPotato } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { type CarColors, cabin, dashboard, outside, wheel } from '../kinds/quiz/art/car.ts';

const SEAT = '#3f8a8f';
const CAR: CarColors = { seat: SEAT, wall: '#8f9cc8', roof: ['#343c70', '#6a78ac'] };

const inside = () => [
  cabin(CAR),
  box(-150, 884, 1050, 210, light(SEAT, 0.08), { r: 60, depth: 20 }),
  times(9, (i) => line(`M${-25 + i * 100} 916V1060`, dark(SEAT, 0.25), 4, 0.5)),
];
/** A person hides in the seat: it has a bulge and eyes. */
const seat = () => [
  shape('M-70 0Q-100 -230 -55 -260Q20 -300 60 -250Q90 -190 70 0Z', light(SEAT, 0.04), { depth: 18 }),
  [-28, 18].map((x) => [flat(oval(x, -210, 11, 7), dark(SEAT, 0.55)), flat(oval(x + 2, -211, 4), '#ffffff')]),
];
/** A sky full of stars. */
const stars = () =>
  clipped(rect(-375, -150, 750, 300), [
    flat(rect(-375, -150, 750, 300), fade('down', '#05061c', '#141a4a')),
    times(34, (i) => flat(oval(-360 + ((i * 211) % 720), -130 + ((i * 97) % 230), 1.6 + (i % 3)), '#fff6cf')),
    [-180, 30, 200].map((x, i) => at(x, -60 + i * 34, icon('glowing-star', 30 + i * 6))),
    flat('M-375 120Q-200 80 0 112T375 100V150H-375Z', '#03040f'),
  ]);
const phoneLight = () => glow(150, { color: '#a8ecff', strength: 0.45 });
const underCloth = () => [
  glow(170, { color: '#5fe8ff', strength: 1, ry: 84 }),
  glow(120, { color: '#ffffff', strength: 1, ry: 46 }),
  [-92, -30, 40, 100].map((x, i) => at(x, -34 - (i % 2) * 22, icon('sparkles', 34))),
];

const GIRL: Character = { ...CAST.lady01, holds: undefined, stance: 'sit' } as Character;
const DRIVER: Character = {
  title: '红薯大盗',
  build: 'man',
  man: true,
  jaw: 'wide',
  slant: 6,
  skin: 'tan',
  wear: {
    hair: { style: 'messy', color: '#4a3550' },
    shirt: { color: '#f2efff', inner: '#3a3450', print: 'stripes', sleeve: 'long' },
    jacket: { color: '#6a5040', inner: '#f2efff', trim: '#3a2f45' },
    cap: { color: '#5a4a7a' },
    beard: { color: '#4a3550' },
    trousers: { color: '#3a3450' },
  },
};
/** His faces lie over every pose. */
const driver = (): Figure => {
  const doll = figure(DRIVER);
  const face = (name: string, art: Art) => ({
    name,
    bone: 'head',
    pictures: { main: join(art) },
    picture: 'main',
    alpha: 0,
  });
  const blush = both(flat(oval(40, -22, 17, 11), '#ff5a5a', 0.55));
  return {
    ...doll,
    slots: [
      ...doll.slots,
      face('ganga', [blush, EFFECTS.sweat]),
      face('pa', [flat(oval(0, -40, 66, 60), '#7fa8ff', 0.35), EFFECTS.gloom, EFFECTS.sweat]),
      face('yihuo', at(84, -116, icon('red-question-mark', 54))),
    ],
  };
};

const hand = (color = '#ffcfae') => [
  shape(oval(0, 0, 21, 20), color, { depth: 6 }),
  shape(oval(-16, -6, 8, 12), color, { depth: 4 }),
];
const phone = () => [
  at(0, -44, glow(80, { color: '#8fe0ff', strength: 0.6 })),
  box(-33, -104, 74, 112, '#3a3f70', { r: 14, depth: 8 }),
  flat(rect(-27, -95, 62, 92, 8), fade('down', '#e4faff', '#9fe0ff')),
  hand(),
];
const blanket = () => {
  const cloth = 'M-92 -70Q0 -96 92 -70L108 60Q60 84 0 74Q-60 84 -108 60Z';
  return [
    times(14, (i) => flat(rect(-104 + i * 15.4, 62, 8, 24, 4), '#ffe9a0')),
    shape(cloth, '#ff8a5c', { depth: 14 }),
    clipped(cloth, [
      times(5, (i) => flat(rect(-92 + i * 44, -100, 14, 200), '#ffe9a0', 0.6)),
      times(4, (i) => flat(rect(-120, -60 + i * 40, 240, 12), '#d6496a', 0.5)),
    ]),
  ];
};
const ghostTail = () => [
  glow(150, { color: '#bfe8ff', strength: 0.7 }),
  shape('M-84 -96Q0 -128 84 -96Q104 -20 66 40Q40 96 84 130Q20 150 -12 100Q-30 60 -62 30Q-106 -20 -84 -96Z', '#f4fbff', {
    depth: 20,
  }),
  line('M-40 -60Q-30 0 -10 30M10 -70Q26 0 10 50', '#bfdcf5', 6, 0.8),
];
const atWindow = () => [
  at(0, 160, bust(figure({ ...CAST.lady01, holds: undefined } as Character), 230, { clip: 'wave', t: 0.2 })),
];

const shovel = () => [
  box(-9, -190, 18, 230, '#c98b52', { r: 8 }),
  box(-40, -206, 80, 24, '#a8662f', { r: 11 }),
  shape('M-48 34H48V92Q40 140 0 166Q-40 140 -48 92Z', '#a9b8d8', { depth: 14, shine: 0.9 }),
];
const heap = () => [
  shape('M-230 60Q-170 -40 -60 -50Q40 -86 120 -40Q200 -20 230 60Z', '#8a5a44', { depth: 18 }),
  at(-110, -20, sweetPotato(110)),
  at(110, -26, sweetPotato(100)),
];
const nightSky = () => [
  sky('night', { w: 1000, y: 760, clouds: 4, sun: [720, 330] }),
  hills(700, '#2f4590', { w: 1000, height: 90, to: 900 }),
];
const night = () => [
  nightSky(),
  flat(rect(0, 760, 1000, BOTTOM - 760), fade('down', '#4a3a5a', '#2a2348')),
  vignette('#1a1640', { w: 1000, strength: 0.5 }),
];
const field = () => {
  const row = (y: number, size: number) =>
    times(6, (i) =>
      at(90 + i * 165, y, [
        shape(`M${-size} 10Q0 ${-size * 0.7} ${size} 10Z`, '#7a5040', { depth: 8 }),
        at(0, -size * 0.25, iconStanding('herb', size * 0.9, { shadow: false })),
      ]),
    );
  const digging = { ...CAST.lady01, holds: undefined } as Character;
  return [
    nightSky(),
    bushes(730, '#2f5a6a', { to: 1000, size: 110 }),
    floor('sand', '#9a6a52', { y: 720, w: 1000 }),
    [60, 940].map((x) => at(x, 790, tree(330, { color: '#3a7a6a' }))),
    row(800, 44),
    row(880, 56),
    at(690, 1050, draw(driver(), { clip: 'win', t: 0.3 }), { scale: 1.35 }),
    at(360, 1080, draw(figure(digging), { clip: 'cry', t: 0.2 }), { scale: 1.35 }),
    at(498, 1010, shovel(), { rotate: 8, scale: 0.9 }),
    at(300, 1120, heap(), { scale: 0.8 }),
    vignette('#1a1640', { w: 1000, strength: 0.4 }),
  ];
};
/** The driver's mirror. */
const mirror = () => {
  const glass = rect(-122, -38, 244, 76, 30);
  return [
    line('M0 -40V-120', '#2f3560', 14),
    box(-136, -52, 272, 104, '#3a3f70', { r: 42, depth: 12 }),
    flat(glass, '#9fb4e0'),
    clipped(glass, at(0, 172, bust(figure(DRIVER), 330, { clip: 'angry', t: 0.2 }))),
    flat(polygon(-70, -38, -30, -38, -70, 38, -110, 38), '#ffffff', 0.25),
    line('M60 48V86', '#ffc83d', 4),
    at(60, 122, icon('red-paper-lantern', 76)),
  ];
};
const banner = () => [
  box(-330, -48, 660, 96, '#e8453c', { r: 20, depth: 10 }),
  line(rect(-316, -34, 632, 68, 12), '#ffd35a', 4),
];

const { idle, talk, angry, stroked } = CLIPS;
/** One hand keeps the phone up. */
const phoneUp = (clip: Clip): Clip => ({
  ...clip,
  bones: { ...clip.bones, armR: { rotation: [0, -24] }, foreR: { rotation: [0, -104] } },
});
const talkLeft: Clip = {
  ...talk,
  bones: {
    head: talk.bones!.head,
    armL: { rotation: [0, 10, 0.6, 26, 1.2, 10] },
    foreL: { rotation: [0, 95, 0.3, 120, 0.6, 90, 0.9, 120, 1.2, 95] },
  },
};

export default pictures(
  {
    'texture/outside': frame(750, 300, () => at(-375, -150, outside('night', '#2f3a86'))),
    'texture/cabin': frame(1000, BOTTOM - TOP, () => at(-375, -(TOP + BOTTOM) / 2, inside()), { scale: 1 }),
    'texture/seat': standing(seat),
    'texture/stars': piece(stars),
    'texture/phoneLight': piece(phoneLight),
    'texture/underCloth': piece(underCloth),
    'texture/police': piece(() => raised(icon('oncoming-police-car', 120))),
    'texture/digs/girl': standing(() => bust(figure(GIRL), 330, { clip: 'cry', t: 0.2 })),
    'texture/digs/driver': standing(() => bust(figure(DRIVER), 330, { clip: 'shiver', t: 0 })),
    'texture/dashboard': piece(dashboard),
    'texture/wheel': piece(wheel),
    'texture/atWindow': piece(atWindow),
    'texture/phone': piece(phone),
    'texture/blanket': piece(blanket),
    'texture/ghostTail': piece(ghostTail),
    'texture/shovel': piece(shovel),
    'texture/earth': piece(() => sweetPotato(110)),
    'texture/heap': piece(heap),
    'texture/night': backdrop(() => join(night()), { w: 1000 }),
    'texture/field': backdrop(() => join(field()), { w: 1000 }),
    'texture/mirror': piece(mirror),
    'texture/banner': piece(banner),
  },
  {
    'spine/girl': skeleton(
      GIRL,
      {
        idle1: phoneUp(idle),
        talk1: phoneUp(talkLeft),
        idle2: idle,
        talk2: talk,
        idle3: stroked,
      },
      { slots: { shoes: ['shoes'] } },
    ),
    'spine/killer': skeleton(
      driver,
      { idle, talk, idle2: angry, shiver: 'shiver' },
      { slots: { ganga: ['ganga'], pa: ['pa'], yihuo: ['yihuo'] } },
    ),
  },
);
