// No screen uses these at the moment.
import { Component, clamp, type Node, type TouchEvent } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';

/** A button that opens the settings. */
export class SetItem extends Component {
  @clickSound()
  click(_event: unknown, name: 'toSet'): void {
    if (name === 'toSet') void UIManager.Instance.showUI(PanelDef.P_Setting, false);
  }
}

const LEFT = 28;
const LENGTH = 100;

/** A knob on a rail that sets a volume in tenths; the mark "stopIcon" shows silence. */
abstract class VolumeKnob extends Component {
  adjustBtn!: Node;
  latestProgress = 0;

  protected abstract stored(): number;
  protected abstract apply(volume: number): void;
  protected abstract store(volume: number): void;

  override onLoad(): void {
    this.latestProgress = this.stored();
    this.#use(this.latestProgress);
    this.adjustBtn.x = LEFT + LENGTH * this.latestProgress;
    this.adjustBtn.on('touch-move', this.#move, this);
    this.adjustBtn.on('touch-end', this.#release, this);
    this.adjustBtn.on('touch-cancel', this.#release, this);
  }
  override onDestroy(): void {
    if (this.adjustBtn.isValid) this.adjustBtn.offTarget(this);
  }
  #use(volume: number): void {
    this.apply(volume);
    this.node.child('stopIcon').active = volume === 0;
  }
  #move({ delta }: TouchEvent): void {
    this.adjustBtn.x = clamp(this.adjustBtn.x + delta.x, LEFT, LEFT + LENGTH);
  }
  #release(): void {
    this.latestProgress = Math.round((this.adjustBtn.x - LEFT) / 10) / 10;
    this.#use(this.latestProgress);
    this.store(this.latestProgress);
  }
}

export class SettingMusicState extends VolumeKnob {
  protected stored = () => GameStorage.Instance.getMusicVolumeState();
  protected apply = (volume: number) => AudioManager.Instance.refreshBgmVolume(volume);
  protected store = (volume: number) => GameStorage.Instance.setMusicVolumeState(volume);
}

export class SettingSoundState extends VolumeKnob {
  protected stored = () => GameStorage.Instance.getSoundVolumeState();
  protected apply = (volume: number) => AudioManager.Instance.refreshSoundVolume(volume);
  protected store = (volume: number) => GameStorage.Instance.setSoundVolumeState(volume);
}
