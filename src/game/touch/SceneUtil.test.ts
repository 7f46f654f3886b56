import { beforeEach, expect, test } from 'vitest';
import { app, Label, node } from '#engine';
import { frames, openGame } from '#engine/input/testTouches';
import { SceneUtil } from './SceneUtil.ts';

beforeEach(async () => {
  await openGame();
});
const box = (x: number, w = 100, angle = 0) => app.scene.addChild(node('box', { x, w, h: 100, angle }));

test('boxes overlap by more than a share of the smaller one', () => {
  const room = box(0, 200);
  const cases: [ReturnType<typeof box>, number, boolean][] = [
    [box(150), 0, false], // shares an edge
    [box(149), 0, true],
    [box(110), 0.6, false],
    [box(85), 0.6, true],
    [box(20), 0.99, true],
    [box(20), 1, false],
    [box(165, 100, 45), 0, true], // the upright box round a turned one
  ];
  for (const [i, [other, ratio, meets]] of cases.entries())
    expect(SceneUtil.checkWorldBox(room, other, ratio), `case ${i}`).toBe(meets);
  expect(SceneUtil.checkWorldBox(room, null)).toBe(false);
  expect(SceneUtil.getPolygon(node('n', { w: 100, h: 50 }))).toEqual([
    { x: -50, y: 25 },
    { x: 50, y: 25 },
    { x: 50, y: -25 },
    { x: -50, y: -25 },
  ]);
});

test('helpers for angles, random numbers, lines and polygons', () => {
  const { PI } = Math;
  const angles = [[1, 0, 0], [0, 1, -PI / 2], [0, -1, PI / 2], [-1, 0, PI]]; // biome-ignore format: one line
  for (const [x, y, angle] of angles) expect(SceneUtil.AngleBetween({ x, y })).toBe(angle);
  expect(SceneUtil.getTargetAngel({ x: -1, y: -0 })).toBe(180);
  expect(SceneUtil.clamp(10, 0, 15)).toBe(10);
  const drawn = new Set(Array.from({ length: 100 }, () => SceneUtil.Random(1, 3)));
  expect([...drawn].sort()).toEqual([1, 2, 3]);

  const [a, b, c, d] = [[0, 0], [1, 0], [1, 1], [0, 1]].map(([x, y]) => ({ x, y })); // biome-ignore format: one line
  const inside = [[0.5, 1], [1, 0.5], [0.5, 0], [0, 0.5], [0.5, 0.5], [2, 0.5]].map(([x, y]) => SceneUtil.isInPolygon({ x, y }, [a, b, c, d])); // biome-ignore format: one line
  expect(inside).toEqual([true, true, false, false, true, false]);
  expect([
    SceneUtil.lineIntersect(a, c, b, d),
    SceneUtil.lineIntersect(a, b, b, c),
    SceneUtil.lineIntersect(a, b, d, c),
  ]).toEqual([true, false, false]);
  expect(SceneUtil.splitPolygonByTriangle([a, b, c, d])).toEqual([0, 1, 2, 0, 2, 3]);
  expect(SceneUtil.splitPolygonByTriangle([d, c, b, a])).toEqual([]); // clockwise: it ends, too
});

test('binds fields to children by name', () => {
  const heroNode = node('heroNode');
  const nameLbl = node('nameLbl', { use: [new Label()] });
  const otherNode = node('otherNode');
  const fields = { heroNode: null, nameLbl: null };
  SceneUtil.assignmentProp(fields, node('item', {}, [heroNode, nameLbl, otherNode]));
  expect(fields).toEqual({ heroNode, nameLbl: nameLbl.tryGet(Label) });
});

test('nodes are back in place after overlapping effects', () => {
  const shaken = box(50);
  shaken.y = 30;
  SceneUtil.shake2(shaken, 3);
  new SceneUtil().swing(shaken);
  SceneUtil.breathing(box(0), 0.1);
  const pulsed = box(0);
  SceneUtil.shakeScale(pulsed, 2, 0.1);
  frames(5);
  SceneUtil.shakeScale(pulsed, 2, 0.1); // in the middle of the first
  frames(60);
  expect(shaken.x).toBeCloseTo(50);
  expect(shaken.y).toBeCloseTo(30);
  expect(shaken.angle).toBe(0);
  expect(pulsed.scale).toBe(1);
});
