import { beforeEach, expect, test } from 'vitest';
import { EventCenter } from './EventCenter.ts';

const me = {};
const heard: unknown[] = [];
const hear = (value: unknown) => void heard.push(value);
beforeEach(() => {
  EventCenter.clear();
  heard.length = 0;
});

test('waiting posts reach the first listener, in order; later ones and plain posts do not wait', () => {
  EventCenter.postEvent('a', 'lost');
  EventCenter.postWaitEvent('a', 1);
  EventCenter.postWaitEvent('a', 2);
  EventCenter.regisEvent('a', hear, me);
  EventCenter.regisEvent('a', (value) => hear(['second', value]), me);
  expect(heard).toEqual([1, 2]);
});

test('a once-listener takes one value; a failing one is called again', () => {
  EventCenter.postWaitEvent('a', 1);
  EventCenter.postWaitEvent('a', 2);
  EventCenter.regisEventOnce('a', hear, me);
  EventCenter.postEvent('a', 3);
  expect(heard).toEqual([1]);

  let fails = true;
  const moody = (value: unknown) => {
    hear(value);
    if (fails) throw new Error('not now');
  };
  EventCenter.regisEventOnce('b', moody, me);
  EventCenter.regisEvent('b', () => hear('next'), me);
  EventCenter.postEvent('b', 1);
  fails = false;
  EventCenter.postEvent('b', 2);
  EventCenter.postEvent('b', 3);
  expect(heard).toEqual([1, 1, 'next', 2, 'next', 'next']);
});

test('removing takes every listener of that call and object, and only those', () => {
  const other = {};
  EventCenter.regisEvent('a', hear, me);
  EventCenter.regisEvent('a', hear, me);
  EventCenter.regisEvent('a', hear, other);
  EventCenter.removeEvent('a', hear, me);
  EventCenter.postEvent('a', 1);
  expect(heard).toEqual([1]);
  EventCenter.removeEventWithStarget({ ...other });
  EventCenter.postEvent('a', 2);
  EventCenter.removeEventWithStarget(other);
  EventCenter.postEvent('a', 3);
  expect(heard).toEqual([1, 2]);
});

test('listeners may come and go during a post', () => {
  const late = () => hear('late');
  const gone = () => hear('gone');
  EventCenter.regisEvent(
    'a',
    () => {
      EventCenter.removeEvent('a', gone, me);
      EventCenter.regisEvent('a', late, me);
    },
    me,
  );
  EventCenter.regisEvent('a', gone, me);
  EventCenter.postEvent('a');
  expect(heard).toEqual(['late']);
});

test('a pause drops posts, waiting ones too', () => {
  EventCenter.postWaitEvent('a', 1);
  EventCenter.pauseEvent('a');
  EventCenter.postWaitEvent('a', 2);
  EventCenter.regisEvent('a', hear, me);
  EventCenter.postEvent('a', 3);
  EventCenter.resumeAll();
  EventCenter.postEvent('a', 4);
  expect(heard).toEqual([4]);
  expect(() => EventCenter.regisEvent('a', hear, null)).toThrow('regis event erro');
});
