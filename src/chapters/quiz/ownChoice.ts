import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import type { levelbase } from '../common/levelbase.ts';

const STREAMS = [ePlatformType.Pc_ZhiBo, ePlatformType.Pc_DuanShiPing];
const FRAME = 0.016;

/** On the screens of streamers: may the level choose by itself now? Until then it is asked again in each frame. */
export function mayChoose(level: levelbase, isBusy: boolean): boolean {
  if (!STREAMS.includes(PlatformConfig.PlatformType)) return false;
  if (isBusy) level.timeguiling();
  else if (level.yanchitime <= 0) return true;
  else {
    level.yanchitime -= FRAME;
    level.nextFrame(() => level.startChoose());
  }
  return false;
}
