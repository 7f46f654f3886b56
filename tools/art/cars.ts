// The cars that drive into the hall, 590 wide, the front to the left. (0, 0) = middle of the body; the wheels stand on
// WHEELS_Y. All share the band between the wheels' axis and the windows, so that the same mud fits every car.
import { splat } from './carwash.ts';
import { icon } from './icons.ts';
import {
  type Art,
  at,
  dark,
  fade,
  flat,
  floorShadow,
  GOLD,
  light,
  line,
  outline,
  oval,
  polygon,
  rect,
  ring,
  shape,
  soft,
  times,
} from './paint.ts';

export const WHEELS_Y = 145;
const GROUND = floorShadow(580, { h: 64 });
/** A car in the air has no shadow under its wheels. */
export const lifted = (car: string) => car.replace(GROUND, '');
const GLASS = fade('corner', '#b9f2ff', '#63c3ff', '#2f86ea');

type Rim = 'steel' | 'star' | 'sport' | 'gold';
function rim(kind: Rim, r: number): Art {
  const [face, spoke] = {
    steel: ['#cfc4dc', '#9a8bb4'],
    star: ['#f4ecff', '#b9a3d6'],
    sport: ['#4a3d66', '#ff5a4f'],
    gold: ['#ffdc5e', '#d9860b'],
  }[kind];
  const spokes = { steel: 8, star: 5, sport: 7, gold: 10 }[kind];
  return [
    shape(oval(0, 0, r), face, { depth: 6 }),
    kind === 'steel'
      ? ring(spokes, flat(oval(0, -r * 0.62, r * 0.1), spoke))
      : ring(spokes, line(`M0 ${-r * 0.3}V${-r * 0.8}`, spoke, r * 0.2)),
    flat(oval(0, 0, r * 0.26), spoke),
    flat(oval(-r * 0.06, -r * 0.08, r * 0.14), '#ffffff', 0.8),
  ];
}
const wheel = (x: number, kind: Rim, r = 66) =>
  at(x, -r, [
    shape(oval(0, 0, r), '#43315c', { depth: 12 }),
    line(oval(0, 0, r * 0.78), '#5d4a7c', 4, 0.7),
    rim(kind, r * 0.58),
  ]);

interface Car {
  color: string;
  /** Outline of the lower body and of the cabin; the ground lies at y 0. */
  body: string;
  cabin: string;
  /** Window area and the pillars that part it. */
  glass: string;
  pillars?: number[];
  wheels?: [number, number];
  rims?: Rim;
  wheelSize?: number;
  trim?: string;
  /** Cut off at the body's outline: stripes, doors, dents. */
  paint?: Art;
  doors?: number[];
  lamp?: [number, number];
  tail?: [number, number];
  behind?: Art;
  front?: Art;
}

export function car({
  color,
  body,
  cabin,
  glass,
  pillars = [],
  wheels = [-166, 168],
  rims = 'star',
  wheelSize = 66,
  trim = '#b7a8cc',
  paint,
  doors = [],
  lamp = [-258, -112],
  tail = [266, -112],
  behind,
  front,
}: Car): string {
  const arches = wheels.map((x) => flat(oval(x, -wheelSize, wheelSize * 1.16), dark(color, 0.55)));
  const seam = (x: number) => line(`M${x} -152V-58`, dark(color, 0.4), 3, 0.45);
  return at(0, WHEELS_Y, [
    GROUND,
    behind,
    shape(outline(cabin), color, { depth: 13 }),
    shape(outline(glass), GLASS, {
      depth: 8,
      over: [
        flat(polygon(-70, -150, 10, -300, 46, -300, -34, -150), '#ffffff', 0.34),
        flat(polygon(110, -150, 190, -300, 208, -300, 128, -150), '#ffffff', 0.3),
        pillars.map((x) => line(`M${x} -320V-140`, dark(color, 0.06), 16)),
      ],
    }),
    shape(outline(body), color, {
      depth: 16,
      over: [
        flat(rect(-320, -66, 640, 40), trim),
        flat(rect(-320, -70, 640, 5), dark(color, 0.35), 0.5),
        paint,
        doors.map(seam),
        line('M-250 -146H250', '#ffffff', 5, 0.4),
        arches,
      ],
    }),
    doors.slice(0, -1).map((x) => at(x + 26, -128, shape(rect(0, -5, 34, 10, 5), light(trim, 0.5), { depth: 4 }))),
    at(lamp[0], lamp[1], [
      shape(oval(0, 0, 17, 21), '#fff3b0', { depth: 6, shine: 1 }),
      flat(oval(-3, -4, 7, 9), '#ffffff', 0.9),
    ]),
    at(tail[0], tail[1], shape(rect(-9, -20, 18, 40, 8), '#ff4a5e', { depth: 5 })),
    wheels.map((x) => wheel(x, rims, wheelSize)),
    front,
  ]);
}

const mirror = (x: number, color: string) =>
  at(x, -166, shape(outline('-16,-26 12,-28 16,6 -8,14'), color, { depth: 7 }));
const plaster = (x: number, y: number, rotate: number) =>
  at(x, y, [flat(rect(-24, -8, 48, 16, 7), '#f2d3a0'), flat(rect(-8, -8, 16, 16), '#fff0d4')], { rotate });
const rust = (x: number, y: number, r: number) =>
  at(x, y, [
    flat(outline(`0,${-r} ${r},${-r * 0.3} ${r * 0.7},${r * 0.7} ${-r * 0.4},${r} ${-r},0`), '#b0683a', 0.9),
    flat(oval(r * 0.2, 0, r * 0.4), '#8a4a26', 0.7),
  ]);

const SEDAN = {
  body: '-284,-40! -292,-92 -278,-136 -190,-158 -90,-164! 200,-164! 270,-150 290,-118 286,-40!',
  cabin: '-128,-150! -66,-248 -20,-266 110,-266 156,-246 214,-150!',
  glass: '-100,-160! -50,-240 -14,-250 104,-250 140,-236 186,-160!',
};
const LOW = {
  body: '-292,-38! -296,-78 -270,-112 -150,-146 -40,-158! 190,-160! 276,-150 294,-112 288,-38!',
  cabin: '-96,-146! -20,-226 40,-240 110,-236 190,-150!',
  glass: '-66,-156! -8,-216 40,-226 100,-222 160,-156!',
};

export const CARS = {
  /** An old, worn car. */
  car1: (color = '#7fb8b0') =>
    car({
      color,
      body: '-262,-40! -274,-96 -262,-142 -180,-158! 236,-160! 264,-140 270,-96 264,-40!',
      cabin: '-168,-150! -112,-262 -76,-282 150,-282 196,-264 232,-150!',
      glass: '-138,-160! -94,-254 -70,-264 146,-264 180,-250 206,-160!',
      pillars: [-4, 118],
      rims: 'steel',
      trim: '#a89c98',
      doors: [-70, 64],
      paint: [flat(rect(-70, -166, 134, 100), '#f0a65a'), rust(-226, -92, 22), rust(222, -84, 26), rust(96, -78, 14)],
      behind: at(150, -284, line('M0 10L26 -52', '#5d4a7c', 5)),
      front: [mirror(-122, '#8a7f94'), plaster(30, -110, -18), plaster(250, -140, 40)],
    }),
  car3: (color = '#f0453f') =>
    car({ ...SEDAN, color, pillars: [44], doors: [-70, 46, 158], front: mirror(-84, color) }),
  car5: (color = '#3f8ce8') =>
    car({
      color,
      body: '-274,-44! -284,-104 -272,-152 -200,-168! 262,-168! 278,-150 282,-100 276,-44!',
      cabin: '-160,-160! -112,-272 -80,-288 244,-290 262,-270 268,-160!',
      glass: '-132,-170! -94,-262 -72,-272 228,-272 240,-260 242,-170!',
      pillars: [-2, 126],
      wheelSize: 74,
      trim: '#5a5f80',
      doors: [-74, 56, 178],
      behind: [
        times(4, (i) => line(`M${-60 + i * 90} -290V-312`, '#4a3d66', 9)),
        line('M-74 -314H228', '#4a3d66', 11),
        at(70, -340, shape(rect(-70, -24, 140, 46, 10), '#c98b52')),
        at(-40, -338, shape(rect(-34, -22, 62, 42, 10), '#ff7d6b')),
        at(292, -128, [shape(rect(-14, -58, 34, 116, 14), '#43315c')]),
      ],
      front: mirror(-118, '#5a5f80'),
    }),
  /** Low and loud. */
  car9: (color = '#ffab1f') =>
    car({
      ...LOW,
      color,
      rims: 'sport',
      pillars: [66],
      trim: '#4a3d66',
      doors: [-36, 96],
      paint: [
        flat(polygon(-320, -96, 320, -128, 320, -114, -320, -82), '#ffffff', 0.9),
        at(52, -108, [flat(oval(0, 0, 27), '#ffffff'), line('M-5 -11L3 -15V14', '#e8453c', 7)]),
      ],
      behind: [
        line('M232 -150L246 -204M262 -150L272 -204', '#4a3d66', 9),
        shape(rect(204, -222, 100, 20, 9), '#e8453c', { depth: 7 }),
      ],
      lamp: [-250, -98],
      front: mirror(-52, color),
    }),
  /** The roof is down. */
  car7: (color = '#a855f0') =>
    car({
      ...LOW,
      color,
      cabin: '-30,-140! -30,-150! 190,-150! 190,-140!',
      glass: '-78,-154! -26,-222 -12,-224 -28,-154!',
      rims: 'gold',
      trim: GOLD,
      doors: [-30, 110],
      paint: line('M-280 -104Q0 -150 290 -122', '#ffd7fb', 6, 0.8),
      behind: [
        [10, 104].map((x) =>
          at(x, -150, shape(outline('-10,10! 2,-62 34,-70 48,-50 40,10!'), '#fff0f6', { depth: 10 })),
        ),
        at(196, -158, shape(outline('-40,10! -30,-20 30,-26 62,-8 66,10!'), '#5a2f8a', { depth: 9 })),
      ],
      lamp: [-250, -98],
      front: [line('M-84 -154L-30 -226', '#fff0d4', 9), mirror(-62, color)],
    }),
  /** Long, dark and quiet. */
  car2: (color = '#3b3f78') =>
    car({
      color,
      body: '-290,-40! -298,-92 -288,-140 -214,-158 -150,-164! 236,-164! 284,-152 296,-118 290,-40!',
      cabin: '-174,-150! -124,-246 -86,-262 170,-262 214,-244 262,-150!',
      glass: '-146,-160! -108,-238 -80,-246 164,-246 198,-234 232,-160!',
      pillars: [-46, 32, 110],
      wheels: [-182, 184],
      rims: 'gold',
      trim: GOLD,
      doors: [-112, -10, 92],
      paint: line('M-300 -124H300', GOLD, 5),
      behind: [-252, -96]
        .slice(0, 1)
        .map((x) => at(x, -150, [line('M0 0V-66', GOLD, 5), shape('M2 -64L58 -50L2 -34Z', '#e8453c', { depth: 5 })])),
      front: [mirror(-132, GOLD), at(-250, -168, icon('glowing-star', 40))],
    }),
  /** The most expensive car. */
  car10: (color = '#ffc62e') =>
    car({
      ...SEDAN,
      color,
      pillars: [44],
      rims: 'gold',
      trim: '#fff3dc',
      doors: [-70, 46, 158],
      paint: [
        times(9, (i) => at(-250 + i * 62, -104, flat('M0 -13L11 0L0 13L-11 0Z', i % 2 ? '#ffffff' : '#ff5f8e', 0.95))),
        line('M-300 -82H300M-300 -126H300', '#fff6d0', 4, 0.9),
      ],
      behind: [
        at(232, -150, shape(outline('-30,6! 10,-96 64,-124! 52,-60 44,6!'), '#fff3dc', { depth: 9 })),
        at(46, -296, icon('crown', 118)),
      ],
      front: [mirror(-84, '#ff5f8e'), at(-232, -172, icon('gem-stone', 46))],
    }),
} satisfies Record<string, (color?: string) => string>;
/** Other paints that each model comes in. */
export const PAINTS: Record<keyof typeof CARS, [string, string]> = {
  car1: ['#d8b45e', '#b293cf'],
  car3: ['#2fa9e8', '#3fbf74'],
  car5: ['#f5713c', '#8a63e0'],
  car9: ['#ff4f78', '#2fc4c4'],
  car7: ['#ff6fa8', '#26b3a2'],
  car2: ['#8c2f55', '#1f6f68'],
  car10: ['#f3ecff', '#5fd8c8'],
};

/** 慕清雪's open roadster. People in it are drawn between its two parts. */
export const snowCar = {
  seats: () =>
    at(0, WHEELS_Y, [
      [-14, 116].map((x) =>
        at(x, -140, [
          shape(outline('-40,20! -34,-62 -18,-84 24,-88 42,-70 46,20!'), '#ffffff', { depth: 12 }),
          flat(outline('-24,20! -20,-50 -8,-64 16,-66 26,-54 30,20!'), '#ff8fb0', 0.75),
        ]),
      ),
    ]),
  body: () =>
    car({
      ...LOW,
      color: '#8fd0ff',
      cabin: '-60,-140! -60,-150! 180,-150! 180,-140!',
      glass: '-112,-150! -64,-234 -48,-236 -66,-150!',
      rims: 'star',
      trim: '#ffffff',
      doors: [-36, 120],
      paint: [
        line('M-290 -104Q0 -142 290 -116', '#ffffff', 9, 0.9),
        at(
          54,
          -104,
          [0, 60, 120].map((turn) =>
            at(0, 0, line('M0 -24V24M-8 -16L0 -9L8 -16M-8 16L0 9L8 16', '#ffffff', 5), { rotate: turn }),
          ),
        ),
      ],
      behind: at(196, -158, shape(outline('-40,10! -30,-24 30,-30 62,-8 66,10!'), '#ffffff', { depth: 9 })),
      lamp: [-250, -98],
      front: [line('M-112 -152L-64 -238', '#ffffff', 11), mirror(-88, '#8fd0ff')],
    }),
};

// ---------------------------------------------------------------- dirt

/** Blots of each clump, seen from its middle: x, y, size. */
const CLUMPS: [number, number, number][][] = [
  [
    [0, 0, 42],
    [66, -34, 23],
    [-44, -40, 17],
  ],
  [
    [0, 0, 38],
    [64, 20, 24],
  ],
  [
    [0, 0, 37],
    [-84, 18, 22],
    [74, -22, 15],
  ],
  [
    [0, 0, 39],
    [-58, -30, 21],
  ],
  [
    [0, 0, 38],
    [-34, 42, 22],
    [30, -40, 15],
  ],
];
/** Mud that one tap washes off; (0, 0) = where the water hits it. */
export const dirt = (clump: number) =>
  soft(
    CLUMPS[clump].map(([x, y, r], i) =>
      at(x, y, flat(splat(r), i % 2 ? '#a0713f' : '#8d6238'), { flip: (clump + i) % 2 > 0 }),
    ),
    { depth: 6, shine: 0.8 },
  );
