import { Component, gameClock, Label, type Node, RichText, Sprite, warn } from '#engine';
import { NodeUtil } from '../common/NodeUtil.ts';
import { GameStorage } from '../data/GameStorage.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { PlatformConfig } from '../platform/PlatformConfig.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { ePlatformType, LayerType } from '../TypeManager.ts';
import { UIManager } from './UIManager.ts';

type Place = string | Node;

/** A screen of the game: the component on the root of a panel's prefab. The panel manager shows and closes it. */
export abstract class BaseUI extends Component {
  /** Set by the panel manager: the bundle and the whole path. */
  BundleName = '';
  PanelName = '';
  /** For panels that appear during play: a touch that has begun below goes on there. */
  letsFinish = false;
  /** Nodes that are shown later: the panel opens without waiting for their pictures. */
  later: Node[] = [];
  bgmName = '';
  /** Ids of the sounds that this panel started. */
  #playing = new Map<string, number>();

  override onLoad(): void {
    this.widgetTopBar();
  }
  /** Called each time the panel is shown, before the callback of `showUI`. */
  onShow(_delay?: number): void {
    this.widgetTopBar();
  }
  /** For panels that fit a bar to the screen's top. */
  widgetTopBar(): void {}

  /** Does nothing on a closed panel: a video may end late, when the same popup has been opened again. */
  close(): void {
    if (!this.isValid) return;
    UIManager.Instance.closeUI(this.PanelName);
  }
  /** Closes the panel, and lets the car wash resume its music and its story. */
  backToLobby(): void {
    this.close();
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
  }
  hide(): void {
    UIManager.Instance.hideUI(this.PanelName);
  }
  /** Called before the panel is removed or hidden, whoever does that. */
  beforeClose(): void {
    if (PlatformConfig.PlatformType === ePlatformType.Android) PlatformMgr.Instance().bannerHide(0);
  }
  /** True once the panel is gone: check it after an `await`, before touching its nodes. */
  get cancelPromises(): boolean {
    return !this.isValid;
  }
  /** Waits on the `gameClock`. True when the panel was closed meanwhile. */
  async closedAfter(seconds: number): Promise<boolean> {
    await gameClock.wait(seconds);
    return this.cancelPromises;
  }

  /** The buttons of a prefab call this with their custom text. Each panel names the texts that it answers. */
  click(_event: unknown, _customData: string): void {}

  // ------------------------------------------------------------ nodes

  getChild(place: Place, root: Node | null = null): Node | null {
    return NodeUtil.getChild(place, root ?? this.node);
  }
  setLabel(place: Place, value: unknown, root?: Node): void {
    this.#change(place, root, (node) => {
      const label = node.tryGet(Label);
      if (label) label.text = String(value);
    });
  }
  /** A picture by its full path, '' for none; its bundle is loaded if need be. */
  setSprite(place: Place, picture: string, root?: Node): void {
    this.#change(place, root, (node) => {
      const sprite = node.tryGet(Sprite);
      if (sprite) sprite.picture = picture || null;
      else warn(`目标节点${node.name}上没有sprite组件`);
    });
  }
  #change(place: Place, root: Node | undefined, change: (node: Node) => void): Node | null {
    const node = this.getChild(place, root);
    if (node) change(node);
    return node;
  }

  // ------------------------------------------------------------ sound

  /** Resolves with the sound's id when it has played out. Nothing when sound is off, or when it loops already. */
  playSound(name: string, dir?: string, loop = false, volume = 1): Promise<number | undefined> | undefined {
    if (!GameStorage.Instance.getSoundSwitchState()) return undefined;
    if (loop && this.#playing.has(name)) return undefined;
    const folder = dir || (this.BundleName ? `bundle/${this.BundleName}/audio/` : undefined);
    return new Promise((resolve) => {
      AudioManager.Instance.playSound(name, folder, volume, loop, (id) => {
        // without a sound the player gets two seconds to read the line
        if (id === undefined) return this.after(2, () => resolve(undefined));
        this.#playing.set(name, id);
        void AudioManager.Instance.ended(id).then(() => this.node.isValid && this.node.parent && resolve(id));
      });
    });
  }
  stopAudio(name: string): void {
    const id = this.#playing.get(name);
    if (id !== undefined) AudioManager.Instance.stop(id);
    this.#playing.delete(name);
  }
  /** Music from the panel's own bundle. */
  playBgm(name: string, loop = true, _volume = 1): void {
    // another screen may have played its own music meanwhile
    if (name === this.bgmName && name === AudioManager.Instance.bgmName) return;
    this.bgmName = name;
    AudioManager.Instance.stopBgm();
    AudioManager.Instance.playBgm(name, this.BundleName, undefined, loop);
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Only says what kind of panel it is: where it is shown is decided in `layers.ts`. */
  static layertype = LayerType.View;
  static getLayertype(): LayerType {
    return this.layertype;
  }
  /** Its path in `PanelDef`. */
  static getUrl(): string {
    return PanelDef.getPanelByName(`/${this.name}`) ?? this.name;
  }
  btnlist: Node[] = [];
  activeNode(place: Place, root?: Node): Node | null {
    return this.#change(place, root, (node) => (node.active = true));
  }
  disactiveNode(place: Place, root?: Node): Node | null {
    return this.#change(place, root, (node) => (node.active = false));
  }
  showNode(place: Place, root?: Node): void {
    this.#change(place, root, (node) => (node.opacity = 255));
  }
  hideNode(place: Place, root?: Node): void {
    this.#change(place, root, (node) => (node.opacity = 0));
  }
  setRLabel(place: Place, value: unknown, root?: Node): void {
    this.#change(place, root, (node) => {
      const label = node.tryGet(RichText);
      if (label) label.text = String(value);
    });
  }

  registerClick(place: Place, root: Node | null = null, handler: ((event: any) => void) | null = null): void {
    const node = place ? this.getChild(place, root) : null;
    if (!node) return warn('注册节点点击时,节点不应为空');
    node.on('click', handler ?? this.onClick, this);
    this.btnlist.push(node);
  }
  removeBtnClick(place: Place, root: Node | null = null): void {
    if (!place) return warn('移除节点点击时,节点不应为空');
    this.getChild(place, root)?.off('click');
  }
  removeBtnClicks(): void {
    for (const node of this.btnlist) node.off('click');
    this.btnlist = [];
  }
  onClick(_event: unknown): void {
    AudioManager.Instance.playCommunalSound('通用点击音效');
  }
  stopAudioAll(): void {
    for (const name of [...this.#playing.keys()]) this.stopAudio(name);
  }
  /** Free for the panel. */
  tag: unknown = null;
}
