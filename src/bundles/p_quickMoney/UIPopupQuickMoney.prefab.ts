import { figure, fillParent, handler, node, type Prefab, Skeleton, Sprite, sprite } from '#engine';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { rays, twinkle } from '#game/kit/celebration';
import { popupFrame, speechBubble } from '#game/kit/panelParts';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { popupCash } from '#game/widgets/GemItem';
import { UIPopupQuickMoney } from './UIPopupQuickMoney.ts';

export const UIPopupQuickMoneyPrefab: Prefab = () => {
  const view = new UIPopupQuickMoney();
  const boss = figure('boss', 'p_quickMoney/spine/boss', { x: -186, y: -66, scale: 1.3, play: 'idle' });
  const multiple = sprite('multiple', 'p_quickMoney/texture/multiple/0', { x: 236, y: 96 });
  const claim = textButton('claimBtn', '获得', {
    y: -166,
    size: 'L',
    w: 470,
    tone: 'purple',
    use: [callToActionPulse()],
    click: handler(view, 'click', 'claim'),
  });
  const button = { y: -292, w: 270 };
  const refresh = textButton('refreshBtn', '刷新倍率', {
    ...button,
    x: -150,
    tone: 'purple',
    click: handler(view, 'click', 'refresh'),
  });
  const treasure = sprite('treasure', 'p_quickMoney/texture/treasure', { x: 108, y: -46, scale: 0.86 });
  view.fillWith({
    treasure,
    boss: boss.get(Skeleton),
    multipleSprite: multiple.get(Sprite),
    claimFace: claim.get(ButtonFace),
    refreshFace: refresh.get(ButtonFace),
  });
  return node('UIPopupQuickMoney', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('快速赚钱', { h: 760, close: handler(view, 'click', 'close') }, [
      rays('rays', { x: 100, y: 50, scale: 0.72 }),
      treasure,
      twinkle('twinkle', { x: 108, y: 40, w: 380, h: 180 }),
      boss,
      speechBubble('words', '二爷想要助你快速逆袭\n立即暴富！', { x: 110, y: 232, w: 350, size: 28, tail: 'beside' }),
      multiple,
      claim,
      refresh,
      textButton('laterBtn', '暂时不了', { ...button, x: 150, tone: 'plain', click: handler(view, 'click', 'close') }),
    ]),
    popupCash(),
  ]);
};
