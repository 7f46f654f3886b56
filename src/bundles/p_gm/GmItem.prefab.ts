import { button, editBox, handler, Label, node, type Prefab, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { pill } from '#game/kit/panelParts';
import { COLOR, heading } from '#game/kit/style';
import { GmItem } from './GmItem.ts';

const SIZE = { w: 288, h: 88 };

export const GmItemPrefab: Prefab = () => {
  const view = new GmItem();
  const title = heading('title', '', { size: 28, x: -122, anchor: [0, 0.5], align: 'left', shrink: 244 });
  const field = editBox(
    'editBox',
    { x: 66, w: 136, h: 76, size: 22, color: COLOR.cream, placeholder: '输入倍数', ended: handler(view, 'editEnded') },
    [pill('field', { w: 136, h: 56 })],
  );
  const step = { size: 'S' as const, w: 92, click: handler(view, 'clickSwitch') };
  const downNode = textButton('downNode', '-1', { ...step, x: -18, tone: 'coral' });
  const upNode = textButton('upNode', '+1', { ...step, x: 80, tone: 'green' });
  const gradeNode = node('gradeNode', {}, [downNode, upNode]);
  const switchNode = sprite('switchNode', 'communal2/texture/toggle/off', { x: 76 });
  view.fillWith({ itemContent: title.get(Label), editBox: field, downNode, upNode, gradeNode, switchNode });
  return button('GmItem', { ...SIZE, use: [view], click: handler(view, 'clickItem') }, [
    sprite('card', 'communal2/texture/card', SIZE),
    title,
    switchNode,
    gradeNode,
    field,
  ]);
};
