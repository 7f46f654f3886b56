import { type Node, type Point, stopTweens, tween } from '#engine';
import { random, randomInt } from '#game/common/chance';
import { fromPool, Pool } from '#game/common/Pool';
import { POOLED } from '../constants.ts';
import type { Lobby } from '../GameLobby.ts';
import { WATER } from './CarWash.ts';
import type { Garage } from './Garage.ts';
import { FLIGHT, REACH, WaterCenter } from './WaterCenter.ts';

const REST = { x: 250, y: -460 };
const RECOIL = { x: 30, y: -30 };
/** The tip of the barrel, relative to the gun. */
const TIP = { x: -170, y: 250 };
const APART = 0.1;
const SPLASH_TIME = 0.35;
const BUBBLES = 10;
/** A tap's further jets are smaller and land near the first one. */
const THICK = 48;
const THIN = 0.55;
const BESIDE = 45;
const BUBBLES_END = 200;

const degrees = (x: number, y: number) => (Math.atan2(y, x) * 180) / Math.PI;

/** The water gun, its jets and what they leave on the car. */
export class WaterSpray {
  constructor(
    readonly lobby: Lobby<'waterGun' | 'foamGarage' | 'sewageReservoirGarage' | 'playInHall'>,
    readonly garage: Garage,
  ) {}

  /** Ring and rocking car react at once; the water needs a moment. */
  async touched(target: Point): Promise<void> {
    const { foamGarage } = this.lobby;
    this.garage.shake(0.4);
    const ring = await fromPool(POOLED.ripple, this.lobby);
    if (!ring) return;
    ring.set({ position: foamGarage.toLocal(target), scale: 0.35, opacity: 255 });
    foamGarage.addChild(ring);
    tween(ring)
      .to(0.28, { scale: 1.25, opacity: 0 }, 'sineOut')
      .call(() => Pool.put(POOLED.ripple, ring))
      .start();
  }

  waterSpray(touch: Point, jets: number): void {
    const target = this.garage.targetOf(touch);
    const { waterGun: gun } = this.lobby;
    gun.angle = 90 + degrees(REST.x - target.x, REST.y - target.y);
    stopTweens(gun);
    gun.position = REST;
    tween(gun).by(0.2, RECOIL, 'backOut').to(0.15, REST, 'sineInOut').start();
    void this.#flash();
    for (let i = 0; i < jets; i++) this.lobby.after(WATER - FLIGHT + APART * i, () => void this.#shoot(target, i));
  }
  async #flash(): Promise<void> {
    const flash = await fromPool(POOLED.flash, this.lobby);
    if (!flash) return;
    this.lobby.waterGun.addChild(flash);
    flash.set({ angle: 45, zIndex: 1, opacity: 255, position: TIP });
    tween(flash)
      .to(0.2, { opacity: 0 })
      .call(() => Pool.put(POOLED.flash, flash))
      .start();
  }

  async #shoot(target: Point, number: number): Promise<void> {
    const { waterGun: gun } = this.lobby;
    const jet = await fromPool(POOLED.jet, this.lobby);
    if (!jet) return;
    // not a child of the gun, which may turn while the water flies
    const air = gun.parent!.child('air');
    const from = gun.child('muzzle').placeUnder(air);
    const to = air.toLocal(target);
    if (number) [to.x, to.y] = [to.x + random(-BESIDE, BESIDE), to.y + random(-BESIDE, BESIDE)];
    const [x, y] = [from.x - to.x, from.y - to.y];
    air.addChild(jet);
    jet.set({ position: from, angle: 90 + degrees(x, y), opacity: 255 });
    const water = jet.get(WaterCenter);
    water.startMove();
    water.stream.width = number ? THICK * THIN : THICK;
    // fast enough to arrive in time
    water.setCurSpeed((Math.hypot(x, y) - REACH) / FLIGHT);
    this.lobby.after(FLIGHT, () => void this.#hit(jet, number === 0));
  }
  async #hit(jet: Node, first: boolean): Promise<void> {
    const { lobby } = this;
    const drop = await fromPool(POOLED.drop, lobby);
    if (!drop) return;
    const place = lobby.foamGarage.toLocal(jet.toWorld({ x: 0, y: REACH }));
    drop.position = place;
    drop.scale = first ? 1 : THIN;
    lobby.sewageReservoirGarage.addChild(drop);
    this.lobby.after(0.01, () => Pool.put(POOLED.jet, jet));
    this.garage.shake();
    if (first) lobby.playInHall('水花');
    this.creBubble(place);
    this.lobby.after(SPLASH_TIME, () => Pool.put(POOLED.drop, drop));
  }

  /** Leaves foam on the car, while there is mud to wash off. */
  creBubble(place: Point): void {
    if (this.garage.canBeWashed) void this.#foam(place);
  }
  /** Leaves foam on the mud that is nearest to a place in the world. */
  soap(from: Point): void {
    this.creBubble(this.lobby.foamGarage.toLocal(this.garage.targetOf(from)));
  }
  async #foam(place: Point): Promise<void> {
    const { lobby } = this;
    const foam = await fromPool(POOLED.foam, lobby);
    if (!foam) return;
    foam.set({ position: place, opacity: 255 });
    lobby.foamGarage.addChild(foam);
    for (let i = 0; i < BUBBLES; i++) this.lobby.after(APART * i, () => void this.#bubble(place));
    tween(foam)
      .to(1, { opacity: 100 })
      .call(() => Pool.put(POOLED.foam, foam))
      .start();
  }
  async #bubble(place: Point): Promise<void> {
    const { foamGarage } = this.lobby;
    const bubble = await fromPool(POOLED.bubble, this.lobby);
    if (!bubble) return;
    const away = () => randomInt(-30, 29);
    bubble.setPosition(place.x + away(), place.y + away());
    bubble.scale = random(0.3, 0.9);
    foamGarage.addChild(bubble);
    tween(bubble)
      .to(0.5, { y: BUBBLES_END })
      .call(() => Pool.put(POOLED.bubble, bubble))
      .start();
  }
}
