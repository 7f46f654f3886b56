import { type Point, perRun } from '#engine';

export enum WorldTargetName {
  HudGold = 0,
  StallGold = 1,
  CxzGold = 2,
  UITopBarMoney = 3,
  RewardPos = 4,
  UIHallMoney = 5,
}

/** World positions of the cash displays, to which coins fly. */
export class WorldNodeMgr {
  static #instance = perRun(() => new WorldNodeMgr());
  static get Instance(): WorldNodeMgr {
    return WorldNodeMgr.#instance.get();
  }
  worldTarget = new Map<WorldTargetName, Point>();

  setWorldTargetPos(name: WorldTargetName, place: Point): void {
    this.worldTarget.set(name, place);
  }
  getWorldTargetPosByName(name: WorldTargetName): Point {
    return this.worldTarget.get(name) ?? { x: 0, y: 0 };
  }
}
