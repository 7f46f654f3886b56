import { bundle } from '#engine';
import { level1, level2, level3, level4 } from './level/levels.ts';
import * as pieces from './pieces/prefabs.ts';
import { sounds } from './sounds.ts';
import { UIMonsterAttackPrefab } from './UIMonsterAttack.prefab.ts';

const { water, monster, bullet, bullet_jiabot, boomEffect, jiabot_skill } = pieces;

export default bundle({
  name: 's_monsterAttack',
  prefabs: {
    UIMonsterAttack: UIMonsterAttackPrefab,
    ...{ level1, level2, level3, level4 },
    ...{ water, monster, bullet, bullet_jiabot, boomEffect, jiabot_skill },
  },
  sounds,
});
