// Differences between the hosts. Everything else has the same name on each.
import type { HostObjects, Services } from '#game/platform/hostServices';
import type { HostId } from '#game/platform/PlatformConfig';

/** Typed as complete. Calls that a host may lack are guarded. */
export type Runtime = Required<Services>;

export interface HostProfile<Host = Runtime> {
  name: string;
  /** Web Audio; absent: the host plays only files. */
  audio?(host: Host): AudioContext;
  /** Folder for the player's files. */
  folder(host: Host): string;
  /** Lower edge of the host's own button in the upper right corner, in points. */
  buttonBottom(host: Host): number;
  restart(host: Host): void;
  /** The game's id. */
  appId(host: Host): string | undefined;
  /** Largest package, less some for the host's own files: 4 MB are 4096 KB there. */
  maxBytes: number;
  /** Names of files that may be uploaded; null: all. */
  allowedFiles: RegExp | null;
}

export const HOST_PROFILES: { [Id in HostId]: HostProfile<Required<HostObjects[Id]>> } = {
  tt: {
    name: 'Douyin',
    audio: (host) => host.getAudioContext(),
    folder: () => 'ttfile://user',
    buttonBottom: (host) => host.getMenuButtonLayout().bottom,
    restart: (host) => host.restartMiniProgramSync(),
    appId: (host) => host.getEnvInfoSync().microapp.appId,
    maxBytes: 4_100_000,
    allowedFiles: null,
  },
  ks: {
    name: 'Kuaishou',
    folder: (host) => host.env.USER_DATA_PATH,
    buttonBottom: (host) => host.getMenuButtonBoundingClientRect().bottom,
    restart: (host) => host.restartMiniProgramSync(),
    appId: (host) => host.getAccountInfoSync().miniProgram.appId,
    maxBytes: 6_000_000,
    allowedFiles: null,
  },
  wx: {
    name: 'WeChat',
    audio: (host) => host.createWebAudioContext() as unknown as AudioContext,
    folder: (host) => host.env.USER_DATA_PATH,
    buttonBottom: (host) => host.getMenuButtonBoundingClientRect().bottom,
    restart: (host) => host.restartMiniProgram({}),
    appId: (host) => host.getAccountInfoSync().miniProgram.appId,
    maxBytes: 4_100_000,
    allowedFiles: /\.(js|json|png|jpe?g|gif|svg|ttf|txt|mp3|wav|m4a|aac|mp4|bin|xml|wasm)$/,
  },
};
