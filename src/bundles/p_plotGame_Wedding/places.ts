import type { Point } from '#engine';

export const art = (name: string) => `p_plotGame_Wedding/texture/${name}`;
export const spine = (name: string) => `p_plotGame_Wedding/spine/${name}`;

/** Place and scale of the node that holds all people. */
export const PEOPLE = { y: -359, scale: 1.06 };
/** By `eWeddingRole`. */
export const FEET: readonly Point[] = [
  { x: -190, y: 30 },
  { x: 28, y: 30 },
  { x: 246, y: -24 },
  { x: 144, y: 78 },
  { x: -190, y: 30 },
];
/** From feet to head, by `eWeddingRole`. */
export const HEIGHTS = [346, 288, 250, 296, 344] as const;

export const CAR = { x: -176, y: 126 };
export const HERO_PLACE = { x: -260, y: -50 };
export const HERO_LATER = { x: -50, y: 50 };
export const RIVAL_PLACE = { x: 150, y: -20 };
export const MACHINE = { x: -220, y: 450 };
export const LADY_PLACE = { x: -115, y: -70 };
export const FIRST_BLOW = { x: -80, y: 38 };
export const SECOND_BLOW = { x: 95, y: -20 };
export const LADY_LATER = { x: -250, y: 38 };
