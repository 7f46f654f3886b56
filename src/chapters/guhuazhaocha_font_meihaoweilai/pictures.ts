import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { type Figure, figure, type Person } from '#art/figures/figure';
import { bed, curtain, door, garland, frame as windowFrame } from '#art/furniture';
import { icon, standing as standingIcon } from '#art/icons';
import {
  at,
  both,
  box,
  clear,
  clipped,
  dark,
  fade,
  flat,
  floorShadow,
  light,
  line,
  mirrored,
  oval,
  raised,
  rect,
  shape,
  times,
} from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';
import { bushes, hills, sky, tree, wall } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing, feels, unarmed } from '../kinds/dragtarget/art/faces.ts';
import { tray } from '../kinds/zoom/art/fittings.ts';

// ------------------------------------------------------------ the house

const PLASTER = '#b9a08c';
const WOOD = '#b07a4c';
const outside = [
  sky('day', { y: 700, clouds: 2 }),
  hills(640, '#a9dfb8', { height: 90 }),
  at(150, 720, tree(420)),
  bushes(690, '#6cc25a'),
];

const house = () =>
  room(
    {
      back: roomWall('paint', PLASTER),
      ground: roomFloor('boards', '#c89468'),
      side: '#a58d80',
      ceiling: '#d2c0b4',
      skirting: '#d2c0b4',
      shade: ['#7a5a6a', 0.4],
    },
    '',
  );
/** The back wall between floor and ceiling, its middle at (0, 0). */
const onWall = (art: Parameters<typeof clipped>[1]) => at(-375, -410, clipped(rect(52, 120, 646, 580), art));
const web = (flip = false) => at(0, 0, icon('spider-web', 90), { flip });
const shabby = () =>
  onWall([
    wall('paint', PLASTER),
    [
      [120, 170],
      [590, 250],
      [470, 420],
      [90, 560],
    ].map(([x, y]) => line(`M${x} ${y}l20 26l-14 20l24 32`, dark(PLASTER, 0.35), 4, 0.7)),
    [
      [430, 210],
      [150, 330],
      [600, 600],
    ].map(([x, y]) => [
      shape(
        `M${x - 44} ${y}Q${x - 30} ${y - 34} ${x + 10} ${y - 26}Q${x + 52} ${y - 20} ${x + 44} ${y + 14}Q${x} ${y + 40} ${x - 44} ${y}Z`,
        '#8f6f62',
        { depth: 3 },
      ),
      box(x - 30, y - 12, 30, 14, '#c4775c', { r: 3, depth: 3 }),
      box(x + 4, y - 12, 30, 14, '#c4775c', { r: 3, depth: 3 }),
      box(x - 14, y + 5, 30, 14, '#c4775c', { r: 3, depth: 3 }),
    ]),
    at(98, 166, web()),
    at(652, 166, web(true)),
  ]);
const fresh = () => [
  onWall([
    wall('wallpaper', '#ffd58a', { ink: '#fff0c0', skirting: '#ffffff' }),
    flat(rect(52, 120, 646, 46), fade('down', clear('#2a1450', 0.2), clear('#2a1450', 0))),
  ]),
  garland([-300, -262], [300, -262], { kind: 'flags', sag: 26 }),
];
const plank = (y: number, angle: number) =>
  at(0, y, box(-98, -13, 196, 26, '#a87a54', { r: 4, depth: 6 }), { rotate: angle });
const brokenWindow = () => [
  at(0, 65, windowFrame(160, 130, { color: '#9a7a66', view: outside, panes: 2 })),
  flat('M-60 -60L-20 -20L-44 10L-6 -4L-14 34L10 4L40 20L22 -16L58 -40L14 -34Z', '#eaf8ff', 0.75),
  plank(-26, 14),
  plank(34, -9),
];
const newWindow = () => [
  at(0, 65, windowFrame(160, 130, { view: outside, panes: 2 })),
  at(0, 70, curtain(180, 150, { color: '#ff8f7a', gap: 0.45 })),
];
const brokenDoor = () => [
  box(-75, -155, 150, 310, '#8a6a58', { r: 6, depth: 8 }),
  times(4, (i) =>
    box(-64 + i * 33, -142 + (i % 2) * 10, 30, 296 - (i % 2) * 10, i % 2 ? '#9c7656' : '#8c6848', { r: 4, depth: 6 }),
  ),
  shape('M-30 -60L4 -84L30 -58L14 -20L-22 -24Z', '#4a3550', { depth: 3 }),
  at(0, 60, box(-70, -13, 140, 26, '#b08a62', { r: 4, depth: 6 }), { rotate: -10 }),
  shape(oval(50, 16, 8), '#8a8a98', { depth: 4 }),
];
const newDoor = () => at(0, 155, door(118, 292, { color: '#4fa8d8', trim: '#ffffff' }));
const street = () =>
  at(-375, -545, [
    box(300, 390, 150, 312, '#ffffff', { r: 8, depth: 8 }),
    clipped(rect(308, 392, 134, 308), outside),
    flat(rect(308, 672, 134, 28), '#d9cdb8'),
  ]);
const hole = () => [
  shape('M-32 28V-4Q-30 -28 0 -28Q30 -28 32 -4V28Z', '#6a4a44', { depth: 4 }),
  flat('M-24 28V-2Q-22 -20 0 -20Q22 -20 24 -2V28Z', '#2f2038'),
];
const smallDoor = () => [
  shape('M-34 28V-4Q-32 -30 0 -30Q32 -30 34 -4V28Z', '#ffffff', { depth: 5 }),
  shape('M-25 28V-2Q-23 -21 0 -21Q23 -21 25 -2V28Z', '#ff8f7a', { depth: 5 }),
  flat(oval(0, -4, 8), '#bfeeff'),
  shape(oval(16, 12, 3.5), '#ffc83d', { depth: 2 }),
];
const brokenBed = () => [
  floorShadow(210),
  at(0, 60, [
    at(-70, -30, box(-8, -84, 20, 100, '#8a6248', { r: 5, depth: 6 }), { rotate: -6 }),
    at(
      0,
      -26,
      [
        box(-90, -14, 190, 24, '#9c7656', { r: 6, depth: 7 }),
        box(-84, -40, 176, 30, '#d8cfc4', { r: 12, depth: 8 }),
        box(20, -44, 34, 30, '#b8a0c0', { r: 4, depth: 4 }),
      ],
      { rotate: 9 },
    ),
    at(88, -14, box(-8, -40, 18, 44, '#8a6248', { r: 5, depth: 6 }), { rotate: 12 }),
    at(-60, -4, standingIcon('brick', 36)),
  ]),
];
const newBed = () => at(0, 60, bed(215, { blanket: '#6fc3f7', wood: '#d99a5c' }));

// ------------------------------------------------------------ who lives here

const SAD = { eyes: 'sad', brows: 'sad', mouth: 'sad' };
const GLAD = { eyes: 'happy', brows: 'up', mouth: 'smile' };
/** They look at him who wants to leave. */
const sad = breathing({ head: { rotation: [0, 4, 1.2, 7, 2.4, 4], y: [0, 4] }, face: { x: [0, 7] } }, SAD);
const glad: Clip = { ...CLIPS.win, slots: feels(GLAD) };
const purr: Clip = { ...breathing({ head: { rotation: [0, -5, 1.2, 5, 2.4, -5] } }, GLAD), time: 2.4 };

const pet = (beast: Person['beast'], color: string): Person => ({
  build: 'pet',
  beast,
  skin: color as `#${string}`,
  wear: { fur: { color, inner: light(color, 0.6) } },
});
const basin = () => [
  shape(mirrored('0,-44! 62,-44! 48,2 0,4'), '#e8705c', { depth: 9 }),
  shape(rect(-68, -52, 136, 14, 7), '#ff9a86', { depth: 5 }),
  at(22, -20, box(-14, -9, 28, 18, '#ffe0a8', { r: 3, depth: 3 }), { rotate: 12 }),
];
const stool = () => [
  both(box(50, -60, 12, 62, dark(WOOD, 0.2), { r: 4, depth: 5 })),
  box(-74, -74, 148, 20, WOOD, { r: 6, depth: 7 }),
];
const cat = () => attach(figure(pet('cat', '#ffab4a')), 'pen', basin(), { alpha: 1 });
const dog = (): Figure => attach(figure(pet('dog', '#e0a56b')), 'zhuo', stool(), { alpha: 1, behind: true });
/** In his mind he is on the beach already; he pats the suitcase. */
const traveller: Person = { ...unarmed(CAST.boss10), wear: { ...CAST.boss10.wear, straw: {} } };
const daughter = () =>
  attach(figure(unarmed(CAST.girl)), 'bag', raised(icon('backpack', 76)), { on: 'torso', x: 40, y: -12 });

const bowl = (food: string, shade: string) => [
  food,
  floorShadow(60, { h: 12 }),
  shape(mirrored('0,-22! 30,-22! 24,4 0,5'), shade, { depth: 6 }),
  flat(oval(0, -22, 30, 6), dark(shade, 0.3)),
];
const full = (name: 'fish' | 'meat-on-bone', shade: string) => [
  shape(mirrored('0,-22! 32,-22! 25,4 0,5'), shade, { depth: 6 }),
  at(0, -32, raised(icon(name, 52))),
];

const { idle } = CLIPS;
export default pictures(
  {
    'texture/room': backdrop(house, { w: ROOM_WIDTH }),
    'texture/tray': piece(() => tray(694, 176)),
    'texture/bgOld': piece(shabby, { scale: 1 }),
    'texture/bgNew': piece(fresh, { scale: 1 }),
    'texture/chuanghuOld': piece(brokenWindow),
    'texture/chuanghuNew': piece(newWindow),
    'texture/menOld': piece(brokenDoor),
    'texture/menNew': piece(newDoor),
    'texture/street': piece(street),
    'texture/dongOld': piece(hole),
    'texture/dongNew': piece(smallDoor),
    'texture/chuangOld': piece(brokenBed),
    'texture/chuangNew': piece(newBed),
    'texture/dress': piece(() => [
      line('M0 -62V-50M-26 -36L0 -50L26 -36', '#8a6248', 5),
      at(0, 0, raised(icon('dress', 84, { hue: -20 }))),
    ]),
    'texture/note': piece(() => raised(icon('yen-banknote', 88))),
    'texture/wish': piece(() => raised(icon('grey-heart', 40))),
    'texture/heart': piece(() => raised(icon('sparkling-heart', 50))),
    'texture/bowl': piece(() => bowl('', '#b8b0c8')),
    'texture/catBowl': piece(() => full('fish', '#5cb8f5')),
    'texture/dogBowl': piece(() => full('meat-on-bone', '#ff8f7a')),
    'texture/crumbs': piece(() =>
      [
        [-8, 0],
        [4, 4],
        [10, -3],
      ].map(([x, y]) => flat(oval(x, y, 3.5, 2.6), '#f2d9a0')),
    ),
    'texture/cheese': piece(() => raised(icon('cheese-wedge', 42))),
    'texture/mao1': piece(() => raised(icon('yarn', 44))),
    'texture/mao2': piece(() => raised(icon('feather', 44))),
    'texture/gou1': piece(() => raised(icon('bone', 44))),
    'texture/gou2': piece(() => raised(icon('soccer-ball', 42))),
    'texture/shu1': piece(() => raised(icon('peanuts', 30))),
    'texture/shu2': piece(() => raised(icon('thread', 26))),
    'texture/suitcase': standing(() => standingIcon('luggage', 90)),
  },
  {
    'spine/mao': skeleton(cat, { idle: breathing({}, SAD), idle2: purr }),
    'spine/gou': skeleton(dog, { idle: breathing({}, SAD), idle2: purr }),
    'spine/shu': skeleton(pet('mouse', '#b4b0cc'), { idle: breathing({}, SAD), idle2: purr }),
    'spine/mama': skeleton(unarmed(CAST.lady03), { idle: sad, idle3: glad }),
    'spine/nver': skeleton(daughter, {
      idle: sad,
      idle2: { ...glad, slots: { ...glad.slots, bag: { alpha: [0, 1] } } },
    }),
    'spine/laowang': skeleton(CAST.butcher, { idle, idle2: glad }),
    'spine/baba': skeleton(traveller, {
      idle: breathing(
        {
          face: { x: [0, 8] },
          armR: { rotation: [0, -34, 0.3, -26, 0.6, -34, 0.9, -26, 1.2, -34, 2.4, -34] },
          foreR: { rotation: [0, 20, 0.3, 8, 0.6, 20, 0.9, 8, 1.2, 20, 2.4, 20] },
        },
        { mouth: 'smile' },
      ),
    }),
    'spine/lover': skeleton({ ...CAST.xs, stance: 'hold', holds: 'triangular-flag' }, { idle }), // a tour guide
  },
);
