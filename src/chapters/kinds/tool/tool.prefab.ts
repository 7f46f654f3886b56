import {
  BlockInput,
  Component,
  Label,
  mask,
  type Node,
  type NodeOptions,
  node,
  richText,
  Skeleton,
  sprite,
} from '#engine';
import { pointingHand } from '#game/kit/PointingHand';
import { bright, COLOR } from '#game/kit/style';
import { draggable } from '../../common/sceneParts.ts';
import { darkOverlay } from '../../common/transitions.ts';
import { StepBar } from './StepBar.ts';
import type { ToolLevel } from './ToolLevel.ts';

/** Right under the main view's title, clear of its buttons. */
const BAR = { x: -46, y: 452 };

/** Returns its node, and the component that the level is filled with. */
export function stepBar(steps: number, length: number, sign: string, grows = false): [Node, StepBar] {
  const bar = new StepBar();
  const loading = mask('loading', { x: -length / 2, w: length, h: 40, anchor: [0, 0.5] }, [
    sprite('fill', `communal2/texture/progressFill/${grows ? 'green' : 'yellow'}`, { x: length / 2, w: length, h: 32 }),
  ]);
  bar.set({ length, grows, steps });
  const count = bright('loadnum', '', 0x4a2a10, { size: 30, y: 2 });
  if (grows) bar.loadnum = count.tryGet(Label);
  bar.fillWith({ loading });
  const track = sprite('bar', 'communal2/texture/progressTrack', { ...BAR, w: length + 16, h: 46, use: [bar] }, [
    loading,
    grows && count,
    sprite('sign', sign, { x: -length / 2 - 6, h: 70 }),
  ]);
  return [track, bar];
}

/** A draggable picture. Its touch area is never smaller than a fingertip. */
export const thing = (level: ToolLevel, name: string, picture: string, options: NodeOptions = {}): Node =>
  draggable(level, node(name, { w: 110, h: 110, ...options }, [sprite('look', picture)]));

/** Shown for a last move: the hand tells which way to pull. It can be taken anywhere, also below its fingertip. */
export function pull(level: ToolLevel, name: string, way: 'up' | 'down', options: NodeOptions = {}): Node {
  const hand = pointingHand('hand', { play: 'up1', scale: 1.2 });
  hand.get(Skeleton).speed = way === 'up' ? 1 : -1;
  return draggable(level, node(name, { w: 260, h: 480, anchor: [0.5, 0.625], active: false, ...options }, [hand]));
}

/** Blocks touches in the dark: nobody picks up what can't be seen. */
class Darkness extends Component {
  readonly #shield = new BlockInput().set({ enabled: false });

  override onLoad(): void {
    this.node.add(this.#shield);
  }
  override update(): void {
    this.#shield.enabled = this.node.opacity > 127;
  }
}
/** Darkness for the end of a scene. */
export const darkness = (): Node => darkOverlay('single', { opacity: 0, use: [new Darkness()] });
/** The narrator's text. */
export const narrator = (name: string, y: number): Node =>
  sprite(name, 'communal2/texture/panel', { y, w: 660, h: 130, active: false }, [
    richText('word', '', { size: 32, wrap: 610, line: 44, align: 'center', color: COLOR.brown, font: 'text' }),
  ]);
