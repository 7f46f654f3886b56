// Heads of animals and monsters. They wear the same eyes, brows and mouths as people.
import { type Art, both, flat, light, line, mirrored, mix, outline, oval, shape } from '../paint.ts';
import { cheeks, JAWS } from './head.ts';

type Ears = (color: string, inner: string) => Art;
const roundEars =
  (x: number, y: number, r: number): Ears =>
  (color, inner) => [shape(oval(x, y, r), color), shape(oval(x + 1, y + 2, r * 0.6), inner, { depth: 4 })];
const longEars =
  (outer: string, middle: string): Ears =>
  (color, inner) => [shape(outline(outer), color), shape(outline(middle), inner, { depth: 4 })];
const EARS = {
  round: roundEars(48, -98, 23),
  big: roundEars(56, -102, 34),
  point: longEars('14,-98! 46,-142! 64,-62!', '30,-102! 45,-126! 54,-84!'),
  long: longEars('14,-96 18,-150 34,-180 48,-150 42,-92', '24,-100 27,-146 34,-164 40,-146 36,-98'),
  side: longEars('48,-82 76,-92 90,-74 70,-58 52,-62', '62,-77 76,-82 80,-74 70,-68 63,-70'),
  flop: ((_, inner) => shape(outline('36,-108 64,-102 80,-64 72,-26 58,-30 50,-70'), inner)) as Ears,
  fin: longEars(
    '46,-70! 84,-104! 78,-78 98,-70! 80,-56 90,-34! 50,-40!',
    '58,-66! 80,-90! 72,-68 86,-66! 72,-56! 60,-52!',
  ),
};

interface Features {
  color: string;
  ears?: keyof typeof EARS;
  earColor?: string;
  inner?: string;
  whiskers?: boolean;
  muzzle?: boolean;
  snout?: boolean;
  horns?: boolean;
  fangs?: boolean;
  /** Markings, each with its colour. */
  patch?: string;
  rings?: string;
  jowls?: string;
  stripes?: string;
  crest?: string;
}
const FEATURES = {
  cat: { color: '#ffab4a', ears: 'point', whiskers: true },
  dog: { color: '#e0a56b', ears: 'flop', inner: '#8a5a3c', muzzle: true },
  bear: { color: '#a8693f', ears: 'round', muzzle: true },
  rabbit: { color: '#f3ecf8', ears: 'long', whiskers: true },
  mouse: { color: '#b4b0cc', ears: 'big', whiskers: true },
  pig: { color: '#ff9fb4', ears: 'point', snout: true },
  cow: { color: '#fbf7ff', ears: 'side', horns: true, patch: '#4a3f5c', snout: true },
  panda: { color: '#fbf7ff', ears: 'round', inner: '#3c3350', earColor: '#3c3350', rings: '#3c3350' },
  tiger: { color: '#ff9a3c', ears: 'round', muzzle: true, stripes: '#4a2f3c' },
  fox: { color: '#ff7f3f', ears: 'point', jowls: '#fff3e4' },
  fish: { color: '#3fb8c8', ears: 'fin', inner: '#ffd23d', jowls: '#fff3c8', crest: '#ff8a3c' },
  ogre: { color: '#7cc46a', ears: 'side', horns: true, fangs: true },
  devil: { color: '#e8504f', ears: 'point', horns: true, fangs: true },
  ghost: { color: '#eeeaff' },
} satisfies Record<string, Features>;
export type Beast = keyof typeof FEATURES;
export const beastColor = (kind: Beast) => FEATURES[kind].color;

/** A snout with nostrils, or a small nose on its muzzle. */
function noseOf({ snout, muzzle, ears, fangs, crest }: Features, color: string, inner: string): Art {
  if (snout) return [shape(oval(0, -28, 21, 14), inner, { depth: 6 }), both(flat(oval(7, -28, 3, 5), '#8e3a5c'))];
  const hasNose = ears && !fangs && !crest;
  return [
    muzzle && shape(oval(0, -17, 29, 20), light(color, 0.75), { depth: 6, shade: 0.25 }),
    hasNose && shape(outline('-8,-34 8,-34 0,-25'), muzzle ? '#4a2f3c' : '#ff6f8e', { depth: 3 }),
  ];
}

export function beastHead(kind: Beast, color: string): Art {
  const k: Features = FEATURES[kind];
  const inner = k.inner ?? mix(color, '#ff7f9a', 0.5);
  const marks = [
    k.patch && flat(outline('14,-112 60,-104 62,-40 30,-22 10,-50'), k.patch),
    k.rings && both(flat(outline('10,-58 26,-70 44,-56 44,-32 28,-26 12,-38'), k.rings)),
    k.jowls && both(flat(outline('0,-28! 26,-24 62,-48! 60,10! 0,10!'), k.jowls)),
    k.stripes && [
      line('M0 -110V-84M-16 -110L-12 -92M16 -110L12 -92', k.stripes, 7),
      both(line('M62 -50L48 -47M62 -34L49 -34M58 -20L48 -22', k.stripes, 6)),
    ],
  ];
  return [
    k.crest && shape(outline('-26,-100! -20,-136! -4,-126 8,-150! 18,-126 34,-132! 30,-98!'), k.crest),
    k.ears && both(EARS[k.ears](k.earColor ?? color, inner)),
    k.horns && both(shape(outline('20,-100 24,-124 44,-140! 42,-112 38,-94'), '#ffe0a0', { depth: 5 })),
    shape(mirrored(JAWS.wide), color, { depth: 14, shade: 0.45, over: [marks, cheeks(-24)] }),
    noseOf(k, color, inner),
    k.whiskers && both(line('M40 -26L66 -31M40 -19L66 -17', '#ffffff', 2.5, 0.9)),
    k.fangs && both(flat(outline('11,-14! 18,-15! 14,-25!'), '#ffffff')),
  ];
}
