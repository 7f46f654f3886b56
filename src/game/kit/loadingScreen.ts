import {
  BlockInput,
  fillParent,
  Label,
  label,
  type Node,
  node,
  particles,
  Sprite,
  sprite,
  stopTweens,
  tween,
} from '#engine';
import { CoverScreen } from './CoverScreen.ts';

const part = (name: string) => `resources/texture/loading/${name}`;
const bright = { font: 'title', stroke: 0x1c4f8f } as const;

export interface LoadingScreen {
  node: Node;
  /** Its width grows from 0 to the given length, and the car moves with it. */
  fill: Node;
  car: Node;
  percent: Label;
  caption: Label;
  logo: Sprite;
}

/** Covers the screen while something loads: a picture, and a car that drives along a progress bar. */
export function loadingScreen(name: string, length: number): LoadingScreen {
  const fill = sprite('fill', part('fill'), { x: -length / 2, w: 0, h: 30, anchor: [0, 0.5] });
  const car = sprite('car', part('car'), { y: 8 });
  const percent = label('percent', '', { size: 24, font: 'title', stroke: 0x7a4a20 });
  const caption = label('caption', '', { ...bright, size: 30, y: -50 });
  const logo = sprite('logo', part('logo'), { y: 380 });
  const team = sprite('team', part('team'), { y: -330 });
  breathe(logo, 0.9, 1.03);
  breathe(team, 0.35, 1.012);

  const edges = fillParent();
  const made = node(name, { w: 750, h: 1334, use: [new BlockInput(), edges] }, [
    sprite('scene', part('scene'), { use: [new CoverScreen()] }),
    particles('bubbles', {
      picture: part('bubble'),
      y: -250,
      w: 720,
      h: 60,
      everywhere: true,
      clock: 'always',
      rate: 2.2,
      life: [3, 5],
      speed: [90, 170],
      direction: 90,
      spread: 24,
      size: [22, 56],
      grow: 1.15,
    }),
    team,
    logo,
    node('bar', { y: -452 }, [
      sprite('track', part('track'), { w: length + 10, h: 40 }),
      fill,
      node('way', { x: -length / 2, y: 26 }, [car]),
      percent,
      caption,
    ]),
  ]);
  return { node: made, fill, car, percent: percent.get(Label), caption: caption.get(Label), logo: logo.get(Sprite) };
}

/** Fades the loading screen out. Touches reach the game at once. */
export function hideLoadingScreen(picture: Node): void {
  picture.get(BlockInput).enabled = false;
  tween(picture, { clock: 'always' })
    .to(0.2, { opacity: 0 })
    .call(() => (picture.active = false))
    .start();
}
export function showLoadingScreen(picture: Node): void {
  stopTweens(picture);
  picture.get(BlockInput).enabled = true;
  picture.opacity = 255;
  picture.active = true;
}

const breathe = (what: Node, seconds: number, size: number) =>
  tween(what, { clock: 'always' })
    .to(seconds, { scaleY: size }, 'sineInOut')
    .to(seconds, { scaleY: 1 }, 'sineInOut')
    .forever()
    .start();
