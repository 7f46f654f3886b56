import { part } from '#art/figures/body';
import { CAST } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { draw, figure, type Person, wear } from '#art/figures/figure';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  fade,
  flat,
  floorShadow,
  line,
  outline,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { room, roomFloor, roomWall } from '#art/rooms';
import { rock } from '#art/scenery';
import { backdrop, CLIPS, pictures, piece, skeleton, standing } from '#pictures/list';
import { cling, stockings, web } from '../kinds/gauge/art/clinging.ts';
import { closeUp, closeUpPicture } from '../kinds/runner/art/road.ts';

// ---------------------------------------------------------------- the kitchen

const WOOD = '#c98b52';
const board = (w: number) => [
  box(-w / 2, -8, w, 18, WOOD, { r: 6, depth: 6 }),
  both(box(w / 2 - 34, 8, 12, 26, '#a06a3e', { r: 4, depth: 4 })),
];
const kitchen = () =>
  room(
    {
      back: roomWall('tiles', '#9fd8e8', { size: 62 }),
      ground: roomFloor('tiles', '#fff3e0', { second: '#f5b98a', size: 150 }),
      side: '#7fc0d8',
      ceiling: '#f4fbff',
      skirting: '#ffffff',
      shade: ['#5a6ab0', 0.4],
    },
    [
      at(190, 422, board(200)),
      at(668, 640, board(140)),
      // pegs for a pan and a rag
      [668, 541].map((x, i) => at(x, i ? 354 : 384, shape(oval(0, 0, 9), '#ffc83d', { depth: 4 }))),
      at(405, 1112, floorShadow(420, { h: 70 })),
    ],
  );
/** One door is still to be opened. */
const cupboard = () => [
  box(-92, -74, 184, 148, '#35a99b', { r: 10 }),
  flat(rect(-82, -64, 80, 128, 6), fade('down', '#1f5a5a', '#2f7a76')),
  box(4, -64, 80, 128, '#5fc8b8', { r: 8, depth: 8 }),
  box(12, -8, 8, 26, '#ffc83d', { r: 4, depth: 3 }),
];
const door = () => [
  box(-40, -64, 80, 128, '#5fc8b8', { r: 8, depth: 8 }),
  box(20, -8, 8, 26, '#ffc83d', { r: 4, depth: 3 }),
];
const openDoor = () => [
  shape(outline('0,-64! -34,-84! -34,84! 0,64!'), '#4ab0a0', { depth: 6 }),
  box(-30, -8, 7, 24, '#ffc83d', { r: 3, depth: 3 }),
];
const tableTop = () => [
  flat(oval(0, 22, 188, 38), '#8a5a36'),
  shape(oval(0, 0, 192, 42), fade('corner', '#ffd9a0', '#e0a060'), { depth: 8 }),
  flat(oval(0, -4, 164, 31), '#ffffff', 0.16),
  at(130, -6, [
    box(-15, -52, 30, 56, '#9ac04a', { r: 8 }),
    box(-7, -74, 14, 26, '#9ac04a', { r: 4, depth: 4 }),
    box(-9, -80, 18, 10, '#6a4a2a', { r: 3, depth: 3 }),
    flat(rect(-15, -34, 30, 20), '#fff3d6'),
  ]),
  flat(oval(80, 4, 30, 8), '#c8b030', 0.7),
];
const tableFoot = () => [
  shape(outline('-20,-60! 20,-60! 26,-20 110,6 110,20! -110,20! -110,6 -26,-20'), '#a06a3e', { depth: 10 }),
];

// ---------------------------------------------------------------- he

const CLOWN: Person = { ...CAST.clown, stance: 'stand' };
const POLE = { top: -350, foot: 95 };
const isRightArm = ({ bone }: { bone: string }) => /^(arm|fore|hand)R$/.test(bone);
const fallen = (arm: boolean) =>
  at(-24, POLE.foot, draw(figure(CLOWN), { clip: 'faint', t: 1.2, only: (slot) => isRightArm(slot) === arm }));
const glove = shape(oval(0, 0, 13, 14), '#ffffff', { depth: 5 });
const foam = (seed: number): Art =>
  times(9, (i) =>
    at(((i * 17 + seed) % 44) - 22, -40 - i * 17, shape(oval(0, 0, 12 + (i % 3) * 4), '#ffffff', { depth: 5 })),
  );
const he: Person = {
  ...CLOWN,
  spare: {
    pole: () => [part('main', 'root', 'over', box(-15, POLE.top, 30, POLE.foot - POLE.top, WOOD, { r: 8 }))],
    xc1_shouL: () => [part('main', 'handL', 'front', glove)],
    xc1_shouR: () => [part('main', 'handR', 'front', glove)],
    xc1_shoubi: () => [
      part('main', 'torso', 'front', [
        line('M-30 -62Q-66 -70 -14 -106', '#f5b92a', 23),
        line('M-30 -62Q-66 -70 -14 -106', '#ffd23d', 17),
        at(-6, -110, glove),
      ]),
    ],
    xc1_biao1: () => [
      part('main', 'face', 'brows', [
        shape(outline('-30,-18! 0,-8 30,-18! 22,10 0,18 -22,10'), '#a82848', { depth: 3 }),
        flat(outline('-26,-15! 0,-6 26,-15! 22,-4 0,3 -22,-4'), '#ffffff'),
      ]),
    ],
    xc1_biao3: () => [
      part('main', 'face', 'brows', [
        flat(oval(0, -44, 66, 56), '#6fc05a', 0.45),
        [-64, 64].map((x) => line(`M${x} -96q10 -12 0 -24t0 -24`, '#7fd06a', 6)),
      ]),
    ],
    xc1_biao4: () => [
      part('main', 'face', 'brows', [
        flat(oval(0, -44, 66, 56), '#7fc8ff', 0.4),
        [-16, 0, 14].map((x, i) =>
          shape(outline(`${x - 6},-14! ${x + 6},-14! ${x},${14 + i * 5}!`), '#d9f4ff', { depth: 3 }),
        ),
      ]),
    ],
    xc1_biao5: () => [
      part('main', 'head', 'hat', [
        shape(outline('-24,-108! -20,-148 0,-160 20,-148 24,-108!'), '#ff8fa0', { depth: 8 }),
        at(4, -136, icon('adhesive-bandage', 34)),
        [-62, 62].map((x) => at(x, -140, icon('dizzy', 40))),
      ]),
    ],
    xc1_biao6: () => [part('main', 'face', 'brows', at(10, -44, icon('cockroach', 74), { rotate: -20 }))],
    nv_4: () => [part('main', 'root', 'front', at(0, 60, foam(4)))],
    nv_9: () => [part('main', 'root', 'front', [at(0, -20, web(44)), at(0, -70, web(36))])],
    nv_you: () => [
      part('main', 'root', 'front', [
        shape(outline('-17,-130! 17,-130! 17,-30 10,10 4,-20 -4,40 -12,-10 -17,-30'), '#d8b02a', {
          depth: 6,
          shine: 1,
        }),
        shape(outline('-17,-335! 17,-335! 17,-290 6,-262 -4,-286 -17,-280'), '#d8b02a', { depth: 5, shine: 1 }),
      ]),
    ],
    xc_ying: () => [part('main', 'root', 'back', at(0, POLE.foot, floorShadow(170)))],
    xc2_bdy: () => [part('main', 'root', 'front', fallen(false))],
    xc2_shou: () => [part('main', 'root', 'front', fallen(true))],
  },
};
const climb = cling(1, 7, mood('happy', 'up', 'smile'));
const slide = (down: boolean) => ({
  ...climb,
  time: 0.6667,
  loop: false,
  bones: { ...climb.bones, whole: { y: down ? [0, 0, 0.5, 84, 0.6667, 84] : [0, 84, 0.2, 50, 0.34, 56, 0.6667, 0] } },
  slots: { ...climb.slots, ...(down ? mood('wide', 'sad', 'open') : {}) },
});

// ---------------------------------------------------------------- things

const pan = () =>
  at(
    0,
    0,
    [
      box(24, -7, 62, 14, '#6a4a3a', { r: 7, depth: 5 }),
      shape(oval(-10, 0, 40, 40), '#4a4668', { depth: 9 }),
      flat(oval(-10, 0, 29, 29), '#6a6690'),
    ],
    { rotate: 60 },
  );
const pipe = () =>
  at(
    0,
    0,
    [
      box(-12, -66, 24, 132, '#9aa6c0', { r: 5 }),
      box(-17, -74, 34, 20, '#7a86a4', { r: 5, depth: 6 }),
      box(-17, 54, 34, 20, '#7a86a4', { r: 5, depth: 6 }),
    ],
    { rotate: 68 },
  );
const blades = () =>
  [0, 120, 240].map((rotate) =>
    at(0, 0, shape(outline('0,0! -18,-20 -12,-44 14,-42'), '#7fd4fa', { depth: 4 }), { rotate }),
  );
const fanBody = () => [
  box(-7, 30, 14, 44, '#f4f7ff', { r: 5, depth: 5 }),
  box(-32, 66, 64, 14, '#ff8f7a', { r: 7, depth: 5 }),
  flat(oval(0, 0, 52), '#eaf6ff', 0.6),
  line(oval(0, 0, 52), '#ff8f7a', 7),
];
const fan = () => [fanBody(), blades(), shape(oval(0, 0, 9), '#ffc83d', { depth: 4 })];
const wind = () => [-34, 0, 34].map((y, i) => line(`M70 ${y}q-34 -14 -68 0t-68 0`, '#ffffff', 8 - i, 0.85));
const rag = (color: string, stain?: string) => () => [
  shape(outline('-44,-24! -10,-30 24,-22 46,-28! 40,6 48,30! 10,24 -20,32 -46,26! -40,0'), color, { depth: 7 }),
  line('M-30 -8Q0 -16 32 -8M-30 10Q0 2 32 10', '#ffffff', 4, 0.5),
  stain && [
    flat(oval(-12, 4, 20, 13), stain, 0.85),
    flat(oval(20, -6, 12, 8), stain, 0.85),
    shape(outline('-12,14! -6,30 -12,38 -18,30'), stain, { depth: 3, shine: 1 }),
  ],
];
const fishMeat = () => [shape(oval(0, 22, 48, 13), '#ffffff', { depth: 5 }), at(-4, 0, icon('fish', 74))];
const cloud = () => [
  [
    [-30, 6, 30],
    [4, -10, 38],
    [36, 8, 28],
    [0, 18, 32],
  ].map(([x, y, r]) => flat(oval(x, y, r), '#a8d84a', 0.8)),
  line('M-20 0q10 -10 20 0t20 0', '#6a9a2a', 5, 0.7),
];
const feather = () => [
  box(-60, -7, 70, 14, '#ffd23d', { r: 7, depth: 4 }),
  at(4, 0, shape(oval(0, 0, 20, 18), '#ffffff', { depth: 6 })),
  at(64, -30, icon('feather', 120), { rotate: 20 }),
];
const tickles = () => times(5, (i) => line(`M${-90 + i * 44} ${i % 2 ? 10 : -10}q12 -26 24 0t24 0`, '#ffe27a', 8));

const GIRL: Person = { ...CAST.lady02, stance: 'stand' };
const laughing = () =>
  closeUp(
    [
      at(
        0,
        560,
        draw(figure(GIRL), {
          clip: {
            ...CLIPS.cry,
            slots: { ...mood('happy', 'up', 'open'), fx: { picture: [0, 'tears'], alpha: [0, 1] } },
          },
        }),
        { scale: 2.8 },
      ),
      [
        [-250, -120, 30],
        [250, -60, -60],
        [-230, 260, 60],
        [240, 300, -20],
      ].map(([x, y, rotate]) => at(x, y, icon('feather', 170), { rotate })),
    ],
    '#b04a8a',
  );
const upClose = () => closeUp([], '#5a2f8a');

export default pictures(
  {
    'texture/kitchen': backdrop(kitchen, { w: 1000 }),
    'texture/face': closeUpPicture(laughing),
    'texture/stage': closeUpPicture(upClose),
    'texture/cupboard': piece(cupboard),
    'texture/guiMenClick': piece(door),
    'texture/guiMenKai': piece(openDoor),
    'texture/tableTop': piece(tableTop),
    'texture/tableFoot': piece(tableFoot),
    'texture/zhangLang': piece(() => raised(icon('cockroach', 84))),
    'texture/pingDiGuo': piece(pan),
    'texture/siWa': piece(stockings),
    'texture/feiZao': piece(() => raised(icon('soap', 74))),
    'texture/fengShan': piece(fan),
    'texture/fanBody': piece(fanBody),
    'texture/blades': piece(() => [flat(oval(0, 0, 46), '#ffffff', 0.01), blades()]),
    'texture/feng': piece(wind),
    'texture/guanDao': piece(pipe),
    'texture/shiWu': piece(fishMeat),
    'texture/maBu': piece(rag('#ff9a8a')),
    'texture/youMaBu': piece(rag('#ff9a8a', '#c8a020')),
    'texture/zhiZhuWang': piece(() => web(48)),
    'texture/shiKuai': piece(() => rock(104, 76)),
    'texture/nvPi': piece(cloud),
    'texture/chouOnXia': piece(() => [fallen(false), fallen(true)]),
    'texture/feather': piece(feather),
    'texture/xian': piece(tickles),
    'texture/shoes': standing(() =>
      [-22, 24].map((x, i) =>
        at(x, -10, shape('M-16 8Q-18 -10 -4 -10Q2 -2 16 0Q20 8 14 10H-12Z', '#ff6b5e', { depth: 5 }), {
          rotate: i * 14 - 4,
        }),
      ),
    ),
    'texture/muscle': piece(() => raised(icon('flexed-biceps', 62))),
  },
  {
    'spine/xiaoChou': skeleton(
      () => wear(figure(he), 'pole'),
      { idle: climb, down: slide(true), up: slide(false) },
      {
        slots: {
          xc1_body: ['body', 'shirt.top', 'ruff', 'trousers', 'shoes', 'thighL', 'thighR', 'shinL', 'shinR'],
          xc1_tou: ['head', 'hair', 'clownface', 'eyes', 'mouth', 'brows'],
          xc1_dabiL: ['armL', 'shirt.sleeveL'],
          xc1_dabiR: ['armR', 'shirt.sleeveR'],
          xc1_xiaobiL: ['foreL', 'shirt.cuffL'],
          xc1_xiaobiR: ['foreR', 'shirt.cuffR'],
        },
      },
    ),
    'spine/winner': skeleton(CLOWN, { win: 'win' }),
    'spine/girl': skeleton(GIRL, { shiver: 'shiver', win: 'win', cry: 'cry', walk: 'walk' }),
  },
);
