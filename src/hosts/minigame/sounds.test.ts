import { beforeEach, expect, test, vi } from 'vitest';

/** A host that plays files alone. */
const files = new Set<string>();
const players: { src: string; volume: number; state: string; currentTime: number; end(): void; fail(): void }[] = [];
const told: Record<string, () => void> = {};
function makePlayer() {
  let ended = () => {};
  let failed = () => {};
  const player = {
    src: '',
    volume: 1,
    loop: false,
    state: 'still',
    get paused() {
      return player.state !== 'plays';
    },
    currentTime: 0,
    seek: (seconds: number) => void (player.currentTime = seconds),
    play: () => void (player.state = 'plays'),
    pause: () => void (player.state = 'rests'),
    stop: () => void Object.assign(player, { state: 'still', currentTime: 0 }),
    onEnded: (hear: () => void) => void (ended = hear),
    offEnded: () => void (ended = () => {}),
    onError: (hear: () => void) => void (failed = hear),
    offError: () => void (failed = () => {}),
    destroy: () => {},
    end: () => ended(),
    fail: () => failed(),
  };
  players.push(player);
  return player;
}
const ks = {
  env: { USER_DATA_PATH: 'user' },
  createCanvas: () => ({}),
  createInnerAudioContext: makePlayer,
  onHide: (hear: () => void) => void (told.hide = hear),
  onShow: (hear: () => void) => void (told.show = hear),
  onTouchStart: (hear: () => void) => void (told.touch = hear),
  getFileSystemManager: () => ({
    readdirSync: () => [],
    writeFile: ({ filePath, success }: { filePath: string; success(): void }) => {
      files.add(filePath);
      success();
    },
  }),
};

beforeEach(() => {
  files.clear();
  players.length = 0;
  vi.unstubAllGlobals();
  vi.resetModules();
});

test('on hosts that play only files, each sound is stored once, pauses with the game and frees its player', async () => {
  vi.stubGlobal('ks', ks);
  const { hostSound } = await import('./sounds.ts');
  const sound = hostSound();
  const samples = Float32Array.from({ length: 100 }, (_, i) => Math.sin(i));
  const ended = vi.fn();
  const settle = () => new Promise(setImmediate);

  sound.play(samples, 22050, { loop: false, volume: 0.5 }, ended);
  await settle();
  expect(files.size).toBe(1);
  expect(players[0].state).toBe('plays');
  expect(players[0].volume).toBe(0.5);
  expect(files).toContain(players[0].src);
  players[0].end();
  expect(ended).toHaveBeenCalledTimes(1);
  expect(players[0].state).toBe('still');

  const music = sound.play(samples, 22050, { loop: true, volume: 1 }, ended);
  const other = sound.play(samples, 22050, { loop: true, volume: 1 }, ended);
  await settle();
  expect(files.size).toBe(1);
  expect(players).toHaveLength(2);
  other.pause();
  told.hide();
  expect(players.map(({ state }) => state)).toEqual(['rests', 'rests']);
  told.show();
  expect(players.map(({ state }) => state)).toEqual(['plays', 'rests']);
  players[0].state = 'rests'; // a call
  told.touch();
  expect(players.map(({ state }) => state)).toEqual(['plays', 'rests']);
  players[0].currentTime = 40;
  const broken = music.position!();
  music.stop();
  other.resume();
  expect(players.map(({ state }) => state)).toEqual(['still', 'plays']);
  sound.play(samples, 22050, { loop: true, volume: 1, from: broken }, ended);
  await settle();
  expect(players.map(({ currentTime }) => currentTime)).toEqual([40, 0]);
  expect(ended).toHaveBeenCalledTimes(1);
});

test('if a host cannot play some files, it plays the others, and the silent ones end', async () => {
  vi.stubGlobal('ks', ks);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { hostSound } = await import('./sounds.ts');
  const sound = hostSound();
  const ended = vi.fn();
  const play = async (pitch: number) => {
    const samples = Float32Array.from({ length: 100 }, (_, i) => Math.sin(pitch * i));
    sound.play(samples, 22050, { loop: false, volume: 1 }, ended);
    await new Promise(setImmediate);
    return players.at(-1)!;
  };
  const tries = 20;
  for (let i = 1; i <= tries; i++) (await play(i)).fail();
  const broken = (): never => {
    throw new Error('out of order');
  };
  const make = vi.spyOn(ks, 'createInnerAudioContext');
  make.mockImplementationOnce(() => Object.assign(makePlayer(), { play: broken })).mockImplementationOnce(broken);
  await play(0);
  await play(0.5);
  await vi.waitFor(() => expect(ended).toHaveBeenCalledTimes(tries + 2));
  expect((await play(tries + 1)).state).toBe('plays');
});

test.each([[undefined], ['interrupted']])(
  'sound that was taken away (state %s) comes back with the game',
  async (state) => {
    const context = { state, suspend: vi.fn(), resume: vi.fn() };
    vi.stubGlobal('tt', { ...ks, getAudioContext: () => context });
    const { hostSound } = await import('./sounds.ts');
    expect(hostSound().unlocked).toBe(!state);
    told.hide();
    expect(context.suspend).toHaveBeenCalledTimes(1);
    told.show();
    expect(context.resume).toHaveBeenCalledTimes(1);
    told.touch();
    expect(context.resume).toHaveBeenCalledTimes(state ? 2 : 1);
  },
);
