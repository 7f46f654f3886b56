import { fillParent, handler, Label, node, type Prefab, ScrollView, scrollView, sprite, ToggleGroup } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { badge, listWell, popupFrame } from '#game/kit/panelParts';
import { COLOR, heading, small } from '#game/kit/style';
import { tab, tabRow } from '#game/kit/tabs';
import { cashCounter, popupCash } from '#game/widgets/GemItem';
import { OptimizeScrollview } from '#game/widgets/OptimizeScrollview';
import { RankingItemPrefab } from './RankingItem.prefab.ts';
import { UIPopupRanking } from './UIPopupRanking.ts';

const WELL = { w: 634, h: 714, y: 13 };
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const };

export const UIPopupRankingPrefab: Prefab = () => {
  const view = new UIPopupRanking();
  const list = scrollView('list', {
    w: 606,
    h: WELL.h - 12,
    use: [new OptimizeScrollview()],
    layout: { gap: 8, padding: { top: 6, bottom: 46 } },
  });
  const toggleOne = tab('toggleOne', '新人榜', { w: 206 });
  const toggleTwo = tab('toggleTwo', '等级榜', { w: 206 });
  const tabs = tabRow('tabs', { y: 400, w: 604 }, [toggleOne, toggleTwo]);
  tabs.add(new ToggleGroup());

  const ownPlace = (name: string) => {
    const label = heading('place', '', { ...left, x: 124, size: 40, color: COLOR.red, shrink: 190 });
    const strip = node(name, { x: -296, y: -402 }, [heading('caption', '我的排名', { ...left, size: 30 }), label]);
    return { strip, label: label.get(Label) };
  };
  const newcomer = ownPlace('userNewRanking');
  const veteran = ownPlace('userLevelRanking');
  // the tip is about the newcomers' board only
  const tip = newcomer.strip.addChild(small('gradeTip', '', { ...left, y: -48, size: 26, shrink: 330 }));
  const time = heading('updataTime', '', { ...left, x: 168, y: 396, size: 30, color: COLOR.red, shrink: 140 });
  const redPoint = badge({ x: 122, y: 44 });
  redPoint.name = 'redPoint';
  const rewardBtn = textButton('rewardBtn', '领取奖励', {
    x: 176,
    y: -424,
    w: 256,
    size: 'L',
    click: handler(view, 'click', 'reward'),
  });
  rewardBtn.addChild(redPoint);
  const purse = cashCounter('gold');
  view.fillWith({
    itemPref: RankingItemPrefab,
    scrollView: list.get(ScrollView),
    itemContent: list.get(ScrollView).content,
    toggleOne,
    toggleTwo,
    redPoint,
    rewardBtn,
    purse,
    userNewRanking: newcomer.strip,
    userLevelRanking: veteran.strip,
    playerRankingLabel: newcomer.label,
    playerRankingLabel2: veteran.label,
    updataTimeLabel: time.get(Label),
    gradeTipLabel: tip.get(Label),
  });
  return node('UIPopupRanking', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('排行榜', { h: 1040, close: handler(view, 'click', 'close') }, [
      tabs,
      sprite('clock', 'communal2/texture/clock', { x: 142, y: 396, scale: 0.5 }),
      time,
      listWell(WELL, [list]),
      newcomer.strip,
      veteran.strip,
      rewardBtn,
    ]),
    popupCash(purse),
  ]);
};
