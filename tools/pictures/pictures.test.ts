import { expect, test } from 'vitest';
import { check } from './draw.js';

test('every listed picture and figure is drawn: npm run pictures', async () => {
  expect(await check()).toEqual([]);
});
