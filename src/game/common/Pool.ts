import { assets, type Node, type Prefab, perRun } from '#engine';

const pools = perRun(() => ({ nodes: new Map<string, Node[]>(), prefabs: new Map<string, Prefab>() }));

/**
 * A pooled or a new node for a scene. Null if the scene has closed meanwhile, or if the node can't be built, which is
 * logged.
 */
export async function fromPool(path: string, scene: { readonly isValid: boolean }): Promise<Node | null> {
  const node = await Pool.get(path).catch(() => null);
  if (!node || scene.isValid) return node;
  Pool.put(path, node);
  return null;
}

/** Pools of nodes by prefab path, for scenes that need many short-lived ones. */
export class Pool {
  /** Rejects when there is no such prefab. Scenes use `fromPool`. */
  static async get(path: string): Promise<Node> {
    return Pool.take(path) ?? Pool.getFromRes(path);
  }
  /** Like `get`, but synchronous: null until the prefab has been loaded. */
  static take(path: string): Node | null {
    const { nodes, prefabs } = pools.get();
    const spare = nodes.get(path);
    while (spare?.length) {
      const node = spare.pop()!;
      if (node.isValid) return node;
    }
    return prefabs.get(path)?.() ?? null;
  }
  static async getFromRes(path: string): Promise<Node> {
    const prefab = await assets.prefab(path);
    pools.get().prefabs.set(path, prefab);
    return prefab();
  }
  static put(path: string, node: Node): void {
    if (!node.isValid) return;
    const { nodes } = pools.get();
    const spare = nodes.get(path) ?? [];
    nodes.set(path, spare);
    node.removeFromParent();
    if (!spare.includes(node)) spare.push(node);
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Forgets the prefab; spare nodes stay. */
  static release(path: string): void {
    pools.get().prefabs.delete(path);
  }
}
