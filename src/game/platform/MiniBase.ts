/** How a rewarded video ended: watched, closed early, or the host's error code. */
export type AdResult = boolean | number;
export type AdAnswer = (result: AdResult) => void;
/** No ad could be had. */
export const NO_AD = 1004;

type Call<Args extends unknown[] = []> = (...args: Args) => void;

/** What a host can offer. An adapter overrides what its host has; the rest does nothing. */
export class MiniBase {
  /** The host's own services are there. */
  active = false;

  init(_options: { title: string; onLoginned: Call<[user: unknown]> }): void {}
  login(_done: Call<[ok: boolean, user: unknown]>, _options?: unknown): void {}
  loginCallBack(): void {}
  logOut(): void {}
  logOutCallBack(): void {}
  sendMsg(..._args: unknown[]): void {}

  // ads
  /**
   * Seconds of game time after which a requested video counts as failed. Game time is paused during the ads of a
   * mini-game host.
   */
  longestVideo(): number {
    return 30;
  }
  play_AD(answer: AdAnswer, _extra?: object, _unitIndex?: number): void {
    answer(NO_AD);
  }
  playAdCallBack(..._args: unknown[]): void {}
  interstitialShow(_index: number): void {}
  banner(..._args: unknown[]): void {}
  bannerDestroy(_index: number): void {}
  bannerCreate(_index: number, _style?: unknown): void {}
  bannerrefreshAD(_index: number, _style?: unknown): void {}
  bannerShow(_index: number, _style?: unknown): void {}
  bannerHide(_index: number): void {}
  bannertempHide(): void {}
  bannertempShow(): void {}
  blockADshow(_index: number, _style?: unknown): void {}
  blockADhide(_index: number): void {}
  loadGridAd(_index: number, _style: unknown, _count: number, _theme = 'black'): void {}
  showGridAd(_index: number, _style: unknown, _count: number, _theme = 'black'): void {}
  hideGridAd(_index: number): void {}
  destroyGridAd(_index: number): void {}
  loadCustomAd(_index: number, _style?: unknown, _interval = 60): void {}
  showCustomAd(_index: number, _style?: unknown, _interval = 60): void {}
  hideCustomAd(_index: number): void {}
  destroyCustomAd(_index: number): void {}
  showNativeAD(..._args: unknown[]): void {}
  destroyNativeAD(): void {}
  clickNativeAD(_nativeId: number): void {}
  showGamePortalAd(_options?: unknown): void {}
  hideGamePortalAd(_options?: unknown): void {}
  loadBannerBoxAd(): void {}
  showBannerBoxAd(_options?: unknown): void {}
  hideBannerBoxAd(): void {}
  destroyBannerBoxAd(): void {}

  // sharing
  share(_done: Call<[ok: boolean]>, _options?: unknown): void {}
  shareCallBack(..._args: unknown[]): void {}
  shareAppMessage(_done: Call<[ok: boolean]>, _options?: unknown): void {}

  // desktop shortcut
  addShortcut(done: Call<[ok: boolean, message?: string]>): void {
    done(false);
  }

  // the game's life
  onResume(): void {}
  onPause(): void {}
  onDestroy(): void {}
  endGame(): void {}
  updateGame(): void {}
  loadSubpackage(_name: string, _options?: { success?: Call; onProgressUpdate?: Call<[progress: unknown]> }): void {}

  // our back end
  sendSaveUserInfo(_data: unknown): void {}
  getSaveUserInfo(_done: Call<[data: unknown]>): void {}

  // ------------------------------------------------------------ no screen uses these at present

  reportAdShow(_ad: unknown): void {}
  shareDiyMap(_info: unknown, _done: Call<[ok: boolean]>): void {}
  recorderStart(_seconds = 280): void {}
  recorderStop(): void {}
  recorderPause(): void {}
  recorderResume(): void {}
  createRecorderShareButton(..._args: unknown[]): void {}
  Hide_Recorder_btn(): void {}
  requestVideos(_ids: string[], _done: Call<[videos: unknown]>): void {}
  onPostMessage(_message: unknown): void {}
  uploadCloudStorage(..._args: unknown[]): void {}
  setRankInfo(_info: unknown): void {}
  getRankInfo(): void {}
  getSystemInfo(_done: Call<[info: unknown]>): void {}
  getAppName(_done: Call<[name: string]>): void {}
  appClick(..._args: unknown[]): void {}
  /** The one request that an adapter may not ignore. */
  gameInfo(_info: unknown): void {
    throw new Error('Method not implemented.');
  }
  sendEvent(_key: string, _payload?: object): void {}
  sendFENXEvent(_key: string, _payload?: object, _done?: Call<[answer: unknown]>): void {}
  checkSession(_done: Call<[valid: boolean]>): void {}
  fenxIsAuthoried(): boolean | void {}
  shareVideo(_done: Call<[ok: boolean]>): void {}
  recordClip(_range: unknown): void {}
  navigateToVideoView(_id: string): void {}
  checkFollowAwemeState(_done: Call<[followed: boolean]>): void {}
  openAwemeUserProfile(_done: Call<[followed: boolean]>): void {}
  checkShortcut(_done: Call<[state: boolean | 'hide']>): void {}
  vibrate(_short = true): void {}
  setClipboardData(_text: string): void {}
  createImage(_source: string, _done: Call<[loaded: unknown]>): void {}
  showLoading(_title: string): void {}
  hideLoading(): void {}
  onUpdateReady(_done: Call): void {}
  request(_url: string, _data: unknown, _done: Call<[response: unknown]>): void {}
}
