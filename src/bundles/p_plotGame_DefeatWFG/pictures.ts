import { CAST } from '#art/figures/cast';
import { bust, draw, figure, headshot } from '#art/figures/figure';
import { icon } from '#art/icons';
import { at, clipped, fade, flat, line, rect, shape, silhouette } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { avatar } from '#art/ui';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { estate } from './art/estate.ts';
import * as people from './art/people.ts';

const ROLES = { boy: people.hero, man: CAST.wfg, old: CAST.xm };
const SIZE = { w: 470, h: 520 };

/** An engagement photo, with a mouse in it. */
const engaged = () => [
  shape(rect(-SIZE.w / 2 + 4, -SIZE.h / 2 + 4, SIZE.w - 8, SIZE.h - 8, 16), '#ffffff', { depth: 9 }),
  clipped(rect(-SIZE.w / 2 + 24, -SIZE.h / 2 + 24, SIZE.w - 48, SIZE.h - 118, 8), [
    flat(rect(-260, -260, 520, 520), fade('down', '#ffd0dc', '#ff9ab4')),
    [
      [-170, -180, 60, -14],
      [0, -206, 50, 4],
      [168, -170, 64, 16],
    ].map(([x, y, size, turn]) => at(x, y, icon('red-heart', size), { rotate: turn })),
    at(-88, 190, bust(figure(CAST.wfg), 330, { clip: 'win', t: 0.2 })),
    at(104, 190, bust(figure(CAST.xs), 310, { clip: 'idle' })),
    at(-168, 142, icon('mouse-face', 84), { rotate: 12 }),
  ]),
  line('M-120 214q20 -14 40 0t40 0t40 0t40 0t40 0t40 0', '#ff7f9a', 8),
];

export default pictures(
  {
    'texture/estate': backdrop(estate, { w: ROOM_WIDTH }),
    ...Object.fromEntries(
      Object.entries(ROLES).flatMap(([name, who]) => [
        [`texture/head/${name}`, piece(() => avatar(headshot(figure(who), 128), 128))],
        [`texture/shadow/${name}`, standing(() => silhouette(draw(figure(who), { clip: 'stand' }), '#2f1f5a'))],
      ]),
    ),
    'texture/item/1': piece(() => icon('money-bag', 92)),
    'texture/item/2': piece(() => at(0, 0, people.photo(), { scale: 1.2, rotate: -6 })),
    'texture/item/3': piece(() => icon('umbrella', 92)),
    'texture/item/4': piece(() => icon('broken-heart', 90)),
    'texture/photo': frame(SIZE.w, SIZE.h, engaged),
    'texture/cake': piece(() => icon('birthday-cake', 110)),
    'texture/ambulance': standing(() => at(0, -130, icon('ambulance', 370))),
  },
  {
    'spine/boy': skeleton(people.hero, people.HERO),
    'spine/man': skeleton(people.rival, people.RIVAL),
    'spine/old': skeleton(people.mother, people.MOTHER),
    'spine/xs': skeleton(CAST.xs, people.GIRL),
    'spine/lry': skeleton(people.lady, people.LADY, { idle: 'idle' }),
  },
);
