import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { speaker } from '../common/speaker.ts';
import { roadLines } from '../kinds/runner/RoadLines.ts';
import {
  blackOverlay,
  failCurtain,
  gateBoard,
  heroine,
  narrator,
  sign,
  slidingItems,
  textOf,
  tool,
  toolOnTray,
} from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_ceCYuJiaJiu2588 } from './level.ts';

const NAME = 'guhuazhaocha_ceCYuJiaJiu2588';
const part = (name: string) => `${NAME}/texture/${name}`;
const KINDS = [1, 3, 2, 4, 1, 3, 2, 4, 2, 4, 1, 3, 1, 3, 2, 4];
const place = (name: string) => sprite(name, part(name), { use: [new CoverScreen()] });

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_ceCYuJiaJiu2588();
  const spine = (name: string, options = {}) => figure(name, `${NAME}/spine/${name}`, { scale: 1.3, ...options });
  const girl = spine('girl', { scale: 1.15 });
  const queen = figure('queen', `${NAME}/spine/girl`, { y: -350, scale: 1.2 });
  const woman = spine('woman', { x: 130, y: -330 });
  const coach = spine('coach', { x: -165, y: -330 });
  const says = {
    woman: chatBubble('womanSay', '', { wrap: 330 }),
    coach: chatBubble('coachSay', '', { wrap: 330 }),
    patient: chatBubble('patientSay', '', { wrap: 330 }),
  };
  const [things, items] = slidingItems(NAME, KINDS);
  const [board, movePaiZi] = gateBoard(NAME);
  const qipao = narrator();

  level.speakers = {
    woman: speaker(says.woman, woman.get(Skeleton)),
    coach: speaker(says.coach, coach.get(Skeleton)),
    patient: speaker(says.patient, girl),
    doctor: { bubble: textOf(qipao) },
    queen: { bubble: textOf(qipao) },
  };
  const hearts = (options = {}) =>
    Array.from({ length: 8 }, (_, i) =>
      sprite(`heart${i + 1}`, 'communal2/texture/heart', { x: 34 * i - 119, w: 32, h: 32, ...options }),
    );
  const girlJinDuTiao = node('girlJinDuTiao', {}, hearts());
  const bar = sprite('bar', 'communal2/texture/pill', { y: 420, w: 300, h: 50 }, [
    ...hearts({ grey: true, opacity: 90 }),
    girlJinDuTiao,
  ]);
  const jiaBanWai = node('jiaBanWai', { y: 200, w: 230, h: 440 });
  const jiaBanDrag = tool(level, 'jiaBanDrag', { x: -86, y: 150, w: 100, h: 110, active: false }, [
    sprite('inHand', part('splint'), { active: false }),
  ]);
  const [tray, shouDaoDrag] = toolOnTray(level, 'shouDaoDrag', part('tray'), part('scalpel'));
  const waiSc = node('waiSc', { w: 1500, h: 1800 });
  const [her, herParts] = heroine(
    NAME,
    level,
    { y: -320, box: { w: 110, h: 430, y: 220 }, flash: { y: 200, scale: 1.4 } },
    [
      girl,
      jiaBanWai,
      sign('11aAni', part('syringe'), { x: 90, y: 170 }),
      sign('13aAni', part('pill'), { y: 240 }),
      sign('14aAni', part('drumstick'), { y: 240 }),
      sign('shouShuDaoAni', part('scalpel'), { x: -90, y: 170 }),
      bar,
      jiaBanDrag,
      says.patient,
    ],
  );
  const mainBg = node('mainBg', { active: false }, [
    waiSc,
    place('corridor'),
    roadLines(level, 0x8fcfc8),
    board,
    things,
    ...her,
    tray,
    shouDaoDrag,
  ]);
  const preBg = node('preBg', {}, [place('studio'), coach, woman, says.woman, says.coach]);
  const cgJieSuan = node('cgJieSuan', { active: false }, [place('theatre'), queen]);
  const heiTu = blackOverlay();
  const [curtain, curtainParts] = failCurtain(part('face'));
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    spine_cGongGirl: queen.get(Skeleton),
    woman: woman.get(Skeleton),
    coach: coach.get(Skeleton),
    items,
    movePaiZi,
    girlJinDuTiao,
    bar,
    jiaBanWai,
    jiaBanDrag,
    shouDaoDrag,
    waiSc,
    ...herParts,
    mainBg,
    preBg,
    cgJieSuan,
    heiTu,
    ...curtainParts,
  });

  return levelRoot(NAME, level, [mainBg, preBg, cgJieSuan, heiTu, qipao, ...curtain]);
};
