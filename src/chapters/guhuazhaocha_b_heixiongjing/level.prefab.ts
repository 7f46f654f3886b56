import { clip, figure, mask, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, clips } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { atWork, flyingTool, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_heixiongjing } from './level.ts';

const NAME = 'guhuazhaocha_b_heixiongjing';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
/** Places of the bear and his door. */
const HIM = { x: -155, y: -200 };
const DOOR = { x: 95, y: -33 };
const HEAD = 130;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_heixiongjing();
  const home = figure('spine_xiong0', spine('bear'), { ...HIM, scale: 1.6, play: 'idle' });
  const changed = figure('spine_xiong2', spine('changed'), { scale: 1.6, active: false });
  const wife = figure('spine_girl', spine('wife'), { y: -250, scale: 1.2 });
  const happyWife = figure('happyWife', spine('wife'), { x: 105, scale: 1.6, play: 'kissed' });
  const laughing = figure('laughing', spine('wife'), { y: 6, scale: 1.2, play: 'point' });
  const door = figure('spine_door', spine('door'), DOOR);
  const bear = chatBubble('tip1', '', { x: HIM.x, y: 270, wrap: 330 });
  const answer = chatBubble('tip2', '', { x: DOOR.x, y: 316, wrap: 300 });
  const blows = animation('hit', { '': { x: [0, HIM.x, 0.08, HIM.x - 40, 0.3, HIM.x] } });
  const stars = clips({ turn: clip({ loop: true, tracks: { '': { scaleX: [0, 1, 0.4, -1, 0.8, 1] } } }) }, true);

  const node_xiong2 = node('node_xiong2', { ...HIM, use: [blows] }, [changed]);
  level.speakers = {
    bear: speaker(bear, home.get(Skeleton)),
    wife: speaker(answer, wife.get(Skeleton)),
  };
  const root1 = toolBar(level);
  const target = node('target', {}, [
    sprite('home', part('home'), { use: [new CoverScreen()] }),
    mask('window', { x: 275, y: 120, w: 148, h: 190 }, [sprite('inside', part('inside')), wife]),
    sprite('windowFrame', part('window'), { x: 275, y: 120 }),
    door,
    node('door2', { ...DOOR, active: false }, [sprite('openDoor', part('openDoor'))]),
    node('caidan', { ...DOOR, active: false }, [
      laughing,
      sprite('sign', part('sign'), { x: 170, y: -90 }, [bright('text', '高老庄→', 0x7a3b22, { size: 34, y: 88 })]),
    ]),
    sprite('yaoshi', part('key'), { x: 262, y: -122, active: false }),
    sprite('huapen', part('pot'), { x: 262, y: -80 }),
    home,
    node_xiong2,
    sprite('ani_yun', part('dizzy'), { x: HIM.x, y: 262, active: false, use: [stars] }),
    figure('yanwu', spine('smoke'), { x: HIM.x, y: HIM.y + 10, active: false }),
    hitArea('contact', HIM.x, 20, 240, 440),
    hitArea('menzhu', DOOR.x, 150, 200, 400),
    atWork('3b', part('tool/3b'), { x: HIM.x + 40, y: HEAD - 20, scale: 0.7 }),
    atWork('3c', part('bees'), { x: HIM.x, y: HEAD, move: 30 }),
    atWork('4a', part('tool/4a'), { x: HIM.x, y: HEAD + 110, scale: 0.8 }),
    atWork('4b', part('can'), { x: HIM.x + 130, y: HEAD + 150, turn: 8, move: 4 }),
    atWork('4c', part('boom'), { x: HIM.x, y: HEAD + 100 }),
    sprite('jingzhi', part('mirror'), { x: 170, y: -330 }),
    sprite('win', part('win'), { y: 60, active: false }),
    node('single', { y: -200, active: false }, [
      figure('husband', spine('husband'), { x: -95, scale: 1.6, play: 'win' }),
      happyWife,
    ]),
    flyingTool(),
  ]);
  for (const name of ['jingzhi', 'yaoshi']) draggable(level, target.child(name));
  for (const name of ['contact', 'huapen']) tappable(level, target.child(name));
  level.fillWith({
    spine_xiong0: home.get(Skeleton),
    spine_xiong2: changed.get(Skeleton),
    spine_girl: wife.get(Skeleton),
    happyWife: happyWife.get(Skeleton),
    laughing: laughing.get(Skeleton),
    spine_door: door.get(Skeleton),
    node_xiong2,
    root1,
    target,
  });
  return levelRoot(NAME, level, [target, root1, bear, answer]);
};
