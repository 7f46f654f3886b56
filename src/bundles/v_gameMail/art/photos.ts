// The photos that people send: somebody in a place, with what the photo is about.
import { BACKDROPS } from '#art/backdrops';
import { CAST } from '#art/figures/cast';
import { draw, figure } from '#art/figures/figure';
import { icon } from '#art/icons';
import { type Art, at, beam, flat, floorShadow, line, oval, polygon } from '#art/paint';
import { frame, type Picture } from '#pictures/list';
import { TALK_PICTURES } from '../../res/art/names.ts';

const SIZE = { w: 600, h: 450 };
/** The middle of what the camera sees, in the scene's own measure, and how small the scene gets. */
const VIEW = { x: 375, y: 800, scale: 0.8 };
const FEET = 1040;

interface Setting {
  x: number;
  y: number;
  size: number;
  /** Not on the floor. */
  up?: boolean;
}
const IN_FRONT: Setting = { x: 530, y: 1010, size: 230 };
const SETTINGS: Record<string, Setting> = {
  coaster: { x: 540, y: 1000, size: 290 },
  polish: { x: 530, y: 1030, size: 270 },
  pirouette: { x: 560, y: 720, size: 200, up: true },
};

/** Where the ceiling was: moon and stars look in. */
function brokenRoof(): Art {
  const edge = polygon(
    -150,
    -90,
    150,
    -90,
    128,
    -20,
    148,
    24,
    92,
    40,
    70,
    86,
    22,
    62,
    -24,
    92,
    -62,
    50,
    -118,
    58,
    -104,
    4,
    -142,
    -26,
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
const OWN_THINGS: Record<string, () => Art> = { roof: () => at(540, 596, brokenRoof()), mud: mudBath };

function photo(name: string): Art {
  const { place, who, pose, thing } = TALK_PICTURES[name];
  const { x, y, size, up } = SETTINGS[name] ?? IN_FRONT;
  return at(
    0,
    0,
    [
      at(-VIEW.x, -VIEW.y, [
        BACKDROPS[place](),
        OWN_THINGS[name]?.(),
        at(thing ? 270 : 375, FEET, draw(figure(CAST[who]), { clip: pose, t: 0.3 }), { scale: 1.35 }),
        thing &&
          !OWN_THINGS[name] && [!up && at(x, y, floorShadow(size)), at(x, up ? y : y - size / 2, icon(thing, size))],
      ]),
    ],
    { scale: VIEW.scale },
  );
}

export const photos = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.keys(TALK_PICTURES).map((name) => [
      `texture/mailTalkPic/${name}`,
      frame(SIZE.w, SIZE.h, () => photo(name), { scale: 1.5 }),
    ]),
  );
