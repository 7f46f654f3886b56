// The bin, relative to the middle of the screen. Its ceiling and its sides follow the edges of the screen.

export const art = (name: string) => `s_autoPartsFactory/texture/${name}`;

/** Half the width of the widest bin. */
export const WIDEST = 500;
export const FLOOR = -462;
/** From the upper edge of the screen down to the foot of the head bar, and to the bin's ceiling. */
export const HEAD = 210;
export const CEILING = 205;
/** Where parts hang on the crane, relative to the head bar. */
export const HANGING = -104;
/** Height of the bin's brim, measured from where parts hang. */
export const BRIM = -118;
