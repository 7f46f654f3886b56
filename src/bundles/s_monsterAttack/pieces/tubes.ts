/** Where the mecha's missiles come out, seen from its feet, y up. */
export const TUBES = [84, 112].flatMap((x) => [150, 118, 86].map((y) => ({ x, y })));
