import { AudioManager } from './AudioManager.ts';

/** Half tones over g: the five tones that fit all music of the hall. The sounds are those of the shared bundle. */
export const SCALE = [0, 2, 5, 7, 9, 12, 14, 17, 19, 21, 24, 26];
export const stepName = (place: number): string => `音阶${place + 1}`;

/** So many steps it goes down from the top, and up again. */
const WAVE = 5;

/** What a held button does again and again sounds a little higher each time. */
export class RisingSound {
  #steps = 0;

  restart(): void {
    this.#steps = 0;
  }
  climb(): void {
    const place = this.#steps++;
    const top = SCALE.length - 1;
    const past = Math.max(0, place - top) % (2 * WAVE);
    // the chime of the step before would drown it
    AudioManager.Instance.stopSoundByName('升级音效');
    void AudioManager.Instance.playCommunalSound(stepName(Math.min(place, top) - Math.min(past, 2 * WAVE - past)));
  }
}
