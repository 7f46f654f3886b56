import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable } from '../common/pieces.ts';
import { speaker } from '../common/speaker.ts';
import { answerBar } from '../quiz/parts.ts';
import { level_guhuazhaocha_mangnvqiuyi } from './level.ts';

const NAME = 'guhuazhaocha_mangnvqiuyi';
const part = (name: string) => `${NAME}/texture/${name}`;
const FLOOR = -345;
const SIZE = 1.5;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_mangnvqiuyi();
  const spine = (name: string, options: object) => figure(name, `${NAME}/spine/${name}`, options);
  const girl = spine('girl', { x: 186, y: FLOOR, scale: SIZE });
  const boy = spine('boy', { x: -232, y: FLOOR, scale: SIZE });
  const win = spine('win', { y: -300, active: false });
  const fail = spine('fail', { y: -300, active: false });
  const says = {
    boy: chatBubble('boySay', '', { x: -222, y: 120, lean: 24, wrap: 236 }),
    girl: chatBubble('girlSay', '', { x: 186, y: 116, lean: 10, wrap: 236 }),
    end: chatBubble('endSay', '', { x: 30, y: 190, wrap: 330 }),
  };

  level.spine_girl = girl.get(Skeleton)!;
  level.spine_boy = boy.get(Skeleton)!;
  level.win = win.get(Skeleton)!;
  level.fail = fail.get(Skeleton)!;
  level.speakers = {
    boy: speaker(says.boy, level.spine_boy),
    girl: speaker(says.girl, level.spine_girl),
    end: speaker(says.end),
  };
  level.contact_1 = node('contact_1', { x: 186, y: FLOOR + 126 * SIZE, w: 120, h: 130 });
  level.drag_cup = draggable(level, sprite('drag_cup', part('cup'), { x: -20, y: -88 }));
  level.bg1 = node('bg1', {}, [
    sprite('room', part('room')),
    sprite('desk', part('desk'), { x: -20, y: FLOOR + 40 }),
    sprite('dog', part('dog'), { x: 44, y: FLOOR - 16 }),
  ]);
  level.bg2 = sprite('bg2', part('corridor'), { active: false });

  return levelRoot(NAME, level, [
    node('target', { w: 750, h: 1000 }, [level.bg1, level.bg2, boy, girl, level.contact_1, level.drag_cup, win, fail]),
    answerBar(level),
    ...Object.values(says),
  ]);
};
