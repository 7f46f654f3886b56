import type { Point } from '#engine';

export const art = (name: string) => `p_plotGame_DestroyHome/texture/${name}`;

interface Clue {
  name: string;
  /** What the hero says when he finds it. */
  line: string;
  /** Where it can be tapped. */
  x: number;
  y: number;
  w: number;
  h: number;
}
/** In the order of their pictures. */
export const CLUES: readonly Clue[] = [
  { name: '破碎的床板', line: '床板从中间断了？这是拿它练跳水了吧！', x: -214, y: -20, w: 242, h: 158 },
  { name: '墙上的喷漆', line: '墨镜、胡子、大皇冠……画画的人可真爱自己！', x: 181, y: 326, w: 160, h: 220 },
  { name: '凌乱的脚印', line: '好大的鞋印！比我的洗脚盆还长！', x: 68, y: -184, w: 314, h: 204 },
  { name: '墙上的鼠洞', line: '连老鼠家都拆？它今晚住哪儿啊！', x: -20, y: 22, w: 120, h: 104 },
  { name: '地上的相机', line: '相机还开着！快看看它拍到了什么！', x: 76, y: -392, w: 130, h: 120 },
];
export const CAMERA = 5;

export const OPENING = ['我的家！这是……来过一群河马？', '夏树？夏树！人也不见了……先找找线索！'];
export const CLOSING = [
  '相机倒在地上，一个脑袋都没拍到！',
  '大皮鞋、墨镜、金车……到底是谁干的？',
  '夏树，你等着，我一定把你找出来！',
];

/** Where the pages of the comic come to rest, and the sound words on them. */
export const PAGES: readonly { x: number; y: number; turn: number; noise?: string; at?: Point }[] = [
  { x: -138.921, y: 398.129, turn: -2, noise: '咚！咚！', at: { x: -70, y: 150 } },
  { x: 173.398, y: 453.808, turn: 3, noise: '呲——', at: { x: -70, y: -110 } },
  { x: 151.396, y: -41.255, turn: -2, noise: '咔嚓！', at: { x: 20, y: -20 } },
  { x: -162.103, y: -121.872, turn: 2, noise: '哐当！', at: { x: 84, y: 160 } },
  { x: -236.21, y: -323.975, turn: -4 },
  { x: -236.958, y: -506.019, turn: 3, noise: '哒哒哒', at: { x: 10, y: 72 } },
  { x: 106.585, y: -472.86, turn: -1, noise: '轰——', at: { x: 110, y: 96 } },
];
/** The fallen air conditioner, with the camera behind it. */
export const LYING = { x: 84, y: -420, angle: -9 };
export const UPRIGHT = { x: 250, y: -396 };
