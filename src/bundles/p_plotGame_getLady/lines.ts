import type { Lines } from '#game/plot/voices';

export const HELP = '别闻，这不是巧克力，是泥！小哥，快帮我冲冲！';
export const THANKS = '哇，比新买的还亮！老板，你还缺人手吗？我报名！';

/** By voice clip. */
export const LINES: Lines = {
  1: ['yoyo', HELP],
  呀: ['yoyo', '呀！好凉快！'],
  [THANKS]: ['yoyo', THANKS],
};
