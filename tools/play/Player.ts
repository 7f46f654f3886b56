import '#engine/host/nodeGlobals';

import { writeFile } from 'node:fs/promises';
import { app, Node, type Point } from '#engine';
import { HeadlessHost, type HeadlessOptions } from '#engine/host/headless';
import { input } from '#engine/input/Input';
import { errorListeners, reportError } from '#engine/scene/log';
import type { FakeHost } from '../../src/hosts/fakes/FakeHost.ts';
import { belongsTo, findVisible, middleInPicture, pathOf, tapPoints, toPicture, tree } from './visibleNodes.ts';

export interface PlayerOptions {
  /** Stored texts by key. */
  save?: Record<string, string>;
  seed?: number;
  /** Milliseconds since 1970. */
  now?: number;
  size?: Pick<HeadlessOptions, 'width' | 'height' | 'safeInsets'>;
  /** Panel to open once the game has started. */
  panel?: string;
  /** How requests for videos end. */
  ad?: 'watched' | 'closed' | 'none';
  /** Kind of host that the game believes it runs on. */
  host?: string;
  /** Goes on after errors; they are kept in `failures`. */
  allowErrors?: boolean;
  /** For tests: runs this in place of the game. */
  start?: () => unknown;
}
/** A node, its name or path, or a position in the screenshot, from its upper left corner. */
export type Target = string | Node | Point;
const isPlace = (target: Target): target is Point => typeof target !== 'string' && !(target instanceof Node);

const TAP_SECONDS = 0.05;

/** Plays the game without a browser. Taps go through the same code as a finger's. */
export class Player {
  readonly failures: string[] = [];
  readonly #allowErrors: boolean;
  #fakeHost: FakeHost | null = null;
  /** Reports a hand that points to a place where a tap does nothing. */
  #handFault = (): string | null => null;

  private constructor(
    readonly host: HeadlessHost,
    options: PlayerOptions,
  ) {
    this.#allowErrors = options.allowErrors ?? false;
    errorListeners.add(this.#failed);
  }

  static async open(options: PlayerOptions = {}): Promise<Player> {
    const { size, save, seed, now, start } = options;
    const player = new Player(new HeadlessHost({ ...size, save, seed, now }), options);
    const failed = (error: unknown) => reportError('start', error);
    if (start) {
      await app.open(player.host);
      app.start();
      // not awaited, since it may need time to pass
      void (async () => start())().catch(failed);
    } else await player.#startGame(options).catch(failed);
    await player.wait(0);
    return player;
  }
  async #startGame({ panel, ad, host: kind }: PlayerOptions): Promise<void> {
    const { HandCheck, fakeHostFor, fakeHostSign, startGame } = await import('./game.ts');
    this.#fakeHost = fakeHostFor(kind, ad);
    const hand = new HandCheck();
    this.#handFault = () => hand.look();
    await startGame(this.host, { panel, kind, ad: this.#fakeHost ? undefined : ad });
    if (this.#fakeHost) app.screen.addChild(fakeHostSign(this.#fakeHost));
  }

  #failed = (what: string): void => {
    this.failures.push(what);
  };
  #stopOnFailure(): void {
    if (this.failures.length && !this.#allowErrors) throw new Error(`the game failed: ${this.failures.join('; ')}`);
  }

  async wait(seconds: number): Promise<void> {
    await this.host.clock.pass(seconds, () => {
      const misled = this.#handFault();
      if (misled) this.failures.push(misled);
      return this.failures.length > 0 && !this.#allowErrors;
    });
    this.#stopOnFailure();
  }
  /** Lets the phone sleep, with the game in memory. */
  async sleep(seconds: number): Promise<void> {
    this.host.events?.hide();
    this.host.clock.skip(seconds);
    this.host.events?.show();
    await this.wait(TAP_SECONDS);
  }
  /** Cuts the network for some seconds. */
  cutNetwork(seconds: number): void {
    this.host.offline = true;
    this.host.setTimer(() => {
      this.host.offline = false;
    }, seconds);
  }
  /** Waits for a condition, at most `seconds` of game time. */
  async until(isSo: () => unknown, seconds = 30): Promise<void> {
    const end = this.host.now() + seconds * 1000;
    while (!isSo()) {
      if (this.host.now() >= end) throw new Error(`not so after ${seconds} s: ${isSo}`);
      await this.wait(1 / 60);
    }
  }

  async tap(target: Target): Promise<void> {
    await this.hold(target, TAP_SECONDS);
  }
  /** Taps one place again and again, whatever appears there meanwhile. `pause`: seconds between two taps. */
  async tapQuickly(target: Target, times: number, pause = 0): Promise<void> {
    const place = this.#reach(target);
    for (let i = 0; i < times; i++) {
      await this.tap(place);
      await this.wait(pause);
    }
  }
  async hold(target: Target, seconds: number): Promise<void> {
    const lift = this.press(target);
    await this.wait(seconds);
    lift();
    await this.wait(TAP_SECONDS);
  }
  /** Puts a finger there, which stays until the returned function lifts it or the phone sleeps. `id`: which finger. */
  press(target: Target, id = 0): () => void {
    const finger = { id, ...this.#reach(target) };
    this.host.events?.down(finger);
    return () => this.host.events?.up(finger);
  }
  async drag(from: Target, to: Target, seconds = 0.3): Promise<void> {
    const start = this.#reach(from);
    const end = isPlace(to) ? to : middleInPicture(this.#nodesOf(to)[0].worldBox());
    this.host.events?.down({ id: 0, ...start });
    const steps = Math.max(2, Math.round(seconds * 60));
    for (let i = 1; i <= steps; i++) {
      const x = start.x + ((end.x - start.x) * i) / steps;
      const y = start.y + ((end.y - start.y) * i) / steps;
      this.host.events?.move({ id: 0, x, y });
      await this.wait(1 / 60);
    }
    this.host.events?.up({ id: 0, ...end });
    await this.wait(TAP_SECONDS);
  }
  /** Drags something so far to the right and down, wherever it is. */
  async slide(target: Target, right: number, down: number, seconds?: number): Promise<void> {
    const from = this.#reach(target);
    await this.drag(from, { x: from.x + right, y: from.y + down }, seconds);
  }
  /** Writes into the text field that is open. */
  async type(text: string): Promise<void> {
    if (!this.host.typeText(text)) throw new Error('no text field is open');
    await this.wait(TAP_SECONDS);
  }

  /** Finds a position where a finger can touch the target. */
  #reach(target: Target): Point {
    if (isPlace(target)) return target;
    const nodes = this.#nodesOf(target);
    const inTheWay = new Set<string>();
    for (const node of nodes) {
      for (const place of tapPoints(node)) {
        const { x, y } = toPicture(place);
        if (x < 0 || y < 0 || x >= this.host.canvas.width || y >= this.host.canvas.height) {
          inTheWay.add('the edge of the screen');
          continue;
        }
        const taker = input.nodeAt(place);
        if (taker && belongsTo(taker, node)) return { x, y };
        inTheWay.add(taker ? `"${pathOf(taker)}"` : 'nothing that takes touches');
      }
    }
    throw new Error(`"${pathOf(nodes[0])}" cannot be touched; a finger there meets ${[...inTheWay].join(', ')}`);
  }
  #nodesOf(target: string | Node): Node[] {
    if (typeof target === 'string') return this.find(target);
    if (!target.activeInHierarchy) throw new Error(`"${target.name}" is not on the screen`);
    return [target];
  }
  /** Visible nodes of that name or path, topmost first. */
  find(target: string): Node[] {
    const nodes = findVisible(target);
    if (!nodes.length) throw new Error(`"${target}" is not on the screen`);
    return nodes;
  }
  sees(target: string): boolean {
    return findVisible(target).length > 0;
  }

  /** The screen as PNG. */
  async picture(): Promise<Buffer> {
    this.host.draw(); // some images are decoded when they are drawn, and seen a frame later
    await this.wait(1 / 60);
    return this.host.picture();
  }
  async shot(file: string): Promise<void> {
    await writeFile(file, await this.picture());
  }
  tree(): string {
    return tree();
  }
  async state(): Promise<Record<string, unknown>> {
    const { state } = await import('./game.ts');
    return state();
  }
  /** The saved game: stored texts by key. */
  get saved(): Record<string, string> {
    return { ...this.host.saved };
  }

  close(): void {
    errorListeners.delete(this.#failed);
    app.close();
    this.#fakeHost?.remove();
  }
}
