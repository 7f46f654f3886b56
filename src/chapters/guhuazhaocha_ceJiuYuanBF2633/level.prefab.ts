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
  items,
  narrator,
  scoreSign,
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
  const things = items(NAME, level, KINDS);
  const board = gateBoard(NAME, level, { startY: 1000, contactY: 0, endY: -300, endTime: 1.5, near: 170, far: 230 });
  const qipao = narrator();

  level.spine_girl = runner.get(Skeleton);
  level.girl = girl.get(Skeleton);
  level.boy = boy.get(Skeleton);
  level.scoreLabel = score.child('label').get(Label);
  level.speakers = {
    boy: speaker(boySay, level.boy),
    girl: speaker(girlSay, level.girl),
    loser: { bubble: textOf(qipao) },
  };
  level.guai1 = spine('guai1', { x: 316, y: -96, scale: 0.5 });
  level.guai2 = spine('guai2', { x: -316, y: -110, scale: 0.5 });
  level.mainBg = node('mainBg', { active: false }, [
    place('path'),
    roadLines(level, 0xc98b52),
    board,
    things,
    ...heroine(NAME, level, { y: -280, box: { w: 120, h: 460, y: 240 }, flash: { y: 190, scale: 1.35 } }, [
      runner,
      score,
    ]),
  ]);
  level.preBg = node('preBg', {}, [place('wood'), boy, girl, level.guai1, level.guai2, boySay, girlSay]);
  level.shiBaiJs = node('shiBaiJs', { active: false }, [
    place('wood'),
    spine('guai1', { x: -210, y: -330, scale: 1.5, play: 'win' }),
    spine('guai2', { x: 220, y: -330, play: 'win' }),
    spine('look1', { y: -440, play: 'cry' }),
  ]);

  return levelRoot(NAME, level, [
    level.mainBg,
    level.preBg,
    level.shiBaiJs,
    blackOverlay(level),
    qipao,
    ...failCurtain(level, part('face')),
  ]);
};
