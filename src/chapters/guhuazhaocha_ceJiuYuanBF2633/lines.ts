import type { LevelLines } from '../common/lines.ts';
import type { Sum } from '../kinds/runner/SumLevel.ts';

export const LINES = {
  '1': ['boy', '糟了，怪兽堵门啦！', 1.9],
  '2': ['girl', '我来挡住！战斗力破万就来救你！', 2.7],
  '3': ['loser', '没破万，它们都笑我！', 1.6],
  '4': ['girl', '放开我男朋友！', 1.4],
} satisfies LevelLines;

export const SUMS: Sum[] = [
  ['jia', 430],
  ['jian', 430],
  ['jia', 400],
  ['jia', 300],
  ['chu', 0.5],
  ['chu', 2],
  ['jia', 200],
  ['jian', 200],
  ['jia', 2200],
  ['cheng', 2],
  ['jia', 500],
  ['jian', 300],
  ['chu', 0.5],
  ['cheng', 0.5],
];
export const HINTS = ['+430', '+400', '÷0.5', '+200', '+2200', '+500', '÷0.5'].map(
  (answer) => `接住所有注射器、哑铃、拳套\n躲避所有毒蘑菇、病毒、男友遗像\n选择${answer}`,
);
