import { handler, Label, node, type Prefab } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame } from '#game/kit/panelParts';
import { small } from '#game/kit/style';
import { UIPlotTip } from './UIPlotTip.ts';

export const UIPlotTipPrefab: Prefab = () => {
  const view = new UIPlotTip();
  const info = small('info', '', { size: 32, wrap: 520, line: 48, align: 'center', y: 60 });
  view.fillWith({ infoLabel: info.get(Label) });
  return node('UIPlotTip', { w: 750, h: 1334, use: [view] }, [
    popupFrame('剧情提示', { w: 620, h: 460, close: handler(view, 'click', 'close') }, [
      info,
      textButton('backHomeBtn', '回家看看', { y: -130, tone: 'green', click: handler(view, 'click', 'backHome') }),
    ]),
  ]);
};
