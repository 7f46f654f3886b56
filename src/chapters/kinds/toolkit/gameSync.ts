// Animations, moves and delays as promises, so that a scene reads as a sequence of awaits.
import {
  assets,
  ClipPlayer,
  type Component,
  gameClock,
  type Node,
  type Prefab,
  Skeleton,
  Sprite,
  type Tween,
  tween,
  wallClock,
  warn,
} from '#engine';
import { BundleManager } from '#game/common/BundleManager';
import { NodeUtil } from '#game/common/NodeUtil';
import { SceneUtil } from '#game/touch/SceneUtil';

interface SpineOptions {
  timeScale?: number;
  complete?: () => void;
  fail?: () => void;
  action?: (event: string) => void;
  /** 1 plays once, everything else for ever. */
  count?: number;
}
interface AnimOptions {
  complete?: () => void;
  fail?: () => void;
  /** At the end of every round. */
  onecomplete?: () => void;
  /** Clips always play from their beginning. */
  reset?: boolean;
}
interface DelayOptions {
  /** Seconds; none: 1. */
  time?: number;
  complete?: () => void;
}
type Goals = Parameters<Tween<Node>['to']>[1];

/** The animation that `restoreSpine` returns to. */
const loopingAnimation = new WeakMap<Node, string>();

function playSpine(node: Node | null, name: string, options: SpineOptions = {}): void {
  const { timeScale = 1, complete, fail, action, count = 0 } = options;
  const skeleton = node?.tryGet(Skeleton);
  if (node) node.active = true;
  if (!node || !skeleton) {
    warn(`[警告] 播放spine动画时${node ? 'Skeleton' : 'node'}为空`);
    return fail?.();
  }
  if (count <= 0) loopingAnimation.set(node, name);
  skeleton.speed = timeScale;
  skeleton.onEvent(action ?? null);
  skeleton.onComplete(complete ?? null);
  if (name) skeleton.play(name, count !== 1);
  else skeleton.stop();
}

function playAnim(node: Node | null, clip: string | number = 0, options: AnimOptions = {}): void {
  const { complete, fail, onecomplete } = options;
  if (node) node.active = true;
  const player = node?.tryGet(ClipPlayer);
  if (!node || !player) {
    warn(node ? '[警告] 节点不存在animation组件' : '[警告] 播放animation动画时node为空');
    return fail?.();
  }
  if (onecomplete) node.on('last-frame', onecomplete);
  if (complete) node.once('finished', () => complete());
  player.play(clip);
}

function delay(target: Component | null, { time = 0, complete = () => {} }: DelayOptions = {}): void {
  if (target) target.after(time || 1, complete);
  else void gameClock.wait(time || 1).then(complete);
}

function getChild(path: string, root: Node): Node | null {
  if (!path) warn('传入的name不能为空');
  return NodeUtil.getChild(path, root);
}

export const gameSync = {
  playAnim,
  delay,
  getChild,
  /** Several paths with "|" between them. */
  getChilds: (paths: string, root: Node) => paths.split('|').map((path) => getChild(path, root)),
  /** Hides the child's own picture, but not its children. */
  onlyShowChild: (path: string, root: Node) => {
    const own = getChild(path, root)?.tryGet(Sprite);
    if (own) own.enabled = false;
  },
  hideSlot: (node: Node | null, slot: string) => node?.tryGet(Skeleton)?.setSlot(slot, 0),
  showSlot: (node: Node | null, slot: string) => node?.tryGet(Skeleton)?.setSlot(slot, 1),
  /** The picture's path once it can be shown, or null. */
  loadImageSync: (path: string): Promise<string | null> =>
    BundleManager.Instance.loadSpriteSync(path).catch(() => null),
  /** Null unless the bundle is loaded already. */
  loadPrefabSync: async (path: string): Promise<Prefab | null> =>
    assets.loaded(path) ? assets.prefab(path).catch(() => null) : null,
  playSpine,
  playSpineSync: (node: Node | null, name: string, options: SpineOptions = {}) =>
    new Promise<void>((complete, fail) => playSpine(node, name, { complete, fail, count: 1, ...options })),
  restoreSpine: (node: Node) => {
    const name = loopingAnimation.get(node);
    if (name) playSpine(node, name);
  },
  playAnimSync: (node: Node | null, clip: string | number = 0) =>
    new Promise<void>((complete, fail) => playAnim(node, clip, { complete, fail })),
  delaySync: (seconds = 0.5, target: Component | null = null) =>
    new Promise<void>((complete) => delay(target, { time: seconds, complete })),
  simpleTweenSync: (node: Node, seconds: number, goals: Goals) => tween(node).to(seconds, goals).start().done,
  simpleTweenBySync: (node: Node, seconds: number, goals: Goals) => tween(node).by(seconds, goals).start().done,
  shakeSync: (node: Node, times?: number, amplitude?: number) => SceneUtil.shake(node, times, amplitude).done,
  /** Goes on even while the game is paused. */
  wait: wallClock.wait,
};
