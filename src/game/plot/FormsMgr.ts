import { assets, perRun, warn } from '#engine';
import type { MailEntry } from '../data/MailDataMgr.ts';
import { eTalkPlayer } from '../TypeManager.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';

/** One line of a conversation. */
export interface TalkLine {
  id: number;
  type: number;
  /** Text, picture name or amount, by type. */
  des: string;
  btnTxt?: string;
}
/** The codes of one turn, or several lists of them to choose from. */
export type TurnCodes = number[] | number[][];

const ITEMS = 'json/item';
const codesIn = (text: string) => text.split('-').map(Number);
const turns = (codes: string) => codes.split(',').map((entry) => entry.split('|'));

/** Reads the tables of threads and lines. Turns are written "1|1000-1001,2|1003", with "/" between alternatives. */
export class FormsMgr {
  static #instance = perRun(() => new FormsMgr());
  static get Instance(): FormsMgr {
    return FormsMgr.#instance.get();
  }

  syncGetEventIconById = (id: number) => ConfigMgr.Instance.GetMailIncidentByID(id)?.iconId;
  syncGetNpcNicknameById = (id: number) => ConfigMgr.Instance.GetMailIncidentByID(id)?.byName;

  syncGetTalkCodeByIndex(id: number, turn: number, speaker: eTalkPlayer): TurnCodes {
    const thread = ConfigMgr.Instance.GetMailIncidentByID(id);
    if (!thread) return [];
    if (speaker === eTalkPlayer.npc) return this.extractDataComplex(thread.byAnswer, turn);
    if (speaker === eTalkPlayer.player) return this.extractDataComplex(thread.myAnswer, turn);
    return [];
  }
  syncGetTalkContentByCode(code: number, speaker: eTalkPlayer): TalkLine | undefined {
    const row = ConfigMgr.Instance.getMailChatDataById(code);
    if (!row || eTalkPlayer[speaker] === undefined) return undefined;
    const line = { id: row.id, type: row.type, des: row.txtContent };
    return speaker === eTalkPlayer.player ? { ...line, btnTxt: row.btnTxt } : line;
  }

  extractDataComplex(codes: string, turn: number): TurnCodes {
    const found = turns(codes).find(([number]) => Number(number) === turn)?.[1];
    if (!found) return [];
    return found.includes('/') ? found.split('/').map(codesIn) : codesIn(found);
  }
  /** The first code of the first turn. */
  extractNumberFromString(codes: string): number | undefined {
    const found = /1\|(\d+)/.exec(codes);
    return found ? Number(found[1]) : undefined;
  }

  // ------------------------------------------------------------ no screen uses these at present

  #files = new Map<string, Promise<unknown>>();
  /** All codes of every turn, alternatives joined. */
  extractData(codes: string): Map<number, number[]> {
    return new Map(turns(codes).map(([turn, list = '']) => [Number(turn), list.split(/[-/]/).map(Number)]));
  }

  syncGetMailListByDate(level: number): MailEntry[] {
    return this.#fresh((thread) => thread.precondition === '0' && thread.date === level);
  }
  syncGetMailListByPrecondition(precondition: string): MailEntry[] {
    return this.#fresh((thread) => thread.precondition === precondition);
  }
  #fresh(wanted: (thread: { precondition: string; date: number }) => boolean): MailEntry[] {
    const threads = [...ConfigMgr.Instance.GetAllMailIncidentData().values()].filter(wanted);
    return threads.map(({ id }) => ({ id, isRead: false, finalCode: '', clickIndex: [] }));
  }

  /** The JSON of a table, loaded once. */
  getJSONFile(path: string): Promise<unknown> {
    const known = this.#files.get(path);
    if (known) return known;
    const file = assets.json(`res/${path}`).then((json) => {
      if (json) return json;
      this.#files.delete(path);
      throw new Error('没有获取到正确json数据！');
    });
    this.#files.set(path, file);
    return file;
  }
  async getItemCnf(id: number): Promise<{ id: number } | undefined> {
    const rows = (await this.getJSONFile(ITEMS)) as { id: number }[];
    const row = rows.find((item) => item.id === id);
    if (!row) warn(`找不到配置信息：${ITEMS} ${id}`);
    return row;
  }
}
