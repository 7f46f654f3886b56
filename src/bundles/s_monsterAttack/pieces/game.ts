import type { Touchable } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import type { UIMonsterAttack } from '../UIMonsterAttack.ts';

/** The scene that the pieces report to. */
export const gameNow = (): UIMonsterAttack => UIManager.Instance.getUIByName(PanelDef.S_MonstAttack)!;

/** What a piece is told when something comes into it. */
export type Entered = (other: Touchable, own: Touchable) => void;
