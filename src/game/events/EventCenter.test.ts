import { beforeEach, expect, test } from 'vitest';
import { EventCenter } from './EventCenter.ts';

// names known only at run time carry anything
const [A, B, C]: string[] = ['a', 'b', 'c'];
const me = {};
const heard: unknown[] = [];
const hear = (value: unknown) => void heard.push(value);
beforeEach(() => {
  EventCenter.clear();
  heard.length = 0;
});

test('postWaitEvent keeps values for the first listener, in order; postEvent does not', () => {
  EventCenter.postEvent(A, 'lost');
  EventCenter.postWaitEvent(A, 1);
  EventCenter.postWaitEvent(A, 2);
  EventCenter.regisEvent(A, hear, me);
  EventCenter.regisEvent(A, (value) => hear(['second', value]), me);
  expect(heard).toEqual([1, 2]);
});

test('a one-time listener gets one value, or another one if it has thrown', () => {
  EventCenter.postWaitEvent(A, 1);
  EventCenter.postWaitEvent(A, 2);
  EventCenter.regisEventOnce(A, hear, me);
  EventCenter.postEvent(A, 3);
  expect(heard).toEqual([1]);

  let fails = true;
  const moody = (value: unknown) => {
    hear(value);
    if (fails) throw new Error('not now');
  };
  EventCenter.regisEventOnce(B, moody, me);
  EventCenter.regisEvent(B, () => hear('next'), me);
  EventCenter.postEvent(B, 1);
  fails = false;
  EventCenter.postEvent(B, 2);
  EventCenter.postEvent(B, 3);
  expect(heard).toEqual([1, 1, 'next', 2, 'next', 'next']);
});

test('removeEvent removes all listeners with that callback and target, and only those', () => {
  const other = {};
  EventCenter.regisEvent(A, hear, me);
  EventCenter.regisEvent(A, hear, me);
  EventCenter.regisEvent(A, hear, other);
  EventCenter.removeEvent(A, hear, me);
  EventCenter.postEvent(A, 1);
  expect(heard).toEqual([1]);
  EventCenter.removeEventWithStarget({ ...other });
  EventCenter.postEvent(A, 2);
  EventCenter.removeEventWithStarget(other);
  EventCenter.postEvent(A, 3);
  expect(heard).toEqual([1, 2]);
});

test('values are kept again after the only listener was removed, but not after several were removed one by one', () => {
  const other = {};
  const popup = {};
  EventCenter.regisEvent(A, hear, me);
  EventCenter.regisEvent(B, hear, me);
  EventCenter.regisEvent(B, hear, other);
  EventCenter.regisEvent(C, hear, popup);
  EventCenter.removeEvent(A, hear, me);
  EventCenter.removeEvent(B, hear, me);
  EventCenter.removeEventWithStarget(popup);
  EventCenter.removeEvent(B, hear, other);
  for (const name of [A, B]) EventCenter.postWaitEvent(name, name);
  for (const name of [A, B]) EventCenter.regisEvent(name, hear, me);
  expect(heard).toEqual([A]);
});

test('listeners can be added and removed while an event is posted', () => {
  const late = () => hear('late');
  const gone = () => hear('gone');
  EventCenter.regisEvent(
    A,
    () => {
      EventCenter.removeEvent(A, gone, me);
      EventCenter.regisEvent(A, late, me);
    },
    me,
  );
  EventCenter.regisEvent(A, gone, me);
  EventCenter.postEvent(A);
  expect(heard).toEqual(['late']);

  // a popup that closes itself doesn't keep the next listener from hearing
  const popup = {};
  EventCenter.regisEvent(B, () => EventCenter.removeEventWithStarget(popup), popup);
  EventCenter.regisEvent(B, hear, me);
  EventCenter.postEvent(B, 'next');
  expect(heard).toEqual(['late', 'next']);
});

test('a paused event is dropped, also by postWaitEvent', () => {
  EventCenter.postWaitEvent(A, 1);
  EventCenter.pauseEvent(A);
  EventCenter.postWaitEvent(A, 2);
  EventCenter.regisEvent(A, hear, me);
  EventCenter.postEvent(A, 3);
  EventCenter.resumeAll();
  EventCenter.postEvent(A, 4);
  expect(heard).toEqual([4]);
  expect(() => EventCenter.regisEvent(A, hear, null)).toThrow('regis event erro');
});
