import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import type { UIMonsterAttack } from '../UIMonsterAttack.ts';

/** The open scene. */
export const gameNow = (): UIMonsterAttack => UIManager.Instance.getUIByName(PanelDef.S_MonstAttack)!;
