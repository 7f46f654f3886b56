import { expect, test } from 'vitest';
import { LIMITS } from './limits.ts';

test.each(Object.entries(LIMITS))('%s', { tags: 'long' }, (_, check) => {
  expect(check().join('\n')).toBe('');
});
