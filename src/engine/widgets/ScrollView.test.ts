import { beforeEach, describe, expect, it } from 'vitest';
import { input } from '../input/Input.ts';
import type { TouchEvent } from '../input/TouchEvent.ts';
import { down, drag, frames, move, openGame, tap, up } from '../input/testTouches.ts';
import { app } from '../scene/app.ts';
import { node } from '../scene/build.ts';
import { button } from './Button.ts';
import { PageView, pageView } from './PageView.ts';
import { ScrollView, scrollView } from './ScrollView.ts';

let clicks: string[] = [];
const rows = (count: number) =>
  Array.from({ length: count }, (_, i) =>
    button(`row${i}`, { w: 400, h: 100, click: (e) => clicks.push(e.target.name) }),
  );
/** Shows y 100 to 500; twenty rows, so the content may stand at 500 to 2100. */
function list(count = 20, options = {}) {
  const made = app.scene.addChild(scrollView('list', { x: 300, y: 300, w: 400, h: 400, ...options }, rows(count)));
  frames();
  const view = made.get(ScrollView);
  const top = () => Math.round(view.content.y - 200);
  return { made, view, top };
}
const settle = () => frames(120);

beforeEach(async () => {
  clicks = [];
  await openGame();
});

describe('a list', () => {
  it('begins at its top, lets its buttons click, and takes the finger over after a small travel', () => {
    const { view, top } = list();
    expect(top()).toBe(0);
    expect(view.content.height).toBe(2000);
    const heard: string[] = [];
    view.content.children[2].on('touch-cancel', (e: TouchEvent) => heard.push(`cancel ${e.takenOver}`));
    tap(300, 450);
    down(300, 250);
    move(300, 260);
    up(300, 260);
    drag({ x: 300, y: 250 }, { x: 300, y: 350 }, { hold: true });
    expect(clicks).toEqual(['row0', 'row2']);
    expect(heard).toEqual(['cancel true']);
    expect(top()).toBe(80);
    frames(4); // held still for a moment, it is no flick
    up(300, 350);
    settle();
    expect(top()).toBe(80);
  });

  it('glides on after a flick, comes back from beyond its edges, and a touch while it runs presses nothing', () => {
    const { view, top } = list();
    drag({ x: 300, y: 150 }, { x: 300, y: 350 }, { steps: 5 });
    const released = top();
    frames(5);
    expect(top()).toBeGreaterThan(released + 50);
    tap(300, 300);
    const stopped = top();
    settle();
    expect(clicks).toEqual([]);
    expect(top()).toBe(stopped);
    view.scrollToTop();
    drag({ x: 300, y: 450 }, { x: 300, y: 150 }, { hold: true });
    expect(top()).toBeLessThan(-50);
    expect(top()).toBeGreaterThan(-200);
    up(300, 150);
    settle();
    expect(top()).toBe(0);
    expect(view.moving).toBe(false);
  });

  it('follows each of several quick drags from one place, whatever row lies there by then', () => {
    const { top } = list();
    for (const moved of [80, 160, 240]) {
      drag({ x: 300, y: 250 }, { x: 300, y: 350 }, { hold: true });
      frames(9);
      up(300, 350);
      expect(top()).toBe(moved);
    }
  });

  it('presses what a finger meets while code moves the content', () => {
    const { view } = list();
    view.scrollToBottom(0.5);
    frames(5);
    expect(view.moving).toBe(true);
    tap(300, 300);
    expect(clicks).toHaveLength(1);
  });

  it('tells "scrolling" whoever moves the content', () => {
    const { made, view } = list();
    let told = 0;
    made.on('scrolling', () => told++);
    const movers: [() => void, number][] = [
      [() => void (view.content.y += 5), 1],
      [() => view.scrollToBottom(), 1],
      [() => view.scrollToTop(0.5), 30],
      [() => input.wheel({ id: 0, x: 300, y: 1000 }, 100), 1],
      [() => {}, 0],
    ];
    for (const [start, expected] of movers) {
      told = 0;
      start();
      settle();
      expect(Math.abs(told - expected)).toBeLessThan(2);
      if (expected < 2) expect(told).toBe(expected);
    }
  });

  it('scrolls to a row, keeps its place while rows come, and its limits when they go', () => {
    const { made, view, top } = list();
    view.scrollToChild(view.content.children[10], 0.5);
    settle();
    expect(top()).toBe(850);
    view.scrollToTop();
    made.scale = 0; // a popup that begins to open
    view.scrollToChild(view.content.children[10]);
    made.scale = 1;
    expect(top()).toBe(850);
    view.content.addChild(rows(1)[0]);
    frames();
    expect(top()).toBe(850);
    for (const row of view.content.children.slice(6)) row.destroy();
    frames();
    expect(top()).toBe(200);
    for (const row of view.content.children.slice(1)) row.active = false;
    frames();
    expect(top()).toBe(0);
  });

  it('runs sideways, from one end to the other, and keeps its place while it grows', () => {
    const { view } = list(20, { horizontal: true });
    const place = () => view.content.x;
    const places = [place()];
    view.scrollToRight();
    places.push(place());
    view.content.addChild(rows(1)[0]);
    frames();
    places.push(place());
    view.scrollToLeft();
    expect([...places, place()]).toEqual([-200, -7800, -7800, -200]);
  });

  it('does not drag what fits, and not while it is off', () => {
    const { view, top } = list(3);
    drag({ x: 300, y: 420 }, { x: 300, y: 480 });
    expect(top()).toBe(0);
    expect(clicks).toEqual(['row0']);
    view.content.addChild(rows(1)[0]);
    view.content.addChild(rows(1)[0]);
    frames();
    view.enabled = false;
    drag({ x: 300, y: 420 }, { x: 300, y: 480 });
    expect(top()).toBe(0);
    expect(clicks).toEqual(['row0', 'row0']);
    view.enabled = true;
    drag({ x: 300, y: 300 }, { x: 300, y: 600 }, { hold: true });
    view.enabled = false; // not left hanging
    settle();
    expect(top()).toBe(100);
  });

  it('goes on when the touched row is gone, and can leave the touch to its rows', () => {
    const { view, top } = list();
    down(300, 250);
    view.content.children[2].destroy();
    move(300, 270);
    move(300, 300);
    expect(top()).toBe(30);
    up(300, 300);
    view.takesTouches = false;
    view.scrollToTop();
    drag({ x: 300, y: 420 }, { x: 300, y: 450 });
    expect(clicks).toEqual(['row0']);
    expect(top()).toBeGreaterThan(0);
  });
});

describe('pages', () => {
  function book() {
    const pages = [0, 1, 2].map((i) =>
      node(`page${i}`, {}, [button('b', { w: 200, h: 200, click: () => clicks.push(`${i}`) })]),
    );
    const made = app.scene.addChild(pageView('book', { x: 300, y: 300, w: 400, h: 400 }, pages));
    const told: string[] = [];
    for (const name of ['scroll-began', 'page-turning', 'scroll-ended']) made.on(name, () => told.push(name));
    frames();
    return { view: made.get(PageView), told };
  }

  it('snap after a flick, a long or a short pull, one at a time', () => {
    const { view, told } = book();
    const pulls: [number, number, number][] = [
      [-80, 5, 1],
      [-390, 2, 2],
      [-100, 3, 2],
      [150, 100, 2],
      [250, 100, 1],
      [20, 2, 0],
    ];
    for (const [way, steps, page] of pulls) {
      drag({ x: 300, y: 300 }, { x: 300 + way, y: 300 }, { steps });
      settle();
      expect(view.index, `pulled by ${way}`).toBe(page);
      expect(view.pages[page].worldBox().x).toBe(100);
    }
    expect(told.slice(0, 3)).toEqual(['scroll-began', 'page-turning', 'scroll-ended']);
    tap(300, 300);
    expect(clicks).toEqual(['0']);
  });

  it('quick flicks lead on, each from the page that the last one aimed at', () => {
    const { view } = book();
    for (let flick = 0; flick < 2; flick++) drag({ x: 300, y: 300 }, { x: 220, y: 300 }, { steps: 5 });
    settle();
    expect(view.index).toBe(2);
  });

  it('a tap during a turn holds it up, but does not end it, even if another screen comes meanwhile', () => {
    const { view } = book();
    const left = () => view.pages[1].worldBox().x;
    view.turnTo(1);
    frames(2);
    tap(300, 300);
    settle();
    expect(left()).toBe(100);
    view.turnTo(2);
    frames(2);
    down(300, 300);
    view.node.active = false;
    up(300, 300);
    view.node.active = true;
    settle();
    expect(left()).toBe(-300);
  });

  it('turn by code within their range, also while switched off; those out of sight are drawn only on the way', () => {
    const { view, told } = book();
    const drawn = () => view.pages.map((page) => page.drawn);
    expect(drawn()).toEqual([true, false, false]);
    view.turnTo(7);
    expect(view.index).toBe(2);
    view.enabled = false;
    frames();
    expect(drawn()).toEqual([true, true, true]);
    settle();
    expect(view.content.x).toBe(-1000);
    expect(told).toEqual(['page-turning', 'scroll-ended']);
    expect(drawn()).toEqual([false, false, true]);
    tap(300, 300);
    expect(clicks).toEqual(['2']);
    view.turnTo(-1, 0);
    expect(view.index).toBe(0);
    expect(view.content.x).toBe(-200);
    view.enabled = true;
    input.wheel({ id: 0, x: 300, y: 1000 }, 100);
    expect(view.index).toBe(1);
  });

  it('with a list inside: each takes the drags of its direction', () => {
    const inner = scrollView('inner', { w: 400, h: 400 }, rows(20));
    const made = app.scene.addChild(pageView('book', { x: 300, y: 300, w: 400, h: 400 }, [inner, node('other')]));
    frames();
    const view = inner.get(ScrollView);
    drag({ x: 300, y: 300 }, { x: 280, y: 400 });
    settle();
    expect(made.get(PageView).index).toBe(0);
    expect(view.content.y).toBeGreaterThan(250);
    const { y } = view.content;
    drag({ x: 300, y: 300 }, { x: 100, y: 320 });
    settle();
    expect(made.get(PageView).index).toBe(1);
    expect(view.content.y).toBe(y);
  });
});
