import { Container, type Renderer } from 'pixi.js';
import type { Host, HostEvents } from '../host/Host.ts';
import { Emitter } from './Emitter.ts';
import { Node } from './Node.ts';
import { everyFrame, runEndings, runPhases } from './phases.ts';

export const DESIGN = { width: 750, height: 1334 };
const LONGEST_FRAME = 0.1;

/** Takes fingers, wheel and keys from the host. The input module does this. */
export interface Hands extends Pick<HostEvents, 'down' | 'move' | 'up' | 'cancel' | 'wheel' | 'key'> {
  /** The game was left: no finger on the screen will tell its end any more. */
  cancelAll(): void;
  /** A new game begins. */
  reset(): void;
}

/** The running game: its host, its scene, its frames. There is one, so that every screen can reach it. */
class App {
  host!: Host;
  renderer: Renderer | null = null;
  hands: Hands | null = null;
  /** Holds the scene for the renderer, whose y points down: turned over once here, and back in each picture. */
  readonly stage = new Container();
  /** (0, 0) is the lower left corner of the visible area. */
  scene = new Node('Scene');
  /** Stands in the middle of the screen. Layers and screens hang below it. */
  canvas = new Node('Canvas');
  /** "resize", "show", "hide", and what game code tells the whole game. */
  readonly events = new Emitter();
  visibleWidth = DESIGN.width;
  visibleHeight = DESIGN.height;
  /** Above and below, what a cut-out or a bar of the phone may cover: pictures go on there, buttons and texts don't. */
  margins = { top: 0, bottom: 0 };
  /** Game seconds since the start. */
  time = 0;
  #paused = new Set<unknown>();
  /** A canvas is blank from the moment its size changes until it is drawn. */
  #blank = false;

  /** Takes a host and begins with an empty scene. Frames run once `start` or `frame` is called. */
  async open(host: Host): Promise<void> {
    this.close();
    this.host = host;
    this.scene = new Node('Scene');
    this.scene.inTree = true;
    this.stage.addChild(this.scene.view);
    this.canvas = this.scene.addChild(new Node('Canvas'));
    this.renderer = await host.createRenderer();
    this.fit();
    host.listen(this.#hostEvents());
  }
  close(): void {
    this.hands?.reset();
    this.scene.destroy();
    this.stage.removeChildren();
    this.renderer?.destroy();
    this.renderer = null;
    this.events.offAll();
    this.#paused.clear();
    this.time = 0;
    runEndings();
  }

  #hostEvents(): HostEvents {
    return {
      down: (pointer) => this.hands?.down(pointer),
      move: (pointer) => this.hands?.move(pointer),
      up: (pointer) => this.hands?.up(pointer),
      cancel: (pointer) => this.hands?.cancel(pointer),
      wheel: (pointer, amount) => this.hands?.wheel(pointer, amount),
      key: (code, down) => this.hands?.key(code, down),
      resize: () => this.fit(),
      show: () => this.events.emit('show'),
      hide: () => {
        this.hands?.cancelAll();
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
    const { top, bottom } = this.host.margins?.() ?? { top: 0, bottom: 0 };
    this.margins = { top: top / scale, bottom: bottom / scale };
    this.stage.scale.set(scale, -scale);
    this.stage.position.set(0, height);
    this.canvas.setPosition(this.visibleWidth / 2, this.visibleHeight / 2);
    this.canvas.setSize(this.visibleWidth, this.visibleHeight);
    this.#blank = true;
    this.events.emit('resize');
  }

  /** The game stands still until everybody who paused it has let it go on. */
  pause(owner: unknown): void {
    this.#paused.add(owner);
  }
  resume(owner: unknown): void {
    this.#paused.delete(owner);
  }
  get paused(): boolean {
    return this.#paused.size > 0;
  }

  /** Seconds since a moment of the host's clock; one that was set back meanwhile counts as time that has passed. */
  since(moment: number): number {
    return Math.abs(this.host.now() - moment) / 1000;
  }
  /** One frame of game time. */
  frame(dt: number): void {
    const step = Math.min(dt, LONGEST_FRAME);
    if (!this.paused) this.time += step;
    runPhases(step, this.paused);
  }
  /** Runs with the display, at most 60 frames a second. The returned function stops it. */
  start(): () => void {
    let last = this.host.now();
    let due = last;
    return this.host.everyPicture(() => {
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
