import type { Node } from '#engine';
import { BuildDataMgr } from '../data/BuildDataMgr.ts';
import { RemakeConfig } from '../data/RemakeConfig.ts';
import { bright } from '../kit/style.ts';

/** The current name of the car wash on the sign over its gate, for the picture `forecourt`. */
export const shopName = (): Node =>
  bright('shopName', RemakeConfig[BuildDataMgr.Instance.getRemakeUsingType()].name.replace(/^LV\d+\./, ''), 0x74231e, {
    y: 404,
    size: 74,
    strokeWidth: 8,
    shrink: 410,
  });
