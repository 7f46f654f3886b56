import { CAST, type Character } from '#art/figures/cast';
import { bust, figure } from '#art/figures/figure';
import { icon } from '#art/icons';
import { type Art, at, box, clipped, dark, fade, flat, line, raised, rect, times } from '#art/paint';
import { BOTTOM, TOP } from '#art/scenery';
import { CLIPS, type Clip, frame, pictures, piece, skeleton } from '#pictures/list';
import { type CarColors, cabin, dashboard, outside, wheel } from '../kinds/quiz/art/car.ts';

const SEAT = '#b0623c';
const CAR: CarColors = { seat: SEAT, wall: '#e7d3bd', roof: ['#8a7488', '#d9c0b4'] };

/** Hides the lap of the person behind it. */
const frontSeat = () => [
  box(-190, -30, 380, 460, dark(SEAT, 0.22), { r: 60, depth: 18 }),
  line('M-130 50Q0 20 130 50', dark(SEAT, 0.42), 6, 0.8),
];
const hotel = () => {
  const lit = (x: number, y: number) => flat(rect(x, y, 20, 24, 4), '#ffe9a3');
  return [
    box(-92, -196, 184, 206, '#e0708c', { r: 12, depth: 14 }),
    times(5, (i) => times(3, (j) => lit(-74 + i * 32, -128 + j * 40))),
    box(-118, -232, 236, 56, '#ffc83d', { r: 14, depth: 10 }),
  ];
};

const who = (name: string, more: Partial<Character> = {}): Character =>
  ({ ...CAST[name as keyof typeof CAST], holds: undefined, ...more }) as Character;
const { apron: _, ...shirtsleeves } = CAST.butcher.wear!;
const DRIVER = who('butcher', { wear: shirtsleeves });
const OPERATOR = who('lady06');
const { idle, talk, shiver, win, cry, angry, wave, fail } = CLIPS;

/** His ear comes closer and closer. */
const eavesdrops: Clip = {
  ...angry,
  time: 1.6,
  bones: { torso: { rotation: [0, 6, 0.8, 10, 1.6, 6] }, head: { rotation: [0, 8, 0.8, 16, 1.6, 8] } },
};
/** The operator's side of the call. */
const desk = () => {
  const round = rect(-98, -98, 196, 196, 34);
  return [
    flat(rect(-106, -106, 212, 212, 40), '#ffffff'),
    clipped(round, [
      flat(round, fade('down', '#3f83d8', '#9bd8ff')),
      at(-56, -52, raised(icon('telephone', 54))),
      at(58, -54, raised(icon('world-map', 62))),
    ]),
  ];
};
const counterTop = (): Art => [
  flat('M-98 58H98V64Q98 98 64 98H-64Q-98 98 -98 64Z', '#2c5fa8'),
  flat(rect(-98, 54, 196, 10), '#7fb8f5'),
];

export default pictures(
  {
    'texture/outside': frame(750, 300, () => at(-375, -150, outside('dusk', '#5b4b9c'))),
    'texture/cabin': frame(1000, BOTTOM - TOP, () => at(-375, -(TOP + BOTTOM) / 2, cabin(CAR)), { scale: 1 }),
    'texture/frontSeat': piece(frontSeat),
    'texture/dashboard': piece(dashboard),
    'texture/wheel': piece(wheel),
    'texture/hotel': piece(hotel),
    'texture/desk': piece(desk),
    'texture/counter': piece(counterTop),
    'texture/anger': piece(() => raised(icon('anger-symbol', 64))),
    'texture/police': piece(() => raised(icon('police-car', 190))),
    'texture/face': piece(() => at(0, 495, bust(figure(DRIVER), 990, { clip: 'angry', t: 0.2 })), { scale: 1 }),
  },
  {
    'spine/girl': skeleton(who('lady02'), { idle2: shiver, idle, talk2: talk, talk: wave }),
    'spine/police': skeleton(OPERATOR, { idle, talk, idle2: fail, win }),
    'spine/siji': skeleton(DRIVER, { idle: angry, idle2: cry, leans: eavesdrops }),
  },
);
