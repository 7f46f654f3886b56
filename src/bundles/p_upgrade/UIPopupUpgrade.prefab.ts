import {
  fillParent,
  handler,
  Label,
  type Node,
  node,
  Particles,
  type Prefab,
  particles,
  richText,
  ScrollView,
  Sprite,
  scrollView,
  ToggleGroup,
} from '#engine';
import { LADY_BONUS_LEVEL } from '#game/data/PlayerFormula';
import { ButtonFace, type FaceOptions, textButton } from '#game/kit/ButtonFace';
import { avatar, listWell, pill, popupFrame, progressBar } from '#game/kit/panelParts';
import { bright, COLOR, EDGE, heading, small } from '#game/kit/style';
import { tab, tabRow } from '#game/kit/tabs';
import { ComBreathe } from '#game/motion/ComBreathe';
import { clickEarnings } from '#game/widgets/ClickOnceEarnings';
import { popupCash } from '#game/widgets/GemItem';
import { showLevelOn } from '#game/widgets/PlayerLvNickname';
import { SyncProtagonistHead } from '#game/widgets/SyncProtagonistHead';
import { UpgradeItem2Prefab, UpgradeItemPrefab } from './BonusItem.prefab.ts';
import { LevelStreak } from './LevelStreak.ts';
import { UIPopupUpgrade } from './UIPopupUpgrade.ts';

const WELL = { w: 634, h: 498, y: 16 };
const BUTTON = { y: -306, w: 604 };
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const };
const red = (text: string) => `<color=#E8453C>${text}</color>`;

/** The list behind a tab, under a line that says when its entries count. */
const page = (name: string, note: string): Node =>
  node(name, { h: WELL.h }, [
    richText('note', note, { font: 'text', size: 22, color: COLOR.small, y: WELL.h / 2 - 34 }),
    scrollView('list', {
      w: 606,
      h: WELL.h - 66,
      y: -27,
      layout: { type: 'grid', columns: 2, gap: 12, padding: { left: 9, right: 9, top: 4, bottom: 12 } },
    }),
  ]);

/** A button that shows at its right end what the next level brings. */
function upButton(name: string, text: string, options: FaceOptions): [button: Node, gain: Label] {
  const gain = bright('gain', '', 'green', { size: 34, y: -14, color: 0xb6ff8a, shrink: 150 });
  const made = textButton(name, text, { ...BUTTON, size: 'L', textX: -92, ...options });
  made.addChild(
    pill('plate', { x: 190, y: 6, w: 180, h: 78 }, [
      small('caption', '基础收益', { size: 22, y: 18, color: COLOR.cream }),
      gain,
    ]),
  );
  return [made, gain.get(Label)];
}

/** Sparks from the upgrade button while it is tapped quickly. */
const tapSparks = () =>
  particles('sparks', {
    pictures: ['communal2/texture/light/star'],
    y: -260,
    w: 540,
    everywhere: true,
    emitting: false,
    rate: 70,
    life: [0.4, 0.8],
    speed: [220, 460],
    direction: 90,
    spread: 60,
    gravity: -700,
    size: [20, 44],
    grow: 0.4,
    spin: [-200, 200],
    colors: [0xffb020, 0xff7d4f, 0x5fd06a],
  });

/** Helpers and equipment, one list behind the other. */
function lists() {
  const employ = page('employ', `所有增益在助理等级达到${red(`${LADY_BONUS_LEVEL}级`)}时解锁`);
  const enterprise = page('enterprise', `购买${red('设备')}后获得增益`);
  enterprise.active = false;
  const total = () => bright('total', '0%', 'yellow', { ...left, size: 32, x: -18, y: 2, shrink: 130 });
  /** The number has the colours of its tab. */
  const matchTab = (number: Node, on: boolean) => {
    number.set({ color: on ? 0xffffff : 0x8a5f33, y: on ? 2 : -4 });
    number.get(Label).stroke = on ? EDGE.yellow : null;
  };
  const employTotal = total();
  const companyTotal = total();
  const show = (shown: Node) => () => {
    for (const one of [employ, enterprise]) one.active = one === shown;
    matchTab(employTotal, shown === employ);
    matchTab(companyTotal, shown === enterprise);
  };
  matchTab(companyTotal, false);
  const tabs = tabRow('tabs', { y: 302, w: 604 }, [
    tab('employTab', '助理', { w: 270, textX: -62, checked: true, changed: show(employ) }, [employTotal]),
    tab('enterpriseTab', '设备', { w: 270, textX: -62, changed: show(enterprise) }, [companyTotal]),
  ]);
  tabs.add(new ToggleGroup());
  return {
    tabs,
    well: listWell(WELL, [employ, enterprise]),
    employScrollView: employ.child('list').get(ScrollView),
    enterpriseScrollView: enterprise.child('list').get(ScrollView),
    employLabel: employTotal.get(Label),
    companyLabel: companyTotal.get(Label),
  };
}
function upButtons(view: UIPopupUpgrade) {
  const [normalUpBtn, clickIncomeNormalLabel] = upButton('normalUpBtn', '升级', {
    sign: 'communal2/texture/up',
    note: '0',
    price: true,
  });
  const [videoUpBtn, clickIncomeVideoLabel] = upButton('videoUpBtn', '免费升级', {
    tone: 'purple',
    note: '0',
    price: true,
    click: handler(view, 'click', 'v_upgrade'),
  });
  videoUpBtn.get(ButtonFace).tooDear = true; // it only shows while the cash is too little
  normalUpBtn.add(new ComBreathe().set({ around: 0.95, speed: 0.2 }));
  const upgradeConsumptionLabel = normalUpBtn.get(ButtonFace);
  return { normalUpBtn, videoUpBtn, upgradeConsumptionLabel, clickIncomeNormalLabel, clickIncomeVideoLabel };
}

export const UIPopupUpgradePrefab: Prefab = () => {
  const view = new UIPopupUpgrade();

  const face = avatar('avatar', 'r_gameHead/head/nz01', { x: -256, y: 400 });
  const headIcon = face.child('head').get(Sprite);
  headIcon.node.add(new SyncProtagonistHead());
  const title = heading('playerNickname', '', { ...left, x: -184, y: 437, size: 36 });
  const level = heading('playerLv', '', { x: 46, y: 437, size: 36, color: COLOR.red });
  const who = showLevelOn(node('who'), level, title);
  for (const label of [title, level]) who.addChild(label);
  // right below the button that fills it
  const titleBar = progressBar('titleBar', { y: -402, w: 560, h: 40 });
  const sparks = tapSparks();
  const hint = small('hint', '长按快速升级', { y: -456, size: 26 });
  const streak = bright('streak', '', 0xa3201f, {
    y: -456,
    size: 42,
    color: COLOR.gold,
    opacity: 0,
    use: [new LevelStreak().fillWith({ hint })],
  });
  const upgradeGudie = node('upgradeGudie', { y: -370 });
  const closeGuide = node('closeGuide', { x: 323, y: 496 });
  const { tabs, well, ...totals } = lists();
  const buttons = upButtons(view);
  view.fillWith({
    upgradeItemPref: UpgradeItemPrefab,
    upgradeItem2Pref: UpgradeItem2Prefab,
    headIcon,
    titleBar,
    titleText: titleBar.child('text').get(Label),
    sparks: sparks.get(Particles),
    streak: streak.get(LevelStreak),
    upgradeGudie,
    closeGuide,
    ...totals,
    ...buttons,
  });

  return node('UIPopupUpgrade', { w: 750, h: 1334, use: [fillParent(), view] }, [
    popupFrame('升级', { h: 1040, close: handler(view, 'click', 'close') }, [
      face,
      who,
      small('caption', '点击收益', { ...left, x: -184, y: 396, size: 26 }),
      clickEarnings('perClick', { ...left, font: 'text', x: -70, y: 396, size: 26, color: COLOR.small }, 2),
      titleBar,
      tabs,
      well,
      hint,
      sparks,
      buttons.videoUpBtn,
      buttons.normalUpBtn,
      streak,
      upgradeGudie,
      closeGuide,
    ]),
    popupCash(),
  ]);
};
