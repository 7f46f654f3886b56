/** Which panels the story still holds back; it has no such chapter yet. */
export class MainPlotData {
  static getShieldPlotPanelList(): string[] {
    return [];
  }
  /** The task that opens a panel, -1 when none does. */
  static getCurTaskIdByUiName(_path: string): number {
    return -1;
  }
}
