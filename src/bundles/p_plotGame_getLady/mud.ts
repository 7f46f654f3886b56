/** Lumps of mud on 遥遥, which the water knocks off one by one: bone, place relative to it (y down), radius. */
const LUMPS: [bone: keyof typeof BONES, x: number, y: number, r: number][] = [
  ['head', -34, -104, 13],
  ['head', 26, -118, 12],
  ['head', -52, -60, 9],
  ['head', 50, -84, 10],
  ['head', 38, -20, 6],
  ['head', -36, -16, 5.5],
  ['torso', -10, -44, 8],
  ['torso', 12, -26, 9],
  ['skirt', -20, 18, 9],
  ['skirt', 18, 26, 10],
  ['skirt', -2, 40, 7],
  ['shinL', 0, 16, 6],
  ['shinR', 1, 26, 6],
];
/** Place of these bones relative to her feet while she stands, and their scale. */
const BONES = {
  head: [0, 167, 0.9],
  torso: [0, 98, 1],
  skirt: [0, 116, 1],
  shinL: [-13, 47, 1],
  shinR: [13, 47, 1],
} as const;

export const MUD = LUMPS.map(([bone, x, y, r], i) => {
  const [left, up, scale] = BONES[bone];
  return { slot: `ni${i + 1}`, bone, x, y, r, place: { x: left + x * scale, y: up - y * scale } };
});
