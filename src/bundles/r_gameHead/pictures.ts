// People, their portraits, and the pictures that the tables name.
import { WIDE_BACKDROPS } from '#art/backdrops';
import { CAST, type CastName, PULLOVER } from '#art/figures/cast';
import { UNEASY } from '#art/figures/clips';
import { bust, draw, figure, headshot, type Person, type Pose } from '#art/figures/figure';
import { HALL_SIGNS, HALLS } from '#art/halls';
import { icon } from '#art/icons';
import { type Art, at, clipped, oval, raised } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { chest, coin, tapHand, upArrow } from '#art/signs';
import { backdrop, frame, type Picture, pictures, piece, type Skeleton, skeleton, standing } from '#pictures/list';
import { HEADS, RIVAL_ICONS, TRADE_ICONS } from '../res/art/names.ts';
import { EFFECTS } from './art/effects.ts';
import { aboveTheClouds, amongTheStars, showStage } from './art/places.ts';
import { SHOWS } from './art/shows.ts';

const numbered = <T>(entries: T[], from = 1): Record<string, T> =>
  Object.fromEntries(entries.map((entry, i) => [i + from, entry]));

/** Fits into the ring of an avatar. */
const head = (who: Person, pose?: Pose): Picture =>
  frame(88, 88, () => clipped(oval(0, 0, 44), headshot(figure(who), 104, pose)));
/** Stands on its waist; under a tall hat people are smaller, so that it fits into the same frame. */
const half = (who: Person, height: number, scale: number, pose: Pose = {}): Picture => {
  const size = who.wear?.tophat || who.wear?.phoenix || who.wear?.towel ? 0.82 : 1;
  return standing(() => bust(figure({ ...who, holds: undefined }), height * size, pose), { scale });
};

// ---------------------------------------------------------------- the player's own heads

const { cap: _, ...bare } = CAST.hero.wear!;
const hero = (wear: Person['wear']): Person => ({ ...CAST.hero, holds: undefined, wear: { ...bare, ...wear } });
const PLAYER_HEADS: Person[] = [
  CAST.hero,
  hero({ headphones: { color: '#ff5f7e' } }),
  hero({ straw: {} }),
  hero({ shades: {} }),
  hero({ chef: {} }),
  hero({ beanie: { color: '#7a5fe8' } }),
  hero({ goggles: { color: '#3fae8a' } }),
  hero({ tophat: {} }),
  hero({ wizard: {} }),
  hero({ crown: {} }),
];

// ---------------------------------------------------------------- ladies

const LADIES = numbered(Array.from({ length: 19 }, (__, i) => `lady${String(i + 1).padStart(2, '0')}` as CastName));
const two = (number: string) => number.padStart(2, '0');

const LADY_CLIPS: Skeleton['animations'] = {
  idle: 'idle',
  idle1: 'talk',
  idle2: 'wave',
  idle3: 'win',
  jump: 'jump',
};
/** In the date room: at rest, talking, stroked, kissed. */
const HOME_CLIPS: Skeleton['animations'] = { idle: 'idle', idle1: 'talk', idle2: 'stroked', idle3: 'kissed' };

interface Date {
  place: string;
  /** Her other clothes: what she wears to a ball. */
  party: Person['wear'];
}
const DATES: Record<string, Date> = {
  1: { place: 'villa', party: { gown: { color: '#3f9ae8', trim: '#ffffff' }, tiara: {} } },
  2: { place: 'fair', party: { gown: { color: '#ff8f7a', trim: '#fff3e0' }, flowers: {} } },
  3: { place: 'kitchen', party: { gown: { color: '#7fd0b0', trim: '#ffc2d4' }, pearls: {} } },
  4: { place: 'rooftop', party: { gown: { color: '#e8392f', trim: '#ffc83d' }, earrings: {} } },
  15: { place: 'dance', party: { qipao: { color: '#7a3fb0', trim: '#ffc83d' }, flower: { color: '#ff8fb0' } } },
};
const inParty = (lady: string): Person => {
  const { hair, shoes } = CAST[LADIES[lady]].wear!;
  return { ...CAST[LADIES[lady]], holds: undefined, stance: 'carry', wear: { hair, shoes, ...DATES[lady].party } };
};
const own = (lady: string): Person => ({ ...CAST[LADIES[lady]], holds: undefined, stance: 'stand' });
const whole = (who: Person) => piece(() => at(0, 130, draw(figure(who), { clip: 'idle' }), { scale: 0.9 }));

// ---------------------------------------------------------------- rewards

const signs: Record<string, () => Art> = {
  rmb2: () => raised(icon('yen-banknote', 84)),
  rmb3: () => [at(-16, 14, coin(52)), at(18, 12, coin(52)), at(2, -12, coin(58))],
  rmb4: () => [raised(icon('money-bag', 84)), at(26, 26, coin(40)), at(-28, 28, coin(34))],
  item_9: () => [at(0, -4, upArrow(76)), at(24, 24, icon('star', 36))],
  item_13: () => [at(-20, -14, chest(52)), at(22, -10, chest(52)), at(0, 16, chest(64))],
  item_14: () => raised(icon('robot', 84)),
  item_15: () => tapHand(88),
  item_16: () => at(0, 42, bust(figure({ ...CAST.lady15, stance: 'stand' }), 84)),
  item_17: () => at(0, 42, bust(figure({ ...CAST.lady16, stance: 'stand' }), 84)),
  item_18: () => [raised(icon('scroll', 84)), at(18, 18, icon('house', 44))],
  hudong: () => raised(icon('two-hearts', 84)),
};
const SPEAKERS: Record<string, CastName> = {
  lry: 'lry',
  yoyo: 'lady01',
  xs: 'xs',
  xm: 'xm',
  wfg: 'wfg',
  st_bsx: 'boss11',
  mqx: 'mqx',
  daiyu: 'daiyu',
  ssr: 'ssr',
};
const { hair, earrings, dress } = CAST.xs.wear!;
const { overalls, cap } = CAST.hero.wear!;
/** Further looks of those who speak. */
const LOOKS: Record<string, Picture> = {
  xsUneasy: half(CAST.xs, 600, 1, { clip: UNEASY }),
  xsAtWork: half({ ...CAST.xs, wear: { hair, earrings, overalls, cap } }, 600, 1, { clip: 'talk' }),
  xsInWool: half({ ...CAST.xs, wear: { hair, earrings, dress, ...PULLOVER } }, 600, 1, { clip: 'talk' }),
};
const BOSSES = numbered(Array.from({ length: 11 }, (__, i) => `boss${two(String(i + 1))}` as CastName));

const map = <T, R>(entries: Record<string, T>, path: (name: string) => string, make: (entry: T, name: string) => R) =>
  Object.fromEntries(Object.entries(entries).map(([name, entry]) => [path(name), make(entry, name)]));

export default pictures(
  {
    ...map(
      numbered(HALLS),
      (n) => `house/${n}bg`,
      (hall) => backdrop(hall, { w: ROOM_WIDTH }),
    ),
    ...map(
      numbered(HALL_SIGNS),
      (n) => `house/${n}house`,
      (sign) => piece(sign, { scale: 1.5 }),
    ),

    ...map(
      numbered(PLAYER_HEADS),
      (n) => `head/nz${two(n)}`,
      (who) => head(who),
    ),
    ...map(
      BOSSES,
      (n) => `head/boss${n}`,
      (who) => head(CAST[who]),
    ),
    ...map(
      HEADS,
      (name) => `head/${name}`,
      (who) => head(CAST[who]),
    ),
    ...map(
      LADIES,
      (n) => `bust/lady${two(n)}`,
      (who) => half(CAST[who], 300, 1.5),
    ),
    ...map(
      SPEAKERS,
      (name) => `roleIcon/${name}`,
      (who) => half(CAST[who], 600, 1, { clip: 'talk' }),
    ),
    ...map(
      LOOKS,
      (name) => `roleIcon/${name}`,
      (portrait) => portrait,
    ),

    ...map(
      signs,
      (name) => `icon/${name}`,
      (art) => piece(art),
    ),
    ...map(
      TRADE_ICONS,
      (name) => `trade/${name}`,
      (name) => piece(() => icon(name, 80), { scale: 1.5 }),
    ),
    ...map(
      numbered(RIVAL_ICONS, 0),
      (n) => `ranking/${n}`,
      (name) => piece(() => icon(name, 66), { scale: 1.5 }),
    ),

    ...map(
      DATES,
      (n) => `skin/nr${n}_1`,
      (__, n) => whole(own(n)),
    ),
    ...map(
      DATES,
      (n) => `skin/nr${n}_2`,
      (__, n) => whole(inParty(n)),
    ),
    ...map(
      DATES,
      (n) => `ladyBg/Interact_${n}`,
      ({ place }) => backdrop(WIDE_BACKDROPS[place], { w: ROOM_WIDTH }),
    ),
    ...map(
      {
        4: aboveTheClouds,
        5: amongTheStars,
        '6_1': () => showStage(['#b678e6', '#e83f6a', '#ffe27a']),
        '6_2': () => showStage(['#5f7fe8', '#8a3fc8', '#7affe8']),
      },
      (gift) => `ladyBg/live_1_${gift}`,
      (place) => backdrop(place, { w: ROOM_WIDTH }),
    ),
  },
  {
    ...map(
      LADIES,
      (n) => `spine/mi${two(n)}`,
      (who) => skeleton(CAST[who], LADY_CLIPS),
    ),
    ...map(
      DATES,
      (n) => `homeSpine/nr${n}`,
      (__, n) => skeleton(own(n), HOME_CLIPS, { scale: 3 }),
    ),
    ...map(
      DATES,
      (n) => `homeSpine_skin/nr${n}_skin`,
      (__, n) => skeleton(inParty(n), HOME_CLIPS, { scale: 3 }),
    ),
    ...map(
      EFFECTS,
      (gift) => `liveBroadcast/1/efx/item${gift}`,
      (effect) => effect,
    ),
    ...map(
      SHOWS,
      (gift) => `liveBroadcast/1/spine/show${gift}`,
      (show) => show,
    ),
  },
);
