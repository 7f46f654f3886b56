import { app, guarded } from '#engine';

/** Timers on real time, which goes on while the game is paused. They end with this run of the game. */
export const wallClock = {
  wait: (seconds: number) => new Promise<void>((resolve) => void app.host.setTimer(resolve, seconds)),
  /** Calls again and again; the returned function ends it. */
  every(seconds: number, call: () => void): () => void {
    const { host, scene } = app;
    let timer = 0;
    const next = () => {
      timer = host.setTimer(() => {
        if (app.scene !== scene) return;
        next();
        guarded('timer', call);
      }, seconds);
    };
    next();
    return () => host.clearTimer(timer);
  },
};
