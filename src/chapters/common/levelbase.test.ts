import { afterEach, expect, test, vi } from 'vitest';
import { app, assets, Label, label, node, type SoundClip, sound, voice } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { openPanel } from '#game/panels/testing';
import { UIHelp } from '#game/panels/UIHelp';
import { AudioManager } from '#game/sound/AudioManager';
import type { Player, PlayerOptions } from '#play/Player';
import { Globe } from './Globe.ts';
import { levelRoot } from './level.prefab.ts';
import { levelbase } from './levelbase.ts';
import { BRISK, Speech } from './Speech.ts';
import { shangyehua } from './shangyehua.ts';
import { recordEnds } from './testing.ts';
import { zidonghua } from './zidonghua.ts';

class level_test extends levelbase {
  override daans = ['a', 'b', 'c'];
  protected override get canSkipLine(): boolean {
    return true;
  }
  tapAway = () => this.skipLine();
  isAnswer = () => !this.speech.isStillSkipping();
}
let player: Player;
let level: level_test;
afterEach(() => player.close());
/** A level with two bubbles, whose voice "1" lasts one second. */
async function open(soundOn = true, options: PlayerOptions = {}) {
  player = await openPanel('P_Setting', {}, options);
  const sounds: Record<string, SoundClip> = { 'audio/1': voice('x', '一', 1), 'audio/2': voice('x', '二', 1) };
  sounds['audio/long'] = voice('x', '三', 3);
  assets.register({ level_test: async () => ({ default: { name: 'level_test', sounds } }) });
  await assets.load('level_test');
  GameStorage.Instance.setSoundSwitchState(soundOn);
  level = new level_test();
  const bubble = (i: number) => node(`bubble${i}`, { active: false }, [label('words', '')]);
  app.screen.addChild(levelRoot('level_test', level, [bubble(0), bubble(1)]));
  for (const i of [0, 1]) level.speakers[`speaker${i}`] = { bubble: level.node.child(`bubble${i}/words`).get(Label) };
}
const shown = () => [0, 1].filter((i) => level.node.child(`bubble${i}`).active);

test('the last seconds tick, and a closing scene, a popup and a solved level stop the clock', async () => {
  await open();
  // silent: the ticks would wait for their bundle, and might be heard in the next test
  const ticks = vi.spyOn(AudioManager.Instance, 'playSoundHanzi').mockResolvedValue();
  for (let frame = 0; frame < 120 * 60; frame++) level.levelUpdate(1 / 60);
  expect(ticks.mock.calls.filter(([name]) => name === '读秒')).toHaveLength(6);
  level.timeFrm = 50;
  level.hanziGamePause = true;
  level.levelUpdate(1);
  level.hanziGamePause = false;
  for (const step of level.daans.keys()) level.addShangYeHuaId(step);
  level.levelUpdate(1);
  expect(level.timeFrm).toBe(50);
  level.daans.push('one more step');
  level.levelUpdate(1);
  level.end(false, () => level.stage.wait(9));
  level.levelUpdate(1);
  expect(level.timeFrm).toBe(49);
  level.addTimeByAd();
  expect(level.timeFrm).toBe(169);
});

test('a line stays for two seconds after its voice, and a newer line ends it at once', async () => {
  await open();
  const heard: string[] = [];
  const say = (voice: string, bubble: number) =>
    Globe.getInstance().playSoundCall(level, voice, voice, bubble, () => heard.push(voice));
  say('', 0);
  say('1', 0);
  await player.wait(1);
  expect(heard).toEqual(['']);
  expect(shown()).toEqual([0]);
  say('2', 1);
  expect(heard).toEqual(['', '1']);
  expect(shown()).toEqual([1]);
  await player.wait(2.9);
  expect(shown()).toEqual([1]);
  await player.wait(0.2);
  expect(heard).toEqual(['', '1', '2']);
  expect(shown()).toEqual([]);
  // a stopped voice ends its line, so that the script goes on
  say('1', 5);
  await player.wait(0.5);
  level.stopAudioAll();
  await player.wait(1.6);
  expect(heard).toEqual(['', '1', '2', '1']);
  // a line that was said twice is silenced by the next one, too
  const play = vi.spyOn(sound, 'effect');
  say('long', 0);
  await player.wait(1);
  say('long', 0);
  await player.wait(1.2);
  say('2', 1);
  expect(play.mock.results.map(({ value }) => sound.state(value))).toEqual(['stopped', 'stopped', 'playing']);
});

test('with BRISK speech a bubble stays readable after its line, until somebody else speaks', async () => {
  await open();
  level.speech = new Speech(level, BRISK);
  const heard: string[] = [];
  const say = (voice: string, bubble: number) => level.speech.speak(voice, voice, bubble, () => heard.push(voice));
  say('1', 0);
  await player.wait(1.6);
  expect(heard).toEqual(['1']);
  expect(shown()).toEqual([0]);
  say('2', 1);
  expect(shown()).toEqual([1]);
  await player.wait(2.9);
  expect(heard).toEqual(['1', '2']);
  expect(shown()).toEqual([1]);
  await player.wait(0.2);
  expect(shown()).toEqual([]);
});

test('a remark that is replaced by the next line closes its bubble for good', async () => {
  await open();
  level.speech = new Speech(level, BRISK);
  const say = (voice: string, bubble: number) =>
    new Promise<void>((done) => level.speech.speak(voice, voice, bubble, done));
  void say('1', 0).then(() => say('2', 0));
  void say('long', 1);
  await player.wait(0.1);
  expect(shown()).toEqual([0]);
});

test('who taps lines away gives no answer by mistake, until his fingers rest or tap on for two seconds', async () => {
  await open();
  for (const [pause, answers] of [
    [0.3, [false, false, false, false, false, false, true]],
    [0.6, [true]],
  ] as const) {
    level.tapAway();
    const heard: boolean[] = [];
    for (const _ of answers) {
      await player.wait(pause);
      heard.push(level.isAnswer());
    }
    expect(heard).toEqual(answers);
  }
});

test('without sound a line can be read for two seconds, a long one as long as its voice', async () => {
  await open(false);
  const heard: string[] = [];
  const say = (name: string) => Globe.getInstance().playSoundCall(level, '1', name, 0, () => heard.push(name));
  say('first');
  await player.wait(1);
  say('second');
  expect(heard).toEqual(['first']);
  expect(shown()).toEqual([0]);
  await player.wait(1.05);
  expect(heard).toEqual(['first']);
  expect(shown()).toEqual([0]);
  await player.wait(1);
  expect(heard).toEqual(['first', 'second']);
  expect(shown()).toEqual([]);
  Globe.getInstance().playSoundCall(level, 'long', 'long', 0, () => {});
  await player.wait(2.9);
  expect(shown()).toEqual([0]);
  await player.wait(0.2);
  expect(shown()).toEqual([]);
});

test('playSound resolves at the end of a sound, starts a loop once, and stops with the level', async () => {
  await open(true, { allowErrors: true });
  const ends: unknown[] = [];
  void level.playSound('1').then((id) => ends.push(typeof id));
  void level.playSound('missing').then((id) => ends.push(id));
  await player.wait(1.1);
  expect(ends).toEqual(['number']);
  await player.wait(1);
  expect(ends).toEqual(['number', undefined]);
  expect(player.failures).toEqual(['no sound "level_test/audio/missing"']);
  const play = vi.spyOn(sound, 'effect');
  void level.playSound('2', true);
  void level.playSound('2', true);
  const [{ value: looping }] = play.mock.results;
  expect(play).toHaveBeenCalledTimes(1);
  expect(sound.state(looping)).toBe('playing');
  level.node.active = false;
  expect(sound.state(looping)).toBe('stopped');
});

test('a win is saved before its closing scene, reported after it, and final', async () => {
  await open();
  const heard = recordEnds();
  level.end(true, () => level.stage.wait(2));
  level.end(false, () => level.stage.wait(0.1));
  expect(heard.isSaved).toBe(true);
  await player.wait(2.9);
  expect(heard.ends).toEqual([]);
  await player.wait(2);
  expect(heard.ends).toEqual(['level_game_win']);
});

test('a level reports its end once', async () => {
  await open();
  const { ends: told } = recordEnds();
  const tip = vi.spyOn(UIHelp, 'showTip');
  Globe.getInstance().setGameOver(level, false);
  Globe.getInstance().setGameOver(level, true);
  expect(told).toEqual([]);
  expect(tip.mock.calls).toEqual([['游戏失败']]);
  await player.wait(1.1);
  expect(told).toEqual(['level_game_fail']);
});

test('the hint on offer is the first step that is not done', async () => {
  await open();
  for (const [done, hint] of [
    [[], 'a'],
    [[1], 'a'],
    [[0, 1], 'c'],
    [[0, 2], 'b'],
    [[0, 1, 2, 1], 'c'],
  ]) {
    level.node.child('shangyehuond').get(shangyehua).hadUsedIds = done as number[];
    expect(level.getAnswer().str).toBe(hint);
  }
  const hints = new shangyehua().set({ tips: ['a', '', 'b', 'c'], hadUsedIds: [0], getDaAnId: [2] });
  expect(hints.getAllStr()).toBe(
    '<color=#000000>1:a</c>\n<color=#000000>2:b</c><color=#FF0000>(未完成)</c>\n<color=#000000>3:</c><color=#FF0000>(未获得)</c>\n',
  );
});

test('autoplay chooses six seconds after the last call of randomChoose', async () => {
  await open();
  const chosen = vi.fn();
  level.autoplay = new zidonghua(level, 'canclickbtn', chosen, true);
  level.randomChoose();
  await player.wait(7);
  expect(chosen).not.toHaveBeenCalled();
  HanZiDataMgr.Instance.IsRandomChoose = true;
  level.randomChoose();
  await player.wait(4);
  level.randomChoose();
  await player.wait(4);
  expect(chosen).not.toHaveBeenCalled();
  await player.wait(3);
  expect(chosen).toHaveBeenCalledOnce();
});
