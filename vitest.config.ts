import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  // one file in place of nine hundred: every test file loads it anew
  resolve: { alias: { 'pixi.js': resolve('node_modules/pixi.js/dist/pixi.mjs') } },
  test: {
    include: ['src/**/*.test.ts', 'tools/**/*.test.ts'],
    setupFiles: ['src/engine/host/nodeGlobals.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    silent: 'passed-only',
  },
});
