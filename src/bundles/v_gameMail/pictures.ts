import { icon } from '#art/icons';
import { at, CREAM, clipped, dice, fade, flat, line, oval, rect, times } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { videoSign } from '#art/signs';
import { TONES } from '#art/ui';
import { backdrop, frame, pictures, piece } from '#pictures/list';
import { EMOJI } from '../res/art/names.ts';
import { photos } from './art/photos.ts';

const HEART = 'M0 10C-20 -4 -11 -16 0 -7C11 -16 20 -4 0 10Z';
const DROP = 'M0 -14Q9 -1 8 4A8 8 0 0 1 -8 4Q-9 -1 0 -14Z';

/** Pale hearts and drops behind the bubbles, in rows that are set off. One ground: a gradient would show steps. */
function wallpaper() {
  const chance = dice(5);
  const place = (i: number) => {
    const [column, row] = [i % 7, Math.floor(i / 7)];
    const x = 150 * column + (row % 2 ? 38 : 112) + (chance() - 0.5) * 50;
    return at(x, -130 + row * 100 + (chance() - 0.5) * 36, flat(i % 2 ? HEART : DROP, '#ffffff', 0.5), {
      scale: 1 + chance() * 0.9,
      rotate: chance() * 50 - 25,
    });
  };
  return [flat(rect(0, -150, ROOM_WIDTH, 1634), '#ffe6d6'), times(119, place)];
}
const body = (w: number, h: number, r: number, fill: string, dy = 0) => flat(rect(-w / 2, dy - h / 2, w, h, r), fill);

/** Blue from edge to edge; only its lower corners show. */
const header = () => [
  flat(rect(-60, -160, 120, 220, 34), TONES.blue.edge),
  flat(rect(-60, -160, 120, 214, 32), fade('down', '#6cc4ff', '#6cc4ff', TONES.blue.fill[1])),
];
/** What the reply button lies on; only its upper corners show. */
const tray = () => [flat(rect(-60, -60, 120, 220, 34), '#c98425'), flat(rect(-60, -52, 120, 220, 32), CREAM)];

/** A red envelope as a message, with a pale strip for what can be done with it. */
const envelope = () => [
  body(330, 150, 20, TONES.coral.edge, 3),
  body(330, 150, 20, fade('down', ...TONES.coral.fill)),
  clipped(rect(-165, -75, 330, 150, 20), flat(rect(-165, 34, 330, 44), CREAM)),
  at(-112, -20, icon('red-envelope', 86)),
];
const receipt = () => [
  body(290, 96, 20, '#e0a24e', 3),
  body(290, 96, 20, fade('down', '#ffd98f', '#ffc266')),
  at(-98, 0, icon('money-bag', 66)),
];

export default pictures({
  'texture/wallpaper': backdrop(wallpaper, { w: ROOM_WIDTH }),
  'texture/header': frame(120, 120, header, { slice: [40, 10, 40, 46] }),
  'texture/tray': frame(120, 120, tray, { slice: [40, 46, 40, 10] }),
  'texture/envelope': frame(336, 162, envelope),
  /** The sign of a video, for pale ground. */
  'texture/video': piece(() => [
    body(46, 34, 10, TONES.purple.edge, 2),
    body(46, 34, 10, TONES.purple.fill[1]),
    videoSign(32),
  ]),
  'texture/receipt': frame(296, 104, receipt),
  'texture/divider': frame(640, 8, () => line('M-316 0H316', '#d9a679', 4, 0.6)),
  'texture/dot': piece(() => flat(oval(0, 0, 10), '#ffffff')),
  'texture/phone': piece(() => icon('mobile-phone', 84)),
  ...Object.fromEntries(
    Object.entries(EMOJI).map(([name, picture]) => [
      `texture/emoji/${name}`,
      piece(() => icon(picture, 150), { scale: 1.5 }),
    ]),
  ),
  ...photos(),
});
