// The hero's room, which several scenes show: eight parts, old, wrecked or new, always at the same places.
import { type Component, type Node, type NodeOptions, sprite } from '#engine';
import { CoverScreen } from '../kit/CoverScreen.ts';

export type RoomLook = 'old' | 'wrecked' | 'new';
/** The middle of wall and floor, the foot of what stands, the hook of the lamp. */
const PLACES = {
  wall: { x: 0, y: 227, z: -9 },
  ground: { x: 0, y: -420, z: -10 },
  window: { x: -172, y: 202, z: -8 },
  laoshudong: { x: -23, y: -34, z: -8 },
  bed: { x: -198, y: -86, z: -7 },
  dengju: { x: 62, y: 551, z: -7 },
  qunuan: { x: 112, y: -48, z: -7 },
  zhuozi: { x: 246, y: -238, z: -6 },
};
export type RoomPart = keyof typeof PLACES;
export const ROOM_PARTS = Object.keys(PLACES) as RoomPart[];
export const HOME = 'v_mainHome';

export const roomPart = (part: RoomPart, look: RoomLook, name: string = part, options: NodeOptions = {}): Node =>
  sprite(name, `${HOME}/texture/${look}/${part}`, { ...PLACES[part], ...options });
/** For the node that holds the room and its people, so that a tall screen enlarges them together. */
export const roomOptions = (): { w: number; h: number; use: Component[] } => ({
  w: 1160,
  h: 1634,
  use: [new CoverScreen()],
});
export const wholeRoom = (look: RoomLook): Node[] => ROOM_PARTS.map((part) => roomPart(part, look));
/** The air conditioner of the new wall. */
export const kongtiao = (): Node => sprite('kongtiao', `${HOME}/texture/kongtiao`, { x: 238, y: 452, z: -7 });
/** The middle of each part's visible area, to point at. */
export const partMiddle: Record<RoomPart, { x: number; y: number }> = {
  wall: { x: 185, y: 330 },
  ground: { x: -30, y: -360 },
  window: { x: -172, y: 300 },
  laoshudong: { x: -23, y: 4 },
  bed: { x: -198, y: -30 },
  dengju: { x: 62, y: 430 },
  qunuan: { x: 112, y: 6 },
  zhuozi: { x: 246, y: -170 },
};
