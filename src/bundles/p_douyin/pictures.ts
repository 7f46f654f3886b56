import { CAST } from '#art/figures/cast';
import { figure, headshot, type Person } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import { type Art, at, clipped, fade, flat, rect, shape } from '#art/paint';
import { tapHand } from '#art/signs';
import { frame, pictures, standing } from '#pictures/list';
import editions from '../../game/platform/editions.json' with { type: 'json' };

const [W, H] = [300, 372];
/** The host's first page with its drawer pulled out; the last entry is left free for the game's own sign. */
const drawer = (): Art => {
  const entry = (y: number, name: IconName, width: number) => [
    at(-88, y, icon(name, 44)),
    flat(rect(-54, y - 9, width, 18, 9), '#c7cbe6'),
  ];
  return [
    shape(rect(-W / 2, -H / 2, W, H, 44), '#3f4a78', { depth: 14 }),
    clipped(rect(14 - W / 2, 14 - H / 2, W - 28, H - 28, 32), [
      flat(rect(-W / 2, -H / 2, W, H), fade('down', '#5b4a9c', '#2f2a5c')),
      at(104, -20, icon('musical-note', 64), { alpha: 0.5 }),
      at(104, 96, icon('red-heart', 52), { alpha: 0.5 }),
      flat(rect(-W / 2, -H / 2, 214, H), '#ffffff'),
      entry(-132, 'magnifying-glass-tilted-left', 96),
      entry(-76, 'shopping-bags', 72),
      entry(-20, 'video-game', 100),
      flat(rect(-126, 18, 180, 144, 24), '#fff0b8'),
    ]),
    at(92, 130, tapHand(108)),
  ];
};

/** The signs of the editions on this host: one hero, each time dressed for another title. */
const LOOKS: [[string, string], Person['wear']][] = [
  [['#ffe27a', '#ff9f1a'], {}],
  [['#9fe8c8', '#2fae84'], { shades: {} }],
  [['#a9d8ff', '#3f8fe8'], { goggles: { color: '#ff8f3a' } }],
  [['#ffc0d4', '#f0598c'], { tophat: {} }],
  [['#d8c4ff', '#8a5bea'], { crown: {} }],
  [['#ffd0a8', '#f0703a'], { headphones: { color: '#3f9ae8' } }],
];
const { cap, ...bare } = CAST.hero.wear!;
const logo = (i: number) => () => {
  const [colors, wear] = LOOKS[i % LOOKS.length];
  const hero: Person = { ...CAST.hero, holds: undefined, wear: i ? { ...bare, ...wear } : { ...bare, cap } };
  const square = rect(-58, -58, 116, 116, 30);
  return [flat(square, fade('down', ...colors)), clipped(square, at(0, 12, headshot(figure(hero), 122)))];
};
const ids = editions.editions.filter(({ PlATFORM }) => PlATFORM === 'tt').map(({ APPID }) => APPID);

export default pictures({
  'texture/drawer': standing(drawer),
  ...Object.fromEntries(ids.map((id, i) => [`texture/${id}`, frame(116, 116, logo(i))])),
});
