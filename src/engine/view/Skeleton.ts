import { Bounds, Container, Matrix, Sprite as PixiSprite, Texture } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { loadImage } from '../assets/images.ts';
import type { PictureFrame, SkeletonData, SlotData, SlotPicture } from '../assets/manifest.ts';
import { Movers } from '../motion/Movers.ts';
import { type Children, configure, type NodeOptions } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import { guarded, misnamed } from '../scene/log.ts';
import { type Box, Node } from '../scene/Node.ts';
import { isSeen, paintLater } from './beforeDrawing.ts';
import { Kind } from './figures/Kind.ts';
import { HANGING, Life } from './figures/Life.ts';
import { Outfit } from './figures/Outfit.ts';
import { type Motion, POSED, poseAt, slotAt } from './figures/Pose.ts';
import { Track } from './figures/Track.ts';
import { WholeFade } from './figures/WholeFade.ts';

const figures = new Movers<Skeleton>();
// made once, since they are needed for every picture in every frame
const [place, swing] = [new Matrix(), new Matrix()];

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
  readonly #outfit = new Outfit();
  #grey = false;
  #sizesNode = false;

  #body: Container | null = null;
  #fade = new WholeFade();
  #life: Life | null = null;
  #whole = false;
  #views: (PixiSprite | null)[] = [];
  #pose: Float64Array = new Float64Array(0);
  /** Where they lie in the figure's space. */
  #bones: Matrix[] = [];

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
    else if (assets.loaded(path)) this.#use(assets.figure(path));
    else {
      this.#late = true;
      assets.load(path).then((bundle) => {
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
    this.#images = (data && assets.loaded(this.#figure!)?.manifest.images) || {};
    this.#pose = new Float64Array((data?.bones.length ?? 0) * POSED);
    this.#bones = (data?.bones ?? []).map(() => new Matrix());
    this.#life = Life.of(data, this.#pose);
    this.#whole = false;
    for (const view of this.#views) view?.destroy();
    this.#views = [];
    this.#outfit.wornBy(data);
    for (const track of [this.#track, this.#next]) if (track) this.#resolve(track);
    if (!this.#track && data?.idle) this.play(data.idle);
    if (this.node) this.#fitNode();
    this.#changed();
  }

  /** @internal for clones */
  get look(): { figure: string | null; outfit: Outfit['settings']; grey: boolean; playing: [string, boolean] | null } {
    const playing = this.#track && ([this.#track.name, this.#track.loop] as [string, boolean]);
    return { figure: this.#figure, outfit: this.#outfit.settings, grey: this.#grey, playing };
  }
  set look({ figure, outfit, grey, playing }) {
    for (const [name, alpha] of outfit) this.#outfit.set(name, alpha);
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

  /** The figure is still on its way: what it has isn't known yet. */
  get isLate(): boolean {
    return this.#late;
  }
  has(name: string): boolean {
    return !!this.#kind?.motion(name);
  }
  /** Name of the animation that plays, or that has stopped at its end. */
  get current(): string | null {
    return this.#track?.name ?? null;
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
    if (this.#data && !track.motion) misnamed(`figure "${this.#figure}" has no animation "${track.name}"`);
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
  frame(dt: number): void {
    guarded('skeleton', () => this.#step(dt));
  }
  #step(dt: number): void {
    const track = this.#track;
    const life = this.#life;
    if (life && (life.pass(dt) || track?.ended)) this.#changed();
    if (!track?.motion || track.ended || this.paused || this.speed === 0) return;
    this.#changed();
    this.#run(track, dt * Math.abs(this.speed), Math.sign(this.speed));
  }
  /** Plays on; what is left at the animation's end goes to its next round, or to the animation that waits. */
  #run(track: Track, seconds: number, way: number): void {
    const { events, left } = track.pass(seconds, way);
    for (const name of events) {
      this.#tell(track, name);
      if (this.#track !== track || track.ended) return;
    }
    if (left === null) return;
    track.tellEnd();
    const { name } = track;
    guarded(`end of "${name}"`, () => this.#completed?.(name));
    if (this.#track !== track || !this.state.on) return;
    if (this.#next) {
      this.#life?.turn();
      this.#track = this.#next;
      this.#next = null;
      this.#step(left / Math.abs(this.speed || 1));
    } else if (!track.ended && !this.paused) {
      track.time = null;
      this.#run(track, left, way);
    }
  }
  #tell(track: Track, name: string): void {
    track.tell(name);
    guarded(`listener of "${name}"`, () => this.#heard?.(name));
  }

  // ------------------------------------------------------------ slots

  /** How much of a slot, or of a garment with all its parts, shows: 0 to 1. No animation changes it again. */
  setSlot(name: string, alpha: number): void {
    this.#outfit.set(name, alpha);
    if (this.#kind?.slotsOf(name).length === 0) misnamed(`figure "${this.#figure}" has no slot "${name}"`);
    this.#changed();
  }
  /** Takes off the one, then puts on the other. */
  wear(on: readonly string[], off: readonly string[] = []): void {
    for (const slot of off) this.setSlot(slot, 0);
    for (const slot of on) this.setSlot(slot, 1);
  }
  /** What shows of a slot when no animation has a say; null: there is none. */
  slot(name: string): number | null {
    return this.#outfit.shown(name);
  }

  // ------------------------------------------------------------ showing

  /** Turns the face, if the figure has one: -1 is left, 0 ahead, 1 right. */
  lookAside(side: number): void {
    if (this.#life) this.#life.gaze = side;
  }

  override onLoad(): void {
    this.#body = new Container({ zIndex: -1, sortableChildren: true });
    this.node.view.addChild(this.#body);
    this.node.on('color-changed', this.#tint, this);
    this.#tint();
    this.#fitNode();
  }
  override onEnable(): void {
    figures.add(this);
    this.#life?.wake();
    this.#body!.visible = true;
    this.#changed();
  }
  override onDisable(): void {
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
    this.#kind!.placeBones(this.#pose, this.#bones);
    const body = this.#boundsOf(({ name }) => name !== 'shadow');
    if (!body) return;
    const { x, y, width, height } = body;
    this.node.setAnchor(-x / width, -y / height);
    this.node.setSize(width, height);
  }
  /** Where the shown pictures of these slots are at this moment, round the node's place; null: there are none. */
  boxOf(which: (slot: SlotData) => boolean): Box | null {
    if (!this.#data) return null;
    this.#takePose();
    return this.#boundsOf(which);
  }
  #boundsOf(which: (slot: SlotData) => boolean): Box | null {
    const box = new Bounds();
    this.#data!.slots.forEach((slot, i) => {
      const part = slot.pictures[this.#outfit.picture(i)];
      if (!part || this.#outfit.alpha(i) === 0 || !which(slot)) return;
      const [w, h] = [part.w / 2, part.h / 2];
      box.addFrame(part.x - w, part.y - h, part.x + w, part.y + h, this.#boneOf(i));
    });
    const { x, y, width, height } = box;
    return box.isPositive ? { x, y, width, height } : null;
  }
  #boneOf(slot: number): Matrix {
    return this.#bones[this.#kind!.bones[slot]];
  }

  /** The pose of this moment: its motion and the time in that. */
  #takePose(): [Motion, number] {
    const track = this.#track;
    const running = track?.motion ?? this.#kind!.rest;
    const life = this.#life;
    const played = track?.time ?? (this.speed < 0 ? running.clip.time : 0);
    const time = life && track?.loop ? life.timeIn(running.clip, played) : played;
    poseAt(running, time, this.#pose);
    life?.takeOver();
    life?.look(1);
    this.#kind!.placeBones(this.#pose, this.#bones);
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
    const [running, time] = this.#takePose();
    const blinks = this.#life?.blinks;
    let complete = true;
    for (const [i, { pictures }] of data.slots.entries()) {
      const now = slotAt(running.slots[i], time);
      const alpha = this.#outfit.alpha(i, now.alpha);
      const shown = now.picture ?? this.#outfit.picture(i);
      const part = alpha > 0 && ((shown === 'open' && blinks && pictures.closed) || pictures[shown]);
      const view = this.#views[i];
      if (part) complete = this.#show(part, i, alpha) && complete;
      else if (view) view.visible = false;
    }
    this.#life?.painted();
    // no figure appears in pieces, and none that stands there goes away while a new tear is fetched
    body.renderable = this.#whole ||= complete;
    if (this.#fade.update(this.node, body)) paintLater(this);
  }
  /** Shows a part of the figure; false while nothing can be seen of it, as its picture is still fetched. */
  #show(part: SlotPicture, slot: number, alpha: number): boolean {
    const view = (this.#views[slot] ??= addPicture(this.#body!, slot));
    view.visible = true;
    view.alpha = alpha;
    const image = this.#images[part.image];
    if (!image) return true;
    const texture = assets.texture(image, this.#grey);
    if (!texture) {
      void loadImage(image.image);
      paintLater(this); // no listener for each frame: without a network they would pile up
      return view.texture !== Texture.EMPTY; // the old picture stays where it is
    }
    view.texture = texture;
    this.#place(view, part, slot);
    return true;
  }
  /** Puts a slot's picture where its bone is; hair and skirts swing. */
  #place(view: PixiSprite, { x, y, w, h }: SlotPicture, slot: number): void {
    const bone = this.#boneOf(slot);
    const { width, height } = view.texture;
    place.set(w / width, 0, 0, h / height, x, y);
    const { hangs } = this.#data!.slots[slot];
    if (this.#life && hangs !== undefined) {
      const { x: node, scaleX } = this.node;
      const end = node + (bone.c * (hangs - HANGING) + bone.tx) * scaleX;
      const lean = this.#life.lean(slot, end, scaleX) * bone.a; // nothing hangs from who lies
      place.prepend(swing.set(1, 0, -lean, 1, lean * hangs, 0));
    }
    view.setFromMatrix(place.prepend(bone));
    view.scale.y *= -1; // in pictures y points down
  }
}

function addPicture(body: Container, zIndex: number): PixiSprite {
  const view = new PixiSprite({ texture: Texture.EMPTY, anchor: 0.5, zIndex });
  return body.addChild(view);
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
