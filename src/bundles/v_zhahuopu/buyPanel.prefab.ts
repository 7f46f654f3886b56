import { handlers, Label, type Node, node, Slider, Sprite, slider, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { cover } from '#game/kit/cover';
import { closeButton } from '#game/kit/panelParts';
import { heading, small } from '#game/kit/style';
import { ZhaHuoPuBuyPanel } from './ZhaHuoPuBuyPanel.ts';

/** Hidden until `setData` is called. */
export function buyPanel(): Node {
  const view = new ZhaHuoPuBuyPanel();
  const click = handlers(view, 'click');
  const icon = sprite('icon', null, { x: -170, y: 116, w: 130, h: 130, keepSize: true });
  const line = (name: string, y: number, size: number) => heading(name, '', { x: 60, y, size });
  const title = line('name', 160, 40);
  const single = small('single', '', { x: 60, y: 106, size: 28 });
  const total = line('total', 58, 36);
  const count = heading('count', '', { y: -22, size: 34 });
  const bar = slider(
    'slider',
    {
      y: -92,
      w: 280,
      h: 60,
      changed: click('moveSlider'),
      knob: sprite('knob', 'communal2/texture/coin', { scale: 0.8 }),
    },
    [sprite('track', 'communal2/texture/progressTrack', { w: 300, h: 38 })],
  );
  view.fillWith({
    nameLabel: title.get(Label),
    singlePriceLabel: single.get(Label),
    totalPriceLabel: total.get(Label),
    buyCountLabel: count.get(Label),
    icon: icon.get(Sprite),
    slider: bar.get(Slider),
  });
  return node('buyPanel', { w: 750, h: 1334, active: false, use: [view] }, [
    cover('mask', { color: 0x140c20, opacity: 178 }),
    sprite('panel', 'communal2/texture/panel', { w: 600, h: 540 }),
    ...[icon, title, single, total, count, bar],
    textButton('sub', '-', { x: -210, y: -92, w: 84, size: 'S', tone: 'blue', click: click('sub') }),
    textButton('add', '+', { x: 210, y: -92, w: 84, size: 'S', tone: 'blue', click: click('add') }),
    textButton('buy', '购买', { y: -190, click: click('buy') }),
    closeButton(click('close'), { x: 278, y: 246 }),
  ]);
}
