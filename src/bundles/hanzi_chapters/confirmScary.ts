import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import type { Hanzi_LevelConfig } from '#game/tables/rows';

const SCARY = 3;

/** Asks the player before a scary level, if he still wants in. All others are entered at once. */
export function confirmScary(
  { leveltype }: Hanzi_LevelConfig,
  answer: (yes: boolean) => void,
  isWanted?: () => boolean,
): void {
  if (leveltype !== SCARY) return answer(true);
  const { Instance: panels } = UIManager;
  void panels.showUI(PanelDef.P_ChapterFriReminder, false, (reminder) => reminder.setData(answer), isWanted);
}
