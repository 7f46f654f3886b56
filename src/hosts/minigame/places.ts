// Differences between the hosts. Everything else has the same name on each.
import type { HostObjects, Services } from '#game/platform/hostServices';
import type { HostId } from '#game/platform/PlatformConfig';

/** Taken for complete: what is missing is caught where it is asked for, or the game can't run without it. */
export type Runtime = Required<Services>;

export interface Place<Host = Runtime> {
  name: string;
  /** Web Audio; without it the host plays files alone. */
  audio?(host: Host): AudioContext;
  /** Where each player's files may lie. */
  folder(host: Host): string;
  /** Lower edge of the host's own button in the upper right corner, in points. */
  button(host: Host): number;
  restart(host: Host): void;
  /** The game's own id. */
  id(host: Host): string | undefined;
  /** Bytes that the host takes as the game's package, less some for its own files: 4 MB are 4096 KB there. */
  most: number;
  /** Kinds of files that it takes; null: any. */
  kinds: RegExp | null;
}

export const PLACES: { [Word in HostId]: Place<Required<HostObjects[Word]>> } = {
  tt: {
    name: 'Douyin',
    audio: (host) => host.getAudioContext(),
    folder: () => 'ttfile://user',
    button: (host) => host.getMenuButtonLayout().bottom,
    restart: (host) => host.restartMiniProgramSync(),
    id: (host) => host.getEnvInfoSync().microapp.appId,
    most: 4_100_000,
    kinds: null,
  },
  ks: {
    name: 'Kuaishou',
    folder: (host) => host.env.USER_DATA_PATH,
    button: (host) => host.getMenuButtonBoundingClientRect().bottom,
    restart: (host) => host.restartMiniProgramSync(),
    id: (host) => host.getAccountInfoSync().miniProgram.appId,
    most: 6_000_000,
    kinds: null,
  },
  wx: {
    name: 'WeChat',
    audio: (host) => host.createWebAudioContext() as unknown as AudioContext,
    folder: (host) => host.env.USER_DATA_PATH,
    button: (host) => host.getMenuButtonBoundingClientRect().bottom,
    restart: (host) => host.restartMiniProgram({}),
    id: (host) => host.getAccountInfoSync().miniProgram.appId,
    most: 4_100_000,
    kinds: /\.(js|json|png|jpe?g|gif|svg|ttf|txt|mp3|wav|m4a|aac|mp4|bin|xml|wasm)$/,
  },
};
