import * as rows from './rows.ts';
import { unitConversionReverse } from './units.ts';

export enum eConfigTable {
  seed = 0,
  anjian = 1,
  wanfa = 2,
  game = 3,
  item = 4,
  weituo = 5,
  xiuxinglevel = 6,
  xiuxingleveltype = 7,
  liandan = 8,
  huakui = 9,
  meinv = 10,
  incidet = 11,
  chat = 12,
  business = 13,
  caidan = 14,
  xichang = 15,
  monster = 16,
  nickname = 17,
  exchange = 18,
  plotTalk = 19,
  marbles = 20,
  melon = 21,
  challenge = 22,
  invest = 23,
  lady = 24,
  lady_attribute = 25,
  industry = 26,
  appellation = 27,
  takeover = 28,
  reward = 29,
  online = 30,
  level = 31,
  top = 32,
  cycle = 33,
  hanzi_levelconfig = 34,
}

/** A loaded table. */
export interface TableAsset {
  name: string;
  json: unknown;
}
type RowClass<T> = new (index: number, element: object) => T;

/** The configuration tables: rows by key, in the order of the files. They never change. */
export class ConfigMgr {
  static #instance: ConfigMgr | undefined;
  static get Instance(): ConfigMgr {
    return (ConfigMgr.#instance ??= new ConfigMgr());
  }

  ItemObjList = new Map<number, rows.Item>();
  MailInciObjList = new Map<number, rows.MailIncident>();
  MailChatObjList = new Map<number, rows.Chat>();
  ChallengeList = new Map<number, rows.Challenge>();
  InvestList = new Map<number, rows.Invest>();
  /** By group. */
  LadyList = new Map<number, rows.Lady>();
  Lady_AttributeList = new Map<number, rows.Lady_Attribute>();
  Lady_AttributeByGroupList = new Map<number, rows.Lady_Attribute[]>();
  IndustryList = new Map<number, rows.Industry>();
  AppellationList = new Map<number, rows.Appellation>();
  TakeoverList = new Map<number, rows.Takeover>();
  RewardList = new Map<number, rows.Reward>();
  OnLineList = new Map<number, rows.OnLine>();
  PlotTalkList = new Map<number, rows.PlotTalk>();
  GameList = new Map<number, rows.Game>();
  /** By level. */
  LevelList = new Map<number, rows.Level>();
  TopList = new Map<number, rows.Top>();
  MarblesList = new Map<number, rows.Marbles>();
  MelonList = new Map<number, rows.Melon>();
  CycleList = new Map<number, rows.Cycle>();
  Hanzi_LevelConfigList = new Map<number, rows.Hanzi_LevelConfig>();

  ReadData(assets: TableAsset[]): void {
    const read = <T extends object>(table: eConfigTable, Row: RowClass<T>, key = 'id' as keyof T) => {
      const list = new Map<number, T>();
      const elements = this.getJsonByName(assets, table);
      if (Array.isArray(elements))
        elements.forEach((element, index) => {
          const row = new Row(index, element);
          list.set(row[key] as number, row);
        });
      return list;
    };
    this.ItemObjList = read(eConfigTable.item, rows.Item);
    this.MailInciObjList = read(eConfigTable.incidet, rows.MailIncident);
    this.MailChatObjList = read(eConfigTable.chat, rows.Chat);
    this.ChallengeList = read(eConfigTable.challenge, rows.Challenge);
    this.InvestList = read(eConfigTable.invest, rows.Invest);
    this.LadyList = read(eConfigTable.lady, rows.Lady, 'group');
    this.Lady_AttributeList = read(eConfigTable.lady_attribute, rows.Lady_Attribute);
    this.IndustryList = read(eConfigTable.industry, rows.Industry);
    this.AppellationList = read(eConfigTable.appellation, rows.Appellation);
    this.TakeoverList = read(eConfigTable.takeover, rows.Takeover);
    this.RewardList = read(eConfigTable.reward, rows.Reward);
    this.OnLineList = read(eConfigTable.online, rows.OnLine);
    this.PlotTalkList = read(eConfigTable.plotTalk, rows.PlotTalk);
    this.GameList = read(eConfigTable.game, rows.Game);
    this.LevelList = read(eConfigTable.level, rows.Level, 'level');
    this.TopList = read(eConfigTable.top, rows.Top);
    this.MarblesList = read(eConfigTable.marbles, rows.Marbles);
    this.MelonList = read(eConfigTable.melon, rows.Melon);
    this.CycleList = read(eConfigTable.cycle, rows.Cycle);
    this.Hanzi_LevelConfigList = read(eConfigTable.hanzi_levelconfig, rows.Hanzi_LevelConfig);
    this.Lady_AttributeByGroupList.clear();
    for (const row of this.Lady_AttributeList.values()) {
      const group = this.Lady_AttributeByGroupList.get(row.group);
      if (group) group.push(row);
      else this.Lady_AttributeByGroupList.set(row.group, [row]);
    }
  }
  getJsonByName(assets: TableAsset[], table: eConfigTable): unknown {
    return assets.find((asset) => asset.name === eConfigTable[table])?.json ?? {};
  }

  // ------------------------------------------------------------ items

  GetAllItemData = () => this.ItemObjList;
  GetItemDataByID = (id: number) => this.ItemObjList.get(id);
  GetItemDataByFromAndRank = (from: number, rank: number) =>
    this.#items((item) => item.from === from && item.rank < rank);
  #items = (wanted: (item: rows.Item) => boolean) => new Map([...this.ItemObjList].filter(([, item]) => wanted(item)));

  // ------------------------------------------------------------ messages and story

  GetMailIncidentByID = (id: number) => this.MailInciObjList.get(id);
  GetMailIncidentListLen = () => this.MailInciObjList.size;
  getMailChatDataById = (id: number) => this.MailChatObjList.get(id);
  GetPlotTalkById = (id: number) => this.PlotTalkList.get(id);

  // ------------------------------------------------------------ ladies

  GetLadyAllData = () => this.LadyList;
  GetLadyDataById = (group: number) => this.LadyList.get(group);
  getLadyInfoById = this.GetLadyDataById;
  GetLady_AttributeByGroupList = (group: number) => this.Lady_AttributeByGroupList.get(group) ?? [];
  GetLayd_AttributeInfoByIdAndLevel = (group: number, level: number) =>
    this.GetLady_AttributeByGroupList(group).find((row) => row.level === level) ?? null;

  // ------------------------------------------------------------ trade

  getInvestInfoById = (id: number) => this.InvestList.get(id);

  // ------------------------------------------------------------ titles, rewards, tasks, rankings

  /**
   * Titles begin at the levels 1, 50, 100, 150, 200, then at every hundred. The id may be higher than the last title's.
   */
  getAppellationIdByLv(level: number): number {
    if (level < 50) return 1;
    if (level < 200) return Math.floor((level - 50) / 50) + 2;
    return Math.floor((level - 200) / 100) + 5;
  }
  getAppellationInfoByPlayerLv = (level: number) =>
    this.AppellationList.get(Math.min(this.getAppellationIdByLv(level), this.AppellationList.size));
  /** The next title, and how far it is; null after the last one. */
  wayToNextTitle(level: number): { title: string; levels: number; part: number } | null {
    const now = this.getAppellationInfoByPlayerLv(level);
    const next = now && this.AppellationList.get(now.id + 1);
    if (!next) return null;
    return { title: next.title, levels: next.manLv - level, part: (level - now.manLv) / (next.manLv - now.manLv) };
  }
  GetRewardById = (id: number) => this.RewardList.get(id);
  GetOnLineAllData = () => this.OnLineList;
  getCycleInfo = () => this.CycleList;
  getCycleInfoById = (id: number) => this.CycleList.get(id);
  getTopInfoById = (id: number) => this.TopList.get(id);
  getTopInfoByType = (type: number) => [...this.TopList.values()].filter((row) => row.type === type);

  // ------------------------------------------------------------ fights and mini-games

  GetChallengeAllData = () => this.ChallengeList;
  GetChallengeDataById = (id: number) => this.ChallengeList.get(id);
  getGameListLen = () => this.GameList.size;
  getGameInfoById = (id: number) => this.GameList.get(id);
  GetAllLevelCount = () => this.LevelList.size;
  GetLevelByLevelId = (level: number) => this.LevelList.get(level);
  getHanziLevelConfig = () => this.Hanzi_LevelConfigList;
  getHanziInfoById = (id: number) => this.Hanzi_LevelConfigList.get(id);

  getMarblesPriceById = (id: number) => this.MarblesList.get(id)!.num;
  getMarblesTransPriceById = (id: number) => unitConversionReverse(this.getMarblesPriceById(id));
  getMarblesDescribeById = (id: number) => numbers(this.MarblesList.get(id)!.ordering, '|');
  getMelonPriceById = (id: number) => this.MelonList.get(id)!.money;
  getMelonTransPriceById = (id: number) => unitConversionReverse(this.getMelonPriceById(id));
  getMelonSizeById = (id: number) => Number.parseFloat(this.MelonList.get(id)!.size);
  getMelonPlaceById = (id: number) => numbers(this.MelonList.get(id)!.place, ',').sort((a, b) => a - b);

  // ------------------------------------------------------------ no screen uses these at present

  /** Stays empty: items can't be exchanged in the game yet. */
  ExChangeList = new Map<number, rows.ExChange>();
  GetItemDataByFrom = (from: number) => this.#items((item) => item.from === from);
  GetExChangeListLen = () => this.ExChangeList.size;
  GetExChangeById = (id: number) => this.ExChangeList.get(id);

  GetAllMailIncidentData = () => this.MailInciObjList;
  getLadyListLen = () => this.LadyList.size;

  GetInvestAllData = () => this.InvestList;
  getInvestListLen = () => this.InvestList.size;
  GetIndustryAllData = () => this.IndustryList;
  getIndustryInfoById = (id: number) => this.IndustryList.get(id);
  GetTakeoverAllData = () => this.TakeoverList;
  getAllTop = () => this.TopList;
}

const numbers = (text: string, separator: string) => text.split(separator).map((part) => Number.parseInt(part, 10));
