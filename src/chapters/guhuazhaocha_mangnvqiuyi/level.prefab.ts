import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, roomOf } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { answerBar } from '../kinds/quiz/parts.ts';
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
    boy: chatBubble('boySay', '', { wrap: 236 }),
    girl: chatBubble('girlSay', '', { wrap: 236 }),
    dog: chatBubble('dogSay'),
    police: chatBubble('policeSay', '', { wrap: 330 }),
  };

  const officer = node('officer', { x: 250, y: 36, w: 150, h: 170 });
  const dog = sprite('dog', part('dog'), { x: 44, y: FLOOR - 16 });
  const cupboard = sprite('cupboard', part('cupboard'), { x: -30, y: -57 });
  const steam = node('steam', { y: 34, active: false }, [
    sprite('puff', part('steam'), {
      use: [looping({ '': { y: [0, 0, 1.6, 26], opacity: [0, 0, 0.5, 230, 1.6, 0] } })],
    }),
  ]);

  level.speakers = {
    boy: speaker(says.boy, boy.get(Skeleton)),
    girl: speaker(says.girl, girl.get(Skeleton)),
    dog: speaker(says.dog, dog),
    police: speaker(says.police, officer),
  };
  const contact_1 = node('contact_1', { x: 186, y: FLOOR + 126 * SIZE, w: 120, h: 130 });
  const drag_cup = draggable(level, sprite('drag_cup', part('cup'), { x: -20, y: -88 }, [steam]));
  const bg1 = node('bg1', {}, [
    roomOf(part('room')),
    cupboard,
    sprite('desk', part('desk'), { x: -20, y: FLOOR + 40 }),
  ]);
  const clock = sprite('clock', part('clock'), { x: -28, y: 424 });
  const banknote = sprite('banknote', part('banknote'), { x: -60, y: -480 });
  const bg2 = roomOf(part('corridor'), { active: false });
  const [answers, answerParts] = answerBar(level);
  level.fillWith({
    win: win.get(Skeleton),
    fail: fail.get(Skeleton),
    dog,
    cupboard,
    steam,
    spine_girl: girl.get(Skeleton),
    spine_boy: boy.get(Skeleton),
    contact_1,
    drag_cup,
    bg1,
    props: [null, null, null, null, null, clock, banknote],
    bg2,
    ...answerParts,
  });

  return levelRoot(NAME, level, [
    node('target', { w: 750, h: 1000 }, [
      bg1,
      clock,
      bg2,
      boy,
      girl,
      win,
      dog,
      officer,
      banknote,
      contact_1,
      drag_cup,
      fail,
    ]),
    answers,
    ...Object.values(says),
  ]);
};
