import { bundle, type SoundClip } from '#engine';
import { ladyLines } from './ladyLines.ts';
import { songs } from './live/songs.ts';

let lines: Record<string, SoundClip> | null = null;

export default bundle({
  name: 'r_gameHead',
  // a gallery: each screen shows a few of them
  later: [''],
  /** Their words come from a table that may be read after this bundle. */
  get sounds() {
    if (lines) return lines;
    const ladies = ladyLines();
    if (Object.keys(ladies).length) lines = { ...ladies, ...songs };
    return lines ?? songs;
  },
});
