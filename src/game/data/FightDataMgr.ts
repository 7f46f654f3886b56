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
  override init(): void {
    super.init();
    this.data.challengeLevel = Math.max(1, Math.floor(this.data.challengeLevel));
  }

  get ChallengeLevel(): number {
    return this.data.challengeLevel;
  }
  set ChallengeLevel(level: number) {
    this.store('challengeLevel', level);
  }
}
