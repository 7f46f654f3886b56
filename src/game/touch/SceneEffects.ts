import { type Node, type Point, stopTweens, stopTweensByTag, type Tween, tween } from '#engine';

type Done = () => void;
const play = (motion: Tween<Node>, done?: Done) => (done ? motion.call(done) : motion).start();

/** Values of the nodes before their first effect, so that overlapping effects leave them in place. */
const rests = new WeakMap<Node, { y?: number; angle?: number; scale?: number }>();
function restOf(node: Node, what: 'y' | 'angle' | 'scale'): number {
  const rest = rests.get(node) ?? {};
  rests.set(node, rest);
  return (rest[what] ||= node[what]);
}
const SCALE_SHAKE = 99;

/** Small motions. Each starts at once and returns its tween, which can be awaited. */
export class SceneEffects {
  static stop(target: object): void {
    stopTweens(target);
  }

  // ------------------------------------------------------------ motions to a value

  static scaleX(node: Node, time = 0.5, scaleX = 1, done?: Done) {
    return play(tween(node).to(time, { scaleX }), done);
  }

  // ------------------------------------------------------------ shaking

  static shake(node: Node, times = 11, amplitude = 6, done?: Done) {
    return play(tween(node).by(0.05, { y: amplitude }).by(0.05, { y: -amplitude }).repeat(times), done);
  }

  // ------------------------------------------------------------ no screen uses these at present

  static scaleIn(node: Node, time = 0.5, scale = 1, done?: Done) {
    return play(tween(node).to(time, { scale }), done);
  }
  static scaleBack(node: Node, t1 = 0.8, s1 = 1.5, t2 = 0.5, s2 = 1) {
    return play(tween(node).to(t1, { scale: s1 }).to(t2, { scale: s2 }));
  }
  static fadeIn(node: Node, time = 0.5, opacity = 255, done?: Done) {
    return play(tween(node).to(time, { opacity }), done);
  }
  static rotateto(node: Node, time = 0.5, angle = 0, done?: Done) {
    return play(tween(node).to(time, { angle }), done);
  }
  static movetoTime(node: Node, { x, y }: Point, time = 1, done?: Done) {
    return play(tween(node).to(time, { x, y }), done);
  }
  /** Moves at a given speed, and returns the seconds it takes. */
  static moveto(node: Node, point: Point, speed = 900, done?: Done): number {
    const time = Math.hypot(point.x - node.x, point.y - node.y) / speed;
    SceneEffects.movetoTime(node, point, time, done);
    return time;
  }
  /** Two wings of a door. */
  static childeOpen(node: Node, done?: Done): void {
    const [left, right] = node.children;
    SceneEffects.rotateto(left, 0.5, 90, done);
    SceneEffects.rotateto(right, 0.5, -90);
  }
  static shake2(node: Node, times = 11, amplitude = 6, done?: Done) {
    const [there, back] = [amplitude, -amplitude].map((by) => ({ x: by, y: by }));
    return play(tween(node).by(0.05, there).by(0.05, back).repeat(times), done);
  }
  /** Ends in its parent's middle. */
  static zhendong(node: Node, step = 0.1) {
    const motion = tween(node);
    for (const [x, y] of [[0, 10], [0, -10], [5, 10], [-5, -10], [0, 10], [0, 0]]) motion.to(step, { x, y }); // biome-ignore format: one line
    return play(motion);
  }
  /** Only one runs at a time in the whole game. */
  static shakeScale(node: Node, times = 3, step = 1.1, amplitude = 0.2, done?: Done) {
    const scale = restOf(node, 'scale');
    node.scale = scale;
    stopTweensByTag(SCALE_SHAKE);
    const motion = tween(node, { tag: SCALE_SHAKE })
      .to(step, { scale: scale + amplitude })
      .to(step, { scale });
    return play(motion.repeat(times), done);
  }
  swingRepeat(node: Node, times: number, step = 0.2, amplitude = 15, done?: Done) {
    const angle = restOf(node, 'angle');
    const motion = tween(node)
      .to(step, { angle: angle + amplitude })
      .to(step, { angle: angle - amplitude });
    return play(motion.repeat(times).to(step / 2, { angle: 0 }), done);
  }
  huaixiao(node: Node) {
    const y = restOf(node, 'y');
    const motion = tween(node).to(0.03, { y: y + 5 });
    for (let i = 0; i < 4; i++) motion.to(0.06, { y: y - 5 }).to(0.06, { y: y + 5 });
    return play(motion.to(0.03, { y }));
  }

  /** Colours as "#rrggbb". */
  static transitionColors(from: string, to: string, steps: number, node: Node) {
    const channels = (text: string) => [1, 3, 5].map((place) => Number.parseInt(text.slice(place, place + 2), 16));
    const [start, end] = [channels(from), channels(to)];
    const colors = Array.from({ length: steps }, (_, i) =>
      start.reduce((color, channel, c) => {
        const part = steps > 1 ? i / (steps - 1) : 1;
        return color * 256 + Math.round(channel + (end[c] - channel) * part);
      }, 0),
    );
    return SceneEffects.applyColorTransition(colors, steps, node);
  }
  static applyColorTransition(colors: readonly number[], steps: number, node: Node) {
    let next = 0;
    const change = () => {
      node.color = colors[Math.min(next++, colors.length - 1)] ?? node.color;
    };
    return play(
      tween(node)
        .delay(0.1 / steps)
        .call(change)
        .forever(),
    );
  }
  static breathing(node: Node, step = 1, amplitude = 0.06) {
    const scale = restOf(node, 'scale');
    stopTweens(node);
    return play(
      tween(node)
        .to(step, { scale: scale + amplitude })
        .to(step, { scale })
        .forever(),
    );
  }

  swing(node: Node) {
    const motion = tween(node).to(0.06, { angle: 15 });
    for (const angle of [-15, 15, -15]) motion.to(0.12, { angle });
    return play(motion.to(0.06, { angle: 0 }));
  }
}
