import {
  BlockInput,
  column,
  figure,
  fillParent,
  handler,
  Label,
  mask,
  type Node,
  node,
  type Prefab,
  particles,
  RichText,
  richText,
  row,
  ScrollView,
  Skeleton,
  Sprite,
  scrollView,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { avatar, backButton } from '#game/kit/panelParts';
import { BEYOND, bright, COLOR } from '#game/kit/style';
import { chatBubble, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { cashCounter } from '#game/widgets/GemItem';
import { giftCard, videoMark } from '#game/widgets/giftCard';
import { LadyBg } from '#game/widgets/LadyBg';
import { WorldTargetName } from '#game/widgets/WorldNodeMgr';
import { Comments } from './Comments.ts';
import { DanMuItem_live } from './DanMuItem_live.ts';
import { LadyGiftItem_live } from './LadyGiftItem_live.ts';
import { LadyLive_1 } from './LadyLive_1.ts';
import { UILadyInteract_live } from './UILadyInteract_live.ts';

const SCREEN = { w: 750, h: 1334 };
const COMMON = 'communal2/texture';
const texture = (name: string) => `p_ladyInteract_live/texture/${name}`;
const INK = 0x2a1a4a;
/** Her size, and where her feet are. */
const LADY = { scale: 2.5, y: -530 };

// ---------------------------------------------------------------- cells of the lists

const GiftItem: Prefab = () => {
  const view = new LadyGiftItem_live();
  const count = bright('videoCount', '', 0x40158f, { y: -32, size: 28 });
  const coin = sprite('coin', `${COMMON}/coin`, { w: 26, h: 26 });
  const { card, ...parts } = giftCard('LadyGiftItem_live', view, coin, videoMark(-56, 94, [count]));
  view.fillWith({ videoCount: count.get(Label), ...parts });
  return card;
};

const DanMuItem: Prefab = () => {
  const view = new DanMuItem_live();
  const title = sprite('title', texture('title/1'));
  const name = bright('name', '', INK, { size: 25, strokeWidth: 2, color: 0xffe08a });
  const info = bright('info', '', INK, { size: 25, strokeWidth: 2 });
  const gift = sprite('gift', null, { w: 44, h: 44 });
  const line = row('line', { gap: 7, fit: true, h: 44, anchor: [0, 0.5] }, [title, name, info, gift]);
  const back = sprite('back', texture('shade'), { w: 60, h: 44, anchor: [0, 0.5], keepSize: true }, [line]);
  view.fillWith({
    line,
    back,
    title: title.get(Sprite),
    nameLabel: name.get(Label),
    infoLabel: info.get(Label),
    gift: gift.get(Sprite),
  });
  return node('DanMuItem_live', { h: 44, anchor: [0, 0.5], use: [view] }, [back]);
};

export const LadyLive_1Prefab: Prefab = () => {
  const ladyBg = new LadyBg();
  const lady = figure('lady', null, LADY);
  const view = new LadyLive_1().fillWith({ ladyBg, skeleton: lady.get(Skeleton) });
  return node('LadyLive_1', { use: [view] }, [sprite('bg', null, { use: [ladyBg, new CoverScreen()] }), lady]);
};

// ---------------------------------------------------------------- around the stage

function streamerPlate(view: UILadyInteract_live) {
  const face = avatar('face', 'r_gameHead/head/lady01', { x: 42, scale: 0.74, tone: 'coral' });
  const name = bright('ladyName', '', INK, { x: 90, size: 32, anchor: [0, 0.5], align: 'left', shrink: 110 });
  const streamer = sprite(
    'streamer',
    texture('shade'),
    { w: 312, h: 76, anchor: [0, 0.5], use: [new Widget({ left: 14, top: 112 })] },
    [
      face,
      name,
      textButton('guanzhuBtn', '关注', { x: 250, w: 112, size: 'S', tone: 'coral', click: handler(view, 'click') }),
    ],
  );
  return { streamer, head: face.child('head').get(Sprite), ladyName: name.get(Label) };
}
function viewersPlate() {
  const fans = [0, 1, 2].map((i) =>
    sprite('fan', texture('shade'), { x: 28 + i * 50, w: 46, h: 46 }, [sprite('icon', null, { scale: 0.56 })]),
  );
  const count = bright('audienceCount', '', INK, { x: 206, size: 26 });
  const viewers = sprite(
    'audience',
    texture('shade'),
    { w: 256, h: 56, anchor: [0, 0.5], use: [new Widget({ right: 14, top: 122 })] },
    [...fans, count],
  );
  return { viewers, audience: fans.map((fan) => fan.child('icon').get(Sprite)), audienceCount: count.get(Label) };
}
function earningsPlate(view: UILadyInteract_live) {
  const amount = bright('income', '0', COLOR.dark, { x: 24, y: 66, size: 32, color: COLOR.gold, shrink: 140 });
  const mult = richText('mult', '', { y: 6, size: 27, line: 34, align: 'center', color: COLOR.white, font: 'title' });
  const coin = sprite('coin', `${COMMON}/coin`, { x: -80, y: 66, scale: 0.66 });
  const edge = new Widget({ right: 14, top: 198 });
  const earnings = sprite('inCome', texture('shade'), { w: 220, h: 204, use: [edge] }, [
    coin,
    amount,
    mult,
    textButton('giveInComeBtn', '领取', { y: -62, w: 160, size: 'S', tone: 'green', click: handler(view, 'click') }),
  ]);
  return { earnings, incomeNode: coin, incomeLabel: amount.get(Label), multLabel: mult.get(RichText) };
}
function comments(): Node {
  const list = new Comments().fillWith({ item: DanMuItem });
  // the newest line is the lowest; older ones leave through the upper edge
  return node('danmu', { w: 560, h: 244, anchor: [0, 0], use: [new Widget({ left: 14, bottom: 292 })] }, [
    mask('window', { w: 560, h: 244, anchor: [0, 0] }, [
      column('list', { gap: 6, fit: true, w: 560, anchor: [0, 0], use: [list] }),
    ]),
  ]);
}
function gifts(list: Node): Node {
  return node('gifts', { w: 750, use: [new Widget({ left: 0, right: 0, bottom: 0 })] }, [
    sprite('sheet', texture('sheet'), {
      y: -BEYOND,
      w: 1040,
      h: 276 + BEYOND,
      anchor: [0.5, 0],
      use: [new BlockInput()],
    }),
    list,
  ]);
}

export const UILadyInteract_livePrefab: Prefab = () => {
  const view = new UILadyInteract_live();
  const list = scrollView('giftList', {
    y: 136,
    w: 750,
    h: 262,
    horizontal: true,
    layout: { gap: 12, padding: { left: 14, right: 14 } },
    use: [new Widget({ left: 0, right: 0 })],
  });
  const bubble = chatBubble('qipao', '', { x: -80, y: 226, wrap: 376, size: 30, lean: -20 });
  // in front of her, below her face
  const effect = figure('effect', null, { y: -210, active: false });
  const stageArea = node('stage');
  const purse = cashCounter('gold', { x: 36, y: -48, target: WorldTargetName.UITopBarMoney });
  const back = backButton(handler(view, 'click'), { use: [new Widget({ left: 14, top: 12 })] });
  back.name = 'back';
  const hearts = particles('hearts', {
    x: -60,
    y: 330,
    pictures: [`${COMMON}/heart`],
    rate: 1.6,
    life: [2, 3],
    speed: [120, 190],
    direction: 90,
    spread: 34,
    size: [26, 50],
    colors: [0xffffff, 0xffc0d8, 0xffe08a],
  });
  const { streamer, ...lady } = streamerPlate(view);
  const { viewers, ...fans } = viewersPlate();
  const { earnings, ...amounts } = earningsPlate(view);
  view.fillWith({
    stageArea,
    chat: bubble.get(PrologueChatAdapt),
    effect: effect.get(Skeleton),
    purse,
    giftList: list.get(ScrollView),
    giftItem: GiftItem,
    ...lady,
    ...fans,
    ...amounts,
  });
  return node('UILadyInteract_live', { ...SCREEN, use: [view, fillParent(), new BlockInput()] }, [
    node('content', { ...SCREEN, use: [fillParent()] }, [
      stageArea,
      node('corner', { use: [new Widget({ right: 0, bottom: 0 })] }, [hearts]),
      comments(),
      bubble,
      gifts(list),
      node('top', { w: 750, h: 120, anchor: [0.5, 1], use: [new Widget({ left: 0, right: 0, top: 0 })] }, [
        back,
        purse,
      ]),
      streamer,
      viewers,
      earnings,
      effect,
    ]),
  ]);
};
