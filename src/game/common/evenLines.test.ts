import { afterEach, expect, test } from 'vitest';
import { app, Label, label } from '#engine';
import { Player } from '#play/Player';
import { evenLines } from './evenLines.ts';

let player: Player;
afterEach(() => player.close());

test('lines are even, and end where a voice pauses if that takes little room', async () => {
  player = await Player.open({ start: () => {} });
  const linesOf = (text: string, widest: number) => {
    const made = label('text', text, { size: 20 });
    app.canvas.addChild(made);
    const part = made.get(Label)!;
    evenLines(part, widest);
    return [part.lineCount, part.pauses, Math.round(part.wrap / 20)];
  };
  expect(linesOf('滚到哪块，就拿哪块！', 160)).toEqual([2, 2, 5]);
  expect(linesOf('今天洗了八辆车，累得腰酸！', 240)).toEqual([2, 2, 8]);
  expect(linesOf('一二三四五六七八九十', 160)).toEqual([2, 0, 5]);
  expect(linesOf('短', 160)).toEqual([1, 0, 8]);
});
