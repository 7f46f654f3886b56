import { AudioManager } from './AudioManager.ts';

/** Semitones above G: a pentatonic scale, which fits all music of the car wash. The sounds are in `communal2`. */
export const SCALE = [0, 2, 5, 7, 9, 12, 14, 17, 19, 21, 24, 26];
export const stepName = (place: number): string => `音阶${place + 1}`;

/** Steps by which the sound falls from the top before it rises again. */
const WAVE = 5;

/** Sound for the repeats of a held button: each one is a step higher. */
export class RisingSound {
  #steps = 0;

  restart(): void {
    this.#steps = 0;
  }
  climb(): void {
    const place = this.#steps++;
    const top = SCALE.length - 1;
    const past = Math.max(0, place - top) % (2 * WAVE);
    // the upgrade chime would drown the step
    AudioManager.Instance.stopSoundByName('升级音效');
    void AudioManager.Instance.playCommunalSound(stepName(Math.min(place, top) - Math.min(past, 2 * WAVE - past)));
  }
}
