import type { Node, TouchEvent } from '#engine';
import { MapMoveContainerCtrl } from '#game/touch/MapMoveContainerCtrl';
import { ChoiceLevel } from './ChoiceLevel.ts';
import { ChoiceSpeech } from './ChoiceSpeech.ts';
import type { Letter } from './tools.ts';

/** A choice level on a map that one finger moves, with steps on the map before and after the turns. */
export abstract class MapChoiceLevel extends ChoiceLevel {
  override won: ChoiceLevel['won'] = { after: 0 };
  override lost: ChoiceLevel['lost'] = { toast: '游戏失败', sound: '失败', after: 0 };
  override cantouch = false;
  /** The last turn is over. */
  hasEndChooseFlag = false;
  protected override rightSound: ChoiceLevel['rightSound'] = '';
  override speech = new ChoiceSpeech(this);

  get bg(): Node {
    return this.target;
  }
  #map: MapMoveContainerCtrl | null = null;
  override onLoad(): void {
    super.onLoad();
    this.#map = new MapMoveContainerCtrl(this.bg).start();
  }
  override onTouchMoveEvent(event: TouchEvent): void {
    this.followIn(this.bg, event);
  }
  /** Centres the scene for its ending. */
  protected override endingBegins(): void {
    this.#map?.stop();
    void this.stage.move(this.bg, { x: 0, y: 0 }, 0.4, 'sineInOut');
  }
  protected override get acceptsTools(): boolean {
    return this.cantouch;
  }
  /** Every choice gets the success sound, right or wrong. */
  protected override leaveOnly(letter: Letter): void {
    this.sharedSound('成功');
    super.leaveOnly(letter);
  }
}
