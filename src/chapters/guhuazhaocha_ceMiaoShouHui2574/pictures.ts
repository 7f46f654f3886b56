import { CAST } from '#art/figures/cast';
import { bust, draw, figure, type Person } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { lamp, shelf, sofa, frame as window } from '#art/furniture';
import { icon, standing } from '#art/icons';
import { type Art, at, beam, both, flat, floorShadow, GOLD, line, oval, raised, rect, shape, times } from '#art/paint';
import { onTablets, ROOM_WIDTH, roomFloor, roomWall } from '#art/rooms';
import { bushes, CEILING, FLOOR, sky, TOP, vignette } from '#art/scenery';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';
import {
  bed,
  corridor,
  drip,
  faceMask,
  hands,
  LAID,
  mask,
  pole,
  roll,
  scalpel,
  tray,
} from '../kinds/runner/art/hospital.ts';
import {
  closeUp,
  closeUpPicture,
  flash,
  gatePictures,
  pointsLeft,
  roadBackdrop,
  smoke,
} from '../kinds/runner/art/road.ts';

const home = () => [
  roomWall('wallpaper', '#f2c078'),
  roomFloor('boards', '#c98b5a'),
  onTablets([
    at(190, 520, window(250, 280, { view: [sky('day', { y: 750 }), bushes(740, '#6cc25a')] })),
    at(
      560,
      560,
      shelf(
        230,
        190,
        [
          ['teapot', 'potted-plant'],
          ['radio', 'books'],
        ],
        { shadow: false },
      ),
    ),
    at(375, TOP, lamp(130, CEILING + 50 - TOP, { color: '#e8453c' })),
    at(560, 810, sofa(320, { color: '#4fa89a' })),
    at(70, 810, standing('potted-plant', 150)),
    at(375, 1010, [flat(oval(0, 0, 310, 54), '#d8503c'), flat(oval(0, -3, 280, 44), '#f08a5a')]),
    at(190, FLOOR, beam(230, 420)),
  ]),
  vignette('#b0705a', { w: ROOM_WIDTH }),
];

// ------------------------------------------------------------ the patient, from above

const PYJAMAS = { shirt: { color: '#bfe0ff', print: 'stripes' }, trousers: { color: '#9fc8ee' } } as const;
const OLD: Person = {
  ...CAST.grandpa,
  wear: { hair: CAST.grandpa.wear!.hair, beard: CAST.grandpa.wear!.beard, ...PYJAMAS },
};
const hair = { style: 'short', color: '#4a3230' } as const;
const LAD: Person = { build: 'man', man: true, eyes: '#5a3a2a', wear: { hair, ...PYJAMAS } };
const SUIT: Person = {
  ...LAD,
  wear: {
    hair,
    trousers: { color: '#2f4fa8' },
    jacket: { color: '#2f4fa8', inner: '#ffffff', trim: '#e8453c' },
    shoes: { color: '#2f2a45' },
  },
};
const BARREL: Person = { ...LAD, wear: { hair, barrel: {} } };
const calm: Clip = { ...LAID, slots: {} };
const lying = (who: Person, clip: Clip = calm) => draw(figure(who), { clip, only: ({ name }) => name !== 'shadow' });
const sized = (art: Art, scale: number) => at(0, 0, art, { scale });

/** A crying head, drawn over the usual one. */
const crying = (who: Person) =>
  draw(figure(who), {
    clip: { ...calm, slots: CLIPS.cry.slots },
    only: ({ bone }) => bone === 'head' || bone === 'face',
  });
/** His knee, until it has got its own bandage. */
const sore = () => [
  shape(oval(-21, -45, 23, 30), '#ff6f7d', { depth: 6, shine: 0.8 }),
  flat(oval(-21, -44, 12, 14), '#a8418a', 0.55),
  line('M-52 -56L-63 -62M-53 -42L-65 -41', '#ff6f7d', 4),
];
const bandage = () => [
  shape(rect(-34, -66, 30, 46, 12), '#ffffff', { depth: 5 }),
  line('M-33 -54L-6 -48M-33 -38L-6 -32', '#d8dcea', 3),
];
const wrapped = () => [
  shape(rect(-42, -112, 84, 116, 34), '#ffffff', { depth: 8 }),
  times(5, (i) => line(`M-40 ${-94 + i * 20}Q0 ${-82 + i * 20} 40 ${-98 + i * 20}`, '#d8dcea', 4)),
  at(0, -50, icon('ribbon', 40)),
];
/** He gets strong muscles. */
const strong = (who: Person) => ({
  art: lying({ ...who, measures: { limb: 18, shoulder: 40, chest: 40, neck: 17, waist: 28 } }),
  alpha: 0,
});
const patient = (inBed: boolean) => () =>
  puppet({
    under: { art: inBed ? [bed(), hands()] : floorShadow(120) },
    old: { art: lying(OLD, LAID) },
    old_pale: { art: lying({ ...OLD, skin: '#cfd8e8' }, LAID), alpha: 0 },
    young: { art: lying(LAD), alpha: 0 },
    suit: { art: lying(SUIT), alpha: 0 },
    barrel: { art: lying(BARREL), alpha: 0 },
    young_strong: strong(LAD),
    suit_strong: strong(SUIT),
    barrel_strong: strong(BARREL),
    lian2: {
      art: [
        line('M-44 -222H44', '#2f2a45', 6),
        both(shape(oval(20, -218, 19, 15), '#2f2a45', { depth: 5, shine: 0.9 })),
      ],
      alpha: 0,
    },
    sore: { art: sore() },
    bd: { art: bandage() },
    wrap: { art: wrapped(), alpha: 0 },
    ku_old: { art: crying(OLD), alpha: 0 },
    ku: { art: crying(LAD), alpha: 0 },
    yqmz: { art: at(0, -196, mask()), alpha: 0 },
    mianmo: {
      art: at(0, -212, [
        shape(oval(0, 0, 48, 44), '#ffffff', { depth: 5 }),
        both(flat(oval(19, -8, 10, 6), '#6b4a5a')),
        flat(oval(0, 18, 12, 5), '#e8566a'),
      ]),
      alpha: 0,
    },
  });
const breathe: Clip = {
  time: 1.6,
  loop: true,
  bones: { whole: { scaleX: [0, 1, 0.8, 1.012, 1.6, 1], scaleY: [0, 1, 0.8, 1.012, 1.6, 1] } },
};

const PRESS = 0.6;
/** His leg lies before her; she leans on it. */
const pulled: Clip = {
  time: PRESS,
  loop: true,
  bones: {
    whole: { rotation: [0, -5, PRESS / 2, -1, PRESS, -5] },
    legR: { rotation: [0, -96, PRESS / 2, -76, PRESS, -96] },
    shinR: { rotation: [0, -8, PRESS / 2, 12, PRESS, -8] },
    armL: { rotation: [0, 84, PRESS / 2, 104, PRESS, 84] },
    armR: { rotation: [0, -84] },
    foreR: { rotation: [0, -50] },
  },
  slots: { ...CLIPS.shiver.slots, eyes: { picture: [0, 'pain'] } },
};
const presses: Clip = {
  time: PRESS,
  loop: true,
  bones: {
    whole: { y: [0, -6, PRESS / 2, 4, PRESS, -6] },
    torso: { rotation: [0, -6, PRESS / 2, -20, PRESS, -6] },
    armL: { rotation: [0, 52] },
    foreL: { rotation: [0, 8] },
    armR: { rotation: [0, 54] },
    foreR: { rotation: [0, 22] },
    face: { x: [0, -6], y: [0, 3] },
  },
  slots: { eyes: { picture: [0, 'happy'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'teeth'] } },
};
/** He lies on the floor with a broken shin. */
const broken: Clip = {
  ...CLIPS.cry,
  bones: {
    ...CLIPS.cry.bones,
    whole: { y: [0, 64] },
    shadow: { scaleX: [0, 1.7] },
    legL: { rotation: [0, 72] },
    shinL: { rotation: [0, -8] },
    legR: { rotation: [0, -78] },
    shinR: { rotation: [0, -78, 0.2, -70, 0.4, -78, 0.6, -70, 0.8, -78] },
  },
};

const face = () =>
  closeUp(
    [
      at(0, 820, bust(figure(OLD), 1040, { clip: 'cry', t: 0.2 })),
      at(-200, -420, icon('ghost', 170)),
      at(200, -460, icon('ghost', 130)),
    ],
    '#3f7a9a',
  );
const ghost = () => [icon('ghost', 220), line(oval(0, -134, 54, 14), GOLD, 9)];

export default pictures(
  {
    'texture/corridor': roadBackdrop(() => corridor(['#ffeec2', '#ffd88a', '#f2bd62'], '#e08a4a')),
    'texture/home': backdrop(home, { w: ROOM_WIDTH }),
    'texture/face': closeUpPicture(face),
    'texture/smoke': piece(smoke),
    'texture/ghost': piece(ghost),
    'texture/roll': piece(() => sized(roll(), 1.1)),
    'texture/tray': piece(tray),
    'texture/drip': piece(() => [at(-104, 290, pole()), at(-16, 4, drip())]),
    'texture/tea': piece(() => [at(-104, 290, pole()), at(-16, 12, icon('bubble-tea', 84))]),
    'texture/wind': piece(() => raised(icon('dashing-away', 130))),
    'texture/pill': piece(() => raised(icon('pill', 110))),
    'texture/meat': piece(() => raised(icon('meat-on-bone', 130))),
    'texture/plaster': piece(() => raised(icon('adhesive-bandage', 110))),
    'texture/scalpel': piece(scalpel),
    ...gatePictures(
      [roll, 'pill', 'mushroom', 'microbe'],
      2,
      {
        1: 'turtle',
        2: 'racing-car',
        3: () => sized(drip(), 1.25),
        4: 'bubble-tea',
        5: () => sized(mask(), 1.5),
        6: 'wind-face',
        7: 'pill',
        8: 'meat-on-bone',
        9: 'adhesive-bandage',
        10: () => sized(roll(), 1.2),
        11: () => sized(scalpel(), 0.9),
        12: () => sized(faceMask(), 1.1),
        14: () => at(0, 46, bust(figure(BARREL), 96)),
        15: () => at(0, 46, bust(figure(SUIT), 96)),
      },
      92,
    ),
  },
  {
    'spine/patient': skeleton(patient(true), { breathe }),
    'spine/home': skeleton(patient(false), { breathe, shake: 'shake' }),
    'spine/man': skeleton(CAST.grandpa, { idle: 'talk', pulled, fail: broken }),
    'spine/wife': skeleton(
      { ...CAST.grandma, stance: 'stand' },
      { idle: 'idle', presses, point: pointsLeft, shiver: 'shiver', win: 'win' },
    ),
    'spine/young': skeleton(
      {
        build: 'lady',
        eyes: '#8a5a3a',
        wear: {
          hair: { style: 'bun', color: '#6a3a32' },
          dress: { color: '#b678e6', trim: '#ffffff', print: 'dots' },
          scarf: CAST.grandma.wear!.scarf,
          shoes: { color: '#5a4a78' },
        },
      },
      { win: 'win' },
    ),
    'spine/flash': flash,
  },
);
