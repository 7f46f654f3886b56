import { button, clip, fillParent, handler, type Node, type NodeOptions, node, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { clips, looping } from '../../common/clips.ts';
import type { ChoiceLevel } from './ChoiceLevel.ts';
import { LETTERS, type Letter } from './tools.ts';

const GAP = 226;
const CARD = 196;
const SHOWN = -530;
const GONE = -1000;

/** The bar with the three tools. It lies below the screen until `ani_root1` brings it in. */
export function toolBar(level: ChoiceLevel, captions = false): Node {
  const ani_root1 = clip({ tracks: { '': { y: [0, GONE, 0.3, SHOWN] } }, ease: 'quadOut' });
  const tool = (letter: Letter, i: number) =>
    button(letter, { x: (i - 1) * GAP, w: CARD, h: CARD, click: handler(level, 'btn', letter) }, [
      sprite('card', 'communal2/texture/card', { w: CARD, h: CARD }),
      sprite('icon', null, { y: captions ? 16 : 2 }),
      captions && bright('name', '', 0x6b3f1d, { size: 30, y: -66, shrink: CARD - 20 }),
    ]);
  return node('root1', { y: GONE, use: [clips({ ani_root1 })] }, LETTERS.map(tool));
}
/** The pressed tool, which flies to the figure. */
export const flyingTool = (): Node => sprite('tool', null, { active: false });

/** A tool at work: it rubs, shakes or turns for as long as it is shown. */
export function atWork(
  name: string,
  picture: string,
  options: NodeOptions & { turn?: number; move?: number } = {},
): Node {
  const { turn = 14, move = 18, x = 0, y = 0, ...more } = options;
  const tracks = {
    '': { x: [0, x - move, 0.12, x + move, 0.24, x - move], angle: [0, -turn, 0.12, turn, 0.24, -turn] },
  };
  return sprite(name, picture, { x, y, active: false, ...more, use: [looping(tracks, 'work')] });
}

/** The window in which a finger moves a place that is larger than the screen, also on the longest phones. */
export function mapWindow(map: Node): Node {
  map.add(new CoverScreen());
  return node('window', { w: 750, h: 1334, use: [fillParent()] }, [map]);
}
export const MAP = { w: 1000, h: 1634 };
