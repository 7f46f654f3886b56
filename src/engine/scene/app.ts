import { Container, type Renderer } from 'pixi.js';
import type { Host, HostEvents } from '../host/Host.ts';
import { Emitter } from './Emitter.ts';
import { Node } from './Node.ts';
import { runCloseListeners } from './perRun.ts';
import { everyFrame, runPhases } from './phases.ts';

export const DESIGN = { width: 750, height: 1334 };
const LONGEST_FRAME = 0.1;

/** Gets touches, wheel and keys from the host. The input module implements it. */
export interface InputReceiver extends Pick<HostEvents, 'down' | 'move' | 'up' | 'cancel' | 'wheel' | 'key'> {
  /** The game was hidden, and the ends of touches won't be reported. */
  cancelAll(): void;
}

/** The running game: host, scene, frames. There is one, so that all code can reach it. */
class App {
  host!: Host;
  renderer: Renderer | null = null;
  input: InputReceiver | null = null;
  /** Root container of PixiJS. It flips the y axis, since the engine's points up; each picture flips back. */
  readonly stage = new Container();
  /** (0, 0) is the lower left corner of the visible area. */
  scene = new Node('Scene');
  /** Parent of all screens and popups. (0, 0) is the middle of the screen. */
  screen = new Node('Screen');
  /** "resize", "show", "hide", and the game's own events. */
  readonly events = new Emitter();
  visibleWidth = DESIGN.width;
  visibleHeight = DESIGN.height;
  /** Height at both ends that a cut-out or a bar may cover: pictures go on there, buttons and texts don't. */
  safeInsets = { top: 0, bottom: 0 };
  /** Game seconds since the start. */
  time = 0;
  #paused = new Set<unknown>();
  /** A canvas is blank after its size has changed, until it is drawn. */
  #blank = false;

  /** Opens an empty scene on a host. Frames run after `start`, or by `frame`. */
  async open(host: Host): Promise<void> {
    this.close();
    this.host = host;
    this.scene = new Node('Scene');
    this.scene.inTree = true;
    this.stage.addChild(this.scene.view);
    this.screen = this.scene.addChild(new Node('Screen'));
    this.renderer = await host.createRenderer();
    this.fit();
    host.listen(this.#hostEvents());
  }
  close(): void {
    this.scene.destroy();
    this.stage.removeChildren();
    this.renderer?.destroy();
    this.renderer = null;
    this.events.offAll();
    this.#paused.clear();
    this.time = 0;
    runCloseListeners();
  }

  #hostEvents(): HostEvents {
    return {
      down: (pointer) => this.input?.down(pointer),
      move: (pointer) => this.input?.move(pointer),
      up: (pointer) => this.input?.up(pointer),
      cancel: (pointer) => this.input?.cancel(pointer),
      wheel: (pointer, amount) => this.input?.wheel(pointer, amount),
      key: (code, down) => this.input?.key(code, down),
      resize: () => this.fit(),
      show: () => this.events.emit('show'),
      hide: () => {
        this.input?.cancelAll();
        this.events.emit('hide');
      },
    };
  }

  /** The visible area is never smaller than the design on either axis. */
  fit(): void {
    const { width, height } = this.host.size();
    const byHeight = height / width < DESIGN.height / DESIGN.width;
    const scale = byHeight ? height / DESIGN.height : width / DESIGN.width;
    this.visibleWidth = width / scale;
    this.visibleHeight = height / scale;
    const { top, bottom } = this.host.safeInsets?.() ?? { top: 0, bottom: 0 };
    this.safeInsets = { top: top / scale, bottom: bottom / scale };
    this.stage.scale.set(scale, -scale);
    this.stage.position.set(0, height);
    this.screen.setPosition(this.visibleWidth / 2, this.visibleHeight / 2);
    this.screen.setSize(this.visibleWidth, this.visibleHeight);
    this.#blank = true;
    this.events.emit('resize');
  }

  /** Pauses the game until every owner has called `resume`. */
  pause(owner: unknown): void {
    this.#paused.add(owner);
  }
  resume(owner: unknown): void {
    this.#paused.delete(owner);
  }
  get paused(): boolean {
    return this.#paused.size > 0;
  }

  /** Seconds since a time of the host's clock. If the player has set the clock back, the difference counts. */
  since(moment: number): number {
    return Math.abs(this.host.now() - moment) / 1000;
  }
  /** Runs one frame. */
  frame(dt: number): void {
    const step = Math.min(dt, LONGEST_FRAME);
    if (!this.paused) this.time += step;
    runPhases(step, this.paused);
  }
  /** Runs up to 60 frames a second. The returned function stops it. */
  start(): () => void {
    let last = this.host.now();
    let due = last;
    return this.host.onAnimationFrame(() => {
      const now = this.host.now();
      if (now < last) last = due = now; // the player has set the clock back
      const isDue = now >= due - 2;
      if (!isDue && !this.#blank) return;
      this.#blank = false;
      if (isDue) due = Math.max(due + 1000 / 60, now - 1000 / 60);
      this.frame((now - last) / 1000);
      last = now;
    });
  }
}
export const app = new App();

everyFrame('draw', () => app.renderer?.render({ container: app.stage }));
