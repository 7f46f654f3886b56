import { app, assets, fillParent, guarded, input, type Node, network, node, type Prefab, warn } from '#engine';
import { UIConfig } from '../data/UIConfig.ts';
import { wallClock } from '../data/wallClock.ts';
import { PanelDef } from '../PanelDef.ts';
import { perRun } from '../perRun.ts';
import { MainPlotData } from '../plot/MainPlotData.ts';
import { LayerType } from '../TypeManager.ts';
import type { BaseUI } from './BaseUI.ts';
import type { BaseUIPopup } from './BaseUIPopup.ts';
import { buildPanel, bundleOf, fetchPictures, nameOf } from './buildPanel.ts';
import { NodeManager } from './NodeManager.ts';
import { SceneAhead } from './SceneAhead.ts';
import { fillsScreen, SCENES, SceneChange } from './SceneChange.ts';

/** The type of the panel at each path of `PanelDef`. Bundles add theirs in their `index.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: the bundles fill it
export interface Panels {}
export type PanelAt<P extends string> = P extends keyof Panels ? Panels[P] : BaseUI;

type Callback<P extends string = string> = (panel: PanelAt<P>) => void;
interface Request {
  uiClass: string;
  callback: ((panel: BaseUI) => void) | null;
  /** The loading picture is shown until the panel is there. */
  loading: boolean;
  /** The scene in which it was asked for, and when. */
  from: BaseUI | null;
  time: number;
  /** Its bundle is loaded. */
  arrived: boolean;
  /** Asked once the panel is ready: if it says no, the panel isn't shown. */
  isWanted?: () => boolean;
}

const LAYERS: Record<string, LayerType> = {
  [PanelDef.TP_Tip]: LayerType.Tip_Popup,
  [PanelDef.T_TaskTip]: LayerType.Tip_Popup,
  [PanelDef.H_HudHead]: LayerType.Hud,
  [PanelDef.H_HudBack]: LayerType.Hud,
  [PanelDef.T_TransitionLayer]: LayerType.Transition,
  [PanelDef.L_Loading]: LayerType.Loading,
  [PanelDef.V_GameKanShu]: LayerType.OnHook,
  [PanelDef.V_plotGame_ZhuangXiu]: LayerType.FreeView,
  [PanelDef.V_MainSceneHome]: LayerType.FreeView,
  [PanelDef.V_HanZiEnter]: LayerType.FreeView,
  [PanelDef.V_plotGame_chezheng]: LayerType.PlotView,
  [PanelDef.V_plotGame_DestroyHome]: LayerType.PlotView,
  [PanelDef.V_plotGame_chezhengNext]: LayerType.PlotView,
  [PanelDef.V_plotGame_YueDing]: LayerType.PlotView,
  [PanelDef.V_plotGame_ZhuangXiu2]: LayerType.PlotView,
  [PanelDef.V_plotGame_Wedding]: LayerType.PlotView,
};
/** Layers in front of the ordinary views. */
const IN_FRONT = [...SCENES.slice(1), LayerType.Popup, LayerType.Transition];
/** In the history of views one of these two replaces the other. */
const SWAPS: Record<string, string> = { GameLobby: 'MainSceneSuburb', MainSceneSuburb: 'GameLobby' };

/** Milliseconds after which a panel shows even if some of its pictures are still on their way. */
const LONGEST_WAIT = 2000;

/** Milliseconds after which a scene that is still on its way hides behind the loading picture: a large one, any other. */
const SLOW = { large: 100, other: 1000 };
/** Some scenes of the story, and the fight, stand on the layer of the popups. */
const isScene = (path: string) => /^(v|s|p_plotGame)_/.test(path);

/**
 * Opens, layers, hides and closes the panels. One opens at a time: what is asked for meanwhile waits its turn.
 * Full-screen views remember which one lies below them.
 */
export class UIManager {
  static #run = perRun(() => new UIManager());
  static get Instance(): UIManager {
    return UIManager.#run.get();
  }

  uiRoot = NodeManager.Instance.getCanvasNode();
  layerNodeList: Node[] = [];
  /** Open panels of each layer by path, hidden ones included. */
  uiClassList: Map<string, BaseUI>[] = [];
  zIndexList: number[] = [];
  readyUIList: Request[] = [];
  perViewList: string[] = [];
  /** A guide is running. */
  isGuide = false;
  /** All that was asked for and hasn't shown yet. */
  #requests = new Set<Request>();
  /** The one that is being opened. */
  #opening: Request | null = null;
  /** The scene in which the dialogue box was last asked for. */
  #speaking: Request | null = null;
  /** The full-screen view shown last. */
  #view = '';
  readonly #ahead = new SceneAhead(this);
  readonly #change = new SceneChange(this);

  constructor() {
    for (let layer = LayerType.View; layer <= LayerType.Loading; layer++) {
      const { width: w, height: h } = this.uiRoot;
      const name = LayerType[layer];
      const holder = this.uiRoot.find(name) ?? this.uiRoot.addChild(node(name, { w, h, use: [fillParent()] }));
      holder.zIndex = layer;
      holder.on('children-changed', this.#sortOut, this);
      this.layerNodeList.push(holder);
      this.uiClassList.push(new Map());
      this.zIndexList.push(0);
    }
  }

  /** Layers behind a panel that fills the screen aren't drawn: slow phones need the time. */
  #sortOut(): void {
    const hides = (panels: Map<string, BaseUI>) =>
      [...panels.values()].some((one) => one.node.active && fillsScreen(one));
    const lowest = this.uiClassList.findLastIndex(hides);
    for (const [place, layer] of this.layerNodeList.entries()) layer.drawn = place >= lowest;
  }

  /** Path of the panel that is being opened. */
  get readyUI(): string {
    return this.#opening?.uiClass ?? '';
  }
  /** `second` and `third`, in either order: a callback that gets the panel, and whether to show the loading picture. */
  async showUI<P extends string>(
    path: P,
    second?: boolean | Callback<P>,
    third?: boolean | Callback<P>,
    isWanted?: () => boolean,
  ): Promise<void> {
    if (this.judgeToShowUIState(path)) return;
    const given = [second, third];
    const callback = (given.find((one) => typeof one === 'function') ?? null) as Request['callback'];
    const loading = given.find((one) => typeof one === 'boolean') ?? false;
    const before = network.isDown && [...this.#requests].find((one) => one.uiClass === path && !one.arrived);
    if (before) return this.#join(before, callback, isWanted);
    const asked = { from: this.#scene, time: app.time, isWanted };
    const request = { uiClass: path, callback, loading: false, arrived: false, ...asked };
    this.#requests.add(request);
    if (loading || isScene(path)) void this.#coverWhenSlow(request, loading ? SLOW.large : SLOW.other);
    request.arrived = !!(await assets.load(bundleOf(path)));
    if (!request.arrived) warn(`ui获取失败：${path}`);
    if (!this.#requests.has(request)) return;
    if (!request.arrived) this.#drop(request);
    else if (this.readyUI) this.readyUIList.push(request);
    else await this.#open(request);
  }
  /** For a popup that comes by itself: it stays away if the player has opened something else meanwhile. */
  async offerUI<P extends string>(path: P, then?: Callback<P>): Promise<void> {
    const view = this.getFaceUIByType(LayerType.View);
    const isWanted = () => this.getFaceUIByType(LayerType.View) === view && this.#isFree;
    const come = (panel: PanelAt<P>) => {
      // the player may be tapping right where its buttons appear
      input.pauseUntilCalm((panel as BaseUI as BaseUIPopup).content);
      then?.(panel);
    };
    await this.showUI(path, false, come, isWanted);
  }
  /**
   * For the buttons of a scene. Over a slow network the popup may be ready only after the player has opened something
   * else: then it stays away.
   */
  async answerWith<P extends string>(path: P, loading = false, then?: Callback<P>): Promise<void> {
    if (this.getLayertype(path) !== LayerType.Popup) return this.showUI(path, loading, then);
    const asked = app.time;
    const view = this.getFaceUIByType(LayerType.View);
    const known = this.#inFront.map(({ PanelName }) => PanelName);
    // the dialogue box may stay open while it explains a button; `#isTelling` is true for lines of the story
    const counts = (other: string) => other !== PanelDef.P_PlotInteract && !known.includes(other);
    const isWanted = () =>
      this.getFaceUIByType(LayerType.View) === view &&
      !this.#isTelling &&
      !this.#somethingComes(({ uiClass, time }) => counts(uiClass) && (time > asked || isScene(uiClass))) &&
      !this.#inFront.some(({ PanelName }) => counts(PanelName));
    await this.showUI(path, loading, then, isWanted);
  }
  /** The dialogue box shows a line of the story. */
  get #isTelling(): boolean {
    const box = this.getUIByName(PanelDef.P_PlotInteract);
    return !!box?.node.active && !!box.currMsg;
  }
  /** Asked for again while the network is down: the panel opens once and calls every callback. */
  #join(request: Request, callback: Request['callback'], isWanted?: Request['isWanted']): void {
    const { callback: first } = request;
    Object.assign(request, { from: this.#scene, time: app.time, isWanted: request.isWanted && isWanted });
    request.callback = (panel) => {
      first?.(panel);
      callback?.(panel);
    };
  }
  /** Shows the loading picture if a scene takes long, so that the player doesn't begin something else. */
  async #coverWhenSlow(request: Request, patience: number): Promise<void> {
    do await wallClock.wait(patience);
    while (this.#requests.has(request) && NodeManager.Instance.isCovered);
    if (!this.#requests.has(request)) return;
    request.loading = true;
    NodeManager.Instance.openUILoading();
  }
  /** The scene in which the player is. */
  get #scene(): BaseUI | null {
    return SCENES.map((layer) => this.getFaceUIByType(layer)).findLast((panel) => panel) ?? null;
  }

  async #open(request: Request): Promise<void> {
    const { uiClass, callback } = request;
    this.#opening = request;
    const known = this.getUIByName(uiClass);
    const panel = known ?? (await this.openUI(uiClass));
    if (this.#requests.has(request) && !panel?.node.active && request.isWanted?.() === false) {
      if (panel && !known) this.#remove(panel);
      return this.#drop(request);
    }
    if (this.#requests.delete(request)) {
      if (uiClass === PanelDef.P_PlotInteract) this.#speaking = request;
      // a button that is still pressed would open another panel over this one
      if (request.isWanted) input.cancelAll();
      this.show(panel, callback, request.loading);
    } else if (panel && !known && !panel.node.active) this.#remove(panel);
  }
  /** Gives up a request and begins the next one. */
  #drop(request: Request): void {
    if (!this.#requests.delete(request)) return;
    this.readyUIList = this.readyUIList.filter((one) => one !== request);
    if (request.loading) NodeManager.Instance.closeUILoading();
    if (this.#opening === request) this.showingFinish();
  }

  /** Makes the panel and puts it on its layer, without showing it. */
  async openUI(path: string): Promise<BaseUI | null> {
    const prefab = await this.loadUIPrefab(path).catch(() => null);
    const known = this.getUIByName(path);
    if (known) return known;
    const panel = buildPanel(path, prefab);
    if (!panel) return null;
    const { node: made } = panel;
    this.pushUI(path, panel);
    made.active = false;
    this.layerNodeList[this.getLayertype(path)].addChild(made);
    made.setPosition(0, 0);
    // it appears whole, not picture by picture
    await Promise.race([fetchPictures(made, panel.later), wallClock.wait(LONGEST_WAIT)]);
    return panel;
  }
  pushUI(path: string, panel: BaseUI): void {
    this.uiClassList[this.getLayertype(path)].set(path, panel);
  }
  loadUIPrefab(path: string): Promise<Prefab | null> {
    return assets.prefab(path);
  }

  /** Ends every request, also one that failed (`panel` is null), and begins the next one. */
  show(panel: BaseUI | null, callback: Request['callback'], loading: boolean): void {
    const shown = panel?.node.isValid ? panel : null;
    if (shown) guarded(`showing "${shown.PanelName}"`, () => this.#bringUp(shown));
    if (loading) NodeManager.Instance.closeUILoading();
    if (shown) guarded(`after showing "${shown.PanelName}"`, () => callback?.(shown));
    if (shown) this.#syncHuds(shown);
    this.showingFinish();
    void this.#ahead.look();
  }
  #syncHuds(panel: BaseUI): void {
    if (!panel.node.isValid || this.getLayertype(panel.PanelName) !== LayerType.View) return;
    this.#view = nameOf(panel.PanelName);
    this.syncHudHeadState(this.#view);
    this.syncHudBackState(this.#view);
  }
  #bringUp(panel: BaseUI): void {
    if (panel.node.active || !fillsScreen(panel)) this.#raise(panel);
    else this.#change.to(panel, () => this.#raise(panel));
  }
  #raise(panel: BaseUI): void {
    const path = panel.PanelName;
    const layer = this.getLayertype(path);
    panel.node.active = true;
    panel.node.zIndex = ++this.zIndexList[layer];
    if (layer === LayerType.View) {
      for (const [other, view] of this.uiClassList[layer]) if (other !== path) view.node.active = false;
      this.#remember(nameOf(path));
    }
    panel.onShow();
  }
  #remember(name: string): void {
    const twin = this.perViewList.indexOf(SWAPS[name]);
    if (twin >= 0) this.perViewList[twin] = name;
    else if (!this.perViewList.includes(name)) this.perViewList.push(name);
  }
  showingFinish(): void {
    this.#opening = null;
    const next = this.readyUIList.shift();
    if (next) this.#again(next);
  }
  /** Asks the story once more whether the panel may open: the one before may have changed that. */
  #again(request: Request): void {
    if (this.judgeToShowUIState(request.uiClass)) {
      this.#drop(request);
      return this.showingFinish();
    }
    if (request.loading) NodeManager.Instance.openUILoading();
    void this.#open(request);
  }

  // ------------------------------------------------------------ head-up displays

  syncHudHeadState(viewName: string): void {
    const hud = this.getUIByName(PanelDef.H_HudHead);
    if (!UIConfig.HudHeadShowingList.includes(viewName)) {
      if (hud) this.hideUI(PanelDef.H_HudHead);
    } else if (hud) guarded('showing the head-up display', () => this.#bringUp(hud));
    // another view may have come meanwhile
    else
      void this.showUI(PanelDef.H_HudHead, false, () => {
        if (!UIConfig.HudHeadShowingList.includes(this.#view)) this.hideUI(PanelDef.H_HudHead);
      });
  }
  syncHudBackState(viewName: string): void {
    if (UIConfig.HudBackShowingList.includes(viewName))
      void this.showUI(PanelDef.H_HudBack, false, (hud) => {
        if (viewName === this.#view) hud.setData(viewName);
        else this.syncHudBackState(this.#view);
      });
    else if (this.getUIByName(PanelDef.H_HudBack)) this.hideUI(PanelDef.H_HudBack);
  }

  // ------------------------------------------------------------ closing

  /** The panel is gone afterwards; the view below it comes back. */
  closeUI(path: string): void {
    const panel = this.getUIByName(path);
    if (!panel) return;
    if (panel.node.active) input.oneTapOnly();
    this.#forget(panel);
    this.#change.from(panel, () => this.#leave(panel));
  }
  #leave(panel: BaseUI): void {
    const path = panel.PanelName;
    this.#remove(panel);
    void this.#ahead.look();
    if (this.getLayertype(path) !== LayerType.View) return;
    this.perViewList = this.perViewList.filter((name) => name !== nameOf(path));
    const last = this.perViewList.at(-1);
    const below = last && PanelDef.getPanelByName(last);
    const view = below && this.getUIByName(below);
    if (view) {
      guarded(`coming back to "${below}"`, () => this.#bringUp(view));
      this.#syncHuds(view);
    } else if (below) void this.showUI(below, false);
  }
  #remove(panel: BaseUI): void {
    this.uiClassList[this.getLayertype(panel.PanelName)].delete(panel.PanelName);
    guarded(`farewell of "${panel.PanelName}"`, () => panel.farewell());
    panel.node.destroy();
  }
  /**
   * When the player leaves a scene, what it has asked for is dropped: the dialogue box, and for a view also a scene
   * that is still loading. What it asks for while it closes does open.
   */
  #forget(scene: BaseUI): void {
    const isOver = ({ from, time }: Request) => from === scene && time < app.time;
    const isView = this.getLayertype(scene.PanelName) === LayerType.View;
    const follows = ({ uiClass }: Request) =>
      uiClass === PanelDef.P_PlotInteract || (isView && SCENES.includes(this.getLayertype(uiClass)));
    for (const request of [...this.#requests]) if (isOver(request) && follows(request)) this.#drop(request);
    if (!this.#speaking || !isOver(this.#speaking)) return;
    this.#speaking = null;
    const box = this.getUIByName(PanelDef.P_PlotInteract);
    // a line of the main story stays, wherever the player goes
    if (box?.node.active && !box.currMsg) this.hideUI(PanelDef.P_PlotInteract);
  }
  closeAllUI(): void {
    this.perViewList = [];
    for (const request of [...this.#requests]) this.#drop(request);
    NodeManager.Instance.closeUILoading();
    for (const panels of this.uiClassList) this.#closeEach(panels);
  }
  closeAllPop(): void {
    this.#closeEach(this.uiClassList[LayerType.Popup]);
  }
  /** An error in one panel must not keep the others open. */
  #closeEach(panels: Map<string, BaseUI>): void {
    for (const panel of [...panels.values()]) guarded(`closing "${panel.PanelName}"`, () => panel.close());
  }
  closeNotResidentUIList(): void {
    for (const path of [...this.uiClassList[LayerType.View].keys()])
      if (!UIConfig.ResidentUIList.includes(nameOf(path))) this.closeUI(path);
  }
  /** Out of sight; it keeps its state. */
  hideUI(path: string): void {
    const panel = this.getUIByName(path);
    if (!panel) return warn(`隐藏UI失败：获取UI失败~~~${path}`);
    this.#change.from(panel, () => {
      guarded(`farewell of "${path}"`, () => panel.farewell());
      panel.node.active = false;
    });
  }

  // ------------------------------------------------------------ questions

  getUIByName<P extends string>(path: P): PanelAt<P> | null {
    return (this.uiClassList[this.getLayertype(path)].get(path) as PanelAt<P> | undefined) ?? null;
  }
  /** The first visible panel of a layer. */
  getFaceUIByType(layer: LayerType): BaseUI | null {
    return [...this.uiClassList[layer].values()].find((panel) => panel.node.active) ?? null;
  }
  /** Somebody has asked for a panel whose bundle isn't there yet. */
  get isWaiting(): boolean {
    return [...this.#requests].some(({ arrived }) => !arrived);
  }
  /** Somebody has asked for a popup that isn't shown yet. */
  get isPopupWaiting(): boolean {
    return [...this.#requests].some(({ uiClass }) => this.getLayertype(uiClass) === LayerType.Popup);
  }
  /** Nothing stands in front of the view, and nothing is about to. */
  get viewIsFree(): boolean {
    return !this.readyUI && this.#isFree;
  }
  /** The same, without looking at the panel that is being opened. */
  get #isFree(): boolean {
    return !this.#somethingComes() && !this.#inFront.length;
  }
  #somethingComes(counts = (_request: Request) => true): boolean {
    const layers = [LayerType.View, ...IN_FRONT];
    const isOther = (request: Request) => request !== this.#opening && counts(request);
    return [...this.#requests].some((one) => isOther(one) && layers.includes(this.getLayertype(one.uiClass)));
  }
  get #inFront(): BaseUI[] {
    return IN_FRONT.flatMap((layer) => [...this.uiClassList[layer].values()]).filter(({ node }) => node.active);
  }
  showingUIByName(path: string): boolean {
    return !!this.getUIByName(path)?.node.active;
  }
  getLayertype(path: string): LayerType {
    if (PanelDef.getKeyByValue(path)?.startsWith('P_')) return LayerType.Popup;
    return LAYERS[path] ?? LayerType.View;
  }
  /** True when the story still holds the panel back. */
  judgeToShowUIState(path: string, showTip = true): boolean {
    if (!MainPlotData.getShieldPlotPanelList().includes(path)) return false;
    const task = MainPlotData.getCurTaskIdByUiName(path) - 1;
    if (showTip) void this.showUI(PanelDef.TP_Tip, false, (tips) => tips.showTip(`完成任务${task}后解锁`));
    return true;
  }
}
