import { expect, test, vi } from 'vitest';
import { playThrough } from './webAudio.ts';

test('a sound that begins while the game is paused is not heard, and resumes at its position', () => {
  const heard: { place: number; from: number; until: number }[] = [];
  const param = { value: 1, setTargetAtTime: () => {} };
  const made = { connect: () => {}, disconnect: () => {}, gain: param };
  const audio = {
    currentTime: 5,
    createDynamicsCompressor: () => ({
      ...made,
      threshold: param,
      knee: param,
      ratio: param,
      attack: param,
      release: param,
    }),
    createGain: () => made,
    createBuffer: () => ({ duration: 4, getChannelData: () => new Float32Array(4) }),
    createBufferSource: () => {
      const one = { place: 0, from: 0, until: Infinity };
      heard.push(one);
      const start = (_: number, place: number) => void Object.assign(one, { place, from: audio.currentTime });
      return { ...made, start, stop: (until: number) => void (one.until = until) };
    },
  };
  const music = playThrough(() => audio as unknown as AudioContext)(
    new Float32Array(4),
    1,
    { loop: true, volume: 1 },
    vi.fn(),
  );
  music.pause();
  expect(heard).toEqual([{ place: 0, from: 5, until: 5 }]);
  audio.currentTime = 20;
  music.resume();
  audio.currentTime = 25;
  expect(music.position?.()).toBe(1);
  music.pause();
  expect(heard[1].until).toBeGreaterThan(25);
  music.resume();
  expect(heard[2].place).toBe(1);
});
