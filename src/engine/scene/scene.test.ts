import { beforeEach, describe, expect, it, vi } from 'vitest';
import { HeadlessHost } from '../host/headless.ts';
import { app } from './app.ts';
import { handler, instantiate, node } from './build.ts';
import { Component, isNamed } from './Component.ts';
import { gameClock, nextFrame, scheduledCount, ticks } from './clock.ts';
import { Emitter } from './Emitter.ts';
import { runningCount } from './lifecycle.ts';
import type { BubblingEvent, Node } from './Node.ts';

let log: string[] = [];
const logged = () => log.splice(0).join(' ');

class Spy extends Component {
  label = '';
  /** What to do inside a hook. */
  hooks: Record<string, () => void> = {};
  constructor(label = '', hooks: Record<string, () => void> = {}) {
    super();
    this.label = label;
    this.hooks = hooks;
  }
  #tell(hook: string): void {
    log.push(this.label + hook);
    this.hooks[hook]?.();
  }
  override onLoad = () => this.#tell('load');
  override onEnable = () => this.#tell('on');
  override start = () => this.#tell('start');
  override update = () => this.#tell('update');
  override lateUpdate = () => this.#tell('late');
  override onDisable = () => this.#tell('off');
  override onDestroy = () => this.#tell('end');
}
const frame = (dt = 1 / 60) => app.frame(dt);

beforeEach(async () => {
  await app.open(new HeadlessHost());
  log = [];
});

describe('life cycle', () => {
  it('loads parents first, inside the call, and starts in the next frame', () => {
    const tree = node('a', { use: [new Spy('a.'), new Spy('a2.')] }, [node('b', { use: [new Spy('b.')] })]);
    expect(logged()).toBe('');
    app.scene.addChild(tree);
    expect(logged()).toBe('a.load a2.load b.load a.on a2.on b.on');
    frame();
    expect(logged()).toBe('a.start a2.start b.start a.update a2.update b.update a.late a2.late b.late');
    tree.active = false;
    frame();
    expect(logged()).toBe('a.off a2.off b.off');
    tree.active = true;
    frame();
    expect(logged()).toBe('a.on a2.on b.on a.update a2.update b.update a.late a2.late b.late');
    tree.destroy();
    frame();
    expect(logged()).toBe('a.off a2.off b.off b.end a.end a2.end');
    expect(runningCount()).toBe(0);
    expect(tree.isValid).toBe(false);
    expect(app.scene.children).toHaveLength(1);
  });

  it('waits with a node that was never active, and with a component that is off', () => {
    const part = new Spy('', {});
    const made = app.scene.addChild(node('a', { active: false, use: [part] }));
    frame();
    expect(logged()).toBe('');
    part.enabled = false;
    made.active = true;
    frame();
    expect(logged()).toBe('load');
    part.enabled = true;
    expect(logged()).toBe('on');
  });

  const inside: [string, string, (self: Node) => void, string][] = [
    ['destroyed in its onLoad', 'load', (self) => self.destroy(), 'load end'],
    ['hidden in its onLoad', 'load', (self) => void (self.active = false), 'load'],
    ['destroyed in its onEnable', 'on', (self) => self.destroy(), 'load on off end'],
    ['destroyed in its start', 'start', (self) => self.destroy(), 'load on start off end'],
    ['destroyed in its update', 'update', (self) => self.destroy(), 'load on start update off end'],
    ['destroyed in its onDisable', 'off', (self) => self.destroy(), 'load on start update late off end'],
  ];
  it.each(inside)('%s: no hook runs after that', (_, hook, act, expected) => {
    const part: Spy = new Spy('', { [hook]: () => act(part.node) });
    const made = app.scene.addChild(node('a', { use: [part] }, [node('child')]));
    frame();
    if (hook === 'off') made.active = false;
    frame();
    expect(logged()).toBe(expected);
    expect(runningCount()).toBe(0);
  });

  it('a node that hides itself while it loads keeps everything else waiting until it is shown', () => {
    const hide = () => void (made.active = false);
    const made = node('a', { use: [new Spy('a.', { load: hide }), new Spy('a2.')] }, [
      node('b', { use: [new Spy('b.')] }),
    ]);
    app.scene.addChild(made);
    expect(logged()).toBe('a.load');
    made.active = true;
    expect(logged()).toBe('a2.load b.load a.on a2.on b.on');
  });

  it('moving to another parent runs the hooks and keeps the fields', () => {
    const [left, right] = ['left', 'right'].map((name) => app.scene.addChild(node(name)));
    const made = left.addChild(node('a', { use: [new Spy('')] }));
    logged();
    right.addChild(made);
    expect(logged()).toBe('off on');
    expect(left.children).toHaveLength(0);
    expect(made.parent).toBe(right);
    made.removeFromParent();
    right.destroy();
    left.addChild(made);
    expect(logged()).toBe('off on');
    expect(made.isValid).toBe(true);
  });

  it('who moves away as it is taken off stays there, and its neighbours stay too', () => {
    const [left, right, other] = ['left', 'right', 'other'].map((name) => app.scene.addChild(node(name)));
    const made = node('a', { use: [new Spy('', { off: () => right.addChild(made) })] });
    const neighbour = left.addChild(node('b'));
    for (const take of [() => made.removeFromParent(), () => other.addChild(made)]) {
      left.addChild(made, 0);
      take();
      expect(made.parent).toBe(right);
      expect(left.children).toEqual([neighbour]);
      expect(other.children).toEqual([]);
    }
  });

  it('a hook that throws stops nobody else, and a destroyed node is a safe no-op', () => {
    const logs = (['error', 'warn'] as const).map((kind) => vi.spyOn(console, kind).mockImplementation(() => {}));
    const fail = () => {
      throw new Error('no');
    };
    const made = app.scene.addChild(node('a', { use: [new Spy('a.', { load: fail }), new Spy('b.')] }));
    expect(logged()).toBe('a.load b.load a.on b.on');
    made.destroy();
    made.destroy();
    made.active = false;
    made.addChild(node('late'));
    made.emit('click');
    expect(made.tryGet(Spy)).toBeNull();
    expect(logs.map((log) => log.mock.calls.length)).toEqual([1, 1]);
    for (const log of logs) log.mockRestore();
  });

  it('finds components by the name of a class or its base', () => {
    class Level extends Spy {}
    const made = node('a', { use: [new Level()] });
    expect(['Level', 'Spy', 'Component', 'Node'].map((name) => isNamed(made.components[0], name))).toEqual([
      true,
      true,
      true,
      false,
    ]);
    expect(made.get('Spy')).toBe(made.get(Level));
  });
});

describe('clocks', () => {
  it('runs next-frame jobs after a drawing, not in the frame that asked', () => {
    nextFrame(() => log.push('a'));
    frame();
    expect(logged()).toBe('');
    frame();
    expect(logged()).toBe('a');
    const part = new Spy('');
    part.update = () => {
      part.nextFrame(() => log.push('job'));
      part.update = () => {};
    };
    app.scene.addChild(node('a', { use: [part] }));
    logged();
    frame();
    expect(logged()).toBe('start late');
    frame();
    expect(logged()).toBe('job late');
  });

  it('runs what a component asked for in that order, also when its first frame is a long one', () => {
    const part = new (class extends Component {})();
    app.scene.addChild(node('a', { use: [part] }));
    for (const i of [0, 1, 2]) part.after(0.1 * i, () => log.push(`${i}`));
    for (let i = 0; i < 3; i++) frame(0.5);
    expect(logged()).toBe('0 1 2');
  });

  it('counts 60 ticks a second at every frame rate, and one per frame on an uneven display', () => {
    const counted = (...frames: number[]) =>
      frames.map((dt) => {
        app.frame(dt);
        return ticks();
      });
    const sum = (counts: number[]) => counts.reduce((all, one) => all + one, 0);
    for (const rate of [30, 60, 90]) expect(sum(counted(...Array(rate).fill(1 / rate)))).toBe(60);
    expect(counted(0.0155, 0.0178, 0.0166, 0.0168, 0.0155)).toEqual([1, 1, 1, 1, 1]);
  });

  it('schedules stand still with their component, go on from there, and end with it', () => {
    const part = new Spy('');
    const made = node('a', { use: [part] });
    app.scene.addChild(made);
    let own = 0;
    let free = 0;
    let once = 0;
    part.every(0.1, () => own++);
    part.after(0.05, () => once++);
    const tick = () => free++;
    part.every(0.1, tick);
    part.every(0.1, tick);
    const soon = () => once++;
    part.after(0, soon);
    part.after(0, soon);
    gameClock.every(0.1, () => void (log = []));
    const pass = (seconds: number) => {
      for (let i = 0; i < Math.round(seconds * 100); i++) frame(0.01);
    };
    pass(0.25);
    expect(own).toBe(2);
    expect(free).toBe(2);
    expect(once).toBe(2);
    part.endTimer(tick);
    made.active = false;
    pass(1);
    made.active = true;
    pass(0.06);
    expect(own).toBe(3);
    app.pause('ad');
    pass(1);
    app.pause('popup');
    app.resume('ad');
    pass(1);
    expect(own).toBe(3);
    app.resume('popup');
    pass(0.1);
    expect(own).toBe(4);
    made.destroy();
    pass(1);
    expect(own).toBe(4);
    expect(free).toBe(2);
    expect(scheduledCount()).toBe(1);
  });

  it('who says so goes on in a paused game, from its first frame on', () => {
    app.pause('popup');
    const still = new Spy('still.');
    const busy = new Spy('busy.').set({ clock: 'always' });
    app.scene.addChild(node('a', { use: [still, busy] }));
    logged();
    frame();
    expect(logged()).toBe('busy.start busy.update');
    app.resume('popup');
    frame();
    expect(logged()).toBe('still.start still.update busy.update still.late busy.late');
  });

  it('a frame counts for a tenth of a second at most, a timer runs once in it', () => {
    let runs = 0;
    gameClock.every(0.01, () => runs++);
    let done = false;
    gameClock.after(0.15, () => void (done = true));
    frame(5);
    expect(runs).toBe(1);
    expect(done).toBe(false);
    expect(app.time).toBe(0.1);
    frame(5);
    frame(0.001); // nothing is made up for
    expect(runs).toBe(2);
    expect(done).toBe(true);
  });

  it('after a first delay of its own a timer keeps to its interval', () => {
    let runs = 0;
    gameClock.every(0.1, () => runs++, { delay: 0.4 });
    const runsAfterEach = Array.from({ length: 6 }, () => {
      frame(0.1);
      return runs;
    });
    expect(runsAfterEach).toEqual([0, 0, 0, 1, 2, 3]);
  });
});

it('the display asks for frames: at most 60 a second, and on when the player sets the clock back', () => {
  const { clock } = app.host as HeadlessHost;
  let picture = () => {};
  app.host.onAnimationFrame = (call) => {
    picture = call;
    return () => {};
  };
  app.start();
  app.scene.addChild(node('n', { use: [new Spy()] }));
  const updatesIn = (milliseconds: number) => {
    log = [];
    for (let passed = 0; passed < milliseconds; passed += 1000 / 120) {
      clock.now += 1000 / 120;
      picture();
    }
    return log.filter((hook) => hook === 'update').length;
  };
  expect(updatesIn(1000)).toBeCloseTo(60, -1);
  clock.now -= 3_600_000;
  expect(updatesIn(1000)).toBeCloseTo(60, -1);
  // a canvas of a new size is blank until it is drawn: no picture of the display may pass it over
  const drawnAfterResize = Array.from({ length: 4 }, () => {
    app.fit();
    return updatesIn(1000 / 120);
  });
  expect(drawnAfterResize).toEqual([1, 1, 1, 1]);
  for (let i = 0; i < 120; i++) {
    app.fit();
    updatesIn(1000 / 120);
  }
  expect(updatesIn(1000)).toBeCloseTo(60, -1); // and the game goes on as soon as the window rests
});

describe('tree', () => {
  const names = (list: readonly Node[]) => list.map((one) => one.name).join('');

  it('draws by zIndex, then by order; zIndex never moves a child in the list', () => {
    const parent = app.scene.addChild(
      node(
        'p',
        {},
        ['a', 'b', 'c', 'd'].map((name) => node(name)),
      ),
    );
    const [a, b, c] = parent.children;
    a.zIndex = 2.5;
    c.zIndex = -1;
    expect(names(parent.children)).toBe('abcd');
    expect(names(parent.drawOrder)).toBe('cbda');
    frame();
    const ranks = [...parent.children].sort((x, y) => x.view.zIndex - y.view.zIndex);
    expect(names(ranks)).toBe('cbda');
    b.raise();
    expect(names(parent.children)).toBe('acdb');
    expect(names(parent.drawOrder)).toBe('cdba');
    b.siblingIndex = 1;
    expect(names(parent.children)).toBe('abcd');
    parent.addChild(node('e'), 0);
    expect(names(parent.children)).toBe('eabcd');
  });

  it('moves to another parent without moving on the screen', () => {
    const from = app.scene.addChild(node('from', { x: 100, y: 50, scale: 2, angle: 30 }));
    const cases: [string, object, object][] = [
      ['plain', {}, { x: 10, y: 20 }],
      ['turned', { angle: 90, scale: 0.5 }, { x: 10, angle: 45 }],
      ['mirrored', { scale: [-1, 1] }, { x: 10, scale: [1, -3] }],
      ['mirrored twice', { scale: [-2, -2], x: -70 }, { scale: [-1, 2], angle: 10 }],
    ];
    for (const [name, above, own] of cases) {
      const to = app.scene.addChild(node(name, above));
      const made = from.addChild(node('a', { w: 40, h: 20, anchor: [0, 1], ...own }));
      const before = made.worldCorners();
      made.moveTo(to);
      expect(made.parent).toBe(to);
      made.worldCorners().forEach((corner, i) => {
        expect(corner.x, name).toBeCloseTo(before[i].x, 6);
        expect(corner.y, name).toBeCloseTo(before[i].y, 6);
      });
    }
  });

  it('keeps its numbers when it moves under a parent of scale 0', () => {
    const made = app.scene.addChild(node('a', { x: 10, scale: 2 }));
    made.moveTo(app.scene.addChild(node('flat', { scale: 0 })));
    expect(made.x).toBe(0);
    expect(made.y).toBe(0);
    expect(made.scale).toBe(2);
    expect(made.angle).toBe(0);
  });

  it('gives world places that are current at every read, for inactive nodes too', () => {
    const child = node('b', { x: 10, w: 20, h: 10, anchor: 0, active: false });
    const parent = app.scene.addChild(node('a', { x: 100, y: 100, scale: [2, 1] }, [child]));
    expect(child.worldBox()).toEqual({ x: 120, y: 100, width: 40, height: 10 });
    parent.angle = 90;
    const { x, y, width, height } = child.worldBox();
    expect([x, y, width, height].map(Math.round)).toEqual([90, 120, 10, 40]);
    expect(child.toLocal(child.toWorld({ x: 3, y: 4 })).x).toBeCloseTo(3);
    const points = [child.toWorld({ x: 10, y: 5 }), ...[-1, 21].map((x) => child.toWorld({ x, y: 5 }))];
    points.push(...[-1, 11].map((y) => child.toWorld({ x: 10, y })));
    expect(points.map((point) => child.contains(point))).toEqual([true, false, false, false, false]);
  });

  it('finds children by path; what has to be there is named when it is missing', () => {
    const tree = node('a', {}, [node('b', { tag: 1 }, [node('c')]), node('b', { tag: 2 }), node('d', {}, [node('e')])]);
    expect(tree.child('b').tag).toBe(1);
    expect(tree.child('b/c').name).toBe('c');
    expect(tree.find('e')).toBeNull();
    expect(tree.findDeep('e')?.name).toBe('e');
    expect(() => tree.child('b/x')).toThrow('"a" has no child "b/x"');
    expect(() => tree.get(Spy)).toThrow('"a" has no Spy');
  });

  it('one event object goes down in the capture phase and up again, each time afresh', () => {
    const child = node('c');
    const top = node('a', {}, [node('b', {}, [child])]);
    top.onCapture('win', () => log.push('capture'));
    for (const one of top.walk())
      one.on('win', (event: BubblingEvent) => log.push(`${event.currentTarget!.name}<${event.target!.name}`));
    const event: BubblingEvent = { type: 'win' };
    child.dispatch(event);
    expect(logged()).toBe('capture c<c b<c a<c');
    const stop = (one: BubblingEvent) => void (one.stopped = true);
    child.once('win', stop);
    child.dispatch(event);
    child.dispatch(event);
    expect(logged()).toBe('capture c<c capture c<c b<c a<c');
  });

  it('a listener that another one has taken off hears nothing more', () => {
    const made = node('a');
    const late = () => log.push('late');
    made.on('win', () => made.off('win', late));
    made.on('win', late);
    made.emit('win');
    expect(logged()).toBe('');
  });
});

describe('clone', () => {
  class Shop extends Component {
    static override copied = ['price'];
    icon: Node | null = null;
    wired = [] as unknown[];
    stock = { bread: [1, 2] };
    sold = new Map([['bread', 1]]);
    till = new Emitter();
    count = () => this.price;
    #price = 0;
    get price() {
      return this.#price;
    }
    set price(value: number) {
      this.#price = value;
    }
    sell(_event: unknown, _what: 'bread') {}
  }

  it('copies fields and wiring, pointing at its own parts, and no listeners', () => {
    const shop = new Shop();
    const outside = node('outside');
    const made = node(
      'shop',
      { x: 3, w: 40, scale: [2, -1], z: 4, tag: 9, opacity: 70, color: 0xff0000, use: [shop] },
      [(shop.icon = node('icon', { active: false }))],
    );
    shop.wired = [handler(shop, 'sell', 'bread'), outside];
    shop.price = 7;
    shop.enabled = false;
    made.on('click', () => log.push('click'));
    app.scene.addChild(made);
    const copy = instantiate(made);
    const twin = copy.get(Shop);
    copy.emit('click');
    expect(log).toEqual([]);
    expect(copy).toMatchObject({
      x: 3,
      width: 40,
      scaleX: 2,
      scaleY: -1,
      zIndex: 4,
      tag: 9,
      opacity: 70,
      color: 0xff0000,
    });
    expect(copy.parent).toBeNull();
    expect(twin.icon).toBe(copy.children[0]);
    expect(twin.icon?.active).toBe(false);
    expect(twin.wired).toEqual([{ target: twin, method: 'sell', data: 'bread' }, outside]);
    expect(twin.price).toBe(7);
    expect(twin.enabled).toBe(false);
    expect(twin.state.loaded).toBe(false);
    expect(twin.node).toBe(copy);
    twin.stock.bread.push(3);
    twin.sold.set('bread', 5);
    twin.price = 8;
    expect(shop.stock.bread).toEqual([1, 2]);
    expect(shop.sold.get('bread')).toBe(1);
    expect(shop.till).not.toBe(twin.till);
    expect(shop.count()).toBe(7);
    expect(twin.count()).toBe(8);
  });
});
