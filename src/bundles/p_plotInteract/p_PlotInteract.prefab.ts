import { button, handler, Label, node, type Prefab, RichText, richText, Sprite, sprite, tween } from '#engine';
import { pill } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { BOX, BUST } from '#game/plot/dialogueBox';
import { p_PlotInteract } from './p_PlotInteract.ts';

const { floor: FLOOR } = BUST;
const FRAMES = ['communal2/texture/namePlate/blue', 'communal2/texture/namePlate/coral'];

const nameFrame = (name: string, x: number) =>
  sprite(name, FRAMES[0], { x, y: BOX.h / 2 - 2, w: 200, h: 66 }, [bright('name', '我', 0x3a2240, { size: 36, y: 3 })]);

export const p_PlotInteractPrefab: Prefab = () => {
  const view = new p_PlotInteract();

  // the speaker stands in the box, his text beside him
  const me = sprite('mainBodySp', 'p_plotInteract/texture/me', { x: BUST.x.me - 28, y: FLOOR, scale: 0.92 });
  const other = sprite('otherBodySp', null, { x: BUST.x.other, y: FLOOR, scale: 0.9 });
  const myName = nameFrame('mainBoxFrame', 190);
  const otherName = nameFrame('otherBoxFrame', -230);
  const text = richText('richText', '', {
    x: -130,
    y: BOX.h / 2 - 52,
    w: 400,
    anchor: [0.5, 1],
    align: 'left',
    font: 'text',
    size: 32,
    line: 48,
    wrap: 400,
    color: COLOR.brown,
  });
  const arrow = sprite('goOn', 'communal2/texture/goOn', { y: FLOOR + 26 });
  tween(arrow).by(0.4, { y: -8 }, 'sineInOut').by(0.4, { y: 8 }, 'sineInOut').forever().start();

  // free lines of a scene come between: who taps through all of them need not aim
  const goesOn = { press: false, needsAim: false, click: handler(view, 'click', 'goon') } as const;
  const mask = button('mask', { w: 1450, h: 2100, active: false, ...goesOn });
  const mainBodyNode = node('mainBody', {}, [me, myName]);
  const otherBodyNode = node('otherBody', {}, [other, otherName]);
  const face = button('face', { y: FLOOR + BUST.h / 2, w: BUST.w, h: BUST.h, ...goesOn });
  const goonBtn = button('goonBtn', { w: BOX.w, h: BOX.h, ...goesOn }, [arrow, face]);
  const guideGoon = pill('guideGoon', { y: -BOX.h / 2 - 28, w: 250, h: 46, active: false }, [
    bright('tip', '跟着小手点一点', 0x3a2240, { size: 28, y: 2 }),
  ]);
  const duihuakuangNode = node('duihuakuang', BOX, [
    sprite('box', 'communal2/texture/panel', { w: BOX.w, h: BOX.h }),
    mainBodyNode,
    otherBodyNode,
    text,
    // the whole box is the button
    goonBtn,
    guideGoon,
  ]);
  view.fillWith({
    idBoxFrames: FRAMES,
    mask,
    mainBodyNode,
    otherBodyNode,
    face,
    goonBtn,
    guideGoon,
    duihuakuangNode,
    mainBodySp: me.get(Sprite),
    otherBodySp: other.get(Sprite),
    otherBodyLabel: otherName.child('name').get(Label),
    mainBoxFrame: myName.get(Sprite),
    otherBoxFrame: otherName.get(Sprite),
    richText: text.get(RichText),
    arrow,
  });
  return node('p_PlotInteract', { w: 750, h: 1334, use: [view] }, [mask, duihuakuangNode]);
};
