import { DataCtrl } from '#game/data/DataCtrl';

/** What is left of a boost. */
export const timeText = (seconds: number) => (seconds > 0 ? DataCtrl.formatMinutesAndSeconds(seconds) : '');
