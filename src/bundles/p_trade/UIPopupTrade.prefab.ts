import { fillParent, handler, Label, node, type Prefab, scrollView, sprite, ToggleGroup } from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import { textButton } from '#game/kit/ButtonFace';
import { badge, listWell, popupFrame } from '#game/kit/panelParts';
import { COLOR, heading, small } from '#game/kit/style';
import { tab, tabRow } from '#game/kit/tabs';
import { cashCounter, popupCash } from '#game/widgets/GemItem';
import { RedDotReceiving } from '#game/widgets/RedDotReceiving';
import { TradeItemPrefab } from './TradeItem.prefab.ts';
import { DOUBLE_TIME, type TradePage, UIPopupTrade } from './UIPopupTrade.ts';

const WELL = { w: 634, h: 706, y: 9 };
const BUTTON = { x: 170, y: -432, size: 'L' as const, w: 264 };
const SUMMARY = { x: -296, y: -432 };
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const };

interface PageOptions {
  name: string;
  title: string;
  changed: () => void;
  redDotType: eRedDotType;
  captions: string[];
  /** Where the sums begin. */
  x: number;
}

const page = ({ name, title, changed, redDotType, captions, x }: PageOptions): TradePage => {
  const dot = badge({ x: 86, y: 26, use: [new RedDotReceiving().set({ redDotType })] });
  const values = captions.map((_, i) =>
    heading(`sum${i + 1}`, '', {
      ...left,
      x,
      y: 38 - i * 38,
      size: 28,
      shrink: 318 - x,
      color: i === 2 ? COLOR.green : COLOR.brown,
    }),
  );
  return {
    tab: tab(`${name}Tab`, title, { w: 194, checked: name === 'diShang', changed }, [dot]),
    scroll: scrollView(`${name}List`, { w: 606, h: WELL.h - 12, layout: { gap: 10, padding: { top: 6, bottom: 46 } } }),
    summary: node(`${name}Sum`, SUMMARY, [
      ...captions.map((caption, i) => small('caption', caption, { ...left, y: 38 - i * 38 })),
      ...values,
    ]),
    labels: values.map((value) => value.get(Label)),
  };
};

export const UIPopupTradePrefab: Prefab = () => {
  const view = new UIPopupTrade();

  const sums = { captions: ['买入价：', '当前价：', '收益：'], x: 96 };
  const pages = [
    page({
      name: 'diShang',
      title: '店铺',
      changed: () => view.clickDiShang(),
      redDotType: eRedDotType.Industry,
      ...sums,
    }),
    page({
      name: 'sheBei',
      title: '设备',
      changed: () => view.clickSheBei(),
      redDotType: eRedDotType.Investment,
      ...sums,
    }),
    page({
      name: 'diXia',
      title: '收购',
      changed: () => view.clickDiXia(),
      redDotType: eRedDotType.Acquisition,
      captions: ['秒赚加成：', '秒赚总值：'],
      x: 120,
    }),
  ];
  const left3 = heading('countdown', '', { ...left, x: 40, size: 30, color: COLOR.red });
  const doubleCd = node('doubleCd', { y: -38 }, [
    sprite('clock', 'communal2/texture/clock', { x: 14, scale: 0.46 }),
    left3,
  ]);
  const doubleDes = small('doubleDes', `看视频，收购收益翻倍${DOUBLE_TIME / 60}分钟`, {
    ...left,
    y: -38,
    size: 22,
    shrink: 300,
  });
  for (const line of [doubleCd, doubleDes]) pages[2].summary.addChild(line);

  const purse = cashCounter('gold');
  const incomeBtn = textButton('incomeBtn', '领取收益', {
    ...BUTTON,
    tone: 'green',
    click: handler(view, 'click', 'getIncome'),
  });
  const doubleBtn = textButton('doubleBtn', '收益翻倍', {
    ...BUTTON,
    tone: 'purple',
    click: handler(view, 'click', 'double'),
  });

  const tabs = tabRow(
    'tabs',
    { y: 398, w: 604 },
    pages.map((one) => one.tab),
  );
  tabs.add(new ToggleGroup());
  view.fillWith({
    pages,
    tradeItemPref: TradeItemPrefab,
    doubleCdLabel: left3.get(Label),
    doubleCd,
    doubleDes,
    purse,
    incomeBtn,
    doubleBtn,
  });
  return node('UIPopupTrade', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('产业', { h: 1040, close: handler(view, 'click', 'close') }, [
      tabs,
      listWell(
        WELL,
        pages.map((one) => one.scroll),
      ),
      ...pages.map((one) => one.summary),
      incomeBtn,
      doubleBtn,
    ]),
    popupCash(purse),
  ]);
};
