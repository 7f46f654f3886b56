import { beforeEach, expect, test, vi } from 'vitest';
import { openRecords } from '../data/testing.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { DataCtrl } from './DataCtrl.ts';
import { askForVideo, videoComesFirst, videoPending } from './videos.ts';

let answers: ((watched: boolean) => void)[];
let late: (() => void) | undefined;
let told: string[];
beforeEach(() => {
  openRecords();
  [answers, told] = [[], []];
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer, _key, watchedLate) => {
    answers.push(answer);
    late = watchedLate;
  });
  vi.spyOn(UIHelp, 'showTip').mockImplementation((text) => void told.push(text));
});

test('while a video is awaited, other requests are refused with a tip', () => {
  const given: string[] = [];
  const ask = (key: string) =>
    askForVideo(
      key,
      () => void given.push(key),
      () => given.push(`no ${key}`),
    );
  expect(videoComesFirst()).toBe(false);
  ask('a');
  ask('a');
  ask('b');
  expect(answers).toHaveLength(1);
  expect(videoPending()).toBe(true);
  expect(videoComesFirst()).toBe(true);
  expect(told).toEqual(['广告请求中', '广告请求中', '广告请求中']);
  answers[0](false);
  ask('b');
  answers[1](true);
  expect(given).toEqual(['no a', 'b']);
  expect(videoPending()).toBe(false);
});

test('a reward that could not be given is given at the next tap, without another video', () => {
  let open = false;
  let given = 0;
  const ask = () =>
    askForVideo('skip', () => {
      if (!open) return false;
      given++;
    });
  ask();
  answers[0](true);
  expect(told).toEqual(['广告看完了，再点一次直接送你！']);
  ask(); // the scene is still closed: the reward stays owed
  expect(given).toBe(0);
  expect(answers).toHaveLength(1);
  open = true;
  ask();
  expect(given).toBe(1);
  expect(answers).toHaveLength(1);
  ask();
  expect(given).toBe(1);
  expect(answers).toHaveLength(2);
  // the request was given up, but the video was watched
  answers[1](false);
  late?.();
  ask();
  expect(given).toBe(2);
  expect(answers).toHaveLength(2);
  for (let i = 2; i < 4; i++) {
    ask();
    answers[i](false);
  }
  for (let i = 0; i < 2; i++) late?.();
  for (let i = 0; i < 3; i++) ask();
  expect(given).toBe(4);
  expect(answers).toHaveLength(5);
});

test('of two rewards that are owed each is given once', () => {
  const given: string[] = [];
  let open = false;
  const ask = (key: string) => askForVideo(key, () => (open ? void given.push(key) : false));
  for (const [i, key] of ['a', 'b'].entries()) {
    ask(key);
    answers[i](true);
  }
  open = true;
  for (const key of ['b', 'a']) ask(key);
  expect(given).toEqual(['b', 'a']);
  expect(answers).toHaveLength(2);
});
