import { ePlatformType } from '../../TypeManager.ts';
import { PlatformConfig } from '../PlatformConfig.ts';
import type { Edition } from '../PTConfig.ts';

/** The edition's ad unit of a kind; an index that has none of its own gets the first. */
export function adUnit(kind: keyof Edition['ads'], index?: unknown): string | undefined {
  const units = PlatformConfig.Instance.getConfig()?.[ePlatformType[PlatformConfig.PlatformType]]?.[kind] ?? [];
  return (typeof index === 'number' ? units[index] : undefined) ?? units[0];
}
