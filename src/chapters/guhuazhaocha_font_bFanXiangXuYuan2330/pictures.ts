import { CAST, type Character } from '#art/figures/cast';
import { draw, figure } from '#art/figures/figure';
import { mouths } from '#art/figures/head';
import { puppet } from '#art/figures/props';
import { board, pillar, shelf } from '#art/furniture';
import { icon, standing as iconStanding } from '#art/icons';
import {
  at,
  beam,
  both,
  box,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  glow,
  light,
  line,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { CEILING, cloud, pair } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { MOUTHS } from './places.ts';

const RED = '#d63a4c';

const temple = () => {
  const lantern = (x: number) => [
    line(`M${x} ${CEILING}v54`, GOLD, 4),
    at(x, 192, icon('red-paper-lantern', 90)),
    at(x, 192, glow(90, { color: '#ffb84d', strength: 0.4 })),
  ];
  return room(
    {
      back: roomWall('wood', '#c9824a', { skirting: '#8a4a2b' }),
      ground: roomFloor('tiles', '#f3dfc4', { second: '#e6c79e', size: 160 }),
      side: '#a85a34',
      ceiling: '#7a3f2b',
      skirting: '#8a4a2b',
      shade: ['#a8603a', 0.35],
    },
    [
      at(575, 690, [
        box(-165, -500, 330, 500, '#8a3f2b', { r: 150, depth: 16 }),
        box(-142, -476, 284, 476, '#ffd98a', { r: 130, depth: 0 }),
        at(0, -270, ring(16, flat('M-9 -60L0 -210L9 -60Z', '#fff0b8', 0.7))),
        at(0, -270, glow(170, { color: '#ffffff', strength: 0.7 })),
        at(-90, -70, cloud(120, '#fff6e3')),
        at(90, -40, cloud(130, '#ffe9c0')),
      ]),
      at(225, 330, board('有求必应', 300, 96, { color: RED, ink: '#ffe27a' })),
      at(
        210,
        705,
        shelf(
          210,
          230,
          [
            ['candle', 'peach', 'candle'],
            ['scroll', 'teapot', 'scroll'],
          ],
          { color: '#9c5632' },
        ),
      ),
      pair(352, (x) => at(x, 740, pillar(74, 640, { color: RED }))),
      [110, 345].map(lantern),
      at(575, CEILING, beam(150, 800, { strength: 0.3, lean: 0 })),
    ],
  );
};

// ---------------------------------------------------------------- the altar; (0, 0) lies on the floor in its middle

const W = 420;
const H = 280;
const offerings = [
  at(52, -H - 2, iconStanding('peach', 56, { shadow: false })),
  at(92, -H + 2, iconStanding('tangerine', 50, { shadow: false })),
  at(146, -H, iconStanding('candle', 88, { shadow: false })),
];
const top = [box(-W / 2 - 14, -H, W + 28, 30, '#a85a34', { r: 10 }), offerings];
const legs = [
  at(0, 0, floorShadow(W * 1.04, { h: 44 })),
  flat(rect(-W / 2 + 20, -H + 24, W - 40, H - 34), fade('down', '#3f2238', '#6b3f52')),
  both(box(W / 2 - 30, -H + 14, 34, H - 14, '#9c5030', { r: 8 })),
  box(-W / 2 + 10, -H + 26, W - 20, 26, '#b86a3c', { r: 8 }),
];
const cloth = (h: number) => {
  const fringe = times(14, (i) => flat(rect(-W / 2 + 8 + i * 29.5, h - 4, 16, 18, 6), GOLD));
  return [
    fringe,
    shape(`M${-W / 2 - 4} 0H${W / 2 + 4}L${W / 2 + 8} ${h}H${-W / 2 - 8}Z`, RED, { depth: 16 }),
    times(6, (i) => line(`M${-150 + i * 60} 20L${-154 + i * 61.6} ${h - 10}`, dark(RED, 0.3), 5, 0.35)),
    flat(rect(-W / 2 - 6, h - 30, W + 12, 10), GOLD),
    at(0, h / 2, [flat(oval(0, 0, 62), GOLD), flat(oval(0, 0, 54), light(RED, 0.1)), at(0, 2, icon('lotus', 84))]),
  ];
};
const CLOTH = 236;

const device = () => [
  at(0, 0, glow(110, { color: '#ffe27a', strength: 0.8 })),
  box(-66, -34, 132, 68, '#3f6fe0', { r: 26, depth: 14 }),
  both(box(44, -20, 40, 40, '#e8453c', { r: 14, depth: 8 })),
  shape(oval(0, 0, 42), GOLD, { depth: 12 }),
  shape(oval(0, 0, 29), '#7df0ff', { depth: 10, shine: 1 }),
  at(0, 0, icon('star', 36)),
];

// ---------------------------------------------------------------- visitors and what becomes of them

const { holds: _, ...chef } = CAST.chef;
const { holds: _mike, ...singer } = CAST.lady07;
const { holds: _meat, ...butcher } = CAST.butcher;
const { holds: _fan, ...teller } = CAST.ssr;
const { holds: _box, ...courier } = CAST.courier;
const { apron: _apron, ...shirtsleeves } = butcher.wear!;
const boy: Character = { ...CAST.boy, measures: { leg: 92, torso: 62 } };
const red = '#e8453c';

const VISITORS: Character[] = [
  chef as Character,
  CAST.lady09,
  CAST.boss10,
  boy,
  singer as Character,
  courier as Character,
  { ...butcher, wear: shirtsleeves } as Character,
  teller as Character,
];
/** The visitors of pictures 8 to 11, and whose mouth place they have. */
const CHANGED: [who: Character, place: number][] = [
  [{ ...CAST.grandpa, measures: { leg: 92, torso: 62 } }, 3],
  [
    {
      ...singer,
      skin: '#ff7a6b',
      wear: {
        hair: { style: 'curly', color: '#c8202f' },
        dress: { color: red, trim: '#ff8a7a', print: 'stripes', sleeve: 'none' },
        headphones: { color: '#ff5a4f' },
        shoes: { cut: 'boot', color: red },
      },
    } as Character,
    4,
  ],
  [{ ...butcher, wear: { ...shirtsleeves, flowers: {}, flower: {} } } as Character, 6],
  [{ ...CAST.boss03, old: true, wear: { ...CAST.boss03.wear, goatee: { color: '#5a5468' } } } as Character, 7],
];
/** A visitor, enlarged until the mouth lies at its place. */
function visitor(who: Character, place: number) {
  const doll = figure(who);
  const y = (bone: string) => doll.bones.find(({ name }) => name === bone)!.y;
  const head = doll.bones.find(({ name }) => name === 'head')!.scale;
  const scale = MOUTHS[place].y / (11 * head - y('hips') - y('head'));
  return standing(() => at(MOUTHS[place].x, 0, draw(doll, { clip: 'idle' }), { scale }), { scale: 1 });
}
const people = Object.fromEntries(
  [...VISITORS.map((who, i) => [who, i] as const), ...CHANGED].map(([who, place], i) => [
    `texture/person${i}`,
    visitor(who, place),
  ]),
);

const roastChicken = () => {
  const skin = '#d9812c';
  return [
    flat(oval(0, 46, 118, 24), '#ffffff'),
    flat(oval(0, 42, 96, 16), '#dfe6f2'),
    at(-50, 40, icon('leafy-green', 46)),
    at(58, 42, icon('tomato', 34)),
    shape(oval(0, 0, 78, 52), skin, { depth: 18, shine: 0.9 }),
    both([
      shape('M36 6Q70 -52 92 -34Q104 -8 58 32Z', light(skin, 0.1), { depth: 10 }),
      shape('M84 -30L104 -58Q100 -74 112 -72Q126 -70 118 -58Q128 -50 116 -44L98 -22Z', '#fff3dc', { depth: 5 }),
    ]),
    flat(oval(-18, -26, 26, 9), '#ffffff', 0.4),
  ];
};
const bag = () => {
  const foil = '#f4fbff';
  return [
    shape(
      'M-62 -150L-66 -212Q-52 -226 -38 -212L-32 -160H32L38 -212Q52 -226 66 -212L62 -150Q84 -60 70 0Q0 18 -70 0Q-84 -60 -62 -150Z',
      foil,
      {
        depth: 16,
        shine: 0.9,
      },
    ),
    [-36, -14].map((y) => flat(rect(-68, y, 136, 10), '#ff7d6b', 0.8)),
    both(flat(oval(22, -98, 7, 10), '#4a3a5a')),
    line('M-14 -74Q0 -60 14 -74', '#4a3a5a', 5),
    both(flat(oval(40, -80, 10, 7), '#ffb0b8', 0.8)),
  ];
};
const lyingFlat = () => [
  at(0, 40, floorShadow(420, { h: 50 })),
  box(-190, 6, 380, 44, '#8fcf7a', { r: 14, depth: 8 }),
  box(-186, -22, 92, 44, '#fff6e3', { r: 18, depth: 10 }),
  at(172, 4, draw(figure(courier as Character), { clip: 'sleep', t: 0.6, only: ({ name }) => name !== 'shadow' }), {
    rotate: -90,
    scale: 1.15,
  }),
];

const { idle, talk, cry, win, shiver } = CLIPS;
/** Slows a clip down, since the level plays it fifteen times as fast. */
const slowly = (clip: Clip, times: number): Clip => {
  const later = (keys: number[]) => keys.map((key, i) => (i % 2 ? key : key * times));
  const bones = Object.entries(clip.bones ?? {}).map(([name, moves]) => [
    name,
    Object.fromEntries(Object.entries(moves).map(([what, keys]) => [what, later(keys as number[])])),
  ]);
  return { ...clip, time: clip.time * times, bones: Object.fromEntries(bones) };
};
const DEITY: Character = {
  title: '小仙',
  build: 'man',
  man: true,
  wear: {
    hair: { style: 'spiky', color: '#5a3526' },
    robe: { color: '#ffd35a', trim: '#e8453c', inner: '#e8453c' },
    skullcap: { color: '#e8453c', trim: GOLD },
    goatee: { color: '#fff6ee' },
    shoes: { color: '#5a3526' },
  },
  spare: { soot: { kind: 'mud', color: '#4a3f52' } },
};

export default pictures(
  {
    'texture/temple': backdrop(temple, { w: ROOM_WIDTH }),
    'texture/table': standing(() => [legs, at(0, -H + 14, cloth(CLOTH)), top]),
    'texture/tableBare': standing(() => [legs, top]),
    'texture/shangHuaZhuo': piece(() => at(0, -CLOTH / 2, cloth(CLOTH))),
    'texture/bianShenQi': piece(device),
    'texture/shaoJi': piece(() => at(0, 0, roastChicken(), { scale: 0.84 })),
    'texture/moTuoChe': piece(() => at(0, 0, [at(0, 110, floorShadow(260)), raised(icon('motorcycle', 290))])),
    'texture/tangPing': piece(lyingFlat),
    'texture/smoke': piece(() => cloud(220, '#f4ecff')),
    'texture/bolt': piece(() => raised(icon('high-voltage', 130))),
    'texture/mouth': piece(() => at(0, 29, mouths().open, { scale: 2.7 })),
    ...people,
  },
  {
    'spine/boy': skeleton(
      DEITY,
      { idle1: idle, talk1: talk, idle2: win, ku: cry, pi: slowly(shiver, 15) },
      { slots: { soot: ['soot'] } },
    ),
    'spine/bag': skeleton(() => puppet({ bag: { art: bag() } }), {
      idle: {
        time: 1.6,
        loop: true,
        bones: { whole: { y: [0, 0, 0.8, -26, 1.6, 0], rotation: [0, -6, 0.8, 6, 1.6, -6] } },
      },
      move: {
        time: 0.5,
        loop: true,
        bones: { whole: { y: [0, -20, 0.25, -60, 0.5, -20], rotation: [0, -14, 0.25, -26, 0.5, -14] } },
      },
    }),
  },
);
