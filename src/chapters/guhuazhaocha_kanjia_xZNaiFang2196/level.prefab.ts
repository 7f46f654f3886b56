import {
  DESIGN,
  figure,
  fillParent,
  Label,
  mask,
  type Node,
  type NodeOptions,
  node,
  type Prefab,
  ProgressBar,
  progressBar,
  Skeleton,
  sprite,
} from '#engine';
import { bright } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea, roomOf, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { COVERS, type Cover, PILE } from './covers.ts';
import { guhuazhaocha_kanjia_xZNaiFang2196 as Level } from './level.ts';

const NAME = 'guhuazhaocha_kanjia_xZNaiFang2196';
const part = (name: string) => `${NAME}/texture/${name}`;
/** The room is wider than phones see it. */
const ROOM = { w: 900, h: 1601 };
const HER = { x: -130, y: -62 };
const CAT = { x: -250, y: -330 };
const WARDROBE = { x: 295, y: 86 };
const HOLE = { x: 115, y: 195.867 };
const FLOOR_HOLE = { x: 100.917, y: -365.332 };
const BAR = 520;

/** Where things lie, and in which order they are drawn. */
const PLACES: Record<Cover, NodeOptions> = {
  chuangLianBei: { x: -291, y: 252 },
  yiJiaYiFuBei: { x: -316, y: 46 },
  yiGuiYiFuBei: { ...WARDROBE, active: false },
  siWaDuiBei: { x: -62, y: -306, z: 2 },
  jiafaBei: { x: -45, y: -168, z: 3, active: false },
  maoWoBei: { x: CAT.x, y: CAT.y - 22, z: 2 },
  maoDianZiBei: { x: CAT.x, y: CAT.y - 10, z: 3, active: false },
  maoGaiBei: { x: CAT.x, y: CAT.y + 14, z: 5 },
  shouBanBoxBei: { x: 110, y: 382 },
  yiZiDianBei: { x: 92, y: -118, z: 3 },
  diTanBei: { x: -60, y: -490, z: 1 },
  zhuoBuBei: { x: 258, y: -220, z: 3 },
  diPiBei: { ...FLOOR_HOLE, active: false },
  qiangBei: { ...HOLE, active: false },
  baoZhiBei: { x: HOLE.x, y: HOLE.y - 32, active: false },
};

export const levelPrefab: Prefab = () => {
  const level = new Level();
  const picture = (name: string, options: NodeOptions = {}) => sprite(name, part(name), options);
  const hidden = (name: string, options: NodeOptions = {}) => picture(name, { active: false, ...options });
  const hammer = (name: string, x: number, y: number) =>
    sprite(name, part('hammer'), { x, y, z: 2, angle: 20, active: false });
  const girl = figure('spine_girl', `${NAME}/spine/girl`, { ...HER, scale: 1.45, z: 4, play: 'idle' });
  const wig = (name: string, options: NodeOptions) => sprite(name, part('thing/jiafaBei'), options);

  const CanMoveNodeArrs = COVERS.map((cover) => draggable(level, sprite(cover, part(`thing/${cover}`), PLACES[cover])));
  const laid: Partial<Record<Cover, NodeOptions>> = {
    shouBanBoxBei: { x: HER.x, y: 222, z: 5 },
    yiZiDianBei: { x: HER.x, y: -66, z: 6 },
  };
  const beiZiArrs = COVERS.map((cover) =>
    sprite(`${cover}On`, part(`laid/${cover}`), { x: PILE.x, y: PILE.from, active: false, ...laid[cover] }),
  );
  const girlScene = hitArea('girlScene', HER.x, 90, 150, 330);
  const fangXingScene = hitArea('fangXingScene', HER.x, 60, 150, 400);
  const maoScene = node('maoScene', { x: CAT.x, y: CAT.y, w: 130, h: 130, z: 4 }, [
    picture('old', { y: -20 }),
    hidden('new', { y: -20 }),
  ]);
  const diPiScene = picture('diPiScene', FLOOR_HOLE);
  const qiangScene = picture('qiangScene', HOLE);
  const qiangKongScene = picture('qiangKongScene', HOLE);

  const bg = node('bg', ROOM, [
    roomOf(part('room'), { scale: 1.2, z: -2 }),
    picture('diKong', { ...FLOOR_HOLE, z: -1 }),
    hidden('waiRen', { ...HOLE, z: -1 }),
    qiangKongScene,
    qiangScene,
    diPiScene,
    picture('basket', { x: -62, y: -352, z: 1.5 }),
    picture('toolbox', { x: 282, y: -520, z: -1 }),
    picture('bed', { x: HER.x, y: -84, z: 2 }),
    hidden('liBeiZi', { x: HER.x, y: 20, z: 2.5 }),
    hidden('shouBanBox2', { x: HER.x, y: 222, z: 3 }),
    hidden('guiZiOpen', WARDROBE),
    tappable(level, picture('guiZiClick', WARDROBE)),
    picture('yizi', { x: 92, y: -110, z: 2 }),
    picture('zhuoZi', { x: 258, y: -290, z: 2 }),
    girl,
    // seen before it is cut: otherwise nothing tells what the scissors are for
    sprite('maoDianZi', part('thing/maoDianZiBei'), { ...PLACES.maoDianZiBei, active: true }),
    maoScene,
    ...CanMoveNodeArrs,
    ...beiZiArrs,
    draggable(level, picture('jianDao', { x: 262, y: -158, z: 6 })),
    draggable(level, picture('chuiZi', { x: 286, y: -450 })), // clear of the boards, so that a tap breaks nothing
    tappable(level, hitArea('girlJiaFa', HER.x, 240, 170, 120, { z: 30 })),
    girlScene,
    fangXingScene,
    hammer('qiangBiChui', HOLE.x - 80, HOLE.y - 120),
    hammer('diMianChui', FLOOR_HOLE.x - 90, FLOOR_HOLE.y - 60),
  ]);
  bg.child('girlJiaFa').addChild(wig('wig', { y: 132, active: false }));

  const fill = mask('fill', { x: -BAR / 2, w: BAR, h: 32, anchor: [0, 0.5] }, [
    sprite('look', 'communal2/texture/progressFill/yellow', { x: BAR / 2, w: BAR, h: 32 }),
  ]);
  const degrees = bright('lastLabel', '温度：-45度', 0x4a2a10, { size: 30, y: 2 });
  const thermometer = sprite(
    'qiWenNumLabNode',
    'communal2/texture/progressTrack',
    { x: 20, y: -588, w: BAR + 16, h: 46 },
    [progressBar('jdt', { bar: fill, length: BAR }), degrees, picture('sign', { x: -BAR / 2 - 6 })],
  );

  const qipao = chatBubble('qipao', '', { x: HER.x + 30, y: 306, z: 40, wrap: 380 });
  const voice = speaker(qipao, girl.get(Skeleton));
  level.speakers = { girl: voice, guy: voice };
  bg.addChild(qipao);
  const view: Node = mask('window', { w: DESIGN.width, h: DESIGN.height, use: [fillParent()] }, [bg]);
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    CanMoveNodeArrs,
    beiZiArrs,
    girlScene,
    fangXingScene,
    maoScene,
    diPiScene,
    qiangScene,
    qiangKongScene,
    bg,
    lastLabel: degrees.get(Label),
    jdt: thermometer.child('jdt').get(ProgressBar),
  });
  return levelRoot(NAME, level, [view, thermometer]);
};
