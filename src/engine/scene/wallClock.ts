import { app } from './app.ts';
import { guarded } from './log.ts';

/** Real time: goes on while the game is paused, or the phone is put away. It ends with this run of the game. */
export const wallClock = {
  wait: (seconds: number) => new Promise<void>((resolve) => void wallClock.after(seconds, resolve)),
  /** Calls once. The returned function prevents it. */
  after(seconds: number, call: () => void): () => void {
    const { host, scene } = app;
    const timer = host.setTimer(() => app.scene === scene && guarded('timer', call), seconds);
    return () => host.clearTimer(timer);
  },
  /** Calls again and again. The returned function ends it. */
  every(seconds: number, call: () => void): () => void {
    let end: () => void;
    const next = () => {
      end = wallClock.after(seconds, () => {
        next();
        call();
      });
    };
    next();
    return () => end();
  },
};
