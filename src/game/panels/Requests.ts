import { app, assets, guarded, input, network, warn } from '#engine';
import { wallClock } from '../data/wallClock.ts';
import { PanelDef } from '../PanelDef.ts';
import { LayerType } from '../TypeManager.ts';
import type { BaseUI } from './BaseUI.ts';
import { isScene, layerOf, SCENES } from './layers.ts';
import { NodeManager } from './NodeManager.ts';
import type { UIManager } from './UIManager.ts';

interface Request {
  uiClass: string;
  callback: ((panel: BaseUI) => void) | null;
  /** Asked once the panel is ready: if it says no, the panel isn't shown. */
  isWanted?: () => boolean;
  /** The loading picture is shown until the panel is there. */
  loading: boolean;
  /** The scene in which it was asked for, and when. */
  from: BaseUI | null;
  time: number;
  /** Its bundle is loaded. */
  arrived: boolean;
}

/** Seconds after which a scene that is still on its way hides behind the loading picture: a large one, any other. */
const SLOW = { large: 0.1, other: 1 };

/** Panels that were asked for and haven't shown yet. One opens at a time; the others wait for their turn. */
export class Requests {
  readonly all = new Set<Request>();
  /** Those that wait for their turn, in their order. */
  ready: Request[] = [];
  /** The one that is being opened. */
  opening: Request | null = null;
  /** The last one for the dialogue box. */
  #speaking: Request | null = null;

  constructor(readonly ui: UIManager) {}

  /** Loads the panel's bundle and opens the panel when it is its turn; `isLarge`: it may take long. */
  async add(asked: Pick<Request, 'uiClass' | 'callback' | 'isWanted'>, isLarge: boolean): Promise<void> {
    const { uiClass } = asked;
    const from = this.ui.visible(SCENES).at(-1) ?? null;
    const request: Request = { ...asked, from, time: app.time, arrived: false, loading: false };
    const before = network.isDown && [...this.all].find((one) => one.uiClass === uiClass && !one.arrived);
    if (before) return this.#join(before, request);
    this.all.add(request);
    if (isLarge || isScene(uiClass)) void this.#coverWhenSlow(request, isLarge ? SLOW.large : SLOW.other);
    request.arrived = !!(await assets.load(uiClass));
    if (!request.arrived) warn(`ui获取失败：${uiClass}`);
    if (!this.all.has(request)) return;
    if (!request.arrived) this.#drop(request);
    else if (this.opening) this.ready.push(request);
    else await this.#open(request);
  }
  /** Asked for again while the network is down: the panel opens once and calls every callback. */
  #join(request: Request, { from, time, callback, isWanted }: Request): void {
    const { uiClass, callback: first } = request;
    Object.assign(request, { from, time, isWanted: request.isWanted && isWanted });
    request.callback = (panel) => {
      guarded(`after showing "${uiClass}"`, () => first?.(panel));
      if (panel.isValid && panel.node.active) callback?.(panel);
      // the first one has put the panel away
      else void this.add({ uiClass, callback, isWanted }, false);
    };
  }
  /** Shows the loading picture if a scene takes long, so that the player doesn't begin something else. */
  async #coverWhenSlow(request: Request, patience: number): Promise<void> {
    do await wallClock.wait(patience);
    while (this.all.has(request) && NodeManager.Instance.isCovered);
    if (!this.all.has(request)) return;
    request.loading = true;
    NodeManager.Instance.openUILoading();
  }
  async #open(request: Request): Promise<void> {
    const { uiClass, callback, isWanted } = request;
    this.opening = request;
    const known = this.ui.getUIByName(uiClass);
    const panel = known ?? (await this.ui.openUI(uiClass));
    const isShown = !!panel?.node.active;
    if (this.all.has(request) && (isShown || isWanted?.() !== false)) {
      this.all.delete(request);
      if (uiClass === PanelDef.P_PlotInteract) this.#speaking = request;
      // a button that is still pressed would open another panel over this one
      if (isWanted || isScene(uiClass)) input.cancelAll();
      return this.ui.show(panel, callback, request.loading);
    }
    if (panel && !known && !isShown) this.ui.remove(panel);
    this.#drop(request);
  }
  /** The panel that was being opened is there, or will never be: the next one begins. */
  next(): void {
    this.opening = null;
    const request = this.ready.shift();
    if (!request) return;
    // the one before may have changed the story
    if (this.ui.judgeToShowUIState(request.uiClass)) {
      this.#drop(request);
      return this.next();
    }
    if (request.loading) NodeManager.Instance.openUILoading();
    void this.#open(request);
  }

  // ------------------------------------------------------------ giving up

  #drop(request: Request): void {
    if (!this.all.delete(request)) return;
    if (request.loading) NodeManager.Instance.closeUILoading();
    if (this.opening === request) this.next();
  }
  /** Those that wait for their turn leave the queue first, or dropping the one before them would open them. */
  #dropEach(requests: Request[]): void {
    this.ready = this.ready.filter((one) => !requests.includes(one));
    for (const request of requests) this.#drop(request);
  }
  dropAll(): void {
    this.#dropEach([...this.all]);
  }
  /**
   * When the player leaves a scene, what it has asked for is dropped: the dialogue box, and for a view also a scene
   * that is still loading. What it asks for while it closes does open.
   */
  forget(scene: BaseUI): void {
    const isOver = ({ from, time }: Request) => from === scene && time < app.time;
    const isView = layerOf(scene.PanelName) === LayerType.View;
    const follows = ({ uiClass }: Request) =>
      uiClass === PanelDef.P_PlotInteract || (isView && SCENES.includes(layerOf(uiClass)));
    this.#dropEach([...this.all].filter((request) => isOver(request) && follows(request)));
    if (!this.#speaking || !isOver(this.#speaking)) return;
    this.#speaking = null;
    const box = this.ui.getUIByName(PanelDef.P_PlotInteract);
    // a line of the main story stays, wherever the player goes
    if (box?.node.active && !box.currMsg) this.ui.hideUI(PanelDef.P_PlotInteract);
  }

  // ------------------------------------------------------------ questions

  /** Somebody waits for this panel. */
  isAsked(path: string): boolean {
    return [...this.all].some(({ uiClass }) => uiClass === path);
  }
  /** Somebody waits for a panel whose bundle isn't there yet. */
  get isWaiting(): boolean {
    return [...this.all].some(({ arrived }) => !arrived);
  }
  /** Somebody waits for a popup. */
  get isPopupWaiting(): boolean {
    return [...this.all].some(({ uiClass }) => layerOf(uiClass) === LayerType.Popup);
  }
}
