import {
  figure,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  type Prefab,
  RichText,
  richText,
  Sprite,
  sprite,
} from '#engine';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { confetti, rays, twinkle } from '#game/kit/celebration';
import { card, popupFrame, progressBar, titleRibbon } from '#game/kit/panelParts';
import { COLOR, heading } from '#game/kit/style';
import { cashCounter, popupCash } from '#game/widgets/GemItem';
import { UIPopupMiniGameEnd } from './UIPopupMiniGameEnd.ts';

const H = 900;
const FEET_Y = 34;

const winBar = (): Node =>
  node('winBar', {}, [
    rays('light', { y: 180, scale: 0.88 }),
    figure('hero', 'p_minigameEnd/spine/hero', { y: FEET_Y, scale: 1.06, play: 'win' }),
    twinkle('twinkle', { y: 190, w: 520, h: 260 }),
    titleRibbon('胜利', { y: H / 2 - 6 }),
    confetti('confetti', { y: -200 }),
  ]);
function loseBar(): Node {
  const ribbon = titleRibbon('失败', { y: H / 2 - 6 });
  ribbon.get(Sprite).grey = true;
  ribbon.child('title').get(Label).stroke = 0x4a4e5c;
  return node('loseBar', {}, [
    sprite('cloud', 'p_minigameEnd/texture/cloud', { y: 250 }),
    figure('hero', 'p_minigameEnd/spine/hero', { y: FEET_Y, scale: 1.06, play: 'lose' }),
    ribbon,
  ]);
}

/** Captions are part of the frame, the values come with the round. */
function stats(): Node {
  const value = (name: string, x: number, color = COLOR.red) =>
    heading(name, '', { x, y: 26, size: 32, color, anchor: [0, 0.5], align: 'left', shrink: 130 });
  const caption = (text: string, x: number) => heading('caption', text, { x, y: 26, size: 28, anchor: [1, 0.5] });
  return node('showData', { y: -216 }, [
    card('card', { w: 590, h: 118 }),
    caption('用时：', -150),
    value('timeValueLabel', -150),
    caption('击杀：', 130),
    value('killValueLabel', 130),
    progressBar('progress', { y: -24, w: 530, h: 38 }),
    heading('progressValueLabel', '', { y: -22, size: 26, color: COLOR.white, stroke: 0x4f2e13 }),
  ]);
}

export const UIPopupMiniGameEndPrefab: Prefab = () => {
  const view = new UIPopupMiniGameEnd();
  const words = richText('endDescribe', '', {
    font: 'title',
    size: 30,
    line: 44,
    wrap: 600,
    align: 'center',
    color: COLOR.dark,
    y: -130,
    folder: 'p_minigameEnd/texture/',
  });
  const button = { x: 130, y: -346, size: 'L' as const, w: 340 };
  const restartBtn = textButton('restartBtn', '再来一次', {
    ...button,
    sign: 'communal2/texture/video',
    click: handler(view, 'clickRestart'),
  });
  restartBtn.child('sign').name = 'video';
  restartBtn.get(ButtonFace).forVideo = false;
  const challengeOnBtn = textButton('challengeOnBtn', '继续挑战', {
    ...button,
    click: handler(view, 'clickChallengeOn'),
  });
  const modelView = node('modelView', {}, [winBar(), loseBar()]);
  const showDataNode = stats();
  const purse = cashCounter('gold');
  view.fillWith({ endDescribe: words.get(RichText), restartBtn, challengeOnBtn, modelView, showDataNode, purse });
  return node('UIPopupMiniGameEnd', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('', { h: H }, [
      modelView,
      words,
      showDataNode,
      textButton('backBtn', '返回主页', { x: -182, y: -346, w: 236, tone: 'plain', click: handler(view, 'clickBack') }),
      restartBtn,
      challengeOnBtn,
    ]),
    popupCash(purse),
  ]);
};
