import {
  BlockInput,
  button,
  column,
  figure,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  Particles,
  type Prefab,
  ProgressBar,
  particles,
  richText,
  ScrollView,
  Skeleton,
  scrollView,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { cover } from '#game/kit/cover';
import { backButton, badge, closeButton, menuButton, progressBar, titleRibbon } from '#game/kit/panelParts';
import { BEYOND, bright, COLOR, heading } from '#game/kit/style';
import { chatBubble, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { cashCounter } from '#game/widgets/GemItem';
import { videoMark } from '#game/widgets/giftCard';
import { LadyBg } from '#game/widgets/LadyBg';
import { WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { Affection } from './Affection.ts';
import { LadyGiftItemPrefab, LadyItemPrefab, SkinItemPrefab } from './cells.prefab.ts';
import { DateFigure } from './DateFigure.ts';
import { REFILL } from './Interactions.ts';
import { IntimacyConfig } from './intimacy.ts';
import { LadyInfo_Interact } from './LadyInfo_Interact.ts';
import { NOT_YET } from './notYet.ts';
import { UILadyInteract } from './UILadyInteract.ts';

const SCREEN = { w: 750, h: 1334 };
const TEXTURE = 'p_ladyInteract/texture';
const COMMON = 'communal2/texture';
/** Wider than any screen that shows it. */
const SHEET_W = 1200;
/** Her size in the room, and her height then. */
const LADY = { scale: 3.1, y: 34, height: 906 };

const sideways = () => new Widget({ left: 0, right: 0 });

// ---------------------------------------------------------------- along the upper edge

function headBar(view: UILadyInteract) {
  const name = bright('ladyName', '', 0xa3204a, { x: 24, y: -126, size: 46, shrink: 300 });
  const bar = progressBar('intimacyBar', { x: 34, y: -178, w: 330, h: 40, tone: 'coral', text: '0/100' });
  const levels = IntimacyConfig.map((level, i) =>
    sprite(`level${i}`, `${TEXTURE}/level/${i}`, { active: i === 0 }, [
      bright('name', level.name, 0x8e1b4a, { size: 34, y: -2 }),
    ]),
  );
  const heart = node('heart', { x: -160, y: -158 }, levels);
  const close = backButton(handler(view, 'click'), { use: [new Widget({ left: 14, top: 12 })] });
  close.name = 'closeBtn';
  const edge = new Widget({ left: 0, right: 0, top: 0 });
  const top = node('top', { w: 750, h: 120, anchor: [0.5, 1], use: [edge] }, [
    close,
    cashCounter('gold', { x: 36, y: -48, target: WorldTargetName.UITopBarMoney }),
    name,
    bar,
    heart,
  ]);
  return {
    top,
    heart,
    ladyName: name.get(Label),
    intimacyLevelNodeList: levels,
    intimacyBar: bar.get(ProgressBar),
    intimacyLabel: bar.child('text').get(Label),
  };
}

// ---------------------------------------------------------------- at the sides

function sideColumn(view: UILadyInteract, side: 'left' | 'right', entries: [string, string, string][]): [Node, Node] {
  const moving = column(
    side,
    { gap: 22, anchor: [0.5, 1] },
    entries.map(([name, caption, picture]) =>
      menuButton(name, caption, `${TEXTURE}/menu/${picture}`, { click: handler(view, 'click') }),
    ),
  );
  const edge = new Widget({ [side]: 12, top: 226 });
  return [node(`${side}Edge`, { w: 100, h: 360, anchor: [0.5, 1], use: [edge] }, [moving]), moving];
}

// ---------------------------------------------------------------- along the lower edge

const sheet = (name: string, h: number, children: Node[]): Node =>
  node(name, { active: false, w: 750, use: [sideways()] }, [
    sprite('sheet', `${TEXTURE}/sheet`, {
      y: -BEYOND,
      w: SHEET_W,
      h: h + BEYOND,
      anchor: [0.5, 0],
      use: [new BlockInput()],
    }),
    ...children,
  ]);
/** Closes the panel; so does a tap beside it. */
const fold = (view: UILadyInteract, y: number): Node => {
  const cross = closeButton(handler(view, 'click'), { x: 322, y });
  cross.name = 'selectControler';
  return cross;
};

function interactionPanel(view: UILadyInteract): Node {
  const interactions = [
    ['weChatBtn', '聊天', 'weChat', 'blue'],
    ['strokeBtn', '摸头', 'stroke', 'yellow'],
    ['kissBtn', '亲亲', 'kiss', 'coral'],
  ] as const;
  const buttons = interactions.map(([name, caption, picture, tone], i) =>
    button(name, { x: (i - 1) * 236, y: 112, w: 216, h: 168, click: handler(view, 'click') }, [
      sprite('plate', `${TEXTURE}/plate/${tone}`),
      sprite('icon', `${TEXTURE}/deed/${picture}`, { y: 26 }),
      bright('text', caption, tone, { y: -46, size: 40 }),
      badge({ x: 88, y: 72, scale: 1.35, text: '1' }),
      i > 0 && videoMark(80, 68),
    ]),
  );
  const panel = sheet('btn', 216, buttons);
  panel.active = true;
  return panel;
}
const listPanel = (view: UILadyInteract, name: string, h: number, list: Node): Node =>
  sheet(name, h, [list, fold(view, h - 4)]);
function panels(view: UILadyInteract) {
  const layout = { gap: 12, padding: { left: 14, right: 14 } };
  const gifts = scrollView('giftList', { y: 142, w: 750, h: 262, horizontal: true, layout, use: [sideways()] });
  const ladies = scrollView('ladyList', { y: 92, w: 750, h: 150, horizontal: true, layout });
  const skins = scrollView('skinList', {
    // leaves room for the raised card that she wears; two cards are centred
    y: 120,
    w: 620,
    h: 480,
    horizontal: true,
    layout: { gap: 40, padding: { left: 140, right: 140 } },
  });
  const downList = [
    interactionPanel(view),
    listPanel(view, 'gift', 312, gifts),
    listPanel(view, 'lady', 210, ladies),
    listPanel(view, 'skin', 344, skins),
  ];
  return {
    downList,
    giftList: gifts.get(ScrollView),
    giftItem: LadyGiftItemPrefab,
    ladyList: ladies.get(ScrollView),
    ladyItem: LadyItemPrefab,
    skinList: skins.get(ScrollView),
    skinItem: SkinItemPrefab,
  };
}

// ---------------------------------------------------------------- who she is

/** Two short rows under her chin: middle and width of each line. */
const INFO = [
  { x: -228, y: 112, w: 226 },
  { x: 118, y: 112, w: 450 },
  { x: -148, y: 36, w: 386 },
  { x: 200, y: 36, w: 286 },
];
function facts(): Node {
  const lines = INFO.map((place, i) => {
    const info = new LadyInfo_Interact();
    const text = heading('Label', '', { size: 31, y: 2, shrink: place.w - 36 });
    const showLikeButton = textButton('showLikeButton', '查看', {
      x: place.w / 2 - 74,
      y: 1,
      w: 128,
      size: 'S',
      tone: 'purple',
      click: handler(info, 'unLockBtn'),
    });
    info.fillWith({ label: text.get(Label), showLikeButton });
    return sprite(`info${i}`, `${COMMON}/card`, { ...place, h: 70, use: [info] }, [text, showLikeButton]);
  });
  return node('infoCard', { active: false, use: [new Widget({ bottom: 248 })] }, lines);
}

// ---------------------------------------------------------------- no token left

function tokenOffer(view: UILadyInteract): Node {
  const text = `<color=#ff0000>在线奖励</c>中可领取次数哦！ 看广告<color=#ff0000>可获得${REFILL}次</c>互动机会`;
  const close = closeButton(handler(view, 'click'), { x: 268, y: 196 });
  close.name = 'closeTip';
  return node('tokenTip', { active: false, z: 20 }, [
    cover('dark', { opacity: 177 }),
    sprite('panel', `${COMMON}/panel`, { w: 590, h: 440 }),
    titleRibbon('互动次数', { y: 214, w: 420 }),
    sprite('hearts', 'r_gameHead/icon/hudong', { y: 104, scale: 1.1 }),
    richText('text', text, {
      y: -12,
      size: 36,
      wrap: 416,
      line: 52,
      align: 'center',
      color: COLOR.brown,
      font: 'title',
    }),
    textButton('hudongVideoBtn', `次数+${REFILL}`, {
      y: -138,
      w: 300,
      tone: 'purple',
      size: 'L',
      click: handler(view, 'click'),
    }),
    close,
  ]);
}

// ---------------------------------------------------------------- the room

function ladyFigure(): Node {
  const lady = figure('lady', null, { scale: LADY.scale, y: LADY.y });
  const touched = node('touched', { y: LADY.height / 2, w: 400, h: LADY.height });
  const glitter = particles('glitter', {
    y: LADY.height / 2,
    w: 440,
    h: 800,
    everywhere: true,
    active: false,
    burst: 44,
    life: [0.4, 1.1],
    pictures: [`${COMMON}/light/star`, `${COMMON}/light/glitter`],
    size: [26, 62],
    grow: 0.2,
    spin: [-120, 120],
    speed: [20, 90],
    colors: [0xffe27a, 0xffffff, 0xffc2dc],
  });
  const body = node('body', {}, [lady, glitter, touched]);
  const dateFigure = new DateFigure().fillWith({
    skeleton: lady.get(Skeleton),
    body,
    glitter,
    touched,
    height: LADY.height,
  });
  return node('figure', { use: [dateFigure] }, [body]);
}
/** Signs of her affection: hearts, a kiss mark, a hand on her hair, and the heart that names a new level. */
function feelings(heart: Node): Affection {
  const hearts = particles('aixin', {
    y: -40,
    w: 560,
    h: 300,
    everywhere: true,
    active: false,
    pictures: [`${COMMON}/heart`],
    rate: 26,
    life: [0.9, 1.5],
    speed: [90, 220],
    direction: 90,
    spread: 40,
    size: [34, 84],
    grow: 0.5,
  });
  const levelName = bright('levelName', '', 0x8e1b4a, { size: 92, y: 4 });
  const levelHeart = figure('levelHeart', 'p_ladyInteract/spine/closer', { y: -250, active: false }, [levelName]);
  levelHeart.zIndex = 14;
  return new Affection().fillWith({
    heart,
    hearts: hearts.get(Particles),
    stamp: sprite('stamp', `${TEXTURE}/stamp`, { x: 150, y: 130, angle: -14, active: false }),
    hand: sprite('hand', `${TEXTURE}/hand`, { active: false }),
    sky: node('sky', { z: 12 }),
    behind: node('behind', { y: 60 }),
    levelHeart: levelHeart.get(Skeleton),
    levelName: levelName.get(Label),
  });
}

export const UILadyInteractPrefab: Prefab = () => {
  const view = new UILadyInteract();
  const { top, heart, ...head } = headBar(view);
  const affection = feelings(heart);
  const bubble = chatBubble('qipao', '', { wrap: 450, size: 34, lean: 2 });
  const [leftEdge, left] = sideColumn(view, 'left', [
    ['ladyInfoBtn', '资料', 'info'],
    ['button_change', '换装', 'change'],
  ]);
  const [rightEdge, right] = sideColumn(view, 'right', [
    ['button_gift', '送礼', 'gift'],
    ['button_live', '直播', 'live'],
    ['button_assignation', '约会', 'date'],
  ]);
  const click = handler(view, 'click');
  const selectControler = button('selectControler', { w: 1450, h: 2100, press: false, active: false, click });
  const lockNode = sprite('lockNode', `${COMMON}/toast`, { y: -300, w: 470, active: false }, [
    sprite('lock', `${COMMON}/lock`, { x: -192, scale: 0.72 }),
    bright('text', NOT_YET.date, COLOR.dark, { x: 20, size: 34, shrink: 370 }),
  ]);
  const ladyBg = new LadyBg();
  const lady = ladyFigure();
  const infoCard = facts();
  const lower = panels(view);
  const tokenTip = tokenOffer(view);
  view.fillWith({
    ladyBg,
    figure: lady.get(DateFigure),
    affection,
    chat: bubble.get(PrologueChatAdapt),
    lockNode,
    leftColumn: left,
    rightColumn: right,
    selectControler,
    infoCard,
    tokenTip,
    ...head,
    ...lower,
  });
  return node('UILadyInteract', { ...SCREEN, use: [view, affection, fillParent(), new BlockInput()] }, [
    // the first lady's room until another one has loaded: all would stand in the dark
    sprite('bg', 'r_gameHead/ladyBg/Interact_1', { use: [ladyBg, new CoverScreen()] }),
    affection.behind,
    affection.hearts.node,
    lady,
    affection.hand,
    affection.stamp,
    selectControler,
    lockNode,
    leftEdge,
    rightEdge,
    infoCard,
    bubble,
    node('downList', { w: 750, use: [new Widget({ left: 0, right: 0, bottom: 0 })] }, lower.downList),
    top,
    affection.sky,
    affection.levelHeart.node,
    tokenTip,
  ]);
};
