import { assets, fillParent, guarded, type Node, node, type Prefab, perRun, Widget, wallClock, warn } from '#engine';
import { MainPlotData } from '../data/MainPlotData.ts';
import { UIConfig } from '../data/UIConfig.ts';
import { PanelDef } from '../PanelDef.ts';
import { LayerType } from '../TypeManager.ts';
import type { BaseUI } from './BaseUI.ts';
import { buildPanel, fetchPictures, nameOf } from './buildPanel.ts';
import { IN_SIGHT, isScene, layerOf } from './layers.ts';
import { NodeManager } from './NodeManager.ts';
import { type Kind, Requests } from './Requests.ts';
import { SceneChange } from './SceneChange.ts';
import { ScenePreloader } from './ScenePreloader.ts';

/** The type of the panel at each path of `PanelDef`. Bundles add theirs in their `index.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: the bundles fill it
export interface Panels {}
export type PanelAt<P extends string> = P extends keyof Panels ? Panels[P] : BaseUI;

type Callback<P extends string = string> = (panel: PanelAt<P>) => void;

const fillsScreen = ({ PanelName }: BaseUI): boolean => isScene(PanelName);

/** In the history of views one of these two replaces the other. */
const SWAPS: Record<string, string> = { GameLobby: 'MainSceneSuburb', MainSceneSuburb: 'GameLobby' };

/**
 * Seconds after which a panel shows even if some of its pictures are still on their way. A scene may take longer, since a
 * loading screen hides it meanwhile.
 */
const LONGEST_WAIT = { scene: 10, other: 2 };

/** Shows, layers, hides and closes the panels. Full-screen views remember which one lies below them. */
export class UIManager {
  static #instance = perRun(() => new UIManager());
  static get Instance(): UIManager {
    return UIManager.#instance.get();
  }

  uiRoot = NodeManager.Instance.getCanvasNode();
  layerNodeList: Node[] = [];
  /** Open panels of each layer by path, hidden ones included. */
  uiClassList: Map<string, BaseUI>[] = [];
  zIndexList: number[] = [];
  perViewList: string[] = [];
  /** A guide is running. */
  isGuide = false;
  readonly requests = new Requests(this);
  readonly #preloader = new ScenePreloader(this);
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
    const lowest = this.uiClassList.findLastIndex((_, layer) => this.visible([layer]).some(fillsScreen));
    for (const [place, layer] of this.layerNodeList.entries()) layer.drawn = place >= lowest;
  }

  /**
   * `second` and `third`, in either order: a callback that gets the panel, and whether to show the loading screen. A popup
   * stays away if the player has turned to something else before it is ready. Then the result is false, and the caller
   * does itself what the popup would have led to.
   */
  async showUI<P extends string>(
    path: P,
    second?: boolean | Callback<P>,
    third?: boolean | Callback<P>,
    kind: Kind = 'answer',
  ): Promise<boolean> {
    if (this.judgeToShowUIState(path)) return false;
    const given = [second, third];
    const callback = (given.find((one) => typeof one === 'function') ?? null) as Callback | null;
    return this.requests.add({ uiClass: path, callback, kind }, given.includes(true));
  }
  /** For a popup that comes by itself: only while nothing else is open, or on its way. */
  offerUI<P extends string>(path: P, then?: Callback<P>): Promise<boolean> {
    return this.showUI(path, false, then, 'offer');
  }
  /**
   * For what the player must not miss: good news, what a video has paid for, the end of a game. It comes over whatever he
   * has opened since, unless he has left the scene.
   */
  announce<P extends string>(path: P, then: Callback<P>): Promise<boolean> {
    return this.showUI(path, false, then, 'news');
  }
  /** Path of the panel that is being opened. */
  get readyUI(): string {
    return this.requests.opening?.uiClass ?? '';
  }
  /** Ends the opening of a panel and begins the next one. */
  showingFinish(): void {
    this.requests.next();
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
    const longest = isScene(path) ? LONGEST_WAIT.scene : LONGEST_WAIT.other;
    await Promise.race([fetchPictures(made, panel.later), wallClock.wait(longest)]);
    return panel;
  }
  pushUI(path: string, panel: BaseUI): void {
    this.uiClassList[this.getLayertype(path)].set(path, panel);
  }
  loadUIPrefab(path: string): Promise<Prefab | null> {
    return assets.prefab(path);
  }

  /** Ends every request, also one that failed (`panel` is null), and begins the next one. */
  show(panel: BaseUI | null, callback: Callback | null, loading: boolean): void {
    const shown = panel?.node.isValid ? panel : null;
    if (shown) guarded(`showing "${shown.PanelName}"`, () => this.#bringUp(shown));
    if (loading) NodeManager.Instance.closeUILoading();
    if (shown) guarded(`after showing "${shown.PanelName}"`, () => callback?.(shown));
    if (shown) this.#syncHuds(shown);
    this.showingFinish();
    void this.#preloader.look();
  }
  #syncHuds(panel: BaseUI): void {
    if (!panel.node.isValid || this.getLayertype(panel.PanelName) !== LayerType.View) return;
    this.syncHudHeadState(nameOf(panel.PanelName));
    this.syncHudBackState(nameOf(panel.PanelName));
  }
  #bringUp(panel: BaseUI): void {
    if (panel.node.active || !fillsScreen(panel)) this.#raise(panel);
    else this.#change.to(panel, () => this.#raise(panel));
  }
  #raise(panel: BaseUI): void {
    const path = panel.PanelName;
    const layer = this.getLayertype(path);
    panel.node.active = true;
    // until the frame ends a finger at the edge of a tall phone would press what lies below
    panel.node.tryGet(Widget)?.updateLayout();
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

  // ------------------------------------------------------------ head-up displays

  /** Name of the full-screen view that is open. */
  get #view(): string {
    return nameOf(this.getFaceUIByType(LayerType.View)?.PanelName ?? '');
  }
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

  /** Removes the panel, and drops earlier requests for it. The view below it comes back. */
  closeUI(path: string): void {
    this.requests.callOff(path);
    const panel = this.getUIByName(path);
    if (!panel) return;
    this.requests.forget(panel);
    this.#change.from(panel, () => this.#leave(panel));
  }
  #leave(panel: BaseUI): void {
    const path = panel.PanelName;
    this.remove(panel);
    void this.#preloader.look();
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
  /** It is gone at once, and nothing comes in its place. */
  remove(panel: BaseUI): void {
    this.uiClassList[this.getLayertype(panel.PanelName)].delete(panel.PanelName);
    guarded(`before closing "${panel.PanelName}"`, () => panel.beforeClose());
    panel.node.destroy();
  }
  closeAllUI(): void {
    this.perViewList = [];
    this.requests.dropAll();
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
  /** Out of sight; it keeps its state. */
  hideUI(path: string): void {
    const panel = this.getUIByName(path);
    if (!panel) return warn(`隐藏UI失败：获取UI失败~~~${path}`);
    this.#change.from(panel, () => {
      guarded(`before hiding "${path}"`, () => panel.beforeClose());
      panel.node.active = false;
    });
  }

  // ------------------------------------------------------------ questions

  getUIByName<P extends string>(path: P): PanelAt<P> | null {
    return (this.uiClassList[this.getLayertype(path)].get(path) as PanelAt<P> | undefined) ?? null;
  }
  /** The visible panels, from the lowest layer on. */
  visible(layers: Iterable<LayerType> = this.uiClassList.keys()): BaseUI[] {
    return [...layers].flatMap((layer) => [...this.uiClassList[layer].values()]).filter(({ node }) => node.active);
  }
  /** The first visible panel of a layer. */
  getFaceUIByType(layer: LayerType): BaseUI | null {
    return this.visible([layer])[0] ?? null;
  }
  /** Scenes and popups, the one in front last. */
  get inSight(): BaseUI[] {
    return IN_SIGHT.flatMap((layer) => this.visible([layer]).sort((a, b) => a.node.zIndex - b.node.zIndex));
  }
  /** The scene in front, on whatever layer it is. */
  get scene(): BaseUI | null {
    return this.inSight.findLast(fillsScreen) ?? null;
  }
  /** Nothing stands in front of the view, and nothing is about to. */
  get viewIsFree(): boolean {
    return !this.readyUI && this.visible(IN_SIGHT).length < 2 && !this.requests.isComing;
  }
  showingUIByName(path: string): boolean {
    return !!this.getUIByName(path)?.node.active;
  }
  /** It is on the screen, or somebody waits for it. */
  showsSoon(path: string): boolean {
    return this.showingUIByName(path) || this.requests.isAsked(path);
  }
  getLayertype(path: string): LayerType {
    return layerOf(path);
  }
  /** True when the story still holds the panel back. */
  judgeToShowUIState(path: string, showTip = true): boolean {
    if (!MainPlotData.getShieldPlotPanelList().includes(path)) return false;
    const task = MainPlotData.getCurTaskIdByUiName(path) - 1;
    if (showTip) void this.showUI(PanelDef.TP_Tip, false, (tips) => tips.showTip(`完成任务${task}后解锁`));
    return true;
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** What waits for its turn. */
  get readyUIList(): Requests['ready'] {
    return this.requests.ready;
  }
  closeNotResidentUIList(): void {
    for (const path of [...this.uiClassList[LayerType.View].keys()])
      if (!UIConfig.ResidentUIList.includes(nameOf(path))) this.closeUI(path);
  }
}
