import { PanZoomPicture } from '#game/touch/PanZoomPicture';

/** The scene of a level that the player can move and zoom. Levels read its `scale` and switch what it may do. */
export class guhuaBg extends PanZoomPicture {}

/** Can only be moved once it is enlarged enough. */
export class guhuaBg_muou extends guhuaBg {
  protected override smallest = 0.35;
  protected override movableFrom = 0.4;
}
/** The same, and never narrower than the screen's design. */
export class guhuaBg_huiyi extends guhuaBg_muou {
  protected override fitsWidth = true;
}
