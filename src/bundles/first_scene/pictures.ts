import type { Clip } from '#art/figures/clips';
import { type PuppetPart, puppet } from '#art/figures/props';
import { flat, label, line, oval } from '#art/paint';
import { glitter } from '#art/signs';
import { pictures, skeleton } from '#pictures/list';

const R = 60;
/** All bubbles share one picture, so that they appear together. */
const bubble = [
  flat(oval(0, 0, R), '#ffffff', 0.3),
  line(oval(0, 0, R), '#ffffff', R * 0.1, 0.9),
  flat(oval(-R * 0.34, -R * 0.36, R * 0.2), '#ffffff'),
];
/** From the foam round the car up over the whole screen: where each starts, its size, when, and how far it rises. */
const BUBBLES = [
  [-310, 380, 34, 0, 620],
  [-240, 300, 52, 0.3, 760],
  [-170, 400, 26, 0.1, 560],
  [-110, 340, 44, 0.5, 820],
  [-40, 390, 30, 0.2, 700],
  [30, 330, 60, 0, 860],
  [90, 400, 24, 0.6, 540],
  [150, 360, 40, 0.35, 740],
  [210, 390, 28, 0.15, 640],
  [270, 320, 54, 0.55, 800],
  [330, 380, 32, 0.25, 600],
];
const GLINTS = [
  [-250, -420, 0.3],
  [-20, -450, 0.6],
  [250, -430, 0.9],
  [-130, 120, 0.75],
  [300, 190, 1.2],
];

const parts: Record<string, PuppetPart> = {};
const start: Clip = { time: 2.4, bones: {}, slots: {} };
BUBBLES.forEach(([x, y, r, t, height], i) => {
  parts[`bubble${i}`] = { art: bubble, x, y, alpha: 0 };
  const size = [t, 0.3, t + 0.3, 1, t + 1.65, 1.1, t + 1.8, 1.5].map((value, at) => (at % 2 ? (value * r) / R : value));
  start.bones![`bubble${i}`] = {
    y: [t, 0, t + 1.8, -height],
    x: [t, 0, t + 0.6, 22, t + 1.2, -18, t + 1.8, 10],
    scaleX: size,
    scaleY: size,
  };
  start.slots![`bubble${i}`] = { alpha: [0, 0, t, 0, t + 0.1, 1, t + 1.65, 1, t + 1.8, 0] };
});
GLINTS.forEach(([x, y, t], i) => {
  parts[`glint${i}`] = { art: glitter(90), x, y, alpha: 0 };
  start.bones![`glint${i}`] = {
    scaleX: [t, 0, t + 0.25, 1, t + 0.5, 0],
    scaleY: [t, 0, t + 0.25, 1, t + 0.5, 0],
    rotation: [t, 0, t + 0.5, 60],
  };
  start.slots![`glint${i}`] = { alpha: [0, 0, t, 1, t + 0.5, 0] };
});
parts.zimu = { art: label('洗出一片天', 40, { edge: '#1c66b8' }), y: -230 };

export default pictures({}, { 'spine/start': skeleton(() => puppet(parts), { start }) });
