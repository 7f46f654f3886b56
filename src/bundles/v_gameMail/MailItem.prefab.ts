import { button, handler, Label, type Prefab, RichText, richText, Sprite, sprite } from '#engine';
import { avatar } from '#game/kit/panelParts';
import { COLOR, heading } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { MailItem } from './MailItem.ts';

const ROW = { w: 706, h: 136 };
const WORDS_X = -206;

export const MailItemPrefab: Prefab = () => {
  const view = new MailItem();
  const breathe = new ComBreathe().set({ initAround: 1.5, around: 1.3 });
  const face = avatar('avatar', '', { x: -284, y: 2, tone: 'coral' });
  const title = heading('mailTitle', '', { x: WORDS_X, y: 27, size: 36, align: 'left', shrink: 360 });
  const text = richText('mailDescribe', '', { x: WORDS_X, y: -22, size: 27, align: 'left', color: COLOR.small });
  const mailTipNode = sprite('mailTipNode', 'communal2/texture/badgeNew', {
    x: 300,
    y: 2,
    use: [breathe],
  });
  view.fillWith({
    mailTipNode,
    mailIcon: face.child('head').get(Sprite),
    mailTitle: title.get(Label),
    mailDescribe: text.get(RichText),
  });
  return button('MailItem', { ...ROW, press: 0.97, click: handler(view, 'clickMail'), use: [view] }, [
    sprite('card', 'communal2/texture/card', ROW),
    face,
    title,
    text,
    mailTipNode,
  ]);
};
