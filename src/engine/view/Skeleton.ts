import { Container, Sprite as PixiSprite, Texture } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { loadImage } from '../assets/images.ts';
import type { PictureFrame, SkeletonData, SlotData } from '../assets/manifest.ts';
import { type Children, configure, type NodeOptions } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import { guarded, warn } from '../scene/log.ts';
import { type Box, Node } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';
import { isSeen, paintLater } from './beforeDrawing.ts';
import { Kind, owns } from './figures/Kind.ts';
import { HANGING, Life } from './figures/Life.ts';
import { type Motion, POSED, placeBones, poseAt, slotAt } from './figures/Pose.ts';
import { Track } from './figures/Track.ts';
import { WholeFade } from './figures/WholeFade.ts';

const playing = new Set<Skeleton>();
everyFrame('motion', (dt) => {
  for (const skeleton of [...playing]) if (skeleton.state.on) guarded('skeleton', () => skeleton.step(dt));
});

/** A jointed figure that plays animations. Its feet, or whatever it stands on, are at the node's place. */
export class Skeleton extends Component {
  static override copied = ['look'];

  /** Times faster; 0 stands still, below 0 it runs backwards. Stays until set again. */
  speed = 1;
  paused = false;

  #figure: string | null = null;
  #data: SkeletonData | null = null;
  #kind: Kind | null = null;
  /** The figure before still shows: what is played now is meant for the one on its way. */
  #late = false;
  #images: Record<string, PictureFrame> = {};
  #track: Track | null = null;
  #next: Track | null = null;
  #completed: ((name: string) => void) | null = null;
  #heard: ((name: string) => void) | null = null;
  /** Set by code, by the names that code uses: holds through animations and changes of the figure. */
  #alphas = new Map<string, number>();
  /** The same by place in the figure; NaN: nobody set it. */
  #slotAlphas: Float32Array = new Float32Array(0);
  /** What each slot shows when no clip asks for another picture. */
  #usual: string[] = [];
  #grey = false;
  #sizesNode = false;

  #body: Container | null = null;
  #fade = new WholeFade();
  #life: Life | null = null;
  #whole = false;
  #views: (PixiSprite | null)[] = [];
  #pose: Float64Array = new Float64Array(0);
  #bones: Float64Array = new Float64Array(0);

  constructor(figure: string | null = null) {
    super();
    if (figure) this.figure = figure;
  }

  // ------------------------------------------------------------ the figure

  get figure(): string | null {
    return this.#figure;
  }
  /** Full path. Animations start anew; what is set about slots stays. */
  set figure(path: string | null) {
    if (path === this.#figure && (this.#data || !path)) return;
    this.#figure = path || null;
    this.#track = this.#next = null;
    if (!path) this.#use(null);
    else if (assets.has(path)) this.#use(assets.figure(path));
    else {
      this.#late = true;
      assets.load(path.split('/')[0]).then((bundle) => {
        if (this.#figure !== path || !this.isValid) return;
        if (bundle) this.#use(assets.figure(path));
        else this.#late = false;
      });
    }
  }
  #use(data: SkeletonData | null): void {
    this.#late = false;
    this.#data = data;
    this.#kind = data && Kind.of(data);
    this.#images = (data && assets.loaded(this.#figure!.split('/')[0])?.manifest.images) || {};
    this.#pose = new Float64Array((data?.bones.length ?? 0) * POSED);
    this.#bones = new Float64Array((data?.bones.length ?? 0) * 6);
    this.#life = Life.of(data, this.#pose);
    this.#whole = false;
    for (const view of this.#views) view?.destroy();
    this.#views = [];
    this.#wear();
    for (const track of [this.#track, this.#next]) if (track) this.#resolve(track);
    if (!this.#track && data?.idle) this.play(data.idle);
    if (this.node) this.#fitNode();
    this.#changed();
  }

  /** @internal for clones */
  get look(): { figure: string | null; alphas: [string, number][]; grey: boolean; playing: [string, boolean] | null } {
    const playing = this.#track && ([this.#track.name, this.#track.loop] as [string, boolean]);
    return { figure: this.#figure, alphas: [...this.#alphas], grey: this.#grey, playing };
  }
  set look({ figure, alphas, grey, playing }) {
    this.#alphas = new Map(alphas);
    this.#grey = grey;
    this.figure = figure;
    if (playing) this.play(...playing);
  }

  get grey(): boolean {
    return this.#grey;
  }
  set grey(value: boolean) {
    this.#grey = value;
    this.#changed();
  }

  // ------------------------------------------------------------ animations

  has(name: string): boolean {
    return !!this.#kind?.motion(name);
  }
  /** Names of all animations of the figure. */
  get animations(): string[] {
    return Object.keys(this.#data?.animations ?? {});
  }
  /** Name of the animation that plays, or that has stopped at its end. */
  get current(): string | null {
    return this.#track?.name ?? null;
  }
  get track(): Track | null {
    return this.#track;
  }
  /** Seconds that an animation takes at speed 1. */
  length(name: string): number {
    return this.#kind?.motion(name)?.clip.time || 0;
  }

  /** From its beginning, in place of what played. One that the figure lacks changes nothing. */
  play(name: string, loop = true): Track {
    const track = new Track(name, loop);
    if (this.#data && !this.#late && !this.#resolve(track)) return track;
    this.#life?.turn();
    this.#track = track;
    this.#next = null;
    this.#changed();
    return track;
  }
  /** After the current one, or after its current loop. */
  queue(name: string, loop = true): Track {
    if (!this.#track || this.#track.ended) return this.play(name, loop);
    const track = new Track(name, loop);
    if (!this.#data || this.#late || this.#resolve(track)) this.#next = track;
    return track;
  }
  /** Ends the animation without notice; the figure keeps its pose. */
  stop(): void {
    if (this.#track) this.#track.ended = true;
    this.#next = null;
  }
  #resolve(track: Track): boolean {
    track.motion = this.#kind?.motion(track.name) ?? null;
    if (this.#data && !track.motion) warn(`figure "${this.#figure}" has no animation "${track.name}"`);
    return !!track.motion;
  }

  /** The one listener for the end of animations, told at every loop; a new one takes its place. */
  onComplete(call: ((name: string) => void) | null): void {
    this.#completed = call;
  }
  /** The one listener for the events of all animations. */
  onEvent(call: ((name: string) => void) | null): void {
    this.#heard = call;
  }

  /** @internal */
  step(dt: number): void {
    const track = this.#track;
    const life = this.#life;
    if (life && (life.pass(dt) || track?.ended)) this.#changed();
    if (!track?.motion || track.ended || this.paused || this.speed === 0) return;
    const { clip } = track.motion;
    const length = clip.time || 1 / 60;
    const backwards = this.speed < 0;
    const fresh = track.time === null;
    let from = track.time ?? (backwards ? length : 0);
    let left = dt * Math.abs(this.speed);
    this.#changed();
    let first = fresh;
    for (;;) {
      const room = backwards ? from : length - from;
      const over = left >= room - 1e-9;
      const to = over ? (backwards ? 0 : length) : backwards ? from - left : from + left;
      track.time = to;
      if (!backwards)
        for (const [time, name] of clip.events ?? []) {
          if (time > to || time < from || (time === from && !first)) continue;
          this.#tell(track, name);
          if (this.#track !== track || track.ended) return;
        }
      if (!over) return;
      left = Math.max(0, left - room);
      if (!track.loop) track.ended = true;
      track.tellEnd();
      const { name } = track;
      guarded(`end of "${name}"`, () => this.#completed?.(name));
      if (this.#track !== track || !this.state.on) return;
      if (this.#next) {
        this.#life?.turn();
        this.#track = this.#next;
        this.#next = null;
        this.step(left / Math.abs(this.speed || 1));
        return;
      }
      if (track.ended || this.paused) return;
      from = backwards ? length : 0;
      first = true;
    }
  }
  #tell(track: Track, name: string): void {
    track.tell(name);
    guarded(`listener of "${name}"`, () => this.#heard?.(name));
  }

  // ------------------------------------------------------------ slots

  /** How much of a slot, or of a garment with all its parts, shows: 0 to 1. No animation changes it again. */
  setSlot(name: string, alpha: number): void {
    this.#alphas.delete(name); // the last word counts, also of a garment and its parts
    this.#alphas.set(name, alpha);
    if (!this.#data) return;
    if (!this.#kind!.slotsOf(name).length) warn(`figure "${this.#figure}" has no slot "${name}"`);
    this.#wear();
    this.#changed();
  }
  /** What shows of a slot when no animation has a say; null: there is none. */
  slot(name: string): number | null {
    const [first] = this.#kind?.slotsOf(name) ?? [];
    if (first === undefined) return this.#alphas.get(name) ?? null;
    return this.#alphaOf(first);
  }
  #alphaOf(slot: number): number {
    const own = this.#slotAlphas[slot];
    return Number.isNaN(own) ? this.#data!.slots[slot].alpha : own;
  }
  #wear(): void {
    const data = this.#data;
    this.#slotAlphas = new Float32Array(data?.slots.length ?? 0).fill(Number.NaN);
    this.#usual = [];
    if (!data) return;
    for (const [name, alpha] of this.#alphas) for (const i of this.#kind!.slotsOf(name)) this.#slotAlphas[i] = alpha;
    const hats = data.fullHats ?? [];
    const hat = data.slots.some(({ name }, i) => this.#alphaOf(i) > 0 && hats.some((one) => owns(one, name)));
    this.#usual = data.slots.map((slot) => this.#usualPicture(slot, hat));
  }
  /** Hair lies flat under a hat; a part of it without such a picture is hidden there. */
  #usualPicture(slot: SkeletonData['slots'][number], hat: boolean): string {
    if (!this.#data!.fullHats?.length) return slot.picture;
    const [garment] = slot.name.split('.');
    const flattens =
      slot.picture === 'hat' || this.#data!.slots.some((other) => owns(garment, other.name) && other.pictures.hat);
    if (!flattens) return slot.picture;
    return hat ? 'hat' : 'main';
  }

  // ------------------------------------------------------------ showing

  /** Turns the face, if the figure has one: -1 is left, 0 ahead, 1 right. */
  lookAside(side: number): void {
    if (this.#life) this.#life.gaze = side;
  }

  override onLoad(): void {
    this.#body = new Container();
    this.#body.zIndex = -1;
    this.node.view.addChild(this.#body);
    this.node.on('color-changed', this.#tint, this);
    this.#tint();
    this.#fitNode();
  }
  override onEnable(): void {
    playing.add(this);
    this.#life?.wake();
    this.#body!.visible = true;
    this.#changed();
  }
  override onDisable(): void {
    playing.delete(this);
    if (!this.enabled) this.#body!.visible = false;
  }
  override onDestroy(): void {
    this.node.off('color-changed', this.#tint, this);
    this.#body?.destroy({ children: true });
    this.#body = null;
    this.#views = [];
    this.#track = this.#next = null;
    this.#completed = this.#heard = null;
  }
  #tint(): void {
    if (this.#body) this.#body.tint = this.node.color;
  }
  #changed(): void {
    if (this.state.on) paintLater(this);
  }

  /** A node without a size of its own takes that of the standing figure, without its shadow. */
  #fitNode(): void {
    if (!this.#data || !(this.#sizesNode || (!this.node.width && !this.node.height))) return;
    this.#sizesNode = true;
    poseAt(this.#track?.motion ?? this.#kind!.rest, 0, this.#pose);
    placeBones(this.#data, this.#pose, this.#bones);
    const body = this.#boundsOf(({ name }) => name !== 'shadow');
    if (!body) return;
    const { x, y, width, height } = body;
    this.node.setAnchor(-x / width, -y / height);
    this.node.setSize(width, height);
  }
  /** Where the shown pictures of these slots are at this moment, round the node's place; null: there are none. */
  boxOf(which: (slot: SlotData) => boolean): Box | null {
    if (!this.#data) return null;
    this.#takePose(this.#data);
    return this.#boundsOf(which);
  }
  #boundsOf(which: (slot: SlotData) => boolean): Box | null {
    let [left, bottom, right, top] = [Infinity, Infinity, -Infinity, -Infinity];
    this.#data!.slots.forEach((slot, i) => {
      const part = slot.pictures[this.#usual[i]];
      if (!part || this.#alphaOf(i) === 0 || !which(slot)) return;
      const [a, b, c, d, x, y] = this.#bones.subarray(this.#kind!.bones[i] * 6, this.#kind!.bones[i] * 6 + 6);
      for (const [h, v] of [
        [-1, -1],
        [-1, 1],
        [1, -1],
        [1, 1],
      ]) {
        const [px, py] = [part.x + (h * part.w) / 2, part.y + (v * part.h) / 2];
        left = Math.min(left, a * px + c * py + x);
        right = Math.max(right, a * px + c * py + x);
        bottom = Math.min(bottom, b * px + d * py + y);
        top = Math.max(top, b * px + d * py + y);
      }
    });
    return right > left && top > bottom ? { x: left, y: bottom, width: right - left, height: top - bottom } : null;
  }

  /** The pose of this moment: its motion and the time in that. */
  #takePose(data: SkeletonData): [Motion, number] {
    const track = this.#track;
    const running = track?.motion ?? this.#kind!.rest;
    const life = this.#life;
    const played = track?.time ?? (this.speed < 0 ? running.clip.time : 0);
    const time = life && track?.loop ? life.timeIn(running.clip, played) : played;
    poseAt(running, time, this.#pose);
    life?.takeOver();
    life?.look(1);
    placeBones(data, this.#pose, this.#bones);
    life?.look(-1);
    return [running, time];
  }
  /** @internal */
  paint(): void {
    const data = this.#data;
    const body = this.#body;
    if (!data || !body) return;
    // a hidden figure needs no new pose once its pictures are there
    if (this.#whole && !isSeen(this.node)) return paintLater(this);
    const life = this.#life;
    const [running, time] = this.#takePose(data);
    let complete = true;
    for (let i = 0; i < data.slots.length; i++) {
      const slot = data.slots[i];
      const now = slotAt(running.slots[i], time);
      const own = this.#slotAlphas[i];
      const alpha = Number.isNaN(own) ? (now.alpha ?? slot.alpha) : own;
      const shown = now.picture ?? this.#usual[i];
      const part = alpha > 0 && ((shown === 'open' && life?.blinks && slot.pictures.closed) || slot.pictures[shown]);
      let view = this.#views[i];
      if (!part) {
        if (view) view.visible = false;
        continue;
      }
      const image = this.#images[part.image];
      const texture = image && assets.texture(image, this.#grey);
      if (!view) {
        view = this.#views[i] = new PixiSprite(Texture.EMPTY);
        view.anchor.set(0.5);
        view.zIndex = i;
        body.sortableChildren = true;
        body.addChild(view);
      }
      if (texture) view.texture = texture;
      else if (image) {
        complete &&= view.texture !== Texture.EMPTY;
        void loadImage(image.image);
        paintLater(this); // no listener for each frame: without a network they would pile up
      }
      view.visible = true;
      view.alpha = alpha;
      if (!texture) continue; // the old picture stays where it is
      const at = this.#kind!.bones[i] * 6;
      const bones = this.#bones;
      const a = bones[at];
      const b = bones[at + 1];
      let c = bones[at + 2];
      let d = bones[at + 3];
      let x = bones[at + 4];
      let y = bones[at + 5];
      if (life && slot.hangs !== undefined) {
        const { x: place, scaleX } = this.node;
        const end = place + (c * (slot.hangs - HANGING) + x) * scaleX;
        const lean = life.lean(i, end, scaleX) * a; // nothing hangs from who lies
        x += a * lean * slot.hangs;
        y += b * lean * slot.hangs;
        c -= a * lean;
        d -= b * lean;
      }
      view.position.set(a * part.x + c * part.y + x, b * part.x + d * part.y + y);
      view.skew.set(Math.atan2(c, d), Math.atan2(b, a));
      view.scale.set((Math.hypot(a, b) * part.w) / texture.width, (-Math.hypot(c, d) * part.h) / texture.height);
    }
    life?.painted();
    // no figure appears in pieces, and none that stands there goes away while a new tear is fetched
    body.renderable = this.#whole ||= complete;
    if (this.#fade.update(this.node, body)) paintLater(this);
  }
}

export interface FigureOptions extends NodeOptions {
  /** Animation to begin with, for ever. */
  play?: string;
  speed?: number;
  /** What shows of slots from the start. */
  slots?: Record<string, number>;
}

export function figure(name: string, path: string | null, options: FigureOptions = {}, children: Children = []): Node {
  const made = new Node(name);
  const { play, speed, slots, use = [], ...rest } = options;
  const skeleton = new Skeleton(path);
  if (play) skeleton.play(play);
  if (speed !== undefined) skeleton.speed = speed;
  for (const [slot, alpha] of Object.entries(slots ?? {})) skeleton.setSlot(slot, alpha);
  configure(made, { ...rest, use: [skeleton, ...use] });
  for (const child of children) if (child) made.addChild(child);
  return made;
}
