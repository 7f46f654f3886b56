// The measures of the gallery. y points up; (0, 0) is the middle of the screen.
export const BUNDLE = 's_cxz_DaQiQiu';
export const part = (name: string) => `${BUNDLE}/texture/${name}`;

export const WHEEL = { y: 62, radius: 330 };
/** A balloon of width 1 is so high; its bursts are so large. */
export const BALLOON = { h: 60 / 44, burst1: { w: 67.6 / 44, h: 60.6 / 44 }, burst2: { w: 85 / 44, h: 94 / 44 } };
export const COLORS = 3;
/** The box of her face, and how far below it she would stand. */
export const FACE = { w: 104, h: 112, feet: 160 };
/** Where the crosshair waits, and the muzzle seen from it. */
export const AIM = { x: 0, y: -380 };
export const MUZZLE = { x: 46, y: -66 };
