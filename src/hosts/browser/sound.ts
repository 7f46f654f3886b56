import { guarded } from '#engine';
import type { SoundOutput } from '#engine/host/Host';
import { playThrough } from '../webAudio.ts';

/** Sound by Web Audio. Browsers allow it from the first touch or key on. */
export function pageSound(): SoundOutput & { close(): void } {
  let context: AudioContext | null | undefined;
  let closed = false;
  const open = () => guarded('sound', () => new AudioContext({ latencyHint: 'interactive' })) ?? null;
  const unlock = () => {
    if (closed) return;
    // after one failure the game plays on without sound
    if (context === undefined) context = open();
    if (context && context.state !== 'running') void context.resume().catch(() => {});
  };
  // never removed: a call or another tab may stop the sound again
  for (const type of ['pointerdown', 'pointerup', 'keydown']) window.addEventListener(type, unlock, true);
  // silent while hidden
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) void context?.suspend().catch(() => {});
    else if (context) unlock();
  });

  return {
    get unlocked() {
      return context?.state === 'running';
    },
    play: playThrough(() => context!),
    /** For good. */
    close: () => {
      closed = true;
      void context?.close().catch(() => {});
    },
  };
}
