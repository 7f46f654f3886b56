import { bundle } from '#engine';
import { ChapterAddTimePopupPrefab } from './ChapterAddTimePopup.prefab.ts';
import { ChapterFriReminderPopupPrefab } from './ChapterFriReminderPopup.prefab.ts';
import { ChapterListViewPrefab } from './ChapterListView.prefab.ts';
import { ChapterMainViewPrefab } from './ChapterMainView.prefab.ts';
import { ChapterPausePopupPrefab } from './ChapterPausePopup.prefab.ts';
import { ChapterTipPopupPrefab } from './ChapterTipPopup.prefab.ts';
import { ChapterWinPopupPrefab } from './ChapterWinPopup.prefab.ts';
import { sounds } from './sounds.ts';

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
