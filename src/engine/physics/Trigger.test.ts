import { beforeEach, expect, test } from 'vitest';
import { emptyScene, frames } from '../motion/stage.fixture.ts';
import { app } from '../scene/app.ts';
import { type NodeOptions, node } from '../scene/build.ts';
import './physics.ts';
import { Trigger, type TriggerShape } from './Trigger.ts';

let heard: string[] = [];
function thing(name: string, options: NodeOptions, fields: Partial<Trigger>) {
  const touch = new Trigger().set({ group: name, ...fields });
  const made = app.scene.addChild(node(name, { ...options, use: [touch] }));
  made.on('collision-enter', (other: Trigger, own: Trigger) => heard.push(`${own.node.name}<${other.node.name}`));
  return made;
}
const heardNow = () => heard.splice(0);

beforeEach(() => {
  emptyScene();
  heard = [];
});

test('outlines meet as they look', () => {
  const square = { w: 20, h: 20 };
  const cases: [string, TriggerShape, NodeOptions, TriggerShape, NodeOptions, boolean][] = [
    ['circles', { radius: 10 }, {}, { radius: 10 }, { x: 19 }, true],
    ['circles that only touch', { radius: 10 }, {}, { radius: 10 }, { x: 20 }, false],
    ['circle past a corner', square, {}, { radius: 10 }, { x: 18, y: 18 }, false],
    ['circle at a side', square, {}, { radius: 10 }, { x: 18 }, true],
    ['boxes side by side', square, {}, square, { x: 20 }, false],
    ['a turned box reaches further', square, {}, square, { x: 23, angle: 45 }, true],
    ['corner of a turned box', square, {}, square, { x: 18, y: 18, angle: 45 }, false],
    ['scaled and moved', { radius: 10, x: 10 }, { scale: 2 }, { radius: 5 }, { x: 42 }, true],
  ];
  for (const [what, shape, at, otherShape, otherAt, meets] of cases) {
    const one = thing('a', at, { shape, detects: ['b'] });
    const other = thing('b', otherAt, { shape: otherShape });
    frames(1 / 60);
    expect(heardNow().length > 0, what).toBe(meets);
    one.destroy();
    other.destroy();
  }
});

test('tells each entry once, on both sides, and afresh after parking or switching off', () => {
  const gate = thing('gate', { w: 100, h: 10 }, { detects: ['drop'] });
  const drop = thing('drop', { y: 50 }, { shape: { radius: 5 }, detects: ['gate'] });
  thing('drop', {}, { group: 'other' });
  frames(0.1);
  expect(heardNow()).toEqual([]);
  drop.y = 5;
  frames(0.1);
  expect(heardNow()).toEqual(['gate<drop', 'drop<gate']);
  drop.x = 5000;
  frames(1 / 60);
  drop.x = 0;
  frames(0.1);
  expect(heardNow()).toHaveLength(2);
  drop.get(Trigger).enabled = false;
  drop.get(Trigger).enabled = true;
  gate.active = false;
  frames(0.1);
  expect(heardNow()).toEqual([]);
  gate.active = true;
  frames(0.1);
  expect(heardNow()).toHaveLength(2);
});

test('a bullet that is taken away by its first hit still makes the second; what a hit adds is tested next time', () => {
  const bullet = thing('bullet', {}, { shape: { radius: 10 }, detects: ['monster'] });
  for (const x of [-8, 8]) thing('monster', { x }, { shape: { radius: 5 } });
  bullet.once('collision-enter', () => {
    bullet.active = false;
    thing('blast', {}, { shape: { radius: 50 }, detects: ['monster'] });
  });
  app.frame(1 / 60);
  expect(heardNow()).toEqual(['bullet<monster', 'monster<bullet', 'bullet<monster', 'monster<bullet']);
  app.frame(1 / 60);
  expect(heardNow().filter((line) => line.startsWith('blast'))).toHaveLength(2);
});
