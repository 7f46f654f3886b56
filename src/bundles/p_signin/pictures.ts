import { CAST } from '#art/figures/cast';
import { bust, figure, headshot } from '#art/figures/figure';
import { icon } from '#art/icons';
import { type Art, at, clipped, fade, flat, rect, ring } from '#art/paint';
import { chest, coin, tapHand, upArrow } from '#art/signs';
import { card, TONES, type Tone } from '#art/ui';
import { frame, pictures, piece } from '#pictures/list';

const [W, H] = [198, 222];
/** A card with a coloured head. */
const day = (tone: Tone): Art => [
  card(W, H, { edge: TONES[tone].edge }),
  clipped(
    rect(3 - W / 2, 3 - H / 2, W - 6, H - 10, 21),
    flat(rect(-W / 2, -H / 2, W, 52), fade('down', ...TONES[tone].fill)),
  ),
];
const chosen = () => [
  flat(rect(-W / 2 - 7, -H / 2 - 7, W + 14, H + 14, 32), '#ff9f1a'),
  flat(rect(-W / 2 - 3, -H / 2 - 3, W + 6, H + 6, 28), '#fff3b0'),
  day('yellow'),
];

const WIDE = 622;
const HIGH = 214;
const lastDay = () => [
  flat(rect(-WIDE / 2, -HIGH / 2, WIDE, HIGH, 26), TONES.purple.edge),
  clipped(rect(3 - WIDE / 2, 3 - HIGH / 2, WIDE - 6, HIGH - 12, 22), [
    flat(rect(-WIDE / 2, -HIGH / 2, WIDE, HIGH), fade('down', ...TONES.purple.fill)),
    at(-190, 10, ring(12, flat('M0 0L-60 -760H60Z', '#ffffff', 0.12))),
  ]),
  at(-190, 98, bust(figure(CAST.lady16), 220, { clip: 'wave', t: 0.2 })),
  at(258, -56, icon('glowing-star', 74), { rotate: 12 }),
];

const rewards: Art[] = [
  chest(92),
  clipped(rect(-80, -60, 160, 112), at(0, 4, headshot(figure(CAST.lady15), 116))),
  tapHand(92),
  upArrow(88),
  [at(8, -14, icon('yen-banknote', 90), { rotate: -8 }), at(-30, 22, coin(54)), at(28, 24, coin(60))],
  [at(-34, 14, upArrow(66)), at(34, 14, upArrow(66)), at(0, -4, upArrow(88))],
];

export default pictures({
  'texture/day': frame(W, H, () => day('blue')),
  'texture/today': frame(W + 14, H + 14, chosen),
  'texture/lastDay': piece(lastDay),
  ...Object.fromEntries(rewards.map((reward, i) => [`texture/reward/${i + 1}`, piece(() => reward)])),
});
