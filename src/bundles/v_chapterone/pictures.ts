import { WIDE_BACKDROPS } from '#art/backdrops';
import { CARS } from '#art/cars';
import { splat } from '#art/carwash';
import { comicPanel } from '#art/comic';
import { CAST, type Character } from '#art/figures/cast';
import { mirrored } from '#art/figures/clips';
import { draw, figure } from '#art/figures/figure';
import { icon, standing as stands } from '#art/icons';
import { type Art, at, box, dice, fade, flat, line, oval, rect, shape, soft, times } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { cloud, sky, vignette } from '#art/scenery';
import { dust } from '#art/signs';
import { backdrop, CLIPS, type Clip, frame, pictures, piece, skeleton } from '#pictures/list';

const HERO = CAST.heroPoor;
const { idle, angry, fail, gasp, talk, walk, win, cry } = CLIPS;
const bent: Clip['bones'] = {
  armR: { rotation: [0, -16] },
  foreR: { rotation: [0, -112] },
  handR: { rotation: [0, 142] },
};
const empty: Clip['slots'] = { held: { alpha: [0, 0] } };
const mud: Clip['slots'] = { mud: { alpha: [0, 1] } };
const muddy = { ...empty, ...mud };
const dizzy: Clip['slots'] = {
  eyes: { picture: [0, 'faint'] },
  brows: { picture: [0, 'sad'] },
  mouth: { picture: [0, 'wavy'] },
  fx: { picture: [0, 'dizzy'], alpha: [0, 1] },
};
/** Smallest width while he spins. */
const THIN = 0.35;
const spin = [0, 0.12, 0.24, 0.36, 0.52, 0.72, 0.9].flatMap((at, i, sides) => {
  const side = i % 2 ? -1 : 1;
  const [from, to] = [(sides[i - 1] + at) / 2, (at + sides[i + 1]) / 2];
  return [...(i ? [from + 0.001, side * THIN] : []), at, side, ...(i < sides.length - 1 ? [to, side * THIN] : [])];
});

const BOY: Record<string, Clip> = {
  idle1: { ...idle, bones: { ...idle.bones, ...bent } },
  // lets go of it
  'idle1-2': { ...gasp, loop: false, slots: { ...gasp.slots, ...empty } },
  idle2: { ...fail, slots: { ...fail.slots, ...empty } },
  idle3: { ...talk, slots: { ...talk.slots, ...empty } },
  'idle3-4': {
    time: 0.9,
    bones: {
      whole: { scaleX: spin, x: [0, 0, 0.9, -24], y: [0, 0, 0.2, -26, 0.5, 0] },
      armL: { rotation: [0, 70] },
      armR: { rotation: [0, -70] },
    },
    slots: { ...empty, ...dizzy },
  },
  idle4: {
    time: 1.6,
    loop: true,
    bones: {
      whole: { rotation: [0, -7, 0.8, 7, 1.6, -7], x: [0, -24] },
      head: { rotation: [0, 10, 0.8, -10, 1.6, 10] },
      armL: { rotation: [0, 20] },
      armR: { rotation: [0, -20] },
    },
    slots: { ...empty, ...dizzy },
  },
  // falls, then stays down
  idle5: {
    time: 120,
    loop: true,
    bones: {
      shadow: { scaleX: [0, 1, 0.5, 2.6], x: [0, 0, 0.5, -30] },
      whole: {
        rotation: [0, 0, 0.12, 12, 0.5, -90, 0.62, -82, 0.74, -90],
        x: [0, 0, 0.5, 178],
        y: [0, 0, 0.25, -60, 0.5, -46],
      },
      head: { rotation: [0, 0, 0.5, 8] },
      armL: { rotation: [0, 0, 0.5, 60] },
      armR: { rotation: [0, 0, 0.5, -34] },
      legR: { rotation: [0, 0, 0.5, -14] },
    },
    slots: { ...dizzy, ...muddy },
  },
  // lies there after the brawl
  idle5_2: {
    time: 2.4,
    loop: true,
    bones: {
      shadow: { scaleX: [0, 2.6], x: [0, -30] },
      whole: {
        rotation: [0, -90],
        x: [0, 178],
        y: [0, -40, 1.2, -43, 2.4, -40],
        scaleX: [0, 0.78, 1.2, 0.84, 2.4, 0.78],
      },
      head: { rotation: [0, 8, 1.2, 2, 2.4, 8] },
      armL: { rotation: [0, 60] },
      armR: { rotation: [0, -34] },
      legR: { rotation: [0, -14, 1.5, -14, 1.6, -34, 1.7, -14, 1.8, -30, 1.95, -14, 2.4, -14] },
    },
    slots: { ...dizzy, ...muddy },
  },
  walk: { ...walk, slots: { ...walk.slots, ...empty } },
};

const GIRL: Record<string, Clip> = {
  idle,
  idle1: {
    ...cry,
    bones: { ...cry.bones },
    slots: { ...cry.slots, fx: { picture: [0, 'sweat'], alpha: [0, 1] }, eyes: { picture: [0, 'wide'] } },
  },
  idle2: talk,
  // throws up her hands, then puts them on her hips
  attack: {
    time: 2.4,
    bones: {
      whole: { y: [0, 0, 1, 0, 1.12, -5, 1.25, 0, 1.6, 0, 1.72, -5, 1.85, 0] },
      armL: { rotation: [0, 0, 0.2, 110, 0.5, 110, 0.8, 38] },
      foreL: { rotation: [0, 0, 0.2, 30, 0.5, 20, 0.8, -92] },
      armR: { rotation: [0, 0, 0.2, -110, 0.5, -110, 0.8, -38] },
      foreR: { rotation: [0, 0, 0.2, -30, 0.5, -20, 0.8, 92] },
    },
    slots: angry.slots,
  },
  walk,
};

const smug: Clip['slots'] = { mouth: { picture: [0, 'open'] }, brows: { picture: [0, 'up'] } };
const ENEMY: Record<string, Clip> = {
  idle,
  idle1: { ...talk, bones: { head: talk.bones!.head, whole: { y: [0, 0, 0.3, -5, 0.6, 0, 0.9, -5, 1.2, 0] } } },
  idle2: {
    ...win,
    bones: {
      whole: { y: [0, 0, 0.3, -6, 0.6, 0, 0.9, -6, 1.2, 0], rotation: [0, -2, 0.6, 2, 1.2, -2] },
      armL: { rotation: [0, 36] },
      foreL: { rotation: [0, -92] },
    },
    slots: smug,
  },
  // fans a gust with his wad of notes
  attack: {
    time: 0.9,
    bones: {
      torso: { rotation: [0, 0, 0.2, 10, 0.36, -14, 0.9, 0] },
      armL: { rotation: [0, 0, 0.2, 150, 0.36, 62, 0.6, 62, 0.9, 0] },
      foreL: { rotation: [0, 0, 0.2, 30, 0.36, 0] },
    },
    slots: smug,
    events: [[0.34, 'attack']],
  },
  attack1: {
    time: 1,
    bones: {
      whole: { x: [0, 0, 0.25, 20, 0.42, -40, 1, 0], rotation: [0, 0, 0.25, -4, 0.42, 14, 1, 0] },
      legL: { rotation: [0, 0, 0.25, -20, 0.42, 78, 0.6, 70, 1, 0] },
      shinL: { rotation: [0, 0, 0.25, -40, 0.42, 0] },
      armL: { rotation: [0, 30, 0.42, 60, 1, 0] },
    },
    slots: smug,
    events: [[0.4, 'attack']],
  },
  walk: { ...walk, bones: { ...walk.bones } },
};

const FISTS = [0, 20, 0.2, 46, 0.35, 38, 0.5, 46, 0.65, 37, 0.8, 48, 0.95, 36, 1.1, 52, 1.25, 60];
const KICK: Record<string, Clip> = {
  go: {
    time: 1.9,
    bones: {
      whole: {
        x: [0, 0, 1.2, -20, 1.4, 150, 1.7, 150, 1.9, 60],
        y: [0, 0, 0.2, 10, 1.2, 16, 1.4, -70, 1.7, 0],
        scaleY: [0, 1, 0.2, 0.86, 1.2, 0.82, 1.4, 1.05, 1.9, 1],
        rotation: [0, 0, 1.2, 0, 1.4, -24, 1.7, -10, 1.9, 0],
      },
      legR: { rotation: [0, 0, 1.2, 10, 1.4, -84, 1.7, -84, 1.9, 0] },
      armL: { rotation: [...FISTS, 1.4, 84, 1.9, 14] },
      armR: { rotation: [...FISTS.map((value, i) => (i % 2 ? -value : value)), 1.4, -40, 1.9, -14] },
      foreL: { rotation: [0, -20, 0.2, -86, 1.2, -96, 1.36, -10] },
      foreR: { rotation: [0, 20, 0.2, 86, 1.2, 96, 1.36, 10] },
    },
    slots: {
      ...angry.slots,
      fx: { picture: [0, 'anger', 0.6, 'sparkle'], alpha: [0, 1] },
      ...mud,
      mouth: { picture: [0, 'teeth'] },
    },
    events: [[1.4, 'attack']],
  },
  idle: { ...win, slots: { ...win.slots, ...mud } },
  idle2: { ...talk, slots: { ...talk.slots, ...mud } },
  walk: { ...mirrored(walk), slots: mud }, // away to the left
};
const whirl = (turns: number, time: number) => [0, 0, time, 360 * turns];
const scared: Clip['slots'] = {
  mouth: { picture: [0, 'o'] },
  brows: { picture: [0, 'sad'] },
  fx: { picture: [0, 'sweat'], alpha: [0, 1] },
  shadow: { alpha: [0, 0] },
};
const arms: Clip['bones'] = { armL: { rotation: [0, 120] }, legL: { rotation: [0, 30] }, legR: { rotation: [0, -30] } };
const FLIGHT: Record<string, Clip> = {
  go1: {
    time: 0.6,
    bones: { whole: { x: [0, 0, 0.6, 260], y: [0, 0, 0.6, -900], rotation: whirl(1, 0.6) }, ...arms },
    slots: scared,
  },
  go2: {
    time: 1.5,
    bones: {
      root: { x: [0, -340, 1.5, 60], y: [0, 420, 1.5, -900] },
      whole: { rotation: whirl(2, 1.5), y: [0, -150] },
      ...arms,
    },
    slots: scared,
  },
  go3: {
    time: 2,
    bones: {
      root: { x: [0, -330, 2, -60], y: [0, 300, 2, -420] },
      whole: { rotation: whirl(3, 2), scaleX: [0, 1, 2, 0.06], scaleY: [0, 1, 2, 0.06] },
      ...arms,
    },
    slots: scared,
  },
};

const GOLD_CAR = '#ffc62e';
const carDoor = () => [
  shape('M0 -114Q30 -122 116 -120V-6H0Z', GOLD_CAR, { depth: 10 }),
  flat(rect(8, -30, 100, 8, 4), '#fff3dc', 0.9),
  at(92, -84, shape(rect(-17, -5, 34, 10, 5), '#fff3dc', { depth: 4 })),
];

const puff = (x: number, y: number, scale: number) => at(x, y, dust(150), { scale });
const brawl = () => [
  ...[
    [-120, 20, 1.2],
    [110, 30, 1.3],
    [-60, -80, 1.2],
    [76, -84, 1.2],
    [0, -10, 1.7],
    [-150, -50, 0.8],
    [160, -60, 0.8],
    [10, 70, 1.2],
  ].map(([x, y, scale]) => puff(x, y, scale)),
  at(-130, -130, icon('star', 66), { rotate: -20 }),
  at(120, -150, icon('star', 80), { rotate: 15 }),
  at(180, 20, icon('leafy-green', 92), { rotate: 30 }),
  at(-180, 40, icon('running-shoe', 80), { rotate: -30 }),
  at(30, -170, icon('collision', 90)),
];

const panel = (w: number, h: number, scene: Art, place: [number, number, number]) =>
  frame(w, h, () => comicPanel(w, h, scene, place), { scale: 1.5 });
const person = (who: Character, clip: keyof typeof CLIPS, t = 0.3) => draw(figure(who), { clip, t });
const dirtyHero = { ...HERO, wear: { ...HERO.wear, mud: {} } };
const rain = Array.from({ length: 46 }, (_, i) =>
  line(`M${(i * 97) % 760} ${(i * 61) % 520}l-10 34`, '#d7ecff', 4, 0.6),
);
const lonely = () => [
  sky('storm', { y: 700, clouds: 5 }),
  flat(rect(-50, 560, 860, 300), fade('down', '#7d86a0', '#5d6480')),
  at(600, 570, stands('wastebasket', 120)),
  at(330, 690, person(dirtyHero, 'fail'), { scale: 1.35 }),
  at(470, 640, icon('coin', 46)),
  rain,
];
const poster = () => [
  flat(rect(0, 0, 750, 1334), fade('down', '#a8705a', '#8a5a4e')),
  ...Array.from({ length: 24 }, (_, i) => line(`M0 ${i * 50}H750`, '#7a4a40', 4, 0.6)),
  at(375, 330, [
    box(-190, -230, 380, 460, '#fff6e3', { r: 8 }),
    at(0, 110, icon('sponge', 170)),
    at(120, 160, icon('soap', 90)),
  ]),
];
const running = () => [
  sky('dusk', { y: 700 }),
  flat(rect(-50, 560, 860, 300), fade('down', '#e8a070', '#b8744f')),
  ...[0, 1, 2, 3, 4].map((i) => line(`M${30 + i * 24} ${420 + i * 44}H${230 - i * 20}`, '#ffffff', 7, 0.7)),
  ...[
    [120, 650, 1],
    [60, 640, 0.7],
    [200, 670, 0.6],
  ].map(([x, y, scale]) => puff(x, y, scale)),
  at(400, 680, person(dirtyHero, 'walk', 0.1), { scale: 1.4, rotate: 8 }),
];

const w = ROOM_WIDTH;
const space = () => {
  const random = dice(6);
  return [
    flat(rect(0, -150, w, 1634), fade('down', '#151045', '#2a1f7a', '#5a3fb0')),
    times(94, () => flat(oval(random() * w, random() * 1500 - 140, 1 + random() * 2.4), '#ffffff', 0.8)),
    at(715, 300, icon('ringed-planet', 210)),
    at(265, 620, icon('full-moon', 150)),
    at(w / 2, 1560, flat(oval(0, 0, 820, 420), fade('down', '#8fe0ff', '#2f8ae8'))),
    vignette('#1a1050', { w }),
  ];
};
const clouds = () => [
  sky('day', { y: 1484, w, clouds: 0 }),
  ...[
    [120, 260, 260],
    [620, 420, 300],
    [200, 700, 340],
    [560, 900, 280],
    [140, 1150, 360],
    [640, 1260, 320],
    [-70, 900, 200],
    [830, 640, 220],
  ].map(([x, y, wide]) => at(x + (w - 750) / 2, y, cloud(wide))),
];

export default pictures(
  {
    'texture/street': backdrop(WIDE_BACKDROPS.street, { w: ROOM_WIDTH }),
    'texture/car': piece(() => CARS.car10()),
    'texture/carDoor': frame(124, 130, () => at(-58, 60, carDoor())),
    'texture/carInside': frame(116, 116, () =>
      at(-58, 60, [
        flat('M0 -114Q30 -122 116 -120V-6H0Z', '#5a3558'),
        at(62, -28, soft(flat(rect(-40, -34, 74, 44, 14), '#ff7d6b'))),
      ]),
    ),
    'texture/cabbage': piece(() => icon('leafy-green', 84)),
    'texture/notes': piece(() => icon('musical-notes', 84)),
    'texture/brawl': piece(brawl),
    'texture/splat': piece(() => soft(flat(splat(60), '#8d6238'), { depth: 6, shine: 0.8 })),
    'texture/m1': panel(724, 560, lonely(), [-375, -420, 1]),
    'texture/m2': panel(250, 330, poster(), [-190, -165, 0.5]),
    'texture/m3': panel(724, 560, running(), [-375, -420, 1]),
    'texture/clouds': backdrop(clouds, { w }),
    'texture/space': backdrop(space, { w }),
  },
  {
    'spine/boy': skeleton({ ...HERO, holds: 'leafy-green', stance: 'stand' }, BOY, { idle: 'idle1' }),
    'spine/girl': skeleton(CAST.xs, GIRL),
    'spine/enemy': skeleton(CAST.wfg, ENEMY),
    'spine/boyNew': skeleton(HERO, KICK, { idle: 'idle' }),
    'spine/emenyNew': skeleton(CAST.wfg, FLIGHT),
  },
);
