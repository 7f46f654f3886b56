import { beforeEach, expect, it } from 'vitest';
import { down, drag, frames, move, openGame, tap, up } from '../input/testTouches.ts';
import { app } from '../scene/app.ts';
import { clone, handler, type NodeOptions, node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';
import { Button, button } from './Button.ts';

class View extends Component {
  clicks: string[] = [];
  press(event: { target: { name: string } }, data: 'buy' | 'guide'): void {
    this.clicks.push(`${event.target.name} ${data}`);
  }
}
const place = { x: 100, y: 100, w: 100, h: 100 };

beforeEach(openGame);

it('clicks on a release inside, also at the edge that gave way, and tells nodes above nothing', () => {
  const heard: string[] = [];
  const inner = button('inner', { w: 50, h: 50, click: () => heard.push('inner') });
  const outer = button('outer', { ...place, click: () => heard.push('outer') }, [inner]);
  outer.on('click', () => heard.push('event'));
  app.scene.addChild(outer);
  tap(100, 100);
  tap(148, 100);
  drag({ x: 140, y: 100 }, { x: 200, y: 100 });
  down(60, 100, 0);
  down(62, 100, 1);
  up(60, 100, 0);
  up(62, 100, 1);
  expect(heard).toEqual(['inner', 'outer', 'event', 'outer', 'event', 'outer', 'event']);
});

it('is also meant a little beside a small button, unless something else lies there', () => {
  const heard: string[] = [];
  const ear = (name: string, options: NodeOptions, children: Node[] = []) => {
    const made = node(name, options, children);
    made.on('touch-end', () => heard.push(name));
    return made;
  };
  const small = (name: string, x: number) =>
    button(name, { x, y: 100, w: 60, h: 60, touchReach: 14, click: () => heard.push(name) });
  const piece = ear('piece', { x: 100, y: 160, w: 40, h: 40 });
  app.scene.addChild(ear('ground', { w: 800, h: 800 }, [piece, small('a', 100), small('b', 175)]));
  tap(100, 60);
  tap(100, 50);
  tap(100, 142);
  tap(128, 100);
  // between two neighbours the nearer one is meant
  tap(136, 100);
  tap(139, 100);
  expect(heard).toEqual(['a', 'ground', 'piece', 'ground', 'a', 'a', 'b']);
});

it('gives way at once, comes back in a tenth of a second, and keeps what others make of its scale', () => {
  let clicked = 0;
  const click = () => (clicked = made.scaleX);
  const made = app.scene.addChild(button('b', { ...place, scale: [2, -1], click }));
  down(100, 100);
  expect([made.scaleX, made.scaleY]).toEqual([1.88, -0.94]);
  app.pause('ad');
  up(100, 100);
  expect(clicked).toBe(2);
  expect(made.scaleX).toBe(1.88);
  frames(3);
  expect(made.scaleX).toBeCloseTo(1.94);
  frames(4);
  expect([made.scaleX, made.scaleY]).toEqual([2, -1]);
  down(100, 100);
  made.scale = 0.5;
  frames();
  expect(made.scale).toBe(0.47);
  up(100, 100);
  frames(10);
  expect(made.scale).toBe(0.5);
  made.scale = 1;
  down(100, 100);
  made.active = false;
  expect(made.scale).toBe(1);
});

it('swallows touches while not interactable, and greys its pictures when asked', () => {
  class Picture extends Component {
    grey = false;
  }
  const heard: string[] = [];
  const picture = new Picture();
  app.scene.addChild(button('under', { ...place, click: () => heard.push('under') }));
  const top = app.scene.addChild(
    button('top', { ...place, autoGrey: true, interactable: false, click: () => heard.push('top') }, [
      node('icon', { use: [picture] }),
    ]),
  );
  tap(100, 100);
  expect(heard).toEqual([]);
  expect(picture.grey).toBe(true);
  const part = top.get(Button);
  part.interactable = true;
  tap(100, 100);
  expect(heard).toEqual(['top']);
  expect(picture.grey).toBe(false);
  part.enabled = false;
  frames(24); // a quick tap would be meant for the upper one
  tap(100, 100);
  expect(heard).toEqual(['top', 'under']);
});

it("takes handlers at run time; a clone's button calls the clone's view", () => {
  const view = new View();
  const made = node('view', { use: [view] }, [button('b', { ...place, click: handler(view, 'press', 'buy') })]);
  const copy = clone(made);
  app.scene.addChild(made);
  const part = made.getBelow(Button);
  part.click.push(handler(view, 'press', 'guide'));
  tap(100, 100);
  part.click.pop();
  tap(100, 100);
  app.scene.addChild(copy);
  frames(24);
  tap(100, 100);
  expect(view.clicks).toEqual(['b buy', 'b guide', 'b buy']);
  expect(copy.get(View).clicks).toEqual(['b buy']);
});

it('tells no click when the finger was taken or the node hidden meanwhile', () => {
  let clicks = 0;
  const made = app.scene.addChild(button('b', { ...place, click: () => clicks++ }));
  down(100, 100);
  made.active = false;
  made.active = true;
  move(101, 100);
  up(101, 100);
  expect(clicks).toBe(0);
});
