// The measures of the gallery. y points up; (0, 0) is the middle of the screen.
export const BUNDLE = 's_cxz_DaQiQiu';
export const art = (name: string) => `${BUNDLE}/texture/${name}`;

export const WHEEL = { y: 62, radius: 330 };
/** Sizes of a balloon and of its two burst pictures, as multiples of its width. */
export const BALLOON = { h: 60 / 44, burst1: { w: 67.6 / 44, h: 60.6 / 44 }, burst2: { w: 85 / 44, h: 94 / 44 } };
export const COLORS = 3;
/** Box of the hostess's face, and how far below it her feet would be. */
export const FACE = { w: 104, h: 112, feet: 160 };
/** Where the crosshair starts, and the muzzle relative to it. */
export const AIM = { x: 0, y: -380 };
export const MUZZLE = { x: 46, y: -66 };
