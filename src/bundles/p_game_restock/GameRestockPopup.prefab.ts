import { handler, node, type Prefab, Sprite, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays, twinkle } from '#game/kit/celebration';
import { popupFrame } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { RESTOCK } from '#game/TypeManager';
import { GameRestockPopup } from './GameRestockPopup.ts';

export const GameRestockPopupPrefab: Prefab = () => {
  const view = new GameRestockPopup();
  const goods = sprite('goods', 'p_game_restock/texture/balls', { y: 92 });
  const button = { y: -186, size: 'L' as const, w: 280 };
  view.fillWith({ goods: goods.get(Sprite) });
  return node('GameRestockPopup', { w: 750, h: 1334, use: [view] }, [
    popupFrame('次数用完啦', { h: 580 }, [
      rays('light', { y: 92, scale: 0.5 }),
      goods,
      twinkle('twinkle', { y: 92, w: 360, h: 180, rate: 4 }),
      bright('plus', `+${RESTOCK}`, 'coral', { x: 128, y: 42, size: 76, strokeWidth: 6 }),
      heading('text', `是否看视频增加${RESTOCK}次`, { y: -72, size: 38 }),
      textButton('rejectBtn', '不用了', {
        ...button,
        x: -182,
        w: 236,
        size: 'M',
        tone: 'plain',
        click: handler(view, 'clickReject'),
      }),
      textButton('sureBtn', `再来${RESTOCK}次`, {
        ...button,
        x: 130,
        w: 340,
        tone: 'purple',
        use: [callToActionPulse()],
        click: handler(view, 'clickMakeSure'),
      }),
    ]),
  ]);
};
