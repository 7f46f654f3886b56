import type { Lines } from '#game/plot/voices';

/** By voice clip. */
export const LINES = {
  4: ['mqx', '天哪，亮得我想戴墨镜！连大白都白了两个度！'],
  7: ['hero', '洗车不难，难的是让鹅闭着眼睛享受。'],
  8: ['mqx', '就冲这手艺，我们公司一百辆车，以后全归你洗！'],
} satisfies Lines;
