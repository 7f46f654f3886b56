import { Bounds, Container, Matrix, Sprite as PixiSprite, Texture } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { loadImage } from '../assets/images.ts';
import type { PictureFrame, SkeletonData, SlotData, SlotPicture } from '../assets/manifest.ts';
import { UpdateList } from '../motion/UpdateList.ts';
import { type Children, configure, type NodeOptions } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import { guarded, reportMissing } from '../scene/log.ts';
import { type Box, Node } from '../scene/Node.ts';
import { isSeen, paintLater } from './beforeDrawing.ts';
import { GroupOpacity } from './figures/GroupOpacity.ts';
import { Outfit } from './figures/Outfit.ts';
import { type Motion, POSE_SIZE, poseAt, slotAt } from './figures/Pose.ts';
import { Rig } from './figures/Rig.ts';
import { HAIR_LENGTH, SecondaryMotion } from './figures/SecondaryMotion.ts';
import { Track } from './figures/Track.ts';

const figures = new UpdateList<Skeleton>();
// reused, since they are needed for each picture in each frame
const place = new Matrix();
const swing = new Matrix();

/** A figure of bones and pictures that plays animations. Its feet, or its base, are at the node's position. */
export class Skeleton extends Component {
  static override copied = ['settings'];

  /** Playback speed; 0 stands still, negative runs backwards. Stays until set again. */
  speed = 1;
  paused = false;

  #figure: string | null = null;
  #data: SkeletonData | null = null;
  #rig: Rig | null = null;
  /** The old figure still shows. Animations are meant for the new one, which is loading. */
  #isLoading = false;
  #images: Record<string, PictureFrame> = {};
  #track: Track | null = null;
  #next: Track | null = null;
  #endListener: ((name: string) => void) | null = null;
  #eventListener: ((name: string) => void) | null = null;
  readonly #outfit = new Outfit();
  #grey = false;
  #fitsNode = false;

  #container: Container | null = null;
  #groupOpacity = new GroupOpacity();
  #secondary: SecondaryMotion | null = null;
  #isComplete = false;
  #views: (PixiSprite | null)[] = [];
  #pose: Float64Array = new Float64Array(0);
  /** In the figure's space. */
  #bones: Matrix[] = [];

  constructor(figure: string | null = null) {
    super();
    if (figure) this.figure = figure;
  }

  // ------------------------------------------------------------ the figure

  get figure(): string | null {
    return this.#figure;
  }
  /** Full path of the figure. Animations start anew; slots stay as code has set them. */
  set figure(path: string | null) {
    if (path === this.#figure && (this.#data || !path)) return;
    this.#figure = path || null;
    this.#track = this.#next = null;
    if (!path) this.#setData(null);
    else if (assets.loaded(path)) this.#setData(assets.figure(path));
    else {
      this.#isLoading = true;
      assets.load(path).then((bundle) => {
        if (this.#figure !== path || !this.isValid) return;
        if (bundle) this.#setData(assets.figure(path));
        else this.#isLoading = false;
      });
    }
  }
  #setData(data: SkeletonData | null): void {
    this.#isLoading = false;
    this.#data = data;
    this.#rig = data && Rig.of(data);
    this.#images = (data && assets.loaded(this.#figure!)?.manifest.images) || {};
    this.#pose = new Float64Array((data?.bones.length ?? 0) * POSE_SIZE);
    this.#bones = (data?.bones ?? []).map(() => new Matrix());
    this.#secondary = SecondaryMotion.of(data, this.#pose);
    this.#isComplete = false;
    for (const view of this.#views) view?.destroy();
    this.#views = [];
    this.#outfit.wornBy(data);
    for (const track of [this.#track, this.#next]) if (track) this.#resolve(track);
    if (!this.#track && data?.idle) this.play(data.idle);
    if (this.node) this.#fitNode();
    this.#changed();
  }

  /** @internal for clones */
  get settings(): {
    figure: string | null;
    outfit: Outfit['settings'];
    grey: boolean;
    playing: [string, boolean] | null;
  } {
    const playing = this.#track && ([this.#track.name, this.#track.loop] as [string, boolean]);
    return { figure: this.#figure, outfit: this.#outfit.settings, grey: this.#grey, playing };
  }
  set settings({ figure, outfit, grey, playing }) {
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

  /** The figure is still loading, so its animations aren't known. */
  get isLoading(): boolean {
    return this.#isLoading;
  }
  has(name: string): boolean {
    return !!this.#rig?.motion(name);
  }
  /** Name of the current animation, which may have ended. */
  get current(): string | null {
    return this.#track?.name ?? null;
  }
  /** Seconds at speed 1. */
  length(name: string): number {
    return this.#rig?.motion(name)?.clip.time || 0;
  }

  /** Starts an animation in place of the current one. An unknown name changes nothing. */
  play(name: string, loop = true): Track {
    const track = new Track(name, loop);
    if (this.#data && !this.#isLoading && !this.#resolve(track)) return track;
    this.#secondary?.startCrossfade();
    this.#track = track;
    this.#next = null;
    this.#changed();
    return track;
  }
  /** Starts an animation when the current one, or its loop, has ended. */
  queue(name: string, loop = true): Track {
    if (!this.#track || this.#track.ended) return this.play(name, loop);
    const track = new Track(name, loop);
    if (!this.#data || this.#isLoading || this.#resolve(track)) this.#next = track;
    return track;
  }
  /** Stops without an event. The figure keeps its pose. */
  stop(): void {
    if (this.#track) this.#track.ended = true;
    this.#next = null;
  }
  #resolve(track: Track): boolean {
    track.motion = this.#rig?.motion(track.name) ?? null;
    if (this.#data && !track.motion) reportMissing(`figure "${this.#figure}" has no animation "${track.name}"`);
    return !!track.motion;
  }

  /** Sets the one listener for the ends of animations and loops. */
  onComplete(call: ((name: string) => void) | null): void {
    this.#endListener = call;
  }
  /** Sets the one listener for the events of all animations. */
  onEvent(call: ((name: string) => void) | null): void {
    this.#eventListener = call;
  }

  /** @internal */
  frame(dt: number): void {
    guarded('skeleton', () => this.#step(dt));
  }
  #step(dt: number): void {
    const track = this.#track;
    const secondary = this.#secondary;
    if (secondary && (secondary.update(dt) || track?.ended)) this.#changed();
    if (!track?.motion || track.ended || this.paused || this.speed === 0) return;
    this.#changed();
    this.#run(track, dt * Math.abs(this.speed), Math.sign(this.speed));
  }
  /** Advances the animation. Time after its end goes to the next loop, or to the queued animation. */
  #run(track: Track, seconds: number, way: number): void {
    const { events, left } = track.advance(seconds, way);
    for (const name of events) {
      this.#emit(track, name);
      if (this.#track !== track || track.ended) return;
    }
    if (left === null) return;
    track.end();
    const { name } = track;
    guarded(`end of "${name}"`, () => this.#endListener?.(name));
    if (this.#track !== track || !this.state.on) return;
    if (this.#next) {
      this.#secondary?.startCrossfade();
      this.#track = this.#next;
      this.#next = null;
      this.#step(left / Math.abs(this.speed || 1));
    } else if (!track.ended && !this.paused) {
      track.time = null;
      this.#run(track, left, way);
    }
  }
  #emit(track: Track, name: string): void {
    track.emit(name);
    guarded(`listener of "${name}"`, () => this.#eventListener?.(name));
  }

  // ------------------------------------------------------------ slots

  /** Alpha of a slot, or of a garment with all its parts. Animations don't change it any more. */
  setSlot(name: string, alpha: number): void {
    this.#outfit.set(name, alpha);
    if (this.#rig?.slotsOf(name).length === 0) reportMissing(`figure "${this.#figure}" has no slot "${name}"`);
    this.#changed();
  }
  /** Hides some slots, then shows others. */
  wear(on: readonly string[], off: readonly string[] = []): void {
    for (const slot of off) this.setSlot(slot, 0);
    for (const slot of on) this.setSlot(slot, 1);
  }
  /** Alpha of a slot while no animation changes it; null: there is none. */
  slot(name: string): number | null {
    return this.#outfit.shown(name);
  }

  // ------------------------------------------------------------ showing

  /** Turns the face, if the figure has one: -1 is left, 0 ahead, 1 right. */
  lookAside(side: number): void {
    if (this.#secondary) this.#secondary.gaze = side;
  }

  override onLoad(): void {
    this.#container = new Container({ zIndex: -1, sortableChildren: true });
    this.node.view.addChild(this.#container);
    this.node.on('color-changed', this.#tint, this);
    this.#tint();
    this.#fitNode();
  }
  override onEnable(): void {
    figures.add(this);
    this.#secondary?.reset();
    this.#container!.visible = true;
    this.#changed();
  }
  override onDisable(): void {
    if (!this.enabled) this.#container!.visible = false;
  }
  override onDestroy(): void {
    this.node.off('color-changed', this.#tint, this);
    this.#container?.destroy({ children: true });
    this.#container = null;
    this.#views = [];
    this.#track = this.#next = null;
    this.#endListener = this.#eventListener = null;
  }
  #tint(): void {
    if (this.#container) this.#container.tint = this.node.color;
  }
  #changed(): void {
    if (this.state.on) paintLater(this);
  }

  /** A node without a size gets that of the figure, without its shadow. */
  #fitNode(): void {
    if (!this.#data || !(this.#fitsNode || (!this.node.width && !this.node.height))) return;
    this.#fitsNode = true;
    poseAt(this.#track?.motion ?? this.#rig!.rest, 0, this.#pose);
    this.#rig!.placeBones(this.#pose, this.#bones);
    const body = this.#boundsOf(({ name }) => name !== 'shadow');
    if (!body) return;
    const { x, y, width, height } = body;
    this.node.setAnchor(-x / width, -y / height);
    this.node.setSize(width, height);
  }
  /** Bounding box of the visible pictures of some slots, in the node's space; null: there are none. */
  boxOf(which: (slot: SlotData) => boolean): Box | null {
    if (!this.#data) return null;
    this.#updatePose();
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
    return this.#bones[this.#rig!.bones[slot]];
  }

  /** Computes the current pose; returns its motion and the time in that. */
  #updatePose(): [Motion, number] {
    const track = this.#track;
    const running = track?.motion ?? this.#rig!.rest;
    const secondary = this.#secondary;
    const played = track?.time ?? (this.speed < 0 ? running.clip.time : 0);
    const time = secondary && track?.loop ? secondary.timeIn(running.clip, played) : played;
    poseAt(running, time, this.#pose);
    secondary?.crossfade();
    secondary?.turnFace(1);
    this.#rig!.placeBones(this.#pose, this.#bones);
    secondary?.turnFace(-1);
    return [running, time];
  }
  /** @internal */
  paint(): void {
    const data = this.#data;
    const container = this.#container;
    if (!data || !container) return;
    // a hidden figure needs no pose once its pictures are loaded
    if (this.#isComplete && !isSeen(this.node)) return paintLater(this);
    const [running, time] = this.#updatePose();
    const blinks = this.#secondary?.isBlinking;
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
    this.#secondary?.painted();
    // a figure appears when all its pictures are loaded, and then stays while new ones load
    container.renderable = this.#isComplete ||= complete;
    if (this.#groupOpacity.update(this.node, container)) paintLater(this);
  }
  /** Shows the picture of a slot. False while there is nothing to show, as it is loading. */
  #show(part: SlotPicture, slot: number, alpha: number): boolean {
    const view = (this.#views[slot] ??= addPicture(this.#container!, slot));
    view.visible = true;
    view.alpha = alpha;
    const image = this.#images[part.image];
    if (!image) return true;
    const texture = assets.texture(image, this.#grey);
    if (!texture) {
      void loadImage(image.image);
      paintLater(this); // polled, since listeners of each frame would pile up without a network
      return view.texture !== Texture.EMPTY; // the old picture stays where it is
    }
    view.texture = texture;
    this.#place(view, part, slot);
    return true;
  }
  /** Places a slot's picture on its bone. Hair and skirts swing. */
  #place(view: PixiSprite, { x, y, w, h }: SlotPicture, slot: number): void {
    const bone = this.#boneOf(slot);
    const { width, height } = view.texture;
    place.set(w / width, 0, 0, h / height, x, y);
    const { hangs } = this.#data!.slots[slot];
    if (this.#secondary && hangs !== undefined) {
      const { x: node, scaleX } = this.node;
      const end = node + (bone.c * (hangs - HAIR_LENGTH) + bone.tx) * scaleX;
      const lean = this.#secondary.swing(slot, end, scaleX) * bone.a; // no swing for a figure that lies down
      place.prepend(swing.set(1, 0, -lean, 1, lean * hangs, 0));
    }
    view.setFromMatrix(place.prepend(bone));
    view.scale.y *= -1; // in pictures y points down
  }
}

function addPicture(container: Container, zIndex: number): PixiSprite {
  const view = new PixiSprite({ texture: Texture.EMPTY, anchor: 0.5, zIndex });
  return container.addChild(view);
}

export interface FigureOptions extends NodeOptions {
  /** Animation that loops from the start. */
  play?: string;
  speed?: number;
  /** Alphas of slots from the start. */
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
