import { type Component, type Node, Sprite, warn } from '#engine';
import { SceneUtil } from '#game/touch/SceneUtil';
import { gameSync } from './gameSync.ts';

type SpineOptions = NonNullable<Parameters<typeof gameSync.playSpine>[2]>;
type AnimOptions = NonNullable<Parameters<typeof gameSync.playAnim>[2]>;

/** One step of a step file: `show=door&delay=1`. */
export type ActionRecord = Record<string, string | undefined> & { action: string; value?: string };

function getChild(path: string, root: Node): Node | null {
  if (!path) {
    warn('传入的name不能为空');
    return null;
  }
  const names = path.split('/');
  const last = names.pop()!;
  let node: Node | null = root;
  for (const name of names) {
    node = node.find(name);
    if (node) continue;
    warn(`查找子节点,路径${path}错了`);
    return null;
  }
  const found = node.find(last);
  if (!found) warn(`找不到子节点:${path}`);
  return found;
}

/** Without a clip the node is hidden. */
function playAnim(node: Node | null, clip: string | number = '', options: AnimOptions = {}): void {
  gameSync.playAnim(node, clip, options);
  if (node && clip === '') node.active = false;
}

/** `gameSync` for chapter levels: a figure plays an animation once unless it is told otherwise. */
export const gameSyncIfy = {
  ...gameSync,
  playSpine: (node: Node | null, name: string, options: SpineOptions = {}) =>
    gameSync.playSpine(node, name, { count: 1, ...options }),
  playAnim,
  playAnimSync: (node: Node | null, clip: string | number = '') =>
    new Promise<void>((complete, fail) => playAnim(node, clip, { complete, fail })),
  delay: (target: Component, seconds = 0.5, { complete = () => {} }: { complete?: () => void } = {}) =>
    target.after(seconds, complete),
  delaySync: (target: Component, seconds = 0.5) =>
    new Promise<void>((resolve) => target.after(seconds, () => resolve())),
  getChild,
  getChilds: (paths: string, root: Node) => paths.split('|').map((path) => getChild(path, root)),
  onlyShowChild(path: string, root: Node): void {
    const node = getChild(path, root);
    if (!node) return;
    const own = node.tryGet(Sprite);
    if (own) own.enabled = false;
    SceneUtil.setChildrenViseble(node, true);
  },
  setChildrenViseble: (node: Node, visible = true) => SceneUtil.setChildrenViseble(node, visible),
  /** A picture made of parts: either the picture itself is seen or its parts are. */
  showSubSprite(node: Node | null, show = true): void {
    const own = node?.tryGet(Sprite);
    if (!node || !own) return;
    own.enabled = !show;
    SceneUtil.setChildrenViseble(node, show);
  },
  /** Lines of steps, divided by commas; each `action=value&more=text`. Empty ones are left out. */
  parseAction(text: string): ActionRecord[] {
    const parts = (item: string) => item.split('&').map((part) => part.split('=').map((word) => word.trim()));
    const items = text.split('\n').flatMap((line) => line.split(','));
    return items
      .filter((item) => item.trim())
      .map((item) => {
        const [[action, value], ...more] = parts(item);
        return { action, value, ...Object.fromEntries(more) };
      });
  },
};
