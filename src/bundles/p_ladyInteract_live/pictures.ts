import { chocolate, perfume, roses } from '#art/gifts';
import { type IconName, icon } from '#art/icons';
import { type Art, at, fade, flat, raised, rect } from '#art/paint';
import { frame, pictures, piece } from '#pictures/list';

const GIFTS: Record<string, () => Art> = {
  huasu_icon: roses,
  qkli_icon: chocolate,
  xiangshui_icon: perfume,
  feiji: () => icon('airplane', 94),
  huojian: () => icon('rocket', 94),
  jianianhua: () => [at(0, -2, icon('ferris-wheel', 92)), at(32, 28, icon('party-popper', 42))],
};
/** What loyal fans wear before their names. */
const TITLES: IconName[] = ['crown', 'glowing-star', 'gem-stone', 'sports-medal'];

export default pictures({
  ...Object.fromEntries(
    Object.entries(GIFTS).map(([name, art]) => [`texture/gift/${name}`, piece(() => raised(art()))]),
  ),
  ...Object.fromEntries(TITLES.map((name, i) => [`texture/title/${i + 1}`, piece(() => icon(name, 30))])),
  /** Behind words on the stream. */
  'texture/shade': frame(60, 44, () => flat(rect(-30, -22, 60, 44, 22), '#2a1a4a', 0.5), { slice: [22, 21, 22, 21] }),
  'texture/sheet': frame(
    60,
    200,
    () => flat(rect(-30, -100, 60, 200), fade('down', '#2a1a4a00', '#2a1a4ab0', '#2a1a4ad0', '#2a1a4ae0')),
    { scale: 1 },
  ),
});
