import { AudioManager } from '#game/common/AudioManager';
import { GameStorage } from '#game/data/GameStorage';
import { VolumeKnob } from './VolumeKnob.ts';

export class SettingMusicState extends VolumeKnob {
  protected stored = () => GameStorage.Instance.getMusicVolumeState();
  protected apply = (volume: number) => AudioManager.Instance.refreshBgmVolume(volume);
  protected store = (volume: number) => GameStorage.Instance.setMusicVolumeState(volume);
}
