import { Pool } from '#game/common/Pool';
import { POOLED } from '../constants.ts';

/** Makes the first tap as quick as others. */
export function fillPools(): void {
  for (const path of Object.values(POOLED))
    void Pool.getFromRes(path).then(
      (node) => Pool.put(path, node),
      () => {}, // reported when the object is needed
    );
}
