import { AudioManager } from './AudioManager.ts';

/** Half tones over the first one; the sounds are those of the shared bundle. */
export const SCALE = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24, 26];
export const stepName = (place: number): string => `音阶${place + 1}`;

/** What a held button does again and again sounds a little higher each time. */
export class RisingSound {
  #steps = 0;

  restart(): void {
    this.#steps = 0;
  }
  climb(): void {
    const place = this.#steps++;
    const top = SCALE.length - 1;
    // the chime of the step before would drown it
    AudioManager.Instance.stopSoundByName('升级音效');
    void AudioManager.Instance.playCommunalSound(stepName(place < top ? place : top - (place % 3)));
  }
}
