// A level that is copied from this folder's README has to work.
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { levels } from '#chapters/index';
import type { PictureList } from '#pictures/list';
import { plan } from '#pictures/plan';
import { linesFromNow, playLevel, waitForEnd } from './testing.ts';

/** The guide's level takes the place of this one. */
const NAME = 'guhuazhaocha_gyczc';
const folder = resolve('.cache', `guide-${process.pid}`);
const replaced = levels[NAME];
afterAll(() => {
  levels[NAME] = replaced;
  rmSync(folder, { recursive: true, force: true });
});

test('the level of the guide compiles, is drawn and can be won and lost', async () => {
  const guide = readFileSync(new URL('./README.md', import.meta.url), 'utf8');
  const files = [...guide.matchAll(/^`(\w+\.ts)`:\n\n```ts\n(.*?)```/gms)];
  expect(files.map(([, name]) => name)).toEqual(['level.ts', 'pictures.ts', 'index.ts']);
  mkdirSync(folder, { recursive: true });
  for (const [, name, code] of files) writeFileSync(join(folder, name), code.replaceAll('NAME', NAME));
  const settings = { extends: '../../tsconfig.json', include: ['*.ts', '../../src'] };
  writeFileSync(join(folder, 'tsconfig.json'), JSON.stringify(settings));
  const compiler = resolve('node_modules/typescript/bin/tsc');
  expect(spawnSync(process.execPath, [compiler, '-p', folder], { encoding: 'utf8' }).stdout).toBe('');

  const list: PictureList = (await import(join(folder, 'pictures.ts'))).default;
  expect(plan(NAME, list).faults).toEqual([]);

  levels[NAME] = () => import(join(folder, 'index.ts'));
  for (const [thing, line, end] of [
    ['lid', 'no', 'level_game_fail'],
    ['hat', 'yes', 'level_game_win'],
  ]) {
    const played = await playLevel(NAME, { allowErrors: true });
    const said = linesFromNow(played.level);
    await played.player.tap(thing);
    expect(await waitForEnd(played)).toEqual([end]);
    expect(said).toEqual([line]);
    // its pictures are planned, but not drawn
    expect(played.player.failures.filter((what) => !what.startsWith('no picture'))).toEqual([]);
    played.player.close();
  }
});
