/** So many of the six must be good. */
export const REPAIRS_TO_WIN = 4;

/** The six broken things. */
export enum eRepairSpot {
  Null = -1,
  window = 0,
  girl = 1,
  bed = 2,
  wc = 3,
  water = 4,
  mouse = 5,
}
/** Two for each `eRepairSpot`, in its order. */
export enum eRepairItem {
  baozhi = 0,
  muban = 1,
  maoyi = 2,
  zhonghuaniang = 3,
  penghuoqi = 4,
  shachongji = 5,
  baoxianmo = 6,
  zhandan = 7,
  tuobu = 8,
  shoupa = 9,
  gunlun = 10,
  jingu = 11,
}
export interface RepairItem {
  id: eRepairItem;
  icon: string;
  name: string;
}
const NAMES = '栏杆 玻璃 毛衣 中华娘 喷火器 杀虫剂 保鲜膜 炸弹 拖布 手帕 滚轮 金箍'.split(' ');
export const repairItemTable: readonly RepairItem[] = NAMES.map((name, id) => ({ id, icon: `${id + 1}`, name }));

/** What a tap on each thing sends. */
export type ThingTap = 'window' | 'girl' | 'bed' | 'heating' | 'water' | 'mouse';

interface Choice {
  tap: ThingTap;
  /** Where the box with both items opens. */
  box: [x: number, y: number];
  /** The pointer on its edge leans to the upper right; -1 mirrors it. */
  pointer: { x: number; y: number; scale: [x: number, y: number] };
}
const choice = (tap: ThingTap, box: Choice['box'], x: number, y: number, scale: [number, number] = [1, 1]): Choice => ({
  tap,
  box,
  pointer: { x, y, scale },
});
/** By `eRepairSpot`. */
export const CHOICES: readonly Choice[] = [
  choice('window', [20, 80], -125, 144, [-1, 1]),
  choice('girl', [47, 0], -51.981, 146),
  choice('bed', [20, -186], -170, 144, [-1, 1]),
  choice('heating', [47, -177], 50, -122, [1, -1]),
  choice('water', [47.311, -345.497], -51.981, 146),
  choice('mouse', [47, -388], -80, 144, [-1, 1]),
];
