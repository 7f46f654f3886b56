/** How a fake host answers what the game asks of it. */
export interface Answers {
  login: 'ok' | 'refused';
  /**
   * A number is an error code; `untold` closes without a word, `silent` never comes, `lost` never tells that it ended,
   * `hasty` is over before its showing is told.
   */
  ad: 'watched' | 'closed' | 'untold' | 'silent' | 'lost' | 'hasty' | number;
  /** What the host wants in place of the video. */
  strategy?: { shareValue?: number; rewardValue?: number };
  /** Shortcuts, shares, modal questions. */
  agrees: boolean;
  system: { appName: string; version: string; platform: string; [more: string]: unknown };
  launch: Record<string, unknown>;
  /** The switches that the back end sends. */
  switches: object | null;
}
export const AGREEABLE: Answers = {
  login: 'ok',
  ad: 'watched',
  agrees: true,
  system: { appName: 'Douyin', version: '30.0.0', platform: 'android', windowWidth: 400, windowHeight: 800 },
  launch: { scene: '0', query: {} },
  switches: null,
};
