import { type Node, node, type Prefab, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { animation } from '../common/clips.ts';
import { body, zoomScene } from '../kinds/zoom/scene.ts';
import { level_guhuazhaocha_font_meihaoweilai } from './level.ts';

const NAME = 'guhuazhaocha_font_meihaoweilai';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const FLOOR = -33;
const DOOR = { x: 185, y: FLOOR + 155 };
const AT = {
  mama: { x: -140, y: -175 },
  nver: { x: -20, y: -245 },
  baba: { x: 148, y: -425 },
  lover: { x: 268, y: -415 },
  mao: { x: -285, y: -425 },
  gou: { x: -110, y: -430 },
  shu: { x: 92, y: -128 },
};
const note = (i: number) =>
  sprite(`qian${i + 1}`, part('note'), { x: i < 6 ? -275 + i * 110 : -220 + (i - 6) * 110, y: i < 6 ? -505 : -588 });

/** A place for a note, before and after it is paid. */
const place = (name: string, x: number, y: number, w: number, h: number, looks: [Node, Node]) => {
  looks[1].active = false;
  return node(name, { x, y, w, h }, looks);
};
const twice = (name: string, x: number, y: number, w: number, h: number) =>
  place(name, x, y, w, h, [sprite('old', part(`${name}Old`)), sprite('new', part(`${name}New`))]);
/** A wish beside somebody's head, which comes true. */
const wish = (
  name: string,
  x: number,
  y: number,
  w: number,
  h: number,
  at: [number, number],
  before = 'wish',
  after = 'heart',
) =>
  place(name, x, y + h / 2, w, h, [
    sprite('old', part(before), { x: at[0], y: at[1] }),
    sprite('new', part(after), { x: at[0], y: at[1] }),
  ]);
/** The figure flies off and leaves its node behind. */
const away = (name: string) =>
  animation(name, {
    figure: { x: [0, 0, 0.33, 260], y: [0, 0, 0.33, 620], angle: [0, 0, 0.33, -400], scale: [0, 0.95, 0.33, 0.5] },
  });

/** Unpaid things, in the order of `Scene`. */
function debts() {
  const laowang = wish('laowang', DOOR.x, FLOOR, 110, 250, [-64, 110]);
  laowang.active = false;
  return {
    chuanghu: twice('chuanghu', -85, 270, 190, 160),
    men: twice('men', DOOR.x, DOOR.y, 150, 310),
    dong: twice('dong', 84, -5, 70, 56),
    chuang: twice('chuang', -250, -85, 210, 120),
    bg: twice('bg', 0, 257, 646, 580),
    mao: wish('mao', AT.mao.x, AT.mao.y, 110, 130, [66, -48], 'bowl', 'catBowl'),
    shu: wish('shu', AT.shu.x, AT.shu.y, 60, 60, [46, -16], 'crumbs', 'cheese'),
    gou: wish('gou', AT.gou.x, AT.gou.y, 120, 140, [78, -52], 'bowl', 'dogBowl'),
    mama: wish('mama', AT.mama.x, AT.mama.y, 80, 250, [-52, 112]),
    nver: wish('nver', AT.nver.x, AT.nver.y, 70, 190, [58, 104]),
    laowang,
  };
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_meihaoweilai();
  const [babaBody] = body('baba', spine('baba'), { ...AT.baba, size: 0.95, play: 'idle' });
  const [loverBody] = body('xiaosan1', spine('lover'), { ...AT.lover, size: 0.95, play: 'idle' });
  const [maoBody, mao] = body('maoBody', spine('mao'), { ...AT.mao, w: 110, h: 130, play: 'idle' });
  const [gouBody, gou] = body('gouBody', spine('gou'), { ...AT.gou, w: 120, h: 140, play: 'idle' });
  const [shuBody, shu] = body('shuBody', spine('shu'), { ...AT.shu, size: 0.5, w: 64, h: 70, play: 'idle' });
  const [mamaBody, mama] = body('mamaBody', spine('mama'), { ...AT.mama, size: 0.95, play: 'idle' });
  const [nverBody, nver] = body('nverBody', spine('nver'), { ...AT.nver, play: 'idle' });
  const [wangBody, laowang] = body('wangBody', spine('laowang'), { x: DOOR.x, y: FLOOR, size: 0.86, play: 'idle' });
  laowang.node.active = false;
  babaBody.add(away('fei1'));
  loverBody.add(away('fei2'));
  const bag = node('xiaosan2', { x: AT.lover.x - 52, y: AT.lover.y - 14, use: [away('fei2')] }, [
    sprite('figure', part('suitcase')),
  ]);

  const owed = debts();
  /** The animals' things, in the space of the node `things`. */
  const thing = (name: string, x: number, y: number) => sprite(name, part(name), { x: x - 5, y: y - 260 });
  const things = [
    thing('mao1', -335, -345),
    thing('mao2', -225, -440),
    thing('gou1', -170, -440),
    thing('gou2', -35, -395),
    thing('shu1', 60, -152),
    thing('shu2', 134, -144),
  ];
  const dress = sprite('hongqun', part('dress'), { x: -255, y: 170 });

  // from front to back: people and animals, the mouse hole before the neighbour beside it, the wall last
  const order = ['mao', 'gou', 'shu', 'nver', 'mama', 'dong', 'laowang', 'chuang', 'chuanghu', 'men', 'bg'] as const;
  const qianNodeArrs = Array.from({ length: 11 }, (_, i) => note(i));

  level.fillWith({
    CanMoveNodeArrs: [babaBody, owed.men, dress, maoBody, gouBody, shuBody],
    talkers: { mao, shu, gou, mama, nver, laowang },
    SpineArrs: [mao, shu, gou, mama, nver, laowang],
    ScensNodeArrs: [...Object.values(owed), loverBody, bag, ...things],
    panduansx: order.map((name) => owed[name]),
    qianNodeArrs,
  });
  return zoomScene(NAME, level, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    sprite('tray', part('tray'), { y: -546 }),
    owed.bg,
    dress,
    owed.chuanghu,
    sprite('street', part('street'), DOOR),
    wangBody,
    owed.laowang,
    owed.men,
    owed.dong,
    owed.chuang,
    node('things', { x: 5, y: 260 }, things),
    shuBody,
    owed.shu,
    mamaBody,
    owed.mama,
    nverBody,
    owed.nver,
    loverBody,
    bag,
    babaBody,
    maoBody,
    owed.mao,
    gouBody,
    owed.gou,
    node('qians', {}, qianNodeArrs),
  ]);
};
