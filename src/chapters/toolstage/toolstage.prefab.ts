import { figure, mask, type Node, type NodeOptions, node, sprite } from '#engine';
import { drag } from '#game/touch/drag';
import { draggable } from '../common/pieces.ts';
import { StageBar } from './StageBar.ts';
import type { ToolStageLevel } from './ToolStageLevel.ts';

/** Right under the host's title, clear of its buttons. */
const BAR = { x: -46, y: 452 };

export function stageBar(level: ToolStageLevel, length: number, sign: string, grows = false): Node {
  const bar = new StageBar();
  const loading = mask('loading', { x: -length / 2, w: length, h: 40, anchor: [0, 0.5] }, [
    sprite('fill', `communal2/texture/progressFill/${grows ? 'green' : 'yellow'}`, { x: length / 2, w: length, h: 32 }),
  ]);
  Object.assign(bar, { loading, length, grows, stages: level.max_lv });
  level.loading = bar;
  return sprite('bar', 'communal2/texture/progressTrack', { ...BAR, w: length + 16, h: 46, use: [bar] }, [
    loading,
    sprite('sign', sign, { x: -length / 2 - 6, h: 70 }),
  ]);
}

/** A picture of the level to be dragged; its touch area is never smaller than a fingertip. */
export const thing = (level: ToolStageLevel, name: string, picture: string, options: NodeOptions = {}): Node =>
  draggable(level, node(name, { w: 110, h: 110, ...options }, [sprite('look', picture)]));

/** Shown for a last move: the hand tells which way to pull. */
export const pull = (level: ToolStageLevel, name: string, way: 'up1' | 'up2', options: NodeOptions = {}): Node =>
  draggable(
    level,
    node(name, { w: 260, h: 360, active: false, ...options }, [
      figure('hand', 'communal2/spine/guide', { play: way, scale: 1.2 }),
    ]),
    new drag(),
  );
