import { beforeEach, expect, it } from 'vitest';
import type { HeadlessHost } from '../host/headless.ts';
import { frames, openGame } from '../input/testTouches.ts';
import { app } from '../scene/app.ts';
import { clone, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { layoutNow } from './DeferredLayout.ts';
import { column, grid, Layout, row } from './Layout.ts';
import { fillParent, Widget } from './Widget.ts';

beforeEach(openGame);

const box = (name: string, w: number, h = w, z = 0) => node(name, { w, h, z });
const places = (list: Node, axis: 'x' | 'y' = 'x') => list.children.map((child) => Math.round(child[axis]));

it('places a row by key, then by order, and flows again when children change', () => {
  const list = row('row', { gap: 10, padding: 5, h: 50 }, [box('a', 10), box('b', 20), box('c', 30, 30, -1)]);
  const [a, b, c] = list.children;
  app.scene.addChild(list);
  expect(places(list)).toEqual([0, 0, 0]); // at the end of the frame
  frames();
  expect([list.width, ...places(list)]).toEqual([90, 5, 30, -25]);
  const changes: [() => void, number[]][] = [
    [() => void (b.active = false), [20, 30, -10]],
    [() => void (a.width = 30), [20, 30, -20]],
    [() => void (c.zIndex = 1), [-20, 30, 20]],
    [() => void (list.get(Layout).gap = 0), [-15, 30, 15]],
    [() => c.destroy(), [0, 30]],
    [() => void (a.x = 7), [7, 30]], // what code places later stays
  ];
  for (const [change, expected] of changes) {
    change();
    frames();
    expect(places(list)).toEqual(expected);
  }
});

it('lets columns in columns grow from the inside out, at once when asked', () => {
  const inner = column('inner', { gap: 5, w: 100 }, [box('a', 20), box('b', 20)]);
  const outer = column('outer', { w: 100, anchor: [0.5, 1] }, [inner, box('foot', 10)]);
  app.scene.addChild(outer);
  layoutNow(outer);
  expect([outer.height, ...places(outer, 'y')]).toEqual([55, -22, -50]);
  inner.addChild(box('c', 20));
  frames();
  expect([outer.height, ...places(outer, 'y')]).toEqual([80, -35, -75]);
});

it('fills a grid from the upper left, in as many columns as told or as fit', () => {
  const made = grid(
    'grid',
    { w: 115, gap: 10, rowGap: 6, padding: { top: 4 }, anchor: [0, 1] },
    [1, 2, 3, 4].map((i) => box(`${i}`, 30)),
  );
  app.scene.addChild(made);
  frames();
  expect([made.height, ...places(made), ...places(made, 'y')]).toEqual([70, 15, 55, 95, 15, -19, -19, -19, -55]);
  made.get(Layout).columns = 2;
  frames();
  expect([made.width, ...places(made)]).toEqual([70, 15, 55, 15, 55]);
});

it('works in a clone on the clone', () => {
  const list = row('row', { gap: 10 }, [box('a', 10), box('b', 10)]);
  const copy = app.scene.addChild(clone(list));
  frames();
  expect(places(copy)).toEqual([-10, 10]);
  expect(places(list)).toEqual([0, 0]);
});

it('keeps margins to the parent when something changes, and leaves alone what code places later', () => {
  const corner = node('corner', {
    w: 50,
    h: 50,
    scale: [-2, 1],
    anchor: 0,
    use: [new Widget({ right: 10, top: -20 })],
  });
  const whole = node('whole', { use: [new Widget({ left: 0, right: 0, top: 100, bottom: 0 })] }, [corner]);
  app.screen.addChild(whole);
  frames();
  expect(whole.width).toBe(750);
  expect(whole.height).toBe(1234);
  expect(whole.y).toBe(-50);
  expect(corner.worldBox()).toMatchObject({ x: 640, y: 1204, width: 100 });
  corner.x = 3;
  frames();
  expect(corner.x).toBe(3);
  corner.get(Widget).right = 0;
  frames();
  expect(corner.worldBox().x).toBe(650);
  (app.host as HeadlessHost).resize(750, 1600);
  frames();
  expect(corner.worldBox()).toMatchObject({ x: 650, y: 1470 });
});

it('keeps buttons clear of what the phone covers; backdrops go on there', () => {
  const hung = (name: string, margins: object, children: Node[] = []) =>
    node(name, { w: 100, h: 100, use: [new Widget(margins)] }, children);
  const inner = hung('inner', { top: 10 });
  const screen = node('screen', { use: [fillParent()] }, [
    hung('bar', { top: 0 }, [inner]),
    hung('row', { bottom: 20 }),
    hung('list', { top: 200, bottom: 0 }),
  ]);
  app.screen.addChild(screen);
  app.host.safeInsets = () => ({ top: 44, bottom: 34 });
  (app.host as HeadlessHost).resize(375, 667);
  frames();
  const edges = [screen, ...screen.children, inner].map((one) => {
    const { y, height } = one.worldBox();
    return [1334 - y - height, y];
  });
  expect(edges).toEqual([
    [0, 0],
    [88, 1146],
    [1146, 88],
    [288, 0],
    [98, 1136],
  ]);
});
