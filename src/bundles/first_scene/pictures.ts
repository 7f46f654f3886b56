import type { Clip } from '../../../tools/art/figures/clips.js';
import { type PuppetPart, puppet } from '../../../tools/art/figures/props.js';
import { flat, label, line, oval } from '../../../tools/art/paint.js';
import { glitter } from '../../../tools/art/signs.js';
import { pictures, skeleton } from '../../../tools/pictures/list.js';

const bubble = (r: number) => [
  flat(oval(0, 0, r), '#ffffff', 0.3),
  line(oval(0, 0, r), '#ffffff', r * 0.1, 0.9),
  flat(oval(-r * 0.34, -r * 0.36, r * 0.2), '#ffffff'),
];
/** Where a bubble starts, its size, and when. */
const BUBBLES = [
  [-300, 60, 30, 0],
  [-190, 90, 22, 0.25],
  [-70, 70, 36, 0.1],
  [60, 96, 24, 0.4],
  [180, 74, 32, 0.2],
  [300, 60, 26, 0.5],
];
const GLINTS = [
  [-250, -40, 0.3],
  [-20, -70, 0.6],
  [250, -50, 0.9],
];

const parts: Record<string, PuppetPart> = {};
const start: Clip = { time: 2.4, bones: {}, slots: {} };
BUBBLES.forEach(([x, y, r, t], i) => {
  parts[`bubble${i}`] = { art: bubble(r), x, y, alpha: 0 };
  start.bones![`bubble${i}`] = {
    y: [t, 0, t + 1.6, -260],
    x: [t, 0, t + 0.5, 14, t + 1, -14, t + 1.6, 8],
    scaleX: [t, 0.4, t + 0.4, 1],
    scaleY: [t, 0.4, t + 0.4, 1],
  };
  start.slots![`bubble${i}`] = { alpha: [0, 0, t, 1, t + 1.6, 0] };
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
parts.zimu = { art: label('洗出一片天', 40, { edge: '#1c66b8' }), y: 150 };

export default pictures({}, { 'spine/start': skeleton(() => puppet(parts), { start }) });
