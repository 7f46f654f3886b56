import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady } from '#game/tables/rows';

/** What the card of a lady who is not hired shows. */
export interface LockState {
  canHire: boolean;
  /** Her face shows, not only her outline. */
  hasFace: boolean;
  /** What is missing. */
  reason: string;
  /** What will be missing after that. */
  nextReason: string;
}

/** The lady who has to reach a level first: "2|10" means that lady 2 needs level 10. */
function requiredLady({ unlook }: Lady) {
  const [group, needed] = unlook.split('|').map(Number);
  const lady = needed ? ConfigMgr.Instance.getLadyInfoById(group) : undefined;
  return lady && { needed, level: HaremDataMgr.Instance.getSecretaryListStateById(group), name: lady.name };
}

export function lockStateOf(lady: Lady): LockState {
  const required = requiredLady(lady);
  const missing = required && required.level < required.needed ? `${required.name}${required.needed}级后解锁` : '';
  const locked = { canHire: false, hasFace: false, nextReason: '' };
  if (!lady.unlook2) return { ...locked, reason: '签到解锁' };
  if (PlayerDataMgr.Instance.getPlayerLv() < lady.unlook2)
    return { ...locked, reason: `主角${lady.unlook2}级时解锁`, nextReason: missing };
  if (!required) return { ...locked, reason: '剧情解锁' };
  return { canHire: required.level >= required.needed, hasFace: required.level > 0, reason: missing, nextReason: '' };
}
