import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { ChapterAddTimePopupPrefab } from './ChapterAddTimePopup.prefab.ts';
import type { ChapterAddTimePopup } from './ChapterAddTimePopup.ts';
import { ChapterFriReminderPopupPrefab } from './ChapterFriReminderPopup.prefab.ts';
import type { ChapterFriReminderPopup } from './ChapterFriReminderPopup.ts';
import { ChapterListViewPrefab } from './ChapterListView.prefab.ts';
import type { ChapterListView } from './ChapterListView.ts';
import { ChapterMainViewPrefab } from './ChapterMainView.prefab.ts';
import type { ChapterMainView } from './ChapterMainView.ts';
import { ChapterPausePopupPrefab } from './ChapterPausePopup.prefab.ts';
import type { ChapterPausePopup } from './ChapterPausePopup.ts';
import { ChapterTipPopupPrefab } from './ChapterTipPopup.prefab.ts';
import type { ChapterTipPopup } from './ChapterTipPopup.ts';
import { ChapterWinPopupPrefab } from './ChapterWinPopup.prefab.ts';
import type { ChapterWinPopup } from './ChapterWinPopup.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_ChapterList]: ChapterListView;
    [PanelDef.V_ChapterMain]: ChapterMainView;
    [PanelDef.P_ChapterWin]: ChapterWinPopup;
    [PanelDef.P_ChapterPause]: ChapterPausePopup;
    [PanelDef.P_ChapterAddtime]: ChapterAddTimePopup;
    [PanelDef.P_ChapterTip]: ChapterTipPopup;
    [PanelDef.P_ChapterFriReminder]: ChapterFriReminderPopup;
  }
}

export default bundle({
  name: 'hanzi_chapters',
  prefabs: {
    ChapterListView: ChapterListViewPrefab,
    ChapterMainView: ChapterMainViewPrefab,
    ChapterWinPopup: ChapterWinPopupPrefab,
    ChapterPausePopup: ChapterPausePopupPrefab,
    ChapterAddTimePopup: ChapterAddTimePopupPrefab,
    ChapterTipPopup: ChapterTipPopupPrefab,
    ChapterFriReminderPopup: ChapterFriReminderPopupPrefab,
  },
  sounds,
});
