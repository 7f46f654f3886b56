import { guarded, warn } from '#engine';
import type { SoundHandle, SoundOutput } from '#engine/host/Host';
import { playThrough } from '../webAudio.ts';
import { forgetDamaged } from './files.ts';
import { listen, profile, runtime } from './globals.ts';
import { storeSound } from './soundFiles.ts';

/** Plays through Web Audio if the host has it, else from files. */
export function hostSound(): SoundOutput {
  return profile.audio ? webSound(profile.audio) : { unlocked: true, play: playFiles() };
}

function webSound(open: NonNullable<typeof profile.audio>): SoundOutput {
  const context = guarded('sound', () => open(runtime));
  if (!context) warn('this host plays no sounds of our making');
  // some hosts have no `state`: their sound always runs
  const runs = () => !!context && (context.state ?? 'running') === 'running';
  const wake = () => void Promise.resolve(context?.resume?.()).catch(() => {});
  // a call or a video may have stopped the sound
  listen('onTouchStart', () => runs() || wake());
  listen('onShow', wake);
  // silent while hidden
  listen('onHide', () => void context?.suspend?.());
  return {
    get unlocked() {
      return runs();
    },
    silent: !context,
    play: playThrough(() => context!),
  };
}

type AudioPlayer = WechatMinigame.InnerAudioContext;
/** Hosts allow only so many players of files. */
const MAX_PLAYERS = 12;

function playFiles(): SoundOutput['play'] {
  const idle: AudioPlayer[] = [];
  /** Players in use, and whether the game has paused them. */
  const busy = new Map<AudioPlayer, { rests: boolean }>();
  // silent while hidden
  listen('onHide', () => {
    for (const player of busy.keys()) player.pause();
  });
  listen('onShow', () => {
    for (const [player, { rests }] of busy) if (!rests) player.play();
  });
  // a call may have stopped the music
  listen('onTouchStart', () => {
    for (const [player, { rests }] of busy) if (!rests && player.loop && player.paused) player.play();
  });
  const take = (path: string): AudioPlayer => {
    const known = idle.findIndex((one) => one.src === path);
    const [player] = idle.splice(Math.max(known, 0), 1);
    return player ?? runtime.createInnerAudioContext();
  };

  return (samples, rate, { loop, volume, from = 0 }, ended): SoundHandle => {
    let player: AudioPlayer | null = null;
    let wanted = true;
    const sound = { rests: false };
    const stop = () => {
      wanted = false;
      if (!player) return;
      const mine = player;
      player = null;
      busy.delete(mine);
      // some phones lack these
      mine.offEnded?.(finish);
      mine.offError?.(fail);
      mine.stop();
      idle.push(mine);
    };
    const finish = () => {
      stop();
      ended();
    };
    /** A failed player never reports an end, and would stay busy for ever. */
    const fail = () => {
      if (player) {
        forgetDamaged(player.src);
        busy.delete(player);
        player.destroy();
        player = null;
      }
      ended(false);
    };
    const start = (path: string | null) => {
      if (!wanted) return;
      // music isn't limited
      if (!path || (busy.size >= MAX_PLAYERS && !loop)) return ended(false);
      player = take(path);
      busy.set(player, sound);
      Object.assign(player, { src: path, loop, volume });
      player.onEnded?.(finish);
      player.onError?.(fail);
      if (!sound.rests) player.play();
      // after `play`, since some players can't seek before
      if (from) player.seek(from);
    };
    const rest = (on: boolean) => {
      sound.rests = on;
      if (on) player?.pause();
      else player?.play();
    };
    void storeSound(samples, rate).then(start).catch(fail);
    return {
      stop,
      pause: () => rest(true),
      resume: () => rest(false),
      volume: (value) => {
        volume = value;
        if (player) player.volume = value;
      },
      position: () => player?.currentTime ?? from,
    };
  };
}
