import { assets, type Sprite } from '#engine';

/** The last picture asked for on each sprite. */
const wanted = new WeakMap<Sprite, string>();

/** Shows a picture once it has loaded; until then the old one stays. */
export async function showWhenLoaded(sprite: Sprite, path: string): Promise<void> {
  wanted.set(sprite, path);
  await assets.preload(path);
  if (!sprite.isValid || wanted.get(sprite) !== path || !assets.picture(path)) return;
  sprite.nextFrame(() => {
    if (wanted.get(sprite) === path) sprite.picture = path;
  });
}
