import type { Node } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { EventController } from '#game/events/EventController';
import { UIHelp } from '#game/panels/UIHelp';
import { APFCarPart } from './APFCarPart.ts';
import { art } from './places.ts';
import { eSynthesisEffectPath, flare } from './synthesisEffects.ts';

export type ToolName = 'tool_sdc' | 'tool_zd' | 'tool_xpc';

interface Tool {
  caption: string;
  picture: string;
  /** What the player reads when it works. */
  message: string;
  video: string;
  /** Tells that its count has changed. */
  event: string;
  sound: string;
  count(): number;
  add(delta: number): void;
  /** Returns what the tool would do in the bin, or null if it would change nothing. */
  plan(bin: Node): (() => void) | null;
}

const BLAST = 170;

/** Parts in the bin, the largest first, without the one on the crane. */
export const lyingParts = (bin: Node): APFCarPart[] =>
  bin
    .getAllBelow(APFCarPart)
    .filter((part) => !part.isHeld)
    .sort((a, b) => b.curCarPart - a.curCarPart);

export function sweepAway(bin: Node, parts: APFCarPart[], effect = eSynthesisEffectPath.SynthesisEffect1): void {
  for (const part of parts) {
    void flare(effect, bin, part.node);
    part.recycle();
  }
}

/** Forges the largest pair into one, wherever the two lie; without a pair the smallest part grows by itself. */
function forge(bin: Node): (() => void) | null {
  const parts = lyingParts(bin).filter((part) => !part.isLast);
  const place = parts.findIndex((part, i) => part.curCarPart === parts[i + 1]?.curCarPart);
  const [one, twin = one] = place < 0 ? parts.slice(-1) : parts.slice(place);
  if (!one) return null;
  return () => {
    void flare(eSynthesisEffectPath.SynthesisEffect2, bin, twin.node);
    void one.merge(twin);
  };
}
/** Clears the top of the heap, but never the best part. */
function blast(bin: Node): (() => void) | null {
  const [, ...others] = lyingParts(bin);
  if (!others.length) return null;
  const { x, y } = others.reduce((top, part) => (part.node.y > top.node.y ? part : top)).node;
  const near = others.filter(({ node }) => Math.hypot(node.x - x, node.y - y) < BLAST);
  return () => sweepAway(bin, near, eSynthesisEffectPath.SynthesisEffect2);
}
/** Wipes away all parts of the smallest tier. */
function wipe(bin: Node): (() => void) | null {
  const parts = lyingParts(bin);
  const smallest = parts.filter((part) => part.curCarPart === parts.at(-1)!.curCarPart);
  return smallest.length ? () => sweepAway(bin, smallest) : null;
}

export const TOOLS: Record<ToolName, Tool> = {
  tool_sdc: {
    caption: '闪电锤',
    picture: art('tool/sdc'),
    message: '闪电一锤，零件升级！',
    video: 'video_toolSDC',
    event: EventController.GAME_TOOL_SDC_COUNT_UPDATE,
    sound: '闪电',
    count: () => GameDataMgr.Instance.getToolSDCCountState(),
    add: (delta) => GameDataMgr.Instance.setToolSDCCountState(delta),
    plan: forge,
  },
  tool_zd: {
    caption: '炸弹',
    picture: art('tool/zd'),
    message: '顶上的零件炸飞啦！',
    video: 'video_toolZD',
    event: EventController.GAME_TOOL_ZD_COUNT_UPDATE,
    sound: '爆炸',
    count: () => GameDataMgr.Instance.getToolZDCountState(),
    add: (delta) => GameDataMgr.Instance.setToolZDCountState(delta),
    plan: blast,
  },
  tool_xpc: {
    caption: '橡皮擦',
    picture: art('tool/xpc'),
    message: '最小的零件全擦掉！',
    video: 'video_toolXPC',
    event: EventController.GAME_TOOL_XPC_COUNT_UPDATE,
    sound: '擦除',
    count: () => GameDataMgr.Instance.getToolXPCCountState(),
    add: (delta) => GameDataMgr.Instance.setToolXPCCountState(delta),
    plan: wipe,
  },
};
export const TOOL_NAMES = Object.keys(TOOLS) as ToolName[];

/** Gives one tool for a video that is watched to its end. */
export function earnTool(name: ToolName): void {
  const { video, caption, add } = TOOLS[name];
  askForVideo(video, () => {
    add(1);
    UIHelp.showTip(`获得${caption}×1`);
  });
}
