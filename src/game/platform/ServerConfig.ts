import { app, perRun, warn } from '#engine';
import { isPlain, safeEntries } from '../common/collections.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventDefine } from '../events/EventDefine.ts';
import { hostObject } from './hostObject.ts';

const CACHE = 'serverdata';

const defaults = () => ({
  shieldFunc: [] as string[],
  /** The first scene of new players, for side "a" and side "b". */
  enterscene: '序章',
  entersceneB: '序章',
  showBackBtn: true,
  showOpeningComic: true,
  gm: false,
  kanshutime: [] as string[],
  showPrologueJumpBtn: true,
  jump_talkBtn: true,
  hexie: false,
  newlist: [] as string[],
  hotlist: [] as string[],
  tipsanswer: [''],
  tuijian: [] as string[],
  /** Puzzle levels that come first, for side "a" and side "b". */
  sceneAlist: [] as string[],
  sceneBlist: [] as string[],
  sceneClist: [] as string[],
  sceneDlist: [] as string[],
  event_pointopen: ['level_win', 'into_level', 'level_use_business', 'into_level_total', 'adevent'],
  tt_event_pointopen: ['video', 'putscore', 'getscorelist', 'getscore', 'groupid', 'groupid_new', 'gameend'],
  /** Puzzle levels that are left out. */
  banlist: [] as string[],
  rank: false,
  shangyehuaType: 0,
  sortinglist: [] as string[],
  sortinglist_atlas: [] as string[],
  sortinglist_find: [] as string[],
  sidebar_access: false,
  levelTiyan: false,
  needSecondReport: true,
  needReportEvent: true,
  isHadRenWu1: false,
  openInterstitial: true,
  openInterstitialtime: 60,
  jiashidatas: [{ levelname: 'guhuazhaocha_font_biye', time: 60 }],
});

const instance = perRun(() => new ServerConfig());

/**
 * Remote configuration: built-in defaults, overwritten by the last stored reply of the back end, then by each new one.
 */
export class ServerConfig {
  static get Instance(): ServerConfig {
    return instance.get();
  }
  /** True if no reply was stored when the game started. */
  firstgame = false;
  gameconfig = { state: true, config: defaults() };
  topapp = { apps: [] as { appId: string }[], onlyapp: [], applist: [] };

  constructor() {
    const kept = readCache();
    if (kept) this.init(kept, true);
    else this.firstgame = true;
  }

  init(reply: any, fromCache = false): void {
    if (!isPlain(reply) || !isPlain(reply.gameconfig) || !isPlain(reply.gameconfig.config)) return;
    const held = this.gameconfig as Record<string, unknown>;
    for (const [name, member] of safeEntries(reply.gameconfig)) {
      const known = held[name];
      if (!isPlain(known)) held[name] = member;
      else if (isPlain(member)) overlay(known, member);
    }
    if (fromCache) return;
    const text = JSON.stringify(reply);
    console.log('2322222222', text);
    app.host.storage.set(CACHE, text);
    EventCenter.postEvent(EventDefine.EVENT_SERVERDATAENTER);
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Another game to show that the player has not looked at yet. */
  getNewApp(ownId?: string): { appId: string } | undefined {
    return this.topapp.apps.find(({ appId }) => appId !== ownId && !hostObject('wx')?.clickedApp?.(appId));
  }
}

/** Only a list can overwrite a list: a mistake in the back end must not remove all levels. */
function overlay(known: Record<string, unknown>, sent: object): void {
  for (const [key, value] of safeEntries(sent))
    if (!Array.isArray(known[key]) || Array.isArray(value)) known[key] = value;
}

function readCache(): unknown {
  const text = app.host.storage.get(CACHE);
  if (!text) return null;
  try {
    const kept = JSON.parse(text);
    console.log('获取本地服务器配置', kept);
    return kept;
  } catch (error) {
    warn('the kept configuration cannot be read', error);
    return null;
  }
}

// ------------------------------------------------------------ no screen uses these at present

export enum daoliuType {
  taolu1,
  taolu2,
  taolu3,
  taolu4,
}
export class SwitchDataObject {}
