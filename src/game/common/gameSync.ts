// Scenes as a sequence of awaits: what plays, moves or waits, and goes on when it is over.
import { app, ClipPlayer, gameTime, type Node, Skeleton, type Tween, tween, warn } from '#engine';
import { SceneUtil } from '../touch/SceneUtil.ts';

interface SpineOptions {
  timeScale?: number;
  complete?: () => void;
  fail?: () => void;
  action?: (event: string) => void;
  /** 1 plays once, everything else for ever. */
  count?: number;
}
type Goals = Parameters<Tween<Node>['to']>[1];

/** The animation that `restoreSpine` returns to. */
const usual = new WeakMap<Node, string>();

function playSpine(node: Node | null, name: string, options: SpineOptions = {}): void {
  const { timeScale = 1, complete, fail, action, count = 0 } = options;
  const skeleton = node?.get(Skeleton);
  if (node) node.active = true;
  if (!node || !skeleton) {
    warn(`[警告] 播放spine动画时${node ? 'Skeleton' : 'node'}为空`);
    return fail?.();
  }
  if (count <= 0) usual.set(node, name);
  skeleton.speed = timeScale;
  skeleton.onEvent(action ?? null);
  skeleton.onComplete(complete ?? null);
  if (name) skeleton.play(name, count !== 1);
  else skeleton.stop();
}

export const gameSync = {
  playSpine,
  playSpineSync: (node: Node | null, name: string, options: SpineOptions = {}) =>
    new Promise<void>((complete, fail) => playSpine(node, name, { complete, fail, count: 1, ...options })),
  restoreSpine: (node: Node) => {
    const name = usual.get(node);
    if (name) playSpine(node, name);
  },
  playAnimSync: (node: Node | null, clip: string | number = 0) =>
    new Promise<void>((resolve, reject) => {
      const player = node?.get(ClipPlayer);
      if (!node || !player) return reject(new Error('节点不存在animation组件'));
      node.active = true;
      node.once('finished', () => resolve());
      player.play(clip);
    }),
  delaySync: (seconds = 0.5) => gameTime(seconds),
  simpleTweenSync: (node: Node, seconds: number, goals: Goals) => tween(node).to(seconds, goals).start().done,
  simpleTweenBySync: (node: Node, seconds: number, goals: Goals) => tween(node).by(seconds, goals).start().done,
  shakeSync: (node: Node, times?: number, amplitude?: number) => SceneUtil.shake(node, times, amplitude).done,
  /** Goes on even while the game is paused. */
  wait: (seconds: number) => new Promise<void>((resolve) => void app.host.setTimer(resolve, seconds * 1000)),
};
