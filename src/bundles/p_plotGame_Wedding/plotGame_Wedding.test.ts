import { afterEach, expect, test, vi } from 'vitest';
import { sound } from '#engine';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

const isOpen = () => UIManager.Instance.showingUIByName(PanelDef.V_plotGame_Wedding);
const enter = async (soundOn = true) => {
  const story = { plotTask: 6, currEvent: eEventNum.Task6_2 };
  const save = { KOWLsoundSwitchState: `${soundOn}` };
  player = await openPanel('V_GameLobby', story, { save, allowErrors: !soundOn });
  await player.tap('mainLineBtn');
  await player.until(isOpen);
};
const TAPS = ['enemyClick', 'boyClick', 'carClick', 'attackXia', 'attackOld', 'xiaClick'];
const tapWhenThere = async (target: string) => {
  await player.until(() => player.sees(target), 40);
  await player.wait(0.5);
  await player.tap(target);
  expect(player.sees(target)).toBe(false);
  expect(player.sees('finger')).toBe(false);
};

test.each([true, false])(
  'six taps and a talk with the father end the scene; with sound and his figure: %s',
  async (complete) => {
    await enter(complete);
    if (!complete) vi.spyOn(ConfigMgr.Instance, 'GetChallengeDataById').mockReturnValue(undefined);
    for (const target of TAPS) await tapWhenThere(target);
    for (let i = 0; i < 3; i++) {
      await player.until(() => player.sees('goonBtn'));
      expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task6_2);
      await player.wait(3.5);
      await player.tap('goonBtn');
    }
    await player.until(() => !isOpen());
    expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task7_1);
  },
);

test('closing the scene stops its sounds and its story', async () => {
  await enter();
  for (const target of TAPS.slice(0, 2)) await tapWhenThere(target);
  await player.until(() => player.sees('efx'));
  await player.wait(2);
  const suction = AudioManager.Instance.audioIdMap.get('吸收')!;
  expect(sound.state(suction)).toBe('playing');
  UIManager.Instance.closeUI(PanelDef.V_plotGame_Wedding);
  expect(sound.state(suction)).not.toBe('playing');
  await player.wait(12);
  expect(player.sees('goonBtn')).toBe(false);
  expect(PlotDataMgr.Instance.CurrEvent).toBe(eEventNum.Task6_2);
});
