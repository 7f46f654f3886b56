import { app, Button, tween } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { ComBreathe } from '#game/motion/ComBreathe';
import { AudioManager } from '#game/sound/AudioManager';
import { ChangeMaterial } from '#game/widgets/ChangeMaterial';
import { SOUNDS } from './cards.ts';
import type { Flyers } from './MiniGameJSGGW.ts';

const CARDS = 50;
const PACE = 0.2;
const CHANT = '秀念';

/** The flyer storm: the dancer becomes a hero and throws fifty flyers, and no driver takes revenge. */
export class Ultimate {
  playingUltimate = false;

  constructor(
    readonly view: Flyers<
      | 'ultimateBtn'
      | 'ultimateAnn'
      | 'ultimateSpine'
      | 'ultimateCards'
      | 'dageNode'
      | 'dageSoul'
      | 'flyCar'
      | 'hint'
      | 'fling'
    >,
  ) {}

  useUltimate(): void {
    const { view } = this;
    if (this.playingUltimate) return;
    askForVideo('video_minigame_card_ultimate', () => {
      if (view.cancelPromises) return false;
      void this.#play();
    });
  }
  syncUltimateBtnState(ready: boolean): void {
    const { ultimateBtn } = this.view;
    ultimateBtn.get(Button).interactable = ready;
    ultimateBtn.get(ChangeMaterial).setItemSprite(ready ? 0 : 1);
    const breath = ultimateBtn.get(ComBreathe);
    if (ready) breath.startBreath();
    else breath.stopBreath();
  }

  async #play(): Promise<void> {
    const { view } = this;
    this.playingUltimate = true;
    view.dageNode.active = view.hint.active = false;
    this.syncUltimateBtnState(false);
    if (await this.#showBanner()) return;
    if (await this.#enterHero()) return;
    this.ultimatePlayingCards();
    if (await view.closedAfter(CARDS * PACE)) return;
    if (await this.#leaveHero()) return;
    this.playingUltimate = false;
    view.dageNode.active = true;
    this.syncUltimateBtnState(true);
  }

  // Each step tells whether the scene was closed meanwhile.

  async #showBanner(): Promise<boolean> {
    const { view } = this;
    const { ultimateAnn } = view;
    ultimateAnn.set({ active: true, x: 1500, scale: Math.min(1, app.visibleWidth / 1010) });
    AudioManager.Instance.playSound('横幅', SOUNDS);
    tween(ultimateAnn).to(0.5, { x: 0 }, 'backOut').delay(1).to(0.5, { x: -1500 }, 'backOut').start();
    if (await view.closedAfter(2)) return true;
    ultimateAnn.active = false;
    return false;
  }
  async #enterHero(): Promise<boolean> {
    const { view } = this;
    const hero = view.ultimateSpine;
    hero.node.active = true;
    hero.speed = 1;
    hero.play('fan', false);
    if (await view.closedAfter(0.43)) return true;
    view.ultimateCards.set({ active: true, opacity: 255 });
    hero.play('faka');
    AudioManager.Instance.playSound(CHANT, SOUNDS, undefined, true);
    return false;
  }
  ultimatePlayingCards(): void {
    const { view } = this;
    // one timer for each flyer: with a repeated one the delays of late frames would add up
    for (let i = 0; i < CARDS; i++)
      view.after(PACE * i, () => void view.fling(view.ultimateCards, { angle: 180, scale: 3 }));
  }
  async #leaveHero(): Promise<boolean> {
    const { view } = this;
    const { dageSoul, flyCar, ultimateCards, ultimateSpine: hero } = view;
    this.stopChant();
    hero.speed = -1;
    hero.play('fan', false);
    tween(ultimateCards).to(0.4, { opacity: 0 }).start();
    flyCar.set({ active: true, x: 1000 });
    tween(flyCar).to(0.5, { x: -1000 }).start();
    if (await view.closedAfter(0.5)) return true;
    flyCar.active = false;
    dageSoul.set({ active: true, y: 200, opacity: 255 });
    tween(dageSoul)
      .to(1.5, { y: 800, opacity: 0 })
      .call(() => (dageSoul.active = false))
      .start();
    tween(hero.node).to(0.3, { x: -200, y: 200, angle: 1080 }).to(0.3, { x: -500, y: 500, angle: 2160 }).start();
    if (await view.closedAfter(0.6)) return true;
    hero.node.set({ active: false, x: 0, y: 0, angle: 0 });
    ultimateCards.active = false;
    return false;
  }
  stopChant(): void {
    AudioManager.Instance.stopSoundByName(CHANT);
  }

  // ------------------------------------------------------------ no screen uses these at present

  get usingUltimate(): boolean {
    return this.playingUltimate;
  }
}
