import { figure, type Node, type NodeOptions, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { SlidingDoor } from '../common/SlidingDoor.ts';
import { draggable, hitArea, slidable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkness, narrator, thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_zhongjiucuofu } from './level.ts';

const NAME = 'guhuazhaocha_zhongjiucuofu';
const part = (name: string) => `${NAME}/texture/${name}`;
const RAGS = 13;
const HER = { x: -92, y: -36 };
const BED = { x: -226, y: -216 };
/** The lady's middle as she lies on the bed. */
const LAID = { x: -232, y: -118 };
const DOOR = { x: 262, y: -66 };
/** Middle and size of the things that can be covered. */
const PLACES: Record<string, readonly [x: number, y: number, w: number, h: number]> = {
  1: [-270, 296, 150, 170],
  2: [-226, -150, 270, 110],
  4: [0, -120, 120, 160],
  5: [294, -176, 90, 180], // with its smoke
  6: [112, 378, 170, 80],
  7: [128, -312, 130, 60],
  8: [128, -400, 190, 60],
  9: [-72, -300, 90, 70],
  10: [130, -136, 80, 170],
  12: [-318, -308, 90, 70],
};

const look = (name: string): Node => {
  const [x, y] = PLACES[Number.parseInt(name, 10)];
  return sprite(name, part(name), { x, y, active: name.endsWith('a') });
};
const cabinet = (name: string): Node => {
  const made = look(name);
  made.addChild(sprite('open', part('open'), { active: false }));
  return made;
};
const lady = (name: string, who: string, at: NodeOptions, moods: readonly string[]): Node => {
  const made = figure(name, `${NAME}/spine/${who}`, { w: 130, h: 330, anchor: [0.5, 0], scale: 0.95, ...at });
  for (const mood of moods) made.addChild(sprite(mood, part(mood), { x: 74, y: 226, active: false }));
  return made;
};
/** A lady in bed, her head on the pillow. */
const inBed = (name: string, who: string, moods: readonly string[]): Node => {
  const lying = figure('lying', `${NAME}/spine/${who}`, { x: 112, y: -14, scale: 0.66, angle: 90 });
  lying.get(Skeleton).setSlot('shadow', 0);
  return node(name, { ...LAID, w: 230, h: 100, active: false }, [
    ...moods.map((mood) => sprite(mood, part(mood), { x: -60, y: 84, active: false })),
    lying,
  ]);
};
const swipe = (
  level: level_guhuazhaocha_zhongjiucuofu,
  name: string,
  way: 'right' | 'up',
  x: number,
  y: number,
  active = true,
) =>
  slidable(
    level,
    way,
    // as wide as the picture with its arrow
    node(name, { x, y, w: way === 'up' ? 150 : 96, h: 96, active }, [
      sprite('look', part(way === 'up' ? 'sash' : 'latch')),
    ]),
    { sign: null, pace: way === 'up' ? 2 : 1 },
  );

/** Luxuries, open and covered by a rag. */
const riches = () =>
  node('root1', {}, [
    ...['1a', '1b', '6a', '6b'].map(look),
    sprite('3b', part('3b'), { x: -226, y: -448, active: false }),
    sprite('2a', part('2a'), BED),
    sprite('2b', part('2b'), { ...BED, active: false }),
    cabinet('4a'),
    cabinet('4b'),
    ...['10a', '10b', '5a', '5b', '8a', '8b', '7a', '7b'].map(look),
    sprite('9a1', part('9a'), { x: PLACES[9][0], y: PLACES[9][1], active: false }),
    sprite('9a2', part('9a'), { x: PLACES[9][0], y: PLACES[9][1], active: false }),
    ...['9b', '12a', '12b'].map(look),
  ]);

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_zhongjiucuofu();
  const smoke = (name: string, x: number, y: number) => figure(name, `${NAME}/spine/smoke`, { x, y, active: false });
  const emperor = figure('spine_boy', `${NAME}/spine/emperor`, { scale: 0.9 });
  const yan1 = smoke('yan1', PLACES[1][0], PLACES[1][1]);
  const yan2 = smoke('yan2', LAID.x, LAID.y + 40);
  const asking = chatBubble('boyTip', '', { x: DOOR.x - 40, y: 204, wrap: 320 });

  const words = chatBubble('girlTip', '', { wrap: 300 });
  const order = narrator('hengfuTip', -300);
  const girl_1 = draggable(level, lady('girl_1', 'rich', HER, ['alarm', 'sweat']));
  const paperCut = girl_1.addChild(swipe(level, 'drag_yao1', 'up', 0, 100));
  paperCut.get(SlidingDoor).touchReach = 0; // a finger above or below it takes the lady
  const girl_2 = inBed('girl_2', 'rich', ['alarm', 'anger']);
  const girl_3 = inBed('girl_3', 'poor', ['alarm', 'tears']);
  level.speakers = {
    boy: speaker(asking, emperor.get(Skeleton)),
    girl: speaker(words, girl_1.get(Skeleton)),
    hengfu: speaker(order),
  };
  const root1 = riches();
  const contact = node('contact', {}, [
    // the door gets only what touches nothing else, since opening it too early loses
    hitArea('13', DOOR.x + 14, DOOR.y + 160, 122, 240),
    hitArea('3', -30, -330, 1000, 235), // the floor lies under all the others
    ...Object.entries(PLACES).map(([name, [x, y, w, h]]) => hitArea(name, x, y, w, h, { active: name !== '9' })),
  ]);
  const single = darkness();
  single.addChild(sprite('hand', part('paw'), { y: 40, scale: 0 }));
  single.addChild(sprite('boli', part('shards'), { y: 60, active: false }));
  const hiddenTools = Array.from({ length: RAGS }, (_, i) =>
    thing(level, 'drag_1', part('rag'), {
      x: ((i % 7) - (i < 7 ? 3 : 2.5)) * 100,
      y: i < 7 ? -500 : -600,
      w: 96,
      h: 96,
    }),
  );
  const target = node('target', { w: 750, h: 1334 }, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    sprite('outside', part('outside'), { ...DOOR, scale: 0.9 }),
    node('doorway', DOOR, [emperor]),
    root1,
    contact,
    hitArea('contact2', BED.x, BED.y + 80, 250, 150),
    girl_1,
    girl_2,
    girl_3,
    swipe(level, 'drag_yao2', 'up', LAID.x + 18, LAID.y, false),
    swipe(level, 'drag_box', 'right', -8, -120),
    thing(level, 'drag11', part('rags'), { x: 4, y: -130, active: false }),
    yan1,
    yan2,
    ...hiddenTools,
    single,
  ]);
  level.fillWith({
    spine_boy: emperor.get(Skeleton),
    yan1: yan1.get(Skeleton),
    yan2: yan2.get(Skeleton),
    girl_1,
    girl_2,
    girl_3,
    root1,
    contact,
    single,
    hiddenTools,
    target,
  });
  return levelRoot(NAME, level, [target, asking, words, order]);
};
