import { beforeEach, expect, test, vi } from 'vitest';
import { MailDataMgr } from '../data/MailDataMgr.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { openRecords } from '../data/testing.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { eTalkPlayer } from '../TypeManager.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { FormsMgr } from './FormsMgr.ts';
import { followProgress } from './followProgress.ts';
import { MailManager } from './MailManager.ts';

beforeEach(() => {
  openRecords();
  followProgress();
});
const mail = () => MailManager.Instance;
const inbox = () => MailDataMgr.Instance.getMailList().map(({ id }) => id);

test('each player level delivers its own threads once', () => {
  const rows = [...ConfigMgr.Instance.GetAllMailIncidentData().values()].filter(({ date }) => date > 0);
  const threads = rows.filter(({ date }) => date === rows[0].date).map(({ id }) => id);
  PlayerDataMgr.Instance.setPlayerLv(rows[0].date - 2);
  expect(inbox()).toEqual([]);
  PlayerDataMgr.Instance.setPlayerLv(1);
  expect(inbox()).toEqual([...threads].reverse());
  MailDataMgr.Instance.deleteMailById(threads[0]);
  mail().sendMailByPlayerLv();
  expect(inbox()).toEqual(threads.slice(1).reverse());
});

test('each sender has one thread in the inbox, and a thread that is there is not sent again', () => {
  const told = vi.fn();
  EventCenter.regisEvent(EventController.GAME_MAIN_MAIL_LIST_UPDATE, told, told);
  for (const id of [2, 3, 2, 4]) mail().sendMail(id);
  expect(inbox()).toEqual([4, 3]);
  expect(told.mock.calls.map(([id]) => id)).toEqual([2, 3, 4]);
});

test('a thread that is answered or read moves to the top and is saved', () => {
  expect(mail().getAllMailReadState()).toBe(true);
  for (const id of [1, 2, 3]) mail().sendMail(id);
  mail().setMailClickState(1, 0);
  mail().setMailClickState(1, 1);
  expect(inbox()).toEqual([1, 3, 2]);
  mail().setMailReadState(2, 1019);
  expect(mail().getMailByStorage(2)).toEqual({ id: 2, isRead: true, finalCode: '1019', clickIndex: [] });
  expect(mail().getMailByStorage(1)?.clickIndex).toEqual([0, 1]);
  expect(mail().getMailReadById(2)).toBe(true);
  expect(mail().getMailReadById(1)).toBe(false);
  expect(mail().getAllMailReadState()).toBe(false);
  const before = inbox();
  mail().setMailReadState(9, 1000);
  expect(inbox()).toEqual(before);
});

test('the preview shows the first line, later the one that was read last', () => {
  const line = (code: number) => ConfigMgr.Instance.getMailChatDataById(code)!.txtContent;
  mail().sendMail(2);
  expect(mail().getMailNpcTalkContent(2)).toBe(line(1008));
  mail().setMailReadState(2, 1017);
  expect(mail().getMailNpcTalkContent(2)).toBe(line(1017));
});

test('turns are read from their codes', () => {
  const forms = FormsMgr.Instance;
  const codes = '1|1000-1001,2|1003,3|1005-1006,4|1000/1001-1002';
  expect([1, 2, 3, 4, 5].map((turn) => forms.extractDataComplex(codes, turn))).toEqual([
    [1000, 1001],
    [1003],
    [1005, 1006],
    [[1000], [1001, 1002]],
    [],
  ]);
  expect(forms.extractData(codes).get(4)).toEqual([1000, 1001, 1002]);
  expect(forms.extractNumberFromString(codes)).toBe(1000);
  expect(forms.extractNumberFromString('2|7')).toBeUndefined();
  expect(mail().getMailCodeListById(1, 1, eTalkPlayer.player)).toEqual([1002]);
  expect(mail().getTalkContentByCode(1002, eTalkPlayer.player)).toMatchObject({ id: 1002, type: 0, btnTxt: '' });
});
