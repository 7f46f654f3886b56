import { guarded, warn } from '#engine';
import type { SoundHandle, SoundOutput } from '#engine/host/Host';
import { playThrough } from '../webAudio.ts';
import { keepSound } from './files.ts';
import { place, runtime } from './globals.ts';

/** Through Web Audio where the host has it, else from files. */
export function hostSound(): SoundOutput {
  return place.audio ? webSound(place.audio) : { unlocked: true, play: playFiles() };
}

function webSound(open: NonNullable<typeof place.audio>): SoundOutput {
  const context = guarded('sound', () => open(runtime));
  if (!context) warn('this host plays no sounds of our making');
  const wake = () => {
    if (context?.state === 'suspended') void context.resume();
  };
  runtime.onTouchStart(wake);
  runtime.onShow(wake);
  // no music from a pocket
  runtime.onHide(() => void context?.suspend?.());
  return {
    get unlocked() {
      // some hosts tell no state: theirs always runs
      return !!context && (context.state ?? 'running') === 'running';
    },
    silent: !context,
    play: playThrough(() => context!),
  };
}

/** Hosts open only so many players of files at a time. */
const MOST = 12;

function playFiles(): SoundOutput['play'] {
  const files = new WeakMap<Float32Array, Promise<string | null>>();
  const idle: WechatMinigame.InnerAudioContext[] = [];
  const busy = new Set<WechatMinigame.InnerAudioContext>();
  const free = (audio: WechatMinigame.InnerAudioContext) => {
    if (busy.delete(audio)) idle.push(audio);
  };

  return (samples, rate, { loop, volume }, ended): SoundHandle => {
    let audio: WechatMinigame.InnerAudioContext | null = null;
    let wanted = true;
    let level = volume;
    const stop = () => {
      const playing = audio;
      audio = null;
      if (!playing) return;
      playing.offEnded(finish);
      playing.stop();
      free(playing);
    };
    const finish = () => {
      stop();
      ended();
    };
    const start = (path: string | null) => {
      // the sound is too late, or one too many to be heard among the others
      if (!path || !wanted || busy.size >= MOST) return wanted && !loop && ended();
      audio = idle.find((one) => one.src === path) ?? idle[0] ?? runtime.createInnerAudioContext();
      if (idle.includes(audio)) idle.splice(idle.indexOf(audio), 1);
      busy.add(audio);
      audio.src = path;
      Object.assign(audio, { loop, volume: level });
      audio.onEnded(finish);
      audio.play();
    };
    let file = files.get(samples);
    if (!file) files.set(samples, (file = keepSound(samples, rate)));
    void file.then(start);
    return {
      stop: () => {
        wanted = false;
        stop();
      },
      pause: () => audio?.pause(),
      resume: () => audio?.play(),
      volume: (value) => {
        level = value;
        if (audio) audio.volume = value;
      },
    };
  };
}
