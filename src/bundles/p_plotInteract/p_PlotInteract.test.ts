import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { sound } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { delayNextBundle } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eRole } from '#game/plot/eRole';
import { PlotManager } from '#game/plot/PlotManager';
import { AudioManager } from '#game/sound/AudioManager';
import { Player } from '#play/Player';
import type { p_PlotInteract } from './p_PlotInteract.ts';
import { typedFrames } from './typewriter.ts';

test.each([
  ['你好', ['你', '你好']],
  ['abc<b>de</b>', ['a', 'ab', 'abc', 'abc<b>d</b>', 'abc<b>de</b>']],
  ['<i>a</i>b<u>c</u>', ['<i>a</i>', '<i>a</i>b', '<i>a</i>b<u>c</u>']],
  ['', []],
])('"%s" is typed without an open tag', (text, frames) => {
  expect(typedFrames(text)).toEqual(frames);
});

describe('the panel', () => {
  let player: Player;
  let panel: p_PlotInteract;
  beforeEach(async () => {
    player = await Player.open({ panel: 'P_PlotInteract' });
    await player.until(() => player.sees('p_PlotInteract') && !player.sees('TransView'));
    panel = UIManager.Instance.getUIByName(PanelDef.P_PlotInteract)!;
  });
  afterEach(() => player.close());

  test('goes on at a tap once the line is whole, and when another screen says so', async () => {
    const done = vi.fn();
    void panel.setString('一二三四五六七八九十', eRole.lry, done);
    await player.wait(0.3);
    await player.tap('goonBtn');
    expect(done).not.toHaveBeenCalled();
    await player.wait(0.4);
    expect(panel.richText.text).toBe('一二三四五六七八九十');
    await player.tap('goonBtn');
    expect(done).toHaveBeenCalledTimes(1);
    expect(player.sees('p_PlotInteract')).toBe(false);

    void UIManager.Instance.showUI(PanelDef.P_PlotInteract, (shown) =>
      shown.setString('跟着小手', eRole.yoyo, done, false),
    );
    await player.wait(0.1);
    expect(player.sees('goonBtn')).toBe(false);
    EventCenter.postEvent(EventController.GAME_PLOT_CONTINUE_INFORM);
    expect(done).toHaveBeenCalledTimes(2);
  });

  test('the voice stops with its line', async () => {
    void panel.setString('我说完了', eRole.lry, null, true, '1', 'bundle/p_plotInteract/audio/');
    await player.wait(0.5);
    const voice = AudioManager.Instance.audioIdMap.get('1')!;
    expect(sound.state(voice)).toBe('playing');
    await player.tap('goonBtn');
    expect(sound.state(voice)).toBe('stopped');
  });

  test('a line that points to a button does not appear if the button was pressed while the line loaded', async () => {
    const speak = (done: () => void) => {
      delayNextBundle(2);
      DataCtrl.syncTalk('点这里', eRole.yoyo, done, false);
    };
    panel.hide();
    const late = vi.fn();
    const heard = vi.fn();
    speak(late);
    await player.wait(1);
    EventCenter.postEvent(EventController.GAME_PLOT_CONTINUE_INFORM);
    await player.wait(2);
    expect(player.sees('p_PlotInteract')).toBe(false);
    expect(late).toHaveBeenCalledTimes(1);
    speak(heard);
    await player.wait(3);
    expect(player.sees('p_PlotInteract')).toBe(true);
    expect(heard).not.toHaveBeenCalled();
  });

  test('a line of the story can be continued after a guided one, and shows the lady', async () => {
    const next = vi.spyOn(PlotManager.Instance, 'completeSceneMsg').mockReturnValue();
    const lady: boolean[] = [];
    EventCenter.regisEvent(EventController.GAME_LOBBY_LADY_SHOW_UPDATE, (shown) => lady.push(shown), lady);
    void panel.setString('跟着小手', eRole.yoyo, null, false);
    await player.wait(1);
    void panel.setData(1);
    await player.wait(3);
    await player.tap('face');
    expect(next).toHaveBeenCalledTimes(1);
    void panel.setData(2);
    void panel.setData(99);
    await player.wait(0.2);
    expect(panel.currMsg?.id).toBe(2);
    expect(lady).toEqual([true, false]);
  });

  test('the end of a guided line does not skip the line of the story whose place it took', async () => {
    const next = vi.spyOn(PlotManager.Instance, 'completeSceneMsg').mockReturnValue();
    void panel.setData(3);
    await player.wait(1);
    void panel.setString('跟着小手', eRole.yoyo, null, false);
    EventCenter.postEvent(EventController.GAME_PLOT_CONTINUE_INFORM);
    expect(next).not.toHaveBeenCalled();
    expect(player.sees('p_PlotInteract')).toBe(false);
  });

  test.each([
    ['夏树', eRole.xs, 'xsUneasy'],
    ['遥遥', eRole.yoyo, 'yoyo'],
  ])('a hesitant line of %s shows the uneasy portrait if there is one', async (_, speaker, face) => {
    void panel.setString('嗯……', speaker);
    await player.wait(0.5);
    expect(panel.otherBodySp.picture).toBe(`r_gameHead/roleIcon/${face}`);
  });
});
