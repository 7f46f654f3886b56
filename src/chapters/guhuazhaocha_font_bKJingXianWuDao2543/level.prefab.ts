import { BlockInput, clip, figure, label, mask, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { clips, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, roomOf } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { answerRow, quizScene } from '../kinds/quiz/parts.ts';
import { level_guhuazhaocha_font_bKJingXianWuDao2543 } from './level.ts';

const NAME = 'guhuazhaocha_font_bKJingXianWuDao2543';
const part = (name: string) => `${NAME}/texture/${name}`;
const FLOOR = -350;
const SIZE = 1.55;

const blownAway = clip({
  length: 0.9,
  loop: false,
  tracks: {
    cloth: { x: [0, 0, 0.9, 260], y: [0, 0, 0.9, 420], angle: [0, 0, 0.9, 500], opacity: [0, 255, 0.6, 255, 0.9, 0] },
  },
});
const kickedOut = clip({
  length: 0.8,
  loop: false,
  tracks: { png: { x: [0, 0, 0.8, -620], y: [0, 0, 0.4, 420, 0.8, 620], angle: [0, 0, 0.8, 700] } },
});

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_bKJingXianWuDao2543();
  const girl = figure('spine_girl', `${NAME}/spine/girl`, { y: FLOOR, scale: SIZE });
  const teacher = figure('spine_teacher', `${NAME}/spine/teacher`, { x: 242, y: FLOOR + 20, scale: SIZE });
  const says = {
    girl: chatBubble('girlSay', '', { wrap: 330 }),
    teacher: chatBubble('teacherSay', '', { wrap: 330 }),
    clown: chatBubble('clownSay', '', { wrap: 330 }),
    villain: chatBubble('qipao', '', { wrap: 360 }),
  };

  const yanZhao = node('yanZhao', { y: FLOOR + 232 * SIZE, use: [clips({ ani_yanZhaoFei: blownAway })] }, [
    sprite('cloth', part('blindfold')),
  ]);
  const girlSc = node('girlSc', { y: FLOOR + 230, w: 210, h: 440 });
  const jingFuDrag = draggable(level, sprite('jingFuDrag', part('uniform'), { x: -266, y: 262 }), { zindex: 9 });
  const yan = sprite('yan', part('stare'), { y: 228 * SIZE, active: false });
  const clownHead = node('head', { y: 222 * SIZE, w: 190, h: 190 });
  const xiaoChouNv = node('xiaoChouNv', { x: -760, y: FLOOR, use: [clips({ ani_chouFei: kickedOut })] }, [
    sprite('png', part('clown'), {}, [yan, clownHead]),
  ]);
  const boss = node('boss', { x: 78, y: -130, w: 480, h: 380 });
  level.speakers = {
    girl: speaker(says.girl, girl.get(Skeleton)),
    teacher: speaker(says.teacher, teacher.get(Skeleton)),
    clown: speaker(says.clown, clownHead),
    villain: speaker(says.villain, boss),
  };
  const shiBaiShou = sprite('shiBaiShou', part('hand'), { x: -40, y: -250, active: false });
  const shiBaiBoLi = sprite('shiBaiBoLi', part('cracks'), { active: false });
  const shiBaiBg = sprite(
    'shiBaiBg',
    part('caught'),
    { z: 6, active: false, use: [new CoverScreen(), new BlockInput()] },
    [boss, shiBaiShou, shiBaiBoLi],
  );
  const heiTu = darkOverlay('heiTu', { z: 8, active: false });
  const zheZhao = sprite('zheZhao', part('curtain'));
  const jieSuanBg = sprite('jieSuanBg', part('circus'), { z: 15, active: false, use: [new CoverScreen()] });
  const failJS = mask('failJS', { w: 600, h: 760, y: 20, z: 16, active: false }, [
    sprite('card', part('card')),
    bright('title', '明天演出，不见不散', 0x8a2f6a, { size: 40, y: -318 }),
    zheZhao,
  ]);
  const wanted = wantedPoster();
  const peel = sprite('peel', part('peel'), { x: -150, y: -225 });
  const purse = sprite('purse', part('purse'), {
    x: 160,
    y: -240,
    use: [looping({ '': { angle: [0, -9, 0.15, 9, 0.3, -9] } })],
  });
  const mirrored = node('mirrored', { x: -70, y: 170 }, [
    sprite('both', part('both'), { opacity: 90 }),
    sprite('peeping', part('peeping'), { x: 136, y: 70 }),
  ]);
  const glass = node('glass', { x: -30, y: 190, w: 360, h: 270 });
  const unlit = node('unlit', { active: false }, [
    darkOverlay('overlay', { opacity: 150 }),
    sprite('crown', part('crown'), { y: FLOOR, scale: SIZE }),
  ]);
  const [answers, answerParts] = answerRow(level);
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    spine_teacher: teacher.get(Skeleton),
    yanZhao,
    girlSc,
    jingFuDrag,
    yan,
    xiaoChouNv,
    shiBaiShou,
    shiBaiBoLi,
    shiBaiBg,
    heiTu,
    zheZhao,
    jieSuanBg,
    failJS,
    wanted,
    props: [null, null, peel, mirrored, purse],
    glass,
    unlit,
    ...answerParts,
  });

  return levelRoot(NAME, level, [
    quizScene([
      roomOf(part('studio')),
      sprite('hook', part('hook'), { x: -266, y: 352 }),
      mirrored,
      glass,
      wanted,
      sprite('shoes', part('shoes'), { x: -285, y: -228 }),
      peel,
      teacher,
      purse,
      girl,
      yanZhao,
      girlSc,
      xiaoChouNv,
      jingFuDrag,
      unlit,
      shiBaiBg,
      heiTu,
      jieSuanBg,
      failJS,
    ]),
    ...Object.values(says),
    answers,
  ]);
};
/** The poster behind the teacher. */
const wantedPoster = (): Node =>
  sprite('wanted', part('wanted'), { x: 190, y: 250 }, [
    label('word', '通缉', { size: 26, font: 'title', color: 0xa3201f, y: 56 }),
  ]);
