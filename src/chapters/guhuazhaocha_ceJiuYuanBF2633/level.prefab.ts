import { figure, Label, node, type Prefab, Skeleton, sprite } from '#engine';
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
  scoreSign,
  slidingItems,
  textOf,
} from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_ceJiuYuanBF2633 } from './level.ts';

const NAME = 'guhuazhaocha_ceJiuYuanBF2633';
const part = (name: string) => `${NAME}/texture/${name}`;
const KINDS = [1, 4, 2, 5, 3, 6, 1, 4, 2, 5, 3, 6, 2, 5, 3, 6];
const place = (name: string) => sprite(name, part(name), { use: [new CoverScreen()] });

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_ceJiuYuanBF2633();
  const spine = (name: string, options = {}) => figure(name, `${NAME}/spine/${name}`, { scale: 1.3, ...options });
  const runner = spine('look1', { play: 'walk' });
  const girl = spine('look1', { x: -70, y: -330, play: 'idle' });
  const boy = spine('boy', { x: 90, y: -330 });
  const boySay = chatBubble('boySay', '', { x: 90, y: 80, wrap: 320 });
  const girlSay = chatBubble('girlSay', '', { x: -70, y: 80, wrap: 320 });
  const score = scoreSign('0', { y: 420 });
  const [things, items] = slidingItems(NAME, KINDS);
  const [board, movePaiZi] = gateBoard(NAME, {
    startY: 1000,
    contactY: 0,
    endY: -300,
    endTime: 1.5,
    near: 170,
    far: 230,
  });
  const qipao = narrator();

  level.speakers = {
    boy: speaker(boySay, boy.get(Skeleton)),
    girl: speaker(girlSay, girl.get(Skeleton)),
    loser: { bubble: textOf(qipao) },
  };
  const guai1 = spine('guai1', { x: 316, y: -96, scale: 0.5 });
  const guai2 = spine('guai2', { x: -316, y: -110, scale: 0.5 });
  const [her, herParts] = heroine(
    NAME,
    level,
    { y: -280, box: { w: 120, h: 460, y: 240 }, flash: { y: 190, scale: 1.35 } },
    [runner, score],
  );
  const mainBg = node('mainBg', { active: false }, [place('path'), roadLines(level, 0xc98b52), board, things, ...her]);
  const preBg = node('preBg', {}, [place('wood'), boy, girl, guai1, guai2, boySay, girlSay]);
  const shiBaiJs = node('shiBaiJs', { active: false }, [
    place('wood'),
    spine('guai1', { x: -210, y: -330, scale: 1.5, play: 'win' }),
    spine('guai2', { x: 220, y: -330, play: 'win' }),
    spine('look1', { y: -440, play: 'cry' }),
  ]);
  const heiTu = blackOverlay();
  const [curtain, curtainParts] = failCurtain(part('face'));
  level.fillWith({
    spine_girl: runner.get(Skeleton),
    girl: girl.get(Skeleton),
    boy: boy.get(Skeleton),
    scoreLabel: score.child('label').get(Label),
    items,
    movePaiZi,
    guai1,
    guai2,
    ...herParts,
    mainBg,
    preBg,
    shiBaiJs,
    heiTu,
    ...curtainParts,
  });

  return levelRoot(NAME, level, [mainBg, preBg, shiBaiJs, heiTu, qipao, ...curtain]);
};
