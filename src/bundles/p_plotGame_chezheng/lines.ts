import type { Lines } from '#game/plot/voices';

/** By voice clip. */
export const LINES = {
  1: ['mqx', '救命！安全带卡住了，\n大白还咬着不松口！'],
  2: ['hero', '别慌！我给河马刷过牙，还怕一只鹅？'],
  3: ['hero', '我数三下，一起拔！三……哎呀，它瞪我！'],
  4: ['mqx', '它叫大白，谁劲儿大它服谁。你，上！'],
  5: ['mqx', '总算下来了！车上全是泥和鹅毛，能帮我洗洗吗？'],
  6: ['hero', '包在我身上！不过……能让它别这么瞪着我吗？'],
} satisfies Lines;

/** Cries for help. */
export const CRIES = ['嘎嘎嘎！', '那是安全带！', '不是面条！', '谁来劝劝鹅？'];
/** One for each shake of the car. */
export const SHOUTS = ['嘎嘎！', '大白，张嘴！', '一二三，拔！', '嘎嘎嘎！', '给你换白菜！', '它松嘴啦！'];
