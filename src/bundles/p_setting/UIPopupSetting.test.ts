import { afterEach, describe, expect, test, vi } from 'vitest';
import { app, node, sound } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GameStorage } from '#game/data/GameStorage';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { openPanel, type Saved, tipsFromNow } from '#game/panels/testing';
import { AudioManager } from '#game/sound/AudioManager';
import type { Player, PlayerOptions } from '#play/Player';
import { ProtagonistHeadItem } from './ProtagonistHeadItem.ts';
import { SettingSoundState } from './unplaced.ts';

let player: Player;
afterEach(() => player.close());
const open = async (records: Saved = {}, options: PlayerOptions = {}) => {
  player = await openPanel('P_Setting', records, options);
};

test('each tap turns a switch, and its state is saved', async () => {
  await open();
  const switches = () => {
    const settings = GameStorage.Instance;
    return [settings.getMusicSwitchState(), settings.getSoundSwitchState(), settings.getShakeSwitchState()];
  };
  expect(switches()).toEqual([true, true, false]);
  for (const name of ['bgm', 'sound', 'vibrate']) await player.tap(name);
  expect(switches()).toEqual([false, false, true]);
  await player.tap('vibrate');
  await player.wait(1.1);
  const { KOWLmusicSwitchState, KOWLsoundSwitchState, KOWLshakeSwitchState } = player.saved;
  expect(KOWLmusicSwitchState).toBe('false');
  expect(KOWLsoundSwitchState).toBe('false');
  expect(KOWLshakeSwitchState).toBe('false');
});

test('a switch whose saved state is damaged is off, and can be switched on', async () => {
  await open({}, { save: { KOWLmusicSwitchState: 'x' } });
  await player.tap('bgm');
  expect(GameStorage.Instance.getMusicSwitchState()).toBe(true);
});

test('music that was switched off stays silent until a scene begins its own', async () => {
  await open();
  await AudioManager.Instance.playBgm('bgm', 'v_gameLobby');
  expect(sound.musicPlaying).toBe(true);
  await player.tap('bgm');
  await player.tap('bgm');
  expect(sound.musicPlaying).toBe(false);
  await AudioManager.Instance.playBgm('bgm', 'v_gameLobby');
  expect(sound.musicPlaying).toBe(true);
});

test('"save" writes the newest settings, and owns up if something could not be saved', async () => {
  await open();
  await player.tap('bgm');
  const tips = tipsFromNow();
  await player.tap('storageBtn');
  expect(player.saved.KOWLmusicSwitchState).toBe('false');
  app.host.storage.problem = () => '进度存不下';
  await player.wait(0.5);
  await player.tap('storageBtn');
  expect(tips).toEqual(['数据已存储', '进度存不下']);
});

describe('portraits', () => {
  const heads = () => player.find('ProtagonistHeadItem').map((head) => head.get(ProtagonistHeadItem));
  const tap = (id: number) => player.tap(heads().find(({ headId }) => headId === id)!.node);
  const ids = (state: 'unlocked' | 'isUsing') =>
    heads()
      .filter((head) => head[state])
      .map(({ headId }) => headId)
      .sort((a, b) => a - b);

  test('the first one is free, each of the others costs a video', async () => {
    await open();
    expect(ids('unlocked')).toEqual([1]);
    expect(ids('isUsing')).toEqual([1]);
    const answers: ((watched: boolean) => void)[] = [];
    vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => void answers.push(answer));
    await tap(5);
    await tap(6);
    expect(answers).toHaveLength(1);
    answers[0](false);
    expect(ids('unlocked')).toEqual([1]);

    await player.wait(0.5);
    await tap(5);
    answers[1](true);
    expect(ids('unlocked')).toEqual([1, 5]);
    expect(ids('isUsing')).toEqual([5]);
    await player.wait(0.5);
    await tap(1);
    expect(ids('unlocked')).toEqual([1, 5]);
    expect(ids('isUsing')).toEqual([1]);
    expect(answers).toHaveLength(2);
    expect(PlayerDataMgr.Instance.getProtagonistUsingHeadId()).toBe(1);
  });
});

test.each([
  [77, 0.5],
  [0, 0],
  [400, 1],
])('a volume knob let go at %d sets %d', async (x, volume) => {
  await open();
  const knob = node('knob', { w: 20, h: 20 });
  const silent = node('stopIcon');
  const rail = node('rail', { use: [new SettingSoundState().set({ adjustBtn: knob })] }, [knob, silent]);
  app.screen.addChild(rail);
  expect(knob.x).toBe(128);
  expect(silent.active).toBe(false);
  knob.emit('touch-move', { delta: { x: x - knob.x, y: 0 } });
  knob.emit('touch-end', {});
  expect(GameStorage.Instance.getSoundVolumeState()).toBe(volume);
  expect(sound.effectsVolume).toBe(volume);
  expect(silent.active).toBe(volume === 0);
});
