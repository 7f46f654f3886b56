import { assets, clone, type Node, type Prefab, perRun, warn } from '#engine';

/** Pools of nodes by name, for labels made of many pictures. */
export class PoolManager {
  static #instance = perRun(() => new PoolManager());
  static get Instance(): PoolManager {
    return PoolManager.#instance.get();
  }
  pools = new Map<string, Node[]>();
  /** What the nodes of a prefab are called. */
  #names = new Map<Prefab, string>();

  get(prefab: Prefab): Node {
    const name = this.#names.get(prefab);
    const spare = name === undefined ? undefined : this.pools.get(name)?.pop();
    return spare ?? this.#make(prefab);
  }
  #make(prefab: Prefab): Node {
    const made = prefab();
    this.#names.set(prefab, made.name);
    return made;
  }
  /** Rejects when the pool is empty and there is no such prefab. */
  async getNodeByName(name: string, path = ''): Promise<Node> {
    return this.pools.get(name)?.pop() ?? this.get(await assets.prefab(path));
  }
  hasPool(name: string): boolean {
    return !!this.pools.get(name)?.length;
  }
  addPool(prefab: Prefab): void {
    const name = this.#names.get(prefab);
    if (name === undefined || !this.hasPool(name)) this.put(this.#make(prefab));
  }
  /** The last one stays behind as a copy, so that the pool never runs dry. */
  getByName(name: string): Node | null {
    const pool = this.pools.get(name);
    const node = pool?.pop();
    if (!pool || !node) {
      warn(`no pool ${name}`);
      return null;
    }
    if (!pool.length) pool.push(clone(node));
    return node;
  }
  put(node: Node, name = node.name): void {
    if (!node.isValid) return;
    const pool = this.pools.get(name) ?? [];
    this.pools.set(name, pool);
    node.removeFromParent();
    if (!pool.includes(node)) pool.push(node);
  }
  putAllChildren(parent: Node): void {
    for (const child of [...parent.children]) this.put(child);
  }
  clear(prefab: Prefab): void {
    const name = this.#names.get(prefab);
    if (name === undefined) return;
    for (const node of this.pools.get(name) ?? []) node.destroy();
    this.pools.set(name, []);
  }
}
