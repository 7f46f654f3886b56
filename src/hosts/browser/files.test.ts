import { expect, test, vi } from 'vitest';

vi.stubGlobal('document', { baseURI: 'http://localhost:5173/' });
const { fetchCode } = await import('./files.ts');

const FILE = 'http://localhost:5173/src/bundles/p_bag/index.ts';

/** Loads a bundle in a browser that rejects the import with this stack. */
const load = (stack?: string) => fetchCode('p_bag', () => Promise.reject(Object.assign(new TypeError(), { stack })), 1);

test.each([
  [
    'V8',
    `TypeError: no x\n    at ${FILE}?t=17:1:39`,
    `TypeError: Failed to fetch dynamically imported module: ${FILE}`,
  ],
  ['SpiderMonkey', `@${FILE}:1:39\n`, 'async*fetchCode@http://localhost:5173/src/hosts/browser/files.ts:38:10\n'],
  ['JavaScriptCore', `module code@${FILE}:1:39`, undefined],
])('in %s, code that throws is given up, and code that has not come is not', async (_, thrown, missing) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(await load(thrown)).toBeNull();
  expect(log).toHaveBeenCalledTimes(1);
  await expect(load(missing)).rejects.toThrow(TypeError);
});
