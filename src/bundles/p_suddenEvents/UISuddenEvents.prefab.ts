import { handler, Label, type Node, node, type Prefab, richText, sprite, tween } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays } from '#game/kit/celebration';
import { card, popupFrame, well } from '#game/kit/panelParts';
import { bright, COLOR, heading } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { UISuddenEvents } from './UISuddenEvents.ts';

const OPTIONS = ['先请大家喝碗绿豆汤', '派遥遥去讲讲道理', '假装什么都没看见'];
const RED = 0xff5a4a;

/** Red light that swells and turns round a siren. */
function alarm(): Node {
  const glow = sprite('glow', 'communal2/texture/light/soft', { w: 460, h: 460, color: RED });
  tween(glow).to(0.35, { opacity: 70 }, 'sineInOut').to(0.35, { opacity: 255 }, 'sineInOut').forever().start();
  const siren = sprite('siren', 'p_suddenEvents/texture/siren', { y: 8 });
  tween(siren).to(0.08, { angle: 5 }).to(0.16, { angle: -5 }).to(0.08, { angle: 0 }).delay(0.3).forever().start();
  return node('alarm', { y: 286 }, [glow, rays('beams', { color: RED, scale: 0.66 }), siren]);
}
const option = (text: string, i: number): Node =>
  card('option', { w: 598, h: 76, y: 84 - i * 84 }, [
    sprite('plate', 'communal2/texture/badge', { x: -256, y: 2 }),
    bright('number', String(i + 1), 0xb81a16, { x: -256, y: 3, size: 26, strokeWidth: 2 }),
    heading('text', text, { x: -214, y: 2, size: 30, anchor: [0, 0.5], align: 'left' }),
  ]);

export const UISuddenEventsPrefab: Prefab = () => {
  const view = new UISuddenEvents();
  const click = handler(view, 'click');
  const info = heading('info', '隔壁澡堂半夜挖地道，\n把咱们的热水全接走了！', {
    y: 134,
    size: 34,
    line: 46,
    wrap: 580,
    align: 'center',
  });
  const button = { y: -372, size: 'L' as const, w: 290, click };
  view.fillWith({ infoLabel: info.get(Label) });
  return node('UISuddenEvents', { w: 750, h: 1334, use: [view] }, [
    popupFrame('突发事件', { h: 940, close: click }, [
      alarm(),
      info,
      well({ w: 634, h: 266, y: -60 }, OPTIONS.map(option)),
      richText('effect', '2min中秒赚收益 <color=#1f9a3c>减20%</color>', {
        y: -246,
        font: 'title',
        size: 34,
        color: COLOR.brown,
      }),
      textButton('confirmBtn', '确认', { ...button, x: -152, tone: 'green' }),
      textButton('nizhuanBtn', '逆转', { ...button, x: 152, tone: 'purple', use: [callToActionPulse()] }),
    ]),
  ]);
};
