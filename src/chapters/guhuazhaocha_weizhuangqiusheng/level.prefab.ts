import { BlockInput, figure, Label, label, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { COLOR } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { shakeRefused } from '../common/touchFeedback.ts';
import { darkness, pull, stepBar, thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_weizhuangqiusheng } from './level.ts';
import { Patrol } from './Patrol.ts';

const NAME = 'guhuazhaocha_weizhuangqiusheng';
const part = (name: string) => `${NAME}/texture/${name}`;
const HOLE = { x: -150, y: 20 };
const DIGS = { x: 150, y: -60 };
const LANTERN = { x: -326, y: 108 };

type Level = level_guhuazhaocha_weizhuangqiusheng;
const tool = (level: Level, name: string, x: number, y: number, active = true) =>
  thing(level, name, part(`tool/${name}`), { x, y, active });

function tools(level: Level): Node[] {
  const flower = tool(level, '2', -316, -456);
  flower.addChild(sprite('1', part('bee'), { x: 44, y: 44, active: false }));
  const shovel = tool(level, '9', 316, 60);
  shovel.add(animation('dig', { '': { angle: [0, 0, 0.15, 30, 0.3, 0, 0.45, 30, 0.6, 0, 0.75, 30, 0.9, 0] } }));
  const lantern = tool(level, '10', LANTERN.x, LANTERN.y);
  lantern.width = 70; // a finger that only slips on it doesn't give it to her
  lantern.opacity = 0;
  return [
    tool(level, '7', -310, -318, false),
    tool(level, '8', -185, -185, false),
    tool(level, '1', -306, -598),
    flower,
    tool(level, '3', -310, -306),
    tool(level, '4', 312, -560),
    tool(level, '5', 186, -592),
    tool(level, '6', 316, -420),
    shovel,
    lantern,
    tool(level, '11', 60, -600),
    tool(level, 'phone', -190, -596),
  ];
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_weizhuangqiusheng();
  const girl = figure('spine_girl', `${NAME}/spine/girl`, { y: -94, scale: 1.15 });
  const digging = figure('spine_boy1', `${NAME}/spine/killer`, { ...DIGS, scale: 0.86, play: 'dig' });
  const walking = figure('spine_boy2', `${NAME}/spine/killer`, { scale: 0.78, play: 'idle' });
  const whispering = chatBubble('girlTip', '', { wrap: 330 });
  const grumbling = chatBubble('killerTip', '', { wrap: 320 });
  const caption = sprite('hengfu', 'communal2/texture/speechBubble', { y: -420, w: 640, h: 130, active: false }, [
    label('words', '', { size: 34, font: 'text', color: COLOR.brown, wrap: 580, line: 46, align: 'center', y: 2 }),
  ]);

  const radish = sprite('8_2', part('leaves'), { x: -185, y: -185 });
  radish.on('touch-start', () => shakeRefused(radish, 0)); // it sits too deep to be pulled out
  const patrol = new Patrol().fillWith({ figure: walking.get(Skeleton) });
  const boy2 = node('boy2', { x: -128, y: -531, active: false, use: [patrol] }, [walking]);
  const pit = node('pit', HOLE, [
    sprite('legs', part('legs'), {
      y: -40,
      active: false,
      use: [animation('kick', { '': { angle: [0, -7, 0.12, 7, 0.24, -7] } }, { loop: true })],
    }),
  ]);
  level.speakers = {
    killer: speaker(grumbling, digging.get(Skeleton)),
    girl: speaker(whispering, girl.get(Skeleton)),
    hengfu: { bubble: caption.child('words').get(Label) },
  };
  const contact = node('contact', {}, [
    hitArea('1', HOLE.x, HOLE.y + 90, 190, 340),
    hitArea('2', -185, -185, 110, 110),
  ]);
  const fail = node('fail', { active: false }, [
    sprite('kitchen', part('kitchen'), { use: [new CoverScreen(), new BlockInput()] }),
    sprite('shou', part('more'), { x: 190, y: -130, scale: 0 }),
  ]);
  const single = darkness();
  const yin = sprite('yin', part('suds'), {
    active: false,
    use: [looping({ '': { scale: [0, 1, 0.15, 1.2, 0.3, 1], angle: [0, -8, 0.15, 8, 0.3, -8] } }, 'shake')],
  });
  const out = { y: [0, 20, 0.2, 0, 0.7, 330, 1.6, 1100], x: [0, -150, 0.7, -90, 1.6, 60], angle: [0, 0, 1.6, -360] };
  const target = node('target', { w: 750, h: 1000 }, [
    sprite('slope', part('slope'), { use: [new CoverScreen()] }),
    sprite('png10', part('lantern'), LANTERN),
    sprite('hole', part('hole'), HOLE),
    node('hider', { ...HOLE, use: [animation('out', { '': out })] }, [girl]),
    pit,
    sprite('rim', part('rim'), HOLE),
    sprite('1_shiti', part('grave'), { x: 262, y: -84 }),
    digging,
    radish,
    boy2,
    ...tools(level),
    sprite('phone2', part('ringing'), { x: HOLE.x + 100, y: HOLE.y + 100, active: false }),
    contact,
    pull(level, 'drag_up', 'up', { x: HOLE.x, y: HOLE.y + 90 }),
  ]);
  const [bar, loading] = stepBar(level.max_lv, 525, part('tool/2'));
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    spine_boy1: digging.get(Skeleton),
    spine_boy2: walking.get(Skeleton),
    patrol,
    boy2,
    pit,
    contact,
    fail,
    single,
    yin,
    target,
    loading,
  });
  return levelRoot(NAME, level, [target, bar, whispering, grumbling, fail, single, yin, caption]);
};
