import { type Node, tween, warn } from '#engine';
import { ConstValue } from '#game/data/ConstValue';
import { GameStorage } from '#game/data/GameStorage';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { EventDefine } from '#game/events/EventDefine';
import { GameEvent } from '#game/platform/GameEvent';
import { EmptyTouchNode } from '#game/touch/EmptyTouchNode';
import { LevelNodes, type Place } from './LevelNodes.ts';

const FADE = 0.5;
const { CLICK, MOVE_UP, MOVE_LEFT, MOVE_RIGHT } = EmptyTouchNode.EventType;

/** One step in a level's table. */
export interface StepConfig {
  id: string;
  /** Hint; steps with the same one share it. */
  tip?: string;
  opts?: unknown;
  actions?: unknown;
  /** 1 once it is done. */
  complete: number;
}

/** A level whose steps and hints come from a table. Paths begin at `mapRoot`. */
export abstract class levelbase_new extends LevelNodes {
  override timeFrm = 180;
  configs: StepConfig[] = [];

  override onLoad(): void {
    this.bundleName = this.node.name;
    EventCenter.regisEvent(EventDefine.EVENT_GAME_VICTORY, this.gamevictory, this);
    EventCenter.regisEvent(EventDefine.EVENT_GAME_FAIL, this.gamefail, this);
    EventCenter.regisEvent(EventController.ADD_GAME_TIME, this.addGameTime, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  override getChild(place: Place | null, root: Node = this.root): Node | null {
    return super.getChild(place, root);
  }

  // ------------------------------------------------------------ hints

  get #steps(): StepConfig[] {
    return this.configs.filter(({ tip }) => tip?.trim());
  }
  getAllTips(): string[] {
    return [...new Set(this.#steps.map(({ tip }) => tip!.trim()))];
  }
  override setStartShangyehua(): void {
    if (!Array.isArray(this.configs)) return warn(`关卡${this.node.name}初始化商业化存在问题`);
    const hints = this.activeHints;
    if (hints) hints.tips = this.getAllTips();
    hints?.setShowId();
  }

  /** These levels are lost by time alone, so this only sends the statistics. */
  override gamefail(): void {
    const level = this.node.name;
    GameEvent.sendEvent('into_level', {
      level,
      into_from: 'fail',
      level_num: ConstValue.all_levels_num[level],
      list_page_num: 0,
    });
  }

  // ------------------------------------------------------------ no screen uses these at present

  override IsTimeStart = false;
  beforePlaySound?(voice: string): void;
  afterPlaySound?(voice: string): void;

  /** Calls `then` for that many taps; 0: for every tap. */
  registerClick(place: Place, then: () => void, options: { clickcount?: number } = { clickcount: 1 }) {
    let left = options.clickcount || Infinity;
    return this.watch(
      place,
      CLICK,
      (touch) => {
        if (--left <= 0) touch.stop();
        then();
      },
      options,
    );
  }
  registerMoveUp(place: Place, then: (node: Node) => void, options?: object) {
    return this.watch(place, MOVE_UP, ({ node }) => then(node), options);
  }
  registerMoveLeft(place: Place, then: (node: Node) => void, options?: object) {
    return this.watch(place, MOVE_LEFT, ({ node }) => then(node), options);
  }
  registerMoveRight(place: Place, then: (node: Node) => void, options?: object) {
    return this.watch(place, MOVE_RIGHT, ({ node }) => then(node), options);
  }

  /** Resolves when the line is over. `waiters` gets, by the sound's id, a function that ends it earlier. */
  async playSoundSync(voice: string, waiters?: Map<number, () => void>): Promise<void> {
    this.beforePlaySound?.(voice);
    if (!GameStorage.Instance.getSoundSwitchState()) {
      this.afterPlaySound?.(voice);
      await this.playSound(voice); // plays nothing, and waits
      return;
    }
    const id = await this.playSound(voice);
    this.afterPlaySound?.(voice);
    await new Promise<void>((resolve) => {
      if (id !== undefined) waiters?.set(id, resolve);
      this.changeAudio(id, resolve);
    });
  }

  controlNodeState(node: Node, delay: number, show: boolean, then?: () => void): void {
    node.active = true;
    node.opacity = show ? 0 : 255;
    const end = () => {
      node.active = show;
      node.opacity = 255;
      then?.();
    };
    tween(node)
      .delay(delay)
      .to(FADE, { opacity: show ? 255 : 0 }, 'sineInOut')
      .call(end)
      .start();
  }
  delayShowNode(places: Place, delay = FADE, root = this.root, separator = '|'): Promise<void> {
    return this.#fade(places, delay, true, root, separator);
  }
  delayHideNode(places: Place, delay = FADE, root = this.root, separator = '|'): Promise<void> {
    return this.#fade(places, delay, false, root, separator);
  }
  #fade(places: Place, delay: number, show: boolean, root: Node, separator: string): Promise<void> {
    if (!places) {
      const failure = show ? '显示节点失败！！！' : '关闭节点失败！！！';
      warn(failure);
      return Promise.reject(new Error(failure));
    }
    const all = typeof places === 'string' ? places.split(separator) : [places];
    return new Promise((resolve) => {
      for (const place of all) {
        const node = this.getChild(place, root);
        if (node) this.controlNodeState(node, delay, show, resolve);
      }
    });
  }
  changeNodeState(hidden: string, shown: string): void {
    this.hideNode(hidden);
    this.showNode(shown);
  }
  getAllTipsCount(): number[] {
    const tips = this.getAllTips();
    return this.#steps.filter(({ complete }) => complete).map(({ tip }) => tips.indexOf(tip!.trim()));
  }
  /** Before a hint is taken: marks what is done by now. */
  beforeShangyehuaTip(): void {
    const hints = this.activeHints;
    for (const [i, { complete }] of this.#steps.entries()) if (complete) hints?.hadUsedIds.push(i);
    hints?.setShowId();
  }
  changeShangYeHuaId(): void {}
  showanswer(): void {}
}
