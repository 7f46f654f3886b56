import { figure, handler, node, type Prefab, richText } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame, speechBubble } from '#game/kit/panelParts';
import { COLOR } from '#game/kit/style';
import { UIPopupRestartTip } from './UIPopupRestartTip.ts';

export const UIPopupRestartTipPrefab: Prefab = () => {
  const view = new UIPopupRestartTip();
  const button = { y: -226, w: 270 };
  return node('UIPopupRestartTip', { w: 750, h: 1334, use: [view] }, [
    popupFrame('重置游戏', { h: 620, close: handler(view, 'click', 'close') }, [
      figure('hero', 'p_restart/spine/hero', { x: -116, y: -22, scale: 0.9 }),
      speechBubble('plea', '别丢下我啊！', { x: 106, y: 156, w: 240, tail: 'beside' }),
      richText('message', '重新开始会<br/><color=#E8453C>【清空当前存档】</color><br/>是否继续？', {
        font: 'title',
        size: 34,
        line: 48,
        color: COLOR.brown,
        align: 'center',
        y: -96,
      }),
      textButton('cancelBtn', '取消', { ...button, x: -150, tone: 'green', click: handler(view, 'click', 'close') }),
      textButton('restartBtn', '是的', { ...button, x: 150, tone: 'coral', click: handler(view, 'click', 'restart') }),
    ]),
  ]);
};
