import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { type Figure, figure, type Person } from '#art/figures/figure';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  box,
  dark,
  fade,
  flat,
  floorShadow,
  glow,
  light,
  line,
  mirrored,
  oval,
  polygon,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomSides, roomWall } from '#art/rooms';
import { vignette } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { DRESSES } from './dresses.ts';

// ---------------------------------------------------------------- the cellar

const WALL = '#8f86c9';
const PIPE = '#f0a04a';
const MOUTH = { x: 535, y: 372 };
const slime = (x: number, y: number, w: number) => [
  shape(
    `M${x} ${y}h${w}q4 40 -${w * 0.14} 44t-${w * 0.16} 30t-${w * 0.16} -26t-${w * 0.18} 8t-${w * 0.18} -12Q${x} ${y + 30} ${x} ${y}Z`,
    '#8fdc5a',
    { depth: 8 },
  ),
];
const sidePipe = (y: number, w: number) => [
  box(-160, y, w + 130, 62, '#6fb6d8', { r: 10, depth: 14 }),
  box(w - 56, y - 12, 34, 86, light('#6fb6d8'), { r: 10, depth: 10 }),
];
const cellar = () => [
  roomWall('brick', WALL, { size: 84 }),
  roomFloor('tiles', '#c7b2dc', { second: '#b19ace', size: 170 }),
  roomSides(dark(WALL, 0.1)),
  onTablets([
    sidePipe(250, 300),
    slime(120, 310, 110),
    flat(oval(MOUTH.x, MOUTH.y, 134, 34), fade('right', '#4a2f5c', '#2c1c46')),
    at(MOUTH.x, 960, glow(230, { color: '#fff3b8', strength: 0.55, ry: 90 })),
    at(90, 1010, flat(oval(0, 0, 130, 34), '#8fdc5a', 0.8)),
  ]),
  vignette('#5a3f9a', { w: ROOM_WIDTH, strength: 0.4 }),
];
/** The near half. Leaving girls vanish behind it. */
const pipe = () => [
  shape('M-118 -620H118V-30Q0 16 -118 -30Z', PIPE, { depth: 26 }),
  flat('M-84 -620h30V-10q-16 -3 -30 -8Z', '#ffffff', 0.35),
  shape('M-142 -92Q0 -48 142 -92V-2Q0 62 -142 -2Z', light(PIPE, 0.14), { depth: 20 }),
  times(5, (i) =>
    shape(oval(-104 + i * 52, -34 + 22 * Math.sin(((i + 0.5) / 5) * Math.PI), 9), '#fff0cf', { depth: 5 }),
  ),
];

const WOOD = '#c9824a';
const doorFrame = [box(-76, -236, 152, 236, light(WOOD, 0.4), { r: 10, depth: 10 })];
const shutDoor = () => [
  doorFrame,
  box(-62, -222, 124, 222, WOOD, { r: 8, depth: 12 }),
  times(3, (i) => line(`M${-31 + i * 31} -214V-8`, dark(WOOD, 0.25), 4, 0.6)),
  box(-62, -184, 124, 18, '#8a93b5', { r: 4, depth: 6 }),
  box(-62, -62, 124, 18, '#8a93b5', { r: 4, depth: 6 }),
  shape(oval(40, -112, 10), '#ffc83d', { depth: 6 }),
];
const openDoor = () => [
  doorFrame,
  flat(rect(-62, -222, 124, 222, 6), '#4a3068'),
  shape('M-62 -222L-92 -240V16L-62 0Z', WOOD, { depth: 8 }),
];
const cupboard = (open: boolean): Art => [
  box(-74, -86, 148, 172, '#ff8f6b', { r: 14, depth: 12 }),
  open
    ? [
        flat(rect(-60, -72, 120, 144, 8), '#7a3f5c'),
        shape('M60 -72L92 -90V92L60 72Z', '#ff8f6b', { depth: 8 }),
        shape('M-60 -72L-92 -90V92L-60 72Z', '#ff8f6b', { depth: 8 }),
      ]
    : [-1, 1].map((side) => [
        box(side * 31 - 28, -70, 56, 140, '#ffb08a', { r: 8, depth: 8 }),
        shape(oval(side * 10, 0, 7), '#fff3dc', { depth: 5 }),
      ]),
];
const shelf = () => [
  box(-176, -9, 352, 22, WOOD, { r: 8, depth: 9 }),
  [-130, 130].map((x) => box(x - 9, 10, 18, 26, dark(WOOD, 0.15), { r: 5, depth: 6 })),
];

/** The monster's board game, seen lying on the floor. */
const checkers = () => {
  const colors = ['#ff5a6e', '#ffd23d', '#6fcf5a', '#4aa8ff', '#b07bf0', '#ff9a3d'];
  const spot = (turn: number, r: number): [number, number] => {
    const angle = (turn * Math.PI) / 180;
    return [r * Math.sin(angle), -r * 0.42 * Math.cos(angle)];
  };
  const star = Array.from({ length: 12 }, (_, i) => spot(i * 30, i % 2 ? 70 : 122)).flat();
  const marble = ([x, y]: [number, number], color: string) => shape(oval(x, y - 6, 8), color, { depth: 5 });
  return [
    at(0, 10, floorShadow(250, { h: 90 })),
    shape(polygon(...star), '#f6d9a0', { depth: 12 }),
    times(6, (i) =>
      flat(polygon(...spot(i * 60, 114), ...spot(i * 60 + 28, 66), ...spot(i * 60 - 28, 66)), colors[i], 0.45),
    ),
    times(7, (i) => flat(oval(...(i ? spot(i * 60 + 30, 40) : spot(0, 0)), 6, 3.5), '#a8703f')),
    times(6, (i) => [
      marble(spot(i * 60, 98), colors[i]),
      [-13, 13].map((off) => marble(spot(i * 60 + off, 76), colors[i])),
    ]),
  ];
};

// ---------------------------------------------------------------- tools

const trampoline = (w: number): Art => [
  [-0.42, 0.42].map((k) => line(`M${w * k} 0V${w * 0.26}`, '#5a6fb5', 10)),
  shape(oval(0, 0, w / 2, w * 0.16), '#4f8ff0', { depth: 10 }),
  flat(oval(0, -3, w * 0.39, w * 0.1), '#2f3f7a'),
  flat(oval(-w * 0.08, -6, w * 0.2, w * 0.035), '#ffffff', 0.25),
];
const ladder = (h: number, w: number): Art => [
  [-w / 2, w / 2].map((x) => box(x - 7, -h, 14, h, '#f0b04a', { r: 6, depth: 7 })),
  times(Math.floor(h / 46), (i) => box(-w / 2, -h + 24 + i * 46, w, 12, '#ffd27a', { r: 5, depth: 6 })),
];
const pump = () => [
  floorShadow(90),
  box(-30, -128, 60, 128, '#ff7d6b', { r: 24, depth: 14 }),
  box(-12, -152, 24, 30, '#c8ccd8', { r: 6, depth: 6 }),
  at(0, -64, raised(icon('balloon', 44))),
];
const smell = () =>
  [-46, 0, 46].map((x, i) => line(`M${x} 40q-22 -26 0 -52t0 -52t0 -44`, i === 1 ? '#ffd23d' : '#ffb04a', 13, 0.85));
const puff = (r: number) => shape(oval(0, 0, r), '#e9f5b8', { depth: 12, shade: 0.3 });
const fan = () => [
  [-34, 0, 34].map((x) => line(`M${x} -44q14 -20 0 -40t0 -36`, '#ffffff', 9, 0.8)),
  shape(mirrored('0,0 96,0 74,46 0,50'), '#5cc3e8', { depth: 12 }),
  flat(oval(0, 0, 88, 17), '#2f6f96'),
  times(7, (i) => line(`M${-72 + i * 24} -8v16`, '#bfeaff', 5)),
];
const landingLights = () => [
  flat(oval(0, 0, 150, 40), '#8ff0ff', 0.4),
  times(8, (i) => shape(oval(134 * Math.cos(i * 0.785), 34 * Math.sin(i * 0.785), 11), '#ffe27a', { depth: 5 })),
];

// ---------------------------------------------------------------- the sisters

const { hair, shoes } = CAST.lady01.wear!;
const SISTER: Person = {
  ...CAST.lady01,
  stance: 'stand',
  wear: { hair, shoes: { ...shoes, color: '#ffffff' } },
  spare: Object.fromEntries(
    DRESSES.map((color, i) => [`dress${i + 1}`, { kind: 'dress', color, trim: '#ffffff', print: 'dots' }]),
  ),
};
const balloons = () => [
  [-34, 0, 34].map((x, i) => [
    line(`M${x} -70Q${x * 0.5} -10 0 70`, '#fff6e3', 4),
    shape(oval(x, -106 - (i === 1 ? 34 : 0), 33, 40), ['#ff5a6e', '#ffd23d', '#4cc3e8'][i], { depth: 10 }),
  ]),
];
function sister(): Figure {
  const doll = figure(SISTER);
  attach(doll, 'balloons', balloons(), { x: 40, y: -300 });
  attach(doll, 'umbrella', icon('umbrella', 156), { x: 36, y: -300 });
  attach(doll, 'rocket', at(0, 0, icon('rocket', 250), { rotate: -45 }), { x: 0, y: -120, behind: true });
  attach(doll, 'saucer', icon('flying-saucer', 190), { y: 16 });
  attach(doll, 'broom', at(0, 0, icon('broom', 210), { rotate: 62 }), { x: 0, y: -92 });
  attach(
    doll,
    'fart',
    [-60, 0, 62, -24, 34].map((x, i) => at(x, (i > 2 ? 50 : 0) + (i === 1 ? 14 : 0), puff(i > 2 ? 26 : 40))),
    {
      y: 6,
      behind: true,
    },
  );
  return doll;
}
const up = { armL: { rotation: [0, 140] }, armR: { rotation: [0, -140] } };
const sway = { whole: { rotation: [0, -4, 0.6, 4, 1.2, -4] }, tail: { rotation: [0, -12, 0.6, 14, 1.2, -12] } };
const legs = { legL: { rotation: [0, 8, 0.6, -8, 1.2, 8] }, legR: { rotation: [0, 6, 0.6, -12, 1.2, 6] } };
const glad = { eyes: { picture: [0, 'happy'] }, mouth: { picture: [0, 'open'] }, brows: { picture: [0, 'up'] } };
const shows = (name: string) => ({ [name]: { alpha: [0, 1] } });
const fly = (prop: string, bones: Clip['bones'] = {}, slots: Clip['slots'] = glad): Clip => ({
  time: 1.2,
  loop: true,
  bones: { ...sway, ...legs, shadow: { scaleX: [0, 0] }, ...bones },
  slots: { ...slots, ...(prop && shows(prop)) },
});
const climb: Clip = {
  time: 0.6,
  loop: true,
  bones: {
    shadow: { scaleX: [0, 0] },
    armL: { rotation: [0, 150, 0.3, 110, 0.6, 150] },
    armR: { rotation: [0, -110, 0.3, -150, 0.6, -110] },
    legL: { rotation: [0, 16, 0.3, 2, 0.6, 16] },
    shinL: { rotation: [0, -34, 0.3, 0, 0.6, -34] },
    legR: { rotation: [0, -2, 0.3, -16, 0.6, -2] },
    shinR: { rotation: [0, 0, 0.3, 34, 0.6, 0] },
  },
  slots: glad,
};

// ---------------------------------------------------------------- the monster

const eat: Clip = {
  time: 1.2,
  bones: {
    whole: {
      x: [0, 0, 0.22, -24, 0.4, 200, 0.62, 200, 0.95, 0],
      rotation: [0, 0, 0.22, -10, 0.4, 16, 0.62, 10, 0.95, 0],
      scaleY: [0, 1, 0.22, 0.92, 0.4, 1.06, 0.62, 0.94, 0.95, 1],
    },
    armL: { rotation: [0, 0, 0.22, 60, 0.4, -60, 0.7, 0] },
    armR: { rotation: [0, 0, 0.22, -60, 0.4, -96, 0.7, 0] },
  },
  slots: {
    mouth: { picture: [0, 'open', 0.42, 'teeth', 0.8, 'smile'] },
    eyes: { picture: [0, 'wide', 0.45, 'happy'] },
  },
  events: [[0.4, 'attack']],
};
const thing = (art: () => Art) => piece(() => raised(art()));

export default pictures(
  {
    'texture/cellar': backdrop(cellar, { w: ROOM_WIDTH }),
    'texture/pipe': standing(pipe),
    'texture/door': standing(shutDoor),
    'texture/doorOpen': standing(openDoor),
    'texture/cupboard': piece(() => cupboard(false)),
    'texture/cupboardOpen': piece(() => cupboard(true)),
    'texture/checkers': piece(checkers),
    'texture/shelf': piece(shelf),
    'texture/tool/1': thing(() => icon('balloon', 112)),
    'texture/tool/2': piece(() => trampoline(136)),
    'texture/tool/3': thing(() => icon('umbrella', 116)),
    'texture/tool/4': thing(() => icon('rocket', 116)),
    'texture/tool/5': thing(() => icon('broom', 140)),
    'texture/tool/6': piece(() => at(0, 66, ladder(132, 52), { rotate: 0 })),
    'texture/tool/7': thing(() => icon('flying-saucer', 120)),
    'texture/tool/8': thing(() => icon('hamburger', 96)),
    'texture/tool/9': thing(() => icon('honey-pot', 108)),
    'texture/tool/10': thing(() => icon('pot-of-food', 116)),
    'texture/help/1a': standing(pump),
    'texture/help/2a': piece(() => [at(0, 46, floorShadow(240)), trampoline(250)]),
    'texture/help/3a': piece(fan),
    'texture/help/4a': piece(() =>
      [-90, -34, 30, 88].map((x, i) =>
        at(x, i % 2 ? 10 : 0, shape(oval(0, 0, 46 - (i % 2) * 8), '#f3ecf8', { depth: 12, shade: 0.3 })),
      ),
    ),
    'texture/help/5a': piece(() => raised(icon('sparkles', 170))),
    'texture/help/6a': standing(() => ladder(820, 130)),
    'texture/help/7a': piece(landingLights),
    'texture/pi': piece(() => [-44, 6, 54].map((x, i) => at(x, i === 1 ? -16 : 8, puff(38)))),
    'texture/smell': piece(smell),
  },
  {
    'spine/girl': skeleton(sister, {
      idle: 'idle',
      scared: 'shiver',
      go1: fly('balloons', { armR: { rotation: [0, -150] } }),
      go2: fly('umbrella', { armR: { rotation: [0, -150] } }),
      go3: fly('fart', up, {
        eyes: { picture: [0, 'closed'] },
        mouth: { picture: [0, 'o'] },
        brows: { picture: [0, 'up'] },
      }),
      go4: CLIPS.jump,
      go5: fly('rocket', up),
      go6: fly('broom', {
        armR: { rotation: [0, -60] },
        legL: { rotation: [0, 30] },
        legR: { rotation: [0, 20] },
        whole: { rotation: [0, -10, 0.6, -4, 1.2, -10] },
      }),
      go7: climb,
      go8: fly('saucer', up),
    }),
    'spine/boss': skeleton(CAST.ogre, { idle: 'idle', eat, cry: 'cry', wave: 'wave' }),
  },
);
