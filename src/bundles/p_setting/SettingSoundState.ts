import { AudioManager } from '#game/common/AudioManager';
import { GameStorage } from '#game/data/GameStorage';
import { VolumeKnob } from './VolumeKnob.ts';

export class SettingSoundState extends VolumeKnob {
  protected stored = () => GameStorage.Instance.getSoundVolumeState();
  protected apply = (volume: number) => AudioManager.Instance.refreshSoundVolume(volume);
  protected store = (volume: number) => GameStorage.Instance.setSoundVolumeState(volume);
}
