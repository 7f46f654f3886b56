import { availableParallelism } from 'node:os';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  // one file in place of nine hundred: every test file loads it anew
  resolve: { alias: { 'pixi.js': resolve('node_modules/pixi.js/dist/pixi.mjs') } },
  test: {
    include: ['src/**/*.test.ts', 'tools/**/*.test.ts'],
    setupFiles: ['src/engine/host/nodeGlobals.ts'],
    // by default one core waits for the others: of two, half
    maxWorkers: availableParallelism(),
    // for what hangs alone: machines may be small, or busy
    testTimeout: 600_000,
    hookTimeout: 600_000,
    silent: 'passed-only',
  },
});
