import {
  Button,
  button,
  ClipPlayer,
  clip,
  figure,
  handler,
  type Node,
  type NodeOptions,
  Skeleton,
  sprite,
  tween,
} from '#engine';
import { pill } from '#game/kit/panelParts';
import { bright, type Children } from '#game/kit/style';
import type { plotGame_PoWu } from './plotGame_PoWu.ts';
import { CHOICES, eRepairSpot } from './repairs.ts';

export const art = (name: string) => `p_plotGame_PoWu/texture/${name}`;
export const spine = (name: string) => `p_plotGame_PoWu/spine/${name}`;
/** Scale of the people at the wall. */
export const SIZE = 1.05;
export const WINDOW = { x: -170, y: 345 };
export const TOILET = { x: 200, y: -430 };
export const MOUSE = { x: -232, y: -205 };
/** The girl's feet, relative to the button around her. */
const GIRL = { x: 92, y: -53 };
const STRAY = 34;

/** The sign on a broken thing. It looks like a button, so it takes taps as well. */
function mark(x: number, y: number): Node {
  const sign = sprite('mark', art('mark'), { x, y, z: 9, active: false, use: [new Button()] });
  tween(sign).by(0.45, { y: 12 }, 'sineOut').by(0.45, { y: -12 }, 'sineIn').forever().start();
  return sign;
}
const rim = (name: string, options: NodeOptions = {}) =>
  sprite('light', art(`light/${name}`), { ...options, z: -1, active: false });

/** The six things that can be tapped, by `eRepairSpot`, and what moves on them. */
export function brokenThings(view: plotGame_PoWu) {
  const thing = (spot: eRepairSpot, options: NodeOptions, children: Children) => {
    const { tap } = CHOICES[spot];
    const click = [handler(view, 'itemClick', tap)];
    const made = button(tap, { press: false, ...options, click }, children);
    made.child('mark').get(Button).click = click;
    return made;
  };
  const girl = figure('girl', spine('girl'), { ...GIRL, scale: SIZE, play: 'idle4' });
  const mouse = figure('mouseSp', spine('mouse'), { y: -40 });
  const greenPeng = figure('greenPeng', spine('greenPeng'), { x: -22, y: 4, z: 1 });
  const zhandankeng = sprite('zhandankeng', art('zhandankeng'), { y: -80, active: false });

  const itemNodeList = [
    thing(eRepairSpot.window, { ...WINDOW, w: 260, h: 270 }, [
      rim('window'),
      sprite('chuanghu', art('chuanghu')),
      mark(0, 20),
    ]),
    thing(eRepairSpot.girl, { y: -22, w: 260, h: 350, anchor: [0.2, 0.17], z: 2 }, [
      girl,
      figure('ice', spine('ice'), { ...GIRL, scale: SIZE, z: 1, active: false }),
      pill('note', { x: GIRL.x, y: 22, w: 190, h: 52, active: false }, [
        bright('words', '泡热水澡去了', 0x3a2213, { size: 26, y: 2 }),
      ]),
      mark(GIRL.x, 330),
    ]),
    thing(eRepairSpot.bed, { x: -196, y: 0, w: 290, h: 190, z: 1 }, [
      sprite('jiaoyin', art('jiaoyin'), { x: 240, y: -160, z: -2, active: false }),
      rim('bed', { y: -62 }),
      sprite('bed', art('bed'), { y: -62 }, [figure('bugs', spine('bugs'))]),
      sprite('bed2', art('bed2'), { y: -62, active: false }),
      sprite('bed_hei', art('bed_hei'), { y: -62, active: false }),
      mark(10, 112),
    ]),
    thing(eRepairSpot.wc, { ...TOILET, w: 240, h: 250, z: 6 }, [
      rim('toilet', { y: -90 }),
      sprite('bg', art('toilet'), { y: -90 }),
      zhandankeng,
      greenPeng,
      mark(100, 120),
    ]),
    thing(eRepairSpot.water, { x: 24, y: -136, w: 290, h: 110, z: 3 }, [
      rim('water'),
      figure('pool', spine('water')),
      mark(0, 54),
    ]),
    thing(eRepairSpot.mouse, { ...MOUSE, w: 190, h: 170, z: 4 }, [mouse, mark(0, 118)]),
  ];
  const { x } = MOUSE;
  const stray = clip({
    length: 4,
    loop: true,
    tracks: { '': { x: [0, x, 1, x - STRAY, 2, x, 3, x + STRAY, 4, x] } },
  });
  itemNodeList[eRepairSpot.mouse].add(new ClipPlayer().set({ clips: { stray }, auto: true }));
  return { itemNodeList, girlSp: girl.get(Skeleton), mouseSp: mouse.get(Skeleton), greenPeng, zhandankeng };
}
