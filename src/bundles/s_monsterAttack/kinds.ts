import { AudioManager } from '#game/sound/AudioManager';

export const BUNDLE = 's_monsterAttack';
export const art = (name: string) => `${BUNDLE}/texture/${name}`;
export const play = (name: string) => AudioManager.Instance.playSound(name, `bundle/${BUNDLE}/audio/`);

export enum eMonsterType_MonsterAttack {
  monster1 = 0,
  monster2 = 1,
}
export enum eSkillType_MonsterAttack {
  jiabot = 0,
}
export enum eBulletType_MonsterAttack {
  default = 0,
  daodan = 1,
  max = 2,
}
/** Index of each kind in the scene's lists of layers, prefabs and start points. */
export enum eItem {
  water = 0,
  monster = 1,
  bullet = 2,
}

/** Collision groups. */
export const GROUP = { drop: 'drop', monster: 'monster', bullet: 'bullet' };
/** Unused objects wait here. */
export const PARKED = { x: 5000, y: 5000 };
