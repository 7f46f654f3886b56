import { BlockInput, clip, figure, Label, label, node, type Prefab, Skeleton, sprite } from '#engine';
import { COLOR } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { clips } from '../common/clips.ts';
import { darkSheet } from '../common/curtains.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable } from '../common/pieces.ts';
import { speaker } from '../common/speaker.ts';
import { answerBar, passingBy } from '../quiz/parts.ts';
import { level_guhuazhaocha_gyczc } from './level.ts';

const NAME = 'guhuazhaocha_gyczc';
const part = (name: string) => `${NAME}/texture/${name}`;

/** The door falls shut, and they are on their way. */
const drive = clip({ length: 1, loop: false, tracks: { dark: { opacity: [0, 0, 0.25, 255, 0.45, 255, 1, 0] } } });
const dig = clip({
  length: 0.7,
  loop: true,
  tracks: {
    shovel: { angle: [0, 20, 0.25, -24, 0.7, 20], y: [0, 60, 0.25, -10, 0.7, 60] },
    earth: { y: [0, -80, 0.25, -80, 0.5, 90, 0.7, -80], x: [0, 60, 0.25, 60, 0.7, 210], angle: [0, 0, 0.7, 300] },
  },
});

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_gyczc();
  const girl = figure('spine_girl1', `${NAME}/spine/girl`, { x: 165, y: -420, scale: 1.5, opacity: 0 });
  const driver = figure('spine_killer', `${NAME}/spine/killer`, { x: -190, y: -530, scale: 1.8 });
  const says = {
    girl: chatBubble('girlSay', '', { x: 150, y: 250, lean: -30, wrap: 330 }),
    killer: chatBubble('killerSay', '', { x: -170, y: 40, lean: 60, wrap: 330 }),
    girl2: chatBubble('girl2Say', '', { x: 165, y: -6, lean: -50, wrap: 330 }),
    girl_dream: chatBubble('girlDream', '', { x: 165, y: -6, lean: -50, wrap: 400 }),
  };
  const caption = label('words', '', { size: 40, font: 'title', color: COLOR.white });

  level.spine_girl1 = girl.get(Skeleton)!;
  level.spine_killer = driver.get(Skeleton)!;
  level.speakers = {
    girl: speaker(says.girl),
    killer: speaker(says.killer, level.spine_killer),
    girl2: speaker(says.girl2, level.spine_girl1),
    girl_dream: speaker(says.girl_dream),
    hengfu: { bubble: caption.get(Label)! },
  };
  level.street = passingBy(part('outside'));
  level.street.active = false;
  level.chuang = sprite('chuang', part('atWindow'), { x: 140, y: 146 });
  level.phone = draggable(level, sprite('phone', part('phone'), { x: 262, y: -196, opacity: 0 }));
  level.qunzi = draggable(level, sprite('qunzi', part('blanket'), { x: 165, y: -345, opacity: 0 }));
  level.body1 = sprite('body1', part('ghostTail'), { x: 165, y: -330, active: false });
  level.single = sprite('single', part('night'), { active: false });
  level.yin = node('yin', { y: -60, active: false, use: [clips({ dig })] }, [
    sprite('earth', part('earth')),
    sprite('shovel', part('shovel')),
    sprite('heap', part('heap'), { y: -150 }),
  ]);
  level.fail = sprite('fail', part('field'), { y: -1700, active: false, use: [new BlockInput()] });
  level.bg3 = node('bg3', { use: [clips({ drive })] }, [darkSheet('dark', { color: 0x120f2e, opacity: 0 })]);

  return levelRoot(NAME, level, [
    node('target', { w: 750, h: 1000 }, [
      sprite('parked', part('outside'), { y: 146 }),
      level.street,
      level.chuang,
      sprite('cabin', part('cabin')),
      sprite('mirror', part('mirror'), { y: 372 }),
      girl,
      level.body1,
      level.qunzi,
      level.phone,
      driver,
      sprite('wheel', part('wheel'), { x: -190, y: -370, scale: 0.9 }),
      sprite('dashboard', part('dashboard'), { y: -560 }),
    ]),
    answerBar(level),
    level.bg3,
    level.fail,
    level.single,
    level.yin,
    ...Object.values(says),
    sprite('hengfu', part('banner'), { y: 250, active: false }, [caption]),
  ]);
};
