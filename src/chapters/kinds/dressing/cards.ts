import { button, clip, handler, label, type Node, type NodeOptions, row, sprite } from '#engine';
import { COLOR } from '#game/kit/style';
import { clips } from '../../common/clips.ts';
import type { DressingLevel } from './DressingLevel.ts';

/** "1a" is its picture, "str" its name. */
const choiceCard = (level: DressingLevel, i: number, card: string): Node =>
  button(
    `btn${i}`,
    {
      w: 206,
      h: 196,
      active: false,
      press: false,
      click: handler(level, 'btn', `${i}`),
      use: [
        clips({
          up: clip({ tracks: { '': { scale: [0, 0, 0.2, 1.08, 0.28, 1] } } }),
          down: clip({ tracks: { '': { scale: [0, 1, 0.18, 0] } } }),
          xuanzhong: clip({ tracks: { '': { scale: [0, 1, 0.1, 1.14, 0.35, 1.14, 0.5, 0] } } }),
        }),
      ],
    },
    [
      sprite('card', card),
      sprite('1a', null, { y: 20 }),
      label('str', '', { font: 'title', size: 32, color: COLOR.brown, y: -68 }),
    ],
  );

/** The three things to choose from, in their row; `card` is the picture behind each. */
export function cardRow(level: DressingLevel, card: string, place: NodeOptions): [Node, Node[]] {
  const cards = [0, 1, 2].map((i) => choiceCard(level, i, card));
  return [row('btns', { gap: 18, ...place }, cards), cards];
}
