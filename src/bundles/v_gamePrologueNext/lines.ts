/** By voice clip; the bubbles show the same words. */
export const LINES = {
  7: ['hero', '老板，还招洗车工吗？\n我力气大，吃得少！'],
  8: ['xs', '别信后半句。\n不过他干活，一个顶仨！'],
  9: ['boss', '一身泥也敢进洗车行？\n站好，别眨眼！'],
  10: ['boss', '挺精神！录用！\n后面那间房归你们住。'],
} as const;
