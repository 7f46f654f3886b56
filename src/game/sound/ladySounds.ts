import { ConfigMgr } from '../tables/ConfigMgr.ts';
import type { Lady } from '../tables/rows.ts';

/**
 * Sounds of a bundle in which ladies speak. They are made when they are asked for, since the bundle's code may run before
 * the tables are read, and kept until these are read again: a clip is rendered once.
 */
export function ladySounds<T>(make: (ladies: Lady[]) => T): () => T {
  let table: Map<number, Lady> | null = null;
  let sounds: T;
  return () => {
    const { LadyList } = ConfigMgr.Instance;
    if (table !== LadyList) {
      table = LadyList;
      sounds = make([...LadyList.values()]);
    }
    return sounds;
  };
}
