import { type Node, type NodeOptions, sprite, stopTweens, tween } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import type { Stage } from '#game/plot/Stage';
import { AudioManager, type SharedSound } from '#game/sound/AudioManager';
import type { levelbase } from './levelbase.ts';

/** A dark overlay for screens of any shape. */
export const darkOverlay = (name: string, { use = [], ...options }: NodeOptions = {}): Node =>
  sprite(name, 'resources/texture/singleColor', {
    w: 1100,
    h: 1800,
    color: 0x160d26,
    ...options,
    use: [new CoverScreen(), ...use],
  });

/** Fades through black to the next scene, without open speech bubbles. Resolves just before the black is gone. */
export async function fadeThroughBlack(
  level: levelbase,
  overlay: Node,
  from: Node | null,
  to: Node | null,
  prepare?: () => void,
): Promise<void> {
  const { stage } = level;
  stopTweens(overlay); // a fade that still runs would hide the overlay at its end
  overlay.opacity = 255;
  stage.show(overlay);
  level.closeBubbles();
  if (from) stage.hide(from);
  if (to) stage.show(to);
  prepare?.();
  await stage.move(overlay, { opacity: 100 }, 1);
  tween(overlay)
    .to(0.5, { opacity: 0 })
    .call(() => stage.hide(overlay))
    .start();
}
/** Ends a lost level: a dark curtain drops and shows the loser's face. */
export async function dropCurtain(
  stage: Stage,
  [behind, face]: readonly [Node, Node],
  seconds: number,
  scream: SharedSound = 'jianJiao',
): Promise<void> {
  stage.show(behind, face);
  void AudioManager.Instance.playSoundHanzi(scream);
  const dark = face.child('zheZhao');
  await stage.move(dark, { y: -1700 }, seconds);
  stage.hide(dark); // tall phones would still see its edge
}
