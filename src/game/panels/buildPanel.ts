import { assets, guarded, type Node, type Prefab, Skeleton, Sprite, warn } from '#engine';
import type { BaseUI } from './BaseUI.ts';

export const nameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);

/** Builds the panel of a path, outside the scene; null if there is none. */
export function buildPanel(path: string, prefab: Prefab | null): BaseUI | null {
  const made = prefab && guarded(`building "${path}"`, prefab);
  const panel = made?.get<BaseUI>(nameOf(path));
  if (panel) return panel.set({ BundleName: path.split('/')[0], PanelName: path });
  warn(`ui获取失败：${path}`);
  made?.destroy();
  return null;
}

/** Loads the pictures and figures of a node, except those below `others`. */
export function fetchPictures(node: Node, others: Node[] = []): Promise<void> {
  const isWanted = (one: Sprite | Skeleton) => !others.some((other) => one.node.isIn(other));
  const pictures = node.getAllBelow(Sprite).filter(isWanted);
  const figures = node.getAllBelow(Skeleton).filter(isWanted);
  const paths = [...pictures.map((one) => one.picture), ...figures.map((one) => one.figure)];
  return assets.preload(...new Set(paths.filter((path) => path !== null)));
}
