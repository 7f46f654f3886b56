import type { LevelLines } from '../common/lines.ts';
import type { Board } from '../kinds/runner/RunnerLevel.ts';

export const LINES = {
  '1': ['woman', '我要当瑜伽女王！教练，帮我使劲拉一拉！', 3.9],
  '2': ['coach', '你硬得像根冻油条！', 2.5],
  '3': ['doctor', '病人“咔嚓”一声骨折了，送去急救！', 3.1],
  '4': ['coach', '药要接全、选对，夹板要拆掉，才当得了女王！', 3.8],
  ill: ['coach', '胳膊都没治好，还想当瑜伽女王？', 3.8],
  weak: ['coach', '药要接全、选对，才当得了瑜伽女王！', 3.8],
  '5': ['patient', '医生，你把我的魂治飞了！', 2.1],
  '7': ['patient', '胳膊晃来晃去的，得固定住！'],
  '8': ['patient', '胳膊早不疼啦，这夹板谁来拆？'],
  cut: ['patient', '怎么动起刀来了？这下好不了啦！'],
  '6': ['queen', '我就是瑜伽女王！', 2],
} satisfies LevelLines;

/** The right treatment first. */
const CHOICES = [
  ['病床', '破担架'],
  ['匀速', '飙车'],
  ['吊瓶', '吊可乐'],
  ['夹板', '绷带'],
  ['吸氧', '吹风扇'],
  ['镇定剂', '敷面膜'],
  ['吃药', '吃炸鸡'],
  ['华丽瑜伽服', '大木桶'],
];
export const BOARDS: Board[] = CHOICES.map(([right, wrong], turn) => [
  { picture: 2 * turn + 1, word: right },
  { picture: 2 * turn + 2, word: wrong },
]);

const RULE = '接住所有绷带、药丸\n躲开所有毒蘑菇、病毒\n';
export const HINTS = CHOICES.map(([right], turn) =>
  turn < 7 ? `${RULE}选择${right}` : `${RULE}把夹板从病人胳膊上拖走扔掉，再选择${right}`,
);
