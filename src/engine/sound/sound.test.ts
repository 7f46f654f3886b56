import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { assets } from '../assets/assets.ts';
import { HeadlessHost } from '../host/headless.ts';
import { app } from '../scene/app.ts';
import { effect } from './effect.ts';
import { loudness } from './loudness.ts';
import * as pieces from './musicPresets.ts';
import * as presets from './presets.ts';
import { sound } from './Sound.ts';
import { renderNow } from './SoundClip.ts';
import { voice } from './voice.ts';

/** A place where sound may be locked and where its end is told by hand. */
class Room extends HeadlessHost {
  heard: {
    length: number;
    loop: boolean;
    volume: number;
    from?: number;
    ended: (heard?: false) => void;
    stopped: boolean;
  }[] = [];
  isOpen = false;
  override readonly sound = {
    room: this as Room,
    get unlocked(): boolean {
      return this.room.isOpen;
    },
    play: (
      samples: Float32Array,
      _: number,
      { loop, volume, from }: { loop: boolean; volume: number; from?: number },
      ended: (heard?: false) => void,
    ) => {
      const one = { length: samples.length, loop, volume, from, ended, stopped: false };
      this.heard.push(one);
      const stop = () => void (one.stopped = true);
      const volumeTo = (value: number) => void (one.volume = value);
      return { stop, pause: () => {}, resume: () => {}, volume: volumeTo, position: () => 1.5 };
    },
  };
}
let room: Room;
let leave: () => void;
const told = async (promise: Promise<void>) => {
  let isTold = false;
  void promise.then(() => {
    isTold = true;
  });
  await room.clock.settle();
  return isTold;
};

beforeEach(async () => {
  room = new Room();
  await app.open(room);
  const sounds = {
    'audio/哎哟，你好！': effect({ hold: 0.8, fade: 0.2, attack: 0 }),
    'audio/tune': effect({ hold: 2 }),
  };
  assets.register({ tones: async () => ({ default: { name: 'tones', sounds } }) });
  await assets.load('tones');
  leave = app.start();
});
afterEach(() => {
  leave();
  sound.stopAll();
  app.close();
});

test('before the first touch an effect runs silently for its length and tells its end', async () => {
  const id = sound.effect('tones/audio/哎哟，你好！');
  expect(sound.length(id)).toBeCloseTo(1);
  const end = sound.ended(id);
  await room.clock.pass(0.9);
  expect(sound.state(id)).toBe('playing');
  expect(await told(end)).toBe(false);
  await room.clock.pass(0.2);
  expect(sound.state(id)).toBe('stopped');
  expect(await told(end)).toBe(true);
  expect(sound.length(id)).toBe(0);
  expect(await told(sound.ended(id))).toBe(true);
  expect(room.heard).toEqual([]);
});

test('a stopped sound tells no end; a paused one waits; one that never was is over', async () => {
  const [stopped, paused] = [1, 2].map(() => sound.effect('tones/audio/哎哟，你好！'));
  const never = sound.ended(stopped);
  const later = sound.ended(paused);
  sound.stop(stopped);
  sound.pauseAll();
  const meanwhile = sound.ended(sound.effect('tones/audio/哎哟，你好！'));
  await room.clock.pass(3);
  for (const end of [never, later, meanwhile]) expect(await told(end)).toBe(false);
  sound.resumeAll();
  await room.clock.pass(1.1);
  expect(await told(later)).toBe(true);
  expect(await told(meanwhile)).toBe(true);
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  for (let i = 0; i < 3; i++) expect(await told(sound.ended(sound.effect('tones/audio/missing')))).toBe(true);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

test('a host whose sounds fail stops nobody, and they still end', async () => {
  room.isOpen = true;
  const fail = () => {
    throw new Error('out of order');
  };
  vi.spyOn(console, 'error').mockReturnValue();
  const play = vi.spyOn(room.sound, 'play').mockImplementation(fail);
  const ends = [sound.ended(sound.effect('tones/audio/哎哟，你好！'))];
  await room.clock.pass(1.1);
  const broken = { stop: fail, pause: fail, resume: fail, volume: fail, position: fail };
  play.mockReturnValue(broken);
  ends.push(sound.ended(sound.effect('tones/audio/哎哟，你好！')));
  sound.pauseAll();
  sound.resumeAll();
  await room.clock.pass(1.1);
  for (const end of ends) expect(await told(end)).toBe(true);
  // one that cannot be heard takes its time
  play.mockImplementation((_samples, _rate, _options, ended) => {
    ended(false);
    return broken;
  });
  const unheard = sound.ended(sound.effect('tones/audio/哎哟，你好！'));
  await room.clock.pass(0.9);
  expect(await told(unheard)).toBe(false);
  await room.clock.pass(0.2);
  expect(await told(unheard)).toBe(true);
});

test('a sound ends when the host says so; one whose end it forgets to tell still ends, but not while it rests', async () => {
  room.isOpen = true;
  const heard = sound.ended(sound.effect('tones/audio/tune'));
  await room.clock.pass(3);
  expect(await told(heard)).toBe(false);
  room.heard.pop()!.ended();
  expect(await told(heard)).toBe(true);
  const end = sound.ended(sound.effect('tones/audio/tune'));
  await room.clock.pass(3);
  sound.pauseAll();
  await room.clock.pass(9);
  expect(await told(end)).toBe(false);
  sound.resumeAll();
  await room.clock.pass(5.5);
  expect(await told(end)).toBe(true);
  expect(room.heard[0].stopped).toBe(true);
});

test('the music that was asked for last begins once the browser allows it', async () => {
  sound.musicVolume = 0.8;
  sound.music('tones/audio/哎哟，你好！');
  sound.music('tones/audio/tune');
  app.frame(0.016);
  expect(room.heard).toHaveLength(0);
  expect(sound.musicPlaying).toBe(true);
  room.isOpen = true;
  for (let i = 0; i < 100 && !room.heard.length; i++) app.frame(0.016);
  expect(room.heard).toMatchObject([{ loop: true, volume: 0.8 }]);
  sound.musicVolume = 0;
  expect(room.heard[0].volume).toBe(0);
  sound.effect('tones/audio/哎哟，你好！', { volume: 0.3 });
  expect(room.heard[1]).toMatchObject({ loop: false, volume: 0.3 });
});

test('music plays until the next one is rendered, and later resumes there, or after a while at its beginning', async () => {
  room.isOpen = true;
  const begins = async (name: string, after = 0) => {
    await room.clock.pass(after);
    const count = room.heard.length;
    const before = room.heard.at(-1);
    sound.music(`tones/audio/${name}`);
    expect(before?.stopped).not.toBe(true);
    for (let i = 0; i < 100 && room.heard.length === count; i++) app.frame(0.016);
    expect(before?.stopped).not.toBe(false);
    return room.heard[count].from;
  };
  expect(await begins('tune', 200)).toBe(0);
  expect(await begins('哎哟，你好！')).toBe(0);
  expect(await begins('tune', 20)).toBe(1.5);
  expect(await begins('哎哟，你好！', 200)).toBe(0);
});

test('the music of a scene that was loaded during another one begins at once', async () => {
  room.isOpen = true;
  sound.music('tones/audio/tune');
  await room.clock.pass(1);
  assets.register({
    hall: async () => ({ default: { name: 'hall', sounds: { 'audio/song': effect({ hold: 25 }) } } }),
  });
  await assets.load('hall');
  await room.clock.pass(1);
  sound.music('hall/audio/song');
  app.frame(0.016);
  expect(room.heard).toMatchObject([{ stopped: true }, { stopped: false }]);
});

test('a new popup’s sounds are made before the music of a scene that may come', async () => {
  const made: string[] = [];
  const load = async (name: string, seconds: number) => {
    const render = function* () {
      yield;
      made.push(name);
      return new Float32Array(1);
    };
    assets.register({
      [name]: async () => ({ default: { name, sounds: { 'audio/a': { seconds, rate: 1, render } } } }),
    });
    await assets.load(name);
  };
  room.isOpen = true;
  sound.music('tones/audio/tune');
  await load('scene', 40);
  await load('popup', 0.2);
  await room.clock.pass(0.1);
  expect(made).toEqual(['popup', 'scene']);
});

test('every shared sound can be heard and hurts nobody', { tags: 'long' }, () => {
  for (const [name, clip] of [...Object.entries(presets), ...Object.entries(pieces)]) {
    const samples = renderNow(clip);
    let peak = 0;
    for (const value of samples) peak = Math.max(peak, Math.abs(value));
    expect(samples.length / clip.rate, name).toBeCloseTo(clip.seconds, 4);
    expect(peak, name).toBeLessThan(1);
    expect(peak, name).toBeGreaterThan(0.1);
    expect(loudness(samples, clip.rate), name).toBeLessThan(0.3);
    // what stands off the middle knocks when it stops
    const middle = samples.reduce((sum, value) => sum + value, 0) / samples.length;
    if (name in pieces) expect(Math.abs(middle), name).toBeLessThan(0.001);
  }
});

test('a voice is exactly as long as its line', () => {
  expect(voice('老板', '欢迎光临').seconds).toBeCloseTo(0.64, 3);
  expect(voice('老板', '嗯').seconds).toBeCloseTo(0.6, 3);
  const long = voice('老板', '今天也要加油！', 4.2);
  expect(renderNow(long).length).toBe(Math.round(4.2 * long.rate));
  expect(renderNow(voice('老板', '……', 1)).some((value) => Math.abs(value) > 0.05)).toBe(true);
});
