import { runInNewContext } from 'node:vm';
import { type Container, Sprite as PixiSprite, type TextureSource } from 'pixi.js';
import {
  app,
  BlockInput,
  button,
  ClipPlayer,
  Component,
  clip,
  label,
  Node,
  node,
  progress,
  scrollView,
  sprite,
  tween,
} from '#engine';
import type { HeadlessHost } from '#engine/host/headless';
import { tweenCount } from '#engine/motion/Tween';
import { BoxCollider, RigidBody } from '#engine/physics';
import { scheduledCount } from '#engine/scene/clock';
import { runningCount } from '#engine/scene/lifecycle';

const TIMES = 200;

/** Does what screens do, and removes only its listener on `app.events`. */
class Popup extends Component {
  title!: Node;
  override onEnable(): void {
    this.node.scale = 0.3;
    tween(this.node).to(0.2, { scale: 1 }, 'backOut').start();
    tween(this.title).by(0.5, { angle: 5 }).by(0.5, { angle: -5 }).forever().start();
    progress(1, () => {}, 'linear', this);
    this.every(0.1, () => this.node.emit('tick'));
    this.node.on('tick', () => {}, this);
    app.events.on('resize', this.fit, this);
  }
  override onDisable(): void {
    app.events.offTarget(this);
  }
  fit(): void {}
  override update(): void {}
}

function popup(): Node {
  const own = new Popup();
  const shine = new ClipPlayer().set({
    auto: true,
    clips: { shine: clip({ loop: true, tracks: { '': { opacity: [0, 255, 1, 100, 2, 255] } } }) },
  });
  const rows = Array.from({ length: 12 }, (_, i) =>
    node('row', { w: 600, h: 100 }, [
      sprite('icon', null, { x: -250, w: 80, h: 80 }),
      label('name', `第${i}行`, { size: 28 }),
      button('buy', { x: 240, w: 120, h: 60, click: () => {} }, [label('price', `${i * 100}`, { size: 24 })]),
    ]),
  );
  own.title = label('title', '商店', { size: 44, font: 'title', stroke: 0x9a5200, y: 450 });
  return node('popup', { w: 750, h: 1334, use: [own, new BlockInput()] }, [
    own.title,
    node('shine', { w: 10, h: 10, use: [shine] }),
    node('coin', { w: 30, h: 30, use: [new RigidBody(), new BoxCollider()] }),
    scrollView('list', { w: 620, h: 800, layout: { gap: 10 } }, rows),
  ]);
}

/** All parts of the popups, without keeping them in memory. */
const made = new Set<WeakRef<Node | TextureSource>>();
function watch(shown: Node): void {
  const sources = new Set<TextureSource>();
  const look = (view: Container) => {
    if (view instanceof PixiSprite) sources.add(view.texture.source);
    view.children.forEach(look);
  };
  look(shown.view);
  for (const thing of [...shown.walk(), ...sources]) made.add(new WeakRef(thing));
}
function alive(): { nodes: number; textures: number } {
  const things = new Set<unknown>();
  for (const ref of made) {
    const thing = ref.deref();
    if (thing) things.add(thing);
    else made.delete(ref);
  }
  const nodes = [...things].filter((thing) => thing instanceof Node).length;
  return { nodes, textures: things.size - nodes };
}
const kept = () => ({ ...alive(), tweens: tweenCount(), scheduled: scheduledCount(), running: runningCount() });

/** Growth of the memory when a large popup opens and closes many times. Anything that stays is an error. */
export async function openingPopups(): Promise<number> {
  const collect = runInNewContext('gc') as () => void;
  const host = app.host as HeadlessHost;
  const open = async () => {
    const shown = app.screen.addChild(popup());
    for (let frame = 0; frame < 5; frame++) app.frame(1 / 60);
    host.draw(); // until then the renderer keeps the last popup
    watch(shown);
    shown.destroy();
    await host.clock.settle();
  };
  const measure = async () => {
    for (let i = 0; i < 3; i++) app.frame(1 / 60);
    host.draw();
    await host.clock.settle();
    collect();
    const left = kept();
    collect();
    return { ...left, memory: process.memoryUsage().heapUsed };
  };
  for (let i = 0; i < TIMES / 4; i++) await open();
  const before = await measure();
  for (let i = 0; i < TIMES; i++) await open();
  const { memory, ...after } = await measure();
  for (const [what, count] of Object.entries(after)) {
    const more = count - before[what as keyof typeof after];
    if (more <= 0) continue;
    console.error(`popups leave ${more} behind: ${what}`);
    process.exitCode = 1;
  }
  return memory / before.memory;
}
