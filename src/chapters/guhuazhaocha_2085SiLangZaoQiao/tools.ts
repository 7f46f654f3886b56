import type { Tool } from '../kinds/tray/TrayLevel.ts';

/** In the order in which a bridge is built. */
export enum T {
  plan,
  helmet,
  digger,
  piers,
  steel,
  welder,
  sand,
  cement,
  bucket,
  rails,
  paint,
  concrete,
}
const TOOLS: [text: string, sound: string, frame?: number][] = [
  ['制图工具', '铅笔绘图'],
  ['安全帽', '安全帽正常应该是这个颜色吗'],
  ['挖掘机', '机器运作'],
  ['桥墩', '重物'],
  ['钢筋', '金属碰撞'],
  ['电焊枪', '电焊'],
  ['沙子', ''],
  ['水泥', '重物'],
  ['水桶', ''],
  ['护栏', '金属碰撞', 11],
  ['油漆', '', 12],
  ['混凝土', '重物', 10],
];
export const video_str = TOOLS.map(([, sound]) => sound);
const all: Tool[] = TOOLS.map(([text, , frame], i) => ({ text, tile: `${i + 1}`, frame: `${frame ?? i + 1}` }));
export const CONCRETE = all[T.concrete];
export const AT_HAND = all.slice(0, T.concrete);

/** By tool: it comes too late once this one or a later one has been used on the bridge. */
export const GATES = [2, 2, 3, 5, 5, 6];
/** The bridge's part that a tool makes. */
export const MADE: Partial<Record<number, string>> = {
  [T.digger]: 'diji',
  [T.piers]: 'qiaoDui',
  [T.steel]: 'gangJia',
  [T.welder]: 'gangJia',
  [T.sand]: 'riverbed/shaZiAnime',
  [T.cement]: 'lu',
  [T.concrete]: 'lu',
  [T.rails]: 'hulan',
  [T.paint]: 'zhuangShiQiao',
};
