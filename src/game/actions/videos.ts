import { pace, perRun } from '#engine';
import { StorageData } from '../data/StorageData.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { DataCtrl } from './DataCtrl.ts';

const OWED = 'KOWLvideosOwed';

/** Gives the reward; returns `false` if that isn't possible now. */
type Reward = () => void | false;

const owed = () => StorageData.getLocalItem<string[]>(OWED, []);
const owe = (key: string) => StorageData.setLocalItem(OWED, [...owed(), key]);

/** `is`: a video was requested and hasn't ended. */
const pending = perRun(() => ({ is: false }));

/**
 * Shows a rewarded video, one at a time in the whole game. If the reward can't be given afterwards, because its scene
 * has closed or the video came too late, the next tap on the same button gives it without another video.
 */
export function askForVideo(key: string, reward: Reward, missed?: () => void): void {
  if (videoComesFirst()) return;
  // after quick taps have spent the last cash, the same button offers a video: the next quick tap isn't meant for that
  if (pace.isHasty) return;
  if (owed().includes(key)) {
    if (reward() === false) return;
    const left = owed();
    left.splice(left.indexOf(key), 1);
    StorageData.setLocalItem(OWED, left);
    return UIHelp.showTip('上次的广告没白看，直接送你！');
  }
  const state = pending.get();
  state.is = true;
  const late = () => {
    owe(key);
    UIHelp.showTip('广告看完了，再点一次直接送你！');
  };
  DataCtrl.watchVideo(
    (watched) => {
      state.is = false;
      if (!watched) missed?.();
      else if (reward() === false) late();
    },
    key,
    late,
  );
}
/** True while a video is awaited; countdowns pause then. */
export const videoPending = (): boolean => pending.get().is;

/**
 * For buttons beside a video's button: while a video is awaited this shows a tip and returns true, and they do nothing.
 */
export function videoComesFirst(): boolean {
  if (videoPending()) UIHelp.showTip('广告请求中');
  return videoPending();
}
