// Row types of the configuration tables, with the column names that the game uses.

interface Reading<T> {
  /** Columns that have another name in the file. */
  from?: Partial<Record<keyof T, string>>;
  /** Columns with whole numbers that are texts in the file. */
  whole?: (keyof T)[];
}

/** Creates the class of a row from examples of its values. */
function row<T extends object>(columns: T, { from = {}, whole = [] }: Reading<T> = {}) {
  const names = Object.keys(columns) as (keyof T & string)[];
  return class {
    constructor(index: number, element: Record<string, any>) {
      this.read(index, element);
    }
    read(_index: number, element: Record<string, any>): void {
      for (const name of names) {
        const value = element[from[name] ?? name];
        (this as any)[name] = whole.includes(name) ? Number.parseInt(value, 10) : value;
      }
    }
  } as unknown as new (
    index: number,
    element: object,
  ) => Readonly<T> & { read(index: number, element: object): void };
}

const amount = '';
const list = '';

export const Item = row(
  { id: 0, name: '', icon: '', text: '', value: amount, rank: 0, from: 0 },
  { from: { name: 'Name', icon: 'Icon', text: 'Text', value: 'Value', rank: 'Rank', from: 'From' } },
);
/** A thread of phone messages. Answers are turns: "1|1000-1001,2|1003". */
export const MailIncident = row(
  { id: 0, byName: '', iconId: '', byAnswer: list, myAnswer: list, date: 0, precondition: '' },
  { from: { byName: 'ByName', byAnswer: 'ByAnswer', myAnswer: 'MyAnswer' } },
);
export const Chat = row(
  { id: 0, type: 0, btnTxt: '', txtContent: '' },
  { from: { btnTxt: 'BtnTxt', txtContent: 'TxtContent' } },
);
export const Challenge = row({
  id: 0,
  name: '',
  png: '',
  spine: '',
  atk: amount,
  hp: amount,
  reword: amount,
  sound: '',
});
export const Industry = row({ id: 0, name: '', png: '', value: amount, income: amount });
export const Invest = row({ id: 0, name: '', png: '', value: amount, income: amount, overshoot: '' });
export const Takeover = row({ id: 0, name: '', png: '', value: amount, income: amount, unlook: 0 });
export const Lady = row({
  group: 0,
  name: '',
  spine: '',
  png: '',
  head: '',
  homeSpine: '',
  /** "0", or a lady and the level that she needs: "2|10". */
  unlook: '',
  /** Player level; 0 comes from the sign-in. */
  unlook2: 0,
  rank: 0,
  skin: list,
  /** Added to what a tap earns, from her level 20. */
  overshoot: '',
  text: '',
  taici1: list,
  taici2: list,
  taici3: list,
  taici4: list,
  taici5: list,
  taici6: list,
  taici7: list,
  taici8: list,
  taici9: list,
  taici10: list,
  taici11: list,
  age: 0,
  interest: '',
  job: '',
  hobby: '',
});
/** A lady's income per second at a level, and the price of the next one. */
export const Lady_Attribute = row({ id: 0, group: 0, level: 0, afk: amount, coin: amount });
export const Appellation = row({ id: 0, title: '', manLv: 0, tool: '', car: '' });
export const Reward = row({ id: 0, name: '', png: '', type: 0, value: amount });
export const OnLine = row({ id: 0, level: '', time: 0, reward: list, type: 0 });
export const PlotTalk = row({ id: 0, talkId: 0, content: '', sound: '' });
export const Game = row(
  { id: 0, name: '', png: '', revenue: amount, cd: 0, unlockCount: 0 },
  { from: { cd: 'time', unlockCount: 'unlock_count' } },
);
export const Level = row(
  {
    level: 0,
    batch: list,
    batchIntervalTime: list,
    bulletSpeed: 0,
    waterDownTime: 0,
    playerHp: 0,
    createMonsterTime: 0,
    bulletShoot: 0,
    bosstype: list,
  },
  { whole: ['waterDownTime', 'bulletShoot'] },
);
export const Top = row({ id: 0, png: 0, name: '', level: 0, type: 0 });
export const Marbles = row({ id: 0, num: amount, ordering: list });
export const Melon = row({ id: 0, money: amount, size: '', place: list });
export const Cycle = row({ id: 0, text: '', key: 0, unlock: 0, reward: 0 });
export const Hanzi_LevelConfig = row({
  id: 0,
  prefab: '',
  title: '',
  target: '',
  icon: '',
  answer: '',
  /** 1: marked as new. 2: marked as hot. 3: eerie, so the player is asked first. */
  leveltype: 0,
});
export const ExChange = row({ id: 0, compose: list, from: '' });

export type Item = InstanceType<typeof Item>;
export type MailIncident = InstanceType<typeof MailIncident>;
export type Chat = InstanceType<typeof Chat>;
export type Challenge = InstanceType<typeof Challenge>;
export type Industry = InstanceType<typeof Industry>;
export type Invest = InstanceType<typeof Invest>;
export type Takeover = InstanceType<typeof Takeover>;
export type Lady = InstanceType<typeof Lady>;
export type Lady_Attribute = InstanceType<typeof Lady_Attribute>;
export type Appellation = InstanceType<typeof Appellation>;
export type Reward = InstanceType<typeof Reward>;
export type OnLine = InstanceType<typeof OnLine>;
export type PlotTalk = InstanceType<typeof PlotTalk>;
export type Game = InstanceType<typeof Game>;
export type Level = InstanceType<typeof Level>;
export type Top = InstanceType<typeof Top>;
export type Marbles = InstanceType<typeof Marbles>;
export type Melon = InstanceType<typeof Melon>;
export type Cycle = InstanceType<typeof Cycle>;
export type Hanzi_LevelConfig = InstanceType<typeof Hanzi_LevelConfig>;
export type ExChange = InstanceType<typeof ExChange>;

// ------------------------------------------------------------ no screen uses these at present

export class MailPlayer extends Chat {}
export const MailNpc = row({ id: 0, type: 0, txtContent: '' }, { from: { txtContent: 'TxtContent' } });
export const Event = row({
  id: 0,
  type: 0,
  question: '',
  png: '',
  level: 0,
  choose1: '',
  choose2: '',
  choose3: '',
  video1: 0,
  video2: 0,
  video3: 0,
  result1: '',
  result2: '',
  result3: '',
  reward1: '',
  reward2: '',
  reward3: '',
});
