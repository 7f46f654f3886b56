import { after, app, type Node, tween } from '#engine';
import { AudioManager } from '../common/AudioManager.ts';
import { confetti, rays } from './celebration.ts';

/** A prize that few ever see: light bursts behind what won it, paper flies all over the scene, and people clap. */
export function jackpot(scene: Node, won: Node): void {
  const { x, y, zIndex } = won;
  const light = won.parent!.addChild(rays('jackpotLight', { x, y, z: zIndex - 1, scale: 0.2 }));
  const edge = { y: -app.visibleHeight / 2, w: app.visibleWidth, h: 40, everywhere: true };
  const paper = scene.addChild(confetti('jackpotPaper', { ...edge, count: 130, speed: [700, 1500], spread: 50 }));
  tween(light)
    .to(0.35, { scale: 1.2 }, 'backOut')
    .delay(1)
    .to(0.4, { opacity: 0 })
    .call(() => light.destroy())
    .start();
  after(3.2, () => paper.destroy());
  void AudioManager.Instance.playCommunalSound('喝彩');
}
