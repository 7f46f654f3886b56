import { app, type ControlEvent, type Node, type Prefab, Toggle } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { EaseType } from '#game/TypeManager';
import { ProtagonistHeadItem } from './ProtagonistHeadItem.ts';

const HEADS = 10;
const ENTRY_TIME = 0.02;

/** Switches for music, effects and vibration, the hero's portrait, and the restart of the game. */
export class UIPopupSetting extends BaseUIPopup {
  override easeType = EaseType.None;

  protagonistHeadItemPref!: Prefab;
  bgmToggleContainer!: Node;
  soundToggleContainer!: Node;
  vibrateToggleContainer!: Node;
  headParent!: Node;
  #pending: (() => void)[] = [];

  override onLoad(): void {
    super.onLoad();
    const settings = GameStorage.Instance;
    this.#tick(this.bgmToggleContainer, settings.getMusicSwitchState());
    this.#tick(this.soundToggleContainer, settings.getSoundSwitchState());
    this.#tick(this.vibrateToggleContainer, settings.getShakeSwitchState());
  }
  override onShow(): void {
    super.onShow();
    this.syncHeadList();
  }
  syncHeadList(): void {
    for (const entry of this.#pending) this.endTimer(entry);
    for (const old of [...this.headParent.children]) old.destroy();
    this.#pending = Array.from({ length: HEADS }, (_, i) => () => {
      const made = this.protagonistHeadItemPref();
      this.headParent.addChild(made);
      made.get(ProtagonistHeadItem).setData(i + 1, () => this.refreshHeads());
    });
    this.#pending.forEach((entry, i) => {
      this.after(ENTRY_TIME * (i + 1), entry);
    });
  }
  refreshHeads(): void {
    for (const head of this.headParent.children) head.get(ProtagonistHeadItem).refreshInfo();
  }

  // ------------------------------------------------------------ switches

  /** A damaged switch has no value and counts as off. */
  #tick(container: Node, on: boolean | undefined): void {
    container.child(String(!!on)).get(Toggle).checked = true;
    this.#offerOther(container);
  }
  /** Both toggles of a switch lie in one place: the next tap is for the other one. */
  #offerOther(container: Node): void {
    for (const one of container.children) one.zIndex = one.get(Toggle).checked ? 0 : 1;
  }
  /** Whether it was switched on. */
  #switched({ target }: ControlEvent): boolean {
    this.#offerOther(target.parent!);
    pulse(target.parent!, 1.1, 0.07);
    return target.name === 'true';
  }
  clickToggleBGM(event: ControlEvent): void {
    const on = this.#switched(event);
    const audio = AudioManager.Instance;
    GameStorage.Instance.setMusicSwitchState(on);
    if (!on) audio.stopBgm();
    else if (audio.musicPlaying()) audio.resumeBgm();
  }
  clickToggleSound(event: ControlEvent): void {
    const on = this.#switched(event);
    GameStorage.Instance.setSoundSwitchState(on);
    if (!on) AudioManager.Instance.stopAllSound();
  }
  clickToggleShake(event: ControlEvent): void {
    GameStorage.Instance.setShakeSwitchState(this.#switched(event));
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'close' | 'restart' | 'storage'): void {
    if (name === 'close') this.close();
    else if (name === 'restart') void UIManager.Instance.showUI(PanelDef.P_Restart);
    else if (name === 'storage') this.#save();
  }
  /** All is saved as it changes, only settings up to a second later: the player wants to hear that it worked. */
  #save(): void {
    GameStorage.Instance.save();
    UIHelp.showTip(app.host.storage.problem?.() ?? '数据已存储');
  }
}
