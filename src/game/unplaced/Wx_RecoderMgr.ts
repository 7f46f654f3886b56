import { app, perRun } from '#engine';
import settings from '../adapters/wechat/settings.json';
import { hostObject } from '../platform/hostObject.ts';
import type { Refusal } from '../platform/hostServices.ts';
import { servers } from '../platform/servers.ts';
import { Tool } from '../platform/Tool.ts';

type Done<T> = (value: T) => void;
interface Rect {
  left: number;
  top: number;
  width: number;
  height: number;
}
interface ShareOptions {
  videoPath?: string;
  mapauthor?: string;
  mapid?: string;
  mapUrl?: string;
  videoTag?: string;
  defaultBgm?: string;
}
/** Milliseconds of a recording that can be shared. */
const LONGEST_MS = 60000;

/** Records the screen. */
export class Wx_RecoderMgr {
  static #instance = perRun(() => new Wx_RecoderMgr());
  static get Instance(): Wx_RecoderMgr {
    return Wx_RecoderMgr.#instance.get();
  }

  readonly #wx = hostObject('wx');
  readonly recorder = this.#wx?.getGameRecorder?.() ?? null;
  videoPath: string | null = null;
  getvideo = false;
  viodeTime = 0;
  start_time = 0;
  end_time = 0;
  recordering = false;
  recorder_state: 'stop' | 'start' | 'pause' = 'stop';
  recorder_share_btton: WechatMinigame.GameRecorderShareButton | null = null;

  constructor() {
    this.recorder?.on('stop', () => {
      Tool.log('onStop');
      this.recordering = false;
      this.videoPath = '';
      this.getvideo = false;
    });
  }

  start(_seconds = 7200): void {
    if (!this.recorder?.isFrameSupported?.()) return;
    if (this.recorder_state !== 'stop') {
      this.recorder.stop();
      this.recorder.abort();
    }
    this.recordering = true;
    this.viodeTime = 0;
    this.start_time = app.host.now();
    this.recorder.start({ fps: 24, bitrate: 1000, duration: 7200, hookBgm: true });
    this.recorder_state = 'start';
    Tool.log('start record');
  }
  stop(): void {
    if (!this.recorder) return;
    Tool.log('结束录制');
    this.recorder.stop();
    this.end_time = app.host.now();
    this.recorder_state = 'stop';
  }
  pause(): void {
    if (!this.recorder || this.recorder_state === 'pause') return;
    this.recorder.pause();
    this.recorder_state = 'pause';
  }
  resume(): void {
    if (!this.recorder) return;
    this.recorder.resume();
    this.recorder_state = 'start';
  }

  /** The host's own button; only a tap on it shares a recording. */
  createRecorderShareButton({ left, top, width, height }: Rect): void {
    if (!this.#wx) return;
    const length = this.end_time - this.start_time;
    Tool.log('录屏时长:', length);
    const share = { query: 'a=1&b=2', bgm: '', timeRange: [[0, Math.min(length, LONGEST_MS)]], atempo: 1 };
    const look = {
      color: '#ffffff',
      textAlign: 'center',
      fontSize: 16,
      borderRadius: 4,
      backgroundColor: 'transparent',
    };
    const space = { iconMarginRight: width, paddingLeft: 10, paddingRight: 10 };
    if (!this.recorder_share_btton) {
      const style = { left, top, height, ...look, ...space };
      this.recorder_share_btton = this.#wx.createGameRecorderShareButton({
        style,
        icon: '',
        image: '',
        text: '',
        share,
      });
      this.recorder_share_btton.onTap(({ errCode, errMsg }: Refusal) =>
        Tool.log(`错误码：${errCode}，错误信息：${errMsg}`),
      );
    }
    this.recorder_share_btton.show();
  }
  Hide_Recorder_btn(): void {
    this.recorder_share_btton?.hide();
  }

  shareAppMessage(done: Done<boolean>, options: ShareOptions = {}): void {
    if (!this.#wx) return done(true);
    if (this.recordering) return;
    if (options.videoPath) this.videoPath = options.videoPath;
    if (!this.videoPath) {
      this.getvideo = true;
      return;
    }
    const { mapauthor, mapid, mapUrl, videoTag = '', defaultBgm = '' } = options;
    const { template, topics } = settings.video;
    const ended = (ok: boolean) => () => {
      Tool.log(ok ? '分享视频成功' : '分享视频失败');
      done(ok);
    };
    this.#wx.shareAppMessage({
      channel: 'video',
      templateId: template,
      success: ended(true),
      fail: ended(false),
      query: `_nickname=${mapauthor}&mapid=${mapid}&mapUrl=${mapUrl}`,
      extra: { videoPath: this.videoPath, videoTopics: topics, withVideoId: true, videoTag, defaultBgm },
    });
  }
  shareVideo(done: Done<boolean>): void {
    if (!this.#wx) return done(true);
    if (!this.recordering && this.videoPath === '') this.getvideo = true;
  }
  request(ids: string[], done: Done<unknown>): void {
    const url = `${servers.videoInfo}/developer/api/get_video_info`;
    this.#wx?.request({ url, method: 'POST', data: { alias_ids: ids }, success: done, fail: done });
  }
}
