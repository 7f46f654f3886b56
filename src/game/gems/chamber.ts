import { ClipPlayer, clip, type Node, node, sprite } from '#engine';
import { BoxCollider, CircleCollider, RigidBody } from '#engine/physics';
import { pill } from '../kit/panelParts.ts';
import { bright, COLOR } from '../kit/style.ts';
import { GAP, GRID_HALF, GRID_TOP, PIPE_Y, TRAY, WALL } from './layout.ts';

const HIGH = 1200;
/** The walls are laid out from the lower left corner of the screen, until the game begins. */
const CORNER = { x: 375, y: 667 };

const solid = () => new RigidBody().set({ type: 'static', listen: false });
const box = (width: number, height: number, x: number, y: number) =>
  new BoxCollider().set({ width, height, offset: { x, y }, friction: 0 });

export interface Chamber {
  /** Holders of the gems, the walls and the balls; the walls that close from the left and from the right. */
  childs: Node;
  qiangs: Node;
  qius: Node;
  qiang1: Node;
  qiang2: Node;
  /** An arrow over the gems that shows where to dig, and the number of layers that are left. */
  dig: Node;
  /** All of it, from back to front. */
  parts: Node[];
}
/**
 * Gems over an open shaft, balls on them, and a head between two closing walls, whose nodes start `wallX` from the
 * middle.
 */
export function gemChamber(folder: string, wallX: number): Chamber {
  const art = (name: string) => `${folder}/${name}`;
  const pushing = (name: string, side: 1 | -1) =>
    node(
      name,
      {
        x: CORNER.x - side * wallX,
        y: CORNER.y + GRID_TOP,
        use: [solid(), box(WALL.w, HIGH, side * (GAP + wallX + WALL.w / 2), HIGH / 2)],
      },
      [sprite('picture', art('wall'), { x: side * (GAP + wallX), scale: [-side, 1] })],
    );
  const standing = (name: string, side: 1 | -1) =>
    node(name, {
      x: CORNER.x + side * GRID_HALF,
      y: CORNER.y + GRID_TOP,
      use: [solid(), box(100, 900, side * 50, -450)],
    });
  const head = new CircleCollider().set({ radius: 86, friction: 0 });
  const qiang1 = pushing('qiang1', -1);
  const qiang2 = pushing('qiang2', 1);
  const qiangs = node('qiangs', {}, [
    qiang1,
    qiang2,
    standing('qiang3', -1),
    standing('qiang4', 1),
    node('qiang5', { x: CORNER.x, y: CORNER.y + 170, use: [solid(), head] }),
  ]);
  const childs = node('childs', { x: -30, y: GRID_TOP + 137 });
  const qius = node('qius', { x: -40, y: -60 });
  const sink = clip({
    loop: true,
    tracks: {
      '': {
        y: [0, GRID_TOP - 90, 1.1, GRID_TOP - 250, 1.6, GRID_TOP - 250],
        opacity: [0, 0, 0.3, 230, 0.9, 230, 1.3, 0, 1.6, 0],
      },
    },
  });
  const dig = node('dig', {}, [
    sprite('arrow', art('dig'), { use: [new ClipPlayer().set({ clips: { sink }, auto: true })] }),
    pill('depth', { y: GRID_TOP + 32, w: 430, h: 50, active: false }, [bright('text', '', COLOR.dark, { size: 28 })]),
  ]);
  const parts = [
    sprite('shaft', art('shaft'), { y: GRID_TOP - 450 }),
    qius,
    sprite('pipe', art('pipe'), { y: PIPE_Y }),
    qiangs,
    childs,
    dig,
    sprite('tray', art('tray'), { y: TRAY.y }),
  ];
  return { childs, qiangs, qius, qiang1, qiang2, dig, parts };
}
/** Puts the walls where they stand in the game. */
export function setUpWalls(qiangs: Node): void {
  for (const wall of qiangs.children) wall.setPosition(wall.x - CORNER.x, wall.y - CORNER.y);
}
