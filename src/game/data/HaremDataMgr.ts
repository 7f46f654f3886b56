import { clamp } from '#engine';
import { mapOf } from '../common/collections.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { DataManagerBase, managerOf } from './DataManagerBase.ts';

export const HIGHEST_LADY_LEVEL = 100;
/** From that level on a lady can be asked out. */
export const DATE_LEVEL = 50;
/** Chats, pats and kisses that the player can save up. */
export const MOST_TOKENS = 9;

export enum eIntimacy {
  /** She accepts the most precious gifts, and does live shows. */
  together = 2,
  highest = 3,
}
export interface IntimacyState {
  level: number;
  /** Points within the level. */
  intimacy: number;
}

/** The ladies: most maps are by lady group. */
export class HaremData {
  secretaryList = mapOf(0);
  intimacyList = mapOf<IntimacyState>({ level: 0, intimacy: 0 });
  changeSkinList = mapOf(0);
  assistantInterCount = 1;
  moVideo = false;
  kissVideo = false;
  /** By gift. */
  giftItemList = mapOf(0);
  likeLockList = mapOf(false);
  liveSecondList = mapOf(0);
  liveMultList = mapOf(0);
  /** By gift of her live show: videos watched for the next one. */
  liveGiftVideos = mapOf(0);
}

export class HaremDataMgr extends DataManagerBase<HaremData> {
  static get Instance(): HaremDataMgr {
    return managerOf(HaremDataMgr);
  }
  constructor() {
    super(HaremData);
  }
  override init(): void {
    super.init();
    // these levels are keys of tables
    const { secretaryList, intimacyList } = this.data;
    for (const [group, level] of secretaryList)
      secretaryList.set(group, clamp(Math.floor(level), 0, HIGHEST_LADY_LEVEL));
    for (const state of intimacyList.values()) state.level = clamp(Math.floor(state.level), 0, eIntimacy.highest);
  }

  getSecretaryListStateById = this.entryGetter('secretaryList', 0);
  setSecretaryListState(group: number, level: number): void {
    this.storeEntry('secretaryList', group, level);
    EventCenter.postEvent(EventController.GAME_ACTIVATE_DRAG_STATE);
  }
  getIntimacyListStateById = this.entryGetter('intimacyList', null);
  setIntimacyListState = this.entrySetter('intimacyList');
  getChangeSkinListStateById = this.entryGetter('changeSkinList', 0);
  setChangeSkinListState = this.entrySetter('changeSkinList');
  getGiftItemListStateById = this.entryGetter('giftItemList', 0);
  setGiftItemListState = this.entrySetter('giftItemList');
  getLikeLockListStateById = this.entryGetter('likeLockList', false);
  setLikeLockListState = this.entrySetter('likeLockList');
  getLiveSecondListStateById = this.entryGetter('liveSecondList', 0);
  setLiveSecondListState = this.entrySetter('liveSecondList');
  changeLiveSecondList = this.entryChanger('liveSecondList');
  getLiveMultListStateById = this.entryGetter('liveMultList', 0);
  setLiveMultListState = this.entrySetter('liveMultList');
  getLiveGiftVideosById = this.entryGetter('liveGiftVideos', 0);
  setLiveGiftVideos = this.entrySetter('liveGiftVideos');

  getAssistantInterState = this.getter('assistantInterCount');
  setAssistantInterState = this.adder('assistantInterCount', 0, MOST_TOKENS);
  getMoVideo = this.getter('moVideo');
  setMoVideo = this.setter('moVideo');
  getKissVideo = this.getter('kissVideo');
  setKissVideo = this.setter('kissVideo');
}
