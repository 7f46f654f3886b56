import type { BundleModule } from '#engine';

/** The code of each bundle, fetched when the bundle is loaded. One line a bundle, in alphabetical order. */
export const bundles: Record<string, () => Promise<BundleModule>> = {
  // p_setting: () => import('./p_setting/index.ts'),
  res: () => import('./res/index.ts'),
};
