import { availableParallelism } from 'node:os';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  // one file in place of nine hundred
  resolve: { alias: { 'pixi.js': resolve('node_modules/pixi.js/dist/pixi.mjs') } },
  test: {
    include: ['src/**/*.test.ts', 'tools/**/*.test.ts'],
    setupFiles: ['src/engine/host/nodeGlobals.ts', 'tools/play/testSetup.ts'],
    // loading the game anew for each file would take most of the time; the long journey plays the tests of others
    isolate: !!process.env.JOURNEY,
    // by default one core waits for the others: of two, half
    maxWorkers: availableParallelism(),
    // a spy ends with its test, so that tests pass in any order
    restoreMocks: true,
    // for what hangs alone: machines may be small, or busy
    testTimeout: 300_000,
    hookTimeout: 300_000,
    tags: [{ name: 'long', timeout: 600_000 }],
    silent: 'passed-only',
    // a node that is not the expected one would fill the screen with its inner parts
    diff: { truncateThreshold: 60 },
  },
});
