import { type Node, tween } from '#engine';
import { SceneEffects } from '#game/touch/SceneEffects';

const BLINK = 0.03;

/** The small motions of the game's scenes in one hand, for levels. */
export class TweenMgr extends SceneEffects {
  static readonly Inst = new TweenMgr();

  stop = SceneEffects.stop;
  scaleIn = SceneEffects.scaleIn;
  scaleX = SceneEffects.scaleX;
  scaleBack = SceneEffects.scaleBack;
  fadeIn = SceneEffects.fadeIn;
  moveto = SceneEffects.moveto;
  movetoTime = SceneEffects.movetoTime;
  rotateto = SceneEffects.rotateto;
  childeOpen = SceneEffects.childeOpen;
  shake = SceneEffects.shake;
  shakeScale = SceneEffects.shakeScale;
  breathing = SceneEffects.breathing;

  blink(node: Node) {
    const motion = tween(node);
    for (const opacity of [0, 255, 0, 255, 0, 255]) motion.to(BLINK, { opacity });
    return motion.start();
  }
}
