import { button, figure, fillParent, handler, type Node, node, type Prefab, sprite, tween } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { cover } from '#game/kit/cover';
import { closeButton, pill, speechBubble, well } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import { art } from './artPath.ts';
import { gameOptions } from './gameOptions.ts';
import type { TicketName } from './papers.ts';
import { chaojimajiang } from './tickets/chaojimajiang.prefab.ts';
import { daxiaopk } from './tickets/daxiaopk.prefab.ts';
import { niuniupk } from './tickets/niuniupk.prefab.ts';
import { ruiniaoyingfu } from './tickets/ruiniaoyingfu.prefab.ts';
import { shilaiyunzhuang } from './tickets/shilaiyunzhuang.prefab.ts';
import { zuigaojiangjing } from './tickets/zuigaojiangjing.prefab.ts';
import { UIGuaGuaLe } from './UIGuaGuaLe.ts';

const INKS: Record<TicketName, number> = {
  zuigaojiangjing: 0x9a2a10,
  chaojimajiang: 0x17632a,
  daxiaopk: 0x154c8c,
  shilaiyunzhuang: 0x40158f,
  ruiniaoyingfu: 0x9a1f4a,
  niuniupk: 0x7a3a10,
};

/** One ticket on the wall; the price below its title is a button too. */
function ticketButton(key: string, look: TicketName, free = false) {
  const price = textButton('costBtn', '', {
    x: 64,
    y: -56,
    size: 'S',
    w: 164,
    tone: free ? 'purple' : 'yellow',
    ...(!free && { sign: 'communal2/texture/coin' }),
  });
  // strikes out the price, as a video replaces it
  if (free)
    price.addChild(
      sprite('struck', 'communal2/texture/white', { x: 27, y: 3, w: 92, h: 3, angle: -9, color: 0xffb0b0 }),
    );
  return button(key, { w: 320, h: 206 }, [
    sprite('paper', art(`ticket/${look}`), {}, [
      free &&
        pill('shipin', { x: -90, y: -72, w: 118, h: 44 }, [
          sprite('sign', 'communal2/texture/video', { x: -32, scale: 0.62 }),
          bright('text', '免费', 'purple', { size: 27, x: 18 }),
        ]),
    ]),
    bright('title', gameOptions[key].des, INKS[look], { x: 64, y: 56, size: 38, shrink: 170 }),
    price,
  ]);
}
/** Both looks of a tab; the shop shows one of them. */
const tabLooks = (index: number, text: string, x: number): [up: Node, down: Node] => [
  button(`tab${index}_up`, { x, w: 250, h: 76, press: false }, [
    sprite('look', 'communal2/texture/tab/off', { w: 250, h: 68, y: -4 }),
    heading('text', text, { size: 32, color: 0x8a5f33 }),
  ]),
  button(`tab${index}_down`, { x, w: 250, h: 76, press: false }, [
    sprite('look', 'communal2/texture/tab/on', { w: 250, h: 76 }),
    bright('text', text, 'yellow', { size: 34, y: 2 }),
  ]),
];

export const UIGuaGuaLePrefab: Prefab = () => {
  const view = new UIGuaGuaLe();
  const tickets = [
    ticketButton('zuigaojiangjing', 'zuigaojiangjing'),
    ticketButton('chaojimajiang', 'chaojimajiang', true),
    ticketButton('daxiaopk', 'daxiaopk'),
    ticketButton('shilaiyunzhuan', 'shilaiyunzhuang'),
    ticketButton('ruiniaoyingfu', 'ruiniaoyingfu'),
    ticketButton('niuniudabiping', 'niuniupk'),
  ];
  for (const [i, one] of tickets.entries()) one.setPosition(i % 2 ? 165 : -165, 216 - 216 * Math.floor(i / 2));
  const bubble = speechBubble('hello', '客官，来碰碰运气呗？', { x: 126, y: 352, w: 340 });
  tween(bubble).to(0.9, { scale: 1.04 }, 'sineInOut').to(0.9, { scale: 1 }, 'sineInOut').forever().start();
  const tabs = [tabLooks(0, '即刮即开', -204), tabLooks(1, '豪华大奖', 62)];
  const container = node('container', { y: -290 }, [node('tickets', {}, tickets)]);
  const modal = cover('modal', { color: 0x0d0820, opacity: 190, active: false });
  const content = node('content', { y: -44 });
  view.fillWith({
    cnfJson: gameOptions,
    prefabs: [zuigaojiangjing, chaojimajiang, daxiaopk, shilaiyunzhuang, ruiniaoyingfu, niuniupk],
    tabs,
    container,
    modal,
    content,
  });
  return node('UIGuaGuaLe', { w: 750, h: 1334, use: [view, fillParent()] }, [
    sprite('shop', art('shop'), { use: [new CoverScreen()] }),
    figure('keeper', 's_guaguale/spine/keeper', { x: -200, y: 20, scale: 1.25 }),
    sprite('desk', art('desk'), { y: 0 }),
    bubble,
    sprite('panel', 'communal2/texture/panel', { w: 722, h: 812, y: -252 }),
    node('tab', { y: 95 }, tabs.flat()),
    well({ w: 674, h: 676, y: -290 }),
    container,
    closeButton(handler(view, 'clickGuaGuaLe'), { x: 324, y: 132 }),
    modal,
    content,
  ]);
};
