// The loading screen: the first thing a player sees, so it stays small.
import { CARS, WHEELS_Y } from '#art/cars';
import { foam } from '#art/carwash';
import { CAST } from '#art/figures/cast';
import { draw, figure } from '#art/figures/figure';
import { type Art, at, flat, label, line, oval, raised, rect, soft } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { bushes, sky, skyline, street, vignette } from '#art/scenery';
import { coin, glitter, rays } from '#art/signs';
import { progressFill, progressTrack, SLICE } from '#art/ui';
import { backdrop, frame, pictures, piece, standing } from '#pictures/list';

const bubble = (x: number, y: number, r: number) => [
  flat(oval(x, y, r), '#ffffff', 0.28),
  line(oval(x, y, r), '#ffffff', r * 0.1, 0.85),
  flat(oval(x - r * 0.34, y - r * 0.36, r * 0.2), '#ffffff'),
];

const w = ROOM_WIDTH;
const scene = (): Art => [
  sky('day', { y: 760, w, clouds: 4, sun: [745, 90] }),
  at(w / 2, 330, rays(1700, 14), { alpha: 0.35 }),
  skyline(690, '#86b8e6', { w, height: 300 }),
  bushes(716, '#62c25a', { to: w, size: 80 }),
  street(700, { w, pavement: 90, lane: 420 }),
  onTablets([
    bubble(96, 720, 34),
    bubble(170, 640, 20),
    bubble(690, 640, 26),
    bubble(520, 610, 16),
    bubble(-60, 600, 24),
    bubble(812, 716, 32),
  ]),
  vignette('#4f8fd8', { w, strength: 0.35 }),
];

/** The hero and his first proud work; the wheels stand at y 0. */
const team = (): Art => [
  at(-40, -WHEELS_Y * 0.9, CARS.car5(), { scale: 0.9 }),
  at(-60, -262, foam(140)),
  at(-230, 14, foam(210)),
  at(66, 20, foam(250)),
  at(226, 40, draw(figure(CAST.hero), { clip: 'win', t: 0.3 }), { scale: 1.2 }),
];

/** The title in dancing letters, heaped on foam. */
const logo = (): Art => {
  const letters = [...'翻身当头家'];
  const place = (i: number) => ({ x: (i - 2) * 122, y: Math.abs(i - 2) * 16 - (i === 2 ? 8 : 0), rotate: (i - 2) * 5 });
  const layer = (color: string, edge: string, edgeWidth: number, dy = 0) =>
    letters.map((letter, i) => {
      const { x, y, rotate } = place(i);
      return at(x, y + dy, label(letter, i === 2 ? 158 : 142, { color, edge, edgeWidth }), { rotate });
    });
  return [
    at(0, 96, foam(560), { alpha: 0.95 }),
    raised([layer('#7a2f10', '#7a2f10', 46, 8), layer('#7a2f10', '#7a2f10', 42)]),
    layer('#ff9a2e', '#ffffff', 22),
    layer('#ffd23f', '#e8641e', 8),
    at(322, -62, coin(92)),
    at(-330, -70, flatGlitter(70)),
    at(214, 84, flatGlitter(46)),
  ];
};
const flatGlitter = (size: number) => soft(glitter(size), { depth: 2 });

export default pictures({
  'texture/singleColor': frame(8, 8, () => flat(rect(-4, -4, 8, 8), '#ffffff'), { slice: [2, 2, 2, 2] }),
  'texture/loading/scene': backdrop(scene, { w }),
  'texture/loading/team': standing(team),
  'texture/loading/logo': piece(logo, { scale: 1.5 }),
  'texture/loading/bubble': piece(() => bubble(0, 0, 30)),
  'texture/loading/car': piece(() => at(0, 0, CARS.car5(), { scale: 0.17, flip: true })),
  'texture/loading/track': frame(80, 44, () => progressTrack(80, 44), { slice: SLICE.progressTrack }),
  'texture/loading/fill': frame(80, 34, () => progressFill(80, 34, 'yellow'), { slice: SLICE.progressFill }),
});
