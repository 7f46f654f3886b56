import { bundle, type SoundClip } from '#engine';
import { ladyLines } from './ladyLines.ts';
import { songs } from './live/songs.ts';

let lines: Record<string, SoundClip> = {};

export default bundle({
  name: 'r_gameHead',
  later: [
    ...['house/', 'ladyBg/', 'bust/', 'skin/', 'roleIcon/', 'trade/', 'ranking/'],
    ...['head/lady', 'head/boss', 'icon/'],
  ],
  /** Their words come from a table that may be read after this bundle. */
  get sounds() {
    if (!Object.keys(lines).length) lines = { ...ladyLines(), ...songs };
    return lines;
  },
});
