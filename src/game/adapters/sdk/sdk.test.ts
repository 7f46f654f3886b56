import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { HeadlessHost } from '#engine/host/headless';
import type { Answers } from '../../../hosts/fakes/answers.ts';
import { FakeHost } from '../../../hosts/fakes/FakeHost.ts';
import { openRecords } from '../../data/testing.ts';
import { type HostId, PlatformConfig } from '../../platform/PlatformConfig.ts';
import { installSdk } from './install.ts';
import { scramble, unscramble } from './scramble.ts';

const RECORD = 'fenx4096user.json';
const vandu = { reportActive: vi.fn(), reportAd: vi.fn() };
let host: HeadlessHost;
let fake: FakeHost;
let api: any;
beforeEach(() => {
  host = openRecords();
  vi.clearAllMocks();
  vi.stubGlobal('VanduSdk', function VanduSdk() {
    return vandu;
  });
});
afterEach(() => {
  fake.remove();
  vi.unstubAllGlobals();
});
const pass = () => host.clock.pass(0.5);
async function start(hostId: HostId, answers: Partial<Answers> = {}, stored?: object) {
  fake = new FakeHost(hostId, answers);
  if (stored) fake.stored.set(RECORD, stored);
  installSdk();
  api = fake.services.fenxapi;
  const onLoginned = vi.fn();
  api.init({ ...PlatformConfig.fenxconfig(), onLoginned });
  await pass();
  return onLoginned;
}

test.each<[HostId, string, (user: object) => object]>([
  ['tt', 'toutiao', (user) => user],
  ['ks', 'ks', (user) => user],
  ['wx', 'wechat', (userinfo) => ({ userinfo })],
])('on %s a new player logs in once, and is known at the next start', async (hostId, part, form) => {
  const loginned = await start(hostId);
  const user = { uid: 'u7', id: 7, userinfo: { city: '惊海' } };
  expect(loginned).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(user));
  expect(fake.sent(`/${part}/app-key/1.0.0/login`)).toHaveLength(1);
  const stored = fake.stored.get(RECORD) as object;
  expect(stored).toMatchObject(form(user));
  if (hostId !== 'wx') expect(vandu.reportActive).toHaveBeenCalledExactlyOnceWith({ openId: 'u7' });

  fake.remove();
  const again = await start(hostId, {}, stored);
  expect(again).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(user));
  expect(fake.sent('/login')).toEqual([]);
});

test('after a refused login the player is unknown, but events are still sent', async () => {
  expect(await start('tt', { login: 'refused' })).not.toHaveBeenCalled();
  const answers: unknown[] = [];
  fake.services.fenxSaveData({}, (answer: unknown) => answers.push(answer));
  fake.services.fenxGetData({}, (answer: unknown) => answers.push(answer));
  expect(answers).toEqual([
    { ret: -2, error: 'id error' },
    { ret: -2, error: 'id error' },
  ]);
  fake.services.fenxSendEvent('hello', { a: 1 }, (answer: unknown) => answers.push(answer));
  await pass();
  expect(fake.events()).toEqual([{ key: 'hello', obj: { a: 1 } }]);
  expect(answers[2]).toMatchObject({ ret: 0 });
});

test('the player is logged in even if the host has no show events', async () => {
  await start('tt');
  fake.services.onShow = () => {
    throw new Error('out of order');
  };
  const onLoginned = vi.fn();
  api.init({ ...PlatformConfig.fenxconfig(), onLoginned });
  await pass();
  expect(onLoginned).toHaveBeenCalledTimes(1);
});

test('the remote configuration reaches its handler, and cannot change prototypes', async () => {
  const merged = JSON.parse('{"skip_event": ["dull"], "__proto__": {"polluted": true}}');
  const switches = { mergeconfig: true, mergerconfig: merged, gameconfig: {} };
  await start('tt', { switches });
  const heard = vi.fn();
  fake.services.fenxRegisterHandler(heard);
  expect(heard).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ gameconfig: {} }));
  expect(fake.services.fenxGetConfig().polluted).toBeUndefined();
  const told = vi.fn();
  fake.services.fenxSendEvent('dull', {}, told);
  await pass();
  expect(fake.events()).toEqual([]);
  expect(told.mock.calls).toEqual([]);
});

test('answers of the back end can only call functions that are on the list', async () => {
  await start('tt');
  const { request } = fake.services;
  const answerWith = (data: object) => {
    fake.services.request = (options: any) =>
      options.data.event ? options.success({ data: { data } }) : request(options);
    fake.services.fenxSendEvent('x');
  };
  api.getToken = vi.fn();
  answerWith({ fenxop: 'getToken', getToken: 't1' });
  expect(api.getToken).toHaveBeenCalledExactlyOnceWith('t1');
  const init = vi.spyOn(api, 'init');
  answerWith({ fenxop: 'init', init: {}, op: 'setStorageSync', setStorageSync: 'x' });
  expect(init).not.toHaveBeenCalled();
  answerWith({ op: 'navigateToMiniProgram', navigateToMiniProgram: { appId: 'a' } });
  expect(fake.asked('navigateToMiniProgram')).toEqual([{ appId: 'a' }]);
});

test('ended videos are reported to the attribution client, whose errors stop nothing', async () => {
  const fail = () => {
    throw new Error('out of order');
  };
  vandu.reportActive.mockImplementationOnce(fail);
  vandu.reportAd.mockImplementationOnce(fail);
  expect(await start('tt')).toHaveBeenCalledOnce();
  fake.services.fenxSendEvent('adevent', { type: 'video', action: 'finish', result: 'fail', adid: 'v' });
  const told = { adUnitId: 'v', isEnded: false, count: 1 };
  expect(vandu.reportAd).toHaveBeenCalledExactlyOnceWith(told);
  expect(fake.events()[0].obj.vandu_report_ad).toEqual(told);
});

test('saves are encoded as the back end expects them, Chinese included', () => {
  expect(scramble('abc')).toBe('KU0mSTlZKR0=');
  for (const value of [{ name: '青禾物语 ¥', n: [1, null, ''] }, 'é', 0])
    expect(unscramble(scramble(value))).toEqual(value);
  expect(unscramble(undefined)).toBeUndefined();
});
