import { app, ClipPlayer, isInPolygon, type Node, node, type Point, tween, warn } from '#engine';
import { PolygonCollider } from '#engine/physics';
import { random } from '#game/common/chance';
import { AudioManager } from '#game/sound/AudioManager';
import { eCarType, eFailType, SOUNDS } from './cards.ts';
import type { Flyers } from './MiniGameJSGGW.ts';

export type CarNumber = 1 | 2 | 3 | 4 | 5 | 6;
/** Cars whose drivers take revenge, and those who open a window first. */
export type RevengeCar = 2 | 3 | 4 | 5;
export type WindowCar = 4 | 5;
const takesRevenge = (car: CarNumber): car is RevengeCar => car >= 2 && car <= 5;
const BANANA = (eCarType.Bicycle + 1) as 6;
const CARS: readonly CarNumber[] = [1, 2, 3, 4, 5, 6];

/** Where flyers can stick on a car, in its own space. */
interface CarPolygons {
  outlines: Point[][];
  isFailZone: boolean;
  failType: eFailType | null;
}
const FAIL_TYPES: Record<CarNumber, eFailType | null> = {
  1: null,
  2: eFailType.palm,
  3: eFailType.palm,
  4: eFailType.spit,
  5: eFailType.boom,
  6: null,
};

const ON_ROAD = 2;
const RETRIES = 10;
/** Pixels a second: the first pass of each car, and the banana's every pass. */
const FIRST_PASS = 200;
const BANANA_SPEED = 1000;
/** Seconds until a car that has left waits on its side again. */
const RETURN = 0.3;
/** Where an angry driver races to, beyond the left edge. */
const GONE = -1000;

/** The cars: their turns, speeds and open windows. */
export class Traffic {
  movingCarList: CarNumber[] = [];
  polygons: CarPolygons[] = [];

  /** Speed of the current pass; 0: chosen at random when it is needed. */
  epicycleSpeedCar1 = FIRST_PASS;
  epicycleSpeedCar2 = FIRST_PASS;
  epicycleSpeedCar3 = FIRST_PASS;
  epicycleSpeedCar4 = FIRST_PASS;
  epicycleSpeedCar5 = FIRST_PASS;
  epicycleSpeedCar6 = FIRST_PASS;
  /** The driver can take revenge now. */
  openCar2Skill = false;
  openCar3Skill = false;
  openCar4Skill = false;
  openCar5Skill = false;
  /** The driver takes revenge; the car stands. */
  triggerFailSkillsCar2 = false;
  triggerFailSkillsCar3 = false;
  triggerFailSkillsCar4 = false;
  triggerFailSkillsCar5 = false;
  car4DeltaTime = 0;
  car5DeltaTime = 0;
  car4WindowOpening = false;
  car5WindowOpening = false;
  updateInterval = 12;
  offset = 150;
  #sentOff = new Set<CarNumber>();

  constructor(readonly view: Flyers<'carGarage'>) {}

  get #road(): number {
    return Math.min(app.visibleWidth, 1000);
  }
  car(number: CarNumber): Node {
    return this.view.carGarage.child(`car${number}`);
  }

  // ------------------------------------------------------------ coming and going

  initCarPos(): void {
    for (const number of CARS) {
      const car = this.car(number);
      const distance = (this.#road + car.width) / 2 + this.offset;
      car.x = number === BANANA ? -distance : distance;
    }
  }
  addCarToMovingList(): void {
    if (this.movingCarList.length >= ON_ROAD) return;
    const number = this.getSelectedCar();
    if (!number) return;
    this.movingCarList.push(number);
    // a car may be chosen before it is back on the side where it starts: then it only drives on, unseen and unheard
    const isBanana = number === BANANA;
    const isOnLeft = this.car(number).x < 0;
    if (isBanana === isOnLeft) AudioManager.Instance.playSound(isBanana ? '香蕉车' : '车经过', SOUNDS);
  }
  getSelectedCar(): CarNumber | null {
    const isFree = (car: CarNumber) => !this.movingCarList.includes(car);
    for (let tries = 0; tries <= RETRIES; tries++) {
      const rolled = Math.floor(10 * random());
      const car = CARS[rolled < 3 ? rolled : 3 + Math.floor(3 * random())];
      if (isFree(car)) return car;
    }
    return CARS.find(isFree) ?? null;
  }
  getCarSpeed(car: CarNumber): number {
    if (car === BANANA) return BANANA_SPEED;
    const slow = car === 1 || car === 5;
    this[`epicycleSpeedCar${car}`] ||= Math.floor(slow ? 100 * random() + 200 : 200 * random() + 300);
    return this[`epicycleSpeedCar${car}`];
  }
  resetCarSpeed(car: CarNumber): void {
    this[`epicycleSpeedCar${car}`] = 0;
  }

  update(dt: number): void {
    for (const number of [...this.movingCarList]) if (!this.#sentOff.has(number)) this.#drive(number, dt);
    this.#turnWindow(4, dt);
    this.#turnWindow(5, dt);
  }
  #drive(number: CarNumber, dt: number): void {
    const car = this.car(number);
    const road = this.#road;
    const width = car.width;
    if (number === BANANA) {
      car.x += dt * this.getCarSpeed(number);
      if (car.x > road + width) this.#leave(number, -(road + width) - this.offset);
      return;
    }
    if (!takesRevenge(number) || !this[`triggerFailSkillsCar${number}`]) car.x -= dt * this.getCarSpeed(number);
    if (takesRevenge(number))
      this[`openCar${number}Skill`] = car.x >= -(road / 2 + width / 4) && car.x <= road / 2 - width / 4;
    if (car.x < -(road + width) / 2) this.#leave(number, (road + width) / 2 + this.offset);
  }
  #leave(number: CarNumber, waitingPlace: number): void {
    const car = this.car(number);
    this.#takeOffRoad(number);
    tween(car)
      .delay(RETURN)
      .call(() => {
        if (!this.movingCarList.includes(number)) car.x = waitingPlace;
      })
      .start();
  }
  #takeOffRoad(number: CarNumber): void {
    this.resetCarSpeed(number);
    this.movingCarList = this.movingCarList.filter((other) => other !== number);
    this.addCarToMovingList();
  }

  /** The car races off the screen, loses its flyers, and waits for its next turn. */
  sendOff(number: RevengeCar): void {
    const car = this.car(number);
    // flyers that still reach the car don't anger its driver again
    this[`openCar${number}Skill`] = false;
    this.#sentOff.add(number);
    tween(car)
      .to(0.2, { x: GONE }, 'backOut')
      .call(() => {
        this.#sentOff.delete(number);
        car.child('carBox').destroyChildren();
        this.#takeOffRoad(number);
      })
      .start();
  }

  // ------------------------------------------------------------ windows

  #turnWindow(car: WindowCar, dt: number): void {
    this[`car${car}DeltaTime`] += dt;
    if (this[`car${car}DeltaTime`] < this.updateInterval) return;
    this[`car${car}DeltaTime`] = 0;
    if (car === 4) this.syncCar4WindowState();
    else this.syncCar5WindowState();
  }
  syncCar4WindowState(): void {
    this.car4WindowOpening = !this.car4WindowOpening;
    this.#window(4).play(this.car4WindowOpening ? 'car4Window' : 'car4Window2');
  }
  syncCar5WindowState(): void {
    this.car5WindowOpening = !this.car5WindowOpening;
    this.#window(5).play(this.car5WindowOpening ? 'car5Window' : 'car5Window2');
  }
  #window(car: WindowCar): ClipPlayer {
    return this.car(car).child('window').get(ClipPlayer);
  }

  // ------------------------------------------------------------ where flyers stick

  getPolygons(): void {
    for (const number of CARS) {
      const shapes = this.car(number).getAll(PolygonCollider);
      const outlines = shapes.map(({ points }) => points);
      const failType = FAIL_TYPES[number];
      if (outlines.length === 1 || outlines.length === 2)
        this.polygons.push({ outlines, isFailZone: failType !== null, failType });
    }
  }
  /** A point that drives along with a car on the road. */
  getRandomPoint(): Node | null {
    const number = this.movingCarList[Math.floor(this.movingCarList.length * random())];
    if (!number) return null;
    const polygons = this.polygons[number - 1];
    if (!polygons) {
      warn('error: 获取多边形位置目标失败');
      return null;
    }
    const { outlines } = polygons;
    const outline = outlines.length === 2 && Math.floor(10 * random()) > 5 ? outlines[1] : outlines[0];
    return this.car(number)
      .child('carBox')
      .addChild(node('FollowPoint', this.getRandomPointInPolygon(outline)));
  }
  getRandomPointInPolygon(outline: readonly Point[]): Point {
    const xs = outline.map(({ x }) => x);
    const ys = outline.map(({ y }) => y);
    const left = Math.min(...xs);
    const bottom = Math.min(...ys);
    const [width, height] = [Math.max(...xs) - left, Math.max(...ys) - bottom];
    for (;;) {
      const point = { x: left + width * random(), y: bottom + height * random() };
      if (isInPolygon(point, outline)) return point;
    }
  }
  /** The first car, in the garage's order, that has the point on it. */
  findCarAndPolygonIndex(place: Point): { car: CarNumber; polygonIndex: number } | null {
    for (const [index, { outlines }] of this.polygons.entries()) {
      const car = (index + 1) as CarNumber;
      const point = this.car(car).toLocal(place);
      const polygonIndex = outlines.findIndex((outline) => isInPolygon(point, outline));
      if (polygonIndex >= 0) return { car, polygonIndex };
    }
    return null;
  }
}
