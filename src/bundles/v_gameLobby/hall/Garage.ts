import { assets, clamp, type Node, Particles, type Point, Sprite, stopTweens, tween } from '#engine';
import { randomInt } from '#game/common/chance';
import { fromPool, Pool } from '#game/common/Pool';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Appellation } from '#game/tables/rows';
import { BUNDLE, POOLED } from '../constants.ts';
import type { Lobby } from '../GameLobby.ts';
import { CarWash, CLUMPS, WATER } from './CarWash.ts';
import { FluxayTexture } from './FluxayTexture.ts';

const SHINE_TIME = 1.3;
const LEAVE_TIME = 0.68;
const SMALL = 0.2;
const FULL = 0.8;
/** Size of a leaving car. */
const NEAR = 1.5;
const EXIT = { x: 1050, y: -900 };
/** Where water can hit, relative to the car's place: left, right, lowest, highest. */
const CAR = [-210, 210, -65, 65];
const FLOOR = [-230, 230, -150, -90];
/** How the names of a model's pictures end, one for each paint. */
const PAINTS = ['', '-2', '-3'];
/** Seconds that a new model's picture may take. Then the last car comes once more. */
const PATIENCE = 1;
/** In the table: this title brings nothing new. */
const NONE = '0';

/** The cars: dirty ones come, get clean and drive off. Their looks and the gun's follow the player's title. */
export class Garage {
  washingCar: Node | null = null;
  /** Washes of the current car. */
  washCount = 0;
  /** The cars are changing: taps don't wash. */
  afterWashing = false;
  /** Two cars in a row differ in paint. The first one is preloaded. */
  #paint: number | null = null;
  /** The latest car whose picture is there. */
  #picture: string | null = null;
  /** Water that leaves the gun now will hit a car. */
  #carStands = false;
  /** Number of the current change of cars. Older changes stop when they see a newer number. */
  #round = 0;

  constructor(readonly lobby: Lobby<'carGarage' | 'carShowPos' | 'waterGun' | 'washHall' | 'playInHall'>) {}

  /** Where a tap's water goes: the nearest mud, else clean paint, or the floor without a car. */
  targetOf(touch: Point): Point {
    const { carGarage } = this.lobby;
    const { x, y } = carGarage.toLocal(touch);
    const [left, right, low, high] = this.#carStands ? CAR : FLOOR;
    const place = carGarage.toWorld({ x: clamp(x, left, right), y: clamp(y, low, high) });
    return this.canBeWashed ? this.washingCar!.get(CarWash).takeNearest(this.washCount, place) : place;
  }
  get canBeWashed(): boolean {
    return !!this.washingCar && !this.afterWashing;
  }

  /** Counts a wash. After the last one the car is clean, and the next one comes. */
  async syncCarWashState(): Promise<void> {
    const { lobby, washingCar: car } = this;
    if (!car) return;
    car.get(CarWash).setCarBlotHide(this.washCount);
    this.washCount++;
    if (this.washCount < CLUMPS) return;
    this.afterWashing = true;
    this.washCount = 0;
    const round = ++this.#round;
    const isOver = () => round !== this.#round;
    await lobby.wait(WATER);
    if (isOver()) return;
    this.#shine(car);
    await lobby.wait(SHINE_TIME - 2 * WATER);
    if (isOver()) return;
    // water that starts now finds no car
    this.#carStands = false;
    await lobby.wait(WATER);
    if (isOver()) return;
    this.recycleCarWash();
    await lobby.wait(LEAVE_TIME);
    if (!isOver()) await this.#change();
  }
  #shine(car: Node): void {
    const { carGarage, washHall } = this.lobby;
    car.get(FluxayTexture).showFluxay();
    washHall.emit('cheer', SHINE_TIME);
    carGarage.parent!.child('sparkles').get(Particles).restart();
    this.lobby.playInHall('闪亮');
    this.shake(2.5);
  }

  recycleCarWash(): void {
    const car = this.lobby.carGarage.children[0];
    if (!car) return;
    this.lobby.playInHall('开走');
    stopTweens(car);
    tween(car)
      .by(0.1, { x: -20, y: 20 })
      .call(() => {
        car.scaleX = -Math.abs(car.scaleX); // bonnet first
      })
      .by(0.1, { x: 20, y: -20 })
      .call(() => this.#dust())
      .to(0.5, { ...EXIT, scaleX: -NEAR, scaleY: NEAR }, 'sineOut')
      .call(() => this.#putAway(car))
      .start();
  }
  #dust(): void {
    this.lobby.carGarage.parent!.child('dust').get(Particles).restart();
  }
  #putAway(car: Node): void {
    stopTweens(car);
    car.get(FluxayTexture).hideFluxay();
    Pool.put(POOLED.car, car);
  }

  async creCarWash(picture: string | null): Promise<void> {
    const { lobby } = this;
    const round = ++this.#round;
    const car = await fromPool(POOLED.car, lobby);
    if (!car) return;
    if (round !== this.#round) return Pool.put(POOLED.car, car);
    const { carGarage: garage, carShowPos } = lobby;
    garage.addChild(car);
    if (garage.children.length > 1) this.#putAway(garage.children[0]);
    car.get(CarWash).setCarSkin(picture);
    car.get(CarWash).setCarBlotShow();
    car.scale = SMALL;
    car.position = carShowPos.placeUnder(garage);
    this.washingCar = car;
    this.#carStands = true;
    lobby.playInHall('冒出');
    tween(car)
      .to(0.3, { x: 0, y: 0, scale: FULL }, 'backOut')
      .call(() => {
        this.afterWashing = false;
        this.#dust();
        this.shake(2.5);
        // loaded now, in case the network fails later
        void assets.preload(...this.#pictures());
      })
      .start();
  }
  /** A tap that hits makes the car rock on its wheels. */
  shake(strength = 1): void {
    const { carGarage } = this.lobby;
    stopTweens(carGarage);
    carGarage.scaleX = 1 + 0.02 * strength;
    carGarage.scaleY = 1 - 0.03 * strength;
    tween(carGarage).to(0.25, { scaleX: 1, scaleY: 1 }, 'backOut').start();
  }

  /** When the player returns, a car that was left in the wrong place is replaced. */
  async tidy(): Promise<void> {
    const car = this.lobby.carGarage.children[0];
    if (!car || (car.x && car.y)) await this.#change();
  }
  /** New title, new gun; the car in the hall stays as it is. */
  async syncCarGunState(): Promise<void> {
    const { waterGun, carGarage } = this.lobby;
    const gun = this.findEffectiveGunInfo(PlayerDataMgr.Instance.getPlayerLv());
    waterGun.angle = -10;
    if (gun) waterGun.getBelow(Sprite).picture = `${BUNDLE}/texture/washcar/squirtgun/${gun.tool}`;
    if (!carGarage.children.length) await this.#change();
  }
  async #change(): Promise<void> {
    const round = ++this.#round;
    const picture = await this.getCarSpriteFrame();
    if (!this.lobby.isValid || round !== this.#round) return;
    await this.creCarWash(picture);
  }

  /** A car of the player's level in a new paint. If its picture doesn't load in time, the last one is used again. */
  async getCarSpriteFrame(): Promise<string | null> {
    const pictures = this.#pictures();
    if (!pictures.length) return null;
    const { length } = PAINTS;
    this.#paint = this.#paint === null ? 0 : (this.#paint + randomInt(1, length - 1)) % length;
    const picture = pictures[this.#paint];
    const coming = assets.preload(picture).then(() => {
      this.#picture = picture;
    });
    await (this.#picture ? Promise.race([coming, this.lobby.wait(PATIENCE)]) : coming);
    return this.#picture;
  }
  /** The car for the player's level, in each paint. */
  #pictures(): string[] {
    const entry = this.findEffectiveCarInfo(PlayerDataMgr.Instance.getPlayerLv());
    return entry ? PAINTS.map((paint) => `${BUNDLE}/texture/washcar/car/${entry.car}${paint}`) : [];
  }
  findEffectiveCarInfo(level: number): Appellation | null {
    return this.#entryWith('car', level);
  }
  findEffectiveGunInfo(level: number): Appellation | null {
    return this.#entryWith('tool', level);
  }
  /** The title of that level, or the nearest one below it that brings a picture. */
  #entryWith(column: 'car' | 'tool', level: number): Appellation | null {
    for (let at = level; at >= 0; at--) {
      const entry = ConfigMgr.Instance.getAppellationInfoByPlayerLv(at);
      if (entry && entry[column] !== NONE) return entry;
    }
    return null;
  }
}
