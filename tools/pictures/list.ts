// Functions for the pictures.ts of bundles. Drawings are functions, so that reading a list is fast.
import type { Character } from '../art/figures/cast.ts';
import { CLIPS, type Clip, type ClipName } from '../art/figures/clips.ts';
import { type Figure, figure, type Person } from '../art/figures/figure.ts';
import { type Art, doc, join, WIDTH } from '../art/paint.ts';
import { backdrop as sceneDoc } from '../art/scenery.ts';

export interface Picture {
  svg: () => string;
  /** `whole`: not cut; `middle`: cut to size around (0, 0); `anchor`: cut to size, (0, 0) becomes the anchor. */
  cut: 'whole' | 'middle' | 'anchor';
  /** Pixels per design unit. */
  scale: number;
  /** Borders that keep their size when the picture is stretched: left, top, right, bottom. */
  slice?: readonly [number, number, number, number];
  /** Width of the mirrored strips on the left and right. */
  margin?: number;
}

interface PictureOptions {
  scale?: number;
  slice?: Picture['slice'];
}

/** A sign, button, panel: its (0, 0) becomes the middle of the picture. */
export const piece = (art: () => Art, { scale = 2, slice }: PictureOptions = {}): Picture => ({
  svg: () => doc(art()),
  cut: 'middle',
  scale,
  slice,
});

/** A thing with an anchor at (0, 0), such as the foot of a tree or the pivot of an arm. */
export const standing = (art: () => Art, { scale = 2 }: PictureOptions = {}): Picture => ({
  svg: () => doc(art()),
  cut: 'anchor',
  scale,
});

/**
 * A whole scene, with parts that only tall phones show. On tablets it is 1000 wide, with mirrored edges. Its middle is
 * the middle of the screen.
 */
export const backdrop = (
  scene: () => Art,
  { scale = 1, w = WIDTH, margin = w === WIDTH ? 125 : 0 }: { scale?: number; w?: number; margin?: number } = {},
): Picture => ({ svg: () => sceneDoc(join(scene()), w), cut: 'whole', scale, margin });

/** A picture of exactly this size; (0, 0) is its middle. */
export const frame = (w: number, h: number, art: () => Art, { scale = 2, slice }: PictureOptions = {}): Picture => ({
  svg: () => doc(art(), { width: w, height: h, left: -w / 2, top: -h / 2 }),
  cut: 'whole',
  scale,
  slice,
});

export interface Skeleton {
  figure: () => Figure;
  /** By the name that screens use: a shared clip, or one of its own (y down, clockwise). */
  animations: Record<string, ClipName | Clip>;
  /** Names that screens use for slots: the slots or garments behind them. */
  slots: Record<string, string[]>;
  /** Animation that plays when the figure appears. */
  idle?: string;
  /** Pictures that only code shows: { eyes: ['closed'] }. Those of animations are always included. */
  keep: Record<string, string[]>;
  scale: number;
}

type SkeletonOptions = Partial<Omit<Skeleton, 'figure' | 'animations'>>;

/** Somebody of the cast, another person, or a prop. People speak with the slot `zui`, an open mouth. */
export const skeleton = (
  who: Person | Character | (() => Figure),
  animations: Skeleton['animations'],
  { slots = {}, idle = Object.keys(animations)[0], keep = {}, scale = 2 }: SkeletonOptions = {},
): Skeleton => ({
  figure: typeof who === 'function' ? who : () => figure(who),
  animations,
  slots,
  idle,
  keep,
  scale,
});

export interface PictureList {
  pictures: Record<string, Picture>;
  skeletons: Record<string, Skeleton>;
}

/** Names are paths inside the bundle. */
export const pictures = (
  pictureList: PictureList['pictures'],
  skeletons: PictureList['skeletons'] = {},
): PictureList => ({ pictures: pictureList, skeletons });

export type { Clip, ClipName };
export { CLIPS };
