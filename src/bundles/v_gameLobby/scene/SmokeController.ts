import type { Particles } from '#engine';
import { BaseUIView } from '#game/panels/BaseUIView';

/** A puff of smoke at each tap. */
export class SmokeController extends BaseUIView {
  smokeParticle!: Particles;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', this.showSmoke, this);
    this.node.on('touch-end', this.showSmoke, this);
  }
  showSmoke(): void {
    this.smokeParticle.restart();
  }
}
