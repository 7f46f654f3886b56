import { CanvasSource, Container, DEG_TO_RAD, type Matrix, Sprite as PixiSprite, Texture } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { makeCanvas } from '../assets/canvas.ts';
import { loadImage } from '../assets/images.ts';
import { app } from '../scene/app.ts';
import { type Children, chosen, type NodeOptions, node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';

/** One value, or any between two. */
export type Range = number | [from: number, to: number];

export interface ParticleLook {
  /** Paths; each particle takes one of them. None: soft round dots. */
  pictures: string[];
  /** New ones a second while it emits. */
  rate: number;
  /** How many come at once at each start. */
  burst: number;
  /** Seconds of emitting; 0: without end. A burst alone needs no rate. */
  duration: number;
  life: Range;
  speed: Range;
  /** Middle of the directions, counter-clockwise from the right: 90 is up. */
  direction: number;
  /** Width of the fan of directions; 360: all round. */
  spread: number;
  /** Speed gained each second: -600 falls. */
  gravity: number;
  /** Height and width of a particle's picture at its start. */
  size: Range;
  /** Times the size at its end. */
  grow: number;
  /** Degrees a second. */
  spin: Range;
  colors: number[];
  /** Particles start anywhere in the node's box. */
  everywhere: boolean;
  /** Adds light instead of covering. */
  glow: boolean;
  /** They stay behind when the node moves. */
  trail: boolean;
  /** 'always' goes on while the game is paused. */
  clock: 'node' | 'always';
}

const USUAL: ParticleLook = {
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
const MOST = 400;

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

/** Sparks, coins, foam, confetti. Starts anew each time its node is shown. */
export class Particles extends Component {
  look: ParticleLook;
  /** New ones come; those that fly end by themselves. */
  emitting = true;

  #body: Container | null = null;
  #flying: Particle[] = [];
  #spare: Particle[] = [];
  #owed = 0;
  #time = 0;
  #starts = 0;
  /** Set off for a moment: shown again later, it waits once more. */
  #onCall = false;
  /** Where the node was in the last frame. */
  #place: Matrix | null = null;

  constructor(look: Partial<ParticleLook> = {}) {
    super();
    this.look = chosen(USUAL, look);
  }

  /** From the beginning, with its burst. */
  restart(): void {
    this.#onCall ||= !this.emitting;
    this.emitting = true;
    this.#time = this.#owed = 0;
    this.#place = null;
    while (this.#flying.length) this.#end(this.#flying.length - 1);
    if (!this.state.on) return;
    const { pictures, burst } = this.look;
    const started = ++this.#starts;
    if (pictures.every((path) => this.#textureOf(path))) this.#emit(burst);
    else assets.preload(...pictures).then(() => this.running && started === this.#starts && this.#emit(burst));
  }
  /** Flying now. */
  get count(): number {
    return this.#flying.length;
  }

  override onLoad(): void {
    this.#body = new Container();
    this.#body.zIndex = -1;
    this.node.view.addChild(this.#body);
  }
  override onEnable(): void {
    this.#body!.visible = true;
    this.clock = this.look.clock;
    if (this.emitting) this.restart();
    else void assets.preload(...this.look.pictures); // whoever sets it off later waits for nothing
  }
  override onDisable(): void {
    if (!this.enabled) this.#body!.visible = false;
    if (this.#onCall) this.emitting = this.#onCall = false;
  }
  override onDestroy(): void {
    this.#body?.destroy({ children: true });
    for (const { view } of this.#spare) view.destroy();
    this.#body = null;
    this.#flying = this.#spare = [];
  }

  override update(dt: number): void {
    const { rate, duration, gravity, grow, trail } = this.look;
    if (trail) this.#leaveBehind();
    this.#time += dt;
    if (this.emitting && rate > 0 && (!duration || this.#time <= duration)) {
      this.#owed += rate * dt;
      const due = Math.floor(this.#owed);
      this.#owed -= due;
      this.#emit(due);
    }
    for (let i = this.#flying.length - 1; i >= 0; i--) {
      const one = this.#flying[i];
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

  #leaveBehind(): void {
    const place = this.node.worldMatrix();
    const moved = this.#place && place.clone().invert().append(this.#place);
    this.#place = place;
    if (moved) for (const { view } of this.#flying) moved.apply(view.position, view.position);
  }

  #textureOf(path: string): Texture | null {
    const frame = assets.loaded(path) ? assets.picture(path) : null;
    const texture = frame && assets.texture(frame);
    if (frame && !texture) void loadImage(frame.image);
    return texture;
  }

  #emit(count: number): void {
    const { pictures, colors, life, speed, direction, spread, size, spin, everywhere, glow } = this.look;
    const { x, y, width, height } = this.node.localBox;
    const chance = () => app.host.random();
    const pick = (range: Range) => (typeof range === 'number' ? range : range[0] + chance() * (range[1] - range[0]));
    for (let i = 0; i < count && this.#flying.length < MOST; i++) {
      const path = pictures[Math.floor(chance() * pictures.length)];
      const texture = path ? this.#textureOf(path) : softDot();
      if (!texture) continue; // not there yet: the next ones will show it
      const one = this.#spare.pop() ?? { view: new PixiSprite(), age: 0, life: 0, vx: 0, vy: 0, spin: 0, scale: 1 };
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
      this.#body!.addChild(view);
      this.#flying.push(one);
    }
  }
  #end(place: number): void {
    const [one] = this.#flying.splice(place, 1);
    one.view.removeFromParent();
    this.#spare.push(one);
  }
}

export interface ParticleOptions extends NodeOptions, Partial<ParticleLook> {
  picture?: string;
  /** False: waits for `restart()`. */
  emitting?: boolean;
}

export function particles(name: string, options: ParticleOptions, children: Children = []): Node {
  const { picture, pictures = picture ? [picture] : [], emitting = true, use = [] } = options;
  const made = new Particles({ ...options, pictures }).set({ emitting });
  return node(name, { ...options, use: [made, ...use] }, children);
}
