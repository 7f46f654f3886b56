import { ePlatformType } from '../../TypeManager.ts';
import { PlatformConfig } from '../PlatformConfig.ts';
import type { Edition } from '../PTConfig.ts';

/** The edition's ad units of a kind. */
export const adUnits = (kind: keyof Edition['ads']): string[] =>
  PlatformConfig.Instance.getConfig()?.[ePlatformType[PlatformConfig.PlatformType]]?.[kind] ?? [];

/** The edition's ad unit of a kind; an index that has none of its own gets the first. */
export function adUnit(kind: keyof Edition['ads'], index?: unknown): string | undefined {
  const units = adUnits(kind);
  return (typeof index === 'number' ? units[index] : undefined) ?? units[0];
}
