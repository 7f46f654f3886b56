import { figure, mask, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { drag_line } from '#game/touch/drag_line';
import { animation } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { atWork, flyingTool, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_butterfly } from './level.ts';

const NAME = 'guhuazhaocha_b_butterfly';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
/** Places of the girl, the door of the tree and the box. */
const HER = { x: -140, y: -210 };
const DOOR = { x: 205, y: -33 };
const BOX = { x: 180, y: -350 };
const HEAD = 110;
/** Where a tool works: [x, y] from her feet's middle and the floor. */
const AT: Record<string, [x: number, y: number]> = {
  '1a': [120, HEAD],
  '1b': [0, HEAD],
  '1c': [110, HEAD - 40],
  '2a': [100, HEAD + 60],
  '2b': [60, HEAD + 120],
  '2c': [30, HEAD + 110],
  '3a': [0, HEAD + 170],
  '3b': [60, HEAD - 40],
  '4a': [50, -110],
  '4b': [90, -110],
  '4c': [0, -110],
  '5a': [120, 20],
  '6a': [0, -20],
};

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_butterfly();
  const here = { ...HER, active: false };
  /** The spider without its thread. */
  const spiderFace = hitArea('face', 0, 100, 160, 200);
  const girl = figure('spine_girl', spine('girl'), { ...here, scale: 1.5 });
  const caterpillar = figure('spine_guai', spine('caterpillar'), { ...HER, scale: 1.1 });
  const boy = figure('spine_boy', spine('brother'), { x: DOOR.x - 6, y: DOOR.y + 4, scale: 1.2, play: 'idle1' });
  const smoke = figure('spine_yan', spine('smoke'), here);
  const sunlight = figure('spine_light', spine('sunlight'), { x: -128, y: 396, active: false });
  const box = figure('spine_box', spine('box'), { ...BOX, active: false });
  const swirl = figure('spine_green', spine('swirl'), { ...DOOR, active: false });
  const spider = figure('zhizhu', spine('spider'), { x: 560, y: -153, active: false }, [spiderFace]);
  const flash = figure('efx_change', spine('flash'), here);
  const strike = figure('spine_she', spine('strike'), { x: HER.x + 70, y: 0, active: false });

  const hers = chatBubble('tip0', '', { x: HER.x, y: 10, wrap: 310 });
  const theirs = chatBubble('tip1', '', { x: DOOR.x, y: 318, wrap: 280 });
  const asks = chatBubble('tip2', '', { x: HER.x, y: 270, wrap: 310 });
  const question = asks.get(PrologueChatAdapt);
  level.speech.pinned = question;
  level.speakers = {
    girl: speaker(hers, girl.get(Skeleton)),
    boy: speaker(theirs, boy.get(Skeleton)),
    spider: speaker(theirs, spiderFace),
    ask: speaker(asks, girl.get(Skeleton)),
  };
  const bloom = animation('bloom', { '': { scale: [0, 0, 0.5, 1.2, 0.7, 1], angle: [0, -90, 0.7, 0] } });
  const hua1 = sprite('hua1', part('flowers'), { x: DOOR.x, y: 380, active: false, use: [bloom] });
  const saved = figure('brother', spine('brother'), { x: 105, scale: 1.5, play: 'idle3' });
  const sun = sprite('sun', part('sun'), { x: level.possun[0], y: 396 });
  sun.add(new drag_line().set({ yscale: 0, zindex: 0, clickEvents: [(event) => level.touchEvent(event)] }));

  const root1 = toolBar(level, true);
  const target = node('target', {}, [
    sprite('meadow', part('meadow'), { use: [new CoverScreen()] }),
    sun,
    mask('inside', { x: DOOR.x, y: DOOR.y + 200, w: 180, h: 400 }, [sprite('outside', part('outside'))]),
    boy,
    sprite('door1', part('door'), DOOR),
    sprite('door2', part('openDoor'), { ...DOOR, active: false }),
    hua1,
    swirl,
    sunlight,
    caterpillar,
    spider,
    girl,
    smoke,
    flash,
    strike,
    hitArea('contact_1', HER.x, HER.y + 130, 240, 300),
    hitArea('contact_2', HER.x, HER.y + 220, 240, 420),
    ...Object.entries(AT).map(([key, [x, y]]) => atWork(key, part(`tool/${key}`), { x: HER.x + x, y })),
    sprite('drag_book', part('book'), { x: 90, y: -330 }),
    sprite('light', part('glow'), { x: BOX.x, y: BOX.y + 70, active: false }),
    box,
    hitArea('kongtou', BOX.x, BOX.y + 70, 200, 190, { active: false }),
    sprite('drag_coat', part('gown'), { x: BOX.x, y: BOX.y + 80, active: false }),
    node('single', { active: false }, [sprite('shade', part('petals'), { use: [new CoverScreen()] })]),
    node('win', { y: -190, active: false }, [figure('sister', spine('beauty'), { x: -95, scale: 1.5 }), saved]),
    flyingTool(),
  ]);
  for (const name of ['drag_book', 'drag_coat']) draggable(level, target.child(name));
  tappable(level, target.child('kongtou'));
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    spine_guai: caterpillar.get(Skeleton),
    spine_boy: boy.get(Skeleton),
    spine_yan: smoke.get(Skeleton),
    spine_light: sunlight.get(Skeleton),
    spine_box: box.get(Skeleton),
    spine_green: swirl.get(Skeleton),
    zhizhu: spider.get(Skeleton),
    efx_change: flash.get(Skeleton),
    spine_she: strike.get(Skeleton),
    herSays: hers,
    question,
    hua1,
    saved: saved.get(Skeleton),
    root1,
    target,
  });
  return levelRoot(NAME, level, [target, root1, hers, theirs, asks]);
};
