import { afterEach, expect, test } from 'vitest';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { openPanel, readOn } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { eEventNum } from '#game/tables/PlotTask';
import type { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

const HERE = PanelDef.V_plotGame_YueDing;
const isOpen = () => UIManager.Instance.showingUIByName(HERE);
const STORY = { plotTask: 3, currEvent: eEventNum.Task3_2 };

test.each([false, true])(
  'after five lines the player is back in the lobby, and the story goes on unless it was a replay: %s',
  async (replay) => {
    player = await openPanel('V_GameLobby', STORY);
    if (replay) void UIManager.Instance.showUI(HERE, true, (panel) => panel.setOpenTypeIsTrue());
    else await player.tap('mainLineBtn');
    await player.until(isOpen);
    await readOn(player, 5);
    expect(isOpen()).toBe(false);
    await player.wait(1.5);
    expect(AudioManager.Instance.bgmName).toBe('bgm');
    const { CurrEvent } = PlotDataMgr.Instance;
    expect(CurrEvent > eEventNum.Task3_2).toBe(!replay);
    await player.tap('mainLineBtn');
    await player.wait(1);
    expect(isOpen()).toBe(replay);
  },
);
