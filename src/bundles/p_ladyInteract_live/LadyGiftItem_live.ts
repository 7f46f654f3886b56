import type { Label } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { clickSound } from '#game/sound/clickSound';
import { unitConversionReverse } from '#game/tables/units';
import { GiftCell } from '#game/widgets/GiftCell';
import { giftPicture, type LiveGift } from './gifts.ts';
import { SHOW_RUNS } from './words.ts';

type OnGift = (cell: LadyGiftItem_live) => void;

/** A gift that the player can send into the stream. */
export class LadyGiftItem_live extends GiftCell {
  videoCount!: Label;

  /** A show is on. */
  Lock = false;
  declare Data: LiveGift;
  #select: OnGift = () => {};
  #give: OnGift = () => {};

  setData(data: LiveGift, select: OnGift, give: OnGift): void {
    this.Data = data;
    this.#select = select;
    this.#give = give;
    this.setContent(data.name, giftPicture(data.icon), data.cost);
    this.addValueLabel.text = `${data.addValue.map((value) => Math.round(100 * value)).join('%-')}%`;
    this.video.active = data.video > 0;
    this.#countVideos();
    this.selectItem(false);
  }
  /** Videos left until the next gift. One that takes several can be finished later. */
  get #videosLeft(): number {
    return this.Data.video - HaremDataMgr.Instance.getLiveGiftVideosById(this.Data.id);
  }
  #countVideos(): void {
    this.videoCount.text = this.Data.video > 1 ? `x${this.#videosLeft}` : '';
  }

  @clickSound()
  selectBtn(): void {
    this.#select(this);
  }

  @clickSound()
  giveBtn(): void {
    const { id, cost } = this.Data;
    if (this.Lock) return UIHelp.showTip(SHOW_RUNS);
    if (this.video.active) return this.#askForVideo();
    if (videoComesFirst() || !DataCtrl.useGemGetClaim(unitConversionReverse(cost))) return;
    GameEvent.sendEvent(`giveGift_live_${id}`);
    this.#give(this);
  }
  #askForVideo(): void {
    const { id, video } = this.Data;
    askForVideo(`video_Gift_live_${id}`, () => {
      const left = this.#videosLeft - 1;
      const isPaid = left <= 0;
      if (isPaid) this.#give(this);
      HaremDataMgr.Instance.setLiveGiftVideos(id, isPaid ? 0 : video - left);
      if (this.isValid) this.#countVideos();
    });
  }
}
