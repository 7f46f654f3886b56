import { attach } from '#art/figures/attach';
import { CAST, type Character } from '#art/figures/cast';
import { draw, type Figure, figure } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { counter, door, frame as pane, tube } from '#art/furniture';
import { icon, standing as iconStanding } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clipped,
  dark,
  flat,
  floorShadow,
  join,
  label,
  line,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { bushes, CEILING, FLOOR, pair, sky } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';

const BLUE = '#bfe0f7';

/** Letters for testing eyes, in ever smaller rows. */
const eyeChart = () => [
  box(-84, -150, 168, 300, '#ffffff', { r: 10, depth: 8 }),
  [
    [1, 62, -108],
    [2, 44, -50],
    [3, 32, -2],
    [4, 24, 38],
    [5, 18, 72],
    [6, 13, 100],
  ].map(([count, size, y]) =>
    times(count, (i) =>
      at((i - (count - 1) / 2) * size * 1.5, y, label('E', size, { color: '#3a4a7a', edge: '#ffffff' }), {
        rotate: ((i + count) % 4) * 90,
      }),
    ),
  ),
];
/** A prisoner is inside. */
const cupboard = (wide = false) => [
  at(0, 0, floorShadow(220, { h: 36 })),
  box(-104, -440, 208, 440, '#eef4fb', { r: 14, depth: 14 }),
  flat(rect(-88, -420, 176, 400, 8), '#3a4a7a'),
  flat(oval(2, -300, 14, wide ? 25 : 17), '#ffffff'),
  flat(oval(4, -298, wide ? 5 : 8), '#2f2a45'),
  box(-92, -424, 78, 408, '#dbe8f5', { r: 8 }),
  box(18, -424, 74, 408, '#dbe8f5', { r: 8 }),
  box(-32, -230, 10, 50, '#8fa3c8', { r: 5 }),
  box(28, -230, 10, 50, '#8fa3c8', { r: 5 }),
];
const surgery = () => {
  const view = sky('day', { y: 750, clouds: 3 }) + bushes(740, '#7cc98a', { size: 160 });
  return room(
    {
      back: [
        roomWall('paint', BLUE),
        flat(rect(0, 500, ROOM_WIDTH, 172), '#8fc4ec'),
        box(-20, 490, 1040, 16, '#ffffff', { depth: 6 }),
      ],
      ground: roomFloor('tiles', '#eef6fd', { second: '#cfe2f2', size: 170 }),
      side: '#9fcbee',
      ceiling: '#ffffff',
      skirting: '#ffffff',
      shade: ['#7f9fd0', 0.3],
    },
    [
      pair(170, (x) => at(x, CEILING + 18, tube(190))),
      at(575, 440, pane(190, 220, { view })),
      at(120, 345, eyeChart()),
      at(668, 760, iconStanding('potted-plant', 150)),
    ],
  );
};
const corridor = () =>
  room(
    {
      back: roomWall('tiles', '#cdeee6', { size: 80 }),
      ground: roomFloor('tiles', '#f4fbf8', { second: '#cfe8de', size: 170 }),
      side: '#9fd8c8',
      ceiling: '#ffffff',
      skirting: '#ffffff',
      shade: ['#7fb8a8', 0.3],
    },
    [
      pair(170, (x) => at(x, CEILING + 18, tube(190))),
      pair(220, (x) => at(x, FLOOR, door(150, 330, { color: '#6fb8e8' }))),
      at(375, 330, [
        box(-60, -60, 120, 120, '#ffffff', { r: 26 }),
        box(-13, -42, 26, 84, '#ff5c50', { r: 6, depth: 0 }),
        box(-42, -13, 84, 26, '#ff5c50', { r: 6, depth: 0 }),
      ]),
    ],
  );

const GIRL: Character = {
  title: '盲女',
  build: 'woman',
  stance: 'carry',
  lips: '#e0567a',
  wear: {
    hair: { style: 'bob', color: '#7a4a2f' },
    dress: { color: '#ffb64d', trim: '#fff6e3', long: 0.6 },
    shades: {},
    beret: { color: '#ff7d5e' },
    shoes: { color: '#a8562f' },
  },
};
const THIEF: Character = {
  title: '假医生',
  build: 'man',
  man: true,
  jaw: 'wide',
  slant: 5,
  wear: {
    hair: { style: 'messy', color: '#3f3346' },
    shirt: { color: '#ffffff', inner: '#3a3450', print: 'stripes' },
    trousers: { color: '#4a4a6a' },
    coat: {},
    moustache: { color: '#3f3346' },
    shoes: { color: '#3a3450' },
  },
};

const sheet = (stained: boolean): Art => [
  box(-27, -34, 54, 66, '#ffffff', { r: 4, depth: 4 }),
  times(5, (i) => flat(rect(-19, -24 + i * 10, i === 4 ? 22 : 38, 4, 2), '#7f8fc0')),
  stained &&
    clipped(rect(-27, -34, 54, 66, 4), [
      shape(oval(2, -4, 25, 22), '#8a5230', { depth: 3 }),
      flat(oval(-16, 20, 13, 11), '#8a5230'),
      flat(oval(18, 24, 8, 7), '#8a5230'),
    ]),
];
const thumb = (x: number) => flat(oval(x, 14, 8, 7), '#ffcfae');
/** Three ways to hold her paper. */
const girl = (): Figure => {
  const doll = figure(GIRL);
  const hand = (name: string, art: Art) => ({
    name,
    bone: 'torso',
    pictures: { main: join(art) },
    picture: 'main',
    alpha: 0,
  });
  const held = (stained: boolean) => at(0, -24, [sheet(stained), thumb(-26), thumb(26)]);
  return {
    ...doll,
    slots: [
      ...doll.slots,
      hand('hand1', held(false)),
      hand('hand2', held(true)),
      {
        ...hand('hand3', [at(0, 28, sheet(true), { rotate: -96 }), flat(oval(2, 2, 10, 13), '#ffcfae')]),
        bone: 'handL',
      },
    ],
  };
};

// ---------------------------------------------------------------- endings

const person = (who: Character, clip: 'walk' | 'cry' | 'win' | 'shiver' | 'point', t = 0.2) =>
  at(0, 0, draw(figure(who), { clip, t }), { scale: 1.35 });
const chase = () =>
  puppet({
    police: { art: person(CAST.police, 'point') },
    thief: { art: person(THIEF, 'walk'), pictures: { caught: person(THIEF, 'cry') } },
  });
/** He runs up and down the corridor. */
const LAPS = [0, -130, 0.9, 230, 2, -200, 3, 60];
const STEPS = [0, 0.25, 0.5, 0.75, 1, 1.25, 1.5, 1.75, 2, 2.25, 2.5, 2.75, 3].flatMap((t, i) => [t, i % 2 ? -34 : 0]);

const mummy = () => {
  const body =
    'M-58 -4Q-74 -120 -52 -190Q-84 -230 -78 -300Q-66 -372 0 -374Q66 -372 78 -300Q84 -230 52 -190Q74 -120 58 -4Q0 14 -58 -4Z';
  return [
    floorShadow(170),
    shape(body, '#fbf6ea', { depth: 16 }),
    clipped(
      body,
      times(15, (i) =>
        line(`M-100 ${-360 + i * 26}Q0 ${-340 + i * 26 + (i % 2) * 12} 100 ${-364 + i * 26}`, '#d8cdb8', 5),
      ),
    ),
    flat(rect(-58, -312, 116, 44, 20), '#ffcfae'),
    both([flat(oval(25, -290, 13, 16), '#ffffff'), flat(oval(25, -288, 7, 9), '#5a3526')]),
    at(46, -372, icon('ribbon', 60), { rotate: 14 }),
  ];
};
const bandages = () =>
  puppet({
    girl: { art: person(GIRL, 'shiver'), pictures: { mummy: join(mummy()) } },
    thief: { art: person(THIEF, 'win', 0.3) },
    roll: { art: at(0, 0, raised(icon('roll-of-paper', 110))) },
  });

const { idle, talk } = CLIPS;
/** How many fingers? */
const thief = () =>
  attach(
    figure(THIEF),
    'three',
    [-17, 0, 17].map((x) => [
      line(`M${x * 0.5} 6L${x} 44`, '#e9a788', 14),
      line(`M${x * 0.5} 6L${x} 44`, '#ffd3b5', 10),
    ]),
    { on: 'handR' },
  );
const count: Clip = {
  ...idle,
  bones: { ...idle.bones, armR: { rotation: [0, -70, 1.2, -74, 2.4, -70] }, foreR: { rotation: [0, -82] } },
  slots: { ...idle.slots, three: { alpha: [0, 1] } },
};
const give: Clip = {
  ...idle,
  bones: { ...idle.bones, armL: { rotation: [0, 62, 1.2, 66, 2.4, 62] }, foreL: { rotation: [0, 10] } },
};
const steam = () => [-20, 4, 26].map((x, i) => line(`M${x} 0q-14 -16 0 -32t0 -${i % 2 ? 40 : 28}`, '#ffffff', 8));
const banknote = () =>
  at(
    0,
    0,
    [
      box(-62, -31, 124, 62, '#ff7a88', { r: 6, depth: 5 }),
      flat(rect(-53, -23, 106, 46, 4), '#ffd9dd'),
      flat(oval(-26, 0, 18, 18), '#ff9aa5'),
      at(22, 10, label('100', 30, { color: '#c8324a', edge: '#ffffff' })),
    ],
    { rotate: -8 },
  );
const cup = () => [
  flat(oval(0, 40, 50, 11), '#ffffff'),
  flat(oval(0, 38, 38, 7), dark(BLUE, 0.1)),
  at(0, 0, raised(icon('hot-beverage', 92))),
];

export default pictures(
  {
    'texture/room': backdrop(surgery, { w: ROOM_WIDTH }),
    'texture/corridor': backdrop(corridor, { w: ROOM_WIDTH }),
    'texture/desk': standing(() => counter(250, 170, { color: '#6fb0e0', top: '#ffffff', doors: 2 })),
    'texture/dog': standing(() => iconStanding('guide-dog', 170)),
    'texture/cup': piece(cup),
    'texture/steam': standing(steam),
    'texture/cupboard': standing(() => cupboard()),
    'texture/cupboard_stares': standing(() => cupboard(true)),
    'texture/clock': piece(() => raised(icon('three-oclock', 104))),
    'texture/banknote': piece(banknote),
  },
  {
    'spine/girl': skeleton(girl, { idle, give }, { slots: { hand1: ['hand1'], hand2: ['hand2'], hand3: ['hand3'] } }),
    'spine/boy': skeleton(thief, { idle, talk, count }),
    'spine/win': skeleton(chase, {
      win: {
        time: 5,
        bones: {
          thief: { x: LAPS, y: STEPS, scaleX: [0, 1, 0.9, 1, 0.95, -1, 2, -1, 2.05, 1] },
          police: { x: [0, 620, 2.4, 620, 3, 250], rotation: [0, 0] },
        },
        slots: { thief: { picture: [0, 'main', 3, 'caught'] } },
        events: [[3, 'attack2']],
      },
    }),
    'spine/fail': skeleton(bandages, {
      fail: {
        time: 4.6,
        bones: {
          thief: { x: [0, 190], y: [0, 0, 0.5, -16, 1, 0, 1.5, -16, 2, 0, 2.5, -16, 3, 0, 3.5, -16, 4, 0] },
          girl: {
            x: [0, -130],
            scaleX: [0, 1, 0.3, -1, 0.6, 1, 0.9, -1, 1.2, 1, 1.5, -1, 1.8, 1],
            y: [0, 0, 2.4, 0, 2.6, -50, 2.8, 0, 3.2, 0, 3.4, -50, 3.6, 0, 4, 0, 4.2, -50, 4.4, 0],
          },
          roll: {
            x: [0, 0, 0.3, -260, 0.6, 0, 0.9, -260, 1.2, 0, 1.5, -260, 1.8, 0, 2.2, 60],
            y: [0, -60, 1.8, -330, 2.2, -20],
            rotation: [0, 0, 1.8, 900],
          },
        },
        slots: { girl: { picture: [0, 'main', 1.65, 'mummy'] } },
      },
    }),
  },
);
