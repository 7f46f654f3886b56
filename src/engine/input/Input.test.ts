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

  it('strokes the scene under a button that has gone at once, and taps it once the player can see it', () => {
    const close = key('close', { x: 0, y: 0 });
    show(thing('road', close));
    tap(300, 300);
    close.destroy();
    const touches = [
      () => tap(300, 300),
      () => drag({ x: 300, y: 300 }, { x: 330, y: 300 }, { steps: 18 }),
      () => tap(300, 300),
    ].map((touch) => {
      frames(6);
      touch();
      return starts();
    });
    expect(touches).toEqual(['close', 'road', 'road']);
  });

  it('moves a list whose buttons lay under one that has gone, and presses none of them', () => {
    const close = key('close');
    const list = thing('list', key('buy', { x: 0, y: 0 }));
    show(list, close);
    tap(300, 300);
    close.destroy();
    frames(6);
    const strokes = Array.from({ length: 2 }, () => {
      drag({ x: 300, y: 300 }, { x: 325, y: 300 });
      return starts();
    });
    expect(strokes).toEqual(['close list', 'list']);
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

it('lists every finger on a node that allows several, unless a thing there is dragged', () => {
  const lists: string[] = [];
  const map = ear('map', { x: 300, y: 300, w: 600, h: 600 }, [ear('house', { x: -100 })]);
  const list = (e: TouchEvent) => lists.push(e.touches.map((one) => `${one.id}:${one.delta.x}`).join(' '));
  for (const type of ['touch-start', 'touch-move', 'touch-end']) map.on(type, list);
  show(map);
  input.allowMultiTouch(map);
  down(200, 300, 0);
  down(400, 300, 1);
  move(410, 300, 1);
  up(410, 300, 1);
  up(200, 300, 0);
  expect(lists.splice(0)).toEqual(['0:0', '0:0 1:0', '0:0 1:10', '1:0', '0:0']);
  down(200, 300, 0);
  move(230, 300, 0);
  down(400, 300, 1);
  move(410, 300, 1);
  expect(lists).toEqual(['0:0', '0:30']);
});

it('forgets fingers whose release never comes', () => {
  const map = ear('map', { x: 300, y: 300, w: 600, h: 600 }, [ear('house', { x: -100 })]);
  show(map);
  input.allowMultiTouch(map);
  for (const [id, x] of [200, 400, 500].entries()) down(x, 300, id);
  frames(360); // one of them is only held still, as far as anybody can tell
  heard = [];
  down(400, 300, 8);
  expect(heard).toEqual(['house cancel', 'map cancel', 'map cancel', 'map cancel', 'map start']);
});

describe('one finger counts at a time', () => {
  // each step is done by the left (L) or right thumb (R), a palm (P), a finger on a map (M) or on a popup's mask (N), or
  // waits for so many seconds
  const act = (step: string) => {
    const [who, what] = step.split(' ');
    if (who === 'wait') return frames(60 * Number(what));
    const [id, x] = { L: [0, 100], R: [1, 400], P: [2, 10], M: [3, 600], N: [4, 700] }[who]!;
    if (what === 'down') down(x, 300, id);
    else if (what === 'trembles') move(x + 5, 300, id);
    else if (what === 'drags') move(x + 40, 300, id);
    else up(x, 300, id);
  };
  const left = 'left start, left end';
  const right = 'right start, right end';
  const gaveWay = 'left start, left cancel';
  it.each([
    ['quick thumbs tap in turn', 'L down, R down, L up, R up', `${left}, ${right}`],
    ['they do if the second leaves first', 'L down, R down, R up, L up', `${left}, ${right}`],
    ['the second can go on after a drag', 'L down, L drags, R down, L up, R up', `${left}, ${right}`],
    ['a tap in the middle of a drag is a mistake', 'L down, L drags, R down, R up, L up', left],
    ['a slow tap counts though a palm comes', 'L down, wait 1, R down, L up', `${left}, right start`],
    ['a very slow one, too, if the palm was there', 'L down, wait 0.1, R down, wait 1.5, L up, R up', left],
    ['a resting thumb gives way to a tap', 'L down, L trembles, wait 1.5, R down, R up, L up', `${gaveWay}, ${right}`],
    ['it does a little later if it has just come', 'L down, R down, R up, wait 1.5, L up', `${gaveWay}, ${right}`],
    ['it does soon to a drag', 'L down, R down, R drags, wait 0.3, L up, R up', `${gaveWay}, ${right}`],
    ['a quick tap counts though the other thumb drags', 'L down, R down, R drags, L up, R up', `${left}, ${right}`],
    ['a palm at the very side does at once', 'P down, R down, R up, P up', `palm start, palm cancel, ${right}`],
    ['it does at once where nothing answers', 'N down, R down, R up, N up', right],
    ['it does though it has slipped', 'L down, L drags, wait 1.5, R down, R up, L up', `${gaveWay}, ${right}`],
    ['what is dragged stays in the hand', 'L down, L drags, R down, R drags, R up, L up', left],
    ['a map allows several: nobody waits for it', 'M down, L down, R down, L up, R up', `map start, ${left}, ${right}`],
    ['nor does it wait', 'L down, L drags, M down, L up', 'left start, map start, left end'],
  ])('%s: %s', (_, steps, expected) => {
    const map = ear('map', { x: 600, y: 300 });
    input.allowMultiTouch(map);
    show(ear('left', { x: 100, y: 300 }), ear('right', { x: 400, y: 300 }), ear('palm', { x: 0, y: 300 }), map);
    show(node('mask', { x: 700, y: 300, w: 80, h: 100, use: [new BlockInput()] }));
    for (const step of steps.split(', ')) act(step);
    expect(heard.filter((one) => !one.endsWith('move')).join(', ')).toBe(expected);
  });

  it('what is meant to be held still stays in the hand', () => {
    const held = ear('left', { x: 100, y: 300 });
    held.on('touch-start', input.hold, input);
    show(held, ear('right', { x: 400, y: 300 }));
    for (const step of ['L down', 'wait 2', 'R down', 'R drags', 'wait 1.5', 'L up']) act(step);
    expect(heard.join(', ')).toBe(left);
  });
  it('the next one presses nothing that the last one has only just brought', () => {
    const closing = ear('left', { x: 100, y: 300 });
    closing.on('touch-end', () => show(ear('popup', { x: 375, y: 300, w: 750 })));
    show(closing, ear('right', { x: 400, y: 300 }));
    for (const step of ['L down', 'R down', 'L up', 'R up']) act(step);
    expect(heard.join(', ')).toBe(left);
  });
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
