import { afterEach, expect, test } from 'vitest';
import { type Answers, DEFAULT_ANSWERS } from '../../../hosts/fakes/answers.ts';
import type { FakeHost } from '../../../hosts/fakes/FakeHost.ts';
import { EventCenter } from '../../events/EventCenter.ts';
import { EventDefine } from '../../events/EventDefine.ts';
import { GameEvent } from '../../platform/GameEvent.ts';
import type { AdResult } from '../../platform/MiniBase.ts';
import { MiniPlatform } from '../../platform/MiniPlatform.ts';
import { PlatformMgr } from '../../platform/PlatformMgr.ts';
import { openOn } from '../testing.ts';

let run: ReturnType<typeof openOn>;
let tt: FakeHost;
afterEach(() => run.close());
function open(answers: Partial<Answers> = {}): void {
  run = openOn('tt', answers);
  tt = run.fake;
}
const pass = (seconds: number) => run.pass(seconds);
const reports = () =>
  GameEvent.recorded
    .filter(({ key }) => key === 'adevent')
    .map(({ payload }) => `${payload!.action} ${payload!.result} ${payload!.adeventkey}`);

test('a video that fails to show is loaded and shown again', async () => {
  open();
  const make = tt.services.createRewardedVideoAd;
  tt.services.createRewardedVideoAd = (options: object) => {
    const ad = make(options);
    const show = ad.show.bind(ad);
    let isLoaded = false;
    ad.load = async () => void (isLoaded = true);
    ad.show = async () => (isLoaded ? show() : Promise.reject(new Error('not loaded')));
    return ad;
  };
  const answers: AdResult[] = [];
  PlatformMgr.Instance().play_AD((answer) => answers.push(answer), { adeventkey: 'gift' });
  await pass(5);
  expect(answers).toEqual([true]);
  expect(reports()).toEqual(['get success gift', 'show success gift', 'finish success gift']);
});

test('launch options reach listeners that are added later, and a launch from a group chat is reported', () => {
  open({ launch: { group_id: 'g1', scene: '1' } });
  const heard: unknown[] = [];
  EventCenter.regisEvent(EventDefine.EVENT_ONSHOW, (options) => heard.push(options), heard);
  tt.tell('show', { scene: '2' });
  expect(heard).toEqual([{ group_id: 'g1', scene: '1' }, { scene: '2' }]);
  expect(GameEvent.recorded.map(({ key, payload }) => [key, payload])).toEqual([
    ['groupid', { id: 'g1' }],
    ['groupid_new', { id: 'g1', appname: 'Douyin' }],
  ]);
});

test('banners stay at the lower edge and can be hidden for a moment', async () => {
  open();
  const front = PlatformMgr.Instance();
  front.bannerShow(0);
  const [banner] = tt.ads;
  expect(banner.style).toEqual({ width: 208, top: 600, left: 96 });
  banner.resize(300, 100);
  expect(banner.style).toMatchObject({ top: 700, left: 50 });
  front.bannertempHide();
  expect(banner.visible).toBe(false);
  front.bannertempShow();
  expect(banner.visible).toBe(true);
  front.bannerDestroy(0);
  expect(banner.destroyed).toBe(true);

  front.interstitialShow(0);
  await pass(1);
  expect(tt.ads[1].visible).toBe(true);
  tt.answers.system = { ...DEFAULT_ANSWERS.system, appName: 'XiGua' };
  front.bannerShow(0);
  front.interstitialShow(0);
  await pass(1);
  expect(tt.ads).toHaveLength(2);
});

test('a recording is cut to its marked moments and shared', async () => {
  open();
  const platform = MiniPlatform.Instance;
  const shared: boolean[] = [];
  const share = () => platform.shareAppMessage((ok) => shared.push(ok));
  platform.recorderStart();
  share();
  platform.recordClip([3, 2]);
  platform.recorderStop();
  share();
  await pass(1);
  share();
  await pass(1);
  expect(shared).toEqual([false, false, true]);
  expect(tt.asked('recorder.clipVideo')[0].timeRange).toEqual([3, 0]);
  expect(tt.asked('shareAppMessage')[0].extra.videoPath).toBe('clip.mp4');
});
