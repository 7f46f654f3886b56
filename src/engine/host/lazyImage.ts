import { Image } from '@napi-rs/canvas';
import { ImageSource } from 'pixi.js';

/** Width and height from the header of a WebP file; null: it is no such file. */
function sizeOf(file: Buffer): [number, number] | null {
  if (file.length < 30 || file.toString('latin1', 8, 12) !== 'WEBP') return null;
  switch (file.toString('latin1', 12, 16)) {
    case 'VP8X':
      return [file.readUIntLE(24, 3) + 1, file.readUIntLE(27, 3) + 1];
    case 'VP8L': {
      const bits = file.readUInt32LE(21);
      return [(bits & 0x3fff) + 1, ((bits >> 14) & 0x3fff) + 1];
    }
    case 'VP8 ':
      return [file.readUInt16LE(26) & 0x3fff, file.readUInt16LE(28) & 0x3fff];
  }
  return null;
}

/** Decodes an image when it is first drawn: most never are, and decoding takes half of the start. */
export function lazyImage(file: Buffer): ImageSource {
  const size = sizeOf(file);
  if (!size) throw new Error('it is no WebP picture');
  const source = new ImageSource({ width: size[0], height: size[1] });
  let image: Image | null = null;
  const get = () => {
    if (!image) {
      image = new Image();
      image.src = file;
    }
    return image;
  };
  const set = (value: unknown) => Object.defineProperty(source, 'resource', { value, writable: true });
  return Object.defineProperty(source, 'resource', { get, set, configurable: true });
}
