import { expect, test } from 'vitest';
import { assets, input } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { pathOf } from '#play/visibleNodes';

const paths = PanelDef as unknown as Record<string, string>;
const SCENES = PanelDef.panels.filter((key) => /^([VS]_|P_plotGame)/.test(key) && key !== 'V_GameLobby');
const STEP = 75;

test('no scene lets touches through to the car wash below it', { tags: 'long' }, async () => {
  const leaks: string[] = [];
  for (const key of SCENES) {
    const player = await openPanel('V_GameLobby', {}, { allowErrors: true });
    const isBuilt = await assets.prefab(paths[key]).then(Boolean, () => false);
    if (!isBuilt) {
      player.close();
      continue;
    }
    void UIManager.Instance.showUI(paths[key], false);
    await player.until(() => UIManager.Instance.showingUIByName(paths[key]));
    await player.wait(0.5);
    // the dialogue panel covers everything while it writes a line
    UIManager.Instance.closeUI(PanelDef.P_PlotInteract);
    for (let place = STEP / 2; place < 750 * 17; place += STEP) {
      const touched = input.nodeAt({ x: place % 750, y: Math.floor(place / 750) * STEP + STEP / 2 });
      if (!touched || !pathOf(touched).startsWith('View/GameLobby')) continue;
      leaks.push(`${key}: ${touched.name}`);
      break;
    }
    player.close();
  }
  expect(leaks).toEqual([]);
});
