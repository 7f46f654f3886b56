import type { Sprite } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound } from '#game/sound/clickSound';
import { eGameRestockType } from '#game/TypeManager';

const GOODS = { [eGameRestockType.GuaGuaGun]: 'melons', [eGameRestockType.FuGuTanQiu]: 'balls' };

/** More tries for a video. */
export class GameRestockPopup extends BaseUIPopup {
  goods!: Sprite;

  callback: (restocked: boolean) => void = () => {};
  restockType = eGameRestockType.FuGuTanQiu;

  setData(callback: (restocked: boolean) => void, type: eGameRestockType): void {
    this.callback = callback;
    this.restockType = type;
    this.goods.picture = `p_game_restock/texture/${GOODS[type]}`;
  }

  @clickSound()
  clickMakeSure(): void {
    askForVideo(this.restockType, () => this.#answer(true));
  }
  @clickSound()
  clickReject(): void {
    if (!videoComesFirst()) this.#answer(false);
  }
  #answer(restocked: boolean): void {
    this.callback(restocked);
    this.close();
  }
}
