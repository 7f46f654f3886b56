import { figure, handler, Label, type Node, node, type Prefab, ProgressBar, Skeleton, Sprite, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright, COLOR, EDGE, heading } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { narrator, textOf } from '../kinds/runner/scene.ts';
import { COUNTER, CUSTOMERS, DRAWER, MONEY, PLATE } from './goods.ts';
import { GIFT, level_guhuazhaocha_kBZChaoShiShouYin2657 } from './level.ts';
import { wuPinScript } from './wuPinScript.ts';

const NAME = 'guhuazhaocha_kBZChaoShiShouYin2657';
type Level = level_guhuazhaocha_kBZChaoShiShouYin2657;
const art = (name: string) => `${NAME}/texture/${name}`;
const FULL = 426;
const COINS = [
  [0, 0],
  [92, -14],
  [126, 56],
  [50, 55],
  [22, -46],
  [157, 15],
  [77, 20],
];

const piece =
  (name: string, pictures: string[]): Prefab =>
  () => {
    const look = sprite(name, pictures[0]);
    look.add(new wuPinScript().set({ bsSp: look.get(Sprite), bsSpfs: pictures }));
    return look;
  };
const three = (folder: string, kind: number) =>
  piece(
    'wuPin',
    [0, 1, 2].map((i) => art(`${folder}/${kind}_${i}`)),
  );
const last = (text: string, options: Parameters<typeof bright>[3]) => bright('lastLabel', text, COLOR.dark, options);

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_kBZChaoShiShouYin2657();
  const covering = (name: string) => sprite(name, art(name), { use: [new CoverScreen()] });
  const qipao = narrator(-424);
  const bubbles = [330, 250].map((y) => chatBubble('customerSays', '', { x: -70, y, wrap: 300 }));
  const allQianTu_dl = MONEY.map((_, kind) => art(`money/${kind}`));

  const shouYinImgBg = covering('shop');
  const zhaoLingImgBg = node('zhaoLingImgBg', { active: false }, [covering('desk'), sprite('drawer', art('drawer'))]);
  const [shouYinBg, tillParts] = till(level);
  const [zhaoLingBg, zhaoLingNodeArrs] = change(level);
  const [earned, turnoverParts] = turnover();
  level.speakers = {
    boss: { bubble: textOf(qipao) },
    ...Object.fromEntries(CUSTOMERS.map(({ figure: who, bubble }) => [who, speaker(bubbles[bubble], tillParts.ren)])),
  };
  const poChanFeng = sprite('poChanFeng', art('seal'), { y: 60, active: false }, [
    bright('text', '封', EDGE.coral, { size: 96 }),
  ]);
  const poChanPai = sprite('poChanPai', 'communal2/texture/panel', { y: 1000, w: 480, h: 230, active: false }, [
    heading('text', '本店破产', { size: 72, y: 28, color: COLOR.red }),
    heading('more', '', { size: 32, y: -54, shrink: 420 }),
  ]);
  const heiTu = darkOverlay('heiTu', { active: false });
  // within reach on both screens
  const jiaQianBtn = textButton('anniu_jiaQian', `+${GIFT}元`, {
    x: 303,
    y: -536,
    w: 136,
    size: 'S',
    tone: 'purple',
    click: handler(level, 'jiaQianClick'),
  });
  level.fillWith({
    ArrPres: [0, 1, 2, 3, 4, 5].map((kind) => three('goods', kind)),
    zhixiaoPinArrPres: [0, 1, 2].map((kind) => three('leftover', kind)),
    allQianTu_dl,
    lingQianPres: piece('money', allQianTu_dl),
    shouYinImgBg,
    zhaoLingImgBg,
    ...tillParts,
    shouYinBg,
    zhaoLingNodeArrs,
    zhaoLingBg,
    ...turnoverParts,
    poChanFeng,
    poChanPai,
    missing: poChanPai.child('more').get(Label),
    heiTu,
    jiaQianBtn,
  });
  return levelRoot(NAME, level, [
    shouYinImgBg,
    zhaoLingImgBg,
    shouYinBg,
    zhaoLingBg,
    jiaQianBtn,
    ...earned,
    heiTu,
    ...bubbles,
    qipao,
    poChanFeng,
    poChanPai,
  ]);
};

/** What was earned today. Like all parts below, it is returned with what the level is filled with. */
function turnover() {
  const bar = sprite('bar', 'communal2/texture/progressFill/yellow', { x: -293, w: FULL, h: 34, anchor: [0, 0.5] });
  const jdt = new ProgressBar().set({ bar, length: FULL });
  const longTou = sprite('longTou', art('trolley'), { x: -293, y: 32 });
  const wenduNode = node('wenduNode', { x: -80, y: 442 }, [last('0元', { size: 30 })]);
  const bars = node('jdt', { y: 441, use: [jdt] }, [
    sprite('track', 'communal2/texture/progressTrack', { x: -80, w: FULL + 14, h: 46 }),
    bar,
    longTou,
  ]);
  return [[bars, wenduNode], { jdt, longTou, wenduNode }] as const;
}

function till(level: Level) {
  const man = figure('ren', `${NAME}/spine/${CUSTOMERS[0].figure}`, { scale: 1.3 });
  const currRenNode = node('currRenNode', { x: 750, y: 14, w: 200, h: 460, anchor: [0.5, 0], active: false }, [
    man,
    sprite('nv', art('angry'), { x: -104, y: 330, active: false }),
    sprite('yan', art('watching'), { x: -104, y: 330, active: false }),
    sprite('6gan', art('pin'), { x: 104, y: 150, active: false }),
    sprite('6shou', art('hand'), { x: 98, y: 124, active: false }),
  ]);
  const shuLiangNode = node('shuLiangNode', { y: 40 }, [last('0', { size: 34, x: 26, color: 0x9df7b0 })]);
  const eachJinENode = node('eachJinENode', { y: 4 }, [last('0', { size: 34, x: 26, shrink: 104, color: 0xffe27a })]);
  const allWuPin = node('allWuPin', { x: -40, y: COUNTER.rows });
  const notice = sprite('notice', art('board'), { x: 15, y: -330 }, [
    bright('text', '滞销品', 0x7a3b22, { size: 40, y: 18 }),
    bright('more', '趁客人不看，结账前点光！', 0x7a3b22, { size: 26, y: -26, shrink: 300 }),
  ]);
  const pay = (name: string, picture: string, x = -40) => sprite(name, art(picture), { x, y: 10, active: false });
  const coins = COINS.map(([x, y], i) => {
    const coin = sprite(`qian${i + 1}`, 'communal2/texture/coin', { x, y });
    coin.add(new wuPinScript().set({ bsSp: coin.get(Sprite), startPos: { x, y } }));
    return coin;
  });
  const guest = (who: string, x: number, y: number) => figure(who, `${NAME}/spine/${who}`, { x, y, play: 'cheers' });
  const guests = node('guests', { active: false }, [
    ...['courier', 'lady', 'chef'].map((who, i) => guest(who, 140 * i - 40, 60)),
    ...['grandma', 'grandpa', 'police', 'cat'].map((who, i) => guest(who, 140 * i - 110, -10)),
  ]);
  const [keypad, shouJiZhiNodeArrs] = keys(level);
  const counter = node('shouYinBg', {}, [
    guests,
    currRenNode,
    sprite('counter', art('counter'), { y: COUNTER.top - COUNTER.h / 2 }),
    sprite('register', art('register'), { x: -272, y: COUNTER.top - 22 }, [
      node('display', { y: 112 }, [
        bright('count', '件数', COLOR.dark, { size: 24, x: -48, y: 40 }),
        bright('bill', '合计', COLOR.dark, { size: 24, x: -48, y: 4 }),
        shuLiangNode,
        eachJinENode,
      ]),
    ]),
    node('zuoSc', { x: -60, y: -110, w: 560, h: 320 }),
    sprite('scanner', art('scanner'), { x: -272, y: -60 }),
    sprite('ganOnZhuo', art('pin'), { x: -270, y: -270, angle: 70, active: false }),
    notice,
    sprite('binBack', art('binBack'), { x: 15, y: -560 }),
    node('wan', { x: 0, y: -552 }),
    sprite('blind', art('blind'), { x: 15, y: -412, scale: [1, 0.1] }),
    sprite('binFront', art('binFront'), { x: 15, y: -566 }),
    allWuPin, // leftovers that are sold lie behind it, or nobody would find what is still to be scanned
    draggable(
      level,
      node('ganOnShou', { x: 276, y: 164, w: 110, h: 150, active: false }, [
        sprite('carried', art('pin'), { active: false }),
      ]),
    ),
    draggable(level, node('huoTuiChangDrag', { x: -290, y: -538, w: 130, h: 110 }, [sprite('look', art('sausage'))])),
    pay('xianJinPay', 'cash'),
    pay('shouJiPay', 'phone'),
    pay('shouJiQiang', 'gun', -190),
    pay('shouJiCg', 'paid'),
    keypad,
    node('qianOnFeiShang', { x: -100, y: -60, active: false }, coins),
  ]);
  const parts = {
    ren: man.get(Skeleton),
    currRenNode,
    shuLiangNode,
    eachJinENode,
    allWuPin,
    leftOver: notice.child('text').get(Label),
    guests,
    shouJiZhiNodeArrs,
  };
  return [counter, parts] as const;
}

function keys(level: Level): [Node, Node[]] {
  const order = [7, 8, 9, 4, 5, 6, 1, 2, 3, 10, 0, 11];
  const signs = ['0', '1', '2', '3', '4', '5', '6', '7', '8', '9', '.', '删'];
  const shouJiZhiNodeArrs = signs.map((sign, key) => {
    const place = order.indexOf(key);
    const tone = key === 11 ? 'coral' : 'blue';
    const at = { x: 132 * ((place % 3) - 1), y: 128 - 92 * Math.floor(place / 3), w: 122, h: 84 };
    const face = [bright('sign', sign, tone, { size: 42, y: 4 })];
    return tappable(level, sprite(`key${key}`, `communal2/texture/buttonM/${tone}`, at, face));
  });
  const keypad = sprite('shouJiZhifu', 'communal2/texture/panel', { y: -196, w: 470, h: 690, active: false }, [
    heading('title', '输入金额', { y: 296, size: 32 }),
    sprite('zhiFuJin', 'communal2/texture/pill', { y: 226, w: 390, h: 76 }, [last('0', { size: 46, shrink: 350 })]),
    ...shouJiZhiNodeArrs,
    textButton('saoMaZhi', '扫码收款', { y: -262, w: 300, tone: 'green', click: handler(level, 'saoMaZhiFu') }),
  ]);
  return [keypad, shouJiZhiNodeArrs];
}

function change(level: Level): [Node, Node[]] {
  const zhaoLingNodeArrs = MONEY.map(({ x, y }, kind) =>
    tappable(level, sprite(`money${kind}`, art(`money/${kind}`), { x, y })),
  );
  const number = (name: string, caption: string, x: number, y: number, color = COLOR.brown) =>
    node(name, { x, y }, [
      heading('caption', caption, { size: 30, x: -84, color: COLOR.small }),
      heading('lastLabel', '0', { size: 44, x: 34, color }),
    ]);
  const drawer = node('zhaoLingBg', { ...DRAWER, active: false }, [
    sprite('receipt', 'communal2/texture/panel', { x: -38, y: 250, w: 640, h: 250 }, [
      number('shouYinNum', '收到', -140, 52),
      number('eachJinENum', '应收', 160, 52),
      number('xuYaoZhao', '该找', -140, -42, COLOR.red),
      number('yiZhaoNum', '已找', 160, -42, COLOR.green),
    ]),
    ...zhaoLingNodeArrs,
    tappable(level, node('lingQian', { ...PLATE, w: 140, h: 330 })),
    sprite('feiQian', art('money/0'), { active: false }),
    textButton('queRen', '找好了', {
      x: -38,
      y: -500,
      w: 300,
      size: 'L',
      tone: 'green',
      click: handler(level, 'queRenZhao'),
    }),
  ]);
  return [drawer, zhaoLingNodeArrs];
}
