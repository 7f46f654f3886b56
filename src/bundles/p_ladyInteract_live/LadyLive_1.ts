import { assets, Component, type Skeleton } from '#engine';
import { PanelDef } from '#game/PanelDef';
import type { Lady } from '#game/tables/rows';
import type { LadyBg } from '#game/widgets/LadyBg';

const HOME = 'Interact_1';
/** Backgrounds that some gifts bring. */
const PLACES: Record<number, string> = { 4: 'live_1_4', 5: 'live_1_5', 6: 'live_1_6_1' };
const OTHER_LIGHT = 'live_1_6_2';
const TWIRL = 3;
const CARNIVAL = 6;

/** The first lady's stage. */
export class LadyLive_1 extends Component {
  ladyBg!: LadyBg;
  skeleton!: Skeleton;
  /** Her usual figure. Those of her shows have no moods. */
  #usual = '';
  #asked = '';
  #mood = 'idle';

  setLiveData({ homeSpine }: Lady): void {
    this.#usual = PanelDef.R_HomeSpine + homeSpine;
    this.showLadyDef();
  }
  showLadyDef(): void {
    void this.#appear(this.#usual, HOME, () => this.skeleton.play(this.#mood));
  }
  /** Her mood between songs: she talks or is happy. */
  act(mood: string): void {
    this.#mood = mood;
    if (this.skeleton.figure === this.#usual && this.skeleton.current !== mood) this.skeleton.play(mood);
  }
  showLady(gift: number): void {
    const place = PLACES[gift] ?? HOME;
    void this.#appear(`r_gameHead/liveBroadcast/1/spine/show${gift}`, place, () => {
      const { skeleton, ladyBg } = this;
      if (gift === TWIRL) {
        skeleton.play('go', false);
        skeleton.queue('idle', false);
        return;
      }
      const act = skeleton.play('idle');
      if (gift !== CARNIVAL) return;
      act.on('attack1', () => void ladyBg.setBgData(OTHER_LIGHT));
      act.on('attack2', () => void ladyBg.setBgData(place));
    });
  }
  /** Only the figure asked for last appears. */
  async #appear(path: string, place: string, act: () => void): Promise<void> {
    this.#asked = path;
    await assets.preload(path, `r_gameHead/ladyBg/${place}`);
    if (!this.isValid || this.#asked !== path || !assets.figure(path)) return;
    this.skeleton.figure = path;
    this.skeleton.setSlot('shadow', 0);
    void this.ladyBg.setBgData(place);
    act();
  }
}
