// Format of drawn pictures and figures. tools/pictures writes it, assets.ts reads it. All lengths are design units, y
// points up, angles are degrees counter-clockwise, times are seconds.

/** A picture inside an image file. */
export interface PictureFrame {
  /** File below the asset root. */
  image: string;
  /** Left, top, width, height in pixels of that file; absent: the whole file. */
  rect?: [number, number, number, number];
  w: number;
  h: number;
  /** Where the drawing's (0, 0) lies in the picture, 0 to 1 from the lower left corner; absent: in the middle. */
  anchor?: [number, number];
  /** Borders that keep their size when the picture is stretched: left, top, right, bottom. */
  slice?: [number, number, number, number];
}

export interface BoneData {
  name: string;
  parent: string | null;
  x: number;
  y: number;
  rotation: number;
  scale: number;
}

/** x, y: its middle seen from the bone; image: a key of `images` in the manifest. */
export interface SlotPicture {
  image: string;
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface SlotData {
  name: string;
  bone: string;
  /** The picture that shows when neither code nor a clip asks for another. */
  picture: string;
  alpha: number;
  /** For hair and skirts, which swing: height above the bone where they are held. */
  hangs?: number;
  pictures: Record<string, SlotPicture>;
}

/** Flat lists of time, value, time, value. Moves are added to the setup pose, scales multiply it. */
export interface BoneTracks {
  x?: number[];
  y?: number[];
  rotation?: number[];
  scaleX?: number[];
  scaleY?: number[];
}

export interface ClipData {
  time: number;
  loop?: boolean;
  /** Starts each figure at another point of the loop, so that they don't breathe in step. */
  apart?: boolean;
  bones?: Record<string, BoneTracks>;
  /** By slot: pictures, each from a time on, and keyframes of alpha. */
  slots?: Record<string, { picture?: (number | string)[]; alpha?: number[] }>;
  /** Time and name. */
  events?: [number, string][];
}

export interface SkeletonData {
  bones: BoneData[];
  /** In drawing order. */
  slots: SlotData[];
  /** A clip of one frame that lies under every other one; `over`: on top of it. */
  stance?: { clip: string; over?: boolean };
  /** Garments under which hair is flat: while one is worn, hair shows its picture `hat`. */
  fullHats?: string[];
  /** By the name that screens use: the name of a shared clip, or a clip of its own. */
  animations: Record<string, string | ClipData>;
  /** Names that screens use for slots: the slots behind them (a garment's name stands for all its parts). */
  slotNames?: Record<string, string[]>;
  /** Animation that plays when the figure appears. */
  idle?: string;
}

/** What `<bundle>/manifest.json` below the asset root holds. */
export interface BundleManifest {
  pictures: Record<string, PictureFrame>;
  skeletons: Record<string, SkeletonData>;
  /** Parts of figures, shared between them. */
  images: Record<string, PictureFrame>;
}
