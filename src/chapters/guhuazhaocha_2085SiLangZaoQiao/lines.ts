import type { LevelLines } from '../common/lines.ts';
import { AT_HAND } from './tools.ts';

/** Voice and bubble use the same words. */
const says = (text: string) => [text, ['emperor', text]] as const;
export const forgot = (tool: number) => `forgot${tool}`;
export const LINES: LevelLines = {
  ...Object.fromEntries(
    ['安全帽正常应该是这个颜色吗', '朕自己画，省下一大笔银子', '朕就知道，朕是最棒的', '来人，把修桥的给朕斩了'].map(
      says,
    ),
  ),
  // why the bridge didn't hold
  swim: ['emperor', '没有桥面，让朕游过去吗！'],
  cheap: ['emperor', '水泥铺的豆腐桥！要用混凝土！'],
  ...Object.fromEntries(
    AT_HAND.map(({ text }, tool) => [forgot(tool), ['emperor', `忘了${text}，桥能不塌吗！`]] as const),
  ),
};

/** Hints by the tools that build the bridge. */
export const HINTS = {
  helmet: '安全第一：给皇帝戴上安全帽',
  plan: '先画图纸：拖出制图工具，或者把皇帝腰间的画卷往上一划，能省钱！',
  digger: '图纸画好了，开来挖掘机挖地基',
  piers: '地基挖好了，放上桥墩',
  steel: '桥墩之后，把钢筋架到桥上',
  welder: '钢筋架好了，用电焊枪焊牢',
  mixed: '沙子和水泥放到右岸空地，水桶去河里打水，再拎到空地上，就能搅出混凝土',
  concrete: '用混凝土铺桥面，别拿水泥凑合',
  rails: '桥面铺好了，装上护栏',
  paint: '刷上油漆，皇家排面不能少',
  handedIn: '都完工了？点“提交”，请皇帝的车过桥',
};
