import { assets, type Node, nextFrame, type Point, perRun, type Skeleton, sound, type Track, warn } from '#engine';
import { BundleManager } from '#game/common/BundleManager';
import { AudioManager } from '#game/sound/AudioManager';
import { SceneUtil } from '#game/touch/SceneUtil';
import type { levelbase } from './levelbase.ts';
import { SILENT_SECONDS } from './Speech.ts';

const DEGREES = 180 / Math.PI;
const LARGEST = 1000;

/** Hears the touches of a node that was handed to `addTouch`. */
export interface TouchTarget {
  onTouchStart(event: unknown): void;
  onTouchMove(event: unknown): void;
  onTouchEnd(event: unknown): void;
}
/** A level in which the player finds answers. */
export interface FindingLevel extends levelbase {
  _successType: number[];
  /** By answer: the number of its hint. */
  daanshunxu: number[];
  /** By answer: bubble, voice, line, thing. */
  taicis: readonly (readonly [bubble: string, voice: string, text: string, thing?: string])[];
  playSoundCall(voice: string, text: string, bubble: number, done: () => void): void;
}

/** Helpers that levels and the scenes of side games share. */
export class Globe {
  static #run = perRun(() => new Globe());
  static getInstance(): Globe {
    return Globe.#run.get();
  }

  // ------------------------------------------------------------ chance

  /** A whole number, both ends included. */
  random = SceneUtil.Random;
  getRandomArray(count: number): number[] {
    return this.changesjs([...Array(count).keys()], []);
  }
  /** Moves everything from one list to the other, in random order. */
  changesjs<T>(from: T[], to: T[]): T[] {
    while (from.length) to.push(...from.splice(this.random(0, from.length - 1), 1));
    return to;
  }

  // ------------------------------------------------------------ places

  /** Scales a node to fit into its parent, once the parent has its size. */
  screen_fomate(node: Node): void {
    nextFrame(() => {
      const { parent } = node;
      if (!parent) return;
      node.scale = Math.min(
        Math.min(parent.width, LARGEST) / node.width,
        Math.min(parent.height, LARGEST) / node.height,
      );
    });
  }

  // ------------------------------------------------------------ touches

  addTouch(target: TouchTarget, node: Node): void {
    node.on('touch-start', target.onTouchStart, target);
    node.on('touch-move', target.onTouchMove, target);
    node.on('touch-end', target.onTouchEnd, target);
    node.on('touch-cancel', target.onTouchEnd, target);
  }
  deleteTouch(target: TouchTarget, node: Node): void {
    node.off('touch-start', target.onTouchStart, target);
    node.off('touch-move', target.onTouchMove, target);
    node.off('touch-end', target.onTouchEnd, target);
    node.off('touch-cancel', target.onTouchEnd, target);
  }

  // ------------------------------------------------------------ levels

  /** Calls `then` when the sound has played out, or after two seconds if there is none. */
  changeAudio(level: levelbase, id: number | undefined, then: () => void): void {
    level.after((id !== undefined && sound.length(id)) || SILENT_SECONDS, () => then());
  }

  // ------------------------------------------------------------ no screen uses these at present

  setAnimationByControl(figure: Skeleton, _track: number, name: string, loop: boolean): Track {
    return figure.play(name, loop);
  }
  addAnimationByControl(figure: Skeleton, _track: number, name: string, loop: boolean): Track {
    return figure.queue(name, loop);
  }
  setTrackEventListenerByControl(figure: Skeleton, track: Track, name: string, call: () => void): void {
    this.setTrackEventListenerByControls(figure, track, [name], [call]);
  }
  setTrackEventListenerByControls(_figure: Skeleton, track: Track, names: string[], calls: (() => void)[]): void {
    for (const [i, name] of names.entries()) track.on(name, () => calls[i]?.());
  }
  setCompleteListenerByControl(figure: Skeleton, name: string, call: () => void): void {
    this.setCompleteListenerByControls(figure, [name], [call]);
  }
  setCompleteListenerByControls(figure: Skeleton, names: string[], calls: (() => void)[]): void {
    figure.onComplete((ended) => {
      for (const [i, name] of names.entries()) if (name === ended) calls[i]?.();
    });
  }

  /** Degrees from straight up, clockwise. */
  vectorsToDegress({ x, y }: Point): number {
    return Math.atan2(x, y) * DEGREES;
  }
  DegressTovectors(degrees: number): Point {
    return { x: Math.sin(degrees / DEGREES), y: Math.cos(degrees / DEGREES) };
  }
  checkWorldBox = SceneUtil.checkWorldBox;
  getworldbox = SceneUtil.getworldbox;
  setGameOver(level: levelbase, won: boolean): void {
    level.setGameOver(won);
  }
  setStartShangyehua(level: levelbase): void {
    level.setStartShangyehua();
  }
  addShangYeHuaId(level: levelbase, step: number): void {
    level.addShangYeHuaId(step);
  }
  /** An answer was found, perhaps again: its line is spoken each time. */
  addsuccessType(level: FindingLevel, answer: number, _flag: unknown, done: () => void = () => {}): void {
    if (!level._successType.includes(answer)) level._successType.push(answer);
    level.addShangYeHuaId(level.daanshunxu[answer]);
    const [bubble, voice, text] = level.taicis[answer];
    if (voice) level.playSoundCall(voice, text, Number.parseInt(bubble, 10), done);
    else done();
    void AudioManager.Instance.playSoundHanzi('right');
  }

  bundleLoad(path: string, done: (error: null, json: unknown) => void): void {
    BundleManager.Instance.loadJsonSync(path).then(
      (json) => done(null, json),
      (error) => warn(`bundleLoad ${path}`, error),
    );
  }
  loadBundles(name: string, done: (bundle: unknown) => void): void {
    void assets.load(name).then((bundle) => (bundle ? done(bundle) : warn('err:', name)));
  }
  playSoundCall(level: levelbase, voice: string, text: string, bubble: number, done: () => void = () => {}): void {
    level.speech.speak(voice, text, bubble, done);
  }
}
