import { app, type Node, particles, tween } from '#engine';
import { AudioManager } from '../sound/AudioManager.ts';
import { addBurst, confetti, rays } from './celebration.ts';

/** Celebrates a rare prize: rays behind it, confetti all over the scene, and applause. */
export function celebrate(scene: Node, over: Node): void {
  const { x, y, zIndex } = over;
  const light = over.parent!.addChild(rays('prizeRays', { x, y, z: zIndex - 1, scale: 0.2 }));
  // runs on while the scene is hidden: otherwise the light would still be there the next time
  tween(light, { clock: 'game' })
    .to(0.35, { scale: 1.2 }, 'backOut')
    .delay(1)
    .to(0.4, { opacity: 0 })
    .call(() => light.destroy())
    .start();
  const edge = { y: -app.visibleHeight / 2, w: app.visibleWidth, h: 40, everywhere: true };
  addBurst(scene, confetti('prizeConfetti', { ...edge, count: 130, speed: [700, 1500], spread: 50 }));
  void AudioManager.Instance.playCommunalSound('喝彩');
}

/** The same for a prize in cash, with coins that burst out of `won`. They pay nothing. */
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
