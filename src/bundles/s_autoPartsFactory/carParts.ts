// The thirteen tiers. Two equal parts make one of the next tier; the last one stays as it is.
import { CircleCollider, type Collider, PolygonCollider } from '#engine/physics';

export enum eCarPartType {
  CarPart1,
  CarPart2,
  CarPart3,
  CarPart4,
  CarPart5,
  CarPart6,
  CarPart7,
  CarPart8,
  CarPart9,
  CarPart10,
  CarPart11,
  CarPart12,
  CarPart13,
}
export enum eCarPartPath {
  CarPart1Path,
  CarPart2Path,
  CarPart3Path,
  CarPart4Path,
  CarPart5Path,
  CarPart6Path,
  CarPart7Path,
  CarPart8Path,
  CarPart9Path,
  CarPart10Path,
  CarPart11Path,
  CarPart12Path,
  CarPart13Path,
}

/** Score for merging two parts of a tier. */
export const CarPartTypeScores = [10, 20, 50, 100, 200, 500, 1000, 2000, 5000, 10000, 20000, 50000, 100000];
export const CarPartTypeNames = CarPartTypeScores.map((_, type) => `CarPart${type + 1}`);
export const CarPartPathNames = CarPartTypeNames.map((name) => `s_autoPartsFactory/prefab/${name}`);
/** Half the width of each part that the crane can bring; it never brings larger ones. */
export const HALF_WIDTHS: Record<string, number> = {
  CarPart1: 40,
  CarPart2: 45,
  CarPart3: 70,
  CarPart4: 70,
  CarPart5: 100,
};

const ring = (corners: number, radius: number): number[] =>
  Array.from({ length: corners }, (_, i) => {
    const angle = (2 * Math.PI * i) / corners;
    return [radius * Math.cos(angle), radius * Math.sin(angle)];
  }).flat();
/** A radius, or corners x, y, x, y … */
const OUTLINES: (number | number[])[] = [
  39,
  45,
  [-58, -30, -49, -39, 49, -39, 58, -30, 60, 27, 42, 42, -42, 42, -60, 26],
  ring(8, 69),
  ring(12, 97),
  ring(12, 109),
  [-102, -84, -81, -129, 81, -129, 102, -84, 83, 59, 43, 134, -43, 134, -83, 59],
  [-125, -47, -92, -107, 92, -107, 120, -66, 128, 20, 94, 110, -94, 110, -128, 20],
  [-145, 24, -122, -118, 106, -118, 127, -45, 124, 110, 110, 126, -60, 122, -140, 45],
  [-150, -75, -119, -89, 119, -89, 164, -55, 176, 22, 137, 72, -121, 86, -176, 22],
  [-176, -73, -120, -99, 122, -99, 177, -73, 184, -15, 105, 91, -69, 82, -176, -5],
  [-204, -67, -129, -95, 130, -95, 206, -67, 199, 9, 107, 86, -41, 88, -197, 4],
  [-227, -103, -139, -135, 141, -135, 229, -103, 237, 83, 82, 123, -8, 123, -197, 16],
];
export function outlineOf(type: eCarPartType): Collider {
  const shape = OUTLINES[type];
  const surface = { friction: 0.3, bounce: 0.12 };
  if (typeof shape === 'number') return new CircleCollider().set({ radius: shape, ...surface });
  const points = Array.from({ length: shape.length / 2 }, (_, i) => ({ x: shape[2 * i], y: shape[2 * i + 1] }));
  return new PolygonCollider().set({ points, ...surface });
}

/** By the highest tier of the run: the last random digit that brings tier 1, 2, 3, 4. */
const LAST_DIGITS = [[9], [9], [5, 9], [4, 9], [2, 7, 9], [2, 6, 8, 9]];
export function nextTier(highest: number, digit: number): number {
  const lasts = LAST_DIGITS[Math.min(highest, LAST_DIGITS.length) - 1];
  return lasts.findIndex((last) => digit <= last) + 1;
}
