import { ZhengJiuBgMgr } from './ZhengJiuBgMgr.ts';

/** The picture is never narrower than the screen of the design. */
export class ZhengJiuBg extends ZhengJiuBgMgr {
  protected override smallest = 0.35;
  protected override movableFrom = 0.4;
  protected override fitsWidth = true;
}
