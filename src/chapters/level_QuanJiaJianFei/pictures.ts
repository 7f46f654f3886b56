import { bust, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { door, frame as windowFrame } from '#art/furniture';
import { icon } from '#art/icons';
import { at, both, box, clipped, fade, flat, floorShadow, line, mirrored, oval, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { hills, sky } from '#art/scenery';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing } from '../kinds/dragtarget/art/faces.ts';

const FAT = { waist: 74, hip: 68, chest: 58, shoulder: 52, limb: 16, thigh: 24, neck: 20 };
const FATHER: Person = {
  build: 'man',
  man: true,
  eyes: '#5a3a1a',
  wear: {
    hair: { style: 'short', color: '#4a3550' },
    moustache: { color: '#4a3550' },
    shirt: { color: '#6fc3a0', trim: '#ffffff' },
    trousers: { color: '#4f6fb0' },
    shoes: { color: '#5a4a7a' },
  },
};
const MOTHER: Person = {
  build: 'woman',
  eyes: '#7a4327',
  lips: '#d8335a',
  wear: {
    hair: { style: 'bob', color: '#6a3a2b' },
    shirt: { color: '#ff9a6b', print: 'dots' },
    trousers: { color: '#a05a8a' },
    shoes: { color: '#ff7d9a' },
  },
};
const SISTER: Person = {
  build: 'woman',
  eyes: '#4a6a2a',
  lips: '#e0507a',
  wear: {
    hair: { style: 'ponytail', color: '#3a2a45' },
    shirt: { color: '#b08af0', print: 'heart' },
    trousers: { color: '#3f5f9a' },
    shoes: { color: '#ffffff' },
  },
};
const DAUGHTER: Person = {
  build: 'child',
  eyes: '#7a4327',
  wear: {
    hair: { style: 'twintails', color: '#8a4a2b', trim: '#ff5f7e' },
    shirt: { color: '#ffd24a', print: 'stripes' },
    trousers: { color: '#ff7d9a' },
    shoes: { color: '#5fb8e8' },
  },
};
const STAR: Person = {
  build: 'lady',
  eyes: '#5a3a8a',
  lips: '#e8203a',
  wear: { hair: { style: 'ponytail', color: '#c8502f' }, shirt: { color: '#e8304a' }, hairband: { color: '#ffc83d' } },
};
const fat = (who: Person, more = {}): Person => ({ ...who, jaw: 'chubby', measures: { ...FAT, ...more } });
const band = (who: Person): Person => ({ ...who, wear: { ...who.wear, hairband: { color: '#ff4a5e' } } });

// ------------------------------------------------------------ whoever isn't human

const face = (y: number, isFit: boolean) =>
  at(0, y, [
    both([
      flat(oval(20, 0, 7, 9), '#4a3550'),
      flat(oval(18, -3, 3), '#ffffff'),
      flat(oval(34, 15, 9, 5), '#ff8fa0', 0.7),
    ]),
    line(isFit ? 'M-14 14Q0 30 14 14' : 'M-10 22Q0 14 10 22', '#4a3550', 5),
  ]);
const arms = (x: number, y: number, size: number) => both(at(x, y, icon('flexed-biceps', size)));
const fridge = (isFit: boolean) => [
  floorShadow(isFit ? 110 : 170),
  isFit && arms(62, -110, 62),
  shape(mirrored(isFit ? '0,-250! 46,-250 50,-125 46,0! 0,0' : '0,-240! 52,-240 82,-100 56,0! 0,0'), '#a8dff5', {
    depth: 14,
  }),
  line(isFit ? 'M-47 -166H47' : 'M-66 -160Q0 -150 66 -160', '#6fb4d8', 5),
  line('M34 -216V-182M36 -140V-96', '#ffffff', 8),
  face(-108, isFit),
  !isFit && [
    at(-30, -252, icon('poultry-leg', 52)),
    at(22, -256, icon('shortcake', 50)),
    at(0, -46, icon('pizza', 44)),
  ],
];
const turtle = (isFit: boolean) => [
  floorShadow(isFit ? 110 : 170),
  isFit && arms(54, -66, 52),
  at(0, -46, icon('turtle', isFit ? 104 : 150)),
  isFit && at(0, -106, icon('sports-medal', 44)),
];
const hamster = (isFit: boolean) => [
  isFit && arms(46, 6, 46),
  !isFit && shape(oval(0, 26, 54, 34), '#f0a860', { depth: 8 }),
  at(0, isFit ? 0 : -8, icon('hamster', isFit ? 74 : 92)),
];
const barbell = () => [
  line('M-56 0H56', '#8d84a8', 9),
  both([box(30, -28, 14, 56, '#ff5f6e', { r: 6, depth: 5 }), box(46, -20, 11, 40, '#5a4f78', { r: 5, depth: 4 })]),
];
const pigeon = () =>
  puppet({
    fat: { art: [shape(oval(4, -40, 54, 44), '#e9eefc', { depth: 9 }), at(0, -52, icon('dove', 112))] },
    fit: { art: [at(0, -52, icon('dove', 88)), arms(50, -40, 44)], alpha: 0 },
  });

// ------------------------------------------------------------ the home

const SCREEN = rect(-80, -52, 160, 104, 10);
const onAir = (isFit: boolean) => {
  const who = figure(isFit ? band(STAR) : fat(STAR));
  return clipped(SCREEN, [
    flat(SCREEN, fade('down', ...((isFit ? ['#ffb347', '#ff5f7e'] : ['#8fd8ff', '#c9b0ff']) as [string, string]))),
    at(0, 62, bust(who, 106, { clip: isFit ? 'win' : 'idle', t: 0.3 })),
  ]);
};
const view = (w: number, h: number) =>
  windowFrame(w, h, {
    view: [sky('day', { y: 700, clouds: 3 }), hills(560, '#a9dfb8', { height: 120 })],
    cross: false,
  });
const home = () =>
  room(
    {
      back: roomWall('wallpaper', '#ffd9a0'),
      ground: roomFloor('boards', '#dca468'),
      side: '#f0b878',
      ceiling: '#fff2dc',
      skirting: '#fff6e6',
      shade: ['#c08a6a', 0.35],
    },
    [
      // what lies behind the door
      at(105, 700, [
        box(-84, -316, 168, 316, '#fff3dc', { r: 10, depth: 10 }),
        flat(rect(-68, -300, 136, 300), fade('down', '#b89ae0', '#e6d0f5')),
      ]),
      at(290, 430, view(150, 150)),
      at(465, 700, [
        box(-112, -122, 224, 122, '#b8743f', { r: 12, depth: 10 }),
        box(-96, -106, 92, 90, '#d08f55', { r: 8, depth: 6 }),
        box(4, -106, 92, 90, '#d08f55', { r: 8, depth: 6 }),
        both(flat(oval(14, -60, 6), '#ffc83d')),
        box(-98, -262, 196, 130, '#4a3f66', { r: 16, depth: 9 }),
        box(-30, -136, 60, 16, '#4a3f66', { r: 4, depth: 4 }),
      ]),
      flat(oval(375, 1060, 350, 84), '#f7c79a'),
      flat(oval(375, 1060, 318, 70), '#ff9a86'),
      line('M75 1060a300 60 0 0 0 600 0a300 60 0 0 0 -600 0', '#ffe0c8', 5),
      // where the barbells lie
      shape(rect(20, 1134, 710, 176, 28), '#7fb8d8', { depth: 12 }),
      times(6, (i) => line(`M${70 + i * 122} 1150V1294`, '#9fd0ea', 4, 0.6)),
    ],
  );

/** The elbows stay clear of the belly: forearms would seem to grow out of it. */
const lean = breathing({
  armL: { rotation: [0, 40] },
  armR: { rotation: [0, -40] },
  foreL: { rotation: [0, -44] },
  foreR: { rotation: [0, 44] },
});
export default pictures(
  {
    'texture/home': backdrop(home, { w: ROOM_WIDTH }),
    'texture/door': standing(() => door(136, 300, { color: '#c98b52' })),
    'texture/window': frame(158, 158, () => [
      both(box(2, -76, 74, 152, '#7fc8a0', { r: 6, depth: 8 })),
      both(times(6, (i) => line(`M14 ${-56 + i * 22}H64`, '#5fa884', 6))),
      both(flat(oval(10, 0, 5), '#ffc83d')),
    ]),
    'texture/screen': piece(() => flat(SCREEN, '#8fd8ff')),
    'texture/tvShut': piece(() => box(-98, -65, 196, 130, '#4a3f66', { r: 16, depth: 9 })),
    'texture/guiDoorShut': piece(() => [
      box(-46, -45, 92, 90, '#d08f55', { r: 8, depth: 6 }),
      flat(oval(36, 1, 6), '#ffc83d'),
    ]),
    'texture/cupboard': piece(() => [
      flat(rect(-46, -45, 92, 90, 8), '#4f3040'),
      box(-64, -45, 20, 90, '#d08f55', { r: 5, depth: 5 }),
    ]),
    'texture/gang': piece(barbell),
    'texture/nailao': piece(() => icon('cheese-wedge', 92)),
    ...Object.fromEntries(
      [false, true].flatMap((isFit) => {
        const name = isFit ? 'fit' : 'fat';
        return [
          [`texture/${name}/bing`, standing(() => fridge(isFit))],
          [`texture/${name}/gui`, standing(() => turtle(isFit))],
          [`texture/${name}/shu`, piece(() => hamster(isFit))],
          [`texture/${name}/tv`, piece(() => onAir(isFit))],
        ];
      }),
    ),
  },
  {
    'spine/fat/bb': skeleton(fat(FATHER), { idle: lean }),
    'spine/fat/mm': skeleton(fat(MOTHER), { idle: lean }),
    'spine/fat/jj': skeleton(fat(SISTER), { idle: lean }),
    'spine/fat/nn': skeleton(fat(DAUGHTER, { waist: 50, hip: 48, chest: 40, shoulder: 36, limb: 12, thigh: 17 }), {
      idle: lean,
    }),
    'spine/fit/bb': skeleton(band(FATHER), { idle: 'win' }),
    'spine/fit/mm': skeleton(band(MOTHER), { idle: 'win' }),
    'spine/fit/jj': skeleton(band(SISTER), { idle: 'win' }),
    'spine/fit/nn': skeleton(band(DAUGHTER), { idle: 'win' }),
    'spine/pigeon': skeleton(pigeon, {
      idle: { time: 2, loop: true, bones: { fat: { scaleY: [0, 1, 1, 0.95, 2, 1] } } },
      idle2: {
        time: 0.8,
        loop: true,
        bones: { fit: { y: [0, 0, 0.4, -14, 0.8, 0] } },
        slots: { fat: { alpha: [0, 0] }, fit: { alpha: [0, 1] } },
      },
    }),
  },
);
