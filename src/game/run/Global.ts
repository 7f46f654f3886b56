import { assets, Component, type Node, perRun, warn } from '#engine';
import { GameUtils } from '../actions/GameUtils.ts';
import type { BaseManager } from '../BaseManager.ts';
import { randomInt } from '../common/chance.ts';
import { syncLoadBundle } from '../common/syncLoadBundle.ts';
import { DataManager } from '../data/DataManager.ts';
import { GameStep, GameStorage } from '../data/GameStorage.ts';
import { GlobalData } from '../data/GlobalData.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventDefine } from '../events/EventDefine.ts';
import { PanelDef } from '../PanelDef.ts';
import { GameManager } from '../panels/GameManager.ts';
import { NodeManager } from '../panels/NodeManager.ts';
import { type PanelAt, UIManager } from '../panels/UIManager.ts';
import { hostObject, launchOptions } from '../platform/hostObject.ts';
import { murl } from '../platform/murl.ts';
import { PlatformConfig } from '../platform/PlatformConfig.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { ServerConfig } from '../platform/ServerConfig.ts';
import { Tool } from '../platform/Tool.ts';
import { UpdateManager } from '../platform/UpdateManager.ts';
import { followProgress } from '../plot/followProgress.ts';
import { ConfigMgr, eConfigTable, type TableAsset } from '../tables/ConfigMgr.ts';
import { EventManager } from './EventManager.ts';
import { GameWindow } from './GameWindow.ts';
import { TimeManager } from './TimeManager.ts';

const ON_TOP = 10000;
/** Entry scenes of the configuration that are mini-games. */
const MINI_GAME_ENTRIES: Record<string, [id: number, caption: string]> = {
  拯救如烟: [1, '正在加载拯救如烟资源1'],
  天降水枪: [2, '正在加载天降水枪资源2'],
  高速传单: [3, '正在加载高速传单资源1'],
};
const STEP_CAPTIONS = {
  new: {
    [GameStep.Prologue]: '正在加载序章资源2',
    [GameStep.House]: '正在加载破屋资源1',
    [GameStep.Lobby]: '正在加载大厅资源2',
  },
  back: {
    [GameStep.Prologue]: '正在加载序章资源3',
    [GameStep.House]: '正在加载破屋资源2',
    [GameStep.Lobby]: '正在加载大厅资源3',
  },
};

const run = perRun((): { global: Global | null } => ({ global: null }));

/** Starts the game behind the loading screen, opens the first view and updates the managers. Sits on the canvas. */
export class Global extends Component {
  static get Instance(): Global | null {
    return run.get().global;
  }
  /** True once all managers exist. */
  static get isReady(): boolean {
    return !!Global.Instance?.allManager.length;
  }
  /** Panel to open in place of the first view. */
  static directPanel: string | null = null;

  /** The loading screen. */
  declare TransViewNode: Node;
  readonly ManangerList = [DataManager, EventManager, TimeManager, UpdateManager];
  allManager: BaseManager[] = [];

  override onLoad(): void {
    run.get().global = this;
    GlobalData.GlobalNode = this.node;
    // the code of the puzzle levels loads in the background
    void syncLoadBundle('hanzi_script');
    EventCenter.regisEvent(EventDefine.EVENT_ONSHOW, this.onGameShow, this);
    EventCenter.regisEvent(EventDefine.EVENT_ONHIDE, this.onGameHide, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventDefine.EVENT_ONSHOW, this.onGameShow, this);
    EventCenter.removeEvent(EventDefine.EVENT_ONHIDE, this.onGameHide, this);
    run.get().global = null;
  }
  override update(dt: number): void {
    for (const manager of this.allManager) manager.update(dt);
  }

  async globalGameInit(): Promise<void> {
    GameWindow.LoadingDesc = '正在创建游戏Loading';
    if (!(await this.creLoading())) return;
    GameWindow.LoadingDesc = '正在注入节点资源';
    this.TransViewNode = this.node.child('TransView');
    this.TransViewNode.zIndex = ON_TOP;
    NodeManager.Instance.setCanvasNode(this.node);
    void this.addGuideMask();
    GameWindow.LoadingDesc = '正在平台实例化';
    PlatformConfig.Instance;
    GameWindow.LoadingDesc = '正在本地存储实例化';
    GameStorage.Instance;
    GameWindow.LoadingDesc = '正在平台初始化';
    PlatformMgr.Instance().init({
      title: '游戏主入口',
      onLoginned: (user) => Tool.log('murl-->游戏初始化服务器数据完成', user),
    });
    GameUtils.getStorageSize();
    GameWindow.LoadingDesc = '正在加载配置文件';
    await this.loadResData();
  }
  /** Adds the loading screen between scenes, which isn't a panel. */
  async creLoading(): Promise<Node | null> {
    const prefab = await assets.prefab(PanelDef.L_Loading).catch(() => null);
    if (!prefab) return null;
    const overlay = prefab();
    overlay.name = 'UILoading';
    overlay.zIndex = ON_TOP;
    overlay.active = false;
    return this.node.addChild(overlay);
  }
  /** Loads the story's pointing hand and the mask with a hole in the background. */
  async addGuideMask(): Promise<void> {
    const add = async (path: string, name: string, z: number) => {
      const made = (await assets.prefab(path).catch(() => null))?.();
      if (!made) return null;
      made.name = name;
      made.zIndex = z;
      made.active = false;
      return this.node.addChild(made);
    };
    GlobalData.GuideMaskTouch = (await add('communal2/prefab/mask2', 'mask2', 999))?.get('TouchBlocker2') ?? null;
    GlobalData.Guide = await add('communal2/prefab/guide', 'guide', 1000);
  }

  async loadResData(): Promise<void> {
    this.TransViewNode.active = true;
    const tables = await this.loadJsonData();
    if (!tables.length) return warn('加载json出错！');
    ConfigMgr.Instance.ReadData(tables);
    this.initDataInfo();
    this.initRender();
  }
  async loadJsonData(): Promise<TableAsset[]> {
    const bundle = await assets.load('res');
    const names = Object.values(eConfigTable).filter((name) => typeof name === 'string');
    return names.map((name) => ({ name, json: bundle?.json(`json/${name}`) })).filter(({ json }) => json);
  }
  initDataInfo(): void {
    followProgress();
    for (const Manager of this.ManangerList) {
      const manager = new Manager();
      this.allManager.push(manager);
      manager.init();
    }
    murl.log('各类存储数据实例化完毕！');
  }
  initRender(): void {
    Tool.log('玩家真实登录天数：', GameStorage.Instance.getGamePlayDay());
    GlobalData.AcIncomeMultiple = PlayerDataMgr.Instance.getAcIncomeCdState() > 0 ? 2 : 1;
    GameWindow.LoadingDesc = '正在加载服务器数据';
    if (Global.directPanel) this.#open(Global.directPanel, `正在加载${Global.directPanel}`);
    else if (GameStorage.Instance.getIsNewPlayer()) this.#welcome();
    else this.#openStep(STEP_CAPTIONS.back);
  }

  // ------------------------------------------------------------ the first view

  #welcome(): void {
    const settings = GameStorage.Instance;
    const query = launchOptions(hostObject('tt'))?.query;
    if (query) Tool.log('新玩家：---------------启动参数---------------', query.zpd);
    settings.setIsNewPlayer(false);
    if (!settings.getTwoSidesConfig()) settings.setTwoSidesConfig(randomInt(0, 9) > 5 ? 'b' : 'a');
    const side = settings.getTwoSidesConfig();
    const { enterscene, entersceneB } = ServerConfig.Instance.gameconfig.config;
    const entry = side === 'a' ? enterscene : entersceneB;
    Tool.log('------------随机进入游戏配置------------', side, entry);

    if (query?.zpd === '1') this.#openMiniGame(1, '正在加载天降水枪资源1');
    else if (entry === '序章') this.#openPrologue('正在加载序章资源1');
    else if (entry === '游戏大厅') this.#open(PanelDef.V_GameLobby, '正在加载游戏大厅资源1');
    else if (Object.hasOwn(MINI_GAME_ENTRIES, entry)) this.#openMiniGame(...MINI_GAME_ENTRIES[entry]);
    else this.#openStep(STEP_CAPTIONS.new);
  }
  #openStep(captions: Record<GameStep, string>): void {
    const step = GameStorage.Instance.getGameStep();
    if (step === GameStep.Prologue) this.#openPrologue(captions[step]);
    else if (step === GameStep.House) this.#open(PanelDef.P_plotGame_PoWu, captions[step]);
    else this.#open(PanelDef.V_GameLobby, captions[GameStep.Lobby]);
  }
  #openPrologue(caption: string): void {
    this.#open(PanelDef.V_GamePrologue, caption, (prologue) => prologue.startPrologue());
  }
  #openMiniGame(id: number, caption: string): void {
    GameWindow.LoadingDesc = caption;
    GameManager.syncLaunchMiniGame(id, true, () => {
      GameStorage.Instance.setGameStep(GameStep.Lobby);
      this.#loaded();
    });
  }
  #open<P extends string>(path: P, caption: string, then?: (panel: PanelAt<P>) => void): void {
    GameWindow.LoadingDesc = caption;
    void UIManager.Instance.showUI(path, false, (panel) => {
      this.#loaded();
      then?.(panel);
    });
  }
  /** Ends the loading bar, and with it the loading screen. */
  #loaded(): void {
    const screen = this.TransViewNode.tryGet<Component & { isLoadingFinished: boolean }>('DataLoading');
    if (screen) screen.isLoadingFinished = true;
  }

  gotoGameLobby(loading = false): void {
    void UIManager.Instance.showUI(PanelDef.V_GameLobby, loading);
  }

  // ------------------------------------------------------------ the host

  /** Notes that the player came from the host's sidebar. */
  onGameShow(options?: { launch_from?: string; location?: string }): void {
    if (!hostObject('tt')) return;
    if (options?.launch_from === 'homepage' && options.location === 'sidebar_card') GlobalData.SidebarEnterGame = true;
  }
  /** Each way through the sidebar brings one reward. Who is called away before he has claimed it still gets it. */
  onGameHide(): void {
    if (GameStorage.Instance.getSidebarRewardClaimState()) GlobalData.SidebarEnterGame = false;
  }
}
