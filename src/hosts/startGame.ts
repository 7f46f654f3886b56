import { bundles } from '#bundles/index';
import { isBuilt, levels } from '#chapters/index';
import { app, assets } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { PlatformMgr } from '#game/platform/PlatformMgr';
import { type TestAd, TestPlatform } from '#game/platform/TestPlatform';
import { GameWindow } from '#game/run/GameWindow';
import { Global } from '#game/run/Global';
import { networkNotice } from '#game/run/NetworkNotice';
import { waitingBubbles } from '#game/run/WaitingBubbles';
import { ePlatformType } from '#game/TypeManager';
import type { Hanzi_LevelConfig } from '#game/tables/rows';

export interface StartOptions {
  /** Key or path of a panel, or name of a chapter level, to open in place of the first view. */
  panel?: string;
  /** How rewarded videos end; absent: as watched, at once. */
  ad?: TestAd;
  /** Kind of host the game believes it runs on, by its name in `ePlatformType`. */
  host?: string;
}

/** Opens the loading screen, which starts everything else. */
export async function startGame(options: StartOptions = {}): Promise<void> {
  EventCenter.clear();
  GlobalData.reset();
  GameWindow.reset();
  assets.register({ ...bundles, ...levels });
  PlatformConfig.forced = hostKind(options.host);
  if (options.ad) PlatformMgr.Instance().platform = new TestPlatform(options.ad);
  Global.directPanel = options.panel ? panelPath(options.panel) : null;
  app.screen.addChild(networkNotice());
  app.screen.addChild(waitingBubbles());
  const loadingScreen = await assets.prefab('resources/prefab/TransView');
  await assets.preload('resources/texture/loading/');
  app.screen.addChild(loadingScreen());
}

function panelPath(name: string): string {
  if (isBuilt(name)) {
    const level = { id: 0, prefab: name, title: name, target: '', leveltype: 0 } as Hanzi_LevelConfig;
    EventCenter.postWaitEvent(EventController.GAME_MAIL_SEND_HANZI_CHAPTER_STATE, level);
    return PanelDef.V_ChapterMain;
  }
  const path = Object.hasOwn(PanelDef, name) ? (PanelDef as unknown as Record<string, string>)[name] : name;
  if (!path.includes('/')) throw new Error(`no panel "${name}"`);
  return path;
}
function hostKind(name?: string): ePlatformType | null {
  if (!name) return null;
  if (!(name in ePlatformType)) throw new Error(`no host "${name}"`);
  return ePlatformType[name as keyof typeof ePlatformType];
}
