import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';
import { scripts } from '../package.json';

const run = (...words: string[]) => spawnSync(process.execPath, ['tools/run.js', ...words], { encoding: 'utf8' });

test('every command explains itself instead of running', () => {
  for (const name of Object.keys(scripts)) {
    const { status, stdout } = run(name, '--help');
    expect(status, name).toBe(0);
    expect(stdout.split(/[ \n]/, 1)).toEqual(['npm']);
  }
});

test.each([
  ['start', '--port', 'abc'],
  ['start', '--save', 'shots/nothing.json'],
  ['economy', 'abc'],
  ['economy', '10', '4', '1'],
  ['serve', 'dist/nothing'],
  ['serve', 'README.md'],
  ['build', '--host', 'xx'],
  ['bench', '--fast'],
  ['play', '--steps'],
  ['fly'],
])('%s %s is refused in one line', (...words) => {
  const { status, stdout, stderr } = run(...words);
  expect(status).toBe(1);
  expect(stdout).toBe('');
  expect(stderr.trim().split('\n')).toHaveLength(1);
});
