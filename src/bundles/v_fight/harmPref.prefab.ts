import type { Prefab } from '#engine';
import { bright } from '#game/kit/style';

/** How much a hit took. */
export const harmPrefPrefab: Prefab = () => bright('harmPref', '', 0x8e1b20, { size: 50, shrink: 250, z: 34 });
