import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PanelDef } from '#game/PanelDef';
import type { Lady } from '#game/tables/rows';

/** Her figure in the clothes that she wears now. */
export function figureOf({ group, spine, homeSpine }: Lady): string {
  if (!homeSpine) return PanelDef.R_GameSpine + spine;
  const dressedUp = HaremDataMgr.Instance.getChangeSkinListStateById(group) > 0;
  return dressedUp ? `${PanelDef.R_HomeSkinSpine}${homeSpine}_skin` : PanelDef.R_HomeSpine + homeSpine;
}
