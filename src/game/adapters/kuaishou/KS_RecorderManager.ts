import { perRun } from '#engine';
import { UIHelp } from '../../panels/UIHelp.ts';
import { hostObject } from '../../platform/hostObject.ts';
import type { Refusal } from '../../platform/hostServices.ts';
import { servers } from '../../platform/servers.ts';
import { Tool } from '../../platform/Tool.ts';

type Done<T> = (value: T) => void;
const NO_NETWORK = 1006;

/** Records the screen; each recording can be published once. */
export class KS_RecorderManager {
  static #instance = perRun(() => new KS_RecorderManager());
  static get Instance(): KS_RecorderManager {
    return KS_RecorderManager.#instance.get();
  }

  readonly #host = hostObject('kwaigame');
  readonly recorder = this.#host?.getMediaRecorder?.() ?? null;
  /** Id of the last recording. */
  videoPath = '';
  /** The last command. */
  tage: 'start' | 'pause' | 'resume' | 'stop' | '' = '';
  shared = false;
  recordering = false;

  constructor() {
    const { recorder } = this;
    if (!recorder) {
      if (this.#host) Tool.log('返回 null 时表示当前 APP 版本不支持录屏');
      return;
    }
    recorder.onStart?.(() => {
      this.recordering = true;
    });
    recorder.onStop?.(({ videoID }) => {
      this.recordering = false;
      this.videoPath = videoID;
    });
    recorder.onError?.((error) => Tool.log('录屏出错', error));
  }

  start(): void {
    if (!this.recorder) return;
    this.shared = false;
    this.tage = 'start';
    this.recorder.start();
  }
  stop(): void {
    if (!this.recorder) return;
    if (this.tage === 'pause') this.recorder.resume();
    this.tage = 'stop';
    this.recorder.stop();
  }
  pause(): void {
    if (!this.recorder) return;
    this.tage = 'pause';
    this.recorder.pause();
  }
  resume(): void {
    if (!this.recorder) return;
    this.tage = 'resume';
    this.recorder.resume();
  }

  shareAppMessage(done: Done<boolean>): void {
    if (!this.recorder) return done(true);
    if (this.shared) {
      UIHelp.showTip('此视频已经分享,不能重复分享！');
      return done(false);
    }
    this.recorder.publishVideo({
      video: this.videoPath,
      callback: (error) => {
        this.shared = !error;
        Tool.log(error ? '分享录屏失败: ' : '分享视频成功', error);
        done(!error);
      },
    });
  }
  request(ids: string[], done: Done<unknown>): void {
    const url = `${servers.videoInfo}/developer/api/get_video_info`;
    this.#host?.request?.({ url, method: 'POST', data: { alias_ids: ids }, success: done, fail: done });
  }

  // ------------------------------------------------------------ no screen uses these at present

  shareVideo(done: Done<boolean>): void {
    if (!this.#host) return done(true);
    if (this.recordering || !this.videoPath) return;
    const ended = (ok: boolean, text: string) => () => {
      Tool.log(text);
      done(ok);
    };
    this.#host.shareVideo({
      videoPath: this.videoPath,
      success: ended(true, '分享成功！'),
      fail: ended(false, '分享失败！'),
    });
  }
  navigateToVideoView(videoId: string): void {
    const fail = (error?: Refusal) => {
      if (error?.errCode === NO_NETWORK) this.#host?.showToast?.({ title: 'something wrong with your network' });
    };
    this.#host?.navigateToVideoView?.({ videoId, fail });
  }
}
