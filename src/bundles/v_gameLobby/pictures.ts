import { puddle } from '#art/backdrops';
import { CARS, dirt, PAINTS } from '#art/cars';
import { clod, foam, jet, spray } from '#art/carwash';
import { CAST } from '#art/figures/cast';
import type { Clip } from '#art/figures/clips';
import { bust, figure, headshot } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { board, stage } from '#art/furniture';
import { fingers, GUNS, palm } from '#art/guns';
import { lounge, throneHall } from '#art/halls';
import { type IconName, icon } from '#art/icons';
import { type Art, at, fade, flat, greyed, line, oval, raised, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { chest, coin, luckyWheel, tapHand } from '#art/signs';
import { card, SLICE } from '#art/ui';
import { backdrop, frame, type Picture, pictures, piece, skeleton, standing } from '#pictures/list';

const all = (folder: string, drawings: Record<string, () => Art>, make: (art: () => Art) => Picture) =>
  Object.fromEntries(Object.entries(drawings).map(([name, art]) => [`${folder}/${name}`, make(art)]));

/** Pictures of the buttons, named by the key that the button sends. */
const MENU: Record<string, IconName | Art> = {
  build: 'hammer',
  trade: 'briefcase',
  city: 'cityscape',
  shop: 'shopping-cart',
  phone: 'mobile-phone',
  employ: at(0, 42, bust(figure({ ...CAST.lady01, stance: 'stand' }), 82)),
  challenge: 'crossed-swords',
  signIn: 'calendar',
  dotter: tapHand(78),
  onLine: 'wrapped-gift',
  auto: 'robot',
  ranking: 'trophy',
  minigame: 'video-game',
  timesReward: luckyWheel(74),
  mainLinePlot: 'house-with-garden',
  moneyTree: [
    raised(icon('deciduous-tree', 72)),
    [
      [-14, -10],
      [14, -16],
      [4, 4],
    ].map(([x, y]) => at(x, y, coin(24))),
  ],
  task: 'clipboard',
  complaint: 'loudspeaker',
  ladyInteract: 'two-hearts',
  quickMoney: 'yen-banknote',
  desktop: 'mobile-phone-with-arrow',
  sidebar: 'bookmark-tabs',
};
const menu = Object.fromEntries(
  Object.entries(MENU).map(([name, art]) => [
    name,
    () => (typeof art === 'string' && !art.startsWith('<') ? raised(icon(art as IconName, 72)) : (art as Art)),
  ]),
);

const soundBox = () => [
  shape(rect(-58, -96, 116, 192, 20), '#6a4fc0', { depth: 14 }),
  [
    [-44, 26],
    [34, 42],
  ].map(([y, r]) => [
    flat(oval(0, y, r), '#2f2452'),
    shape(oval(0, y, r * 0.72), '#ff7fb8', { depth: 8 }),
    flat(oval(0, y, r * 0.26), '#ffe27a'),
  ]),
];

/** The old sign is rebuilt in a cloud of dust, then the new plate falls into place. */
const rebuild: Clip = {
  time: 4,
  bones: {
    cloud: {
      rotation: [0, -30, 2, 30],
      scaleX: [0, 0, 0.3, 1.3, 0.5, 1.2, 1.2, 1.35, 1.8, 0],
      scaleY: [0, 0, 0.3, 1.3, 0.5, 1.2, 1.2, 1.35, 1.8, 0],
    },
    cloud2: {
      rotation: [0, 30, 2, -40],
      scaleX: [0.1, 0, 0.4, 1.4, 0.6, 1.25, 1.3, 1.4, 2, 0],
      scaleY: [0.1, 0, 0.4, 1.4, 0.6, 1.25, 1.3, 1.4, 2, 0],
    },
    hammer: { rotation: [0, 40, 0.2, -40, 0.35, 40, 0.55, -40, 0.7, 40, 0.9, -40, 1.05, 40, 1.25, -40, 1.4, 40] },
    saw: { x: [0, -30, 0.2, 30, 0.4, -30, 0.6, 30, 0.8, -30, 1, 30, 1.2, -30, 1.4, 30] },
    plate: {
      y: [0, -900, 1.6, -900, 1.9, 0, 2, -26, 2.12, 0],
      rotation: [0, -8, 1.9, -8, 2, 4, 2.12, 0],
      scaleX: [3.5, 1, 3.8, 0],
      scaleY: [3.5, 1, 3.8, 0],
    },
    sparkles: {
      rotation: [0, 0, 4, 60],
      scaleX: [1.9, 0, 2.2, 1.2, 3.4, 1, 3.7, 0],
      scaleY: [1.9, 0, 2.2, 1.2, 3.4, 1, 3.7, 0],
    },
  },
  slots: { hammer: { alpha: [0, 1, 1.5, 1, 1.52, 0] }, saw: { alpha: [0, 1, 1.5, 1, 1.52, 0] } },
  events: [
    [1.1, 'attack'],
    [1.9, 'sing'],
    [2.1, 'sing2'],
  ],
};
/** What flies about when the whole hall is rebuilt. */
const puffs = () => {
  const ring = (count: number, far: number, r: number, color: string) =>
    times(count, (i) => {
      const angle = (i / count) * 2 * Math.PI;
      const size = r * (i % 2 ? 1 : 0.8);
      return shape(oval(Math.cos(angle) * far * 1.2, Math.sin(angle) * far, size), color, { depth: 12 });
    });
  return [ring(15, 190, 66, '#f0d2a8'), ring(11, 130, 78, '#fbe8ca'), ring(7, 62, 84, '#fff9ee')];
};
const decoration = () =>
  puppet({
    cloud: { art: puffs(), x: -150, y: 40 },
    cloud2: { art: at(0, 0, puffs(), { flip: true }), x: 170, y: -60 },
    hammer: { art: at(60, -70, icon('hammer', 210)), x: -150, y: 60 },
    saw: { art: icon('carpentry-saw', 210), x: 150, y: 0 },
    sparkles: {
      art: [0, 60, 120, 180, 240, 300].map((angle) => at(0, 0, at(0, -250, icon('sparkles', 90)), { rotate: angle })),
    },
    plate: { art: at(0, 70, board('焕然一新', 480, 140, { bulbs: '#fff3b0' })) },
  });

/** Hovers under a propeller. */
const flyingRobot = () =>
  puppet({
    rotor: { art: [flat(oval(-52, 0, 52, 8), '#8fdcff', 0.75), flat(oval(52, 0, 52, 8), '#8fdcff', 0.75)], y: -84 },
    body: {
      art: [
        shape(rect(-4, -82, 8, 26, 4), '#6a4fc0', { depth: 3 }),
        raised(icon('robot', 110)),
        at(54, 34, icon('sponge', 46)),
      ],
    },
  });
const fly: Clip = {
  time: 0.24,
  loop: true,
  bones: { rotor: { scaleX: [0, 1, 0.06, 0.15, 0.12, 1, 0.18, 0.15, 0.24, 1] } },
};
/** The same models in other colours: car3-2, car3-3. */
const PAINTED = Object.fromEntries(
  Object.entries(PAINTS).flatMap(([model, paints]) =>
    paints.map((paint, i) => [`${model}-${i + 2}`, () => CARS[model as keyof typeof CARS](paint)]),
  ),
);

/** Who drives by outside; all of them look to the left. */
const PASSERS: IconName[] = [
  ...(['taxi', 'bus', 'delivery-truck', 'motor-scooter', 'minibus', 'sport-utility-vehicle'] as const),
  ...(['racing-car', 'motorcycle', 'fire-engine', 'flying-saucer'] as const),
];

export default pictures(
  {
    'texture/hall2': backdrop(lounge, { w: ROOM_WIDTH }),
    'texture/hall3': backdrop(throneHall, { w: ROOM_WIDTH }),
    'texture/stage': standing(() => stage(540, 124, { color: '#4f8fe0' }), { scale: 1.5 }),

    ...all('texture/washcar/car', { ...CARS, ...PAINTED }, (art) => piece(art, { scale: 1.25 })),
    ...all(
      'texture/washcar/dirt',
      Object.fromEntries([0, 1, 2, 3, 4].map((layer) => [layer + 1, () => dirt(layer)])),
      (art) => standing(art, { scale: 1.25 }),
    ),
    ...all('texture/washcar/squirtgun', GUNS, (art) => standing(art, { scale: 1 })),

    ...Object.fromEntries(
      PASSERS.map((name) => [`texture/street/${name}`, standing(() => at(0, -40, icon(name, 96)))]),
    ),

    'texture/water/jet': standing(() => jet(270)),
    'texture/water/flash': piece(() => spray(110)),
    'texture/water/splash': piece(() => spray(190)),
    'texture/washcar/clod': piece(() => clod(26)),
    'texture/water/drop': piece(() => icon('droplet', 40)),
    'texture/water/foam': piece(() => foam(150)),
    'texture/water/bubble': piece(() => [
      flat(oval(0, 0, 22), fade('glow', '#ffffff22', '#d8f4ff55', '#a8e0ffcc')),
      line(oval(0, 0, 21), '#ffffff', 2, 0.9),
      flat(oval(-8, -9, 6, 4), '#ffffff'),
    ]),
    'texture/water/puddle': piece(() => puddle(300)),

    ...all('texture/menu', menu, piece),
    'texture/phoneAlert': piece(() => [
      flat(oval(0, 0, 29), '#ffffff'),
      shape(oval(0, 0, 25), '#f0443c', { depth: 6 }),
      icon('love-letter', 32),
    ]),
    'texture/dock': frame(
      160,
      160,
      () => [flat(rect(-80, -80, 160, 240, 32), '#174b94'), flat(rect(-80, -72, 160, 240, 32), '#2f78d6')],
      { slice: [40, 44, 40, 4] },
    ),
    'texture/chest': piece(() => raised(chest(110))),
    'texture/chestGrey': piece(() => greyed(chest(50))),
    /** A task's card, coloured as far as the task has come. */
    'texture/taskDone': frame(100, 100, () => card(100, 100, { fill: '#e6f8d8' }), { slice: SLICE.card }),
    'texture/chestBar': frame(100, 82, () => card(100, 82, { edge: '#c98f4a', fill: '#fbe6bb' }), {
      slice: [26, 0, 26, 0],
    }),
    'texture/chestSlot': piece(() => [
      flat(rect(-29, -29, 58, 58, 14), '#d9b272'),
      flat(rect(-27, -25, 54, 54, 12), '#efd3a0'),
    ]),
    'texture/soundBox': piece(soundBox),
    'texture/note': piece(() => icon('musical-notes', 60)),
    'texture/tv': piece(() => raised(icon('television', 150))),
    'texture/loveBubble': piece(() => [
      flat('M-10 34L6 62L22 30Z', '#ffffff'),
      shape(oval(0, 0, 46, 42), '#ffffff', { depth: 6 }),
      icon('red-heart', 50),
    ]),
    'texture/ripple': piece(() => line(oval(0, 0, 52), '#ffffff', 11, 0.95)),
    'texture/hand/palm': standing(palm, { scale: 1 }),
    'texture/hand/fingers': standing(fingers, { scale: 1 }),
    'texture/fly': piece(() => icon('fly', 40)),
    'texture/sponge': piece(() => raised(icon('sponge', 72))),
    'texture/dawuwu': piece(() => [headshot(figure(CAST.fortuneCat), 124), at(0, 48, coin(50))]),
  },
  {
    'spine/robot': skeleton(flyingRobot, { idle: fly }),
    'spine/plotLady': skeleton(CAST.lry, { idle: 'idle' }),
    'spine/decorate': skeleton(decoration, { go: rebuild }, { idle: '' }),
  },
);
