import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import type { UIMonsterAttack } from '../UIMonsterAttack.ts';

/** The scene that the pieces report to. */
export const gameNow = (): UIMonsterAttack => UIManager.Instance.getUIByName(PanelDef.S_MonstAttack)!;
