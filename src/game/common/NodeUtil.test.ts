import { expect, test } from 'vitest';
import { Label, node } from '#engine';
import { NodeUtil } from './NodeUtil.ts';

test('a text that is too long ends in dots, and tags do not count', () => {
  const label = new Label();
  node('n', { use: [label] });
  NodeUtil.truncateLabel(label, '一二三四五六七八九十', 10);
  expect(label.text).toBe('一二三四五六七八九十');
  NodeUtil.truncateLabel(label, '<color=#fff>一二三四五六七八九十百</color>', 10);
  expect(label.text).toBe('一二三四五六七八九十...');
});
