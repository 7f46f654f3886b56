import type { Point } from '#engine';
import { partMiddle, type RoomPart } from '#game/plot/homeRoom';

export const art = (name: string) => `p_plotGame_ZhuangXiu2/texture/${name}`;
export const spine = (name: string) => `p_plotGame_ZhuangXiu2/spine/${name}`;

/** What the marked spots "1" to "8" repair. */
export const SPOTS: readonly RoomPart[] = [
  'laoshudong',
  'window',
  'wall',
  'dengju',
  'bed',
  'qunuan',
  'zhuozi',
  'ground',
];
export const spotName = (part: RoomPart): string => `${SPOTS.indexOf(part) + 1}`;
export const HOLE_IN_FLOOR: Point = { x: -219, y: -262 };
export const spotAt = (part: RoomPart): Point => (part === 'ground' ? HOLE_IN_FLOOR : partMiddle[part]);

export const MOUSE_HOLE: Point = { x: -23, y: -30 };
/** The second mouse stands in front. */
export const shu1Target: Point = { x: -130.344, y: -386 };
export const shu2Target: Point = { x: 5, y: -386 };
/** Where the coins come down, in the order in which they are thrown. */
export const COINS: readonly Point[] = [
  { x: -270, y: -470 },
  { x: 150, y: -490 },
  { x: -150, y: -520 },
  { x: 280, y: -450 },
  { x: -30, y: -560 },
  { x: 250, y: -580 },
  { x: 110, y: -600 },
  { x: -230, y: -600 },
];
/** Says what the cheese is for: who can't watch a video gets no other hint, and the story waits for him. */
export const THANKS = '恩人，转轮真好玩！换我装修，我哥在洞里等奶酪！';
