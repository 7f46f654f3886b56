import {
  fillParent,
  handler,
  Label,
  type Node,
  node,
  PageDots,
  PageView,
  type Prefab,
  pageView,
  row,
  sprite,
} from '#engine';
import { LADY_BONUS_LEVEL } from '#game/data/PlayerFormula';
import { textButton } from '#game/kit/ButtonFace';
import { cover } from '#game/kit/cover';
import { badge, closeButton, popupFrame, titleRibbon } from '#game/kit/panelParts';
import { COLOR, heading, small } from '#game/kit/style';
import { popupCash } from '#game/widgets/GemItem';
import { BUTTON_Y, CARD, LadyItemPrefab } from './LadyItem.prefab.ts';
import { UILady } from './UILady.ts';

const PAGE = { w: 650, h: CARD.h + 12 };
const PAGE_Y = -16;

const pageLayout: Prefab = () => node('page', PAGE);

/** What everybody earns now and after the next training. */
function training(view: UILady) {
  const side = (x: number, color: number): [Node, Label, Label] => {
    const level = heading('level', '', { size: 40, y: 26, color });
    const value = heading('value', '', { size: 50, y: -34, color, shrink: 190 });
    const made = sprite('side', 'communal2/texture/card', { x, y: 34, w: 216, h: 190 }, [
      small('caption', '培训等级', { y: 66, size: 24 }),
      level,
      value,
    ]);
    return [made, level.get(Label), value.get(Label)];
  };
  const [now, nowLevel, nowValue] = side(-138, COLOR.brown);
  const [next, nextLevel, nextValue] = side(138, COLOR.green);
  const trainPanel = node('trainPanel', { z: 10 }, [
    cover('dark', { opacity: 177 }),
    sprite('panel', 'communal2/texture/panel', { w: 690, h: 480 }),
    titleRibbon('全体助理秒赚加成', { y: 234, w: 534 }),
    closeButton(handler(view, 'click', 'peixunCloseUi'), { x: 323, y: 216 }),
    now,
    next,
    sprite('arrow', 'communal2/texture/up', { y: 34, angle: -90, scale: 0.8 }),
    textButton('trainLevelUp', '升级', {
      y: -150,
      size: 'L',
      tone: 'purple',
      click: handler(view, 'click', 'trainLevelUp'),
    }),
  ]);
  return {
    trainPanel,
    trainCurrLevelLabel: nowLevel,
    trainCurrValueLabel: nowValue,
    trainNextLevelLabel: nextLevel,
    trainNextValueLabel: nextValue,
  };
}

export const UILadyPrefab: Prefab = () => {
  const view = new UILady();
  const pages = pageView('pageView', { ...PAGE, y: PAGE_Y });
  const income = heading('incomeLabel', '0', { size: 34, color: COLOR.green });
  const dots = row('dots', { y: PAGE_Y - PAGE.h / 2 - 14, h: 20, gap: 8, fit: true }, [
    sprite('dot', 'p_lady/texture/dot', { w: 18, h: 18, color: 0x9a5200 }),
  ]);
  dots.add(new PageDots().fillWith({ pages }));
  const hireMark = badge({ y: dots.y + 16, scale: 0.6, active: false });
  const marker = (name: string, x: number) => node(name, { x, y: PAGE_Y + BUTTON_Y });
  const upgradeGuide = marker('upgradeGuide', -163);
  const employGuide = marker('employGuide', 163);
  const { trainPanel, ...trainLabels } = training(view);
  view.fillWith({
    ladyItem: LadyItemPrefab,
    pageLayout,
    bgIconList: [1, 2, 3, 4, 5].map((back) => `p_lady/texture/back/${back}`),
    pageView: pages.get(PageView),
    incomeLabel: income.get(Label),
    dots,
    hireMark,
    upgradeGuide,
    employGuide,
    trainPanel,
    ...trainLabels,
  });
  return node('UILady', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('助理', { h: 930, close: handler(view, 'click', 'close') }, [
      row('incomes', { x: -296, y: 344, h: 40, fit: true, anchor: [0, 0.5] }, [
        heading('caption', '当前秒赚：', { size: 28 }),
        income,
      ]),
      textButton('allUpdate', '全体培训', {
        x: 194,
        y: 344,
        tone: 'blue',
        w: 220,
        click: handler(view, 'click', 'allUpdate'),
      }),
      pages,
      dots,
      hireMark,
      small('tip', `助理升到${LADY_BONUS_LEVEL}级即可提高收益`, { y: -388, size: 26 }),
      upgradeGuide,
      employGuide,
      trainPanel,
    ]),
    popupCash(),
  ]);
};
