import {
  BlockInput,
  figure,
  handler,
  Label,
  label,
  type Node,
  type NodeOptions,
  node,
  Skeleton,
  sprite,
} from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright, COLOR } from '#game/kit/style';
import { HintHand, hintHand } from '#game/plot/HintHand';
import { looping } from '../../common/clips.ts';
import { draggable } from '../../common/sceneParts.ts';
import { darkOverlay } from '../../common/transitions.ts';
import { GateBoard } from './GateBoard.ts';
import { RunnerItem } from './RunnerItem.ts';
import type { RunnerLevel } from './RunnerLevel.ts';
import { Steering } from './Steering.ts';

const BAD = 0xb06bff;

type Measures = Partial<Pick<GateBoard, 'startY' | 'contactY' | 'endY' | 'contactTime' | 'endTime' | 'near' | 'far'>>;

/** Things that slide down, in their order: good and bad by turns. */
export function slidingItems(name: string, kinds: readonly number[]): [Node, RunnerItem[]] {
  const nodes = kinds.map((kind, i) => sprite(`moveRouShi${i + 1}`, `${name}/texture/item/${kind}`));
  return [node('rouShiArr', {}, nodes), nodes.map((one, i) => new RunnerItem(one, kinds[i], i % 2 === 0))];
}

export function gateBoard(name: string, measures: Measures = {}): [Node, GateBoard] {
  const board = new GateBoard().set({ ...measures, pictures: `${name}/texture/board` });
  const half = (side: string) =>
    sprite(side, `${name}/texture/plate`, {}, [
      sprite('picture', null, { y: 26 }),
      label('word', '', { y: -72, size: 36, font: 'title', color: COLOR.brown, shrink: 166 }),
    ]);
  const [left, right] = [half('left'), half('right')];
  board.fillWith({ left, right });
  return [node('movePaiZi', { use: [board] }, [left, right]), board];
}

export interface HeroineOptions extends NodeOptions {
  /** The box in which she catches things: width, height and middle. */
  box: { w: number; h: number; y?: number };
  /** Middle and size of the flash that hides a change. */
  flash?: { y?: number; scale?: number };
}
/**
 * The heroine, the wide strip on which any finger steers her, and the hand that shows it. Returns these, and what the
 * level is filled with.
 */
export function heroine(name: string, level: RunnerLevel, options: HeroineOptions, children: Node[]) {
  const { box, flash, ...place } = options;
  const ring = sprite('ring', 'communal2/texture/light/ring', { y: 60, w: 260, h: 260, color: BAD, active: false });
  const light = figure('spine_shengTian', `${name}/spine/flash`, { active: false, ...flash });
  const girlSc = node('girlSc', { y: 0, ...box });
  const bg2GirlNode = node('girlNode', place, [...children, girlSc, ring, light]);
  const steer = new Steering().set({ clickEvents: [handler(level, 'touchEvent')] });
  const hand = hintHand([]);
  const shown = [node('steer', { w: 1500, h: 1800, use: [steer] }), bg2GirlNode, hand];
  const parts = { bg2GirlNode, girlSc, ring, spine_shengTian: light.get(Skeleton), hand: hand.get(HintHand) };
  return [shown, parts] as const;
}

/** A thing that can be dragged onto others and goes back to its place. */
export const tool = (level: RunnerLevel, name: string, options: NodeOptions, children: Node[]): Node =>
  draggable(level, node(name, options, children), { zindex: 9 });

/** A tray beside the road with a tool on it: far up, since thumbs that steer rest at the lower edge. */
export const toolOnTray = (level: RunnerLevel, name: string, tray: string, picture: string): Node[] => [
  sprite('tray', tray, { x: -318, y: 290, scale: 0.6 }),
  tool(level, name, { x: -318, y: 306, w: 110, h: 110, scale: 0.7 }, [sprite('look', picture)]),
];

/** A picture that is shown on the heroine for a moment. */
export const sign = (name: string, picture: string, options: NodeOptions = {}): Node =>
  sprite(name, picture, {
    ...options,
    active: false,
    use: [looping({ '': { angle: [0, -14, 0.2, 14, 0.4, -14] } })],
  });

/** The score over her head. */
export const scoreSign = (text: string, options: NodeOptions = {}): Node =>
  sprite('tiZhongTu', 'communal2/texture/pill', { w: 190, h: 60, ...options }, [
    bright('label', text, COLOR.dark, { size: 40, y: 2, shrink: 170 }),
  ]);

/** The narrator's text. */
export function narrator(y = -520): Node {
  const text = label('label', '', {
    size: 32,
    font: 'text',
    color: COLOR.brown,
    wrap: 580,
    line: 44,
    align: 'center',
    y: 2,
  });
  return sprite('qipao', 'communal2/texture/speechBubble', { y, w: 660, h: 128, active: false }, [text]);
}
export const textOf = (box: Node): Label => box.child('label').get(Label);

export const blackOverlay = (children: Node[] = []): Node =>
  node('heiTu', { active: false }, [darkOverlay('overlay'), ...children]);

/** The end of a lost run: a face appears out of the dark. Returns its nodes, and what the level is filled with. */
export function failCurtain(picture: string) {
  const failJSBg = darkOverlay('failJSBg', { color: 0x2b1846, active: false, use: [new BlockInput()] });
  const failJS = node('failJS', { active: false }, [
    sprite('picture', picture, { use: [new CoverScreen()] }),
    darkOverlay('zheZhao'),
  ]);
  return [[failJSBg, failJS], { failJSBg, failJS }] as const;
}
