import { expect, test, vi } from 'vitest';
import { config } from './config.ts';

test('the mark of a packager names edition and version', () => {
  expect(config()).toMatchObject({ name: '山野泡沫谣', ver: '1.0.0' });
  const { id } = config('')!;
  expect(config(`{{${id},2.3.4}}`)).toMatchObject({ name: '山野泡沫谣', ver: '2.3.4' });
  expect(config(id)!.ver).toBe('1.0.1');
  vi.spyOn(console, 'log').mockImplementation(() => {});
  expect(config('{{nobody}}')).toBeUndefined();
});
