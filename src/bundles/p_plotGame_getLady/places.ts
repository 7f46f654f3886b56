/** 遥遥's feet, and how large she stands before the player: water balloons burst on her head, at y 300. */
export const GIRL = { x: 0, y: -350, scale: 2.3 };
/** Where the jet can hit her, wherever the finger is. */
export const BODY = { left: -125, right: 125, bottom: -320, top: 270 };
/** Her face, which the jet never hits: it goes to her hair or her shoulders. */
export const FACE = { bottom: 30, top: 215 };
/** The point around which the hose turns, and the distance from there to its muzzle. */
export const HOSE = { x: 190, y: -650 };
export const MUZZLE = 204;
