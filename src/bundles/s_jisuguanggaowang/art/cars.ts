// What drives past, the ground at y 0. All but the banana drive to the left.
import { car, WHEELS_Y } from '#art/cars';
import { bust, figure, headshot, type Person } from '#art/figures/figure';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  clipped,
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
  times,
} from '#art/paint';

const SIZE = 0.8;
const onGround = (art: Art) => at(0, 0, art, { scale: SIZE });
const body = (look: Parameters<typeof car>[0]) => onGround(at(0, -WHEELS_Y, car(look)));
const mirror = (x: number, color: string, y = -172) =>
  at(x, y, shape(outline('-16,-26 12,-28 16,6 -8,14'), color, { depth: 7 }));

const HIGH = {
  body: '-254,-42! -268,-96 -256,-144 -178,-162! 216,-164! 254,-150 266,-104 258,-42!',
  cabin: '-158,-150! -116,-296 -76,-324 152,-324 200,-300 232,-150!',
  glass: '-128,-164! -94,-284 -62,-304 146,-304 180,-286 206,-164!',
  pillars: [56],
  doors: [-74, 60, 178],
};
/** The driver's window; the pane slides down behind the door. */
const OPENING = outline('-114,-166! -84,-278 -58,-296 44,-296! 44,-166!');
const SILL = -166;

const seen = (driver: Person, clip: NonNullable<Parameters<typeof headshot>[2]>, more?: Art): Art =>
  onGround([
    flat(OPENING, fade('down', '#5a4a86', '#3a2f66')),
    clipped(OPENING, [at(-22, -226, headshot(figure(driver), 150, clip)), more]),
    line('M-114 -166H44', '#fff6e3', 6, 0.7),
  ]);
export const pane = (): Art =>
  onGround(
    at(0, -SILL, [
      shape(OPENING, fade('corner', '#9adcff', '#4f9ff0', '#2f6fd0'), { depth: 7 }),
      clipped(OPENING, flat(polygon(-60, -150, 20, -310, 52, -310, -28, -150), '#ffffff', 0.36)),
    ]),
  );

const TEA_FAN: Person = {
  build: 'man',
  man: true,
  wear: { hair: { style: 'bowl', color: '#5a3424' }, shirt: { color: '#ffd23d' }, glasses: {} },
};
const GRANNY: Person = {
  build: 'elder',
  old: true,
  wear: { hair: { style: 'granny', color: '#d8d0e4' }, shirt: { color: '#b45ac8', print: 'dots' }, goggles: {} },
};
const LADY: Person = {
  lips: '#d8335a',
  wear: { hair: { style: 'wavy', color: '#f0b04a' }, dress: { color: '#ff6fa0' }, headscarf: { color: '#ffffff' } },
};
const BOSS: Person = {
  build: 'big',
  man: true,
  jaw: 'wide',
  wear: {
    hair: { style: 'slick', color: '#2f2730' },
    jacket: { color: '#fff6ec', inner: '#2f2a4a', cut: 'open' },
    pearls: { color: GOLD },
    shades: {},
    moustache: { color: '#2f2730' },
  },
};

const tea = at(26, -186, icon('bubble-tea', 74));
export const DRIVERS = {
  'car4/front': () => seen(TEA_FAN, { clip: 'idle' }, tea),
  'car4/face': () => seen(TEA_FAN, { clip: 'angry' }, at(-24, -196, flat(oval(0, 0, 17, 13), '#7a3a2a'))),
  'car5/front': () => seen(GRANNY, { clip: 'idle' }),
  'car5/face': () => seen(GRANNY, { clip: 'angry' }),
};
/** She fires a firework out of the window. */
export const launcher = (): Art =>
  onGround([
    at(
      -96,
      -196,
      [
        shape(rect(-96, -26, 176, 52, 20), '#4fa86a', { depth: 12 }),
        flat(rect(-40, -26, 20, 52), '#ffd25e'),
        shape(rect(-112, -36, 30, 72, 12), '#2f7a56', { depth: 8 }),
        at(-126, 0, icon('rocket', 92), { rotate: -45 }),
        shape(rect(0, 20, 22, 40, 9), '#2f7a56', { depth: 6 }),
      ],
      { rotate: 8 },
    ),
  ]);

/** An open car: seats, driver, door. */
const open = (driver: Person, look: { color: string; trim: string; rims: 'gold' | 'sport'; paint: Art }) =>
  body({
    ...look,
    body: '-292,-38! -296,-84 -270,-122 -150,-150 -60,-160! 190,-162! 272,-152 292,-114 286,-38!',
    cabin: '-40,-140! -40,-150! 170,-150! 170,-140!',
    glass: '-104,-154! -58,-262 -42,-264 -58,-154!',
    doors: [-44, 104],
    lamp: [-254, -100],
    behind: [
      at(
        52,
        -146,
        shape(outline('-50,20! -44,-84 -22,-112 30,-114 50,-88 54,20!'), dark(look.trim, 0.12), { depth: 10 }),
      ),
      at(24, -128, bust(figure(driver), 184, { clip: 'win' })),
      at(198, -158, shape(outline('-40,10! -30,-20 30,-26 62,-8 66,10!'), dark(look.color, 0.3), { depth: 9 })),
    ],
    front: [line('M-104 -156L-58 -264', '#fff6e3', 10), mirror(-82, look.color, -168)],
  });

const banana = (): Art => {
  const wheel = (x: number) =>
    at(x, -46, [
      shape(oval(0, 0, 46), '#43315c', { depth: 10 }),
      shape(oval(0, 0, 27), '#ffffff', { depth: 5 }),
      ring(6, line('M0 -8V-22', '#8a5fe0', 5)),
      flat(oval(0, 0, 8), '#8a5fe0'),
    ]);
  const rider: Person = {
    build: 'man',
    man: true,
    wear: {
      hair: { style: 'short', color: '#3a2a33' },
      jacket: { cut: 'zip', color: '#8a5fe0', trim: '#ffd23d' },
      helmet: {},
    },
  };
  return [
    floorShadow(440, { h: 50 }),
    times(3, (i) => line(`M${-330 + i * 22} ${-190 + i * 52}h${96 - i * 12}`, '#ffffff', 9, 0.75)),
    at(-6, -118, bust(figure(rider), 176, { clip: 'angry' })),
    shape(
      outline(
        '-232,-196! -214,-214! -176,-160 -96,-124 0,-116 96,-124 178,-170 214,-236! 238,-228! 232,-150 168,-74 70,-40 -70,-40 -170,-78 -226,-146',
      ),
      '#ffd630',
      {
        depth: 16,
        over: [
          line('M-214 -176Q-110 -74 30 -78Q160 -84 222 -206', '#f0a81c', 7, 0.6),
          flat(rect(-250, -230, 40, 46), '#7a5a2a'),
          flat(rect(204, -250, 50, 34), '#7a5a2a'),
        ],
      },
    ),
    at(206, -116, [shape(oval(0, 0, 17, 20), '#fff3b0', { depth: 5 }), flat(oval(3, -4, 7, 9), '#ffffff')]),
    at(2, -78, icon('glowing-star', 44)),
    wheel(-118),
    wheel(122),
  ];
};

export const CARS = {
  /** The baker's van: its side is one large place for flyers. */
  car1: () =>
    body({
      color: '#fff8f0',
      body: '-266,-44! -278,-110 -258,-168 -206,-182! 262,-182! 272,-120 268,-44!',
      cabin: '-218,-170! -176,-296 -134,-316 244,-316 264,-298 268,-170!',
      glass: '-190,-186! -156,-280 -128,-298 -16,-298! -16,-186!',
      doors: [-110, 8],
      trim: '#ff9a5c',
      behind: at(120, -330, icon('bread', 92)),
      paint: [flat(rect(-320, -112, 640, 18), '#ff9a5c'), at(196, -136, icon('croissant', 60))],
      front: [
        mirror(-172, '#ff9a5c', -192),
        at(130, -240, shape(rect(-104, -46, 208, 92, 14), light('#ff9a5c', 0.75), { depth: 5 })),
      ],
    }),
  car2: () =>
    open(LADY, {
      color: '#ff8fc0',
      trim: '#fff0f6',
      rims: 'gold',
      paint: [line('M-290 -106Q0 -146 290 -116', '#ffffff', 8, 0.85), at(66, -102, icon('red-heart', 46))],
    }),
  car3: () =>
    open(BOSS, {
      color: '#f0453f',
      trim: '#3a2f4a',
      rims: 'sport',
      paint: [flat(polygon(-320, -96, 320, -126, 320, -110, -320, -80), GOLD, 0.95), at(60, -104, icon('fire', 50))],
    }),
  car4: () => body({ ...HIGH, color: '#4a90f0', trim: '#dbe6ff', front: mirror(-116, '#2f6fd0', -176) }),
  car5: () =>
    body({
      ...HIGH,
      color: '#5fc06a',
      trim: '#f2e3c4',
      wheelSize: 72,
      rims: 'steel',
      behind: [
        line('M-60 -324V-344M150 -324V-344M-84 -346H176', '#4a3d66', 9),
        at(20, -372, shape(rect(-64, -22, 128, 46, 12), '#c98b52')),
        at(116, -374, icon('potted-plant', 78)),
      ],
      paint: [-210, -20, 130].map((x) => at(x, -112, icon('blossom', 40))),
      front: mirror(-116, '#3f8f56', -176),
    }),
  car6: () => onGround(banana()),
} satisfies Record<string, () => Art>;
