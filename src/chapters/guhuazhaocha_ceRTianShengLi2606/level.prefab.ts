import { figure, Label, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { speaker } from '../common/speaker.ts';
import { roadLines } from '../kinds/runner/RoadLines.ts';
import { blackOverlay, gateBoard, heroine, narrator, scoreSign, slidingItems, textOf } from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_ceRTianShengLi2606 } from './level.ts';

const NAME = 'guhuazhaocha_ceRTianShengLi2606';
const part = (name: string) => `${NAME}/texture/${name}`;
const KINDS = [1, 4, 2, 5, 3, 6, 1, 4, 2, 5, 3, 6, 2, 5, 3, 6];
const place = (name: string) => sprite(name, part(name), { use: [new CoverScreen()] });

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_ceRTianShengLi2606();
  const spine = (name: string, options = {}) => figure(name, `${NAME}/spine/${name}`, { scale: 1.3, ...options });
  const runner = spine('look1', { scale: 1.2, play: 'walk' });
  const girl = spine('look1', { x: -130, y: -330, play: 'idle' });
  const boy = spine('boy', { x: 140, y: -330 });
  const beauty = spine('look8', { x: -110, y: -340, play: 'idle' });
  const beau = spine('boy', { x: 620, y: -360, active: false });
  const says = {
    girl: chatBubble('girlSay', '', { x: -130, y: 90, wrap: 320 }),
    boy: chatBubble('boySay', '', { x: 140, y: 90, wrap: 320 }),
    runner: chatBubble('runnerSay', '', { y: 440, wrap: 320 }),
    beauty: chatBubble('beautySay', '', { x: -110, y: 100, wrap: 320 }),
    beau: chatBubble('beauSay', '', { x: 190, y: 70, wrap: 300 }),
  };
  const score = scoreSign('0', { y: 400 });
  const [things, items] = slidingItems(NAME, KINDS);
  const [board, movePaiZi] = gateBoard(NAME, {
    startY: 970,
    contactY: -30,
    endY: -480,
    endTime: 2.25,
    near: 160,
    far: 210,
  });
  const qipao = narrator();

  const wig = sprite('wig', part('wig'), { x: 190, y: -40, scale: 1.3, active: false });
  const fallen = sprite('fallen', null, { x: -130, y: -18, scale: 1.3, active: false });
  level.speakers = {
    girl: speaker(says.girl, girl.get(Skeleton)),
    boy: speaker(says.boy, boy.get(Skeleton)),
    // the bubble points at the score over her head
    runner: { ...speaker(says.runner, runner.get(Skeleton)), thing: score },
    beauty: speaker(says.beauty, beauty.get(Skeleton)),
    beau: speaker(says.beau, beau.get(Skeleton)),
    host: { bubble: textOf(qipao) },
  };
  const [her, herParts] = heroine(
    NAME,
    level,
    { y: -490, box: { w: 110, h: 380, y: 190 }, flash: { y: 180, scale: 1.3 } },
    [runner, score, says.runner],
  );
  const mainBg = node('mainBg', { active: false }, [
    place('street'),
    roadLines(level, 0xc3a3d0),
    board,
    things,
    ...her,
  ]);
  const preBg = node('preBg', {}, [place('home'), boy, girl, fallen, says.girl, says.boy]);
  const cgJieSuanBg = node('cgJieSuanBg', { active: false }, [
    place('gala'),
    beauty,
    beau,
    wig,
    says.beauty,
    says.beau,
  ]);
  const heiTu = blackOverlay();
  level.fillWith({
    girl: girl.get(Skeleton),
    boy: boy.get(Skeleton),
    beauty: beauty.get(Skeleton),
    beau: beau.get(Skeleton),
    scoreLabel: score.child('label').get(Label),
    items,
    movePaiZi,
    spine_girl: runner.get(Skeleton),
    wig,
    fallen,
    ...herParts,
    mainBg,
    preBg,
    cgJieSuanBg,
    heiTu,
  });
  return levelRoot(NAME, level, [mainBg, preBg, cgJieSuanBg, heiTu, qipao]);
};
