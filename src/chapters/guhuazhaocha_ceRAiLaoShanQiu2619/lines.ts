import type { LevelLines } from '../common/lines.ts';
import type { Board } from '../kinds/runner/RunnerLevel.ts';

interface Gear {
  line: string;
  word: string;
  /** What she says to it, and for how long. */
  says: [text: string, seconds: number];
  show: string[];
  hide?: string[];
}
const START_BOAT = ['chuan3'];

/** Gear by the name of the choice: two a turn, the right one first. The player makes the seventeenth. */
export const GEAR: Record<string, Gear> = {
  girl1: { line: '4', word: '轻便皮艇', says: ['又轻又快，坐着它回家！', 2.2], show: ['chuan1'], hide: START_BOAT },
  girl2: { line: '5', word: '破木筏', says: ['木筏漏水，我成泡面了！', 2.2], show: ['chuan2'], hide: START_BOAT },
  girl3: { line: '6', word: '船桨', says: ['有桨在手，说走就走！', 2], show: ['shuo1'] },
  girl4: { line: '7', word: '树枝', says: ['树枝只能挠痒痒……', 1.5], show: ['shou2'] },
  girl5: { line: '8', word: '打火石', says: ['打火石不怕水，晚上能烤火！', 2.9], show: ['yi1'] },
  girl6: { line: '9', word: '打火机', says: ['打火机泡了水，只会“咔哒”响……', 3.2], show: ['yi2'] },
  girl7: { line: '10', word: '简易头灯', says: ['小巧又亮堂，天黑也不怕撞石头！', 3.1], show: ['tou1'] },
  girl8: { line: '11', word: '超重头灯', says: ['太重了，我的脖子要缩没了！', 2.8], show: ['tou2'] },
  girl9: { line: '12', word: '溯溪鞋', says: ['又防滑又排水，小鱼都羡慕我！', 3], show: ['yi3'] },
  girl10: { line: '13', word: '破洞鞋', says: ['鞋里能养鱼了……', 1.6], show: ['yi4'] },
  girl11: { line: '14', word: '户外背包', says: ['防水大背包，零食全保住！', 2.4], show: ['yi5_1', 'yi5_2'] },
  girl12: { line: '15', word: '小挎包', says: ['这包只装得下一块饼干呀！', 2.6], show: ['yi6'] },
  girl13: { line: '16', word: '救生衣', says: ['穿上救生衣，想沉都沉不下去！', 2.7], show: ['yi7'] },
  girl14: { line: '17', word: '花裙子', says: ['好看是好看，可水里又没有舞会！', 3], show: ['yi8'] },
  girl15: { line: '18', word: '没信号的手机', says: ['一格信号都没有，只能照镜子！', 3], show: ['shou3'] },
  girl16: { line: '19', word: '指南针', says: ['指南针一直转圈，它也迷路了！', 3.2], show: ['shou4'] },
  girl17: { line: '20', word: '卫星电话', says: ['喂？快来接我回家！', 2], show: ['shou5'] },
};
const half = (picture: number) => ({ picture, word: GEAR[`girl${picture}`].word });

export const BOARDS: Board[] = Array.from({ length: 8 }, (_, turn) => [half(2 * turn + 1), half(2 * turn + 2)]);
export const PHONE = 15;
export const SATELLITE_PHONE = half(17);

export const LINES: LevelLines = {
  1: ['girl', '你选错啦，我湿透了！', 1.4],
  missed: ['girl', '你没接好东西，我湿透了！', 2.8],
  alone: ['girl', '没信号，就没人来救！\n岸上不是有颗卫星吗？', 4],
  2: ['girl', '我来破案，却把自己弄丢了，救命！', 3.1],
  3: ['news', '本台消息：迷路的女侦探已平安获救，\n还胖了两斤！', 4.7],
  ...Object.fromEntries(Object.values(GEAR).map(({ line, says: [text, seconds] }) => [line, ['girl', text, seconds]])),
};

const RULE = '接住所有医药箱、草药、压缩饼干\n躲开所有食人鱼、鳄鱼、水蛇\n';
export const HINTS = BOARDS.map(([{ word }], turn) =>
  turn < 7 ? `${RULE}选择${word}` : `${RULE}把岸上的卫星拖到没信号的手机上，选择卫星电话`,
);
