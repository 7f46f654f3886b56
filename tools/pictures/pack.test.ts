import type { Image } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { layOutAtlases } from './pack.ts';

test('packed pictures stay on their atlas and never touch', () => {
  const images = new Map(
    Array.from({ length: 60 }, (_, i) => [
      `p${i}`,
      { width: 20 + ((i * 37) % 300), height: 10 + ((i * 61) % 280) } as Image,
    ]),
  );
  const atlases = layOutAtlases(images, 512);
  expect(atlases.reduce((sum, atlas) => sum + atlas.size, 0)).toBe(60);
  for (const atlas of atlases) {
    const places = [...atlas.values()];
    for (const [i, a] of places.entries()) {
      expect(a.x + a.image.width <= 512 && a.y + a.image.height <= 512).toBe(true);
      for (const b of places.slice(i + 1)) {
        const apart =
          a.x + a.image.width < b.x ||
          b.x + b.image.width < a.x ||
          a.y + a.image.height < b.y ||
          b.y + b.image.height < a.y;
        expect(apart).toBe(true);
      }
    }
  }
});
