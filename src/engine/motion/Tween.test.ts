import { beforeEach, expect, test, vi } from 'vitest';
import { app } from '../scene/app.ts';
import { EASES } from './ease.ts';
import { added, emptyScene, frames } from './stage.fixture.ts';
import { pauseTweens, progress, resumeTweens, stopTweens, stopTweensByTag, tween, tweenCount } from './Tween.ts';

beforeEach(emptyScene);

test('every curve runs from 0 to 1', () => {
  for (const [name, ease] of Object.entries(EASES)) {
    expect(ease(0), name).toBeCloseTo(0, 2);
    expect(ease(1), name).toBeCloseTo(1, 2);
  }
});

test('a step reads its start when it begins and leaves exactly its end', async () => {
  const box = added();
  box.x = 3;
  const chain = tween(box)
    .delay(0.1)
    .by(0.1, { x: 5, y: -7 }, 'sineOut')
    .by(0.1, { x: -5, y: 7 }, 'sineIn')
    .to(0.3, { angle: 720 * 1.1, opacity: 10, width: 80 }, 'backOut')
    .start();
  frames(0.05);
  box.x = 40; // moved before the first relative step
  frames(0.1);
  expect(box.x).toBeGreaterThan(40);
  frames(0.5);
  expect(box.x).toBe(40);
  expect(box.y).toBe(0);
  expect(box.angle).toBe(720 * 1.1);
  expect(box.opacity).toBe(10);
  expect(box.width).toBe(80);
  await chain.done;
  expect(tweenCount()).toBe(0);
});

test('scales of a mirrored node, colours and plain numbers', () => {
  const box = added();
  const purse = { coins: 0 };
  box.scaleX = -1;
  box.color = 0x200040;
  tween(box).by(0.2, { scale: 1 }).start();
  tween(box).to(0.2, { color: 0x002040 }).start();
  tween(purse).to(0.2, { coins: 100 }).start();
  const flash = added();
  flash.color = 0xff0000;
  tween(flash).to(0.2, { color: 0xffffff }, 'backOut').start();
  frames(0.1);
  expect([box.scaleX, box.scaleY]).toEqual([expect.closeTo(-0.5), expect.closeTo(1.5)]);
  // beyond white there is nothing
  expect(box.color).toBe(0x101040);
  expect(flash.color).toBe(0xffffff);
  expect(purse.coins).toBeCloseTo(50);
  frames(0.1);
  expect(box.scaleX).toBe(0);
  expect(box.scaleY).toBe(2);
  expect(box.color).toBe(0x002040);
  expect(purse.coins).toBe(100);
});

test('stands still while hidden, detached, paused or with the game, unless it runs on game time', () => {
  const box = added();
  const coin = added();
  tween(box).to(1, { x: 60 }).start();
  tween(coin, { clock: 'game' }).to(1, { x: 60 }).start();
  const halts = [
    [() => void (box.active = coin.active = false), () => void (box.active = coin.active = true)],
    [
      () => {
        for (const one of [box, coin]) one.removeFromParent();
      },
      () => {
        for (const one of [box, coin]) app.scene.addChild(one);
      },
    ],
    [() => pauseTweens(box), () => resumeTweens(box)],
  ];
  for (const [halt, go] of halts) {
    frames(0.1);
    halt();
    frames(0.1);
    go();
  }
  expect(box.x).toBeCloseTo(18);
  expect(coin.x).toBeCloseTo(36);
  const popup = added();
  tween(popup, { clock: 'always' }).to(1, { x: 60 }).start();
  app.pause('test');
  frames(1);
  expect(coin.x).toBeCloseTo(36);
  expect(popup.x).toBe(60);
});

test('ends without notice with its node, also in the middle of a frame', () => {
  const told = vi.fn();
  const box = added();
  const other = added();
  tween(box).to(0.1, { x: 1 }).call(told).start();
  tween(other)
    .call(() => other.destroy())
    .call(told)
    .start();
  progress(0.1, told, 'linear', box);
  box.destroy();
  frames(0.5);
  expect(told).not.toHaveBeenCalled();
  expect(tweenCount()).toBe(0);
});

test('stops by handle, by target and by tag in the whole game', () => {
  const nodes = [added(), added(), added(), added()];
  const [byHandle, ...others] = nodes.map((n, i) =>
    tween(n, { tag: i > 1 ? 10 : 11 })
      .to(1, { x: 60 })
      .start(),
  );
  expect(others).toHaveLength(3);
  tween(nodes[3]).to(1, { y: 60 }).start(); // a second one on the same node goes on
  frames(0.5);
  byHandle.stop();
  stopTweens(nodes[1]);
  stopTweensByTag(10);
  frames(0.5);
  expect(nodes.map((n) => Math.round(n.x))).toEqual([30, 30, 30, 30]);
  expect(nodes[3].y).toBe(60);
});

test('rounds, branches and calls keep time', () => {
  const box = added();
  const friend = added();
  const order: string[] = [];
  tween(box)
    .by(0.05, { x: 10 })
    .call(() => order.push('round'))
    .repeat(3)
    .together(
      tween(box).to(0.1, { y: 5 }),
      tween(friend)
        .to(0.2, { y: 9 })
        .call(() => order.push('friend')),
    )
    .call(() => order.push('end'))
    .start();
  const endless = tween(friend)
    .call(() => order.length < 50 && order.push('tick'))
    .forever()
    .start();
  frames(0.05);
  endless.stop();
  frames(0.31);
  expect(box.x).toBe(30);
  expect(box.y).toBe(5);
  expect(friend.y).toBe(9);
  expect(order.filter((word) => word !== 'tick')).toEqual(['round', 'round', 'round', 'friend', 'end']);
  expect(order.filter((word) => word === 'tick')).toHaveLength(3);
});

test('on a slow phone, too, rounds of rounds take their time and no more', () => {
  const purse = { coins: 0 };
  tween(purse).by(0.07, { coins: 1 }).repeat(3).repeat(2).start();
  for (let i = 0; i < 5; i++) app.frame(0.1);
  expect(purse.coins).toBe(6);
});

test('an endless round that takes no time any more does not hold the game up', () => {
  const star = added();
  let rounds = 0;
  const twinkle = tween(added())
    .together(
      tween(star)
        .to(0.01, { x: 1 })
        .call(() => stopTweens(star)),
    )
    .call(() => ++rounds === 100 && twinkle.stop())
    .forever()
    .start();
  frames(0.05);
  expect(rounds).toBeLessThan(10);
});

test('begun anew, also by a call of its own, it runs whole and tells its next end', async () => {
  const box = added();
  let landed = 0;
  const hop = tween(box)
    .by(0.1, { x: 10 })
    .call(() => ++landed === 1 && hop.start())
    .start();
  frames(0.3);
  expect(box.x).toBe(20);
  await hop.done;
  hop.start();
  const ended = vi.fn();
  void hop.done.then(ended);
  await Promise.resolve();
  expect(ended).not.toHaveBeenCalled();
  frames(0.2);
  await hop.done;
  expect(ended).toHaveBeenCalled();
});

test('a throwing call neither stops its chain nor others', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const box = added();
  const other = added();
  tween(box)
    .call(() => {
      throw new Error('oops');
    })
    .to(0.1, { x: 1 })
    .start();
  tween(other).to(0.1, { x: 1 }).start();
  frames(0.2);
  expect(box.x).toBe(1);
  expect(other.x).toBe(1);
});
