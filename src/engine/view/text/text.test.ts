import { beforeAll, describe, expect, test } from 'vitest';
import { openWith } from '../../assets/fakeAssets.ts';
import { layout, type Run } from './layout.ts';
import { parseRichText } from './parse.ts';
import { DEFAULT_STYLE } from './style.ts';

const red = 0xff0000;
test.each([
  [
    'colours close either way',
    'a<color=#ff0000>b</c>c<color=#ff0000>d</color>',
    [{ text: 'a' }, { text: 'b', color: red }, { text: 'c' }, { text: 'd', color: red }],
  ],
  [
    'colours nest',
    '<color=#ff0000>a<color=#00ff00>b</color>c</c>',
    [
      { text: 'a', color: red },
      { text: 'b', color: 0xff00 },
      { text: 'c', color: red },
    ],
  ],
  ['breaks', 'a<br/>b<br>c\nd', [{ text: 'a' }, { text: '\n' }, { text: 'b' }, { text: '\n' }, { text: 'c\nd' }]],
  [
    'sizes and bold',
    '<size=40>a<b>b</b></size>c',
    [{ text: 'a', size: 40 }, { text: 'b', size: 40, bold: true }, { text: 'c' }],
  ],
  [
    'pictures',
    'a<img src="k/rmb"/><img src=\'x\' width=30 height=20 />',
    [{ text: 'a' }, { text: '', picture: { src: 'k/rmb' } }, { text: '', picture: { src: 'x', w: 30, h: 20 } }],
  ],
  ['what is no tag stays', '1 < 2 <3 <你好> &lt;b&gt; <color', [{ text: '1 < 2 <3 <你好> <b> <color' }]],
  ['closed too often, never closed', '</c>a</color><color=#ff0000>b', [{ text: 'a' }, { text: 'b', color: red }]],
  ['nothing', '', []],
])('rich text: %s', (_, text, runs) => {
  expect(parseRichText(text)).toEqual(runs);
});

describe('lines', () => {
  beforeAll(() => openWith({}));
  const lines = (text: string, wrap: number, maxLines = 0) =>
    layout(parseRichText(text) as Run[], { ...DEFAULT_STYLE, size: 20, wrap, maxLines }).lines.map(({ runs }) =>
      runs.map((piece) => piece.text).join('|'),
    );
  test.each([
    ['Chinese breaks anywhere', '一二三四五', 60, ['一二三', '四五']],
    ['no line begins with a closing mark', '一二三，四', 60, ['一二', '三，四']],
    ['no line begins with a blank', '一二三 四五', 60, ['一二三', '四五']],
    ['words and amounts stay whole', '得到12345元', 90, ['得到', '12345元']],
    ['a word longer than the line is cut', 'WWWWWWWW', 60, ['WWW', 'WWW', 'WW']],
    ['over runs of different colours', '一<color=#ff0000>二三</c>四', 60, ['一|二三', '四']],
    ['a closing mark stays with a coloured word', '一<color=#ff0000>二三</c>，四', 60, ['一|二三|，', '四']],
    ['own breaks and empty lines', '一\n\n二', 0, ['一', '', '二']],
  ])('%s', (_, text, wrap, expected) => {
    expect(lines(text, wrap)).toEqual(expected);
  });
  test('lines too many end in an ellipsis that fits', () => {
    expect(lines('一二三四五六七八九', 60, 2)).toEqual(['一二三', '四五…']);
  });
});
