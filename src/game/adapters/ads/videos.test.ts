import { afterEach, expect, test, vi } from 'vitest';
import { app, input, node, sound } from '#engine';
import { toPicture } from '#play/visibleNodes';
import type { Answers } from '../../../hosts/fakes/answers.ts';
import { FakeAd } from '../../../hosts/fakes/FakeAd.ts';
import { GameEvent } from '../../platform/GameEvent.ts';
import type { AdResult } from '../../platform/MiniBase.ts';
import type { HostId } from '../../platform/PlatformConfig.ts';
import { PlatformMgr } from '../../platform/PlatformMgr.ts';
import { openOn } from '../testing.ts';

let run: ReturnType<typeof openOn>;
afterEach(() => run.close());
const reports = () =>
  GameEvent.recorded
    .filter(({ key }) => key === 'adevent')
    .map(({ payload }) => `${payload!.action} ${payload!.result} ${payload!.adeventkey}`);
const answers: AdResult[] = [];
const ask = () => {
  answers.length = 0;
  PlatformMgr.Instance().play_AD((answer) => answers.push(answer), { adeventkey: 'gift' });
};

/** A finger on a button in the middle of the screen. */
function fingerOnButton() {
  const button = app.screen.addChild(node('button', { w: 200, h: 200 }));
  const heard: string[] = [];
  for (const type of ['touch-start', 'touch-end', 'touch-cancel']) button.on(type, () => heard.push(type));
  const pointer = { id: 0, ...toPicture(button.toWorld()) };
  return {
    heard,
    down: () => input.down(pointer),
    tap: () => {
      input.down(pointer);
      input.up(pointer);
    },
  };
}

const HOSTS: HostId[] = ['tt', 'ks', 'wx'];
const ENDS: [Answers['ad'], AdResult, string][] = [
  ['watched', true, 'finish success gift'],
  ['closed', false, 'finish fail gift'],
  [1005, 1005, 'get fail gift'],
  ['silent', 1004, ''],
  ['hasty', true, 'finish success gift'],
];
test.each(HOSTS.flatMap((hostId) => ENDS.map((end) => [hostId, ...end] as const)))(
  'on %s a video that ends as "%s" is answered with %s, once, and the next one too',
  async (hostId, ad, result, told) => {
    run = openOn(hostId, { ad });
    for (let i = 0; i < 2; i++) {
      ask();
      await run.pass(1);
      // the game is paused during the video
      expect(app.paused).toBe(typeof result === 'boolean' && ad !== 'hasty');
      await run.pass(60);
      expect(answers).toEqual([result]);
      expect(app.paused).toBe(false);
    }
    if (told) expect(reports().filter((report) => report === told)).toHaveLength(2);
  },
);

test.each(HOSTS)('on %s the game is silent under a video, and heard again after it', async (hostId) => {
  run = openOn(hostId);
  const told: string[] = [];
  for (const way of ['pauseAll', 'resumeAll'] as const)
    vi.spyOn(sound, way).mockImplementation(() => void told.push(way));
  ask();
  await run.pass(1);
  expect(told.at(-1)).toBe('pauseAll');
  await run.pass(9);
  expect(told.at(-1)).toBe('resumeAll');
});

test.each(HOSTS)('on %s failing services stop neither the start nor a video', async (hostId) => {
  run = openOn(hostId);
  await run.pass(1);
  const fail = () => {
    throw new Error('out of order');
  };
  const onConfiguration = vi.fn();
  const broken = { fenxSendEvent: fail, getLaunchOptionsSync: fail, setKeepScreenOn: fail, onShow: fail };
  Object.assign(run.fake.services, broken, { fenxapi: { init: fail }, fenxRegisterHandler: onConfiguration });
  PlatformMgr.Instance().init({ title: '', onLoginned: () => {} });
  expect(onConfiguration).toHaveBeenCalled();
  vi.spyOn(FakeAd.prototype, 'destroy').mockImplementation(fail);
  ask();
  await run.pass(10);
  expect(answers).toEqual([true]);
});

test.each(HOSTS)(
  'on %s a video that plays after the host reported an error is passed on as a late one',
  async (hostId) => {
    run = openOn(hostId);
    const { show } = FakeAd.prototype;
    vi.spyOn(FakeAd.prototype, 'show').mockImplementation(async function (this: FakeAd) {
      await show.call(this);
      throw new Error('already showing');
    });
    const late = vi.fn();
    answers.length = 0;
    PlatformMgr.Instance().play_AD((answer) => answers.push(answer), {}, late);
    await run.pass(60);
    expect(answers).toEqual([1004]);
    expect(late).toHaveBeenCalledTimes(1);
  },
);

test.each([
  ['tt', 31],
  ['tt', 46],
  ['wx', 31],
  ['wx', 46],
] as const)(
  'on %s a video that loads too long is not shown by itself, but for the next request after %i s',
  async (hostId, seconds) => {
    run = openOn(hostId);
    const { show } = FakeAd.prototype;
    let isLoaded = false;
    const loading = new Promise<void>((loaded) => {
      app.host.setTimer(() => {
        isLoaded = true;
        loaded();
      }, 45);
    });
    vi.spyOn(FakeAd.prototype, 'load').mockReturnValue(loading);
    vi.spyOn(FakeAd.prototype, 'show').mockImplementation(async function (this: FakeAd) {
      if (!isLoaded || this.visible) throw new Error('not loaded, or already showing');
      await show.call(this);
    });
    ask();
    await run.pass(seconds);
    expect(answers).toEqual([1004]);
    expect(app.paused).toBe(false);
    ask();
    await run.pass(20);
    expect(answers).toEqual([true]);
  },
);

test.each(HOSTS)('on %s the answer to a video may ask for the next one', async (hostId) => {
  run = openOn(hostId);
  answers.length = 0;
  const next = () => PlatformMgr.Instance().play_AD((answer) => answers.push(answer));
  PlatformMgr.Instance().play_AD((answer) => {
    answers.push(answer);
    next();
  });
  await run.pass(10);
  expect(answers).toEqual([true, true]);
  expect(app.paused).toBe(false);
});

test.each(HOSTS)('an app of %s without videos says that there is none', async (hostId) => {
  run = openOn(hostId);
  delete run.fake.services.createRewardedVideoAd;
  ask();
  await run.pass(1);
  expect(answers).toEqual([1004]);
});

test.each([
  ['ks', true],
  ['tt', false],
  ['wx', false],
] as const)('on %s a video that closes without a result is answered with %s', async (hostId, result) => {
  run = openOn(hostId, { ad: 'untold' });
  ask();
  await run.pass(10);
  expect(answers).toEqual([result]);
});

test.each(['ks', 'wx'] as const)(
  'on %s a video that fails after it was given up does not affect the next one',
  async (hostId) => {
    run = openOn(hostId);
    let fail = () => {};
    vi.spyOn(FakeAd.prototype, 'show').mockImplementationOnce(() => new Promise((_, refuse) => (fail = refuse)));
    ask();
    await run.pass(61);
    expect(answers).toEqual([1004]);
    ask();
    await run.pass(1);
    fail();
    await run.pass(10);
    expect(answers).toEqual([true]);
  },
);

test.each(HOSTS)('on %s a touch resumes the game after a video whose close event was lost', async (hostId) => {
  run = openOn(hostId, { ad: 'lost' });
  const { tap } = fingerOnButton();
  for (const isTold of [false, true]) {
    ask();
    await run.pass(0.5);
    tap();
    await run.pass(90);
    expect(answers).toEqual([]);
    expect(app.paused).toBe(true);
    tap();
    expect(answers).toEqual([]);
    expect(app.paused).toBe(false);
    await run.pass(10);
    if (isTold) run.fake.ads.findLast(({ kind }) => kind === 'video')!.close(true);
    await run.pass(30);
    expect(answers).toEqual([isTold || 1004]);
  }
});

test.each(HOSTS)('on %s a video lets go what is held, and its last taps press nothing below it', async (hostId) => {
  run = openOn(hostId);
  const finger = fingerOnButton();
  finger.down();
  ask();
  await run.pass(1);
  expect(finger.heard).toEqual(['touch-start', 'touch-cancel']);
  await run.pass(1.1);
  expect(answers).toEqual([true]);
  finger.tap();
  expect(finger.heard).toHaveLength(2);
  await run.pass(0.4);
  finger.tap();
  expect(finger.heard.slice(2)).toEqual(['touch-start', 'touch-end']);
});

test('a share in place of a video counts after some seconds of absence, not after less or more', async () => {
  run = openOn('wx', { strategy: { shareValue: 1 } });
  await run.pass(1);
  for (const [away, made] of [
    [0.5, false],
    [3, true],
    // without leaving the game
    [0, false],
    [9, false],
    [3, true],
  ] as const) {
    ask();
    await run.pass(1);
    if (away) run.fake.tell('hide');
    await run.pass(away);
    run.fake.tell('show');
    await run.pass(1);
    expect(answers).toEqual([made || 1004]);
  }
  expect(run.fake.ads[0].destroyed).toBe(true);
});

test('no share is asked for once the player was told that there is no video', async () => {
  run = openOn('wx', { strategy: { shareValue: 1 } });
  const { load } = FakeAd.prototype;
  vi.spyOn(FakeAd.prototype, 'load').mockImplementation(async function (this: FakeAd) {
    await new Promise<void>((slowly) => app.host.setTimer(slowly, 45));
    await load.call(this);
  });
  ask();
  await run.pass(50);
  expect(answers).toEqual([1004]);
  expect(run.fake.asked('shareAppMessage')).toEqual([]);
});

test('another video is loaded after one that failed and after each one that was watched', async () => {
  run = openOn('wx', { strategy: { rewardValue: 1 } });
  ask();
  await run.pass(10);
  const [ad] = run.fake.ads;
  let stale = true;
  const { load, show } = ad;
  ad.load = () => {
    stale = false;
    return load.call(ad);
  };
  ad.show = () => {
    if (stale) return Promise.reject(new Error('nothing to show'));
    stale = true;
    return show.call(ad);
  };
  for (const result of [1004, true, true]) {
    ask();
    await run.pass(10);
    expect(answers).toEqual([result]);
  }
});
