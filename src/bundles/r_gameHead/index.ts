import { bundle } from '#engine';
import { ladySounds } from '#game/sound/ladySounds';
import { ladyLines } from './ladyLines.ts';
import { songs } from './live/songs.ts';

const sounds = ladySounds((ladies) => ({ ...ladyLines(ladies), ...songs }));

export default bundle({
  name: 'r_gameHead',
  // each screen shows few of these pictures
  lazy: [''],
  get sounds() {
    return sounds();
  },
});
