import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import type { Hanzi_LevelConfig } from '#game/tables/rows';

const SCARY = 3;

/** Asks the player before a scary level. All others are entered at once. */
export function confirmScary({ leveltype }: Hanzi_LevelConfig, answer: (yes: boolean) => void): void {
  if (leveltype !== SCARY) return answer(true);
  void UIManager.Instance.announce(PanelDef.P_ChapterFriReminder, (reminder) => reminder.setData(answer));
}
