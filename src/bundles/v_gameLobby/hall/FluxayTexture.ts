import { Component, LightSweep, warn } from '#engine';

const ROUND = 1.2;

/** The shine that sweeps over a clean car. */
export class FluxayTexture extends Component {
  _speed = 1;
  _time = 0;
  _startShow = false;
  _material: LightSweep | null = null;

  override onLoad(): void {
    this._material = this.node.tryGet(LightSweep);
  }
  showFluxay(): void {
    if (!this._material) return warn('Material not found');
    this._startShow = true;
    this._time = this._material.progress = 0;
  }
  hideFluxay(): void {
    this._startShow = false;
    this._time = 0;
    if (this._material) this._material.progress = 0;
  }

  override update(dt: number): void {
    if (!this._startShow || !this._material) return;
    if (this._time > ROUND) this._time = 0;
    this._material.progress = this._time;
    this._time += dt * this._speed;
  }
}
