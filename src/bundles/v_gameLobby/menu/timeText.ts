import { DataCtrl } from '#game/actions/DataCtrl';

/** The time that is left of a boost. */
export const timeText = (seconds: number) => (seconds > 0 ? DataCtrl.formatMinutesAndSeconds(seconds) : '');
