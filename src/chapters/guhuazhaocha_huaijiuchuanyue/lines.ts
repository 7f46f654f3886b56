import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['boy', '这不是八十年代的东西！先喝茶，给我讲讲未来！'],
  '2': ['boy', '艰苦朴素，一切正常，发你一朵大红花！'],
  '3': ['boy', '开门！街道检查！'],
  '4': ['girl', '糟糕，我从未来带来的宝贝全露馅啦！快盖上！'],
  '5': ['girl', '耳机摘掉，换成大红花！'],
  '6': ['girl', '笔记本电脑？不，这是算盘！'],
  '7': ['girl', '机器人，快去当暖水瓶！'],
  '8': ['girl', '大彩电变收音机，音量照样大！'],
  '9': ['girl', '奶茶藏好，现在流行喝白开水。'],
  '10': ['girl', '游戏机收起来，我们玩溜溜球！'],
  '11': ['girl', '手机变电话，就是有点沉。'],
  '12': ['girl', '滑板车？看错了，是小木马！'],
  '13': ['girl', '卫星锅盖，正好拿来洗菜！'],
  '14': ['girl', '窗外的飞船……啊不，是风筝！'],
  '15': ['girl', '智能马桶，先委屈你当木桶！'],
  '16': ['girl', '发光地砖盖上报纸，完美！'],
  '17': ['girl', '咔嚓一剪，复古短发！'],
  '18': ['girl', '戴上袖套，我最能干！'],
  ready: ['girl', '全藏好啦！把布拖到大门上，请他进来！'],
} satisfies LevelLines;

/** Hints by the names of the zones, then those for the rest. */
export const HINTS: Record<string, string> = {
  1: '把布拖到女生的耳机上',
  2: '把布拖到笔记本电脑上',
  3: '把布拖到机器人上',
  4: '把布拖到大彩电上',
  5: '把布拖到奶茶上',
  6: '把布拖到游戏机上',
  7: '把布拖到手机上',
  8: '把布拖到滑板车上',
  9: '把布拖到卫星天线上',
  10: '把窗户向右推开，再把布拖到飞船上',
  11: '把厕所门向左推开，再把布拖到马桶上',
  12: '把布拖到发光的地砖上',
  sleeves: '掀起报纸的边，把下面的袖套拖给女生',
  scissors: '把剪刀拖给女生',
  door: '全部藏好以后，把布拖到大门上，让检查员进来',
};

export interface Hidden {
  says: keyof typeof LINES;
  hide?: string;
  show?: string;
}
const thing = (zone: number): Hidden => ({
  says: `${zone + 4}` as keyof typeof LINES,
  hide: `${zone}a`,
  show: `${zone}b`,
});
/** Things to hide by the names of their zones. The girl wears the first one. */
export const THINGS: Record<string, Hidden> = {
  1: { says: '5' },
  ...Object.fromEntries([2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map((zone) => [zone, thing(zone)])),
};
export const DOOR = '13';
