import { PanZoomPicture } from '#game/touch/PanZoomPicture';

export class ZhengJiuBgMgr extends PanZoomPicture {}
