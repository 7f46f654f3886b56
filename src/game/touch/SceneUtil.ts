import {
  app,
  type Box,
  type Component,
  isInPolygon,
  Label,
  Node,
  type Point,
  pauseTweens,
  resumeTweens,
  Sprite,
} from '#engine';
import { randomInt } from '../common/chance.ts';
import { hostObject } from '../platform/hostObject.ts';
import { Tool } from '../platform/Tool.ts';
import { overlap } from './boxes.ts';
import * as polygons from './polygons.ts';
import { SceneEffects } from './SceneEffects.ts';

const DEGREES = 180 / Math.PI;
const staticBoxes = new WeakMap<Node, Box>();

/** Helpers of levels and scenes for positions, sizes and angles. */
export class SceneUtil extends SceneEffects {
  // ------------------------------------------------------------ boxes

  static checkWorldBox(a: Node | null, b: Node | null, ratio = 0): boolean {
    return !!a && !!b && overlap(a.worldBox(), b.worldBox(), ratio);
  }

  // ------------------------------------------------------------ nodes

  static setChildrenViseble(node: Node, visible: boolean): void {
    for (const child of [...node.children]) child.active = visible;
  }

  // ------------------------------------------------------------ numbers and angles

  static Random = randomInt;
  static clamp(lo: number, hi: number, value: number): number {
    return Math.min(Math.max(value, Math.min(lo, hi)), Math.max(lo, hi));
  }

  // ------------------------------------------------------------ no screen uses these at present

  static getworldbox(node: Node): Box {
    return node.worldBox();
  }
  /** Measured once: for nodes that never move after the first call. */
  static getStaticWorldbox(node: Node): Box {
    const box = staticBoxes.get(node) ?? node.worldBox();
    staticBoxes.set(node, box);
    return box;
  }
  static checkStaticWorldBox(a: Node, b: Node, ratio = 0): boolean {
    return overlap(SceneUtil.getStaticWorldbox(a), SceneUtil.getStaticWorldbox(b), ratio);
  }
  /** Top left, top right, bottom right, bottom left, in the world or in a node's space. */
  static getPolygon(node: Node, space?: Node): Point[] {
    const corners = node.worldCorners();
    return space ? corners.map((corner) => space.toLocal(corner)) : corners;
  }

  static convertNodepos(node: Node, target: Node): Point {
    return node.placeUnder(target);
  }
  /** Under another parent, at the same place of the screen. */
  static addchild(node: Node, parent: Node): Node | undefined {
    if (node.parent === parent) return undefined;
    const place = node.placeUnder(parent);
    parent.addChild(node);
    node.position = place;
    return node;
  }
  static getdestance(a: Node, b: Node): number {
    const [from, to] = [a.toWorld(), b.toWorld()];
    return Math.hypot(to.x - from.x, to.y - from.y);
  }
  static getChildByName(root: Node, name: string): Node | null {
    return root.findDeep(name);
  }
  /** Fills fields that are there with the children of their names: "…Node", "…Lbl", "…Sprite". */
  static assignmentProp(record: object, parent: Node): void {
    const fields = record as Record<string, unknown>;
    for (const child of parent.children) {
      const { name } = child;
      if (fields[name] === undefined) continue;
      if (name.endsWith('Node')) fields[name] = child;
      else if (name.endsWith('Lbl')) fields[name] = child.tryGet(Label);
      else if (name.endsWith('Sprite')) fields[name] = child.tryGet(Sprite);
    }
  }
  static addCompment<T extends Component>(node: Node, type: new () => T): T {
    return node.tryGet(type) ?? node.add(new type());
  }
  static setGray(target: Node | Sprite | Label, gray = true, withChildren = false): void {
    if (!(target instanceof Node)) {
      target.grey = gray;
      return;
    }
    for (const node of withChildren ? [target, ...target.children] : [target])
      for (const look of [node.tryGet(Sprite), node.tryGet(Label)]) if (look) look.grey = gray;
  }
  static pauseAllActions(node: Node): void {
    for (const leaf of leavesBelow(node)) {
      Tool.log(leaf.name);
      pauseTweens(leaf);
    }
  }
  static resumeAllActions(node: Node): void {
    for (const leaf of leavesBelow(node)) resumeTweens(leaf);
  }
  /** The node's box in the host's window, where y points down. */
  static convertToWXRect(node: Node): { left?: number; top?: number; width?: number; height?: number } {
    const info = hostObject('wx')?.getSystemInfoSync?.();
    if (!info) return {};
    const [x, y] = [info.windowWidth / app.visibleWidth, info.windowHeight / app.visibleHeight];
    const place = node.toWorld();
    Tool.log('worldpos', place);
    const [width, height] = [node.width * x, node.height * y];
    return { left: place.x * x - width / 2, top: (app.visibleHeight - place.y) * y - height / 2, width, height };
  }
  /** Radians from the vector to the x axis: a drag to the right is 0, upward −π/2, to the left π. */
  static AngleBetween({ x, y }: Point): number {
    return Math.atan2(-y, x) === -Math.PI ? Math.PI : Math.atan2(-y, x) + 0;
  }
  static AngleBetweenTwoPoints(a: Point, b: Point): number {
    return SceneUtil.AngleBetween({ x: a.x - b.x, y: a.y - b.y });
  }
  static InRandAngle(vector: Point, a: number, b: number): boolean {
    const angle = SceneUtil.AngleBetween(vector);
    return angle > Math.min(a, b) && angle < Math.max(a, b);
  }
  static InRandAngleBetweenTwoPoints(p: Point, q: Point, a: number, b: number): boolean {
    return SceneUtil.InRandAngle({ x: p.x - q.x, y: p.y - q.y }, a, b);
  }
  /** Degrees from the x axis to the vector, counter-clockwise. */
  static getTargetAngel({ x, y }: Point): number {
    return Math.atan2(y + 0, x) * DEGREES;
  }
  static Angle2Vec2(degrees: number): Point {
    return { x: Math.cos(degrees / DEGREES), y: Math.sin(degrees / DEGREES) };
  }

  static readonly isInPolygon = isInPolygon;
  static readonly isInTriangle = polygons.isInTriangle;
  static readonly isInBetween = polygons.isInBetween;
  static readonly lineIntersect = polygons.lineIntersect;
  static readonly splitPolygonByTriangle = polygons.splitPolygonByTriangle;
  static readonly scaleline = polygons.scaleline;
  static readonly scalelineRound = polygons.scalelineRound;
  /** Places on a picture for points seen from its middle; v points down. */
  static computeUv(points: readonly Point[], width: number, height: number): Point[] {
    return points.map(({ x, y }) => ({
      x: SceneUtil.clamp(0, 1, (x + width / 2) / width),
      y: SceneUtil.clamp(0, 1, 1 - (y + height / 2) / height),
    }));
  }
}

const leavesBelow = (node: Node) =>
  [...node.walk()].filter((one) => one !== node && !one.children.length && one.activeInHierarchy);
