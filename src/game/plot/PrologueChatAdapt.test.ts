import { afterEach, expect, test } from 'vitest';
import { app, type Node } from '#engine';
import { Player } from '#play/Player';
import { chatBubble, PrologueChatAdapt } from './PrologueChatAdapt.ts';

let player: Player;
afterEach(() => player.close());

test('lines of a speech bubble have about the same length', async () => {
  let bubble!: Node;
  player = await Player.open({
    start: () => {
      bubble = app.screen.addChild(chatBubble('bubble', '', { wrap: 430, size: 34 }));
    },
  });
  const say = (text: string) => {
    bubble.get(PrologueChatAdapt).setChatText(text);
    const { width, height } = bubble.child('word');
    return { width, height };
  };
  const short = say('好呀！');
  // thirteen letters where twelve fit
  const { width, height } = say('再摸下去我可要收停车费啦。');
  expect(width).toBeLessThan(300);
  expect(height).toBeCloseTo(2 * short.height, 0);
  expect(say('我算过了，再洗八万辆车就能买下这条街！').width).toBeGreaterThan(300);
  expect(say('好呀！')).toEqual(short);
});
