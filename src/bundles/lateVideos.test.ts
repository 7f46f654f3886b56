// A player who has watched a video gets its reward, even if the scene closed before the video ended.
import { afterEach, expect, test, vi } from 'vitest';
import { DataCtrl } from '#game/actions/DataCtrl';
import { StorageData } from '#game/data/StorageData';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { Player } from '#play/Player';

let player: Player;
afterEach(() => player.close());

const click = (name: string) => (view: any) => view.click({}, name);
/** For videos that are not asked for in a browser, where the same thing is free. */
function inMiniGameHost(ask: () => void): void {
  const usual = PlatformConfig.PlatformType;
  PlatformConfig.PlatformType = ePlatformType.TTGame;
  ask();
  PlatformConfig.PlatformType = usual;
}
test.each<[keyof typeof PanelDef & string, (view: any) => void]>([
  ['V_GameKanShu', click('jisukankan')],
  ['P_APFGameFail', click('relive')],
  ['P_MiniGameEnd', (view) => Object.assign(view, { data: { isNew: true } }).clickRestart()],
  ['S_Cxz_DaQiQiu', (view) => view.btnAddZiDan()],
  ['S_Guaguale', (view) => view.openGameView({ target: view.container.findDeep('shipin').parent.parent })],
  ['S_MiniGameJSGGW', (view) => view.ultimate.useUltimate()],
  ['S_Zhengjiuruyan', (view) => inMiniGameHost(() => view.clearBtn())],
  ['P_plotGame_PoWu', click('jump')],
  ['V_plotGame_DestroyHome', click('tip')],
])('%s owes the reward after it was closed', async (panel, ask) => {
  const path = PanelDef[panel] as string;
  player = await Player.open({ panel });
  await player.until(() => UIManager.Instance.showingUIByName(path));
  let answer = (_watched: boolean) => {};
  const asked = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((done) => void (answer = done));
  ask(UIManager.Instance.getUIByName(path));
  UIManager.Instance.closeUI(path);
  answer(true);
  expect(StorageData.getLocalItem<string[]>('KOWLvideosOwed', [])).toEqual([asked.mock.lastCall![1]]);
});
