import type { LevelLines } from '../common/lines.ts';
import type { Board } from '../kinds/runner/RunnerLevel.ts';

interface Gear {
  word: string;
  /** What she says to it, and for how long. */
  says: [text: string, seconds: number];
  show: string[];
  hide?: string[];
}
const START_BOAT = ['chuan3'];

/** Gear by the number of its picture: two a turn, the right one first. The player makes the seventeenth. */
export const GEAR: Gear[] = [
  { word: '轻便皮艇', says: ['又轻又快，坐着它回家！', 2.2], show: ['chuan1'], hide: START_BOAT },
  { word: '破木筏', says: ['木筏漏水，我成泡面了！', 2.2], show: ['chuan2'], hide: START_BOAT },
  { word: '船桨', says: ['有桨在手，说走就走！', 2], show: ['shuo1'] },
  { word: '树枝', says: ['树枝只能挠痒痒……', 1.5], show: ['shou2'] },
  { word: '打火石', says: ['打火石不怕水，晚上能烤火！', 2.9], show: ['yi1'] },
  { word: '打火机', says: ['打火机泡了水，只会“咔哒”响……', 3.2], show: ['yi2'] },
  { word: '简易头灯', says: ['小巧又亮堂，天黑也不怕撞石头！', 3.1], show: ['tou1'] },
  { word: '超重头灯', says: ['太重了，我的脖子要缩没了！', 2.8], show: ['tou2'] },
  { word: '溯溪鞋', says: ['又防滑又排水，小鱼都羡慕我！', 3], show: ['yi3'] },
  { word: '破洞鞋', says: ['鞋里能养鱼了……', 1.6], show: ['yi4'] },
  { word: '户外背包', says: ['防水大背包，零食全保住！', 2.4], show: ['yi5_1', 'yi5_2'] },
  { word: '小挎包', says: ['这包只装得下一块饼干呀！', 2.6], show: ['yi6'] },
  { word: '救生衣', says: ['穿上救生衣，想沉都沉不下去！', 2.7], show: ['yi7'] },
  { word: '花裙子', says: ['好看是好看，可水里又没有舞会！', 3], show: ['yi8'] },
  { word: '没信号的手机', says: ['一格信号都没有，只能照镜子！', 3], show: ['shou3'] },
  { word: '指南针', says: ['指南针一直转圈，它也迷路了！', 3.2], show: ['shou4'] },
  { word: '卫星电话', says: ['喂？快来接我回家！', 2], show: ['shou5'] },
];
export const gearOf = (name: string): Gear => GEAR[Number(name.slice('girl'.length)) - 1];
const half = (picture: number) => ({ picture, word: GEAR[picture - 1].word });

export const BOARDS: Board[] = Array.from({ length: 8 }, (_, turn) => [half(2 * turn + 1), half(2 * turn + 2)]);
export const PHONE = 15;
export const SATELLITE_PHONE = half(17);

/** The line of a piece of gear has the number of its picture and three. */
export const lineOf = (name: string): string => `${Number(name.slice('girl'.length)) + 3}`;
export const LINES: LevelLines = {
  1: ['girl', '你选错啦，我湿透了！', 1.4],
  missed: ['girl', '你没接好东西，我湿透了！', 1.4],
  2: ['girl', '我来破案，却把自己弄丢了，救命！', 3.1],
  3: ['news', '本台消息：迷路的女侦探已平安获救，\n还胖了两斤！', 4.7],
  ...Object.fromEntries(GEAR.map(({ says: [text, seconds] }, i) => [`${i + 4}`, ['girl', text, seconds]])),
};

const RULE = '接住所有医药箱、草药、压缩饼干\n躲开所有食人鱼、鳄鱼、水蛇\n';
export const HINTS = BOARDS.map(([{ word }], turn) =>
  turn < 7 ? `${RULE}选择${word}` : `${RULE}把岸上的卫星拖到没信号的手机上，选择卫星电话`,
);
