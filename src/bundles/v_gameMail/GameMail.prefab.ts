import {
  BlockInput,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  type Prefab,
  ScrollView,
  Sprite,
  scrollView,
  sprite,
  tween,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pointingHand } from '#game/kit/PointingHand';
import { avatar } from '#game/kit/panelParts';
import { BEYOND, bright, COLOR, small } from '#game/kit/style';
import { backStrip } from '#game/widgets/UIHudBack';
import { dividerPrefab, NpcTalkItemPrefab, PlayerTalkItemPrefab } from './bubbles.prefab.ts';
import { GameMail } from './GameMail.ts';
import { MailItemPrefab } from './MailItem.prefab.ts';
import { MailList } from './MailList.ts';
import { MailTalkManager } from './MailTalkManager.ts';

const SCREEN = { w: 750, h: 1334 };
const TEXTURE = 'v_gameMail/texture';
/** Heights of the blue bars above the list and above a conversation. */
const TITLE = 238;
const HEADER = 192;
const TRAY = 168;

/** A bar along the upper or the lower edge. */
const edgeBar = (name: 'header' | 'tray', h: number, children: Node[]) => {
  const [edge, beyond] = name === 'header' ? (['top', BEYOND] as const) : (['bottom', -BEYOND] as const);
  return node(name, { ...SCREEN, h, use: [new Widget({ left: 0, right: 0, [edge]: 0 })] }, [
    sprite('ground', `${TEXTURE}/${name}`, { y: beyond / 2, h: h + BEYOND, use: [new Widget({ left: 0, right: 0 })] }),
    ...children,
  ]);
};

function listPage(view: GameMail): Node {
  const list = new MailList();
  const rows = scrollView('scrollView', {
    ...SCREEN,
    // rows scroll behind the title and the phone's own bar; the padding lets the last one be pulled up from there
    layout: { gap: 12, padding: { top: 30, bottom: 40 + BEYOND } },
    use: [new Widget({ top: TITLE - 6, bottom: -BEYOND })],
  });
  list.fillWith({ mailItem: MailItemPrefab, content: rows.get(ScrollView).content });
  return node('mailList', { ...SCREEN, use: [fillParent(), list] }, [
    rows,
    edgeBar('header', TITLE, [
      sprite('phone', `${TEXTURE}/phone`, { x: -124, y: -54, angle: 8 }),
      bright('title', '我的消息', 'blue', { size: 50, x: 36, y: -54 }),
    ]),
    backStrip(handler(view, 'click', 'back')),
  ]);
}

/** Three dots that hop in turn. */
function typing(): Node {
  const dot = (i: number) => {
    const made = sprite('dot', `${TEXTURE}/dot`, { w: 18, h: 18, x: (i - 1) * 34, color: 0xe0b879 });
    tween(made)
      .delay(i * 0.14)
      .call(() => {
        tween(made).to(0.2, { y: 14 }, 'quadOut').to(0.2, { y: 0 }, 'quadIn').delay(0.5).forever().start();
      })
      .start();
    return made;
  };
  return node('dots', {}, [0, 1, 2].map(dot));
}

function talkPage(): Node {
  const talk = new MailTalkManager();
  const messages = scrollView('scrollView', {
    ...SCREEN,
    layout: { padding: { top: 18, bottom: 24 } },
    use: [new Widget({ top: HEADER - 6, bottom: TRAY - 6 })],
  });
  const face = avatar('chatIcon', '', { x: -291, y: -42, scale: 0.84, tone: 'yellow' });
  const name = bright('chatName', '', 'blue', { x: -233, y: -26, size: 36, align: 'left', shrink: 420 });
  const state = small('chatState', '在线', { x: -208, y: -66, size: 23, align: 'left', color: COLOR.white });
  const reply = textButton('talkBtn', '', {
    w: 520,
    size: 'L',
    tone: 'green',
    y: -4,
    click: handler(talk, 'clickTalkBtn'),
  });
  const dots = typing();
  const guideNode = pointingHand('guideNode', { x: 120, y: -20 });
  talk.fillWith({
    dots,
    guideNode,
    npcTalkItem: NpcTalkItemPrefab,
    playerTalkItem: PlayerTalkItemPrefab,
    divider: dividerPrefab,
    scrollView: messages.get(ScrollView),
    talkBtn: reply,
    chatName: name.get(Label),
    chatIcon: face.child('head').get(Sprite),
    chatState: state.get(Label),
    replyEmoji: reply.addChild(sprite('emoji', null, { x: -150, y: 6, w: 64, h: 64 })),
  });
  return node('mailTalk', { ...SCREEN, active: false, use: [fillParent(), talk] }, [
    node('chat', { ...SCREEN, use: [fillParent()] }, [messages]),
    edgeBar('header', HEADER, [
      face,
      name,
      sprite('online', `${TEXTURE}/dot`, { x: -224, y: -66, w: 14, h: 14, color: 0x8ff07a }),
      state,
    ]),
    backStrip(handler(talk, 'closeMail')),
    edgeBar('tray', TRAY, [dots, reply, guideNode]),
  ]);
}

export const GameMailPrefab: Prefab = () => {
  const view = new GameMail();
  const mailList = listPage(view);
  const mailTalk = talkPage();
  view.fillWith({ mailList, mailTalk });
  return node('GameMail', { ...SCREEN, use: [fillParent(), view] }, [
    sprite('wallpaper', `${TEXTURE}/wallpaper`, { use: [new BlockInput(), new CoverScreen()] }),
    mailList,
    mailTalk,
  ]);
};
