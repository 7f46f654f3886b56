import { app, type Node, type Point, stopTweens, tween } from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { fromPool } from '#game/common/fromPool';
import { Pool } from '#game/common/Pool';
import { POOLED, SOUNDS } from '../constants.ts';
import type { GameLobby } from '../GameLobby.ts';
import { REACH, WaterCenter } from './WaterCenter.ts';

const REST = { x: 250, y: -460 };
const RECOIL = { x: 30, y: -30 };
/** The tip of the barrel, seen from the gun. */
const TIP = { x: -170, y: 250 };
/** What can be washed of it. */
const CAR = { w: 420, h: 130 };
const APART = 0.1;
const FLIGHT = 0.27;
const SPLASH_TIME = 0.35;
const BUBBLES = 10;
const BUBBLES_END = 200;

const degrees = (x: number, y: number) => (Math.atan2(y, x) * 180) / Math.PI;

/** The water gun, its jets and what they leave on the car. */
export class WaterSpray {
  constructor(readonly lobby: GameLobby) {}

  /** The water needs a moment to get there: a ring and a rocking car answer the finger at once. */
  async touched(target: Point): Promise<void> {
    const { garage, foamGarage } = this.lobby;
    garage.shake(0.4);
    const ring = await fromPool(POOLED.ripple);
    if (!ring || this.lobby.cancelPromise) return;
    Object.assign(ring, { position: foamGarage.toLocal(target), scale: 0.35, opacity: 255 });
    foamGarage.addChild(ring);
    tween(ring)
      .to(0.28, { scale: 1.25, opacity: 0 }, 'sineOut')
      .call(() => Pool.put(POOLED.ripple, ring))
      .start();
  }

  /** Every tap washes the car: who taps beside it, or on a lady, hits its nearest part. */
  #onCar(touch: Point): Point {
    const { carGarage } = this.lobby;
    const { x, y } = carGarage.toLocal(touch);
    const held = (value: number, most: number) => Math.max(-most, Math.min(most, value));
    return carGarage.toWorld({ x: held(x, CAR.w / 2), y: held(y, CAR.h / 2) });
  }
  waterSpray(touch: Point): void {
    const target = this.#onCar(touch);
    const { waterGun: gun } = this.lobby;
    gun.angle = 90 + degrees(REST.x - target.x, REST.y - target.y);
    stopTweens(gun);
    gun.position = REST;
    tween(gun).by(0.2, RECOIL, 'backOut').to(0.15, REST, 'sineInOut').start();
    this.#aim(target);
    void this.#flash();
    const jets = this.lobby.wash.waterSprayingFre;
    for (let i = 0; i < jets; i++) this.#later(0.15 + APART * i, () => void this.#shoot(target, i === 0));
  }
  /** Timers of their own: the same call scheduled twice would be one. */
  #later(seconds: number, call: () => void): void {
    this.lobby.scheduleOnce(() => call(), seconds);
  }
  /** A jet flies along the muzzle's own upright. */
  #aim(target: Point): Point {
    const { waterGun: gun } = this.lobby;
    const muzzle = gun.child('muzzle')!;
    // jets move with the gun, which will have come back to rest when they hit
    const { x, y } = gun;
    gun.position = REST;
    const place = gun.toLocal(target);
    gun.setPosition(x, y);
    muzzle.angle = 90 + degrees(muzzle.x - place.x, muzzle.y - place.y);
    return place;
  }

  async #flash(): Promise<void> {
    const flash = await fromPool(POOLED.flash);
    const { waterGun: gun, cancelPromise } = this.lobby;
    if (!flash || cancelPromise) return;
    gun.addChild(flash);
    Object.assign(flash, { angle: 45, zIndex: 1, opacity: 255, position: TIP });
    tween(flash)
      .to(0.2, { opacity: 0 })
      .call(() => Pool.put(POOLED.flash, flash))
      .start();
  }

  async #shoot(target: Point, heard: boolean): Promise<void> {
    const { lobby } = this;
    const jet = await fromPool(POOLED.jet);
    if (!jet || lobby.cancelPromise) return;
    const { waterGun: gun } = lobby;
    const place = this.#aim(target);
    const muzzle = gun.child('muzzle')!;
    gun.addChild(jet);
    Object.assign(jet, { position: muzzle.position, angle: muzzle.angle, zIndex: 1, opacity: 255 });
    const water = jet.get(WaterCenter)!;
    water.startMove();
    // as fast as it takes to hit what was tapped, as far as the gun can do it
    water.setCurSpeed(WaterCenter.within((Math.hypot(place.x - muzzle.x, place.y - muzzle.y) - REACH) / FLIGHT));
    this.#later(FLIGHT, () => void this.#hit(jet, heard));
  }
  async #hit(jet: Node, heard: boolean): Promise<void> {
    const { lobby } = this;
    const drop = await fromPool(POOLED.drop);
    if (!drop || lobby.cancelPromise) return;
    const place = lobby.foamGarage.toLocal(jet.toWorld({ x: 0, y: REACH }));
    drop.position = place;
    lobby.sewageReservoirGarage.addChild(drop);
    this.#later(0.01, () => Pool.put(POOLED.jet, jet));
    lobby.garage.shake();
    if (heard) AudioManager.Instance.playSound('水花', SOUNDS);
    this.creBubble(place);
    this.#later(SPLASH_TIME, () => Pool.put(POOLED.drop, drop));
  }

  creBubble(place: Point): void {
    void this.#foam(place);
  }
  async #foam(place: Point): Promise<void> {
    const { lobby } = this;
    const foam = await fromPool(POOLED.foam);
    if (!foam || lobby.cancelPromise) return;
    foam.position = place;
    foam.opacity = 255;
    lobby.foamGarage.addChild(foam);
    for (let i = 0; i < BUBBLES; i++) this.#later(APART * i, () => void this.#bubble(place));
    tween(foam)
      .to(1, { opacity: 100 })
      .call(() => Pool.put(POOLED.foam, foam))
      .start();
  }
  async #bubble(place: Point): Promise<void> {
    const bubble = await fromPool(POOLED.bubble);
    const { cancelPromise, foamGarage } = this.lobby;
    if (!bubble || cancelPromise) return;
    const away = () => Math.floor(app.host.random() * 60 - 30);
    bubble.setPosition(place.x + away(), place.y + away());
    bubble.scale = 0.3 + 0.6 * app.host.random();
    foamGarage.addChild(bubble);
    tween(bubble)
      .to(0.5, { x: bubble.x + away() * 2, y: BUBBLES_END })
      .call(() => Pool.put(POOLED.bubble, bubble))
      .start();
  }
}
