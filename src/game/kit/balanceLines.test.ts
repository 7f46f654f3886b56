import { afterEach, expect, test } from 'vitest';
import { app, Label, label } from '#engine';
import { Player } from '#play/Player';
import { balanceLines } from './balanceLines.ts';

let player: Player;
afterEach(() => player.close());

test('lines break after punctuation if that needs no extra line, otherwise between words, evenly', async () => {
  player = await Player.open({ start: () => {} });
  const linesOf = (text: string, widest: number) => {
    const made = label('text', text, { size: 20 });
    app.screen.addChild(made);
    const part = made.get(Label);
    balanceLines(part, widest);
    return part.lines;
  };
  expect(linesOf('滚到哪块，就拿哪块！', 160)).toEqual(['滚到哪块，', '就拿哪块！']);
  expect(linesOf('啊，你偷袭！不过我批准了。', 240)).toEqual(['啊，你偷袭！', '不过我批准了。']);
  expect(linesOf('好，今天洗了八辆车以后累得腰酸！', 240)).toEqual(['好，今天洗了八辆', '车以后累得腰酸！']);
  expect(linesOf('你真的看不见吗？', 140)).toEqual(['你真的', '看不见吗？']);
  expect(linesOf('一二三四五六七八九十', 160)).toEqual(['一二三四五', '六七八九十']);
  expect(linesOf('短', 160)).toEqual(['短']);
});
