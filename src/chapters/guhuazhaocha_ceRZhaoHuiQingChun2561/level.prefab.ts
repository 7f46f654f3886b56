import { figure, Label, node, type Prefab, Skeleton, sprite, tween } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright, COLOR } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { speaker } from '../common/speaker.ts';
import { roadLines } from '../kinds/runner/RoadLines.ts';
import { blackOverlay, gateBoard, heroine, scoreSign, slidingItems } from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_ceRZhaoHuiQingChun2561 } from './level.ts';

const NAME = 'guhuazhaocha_ceRZhaoHuiQingChun2561';
const part = (name: string) => `${NAME}/texture/${name}`;
const KINDS = [1, 3, 2, 4, 1, 3, 2, 4, 2, 4, 1, 3, 1, 3, 2, 4];
const place = (name: string) => sprite(name, part(name), { use: [new CoverScreen()] });

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_ceRZhaoHuiQingChun2561();
  const spine = (name: string, options = {}) => figure(name, `${NAME}/spine/${name}`, { scale: 1.35, ...options });
  const runner = spine('look4', { scale: 1.25, play: 'walk' });
  const girl = spine('look4', { x: -130, y: -330, play: 'idle' });
  const man = spine('man', { x: 140, y: -330 });
  const lad = spine('lad', { x: 140, y: -330, active: false });
  const girlSay = chatBubble('girlSay', '', { wrap: 320 });
  const manSay = chatBubble('manSay', '', { wrap: 320 });
  const score = scoreSign('70', { y: 436, h: 96 });
  score.child('label').y = 17;
  score.addChild(bright('goal', '目标 18岁', COLOR.dark, { size: 26, y: -24, color: COLOR.gold }));
  const [things, items] = slidingItems(NAME, KINDS);
  const [board, movePaiZi] = gateBoard(NAME, { endY: -340 });

  level.speakers = {
    man: speaker(manSay, man.get(Skeleton)),
    lad: speaker(manSay, lad.get(Skeleton)),
    girl: speaker(girlSay, girl.get(Skeleton)),
  };
  const spine_yanWu = sprite('spine_yanWu', part('smoke'), { x: 140, y: -160, active: false });
  tween(spine_yanWu).to(0.3, { scale: 1.15 }).to(0.3, { scale: 0.95 }).forever().start();
  const [her, herParts] = heroine(
    NAME,
    level,
    { y: -300, box: { w: 110, h: 420, y: 215 }, flash: { y: 180, scale: 1.3 } },
    [runner, score],
  );
  const mainBg = node('mainBg', { active: false }, [place('lane'), roadLines(level, 0xd8ab62), board, things, ...her]);
  const preBg = node('preBg', {}, [place('market'), man, lad, girl, spine_yanWu, girlSay, manSay]);
  const heiTu = blackOverlay();
  level.fillWith({
    spine_girl: runner.get(Skeleton),
    nanNode: man.get(Skeleton),
    scoreLabel: score.child('label').get(Label),
    items,
    movePaiZi,
    spine_preGirl: girl.get(Skeleton),
    shuaiNan: lad.get(Skeleton),
    spine_yanWu,
    ...herParts,
    mainBg,
    preBg,
    heiTu,
  });
  return levelRoot(NAME, level, [mainBg, preBg, heiTu]);
};
