import { bundle, type SoundClip } from '#engine';
import { ladyLines } from './ladyLines.ts';
import { songs } from './live/songs.ts';

let lines: Record<string, SoundClip> | null = null;

export default bundle({
  name: 'r_gameHead',
  // each screen shows few of these pictures
  lazy: [''],
  /** The ladies' lines come from a table that may be loaded after this bundle. */
  get sounds() {
    if (lines) return lines;
    const ladies = ladyLines();
    if (Object.keys(ladies).length) lines = { ...ladies, ...songs };
    return lines ?? songs;
  },
});
