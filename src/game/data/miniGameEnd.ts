// What a mini-game and the popup at its end tell each other.
export enum eMiniGameEndType {
  ZhengJiuRuYan = 0,
  TianJiangShuiQiang = 1,
}
export interface MiniGameEndStats {
  /** Seconds survived. */
  time: number;
  kill: number;
  /** Percent. */
  progress: number;
  /** Entered directly at the start of the game; playing again costs a video then. */
  isNew: boolean;
}
export type MiniGameEndAnswer = 'back' | 'restart' | 'nextChallenge';
