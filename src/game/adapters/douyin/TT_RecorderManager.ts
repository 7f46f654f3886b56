import { perRun } from '#engine';
import { EventCenter } from '../../events/EventCenter.ts';
import { EventDefine } from '../../events/EventDefine.ts';
import { UIHelp } from '../../panels/UIHelp.ts';
import { hostObject } from '../../platform/hostObject.ts';
import type { DouyinRecorder, Refusal } from '../../platform/hostServices.ts';
import { servers } from '../../platform/servers.ts';
import { Tool } from '../../platform/Tool.ts';

type Done<T> = (value: T) => void;
const NO_CLIP = '10402';
const NO_NETWORK = 1006;
const TOPICS = ['青禾物语', '休闲娱乐', '愉快玩耍吧'];
/** Seconds before and after: of each marked moment, or of the end when none was marked. */
const MARKED = [3, 0];
const ALL = [120, 0];
const REFUSED = ['shareAppMessage:cancel', 'shareAppMessage:fail internal error Share error'];

/** Records the screen, cuts the recording to its best part and shares that. */
export class TT_RecorderManager {
  static #instance = perRun(() => new TT_RecorderManager());
  static get Instance(): TT_RecorderManager {
    return TT_RecorderManager.#instance.get();
  }

  readonly #tt = hostObject('tt')!;
  /** True if nothing can be recorded: without the host, or in its developer tool. */
  readonly active = !this.#tt || this.#tt.getSystemInfoSync().appName === 'devtools';
  recorder: DouyinRecorder | null = null;
  /** Path of the last clip; empty while one is being cut. */
  videoPath: string | null = null;
  /** The player wanted to share before the clip was ready. */
  getvideo = false;
  viodeTime = 0;
  recordering = false;

  constructor() {
    if (this.active) return;
    this.recorder = this.#tt.getGameRecorderManager();
    this.recorder.onStop(({ videoPath }) => this.#cut(videoPath));
  }

  start(duration = 280): void {
    if (this.active) return;
    this.recordering = true;
    this.viodeTime = 0;
    this.recorder?.start({ duration });
  }
  stop(): void {
    if (this.active) return;
    Tool.log('结束录制');
    this.recorder?.stop();
  }
  pause(): void {
    this.recorder?.pause();
  }
  resume(): void {
    this.recorder?.resume();
  }
  #cut(path: string): void {
    this.recordering = false;
    this.videoPath = '';
    this.getvideo = false;
    this.recorder?.clipVideo({
      path,
      timeRange: this.viodeTime > 0 ? MARKED : ALL,
      success: ({ videoPath }) => {
        this.videoPath = videoPath;
        EventCenter.postWaitEvent(EventDefine.EVENT_PLAYVIDEO, videoPath);
        if (this.getvideo) UIHelp.showTip('视频制作完成！');
      },
      fail: (error) => {
        Tool.log('clipVideo', error);
        if (String(error?.errNo) === NO_CLIP) Tool.log('客户端异常');
      },
    });
  }

  shareAppMessage(done: Done<boolean>, options: { videoPath?: string } = {}): void {
    if (this.active) return done(true);
    if (this.recordering) return done(false);
    if (options.videoPath) this.videoPath = options.videoPath;
    if (!this.videoPath) {
      UIHelp.showTip(`抖音客户端异常，错误码：${NO_CLIP}`);
      this.getvideo = true;
      return done(false);
    }
    this.#tt.shareAppMessage({
      channel: 'video',
      extra: { videoPath: this.videoPath, videoTopics: TOPICS, withVideoId: true },
      success: () => done(true),
      fail: ({ errMsg = '' }) => {
        UIHelp.showTip(REFUSED.includes(errMsg) ? '分享视频失败' : '录屏时间少于 3 秒，无法分享');
        done(false);
      },
    });
  }
  request(ids: string[], done: Done<unknown>): void {
    if (this.active) return;
    const url = `${servers.videoInfo}/developer/api/get_video_info`;
    this.#tt.request({ url, method: 'POST', data: { alias_ids: ids }, success: done, fail: done });
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** A moment worth showing: seconds before and after now. */
  recordClip([before, after]: [before: number, after: number]): void {
    if (this.active) return;
    this.viodeTime += before + after;
    this.recorder?.recordClip({ timeRange: [before, after] });
  }
  shareVideo(done: Done<boolean>): void {
    if (this.active) return done(true);
    if (this.recordering) return;
    if (!this.videoPath) {
      UIHelp.showTip('视频制作中...');
      this.getvideo = true;
      return;
    }
    this.#tt.shareVideo({ videoPath: this.videoPath, success: () => done(true), fail: () => done(false) });
  }

  navigateToVideoView(videoId: string): void {
    if (this.active) return;
    const fail = ({ errCode }: Refusal) => {
      if (errCode === NO_NETWORK) this.#tt.showToast?.({ title: 'something wrong with your network' });
    };
    this.#tt.navigateToVideoView({ videoId, fail });
  }
}
