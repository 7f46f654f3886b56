import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import * as items from './items/prefabs.ts';
import { level1, level2, level3, level4 } from './level/levels.ts';
import { sounds } from './sounds.ts';
import { UIMonsterAttackPrefab } from './UIMonsterAttack.prefab.ts';
import type { UIMonsterAttack } from './UIMonsterAttack.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_MonstAttack]: UIMonsterAttack;
  }
}

const { water, monster, bullet, bullet_jiabot, boomEffect, jiabot_skill } = items;

export default bundle({
  name: 's_monsterAttack',
  prefabs: {
    UIMonsterAttack: UIMonsterAttackPrefab,
    level1,
    level2,
    level3,
    level4,
    water,
    monster,
    bullet,
    bullet_jiabot,
    boomEffect,
    jiabot_skill,
  },
  sounds,
});
