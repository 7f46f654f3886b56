import { bundles } from '#bundles/index';
import { isBuilt, levels } from '#chapters/index';
import { app, assets, nextFrame } from '#engine';
import type { Host } from '#engine/host/Host';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { PlatformMgr } from '#game/platform/PlatformMgr';
import { type TestAd, TestPlatform } from '#game/platform/TestPlatform';
import { Global } from '#game/run/Global';
import { networkNotice } from '#game/run/NetworkNotice';
import { waitingBubbles } from '#game/run/WaitingBubbles';
import { ePlatformType } from '#game/TypeManager';
import type { Hanzi_LevelConfig } from '#game/tables/rows';
import { fetchFirst, fetchRest } from './fetching.ts';
import { openServices } from './services.ts';

export interface StartOptions {
  /** Called when the player sees the loading screen. */
  onVisible?(): void;
  /** Key or path of a panel, or name of a chapter level, to open in place of the first view. */
  panel?: string;
  /** How rewarded videos end; absent: as watched, at once. */
  ad?: TestAd;
  /** Kind of host the game believes it runs on, by its name in `ePlatformType`. */
  kind?: string;
}

/** Starts the game on a host, for players and in tests alike. Resolves once it has all that the first scene needs. */
export async function startGame(host: Host, options: StartOptions = {}): Promise<void> {
  assets.register({ ...bundles, ...levels });
  const opened = app.open(host);
  const firstScene = fetchFirst(); // while the renderer opens
  await opened;
  await openServices();
  app.start();
  await openLoadingScreen(options);
  nextFrame(() => options.onVisible?.());
  void fetchRest();
  if (!(await firstScene)) throw new Error('the first scene is incomplete');
}

/** Opens the loading screen, which opens the first view. */
async function openLoadingScreen({ panel, ad, kind }: StartOptions): Promise<void> {
  PlatformConfig.forced = hostKind(kind);
  if (ad) PlatformMgr.Instance().platform = new TestPlatform(ad);
  Global.directPanel = panel ? panelPath(panel) : null;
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
