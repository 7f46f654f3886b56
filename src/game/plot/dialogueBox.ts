import { app, type Box } from '#engine';
import { eRole } from './eRole.ts';

/** Position of the dialogue box, and of the portraits in it: the hero on the left, all others on the right. */
export const BOX = { y: -475, w: 714, h: 270 };
export const BUST = { x: { me: -228, other: 212 }, floor: 24 - BOX.h / 2, w: 280, h: 420 };

/** Width of a portrait's face. */
const WIDTH = 120;
/** The part of the screen that a portrait covers. */
export const bustBox = (speaker: eRole): Box => ({
  x: app.visibleWidth / 2 + (speaker === eRole.me ? BUST.x.me : BUST.x.other) - WIDTH / 2,
  y: app.visibleHeight / 2 + BOX.y + BUST.floor,
  width: WIDTH,
  height: BUST.h,
});
