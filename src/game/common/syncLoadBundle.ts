import { assets, type Bundle, warn } from '#engine';

/** Loads a bundle and logs that; null if it fails. */
export async function syncLoadBundle(name: string): Promise<Bundle | null> {
  console.log(`分包${name}开始加载！`);
  const loaded = await assets.load(name);
  if (loaded) console.log(`分包${name}加载完成！`);
  else warn(`分包${name}加载失败！`);
  return loaded;
}
