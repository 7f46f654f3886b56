import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '1': ['boy', '锅烧热啦！今晚吃红烧肉！'],
  '2': ['pig', '哼哼！快帮我们换个样子溜出去！'],
  '3': ['boy', '自己坐进锅里？真懂事！'],
  '4': ['boy', '连调料都自己撒好了？'],
  '5': ['boy', '叼着苹果，这不就是一道菜嘛！'],
  '6': ['boy', '猪呢？！算了……今晚改吃素！'],
  '7': ['boy', '谁家新娘走错门了？恭喜恭喜！'],
  '8': ['boy', '瘦成这样？回去多吃点再来！'],
  '9': ['boy', '国、国宝！您慢走，别摔着！'],
  '10': ['boy', '孔雀？还会开屏！我鼓个掌！'],
  '11': ['boy', '稻草人啊，去田里上班吧！'],
  '12': ['boy', '谁关灯了？我怕黑！'],
  '13': ['boy', '泥、泥巴鬼！别过来！'],
  '14': ['pig', '鹰哥，老地方，走高速！'],
  meFirst: ['pig', '哼哼！排队排队，先帮最前面的我！'],
  alone: ['pig', '光有这个还不像！再配点别的！'],
  halfDone: ['pig', '等等，我这稻草人才扮了一半！'],
} satisfies LevelLines;

export const HINTS = {
  veil: '把红盖头给最前面的小猪',
  diet: '把食槽里的减肥餐给最前面的小猪',
  panda: '把黑白油漆给最前面的小猪',
  eagle: '把老鹰给最前面的小猪',
  straw: '先把木栅栏给最前面的小猪，再给它稻草',
  peacock: '把扫帚放进彩虹油漆，再给最前面的小猪',
  mud: '把水盆倒在干裂的地上，再把泥巴给最前面的小猪',
  basin: '把水倒光，再把空盆扣到屠夫头上',
};

interface Disguise {
  hint: string;
  says: keyof typeof LINES;
  /** While he looks at it, and as it leaves. */
  poses: readonly [string, string];
}
export const DISGUISES: Record<string, Disguise> = {
  1: { hint: HINTS.veil, says: '7', poses: ['idle1', 'go1'] },
  2: { hint: HINTS.diet, says: '8', poses: ['idle2', 'go2'] },
  3: { hint: HINTS.panda, says: '9', poses: ['idle3', 'go3'] },
  5: { hint: HINTS.peacock, says: '10', poses: ['idle4', 'go4'] },
  6: { hint: HINTS.straw, says: '11', poses: ['idle7_2', 'go7_2'] },
  9: { hint: HINTS.mud, says: '13', poses: ['idle5', 'go5'] },
  10: { hint: HINTS.eagle, says: '14', poses: ['idle6', 'go6'] },
};
/** Things that make a pig look like dinner. */
export const DECOYS: Record<string, { pose: string; says: keyof typeof LINES }> = {
  11: { pose: 'fail2', says: '3' },
  12: { pose: 'fail1', says: '5' },
  13: { pose: 'fail3', says: '4' },
};
