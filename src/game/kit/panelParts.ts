// What popups and scenes are put together from: frames, buttons, rows, bars, bubbles.
import {
  type ButtonOptions,
  button,
  label,
  type Node,
  type NodeOptions,
  node,
  ProgressBar,
  ScrollView,
  sprite,
} from '#engine';
import { ScrollFade } from './ScrollFade.ts';
import { bright, type Children, COLOR, heading, small, type TextOptions, type Tone } from './style.ts';

type Click = ButtonOptions['click'];
const part = (name: string) => `communal2/texture/${name}`;

export interface PopupOptions extends NodeOptions {
  /** Width of the title ribbon. */
  ribbon?: number;
  close?: Click;
}
/**
 * The frame of a popup: panel, title ribbon, close button. It is the node "content", which the opening motion moves;
 * (0, 0) is the panel's middle. Up to 1040 high.
 */
export function popupFrame(title: string, options: PopupOptions, children: Children = []): Node {
  const { ribbon = 380, close, w = 690, h = 900, y = 0, ...rest } = options;
  return node('content', { w, h, y, ...rest }, [
    sprite('panel', part('panel'), { w, h }),
    ...children,
    title !== '' && titleRibbon(title, { y: h / 2 - 6, w: ribbon + 74 }),
    close && closeButton(close, { x: w / 2 - 22, y: h / 2 - 24 }),
  ]);
}
export const titleRibbon = (title: string, options: NodeOptions = {}): Node =>
  sprite('titleRibbon', part('titleRibbon'), { w: 454, h: 108, ...options }, [
    bright('title', title, 0xa3201f, { size: 48, y: 7, shrink: (options.w ?? 454) - 130 }),
  ]);
export const closeButton = (click: Click, options: NodeOptions = {}): Node =>
  button('closeBtn', { w: 84, h: 84, touchReach: 12, click, ...options }, [sprite('cross', part('closeButton'))]);
export const backButton = (click: Click, options: NodeOptions = {}): Node =>
  button('backBtn', { w: 100, h: 80, touchReach: 12, click, ...options }, [sprite('arrow', part('backButton'))]);

/** Recessed area for lists. */
export const well = (options: NodeOptions, children: Children = []): Node =>
  sprite('well', part('well'), options, children);
/** A well whose lists fade out where they go on. */
export const listWell = (options: NodeOptions, children: Children = []): Node => {
  const made = well(options, children);
  for (const list of made.getAllBelow(ScrollView)) list.node.add(new ScrollFade());
  return made;
};
export const card = (
  name: string,
  options: NodeOptions & { look?: 'Locked' | 'Chosen' },
  children: Children = [],
): Node => {
  const { look = '', ...place } = options;
  return sprite(name, part(`card${look}`), place, children);
};

/** Square frame for a portrait or reward. */
export const tile = (name: string, picture: string, options: NodeOptions & { tone?: Tone } = {}): Node => {
  const { tone = 'blue', ...place } = options;
  return sprite(name, part(`tile/${tone}`), { w: 94, h: 94, ...place }, [sprite('icon', picture, { y: 2 })]);
};

export interface RowOptions extends NodeOptions {
  /** Full path of the picture in the tile. */
  picture: string;
  title: string;
  text: string;
  tone?: Tone;
  locked?: boolean;
}
/** A list's row, 116 high; what stands at its right end comes as children, about x = w / 2 - 96. */
export function listRow(name: string, options: RowOptions, children: Children = []): Node {
  const { picture, title, text, tone, locked, w = 598, ...place } = options;
  return card(name, { w, h: 116, look: locked ? 'Locked' : undefined, ...place }, [
    tile('tile', picture, { x: 62 - w / 2, y: 2, tone: locked ? 'grey' : tone }),
    heading('title', title, { x: 124 - w / 2, y: 24, anchor: [0, 0.5] }),
    small('des', text, { x: 124 - w / 2, y: -20, anchor: [0, 0.5] }),
    ...children,
  ]);
}

/** The red dot that is a button's badge, with "!" or a number. */
export const badge = (options: NodeOptions & { text?: string } = {}): Node => {
  const { text = '!', ...place } = options;
  return sprite('redDot', part('badge'), place, [bright('count', text, 0xb81a16, { size: 25, strokeWidth: 2 })]);
};

/** A plate with a picture that breaks out of it and a caption on its lower edge. */
const plateButton =
  (plate: string, size: { w: number; h: number }, iconY: number, letters: { size: number; y: number }) =>
  (
    name: string,
    caption: string,
    picture: string,
    options: NodeOptions & { click?: Click },
    children: Children = [],
  ): Node =>
    button(name, { ...size, ...options }, [
      sprite('plate', part(plate)),
      sprite('icon', picture, { y: iconY }),
      bright('name', caption, 0x5a3210, letters),
      ...children,
    ]);
/** Round entry of a side column. */
export const menuButton = plateButton('menuPlate', { w: 100, h: 104 }, 8, { size: 26, y: -42 });
/** Large entry of the bottom bar. */
export const dockButton = plateButton('dockPlate', { w: 112, h: 118 }, 22, { size: 32, y: -36 });

export interface BarOptions extends NodeOptions {
  tone?: Tone;
  value?: number;
  text?: string;
}
/** Track, fill and a text over them; `node.get(ProgressBar)` moves the fill. The text node is "text". */
export function progressBar(name: string, options: BarOptions): Node {
  const { tone = 'green', value = 0, text = '', w = 250, h = 38, ...place } = options;
  const fill = sprite('bar', part(`progressFill/${tone}`), { w: w - 8, h: h - 8, x: 4 - w / 2, anchor: [0, 0.5] });
  const made = sprite(name, part('progressTrack'), { w, h, ...place }, [
    fill,
    bright('text', text, 0x4f2e13, { size: Math.max(22, h * 0.68) }),
  ]);
  made.add(new ProgressBar().fillWith({ bar: fill, length: w - 8, progress: value }));
  return made;
}

/** Cash on a dark pill with its coin; the label is the node "count". */
export const cashPill = (name: string, text = '', options: NodeOptions = {}): Node => {
  const { w = 236, ...place } = options;
  return sprite(name, part('pill'), { w, h: 56, ...place }, [
    sprite('coin', part('coin'), { x: 24 - w / 2, h: 74 }),
    label('count', text, { font: 'title', size: 36, color: COLOR.gold, stroke: COLOR.dark, x: 28, shrink: w - 92 }),
  ]);
};
export const pill = (name: string, options: NodeOptions, children: Children = []): Node =>
  sprite(name, part('pill'), { h: 38, ...options }, children);

/** Round portrait; the picture is a head of `r_gameHead`. */
export const avatar = (name: string, picture: string, options: NodeOptions & { tone?: Tone } = {}): Node => {
  const { tone = 'blue', ...place } = options;
  return sprite(name, part(`avatar/${tone}`), place, [sprite('head', picture)]);
};

/** Speech bubble whose text wraps; its tail points down to the left or the right. */
export function speechBubble(
  name: string,
  text: string,
  options: NodeOptions & { tail?: 'left' | 'right' | 'beside' } & Pick<TextOptions, 'size'> = {},
): Node {
  const { tail = 'left', size = 28, w = 300, ...place } = options;
  const words = heading('text', text, { size, wrap: w - 48, line: size * 1.36, align: 'center', y: 3 });
  const h = Math.max(78, words.height + 40);
  return sprite(name, part('speechBubble'), { w, h, ...place }, [
    tail === 'beside'
      ? sprite('tail', part('speechTailBeside'), { x: 1 - w / 2, y: 2 })
      : sprite('tail', part('speechTail'), {
          x: ((tail === 'left' ? -1 : 1) * w) / 4,
          y: -h / 2,
          scale: [tail === 'left' ? 1 : -1, 1],
        }),
    words,
  ]);
}
