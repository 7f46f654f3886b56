import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['src/**/*.test.ts', 'tools/**/*.test.ts'],
    setupFiles: ['src/engine/host/nodeGlobals.ts'],
    testTimeout: 60_000,
    silent: 'passed-only',
  },
});
