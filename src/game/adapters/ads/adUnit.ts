import { PlatformConfig } from '../../platform/PlatformConfig.ts';
import type { Edition } from '../../platform/PTConfig.ts';
import { ePlatformType } from '../../TypeManager.ts';

/** The edition's ad units of a kind. */
export const adUnits = (kind: keyof Edition['ads']): string[] =>
  PlatformConfig.Instance.getConfig()?.[ePlatformType[PlatformConfig.PlatformType]]?.[kind] ?? [];

/** The edition's ad unit of a kind; an index that has none of its own gets the first. */
export function adUnit(kind: keyof Edition['ads'], index?: unknown): string | undefined {
  const units = adUnits(kind);
  return (typeof index === 'number' ? units[index] : undefined) ?? units[0];
}
