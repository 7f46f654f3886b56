import { Pool } from '#game/common/Pool';
import { POOLED } from '../constants.ts';

/** So that even the first tap is answered at once. */
export function fillPools(): void {
  for (const path of Object.values(POOLED))
    void Pool.getFromRes(path).then(
      (node) => Pool.put(path, node),
      () => {}, // whoever needs it will be told
    );
}
