import { node, type Prefab, sprite } from '#engine';
import { heading } from '#game/kit/style';
import { BUNDLE } from '../constants.ts';

const prefab = (name: string) => `${BUNDLE}/prefab/${name}`;
export const LADY_TIPS = { love: prefab('ladyTipLove'), left: prefab('ladyTipDes'), right: prefab('ladyTipDes2') };

const W = 396;
const H = 116;
/** From its middle to its tail: ladies stand near the side buttons, which it must not reach. */
const TAIL = W / 2 - 40;
/** Its tail points at the node's place. The whole bubble is mirrored for ladies on the right: their words are not. */
const words = (name: string, side: 1 | -1) =>
  node(name, {}, [
    sprite('bubble', 'communal2/texture/speechBubble', { x: TAIL, y: H / 2 + 4, w: W, h: H }, [
      sprite('tail', 'communal2/texture/speechTail', { x: -TAIL, y: -H / 2 }),
    ]),
    heading('des', '', { x: TAIL, y: H / 2 + 7, scale: [side, 1], size: 28, wrap: W - 48, line: 38, maxLines: 2 }),
  ]);

export const ladyTipDes: Prefab = () => words('ladyTipDes', 1);
export const ladyTipDes2: Prefab = () => words('ladyTipDes2', -1);
export const ladyTipLove: Prefab = () =>
  node('ladyTipLove', {}, [sprite('love', `${BUNDLE}/texture/loveBubble`, { x: 14, y: 40 })]);
