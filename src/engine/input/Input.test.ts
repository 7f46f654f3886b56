import { beforeEach, describe, expect, it } from 'vitest';
import type { HeadlessHost } from '../host/headless.ts';
import { ClipPlayer } from '../motion/ClipPlayer.ts';
import { app } from '../scene/app.ts';
import { type NodeOptions, node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';
import { BlockInput } from '../widgets/BlockInput.ts';
import { button } from '../widgets/Button.ts';
import { input } from './Input.ts';
import { type TouchEvent, touchEndOf } from './TouchEvent.ts';
import { down, drag, frames, move, openGame, tap, up } from './testTouches.ts';

class Window extends Component {
  clips = true;
}

let heard: string[] = [];
/** A node that writes down what it hears. World coordinates: the canvas is not in between. */
function ear(name: string, options: NodeOptions, children: Node[] = []): Node {
  const made = node(name, { w: 100, h: 100, ...options }, children);
  for (const type of ['start', 'move', 'end', 'cancel'])
    made.on(`touch-${type}`, (e: TouchEvent) => heard.push(`${name} ${type}${e.takenOver ? ' taken' : ''}`));
  return made;
}
const show = (...nodes: Node[]) => {
  for (const one of nodes) app.scene.addChild(one);
};

beforeEach(async () => {
  heard = [];
  await openGame();
});

describe('which node a finger touches', () => {
  const at = { x: 200, y: 200 };
  const cases: [string, () => Node[], string][] = [
    ['the later sibling', () => [ear('a', at), ear('b', at)], 'b'],
    ['a higher key before a later place', () => [ear('a', { ...at, z: 0.5 }), ear('b', at)], 'a'],
    ['a child before its parent', () => [ear('a', at, [ear('b', { z: -1 })])], 'b'],
    ['through a node that does not listen', () => [ear('a', at), node('b', { ...at, w: 300, h: 300 })], 'a'],
    [
      'an invisible node, not an inactive one',
      () => [ear('a', { ...at, opacity: 0 }), ear('b', { ...at, active: false })],
      'a',
    ],
    [
      'a turned, scaled, off-centre node',
      () => [ear('a', at), ear('b', { x: 260, y: 170, w: 20, h: 50, anchor: 0, angle: 90, scale: 2 })],
      'b',
    ],
    [
      'not what a window cuts away',
      () => [ear('a', at), node('w', { x: 200, y: 300, w: 50, h: 50, use: [new Window()] }, [ear('b', { y: -100 })])],
      'a',
    ],
    [
      'what lies beside a node with recorded motions',
      () => [ear('a', at), node('n', { x: 200, y: 300, use: [new ClipPlayer()] }, [ear('b', { y: -100 })])],
      'b',
    ],
    ['nothing on a flat node', () => [ear('a', at), ear('b', { ...at, scale: [0, 1] })], 'a'],
  ];
  it.each(cases)('%s', (_, build, expected) => {
    show(...build());
    expect(input.nodeAt(at)?.name).toBe(expected);
  });
});

describe('a tap where something else lay a moment ago', () => {
  const at = { x: 300, y: 300, w: 100, h: 100 };
  const aside = { ...at, x: 700 };
  const key = (name: string, options = {}) => {
    const made = button(name, { ...at, ...options });
    made.on('touch-start', () => heard.push(name));
    return made;
  };
  const thing = (name: string, ...children: Node[]) => {
    const made = node(name, at, children);
    made.on('touch-start', () => heard.push(name));
    return made;
  };
  const starts = () => heard.splice(0).join(' ');

  // what lies there, what joins it between the taps or goes, and who hears both taps
  const cases: [string, Node[], (all: Node[]) => void, string][] = [
    ['presses no button that has come', [thing('car')], () => show(key('close')), 'car'],
    ['presses no button that has slid there', [thing('car'), key('buy', aside)], ([, buy]) => (buy.x = 300), 'car'],
    ['presses no button that lay under another', [key('sell'), key('buy')], ([, buy]) => (buy.active = false), 'buy'],
    [
      'touches no scene under a button',
      [thing('hall', key('close', { x: 0, y: 0 }))],
      ([{ children }]) => children[0].destroy(),
      'close',
    ],
    ['hits the next of many things', [thing('bird')], () => show(thing('bee')), 'bird bee'],
    ['ends the next line', [thing('line')], () => show(key('box', { needsAim: false })), 'line box'],
  ];
  it.each(cases)('%s', (_, nodes, change, expected) => {
    show(...nodes);
    tap(300, 300);
    frames(24);
    change(nodes);
    frames(6);
    tap(310, 290);
    expect(starts()).toBe(expected);
  });

  it('touches the scene under a button that has gone once the player can see it, though he goes on quickly', () => {
    const close = key('close', { x: 0, y: 0 });
    show(thing('road', close));
    tap(300, 300);
    close.destroy();
    const swipes = Array.from({ length: 3 }, () => {
      frames(6);
      drag({ x: 300, y: 300 }, { x: 330, y: 300 }, { steps: 18 });
      return starts();
    });
    expect(swipes).toEqual(['close', 'road', 'road']);
  });

  it('presses nothing beside what has come either, when a double tap slips', () => {
    const close = key('close');
    show(key('house', { w: 20 }), key('complain', { x: 320, w: 20 }), close);
    tap(300, 300);
    close.active = false;
    frames(6);
    tap(318, 300);
    expect(starts()).toBe('close');
  });

  it('presses no button that has come while the other thumb tapped elsewhere', () => {
    show(thing('car'), key('wheel', aside));
    tap(300, 300);
    tap(700, 300);
    show(key('close'));
    frames(6);
    tap(300, 300);
    expect(starts()).toBe('car wheel');
  });

  it('counts on a neighbour, once the player has seen the new thing, and when he taps on all the same', () => {
    const one = key('1');
    const two = key('2', { x: 360, w: 20 });
    show(one, two);
    tap(340, 300);
    tap(360, 300);
    one.active = false;
    show(key('3'));
    frames(24);
    tap(340, 300);
    expect(starts()).toBe('1 2 3');
    const hammer = (taps: number) => {
      for (let i = 0; i < taps; i++) {
        frames(9);
        tap(340, 300);
      }
    };
    show(key('4'));
    hammer(5);
    show(key('5'));
    hammer(14);
    expect(starts()).toBe('5');
  });

  it('counts on a button that hides and comes back while it is pressed', () => {
    const buy = key('buy');
    show(thing('floor'), buy);
    for (let i = 0; i < 3; i++) {
      tap(300, 300);
      buy.active = false;
      frames(3);
      buy.active = true;
      frames(3);
    }
    expect(starts()).toBe('buy buy buy');
  });
});

it('answers at once, and keeps the touch with the node that got the start', () => {
  const inner = ear('inner', {});
  const outer = ear('outer', { x: 100, y: 100 }, [inner]);
  const other = ear('other', { x: 500, y: 500 });
  show(outer, other);
  down(100, 100);
  expect(heard).toEqual(['inner start', 'outer start']);
  other.addChild(inner);
  move(700, 700);
  up(700, 700);
  expect(heard.slice(2)).toEqual(['inner move', 'other move', 'inner cancel', 'other cancel']);
});

it('gathers the moves of a frame into one, and tells them before the release', () => {
  const seen: number[] = [];
  const pad = ear('pad', { x: 100, y: 100 });
  pad.on('touch-move', (e: TouchEvent) => seen.push(e.delta.x));
  show(pad);
  down(100, 100);
  for (const x of [101, 105, 110]) input.move({ id: 0, x, y: 1234 });
  frames();
  frames();
  input.move({ id: 0, x: 120, y: 1234 });
  up(120, 100);
  expect(seen).toEqual([10, 10]);
  expect(heard.at(-1)).toBe('pad end');
});

it('tells nothing to a node that was hidden, destroyed or paused under the finger', () => {
  for (const lose of [
    (n: Node) => n.destroy(),
    (n: Node) => void (n.active = false),
    (n: Node) => input.pause(n.parent!),
  ]) {
    const gone = ear('gone', {});
    const parent = node('parent', { x: 100, y: 100 }, [gone]);
    show(parent);
    down(100, 100);
    heard = [];
    lose(gone);
    up(100, 100);
    expect(heard).toEqual([]);
    expect(input.nodeAt({ x: 100, y: 100 })).toBeNull();
    parent.destroy();
  }
});

it('stops on the way up only, and lets a passing node share its touch until it stops the start', () => {
  const top = ear('top', { x: 100, y: 100 });
  const low = ear('low', { x: 100, y: 100 });
  show(low, ear('root', { x: 100, y: 100 }, []), top);
  input.passThrough(top);
  input.passThrough(app.scene.child('root'));
  tap(100, 100);
  expect(heard).toEqual(['top start', 'root start', 'low start', 'top end', 'root end', 'low end']);
  heard = [];
  low.addChild(top).setPosition(0, 0);
  tap(100, 100);
  expect(heard.filter((one) => one.startsWith('low'))).toEqual(['low start', 'low end']);
  heard = [];
  top.on('touch-start', (e: TouchEvent) => e.stop());
  tap(100, 100);
  expect(heard.filter((one) => !one.startsWith('root'))).toEqual(['top start', 'top end', 'low end']);
});

it('lists every finger on a node if several are allowed, else counts the first alone, and forgets lost ones', () => {
  const lists: string[] = [];
  const map = ear('map', { x: 300, y: 300, w: 600, h: 600 }, [ear('house', { x: -100 })]);
  const list = (e: TouchEvent) => lists.push(e.touches.map((one) => `${one.id}:${one.delta.x}`).join(' '));
  for (const type of ['touch-start', 'touch-move', 'touch-end']) map.on(type, list);
  show(map);
  input.allowMultiTouch('pinch');
  down(200, 300, 0);
  down(400, 300, 1);
  move(410, 300, 1);
  up(410, 300, 1);
  up(200, 300, 0);
  expect(lists).toEqual(['0:0', '0:0 1:0', '0:0 1:10', '1:0', '0:0']);

  input.endMultiTouch('pinch');
  heard = [];
  down(400, 300, 0);
  down(400, 300, 1);
  up(400, 300, 1);
  expect(heard).toEqual(['map start']);
  (app.host as HeadlessHost).events!.hide();
  down(400, 300, 5);
  expect(heard).toEqual(['map start', 'map cancel', 'map start']);
  frames(360); // its release never comes
  heard = [];
  down(400, 300, 6);
  expect(heard).toEqual(['map cancel', 'map start']);
  up(400, 300, 6);
  heard = [];
  show(node('mask', { x: 700, y: 300, w: 100, h: 100, use: [new BlockInput()] }));
  down(740, 300, 0); // thumbs on the edge, where nothing answers
  down(740, 900, 1);
  const closing = node('popup', { x: 700, y: 100, w: 100, h: 100, use: [new BlockInput()] });
  show(closing);
  down(740, 100, 2);
  closing.destroy();
  down(400, 300, 6);
  down(400, 300, 7);
  expect(heard).toEqual(['map start']);
  input.allowMultiTouch('pinch');
  down(400, 300, 7);
  expect(heard).toHaveLength(2);
  frames(360); // one of both is only held still, as far as anybody can tell
  heard = [];
  down(400, 300, 8);
  expect(heard).toEqual(['map cancel', 'map cancel', 'map start']);
});

it.each([
  ['a palm at the left side', 8, 11, true],
  ['a palm at the right side', 742, 739, true],
  ['what was dragged from there', 8, 90, false],
  ['what was dragged to there', 90, 8, false],
])('of a single finger, %s (%i to %i) gives way to the next one: %s', (_, from, to, counts) => {
  show(ear('map', { x: 375, y: 300, w: 750, h: 600 }));
  down(from, 300, 0);
  move(to, 300, 0);
  heard = [];
  down(400, 300, 1);
  expect(heard).toEqual(counts ? ['map cancel', 'map start'] : []);
});

describe('the right thumb comes before the left one has left', () => {
  const [LEFT, RIGHT] = [0, 1];
  const left = ['left start', 'left end'];
  const both = [...left, 'right start', 'right end'];
  it.each([
    ['both taps count, one after the other', 0, 0.1, [LEFT, RIGHT], both],
    ['both count if the right one also leaves first', 0, 0.1, [RIGHT, LEFT], both],
    ['it only rests there if it came long ago', 0, 1, [LEFT, RIGHT], left],
    ['it can go on after a drag', 40, 0.1, [LEFT, RIGHT], both],
    ['it can do nothing in the middle of a drag', 40, 0.1, [RIGHT, LEFT], left],
  ])('%s', (_, dragged, seconds, leaving, expected) => {
    show(ear('left', { x: 100, y: 300 }), ear('right', { x: 400, y: 300 }));
    down(100, 300, LEFT);
    move(100 + dragged, 300, LEFT);
    down(400, 300, RIGHT);
    frames(seconds * 60);
    for (const thumb of leaving) up(thumb === LEFT ? 100 + dragged : 400, 300, thumb);
    expect(heard.filter((one) => !one.endsWith('move'))).toEqual(expected);
  });
  it('it presses nothing if it slips off', () => {
    show(ear('left', { x: 100, y: 300 }), ear('right', { x: 400, y: 300 }));
    down(100, 300, LEFT);
    down(400, 300, RIGHT);
    up(600, 300, RIGHT);
    up(100, 300, LEFT);
    expect(heard.at(-1)).toBe('right cancel');
  });
  it('it presses nothing that the left one has only just brought', () => {
    const closing = ear('left', { x: 100, y: 300 });
    closing.on('touch-end', () => show(ear('popup', { x: 375, y: 300, w: 750 })));
    show(closing, ear('right', { x: 400, y: 300 }));
    down(100, 300, LEFT);
    down(400, 300, RIGHT);
    up(100, 300, LEFT);
    up(400, 300, RIGHT);
    expect(heard).toEqual(left);
  });
});

it('a thumb that rests where only taps count gives way to the next finger', () => {
  const floor = node('floor', { x: 375, y: 300, w: 750, h: 600 });
  for (const type of ['touch-start', 'touch-end']) floor.on(type, () => heard.push(`floor ${type}`));
  show(floor, ear('tool', { x: 400, y: 300 }));
  down(90, 300, 0);
  down(400, 300, 1); // has no turn
  up(400, 300, 1);
  frames(60);
  down(400, 300, 1);
  move(420, 300, 1);
  up(90, 300, 0);
  expect(heard).toEqual(['floor touch-start', 'tool start', 'tool move']);
});

it('a thumb that rests where only strokes count gives way to the next finger, but no stroke does', () => {
  const ticket = ear('ticket', { x: 375, y: 300, w: 750, h: 600 });
  show(ticket, ear('tool', { x: 400, y: 300 }));
  input.letRest(ticket);
  down(90, 300, 0);
  frames(60);
  down(400, 300, 1);
  expect(heard).toEqual(['ticket start', 'ticket cancel', 'tool start']);
  up(400, 300, 1);
  down(90, 300, 0);
  for (const x of [200, 90]) move(x, 300, 0);
  frames(60);
  heard = [];
  down(400, 300, 1);
  expect(heard).toEqual([]);
});

it('a finger that the phone takes away presses nothing, nor one whose release was lost', () => {
  show(ear('pad', { x: 100, y: 100 }));
  down(100, 100);
  input.cancel({ id: 0, x: 100, y: 1234 });
  down(100, 100);
  down(100, 100);
  expect(heard).toEqual(['pad start', 'pad cancel', 'pad start', 'pad cancel', 'pad start']);
});

it('brings the wheel to the touched node and those above, on a screen of any size', () => {
  (app.host as HeadlessHost).resize(375, 667);
  const turns: number[] = [];
  const map = ear('map', { x: 300, y: 300, w: 100, h: 100 }, [ear('house', {})]);
  map.on('wheel', (e) => turns.push(e.amount));
  show(map);
  input.wheel({ id: 0, x: 150, y: 517 }, -60);
  expect(turns).toEqual([120]);
});

it('makes a release that no finger made', () => {
  const box = node('box', { x: 30, y: 40 });
  show(box);
  expect(touchEndOf(box)).toMatchObject({ type: 'touch-end', currentTarget: box, location: { x: 30, y: 40 } });
});

it('finds the touched one of a thousand nodes in well under a millisecond', () => {
  for (let i = 0; i < 1000; i++) show(ear(`n${i}`, { x: 2000 + i, y: 100, angle: 3 }));
  // the quickest of many: the machine may have other work
  let quickest = Infinity;
  for (let i = 0; i < 400; i++) {
    const start = performance.now();
    input.nodeAt({ x: 10, y: 10 });
    quickest = Math.min(quickest, performance.now() - start);
  }
  expect(quickest).toBeLessThan(1);
});
