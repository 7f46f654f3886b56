import { figure, mask, node, type Prefab, Skeleton, sprite, tween } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import {
  blackOverlay,
  failCurtain,
  gateBoard,
  heroine,
  narrator,
  slidingItems,
  textOf,
  tool,
} from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_ceRAiLaoShanQiu2619 } from './level.ts';

const NAME = 'guhuazhaocha_ceRAiLaoShanQiu2619';
const part = (name: string) => `${NAME}/texture/${name}`;
const KINDS = [1, 4, 2, 5, 3, 6, 1, 4, 2, 5, 3, 6, 2, 5, 3, 6, 1, 4];
const FULL = 520;

/** Foam that runs towards the player. */
function stream() {
  const foam = [-0.8, 0.35, -0.2, 0.75, -0.5, 0.1, 0.55].map((side, i) => {
    const one = sprite(`ripple${i}`, part('ripple'), { opacity: 0 });
    const run = (p: number) => {
      one.setPosition(side * (170 + 190 * p), 780 - 1560 * p);
      one.scale = 0.4 + 0.8 * p;
      one.opacity = 220 * Math.min(1, 4 * p);
    };
    tween(one)
      .delay(i * 0.55)
      .call(() => {
        tween(one).during(3.8, run).forever().start();
      })
      .start();
    return one;
  });
  return node('stream', {}, foam);
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_ceRAiLaoShanQiu2619();
  const girl = figure('girl', `${NAME}/spine/girl`, { scale: 1.3 });
  const anchor = figure('anchor', `${NAME}/spine/anchor`, { y: -410, scale: 1.25 });
  const [things, items] = slidingItems(NAME, KINDS);
  const [board, movePaiZi] = gateBoard(NAME, { startY: 1000, contactY: 100, endY: -300, near: 170, far: 200 });
  const qipao = narrator();
  const bubble = textOf(qipao);

  level.speakers = {
    girl: { bubble, figure: girl.get(Skeleton) },
    news: { bubble, figure: anchor.get(Skeleton) },
  };
  const jindu = mask('jindu', { x: -FULL / 2, w: 0, h: 40, anchor: [0, 0.5] }, [
    sprite('fill', 'communal2/texture/progressFill/yellow', { x: FULL / 2, w: FULL, h: 32 }),
  ]);
  const girlJinDuTiao = sprite(
    'girlJinDuTiao',
    'communal2/texture/progressTrack',
    { x: -72, y: 530, w: FULL + 16, h: 46 },
    [jindu, sprite('goal', 'communal2/texture/trophy', { x: FULL / 2 + 14, h: 66 })],
  );
  const weiXingDrag = tool(level, 'weiXingDrag', { x: -266, y: -520, w: 120, h: 110 }, [
    node('calls', { active: false }, [
      ...[0, 1, 2].map((i) =>
        sprite('wave', part('wave'), {
          y: 24,
          use: [looping({ '': { scale: [0, 0.3, 0.8, 0.3 + (i + 1) * 0.35], opacity: [0, 255, 0.5, 230, 0.8, 0] } })],
        }),
      ),
      sprite('hops', part('satellite'), { use: [looping({ '': { y: [0, 0, 0.2, 12, 0.4, 0, 0.8, 0] } })] }),
      sprite('lamp', part('lamp'), { x: 26, y: 34, use: [looping({ '': { opacity: [0, 255, 0.4, 60, 0.8, 255] } })] }),
    ]),
    sprite('look', part('satellite')),
  ]);
  const cgJieSuan = node('cgJieSuan', { active: false }, [
    sprite('studio', part('studio'), { use: [new CoverScreen()] }),
    anchor,
    sprite('desk', part('desk'), { y: -390 }),
  ]);
  const lab1 = bright('lab1', '一天后', 0x160d26, { size: 64 });
  const [her, herParts] = heroine(
    NAME,
    level,
    { y: -350, box: { w: 130, h: 390, y: 200 }, flash: { y: 170, scale: 1.3 } },
    [girl],
  );
  const heiTu = blackOverlay([lab1]);
  const [curtain, curtainParts] = failCurtain(part('face'));
  level.fillWith({
    items,
    movePaiZi,
    spine_girl: girl.get(Skeleton),
    jindu,
    girlJinDuTiao,
    weiXingDrag,
    cgJieSuan,
    lab1,
    ...herParts,
    heiTu,
    ...curtainParts,
  });

  return levelRoot(NAME, level, [
    sprite('bg', part('river'), { use: [new CoverScreen()] }),
    stream(),
    board,
    things,
    ...her,
    sprite('islet', part('islet'), { x: -266, y: -566 }),
    weiXingDrag,
    girlJinDuTiao,
    cgJieSuan,
    heiTu,
    qipao,
    ...curtain,
  ]);
};
