import { DataManagerBase, managerOf } from './DataManagerBase.ts';

export class FightData {
  challengeLevel = 1;
}

export class FightDataMgr extends DataManagerBase<FightData> {
  static get Instance(): FightDataMgr {
    return managerOf(FightDataMgr);
  }
  constructor() {
    super(FightData);
  }

  get ChallengeLevel(): number {
    return this.data.challengeLevel;
  }
  set ChallengeLevel(level: number) {
    this.store('challengeLevel', level);
  }
}
