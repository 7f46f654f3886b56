import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  A: ['dama', '姑娘，你是开车回来的，还是从泥里挖出来的？'],
  B: ['dama', '不行不行，泥比石头还硬！先找东西敲开！'],
  '1': ['dama', '牙刷刷一刷，一个泥点都不放过！'],
  '2': ['dama', '海绵搓一搓，泥巴下饺子喽！'],
  '3': ['dama', '通下水道的都用上了，走你！'],
  '4': ['dama', '扫帚开路，闲泥让开！'],
  '5': ['dama', '坐稳了，我只敲泥，不敲你！'],
  '6': ['dama', '高压水枪！洗车我可是专业的！'],
  '7': ['dama', '玉米棒子搓背，又香又带劲！'],
  '8': ['dama', '多倒点沐浴露，泡泡比澡堂还大！'],
  '9': ['dama', '抛光机上场，顺便给你打个蜡！'],
  '10': ['dama', '搓完了……大妈的力气也搓完了……'],
  '11': ['girl', '哇！原来赛车服是白色的！'],
} satisfies LevelLines;

export const HINTS = {
  hammer: '泥太硬了，先用锤子敲开',
  brush: '用牙刷刷一刷',
  sponge: '用海绵搓一搓',
  plunger: '把门帘往右拉，里面有个马桶搋',
  broom: '用扫帚扫一扫',
  gun: '把门帘往右拉，里面有把水枪',
  corn: '把地垫往上推，下面藏着玉米棒',
  bottle: '用过五样工具以后，大妈身上的沐浴露也能用',
  polisher: '用抛光机打个蜡',
};

export interface Tool {
  audio: keyof typeof LINES;
  /** The attendant's animation, or the part of the scene that shows it at work. */
  ani?: string;
  view?: string;
  hint: string;
  sound?: string;
}
export const HAMMER: Tool = { audio: '5', hint: HINTS.hammer };
export const BOTTLE: Tool = { audio: '8', view: 'ani_12', hint: HINTS.bottle };
/** Tools for scrubbing, by the names of their nodes. */
export const TOOLS: Record<string, Tool> = {
  3: { audio: '1', view: 'ani_3', hint: HINTS.brush },
  4: { audio: '2', ani: 'go4', hint: HINTS.sponge },
  5: { audio: '3', ani: 'go5', hint: HINTS.plunger },
  6: { audio: '4', ani: 'go6', hint: HINTS.broom },
  9: { audio: '6', view: 'ani_9', hint: HINTS.gun, sound: 'W' },
  11: { audio: '7', ani: 'go11', hint: HINTS.corn },
  13: { audio: '9', ani: 'go13', hint: HINTS.polisher, sound: 'DJ' },
};
