import { afterEach, describe, expect, test, vi } from 'vitest';
import { app, assets, Button, button, label, node } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GlobalData } from '#game/data/GlobalData';
import { MailDataMgr, type MailEntry } from '#game/data/MailDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { MailManager } from '#game/plot/MailManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversionReverse } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import { ChatItem } from './ChatItem.ts';
import { MailItem } from './MailItem.ts';
import { MailTalkManager } from './MailTalkManager.ts';
import { NpcTalkItem } from './NpcTalkItem.ts';
import { PlayerTalkItem } from './PlayerTalkItem.ts';
import { MailMsgController } from './unplaced.ts';

let player: Player;
afterEach(() => player.close());

const entry = (id: number, isRead = false): MailEntry => ({
  id,
  isRead,
  finalCode: isRead ? '1000' : '',
  clickIndex: [],
});
async function open(mailList: MailEntry[], records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('V_GameMail', { mailList, firstRead: true, ...records }, options);
}
const page = () => app.screen.getAllBelow(MailTalkManager)[0];
/** What the list shows from top to bottom: codes of lines, "receipt", "divider". */
function messages(): (string | number)[] {
  const codes = new Map([...ConfigMgr.Instance.MailChatObjList.values()].map((row) => [row.txtContent, row.id]));
  return page().scrollView.content.children.map((one) => {
    const item = one.tryGet(NpcTalkItem) ?? one.tryGet(PlayerTalkItem);
    if (!item) return one.name;
    if (one.child('receipt').active) return 'receipt';
    const shown = item.parts[0]?.active ? item.chat.words.text : '';
    return codes.get(shown) ?? one.children.find((part) => part.active && part.name !== 'head')!.name;
  });
}
const answer = async () => {
  await player.until(() => player.sees('talkBtn'));
  await player.wait(0.8);
  await player.tap('talkBtn');
};
const cash = () => PlayerDataMgr.Instance.getGemCount();

test('the inbox: the newest unread thread first; a new message comes on top', async () => {
  await open([entry(1, true), entry(2), entry(3)]);
  const rows = () => app.screen.getAllBelow(MailItem).map((row) => [row.mailId, row.mailTipNode.active]);
  expect(rows()).toEqual([
    [2, true],
    [1, false],
    [3, true],
  ]);
  MailManager.Instance.sendMail(7);
  await player.wait(0.5);
  expect(rows().map(([id]) => id)).toEqual([7, 1, 2, 3]);
  GlobalData.MailTalking = true;
  await player.tap('backBtn');
  expect(GlobalData.MailTalking).toBe(false);
  expect(UIManager.Instance.showingUIByName(PanelDef.V_GameMail)).toBe(false);
});

describe('a conversation', () => {
  test('goes turn by turn to its end, and is then read', async () => {
    await open([entry(1)], { firstRead: false });
    await player.tap('MailItem');
    await player.wait(0.5);
    expect(messages()).toEqual([1000]);
    await player.wait(1);
    expect(messages()).toEqual([1000, 1001]);
    expect(player.sees('guideNode')).toBe(false);
    await player.until(() => player.sees('guideNode'));
    await answer();
    await answer();
    expect(player.sees('guideNode')).toBe(false);
    await answer();
    await player.until(() => page().curDes === '对话结束，关闭手机');
    expect(messages()).toEqual([1000, 1001, 1002, 1003, 1004, 1005, 1006, 1007]);
    expect(GameEvent.recorded.filter(({ key }) => key === 'msg_firstClickToRead')).toHaveLength(1);
    expect(MailManager.Instance.getMailReadById(1)).toBe(false);
    await answer();
    expect(UIManager.Instance.showingUIByName(PanelDef.V_GameMail)).toBe(false);
    expect(MailManager.Instance.getMailByStorage(1)).toMatchObject({
      isRead: true,
      finalCode: '1006',
      clickIndex: [0, 0, 0],
    });
    expect(MailDataMgr.Instance.getMailReadList().get(1)).toBe('柳如烟');
  });
  test('two answers of a turn come one after the other', async () => {
    await open([entry(2)]);
    await player.tap('MailItem');
    await answer();
    await answer();
    await answer();
    await player.until(() => messages().includes(1014));
    expect(messages().slice(-3)).toEqual(['pic', 1013, 1014]);
  });
  test('left half-way it is unread and begins anew', async () => {
    await open([entry(1)]);
    await player.tap('MailItem');
    await answer();
    await player.tap('backBtn');
    expect(MailManager.Instance.getMailByStorage(1)).toMatchObject({ isRead: false, clickIndex: [0] });
  });
  test('a finished one shows at once, with its emoji and its end button', async () => {
    await open([entry(4, true)]);
    await player.tap('MailItem');
    await player.wait(0.3);
    const words = [1032, 1033, 1034, 1035, 1036, 1037, 1038];
    expect(messages()).toEqual([...words, 'emoji', 'emojiText', 1041, 1042]);
    expect(page().curDes).toBe('对话结束，关闭手机');
  });
  test('a second thread begins below the whole first one, even if its pictures never load', async () => {
    // senders have changed since some saves were written
    const mailReadList = new Map([
      [2, '从前的名字'],
      [1, '夏树'],
    ]);
    await open([entry(4)], { mailReadList });
    const preload = vi.spyOn(assets, 'preload').mockReturnValue(new Promise(() => {}));
    await player.tap('MailItem');
    await player.wait(1);
    expect(messages()).not.toContain('divider');
    await answer();
    await player.wait(0.5);
    const shown = messages();
    const line = shown.indexOf('divider');
    expect(shown[line - 1]).toBe(1019);
    expect(shown.slice(line + 1)).toEqual([1032, 1033]);
    expect(page().mailId).toBe(4);
    preload.mockRestore();
  });
});

describe('videos', () => {
  const ENVELOPE = 1017;
  const gift = () => unitConversionReverse(ConfigMgr.Instance.getMailChatDataById(ENVELOPE)!.txtContent);

  test('an envelope pays once, however often it is asked for', async () => {
    await open([entry(2, true)], { GemCount: 5 }, { ad: 'watched' });
    await player.tap('MailItem');
    await player.wait(0.5);
    await player.tap('redEnvelope');
    await player.wait(1);
    expect(cash()).toBe(5 + gift());
    expect(messages().at(-1)).toBe('receipt');
    const envelope = app.screen.getAllBelow(NpcTalkItem).find((item) => item.envelopeCode === ENVELOPE)!;
    envelope.receiveRedEnvelope();
    await player.wait(1);
    expect(cash()).toBe(5 + gift());
    expect(player.tree()).toContain('已领取');
  });
  test('a watched video pays its envelope, even if the phone was closed meanwhile', async () => {
    await open([entry(2, true)], { GemCount: 5 }, { ad: 'watched' });
    await player.tap('MailItem');
    await player.wait(0.5);
    let ended = (_: boolean) => {};
    const video = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((onResult) => void (ended = onResult));
    await player.tap('redEnvelope');
    await player.tap('backBtn');
    ended(true);
    ended(true);
    expect(cash()).toBe(5 + gift());
    video.mockRestore();
  });
  test('a picture that has been opened stays open', async () => {
    await open([entry(2, true)], {}, { ad: 'watched' });
    await player.tap('MailItem');
    await player.wait(0.5);
    const photo = app.screen.getAllBelow(NpcTalkItem).find((item) => item.pictureCode === 1012)!;
    photo.clickPicture();
    await player.until(() => player.sees('MailPicture'));
    await player.wait(0.6);
    await player.tap('closeBtn');
    expect(player.sees('MailPicture')).toBe(false);
    expect(photo.pictureVideo.active).toBe(false);
    expect(MailDataMgr.Instance.getVideoTalkPicStateById(1012)).toBe(true);
  });
  test('a refused one leaves the envelope closed', async () => {
    await open([entry(2, true)], { GemCount: 5 }, { ad: 'closed' });
    await player.tap('MailItem');
    await player.wait(0.5);
    await player.tap('redEnvelope');
    await player.wait(1);
    expect(cash()).toBe(5);
    expect(MailDataMgr.Instance.getRedEnvelopeTalkStateById(ENVELOPE)).toBe(false);
  });
});

test('the pigeon brings some money with its first letter', async () => {
  await open([entry(1)], { GemCount: 5 });
  const letter = ['letter', 'letterMask', 'letterGuide', 'letterTips', 'letterClose'];
  const others = ['closeGuide', 'banknote', 'bannerBack', 'tipNode', 'tipGuide'];
  const nodes = Object.fromEntries([...letter, ...others].map((name) => [name, node(name)]));
  const checkFeiGe = vi.fn();
  const post = Object.assign(new MailMsgController(), nodes, {
    redPoint: { checkFeiGe },
    bannerText: label('bannerText', ''),
    bird: button('bird', {}).get(Button),
  });
  app.screen.addChild(node('post', { use: [post] }, [...Object.values(nodes), post.bannerText]));
  void post.clickPie();
  await player.wait(0.7);
  void post.clickPie();
  await player.wait(4);
  expect(cash()).toBe(10005);
  expect(post.letterClose.active).toBe(true);
  expect(post.bannerText.active).toBe(false);
  void post.closeLetter();
  await player.wait(0.5);
  expect(post.letter.active).toBe(false);
  expect(MailDataMgr.Instance.getFeigeEnterSceneState()).toBe(true);
  expect(checkFeiGe).toHaveBeenCalledOnce();
});

test.each([
  [13, 445, 70, 110],
  [14, 445, 100, 140],
  [5, 205, 70, 110],
])('%i letters make a bubble of %i × %i', async (letters, width, height, frame) => {
  await open([entry(1)]);
  await player.tap('MailItem');
  const { chat } = app.screen.getAllBelow(NpcTalkItem)[0];
  chat.setChatText('字'.repeat(letters));
  expect(chat).toBeInstanceOf(ChatItem);
  expect(chat.node.width).toBe(width);
  expect(chat.node.height).toBe(height);
  expect(chat.frame.height).toBe(frame);
});
