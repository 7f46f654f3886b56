import { clamp, type Node, node, type Prefab, sprite } from '#engine';
import { heading } from '#game/kit/style';
import { BUNDLE } from '../constants.ts';

const prefab = (name: string) => `${BUNDLE}/prefab/${name}`;
export const LADY_TIPS = { love: prefab('ladyTipLove'), left: prefab('ladyTipDes'), right: prefab('ladyTipDes2') };

const W = 396;
const H = 116;
/** Longest line in a speech bubble. */
export const TIP_LINE = W - 48;
/** Between the side buttons, the middle of a bubble may be this far from the middle of the screen. */
const FURTHEST = 64;
/** Keeps the bubble between the side buttons and its tail at her mouth. */
export function holdBetweenButtons(words: Node, side: number): void {
  const { x } = words;
  const box = words.child('bubble');
  box.x = words.child('des').x = side * (clamp(x, -FURTHEST, FURTHEST) - x);
  box.child('tail').x = -box.x;
}
/** Mirrors the bubble for ladies on the right, but not its text. */
const words = (name: string, side: 1 | -1) =>
  node(name, {}, [
    sprite('bubble', 'communal2/texture/speechBubble', { y: H / 2 + 4, w: W, h: H }, [
      sprite('tail', 'communal2/texture/speechTail', { y: -H / 2 }),
    ]),
    heading('des', '', { y: H / 2 + 7, scale: [side, 1], size: 28, line: 38, maxLines: 2 }),
  ]);

export const ladyTipDes: Prefab = () => words('ladyTipDes', 1);
export const ladyTipDes2: Prefab = () => words('ladyTipDes2', -1);
export const ladyTipLove: Prefab = () =>
  node('ladyTipLove', {}, [sprite('love', `${BUNDLE}/texture/loveBubble`, { x: 14, y: 40 })]);
