// Things worn on the head and in the face, drawn in head space (see head.ts).
import { icon } from '../icons.ts';
import {
  type Art,
  at,
  blurred,
  both,
  dark,
  flat,
  GOLD,
  light,
  line,
  mirrored,
  outline,
  oval,
  ring,
  shape,
  times,
} from '../paint.ts';
import { type Layer, type Part, part } from './body.ts';
import type { Garment } from './clothes.ts';

const on = (layer: Layer, art: Art): Part[] => [
  part('main', layer === 'face' || layer === 'brows' ? 'face' : 'head', layer, art),
];

const blossom = (x: number, y: number, scale: number, color: string) =>
  at(x, y, [ring(5, shape(oval(0, -7, 6), color, { depth: 3 })), shape(oval(0, 0, 4.5), GOLD, { depth: 2 })], {
    scale,
  });
const dome = (color: string, low = -74, over?: Art) =>
  shape(mirrored(`0,-136 44,-127 70,-96 71,${low}! 0,${low - 14}`), color, { depth: 10, over });
/** Hanging gold chain with a bead, for hairpins and crowns. */
const tassel = (x: number, y: number, long: number, color = '#ff5f6e') => [
  line(`M${x} ${y}v${long}`, GOLD, 2.5),
  shape(oval(x, y + long, 4, 5), color, { depth: 2, shine: 1 }),
];
const gem = (x: number, y: number, r: number, color: string) =>
  shape(oval(x, y, r, r * 1.15), color, { depth: 3, shine: 1 });

/** Hats that press the hair down. */
export const FULL_HATS: string[] = [
  'cap',
  'helmet',
  'chef',
  'police',
  'straw',
  'tophat',
  'beanie',
  'wizard',
  'headscarf',
  'towel',
  'beret',
  'skullcap',
  'crayon',
  'bucket',
];

export const HEADWEAR = {
  // ---- face
  glasses: (_, { color = '#4a3a5a', inner = '#ffffff' }) =>
    on('brows', [
      both([
        flat(oval(25, -45, 18, 17), inner, 0.28),
        line(oval(25, -45, 18, 17), color, 4),
        line('M43 -48L56 -52', color, 4),
      ]),
      line('M-7 -47Q0 -52 7 -47', color, 4),
    ]),
  shades: (_, { color = '#2c2438' }) =>
    on('brows', [
      both([
        shape(outline('5,-58 40,-59 44,-46 30,-32 12,-36'), color, {
          depth: 5,
          shine: 0.3,
          over: line('M14 -52L24 -42', '#ffffff', 5, 0.25),
        }),
        line('M42 -54L57 -55', color, 4),
      ]),
      line('M-8 -54H8', color, 5),
    ]),
  mask: (_, { color = '#e8453c' }) =>
    on(
      'face',
      shape(mirrored('0,-64 30,-72 60,-60! 54,-36 30,-28 8,-36 0,-40'), color, {
        depth: 5,
        over: both(flat(oval(25, -47, 16, 15), '#ffffff')),
      }),
    ),
  beard: (b, { color = '#5a3a2b' }) =>
    on('face', [
      shape(mirrored('0,-25 14,-23 38,-28 57,-46! 53,-10 30,14 0,20'), color),
      flat(oval(0, -12.5, 16, 8.5), b.skin),
    ]),
  goatee: (_, { color = '#5a3a2b' }) => on('face', shape(mirrored('0,-4 11,-3 10,14 0,34!'), color, { depth: 5 })),
  moustache: (_, { color = '#5a3a2b' }) =>
    on('face', both(shape(outline('0,-25 16,-24 32,-15 36,-20! 28,-9 10,-13 0,-17'), color, { depth: 4 }))),
  clownface: () => [
    ...on('face', [
      both(shape(oval(25, -47, 19, 25), '#4aa8ff', { depth: 4, shade: 0.2 })),
      shape(oval(0, -12, 25, 15), '#ff5a6e', { depth: 4, shade: 0.2 }),
      flat(oval(0, -12, 19, 10.5), '#ffffff'),
    ]),
    part('nose', 'face', 'brows', shape(oval(0, -32, 11), '#ff3b4e', { depth: 6, shine: 0.9 })),
  ],
  beautyspot: () => on('face', flat(oval(17, -13, 2.4), '#5a2a2e')),
  mud: (_, { color = '#7a5a44' }) =>
    on('face', [
      flat(outline('26,-22 40,-28 48,-18 38,-12 30,-13'), color, 0.75),
      flat(outline('-46,-76 -30,-82 -26,-74 -38,-68'), color, 0.7),
      flat(outline('-40,-16 -30,-20 -27,-13 -36,-9'), color, 0.6),
      flat(oval(14, -84, 4, 3), color, 0.6),
    ]),

  // ---- jewellery and flowers
  earrings: (_, { color = GOLD }) =>
    on(
      'hair',
      both([
        shape(oval(57, -24, 4.5), color, { depth: 3 }),
        shape(oval(57, -14, 3.2, 5), light(color, 0.4), { depth: 2 }),
      ]),
    ),
  tiara: (_, { color = GOLD, inner = '#ff5f9e' }) =>
    on('hat', [
      shape(mirrored('0,-146! 9,-122! 24,-134! 29,-114! 45,-118! 44,-98! 0,-110'), color, { depth: 4 }),
      gem(0, -122, 5, inner),
      both(gem(23, -115, 3.6, '#6fd3ff')),
    ]),
  crown: () => on('hat', at(0, -134, icon('crown', 86))),
  /** Pair of golden hairpins with hanging beads. */
  hairpins: (_, { color = GOLD, inner = '#ff5f6e' }) =>
    on(
      'hat',
      both([
        line('M40 -112L78 -132', color, 5),
        blossom(50, -116, 1, light(inner, 0.3)),
        tassel(74, -130, 26, inner),
        tassel(64, -124, 16, inner),
      ]),
    ),
  phoenix: (_, { color = GOLD, inner = '#e8324a' }) =>
    on('hat', [
      both([
        shape(outline('8,-118! 30,-160 62,-168! 52,-146 78,-142! 58,-126 66,-110! 40,-104!'), color, { depth: 5 }),
        tassel(64, -112, 34, inner),
        tassel(54, -108, 22, inner),
      ]),
      shape(mirrored('0,-176! 10,-150 26,-140! 34,-112! 0,-104'), color, { depth: 5 }),
      gem(0, -136, 8, inner),
      both(gem(20, -120, 5, '#3fd0c0')),
      gem(0, -114, 4, '#ffffff'),
    ]),
  bow: (_, { color = '#ff5f7e' }) =>
    on(
      'hat',
      at(
        40,
        -112,
        [
          both(shape(outline('0,0 24,-15 28,2 22,15'), color, { depth: 5 })),
          shape(oval(0, 0, 7, 8), light(color, 0.2), { depth: 3 }),
        ],
        { rotate: 14 },
      ),
    ),
  hairband: (_, { color = '#ff5f7e' }) =>
    on('hat', shape(mirrored('0,-128 42,-118 68,-84 62,-74 38,-104 0,-113'), color, { depth: 5 })),
  flower: (_, { color = '#ff5f7e' }) => on('hat', blossom(46, -100, 2, color)),
  flowers: (_, { color = '#ff8fb0' }) =>
    on('hat', [
      [
        [-40, -102],
        [40, -102],
      ].map(([x, y]) => blossom(x, y, 1, color)),
      [-21, 21].map((x) => blossom(x, -114, 1.1, '#ffffff')),
      blossom(0, -118, 1.3, color),
    ]),
  headphones: (_, { color = '#ff5f7e' }) =>
    on('hat', [
      line('M-66 -58C-84 -150 84 -150 66 -58', color, 10),
      both([shape(oval(66, -48, 13, 20), color), shape(oval(72, -48, 6, 12), light(color, 0.5), { depth: 3 })]),
    ]),

  // ---- hats
  goggles: (_, { color = '#5a4a78', inner = '#6fd3ff' }) =>
    on('hat', [
      line('M-66 -84Q0 -112 66 -84', color, 9),
      both([
        shape(oval(23, -100, 22, 17), color, { depth: 5 }),
        shape(oval(23, -100, 15, 11), inner, { depth: 4, over: line('M14 -104L22 -96', '#ffffff', 4, 0.7) }),
      ]),
    ]),
  cap: (_, { color = '#3f8cff', sign }) =>
    on('hat', [
      dome(color, -82, line('M0 -136V-80M-34 -128Q-24 -104 -26 -80M34 -128Q24 -104 26 -80', dark(color), 2, 0.4)),
      shape(oval(0, -136, 6, 4), light(color, 0.4), { depth: 2 }),
      shape(mirrored('0,-98 46,-94 66,-76 50,-70 0,-78'), dark(color, 0.09), { depth: 6 }),
      sign && [flat(oval(0, -112, 12), '#ffffff'), at(0, -112, icon(sign, 18))],
    ]),
  /** For building sites; with a plume (trim) for knights. */
  helmet: (_, { color = '#ffc21f', trim }) =>
    on('hat', [
      trim && shape(outline('-4,-138! -20,-176 8,-196 44,-178 60,-150 34,-160 10,-150'), trim),
      dome(color, -82),
      shape(mirrored('0,-143 12,-141 13,-96! 0,-94'), light(color, 0.2), { depth: 4 }),
      shape(mirrored('0,-94 62,-92 78,-80 60,-74 0,-80'), color, { depth: 5 }),
    ]),
  chef: (_, { color = '#ffffff' }) =>
    on('hat', [
      shape(mirrored('0,-186 24,-188 40,-176 64,-172 70,-150 54,-134 52,-118! 0,-116'), color, {
        depth: 10,
        over: line('M-18 -122V-148M18 -122V-148', '#b9aede', 3, 0.6),
      }),
      shape(mirrored('0,-122 56,-120! 60,-92! 0,-98'), color, { depth: 6 }),
    ]),
  police: (_, { color = '#33437f' }) =>
    on('hat', [
      shape(mirrored('0,-152 40,-150 82,-128 64,-104 0,-106'), color),
      shape(mirrored('0,-112 62,-110! 63,-90! 0,-96'), dark(color, 0.22), { depth: 4 }),
      shape(mirrored('0,-96 46,-92 58,-78 0,-76'), '#2a2440', { depth: 5 }),
      shape(oval(0, -126, 9, 10), GOLD, { depth: 4 }),
    ]),
  /** Small round cap, tilted: cabin crew, bellboys. */
  pillbox: (_, { color = '#33437f', trim = GOLD }) =>
    on(
      'hat',
      at(
        14,
        -124,
        shape(mirrored('0,-20 30,-19 36,-10! 38,10! 0,18'), color, {
          depth: 6,
          over: [line('M-50 8Q0 18 50 8', trim, 6), flat(oval(0, -3, 6), trim)],
        }),
        { rotate: 9 },
      ),
    ),
  /** Black silk cap of a scholar. */
  skullcap: (_, { color = '#3a3450', trim = '#e8453c' }) =>
    on('hat', [
      dome(color, -88, line('M0 -136V-88M-36 -128Q-30 -106 -32 -88M36 -128Q30 -106 32 -88', light(color), 2, 0.5)),
      line('M-70 -88Q0 -104 70 -88', light(color, 0.15), 9),
      shape(oval(0, -139, 8), trim, { depth: 4 }),
      gem(0, -100, 5, '#6fd0a8'),
    ]),
  beret: (_, { color = '#e8453c' }) =>
    on('hat', [
      shape(outline('-62,-92 -80,-112 -50,-142 10,-150 66,-130 74,-102 50,-94 0,-104'), color, { depth: 10 }),
      line('M4 -148l4 -12', dark(color), 6),
      shape(mirrored('0,-108 48,-100 64,-86! 0,-96'), dark(color, 0.15), { depth: 3 }),
    ]),
  straw: (_, { color = '#f2c766', trim = '#ff6b5e' }) =>
    on('hat', [
      shape(oval(0, -92, 98, 22), color),
      shape(mirrored('0,-146 36,-142 56,-118 58,-94! 0,-86'), color, { over: line('M-80 -98Q0 -86 80 -98', trim, 13) }),
    ]),
  tophat: (_, { color = '#3a3050', trim = '#ff5a5f' }) =>
    on('hat', [
      shape(oval(0, -104, 78, 13), color, { depth: 6 }),
      shape(mirrored('0,-190 50,-188! 46,-140 49,-106! 0,-100'), color, {
        depth: 9,
        shine: 0.35,
        over: line('M-70 -116Q0 -106 70 -116', trim, 13),
      }),
    ]),
  beanie: (_, { color = '#ff8a5c' }) =>
    on('hat', [
      shape(oval(0, -142, 14), '#ffffff', { depth: 6 }),
      dome(color, -90),
      shape(mirrored('0,-104 60,-100 72,-88 66,-74 0,-82'), light(color, 0.35), {
        depth: 6,
        over: times(14, (i) => line(`M${-65 + i * 10} -108V-70`, dark(color, 0.22), 2, 0.3)),
      }),
    ]),
  wizard: (_, { color = '#5a4fd0', trim = GOLD }) =>
    on('hat', [
      shape(oval(0, -94, 92, 19), color, { depth: 7 }),
      shape(outline('-54,-98! -30,-150 20,-206! 34,-150 54,-98! 0,-88'), color, {
        depth: 9,
        over: [line('M-70 -108Q0 -96 70 -108', trim, 10), at(6, -140, icon('star', 23))],
      }),
    ]),
  headscarf: (_, { color = '#ff7f6b' }) =>
    on(
      'hat',
      shape(mirrored('0,-130 46,-121 70,-86 66,-58! 46,-82 0,-94'), color, {
        over: [-44, -20, 6, 32, 54].map((x, i) => flat(oval(x, i % 2 ? -106 : -92, 3.5), '#ffffff')),
      }),
    ),
  /** Towel wound round wet hair. */
  towel: (_, { color = '#ffffff', trim = '#8fd0f5' }) =>
    on('hat', [
      shape(outline('-66,-76! -76,-104 -56,-140 -16,-172 30,-168 62,-140 76,-106 66,-76! 0,-92'), color, {
        depth: 12,
        over: [
          line('M-60 -98C-20 -150 30 -150 56 -160', trim, 5, 0.8),
          line('M-70 -84C-10 -120 40 -118 74 -128', trim, 5, 0.8),
        ],
      }),
      shape(oval(10, -104, 13, 17), color, { depth: 5 }),
    ]),
  veil: (_, { color = '#ffffff', long = 0.5 }) => {
    const low = long * 300;
    const creases = blurred(
      [-70, -35, 35, 70].map((x) => line(`M${x * 0.6} -90Q${x} 0 ${x * 1.25} ${low}`, '#b9a8e8', 5, 0.5)),
      2,
    );
    const cloth = shape(mirrored(`0,-130 52,-118 80,-70 92,10 112,${low - 14} 90,${low} 0,${low + 8}`), color, {
      depth: 10,
      shade: 0.25,
      over: creases,
    });
    return [
      part('back', 'head', 'back', at(0, 0, cloth, { alpha: 0.72 })),
      part('band', 'head', 'hat', shape(mirrored('0,-128 40,-120 66,-92 62,-82 38,-106 0,-114'), color, { depth: 5 })),
    ];
  },

  // ---- comic headgear
  /** The emperor's flat crown with strings of beads. */
  mian: (_, { color = '#2f2a45', trim = GOLD }) =>
    on('hat', [
      dome(color, -92, line('M-80 -100Q0 -88 80 -100', trim, 10)),
      [-54, -36, -18, 0, 18, 36, 54].map((x) => [
        line(`M${x} -138V-104`, trim, 2),
        [-128, -116, -104].map((y, i) => gem(x, y, 3.6, ['#ff5f6e', '#ffffff', '#3fd0c0'][i])),
      ]),
      shape('M-72 -150H72L62 -134H-62Z', trim, { depth: 5 }),
      shape('M-78 -160H78V-148H-78Z', color, { depth: 4 }),
    ]),
  /** A wax crayon, point upwards. */
  crayon: (_, { color = '#ff5a4f' }) =>
    on('hat', [
      shape(mirrored('0,-214! 9,-212 14,-200 40,-170! 46,-160! 0,-152'), color, { depth: 9 }),
      shape(mirrored('0,-166 56,-162! 62,-84! 0,-98'), light(color, 0.25), {
        depth: 10,
        over: [
          line('M-80 -152q80 12 160 0M-80 -104q80 14 160 0', '#3a2a3f', 6),
          line('M-60 -128q10 -14 20 0t20 0t20 0t20 0t20 0t20 0', '#3a2a3f', 5),
        ],
      }),
    ]),
  /** Bucket over the whole head; the eyes look out of it. */
  bucket: (_, { color = '#8fa3c8', trim = '#6f7fa8' }) => [
    part('main', 'head', 'face', [
      shape(mirrored('0,-146 50,-144! 74,10! 0,18'), color, {
        depth: 14,
        shine: 0.9,
        over: [
          line('M-90 -128q90 16 180 0M-90 -4q90 18 180 0', trim, 7),
          line('M-34 -120L-44 -20', '#ffffff', 8, 0.35),
        ],
      }),
      both(flat(oval(25, -46, 21, 19), '#2c2440')),
      line('M-62 -120C-90 -190 90 -190 62 -120', trim, 6),
    ]),
  ],
  /** The bottle of a water dispenser, upside down. */
  bottle: (_, { color = '#6cc8ff' }) =>
    on('hat', [
      shape(mirrored('0,-236 40,-234 50,-222 50,-150 40,-134 20,-124! 20,-108! 0,-106'), color, {
        depth: 12,
        shine: 1,
        over: [
          flat('M-60 -196q30 -10 60 0t60 0V-100H-60Z', '#2f9ff0', 0.55),
          line('M-34 -220V-150', '#ffffff', 7, 0.6),
          both(flat(oval(14, -170, 5), '#ffffff', 0.6)),
        ],
      }),
      shape(mirrored('0,-118 34,-116! 40,-96! 0,-102'), '#ffffff', { depth: 5 }),
    ]),
  gourd: (_, { color = '#ffb03d' }) =>
    on('hat', [
      line('M4 -214q2 -16 18 -18', '#5fae4a', 7),
      shape(outline('20,-218 54,-236 62,-212 40,-204'), '#6cc25a', { depth: 5 }),
      shape(mirrored('0,-216 22,-206 28,-184 22,-168 48,-150 62,-118 58,-94! 0,-104'), color, { depth: 12 }),
    ]),
  /** Soap bubble round the head. */
  bubble: (_, { color = '#8fdcff' }) => [
    part('back', 'head', 'back', flat(oval(0, -58, 98), color, 0.35)),
    part('main', 'head', 'hat', [
      line(oval(0, -58, 98), '#ffffff', 4, 0.8),
      line('M-78 -92C-68 -124 -44 -142 -16 -146', '#ffffff', 9, 0.9),
      line('M70 -14C62 4 48 16 34 22', '#ffb0e8', 6, 0.8),
    ]),
  ],
} satisfies Record<string, Garment>;
