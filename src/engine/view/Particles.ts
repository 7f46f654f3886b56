import { CanvasSource, Container, DEG_TO_RAD, type Matrix, Sprite as PixiSprite, Texture } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { makeCanvas } from '../assets/canvas.ts';
import { loadImage } from '../assets/images.ts';
import { app } from '../scene/app.ts';
import { type Children, type NodeOptions, node, withDefaults } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';

/** A value, or a random one between two. */
export type Range = number | [from: number, to: number];

export interface ParticleSettings {
  /** Paths, of which each particle shows one. None: soft round dots. */
  pictures: string[];
  /** New particles per second. */
  rate: number;
  /** Particles that come at once at each start. */
  burst: number;
  /** Seconds of emitting; 0: no end. A burst alone needs no rate. */
  duration: number;
  life: Range;
  speed: Range;
  /** Degrees, counter-clockwise from the right: 90 is up. */
  direction: number;
  /** Range of directions in degrees; 360: all. */
  spread: number;
  /** Vertical acceleration: -600 falls. */
  gravity: number;
  /** Longer side of a particle at its start. */
  size: Range;
  /** Size at the end, relative to the start. */
  grow: number;
  /** Degrees per second. */
  spin: Range;
  colors: number[];
  /** Particles start anywhere in the node's box. */
  everywhere: boolean;
  /** Adds light instead of covering. */
  glow: boolean;
  /** Flying particles stay where they are when the node moves. */
  trail: boolean;
  /** 'always' goes on while the game is paused. */
  clock: 'node' | 'always';
}

const DEFAULTS: ParticleSettings = {
  pictures: [],
  rate: 0,
  burst: 0,
  duration: 0,
  life: [0.6, 1.2],
  speed: [80, 200],
  direction: 90,
  spread: 360,
  gravity: 0,
  size: [10, 20],
  grow: 1,
  spin: 0,
  colors: [0xffffff],
  everywhere: false,
  glow: false,
  trail: false,
  clock: 'node',
};
const MAX_PARTICLES = 400;

interface Particle {
  view: PixiSprite;
  age: number;
  life: number;
  vx: number;
  vy: number;
  spin: number;
  scale: number;
}

let dot: Texture | null = null;
function softDot(): Texture {
  if (dot) return dot;
  const { canvas, context } = makeCanvas(64, 64);
  const light = context.createRadialGradient(32, 32, 0, 32, 32, 32);
  for (const [at, alpha] of [
    [0, 1],
    [0.45, 0.95],
    [0.7, 0.4],
    [1, 0],
  ])
    light.addColorStop(at, `rgba(255,255,255,${alpha})`);
  context.fillStyle = light;
  context.fillRect(0, 0, 64, 64);
  dot = new Texture({ source: new CanvasSource({ resource: canvas }) });
  return dot;
}

/** Sparks, coins, foam, confetti. They start whenever the node is shown. */
export class Particles extends Component {
  settings: ParticleSettings;
  /** Off: no new particles come, but flying ones go on. */
  emitting = true;

  #container: Container | null = null;
  #live: Particle[] = [];
  #pool: Particle[] = [];
  #accumulator = 0;
  #time = 0;
  #starts = 0;
  /** Started by `restart` while `emitting` was off, which is restored when the node is hidden. */
  #isOneShot = false;
  /** The node's matrix in the last frame. */
  #lastMatrix: Matrix | null = null;

  constructor(settings: Partial<ParticleSettings> = {}) {
    super();
    this.settings = withDefaults(DEFAULTS, settings);
  }

  /** Starts anew, with a burst. */
  restart(): void {
    this.#isOneShot ||= !this.emitting;
    this.emitting = true;
    this.#time = this.#accumulator = 0;
    this.#lastMatrix = null;
    while (this.#live.length) this.#end(this.#live.length - 1);
    if (!this.state.on) return;
    const { pictures, burst } = this.settings;
    const started = ++this.#starts;
    if (pictures.every((path) => this.#textureOf(path))) this.#emit(burst);
    else assets.preload(...pictures).then(() => this.running && started === this.#starts && this.#emit(burst));
  }
  /** Emits for some seconds, counted from the latest call. */
  emitFor(seconds: number): void {
    this.emitting = true;
    this.endTimer(this.#stop);
    this.after(seconds, this.#stop);
  }
  #stop = () => {
    this.emitting = false;
  };
  /** Number of flying particles. */
  get count(): number {
    return this.#live.length;
  }

  override onLoad(): void {
    this.#container = new Container();
    this.#container.zIndex = -1;
    this.node.view.addChild(this.#container);
  }
  override onEnable(): void {
    this.#container!.visible = true;
    this.clock = this.settings.clock;
    if (this.emitting) this.restart();
    else void assets.preload(...this.settings.pictures); // so that a later `restart` needn't wait
  }
  override onDisable(): void {
    if (!this.enabled) this.#container!.visible = false;
    if (this.#isOneShot) this.emitting = this.#isOneShot = false;
  }
  override onDestroy(): void {
    this.#container?.destroy({ children: true });
    for (const { view } of this.#pool) view.destroy();
    this.#container = null;
    this.#live = this.#pool = [];
  }

  override update(dt: number): void {
    const { rate, duration, gravity, grow, trail } = this.settings;
    if (trail) this.#keepInPlace();
    this.#time += dt;
    if (this.emitting && rate > 0 && (!duration || this.#time <= duration)) {
      this.#accumulator += rate * dt;
      const due = Math.floor(this.#accumulator);
      this.#accumulator -= due;
      this.#emit(due);
    }
    for (let i = this.#live.length - 1; i >= 0; i--) {
      const one = this.#live[i];
      one.age += dt;
      if (one.age >= one.life) {
        this.#end(i);
        continue;
      }
      const { view, age, life } = one;
      one.vy += gravity * dt;
      view.position.set(view.position.x + one.vx * dt, view.position.y + one.vy * dt);
      if (one.spin) view.rotation += one.spin * DEG_TO_RAD * dt;
      const part = age / life;
      const scale = one.scale * (1 + (grow - 1) * part);
      view.scale.set(scale, -scale);
      view.alpha = part > 0.7 ? (1 - part) / 0.3 : 1;
    }
  }

  #keepInPlace(): void {
    const place = this.node.worldMatrix();
    const moved = this.#lastMatrix && place.clone().invert().append(this.#lastMatrix);
    this.#lastMatrix = place;
    if (moved) for (const { view } of this.#live) moved.apply(view.position, view.position);
  }

  #textureOf(path: string): Texture | null {
    const frame = assets.loaded(path) ? assets.picture(path) : null;
    const texture = frame && assets.texture(frame);
    if (frame && !texture) void loadImage(frame.image);
    return texture;
  }

  #emit(count: number): void {
    const { pictures, colors, life, speed, direction, spread, size, spin, everywhere, glow } = this.settings;
    const { x, y, width, height } = this.node.localBox;
    const chance = () => app.host.random();
    const pick = (range: Range) => (typeof range === 'number' ? range : range[0] + chance() * (range[1] - range[0]));
    for (let i = 0; i < count && this.#live.length < MAX_PARTICLES; i++) {
      const path = pictures[Math.floor(chance() * pictures.length)];
      const texture = path ? this.#textureOf(path) : softDot();
      if (!texture) continue; // still loading: later particles will show it
      const one = this.#pool.pop() ?? { view: new PixiSprite(), age: 0, life: 0, vx: 0, vy: 0, spin: 0, scale: 1 };
      const angle = (direction + (chance() - 0.5) * spread) * DEG_TO_RAD;
      const pace = pick(speed);
      one.age = 0;
      one.life = pick(life);
      one.vx = Math.cos(angle) * pace;
      one.vy = Math.sin(angle) * pace;
      one.spin = pick(spin);
      one.scale = pick(size) / Math.max(texture.width, texture.height);
      const { view } = one;
      view.texture = texture;
      view.anchor.set(0.5);
      view.tint = colors[Math.floor(chance() * colors.length)] ?? 0xffffff;
      view.blendMode = glow ? 'add' : 'normal';
      view.alpha = 1;
      view.rotation = one.spin ? chance() * 2 * Math.PI : 0;
      view.scale.set(one.scale, -one.scale);
      if (everywhere) view.position.set(x + chance() * width, y + chance() * height);
      else view.position.set(0, 0);
      this.#container!.addChild(view);
      this.#live.push(one);
    }
  }
  #end(index: number): void {
    const [one] = this.#live.splice(index, 1);
    one.view.removeFromParent();
    this.#pool.push(one);
  }
}

export interface ParticleOptions extends NodeOptions, Partial<ParticleSettings> {
  picture?: string;
  /** False: waits for `restart()`. */
  emitting?: boolean;
}

export function particles(name: string, options: ParticleOptions, children: Children = []): Node {
  const { picture, pictures = picture ? [picture] : [], emitting = true, use = [] } = options;
  const made = new Particles({ ...options, pictures }).set({ emitting });
  return node(name, { ...options, use: [made, ...use] }, children);
}
