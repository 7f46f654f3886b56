import { beforeEach, expect, test, vi } from 'vitest';
import {
  app,
  Component,
  handler,
  input,
  type Node,
  type NodeOptions,
  node,
  ScrollView,
  scrollView,
  tween,
} from '#engine';
import { down, drag as dragTo, frames, move, openGame, tap, up } from '#engine/input/testTouches';
import { PolygonCollider } from '#engine/physics';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { click } from './click.ts';
import { DragDropCtrl, type DragDropOptions } from './DragDropCtrl.ts';
import { drag } from './drag.ts';
import { drag_line } from './drag_line.ts';
import { EmptyTouchNode } from './EmptyTouchNode.ts';
import { MapMoveContainerCtrl } from './MapMoveContainerCtrl.ts';
import { NodeMoveCtrl } from './NodeMoveCtrl.ts';
import type { RelayedTouch } from './relay.ts';

/** In the world: x from the left, y from below. */
const placed = (name: string, options: NodeOptions) => app.scene.addChild(node(name, { w: 100, h: 100, ...options }));
const at = ({ x, y }: Node) => [Math.round(x), Math.round(y)];

beforeEach(async () => {
  await openGame();
});

test('a dragged piece follows the finger in front of the others, and returns when it is released', () => {
  const heard: string[] = [];
  class Level extends Component {
    touched(event: RelayedTouch, data: 'cup'): void {
      heard.push(`${data} ${event.type}${event.isclick ? ' click' : ''}`);
    }
  }
  const level = app.scene.add(new Level());
  const own = new drag().set({
    isback: true,
    onclick: true,
    clickEvents: [handler(level, 'touched', 'cup')],
  });
  const piece = placed('cup', { x: 200, y: 200, use: [own] });
  const under = vi.fn();
  app.scene.on('touch-start', under);

  tap(200, 200);
  expect(heard.splice(0)).toEqual(['cup touch-start', 'cup touch-end click']);
  expect(own.clicknum).toBe(1);
  expect(own.moveDistance()).toBe(0);
  dragTo({ x: 200, y: 200 }, { x: 200, y: 300 }, { steps: 25, hold: true });
  expect(at(piece)).toEqual([200, 296]);
  expect(piece.zIndex).toBe(2);
  expect(under).not.toHaveBeenCalled();
  expect(own.moveAngle()).toBeCloseTo(-Math.PI / 2);
  up(200, 300);
  expect(heard.at(-1)).toBe('cup touch-end');
  expect(piece.zIndex).toBe(0);
  frames(3);
  expect(piece.y).toBeLessThan(296);
  down(600, 1000); // beside it
  frames(10);
  expect(at(piece)).toEqual([200, 200]);
});

test('a press on one piece pauses others that return; drag_line locks an axis; a second finger is ignored', () => {
  const one = new drag();
  const other = new drag_line().set({ yscale: 0, xscale: 2 });
  const [left, right] = [
    placed('left', { x: 100, y: 200, use: [one] }),
    placed('right', { x: 400, y: 200, use: [other] }),
  ];
  left.x = 180;
  one.back();
  frames(2);
  dragTo({ x: 400, y: 200 }, { x: 440, y: 260 }, { steps: 10, hold: true });
  expect(left.x).toBeGreaterThan(110);
  expect(at(right)).toEqual([480, 200]);
  down(480, 200, 1);
  up(480, 200, 1);
  const { x } = left;
  down(x, 200, 1);
  move(x + 60, 200, 1);
  up(x + 60, 200, 1);
  expect(left.x).toBe(x);
  move(450, 260);
  expect(at(right)).toEqual([500, 200]);
  up(450, 260);
  frames(10);
  expect(at(left)).toEqual([100, 200]);
});

test('a piece that is hidden while it returns still reaches its start, whatever is pressed meanwhile', () => {
  const hammer = new drag();
  const tool = placed('hammer', { x: 100, y: 200, use: [hammer] });
  placed('other', { x: 400, y: 200, use: [new drag()] });
  tool.x = 300;
  hammer.back();
  tool.active = false;
  tap(400, 200);
  tool.active = true;
  frames(10);
  expect(at(tool)).toEqual([100, 200]);
});

test('pieces can be dragged after their event, and remove their listeners', () => {
  const own = new drag().set({ eventActivation: true });
  const told = vi.fn();
  const button = new click().set({
    eventActivation: true,
    event: EventController.GAME_ACTIVATE_DRAG_STATE,
    clickEvents: [told],
  });
  const piece = placed('piece', { x: 100, y: 100, use: [own] });
  const plate = placed('plate', { x: 400, y: 100, use: [button] });
  tap(400, 100);
  EventCenter.postEvent(EventController.GAME_ACTIVATE_DRAG_STATE);
  EventCenter.postEvent(EventController.GAME_ACTIVATE_DRAG_STATE);
  tween(plate).to(1, { x: 500 }).start();
  tap(400, 100);
  frames(5);
  expect(told).toHaveBeenCalledTimes(2);
  expect(button.clicknum).toBe(1);
  expect(plate.x).toBe(400);
  piece.destroy();
  expect(EventCenter.hasEvent('canmove')).toBe(false);
});

test('a phone call that comes while a finger rests on a thing is no tap', () => {
  const told = vi.fn();
  placed('letter', { x: 100, y: 100, use: [new click().set({ clickEvents: [({ type }) => told(type)] })] });
  down(100, 100);
  input.cancelAll();
  expect(told.mock.calls).toEqual([['touch-start']]);
  tap(100, 100);
  expect(told).toHaveBeenLastCalledWith('touch-end');
});

test('swipes, taps, counted taps and long touches are recognised', () => {
  const pad = placed('pad', { x: 300, y: 300, w: 400, h: 400 });
  const heard: string[] = [];
  const touch = new EmptyTouchNode(pad, { clickcount: 2, clickduration: 1000, longTouchTime: 500 });
  for (const name of Object.values(EmptyTouchNode.EventType)) touch.on(name, () => heard.push(name));
  touch.start();
  const cases: [() => void, string[]][] = [
    [() => dragTo({ x: 300, y: 200 }, { x: 390, y: 280 }), ['dragycomplete']],
    [() => dragTo({ x: 300, y: 200 }, { x: 220, y: 121 }), ['drag_xcomplete']],
    [() => tap(300, 300), ['click']],
    [() => tap(300, 300), ['clickcount', 'click']],
    [
      () => {
        down(300, 300);
        frames(20);
        up(300, 300);
      },
      [],
    ],
  ];
  for (const [act, gestures] of cases) {
    act();
    expect(heard.splice(0)).toEqual([...gestures, 'touch_end']);
  }
  touch.stop();
  tap(300, 300);
  expect(heard).toEqual([]);
});

test('a piece with an outline follows the finger and glides back', () => {
  const piece = placed('piece', { x: 200, y: 200 });
  const outline = [{ x: -50, y: -50 }, { x: 50, y: -50 }, { x: 0, y: 50 }]; // biome-ignore format: one line
  piece.add(new PolygonCollider().set({ points: outline }));
  const heard: string[] = [];
  const mover = new NodeMoveCtrl(piece).start();
  for (const name of Object.values(NodeMoveCtrl.EventType)) mover.on(name, () => heard.push(name));
  mover.on(NodeMoveCtrl.EventType.TOUCH_END, (own: NodeMoveCtrl) => own.resetPosition());
  tap(160, 240); // beside the outline
  expect(heard.splice(0)).toEqual(['touch_end']);
  dragTo({ x: 200, y: 200 }, { x: 300, y: 250 }, { steps: 1, hold: true });
  expect(at(piece)).toEqual([300, 250]);
  up(300, 250);
  expect(heard).toEqual(['touch_start', 'touch_move', 'mode_right', 'touch_end']);
  frames(20);
  expect(at(piece)).toEqual([200, 200]);
});

function shop(options: DragDropOptions = {}, accepts = false) {
  const target = placed('target', { x: 0, y: 0, w: 750, h: 1334, anchor: 0, scale: 0.5 });
  const piece = target.addChild(node('piece', { x: 400, y: 400, w: 100, h: 100 }));
  const owner = { target, node: target, accepts, asked: 0, dropTarget: () => owner.asked++ >= 0 && owner.accepts };
  const controller = new DragDropCtrl(piece, owner, options);
  controller.initLocalPosition();
  return { target, piece, owner, controller: controller.start() };
}

test('a refused piece goes back, an accepted one stays and counts', () => {
  const { piece, owner, controller } = shop();
  const clicks = vi.fn();
  piece.on('click', clicks);
  tap(200, 200);
  expect(clicks).toHaveBeenCalledTimes(1);
  expect(owner.asked).toBe(1);
  dragTo({ x: 200, y: 200 }, { x: 250, y: 300 });
  expect(at(piece)).toEqual([500, 600]);
  frames(6);
  dragTo({ x: piece.x / 2, y: piece.y / 2 }, { x: piece.x / 2 + 50, y: piece.y / 2 }, { hold: true }); // caught again
  const { x } = piece;
  frames(20);
  expect(piece.x).toBe(x);
  owner.accepts = true;
  up(x / 2, piece.y / 2);
  frames(20);
  expect(piece.x).toBe(x);
  expect(controller.checkComplete()).toBe(true);
  expect(clicks).toHaveBeenCalledTimes(1);
});

test('if several drops are allowed, a copy is dragged, which disappears after its return', () => {
  const { target, piece, controller } = shop({ count: 2, movehidenode: true });
  dragTo({ x: 200, y: 200 }, { x: 300, y: 200 });
  expect(at(piece)).toEqual([400, 400]);
  expect(piece.opacity).toBe(0);
  expect(at(controller.cnode!)).toEqual([600, 400]);
  frames(20);
  expect(piece.opacity).toBe(255);
  expect(controller.cnode).toBeNull();
  expect(target.children).toHaveLength(1);
});

test('a piece in the hand is not dropped when a popup takes the finger away', () => {
  const dropped: number[][] = [];
  const own = new drag().set({ isback: true });
  const piece = placed('potato', { x: 200, y: 200, use: [own] });
  own.clickEvents = [({ type }) => type === 'touch-cancel' && dropped.push(at(piece))];
  dragTo({ x: 200, y: 200 }, { x: 200, y: 300 }, { hold: true });
  input.cancelAll();
  expect(dropped).toEqual([[200, 200]]);
});

test.each([
  ['drag', () => placed('cup', { x: 200, y: 200, use: [new drag()] })],
  ['DragDropCtrl', () => shop().piece],
  ['NodeMoveCtrl', () => new NodeMoveCtrl(placed('cup', { x: 200, y: 200 })).start().node],
])('a piece with a %s stays in the hand while a palm touches the screen', (_, make) => {
  const piece = make();
  const { y } = piece.toWorld();
  down(200, 200);
  frames(90);
  tap(600, 900, 1);
  move(200, 260);
  expect(piece.toWorld().y).toBe(y + 60);
});

test('a piece that was hidden while it was held can be dragged again', () => {
  const { piece } = shop();
  dragTo({ x: 200, y: 200 }, { x: 250, y: 200 }, { hold: true });
  piece.active = false;
  up(250, 200);
  piece.active = true;
  down(250, 200, 1); // some phones never use a finger's number twice
  move(300, 200, 1);
  expect(at(piece)).toEqual([600, 400]);
});

test('a piece on its way back arrives even if the one that is held meanwhile is hidden', () => {
  const own = new drag();
  const left = placed('left', { x: 100, y: 200, use: [own] });
  const right = placed('right', { x: 400, y: 200, use: [new drag()] });
  left.x = 180;
  own.back();
  frames(2);
  down(400, 200);
  right.active = false;
  frames(10);
  expect(at(left)).toEqual([100, 200]);
});

test('a list does not scroll while a piece in it is dragged, and scrolls again even if the piece has vanished', () => {
  const rows = Array.from({ length: 20 }, () => node('row', { w: 300, h: 100 }));
  const list = app.scene.addChild(scrollView('list', { x: 300, y: 600, w: 300, h: 600 }, rows));
  frames();
  const owner = { dropTarget: () => false };
  new DragDropCtrl(rows[0], owner).start();
  const { x, y } = rows[0].toWorld();
  const { content } = list.get(ScrollView);
  const before = content.y;
  dragTo({ x, y }, { x, y: y - 200 }, { hold: true });
  expect(content.y).toBe(before);
  rows[0].active = false;
  up(x, y - 200);
  expect(list.get(ScrollView).enabled).toBe(true);
});

test('a map always covers its view, also when that grows', () => {
  const view = placed('view', { x: 375, y: 667, w: 750, h: 1334 });
  const map = view.addChild(node('map', { w: 1500, h: 1334 }));
  const mover = new MapMoveContainerCtrl(map, { canscale: true, maxScale: 3 }).start();
  dragTo({ x: 500, y: 600 }, { x: 300, y: 700 });
  expect(at(map)).toEqual([-200, 0]);
  expect(mover.setResictPos(-1000, 50)).toEqual({ x: -175, y: 0 });
  view.width = 1000;
  app.events.emit('resize');
  frames(2);
  expect(at(map)).toEqual([-250, 0]);
  view.width = 750;
  down(300, 600, 0);
  down(400, 600, 1);
  for (let i = 0; i < 40; i++) move(400 + i * 5, 600, 1);
  expect(map.scale).toBeGreaterThan(1.1);
  up(300, 600, 0);
  up(600, 600, 1);
  for (let i = 0; i < 60; i++) map.dispatch({ type: 'wheel', amount: 100, stop() {} } as never);
  expect(map.scale).toBe(2);
  map.dispatch({ type: 'wheel', amount: -100, stop() {} } as never);
  expect(map.scale).toBeCloseTo(1.95);
});
