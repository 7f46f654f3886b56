/** Results that a fake host gives. */
export interface Answers {
  login: 'ok' | 'refused';
  /**
   * A number is an error code. `untold` closes without a result, `silent` never opens, `lost` never reports its end,
   * `hasty` ends before `show` resolves.
   */
  ad: 'watched' | 'closed' | 'untold' | 'silent' | 'lost' | 'hasty' | number;
  /** For hosts that ask for something else in place of the video. */
  strategy?: { shareValue?: number; rewardValue?: number };
  /** Shortcuts, shares, modal questions. */
  agrees: boolean;
  system: { appName: string; version: string; platform: string; [more: string]: unknown };
  launch: Record<string, unknown>;
  /** The switches that the back end sends. */
  switches: object | null;
}
export const DEFAULT_ANSWERS: Answers = {
  login: 'ok',
  ad: 'watched',
  agrees: true,
  system: { appName: 'Douyin', version: '30.0.0', platform: 'android', windowWidth: 400, windowHeight: 800 },
  launch: { scene: '0', query: {} },
  switches: null,
};
