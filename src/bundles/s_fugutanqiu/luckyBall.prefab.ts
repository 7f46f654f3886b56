import { node, type Prefab, sprite } from '#engine';
import { randomInt } from '#game/common/chance';
import { art } from './board.ts';
import { LuckyBall } from './LuckyBall.ts';
import { ballBody } from './solids.ts';
import { TrailRenderer } from './TrailRenderer.ts';

export const luckyBall: Prefab = () => {
  const ball = new LuckyBall();
  const shine = sprite('shine', art('shine'));
  const made = node('luckyBall', { use: [ball, ...ballBody()] }, [
    sprite('ball', art(`ball/${randomInt(0, 3)}`)),
    shine,
  ]);
  made.add(
    new TrailRenderer().set({
      picture: art('streak'),
      width: 32,
      tapering: true,
      seconds: 0.22,
      step: 6,
      color: 0xffe9a8,
    }),
  );
  ball.fillWith({ shine });
  return made;
};
