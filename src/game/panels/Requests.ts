import { app, assets, guarded, input, network, wallClock, warn } from '#engine';
import { PanelDef } from '../PanelDef.ts';
import { LayerType } from '../TypeManager.ts';
import type { BaseUI } from './BaseUI.ts';
import { IN_SIGHT, isScene, layerOf, SCENES } from './layers.ts';
import { NodeManager } from './NodeManager.ts';
import type { UIManager } from './UIManager.ts';

/**
 * Decides over which panels a popup may still appear once it has loaded. An answer: the one that was in front when the
 * player asked for it. News: all of the same scene, since he couldn't ask for them again. An offer, which comes by
 * itself: the view alone.
 */
export type Kind = 'answer' | 'news' | 'offer';

/** The panels among which a popup of each kind looks for the one in front. */
const COUNTS: Record<Kind, (path: string) => boolean> = {
  // the dialogue box comes by itself, perhaps to explain the very button that has asked
  answer: (path) => path !== PanelDef.P_PlotInteract,
  news: isScene,
  offer: () => true,
};

interface Request {
  uiClass: string;
  callback: ((panel: BaseUI) => void) | null;
  kind: Kind;
  /** A popup only appears while one of these panels is in front; for news only scenes count. None: while none is open. */
  over: BaseUI[];
  /** The loading screen is shown until the panel is there. */
  loading: boolean;
  /** The scene in which it was asked for, and when. */
  from: BaseUI | null;
  time: number;
  /** Its bundle is loaded. */
  arrived: boolean;
  /** Tells whoever has asked whether the panel has come. */
  end: (came: boolean) => void;
}

/** The dialogue box doesn't count: it may appear over everything. */
const isPopup = (path: string) =>
  IN_SIGHT.includes(layerOf(path)) && !isScene(path) && path !== PanelDef.P_PlotInteract;

/** Whether a popup stays away because of another request. */
function givesWay({ uiClass, kind, time }: Request, other: Request): boolean {
  if (kind === 'offer') return true;
  if (isScene(other.uiClass)) return other.time !== time;
  if (!isPopup(other.uiClass) || other.kind !== kind || other.time <= time) return false;
  // a newer answer replaces other popups, newer news only the same one
  return (other.uiClass === uiClass) === (kind === 'news');
}

/** Seconds after which the loading screen hides a scene that is still loading: a large one, any other. */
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

  /** Opens the panel when it is its turn; `isLarge`: it may take long. False: it stays away. */
  add(asked: Pick<Request, 'uiClass' | 'callback' | 'kind'>, isLarge: boolean): Promise<boolean> {
    return new Promise((end) => {
      const from = this.ui.scene;
      const request: Request = { ...asked, from, time: app.time, over: [], arrived: false, loading: false, end };
      const before =
        network.isDown && [...this.all].find(({ uiClass, arrived }) => uiClass === asked.uiClass && !arrived);
      if (before) this.#join(before, request);
      else void this.#load(request, isLarge);
    });
  }
  async #load(request: Request, isLarge: boolean): Promise<void> {
    const { uiClass } = request;
    this.all.add(request);
    void this.#tie(request);
    if (isLarge || isScene(uiClass)) void this.#coverWhenSlow(request, isLarge ? SLOW.large : SLOW.other);
    request.arrived = !!(await assets.load(uiClass));
    if (!request.arrived) warn(`ui获取失败：${uiClass}`);
    if (!this.all.has(request)) return;
    if (!request.arrived) this.#drop(request);
    else if (this.opening) this.ready.push(request);
    else await this.#open(request);
  }
  /** Asked for again while the network is down: the panel opens once and calls every callback. */
  #join(request: Request, later: Request): void {
    const { uiClass, callback, end } = request;
    const { from, time, kind } = later;
    Object.assign(request, { from, time, kind });
    void this.#tie(request);
    request.callback = (panel) => {
      guarded(`after showing "${uiClass}"`, () => callback?.(panel));
      if (panel.isValid && panel.node.active) later.callback?.(panel);
      // the first callback has closed the panel
      else void this.add(later, false);
    };
    request.end = (came) => {
      end(came);
      later.end(came);
    };
  }
  /** Notes what is open now, but not before the caller is done: it may close its own popup right after asking. */
  async #tie(request: Request): Promise<void> {
    await null;
    const below = request.kind === 'offer' ? this.ui.inSight[0] : this.#front(request.kind);
    request.over = below ? [below] : [];
  }
  /** The panel in front, of those that count for such a popup. */
  #front(kind: Kind): BaseUI | undefined {
    return this.ui.inSight.findLast(({ PanelName }) => COUNTS[kind](PanelName));
  }
  /** False for a popup that has loaded so slowly that the player has turned to something else. */
  #isWelcome(popup: Request): boolean {
    if (!isPopup(popup.uiClass)) return true;
    const front = this.#front(popup.kind);
    const isInPlace = front ? popup.over.includes(front) : !popup.over.length;
    return isInPlace && !this.#coming.some((other) => givesWay(popup, other));
  }
  /** Shows the loading screen if a scene takes long, so that the player doesn't begin something else. */
  async #coverWhenSlow(request: Request, patience: number): Promise<void> {
    do await wallClock.wait(patience);
    while (this.all.has(request) && NodeManager.Instance.isCovered);
    if (!this.all.has(request)) return;
    request.loading = true;
    NodeManager.Instance.openUILoading();
  }
  async #open(request: Request): Promise<void> {
    const { uiClass } = request;
    this.opening = request;
    const known = this.ui.getUIByName(uiClass);
    const panel = known ?? (await this.ui.openUI(uiClass));
    const isShown = !!panel?.node.active;
    if (this.all.has(request) && (isShown || this.#isWelcome(request))) return this.#show(request, panel);
    if (panel && !known && !isShown) this.ui.remove(panel);
    this.#drop(request);
  }
  /** Ends the request; `panel` is null if it couldn't be made. */
  #show(request: Request, panel: BaseUI | null): void {
    const { uiClass, callback, loading } = request;
    const layer = layerOf(uiClass);
    this.all.delete(request);
    if (uiClass === PanelDef.P_PlotInteract) this.#speaking = request;
    // a button that is still pressed would open another panel over this one
    if (IN_SIGHT.includes(layer) && !panel?.letsFinish) input.cancelAll();
    if (layer === LayerType.View) this.#dropOlderScenes(request);
    // panels that were asked for in the same frame may appear over each other
    for (const { kind, time, over } of this.all)
      if (panel && time === request.time && kind !== 'offer') over.push(panel);
    this.ui.show(panel, callback, loading);
    request.end(!!panel);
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

  /** The player has gone on to this view, and isn't taken to a scene that he had asked for before. */
  #dropOlderScenes(view: Request): void {
    this.#dropEach([...this.all].filter(({ uiClass, time }) => isScene(uiClass) && time < view.time));
  }
  #drop(request: Request): void {
    if (!this.all.delete(request)) return;
    if (request.loading) NodeManager.Instance.closeUILoading();
    request.end(false);
    if (this.opening === request) this.next();
  }
  /** Those that wait for their turn leave the queue first, or dropping the one before them would open them. */
  #dropEach(requests: Request[]): void {
    this.ready = this.ready.filter((one) => !requests.includes(one));
    for (const request of requests) this.#drop(request);
  }
  /** Drops the requests for a panel that closes, except those of this frame: it may open anew at once. */
  callOff(path: string): void {
    this.#dropEach([...this.all].filter(({ uiClass, time }) => uiClass === path && time < app.time));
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

  /** Scenes and popups that wait, without the one that is being opened. */
  get #coming(): Request[] {
    return [...this.all].filter((one) => one !== this.opening && IN_SIGHT.includes(layerOf(one.uiClass)));
  }
  get isComing(): boolean {
    return this.#coming.length > 0;
  }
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
