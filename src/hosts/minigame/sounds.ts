import { guarded, warn } from '#engine';
import type { SoundHandle, SoundOutput } from '#engine/host/Host';
import { playThrough } from '../webAudio.ts';
import { forget } from './files.ts';
import { hear, place, runtime } from './globals.ts';
import { keepSound } from './soundFiles.ts';

/** Through Web Audio where the host has it, else from files. */
export function hostSound(): SoundOutput {
  return place.audio ? webSound(place.audio) : { unlocked: true, play: playFiles() };
}

function webSound(open: NonNullable<typeof place.audio>): SoundOutput {
  const context = guarded('sound', () => open(runtime));
  if (!context) warn('this host plays no sounds of our making');
  // some hosts tell no state: theirs always runs
  const runs = () => !!context && (context.state ?? 'running') === 'running';
  const wake = () => void Promise.resolve(context?.resume?.()).catch(() => {});
  // a call or a video may have taken the sound away
  hear('onTouchStart', () => runs() || wake());
  hear('onShow', wake);
  // silent while hidden
  hear('onHide', () => void context?.suspend?.());
  return {
    get unlocked() {
      return runs();
    },
    silent: !context,
    play: playThrough(() => context!),
  };
}

type Player = WechatMinigame.InnerAudioContext;
/** Hosts open only so many players of files at a time. */
const MOST = 12;

function playFiles(): SoundOutput['play'] {
  const idle: Player[] = [];
  /** Players in use, each with its sound: what the game has paused rests. */
  const busy = new Map<Player, { rests: boolean }>();
  // silent while hidden
  hear('onHide', () => {
    for (const player of busy.keys()) player.pause();
  });
  hear('onShow', () => {
    for (const [player, { rests }] of busy) if (!rests) player.play();
  });
  // a call may have taken the music away
  hear('onTouchStart', () => {
    for (const [player, { rests }] of busy) if (!rests && player.loop && player.paused) player.play();
  });
  const take = (path: string): Player => {
    const known = idle.findIndex((one) => one.src === path);
    const [player] = idle.splice(Math.max(known, 0), 1);
    return player ?? runtime.createInnerAudioContext();
  };

  return (samples, rate, { loop, volume, from = 0 }, ended): SoundHandle => {
    let player: Player | null = null;
    let wanted = true;
    const sound = { rests: false };
    const stop = () => {
      wanted = false;
      if (!player) return;
      const mine = player;
      player = null;
      busy.delete(mine);
      // not every phone knows these
      mine.offEnded?.(finish);
      mine.offError?.(fail);
      mine.stop();
      idle.push(mine);
    };
    const finish = () => {
      stop();
      ended();
    };
    /** A player that failed never tells an end, and would count as busy for good. */
    const fail = () => {
      if (player) {
        forget(player.src);
        busy.delete(player);
        player.destroy();
        player = null;
      }
      ended(false);
    };
    const start = (path: string | null) => {
      if (!wanted) return;
      // music always plays
      if (!path || (busy.size >= MOST && !loop)) return ended(false);
      player = take(path);
      busy.set(player, sound);
      Object.assign(player, { src: path, loop, volume });
      player.onEnded?.(finish);
      player.onError?.(fail);
      if (!sound.rests) player.play();
      // a player that hasn't begun may only know its beginning
      if (from) player.seek(from);
    };
    const rest = (on: boolean) => {
      sound.rests = on;
      if (on) player?.pause();
      else player?.play();
    };
    void keepSound(samples, rate).then(start).catch(fail);
    return {
      stop,
      pause: () => rest(true),
      resume: () => rest(false),
      volume: (value) => {
        volume = value;
        if (player) player.volume = value;
      },
      place: () => player?.currentTime ?? from,
    };
  };
}
