import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { CAST } from '../art/figures/cast.ts';
import { check } from './draw.ts';
import { pictures, type Skeleton, skeleton } from './list.ts';
import { missingNames } from './missingNames.ts';
import { plan } from './plan.ts';

test('every listed picture and figure is drawn: npm run pictures', { tags: 'long' }, async () => {
  expect(await check()).toEqual([]);
});

test('the code names only pictures and animations that exist', () => {
  expect(missingNames()).toEqual([]);
  const folder = mkdtempSync(join(tmpdir(), 'asked-'));
  const lines = ["sprite('a', 'communal2/texture/nothing')", "figure('b', 'communal2/spine/guide', { play: 'fly' })"];
  writeFileSync(join(folder, 'Screen.ts'), lines.join('\n'));
  expect(missingNames(folder)).toHaveLength(2);
});

test('a figure with unknown clips, bones, slots or pictures is refused by name', () => {
  const faulty = (animations: object, options?: object) =>
    plan('shop', pictures({}, { 'spine/xs': skeleton(CAST.xs, animations as Skeleton['animations'], options) })).faults;
  const cases: [object, object | undefined, string][] = [
    [{ go: 'fly' }, undefined, 'there is no clip fly'],
    [{ go: { time: 1, bones: { wing: { x: [0, 1] } } } }, undefined, 'there is no bone wing'],
    [{ go: { time: 1, slots: { nose: { alpha: [0, 1] } } } }, undefined, 'there is no slot nose'],
    [{ go: { time: 1, slots: { eyes: { picture: [0, 'square'] } } } }, undefined, 'there is no picture eyes.square'],
    [{ go: 'idle' }, { slots: { guang: ['lamp'] } }, 'there is no slot lamp'],
    [{ go: 'idle' }, { idle: 'sit' }, 'there is no animation sit'],
  ];
  for (const [animations, options, fault] of cases) {
    const found = faulty(animations, options);
    expect(found).toHaveLength(1);
    expect(found[0]).toContain(`shop/spine/xs: `);
    expect(found[0]).toContain(fault);
  }
});
