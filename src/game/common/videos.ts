import { pace } from '#engine';
import { DataCtrl } from '../data/DataCtrl.ts';
import { StorageData } from '../data/StorageData.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { perRun } from '../perRun.ts';

const OWED = 'KOWLvideosOwed';

/** Gives the reward. `false`: that isn't possible at the moment. */
type Reward = () => void | false;

const owed = () => StorageData.getLocalItem<string[]>(OWED, []);
const owe = (key: string) => StorageData.setLocalItem(OWED, [...owed(), key]);

/** A video was asked for and hasn't been answered. */
const pending = perRun(() => ({ is: false }));

/**
 * The one way to ask for a video, one at a time in the whole game. A watched one is never lost: a reward that finds its
 * scene gone, or whose video came when nobody waited for it any more, is given at the next tap on the same button,
 * without another video.
 */
export function askForVideo(key: string, reward: Reward, missed?: () => void): void {
  if (videoComesFirst()) return;
  // quick taps that spend the last cash, or the last of a stock, go on where a video is offered now: nobody wants that one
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
/** True while a video is awaited: clocks stand still then. */
export const videoPending = (): boolean => pending.get().is;

/** For whatever else can be tapped beside a video's button: nothing is decided before the video has been answered. */
export function videoComesFirst(): boolean {
  if (videoPending()) UIHelp.showTip('广告请求中');
  return videoPending();
}
