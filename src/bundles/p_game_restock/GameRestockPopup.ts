import type { Sprite } from '#engine';
import { clickSound } from '#game/common/Decorator';
import { DataCtrl } from '#game/data/DataCtrl';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { eGameRestockType } from '#game/TypeManager';

const GOODS = { [eGameRestockType.GuaGuaGun]: 'tickets', [eGameRestockType.FuGuTanQiu]: 'balls' };

/** Five more tries for a video. */
export class GameRestockPopup extends BaseUIPopup {
  static getUrl = () => PanelDef.P_GameRestock;

  goods!: Sprite;

  callback: (restocked: boolean) => void = () => {};
  restockType = eGameRestockType.FuGuTanQiu;
  #asking = false;

  setData(callback: (restocked: boolean) => void, type: eGameRestockType): void {
    this.callback = callback;
    this.restockType = type;
    this.goods.picture = `p_game_restock/texture/${GOODS[type]}`;
  }

  @clickSound()
  clickMakeSure(): void {
    if (this.#asking) return;
    this.#asking = true;
    DataCtrl.watchVideo((watched) => {
      this.#asking = false;
      if (watched) this.#answer(true);
    }, this.restockType);
  }
  @clickSound()
  clickReject(): void {
    this.#answer(false);
  }
  #answer(restocked: boolean): void {
    this.callback(restocked);
    if (this.isValid) this.close();
  }
}
