import { app, Component, Particles, particles, type TouchEvent } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';

/** Seconds between sounds. */
const RASP = 0.11;

/** Foil crumbs and a scratching sound under the finger. */
export class FoilDust extends Component {
  quiet = false;
  /** Rubs begin on the paper beside the foil, too. */
  readonly touchReach = 60;
  readonly crumbs = particles('crumbs', {
    rate: 80,
    life: [0.35, 0.8],
    speed: [90, 380],
    gravity: -1100,
    size: [12, 27],
    spin: [-420, 420],
    trail: true,
    pictures: ['communal2/texture/confetti/1'],
    colors: [0xc3cadb, 0x8e99b5, 0xf4f6fb],
  });
  #lastSound = 0;

  override onEnable(): void {
    this.#stop();
    this.node.on('touch-start', this.#scratch, this);
    this.node.on('touch-move', this.#scratch, this);
    this.node.on('touch-end', this.#stop, this);
    this.node.on('touch-cancel', this.#stop, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
  }
  #scratch({ location }: TouchEvent): void {
    this.crumbs.position = this.crumbs.parent!.toLocal(location);
    this.crumbs.get(Particles).emitting = true;
    if (this.quiet || app.since(this.#lastSound) < RASP) return;
    this.#lastSound = app.host.now();
    AudioManager.Instance.playSound('刮擦', 'bundle/s_guaguale/audio/');
  }
  #stop(): void {
    this.crumbs.get(Particles).emitting = false;
  }
}
