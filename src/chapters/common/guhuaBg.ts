import { PanZoomPicture } from '#game/touch/PanZoomPicture';

/** The scene of a level, which the player can move and zoom. Levels can switch both off. */
export class guhuaBg extends PanZoomPicture {}

/** Can only be moved once it is enlarged enough. */
export class guhuaBg_muou extends guhuaBg {
  protected override smallest = 0.35;
  protected override movableFrom = 0.4;
}
/** Never narrower than the design's width. */
export class guhuaBg_huiyi extends guhuaBg_muou {
  protected override fitsWidth = true;
}
