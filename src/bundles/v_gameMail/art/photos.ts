// The photos that people send. Each shows what its message says, also in the small picture of the conversation.
import { BACKDROPS } from '#art/backdrops';
import { attach } from '#art/figures/attach';
import { CAST, type Character } from '#art/figures/cast';
import { CLIPS, type Clip, type ClipName, mood } from '#art/figures/clips';
import { draw, type Figure, figure, headshot } from '#art/figures/figure';
import { icon, standing } from '#art/icons';
import {
  type Art,
  at,
  beam,
  box,
  clipped,
  fade,
  flat,
  floorShadow,
  line,
  outline,
  oval,
  polygon,
  rect,
  shape,
  times,
} from '#art/paint';
import { oldBed, scrawl, torn } from '#art/ruins';
import { frame, type Picture } from '#pictures/list';

const SIZE = { w: 600, h: 450 };
/** The middle of what the camera sees, in the scene's own measure, and how small the scene gets. */
const VIEW = { x: 375, y: 800, scale: 0.8 };
const FEET = 1040;

/** What the camera sees of a scene. */
const seen = (...art: Art[]): Art => at(0, 0, at(-VIEW.x, -VIEW.y, art), { scale: VIEW.scale });
const person = (x: number, who: Character | Figure, clip: ClipName | Clip, y = FEET) =>
  at(x, y, draw('bones' in who ? who : figure(who), { clip, t: 0.3 }), { scale: 1.35 });

/** A hole in the roof, with moon and stars. */
function brokenRoof(): Art {
  const edge = polygon(
    ...[-150, -90, 150, -90, 128, -20, 148, 24, 92, 40, 70, 86, 22, 62, -24, 92, -62, 50, -118, 58, -104, 4, -142, -26],
  );
  const star = (x: number, y: number, size: number) => at(x, y, icon('star', size));
  return [
    line(edge, '#6b4630', 22),
    flat(edge, '#2b3a86'),
    star(-84, -30, 20),
    star(-24, 30, 16),
    star(84, 0, 22),
    star(-40, -62, 14),
    at(22, -22, icon('crescent-moon', 74)),
    at(0, 40, beam(190, 380, { strength: 0.3 })),
  ];
}
const mudBath = () => [
  flat(oval(410, 1030, 300, 46), '#5f3c22'),
  flat(oval(400, 1024, 282, 36), '#7d5331'),
  at(560, 940, icon('motor-scooter', 230), { rotate: 24 }),
  flat(oval(580, 1034, 130, 26), '#7d5331'),
];
const wreck = (): Art => [
  torn(330, 600, 'M-74 -60Q-30 -86 40 -68Q90 -60 74 -14Q94 26 44 46Q8 76 -40 54Q-92 44 -78 0Q-96 -36 -74 -60Z'),
  at(600, 610, scrawl(), { scale: 0.9 }),
  at(560, 930, oldBed(), { rotate: 14 }),
  at(120, 900, icon('couch-and-lamp', 150), { rotate: -74 }),
  [
    [420, 1030, 20],
    [480, 1060, -30],
    [690, 1040, 8],
    [640, 1066, 64],
    [60, 1050, -12],
  ].map(([x, y, rotate]) => at(x, y, icon('brick', 62), { rotate })),
  times(5, (i) => at(400 + i * 66, 990 + (i % 2) * 40, flat(rect(-46, -6, 92, 12, 3), '#9a6a40'), { rotate: i * 47 })),
];

/** A cake with his face, and a moustache he doesn't have. */
const portraitCake = (): Art => [
  floorShadow(330),
  shape(oval(0, -6, 172, 24), '#ffffff', { depth: 8 }),
  box(-140, -84, 280, 78, '#f7c4a0', { r: 18 }),
  flat(
    'M-140 -66Q-140 -92 -112 -92H112Q140 -92 140 -66Q124 -38 104 -64Q82 -30 58 -62Q30 -32 4 -62Q-24 -30 -50 -62Q-76 -34 -98 -62Q-122 -38 -140 -66Z',
    '#fff3e6',
  ),
  shape(oval(0, -212, 142), '#ff9ec0', { depth: 14 }),
  flat(oval(0, -212, 122), '#fff3dc'),
  clipped(oval(0, -212, 120), at(0, -196, headshot(figure({ ...CAST.hero, holds: undefined }), 250))),
  flat(
    'M0 -176Q-22 -196 -42 -180Q-60 -166 -74 -180Q-66 -146 -36 -150Q-14 -152 0 -166Q14 -152 36 -150Q66 -146 74 -180Q60 -166 42 -180Q22 -196 0 -176Z',
    '#5a2f1a',
  ),
  flat('M-46 -156q4 26 -4 34q-9 -8 -4 -34ZM30 -154q5 18 -3 26q-8 -8 -4 -26Z', '#5a2f1a'),
  times(14, (i) =>
    at(0, -212, at(0, -132, flat(oval(0, 0, 11), i % 2 ? '#ffffff' : '#ffd23d')), { rotate: (i * 360) / 14 }),
  ),
];

const cloth = (color: string): Art =>
  shape(outline('-24,-8! 20,-16! 26,14 38,44! 8,38 -34,50! -22,20'), color, {
    depth: 7,
    over: line('M-24 32Q4 20 34 28M-10 -8Q-2 14 -8 34', '#ffffff', 4, 0.7),
  });
const withCloths = (who: Character, ...hands: string[]): Figure => {
  const doll = figure({ ...who, holds: undefined, stance: 'stand' });
  hands.forEach(
    (hand, i) => void attach(doll, `cloth${hand}`, cloth(i ? '#ffd23d' : '#6cc4ff'), { on: hand, alpha: 1 }),
  );
  return doll;
};

const RUB: Clip = {
  time: 1,
  bones: { armR: { rotation: [0, -40] }, foreR: { rotation: [0, -12] }, head: { rotation: [0, 6] } },
  slots: { ...CLIPS.win.slots, fx: { alpha: [0, 0] } },
};
/** She has rubbed off the car's badge. */
const polishedCar = (): Art => [
  at(545, 1030, standing('racing-car', 400)),
  flat(oval(463, 962, 40, 22), fade('glow', '#ffffff', '#ffffffcc', '#ffffff00')),
  line(oval(463, 962, 26, 15), '#ffffff', 4, 0.9),
  [
    [417, 926, 26],
    [501, 918, 34],
    [471, 892, 20],
  ].map(([x, y, size]) => at(x, y, icon('sparkles', size))),
];

/** Three tries of a surprised face. */
const surprises = (): Art => {
  const faces: [string, string, string, string][] = [
    ['#ffd9e6', 'open', 'up', 'smile'],
    ['#d9ecff', 'wide', 'up', 'o'],
    ['#fff0c8', 'wide', 'sad', 'teeth'],
  ];
  return [
    flat(rect(-300, -225, 600, 450), '#3a2f45'),
    faces.map(([color, eyes, brows, mouth], i) => {
      const look: Clip = {
        time: 1,
        bones: i === 2 ? { ...CLIPS.shiver.bones, ...CLIPS.cry.bones } : i === 1 ? CLIPS.wave.bones : {},
        slots: mood(eyes, brows, mouth, i === 2 ? 'sweat' : ''),
      };
      const cell = rect(-91, -205, 182, 410, 10);
      return at((i - 1) * 195, 0, [
        flat(cell, color),
        clipped(
          cell,
          at(0, -20, headshot(figure({ ...CAST.lady15, stance: 'stand' }), 262, { clip: look }), {
            rotate: i === 2 ? -9 : 0,
          }),
        ),
        i === 2 && at(44, 172, icon('mouse', 72)),
      ]);
    }),
  ];
};

const LOOP = { y: 800, r: 112 };
/** A roller coaster, and a man who cleans it with a brush. */
const loops = (): Art => {
  const loop = (x: number) => oval(x, LOOP.y - LOOP.r, LOOP.r - 14, LOOP.r);
  const track = ['M-40 800H800', ...[230, 440, 650].map(loop)].join('');
  return [
    times(9, (i) => line(`M${i * 100 - 20} 806V960`, '#e8ecf8', 9)),
    line(track, '#a8323a', 24),
    line(track, '#ff6b5e', 16),
    line(track, '#ffd9c8', 4),
    [230, 440, 650].map((x, i) =>
      at(x, LOOP.y - LOOP.r * 2 + 24, [
        icon('roller-coaster', 0.01),
        at(0, 18, headshot(figure(CAST[(['boy', 'girl', 'grandpa'] as const)[i]]), 70, { clip: 'win', t: 0.2 }), {
          rotate: 180,
        }),
        box(-40, -22, 80, 34, ['#3fb8e8', '#ffc83d', '#8fd86a'][i], { r: 12, depth: 7 }),
      ]),
    ),
  ];
};

/** chat: photos that people send. */
export const PHOTOS: Record<string, () => Art> = {
  roof: () => seen(BACKDROPS.hut(), at(540, 596, brokenRoof()), person(270, CAST.xs, 'point')),
  ruins: () => seen(BACKDROPS.hut(), wreck(), person(250, { ...CAST.wfg, holds: 'hammer' }, 'win')),
  willow: () => seen(BACKDROPS.street(), person(330, CAST.daiyu, 'cry')),
  mud: () => seen(BACKDROPS.street(), mudBath(), person(270, CAST.courier, 'cry')),
  cake: () => seen(BACKDROPS.kitchen(), person(210, CAST.lady03, 'win'), at(510, 1056, portraitCake())),
  polish: () => seen(BACKDROPS.carwash(), polishedCar(), person(252, withCloths(CAST.lady04, 'handR'), RUB)),
  premiere: surprises,
  coaster: () =>
    seen(
      BACKDROPS.fair(),
      flat(rect(0, 400, 750, 420), '#cfefff', 0.6),
      loops(),
      person(120, { ...CAST.clown, holds: 'broom' }, 'win', 1070),
    ),
  pirouette: () =>
    seen(
      BACKDROPS.dance(),
      line('M190 860A190 44 0 0 0 560 850M170 960A210 50 0 0 0 584 948', '#ffffff', 9, 0.7),
      person(375, withCloths(CAST.lady09, 'handL', 'handR'), 'jump'),
    ),
};

export const photos = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.entries(PHOTOS).map(([name, art]) => [
      `texture/mailTalkPic/${name}`,
      frame(SIZE.w, SIZE.h, art, { scale: 1.5 }),
    ]),
  );
