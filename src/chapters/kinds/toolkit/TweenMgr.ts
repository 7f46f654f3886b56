import { type Node, tween } from '#engine';
import { SceneEffects } from '#game/touch/SceneEffects';

const BLINK = 0.03;

/** The small animations of `SceneEffects` in one object, for levels. */
export class TweenMgr extends SceneEffects {
  static readonly Inst = new TweenMgr();
  shake = SceneEffects.shake;

  // ------------------------------------------------------------ no screen uses these at present

  scaleIn = SceneEffects.scaleIn;
  scaleBack = SceneEffects.scaleBack;
  fadeIn = SceneEffects.fadeIn;
  moveto = SceneEffects.moveto;
  movetoTime = SceneEffects.movetoTime;
  rotateto = SceneEffects.rotateto;
  childeOpen = SceneEffects.childeOpen;
  shakeScale = SceneEffects.shakeScale;

  blink(node: Node) {
    const motion = tween(node);
    for (const opacity of [0, 255, 0, 255, 0, 255]) motion.to(BLINK, { opacity });
    return motion.start();
  }
  stop = SceneEffects.stop;
  scaleX = SceneEffects.scaleX;
  breathing = SceneEffects.breathing;
}
