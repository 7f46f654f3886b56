import { ClipPlayer, input, type Node, type Point, Skeleton, sound, type TweenValues, tween, warn } from '#engine';
import { UIHelp } from '#game/panels/UIHelp';
import { AudioManager } from '#game/sound/AudioManager';
import { DragDropCtrl, type DragDropOptions, type DragDropOwner } from '#game/touch/DragDropCtrl';
import { EmptyTouchNode } from '#game/touch/EmptyTouchNode';
import { Globe } from '../../common/Globe.ts';
import { levelbase } from '../../common/levelbase.ts';
import { gameSyncIfy } from './gameSyncIfy.ts';

type Place = string | Node;
type SpineOptions = Parameters<typeof gameSyncIfy.playSpine>[2];
type AnimOptions = Parameters<typeof gameSyncIfy.playAnim>[2];

/** Steps of `doExt` in this order. */
export interface Ext {
  show?: string;
  hide?: string;
  showsub?: string;
  /** This node hears the event. */
  cross?: string;
  sound?: string;
}
const LOOPING = { count: 0 };

/**
 * A level that finds nodes, figures and clips by paths: "a/b/c", several with "|" between them. It offers whatever a
 * table of steps can ask for. Levels that know their own nodes don't need it.
 */
export abstract class LevelNodes extends levelbase {
  /** The node at which paths begin; null: the level itself. */
  mapRoot: Node | null = null;

  protected get root(): Node {
    return this.mapRoot ?? this.node;
  }

  // ------------------------------------------------------------ nodes

  getChild(place: Place | null, root: Node = this.node): Node | null {
    if (!place) return null;
    if (typeof place !== 'string') return place;
    const names = place.split('/');
    const last = names.pop()!;
    const above = names.length ? root.find(names.join('/')) : root;
    if (!above) warn(`查找子节点,路径${place}错了`);
    return above?.find(last) ?? null;
  }
  #each(places: Place, root: Node, change: (node: Node) => void): void {
    for (const place of typeof places === 'string' ? places.split('|') : [places]) {
      const node = this.getChild(place, root);
      if (node) change(node);
    }
  }
  showNode(places: Place, root: Node = this.root): void {
    this.#each(places, root, (node) => void (node.active = true));
  }
  hideNode(places: Place): void {
    this.#each(places, this.root, (node) => void (node.active = false));
  }

  // ------------------------------------------------------------ figures

  showSlot(place: Place, slot: string): void {
    this.#setSlot(place, slot, 1);
  }
  hideSlot(place: Place, slot: string): void {
    this.#setSlot(place, slot, 0);
  }
  #setSlot(place: Place, slot: string, alpha: number): void {
    const figure = this.getChild(place, this.root)?.tryGet(Skeleton);
    if (figure) figure.setSlot(slot, alpha);
    else warn(`${typeof place === 'string' ? place : place.name}找不到Skeleton组件`);
  }
  /** Loops the animation unless the options say otherwise. "in|idle" plays "in" once, then "idle". */
  playSpine(place: Place, animation: string, options: SpineOptions = LOOPING): void {
    if (!animation) return;
    const node = this.getChild(place, this.root);
    if (!node) return warn(`找不到spine节点:${place}`);
    const [first, then] = animation.split('|');
    if (then === undefined) gameSyncIfy.playSpine(node, animation, options);
    else gameSyncIfy.playSpine(node, first, { complete: () => gameSyncIfy.playSpine(node, then, options) });
  }
  async playSpineSync(place: Place, animation: string, options?: SpineOptions): Promise<void> {
    const node = this.getChild(place, this.root);
    if (node) await gameSyncIfy.playSpineSync(node, animation, options);
  }

  // ------------------------------------------------------------ clips

  async playAnimSync(place: Place, clip: string): Promise<void> {
    const node = this.getChild(place, this.root);
    if (node) await gameSyncIfy.playAnimSync(node, clip);
  }

  // ------------------------------------------------------------ touches

  registerDragDrop(
    place: Place,
    owner: DragDropOwner,
    options: DragDropOptions = {},
    targets: unknown = null,
  ): DragDropCtrl | null {
    const node = this.getChild(place);
    if (!node) return null;
    const piece = new DragDropCtrl(node, owner, { count: 0, usetempcopy: false, ...options });
    piece.setTargets(targets);
    piece.initLocalPosition();
    return piece.start();
  }
  /** Hears an event of a node's touches. */
  protected watch(
    place: Place,
    event: string,
    then: (touch: EmptyTouchNode) => void,
    options: object = {},
  ): EmptyTouchNode | null {
    const node = this.getChild(place);
    if (!node) {
      warn(`找不到文件:${place},请重视`);
      return null;
    }
    const touch = new EmptyTouchNode(node, options);
    touch.on(event, () => then(touch));
    touch.start();
    return touch;
  }
  pauseSystemEvents(): void {
    input.pause(this.node);
  }
  resumeSystemEvents(): void {
    input.resume(this.node);
  }

  // ------------------------------------------------------------ the course of the level

  gameWinCallBack: ((won: boolean) => void) | null = null;
  closeUi(): void {}
  addGameTime(seconds: number): void {
    console.log('添加游戏时间:', seconds);
  }
  protected override report(type: 'level_game_win' | 'level_game_fail'): void {
    this.gameWinCallBack?.(type === 'level_game_win');
    super.report(type);
  }

  // ------------------------------------------------------------ no screen uses these at present

  isShow(place: Place): boolean {
    return !!this.getChild(place, this.root)?.active;
  }
  showPostion(place: Place, position: Point | null): void {
    const node = this.getChild(place, this.root);
    if (node && position) node.position = position;
  }
  /** A picture made of parts: its parts take its place. */
  showSubNode(place: Place, root: Node = this.root): void {
    gameSyncIfy.showSubSprite(this.getChild(place, root));
  }
  swapSiblingIndex(a: Place, b: Place): void {
    const one = this.getChild(a, this.root);
    const other = this.getChild(b, this.root);
    if (!one || !other) return;
    if (one.parent !== other.parent) return warn('不是同一个层级的,不能交换');
    const [first, second] = [one, other].sort((x, y) => x.siblingIndex - y.siblingIndex);
    const low = first.siblingIndex;
    const high = second.siblingIndex;
    second.siblingIndex = low;
    first.siblingIndex = high;
  }
  doExt(ext: Ext | null | undefined, event = 'click'): void {
    if (!ext) return;
    if (ext.show) this.showNode(ext.show);
    if (ext.hide) this.hideNode(ext.hide);
    if (ext.showsub) gameSyncIfy.showSubSprite(this.getChild(ext.showsub));
    if (ext.cross) this.getChild(ext.cross)?.emit(event);
    if (ext.sound) void this.playSound(ext.sound);
  }
  tweenSync(node: Node, goals: TweenValues<Node>, seconds = 0.5): Promise<void> {
    return tween(node).to(seconds, goals).start().done;
  }
  async playSpinesSync(place: Place, animations: string[], each?: (name: string) => void, gap = 0): Promise<void> {
    for (const animation of animations) {
      each?.(animation);
      await this.playSpineSync(place, animation);
      if (gap) await this.wait(gap);
    }
  }
  stopSpine(place: Place): void {
    const figure = this.getChild(place, this.root)?.tryGet(Skeleton);
    if (figure) figure.speed = 0;
  }
  /** Rewinds and pauses a clip. */
  resetAnim(place: Place): void {
    const clips = this.getChild(place)?.tryGet(ClipPlayer);
    clips?.play();
    clips?.pause();
  }
  stopAnim(place: Place): void {
    const clips = this.getChild(place)?.tryGet(ClipPlayer);
    if (clips) clips.enabled = false;
  }
  /** Destroys the node after some quick taps. */
  registerClickCount(
    place: Place,
    then: () => void,
    options: { clickcount: number; clickduration: number } = { clickcount: 2, clickduration: 1000 },
  ): EmptyTouchNode | null {
    const gone = (taps: EmptyTouchNode) => {
      taps.stop();
      taps.node.destroy();
      then();
    };
    return this.watch(place, EmptyTouchNode.EventType.CLICK_COUNT, gone, options);
  }

  bgmName = '';
  playBgm(name: string, loop = true, volume = 1): void {
    if (name === this.bgmName) return;
    this.bgmName = name;
    void AudioManager.Instance.playBgm(name, this.bundleName, volume, loop);
  }
  isplaying(name: string): boolean {
    const id = this.soundIds.get(name);
    return id !== undefined && sound.state(id) === 'playing';
  }
  changeAudio(id: number | undefined, then: () => void): void {
    Globe.getInstance().changeAudio(this, id, then);
  }

  IsTimeStart = true;
  IsTimeUp = false;

  onGameStart(): void {}
  showMainUiTip(_text: string): void {}
  _onReset(): void {}
  setGameWinCallBack(call: (won: boolean) => void): void {
    this.gameWinCallBack = call;
  }
  /** Never revives. */
  newFuHuo(answer: (revived?: boolean) => void): void {
    answer();
  }
  addShangYeHuaDaAn(): void {
    const hints = this.activeHints;
    hints?.getDaAnId.push(hints.getshowId());
    hints?.setShowId();
  }
  showTip(text: string, delay?: number, color = 0x000000): void {
    UIHelp.showTip(text, delay, color);
  }
  /** Returns to the animation that it looped last. */
  restoreSpine(place: Place): void {
    const node = this.getChild(place, this.root);
    if (node) gameSyncIfy.restoreSpine(node);
  }

  playAnim(place: Place, clip: string, options?: AnimOptions): void {
    gameSyncIfy.playAnim(this.getChild(place, this.root), clip, options);
  }
}

export type { Place };
