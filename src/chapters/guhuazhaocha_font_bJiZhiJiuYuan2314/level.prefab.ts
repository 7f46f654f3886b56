import { BlockInput, button, figure, handler, Label, mask, node, type Prefab, Skeleton, sprite } from '#engine';
import { pill } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { roomOf } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { answerRow, passingBy, quizScene } from '../kinds/quiz/parts.ts';
import { level_guhuazhaocha_font_bJiZhiJiuYuan2314 } from './level.ts';

const NAME = 'guhuazhaocha_font_bJiZhiJiuYuan2314';
const part = (name: string) => `${NAME}/texture/${name}`;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_bJiZhiJiuYuan2314();
  const spine = (name: string, options = {}) => figure(`spine_${name}`, `${NAME}/spine/${name}`, options);
  const girl = spine('girl', { x: 140, y: -430, scale: 1.5 });
  const driver = spine('siji', { x: -190, y: -530, scale: 1.9 });
  const operator = spine('police', { y: -187, scale: 0.86 });
  const says = {
    operator: chatBubble('operatorSay', '', { x: -150, y: 306, wrap: 330 }),
    girl: chatBubble('girlSay', '', { x: 120, y: 104, wrap: 320 }),
    driver: chatBubble('driverSay', '', { x: -170, y: 60, wrap: 320 }),
    police: chatBubble('policeSay', '', { x: 200, y: 150, wrap: 320 }),
  };
  const count = bright('lastLabel', '1/7', COLOR.dark, { size: 32, y: 1 });

  level.speakers = {
    operator: speaker(says.operator, operator.get(Skeleton)),
    girl: speaker(says.girl, girl.get(Skeleton)),
    driver: speaker(says.driver, driver.get(Skeleton)),
    police: speaker(says.police),
  };
  const daLou = sprite('daLou', part('hotel'), { x: -50, y: 35, scale: 0.86, active: false }, [
    bright('name', '喜来乐大酒店', 0xa3201f, { size: 30, y: 94 }),
  ]);
  const jingCha = sprite('jingCha', part('police'), { x: 190, y: 100, active: false });
  const wheel = sprite('wheel', part('wheel'), { x: -190, y: -370, scale: 0.9 });
  const beat = { scale: [0, 1, 0.2, 1.6, 0.4, 1, 0.8, 1] };
  const siJiClick = button(
    'siJiClick',
    { x: -190, y: -160, w: 320, h: 400, press: false, active: false, click: handler(level, 'readToSiJiClickOn') },
    [sprite('anger', part('anger'), { x: 104, y: 150, use: [looping({ '': beat })] })],
  );
  const leftHeiPing = darkOverlay('leftHeiPing', { opacity: 0, active: false, use: [new BlockInput()] });
  const lastSiJI = sprite('lastSiJI', part('face'), { y: -350, scale: 0, active: false });
  const [answers, answerParts] = answerRow(level);
  level.fillWith({
    lastLabel: count.get(Label),
    spine_girl: girl.get(Skeleton),
    spine_siji: driver.get(Skeleton),
    spine_police: operator.get(Skeleton),
    daLou,
    jingCha,
    wheel,
    siJiClick,
    leftHeiPing,
    lastSiJI,
    ...answerParts,
  });

  return levelRoot(NAME, level, [
    quizScene([
      passingBy(part('outside')),
      daLou,
      jingCha,
      roomOf(part('cabin')),
      girl,
      sprite('frontSeat', part('frontSeat'), { x: 160, y: -270 }),
      driver,
      wheel,
      sprite('dashboard', part('dashboard'), { y: -560 }),
      siJiClick,
    ]),
    node('call', { x: -250, y: 356 }, [
      sprite('desk', part('desk')),
      mask('window', { w: 196, h: 190 }, [operator]),
      sprite('counter', part('counter')),
    ]),
    ...Object.values(says),
    answers,
    pill('jinDuNumLabNode', { x: -250, y: 232, w: 110, h: 48 }, [count]),
    leftHeiPing,
    lastSiJI,
  ]);
};
