import { clip, figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { clips, fidgeting } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { atWork, flyingTool, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_zhuzhubiansheng } from './level.ts';

const NAME = 'guhuazhaocha_b_zhuzhubiansheng';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const HIM = { x: 195, y: -170 };
const SHED = { x: -20, y: -70 };
const BUTCHER = { x: -250, y: -200 };
const SIZE = 1.5;

const cut = clip({
  length: 1,
  loop: false,
  tracks: { '': { angle: [0, 0, 0.2, 24, 0.4, -10, 0.6, 24, 0.8, -10, 1, 0] } },
});
const grow = clip({ length: 0.34, loop: true, tracks: { '': { scaleX: [0, 1, 0.17, 1.14, 0.34, 1] } } });
const fall = clip({ length: 0.3, loop: false, tracks: { dai1: { y: [0, 700, 0.3, 0] } }, ease: 'quadIn' });
const open = clip({ length: 1, loop: false, tracks: { light: { opacity: [0, 0, 1, 255] } } });

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_zhuzhubiansheng();
  const player = figure('spine_player', spine('player'), { scale: SIZE, active: false });
  const butcher = figure('spine_tufu', spine('butcher'), { ...BUTCHER, scale: 1.4 });
  const sack = figure('spine_daizi', spine('sack'), SHED);
  const hero = figure('spine_da', spine('hero'), { ...HIM, scale: [-SIZE, SIZE], active: false });
  const bubbles = {
    pig: chatBubble('tip1', '', { wrap: 300 }),
    butcher: chatBubble('tip1', '', { wrap: 300 }),
    fairy: chatBubble('tip2', '', { wrap: 250 }),
    moon: chatBubble('tip2', '', { wrap: 300 }),
    couple: chatBubble('tip1', '', { wrap: 340 }),
  };
  const face = (name: string, x: number, y: number, size = 150) => node(name, { x, y, w: size, h: size });
  const pigs = face('pigs', HIM.x, 150);
  const prisoners = face('prisoners', SHED.x, 40, 100);
  const hers = face('hers', 110, 350);

  const smile = face('smile', 0, 0, 170);
  const moon = [
    sprite('moon1', part('moon'), { y: 700 }, [smile]),
    sprite('moon2', part('cloud'), { x: 336, y: 700 }, [
      sprite('held', part('scissors'), { y: -60, use: [fidgeting()] }),
    ]),
  ];
  level.speakers = {
    pig: speaker(bubbles.pig, pigs),
    hero: speaker(bubbles.pig, hero.get(Skeleton)),
    butcher: speaker(bubbles.butcher, butcher.get(Skeleton)),
    fairy: speaker(bubbles.fairy, prisoners),
    moon: speaker(bubbles.moon, smile),
    couple: speaker(bubbles.couple, hers),
  };
  const daizi_2 = node('daizi_2', { ...HIM, active: false, use: [clips({ fall })] }, [
    sprite('dai1', part('sackOpen')),
    sprite('dai2', part('sackFull'), { active: false }),
  ]);
  const root1 = toolBar(level, true);
  const target = node('target', {}, [
    sprite('yard', part('yard'), { use: [new CoverScreen()] }),
    node('sky', { x: -250, y: 330 }, moon),
    figure('girl', spine('fairy'), { ...SHED, scale: 1.05, play: 'idle' }),
    sack,
    sprite('door', part('door'), { ...SHED, active: false }),
    butcher,
    sprite('kao1', part('tied'), { ...HIM }, [sprite('kao2', part('sooty'), { opacity: 0 })]),
    sprite('zhu_1', part('freed'), { ...HIM, active: false }),
    atWork('fire', part('fire'), { x: HIM.x, y: HIM.y + 60, turn: 3, move: 6 }),
    node('player', { ...HIM, use: [clips({ grow })] }, [player]),
    hero,
    figure('yanwu', spine('smoke'), { ...HIM, active: false }),
    atWork('2a', part('tool/2a'), { x: HIM.x - 90, y: 60, scale: 0.9 }),
    atWork('4b', part('tool/4b'), { x: HIM.x, y: 230, scale: 0.8 }),
    atWork('4c', part('boom'), { x: HIM.x, y: 200 }),
    hitArea('contact', HIM.x, 20, 190, 380),
    pigs,
    prisoners,
    sprite('jiandao', part('scissors'), { x: 86, y: 289, opacity: 0, active: false, use: [clips({ cut })] }),
    sprite('dingpa', part('rake'), { x: -110, y: -335, angle: 10 }),
    daizi_2,
    node('single', { use: [clips({ open })] }, [
      sprite('light', part('heaven'), { opacity: 0, use: [new CoverScreen()] }),
    ]),
    node('lihui', { y: -220, active: false }, [
      figure('hero', spine('hero'), { x: -95, scale: 1.6, play: 'happy' }),
      figure('fairy', spine('fairy'), { x: 110, scale: 1.45, play: 'kissed' }),
      hers,
    ]),
    flyingTool(),
  ]);
  for (const name of ['jiandao', 'dingpa']) draggable(level, target.child(name));
  level.fillWith({
    spine_player: player.get(Skeleton),
    spine_daizi: sack.get(Skeleton),
    spine_tufu: butcher.get(Skeleton),
    spine_da: hero.get(Skeleton),
    moon,
    daizi_2,
    root1,
    target,
  });
  return levelRoot(NAME, level, [target, root1, ...Object.values(bubbles)]);
};
