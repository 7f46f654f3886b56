import { eRole } from '#game/plot/eRole';

type Line = readonly [speaker: eRole, text: string];
const { ldy, me } = eRole;

export const ARRIVAL: Line[] = [
  [ldy, '可算找到你了！我是林教头，从隔壁频道赶来的。'],
  [me, '隔壁频道？难道你就是……倒拔垂杨柳的那位？'],
  [ldy, '正是！喏，你掉在海里的水灵珠。里面还泡着一段记忆。'],
];
export const MEMORY: Line = [me, '原来我早就是洗澡工了……洗的还是龙宫的乌龟！'];
export const DEPARTURE: Line[] = [
  [ldy, '想起来就好！哎呀，头上的灯一闪，我就该回去了。'],
  [ldy, '这台电视送你，想我了就开机。'],
  [ldy, '其余的灵珠，惊海城的说书人最清楚。后会有期！'],
];
