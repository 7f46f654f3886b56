import { type Art, fade, flat, line, oval, shape } from '#art/paint';

/** The water thrown up by what leaves it. (0, 0) is its foot. */
export const crown = (): Art =>
  shape(
    'M-62 0Q-92 -46 -100 -92Q-66 -66 -50 -38Q-46 -92 -26 -128Q-16 -84 -8 -52Q4 -106 26 -146Q28 -92 30 -46Q56 -84 92 -100Q82 -44 62 0Q0 18 -62 0Z',
    fade('down', '#ffffff', '#c9f0ff', '#7fd2ff'),
    { depth: 8 },
  );
export const ripple = (): Art => line(oval(0, 0, 70, 17), '#ffffff', 6, 0.9);
/** A fish under the surface, on its way to the right. */
export const fish = (): Art =>
  flat('M46 0Q26 -19 -8 -12Q-24 -8 -36 -2L-60 -17Q-54 0 -60 17L-36 2Q-24 8 -8 12Q26 19 46 0Z', '#0f6fb4', 0.34);
export const drop = (): Art => flat('M0 -14Q11 2 0 10Q-11 2 0 -14Z', '#e4f9ff');
