import {
  button,
  type Component,
  handler,
  Label,
  type Node,
  node,
  type Prefab,
  RichText,
  richText,
  Sprite,
  sprite,
  Widget,
} from '#engine';
import { avatar } from '#game/kit/panelParts';
import { bright, COLOR, small } from '#game/kit/style';
import { SyncProtagonistHead } from '#game/widgets/SyncProtagonistHead';
import { ChatItem } from './ChatItem.ts';
import { MailPicturePrefab } from './MailPicture.prefab.ts';
import { NpcTalkItem } from './NpcTalkItem.ts';
import { PlayerTalkItem } from './PlayerTalkItem.ts';
import { eTalkInfoType, PictureSize, type TalkItem } from './TalkItem.ts';

const TEXTURE = 'v_gameMail/texture';
const HEAD = { x: 311, top: 13, scale: 0.81 };
/** Where a message's tail ends, from the middle. */
const START = 262;
const ENVELOPE = { w: 336, h: 162 };
const RECEIPT = { w: 296, h: 104 };
const PHOTO = { w: 316, h: 240 };

type Side = -1 | 1;
/** Towards the middle of the screen. */
const inwards = (side: Side): [number, number] => [side < 0 ? 0 : 1, 0.5];
const words = { size: 29, line: 38, color: COLOR.brown, align: 'left' } as const;
const back = (side: Side) =>
  sprite('back', `communal2/texture/chatBubble/${side < 0 ? 'other' : 'own'}`, {
    w: 130,
    h: 76,
    anchor: inwards(side),
  });

function textPart(side: Side, name: string, frame: Node): Node {
  const chat = new ChatItem();
  const plate = back(side);
  const text = richText('text', '', { ...words, w: 30, h: 30, anchor: 0.5 });
  chat.fillWith({ frame, back: plate, words: text.get(RichText) });
  return node(name, { x: side * START, anchor: inwards(side), use: [chat] }, [plate, text]);
}

/** The row of a message, and its parts but for the head and what only one side sends. */
function message(view: TalkItem, name: string, side: Side, textName: string, ownParts: TalkItem['parts']) {
  const frame = node(name, { w: 750, h: 180, use: [view] });
  const text = textPart(side, textName, frame);
  const emoji = sprite('emoji', null, {
    ...PictureSize,
    w: PictureSize.width,
    h: PictureSize.height,
    x: side * (START - 95),
  });
  const describe = richText('describe', '', { ...words, x: -side * 35, anchor: inwards(side) });
  const describeBack = back(side);
  const receipt = sprite('receipt', `${TEXTURE}/receipt`, { ...RECEIPT, x: side * (START - 16 - RECEIPT.w / 2) }, [
    bright('amount', '', 0x8a4a10, { size: 38, x: -54, y: 18, align: 'left', shrink: 180 }),
    small('note', '已收到转账', { x: -54, y: -22, align: 'left', color: 0x7a4210 }),
  ]);
  const parts: TalkItem['parts'] = {
    [eTalkInfoType.Text]: text,
    [eTalkInfoType.Emoji]: emoji,
    [eTalkInfoType.EmojiText]: node('emojiText', { x: side * START }, [describeBack, describe]),
    [eTalkInfoType.ReceiveRedEnvelope]: receipt,
    ...ownParts,
  };
  for (const part of Object.values(parts)) {
    part.active = false;
    frame.addChild(part);
  }
  return {
    frame,
    parts,
    headX: side * HEAD.x,
    chat: text.get(ChatItem),
    emoji: emoji.get(Sprite),
    describeBack,
    describe: describe.get(RichText),
    receiptLabel: receipt.child('amount').get(Label),
  };
}
const head = (side: Side, tone: 'coral' | 'green', use: Component[] = []): Node => {
  const made = avatar('head', '', { tone, x: side * HEAD.x, scale: HEAD.scale, use: [new Widget({ top: HEAD.top })] });
  const face = made.child('head');
  for (const one of use) face.add(one);
  return made;
};

/** Amount and greeting on the red part, what to do on the pale one. */
const envelopeFace = (greeting: string) => [
  bright('amount', '', 'coral', { size: 42, color: 0xffe27a, x: -58, y: 38, align: 'left', shrink: 206 }),
  small('greeting', greeting, { color: COLOR.white, x: -58, y: -4, align: 'left' }),
];

export const NpcTalkItemPrefab: Prefab = () => {
  const view = new NpcTalkItem();
  const x = -START + 16;
  const video = node('video', { y: -54 }, [
    sprite('sign', `${TEXTURE}/video`, { x: -78 }),
    small('text', '看视频领取', { x: 16 }),
  ]);
  const taken = node('taken', { y: -54 }, [
    sprite('tick', 'communal2/texture/tick', { x: -48, h: 30 }),
    small('text', '已领取', { x: 14, color: COLOR.green }),
  ]);
  const envelope = button(
    'redEnvelope',
    { ...ENVELOPE, x: x + ENVELOPE.w / 2, click: handler(view, 'receiveRedEnvelope') },
    [sprite('card', `${TEXTURE}/envelope`), ...envelopeFace('一点心意，收下吧'), video, taken],
  );
  const picture = sprite('picture', null, { w: PHOTO.w - 24, h: PHOTO.h - 30, y: 3 });
  const pictureVideo = node('video', {}, [
    sprite('shade', 'communal2/texture/white', { w: PHOTO.w - 24, h: 50, y: -77, color: 0x2a1810, opacity: 170 }),
    sprite('sign', 'communal2/texture/video', { x: -64, y: -77, h: 36 }),
    small('text', '看高清大图', { x: 22, y: -77, color: COLOR.white }),
  ]);
  const photo = button('pic', { ...PHOTO, x: x + PHOTO.w / 2, click: handler(view, 'clickPicture') }, [
    sprite('card', 'communal2/texture/card', PHOTO),
    picture,
    pictureVideo,
  ]);
  const { frame, ...common } = message(view, 'NpcTalkItem', -1, 'npcTalk', {
    [eTalkInfoType.SendRedEnvelope]: envelope,
    [eTalkInfoType.Pic]: photo,
  });
  const face = frame.addChild(head(-1, 'coral'));
  view.fillWith({
    ...common,
    head: face.child('head').get(Sprite),
    overlay: MailPicturePrefab,
    picture: picture.get(Sprite),
    pictureVideo,
    envelopeVideo: video,
    envelopeTaken: taken,
    envelopeLabel: envelope.child('amount').get(Label),
  });
  return frame;
};

export const PlayerTalkItemPrefab: Prefab = () => {
  const view = new PlayerTalkItem();
  const envelope = sprite(
    'redEnvelope',
    `${TEXTURE}/envelope`,
    { x: START - 16 - ENVELOPE.w / 2 },
    envelopeFace('给你发个红包'),
  );
  const { frame, ...common } = message(view, 'PlayerTalkItem', 1, 'playerTalk', {
    [eTalkInfoType.SendRedEnvelope]: envelope,
  });
  frame.addChild(head(1, 'green', [new SyncProtagonistHead()]));
  view.fillWith({ ...common, envelopeLabel: envelope.child('amount').get(Label) });
  return frame;
};

/** Between an earlier conversation and a new one. */
export const dividerPrefab: Prefab = () => node('divider', { w: 750, h: 56 }, [sprite('line', `${TEXTURE}/divider`)]);
