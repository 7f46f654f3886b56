import {
  ClipPlayer,
  clip,
  column,
  figure,
  fillParent,
  type Node,
  node,
  type Prefab,
  particles,
  richText,
  Skeleton,
  sprite,
  tween,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { rays, twinkle } from '#game/kit/celebration';
import { heading } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { art, spine } from './constants.ts';
import { cxz_YuChang2 } from './cxz_YuChang2.ts';
import { PlotItemList } from './PlotItemList.ts';
import { BOAT, CATCH, FIST, FLOAT_ON_SEA, FRIENDS } from './places.ts';

const dy = clip({
  length: 0.6,
  tracks: {
    crown: { scaleY: [0, 0, 0.12, 1, 0.42, 0], scaleX: [0, 0.7, 0.42, 1.1], opacity: [0, 255, 0.3, 220, 0.42, 0] },
    ripple: { scale: [0, 0.4, 0.6, 2], opacity: [0, 255, 0.6, 0] },
  },
});
const splash = (name: string, { x, y }: { x: number; y: number }): Node =>
  node(name, { x, y, use: [new ClipPlayer().set({ clips: { dy } })] }, [
    sprite('ripple', art('water/ripple'), { opacity: 0 }),
    sprite('crown', art('water/crown'), { opacity: 0 }),
    particles('drops', {
      picture: art('water/drop'),
      emitting: false,
      burst: 14,
      life: [0.4, 0.8],
      speed: [220, 520],
      direction: 90,
      spread: 90,
      gravity: -1300,
      size: [12, 26],
    }),
  ]);

/** An item that has been caught, with rays behind it. */
const caughtItem = (name: string, size: number, place: { x: number; y: number }): Node =>
  node(name, { ...place, active: false }, [
    rays('halo', { scale: size / 360 }),
    sprite('picture', 'communal2/texture/gift', { scale: size / 84 }),
  ]);

function itemList(): Node {
  const list = new PlotItemList();
  const layout = column('layout', { gap: 4, fit: true });
  const bg = sprite('bg', 'communal2/texture/card', { w: 240, h: 60, active: false }, [layout]);
  list.fillWith({
    baseItem: node('baseItem', { w: 220, h: 40 }, [
      heading('nameLabel', '', { size: 26, x: -50 }),
      richText('numLabel', '', { size: 26, x: 70 }),
    ]),
    layout,
    bg,
  });
  return node('PlotItemList', { x: -240, y: 420, use: [list] }, [bg]);
}

/** Fish under the surface: y, seconds to cross the screen, size. Every other one swims to the left. */
const SHADOWS = [
  [-330, 26, 0.8],
  [-410, 19, 1.15],
  [-500, 31, 1],
  [-570, 23, 1.4],
  [-700, 28, 1.5],
];
function shadow([y, seconds, size]: number[], i: number): Node {
  const direction = i % 2 ? -1 : 1;
  const made = sprite('shadow', art('water/fish'), {
    x: -600 * direction + 240 * i * direction,
    y,
    scale: [size * direction, size],
  });
  const rest = (600 * direction - made.x) / (1200 * direction);
  tween(made)
    .to(seconds * rest, { x: 600 * direction }, 'linear')
    .call(() => {
      made.x = -600 * direction;
      tween(made)
        .to(seconds, { x: 600 * direction }, 'linear')
        .to(0, { x: -600 * direction })
        .forever()
        .start();
    })
    .start();
  return made;
}

/** The holder scales as the buttons come and go; the button itself scales under the finger. */
const choice = (x: number, button: Node): Node => node('choice', { x, y: 96, scale: 0 }, [button]);

export const cxz_YuChang2Prefab: Prefab = () => {
  const view = new cxz_YuChang2();
  const inBoat = (name: string, options: { x: number; y: number; scale: number }) => {
    const made = figure(name, spine(name), options);
    made.get(Skeleton).setSlot('shadow', 0);
    return made;
  };
  const angler = inBoat('angler', { x: -12, y: 8, scale: 1.25 });
  const cat = inBoat('cat', { x: -158, y: 70, scale: 0.86 });
  const ganzi = figure('ganzi', spine('ganzi'), { ...FIST });
  const friends = figure('wulian', spine('wulian'), { active: false });
  const yu1 = caughtItem('yu1', 150, CATCH);
  const gan1 = node('gan1', { ...FIST, active: false }, [sprite('rod', art('gan1')), yu1]);
  const cha = FRIENDS.map(({ x, y }, i) => caughtItem(`cha${i + 1}`, 104, { x, y: y + 168 }));
  const water = [FLOAT_ON_SEA, ...FRIENDS].map((place, i) => splash(`water${i + 1}`, place));
  const manyu = sprite('manyu', art('manyu'), { x: 150, y: 62, active: false });
  const btn1 = textButton('btn1', '打捞一次', { tone: 'green', size: 'L', w: 300 });
  const btn2 = textButton('btn2', '五连捞', { tone: 'purple', size: 'L', w: 320, use: [new ComBreathe()] });
  const boat = node('boat', BOAT, [
    sprite('stern', art('boat/stern')),
    cat,
    manyu,
    angler,
    sprite('hull', art('boat/hull')),
    ganzi,
    gan1,
  ]);
  tween(boat)
    .to(1.7, { y: BOAT.y + 7, angle: 0.7 }, 'sineInOut')
    .to(1.7, { y: BOAT.y, angle: -0.7 }, 'sineInOut')
    .forever()
    .start();
  view.fillWith({
    yu1,
    gan1,
    cha,
    water,
    manyu,
    btn1,
    btn2,
    angler: angler.get(Skeleton),
    cat: cat.get(Skeleton),
    ganzi: ganzi.get(Skeleton),
    wulian: friends.get(Skeleton),
  });
  return node('cxz_YuChang2', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      sprite('bay', art('bay'), { use: [new CoverScreen()] }),
      twinkle('glitter', { y: -250, w: 900, h: 700, rate: 6 }),
      node('fish', {}, SHADOWS.map(shadow)),
      boat,
      friends,
      ...cha,
      node('water', {}, water),
      itemList(),
      node('choices', { w: 750, h: 200, anchor: [0.5, 0], use: [new Widget({ bottom: 0 })] }, [
        choice(-178, btn1),
        choice(168, btn2),
      ]),
    ]),
  ]);
};
