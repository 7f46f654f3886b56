import { afterEach, expect, test } from 'vitest';
import { MailDataMgr } from '#game/data/MailDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { listed, openPanel, readOn } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { eOtherPlot } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

const isOpen = () => UIManager.Instance.showingUIByName(PanelDef.V_plotGame_OtherStory);
const isTold = () => PlotDataMgr.Instance.getOtherStoryFinishedByType(eOtherPlot.other_1);
const levelUp = async () => {
  PlayerDataMgr.Instance.setPlayerLv(1);
  await player.until(isOpen);
};

test('level 255 opens the scene, and so does each later level until the scene was seen to its end', async () => {
  player = await openPanel('V_GameLobby', {
    plotTask: 4,
    currEvent: 18,
    playerLv: 254,
    otherStoryFinished: listed(false),
  });
  await levelUp();
  await readOn(player, 2);
  UIManager.Instance.closeUI(PanelDef.V_plotGame_OtherStory);
  await player.wait(1);
  expect(isTold()).toBe(false);

  await levelUp();
  await readOn(player, 7);
  expect(isTold()).toBe(false);
  await player.until(() => !isOpen(), 12);
  expect(isTold()).toBe(true);
  expect(MailDataMgr.Instance.getMailList().some(({ id }) => id === 6)).toBe(true);
  await player.until(() => player.sees('tvNode'));
});
