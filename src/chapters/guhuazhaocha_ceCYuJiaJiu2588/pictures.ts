import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { bust, draw, figure, type Person } from '#art/figures/figure';
import { type PuppetPart, puppet } from '#art/figures/props';
import { board, lamp, frame as window } from '#art/furniture';
import { icon, standing } from '#art/icons';
import {
  type Art,
  at,
  beam,
  both,
  box,
  flat,
  floorShadow,
  GOLD,
  glow,
  line,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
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
  plaster,
  pole,
  roll,
  scalpel,
  tray,
} from '../kinds/runner/art/hospital.ts';
import { closeUp, closeUpPicture, flash, gatePictures, roadBackdrop } from '../kinds/runner/art/road.ts';

// ------------------------------------------------------------ places

const studio = () => [
  roomWall('paint', '#ffd3c4'),
  roomFloor('boards', '#dca468'),
  onTablets([
    at(210, 520, window(270, 300, { view: [sky('day', { y: 750 }), bushes(740, '#6cc25a')] })),
    at(560, 380, board('瑜伽馆', 250, 100, { color: '#b678e6' })),
    at(560, 690, [
      shape(rect(-92, -220, 184, 224, 18), '#ffffff', { depth: 8 }),
      flat(rect(-78, -206, 156, 196, 10), '#cfeaff'),
    ]),
    at(375, TOP, lamp(120, CEILING + 40 - TOP)),
    at(70, 800, standing('potted-plant', 150)),
    at(690, 800, standing('lotus', 90)),
    at(375, 1010, [flat(oval(0, 0, 320, 52), '#b678e6'), flat(oval(0, -4, 290, 42), '#c99af0')]),
    at(210, FLOOR, beam(230, 420)),
  ]),
  vignette('#c08a8a', { w: ROOM_WIDTH }),
];
const theatre = () => [
  roomWall('paint', '#7a4fd0', { y: 880 }),
  flat(rect(0, 880, ROOM_WIDTH, 620), '#4d2f9a'),
  onTablets([
    at(375, 520, ring(16, flat('M0 0L-46 -900L46 -900Z', '#ffffff', 0.07))),
    at(375, 420, board('瑜伽女王', 420, 130, { color: '#e8453c' })),
    at(375, 1020, [
      flat(oval(0, 26, 260, 70), '#8a5a1a'),
      shape(oval(0, 0, 260, 66), GOLD, { depth: 14 }),
      flat(oval(0, -8, 220, 48), '#ffe89a'),
    ]),
    times(14, (i) =>
      at(40 + ((i * 211) % 680), 190 + ((i * 137) % 600), icon(i % 2 ? 'glowing-star' : 'party-popper', 46)),
    ),
    at(375, 880, glow(330, { color: '#ffe0a0', strength: 0.55 })),
  ]),
];

// ------------------------------------------------------------ the patient, from above or upright

const WOMAN: Person = {
  ...CAST.lady09,
  stance: 'stand',
  wear: {
    hair: CAST.lady09.wear!.hair,
    trousers: { color: '#8a6fe0' },
    singlet: { color: '#ff9ec0' },
    shoes: CAST.lady09.wear!.shoes,
  },
};
const HAIR = WOMAN.wear!.hair;
const PATIENT: Person = {
  ...WOMAN,
  wear: { hair: HAIR, trousers: { color: '#9fd6ee' }, singlet: { color: '#cfefff' } },
};
const QUEEN: Person = {
  ...WOMAN,
  wear: {
    hair: HAIR,
    trousers: { color: '#7a3fd0', trim: GOLD },
    singlet: { color: '#ffc83d' },
    tiara: { color: GOLD },
    cape: { color: '#e8308a' },
    pearls: {},
    shoes: { color: GOLD },
  },
};
const BARREL: Person = { ...WOMAN, wear: { hair: HAIR, barrel: {}, shoes: { color: '#8a5a3a' } } };

const KNEES: Clip = {
  ...LAID,
  bones: {
    legL: { rotation: [0, 34], scaleY: [0, 0.8] },
    shinL: { rotation: [0, -52] },
    legR: { rotation: [0, -34], scaleY: [0, 0.8] },
    shinR: { rotation: [0, 52] },
  },
};
const SEATED: Clip = { ...LAID, bones: { ...CLIPS.sit.bones, ...LAID.bones }, slots: {} };
const UPRIGHT: Clip = { ...LAID, slots: {} };

const ARM = ['armL', 'foreL', 'handL'];
const LEGS = ['legL', 'legR', 'shinL', 'shinR'];
const WRAPS: Record<string, Art> = {
  chushi: '',
  jiaban: [
    box(-14, -6, 9, 44, '#d59a5b', { r: 3, depth: 3 }),
    box(6, -6, 9, 44, '#d59a5b', { r: 3, depth: 3 }),
    line('M-15 4H15M-15 26H15', '#ffffff', 7),
  ],
  dai: [shape(rect(-11, -6, 22, 42, 9), '#ffffff', { depth: 4 }), line('M-10 4L10 10M-10 16L10 22', '#d8dcea', 3)],
  jiezhi: plaster(),
};
const effects: Record<string, string> = { baimo: 'dizzy', han: 'sweat' };

/** Body, the arm in all its states and what pain looks like, for one pose. */
function poseParts(pose: string, clip: Clip, place: (art: Art) => Art): Record<string, PuppetPart> {
  const only = (who: Person, bones: string[], wrap: Art = '') => {
    const doll = figure(who);
    if (wrap) attach(doll, 'wrap', wrap, { on: 'foreL', alpha: 1 });
    return draw(doll, { clip, only: ({ bone }) => bones.includes(bone) || bone === 'wrap' });
  };
  const arm = (wrap: Art) => only(PATIENT, ARM, wrap);
  const fx = (picture: string) =>
    draw(figure(PATIENT), {
      clip: { ...clip, slots: { fx: { picture: [0, picture], alpha: [0, 1] } } },
      only: ({ name }) => name === 'fx',
    });
  return {
    ...Object.fromEntries(
      Object.entries(WRAPS).map(([name, wrap]) => [`${pose}_${name}`, { art: place(arm(wrap)), alpha: 0 }]),
    ),
    ...Object.fromEntries(
      Object.entries(effects).map(([name, picture]) => [`${pose}_${name}`, { art: place(fx(picture)), alpha: 0 }]),
    ),
  };
}
const without = (who: Person, clip: Clip, bones: string[]) =>
  draw(figure(who), { clip, only: ({ bone, name }) => !bones.includes(bone) && name !== 'shadow' });
const legs = (clip: Clip) => draw(figure(PATIENT), { clip, only: ({ bone }) => LEGS.includes(bone) });

const stretcher = () => [
  line('M-76 -340V30M76 -340V30', '#a8693a', 14),
  box(-74, -310, 148, 310, '#c8b48a', { r: 6 }),
  [-40, 36].map((x, i) =>
    at(x, -90 - i * 120, [
      shape(rect(-17, -15, 34, 30, 4), '#8a9a5a', { depth: 3 }),
      line('M-15 -11L15 11', '#f3e9c9', 3),
    ]),
  ),
];
const mat = () => [
  box(-84, -330, 168, 350, '#2fb5a8', { r: 18 }),
  flat(rect(-72, -318, 144, 326, 12), '#5fd0c4'),
  at(0, -30, icon('lotus', 60)),
];
const sized = (art: Art, scale: number) => at(0, 0, art, { scale });
const patient = () =>
  puppet({
    yujiadian2: { art: mat() },
    danjia: { art: stretcher(), alpha: 0 },
    chuang: { art: bed(), alpha: 0 },
    shou: { art: hands() },
    pa_tui1: { art: legs(LAID) },
    pa_tui2: { art: legs(KNEES), alpha: 0 },
    pa_body: { art: without(PATIENT, LAID, [...ARM, ...LEGS]) },
    ...poseParts('pa', LAID, (art) => art),
    pa_biao: {
      art: draw(figure(PATIENT), {
        clip: { ...LAID, slots: { fx: { picture: [0, 'tears'], alpha: [0, 1] } } },
        only: ({ name }) => name === 'fx',
      }),
    },
    zuo_body: { art: at(0, -60, without(PATIENT, SEATED, ARM)), alpha: 0 },
    ...poseParts('zuo', SEATED, (art) => at(0, -60, art)),
    zhan_shadow: { art: floorShadow(170), alpha: 0, on: 'root' },
    zhan_body1: { art: sized(without(PATIENT, UPRIGHT, ARM), 1.25), alpha: 0 },
    zhan_body2: { art: sized(without(QUEEN, UPRIGHT, ARM), 1.25), alpha: 0 },
    zhan_body3: { art: sized(without(BARREL, UPRIGHT, ARM), 1.25), alpha: 0 },
    ...poseParts('zhan', UPRIGHT, (art) => sized(art, 1.25)),
    nv_gan: { art: pole(), alpha: 0 },
    nv_5: { art: at(88, -286, drip()), alpha: 0 },
    nv_6: { art: at(88, -290, icon('cup-with-straw', 80), { rotate: 180 }), alpha: 0 },
    nv_9: {
      art: at(0, -196, [shape(oval(0, 0, 26, 22), '#9fe8d8', { depth: 6 }), line('M20 10Q70 40 110 10', '#8fd0c8', 6)]),
      alpha: 0,
    },
    nv_11: {
      art: at(0, -212, [
        shape(oval(0, 0, 50, 46), '#ffffff', { depth: 5 }),
        both(flat(oval(20, -8, 10, 6), '#6b4a5a')),
        flat(oval(0, 20, 12, 5), '#e8566a'),
      ]),
      alpha: 0,
    },
    youling2: {
      art: at(0, -170, [
        flat(oval(0, 0, 150), '#ffffff', 0.25),
        icon('ghost', 210),
        line(oval(0, -128, 52, 14), GOLD, 9),
      ]),
      alpha: 0,
    },
  });

// ------------------------------------------------------------ the lesson

const hurt = () => {
  const doll = figure(WOMAN);
  return attach(doll, 'plaster', plaster(), { on: 'foreL' });
};
const flatOut: Clip = {
  time: 1.2,
  loop: true,
  bones: {
    whole: { rotation: [0, 88, 0.6, 91, 1.2, 88], x: [0, -180], y: [0, -40] },
    armL: { rotation: [0, 70] },
    armR: { rotation: [0, -70] },
    legL: { rotation: [0, 30] },
  },
  slots: {
    eyes: { picture: [0, 'pain'] },
    mouth: { picture: [0, 'cry'] },
    fx: { picture: [0, 'dizzy'], alpha: [0, 1] },
  },
};
const TUG = 0.6;
const pulled: Clip = {
  time: TUG,
  loop: true,
  bones: {
    whole: { rotation: [0, -4, TUG / 2, -13, TUG, -4], scaleX: [0, 1, TUG / 2, 1.05, TUG, 1] },
    armL: { rotation: [0, 92, TUG / 2, 98, TUG, 92], scaleY: [0, 1.05, TUG / 2, 1.3, TUG, 1.05] },
    foreL: { rotation: [0, 2] },
    armR: { rotation: [0, -60] },
    foreR: { rotation: [0, -50] },
    legR: { rotation: [0, -16] },
  },
  slots: CLIPS.shiver.slots,
};
/** Both hands at her wrist, all his weight on the back foot. */
const pulls: Clip = {
  time: TUG,
  loop: true,
  bones: {
    whole: { rotation: [0, -4, TUG / 2, -15, TUG, -4], x: [0, 8, TUG / 2, -6, TUG, 8] },
    armR: { rotation: [0, -84] },
    foreR: { rotation: [0, -4] },
    armL: { rotation: [0, -66] },
    foreL: { rotation: [0, -30] },
    legL: { rotation: [0, 18] },
    face: { x: [0, 6] },
  },
  slots: { eyes: { picture: [0, 'pain'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'teeth'] } },
};
const COACH: Person = {
  ...CAST.boss06,
  holds: undefined,
  wear: {
    trousers: { color: '#33437f', trim: '#ffffff' },
    singlet: { color: '#e8453c' },
    moustache: CAST.boss06.wear!.moustache,
    shoes: { color: '#ffffff', trim: '#e8453c' },
  },
};
const coach = () =>
  attach(
    figure(COACH),
    'whistle',
    [
      line('M-26 -34Q-16 0 0 10Q16 0 26 -34', '#ffc83d', 4),
      at(0, 18, [
        shape(rect(-2, -10, 24, 10, 4), '#d8e2f0', { depth: 3 }),
        shape(oval(0, 0, 11), '#d8e2f0', { depth: 4 }),
        flat(oval(0, 0, 4), '#5a6488'),
      ]),
    ],
    { on: 'torso', y: -62, alpha: 1 },
  );

const ghostFace = () =>
  closeUp(
    [
      at(0, 820, bust(figure(PATIENT), 1060, { clip: 'cry', t: 0.2 })),
      at(220, -470, icon('ghost', 230)),
      at(-230, -500, icon('ghost', 150)),
    ],
    '#5a49b8',
  );
const splint = () => [
  box(-30, -50, 20, 100, '#d59a5b', { r: 6 }),
  box(10, -50, 20, 100, '#d59a5b', { r: 6 }),
  line('M-32 -24H32M-32 24H32', '#ffffff', 14),
];
export default pictures(
  {
    'texture/corridor': roadBackdrop(() => corridor()),
    'texture/studio': backdrop(studio, { w: ROOM_WIDTH }),
    'texture/theatre': backdrop(theatre, { w: ROOM_WIDTH }),
    'texture/face': closeUpPicture(ghostFace),
    'texture/splint': piece(splint),
    'texture/scalpel': piece(scalpel),
    'texture/tray': piece(tray),
    'texture/syringe': piece(() => raised(icon('syringe', 130))),
    'texture/pill': piece(() => raised(icon('pill', 110))),
    'texture/drumstick': piece(() => raised(icon('poultry-leg', 130))),
    ...gatePictures(
      [roll, 'pill', 'mushroom', 'microbe'],
      2,
      {
        1: 'bed',
        2: () => sized(at(0, 160, stretcher()), 0.3),
        3: 'turtle',
        4: 'rocket',
        5: () => sized(drip(), 1.25),
        6: 'cup-with-straw',
        7: () => sized(splint(), 0.95),
        8: () => sized(roll(), 1.2),
        9: () => sized(mask(), 1.5),
        10: 'wind-face',
        11: 'syringe',
        12: () => sized(faceMask(), 1.1),
        13: 'pill',
        14: 'poultry-leg',
        15: () => at(0, 46, bust(figure(QUEEN), 96)),
        16: () => at(0, 46, bust(figure(BARREL), 96)),
      },
      92,
    ),
  },
  {
    'spine/girl': skeleton(patient, {
      idle: {
        time: 1.6,
        loop: true,
        bones: { whole: { scaleX: [0, 1, 0.8, 1.012, 1.6, 1], scaleY: [0, 1, 0.8, 1.012, 1.6, 1] } },
      },
      // from foot to foot, as if the floor were hers again
      stand: {
        time: 0.8,
        loop: true,
        bones: {
          whole: { rotation: [0, -5, 0.4, 5, 0.8, -5], y: [0, 0, 0.2, -10, 0.4, 0, 0.6, -10, 0.8, 0] },
          zhan_shadow: { scaleX: [0, 1, 0.2, 0.88, 0.4, 1, 0.6, 0.88, 0.8, 1] },
        },
      },
    }),
    'spine/woman': skeleton(hurt, { idle0: 'talk', idle1: pulled, idle2: 'fail', idle3: flatOut, ku: 'cry' }),
    'spine/coach': skeleton(coach, { idle0: 'idle', idle1: pulls, idle2: 'win', idle3: 'shiver' }),
    'spine/flash': flash,
  },
);
