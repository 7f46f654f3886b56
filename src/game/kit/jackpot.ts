import { app, type Node, particles, tween } from '#engine';
import { AudioManager } from '../common/AudioManager.ts';
import { addBurst, confetti, rays } from './celebration.ts';

/** What few ever see: light bursts behind it, paper flies all over the scene, and people clap. */
export function celebrate(scene: Node, over: Node): void {
  const { x, y, zIndex } = over;
  const light = over.parent!.addChild(rays('feastLight', { x, y, z: zIndex - 1, scale: 0.2 }));
  // also when its place is put away meanwhile: it would still shine there the next time
  tween(light, { clock: 'game' })
    .to(0.35, { scale: 1.2 }, 'backOut')
    .delay(1)
    .to(0.4, { opacity: 0 })
    .call(() => light.destroy())
    .start();
  const edge = { y: -app.visibleHeight / 2, w: app.visibleWidth, h: 40, everywhere: true };
  addBurst(scene, confetti('feastPaper', { ...edge, count: 130, speed: [700, 1500], spread: 50 }));
  void AudioManager.Instance.playCommunalSound('喝彩');
}

/** A feast for a prize in cash: coins spout from where it was won. They are only for the eye. */
export function jackpot(scene: Node, won: Node): void {
  celebrate(scene, won);
  const coins = particles('jackpotCoins', {
    ...won.placeUnder(scene),
    picture: 'communal2/texture/coin',
    burst: 30,
    life: [0.9, 1.5],
    speed: [450, 1250],
    direction: 90,
    spread: 64,
    gravity: -1900,
    size: [34, 58],
    spin: [-300, 300],
  });
  addBurst(scene, coins);
}
