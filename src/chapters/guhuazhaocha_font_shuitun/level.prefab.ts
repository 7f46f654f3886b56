import { type ClipTracks, figure, label, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { COLOR } from '#game/kit/style';
import { animation, looping } from '../common/clips.ts';
import { caption } from '../common/sceneParts.ts';
import { cardRow } from '../kinds/dressing/cards.ts';
import { body, zoomScene } from '../kinds/zoom/scene.ts';
import { level_guhuazhaocha_font_shuitun } from './level.ts';
import { CHOICES, type Choice } from './makeover.ts';

const NAME = 'guhuazhaocha_font_shuitun';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const DOOR = { x: -205, y: -33 };
const HER = { x: 70, y: -395 };
/** Where she ends as a star, seen through the window. */
const SKY = { x: 108, y: 318 };
const SIZE = 1.5;

/** Where the thing comes in, seen from her feet, and how it moves there. */
const ACTS: Record<Choice['act'], { x: number; y: number; seconds: number; tool: ClipTracks }> = {
  pour: { x: 120, y: 470, seconds: 1.2, tool: { angle: [0, 0, 0.3, 35, 1, 35, 1.2, 0], y: [0, 60, 0.3, 0] } },
  knock: {
    x: 70,
    y: 440,
    seconds: 1,
    tool: { angle: [0, 0, 0.25, -40, 0.35, 35, 0.6, -40, 0.7, 35, 1, 0], y: [0, 50, 0.35, 0] },
  },
  rub: {
    x: 0,
    y: 250,
    seconds: 1.1,
    tool: { x: [0, -90, 0.2, 90, 0.4, -90, 0.6, 90, 0.8, -90, 1.1, 90], y: [0, 120, 1.1, -120] },
  },
  show: { x: 0, y: 240, seconds: 0.9, tool: { scale: [0, 0.3, 0.25, 1.7, 0.35, 1.5, 0.7, 1.5, 0.9, 0.2] } },
};
const act = (turn: number, button: number): Node => {
  const name = `${turn + 1}_${button}`;
  const { x, y, seconds: length, tool } = ACTS[CHOICES[turn][button].act];
  return node(name, { x, y, active: false, use: [animation(name, { tool }, { length })] }, [
    sprite('tool', part(`tool/${name}`), { scale: 1.2 }),
  ]);
};

/** A phone with messages of her ex. */
function phone(): Node {
  const line = (name: string, text: string, y: number) =>
    label(name, text, { font: 'text', size: 32, color: COLOR.brown, x: -150, y, align: 'left' });
  return node('wxnd', { w: 560, h: 860 }, [
    sprite('phone', part('phone')),
    label('name', '前男友', { font: 'title', size: 40, color: COLOR.brown, y: 292 }),
    line('line1', '在吗？', 168),
    line('line2', '我后悔了！', 58),
    line('line3', '我已经到你家门口啦！', -52),
    label('go', '看看门外是谁', { font: 'title', size: 36, color: 0xffffff, y: -276 }),
  ]);
}
/** She flies out of the window. */
const flight = {
  x: [0, HER.x, 0.9, SKY.x],
  y: [0, HER.y, 0.45, 120, 0.9, SKY.y],
  angle: [0, 0, 0.9, -720],
  scale: [0, 1, 0.5, 0.6, 0.9, 0.02],
};
/** The closing scene: a proposal in a garden. */
function garden() {
  const [beautyBody, beauty] = body('beauty', spine('beauty'), { x: 130, y: -330, size: 1.6, play: 'idle' });
  const [suitorBody, suitor] = body('suitor', spine('suitor'), { x: -165, y: -330, size: 1.5, play: 'idle' });
  const scene = node('shengli', { z: 250, active: false }, [
    sprite('garden', part('garden'), { use: [new CoverScreen()] }),
    suitorBody,
    beautyBody,
  ]);
  return [scene, { beauty, suitor }] as const;
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_shuitun();
  const [womanBody, woman] = body('girl', spine('girl'), {
    ...HER,
    size: SIZE,
    opacity: 0,
    use: [animation('renfei', { '': flight }, { length: 0.9 })],
  });
  const [capybaraBody, capybara] = body('dongwu', spine('capybara'), { ...HER, size: SIZE, play: 'idle' });
  const [exBody, ex] = body('nanren', spine('ex'), { x: DOOR.x, y: DOOR.y + 16, size: 1.05, play: 'wait' });
  const tangerine = figure('juzi', spine('tangerine'), { x: -120, y: -440, active: false });
  const mirror = figure('xjz', spine('mirror'), { x: 270, y: -360, active: false });
  const flash = figure('sg', spine('flash'), { x: HER.x, y: HER.y + 20, scale: 1.2, active: false });

  const message = phone();
  const screen = node('wx', { z: 320, active: false }, [
    sprite('shade', part('shade'), { use: [new CoverScreen()] }),
    message,
  ]);
  const loudspeaker = sprite('luyinji', part('speaker'), { x: -225, y: -430 });
  const dress = sprite('qunzi', part('dress'), { x: 268, y: -60 });
  const leaves = node('leaves', DOOR, [
    sprite('left', part('leaf'), { x: -100 }),
    sprite('right', part('leaf'), { x: 100, scale: [-1, 1] }),
  ]);
  const broken = node('men', { active: false }, [sprite('door', part('broken'), { x: -165, y: -190 })]);
  const acts = node(
    'acts',
    { ...HER, z: 30 },
    CHOICES.flatMap((choices, turn) => choices.map((_, button) => act(turn, button))),
  );
  const [closing, couple] = garden();

  const lost = node('shibai');
  const star = sprite('star', part('star'), {
    ...SKY,
    active: false,
    use: [looping({ '': { scale: [0, 0.5, 0.4, 1.3, 0.8, 0.5], angle: [0, 0, 0.8, 40] } })],
  });
  const ArrSpfs = CHOICES.flatMap((choices, turn) => choices.map((_, button) => part(`tool/${turn + 1}_${button}`)));
  const wish = caption('wish', { y: -426, z: 40 });
  const [cards, ArrBtns] = cardRow(level, part('card'), { y: -560, z: 40 });
  level.fillWith({
    SpineArrs: [woman, capybara, tangerine.get(Skeleton), ex, mirror.get(Skeleton), flash.get(Skeleton)],
    talkers: { girl: capybara, man: ex },
    hiddenTools: [loudspeaker],
    CanMoveNodeArrs: [dress, loudspeaker, message],
    leaves,
    ...couple,
    SceneArrs: [lost, closing, screen, acts, broken],
    star,
    ArrSpfs,
    wish,
    ArrBtns,
  });

  return zoomScene(NAME, level, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    sprite('hall', part('hall'), { x: DOOR.x, y: DOOR.y + 190 }),
    star,
    exBody,
    leaves,
    sprite('jamb', part('jamb'), DOOR),
    dress,
    broken,
    mirror,
    tangerine,
    womanBody,
    capybaraBody,
    loudspeaker,
    acts,
    lost,
    flash,
    wish,
    cards,
    closing,
    screen,
  ]);
};
