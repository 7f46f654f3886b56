import { listOf, mapOf } from '../common/collections.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';

/** A phone thread in the inbox. */
export interface MailEntry {
  id: number;
  isRead: boolean;
  finalCode: string;
  /** Which reply was chosen, turn by turn. */
  clickIndex: number[];
}

export class MailData {
  /** Newest first. */
  mailList = listOf<MailEntry>({ id: 0, isRead: false, finalCode: '', clickIndex: [] });
  rentalIncome = 0;
  mailState = mapOf(false);
  mailReadList = mapOf<any>();
  feigeEnterSceen = false;
  firstRead = false;
  videoTalkPicWatchedList = mapOf(false);
  redEnvelopeReceivedList = mapOf(false);
  mailSendState = mapOf(false);
}

const sender = (id: number) => ConfigMgr.Instance.GetMailIncidentByID(id)?.byName;

export class MailDataMgr extends DataManagerBase<MailData> {
  static get Instance(): MailDataMgr {
    return managerOf(MailDataMgr);
  }
  constructor() {
    super(MailData);
  }

  getMailList = this.getter('mailList');
  /** Puts a thread at the top of the inbox, in place of the sender's previous one. */
  setMailList(entry: MailEntry): void {
    const list = this.data.mailList;
    const before = list.findIndex((other) => sender(other.id) === sender(entry.id));
    if (before >= 0) list.splice(before, 1);
    list.unshift(entry);
    this.store('mailList', list);
  }
  getMailReadList = this.getter('mailReadList');
  setMailReadList = this.entrySetter('mailReadList');
  getMailSendStateById = this.entryGetter('mailSendState', false);
  setMailSendStateById = this.entrySetter('mailSendState');
  getVideoTalkPicStateById = this.entryGetter('videoTalkPicWatchedList', false);
  setVideoTalkPicStateById = this.entrySetter('videoTalkPicWatchedList');
  getRedEnvelopeTalkStateById = this.entryGetter('redEnvelopeReceivedList', false);
  setRedEnvelopeTalkStateById = this.entrySetter('redEnvelopeReceivedList');
  getFirstReadMailState = this.getter('firstRead');
  setFirstReadMailState = this.setter('firstRead');

  // ------------------------------------------------------------ no screen uses these at present

  deleteMailById(id: number): void {
    const place = this.data.mailList.findIndex((entry) => entry.id === id);
    if (place < 0) return;
    this.data.mailList.splice(place, 1);
    this.store('mailList', this.data.mailList);
  }

  getMailStateById = this.entryGetter('mailState', false);
  setMailState = this.entrySetter('mailState');
  getFeigeEnterSceneState = this.getter('feigeEnterSceen');
  setFeigeEnterSceneState = this.setter('feigeEnterSceen');
}
