import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady } from '#game/tables/rows';

/** How a lady who is not hired shows herself. */
export interface Hidden {
  /** She can be hired now. */
  ready: boolean;
  /** Her face shows, not only her outline. */
  known: boolean;
  /** What is missing. */
  reason: string;
  /** What will be missing after that. */
  also: string;
}

/** Another lady and the level that she needs: "2|10". */
function friendOf({ unlook }: Lady) {
  const [group, level] = unlook.split('|').map(Number);
  const friend = level ? ConfigMgr.Instance.getLadyInfoById(group) : undefined;
  return friend && { level, has: HaremDataMgr.Instance.getSecretaryListStateById(group), name: friend.name };
}

export function whyHidden(lady: Lady): Hidden {
  const friend = friendOf(lady);
  const needed = friend && friend.has < friend.level ? `${friend.name}${friend.level}级后解锁` : '';
  const hidden = { ready: false, known: false, also: '' };
  if (!lady.unlook2) return { ...hidden, reason: '签到解锁' };
  if (PlayerDataMgr.Instance.getPlayerLv() < lady.unlook2)
    return { ...hidden, reason: `主角${lady.unlook2}级时解锁`, also: needed };
  if (!friend) return { ...hidden, reason: '剧情解锁' };
  return { ready: friend.has >= friend.level, known: friend.has > 0, reason: needed, also: '' };
}
